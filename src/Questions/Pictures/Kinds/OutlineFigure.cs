namespace Vantoq.Questions;

/// <summary>The text of a side, outside the figure or within it.</summary>
readonly record struct SideText(int Side, string Text, bool Inside = false);

/// <summary>A figure of straight sides with texts at some of them, and perhaps a name. The corners come clockwise, with y upwards; side 0 begins at the first.</summary>
sealed class OutlineFigure(IReadOnlyList<Vec> corners, List<SideText> texts, string fill = Figure.Plain, string name = "") : Figure
{
    const double Named = 90,
        Edge = 10;

    /// <summary>Figures with a name are smaller, because they stand beside others.</summary>
    readonly double Widest = name == "" ? 600 : 320,
        Highest = name == "" ? 480 : 260;
    double Beside => field > 0 ? field : field = texts.Count > 0 ? 50 + texts.Max(text => WidthOf(text.Text)) : Edge;
    readonly double Above = texts.Count > 0 ? 76 : Edge;
    readonly Vec least = (corners.Min(corner => corner.X), corners.Min(corner => corner.Y));
    readonly Vec most = (corners.Max(corner => corner.X), corners.Max(corner => corner.Y));
    double Unit => Math.Min(Widest / (most.X - least.X), Highest / (most.Y - least.Y));

    public override Vec Size => (most - least) * Unit + (2 * Beside, 2 * Above + (name == "" ? 0 : Named));

    Vec At(Vec corner) => (Beside + (corner.X - least.X) * Unit, Above + (most.Y - corner.Y) * Unit);

    public override IEnumerable<Labelled> Written =>
        texts.Select(side => new Labelled(side.Text, (corners[side.Side] - corners[(side.Side + 1) % corners.Count]).Length));

    public override void Draw(ICanvas canvas)
    {
        canvas.Polygon([.. corners.Select(At)], fill, Colours.Blue, 7);
        foreach (var (side, text, inside) in texts)
        {
            Vec from = At(corners[side]),
                to = At(corners[(side + 1) % corners.Count]);
            WriteBeside(canvas, text, inside ? to : from, inside ? from : to);
        }
        Write(canvas, name, (Size.X / 2, Size.Y - Named / 2), 64, Colours.Purple, bold: true);
    }
}
