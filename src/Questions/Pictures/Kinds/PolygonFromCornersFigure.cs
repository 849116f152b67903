namespace Vantoq.Questions;

/// <summary>The text of a polygon's side, written outside or inside the polygon.</summary>
readonly record struct SideText(int SideIndex, string Text, bool IsInside = false);

/// <summary>
/// A polygon with texts at some of its sides, and perhaps a name below. The corners
/// come clockwise, with y upwards. Side 0 runs from the first corner to the second.
/// </summary>
sealed class PolygonFromCornersFigure(IReadOnlyList<Vec> corners, List<SideText> texts, string fill = Figure.ShapeFill, string name = "")
    : Figure
{
    const double NameHeight = 90,
        Margin = 10;

    /// <summary>The largest size of the polygon. A polygon with a name is smaller, because it stands beside others.</summary>
    readonly double maxWidth = name == "" ? 600 : 320,
        maxHeight = name == "" ? 480 : 260;
    double SideMargin => field > 0 ? field : field = texts.Count > 0 ? 50 + texts.Max(text => WidthOf(text.Text)) : Margin;
    readonly double topMargin = texts.Count > 0 ? 76 : Margin;
    readonly Vec minimum = (corners.Min(corner => corner.X), corners.Min(corner => corner.Y));
    readonly Vec maximum = (corners.Max(corner => corner.X), corners.Max(corner => corner.Y));
    double UnitSize => Math.Min(maxWidth / (maximum.X - minimum.X), maxHeight / (maximum.Y - minimum.Y));

    public override Vec Size => (maximum - minimum) * UnitSize + (2 * SideMargin, 2 * topMargin + (name == "" ? 0 : NameHeight));

    Vec ToCanvas(Vec corner) => (SideMargin + (corner.X - minimum.X) * UnitSize, topMargin + (maximum.Y - corner.Y) * UnitSize);

    public override IEnumerable<LabelledMeasure> LabelledMeasures =>
        texts.Select(side => new LabelledMeasure(
            side.Text,
            (corners[side.SideIndex] - corners[(side.SideIndex + 1) % corners.Count]).Length
        ));

    public override void Draw(ICanvas canvas)
    {
        canvas.Polygon([.. corners.Select(ToCanvas)], fill, Colours.Blue, 7);
        foreach (var (sideIndex, text, isInside) in texts)
        {
            Vec from = ToCanvas(corners[sideIndex]),
                to = ToCanvas(corners[(sideIndex + 1) % corners.Count]);
            DrawTextBesideLine(canvas, text, isInside ? to : from, isInside ? from : to);
        }
        DrawText(canvas, name, (Size.X / 2, Size.Y - NameHeight / 2), 64, Colours.Purple, bold: true);
    }
}
