namespace Vantoq.Questions;

/// <summary>A path in the notation of SVG, in a square of 400: for figures with curved or open sides.</summary>
sealed class PathFigure(string path, bool isOpen = false, string fill = PathFigure.Plain) : Figure
{
    public const string Plain = "#CFE6F2";
    public override Vec Size => (400, 400);

    /// <summary>By so many degrees it is turned around its middle.</summary>
    public double Turn { get; init; }

    public override void Draw(ICanvas canvas)
    {
        using var turned = canvas.Shift(Size * .5, Turn);
        using var back = canvas.Shift(Size * -.5);
        canvas.Path(path, isOpen ? "" : fill, Colours.Blue, 7);
    }
}
