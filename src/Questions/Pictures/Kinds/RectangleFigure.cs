namespace Vantoq.Questions;

/// <summary>A rectangle, a "long" one or a "square", with its measures.</summary>
sealed class RectangleFigure(string width, string height, string shape, string inside) : Figure
{
    const double Widest = 525,
        Highest = 330,
        Measures = 90;

    /// <summary>Width and height, where a text doesn't say them.</summary>
    public (double Width, double Height)? Sides { get; init; }

    double Below => width == "" ? 0 : Math.Max(Measures, HeightOf(width) + 30);
    double Side => Measures + Math.Max(0, WidthOf(height) - Measures + 30);
    Vec Body =>
        shape == "square" ? (Highest, Highest)
        : Proportion is { } wide ? (Math.Min(Widest, Highest * wide), Math.Min(Widest / wide, Highest))
        : shape == "long" ? (Widest, 210)
        : (Widest, 300);

    /// <summary>The width divided by the height. The rectangle is never too thin for what stands inside or beside it.</summary>
    double? Proportion =>
        (Sides?.Width ?? LengthIn(width)) / (Sides?.Height ?? LengthIn(height)) is { } wide
            ? Math.Clamp(wide, Thinnest / Highest, Widest / Thinnest)
            : null;
    double Thinnest => inside == "" ? 75 : 165;

    /// <summary>The room on both sides of a narrow rectangle, for a wide text below it.</summary>
    double Margin => Math.Max(0, WidthOf(width, bold: true) - Body.X) / 2;

    public override Vec Size => (Body.X + 2 * Margin + (height == "" ? 0 : Side + 10), Body.Y + Below);
    public override IEnumerable<Labelled> Written => [new(width, Body.X), new(height, Body.Y)];

    public override void Draw(ICanvas canvas)
    {
        using var _ = canvas.Shift((Margin, 0));
        canvas.Rectangle((4, 4), Body - (8, 8), Plain, Colours.Blue, 7, 4);
        Write(canvas, inside, Body * .5, 56, bold: true, room: Body.X - 40);
        if (width != "")
            Write(canvas, width, (Body.X / 2, Body.Y + Below / 2), bold: true);
        if (height != "")
            Write(canvas, height, (Body.X + Side / 2, Body.Y / 2), bold: true);
    }
}
