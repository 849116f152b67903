namespace Vantoq.Questions.Topics;

/// <summary>The base class for questions about the reflection of a quadrilateral in a line. x holds the coordinates of the corners.</summary>
public abstract class Reflection(int variants) : GridQuestion(variants)
{
    protected override void DrawValues() =>
        x = DrawUntil(DrawQuadrilateral, coordinates => IsSimplePolygon(coordinates) && Area(ToPoints(coordinates)) >= 3);

    protected abstract List<double> DrawQuadrilateral();

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().Numbers(x, 8).ComputedValue(0);

    protected static Vec ReflectInDiagonal(Vec point) => (point.Y, point.X);

    protected static List<double> DrawBesideDiagonal() =>
        [
            DrawInteger(1, 2),
            DrawInteger(3, 4),
            DrawInteger(3, 5),
            DrawInteger(5, 7),
            DrawInteger(2, 3),
            DrawInteger(7, 8),
            DrawInteger(0, 1),
            DrawInteger(4, 5),
        ];
}

/// <summary>The pupil reflects a quadrilateral in the y-axis (variant 1) or the x-axis (variant 2).</summary>
public sealed class Reflecting1 : Reflection
{
    public Reflecting1()
        : base(2) => ConfigurePaper(isCentred: true);

    protected override List<double> DrawQuadrilateral() =>
        Variant == 1
            ?
            [
                DrawInteger(3, 4),
                DrawInteger(-2, 2),
                DrawInteger(3, 4),
                -4,
                DrawInteger(1, 2),
                DrawInteger(-2, 2),
                DrawInteger(1, 2),
                DrawInteger(3, 4),
            ]
            : [DrawInteger(3, 4), DrawInteger(3, 4), DrawInteger(-2, 2), 1, DrawInteger(-4, -3), 1, DrawInteger(-2, 2), 3];

    protected override void Show()
    {
        SetQuestionText($"q889_{Variant}");
        DrawShape(Colours.Purple, Corners);
        ExpectCorners(Corners.ConvertAll(corner => corner * (Variant == 1 ? (-1, 1) : (1, -1))));
    }
}

/// <summary>The pupil reflects a quadrilateral in a vertical (variant 1), horizontal (2) or diagonal line (3).</summary>
public sealed class Reflect1 : Reflection
{
    public Reflect1()
        : base(3) => ConfigurePaper(isCentred: false);

    protected override List<double> DrawQuadrilateral()
    {
        int bottom = DrawInteger(1, 3),
            top = DrawInteger(4, 6);
        return Variant switch
        {
            1 => [1, bottom, 1, top, 3, top, 3, bottom],
            2 => [DrawInteger(1, 3), 1, DrawInteger(1, 3), DrawInteger(3, 4), top, DrawInteger(3, 4), DrawInteger(4, 6), 1],
            _ => DrawBesideDiagonal(),
        };
    }

    protected override void Show()
    {
        SetQuestionText("q701");
        DrawShape(Colours.Purple, Corners);
        if (Variant == 1)
            DrawMirrorLine((5, 0), (5, 10));
        else if (Variant == 2)
            DrawMirrorLine((0, 5), (10, 5));
        else
            DrawMirrorLine((0, 0), (10, 10));
        ExpectCorners(Corners.ConvertAll(Reflected));
    }

    Vec Reflected(Vec corner) =>
        Variant switch
        {
            1 => (10 - corner.X, corner.Y),
            2 => (corner.X, 10 - corner.Y),
            _ => ReflectInDiagonal(corner),
        };
}

/// <summary>Asks whether a figure is the mirror image of another one. In variant 2 it isn't, because it was only moved.</summary>
public sealed class Reflect2() : Reflection(2)
{
    protected override List<double> DrawQuadrilateral() =>
        Variant == 1 ? DrawBesideDiagonal() : DrawUntil(DrawUprightQuadrilateral, HasDistinctMirrorImage);

    static List<double> DrawUprightQuadrilateral() =>
        [
            DrawInteger(1, 2),
            DrawInteger(1, 4),
            DrawInteger(1, 2),
            DrawInteger(5, 7),
            DrawInteger(3, 4),
            DrawInteger(5, 7),
            DrawInteger(3, 4),
            DrawInteger(1, 4),
        ];

    /// <summary>Whether the figure's mirror image differs from the moved figure. For symmetrical figures, both can be the same.</summary>
    static bool HasDistinctMirrorImage(List<double> coordinates) =>
        !GridGeometry.IsSamePolygon(
            Moved(ToPoints(coordinates)),
            ToPoints(coordinates).ConvertAll(corner => new Vec(10 - corner.X, corner.Y))
        );

    static List<Vec> Moved(List<Vec> corners) => corners.ConvertAll(corner => corner + (5, 0));

    protected override void Show()
    {
        SetQuestionText("q702");
        DrawShape(Colours.Red, Corners);
        DrawShape(Colours.Blue, Variant == 1 ? Corners.ConvertAll(ReflectInDiagonal) : Moved(Corners));
        if (Variant == 1)
            DrawMirrorLine((0, 0), (10, 10));
        else
            DrawMirrorLine((5, 0), (5, 10));
        ShowPaperAsPicture(hasNumbers: false);
        SetYesNoAnswers(Variant == 1);
    }
}

/// <summary>The pupil reflects a quadrilateral in a vertical line.</summary>
public sealed class EngShift2 : Reflection
{
    public EngShift2()
        : base(2) => ConfigurePaper(isCentred: false);

    protected override List<double> DrawQuadrilateral()
    {
        int bottom = DrawInteger(1, 3),
            top = DrawInteger(4, 6);
        return Variant == 1 ? [1, bottom, 1, top, 3, DrawInteger(6, 7), 4, DrawInteger(1, 3)] : ParallelogramCoordinates(bottom, top);
    }

    static List<double> ParallelogramCoordinates(double bottom, double top) => [1, bottom, 2, top, 4, top, 3, bottom];

    protected override void Show()
    {
        if (Variant == 2)
            // computes all corners again, because answers from other programs can hold corners that weren't shown
            x = ParallelogramCoordinates(x[1], x[3]);
        SetQuestionText("q701");
        DrawShape(Colours.Orange, Corners);
        DrawMirrorLine((5, 0), (5, 10));
        ExpectCorners(Corners.ConvertAll(corner => new Vec(10 - corner.X, corner.Y)));
    }
}

/// <summary>Asks for the coordinates of a quadrilateral's corners after a reflection in a vertical line.</summary>
public sealed class Eng8722 : GridQuestion
{
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () =>
                [
                    DrawInteger(1, 2),
                    DrawInteger(2, 4),
                    DrawInteger(3, 4),
                    DrawInteger(5, 7),
                    DrawInteger(5, 6),
                    1,
                    DrawInteger(3, 4),
                    DrawInteger(2, 4),
                ],
            IsSimplePolygon
        );

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 8).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q45");
        DrawShape(Colours.Orange, Corners, "A", "B", "C", "D");
        DrawMirrorLine((7, 0), (7, 14));
        ShowPaperAsPicture(0, 14);
        SetAnswers(ImageCoordinatesText(-1), ImageCoordinatesText(2), ImageCoordinatesText(1), ImageCoordinatesText(3));
    }

    /// <summary>
    /// Returns the coordinates of the mirror image. For a wrong answer, the corner with the given index is displaced by one unit; -1 displaces none.
    /// </summary>
    FormattedText ImageCoordinatesText(int displacedIndex) =>
        CoordinatesText(Corners.Select((corner, i) => new Vec((i == displacedIndex ? 15 : 14) - corner.X, corner.Y)));
}

/// <summary>
/// Shows a triangle and its mirror image. Asks for corresponding corners (variant 1) or sides (2), or for the corners' coordinates (3).
/// </summary>
public sealed class Eng877() : GridQuestion(3)
{
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () => [DrawInteger(1, 2), DrawInteger(1, 2), DrawInteger(1, 2), DrawInteger(3, 5), 4, DrawInteger(7, 9)],
            coordinates => Area(ToPoints(coordinates)) > 1
        );

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 6).ScreenLetter();

    protected override void Show()
    {
        var image = Corners.ConvertAll(corner => new Vec(10 - corner.X, corner.Y));
        SetQuestionText($"q42_{Variant}");
        DrawShape(Colours.Red, Corners, "A", "B", "C");
        DrawShape(Colours.Blue, image, "A'", "B'", "C'");
        DrawMirrorLine((5, 0), (5, 10));
        ShowPaperAsPicture();
        if (Variant == 1)
            SetAnswers("A → A'\nB → B'", "A → C'", "B → C'", "C → C'\nA → B'");
        else if (Variant == 2)
            SetAnswers("AB → A'B'", "CB → C'A'", "AC → A'B'", "BC → B'A'");
        else
            SetAnswers(
                ImageCoordinatesText(image),
                ImageCoordinatesText([image[0], image[2], image[1]]),
                ImageCoordinatesText([image[0] + (1, 0), image[1], image[2]]),
                ImageCoordinatesText([image[0], image[1] + (1, 0), image[2]])
            );
    }

    static FormattedText ImageCoordinatesText(List<Vec> corners) => CoordinatesText(corners, letterSuffix: "'");
}
