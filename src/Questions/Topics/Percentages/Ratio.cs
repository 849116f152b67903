namespace Vantoq.Questions.Topics;

/// <summary>
/// Groups of like things: the ratio of two groups (case1 1), of three (2), or of two groups and the whole (3), in lowest terms.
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
    const int InARow = 6;

    /// <summary>What the groups are drawn as: a thing or a shape, and its colour.</summary>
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

    /// <summary>The groups in the order in which they stand; the first ones are asked for.</summary>
    List<int> order = [];

    protected override void Draw()
    {
        multiple = (int)(xlmit?.getNo(null) ?? Between(1, 5));
        var most = label.Count < 4 ? 6 : 5;
        x = Until(
            () => Several(label.Count, () => Between(label.Count < 4 || multiple < 4 ? 2 : 1, most) * multiple),
            counts => counts.Sum() <= obj_num
        );
        order = Different(label.Count, 0, label.Count - 1).ConvertAll(i => (int)i);
        if (Between(1, 2) == 1)
            return;
        x[order[0]]--; // so that the counts aren't always multiples of one number
        x[order[1]]++;
    }

    protected override void Store(StoredValues stored) => stored.Letter().Also(x.Sum()).Number(ref multiple).Counted(x).Counted(order);

    protected override void Show()
    {
        List<string> names = [.. order.Take(case1 == 2 ? 3 : 2).Select(group => label1[group]), .. case1 == 3 ? [plural] : (string[])[]];
        Ask(qus, [.. names.Select(name => (Phrase)Word(name))]);
        Picture(
            new SortsFigure(
                [.. order.Select(group => drawings[label[group]].Thing)],
                [.. order.Select(group => (int)x[group])],
                [.. order.Select(group => drawings[label[group]].Colour)],
                InARow
            )
        );
        List<double> terms = [.. order.Take(case1 == 2 ? 3 : 2).Select(group => x[group]), .. case1 == 3 ? [x.Sum()] : (double[])[]];
        var divisor = terms.Aggregate((a, b) => Divisor(a, b));
        Label([.. names.Select(name => (Phrase)Word(name))]);
        Boxes(nember_Prefab, [.. terms.Select(term => (Phrase)(term / divisor))]);
        questionState = "D";
    }

    static double Divisor(double a, double b) => b == 0 ? a : Divisor(b, a % b);
}
