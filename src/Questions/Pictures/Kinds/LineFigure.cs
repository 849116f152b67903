/*
 * Draws a horizontal scale from the values of a picture entry. They are read during construction,
 * where Labels rejects an impossible range, so the drawing code can divide by the step and the
 * range. Draw lays the axis at the height Above, then places marks, jumps and points through X.
 * BetweenLabels thins the labels only then, as measuring them takes a canvas.
 */
namespace Vantoq.Questions;

/// <summary>A number line with marks, texts below them, points, and jumps above.</summary>
sealed class LineFigure(PictureEntry entry) : Figure
{
    const double Width = 940,
        Left = 50,
        MarkLetters = 42;
    readonly double from = entry.Number("from"),
        to = entry.Number("to"),
        step = entry.Number("step");
    readonly List<(double At, string Text)> points =
    [
        .. entry.Parts("points").Select(point => (point.Number("at"), point.Text("text", ""))),
    ];
    readonly List<(double From, double To, string Text)> jumps =
    [
        .. entry.Parts("jumps").Select(jump => (jump.Number("from"), jump.Number("to"), jump.Text("text", ""))),
    ];
    /// <summary>
    /// Labels is static, as a field initializer can't call instance methods, so it reads the three
    /// numbers again.
    /// </summary>
    readonly List<string> labels = Labels(entry);
    /// <summary>
    /// The text of a jump is centred at most 14 + 80 + 30 = 124 above the axis, which fits into
    /// 150.
    /// </summary>
    double Above =>
        jumps.Count > 0 ? 150
        : points.Count > 0 ? 100
        : 30;

    /// <summary>
    /// The number of steps, one less than the marks drawn. A plain cast would cut 0.3 / 0.1 =
    /// 2.9999999999999996 to 2.
    /// </summary>
    int Marks => (int)Math.Round((to - from) / step);

    static List<string> Labels(PictureEntry entry)
    {
        double from = entry.Number("from"),
            to = entry.Number("to"),
            step = entry.Number("step");
        if (step <= 0 || to <= from || (to - from) / step > 60)
            throw new FormatException($"a line can't run from {from} to {to} in steps of {step}");
        var marks = (int)Math.Round((to - from) / step);
        string Number(int i) => NumberText.Of(from + i * step);
        if (!entry.Has("labels") || !entry.IsWord("labels"))
            return entry.Texts("labels", [.. Enumerable.Range(0, marks + 1).Select(Number)]);
        // An empty list leaves the marks bare, since Draw takes a missing label as empty. An
        // unknown word gives numbers.
        return entry.Text("labels") switch
        {
            "ends" => [.. Enumerable.Range(0, marks + 1).Select(i => i == 0 || i == marks ? Number(i) : "")],
            "none" => [],
            "fractions" => [.. Enumerable.Range(0, marks + 1).Select(i => i == 0 ? "0" : $@"\frac{{{i}}}{{{marks}}}")],
            _ => [.. Enumerable.Range(0, marks + 1).Select(Number)],
        };
    }

    /// <summary>Where labels would touch, only every second, fifth or tenth mark has one, counted from 0.</summary>
    int BetweenLabels(ICanvas canvas)
    {
        var shown = labels.Where(label => label != "").ToList();
        if (shown.Count <= 2)
            return 1;
        double needed = shown.Max(label => canvas.Measure(label, MarkLetters).X) + 16,
            gap = (Width - 2 * Left) / Marks;
        // With 20 steps the gap is 840 / 20 = 42, so labels that need 66 stand at every second
        // mark. Ten is taken even where it is too narrow.
        return new[] { 1, 2, 5, 10 }.First(marks => marks * gap >= needed || marks == 10);
    }

    double X(double value) => Left + (value - from) / (to - from) * (Width - 2 * Left);

    public override Vec Size => (Width, Above + 110);

    public override void Draw(ICanvas canvas)
    {
        Axis(canvas, Width, Above);
        var labelled = BetweenLabels(canvas);
        for (int i = 0; i <= Marks; i++)
        {
            var x = X(from + i * step);
            canvas.Line((x, Above - 16), (x, Above + 16), Colours.Text, 5);
            // On a line from 3 in steps of 1 with every fifth label, i = 2 and i = 7 pass, which
            // gives 5 and 10 rather than 3 and 8.
            if ((i + Math.Round(from / step)) % labelled == 0)
                Write(canvas, labels.ElementAtOrDefault(i) ?? "", (x, Above + 62), MarkLetters);
        }
        foreach (var (start, end, text) in jumps)
            Jump(canvas, X(start), X(end), text);
        foreach (var (at, text) in points)
        {
            canvas.Ellipse((X(at), Above), (17, 17), Colours.Red);
            Write(canvas, text, (X(at), Above - 56), 52, Colours.Red, true);
        }
    }

    void Jump(ICanvas canvas, double start, double end, string text)
    {
        double middle = (start + end) / 2,
            reach = Math.Abs(end - start) / 2,
            height = Math.Min(80, Math.Max(40, reach));
        canvas.Arc((middle, Above - 14), (reach, height), -90, 180, Colours.Blue, 5);
        var way = Math.Sign(end - start);
        // Both barbs are shifted by 4 against the direction of the jump, so the arrowhead leans
        // with the falling end of the arc.
        canvas.Polygon(
            [(end - way * 4 - 14, Above - 36), (end, Above - 14), (end - way * 4 + 14, Above - 36)],
            "",
            Colours.Blue,
            5,
            closed: false
        );
        Write(canvas, text, (middle, Above - 14 - height - 30), 40, Colours.Blue, true);
    }
}
