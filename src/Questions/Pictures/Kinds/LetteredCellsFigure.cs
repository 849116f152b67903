namespace Vantoq.Questions;

/// <summary>A square of cells with letters in some of them; cells are counted in rows from the upper left one.</summary>
sealed class LetteredCellsFigure(int cells, List<(int Cell, char Letter)> letters) : Figure
{
    const double Side = 90;
    public override Vec Size => (cells * Side + 8, cells * Side + 8);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < cells * cells; i++)
            canvas.Rectangle((4 + i % cells * Side, 4 + i / cells * Side), (Side, Side), Colours.Card, Colours.Line, 4);
        foreach (var (cell, letter) in letters)
            Write(canvas, $"{letter}", (4 + (cell % cells + .5) * Side, 4 + (cell / cells + .5) * Side), 60, Colours.Purple, bold: true);
    }
}
