namespace Vantoq.Questions;

/// <summary>
/// Shows the first variables as a pie chart. The list gives the names of the slices, then the number of their group of colours, then what
/// follows each value. In category 0 the slices are named, in category 1 they show their values and a legend has the names.
/// </summary>
public class PieScript(Template template, List<List<string>> pieList, int category) : SimpleQuestion(template)
{
    static readonly string[] colours = [Colours.Blue, Colours.Yellow, Colours.Pink, Colours.Green, Colours.Orange, Colours.Purple];

    /// <summary>For slices that are called black, blue, purple and green.</summary>
    static readonly string[] namedColours = [Colours.Text, Colours.Blue, Colours.Purple, Colours.Green];

    public override IEnumerable<string?> AlsoShown => variables.Take(pieList[0].Count).Select(NumberText.Of);

    string ColourOf(int slice)
    {
        var group = int.Parse(pieList[1][0], NumberText.Culture);
        return group == 6 && slice < namedColours.Length ? namedColours[slice] : colours[(group - 1 + slice) % colours.Length];
    }

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        questionState = "A";
        var pie = new PieChart("pie")
        {
            Size = (900, 700),
            Colour = "",
            FontSize = 40,
            ShowsNames = category == 0,
            ShowsValues = category == 1,
            Suffix = pieList[2].FirstOrDefault() ?? "",
        };
        foreach (var (name, i) in pieList[0].Select((name, i) => (name, i)))
            pie.Add(name.TrimStart('#'), ColourOf(i), variables[i]);
        textQuestion?.Add(pie);
    }
}
