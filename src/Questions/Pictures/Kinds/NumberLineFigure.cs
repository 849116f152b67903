/*
 * Reads a number line from a picture entry and draws it. The fields are filled when the figure is
 * created, and ReadLabels also checks the range then, so a bad entry fails before anything is
 * drawn. XOf turns values into places for marks, jumps and points alike, and AxisY sets the height
 * they all refer to. Draw puts the points last, so that they lie on top of the axis and jumps.
 */
namespace Vantoq.Questions;

/// <summary>A number line with marks and their labels, points on the line, and jumps above it.</summary>
sealed class NumberLineFigure(PictureEntry entry) : Figure
{
    const double FigureWidth = 940,
        AxisMargin = 50,
        LabelFontSize = 42;
    readonly double minimum = entry.GetNumber("from"),
        maximum = entry.GetNumber("to"),
        step = entry.GetNumber("step");
    readonly List<(double Value, string Text)> points =
    [
        .. entry.GetParts("points").Select(point => (point.GetNumber("at"), point.GetText("text", ""))),
    ];
    readonly List<(double From, double To, string Text)> jumps =
    [
        .. entry.GetParts("jumps").Select(jump => (jump.GetNumber("from"), jump.GetNumber("to"), jump.GetText("text", ""))),
    ];
    readonly List<string> labels = ReadLabels(entry);
    /// <summary>
    /// Leaves room above the axis for the tallest things there: a jump of height 80 has its text at
    /// 150 - 14 - 80 - 30 = 26.
    /// </summary>
    double AxisY =>
        jumps.Count > 0 ? 150
        : points.Count > 0 ? 100
        : 30;

    /// <summary>
    /// Counts the steps, so there is one mark more than this: 0 to 1 in steps of 0.1 gives 10 and
    /// 11 marks. Rounding absorbs the small errors of floating-point division.
    /// </summary>
    int MarkCount => (int)Math.Round((maximum - minimum) / step);

    /// <summary>
    /// Reads the three numbers again because a field initializer can't use other instance fields.
    /// </summary>
    static List<string> ReadLabels(PictureEntry entry)
    {
        double minimum = entry.GetNumber("from"),
            maximum = entry.GetNumber("to"),
            step = entry.GetNumber("step");
        if (step <= 0 || maximum <= minimum || (maximum - minimum) / step > 60)
            throw new FormatException($"a line can't run from {minimum} to {maximum} in steps of {step}");
        var markCount = (int)Math.Round((maximum - minimum) / step);
        string LabelOf(int i) => NumberText.Format(minimum + i * step);
        // A list of labels in the entry is taken as it is; without one, every mark gets its
        // number.
        if (!entry.Has("labels") || !entry.IsText("labels"))
            return entry.GetTexts("labels", [.. Enumerable.Range(0, markCount + 1).Select(LabelOf)]);
        // For 0 to 1 in steps of 0.25, "fractions" gives 0, 1/4, 2/4, 3/4 and 4/4. It counts steps
        // and doesn't look at the values.
        return entry.GetText("labels") switch
        {
            "ends" => [.. Enumerable.Range(0, markCount + 1).Select(i => i == 0 || i == markCount ? LabelOf(i) : "")],
            "none" => [],
            "fractions" => [.. Enumerable.Range(0, markCount + 1).Select(i => i == 0 ? "0" : $@"\frac{{{i}}}{{{markCount}}}")],
            _ => [.. Enumerable.Range(0, markCount + 1).Select(LabelOf)],
        };
    }

    /// <summary>The number of marks from one label to the next: 1, or 2, 5 or 10 if labels would touch.</summary>
    int CalculateMarksPerLabel(ICanvas canvas)
    {
        var visibleLabels = labels.Where(label => label != "").ToList();
        // Two labels or fewer are never thinned out, or else "ends" could lose one of its labels.
        if (visibleLabels.Count <= 2)
            return 1;
        double neededWidth = visibleLabels.Max(label => canvas.MeasureText(label, LabelFontSize).X) + 16,
            markDistance = (FigureWidth - 2 * AxisMargin) / MarkCount;
        // With 20 steps the marks are 840 / 20 = 42 apart, so labels that need 76 stand at every
        // second mark. 10 is accepted even if the labels don't fit.
        return new[] { 1, 2, 5, 10 }.First(marks => marks * markDistance >= neededWidth || marks == 10);
    }

    double XOf(double value) => AxisMargin + (value - minimum) / (maximum - minimum) * (FigureWidth - 2 * AxisMargin);

    public override Vec Size => (FigureWidth, AxisY + 110);

    public override void Draw(ICanvas canvas)
    {
        DrawNumberLineAxis(canvas, FigureWidth, AxisY);
        var marksPerLabel = CalculateMarksPerLabel(canvas);
        // A list with too few labels, or none, leaves the remaining marks bare.
        for (int i = 0; i <= MarkCount; i++)
        {
            var x = XOf(minimum + i * step);
            canvas.Line((x, AxisY - 16), (x, AxisY + 16), Colours.Text, 5);
            // marks are counted from 0, not from the beginning of the line, so that the labels stand at round numbers
            if ((i + Math.Round(minimum / step)) % marksPerLabel == 0)
                DrawText(canvas, labels.ElementAtOrDefault(i) ?? "", (x, AxisY + 62), LabelFontSize);
        }
        foreach (var (start, end, text) in jumps)
            DrawJump(canvas, XOf(start), XOf(end), text);
        foreach (var (value, text) in points)
        {
            canvas.Ellipse((XOf(value), AxisY), (17, 17), Colours.Red);
            DrawText(canvas, text, (XOf(value), AxisY - 56), 52, Colours.Red, true);
        }
    }

    void DrawJump(ICanvas canvas, double start, double end, string text)
    {
        // The height follows half the width of the jump but stays from 40 to 80, so short jumps
        // remain visible and long ones don't reach the text.
        double middle = (start + end) / 2,
            halfWidth = Math.Abs(end - start) / 2,
            height = Math.Min(80, Math.Max(40, halfWidth));
        canvas.Arc((middle, AxisY - 14), (halfWidth, height), -90, 180, Colours.Blue, 5);
        // 1 for a jump to the right, -1 to the left. It shifts the back of the arrowhead by 4
        // towards the start of the jump, so that the head leans along the arc.
        var direction = Math.Sign(end - start);
        canvas.Polygon(
            [(end - direction * 4 - 14, AxisY - 36), (end, AxisY - 14), (end - direction * 4 + 14, AxisY - 36)],
            "",
            Colours.Blue,
            5,
            isClosed: false
        );
        DrawText(canvas, text, (middle, AxisY - 14 - height - 30), 40, Colours.Blue, true);
    }
}
