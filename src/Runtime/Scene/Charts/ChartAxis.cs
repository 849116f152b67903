namespace Vantoq.Runtime;

/// <summary>An axis of a chart: which values it shows, and how it is divided and labelled.</summary>
public sealed class ChartAxis : ChartPart
{
    const int MaxTicks = 200;
    double origin,
        span = 10,
        scrollOffset;
    int divisions = 10;
    int? decimals;
    bool isShown = true,
        hasLabels = true;
    string title = "";
    Func<double, string>? customLabel;

    internal ChartAxis(Chart chart) => Chart = chart;

    /// <summary>The value from which the axis's divisions are counted.</summary>
    public double Origin
    {
        get => origin;
        set => Set(ref origin, value);
    }

    /// <summary>The difference between the axis's last and first value. If it is negative, the values decrease along the axis.</summary>
    public double Span
    {
        get => span;
        set => Set(ref span, value);
    }

    /// <summary>Shifts the visible values, but not the divisions: with -0.7 the axis begins 0.7 before its origin.</summary>
    public double ScrollOffset
    {
        get => scrollOffset;
        set => Set(ref scrollOffset, value);
    }

    /// <summary>The number of equal parts into which the axis is divided; 0 for an axis without ticks.</summary>
    public int Divisions
    {
        get => divisions;
        set => Set(ref divisions, value);
    }

    /// <summary>Whether the axis is drawn, with its grid lines and labels.</summary>
    public bool IsShown
    {
        get => isShown;
        set => Set(ref isShown, value);
    }
    public bool HasLabels
    {
        get => hasLabels;
        set => Set(ref hasLabels, value);
    }

    /// <summary>The number of digits behind the decimal point in labels; null for as many as each number needs.</summary>
    public int? Decimals
    {
        get => decimals;
        set => Set(ref decimals, value);
    }

    /// <summary>A callback that returns the label of a value, such as a date; null for numbers.</summary>
    public Func<double, string>? CustomLabel
    {
        get => customLabel;
        set => Set(ref customLabel, value);
    }
    public string Title
    {
        get => title;
        set => Set(ref title, value);
    }

    internal double Start => Origin + ScrollOffset;
    internal double End => Start + Span;

    /// <summary>The value at which the other axis crosses this one: 0 if it is visible, or else the first value.</summary>
    internal double CrossingValue => IsInRange(0) ? 0 : Start;

    internal double Clamp(double value) => Math.Clamp(value, Math.Min(Start, End), Math.Max(Start, End));

    internal bool IsInRange(double value) => value >= Math.Min(Start, End) - 1e-9 && value <= Math.Max(Start, End) + 1e-9;

    /// <summary>The position of a value on the axis: 0 at its start, 1 at its end.</summary>
    internal double FractionOf(double value) => Span == 0 ? 0 : (value - Start) / Span;

    internal IEnumerable<double> TickValues
    {
        get
        {
            if (Divisions <= 0 || Span == 0)
                return [];
            var step = Math.Abs(Span) / Divisions;
            var firstTick = Math.Ceiling((Math.Min(Start, End) - Origin) / step - 1e-9);
            return Enumerable
                .Range(0, Math.Min(Divisions + 2, MaxTicks))
                .Select(i => Math.Round(Origin + (firstTick + i) * step, 9))
                .Where(IsInRange);
        }
    }

    internal string LabelFor(double value) => CustomLabel?.Invoke(value) ?? ChartNumber.Format(value, Decimals);
}

/// <summary>Writes numbers in charts, with a minus sign and not a hyphen.</summary>
static class ChartNumber
{
    public static string Format(double value, int? decimals) =>
        (decimals is { } decimalCount ? NumberText.Format(value, "F" + decimalCount) : NumberText.Format(value)).Replace('-', '−');
}
