using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// A template question with a chart. Answers can refer to the question's ordered expressions by rank: "min_0" is the smallest one, "max_1" the second
/// largest, and "min_0^min_1" the two smallest.
/// </summary>
public abstract partial class ChartSimpleQuestion(Template template) : SimpleQuestion(template)
{
    protected abstract Chart CreateChart();
    public override IEnumerable<string?> AdditionalContent => variables.ConvertAll(NumberText.Format);

    public override void prepareUI(SceneObject? textQuestion)
    {
        doOrdering();
        base.prepareUI(textQuestion);
        // the screen letter of questions with a picture; it is only stored
        questionState = "A";
        textQuestion?.Add(CreateChart());
    }

    public override string doOperatorAndFillVars(string text, out double numiricValue)
    {
        if (!RankPattern().IsMatch(text))
            return base.doOperatorAndFillVars(text, out numiricValue);
        numiricValue = 0;
        return string.Join(',', text.Split('^').Select(OperationAtRank));
    }

    string OperationAtRank(string rank)
    {
        var rankIndex = int.Parse(rank[4..], NumberText.Culture);
        // "max_0" is the last of the values, which are in ascending order; "min_0" is the first
        var index = rank.StartsWith("max", StringComparison.Ordinal) ? orderedOperationsValues.Count - 1 - rankIndex : rankIndex;
        return operationsKeys.TryGetValue(orderedOperationsIndicis[index], out var name)
            ? name.TrimStart('#')
            : NumberText.Format(orderedOperationsValues[index]);
    }

    [GeneratedRegex(@"^(min|max)_\d+(\^(min|max)_\d+)*$")]
    private static partial Regex RankPattern();

    /// <summary>Removes the leading "##" that some names and titles have, as in "##Sunday".</summary>
    protected static List<string> TextsWithoutHashes(List<string> texts) => texts.ConvertAll(text => text.TrimStart('#'));

    protected static int ParseInteger(string text) => int.Parse(text, NumberText.Culture);

    /// <summary>Inserts the chart's data into a question's definition text, as the twelfth field.</summary>
    protected static string InsertChartList(string definition, List<List<string>> chartList, params string[] furtherFields)
    {
        List<string> fields = [.. definition.Split('#')];
        fields.InsertRange(
            Math.Min(11, fields.Count),
            [OnOneLine(string.Concat(chartList.SelectMany(part => part).Select(text => $"({text})"))), .. furtherFields]
        );
        return string.Join('#', fields);
    }
}
