namespace Vantoq.Runtime;

/// <summary>Points of one look, joined by a line if it has a colour. An empty colour leaves the line, the area or the points out.</summary>
public sealed class ChartCategory(string name) : ChartPart
{
    /// <summary>A point; on a curve also the two control points of the line that leads here.</summary>
    internal readonly record struct Point(
        double X,
        double Y,
        double Size,
        string Label,
        Vec Towards,
        Vec? PullOut = null,
        Vec? PullIn = null
    );

    List<Point> points = [];
    string line = "",
        fill = "",
        pointColour = "",
        icon = "";
    double thickness = 3,
        pointSize = 3;
    bool isDashed,
        fillsUp,
        isGrid,
        keepsOrder,
        isShown = true,
        hasLabelsAbove;

    internal IReadOnlyList<Point> Points => points;

    public string Name { get; } = name;
    public string Line
    {
        get => line;
        set => Set(ref line, value);
    }
    public double Thickness
    {
        get => thickness;
        set => Set(ref thickness, value);
    }
    public bool IsDashed
    {
        get => isDashed;
        set => Set(ref isDashed, value);
    }

    /// <summary>The colour between the line and the lower edge, or the upper one if it fills up.</summary>
    public string Fill
    {
        get => fill;
        set => Set(ref fill, value);
    }
    public bool FillsUp
    {
        get => fillsUp;
        set => Set(ref fillsUp, value);
    }
    public string PointColour
    {
        get => pointColour;
        set => Set(ref pointColour, value);
    }

    /// <summary>A small white picture in the middle of each point.</summary>
    public string Icon
    {
        get => icon;
        set => Set(ref icon, value);
    }

    /// <summary>For points without a size of their own, in canvas units.</summary>
    public double PointSize
    {
        get => pointSize;
        set => Set(ref pointSize, value);
    }

    /// <summary>Every point is a small dot to tap on, whatever its size.</summary>
    public bool IsGrid
    {
        get => isGrid;
        set => Set(ref isGrid, value);
    }

    /// <summary>Joins the points as they came. Otherwise they stand in order of their x.</summary>
    public bool KeepsOrder
    {
        get => keepsOrder;
        set => Set(ref keepsOrder, value);
    }
    public bool IsShown
    {
        get => isShown;
        set => Set(ref isShown, value);
    }

    /// <summary>Labels stand over their points, not beside them.</summary>
    public bool HasLabelsAbove
    {
        get => hasLabelsAbove;
        set => Set(ref hasLabelsAbove, value);
    }

    public int Count => points.Count;

    /// <summary>A size of 0 or more is in steps of the grid; a negative one leaves it to the category. The label stands beside the point, above on the right if nothing else is told.</summary>
    public void Add(double x, double y, double size = -1, string label = "", Vec? towards = null)
    {
        var at = points.Count;
        while (!KeepsOrder && at > 0 && points[at - 1].X > x)
            at--;
        points.Insert(at, new(x, y, size, label, towards ?? (1, 1)));
        Chart?.Redraw();
    }

    /// <summary>Makes the category a curve that starts here.</summary>
    public void StartCurve(double x, double y, double size = -1)
    {
        (points, keepsOrder) = ([new(x, y, size, "", default)], true);
        Chart?.Redraw();
    }

    /// <summary>A cubic Bézier segment from where the curve ends.</summary>
    public void CurveTo(Vec pullOut, Vec pullIn, Vec end, double size = -1)
    {
        points.Add(new(end.X, end.Y, size, "", default, pullOut, pullIn));
        Chart?.Redraw();
    }

    public void Clear()
    {
        points = [];
        Chart?.Redraw();
    }

    /// <summary>What the line runs through, curves in short steps.</summary>
    internal IEnumerable<Vec> Course()
    {
        const int steps = 24;
        for (int i = 0; i < points.Count; i++)
        {
            Vec end = (points[i].X, points[i].Y);
            if (i > 0 && points[i] is { PullOut: { } first, PullIn: { } second })
                for (int s = 1; s < steps; s++)
                    yield return Bezier((points[i - 1].X, points[i - 1].Y), first, second, end, (double)s / steps);
            yield return end;
        }
    }

    static Vec Bezier(Vec a, Vec b, Vec c, Vec d, double t)
    {
        var u = 1 - t;
        return a * (u * u * u) + b * (3 * u * u * t) + c * (3 * u * t * t) + d * (t * t * t);
    }
}
