namespace Vantoq.Questions;

/// <summary>A pin that marks a position on a number line. Before the pupil has placed it, the pin floats above the line.</summary>
public sealed record LinePin(double Position, string Colour, string Text = "", Verdict Verdict = Verdict.Open, bool IsFloating = false);

/// <summary>An end of a range on a number line. An end at the line's first or last tick means infinity.</summary>
public sealed record RangeEnd(int Tick, bool IsClosed, string Colour);

/// <summary>Draws a number line: ticks with labels, pins and ranges. Positions are counted in ticks from 0.</summary>
public sealed class NumberLineDrawing(IReadOnlyList<string> labels, double lineY = NumberLineDrawing.PinAreaHeight) : Figure
{
    public const double Width = 1000,
        SideMargin = 48,
        PinAreaHeight = 150,
        FloatingPinAreaHeight = 178,
        RangeAreaHeight = 54;

    /// <summary>A line with more labels than this shows only every second label, unless the labels are fractions.</summary>
    const int MaxLabels = 16;
    const double NumberFontSize = 40,
        FractionFontSize = 46,
        TickHeight = 18,
        PinRadius = 44,
        EndRadius = 21,
        ArrowTipMargin = 14;

    /// <summary>
    /// Every fifth tick is longer, which makes ticks easier to count, but only if no ticks between them have labels. Ticks with labels are always
    /// longer.
    /// </summary>
    const int LongTickInterval = 5;

    public static bool IsLongTick(int tick, IReadOnlyCollection<int> labelledTicks) =>
        labelledTicks.Contains(tick)
        || tick % LongTickInterval == 0 && labelledTicks.All(labelledTick => labelledTick % LongTickInterval == 0);

    public List<LinePin> Pins { get; } = [];

    /// <summary>The ends of the drawn ranges, in pairs from left to right. A last end without a partner belongs to an unfinished range.</summary>
    public List<RangeEnd> RangeEnds { get; } = [];

    int LastTick => labels.Count - 1;
    double TickSpacing => (Width - 2 * SideMargin) / LastTick;

    public double XOfTick(double tick) => SideMargin + tick * TickSpacing;

    public double PositionAt(double x) => Math.Clamp((x - SideMargin) / TickSpacing, 0, LastTick);

    /// <summary>Whether the first and the last tick have no labels and stand for infinity.</summary>
    bool HasInfiniteEnds => labels[0] == "" && labels[^1] == "";
    bool HasFractions => labels.Any(label => label.Contains("frac"));

    public override Vec Size => (Width, lineY + (HasFractions ? 150 : 94));

    public override void Draw(ICanvas canvas)
    {
        if (HasInfiniteEnds)
            canvas.Line((ArrowTipMargin, lineY), (Width - ArrowTipMargin, lineY), Colours.Text, 6);
        else
            DrawNumberLineAxis(canvas, Width, lineY);
        DrawTicks(canvas);
        if (HasInfiniteEnds)
            foreach (var tick in new[] { 0, LastTick })
                DrawEnd(canvas, new(tick, false, Colours.Muted));
        for (int i = 0; i + 1 < RangeEnds.Count; i += 2)
            canvas.Line(
                (XOfEnd(RangeEnds[i]), lineY),
                (XOfEnd(RangeEnds[i + 1]), lineY),
                RangeEnds[i].Colour == RangeEnds[i + 1].Colour ? RangeEnds[i].Colour : Colours.Muted,
                14
            );
        foreach (var end in RangeEnds)
            DrawEnd(canvas, end);
        foreach (var pin in Pins)
            DrawPin(canvas, pin);
    }

    void DrawTicks(ICanvas canvas)
    {
        var labelledTicks = Enumerable.Range(0, labels.Count).Where(tick => labels[tick] != "").ToList();
        if (!HasFractions && labelledTicks.Count > MaxLabels)
            labelledTicks = [.. labelledTicks.Where((_, i) => i % 2 == 0)];
        var labelSpace =
            labelledTicks.Zip(labelledTicks.Skip(1), (tick, nextTick) => nextTick - tick).DefaultIfEmpty(LastTick).Min() * TickSpacing * .9;
        for (int tick = 0; tick <= LastTick; tick++)
        {
            if (HasInfiniteEnds && (tick == 0 || tick == LastTick))
                continue;
            var halfLength = TickHeight * (IsLongTick(tick, labelledTicks) ? 1.6 : 1);
            canvas.Line((XOfTick(tick), lineY - halfLength), (XOfTick(tick), lineY + halfLength), Colours.Text, 5);
        }
        var fontSize = HasFractions ? FractionFontSize : NumberFontSize;
        var widestLabel = labelledTicks.Max(tick => canvas.MeasureText(labels[tick], fontSize).X);
        if (widestLabel > labelSpace)
            fontSize = Math.Max(26, fontSize * labelSpace / widestLabel);
        foreach (var tick in labelledTicks)
        {
            var halfWidth = Math.Min(Width, canvas.MeasureText(labels[tick], fontSize).X) / 2;
            // A long label at the end of the line is moved inwards, so that it stays on the card.
            DrawText(
                canvas,
                labels[tick],
                (Math.Clamp(XOfTick(tick), halfWidth, Width - halfWidth), lineY + (HasFractions ? 90 : 62)),
                fontSize
            );
        }
    }

    // ---- drawing ranges

    double XOfEnd(RangeEnd end) =>
        end.Tick == 0 ? ArrowTipMargin
        : end.Tick == LastTick ? Width - ArrowTipMargin
        : XOfTick(end.Tick);

    void DrawEnd(ICanvas canvas, RangeEnd end)
    {
        if (end.Tick == 0 || end.Tick == LastTick)
        {
            var (tip, baseOffset) = (XOfEnd(end), end.Tick == 0 ? 34 : -34);
            canvas.Polygon(
                [(tip - Math.Sign(baseOffset) * 10, lineY), (tip + baseOffset, lineY - 28), (tip + baseOffset, lineY + 28)],
                end.Colour
            );
        }
        else
            canvas.Ellipse(
                (XOfTick(end.Tick), lineY),
                (EndRadius, EndRadius),
                end.IsClosed ? end.Colour : Colours.CardBackground,
                end.Colour,
                9
            );
    }

    // ---- drawing pins

    void DrawPin(ICanvas canvas, LinePin pin)
    {
        Vec tip = (XOfTick(pin.Position), lineY - (pin.IsFloating ? 40 : 6)),
            head = tip - (0, 2 * PinRadius + 6);
        canvas.Polygon([head + (-PinRadius * .8, PinRadius * .6), tip, head + (PinRadius * .8, PinRadius * .6)], pin.Colour);
        canvas.Ellipse(head, (PinRadius, PinRadius), pin.Colour);
        if (pin.Verdict != Verdict.Open)
            canvas.Image("icons/" + (pin.Verdict == Verdict.Right ? "check" : "close"), head - (24, 24), (48, 48), "#FFFFFF");
        else if (pin.Text != "")
            DrawText(canvas, pin.Text, head, 48, "#FFFFFF", true, 1.7 * PinRadius);
        else
            canvas.Ellipse(head, (PinRadius * .4, PinRadius * .4), "#FFFFFF");
    }
}

/// <summary>A number line that the pupil can touch. The callbacks get the touched position, counted in ticks.</summary>
public sealed class NumberLine : Component, IPointerDown, IDragMove, IPointerUp
{
    public NumberLineDrawing Drawing { get; private init; } = null!;
    public bool IsLocked { get; set; }
    public Action<double>? OnTouch { get; set; }
    public Action<double>? OnDrag { get; set; }
    public Action<double>? OnRelease { get; set; }

    public static NumberLine Make(IReadOnlyList<string> labels, double lineY = NumberLineDrawing.PinAreaHeight)
    {
        var line = new NumberLine { Drawing = new NumberLineDrawing(labels, lineY) };
        _ = new Picture("NumberLine")
        {
            Colour = "",
            Size = line.Drawing.Size,
            Drawing = line.Drawing,
            Components = [line],
        };
        return line;
    }

    public void Redraw() => Owner.GetRequired<Picture>().Drawing = Drawing;

    public void OnPointerDown(Pointer pointer) => Notify(OnTouch, pointer);

    public void OnDragMove(Pointer pointer) => Notify(OnDrag, pointer);

    public void OnPointerUp(Pointer pointer) => Notify(OnRelease, pointer);

    void Notify(Action<double>? listener, Pointer pointer)
    {
        if (!IsLocked)
            listener?.Invoke(Drawing.PositionAt(Owner.FromScreen(pointer.Position).X + Owner.Size.X * Owner.Pivot.X));
    }
}
