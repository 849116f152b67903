using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// A template question over a chart of its values. Answers can name what is smallest or largest among the question's ordered operations:
/// "min_0" is the smallest, "max_1" the second largest, "min_0^min_1" both of them.
/// </summary>
public abstract partial class ChartSimpleQuestion(Template template) : SimpleQuestion(template)
{
    protected abstract Chart Chart();
    public override IEnumerable<string?> AlsoShown => variables.ConvertAll(NumberText.Of);

    public override void prepareUI(SceneObject? textQuestion)
    {
        doOrdering();
        base.prepareUI(textQuestion);
        questionState = "A";
        textQuestion?.Add(Chart());
    }

    public override string doOperatorAndFillVars(string text, out double numiricValue)
    {
        if (!Ranks().IsMatch(text))
            return base.doOperatorAndFillVars(text, out numiricValue);
        numiricValue = 0;
        return string.Join(',', text.Split('^').Select(Ranked));
    }

    string Ranked(string rank)
    {
        var fromEnd = int.Parse(rank[4..], NumberText.Culture);
        var place = rank.StartsWith("max", StringComparison.Ordinal) ? orderedOperationsValues.Count - 1 - fromEnd : fromEnd;
        return operationsKeys.TryGetValue(orderedOperationsIndicis[place], out var name)
            ? name.TrimStart('#')
            : NumberText.Of(orderedOperationsValues[place]);
    }

    [GeneratedRegex(@"^(min|max)_\d+(\^(min|max)_\d+)*$")]
    private static partial Regex Ranks();

    /// <summary>Names and titles, which can be written as in answers: "##Sunday".</summary>
    protected static List<string> Words(List<string> texts) => texts.ConvertAll(text => text.TrimStart('#'));

    protected static int Whole(string text) => int.Parse(text, NumberText.Culture);

    /// <summary>In the definition as text, the chart's list stands before the labels' switches.</summary>
    protected static string WithList(string definition, List<List<string>> list, params string[] more)
    {
        List<string> fields = [.. definition.Split('#')];
        fields.InsertRange(
            Math.Min(11, fields.Count),
            [OnOneLine(string.Concat(list.SelectMany(part => part).Select(text => $"({text})"))), .. more]
        );
        return string.Join('#', fields);
    }
}
