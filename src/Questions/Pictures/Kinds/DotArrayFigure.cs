/*
 * Draws a grid of dots whose cell size, fixed at construction, sets the dots, the gap and the
 * figure's size alike.
 */
namespace Vantoq.Questions;

/// <summary>Rows of dots: first some columns in blue, then after a gap some in orange.</summary>
sealed class DotArrayFigure(int rows, int blueColumnCount, int orangeColumnCount) : Figure
{
    /// <summary>
    /// The .6 is the gap, counted in cells, so the width stays within 900: 8 columns keep the full
    /// 96, while 9 shrink to 900 / 9.6 = 93.75.
    /// </summary>
    readonly double cellSize = Math.Min(96, 900.0 / (blueColumnCount + orangeColumnCount + .6));
    double Gap => cellSize * .6;
    public override Vec Size => ((blueColumnCount + orangeColumnCount) * cellSize + Gap, rows * cellSize);

    public override void Draw(ICanvas canvas)
    {
        for (int row = 0; row < rows; row++)
        for (int column = 0; column < blueColumnCount + orangeColumnCount; column++)
            canvas.Ellipse(
                ((column + .5) * cellSize + (column < blueColumnCount ? 0 : Gap), (row + .5) * cellSize),
                (cellSize * .4, cellSize * .4),
                column < blueColumnCount ? Colours.Blue : Colours.Orange
            );
    }
}
