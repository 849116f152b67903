namespace Vantoq.App;

/// <summary>A square without one of its corners, with a text at each of the six sides: clockwise, beginning at the top.</summary>
sealed class CornerFigure(List<string> sides) : Figure
{
    const double Side = 420, Arm = 150, Height = 84;
    /// <summary>Beside the figure, for the texts of its left and right sides.</summary>
    double Margin => 30 + Math.Max(WidthOf(sides[3]), WidthOf(sides[5]));

    public override Vec Size => (Side + 2 * Margin, Side + 2 * Height);
    public override void Draw(ICanvas canvas)
    {
        Vec corner = (Margin, Height);
        Vec[] points = [(0, 0), (Arm, 0), (Arm, Side - Arm), (Side, Side - Arm), (Side, Side), (0, Side)];
        canvas.Polygon([.. points.Select(point => corner + point)], "#CFE6F2", Colours.Blue, 7);
        Vec[] places =
        [
            (Arm / 2, -Height / 2), (Arm + 20 + WidthOf(sides[1]) / 2, 60), ((Arm + Side) / 2, Side - Arm - Height / 2),
            (Side + Margin / 2, Side - Arm / 2), (Side / 2, Side + Height / 2), (-Margin / 2, Side / 2),
        ];
        for (int i = 0; i < places.Length; i++) Write(canvas, sides[i], corner + places[i], bold: true);
    }
}
