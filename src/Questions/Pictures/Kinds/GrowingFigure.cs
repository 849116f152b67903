/*
 * Draws one figure per count in columns of equal width, with a numbered caption below each. The
 * row length chosen for a count decides its rows and cell size, and the tallest figure sets the
 * shared baseline from which Draw stacks the parts upwards.
 */
namespace Vantoq.Questions;

/// <summary>Numbered figures in a row, each of so many plain shapes or things: in rows of that many, or about as high as wide.</summary>
sealed class GrowingFigure(List<int> counts, string thing, string name, int row = 0) : Figure
{
    const double Width = 290,
        Highest = 300,
        Text = 60;

    int InARow(int count) => row > 0 ? row : (int)Math.Ceiling(Math.Sqrt(count));

    int Rows(int count) => (count + InARow(count) - 1) / InARow(count);

    double Cell(int count) => Math.Min(90, Math.Min((Width - 40) / InARow(count), Highest / Rows(counts.Max())));

    /// <summary>
    /// The largest count needn't be the tallest: with no fixed row, 10 makes 3 rows of 62.5 =
    /// 187.5, but 9 makes 3 rows of 83.3 = 250.
    /// </summary>
    double Height => counts.Max(count => Rows(count) * Cell(count));
    public override Vec Size => (counts.Count * Width, Height + Text);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < counts.Count; i++)
        {
            var left = (Language.IsArabic ? counts.Count - 1 - i : i) * Width;
            var (inARow, cell) = (InARow(counts[i]), Cell(counts[i]));
            var start = left + (Width - Math.Min(inARow, counts[i]) * cell) / 2;
            for (int part = 0; part < counts[i]; part++)
            {
                Vec corner = (start + part % inARow * cell + 4, Height - (part / inARow + 1) * cell),
                    size = (cell - 8, cell - 8);
                SortsFigure.DrawSort(canvas, thing, thing == "triangle" ? Colours.Yellow : Colours.Blue, corner, size);
            }
            Write(canvas, name.Replace("@x0@", $"{i + 1}"), (left + Width / 2, Height + Text / 2), 40, room: Width - 20);
        }
    }
}
