namespace Vantoq.App;

/// <summary>A path in the notation of SVG, in a square of 400: for figures with curved or open sides.</summary>
sealed class PathFigure(string path, bool isOpen = false) : Figure
{
    public override Vec Size => (400, 400);
    public override void Draw(ICanvas canvas) => canvas.Path(path, isOpen ? "" : "#CFE6F2", Colours.Blue, 7);
}
