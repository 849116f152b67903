namespace Vantoq.App;

/// <summary>A path in the notation of SVG, in a square of 400: for figures with curved or open sides.</summary>
sealed class PathFigure(string path, bool isOpen = false, string fill = PathFigure.Plain) : Figure
{
    public const string Plain = "#CFE6F2";
    public override Vec Size => (400, 400);
    public override void Draw(ICanvas canvas) => canvas.Path(path, isOpen ? "" : fill, Colours.Blue, 7);
}
