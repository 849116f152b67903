/*
 * Shows how often each name was counted, as tally marks with or without numbers, either in table
 * rows or in side-by-side columns. In both layouts the size follows from the measured texts and
 * the space for the largest count, and Draw places its cells by the same widths. The column layout
 * takes its row height, bundle width, padding and mark drawing from the table, so the two must be
 * kept in step. Both need at least one name, and a count at the same index for each.
 */
namespace Vantoq.Questions;

/// <summary>A table with a name and tally marks in each row. If there is a third heading, the third column shows the numbers.</summary>
sealed class TallyTableFigure(string title, List<string> headings, List<string> names, List<int> counts) : Figure
{
    internal const double RowHeight = 84,
        MarkSpacing = 20,
        BundleWidth = 5 * MarkSpacing + 18,
        Padding = 36;
    /// <summary>
    /// Null until the first use; after that the widths are kept, so later changes to the lists
    /// would not alter them.
    /// </summary>
    double[]? columnWidths;
    /// <summary>
    /// The table works with two or three headings, because three widths at most are made here and
    /// the second heading is always read. Rounding up reserves a full bundle for a started one: 11
    /// marks take 3 bundles, 3 * 118 + 36 = 390.
    /// </summary>
    double[] ColumnWidths =>
        columnWidths ??= [
            .. new[]
            {
                MaxWidthOf([headings[0], .. names]),
                Math.Max(MaxWidthOf([headings[1]]), (counts.Max() + 4) / 5 * BundleWidth + Padding),
                headings.Count > 2 ? MaxWidthOf([headings[2]]) : 0,
            }.Take(headings.Count),
        ];

    static double MaxWidthOf(List<string> texts) => texts.Max(text => WidthOf(text, 46)) + 2 * Padding;

    public override Vec Size => (ColumnWidths.Sum(), (names.Count + 2) * RowHeight);

    public override void Draw(ICanvas canvas)
    {
        DrawText(canvas, title, (Size.X / 2, RowHeight / 2 - 12), bold: true, maxWidth: Size.X);
        // Row 0 holds the headings, so the data of a row is at index row - 1, and the loop
        // includes names.Count.
        for (int row = 0; row <= names.Count; row++)
        {
            var x = 0.0;
            // Sorting by the negated index gives 2, 1, 0 in Arabic, while x adds up the widths in
            // that same order.
            foreach (var column in Enumerable.Range(0, headings.Count).OrderBy(column => Language.IsArabic ? -column : column))
            {
                Vec topLeft = (x, (row + 1) * RowHeight),
                    size = (ColumnWidths[column], RowHeight);
                canvas.Rectangle(topLeft, size, row == 0 || column == 0 ? Colours.PaleBlue : Colours.CardBackground, Colours.Muted, 3);
                if (row == 0 || column == 0)
                    DrawText(canvas, row == 0 ? headings[column] : names[row - 1], topLeft + size * .5, 46, bold: true);
                else if (column == 1)
                    DrawMarks(canvas, counts[row - 1], topLeft + (Padding / 2 + 6, 20));
                else
                    DrawText(canvas, NumberText.Format(counts[row - 1]), topLeft + size * .5, 46);
                x += size.X;
            }
        }
    }

    /// <summary>Draws tally marks in bundles of five: the fifth mark crosses the four before it.</summary>
    internal static void DrawMarks(ICanvas canvas, int count, Vec topLeft)
    {
        for (int i = 0; i < count; i++)
        {
            // The integer division counts the full bundles before this mark, and the remainder is
            // its place in its own bundle: index 12 gives 2 * 118 + 2 * 20 = 276.
            var markTop = topLeft + (i / 5 * BundleWidth + i % 5 * MarkSpacing, 0);
            // The fifth mark slopes back over its bundle and reaches 14 to the left of the first
            // mark, so callers start the marks further in than that.
            if (i % 5 == 4)
                canvas.Line(markTop + (-4.7 * MarkSpacing, RowHeight - 46), markTop + (-.3 * MarkSpacing, 6), Colours.Red, 7);
            else
                canvas.Line(markTop, markTop + (0, RowHeight - 40), Colours.Text, 7);
        }
    }
}

/// <summary>
/// Tally marks and their numbers, in a column for each name. The columns run from left to right in both languages, like the bars that pupils colour
/// below.
/// </summary>
sealed class TallyColumnsFigure(string title, List<string> names, List<int> counts) : Figure
{
    /// <summary>
    /// All columns share one width, so a single long name or large count widens each of them.
    /// Padding is added once, after the larger of the two has been chosen.
    /// </summary>
    double ColumnWidth =>
        field > 0
            ? field
            : field =
                Math.Max(names.Max(name => WidthOf(name, 46)), (counts.Max() + 4) / 5 * TallyTableFigure.BundleWidth)
                + TallyTableFigure.Padding;
    public override Vec Size => (names.Count * ColumnWidth, 4 * TallyTableFigure.RowHeight);

    public override void Draw(ICanvas canvas)
    {
        const double rowHeight = TallyTableFigure.RowHeight;
        DrawText(canvas, title, (Size.X / 2, rowHeight / 2 - 12), bold: true, maxWidth: Size.X);
        for (int i = 0; i < names.Count; i++)
        {
            var x = i * ColumnWidth;
            canvas.Rectangle((x, rowHeight), (ColumnWidth, rowHeight), Colours.PaleBlue, Colours.Muted, 3);
            canvas.Rectangle((x, 2 * rowHeight), (ColumnWidth, rowHeight), Colours.CardBackground, Colours.Muted, 3);
            canvas.Rectangle((x, 3 * rowHeight), (ColumnWidth, rowHeight), Colours.CardBackground, Colours.Muted, 3);
            DrawText(canvas, names[i], (x + ColumnWidth / 2, 1.5 * rowHeight), 46, bold: true);
            // The offset of 24 leaves 10 between the cell's edge and the start of a crossing mark.
            TallyTableFigure.DrawMarks(canvas, counts[i], (x + TallyTableFigure.Padding / 2 + 6, 2 * rowHeight + 20));
            DrawText(canvas, NumberText.Format(counts[i]), (x + ColumnWidth / 2, 3.5 * rowHeight), 46);
        }
    }
}
