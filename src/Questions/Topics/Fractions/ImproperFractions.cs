namespace Vantoq.Questions.Topics;

/// <summary>A mixed number as an improper fraction.</summary>
public sealed class Fraction434() : TopicQuestion(variants: 3)
{
    protected override void Draw()
    {
        var below = Between(3, 9);
        var above =
            below == 3 ? 2
            : below == 6 ? One(1, 5)
            : below / 2 + One(-1, 1);
        x = [above, Between(2, 5), below];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Also($"q332_{Variant}").Letter();

    protected override void Show()
    {
        var (above, whole, below) = (x[0], x[1], x[2]);
        var improper = above + whole * below;
        Ask($"q332_{Variant}", WideFrac(above, below, whole));
        Answer(
            WideFrac(improper, below),
            WideFrac(above * whole, below),
            WideFrac(above == 2 && whole == 2 ? 5 : above + whole, below),
            WideFrac(improper - above, below)
        );
    }
}

/// <summary>An improper fraction as a mixed number.</summary>
public sealed class Fraction436 : TopicQuestion
{
    protected override void Draw()
    {
        int below = Between(2, 9),
            whole = Between(1, 5);
        x = [below * whole + Between(1, below - 1), whole, below];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Also("q333").Letter();

    protected override void Show()
    {
        var (above, whole, below) = (x[0], x[1], x[2]);
        var rest = above % below;
        Ask("q333", WideFrac(above, below));
        Answer(WideFrac(rest, below, whole), WideFrac(rest, below, whole + 1), WideFrac(whole + rest, below, whole), WideFrac(rest, below));
    }
}

/// <summary>How many parts of one size are in a mixed number?</summary>
public sealed class Fraction437 : TopicQuestion
{
    protected override void Draw() =>
        x = Until<List<double>>(
            () =>
            {
                var below = Between(4, 9);
                return [Between(2, below - 1), Between(1, below - 1), below, Between(1, 2)];
            },
            n => n[1] < n[0] && (n[2] * n[3] + n[0]) % n[1] == 0
        );

    protected override void Store(StoredValues stored)
    {
        if (x.Count < 4)
            x = [0, 0, 0, 0];
        var whole = x[3];
        var parts = x[..3];
        stored.Numbers(parts, 3).Also("q334").Number(ref whole).Letter();
        x = [.. parts, whole];
    }

    protected override void Show()
    {
        var (above, part, below, whole) = (x[0], x[1], x[2], x[3]);
        var count = (below * whole + above) / part;
        Ask("q334", WideFrac(above, below, whole), WideFrac(part, below));
        Picture(new FractionFigures([.. Enumerable.Repeat(Circle(below), (int)whole), Circle(above)]));
        Answer(count, count + 1, count + 2, count - 1);

        FractionFigures.Shape Circle(double shaded) => new("circle", (int)below, (int)shaded);
    }
}
