namespace Vantoq.Questions.Topics;

/// <summary>Shapes cut into equal parts. Their number can be any, or only an even or an odd one.</summary>
public abstract class WholesAndPart : TopicQuestion
{
    protected int Cut(int least, int most, string number) =>
        Until(
            () => Between(least, most),
            parts =>
                number switch
                {
                    "Even" => parts % 2 == 0,
                    "Odd" => parts % 2 == 1,
                    _ => true,
                }
        );
}

/// <summary>
/// Full shapes, with their parts or ("fILL") without them, and a part of one: typed as an improper fraction (ansNamber 2), as a mixed number (3), or as both (5).
/// </summary>
public sealed class Fraction_coloring_Prefab(
    int StartShape,
    int CountShape,
    string number,
    string qus_number,
    string prefab_number,
    int ansNamber,
    bool fILL
) : WholesAndPart
{
    protected override void Draw()
    {
        var parts = Cut(Math.Max(2, StartShape), CountShape, number);
        x = [parts, Between(2, 6), Between(1, parts - 1)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var (parts, wholes, shaded) = (x[0], x[1] - 1, x[2]);
        Ask(qus_number);
        Picture(new WholesFigure(new WholesFigure.Row((int)wholes, (int)shaded, (int)parts, fILL)));
        Phrase[] improper = [shaded + parts * wholes, parts],
            mixed = [wholes, shaded, parts];
        Boxes(
            int.Parse(prefab_number, NumberText.Culture),
            ansNamber switch
            {
                2 => improper,
                3 => mixed,
                _ => [.. improper, .. mixed],
            }
        );
    }
}

/// <summary>
/// Two mixed numbers as shaded shapes: the sign between them is chosen (ansNamber 1), or they are typed. x holds for each number the parts of a
/// shape, the number of shapes, and the shaded parts of the last one.
/// </summary>
public sealed class Compare_Fractions_coloring(
    int StartShape,
    int CountShape,
    string number,
    string qus_number,
    string prefab_number,
    int textBoxPrefabAnswerORsingleChoice,
    int ansNamber,
    bool fILL,
    bool didplaynum
) : WholesAndPart
{
    protected override void Draw()
    {
        var (first, second, wholes) = Until(
            () => (Cut(StartShape, CountShape, number), Cut(StartShape, CountShape, number), Between(2, 4)),
            cut => cut.Item1 != cut.Item2
        );
        x = [first, wholes, Between(1, first - 1), second, wholes, Between(1, second - 1)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 6).Letter();

    protected override void Show()
    {
        double first = x[1] - 1 + x[2] / x[0],
            second = x[4] - 1 + x[5] / x[3];
        Ask(qus_number);
        Picture(new WholesFigure(Row(0), Row(3)));
        if (ansNamber == 1)
        {
            AnswerSign(first, second);
            return;
        }
        Label(SignBetween(first, second));
        Boxes(int.Parse(prefab_number, NumberText.Culture), x[1] - 1, x[2], x[0], x[4] - 1, x[5], x[3]);
    }

    WholesFigure.Row Row(int at) =>
        new(
            (int)x[at + 1] - 1,
            (int)x[at + 2],
            (int)x[at],
            fILL,
            ansNamber == 1 && didplaynum ? NumberText.Of(x[at + 1] - 1) + Frac(x[at + 2], x[at]) : ""
        );
}
