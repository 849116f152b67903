/*
 * Draws counts as tally marks in two layouts: a table with a row for each name, and a strip with a
 * column for each name. Both measure their column widths once, from the widest text and the
 * largest count, and reuse them in Size and Draw. The strip borrows the table's measures and its
 * DrawMarks, so a change to those affects both. Names and counts are matched by position, and each
 * name needs a count.
 */
namespace Vantoq.Questions;

/// <summary>A table with tally marks in bundles of five. With a third head the numbers stand beside them.</summary>
sealed class TallyFigure(string title, List<string> heads, List<string> names, List<int> counts) : Figure
{
    internal const double Row = 84,
        Mark = 20,
        Bundle = 5 * Mark + 18,
        Air = 36;
    double[]? measured;
    /// <summary>
    /// Indexed by the logical column, not by the place on screen. The marks need whole bundles: a
    /// largest count of 7 gives (7 + 4) / 5 = 2 bundles, so 2 * 118 + 36 = 272. Take drops the
    /// third width when there are only two heads.
    /// </summary>
    double[] Widths =>
        measured ??= [
            .. new[]
            {
                Widest([heads[0], .. names]),
                Math.Max(Widest([heads[1]]), (counts.Max() + 4) / 5 * Bundle + Air),
                heads.Count > 2 ? Widest([heads[2]]) : 0,
            }.Take(heads.Count),
        ];

    static double Widest(List<string> texts) => texts.Max(text => WidthOf(text, 46)) + 2 * Air;

    /// <summary>
    /// The two extra rows are the title and the heads.
    /// </summary>
    public override Vec Size => (Widths.Sum(), (names.Count + 2) * Row);

    public override void Draw(ICanvas canvas)
    {
        Write(canvas, title, (Size.X / 2, Row / 2 - 12), bold: true, room: Size.X);
        for (int row = 0; row <= names.Count; row++)
        {
            var x = 0.0;
            // Only the drawing order is reversed for Arabic; x still grows from the left, so
            // column 0 ends up on the right.
            foreach (var column in Enumerable.Range(0, heads.Count).OrderBy(column => Language.IsArabic ? -column : column))
            {
                Vec corner = (x, (row + 1) * Row),
                    size = (Widths[column], Row);
                canvas.Rectangle(corner, size, row == 0 || column == 0 ? Colours.PaleBlue : Colours.Card, Colours.Faint, 3);
                if (row == 0 || column == 0)
                    Write(canvas, row == 0 ? heads[column] : names[row - 1], corner + size * .5, 46, bold: true);
                else if (column == 1)
                    DrawMarks(canvas, counts[row - 1], corner + (Air / 2 + 6, 20));
                else
                    Write(canvas, NumberText.Of(counts[row - 1]), corner + size * .5, 46);
                x += size.X;
            }
        }
    }

    /// <summary>The fifth mark lies across the four before it.</summary>
    internal static void DrawMarks(ICanvas canvas, int count, Vec corner)
    {
        for (int i = 0; i < count; i++)
        {
            // Mark 7 has index 6, so it stands at 1 * 118 + 1 * 20 = 138.
            var at = corner + (i / 5 * Bundle + i % 5 * Mark, 0);
            // The crossing mark's own place is 80 into the bundle; it runs from -14 to 74 and so
            // passes over the marks at 0, 20, 40 and 60.
            if (i % 5 == 4)
                canvas.Line(at + (-4.7 * Mark, Row - 46), at + (-.3 * Mark, 6), Colours.Red, 7);
            else
                canvas.Line(at, at + (0, Row - 40), Colours.Text, 7);
        }
    }
}

/// <summary>The marks and their numbers, a column for each name, in the order of the columns to colour that stand below: from the left in both languages.</summary>
sealed class TallyRowFigure(string title, List<string> names, List<int> counts) : Figure
{
    double Width =>
        field > 0
            ? field
            : field = Math.Max(names.Max(name => WidthOf(name, 46)), (counts.Max() + 4) / 5 * TallyFigure.Bundle) + TallyFigure.Air;
    /// <summary>
    /// Four rows: title, names, marks and numbers.
    /// </summary>
    public override Vec Size => (names.Count * Width, 4 * TallyFigure.Row);

    public override void Draw(ICanvas canvas)
    {
        const double row = TallyFigure.Row;
        Write(canvas, title, (Size.X / 2, row / 2 - 12), bold: true, room: Size.X);
        for (int i = 0; i < names.Count; i++)
        {
            var x = i * Width;
            canvas.Rectangle((x, row), (Width, row), Colours.PaleBlue, Colours.Faint, 3);
            canvas.Rectangle((x, 2 * row), (Width, row), Colours.Card, Colours.Faint, 3);
            canvas.Rectangle((x, 3 * row), (Width, row), Colours.Card, Colours.Faint, 3);
            Write(canvas, names[i], (x + Width / 2, 1.5 * row), 46, bold: true);
            TallyFigure.DrawMarks(canvas, counts[i], (x + TallyFigure.Air / 2 + 6, 2 * row + 20));
            Write(canvas, NumberText.Of(counts[i]), (x + Width / 2, 3.5 * row), 46);
        }
    }
}
