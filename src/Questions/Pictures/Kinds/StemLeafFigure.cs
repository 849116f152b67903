namespace Vantoq.Questions;

/// <summary>Whole numbers below 100 as a stem-and-leaf plot: tens before the line, ones behind it, and a key that says how to read them.</summary>
sealed class StemLeafFigure(List<int> stems, List<int> values, string key) : Figure
{
    const double Row = 84,
        Column = 70,
        Stem = 110;

    /// <summary>With a line for each ten; the key explains the first value.</summary>
    public static StemLeafFigure Of(List<int> values) =>
        new(
            [.. Enumerable.Range(values.Min() / 10, values.Max() / 10 - values.Min() / 10 + 1)],
            values,
            $"{values[0] / 10} | {values[0] % 10} = {values[0]}"
        );

    int Longest => Math.Max(5, stems.Max(stem => values.Count(value => value / 10 == stem)));

    public override Vec Size => (Stem + Longest * Column + 40, (stems.Count + 1) * Row + 20);

    public override void Draw(ICanvas canvas)
    {
        Card(canvas, default, (Size.X, stems.Count * Row));
        canvas.Line((Stem, 12), (Stem, stems.Count * Row - 12), Colours.Text, Line);
        for (int i = 0; i < stems.Count; i++)
        {
            var y = (i + .5) * Row;
            Write(canvas, NumberText.Of(stems[i]), (Stem / 2, y), 54, Colours.Blue, bold: true);
            foreach (var (value, k) in values.Where(value => value / 10 == stems[i]).Order().Select((value, k) => (value, k)))
                Write(canvas, NumberText.Of(value % 10), (Stem + (k + .8) * Column, y), 54);
        }
        Write(canvas, key, (Size.X / 2, (stems.Count + .6) * Row), 48, bold: true);
    }
}
