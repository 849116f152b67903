namespace Vantoq.App;

/// <summary>Exactly so many things, in rows that are easy to count.</summary>
sealed class CountFigure(string thing, int number, int mostInARow) : Figure
{
    readonly int inARow = Math.Clamp(number, 1, mostInARow);
    readonly double cell = Math.Min(150, Math.Min(900.0 / mostInARow, 620.0 / Math.Max(1, (number + mostInARow - 1) / mostInARow)));
    public override Vec Size => (inARow * cell, Math.Max(1, (number + inARow - 1) / inARow) * cell);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < number; i++) Thing(canvas, thing, (i % inARow * cell + cell * .06, i / inARow * cell + cell * .06), (cell * .88, cell * .88));
    }
}
