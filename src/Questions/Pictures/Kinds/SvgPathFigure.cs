namespace Vantoq.Questions;

/// <summary>
/// A shape with curved or open sides, given as an SVG path. The path's coordinates run from 0 to 400, unless another size is given.
/// </summary>
sealed class SvgPathFigure(string path, bool isOpen = false, string fill = Figure.ShapeFill) : Figure
{
    const double TextFontSize = 42;
    public override Vec Size => CanvasSize;
    public Vec CanvasSize { get; init; } = (400, 400);

    /// <summary>The angle by which the shape is turned around its centre, in degrees.</summary>
    public double Rotation { get; init; }

    /// <summary>Texts such as measures and names, each with the point on which it is centred.</summary>
    public List<(Vec Centre, string Text)> Texts { get; init; } = [];

    public override void Draw(ICanvas canvas)
    {
        using (canvas.PushTransform(Size * .5, Rotation))
        using (canvas.PushTransform(Size * -.5))
            canvas.Path(path, isOpen ? "" : fill, Colours.Blue, 7);
        foreach (var (centre, text) in Texts)
            DrawText(canvas, text, centre, TextFontSize, bold: true);
    }
}
