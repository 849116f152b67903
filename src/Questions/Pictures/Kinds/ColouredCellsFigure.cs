/*
 * Fills a grid row by row from the top left, choosing between two named colours by whether a
 * cell's index, counted from 0, is in the list.
 */
namespace Vantoq.Questions;

/// <summary>A square of cells, some of which have a colour.</summary>
sealed class ColouredCellsFigure(int cells, int inARow, List<int> coloured, string colour, string others) : Figure
{
    const double Cell = 62;
    /// <summary>
    /// The integer division rounds up, so 10 cells, 4 in a row, need (10 + 3) / 4 = 3 rows.
    /// </summary>
    public override Vec Size => (inARow * Cell + Line, (cells + inARow - 1) / inARow * Cell + Line);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < cells; i++)
            canvas.Rectangle(
                (Line / 2 + i % inARow * Cell, Line / 2 + i / inARow * Cell),
                (Cell, Cell),
                NamedColours.Of(coloured.Contains(i) ? colour : others),
                Colours.Text,
                Line / 2
            );
    }
}
