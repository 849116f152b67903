namespace Vantoq.Questions;

/// <summary>A table of texts. In Arabic its first column stands on the right; place values keep the order of the digits.</summary>
sealed class TableFigure(List<List<string>> rows, string head, bool leftToRight = false) : Figure
{
    const double Air = 30,
        Narrowest = 130;
    double[]? measured;

    /// <summary>The widths of the columns, measured only when they are needed: questions are also worked out where there are no fonts.</summary>
    double[] Widths =>
        measured ??= [
            .. Enumerable
                .Range(0, rows.Max(row => row.Count))
                .Select(column => Math.Max(Narrowest, rows.Max(row => WidthOf(row.ElementAtOrDefault(column) ?? "") + 2 * Air))),
        ];
    readonly double height = rows.Any(row => row.Any(cell => cell.Contains("frac"))) ? 160 : 104;

    bool IsHead(int row, int column) => (head is "row" or "both" && row == 0) || (head is "column" or "both" && column == 0);

    /// <summary>Names above the first row, from left to right, each over an equal part of it.</summary>
    public List<string> Above { get; init; } = [];
    double Top => Above.Count == 0 ? 0 : height;

    public override Vec Size => (Widths.Sum(), Top + rows.Count * height);

    public override void Draw(ICanvas canvas)
    {
        var part = Size.X / Above.Count;
        for (int i = 0; i < Above.Count; i++)
            DrawCell(canvas, Above[i], (i * part, 0), part, isHead: true);
        for (int row = 0; row < rows.Count; row++)
        {
            var x = 0.0;
            var columns = Enumerable.Range(0, Widths.Length);
            foreach (var column in Language.IsArabic && !leftToRight ? columns.Reverse() : columns)
            {
                DrawCell(canvas, rows[row].ElementAtOrDefault(column) ?? "", (x, Top + row * height), Widths[column], IsHead(row, column));
                x += Widths[column];
            }
        }
    }

    void DrawCell(ICanvas canvas, string text, Vec corner, double width, bool isHead)
    {
        Vec size = (width, height);
        canvas.Rectangle(corner, size, isHead ? Colours.PaleBlue : Colours.Card, Colours.Faint, 3);
        if (text is "?" or "◻")
            Unknown.Draw(canvas, corner + size * .5, 78);
        else
            Write(canvas, text, corner + size * .5, bold: isHead);
    }
}

/// <summary>A small bar chart over a scale in round steps.</summary>
sealed class BarsFigure(List<string> names, List<double> values) : Figure
{
    const double Height = 420,
        Left = 110,
        Below = 80,
        NameLetters = 42,
        Title = 56,
        TitleLetters = 38;
    static readonly string[] colours = [Colours.Blue, Colours.Orange, Colours.Purple, Colours.Green, Colours.Yellow];
    double Column => Math.Min(220, 800.0 / values.Count);

    /// <summary>Writes the value above each bar, where values lie between the marks of the scale.</summary>
    public bool WritesValues { get; init; }
    public bool InOneColour { get; init; }

    /// <summary>What the scale counts, above it; and what the names below the bars are, if they don't say it themselves.</summary>
    public string Counted { get; init; } = "";
    public string Named { get; init; } = "";
    double Top => (WritesValues ? 70 : 24) + (Counted == "" ? 0 : Title);

    public override Vec Size => (Left + values.Count * Column + 20, Top + Height + Below + (Named == "" ? 0 : Title));

    public override void Draw(ICanvas canvas)
    {
        var step = Scale.Step(values.Max(), 5);
        if (!WritesValues && values.Exists(value => value % step != 0) && values.TrueForAll(value => value % (step / 2) == 0))
            step /= 2; // who reads a value finds a mark for it
        var marks = (int)Math.Ceiling(values.Max() / step - 1e-9);
        double Y(double value) => Top + Height - value / (marks * step) * Height;
        for (int i = 0; i <= marks; i++)
        {
            canvas.Line((Left, Y(i * step)), (Size.X, Y(i * step)), i == 0 ? Colours.Text : Colours.Line, i == 0 ? 5 : 3);
            canvas.Text(NumberText.Of(i * step), (Left - 14, Y(i * step)), 36, align: Align.Right);
        }
        var shown = BarNames.Fitting(names, name => WidthOf(name, NameLetters), Column - 8);
        var letters = NameLetters * Math.Min(1, (Column - 8) / shown.Select(name => WidthOf(name, NameLetters)).DefaultIfEmpty(1).Max());
        for (int i = 0; i < values.Count; i++)
        {
            var x = Left + (i + .5) * Column;
            canvas.Rectangle(
                (x - Column * .3, Y(values[i])),
                (Column * .6, Y(0) - Y(values[i])),
                colours[InOneColour ? 0 : i % colours.Length],
                "",
                4,
                8
            );
            if (WritesValues)
                Write(canvas, NumberText.Of(values[i]), (x, Y(values[i]) - 28), 42, bold: true);
            Write(canvas, shown.ElementAtOrDefault(i) ?? "", (x, Top + Height + Below / 2), letters);
        }
        if (Counted != "")
            canvas.Text(Counted, (0, Title / 2), TitleLetters, align: Align.Left);
        Write(canvas, Named, ((Left + Size.X) / 2, Size.Y - Title / 2), TitleLetters);
    }
}
