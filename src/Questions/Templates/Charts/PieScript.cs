namespace Vantoq.Questions;

/// <summary>
/// Shows the first variables as a pie chart. pieList holds: [0] the names of the slices, [1] the number of the colour scheme, [2] the unit after each
/// value. With category 0, the slices show their names. With category 1, the slices show their values, and a legend shows the names.
/// </summary>
public class PieScript(Template template, List<List<string>> pieList, int category) : SimpleQuestion(template)
{
    static readonly string[] standardColours = [Colours.Blue, Colours.Yellow, Colours.Pink, Colours.Green, Colours.Orange, Colours.Purple];

    /// <summary>Colour scheme 6, for pie charts whose slices have the names "black", "blue", "purple" and "green".</summary>
    static readonly string[] namedColours = [Colours.Text, Colours.Blue, Colours.Purple, Colours.Green];

    public override IEnumerable<string?> AdditionalContent => variables.Take(pieList[0].Count).Select(NumberText.Format);

    string ColourOf(int sliceIndex)
    {
        var schemeNumber = int.Parse(pieList[1][0], NumberText.Culture);
        return schemeNumber == 6 && sliceIndex < namedColours.Length
            ? namedColours[sliceIndex]
            : standardColours[(schemeNumber - 1 + sliceIndex) % standardColours.Length];
    }

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        // the screen letter of questions with a picture; it is only stored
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
