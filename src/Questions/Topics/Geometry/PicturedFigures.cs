namespace Vantoq.Questions.Topics;

/// <summary>Shows a figure with the statement that it is a polygon (qNum 1) or isn't one, and asks whether the statement is correct.</summary>
public sealed class Eng812(int qNum) : TopicQuestion(4)
{
    static readonly Func<Figure>[] polygons =
    [
        () => Shapes.RegularPolygon(3),
        () => Shapes.Polygon([(0, 0), (1, 3), (4, 2), (5, 0)]),
        () => Shapes.Polygon([(0, 0), (0, 4), (2, 2), (4, 4), (4, 0)]),
        () => Shapes.RegularPolygon(6),
    ];
    static readonly (string Path, bool IsOpen)[] otherShapes =
    [
        ("M200 20A180 180 0 1 1 199 20Z", false),
        ("M20 300A180 180 0 0 1 380 300Z", false),
        ("M40 340L90 60L220 250L360 80", true),
        ("M60 60L340 60L340 340Q200 180 60 340Z", false),
    ];

    protected override void DrawValues() => x = [Variant - 1, DrawInteger(1, 2)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ComputedValue(qNum).ScreenLetter();

    protected override void Show()
    {
        var (shapeIndex, isPolygon) = ((int)x[0], x[1] == 2);
        SetQuestionText(qNum == 1 ? "q23_2" : "q23_1");
        ShowPicture(isPolygon ? polygons[shapeIndex]() : new SvgPathFigure(otherShapes[shapeIndex].Path, otherShapes[shapeIndex].IsOpen));
        SetYesNoAnswers(isPolygon == (qNum == 1), "correct", "wrong");
    }
}

/// <summary>The base class for questions about the names of polygons, and about which polygons are regular.</summary>
public abstract class PolygonName(int variants) : TopicQuestion(variants)
{
    /// <summary>Returns an answer with two lines: the name of a polygon with 4, 5, 6 or 8 sides, and "regular" or "irregular".</summary>
    protected static FormattedText PolygonDescription(int sideCount, bool isRegular) =>
        $"{Translate($"sh{sideCount}")}\n{RegularityText(isRegular)}";

    protected static string RegularityText(bool isRegular) => Translate(isRegular ? "sh1" : "sh2");
}

/// <summary>Asks for the name of a polygon and whether it is regular. The polygon is regular if qNum is 1.</summary>
public sealed class Eng816(int qNum) : PolygonName(4)
{
    /// <summary>For each variant, the polygon's number of sides, and the numbers of sides of the polygons in two wrong answers.</summary>
    static readonly (int Sides, int WrongRegular, int WrongIrregular)[] sideCounts = [(4, 5, 5), (5, 4, 6), (6, 5, 5), (8, 6, 6)];

    protected override void DrawValues() => x = [Variant - 1];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ComputedValue(qNum).ScreenLetter();

    protected override void Show()
    {
        var ((sides, wrongRegular, wrongIrregular), isRegular) = (sideCounts[(int)x[0]], qNum == 1);
        SetQuestionText("q39");
        ShowPicture(Shapes.RegularPolygon(sides, isRegular ? 1 : .55));
        SetAnswers(
            PolygonDescription(sides, isRegular),
            PolygonDescription(sides, !isRegular),
            PolygonDescription(wrongRegular, true),
            PolygonDescription(wrongIrregular, false)
        );
    }
}

/// <summary>Asks for the polygon of a honeycomb cell (variant 1), or which of three hexagons isn't regular (variant 2).</summary>
public sealed class Eng818() : PolygonName(2)
{
    protected override void DrawValues() { }

    protected override void StoreValues(StoredValues stored) => stored.ComputedValue(0).ComputedValue(Variant).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q40_{Variant}");
        if (Variant == 1)
        {
            ShowPicture(Shapes.RegularPolygon(6));
            SetAnswers(PolygonDescription(6, true), PolygonDescription(6, false), PolygonDescription(5, true), PolygonDescription(8, true));
        }
        else
        {
            ShowPicture(
                new RowFigure([
                    Shapes.RegularPolygon(6, .55, "A"),
                    Shapes.RegularPolygon(6, name: "B"),
                    Shapes.RegularPolygon(6, name: "C"),
                ])
            );
            SetAnswers(
                LetterAndRegularity("A", false),
                LetterAndRegularity("A", true),
                LetterAndRegularity("B", false),
                LetterAndRegularity("C", false)
            );
        }
    }

    static FormattedText LetterAndRegularity(string letter, bool isRegular) => $"{letter}\n{RegularityText(isRegular)}";
}

/// <summary>Asks whether all sides of a triangle are equal. The triangle is always the same, and only two sides are equal.</summary>
public sealed class Eng826 : TopicQuestion
{
    protected override void DrawValues() { }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q41");
        ShowPicture(Shapes.Triangle(7, 7, 5, "cm"));
        SetYesNoAnswers(false);
    }
}
