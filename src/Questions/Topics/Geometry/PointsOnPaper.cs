namespace Vantoq.Questions.Topics;

/// <summary>The pupil taps a point on squared paper, whose coordinates are in the text.</summary>
public abstract class PointToTap(int minCoordinate, int maxCoordinate, int paperMinimum, int paperMaximum) : GridQuestion
{
    protected override void DrawValues() => x = DrawMany(2, () => DrawInteger(minCoordinate, maxCoordinate));

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q816", CoordinatesText(Corners));
        ExpectTappedPoint(Corners[0], paperMinimum, paperMaximum);
    }
}

/// <summary>The pupil taps a point whose coordinates can be negative.</summary>
public sealed class ClickPoint() : PointToTap(-4, 4, -5, 5);

/// <summary>The pupil taps a point whose coordinates aren't negative.</summary>
public sealed class ClickPoint1() : PointToTap(0, 10, 0, 10);

/// <summary>The pupil draws a quadrilateral from its coordinates. Each corner is in another quadrant.</summary>
public sealed class DrawShape : GridQuestion
{
    public DrawShape() => ConfigurePaper(isCentred: true);

    protected override void DrawValues() => x = DrawUntil(DrawCornerInEachQuadrant, IsSimplePolygon);

    static List<double> DrawCornerInEachQuadrant() =>
        [
            DrawInteger(1, 4),
            DrawInteger(1, 4),
            DrawInteger(-4, -1),
            DrawInteger(1, 4),
            DrawInteger(-4, -1),
            DrawInteger(-4, -1),
            DrawInteger(1, 4),
            DrawInteger(-4, -1),
        ];

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().Numbers(x, 8).ComputedValue(0);

    protected override void Show()
    {
        SetQuestionText("q823", CoordinatesText(Corners));
        ExpectCorners(Corners);
    }
}
