namespace Vantoq.Questions.Topics;

/// <summary>
/// Shows groups of things, and asks for their ratio in lowest terms. case1: 1 for the ratio of two groups, 2 for three groups, 3 for two groups and
/// the total. x holds the number of things in each group.
/// </summary>
public sealed class Ratio(
    string qus,
    int nember_Prefab,
    List<string> label,
    List<string> label1,
    int case1,
    int Imge_element_index,
    int obj_num,
    string plural,
    Limitation? xlmit
) : TopicQuestion
{
    const int ThingsPerRow = 6;

    /// <summary>The picture and the colour for each group's text key.</summary>
    static readonly Dictionary<string, (string Thing, string Colour)> drawings = new()
    {
        ["q3265_bule"] = ("circle", "blue"),
        ["q3265_green"] = ("circle", "green"),
        ["q3265_yellow"] = ("circle", "yellow"),
        ["square"] = ("square", "red"),
        ["triangle"] = ("triangle", "green"),
        ["octagon"] = ("octagon", "purple"),
        ["circle"] = ("circle", "yellow"),
        ["q3270_dishes"] = ("empty-plate", "white"),
        ["q3270_tables"] = ("chair", "white"),
        ["q3270_spoons"] = ("spoon", "white"),
    };
    int multiple;

    /// <summary>The indices of the groups in the order in which they are shown. The question is about the first two or three groups.</summary>
    List<int> order = [];

    protected override void DrawValues()
    {
        multiple = (int)(xlmit?.getNo(null) ?? DrawInteger(1, 5));
        var maxMultiplier = label.Count < 4 ? 6 : 5;
        x = DrawUntil(
            () => DrawMany(label.Count, () => DrawInteger(label.Count < 4 || multiple < 4 ? 2 : 1, maxMultiplier) * multiple),
            counts => counts.Sum() <= obj_num
        );
        order = DrawDistinctIntegers(label.Count, 0, label.Count - 1).ConvertAll(i => (int)i);
        if (DrawInteger(1, 2) == 1)
            return;
        x[order[0]]--; // changes two counts, so that the counts don't always have a common factor
        x[order[1]]++;
    }

    protected override void StoreValues(StoredValues stored) =>
        stored.ScreenLetter().ComputedValue(x.Sum()).Number(ref multiple).NumbersWithCount(x).NumbersWithCount(order);

    protected override void Show()
    {
        List<string> names = [.. order.Take(case1 == 2 ? 3 : 2).Select(group => label1[group]), .. case1 == 3 ? [plural] : (string[])[]];
        SetQuestionText(qus, [.. names.Select(name => (FormattedText)Translate(name))]);
        ShowPicture(
            new CountableThingsFigure(
                [.. order.Select(group => drawings[label[group]].Thing)],
                [.. order.Select(group => (int)x[group])],
                [.. order.Select(group => drawings[label[group]].Colour)],
                ThingsPerRow
            )
        );
        List<double> terms = [.. order.Take(case1 == 2 ? 3 : 2).Select(group => x[group]), .. case1 == 3 ? [x.Sum()] : (double[])[]];
        var divisor = terms.Aggregate((a, b) => GreatestCommonDivisor(a, b));
        SetLabels([.. names.Select(name => (FormattedText)Translate(name))]);
        SetBoxAnswers(nember_Prefab, [.. terms.Select(term => (FormattedText)(term / divisor))]);
        questionState = "D";
    }

    static double GreatestCommonDivisor(double a, double b) => b == 0 ? a : GreatestCommonDivisor(b, a % b);
}
