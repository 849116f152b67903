namespace Vantoq.Questions;

/// <summary>Things at given positions. Later things in the list can cover parts of earlier things.</summary>
sealed class ArrangedThingsFigure(Vec size, List<PlacedThing> things) : Figure
{
    public override Vec Size => size;

    public override void Draw(ICanvas canvas)
    {
        foreach (var (name, topLeft, width) in things)
            DrawIllustration(canvas, name, topLeft, (width, width));
    }
}

sealed record PlacedThing(string Name, Vec TopLeft, double Width);
