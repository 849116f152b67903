namespace Vantoq.Questions;

/// <summary>A square grid with letters in some of its cells. Cells are counted row by row, from the upper left one.</summary>
sealed class LetteredGridFigure(int cellsPerSide, List<(int Cell, char Letter)> letters) : Figure
{
    const double CellSize = 90;
    public override Vec Size => (cellsPerSide * CellSize + 8, cellsPerSide * CellSize + 8);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < cellsPerSide * cellsPerSide; i++)
            canvas.Rectangle(
                (4 + i % cellsPerSide * CellSize, 4 + i / cellsPerSide * CellSize),
                (CellSize, CellSize),
                Colours.CardBackground,
                Colours.Outline,
                4
            );
        foreach (var (cell, letter) in letters)
            DrawText(
                canvas,
                $"{letter}",
                (4 + (cell % cellsPerSide + .5) * CellSize, 4 + (cell / cellsPerSide + .5) * CellSize),
                60,
                Colours.Purple,
                bold: true
            );
    }
}
