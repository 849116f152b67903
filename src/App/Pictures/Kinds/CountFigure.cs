namespace Vantoq.App;

/// <summary>Exactly so many things, in rows that are easy to count.</summary>
sealed class CountFigure(string thing, int number, int mostInARow = 0) : Figure
{
    /// <summary>Rows of five or ten, unless the picture wants others.</summary>
    public static int InARow(int number, int wanted) => wanted > 0 ? wanted : number > 25 ? 10 : 5;

    readonly int inARow = InARow(number, mostInARow);
    int Rows => Math.Max(1, (number + inARow - 1) / inARow);
    double Cell => Math.Min(150, Math.Min(900.0 / inARow, 620.0 / Rows));

    public override Vec Size => (Math.Clamp(number, 1, inARow) * Cell, Rows * Cell);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < number; i++) Thing(canvas, thing, (i % inARow * Cell + Cell * .06, i / inARow * Cell + Cell * .06), (Cell * .88, Cell * .88));
    }
}
