namespace Vantoq.Questions;

/// <summary>A rectangle, a "long" one or a "square", with its measures.</summary>
sealed class RectangleFigure(string width, string height, string shape, string inside) : Figure
{
    const double Widest = 525,
        Highest = 330,
        Measures = 90,
        Corner = 34,
        Stroke = 26;

    /// <summary>Right angles have their square, and sides of one length as many strokes.</summary>
    public bool ShowsEqualSides { get; init; }

    /// <summary>Width and height, where a text doesn't say them.</summary>
    public (double Width, double Height)? Sides { get; init; }

    double Below => width == "" ? 0 : Math.Max(Measures, HeightOf(width) + 30);
    double Side => Measures + Math.Max(0, WidthOf(height) - Measures + 30);
    Vec Body =>
        shape == "square" ? (Highest, Highest)
        : Proportion is { } wide ? (Math.Min(Widest, Highest * wide), Math.Min(Widest / wide, Highest))
        : shape == "long" ? (Widest, 210)
        : (Widest, 300);

    /// <summary>As the sides are, but never too thin for what stands inside or beside it.</summary>
    double? Proportion =>
        (Sides?.Width ?? LengthIn(width)) / (Sides?.Height ?? LengthIn(height)) is { } wide
            ? Math.Clamp(wide, Thinnest / Highest, Widest / Thinnest)
            : null;
    double Thinnest => inside == "" ? 75 : 165;

    /// <summary>On both sides of a narrow one, for what stands below it.</summary>
    double Margin => Math.Max(0, WidthOf(width) - Body.X) / 2;

    public override Vec Size => (Body.X + 2 * Margin + (height == "" ? 0 : Side + 10), Body.Y + Below);
    public override IEnumerable<Labelled> Written => [new(width, Body.X), new(height, Body.Y)];

    public override void Draw(ICanvas canvas)
    {
        using var _ = canvas.Shift((Margin, 0));
        canvas.Rectangle((4, 4), Body - (8, 8), "#CFE6F2", Colours.Blue, 7, 4);
        if (ShowsEqualSides)
            DrawMarks(canvas, (4, 4), Body - (4, 4));
        Write(canvas, inside, Body * .5, 56, bold: true, room: Body.X - 40);
        if (width != "")
            Write(canvas, width, (Body.X / 2, Body.Y + Below / 2), bold: true);
        if (height != "")
            Write(canvas, height, (Body.X + Side / 2 + (ShowsEqualSides ? 12 : 0), Body.Y / 2), bold: true);
    }

    static void DrawMarks(ICanvas canvas, Vec from, Vec to)
    {
        var middle = (from + to) * .5;
        foreach (var (x, inwards) in new[] { (from.X, 1), (to.X, -1) })
        {
            foreach (var beside in new[] { -7, 7 })
                canvas.Line((x - Stroke / 2, middle.Y + beside), (x + Stroke / 2, middle.Y + beside), Colours.Text, Line);
            foreach (var (y, down) in new[] { (from.Y, 1), (to.Y, -1) })
                canvas.Polygon(
                    [(x + inwards * Corner, y), (x + inwards * Corner, y + down * Corner), (x, y + down * Corner)],
                    "",
                    Colours.Blue,
                    Line,
                    closed: false
                );
        }
        foreach (var y in new[] { from.Y, to.Y })
            canvas.Line((middle.X, y - Stroke / 2), (middle.X, y + Stroke / 2), Colours.Text, Line);
    }
}
