namespace Vantoq.Questions.Topics;

/// <summary>Two fractions beside strips that are cut into equal parts; the sign between them is chosen.</summary>
public abstract class StripsQuestion(string key) : TopicQuestion
{
    protected string Key => key;

    private protected static StripsFigure.Strip Named(double parts) => new((int)parts, Named: true);

    /// <summary>Halves, quarters and eighths, or thirds, sixths and ninths.</summary>
    protected static double[] Wall(double first) => first == 2 ? [2, 4, 8] : [3, 6, 9];

    protected static double Above(double below) => Between(1, (int)below - 1);

    private protected void AskForSign(
        (double Above, double Below) left,
        (double Above, double Below) right,
        params StripsFigure.Strip[] strips
    )
    {
        Ask(key);
        Picture(
            new StackFigure([new CompareFigure(Frac(left.Above, left.Below), Frac(right.Above, right.Below)), new StripsFigure(strips)])
        );
        AnswerSign(left.Above / left.Below, right.Above / right.Below);
    }
}

/// <summary>Two strips. The fractions have one denominator, or come from both strips.</summary>
public sealed class Lesson6Q6(string qus_number, string pic) : StripsQuestion(qus_number)
{
    const int Factor = 0,
        First = 1,
        Second = 2,
        Above1 = 3,
        Above2 = 4,
        Kind = 5;
    static readonly double[] seconds = [4, 6, 8, 10, 9];
    double Below2 => x[Kind] == 1 ? x[First] : x[Second];

    static StripsFigure.Strip Counted(double parts) => new((int)parts, Counted: true);

    protected override void Draw()
    {
        var first = Between(2, 5);
        var factor = first switch
        {
            2 => Between(2, 5),
            3 => Between(2, 3),
            4 => Between(1, 3),
            _ => 2,
        };
        double second = first == 4 ? 2 * factor + 4 : first * factor,
            kind = first == 2 ? 2 : Between(1, 2);
        x = Until<List<double>>(
            () => [factor, first, second, Above(first), Above(kind == 1 ? first : second), kind],
            n => kind == 2 || n[Above1] != n[Above2]
        );
    }

    protected override void Store(StoredValues stored)
    {
        while (x.Count < 6)
            x.Add(1);
        double factor = x[Factor],
            first = x[First],
            second = x[Second],
            above1 = x[Above1],
            above2 = x[Above2],
            kind = x[Kind];
        stored
            .Number(ref factor)
            .Number(ref first)
            .Number(ref second)
            .Also(first - 2)
            .Also(Array.IndexOf(seconds, second))
            .Also((float)(above1 / first))
            .Also((float)(above2 / Below2))
            .Number(ref above1)
            .Number(ref above2)
            .Number(ref kind)
            .Letter();
        x = [factor, first, second, above1, above2, kind];
    }

    protected override void Show() => AskForSign((x[Above1], x[First]), (x[Above2], Below2), Counted(x[First]), Counted(x[Second]));
}

/// <summary>A wall of three strips. The fractions stand in either order.</summary>
public sealed class Lesson6Q7(string qus_number, string pic) : StripsQuestion(qus_number)
{
    const int First = 0,
        Above1 = 1,
        Above2 = 2,
        Kind = 3,
        Shown = 4;

    (double, double) Belows(double first, double kind)
    {
        var wall = Wall(first);
        return kind switch
        {
            1 => (wall[1], wall[1]),
            2 => (wall[0], wall[1]),
            3 => (wall[1], wall[2]),
            4 => (wall[2], wall[2]),
            _ => (wall[0], wall[2]),
        };
    }

    protected override void Draw()
    {
        double first = Between(2, 3),
            kind = Between(1, 5),
            shown = Between(0, 1);
        var (below1, below2) = Belows(first, kind);
        x = Until<List<double>>(() => [first, Above(below1), Above(below2), kind, shown], n => below1 != below2 || n[Above1] != n[Above2]);
    }

    protected override void Store(StoredValues stored)
    {
        while (x.Count < 5)
            x.Add(2);
        double first = x[First],
            above1 = x[Above1],
            above2 = x[Above2],
            kind = x[Kind],
            shown = x[Shown];
        var (below1, below2) = Belows(first, kind);
        stored
            .Also(0)
            .Number(ref first)
            .Also(2 * first)
            .Also(Wall(first)[2])
            .Also(first - 1)
            .Also((float)(above1 / below1))
            .Also((float)(above2 / below2))
            .Number(ref above1)
            .Number(ref above2)
            .Number(ref kind)
            .Number(ref shown)
            .Also(1 - shown)
            .Letter();
        x = [first, above1, above2, kind, shown];
    }

    protected override void Show()
    {
        var (below1, below2) = Belows(x[First], x[Kind]);
        (double, double) one = (x[Above1], below1),
            other = (x[Above2], below2);
        AskForSign(x[Shown] == 0 ? one : other, x[Shown] == 0 ? other : one, [.. Wall(x[First]).Select(Named)]);
    }
}

/// <summary>
/// The smaller or the greater of two fractions on a wall. x holds the wall's first denominator, both fractions' denominators, a number that is only
/// stored, both numerators, and 1 to ask for the smaller one.
/// </summary>
public sealed class Lesson5Q6(string qus_number, string pic) : StripsQuestion(qus_number)
{
    protected override void Draw() =>
        x = Until<List<double>>(
            () =>
            {
                var first = Between(2, 3);
                double below1 = One(Wall(first)),
                    below2 = One(Wall(first));
                return [first, below1, below2, first - 1, Above(below1), Above(below2), Between(1, 2)];
            },
            n => n[1] != n[2] && n[4] * n[2] != n[5] * n[1]
        );

    protected override void Store(StoredValues stored) => stored.Letter().Numbers(x, 7);

    protected override void Show()
    {
        string first = Frac(x[4], x[1]),
            second = Frac(x[5], x[2]);
        var asksSmaller = x[6] == 1;
        Ask(asksSmaller ? $"{Key}_1" : $"{Key}_2");
        Picture(new StripsFigure([.. Wall(x[0]).Select(Named)]));
        var isFirst = x[4] / x[1] < x[5] / x[2] == asksSmaller;
        Answer(isFirst ? first : second, isFirst ? second : first);
    }
}

/// <summary>
/// Two shaded shapes: the sign between their fractions is chosen, or ("qus" 1) the fractions are typed. "WriteNumTwice" also writes them below the
/// shapes. x holds both numerators, then both denominators.
/// </summary>
public sealed class Lesson6Q2(
    string qus_number,
    string prefab_number,
    string? prefab_number_Ans,
    Limitation xlmit,
    string letter,
    int number_pic,
    int minimum_part,
    int qus,
    bool isSimilar,
    bool WriteNumTwice
) : TopicQuestion
{
    protected override void Draw()
    {
        var most = (int)xlmit.getNo(null);
        int first = Between(minimum_part, most),
            second = isSimilar ? first : Between(minimum_part, most);
        x = [Between(1, first - 1), Between(1, second - 1), first, second];
    }

    protected override void Store(StoredValues stored) =>
        stored.Numbers(x, 4).Also(x.Count < 4 ? "" : SignBetween(x[0] / x[2], x[1] / x[3])).Letter();

    protected override void Show()
    {
        double first = x[0] / x[2],
            second = x[1] / x[3];
        Ask(qus_number);
        FractionFigures shapes = new([Shape(0), Shape(1)]);
        Picture(qus == 1 ? shapes : new StackFigure([shapes, new CompareFigure(Frac(x[0], x[2]), Frac(x[1], x[3]))]));
        questionState = letter;
        if (qus != 1)
        {
            AnswerSign(first, second);
            return;
        }
        Label(SignBetween(first, second));
        Boxes(NumberIn(prefab_number), x[0], x[2], x[1], x[3]);
    }

    FractionFigures.Shape Shape(int at) =>
        new(
            number_pic == 2 ? "bar" : "circle",
            (int)x[at + 2],
            (int)x[at],
            Text: qus == 1 ? NumberText.Of(at + 1)
                : WriteNumTwice ? Frac(x[at], x[at + 2])
                : ""
        );
}
