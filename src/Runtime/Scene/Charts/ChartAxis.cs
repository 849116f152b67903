namespace Vantoq.Runtime;

/// <summary>One axis: which part of the numbers it shows and how it is divided.</summary>
public sealed class ChartAxis : ChartPart
{
    const int MostMarks = 200;
    double origin,
        span = 10,
        scroll;
    int divisions = 10;
    int? digits;
    bool isShown = true,
        hasLabels = true;
    string title = "";
    Func<double, string>? labelOf;

    internal ChartAxis(Chart chart) => Chart = chart;

    /// <summary>Where the divisions start.</summary>
    public double Origin
    {
        get => origin;
        set => Set(ref origin, value);
    }

    /// <summary>How much is in sight; a negative span runs the other way.</summary>
    public double Span
    {
        get => span;
        set => Set(ref span, value);
    }

    /// <summary>Moves what is in sight, but not the divisions: -0.7 leaves a strip before the origin.</summary>
    public double Scroll
    {
        get => scroll;
        set => Set(ref scroll, value);
    }

    /// <summary>Into how many parts the span is divided.</summary>
    public int Divisions
    {
        get => divisions;
        set => Set(ref divisions, value);
    }

    /// <summary>Off: neither line, marks nor labels.</summary>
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

    /// <summary>Fraction digits of the labels; as many as each number needs when it isn't set.</summary>
    public int? Digits
    {
        get => digits;
        set => Set(ref digits, value);
    }

    /// <summary>Other labels than the numbers, such as dates.</summary>
    public Func<double, string>? LabelOf
    {
        get => labelOf;
        set => Set(ref labelOf, value);
    }
    public string Title
    {
        get => title;
        set => Set(ref title, value);
    }

    internal double From => Origin + Scroll;
    internal double To => From + Span;

    /// <summary>Where the other axis crosses this one: at 0, or else at the nearer end.</summary>
    internal double Crossing => IsInSight(0) ? 0 : From;

    internal double Bound(double value) => Math.Clamp(value, Math.Min(From, To), Math.Max(From, To));

    internal bool IsInSight(double value) => value >= Math.Min(From, To) - 1e-9 && value <= Math.Max(From, To) + 1e-9;

    /// <summary>How far along the axis a value lies, from 0 to 1.</summary>
    internal double Share(double value) => Span == 0 ? 0 : (value - From) / Span;

    internal IEnumerable<double> Marks
    {
        get
        {
            if (Divisions <= 0 || Span == 0)
                return [];
            var step = Math.Abs(Span) / Divisions;
            var first = Math.Ceiling((Math.Min(From, To) - Origin) / step - 1e-9);
            return Enumerable
                .Range(0, Math.Min(Divisions + 2, MostMarks))
                .Select(i => Math.Round(Origin + (first + i) * step, 9))
                .Where(IsInSight);
        }
    }

    internal string Label(double value) => LabelOf?.Invoke(value) ?? ChartNumber.Text(value, Digits);
}

static class ChartNumber
{
    public static string Text(double value, int? digits) =>
        (digits is { } count ? NumberText.Of(value, "F" + count) : NumberText.Of(value)).Replace('-', '−');
}
