/*
 * Draws a sorted list of numbers that fills the rows of a stem-and-leaf plot, and asks one kind of
 * question about it, chosen by qusType. DrawValues first fixes how many leaves each stem gets,
 * then the bound, then the numbers in x. Show draws the plot from stems and x and computes the
 * answer from x, relying on its ascending order.
 */
namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks about a stem-and-leaf plot: for one of its numbers, for how many numbers are above or below a bound, for the range or the median, or whether
/// a sentence about the longest row is right.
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
    List<int> leafCounts = [];
    int bound;
    bool IsTrue => correctOrWrongAns == "true";

    public override bool AsksWhichOfThese => qusType == QusType.GetNumberOfChart;

    protected override void DrawValues()
    {
        var leavesPerStem = dataCount / stems.Count;
        // The first row is one short, and later rows alternate between the average and one more.
        // The last row then takes what is left: 20 numbers on 5 stems give 3, 4, 5, 4, 4.
        leafCounts = [.. stems.Select((_, i) => i == 0 ? leavesPerStem - 1 : leavesPerStem + (i + 1) % 2)];
        leafCounts[^1] = dataCount - leafCounts[..^1].Sum();
        var middle = stems.Count / 2;
        // The bound starts at the second stem, and for BiggerThan it stops before the last, so at
        // least one whole row lies on the side asked for.
        bound =
            10
            * (qusType == QusType.CorrectOrWrong ? stems[middle] : DrawInteger(stems[1], saqMax - (qusType == QusType.BiggerThan ? 1 : 0)));
        if (qusType == QusType.CorrectOrWrong)
        {
            // Moves the longest row only if it is in the wrong half for the intended verdict. With
            // 3, 4, 5, 4, 4 the middle is index 2, so a true sentence needs no swap, while a false
            // one moves the 5 to index 0 or 1.
            var longestStemIndex = leafCounts.IndexOf(leafCounts.Max());
            if (IsTrue != longestStemIndex >= middle)
                Swap(longestStemIndex, IsTrue ? DrawInteger(middle, stems.Count - 1) : DrawInteger(0, middle - 1));
        }
        else
            RandomSource.Shuffle(leafCounts);
        // Stem 0 takes no leaf 0, so the number 0 is not drawn.
        x = [.. stems.SelectMany((stem, i) => DrawMany(leafCounts[i], () => 10 * stem + DrawInteger(stem == 0 ? 1 : 0, 9))).Order()];
        if (x.TrueForAll(value => value <= 10 || value % 10 == 0))
            x[^1]++; // the plot's key, such as "2 | 5 = 25", needs a number above 10 that isn't a multiple of ten
    }

    void Swap(int a, int b) => (leafCounts[a], leafCounts[b]) = (leafCounts[b], leafCounts[a]);

    protected override void StoreValues(StoredValues stored) =>
        stored
            .Numbers(stems, stems.Count)
            .Numbers(leafCounts, stems.Count)
            .Numbers(x, dataCount)
            .ComputedValue(stems.Count)
            .ComputedValue(stems.Count)
            .ComputedValue(dataCount)
            .Number(ref bound)
            .ScreenLetter();

    protected override void Show()
    {
        SetQuestionText(qusText, bound);
        var example = x.Find(value => value > 10 && value % 10 != 0);
        ShowPicture(
            new StemLeafFigure(stems, x.ConvertAll(value => (int)value), $"{Math.Floor(example / 10)} | {example % 10} = {example}")
        );
        if (qusType == QusType.CorrectOrWrong)
        {
            SetYesNoAnswers(IsTrue, "q6299_1", "q6299_2");
            return;
        }
        if (qusType == QusType.GetNumberOfChart)
        {
            // Wrong answers exceed the largest number, so none of them is in the plot.
            SetAnswers(DrawWithInstanceSeed(() => PickOne(x)), x[^1] + 1, x[^1] + 2, x[^1] + 3);
            return;
        }
        // Numbers equal to the bound count as neither above nor below. The median averages two
        // middle items, which are the same item if dataCount is odd: 9 numbers use index 4 twice,
        // 10 use 4 and 5.
        var rightAnswer = qusType switch
        {
            QusType.BiggerThan => x.Count(value => value > bound),
            QusType.LessThan => x.Count(value => value < bound),
            QusType.Range => x[^1] - x[0],
            _ => (x[(dataCount - 1) / 2] + x[dataCount / 2]) / 2,
        };
        SetAnswers(rightAnswer, rightAnswer - 1, rightAnswer + 1, rightAnswer + 2);
    }
}
