namespace Vantoq.Questions.Topics;

/// <summary>Is it a polygon? One question says that it is, the other one that it isn't.</summary>
public sealed class Eng812(int qNum) : TopicQuestion(4)
{
    static readonly Func<Figure>[] polygons =
    [
        () => Shapes.Regular(3),
        () => Shapes.Of([(0, 0), (1, 3), (4, 2), (5, 0)]),
        () => Shapes.Of([(0, 0), (0, 4), (2, 2), (4, 4), (4, 0)]),
        () => Shapes.Regular(6),
    ];
    static readonly (string Path, bool IsOpen)[] others =
    [
        ("M200 20A180 180 0 1 1 199 20Z", false),
        ("M20 300A180 180 0 0 1 380 300Z", false),
        ("M40 340L90 60L220 250L360 80", true),
        ("M60 60L340 60L340 340Q200 180 60 340Z", false),
    ];

    protected override void Draw() => x = [Variant - 1, Between(1, 2)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(qNum).Letter();

    protected override void Show()
    {
        var (number, isPolygon) = ((int)x[0], x[1] == 2);
        Ask(qNum == 1 ? "q23_2" : "q23_1");
        Picture(isPolygon ? polygons[number]() : new PathFigure(others[number].Path, others[number].IsOpen));
        AnswerWhether(isPolygon == (qNum == 1), "correct", "wrong");
    }
}

/// <summary>Which polygon is it, and is it regular?</summary>
public abstract class PolygonName(int variants) : TopicQuestion(variants)
{
    /// <summary>The name of a polygon with 4, 5, 6 or 8 sides, and below it whether it is regular.</summary>
    protected static Phrase Named(int sides, bool isRegular) => $"{Word($"sh{sides}")}\n{Regularity(isRegular)}";

    protected static string Regularity(bool isRegular) => Word(isRegular ? "sh1" : "sh2");
}

/// <summary>Four polygons, all of them regular (qNum 1) or none.</summary>
public sealed class Eng816(int qNum) : PolygonName(4)
{
    /// <summary>The number of sides of each polygon, and of those that two wrong answers name.</summary>
    static readonly (int Sides, int Regular, int Other)[] all = [(4, 5, 5), (5, 4, 6), (6, 5, 5), (8, 6, 6)];

    protected override void Draw() => x = [Variant - 1];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Also(qNum).Letter();

    protected override void Show()
    {
        var ((sides, regular, other), isRegular) = (all[(int)x[0]], qNum == 1);
        Ask("q39");
        Picture(Shapes.Regular(sides, isRegular ? 1 : .55));
        Answer(Named(sides, isRegular), Named(sides, !isRegular), Named(regular, true), Named(other, false));
    }
}

/// <summary>The cell of a honeycomb; and the one of three polygons that isn't like the others.</summary>
public sealed class Eng818() : PolygonName(2)
{
    protected override void Draw() { }

    protected override void Store(StoredValues stored) => stored.Also(0).Also(Variant).Letter();

    protected override void Show()
    {
        Ask($"q40_{Variant}");
        if (Variant == 1)
        {
            Picture(Shapes.Regular(6));
            Answer(Named(6, true), Named(6, false), Named(5, true), Named(8, true));
        }
        else
        {
            Picture(new RowFigure([Shapes.Regular(6, .55, "A"), Shapes.Regular(6, name: "B"), Shapes.Regular(6, name: "C")]));
            Answer(Lettered("A", false), Lettered("A", true), Lettered("B", false), Lettered("C", false));
        }
    }

    static Phrase Lettered(string letter, bool isRegular) => $"{letter}\n{Regularity(isRegular)}";
}

/// <summary>Are all sides of a triangle equal? Two of them are.</summary>
public sealed class Eng826 : TopicQuestion
{
    protected override void Draw() { }

    protected override void Store(StoredValues stored) => stored.Letter();

    protected override void Show()
    {
        Ask("q41");
        Picture(Shapes.Triangle(7, 7, 5, "cm"));
        AnswerWhether(false);
    }
}
