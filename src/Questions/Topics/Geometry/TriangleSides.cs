namespace Vantoq.Questions.Topics;

/// <summary>What kind of triangle is it, by its sides? x holds their lengths, if they aren't always the same.</summary>
public abstract class TriangleKind(int variants = 1) : TopicQuestion(variants)
{
    protected const string Equilateral = "congruentTra",
        Isosceles = "congruentSidesTra",
        Scalene = "scaleneTra";
    static readonly string[] all = [Equilateral, Scalene, Isosceles];

    protected void AnswerKind(string kind) =>
        Answer(Word(kind), [.. all.Where(other => other != kind).Select(other => (Phrase)Word(other)), Word("nothing")]);

    /// <summary>The sides on the left, on the right and below.</summary>
    protected void Picture(double left, double right, double below, string unit = "m") =>
        Picture(Shapes.Triangle(left, right, below, unit));
}

/// <summary>Always the same triangle, which has two equal sides.</summary>
public sealed class Eng8212 : TriangleKind
{
    protected override void Draw() { }

    protected override void Store(StoredValues stored) => stored.Letter();

    protected override void Show()
    {
        Ask("q35");
        Picture(5, 5, 6, "cm");
        AnswerKind(Isosceles);
    }
}

/// <summary>One triangle of each kind.</summary>
public sealed class Eng827() : TriangleKind(3)
{
    protected override void Draw()
    {
        var (side, times) = (Between(3, Variant == 3 ? 4 : 6), Between(2, 3));
        x = Variant switch
        {
            1 => [side, side, side],
            2 => [side + 3, side + 4, side + 2],
            _ => [5 * side * times, 5 * side * times, 5 * side],
        };
    }

    protected override void Store(StoredValues stored) => stored.Also(Variant).Numbers(x, 3).Letter();

    protected override void Show()
    {
        Ask("q35");
        Picture(x[0], x[1], x[2], "cm");
        AnswerKind(
            Variant switch
            {
                1 => Equilateral,
                2 => Scalene,
                _ => Isosceles,
            }
        );
    }

    /// <summary>The kinds always stand in the same order.</summary>
    public override void getAnswer()
    {
        base.getAnswer();
        (solution1, solution2, solution3) = (Word(Equilateral), Word(Scalene), Word(Isosceles));
    }
}

/// <summary>Two equal sides, and a third that is a little shorter. The text tells the lengths, too.</summary>
public sealed class Eng828 : TriangleKind
{
    protected override void Draw()
    {
        var side = Between(6, 20);
        x = [side, side, side - Between(1, 2)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        Ask("q49", x[0], x[2], x[1]);
        Picture(x[0], x[1], x[2]);
        AnswerKind(Isosceles);
    }
}

/// <summary>Three equal sides.</summary>
public sealed class Eng8211 : TriangleKind
{
    protected override void Draw()
    {
        var side = Between(8, 14);
        x = [side, side, side];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        Ask("q35");
        Picture(x[0], x[1], x[2]);
        AnswerKind(Equilateral);
    }
}

/// <summary>What kind is it, and what kind does it become when its shortest side grows as long as the next?</summary>
public sealed class Eng8210 : TriangleKind
{
    protected override void Draw()
    {
        var (longest, less) = (Between(15, 20), Between(1, 2));
        x = [longest, longest - less, longest - less - 2];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        Ask("q50", x[1]);
        Picture(x[0], x[1], x[2]);
        Answer(Then(Scalene, Isosceles), Then(Equilateral, Isosceles), Then(Scalene, Equilateral), Word("nothing"));
    }

    static Phrase Then(string first, string second) => $"{Word(first)}\n{Word(second)}";
}

/// <summary>The three lengths are told, in the last variant in different units.</summary>
public sealed class Eng829() : TriangleKind(4)
{
    string[] Units =>
        Variant switch
        {
            1 => ["m", "m", "m"],
            2 => ["mm", "mm", "mm"],
            3 => ["cm", "cm", "cm"],
            _ => ["cm", "m", "cm"],
        };

    protected override void Draw()
    {
        var (side, more, small) = (Between(6, 20), Between(1, 3), Between(6, 12));
        x = Variant switch
        {
            1 => [side, side, side],
            2 => [side, side + more, side - 1],
            3 => [side, side, side - more],
            _ => [small, small / 100.0, small + Between(3, 5)],
        };
    }

    protected override void Store(StoredValues stored)
    {
        stored.Numbers(x, 3);
        foreach (var unit in Units)
            stored.Also($" {unit}");
        stored.Letter();
    }

    protected override void Show()
    {
        Ask("q34", [.. x.Zip(Units, (side, unit) => (Phrase)$"{side} {unit}")]);
        AnswerKind(
            Variant switch
            {
                1 => Equilateral,
                2 => Scalene,
                _ => Isosceles,
            }
        );
    }
}

/// <summary>The kind and two sides are known: how long can the third one be?</summary>
public sealed class Eng8215() : TriangleKind(3)
{
    public override bool AsksWhichOfThese => true;
    string Kind =>
        Variant switch
        {
            1 => Equilateral,
            2 => Scalene,
            _ => Isosceles,
        };

    protected override void Draw()
    {
        var side = Between(6, 20);
        x = Variant switch
        {
            1 => [side, side, side],
            2 => [side, side + Between(1, 3), side - 1],
            _ => Until(() => Several(2, () => Between(10, 19)), two => Math.Abs(two[0] - two[1]) >= 3),
        };
        if (Variant == 3)
            x.Add(One(x));
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Also(Variant).Also(Word(Kind)).Letter();

    protected override void Show()
    {
        Ask("q44", Word($"q44_{Kind}"), x[0], x[1]);
        if (Variant == 2)
            Answer($"{x[2]} cm", $"{x[0]} cm", $"{x[1]} cm", Word("nothing"));
        else
            Answer($"{x[2]} cm", $"{x[2] - 1} cm", $"{x[2] + 2} cm", $"{x[2] - 2} cm");
    }
}
