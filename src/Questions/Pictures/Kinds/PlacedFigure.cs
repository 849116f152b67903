namespace Vantoq.Questions;

/// <summary>Things where they stand to one another; a later one can hide a part of an earlier one.</summary>
sealed class PlacedFigure(Vec size, List<PlacedThing> things) : Figure
{
    public override Vec Size => size;

    public override void Draw(ICanvas canvas)
    {
        foreach (var (name, corner, width) in things)
            Thing(canvas, name, corner, (width, width));
    }
}

sealed record PlacedThing(string Name, Vec Corner, double Width);
