namespace Vantoq.Questions;

/// <summary>A grid of cells in two colours: the cells with the given indices have the first colour, and all others the second.</summary>
sealed class ColouredGridFigure(int cellCount, int columns, List<int> colouredCells, string colour, string otherColour) : Figure
{
    const double CellSize = 62;
    public override Vec Size => (columns * CellSize + StrokeWidth, (cellCount + columns - 1) / columns * CellSize + StrokeWidth);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < cellCount; i++)
            canvas.Rectangle(
                (StrokeWidth / 2 + i % columns * CellSize, StrokeWidth / 2 + i / columns * CellSize),
                (CellSize, CellSize),
                NamedColours.CodeOf(colouredCells.Contains(i) ? colour : otherColour),
                Colours.Text,
                StrokeWidth / 2
            );
    }
}
