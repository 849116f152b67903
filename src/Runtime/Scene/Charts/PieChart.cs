namespace Vantoq.Runtime;

/// <summary>A pie chart, whose slices go clockwise from the top.</summary>
public sealed class PieChart(string name = "") : Chart(name)
{
    /// <summary>The distance of the slices' labels from the pie's centre, as a share of its radius.</summary>
    const double LabelRadiusShare = .62;
    readonly List<(string Name, string Colour, double Value)> slices = [];
    bool showsNames = true,
        showsValues;
    string suffix = "";
    int? decimals;

    /// <summary>Whether names are written on the slices. If not, a legend names the colours, unless HasLegend is off.</summary>
    public bool ShowsNames
    {
        get => showsNames;
        set => Set(ref showsNames, value, Change.Appearance);
    }
    public bool ShowsValues
    {
        get => showsValues;
        set => Set(ref showsValues, value, Change.Appearance);
    }

    /// <summary>A text that follows every value, such as "%".</summary>
    public string Suffix
    {
        get => suffix;
        set => Set(ref suffix, value, Change.Appearance);
    }
    public int? Decimals
    {
        get => decimals;
        set => Set(ref decimals, value, Change.Appearance);
    }

    /// <summary>
    /// The smallest angle, in degrees, of a slice that always has a label. A narrower slice has a label only if no other slice's middle is closer
    /// than this angle.
    /// </summary>
    public double MinLabelAngle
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

    public void SetValue(int sliceIndex, double value)
    {
        slices[sliceIndex] = slices[sliceIndex] with { Value = value };
        Redraw();
    }

    protected override void DrawData(ICanvas canvas, Vec size)
    {
        var legendHeight = HasLegend && !ShowsNames ? DrawLegend(canvas, [.. slices.Select(s => (s.Name, s.Colour))], 0, size.X) : 0;
        var radius = Math.Max(1, Math.Min(size.X, size.Y - legendHeight) / 2 - LineHeight - 6);
        var centre = new Vec(size.X / 2, legendHeight + (size.Y - legendHeight) / 2);
        var total = slices.Sum(s => Math.Max(0, s.Value));
        if (total == 0)
            canvas.Ellipse(centre, (radius, radius), GridColour);
        double startAngle = 0;
        List<((string, string, double) Slice, double MiddleAngle, double SweepAngle)> drawnSlices = [];
        foreach (var slice in slices.Where(s => s.Value > 0))
        {
            var sweepAngle = slice.Value / total * 360;
            canvas.Slice(centre, (radius, radius), startAngle, sweepAngle, slice.Colour, BackgroundColour, 5);
            drawnSlices.Add((slice, startAngle + sweepAngle / 2, sweepAngle));
            startAngle += sweepAngle;
        }
        foreach (var (slice, middleAngle, sweepAngle) in drawnSlices)
            if (sweepAngle >= MinLabelAngle || drawnSlices.Count(other => IsNear(other.MiddleAngle - middleAngle)) == 1)
                DrawLabel(canvas, slice, centre, radius, middleAngle, sweepAngle);
    }

    bool IsNear(double angleDifference) => Math.Abs(Math.IEEERemainder(angleDifference, 360)) < MinLabelAngle;

    /// <summary>Draws a slice's label on the slice, or beside it if the slice is too small.</summary>
    void DrawLabel(
        ICanvas canvas,
        (string Name, string Colour, double Value) slice,
        Vec centre,
        double radius,
        double middleAngle,
        double sweepAngle
    )
    {
        var value = ChartNumber.Format(slice.Value, Decimals) + Suffix;
        string[] lines = [.. ShowsNames ? [slice.Name] : Array.Empty<string>(), .. ShowsValues ? [value] : Array.Empty<string>()];
        var labelWidth = lines.Select(line => canvas.MeasureText(line, FontSize, true).X).DefaultIfEmpty().Max();
        Vec direction = new Vec(0, -1).Rotated(middleAngle),
            labelCentre = centre + direction * (sweepAngle < 360 ? radius * LabelRadiusShare : 0); // a slice that is the whole pie has its label in the centre
        double spaceLeft = SpaceTowards(-1),
            spaceRight = SpaceTowards(1),
            availableWidth = spaceLeft + spaceRight - 16;
        var fontSize = labelWidth <= availableWidth ? FontSize : Math.Max(FontSize * .7, FontSize * availableWidth / labelWidth);
        var fitsOnSlice = labelWidth * fontSize / FontSize <= availableWidth + 1;
        var isAboveOrBelowCentre = Math.Abs(direction.X) < .3;
        var outsideOffset = direction * (radius + FontSize * .7);
        if (isAboveOrBelowCentre) // keeps the label on its slice's side of the vertical middle line, because a neighbour's label may be on the other side
            outsideOffset = (
                Math.CopySign(Math.Max(Math.Abs(outsideOffset.X), labelWidth / 2 + 8), direction.X),
                Math.CopySign(outsideOffset.Length, direction.Y)
            );
        var position = fitsOnSlice ? labelCentre + ((spaceRight - spaceLeft) / 2, 0) : centre + outsideOffset;
        var align =
            fitsOnSlice || isAboveOrBelowCentre ? Align.Centre
            : direction.X > 0 ? Align.Left
            : Align.Right;
        for (int i = 0; i < lines.Length; i++)
            canvas.Text(
                lines[i],
                position + (0, (i - (lines.Length - 1) / 2.0) * LineHeight),
                fitsOnSlice ? fontSize : FontSize,
                fitsOnSlice ? TextColourOn(slice.Colour) : TextColour,
                isBold: true,
                align
            );

        // how far the label can extend to the left (-1) or right (1) without leaving the slice
        double SpaceTowards(int side)
        {
            const int step = 3;
            var halfHeight = lines.Length * LineHeight / 2 * .8;
            var distance = 0;
            while (IsOnSlice((side * distance, -halfHeight)) && IsOnSlice((side * distance, halfHeight)))
                distance += step;
            return distance;
        }
        bool IsOnSlice(Vec offset)
        {
            var fromCentre = labelCentre + offset - centre;
            var angleFromMiddle = Math.Atan2(fromCentre.X, -fromCentre.Y) * 180 / Math.PI - middleAngle;
            // "(… + 900) % 360 - 180" converts any angle to the range from -180 to 180
            return fromCentre.Length < radius && Math.Abs((angleFromMiddle + 900) % 360 - 180) <= sweepAngle / 2;
        }
    }
}
