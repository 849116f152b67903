/*
 * Draws each series as a filled polygon over a web of rings and spokes. Add checks its values
 * against Spokes, so the spokes must be set before the first series. DrawData finds the radius,
 * moves the origin to the chart's middle and draws the web first, so that the series lie over it.
 * Web, labels and series all get their points from OnSpoke.
 */
namespace Vantoq.Runtime;

/// <summary>Values on spokes around a middle, clockwise from the top; each series joins its own into a ring.</summary>
public sealed class RadarChart(string name = "") : Chart(name)
{
    readonly List<(string Name, string Colour, double[] Values)> series = [];
    IReadOnlyList<string> spokes = [];
    double highest = 10;
    int rings = 5;

    public IReadOnlyList<string> Spokes
    {
        get => spokes;
        set => Set(ref spokes, value, Change.Look);
    }

    /// <summary>The value at a spoke's outer end; the middle is 0.</summary>
    public double Highest
    {
        get => highest;
        set => Set(ref highest, value, Change.Look);
    }
    public int Rings
    {
        get => rings;
        set => Set(ref rings, value, Change.Look);
    }

    public void Clear()
    {
        series.Clear();
        Redraw();
    }

    public void Add(string name, string colour, params double[] values)
    {
        if (values.Length != Spokes.Count)
            throw new ArgumentException($"{Path} has {Spokes.Count} spokes, and \"{name}\" has {values.Length} values.");
        series.Add((name, colour, values));
        Redraw();
    }

    protected override void DrawData(ICanvas canvas, Vec size)
    {
        var legend = series.Count > 1 ? DrawLegend(canvas, [.. series.Select(s => (s.Name, s.Colour))], 0, size.X) : 0;
        // Without spokes DefaultIfEmpty supplies a 0, where Max alone would throw.
        var widest = Spokes.Select(spoke => canvas.Measure(spoke, FontSize).X).DefaultIfEmpty().Max();
        // Leaves room for the widest label at each side and for a line above and below; the outer
        // Max keeps the radius positive in a tiny chart.
        var radius = Math.Max(1, Math.Min(size.X / 2 - widest, (size.Y - legend) / 2 - LineHeight) - Margin);
        using (canvas.Shift((size.X / 2, legend + (size.Y - legend) / 2)))
        {
            DrawWeb(canvas, radius);
            foreach (var (_, colour, values) in series)
            {
                // With Highest 10, a value of 15 ends on the outermost ring and -3 in the middle.
                Vec[] corners = [.. values.Select((value, spoke) => OnSpoke(spoke, radius * Math.Clamp(value / Highest, 0, 1)))];
                // The fill takes the colour's last six characters, so a shorter string throws
                // here.
                canvas.Polygon(corners, "#40" + colour[^6..], colour, 5);
                foreach (var corner in corners)
                    canvas.Ellipse(corner, (8, 8), colour);
            }
        }
    }

    void DrawWeb(ICanvas canvas, double radius)
    {
        for (int ring = 1; ring <= Rings; ring++)
            canvas.Polygon([.. Spokes.Select((_, spoke) => OnSpoke(spoke, radius * ring / Rings))], "", Pale, 2);
        for (int spoke = 0; spoke < Spokes.Count; spoke++)
        {
            var end = OnSpoke(spoke, radius);
            canvas.Line((0, 0), end, Pale, 2);
            // The tolerance absorbs rounding in the rotation. Of four spokes, 0 and 2 are centred,
            // 1 starts at its end and 3 finishes there.
            var align =
                Math.Abs(end.X) < 1 ? Align.Centre
                : end.X > 0 ? Align.Left
                : Align.Right;
            canvas.Text(
                Spokes[spoke],
                OnSpoke(spoke, radius + (align == Align.Centre ? LineHeight * .75 : FontSize * .4)),
                FontSize,
                Ink,
                align: align
            );
        }
        // Highest 10 with 5 rings gives 2, 4, 6, 8 and 10, left of the top spoke.
        for (int ring = 1; ring <= Rings; ring++)
            canvas.Text(
                ChartNumber.Text(Highest * ring / Rings, null),
                (-6, -radius * ring / Rings),
                FontSize * .7,
                Ink,
                align: Align.Right
            );
    }

    /// <summary>
    /// Negative y is up in drawings; with four spokes, spoke 1 is turned by 90°.
    /// </summary>
    Vec OnSpoke(int spoke, double distance) => new Vec(0, -distance).Turned(360.0 * spoke / Spokes.Count);
}
