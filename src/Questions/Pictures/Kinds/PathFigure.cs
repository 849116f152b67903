namespace Vantoq.Questions;

/// <summary>A path in the notation of SVG, in a square of 400 unless it needs another room: for figures with curved or open sides.</summary>
sealed class PathFigure(string path, bool isOpen = false, string fill = Figure.Plain) : Figure
{
    const double Small = 42;
    public override Vec Size => Room;
    public Vec Room { get; init; } = (400, 400);

    /// <summary>The angle by which the figure is turned around its middle, in degrees.</summary>
    public double Turn { get; init; }

    /// <summary>Measures and names, each with its middle at its place.</summary>
    public List<(Vec At, string Text)> Texts { get; init; } = [];

    public override void Draw(ICanvas canvas)
    {
        using (canvas.Shift(Size * .5, Turn))
        using (canvas.Shift(Size * -.5))
            canvas.Path(path, isOpen ? "" : fill, Colours.Blue, 7);
        foreach (var (at, text) in Texts)
            Write(canvas, text, at, Small, bold: true);
    }
}
