namespace Vantoq.Questions.Topics;

/// <summary>The base class for questions that ask for the name of a figure. The constants are the text keys of the names.</summary>
public abstract class FigureName(int variants) : TopicQuestion(variants)
{
    protected const string Square = "a33_a",
        Rhombus = "a33_b",
        Parallelogram = "a33_c",
        Rectangle = "a33_d",
        Trapezium = "a33_e",
        Pentagon = "a33_f",
        Hexagon = "a33_g",
        Triangle = "aTriangle",
        Circle = "aCircle",
        NoQuadrilateral = "aNonQuadraticShape";

    /// <summary>The corners of the figures that can be drawn. Most figures have several shapes, beginning with the best-known one.</summary>
    static readonly Dictionary<string, Vec[][]> cornersByFigure = new()
    {
        [Square] =
        [
            [(0, 0), (0, 3), (3, 3), (3, 0)],
            [(1, 0), (0, 3), (3, 4), (4, 1)],
        ],
        [Rhombus] =
        [
            [(0, 2), (3, 4), (6, 2), (3, 0)],
            [(0, 0), (3, 4), (8, 4), (5, 0)],
        ],
        [Parallelogram] =
        [
            [(0, 0), (1, 2), (5, 2), (4, 0)],
            [(1, 0), (0, 2), (4, 2), (5, 0)],
            [(0, 0), (0, 4), (1.5, 5.2), (1.5, 1.2)],
        ],
        [Rectangle] =
        [
            [(0, 0), (0, 2), (4, 2), (4, 0)],
            [(0, 0), (0, 4), (2, 4), (2, 0)],
            [(1, 0), (0, 2), (4, 4), (5, 2)],
        ],
        [Trapezium] =
        [
            [(0, 0), (1, 2), (3, 2), (5, 0)],
            [(0, 0), (0, 2), (3, 2), (5, 0)],
        ],
        [Triangle] =
        [
            [(0, 0), (2, 3), (4, 0)],
        ],
    };

    protected static Figure BestKnownShape(string figure, params IReadOnlyList<string> sides) =>
        Shapes.Polygon(cornersByFigure[figure][0], sideTexts: sides);

    /// <summary>Returns a figure in one of its shapes, so that the questions of a lesson can show different shapes for the same name.</summary>
    protected static Figure OtherShape(string figure, int shapeIndex) =>
        Shapes.Polygon(cornersByFigure[figure][shapeIndex % cornersByFigure[figure].Length]);

    protected void SetNameAnswers(string rightName, params string[] wrongNames) =>
        SetAnswers(Translate(rightName), [.. wrongNames.Select(name => (FormattedText)Translate(name))]);

    /// <summary>The content of the base class and the right answer, which distinguishes instances with different figures but the same text.</summary>
    public override IEnumerable<string?> AdditionalContent => [.. base.AdditionalContent, .. answers.Take(1)];
}

/// <summary>
/// Asks for the number of quadrilaterals (variant 1), for a quadrilateral's name (2 to 4), or for the next numbers of a pattern (5).
/// </summary>
public sealed class Eng844() : FigureName(5)
{
    protected override void DrawValues() { }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter();

    protected override void Show()
    {
        SetQuestionText(Variant is 1 or 5 ? $"q30_{Variant}" : "q33");
        switch (Variant)
        {
            case 1:
                ShowPicture(
                    new RowFigure([BestKnownShape(Trapezium), BestKnownShape(Triangle), BestKnownShape(Square), BestKnownShape(Rhombus)])
                );
                SetAnswers(3, 2, 1, 4);
                break;
            case 2:
                ShowPicture(BestKnownShape(Trapezium));
                SetNameAnswers(Trapezium, Parallelogram, Triangle, NoQuadrilateral);
                break;
            case 3:
                ShowPicture(BestKnownShape(Rectangle));
                SetNameAnswers(Rectangle, Triangle, Circle, Trapezium);
                break;
            case 4:
                ShowPicture(BestKnownShape(Parallelogram));
                SetNameAnswers(Parallelogram, Trapezium, Triangle, NoQuadrilateral);
                break;
            default:
                ShowPicture(new SequenceFigure(["152", "160", "168", "?", "?"]));
                SetAnswers("176, 184", "175, 183", "174, 182", "177, 185");
                break;
        }
    }
}

/// <summary>Asks for the name of a quadrilateral in a picture (variants 1 to 3) or in a description (variant 4).</summary>
public sealed class Eng854() : FigureName(4)
{
    protected override void DrawValues() => x = [Variant == 3 ? DrawInteger(10, 29) : 0];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText(Variant < 3 ? "q33" : $"q32_{Variant}");
        switch (Variant)
        {
            case 1:
                ShowPicture(BestKnownShape(Rhombus));
                SetNameAnswers(Rhombus, Hexagon, Rectangle, Triangle);
                break;
            case 2:
                ShowPicture(OtherShape(Square, 1));
                SetNameAnswers(Square, Trapezium, Pentagon, Hexagon);
                break;
            default:
                if (Variant == 3)
                    ShowPicture(BestKnownShape(Rectangle, "", $"{x[0]} m"));
                SetNameAnswers(Rectangle, Trapezium, Square, Rhombus);
                break;
        }
    }
}

/// <summary>Asks for the name of a quadrilateral in a picture. Each variant has its own quadrilateral.</summary>
public sealed class Eng856() : FigureName(6)
{
    static readonly string[][] names =
    [
        [Square, Hexagon, Trapezium, Pentagon],
        [Parallelogram, Square, Trapezium, Rectangle],
        [Trapezium, Square, Rhombus, Rectangle],
        [Parallelogram, Square, Rhombus, Rectangle],
        [Rectangle, Square, Trapezium, Rhombus],
        [Rhombus, Square, Pentagon, Trapezium],
    ];

    protected override void DrawValues() { }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter();

    protected override void Show()
    {
        var namesOfVariant = names[Variant - 1];
        SetQuestionText("q33");
        ShowPicture(OtherShape(namesOfVariant[0], Variant / 2));
        SetNameAnswers(namesOfVariant[0], namesOfVariant[1..]);
    }
}

/// <summary>Asks which of four coloured quadrilaterals is the trapezium.</summary>
public sealed class Eng8510 : TopicQuestion
{
    protected override void DrawValues() { }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q36");
        ShowPicture(
            new StackFigure([
                new RowFigure([
                    Shapes.Polygon([(-100, -100), (-75, 100), (75, 100), (100, -100)], Colours.Pink, "A"),
                    Shapes.Polygon([(-100, -100), (-100, 100), (100, 100), (100, -100)], Colours.Orange, "B"),
                ]),
                new RowFigure([
                    Shapes.Polygon([(-75, -75), (-75, 75), (150, 75), (150, -75)], Colours.Purple, "C"),
                    Shapes.Polygon([(-150, 0), (0, 150), (150, 0), (0, -150)], Colours.Green, "D"),
                ]),
            ])
        );
        SetAnswers("A", "B", "C", "D");
    }
}

/// <summary>
/// Shows a parallelogram, a square and an irregular quadrilateral with the lengths of their sides, and asks which of them have a certain property.
/// </summary>
public sealed class Eng846() : TopicQuestion(3)
{
    protected override void DrawValues() => x = [DrawInteger(13, 14), DrawInteger(11, 12), DrawInteger(11, 12), DrawInteger(13, 14)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).ScreenLetter();

    protected override void Show()
    {
        string rightLength = $"{x[0]} cm",
            leftLength = $"{x[1]} cm",
            topLength = $"{x[2]} cm",
            bottomLength = $"{x[3]} cm";
        SetQuestionText($"q31_{Variant}");
        ShowPicture(
            new StackFigure([
                Shapes.Polygon(
                    [(0, 0), (50, 120), (160, 120), (110, 0)],
                    name: "A",
                    sideTexts: [rightLength, topLength, rightLength, topLength]
                ),
                new RowFigure([
                    Shapes.Polygon(
                        [(-100, -100), (-100, 50), (50, 50), (50, -100)],
                        Colours.Pink,
                        "B",
                        topLength,
                        topLength,
                        topLength,
                        topLength
                    ),
                    Shapes.Polygon(
                        [(0, 0), (0, 150), (147, 124), (172, 36)],
                        Colours.Yellow,
                        "C",
                        leftLength,
                        topLength,
                        "7 cm",
                        bottomLength
                    ),
                ]),
            ])
        );
        if (Variant < 3)
            SetAnswers("B", "A", "C", Translate("a2shapes"));
        else
            SetAnswers(Translate("a2shapes"), "B", "A", "C");
    }
}
