namespace Vantoq.App;

/// <summary>A square without one of its corners, with a text at each of the six sides: clockwise, beginning at the top.</summary>
sealed class CornerFigure(List<string> sides) : Figure
{
    const double Side = 420, Height = 84;
    /// <summary>How wide the upper part is, and how high the lower one.</summary>
    readonly double arm = Share(sides[0], sides[2], sides[4]) * Side, foot = Share(sides[3], sides[1], sides[5]) * Side;
    /// <summary>Beside the figure, for the texts of its left and right sides.</summary>
    double Margin => 50 + Math.Max(WidthOf(sides[3]), WidthOf(sides[5]));

    public override Vec Size => (Side + 2 * Margin, Side + 2 * Height);
    public override void Draw(ICanvas canvas)
    {
        Vec corner = (Margin, Height);
        Vec[] points = [(0, 0), (arm, 0), (arm, Side - foot), (Side, Side - foot), (Side, Side), (0, Side)];
        canvas.Polygon([.. points.Select(point => corner + point)], "#CFE6F2", Colours.Blue, 7);
        Vec[] places =
        [
            (arm / 2, -Height / 2), (arm + 20 + WidthOf(sides[1]) / 2, 60), ((arm + Side) / 2, Side - foot - Height / 2),
            (Side + Margin / 2, Side - foot / 2), (Side / 2, Side + Height / 2), (-Margin / 2, Side / 2),
        ];
        for (int i = 0; i < places.Length; i++) Write(canvas, sides[i], corner + places[i], bold: true);
    }

    /// <summary>One side's share in the longest, as far as the texts tell two of the three, and not so small that it can't be read.</summary>
    static double Share(string one, string other, string both)
    {
        static double? Number(string text) => NumberText.Read(text.Split(' ')[0]);
        var all = Number(both) ?? Number(one) + Number(other);
        return (Number(one) ?? all - Number(other)) / all is { } share ? Math.Clamp(share, .25, .75) : .36;
    }
}
