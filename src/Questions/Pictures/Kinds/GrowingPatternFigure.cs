/*
 * Lays out one captioned figure per count, all standing on one baseline. Row length gives row
 * count, both give the cell size, and Size and Draw share these results, so the drawing fits its
 * bounds.
 */
namespace Vantoq.Questions;

/// <summary>
/// A growing pattern: numbered figures side by side, each made of a number of shapes or
/// things. Their rows have a fixed length, or each figure is about as high as wide.
/// </summary>
sealed class GrowingPatternFigure(List<int> counts, string thing, string captionTemplate, int fixedRowLength = 0) : Figure
{
    const double FigureWidth = 290,
        MaxHeight = 300,
        CaptionHeight = 60;

    int RowLengthOf(int count) => fixedRowLength > 0 ? fixedRowLength : (int)Math.Ceiling(Math.Sqrt(count));

    /// <summary>
    /// Rounds up so that a part-filled row counts: 5 in rows of 3 gives (5 + 2) / 3 = 2.
    /// </summary>
    int RowCountOf(int count) => (count + RowLengthOf(count) - 1) / RowLengthOf(count);

    /// <summary>
    /// The height limit uses the largest count's rows for all figures, while the width limit
    /// depends on each figure's own row length.
    /// </summary>
    double CellSizeOf(int count) => Math.Min(90, Math.Min((FigureWidth - 40) / RowLengthOf(count), MaxHeight / RowCountOf(counts.Max())));

    double PatternHeight => counts.Max(count => RowCountOf(count) * CellSizeOf(count));
    public override Vec Size => (counts.Count * FigureWidth, PatternHeight + CaptionHeight);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < counts.Count; i++)
        {
            var left = (Language.IsArabic ? counts.Count - 1 - i : i) * FigureWidth;
            var (rowLength, cellSize) = (RowLengthOf(counts[i]), CellSizeOf(counts[i]));
            // A count below the row length is centred by the cells it really fills.
            var patternLeft = left + (FigureWidth - Math.Min(rowLength, counts[i]) * cellSize) / 2;
            for (int part = 0; part < counts[i]; part++)
            {
                // Rows fill from the bottom, so an incomplete one is on top. The 4 and 8 leave a
                // gap of 8 between neighbours.
                Vec topLeft = (patternLeft + part % rowLength * cellSize + 4, PatternHeight - (part / rowLength + 1) * cellSize),
                    size = (cellSize - 8, cellSize - 8);
                CountableThingsFigure.DrawThing(canvas, thing, thing == "triangle" ? Colours.Yellow : Colours.Blue, topLeft, size);
            }
            DrawText(
                canvas,
                captionTemplate.Replace("@x0@", $"{i + 1}"),
                (left + FigureWidth / 2, PatternHeight + CaptionHeight / 2),
                40,
                maxWidth: FigureWidth - 20
            );
        }
    }
}
