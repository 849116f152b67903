namespace Vantoq.Runtime;

/// <summary>
/// A category of a chart: points that are drawn alike, and joined by a line. Line, area and points are each drawn only if they have a colour.
/// </summary>
public sealed class ChartCategory(string name) : ChartPart
{
    /// <summary>A point of the category. On a Bézier curve it also holds the two control points of the segment that ends here.</summary>
    internal readonly record struct Point(
        double X,
        double Y,
        double Diameter,
        string Label,
        Vec LabelDirection,
        Vec? FirstControlPoint = null,
        Vec? SecondControlPoint = null
    );

    List<Point> points = [];
    string lineColour = "",
        fillColour = "",
        pointColour = "",
        iconName = "";
    double lineThickness = 3,
        pointRadius = 3;
    bool isDashed,
        fillsUpwards,
        isTapGrid,
        keepsInsertionOrder,
        isShown = true,
        hasLabelsAbove;

    internal IReadOnlyList<Point> Points => points;

    public string Name { get; } = name;
    public string LineColour
    {
        get => lineColour;
        set => Set(ref lineColour, value);
    }
    public double LineThickness
    {
        get => lineThickness;
        set => Set(ref lineThickness, value);
    }
    public bool IsDashed
    {
        get => isDashed;
        set => Set(ref isDashed, value);
    }

    /// <summary>The colour of the area between the line and the chart's lower edge, or its upper edge if FillsUpwards is set.</summary>
    public string FillColour
    {
        get => fillColour;
        set => Set(ref fillColour, value);
    }
    public bool FillsUpwards
    {
        get => fillsUpwards;
        set => Set(ref fillsUpwards, value);
    }
    public string PointColour
    {
        get => pointColour;
        set => Set(ref pointColour, value);
    }

    /// <summary>The name of a small image that is drawn in white on each point.</summary>
    public string IconName
    {
        get => iconName;
        set => Set(ref iconName, value);
    }

    /// <summary>The radius, in canvas units, of points that were added without a diameter. Points are drawn with a radius of at least 7.</summary>
    public double PointRadius
    {
        get => pointRadius;
        set => Set(ref pointRadius, value);
    }

    /// <summary>Whether the category's points are the dots of a grid on which pupils tap. Such dots are all drawn equally small.</summary>
    public bool IsTapGrid
    {
        get => isTapGrid;
        set => Set(ref isTapGrid, value);
    }

    /// <summary>Whether the line joins the points in the order in which they were added, and not from the smallest x to the largest.</summary>
    public bool KeepsInsertionOrder
    {
        get => keepsInsertionOrder;
        set => Set(ref keepsInsertionOrder, value);
    }
    public bool IsShown
    {
        get => isShown;
        set => Set(ref isShown, value);
    }

    /// <summary>Whether labels are always drawn above their points. If not, each gets a free place beside its point.</summary>
    public bool HasLabelsAbove
    {
        get => hasLabelsAbove;
        set => Set(ref hasLabelsAbove, value);
    }

    public int Count => points.Count;

    /// <summary>
    /// Adds a point. Its diameter is given in units of the axes; with a negative diameter, the category's <see cref="PointRadius"/> counts.
    /// </summary>
    /// <param name="labelDirection">The direction from the point to its label, by default to the upper right.</param>
    public void Add(double x, double y, double diameter = -1, string label = "", Vec? labelDirection = null)
    {
        var index = points.Count;
        while (!KeepsInsertionOrder && index > 0 && points[index - 1].X > x)
            index--;
        points.Insert(index, new(x, y, diameter, label, labelDirection ?? (1, 1)));
        Chart?.Redraw();
    }

    /// <summary>Removes all points, and starts a curve at this point.</summary>
    public void StartCurve(double x, double y, double diameter = -1)
    {
        (points, keepsInsertionOrder) = ([new(x, y, diameter, "", default)], true);
        Chart?.Redraw();
    }

    /// <summary>Adds a cubic Bézier segment from the curve's last point to this end.</summary>
    public void CurveTo(Vec firstControlPoint, Vec secondControlPoint, Vec end, double diameter = -1)
    {
        points.Add(new(end.X, end.Y, diameter, "", default, firstControlPoint, secondControlPoint));
        Chart?.Redraw();
    }

    public void Clear()
    {
        points = [];
        Chart?.Redraw();
    }

    /// <summary>The points that the line joins. Curves are divided into short straight pieces.</summary>
    internal IEnumerable<Vec> LinePoints()
    {
        const int stepsPerCurve = 24;
        for (int i = 0; i < points.Count; i++)
        {
            Vec end = (points[i].X, points[i].Y);
            if (i > 0 && points[i] is { FirstControlPoint: { } firstControl, SecondControlPoint: { } secondControl })
                for (int step = 1; step < stepsPerCurve; step++)
                    yield return Bezier((points[i - 1].X, points[i - 1].Y), firstControl, secondControl, end, (double)step / stepsPerCurve);
            yield return end;
        }
    }

    static Vec Bezier(Vec start, Vec firstControl, Vec secondControl, Vec end, double t)
    {
        var remaining = 1 - t;
        return start * (remaining * remaining * remaining)
            + firstControl * (3 * remaining * remaining * t)
            + secondControl * (3 * remaining * t * t)
            + end * (t * t * t);
    }
}
