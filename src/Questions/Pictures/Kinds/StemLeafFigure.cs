namespace Vantoq.Questions;

/// <summary>Whole numbers below 100 as a stem-and-leaf plot: tens on the left of a line, ones on the right, and a key with an example.</summary>
sealed class StemLeafFigure(List<int> stems, List<int> values, string keyText) : Figure
{
    const double RowHeight = 84,
        LeafWidth = 70,
        StemWidth = 110;

    /// <summary>Creates a plot with a row for each ten. The key explains the first value.</summary>
    public static StemLeafFigure Create(List<int> values) =>
        new(
            [.. Enumerable.Range(values.Min() / 10, values.Max() / 10 - values.Min() / 10 + 1)],
            values,
            $"{values[0] / 10} | {values[0] % 10} = {values[0]}"
        );

    int MaxLeafCount => Math.Max(5, stems.Max(stem => values.Count(value => value / 10 == stem)));

    public override Vec Size => (StemWidth + MaxLeafCount * LeafWidth + 40, (stems.Count + 1) * RowHeight + 20);

    public override void Draw(ICanvas canvas)
    {
        DrawCard(canvas, default, (Size.X, stems.Count * RowHeight));
        canvas.Line((StemWidth, 12), (StemWidth, stems.Count * RowHeight - 12), Colours.Text, StrokeWidth);
        for (int i = 0; i < stems.Count; i++)
        {
            var y = (i + .5) * RowHeight;
            DrawText(canvas, NumberText.Format(stems[i]), (StemWidth / 2, y), 54, Colours.Blue, bold: true);
            foreach (
                var (value, column) in values.Where(value => value / 10 == stems[i]).Order().Select((value, column) => (value, column))
            )
                DrawText(canvas, NumberText.Format(value % 10), (StemWidth + (column + .8) * LeafWidth, y), 54);
        }
        DrawText(canvas, keyText, (Size.X / 2, (stems.Count + .6) * RowHeight), 48, bold: true);
    }
}
