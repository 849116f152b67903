namespace Vantoq.Questions;

/// <summary>
/// A table of texts. In Arabic its first column is on the right, unless the table runs from left to right in every language, as place values do.
/// The headings are in the first "row", in the first "column", or in "both".
/// </summary>
sealed class TableFigure(List<List<string>> rows, string headingPosition, bool isAlwaysLeftToRight = false) : Figure
{
    const double Padding = 30,
        MinColumnWidth = 130;
    double[]? columnWidths;

    /// <summary>The widths of the columns. They are measured only when needed, because questions are also created where there are no fonts.</summary>
    double[] ColumnWidths =>
        columnWidths ??= [
            .. Enumerable
                .Range(0, rows.Max(row => row.Count))
                .Select(column => Math.Max(MinColumnWidth, rows.Max(row => WidthOf(row.ElementAtOrDefault(column) ?? "") + 2 * Padding))),
        ];
    readonly double rowHeight = rows.Any(row => row.Any(cell => cell.Contains("frac"))) ? 160 : 104;

    bool IsHeading(int row, int column) =>
        (headingPosition is "row" or "both" && row == 0) || (headingPosition is "column" or "both" && column == 0);

    /// <summary>Headings above the first row, from left to right, each over an equal part of the table's width.</summary>
    public List<string> GroupHeadings { get; init; } = [];
    double GroupHeadingHeight => GroupHeadings.Count == 0 ? 0 : rowHeight;

    public override Vec Size => (ColumnWidths.Sum(), GroupHeadingHeight + rows.Count * rowHeight);

    public override void Draw(ICanvas canvas)
    {
        var groupWidth = Size.X / GroupHeadings.Count;
        for (int i = 0; i < GroupHeadings.Count; i++)
            DrawCell(canvas, GroupHeadings[i], (i * groupWidth, 0), groupWidth, isHeading: true);
        for (int row = 0; row < rows.Count; row++)
        {
            var x = 0.0;
            var columns = Enumerable.Range(0, ColumnWidths.Length);
            foreach (var column in Language.IsArabic && !isAlwaysLeftToRight ? columns.Reverse() : columns)
            {
                DrawCell(
                    canvas,
                    rows[row].ElementAtOrDefault(column) ?? "",
                    (x, GroupHeadingHeight + row * rowHeight),
                    ColumnWidths[column],
                    IsHeading(row, column)
                );
                x += ColumnWidths[column];
            }
        }
    }

    void DrawCell(ICanvas canvas, string text, Vec topLeft, double width, bool isHeading)
    {
        Vec size = (width, rowHeight);
        canvas.Rectangle(topLeft, size, isHeading ? Colours.PaleBlue : Colours.CardBackground, Colours.Muted, 3);
        if (text is "?" or "◻")
            UnknownNumberBox.Draw(canvas, topLeft + size * .5, 78);
        else
            DrawText(canvas, text, topLeft + size * .5, bold: isHeading);
    }
}

/// <summary>A small bar chart with an axis in round steps.</summary>
sealed class BarChartFigure(List<string> names, List<double> values) : Figure
{
    const double PlotHeight = 420,
        PlotLeft = 110,
        NamesHeight = 80,
        NameFontSize = 42,
        TitleHeight = 56,
        TitleFontSize = 38;
    static readonly string[] colours = [Colours.Blue, Colours.Orange, Colours.Purple, Colours.Green, Colours.Yellow];
    double ColumnWidth => Math.Min(220, 800.0 / values.Count);

    /// <summary>Whether each bar has its value above it, for values that lie between the marks of the axis.</summary>
    public bool ShowsValues { get; init; }
    public bool HasOneColour { get; init; }

    /// <summary>What the values are, written above their axis; empty for no title.</summary>
    public string ValueAxisTitle { get; init; } = "";
    public string NameAxisTitle { get; init; } = "";
    double PlotTop => (ShowsValues ? 70 : 24) + (ValueAxisTitle == "" ? 0 : TitleHeight);

    public override Vec Size =>
        (PlotLeft + values.Count * ColumnWidth + 20, PlotTop + PlotHeight + NamesHeight + (NameAxisTitle == "" ? 0 : TitleHeight));

    public override void Draw(ICanvas canvas)
    {
        var step = AxisScale.CalculateRoundStep(values.Max(), 5);
        if (!ShowsValues && values.Exists(value => value % step != 0) && values.TrueForAll(value => value % (step / 2) == 0))
            step /= 2; // the steps of the axis are halved if every value then has a mark of its own
        var markCount = (int)Math.Ceiling(values.Max() / step - 1e-9);
        double YOf(double value) => PlotTop + PlotHeight - value / (markCount * step) * PlotHeight;
        for (int i = 0; i <= markCount; i++)
        {
            canvas.Line((PlotLeft, YOf(i * step)), (Size.X, YOf(i * step)), i == 0 ? Colours.Text : Colours.Outline, i == 0 ? 5 : 3);
            canvas.Text(NumberText.Format(i * step), (PlotLeft - 14, YOf(i * step)), 36, align: Align.Right);
        }
        var shownNames = BarNames.ShortenToFit(names, name => WidthOf(name, NameFontSize), ColumnWidth - 8);
        var fontSize =
            NameFontSize * Math.Min(1, (ColumnWidth - 8) / shownNames.Select(name => WidthOf(name, NameFontSize)).DefaultIfEmpty(1).Max());
        for (int i = 0; i < values.Count; i++)
        {
            var x = PlotLeft + (i + .5) * ColumnWidth;
            canvas.Rectangle(
                (x - ColumnWidth * .3, YOf(values[i])),
                (ColumnWidth * .6, YOf(0) - YOf(values[i])),
                colours[HasOneColour ? 0 : i % colours.Length],
                "",
                4,
                8
            );
            if (ShowsValues)
                DrawText(canvas, NumberText.Format(values[i]), (x, YOf(values[i]) - 28), 42, bold: true);
            DrawText(canvas, shownNames.ElementAtOrDefault(i) ?? "", (x, PlotTop + PlotHeight + NamesHeight / 2), fontSize);
        }
        if (ValueAxisTitle != "")
            canvas.Text(ValueAxisTitle, (0, TitleHeight / 2), TitleFontSize, align: Align.Left);
        DrawText(canvas, NameAxisTitle, ((PlotLeft + Size.X) / 2, Size.Y - TitleHeight / 2), TitleFontSize);
    }
}
