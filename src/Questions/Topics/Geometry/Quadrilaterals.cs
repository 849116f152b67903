namespace Vantoq.Questions.Topics;

/// <summary>What is the figure called? The constants are the keys of the names.</summary>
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

    /// <summary>The corners of each figure: first in its best-known shape, then in others.</summary>
    static readonly Dictionary<string, Vec[][]> corners = new()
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

    protected static Figure Of(string figure, params IReadOnlyList<string> sides) => Shapes.Of(corners[figure][0], sides: sides);

    /// <summary>Questions of one lesson show figures of the same name in different shapes.</summary>
    protected static Figure Another(string figure, int shape) => Shapes.Of(corners[figure][shape % corners[figure].Length]);

    protected void AnswerName(string right, params string[] wrong) => Answer(Word(right), [.. wrong.Select(name => (Phrase)Word(name))]);

    /// <summary>The text is the same for all figures, so the right name tells instances apart.</summary>
    public override IEnumerable<string?> AlsoShown => [.. base.AlsoShown, .. answers.Take(1)];
}

/// <summary>How many figures have four sides, what three of them are called, and how a pattern goes on.</summary>
public sealed class Eng844() : FigureName(5)
{
    protected override void Draw() { }

    protected override void Store(StoredValues stored) => stored.Letter();

    protected override void Show()
    {
        Ask(Variant is 1 or 5 ? $"q30_{Variant}" : "q33");
        switch (Variant)
        {
            case 1:
                Picture(new RowFigure([Of(Trapezium), Of(Triangle), Of(Square), Of(Rhombus)]));
                Answer(3, 2, 1, 4);
                break;
            case 2:
                Picture(Of(Trapezium));
                AnswerName(Trapezium, Parallelogram, Triangle, NoQuadrilateral);
                break;
            case 3:
                Picture(Of(Rectangle));
                AnswerName(Rectangle, Triangle, Circle, Trapezium);
                break;
            case 4:
                Picture(Of(Parallelogram));
                AnswerName(Parallelogram, Trapezium, Triangle, NoQuadrilateral);
                break;
            default:
                Picture(new StepsFigure(["152", "160", "168", "?", "?"]));
                Answer("176, 184", "175, 183", "174, 182", "177, 185");
                break;
        }
    }
}

/// <summary>Three figures in pictures, and one that the text describes.</summary>
public sealed class Eng854() : FigureName(4)
{
    protected override void Draw() => x = [Variant == 3 ? Between(10, 29) : 0];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected override void Show()
    {
        Ask(Variant < 3 ? "q33" : $"q32_{Variant}");
        switch (Variant)
        {
            case 1:
                Picture(Of(Rhombus));
                AnswerName(Rhombus, Hexagon, Rectangle, Triangle);
                break;
            case 2:
                Picture(Another(Square, 1));
                AnswerName(Square, Trapezium, Pentagon, Hexagon);
                break;
            default:
                if (Variant == 3)
                    Picture(Of(Rectangle, "", $"{x[0]} m"));
                AnswerName(Rectangle, Trapezium, Square, Rhombus);
                break;
        }
    }
}

/// <summary>Six quadrilaterals in pictures.</summary>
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

    protected override void Draw() { }

    protected override void Store(StoredValues stored) => stored.Letter();

    protected override void Show()
    {
        var mine = names[Variant - 1];
        Ask("q33");
        Picture(Another(mine[0], Variant / 2));
        AnswerName(mine[0], mine[1..]);
    }
}

/// <summary>Which of four coloured quadrilaterals is the trapezium?</summary>
public sealed class Eng8510 : TopicQuestion
{
    protected override void Draw() { }

    protected override void Store(StoredValues stored) => stored.Letter();

    protected override void Show()
    {
        Ask("q36");
        Picture(
            new StackFigure([
                new RowFigure([
                    Shapes.Of([(-100, -100), (-75, 100), (75, 100), (100, -100)], Colours.Pink, "A"),
                    Shapes.Of([(-100, -100), (-100, 100), (100, 100), (100, -100)], Colours.Orange, "B"),
                ]),
                new RowFigure([
                    Shapes.Of([(-75, -75), (-75, 75), (150, 75), (150, -75)], Colours.Purple, "C"),
                    Shapes.Of([(-150, 0), (0, 150), (150, 0), (0, -150)], Colours.Green, "D"),
                ]),
            ])
        );
        Answer("A", "B", "C", "D");
    }
}

/// <summary>Three quadrilaterals with their sides: a parallelogram, a square and a trapezium.</summary>
public sealed class Eng846() : TopicQuestion(3)
{
    protected override void Draw() => x = [Between(13, 14), Between(11, 12), Between(11, 12), Between(13, 14)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Letter();

    protected override void Show()
    {
        string right = $"{x[0]} cm",
            left = $"{x[1]} cm",
            up = $"{x[2]} cm",
            down = $"{x[3]} cm";
        Ask($"q31_{Variant}");
        Picture(
            new StackFigure([
                Shapes.Of([(0, 0), (50, 120), (160, 120), (110, 0)], name: "A", sides: [right, up, right, up]),
                new RowFigure([
                    Shapes.Of([(-100, -100), (-100, 50), (50, 50), (50, -100)], Colours.Pink, "B", up, up, up, up),
                    Shapes.Of([(0, 0), (0, 150), (147, 124), (172, 36)], Colours.Yellow, "C", left, up, "7 cm", down),
                ]),
            ])
        );
        if (Variant < 3)
            Answer("B", "A", "C", Word("a2shapes"));
        else
            Answer(Word("a2shapes"), "B", "A", "C");
    }
}
