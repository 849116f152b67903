namespace Vantoq.Questions;

/// <summary>A pin that stands on a number line. One that is still to be placed floats above it.</summary>
public sealed record LinePin(double At, string Colour, string Text = "", Verdict Verdict = Verdict.Open, bool IsFloating = false);

/// <summary>The end of a range. One at the line's own end is infinite.</summary>
public sealed record LineEnd(int At, bool IsClosed, string Colour);

/// <summary>The look of a number line: marks with labels, and what stands on it. Places are counted in marks.</summary>
public sealed class LineSketch(IReadOnlyList<string> labels, double above = LineSketch.PinRoom) : Figure
{
    public const double Width = 1000,
        Edge = 48,
        PinRoom = 150,
        RangeRoom = 54;

    /// <summary>With more labels than this, every second one is left out.</summary>
    const int MostLabels = 16;
    const double NumberLetters = 40,
        FractionLetters = 46,
        MarkHeight = 18,
        PinRadius = 44,
        EndRadius = 21,
        EndlessTip = 14;

    /// <summary>
    /// Every fifth mark is longer, because twenty equal ones are hard to count. But only where all labels stand at such marks: elsewhere a long mark
    /// would seem to mean something.
    /// </summary>
    const int Counted = 5;

    public static bool IsLong(int mark, IReadOnlyCollection<int> labelled) =>
        labelled.Contains(mark) || mark % Counted == 0 && labelled.All(label => label % Counted == 0);

    public List<LinePin> Pins { get; } = [];

    /// <summary>Pairs of ends from left to right; a last one without a partner is the beginning of a range.</summary>
    public List<LineEnd> Ends { get; } = [];

    int Last => labels.Count - 1;
    double PartWidth => (Width - 2 * Edge) / Last;

    public double X(double mark) => Edge + mark * PartWidth;

    public double PlaceAt(double x) => Math.Clamp((x - Edge) / PartWidth, 0, Last);

    /// <summary>The last marks on both sides stand for infinity.</summary>
    bool IsEndless => labels[0] == "" && labels[^1] == "";
    bool HasFractions => labels.Any(label => label.Contains("frac"));

    public override Vec Size => (Width, above + (HasFractions ? 150 : 94));

    public override void Draw(ICanvas canvas)
    {
        if (IsEndless)
            canvas.Line((EndlessTip, above), (Width - EndlessTip, above), Colours.Text, 6);
        else
            Axis(canvas, Width, above);
        DrawMarks(canvas);
        if (IsEndless)
            foreach (var mark in new[] { 0, Last })
                DrawEnd(canvas, new(mark, false, Colours.Faint));
        for (int i = 0; i + 1 < Ends.Count; i += 2)
            canvas.Line(
                (Reach(Ends[i]), above),
                (Reach(Ends[i + 1]), above),
                Ends[i].Colour == Ends[i + 1].Colour ? Ends[i].Colour : Colours.Faint,
                14
            );
        foreach (var end in Ends)
            DrawEnd(canvas, end);
        foreach (var pin in Pins)
            DrawPin(canvas, pin);
    }

    void DrawMarks(ICanvas canvas)
    {
        var shown = Enumerable.Range(0, labels.Count).Where(mark => labels[mark] != "").ToList();
        if (!HasFractions && shown.Count > MostLabels)
            shown = [.. shown.Where((_, i) => i % 2 == 0)];
        var room = shown.Zip(shown.Skip(1), (one, next) => next - one).DefaultIfEmpty(Last).Min() * PartWidth * .9;
        for (int mark = 0; mark <= Last; mark++)
        {
            if (IsEndless && (mark == 0 || mark == Last))
                continue;
            var reach = MarkHeight * (IsLong(mark, shown) ? 1.6 : 1);
            canvas.Line((X(mark), above - reach), (X(mark), above + reach), Colours.Text, 5);
        }
        var letters = HasFractions ? FractionLetters : NumberLetters;
        var widest = shown.Max(mark => canvas.Measure(labels[mark], letters).X);
        if (widest > room)
            letters = Math.Max(26, letters * room / widest);
        foreach (var mark in shown)
        {
            var half = Math.Min(Width, canvas.Measure(labels[mark], letters).X) / 2;
            Write(canvas, labels[mark], (Math.Clamp(X(mark), half, Width - half), above + (HasFractions ? 90 : 62)), letters); // long ones at the ends stay on the card
        }
    }

    // ---- ranges

    double Reach(LineEnd end) =>
        end.At == 0 ? EndlessTip
        : end.At == Last ? Width - EndlessTip
        : X(end.At);

    void DrawEnd(ICanvas canvas, LineEnd end)
    {
        if (end.At == 0 || end.At == Last)
        {
            var (tip, back) = (Reach(end), end.At == 0 ? 34 : -34);
            canvas.Polygon([(tip - Math.Sign(back) * 10, above), (tip + back, above - 28), (tip + back, above + 28)], end.Colour);
        }
        else
            canvas.Ellipse((X(end.At), above), (EndRadius, EndRadius), end.IsClosed ? end.Colour : Colours.Card, end.Colour, 9);
    }

    // ---- pins

    void DrawPin(ICanvas canvas, LinePin pin)
    {
        Vec tip = (X(pin.At), above - (pin.IsFloating ? 40 : 6)),
            head = tip - (0, 2 * PinRadius + 6);
        canvas.Polygon([head + (-PinRadius * .8, PinRadius * .6), tip, head + (PinRadius * .8, PinRadius * .6)], pin.Colour);
        canvas.Ellipse(head, (PinRadius, PinRadius), pin.Colour);
        if (pin.Verdict != Verdict.Open)
            canvas.Image("icons/" + (pin.Verdict == Verdict.Right ? "check" : "close"), head - (24, 24), (48, 48), "#FFFFFF");
        else if (pin.Text != "")
            Write(canvas, pin.Text, head, 48, "#FFFFFF", true, 1.7 * PinRadius);
        else
            canvas.Ellipse(head, (PinRadius * .4, PinRadius * .4), "#FFFFFF");
    }
}

/// <summary>A number line on the screen. It reports where it is touched, counted in marks.</summary>
public sealed class NumberLine : Component, IPointerDown, IDrag, IPointerUp
{
    public LineSketch Sketch { get; private init; } = null!;
    public bool IsLocked { get; set; }
    public Action<double>? Touched { get; set; }
    public Action<double>? Dragged { get; set; }
    public Action<double>? Released { get; set; }

    public static NumberLine Make(IReadOnlyList<string> labels, double above = LineSketch.PinRoom)
    {
        var line = new NumberLine { Sketch = new LineSketch(labels, above) };
        _ = new Picture("NumberLine")
        {
            Colour = "",
            Size = line.Sketch.Size,
            Drawing = line.Sketch,
            Components = [line],
        };
        return line;
    }

    public void Redraw() => Object.Need<Picture>().Drawing = Sketch;

    public void PointerDown(Pointer pointer) => Tell(Touched, pointer);

    public void Drag(Pointer pointer) => Tell(Dragged, pointer);

    public void PointerUp(Pointer pointer) => Tell(Released, pointer);

    void Tell(Action<double>? listener, Pointer pointer)
    {
        if (!IsLocked)
            listener?.Invoke(Sketch.PlaceAt(Object.FromScreen(pointer.Position).X + Object.Size.X * Object.Pivot.X));
    }
}
