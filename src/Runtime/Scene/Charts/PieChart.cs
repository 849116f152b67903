namespace Vantoq.Runtime;

/// <summary>Shares of a whole, clockwise from the top.</summary>
public sealed class PieChart(string name = "") : Chart(name)
{
    /// <summary>How far from the middle the labels stand on their slices.</summary>
    const double Inside = .62;
    readonly List<(string Name, string Colour, double Value)> slices = [];
    bool showsNames = true,
        showsValues;
    string suffix = "";
    int? digits;

    /// <summary>Writes the names on the slices; without them a legend names the colours.</summary>
    public bool ShowsNames
    {
        get => showsNames;
        set => Set(ref showsNames, value, Change.Look);
    }
    public bool ShowsValues
    {
        get => showsValues;
        set => Set(ref showsValues, value, Change.Look);
    }

    /// <summary>Follows every value, such as "%".</summary>
    public string Suffix
    {
        get => suffix;
        set => Set(ref suffix, value, Change.Look);
    }
    public int? Digits
    {
        get => digits;
        set => Set(ref digits, value, Change.Look);
    }

    /// <summary>A slice that is narrower, in degrees, has a label only where no other one is as near: they would write over each other.</summary>
    public double LabelsApart
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }
    public bool HasLegend
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = true;

    public void Clear()
    {
        slices.Clear();
        Redraw();
    }

    public void Add(string name, string colour, double value = 0)
    {
        slices.Add((name, colour, value));
        Redraw();
    }

    public void SetValue(string name, double value) => SetValue(slices.FindIndex(s => s.Name == name), value);

    public void SetValue(int slice, double value)
    {
        slices[slice] = slices[slice] with { Value = value };
        Redraw();
    }

    protected override void DrawData(ICanvas canvas, Vec size)
    {
        var legend = HasLegend && !ShowsNames ? DrawLegend(canvas, [.. slices.Select(s => (s.Name, s.Colour))], 0, size.X) : 0;
        var radius = Math.Max(1, Math.Min(size.X, size.Y - legend) / 2 - LineHeight - 6);
        var centre = new Vec(size.X / 2, legend + (size.Y - legend) / 2);
        var total = slices.Sum(s => Math.Max(0, s.Value));
        if (total == 0)
            canvas.Ellipse(centre, (radius, radius), Pale);
        double from = 0;
        List<((string, string, double) Slice, double Middle, double Sweep)> drawn = [];
        foreach (var slice in slices.Where(s => s.Value > 0))
        {
            var sweep = slice.Value / total * 360;
            canvas.Slice(centre, (radius, radius), from, sweep, slice.Colour, Background, 5);
            drawn.Add((slice, from + sweep / 2, sweep));
            from += sweep;
        }
        foreach (var (slice, middle, sweep) in drawn)
            if (sweep >= LabelsApart || drawn.Count(other => IsNear(other.Middle - middle)) == 1)
                DrawLabel(canvas, slice, centre, radius, middle, sweep);
    }

    bool IsNear(double turn) => Math.Abs(Math.IEEERemainder(turn, 360)) < LabelsApart;

    /// <summary>On the slice where there is room, else beside it.</summary>
    void DrawLabel(ICanvas canvas, (string Name, string Colour, double Value) slice, Vec centre, double radius, double angle, double sweep)
    {
        var value = ChartNumber.Text(slice.Value, Digits) + Suffix;
        string[] lines = [.. ShowsNames ? [slice.Name] : Array.Empty<string>(), .. ShowsValues ? [value] : Array.Empty<string>()];
        var width = lines.Select(line => canvas.Measure(line, FontSize, true).X).DefaultIfEmpty().Max();
        Vec direction = new Vec(0, -1).Turned(angle),
            middle = centre + direction * (sweep < 360 ? radius * Inside : 0); // the whole has its label in the middle
        double left = Reach(-1),
            right = Reach(1),
            room = left + right - 16;
        var size = width <= room ? FontSize : Math.Max(FontSize * .7, FontSize * room / width);
        var fits = width * size / FontSize <= room + 1;
        var isUpright = Math.Abs(direction.X) < .3;
        var outside = direction * (radius + FontSize * .7);
        if (isUpright) // above or below the slice, on its own side: a neighbour may have its label on the other one
            outside = (Math.CopySign(Math.Max(Math.Abs(outside.X), width / 2 + 8), direction.X), Math.CopySign(outside.Length, direction.Y));
        var at = fits ? middle + ((right - left) / 2, 0) : centre + outside;
        var align =
            fits || isUpright ? Align.Centre
            : direction.X > 0 ? Align.Left
            : Align.Right;
        for (int i = 0; i < lines.Length; i++)
            canvas.Text(
                lines[i],
                at + (0, (i - (lines.Length - 1) / 2.0) * LineHeight),
                fits ? size : FontSize,
                fits ? InkOn(slice.Colour) : Ink,
                bold: true,
                align
            );

        // how far to one side all lines stay on the slice
        double Reach(int side)
        {
            const int step = 3;
            var half = lines.Length * LineHeight / 2 * .8;
            var reached = 0;
            while (IsOnSlice((side * reached, -half)) && IsOnSlice((side * reached, half)))
                reached += step;
            return reached;
        }
        bool IsOnSlice(Vec beside)
        {
            var place = middle + beside - centre;
            var turned = Math.Atan2(place.X, -place.Y) * 180 / Math.PI - angle;
            return place.Length < radius && Math.Abs((turned + 900) % 360 - 180) <= sweep / 2;
        }
    }
}
