namespace Vantoq.App;

/// <summary>The text of a side, outside the figure or within it.</summary>
readonly record struct SideText(int Side, string Text, bool Inside = false);

/// <summary>A figure of straight sides with texts at some of them. The corners come clockwise, with y upwards; side 0 begins at the first.</summary>
sealed class OutlineFigure(List<Vec> corners, List<SideText> texts) : Figure
{
    const double Widest = 600, Highest = 480, Beside = 130, Above = 60;
    readonly Vec least = (corners.Min(corner => corner.X), corners.Min(corner => corner.Y));
    readonly Vec most = (corners.Max(corner => corner.X), corners.Max(corner => corner.Y));
    double Unit => Math.Min(Widest / (most.X - least.X), Highest / (most.Y - least.Y));

    public override Vec Size => (most - least) * Unit + (2 * Beside, 2 * Above);
    Vec At(Vec corner) => (Beside + (corner.X - least.X) * Unit, Above + (most.Y - corner.Y) * Unit);

    public override void Draw(ICanvas canvas)
    {
        canvas.Polygon([.. corners.Select(At)], "#CFE6F2", Colours.Blue, 7);
        foreach (var (side, text, inside) in texts)
        {
            Vec from = At(corners[side]), to = At(corners[(side + 1) % corners.Count]);
            Vec along = (to - from) * (1 / (to - from).Length), outward = (along.Y, -along.X);
            var distance = 30 + Math.Abs(outward.X) * WidthOf(text) / 2;
            Write(canvas, text, (from + to) * .5 + outward * (inside ? -distance : distance), bold: true);
        }
    }
}
