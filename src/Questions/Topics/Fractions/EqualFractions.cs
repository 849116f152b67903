namespace Vantoq.Questions.Topics;

/// <summary>How many are a third, a quarter or the like of some things? x holds the denominator and the number of things.</summary>
public sealed class Hide_show_pic(int number_of_parts, string qus_number, string img_number, Limitation xlmit) : TopicQuestion
{
    protected override void Draw()
    {
        var below = Between(2, 9);
        x = [below, below * Between(1, Math.Max(1, (int)xlmit.getNo(null) / below))];
    }

    protected override void Store(StoredValues stored) => stored.Letter().Numbers(x, 2);

    protected override void Show()
    {
        var part = x[1] / x[0];
        Ask(qus_number, Frac(1, x[0]));
        Picture(NumberIn(img_number), new(Count: (int)x[1]));
        Answer(part, part + 1, part + 2, part + 3);
    }
}

/// <summary>How is a shaded fraction written when each of its parts is cut into smaller ones? With "f" 1 a single shaded part is the second one.</summary>
public sealed class Hide_show_pic1(
    int number_of_parts,
    string qus_number,
    string prefab_number,
    string prefab_number_Ans,
    int part_equals,
    Limitation xlmit,
    int f
) : TopicQuestion
{
    protected override void Draw()
    {
        var parts = Between(2, (int)xlmit.getNo(null));
        x = [Between(1, parts - 1), parts];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        int shaded = (int)x[0],
            parts = (int)x[1],
            first = f == 1 && shaded == 1 ? 1 : 0;
        Ask(qus_number, Frac(shaded, parts));
        Picture(new StripsFigure(Strip(1), Strip(part_equals)));
        Boxes(NumberIn(prefab_number), shaded * part_equals, parts * part_equals);
        OrEqualTo(shaded, parts);

        StripsFigure.Strip Strip(int times) => new(parts * times, Shaded: shaded * times, First: first * times);
    }
}

/// <summary>Quarters or eighths of three shapes are shaded. Which shape shows another fraction?</summary>
public sealed class Shading : TopicQuestion
{
    protected override void Draw()
    {
        int odd = Between(0, 2),
            parts = 4 * Between(1, 2),
            shaded = Between(1, 3);
        var other = Until(() => Between(1, parts - 1), other => other * 4 != shaded * parts);
        List<double> shadedParts = [shaded, shaded, shaded],
            all = [4, 4, 4];
        if (parts == 4)
        {
            var eighths =
                odd == 1 ? 0
                : odd == 0 ? 2
                : 1;
            (shadedParts[eighths], all[eighths]) = (2 * shaded, 8);
        }
        (shadedParts[odd], all[odd]) = (other, parts);
        x = [.. shadedParts, .. all, odd + 1];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 7).Letter();

    protected override void Show()
    {
        var odd = x[6];
        Ask("q2472");
        Picture(new FractionFigures([Circle(0), Circle(1), Circle(2)]));
        Answer(odd, Word("nothing"), odd % 3 + 1, (odd + 1) % 3 + 1);

        FractionFigures.Shape Circle(int at) => new("circle", (int)x[at + 3], (int)x[at], Text: NumberText.Of(at + 1));
    }
}

/// <summary>A unit fraction of the discs is coloured in three of six groups. Which are the others? One has a disc too few, two have one too many coloured.</summary>
public sealed class Lesson5Q8 : TopicQuestion
{
    const int Groups = 6,
        Most = 15,
        Unit = 3,
        Discs = 4;

    protected override void Draw() =>
        x = Until<List<double>>(
            () =>
            {
                var below = Between(2, 5);
                List<double> others = Different(3, 0, Groups - 1),
                    discs = Several(Groups, () => Multiple(below, 3, Most));
                discs[(int)One(others)]--;
                return [.. others, below, .. discs];
            },
            AreDifferent
        );

    static bool AreDifferent(List<double> n)
    {
        var groups = Enumerable.Range(0, Groups).Select(at => (All: n[Discs + at], Shaded: Shaded(n, at)));
        return groups.Distinct().Count(group => group.Shaded > 0) == Groups;
    }

    protected override void Store(StoredValues stored)
    {
        List<double> others = [.. x.Take(3)],
            discs = [.. x.Skip(Discs)];
        var below = x.ElementAtOrDefault(Unit);
        stored.Numbers(others, 3).Also(0).Also(0).Also(Frac(1, below)).Number(ref below).Letter().Numbers(discs, Groups);
        x = [.. others, below, .. discs];
    }

    protected override void Show()
    {
        Ask("q2485", Frac(1, x[Unit]));
        Picture(
            new StackFigure([new FractionFigures([Group(0), Group(1), Group(2)]), new FractionFigures([Group(3), Group(4), Group(5)])])
        );
        var right = Names(x.Take(3));
        var wrong = Same(() =>
            Until(
                () => Enumerable.Range(0, 3).Select(_ => Names(Different(3, 0, Groups - 1))).ToList(),
                lists => lists.Append(right).Distinct().Count() == 4
            )
        );
        Answer(right, wrong[0], wrong[1], wrong[2]);
    }

    static string Names(IEnumerable<double> groups) => string.Join(", ", groups.Order().Select(group => NumberText.Of(group + 1)));

    static int Shaded(List<double> n, int at)
    {
        double discs = n[Discs + at],
            below = n[Unit];
        var hasTooMany = n.Take(3).Contains(at) && discs % below == 0;
        return (int)(discs / below) + (hasTooMany ? 1 : 0);
    }

    FractionFigures.Shape Group(int at) => new("dots", (int)x[Discs + at], Shaded(x, at), Across: 4, Text: NumberText.Of(at + 1));
}

/// <summary>
/// Two shapes show the same fraction, but are cut into different numbers of parts. Both fractions are typed. x holds the parts of each shape, then
/// the shaded ones.
/// </summary>
public sealed class EquivalentFractions(int StartShape, int CountShape, string number, string qus_number, string prefab_number)
    : WholesAndPart
{
    protected override void Draw() =>
        x = Until<List<double>>(
            () =>
            {
                int first = Cut(StartShape, CountShape, number),
                    second = Between(StartShape, CountShape),
                    fewer = Math.Min(first, second),
                    shaded = Between(1, fewer - 1);
                return [first, second, shaded * first / fewer, shaded * second / fewer];
            },
            n => n[0] != n[1] && Math.Max(n[0], n[1]) % Math.Min(n[0], n[1]) == 0
        );

    protected override void Store(StoredValues stored)
    {
        if (x.Count < 4)
            x = [0, 0, 0, 0];
        List<double> parts = x[..2],
            shaded = x[2..];
        stored.Numbers(parts, 2).Also(0).Numbers(shaded, 2).Letter();
        x = [.. parts, .. shaded];
    }

    protected override void Show()
    {
        Ask(qus_number);
        Picture(new FractionFigures([Circle(0), Circle(1)]));
        Boxes(NumberIn(prefab_number), x[2], x[0], x[3], x[1]);
    }

    FractionFigures.Shape Circle(int at) => new("circle", (int)x[at], (int)x[at + 2], Text: NumberText.Of(at + 1));
}

/// <summary>Two fractions together are one whole ("OneRandom" 1) or less. The pupil types the second one ("answerNumber" 2) or both.</summary>
public sealed class AddSameFractionsWithDrawing(
    int StartShape,
    int CountShape,
    string number,
    string qus_number,
    string prefab_number,
    int OneRandom,
    int answerNumber,
    int picNum
) : WholesAndPart
{
    protected override void Draw()
    {
        int parts = Cut(Math.Max(2, StartShape), CountShape, number),
            shaded = Between(1, parts - 1);
        x = [parts, shaded, OneRandom == 1 ? parts - shaded : Between(1, Math.Max(1, parts - shaded - 1))];
    }

    protected override void Store(StoredValues stored)
    {
        if (x.Count < 3)
            x = [0, 0, 0];
        var parts = x[0];
        var shaded = x[1..];
        stored.Number(ref parts).Also(parts).Also(0).Numbers(shaded, 2).Letter();
        x = [parts, .. shaded];
    }

    protected override void Show()
    {
        var (parts, first, second) = (x[0], x[1], x[2]);
        Phrase sum = first + second == parts ? 1 : Frac(first + second, parts);
        Ask(qus_number);
        if (picNum is 1 or 2)
            Picture(
                new FractionFigures([
                    .. new[] { first, second }.Take(picNum).Select(shaded => new FractionFigures.Shape("circle", (int)parts, (int)shaded)),
                ])
            );
        if (answerNumber == 2)
            Label(Frac(first, parts), sum);
        else
            Label(sum);
        Boxes(NumberIn(prefab_number), answerNumber == 2 ? [second, parts] : [first, parts, second, parts]);
    }
}

/// <summary>
/// The same fraction in smaller parts: on two strips ("Write_num" 1), or on the two number lines of the widget. There, every equal fraction is right.
/// </summary>
public abstract class FractionOnStrips(string qus_number, string prefQ_number, int Write_num) : TopicQuestion
{
    const int Above = 0,
        Below = 1,
        Factor = 2;

    protected override void Draw()
    {
        var below = Between(2, 5);
        x =
        [
            Between(1, below),
            below,
            below switch
            {
                2 => Between(2, 5),
                3 => Between(2, 3),
                _ => 2,
            },
        ];
    }

    protected override void Store(StoredValues stored)
    {
        if (x.Count < 3)
            x = [1, 2, 2];
        double factor = x[Factor],
            below = x[Below],
            above = x[Above];
        stored.Number(ref factor).Number(ref above).Number(ref below).Also(below - 2).Also(SecondStrip).Letter();
        x = [above, below, factor];
    }

    /// <summary>The number of the second strip among eight. It is only stored.</summary>
    double SecondStrip =>
        x[Below] switch
        {
            2 => x[Factor] - 2,
            3 => x[Factor] + 2,
            _ => x[Below] + 2,
        };

    protected override void Show()
    {
        double above = x[Above],
            below = x[Below],
            factor = x[Factor];
        Ask(qus_number, Frac(above, below));
        Boxes(NumberIn(prefQ_number), above * factor, below * factor);
        if (Write_num == 1)
            Picture(new StripsFigure(new((int)below, Named: true), new((int)(below * factor), Named: true)));
        else
            OrEqualTo(above, below);
        questionState = "G";
    }
}

public sealed class Setting_line(string qus_number, string prefQ_number, string prefA_number, int Write_num)
    : FractionOnStrips(qus_number, prefQ_number, Write_num);

public sealed class setting_line_New(string qus_number, string prefQ_number, string prefA_number, int Write_num)
    : FractionOnStrips(qus_number, prefQ_number, Write_num);
