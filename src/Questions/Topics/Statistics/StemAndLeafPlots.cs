namespace Vantoq.Questions.Topics;

/// <summary>
/// Numbers in a stem-and-leaf plot: one of them, how many are above or below a bound, their range, their median, or whether a sentence about the longest row
/// is right.
/// </summary>
public sealed class LeaveAndPaperChartQuestions(
    string qusText,
    int dataCount,
    int saqMin,
    int saqMax,
    LeaveAndPaperChartQuestions.QusType qusType,
    string correctOrWrongAns
) : TopicQuestion
{
    public enum QusType
    {
        GetNumberOfChart,
        BiggerThan,
        LessThan,
        Range,
        Median,
        CorrectOrWrong,
    }

    readonly List<int> stems = [.. Enumerable.Range(saqMin, saqMax - saqMin + 1)];
    List<int> leaves = [];
    int bound;
    bool IsTrue => correctOrWrongAns == "true";

    public override bool AsksWhichOfThese => qusType == QusType.GetNumberOfChart;

    protected override void Draw()
    {
        var each = dataCount / stems.Count;
        leaves = [.. stems.Select((_, i) => i == 0 ? each - 1 : each + (i + 1) % 2)];
        leaves[^1] = dataCount - leaves[..^1].Sum();
        var middle = stems.Count / 2;
        bound =
            10 * (qusType == QusType.CorrectOrWrong ? stems[middle] : Between(stems[1], saqMax - (qusType == QusType.BiggerThan ? 1 : 0)));
        if (qusType == QusType.CorrectOrWrong)
        {
            var longest = leaves.IndexOf(leaves.Max());
            if (IsTrue != longest >= middle)
                Swap(longest, IsTrue ? Between(middle, stems.Count - 1) : Between(0, middle - 1));
        }
        else
            Chance.Shuffle(leaves);
        x = [.. stems.SelectMany((stem, i) => Several(leaves[i], () => 10 * stem + Between(stem == 0 ? 1 : 0, 9))).Order()];
        if (x.TrueForAll(value => value <= 10 || value % 10 == 0))
            x[^1]++; // the key needs a number with tens and ones
    }

    void Swap(int a, int b) => (leaves[a], leaves[b]) = (leaves[b], leaves[a]);

    protected override void Store(StoredValues stored) =>
        stored
            .Numbers(stems, stems.Count)
            .Numbers(leaves, stems.Count)
            .Numbers(x, dataCount)
            .Also(stems.Count)
            .Also(stems.Count)
            .Also(dataCount)
            .Number(ref bound)
            .Letter();

    protected override void Show()
    {
        Ask(qusText, bound);
        var example = x.Find(value => value > 10 && value % 10 != 0);
        Picture(new StemLeafFigure(stems, x.ConvertAll(value => (int)value), $"{Math.Floor(example / 10)} | {example % 10} = {example}"));
        if (qusType == QusType.CorrectOrWrong)
        {
            AnswerWhether(IsTrue, "q6299_1", "q6299_2");
            return;
        }
        if (qusType == QusType.GetNumberOfChart)
        {
            Answer(Same(() => One(x)), x[^1] + 1, x[^1] + 2, x[^1] + 3);
            return;
        }
        var right = qusType switch
        {
            QusType.BiggerThan => x.Count(value => value > bound),
            QusType.LessThan => x.Count(value => value < bound),
            QusType.Range => x[^1] - x[0],
            _ => (x[(dataCount - 1) / 2] + x[dataCount / 2]) / 2,
        };
        Answer(right, right - 1, right + 1, right + 2);
    }
}
