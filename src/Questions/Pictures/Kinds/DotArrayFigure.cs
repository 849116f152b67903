namespace Vantoq.Questions;

/// <summary>Rows of dots: some columns in one colour, those behind them in another.</summary>
sealed class DotArrayFigure(int rows, int first, int second) : Figure
{
    readonly double cell = Math.Min(96, 900.0 / (first + second + .6));
    double Gap => cell * .6;
    public override Vec Size => ((first + second) * cell + Gap, rows * cell);

    public override void Draw(ICanvas canvas)
    {
        for (int row = 0; row < rows; row++)
        for (int column = 0; column < first + second; column++)
            canvas.Ellipse(
                ((column + .5) * cell + (column < first ? 0 : Gap), (row + .5) * cell),
                (cell * .4, cell * .4),
                column < first ? Colours.Blue : Colours.Orange
            );
    }
}
