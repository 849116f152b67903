using System.Numerics;

namespace Vantoq.Questions;

/// <summary>
/// A prism or pyramid, seen from above and from the right, with dashed lines for hidden edges. Sizes are width, depth and height, for a lying prism
/// width, height and length. The texts of measures come in this order, for a pyramid followed by the slant height. A right-angled prism has: both
/// legs, the length, the third side of the triangle.
/// </summary>
sealed class PolyhedronFigure : AutoSizedFigure
{
    const double UnitSize = 100;

    /// <summary>
    /// The directions from which solids are seen. Solids with measures are turned further,
    /// so that edges that lead to the back can also be drawn as long as their measures say.
    /// </summary>
    static readonly Matrix4x4 defaultView = CreateView(-.45f, .35f),
        measuredView = CreateView(-.6f, .42f);

    // the edges with measures, as pairs of corners: both legs, the length, the third side of the triangle
    static readonly (int From, int To)[] rightPrismEdges = [(0, 1), (0, 2), (1, 4), (4, 5)];

    readonly List<Vector3> corners;
    readonly List<int[]> faces;
    readonly IReadOnlyList<string> measures;
    readonly (int From, int To)[] measuredEdges;

    /// <summary>
    /// Whether this is a pyramid with a slant height. Such a pyramid is turned less, so
    /// that the front face has room for the text of the slant height.
    /// </summary>
    readonly bool hasSlantHeight;

    PolyhedronFigure(
        IEnumerable<Vector3> corners,
        List<int[]> faces,
        IReadOnlyList<string> measures,
        params (int From, int To)[] measuredEdges
    )
    {
        hasSlantHeight = measures.Count > 3 && faces.Count == faces[0].Length + 1;
        var view = measures.Count == 0 || hasSlantHeight ? defaultView : measuredView;
        (this.corners, this.faces, this.measures, this.measuredEdges) = (
            [.. corners.Select(corner => Vector3.Transform(corner, view))],
            faces,
            measures,
            measuredEdges
        );
    }

    /// <summary>Creates a prism that stands on one of its bases, or that lies and shows a base in front.</summary>
    public static PolyhedronFigure CreatePrism(int sideCount, Vector3 size, bool isLying, IReadOnlyList<string> measures)
    {
        if (sideCount == 4 && !isLying)
            size = FitToMeasures(size, measures, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
        var baseCorners = CreateBaseCorners(sideCount, size, isLying);
        var allCorners = baseCorners.Concat(baseCorners.Select(corner => corner with { Z = size.Z }));
        if (isLying)
            allCorners = allCorners.Select(corner => new Vector3(corner.X, corner.Z, corner.Y));
        var leftmost = baseCorners.IndexOf(baseCorners.MinBy(corner => Vector3.Transform(corner, measuredView).X));
        return new(allCorners, CreatePrismFaces(sideCount), measures, (sideCount - 1, 0), (0, 1), (leftmost, leftmost + sideCount));
    }

    static List<int[]> CreatePrismFaces(int sideCount)
    {
        int[] baseFace = [.. Enumerable.Range(0, sideCount)];
        return
        [
            baseFace,
            [.. baseFace.Select(i => i + sideCount)],
            .. baseFace.Select(i => new[] { i, (i + 1) % sideCount, (i + 1) % sideCount + sideCount, i + sideCount }),
        ];
    }

    /// <summary>Creates a lying prism that shows its base in front: a right-angled triangle.</summary>
    public static PolyhedronFigure CreateRightAngledPrism(Vector3 size, IReadOnlyList<string> measures)
    {
        size = FitToMeasures(size, measures, Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY);
        Vector3[] frontCorners = [new(0, 0, 0), new(size.X, 0, 0), new(0, 0, size.Y)];
        return new(
            frontCorners.Concat(frontCorners.Select(corner => corner with { Y = size.Z })),
            CreatePrismFaces(3),
            measures,
            rightPrismEdges
        );
    }

    /// <summary>
    /// Changes the size so that edges are drawn in the proportions of their measures, but none too short to be read. For an edge whose measure isn't
    /// known, the given size counts.
    /// </summary>
    static Vector3 FitToMeasures(Vector3 size, IReadOnlyList<string> measures, params Vector3[] edgeDirections)
    {
        const double maxLength = 320,
            minLength = 70;
        if (measures.Count == 0)
            return size;
        var knownLengths = measures.Take(3).Select(ParseLength).ToList();
        if (knownLengths.Count(length => length != null) > 1)
            for (int i = 0; i < 3; i++)
                size[i] = (float)(knownLengths[i] ?? size[i]);
        var longestSide = Math.Max(size.X, Math.Max(size.Y, size.Z));
        var lengths = edgeDirections.Select((_, i) => Math.Max(size[i] / longestSide * maxLength, minLength)).ToList();
        // the horizontal edges, whose measures stand side by side below the solid
        var levelEdges = Enumerable.Range(0, 3).Where(i => edgeDirections[i].Z == 0).ToList();
        var extraLength = Math.Max(0, levelEdges.Sum(i => WidthOf(measures[i]) * .86 - lengths[i]) / 2);
        for (int i = 0; i < 3; i++)
            size[i] = (float)(
                (lengths[i] + (levelEdges.Contains(i) ? extraLength : 0))
                / Project(Vector3.Transform(edgeDirections[i], measuredView)).Length
            );
        return size;
    }

    /// <summary>
    /// Creates a pyramid. Its list of corners ends with the lower ends of the height and
    /// of the slant height: the centre of the base, and the middle of the front edge.
    /// </summary>
    public static PolyhedronFigure CreatePyramid(int sideCount, Vector3 size, IReadOnlyList<string> measures)
    {
        if (measures.Count == 3)
            size = FitToMeasures(size, measures, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
        int[] baseFace = [.. Enumerable.Range(0, sideCount)];
        var baseCorners = CreateBaseCorners(sideCount, size);
        int frontCorner = sideCount == 3 ? 0 : sideCount - 1,
            nextCorner = (frontCorner + 1) % sideCount;
        return new(
            [.. baseCorners, new(0, 0, size.Z), Vector3.Zero, (baseCorners[frontCorner] + baseCorners[nextCorner]) / 2],
            [baseFace, .. baseFace.Select(i => new[] { i, (i + 1) % sideCount, sideCount })],
            measures,
            (frontCorner, nextCorner),
            (nextCorner, nextCorner + 1),
            (sideCount + 1, sideCount),
            (sideCount + 2, sideCount)
        );
    }

    /// <summary>
    /// Creates the corners of a base, a regular polygon. The base is turned so that a standing solid with three side faces shows two of them, and one
    /// with six side faces shows three.
    /// </summary>
    static List<Vector3> CreateBaseCorners(int sideCount, Vector3 size, bool isLying = false)
    {
        var startShare = isLying
            ? .5f
            : sideCount switch
            {
                3 => 0,
                5 => .85f,
                6 => .75f,
                _ => .5f,
            };
        var corners = Enumerable.Range(0, sideCount).Select(i => MathF.SinCos((i + startShare) * MathF.Tau / sideCount)).ToList();
        var width = corners.Max(corner => corner.Sin) * 2;
        return corners.ConvertAll(corner => new Vector3(corner.Sin * size.X, -corner.Cos * size.Y, 0) / width);
    }

    // ---- coordinates in space: x to the right, y away from the viewer, z upwards

    static Matrix4x4 CreateView(float rotation, float tilt) => Matrix4x4.CreateRotationZ(rotation) * Matrix4x4.CreateRotationX(tilt);

    static Vec Project(Vector3 point) => (point.X * UnitSize, -point.Z * UnitSize);

    Vec ProjectCorner(int corner) => Project(corners[corner]);

    Vec CentreOf(int[] face) => face.Select(ProjectCorner).Aggregate((a, b) => a + b) * (1.0 / face.Length);

    Vector3 OutwardNormalOf(int[] face)
    {
        var (faceCorner, centre) = (corners[face[0]], corners.Aggregate((a, b) => a + b) / corners.Count);
        var normal = Vector3.Normalize(Vector3.Cross(corners[face[1]] - faceCorner, corners[face[2]] - faceCorner));
        return Vector3.Dot(normal, faceCorner - centre) < 0 ? -normal : normal;
    }

    string FaceColourOf(int[] face) =>
        OutwardNormalOf(face) switch
        {
            { Z: > .6f } => CubeColours.Default.Top,
            { X: > .3f } => CubeColours.Default.Side,
            _ => CubeColours.Default.Front,
        };

    static IEnumerable<(int First, int Second)> EdgesOf(int[] face) =>
        face.Zip(face[1..].Append(face[0]), (a, b) => (Math.Min(a, b), Math.Max(a, b)));

    public override IEnumerable<LabelledMeasure> LabelledMeasures =>
        measuredEdges.Zip(measures, (edge, text) => new LabelledMeasure(text, (ProjectCorner(edge.To) - ProjectCorner(edge.From)).Length));
    internal override (Vec, Vec)? TopAndBaseCentres => (CentreOf(faces[1]) - Bounds.From, CentreOf(faces[0]) - Bounds.From);

    protected override void DrawContent(ICanvas canvas)
    {
        var frontFaces = faces.Where(face => OutwardNormalOf(face).Y < -.001).ToList();
        foreach (var face in frontFaces)
            canvas.Polygon([.. face.Select(ProjectCorner)], FaceColourOf(face));
        var visibleEdges = frontFaces.SelectMany(EdgesOf).ToHashSet();
        foreach (var edge in faces.SelectMany(EdgesOf).Except(visibleEdges))
            canvas.Line(ProjectCorner(edge.First), ProjectCorner(edge.Second), Colours.Text, 3, isDashed: true);
        foreach (var edge in visibleEdges)
            canvas.Line(ProjectCorner(edge.First), ProjectCorner(edge.Second), Colours.Text, StrokeWidth);
        // the corners of a pyramid are: the base, the top, the lower end of the height, the lower end of the slant height
        var apex = faces[0].Length;
        foreach (var ((from, to), text) in measuredEdges.Zip(measures).Where(measure => measure.Second != ""))
            if (to != apex || from < apex)
                DrawTextOutside(canvas, text, ProjectCorner(from), ProjectCorner(to));
            else if (from == apex + 1)
                DrawHeight(canvas, text, corners.Min(corner => Project(corner).X), ProjectCorner(from).Y, ProjectCorner(to).Y);
            else
                DrawSlantHeight(canvas, text, ProjectCorner(from), ProjectCorner(to));
    }

    void DrawTextOutside(ICanvas canvas, string text, Vec from, Vec to)
    {
        var (normal, fromCentre) = (
            OutwardNormalOf(from, to),
            (from + to) * .5 - Project(corners.Aggregate((a, b) => a + b) / corners.Count)
        );
        var isOutside = normal.X * fromCentre.X + normal.Y * fromCentre.Y > 0;
        DrawTextBesideLine(canvas, text, isOutside ? from : to, isOutside ? to : from);
    }

    /// <summary>Draws the slant height with its text on the line, so that nobody takes the text for the measure of an edge.</summary>
    void DrawSlantHeight(ICanvas canvas, string text, Vec bottom, Vec top)
    {
        const double heightShare = .25,
            padding = 16;
        canvas.Line(bottom, top, Colours.Red, StrokeWidth);
        var textCentre = bottom + (top - bottom) * heightShare;
        var maxWidth = 2 * Math.Abs(ProjectCorner(0).X - bottom.X) * (1 - heightShare) - 2 * padding;
        Vec size = (Math.Min(maxWidth, WidthOf(text, bold: true)) + padding, FontSize * .9);
        canvas.Rectangle(textCentre - size * .5, size, FaceColourOf(faces[1 + measuredEdges[0].From]));
        DrawText(canvas, text, textCentre, bold: true, maxWidth: maxWidth);
    }

    /// <summary>Draws the height of a pointed solid: a vertical line on the left of the solid, with its text.</summary>
    public static void DrawHeight(ICanvas canvas, string text, double x, double bottomY, double topY)
    {
        const double distance = 26,
            halfTick = 10;
        x -= distance;
        canvas.Line((x, bottomY), (x, topY), Colours.Red, StrokeWidth);
        foreach (var y in new[] { bottomY, topY })
            canvas.Line((x - halfTick, y), (x + halfTick, y), Colours.Red, StrokeWidth);
        DrawText(canvas, text, (x - 16 - WidthOf(text) / 2, (bottomY + topY) / 2), bold: true);
    }
}

/// <summary>
/// A cylinder, cone, sphere or hemisphere. A cone with a negative height stands on its
/// point. The texts of measures come in this order: radius, height, diameter, slant height.
/// </summary>
sealed class RoundSolidFigure(string shape, double width, double height, IReadOnlyList<string> measures) : AutoSizedFigure
{
    const double UnitSize = 100,
        BaseFlattening = .3,
        MinWidth = .6;

    /// <summary>
    /// A width and height in the proportions of the measures. A cone is never so flat that its point would be drawn inside its base.
    /// </summary>
    public static (double Width, double Height) CalculateSize(string shape, IReadOnlyList<string> measures)
    {
        const double widthPlusHeight = 6,
            minHeightShare = .4;
        double LengthAt(int index) => ParseLength(measures.ElementAtOrDefault(index) ?? "") ?? 0;
        double width = Math.Max(2 * LengthAt(0), LengthAt(2)),
            height = Math.Max(LengthAt(1), Math.Sqrt(Math.Max(0, Math.Pow(LengthAt(3), 2) - Math.Pow(width / 2, 2))));
        if (shape == "cone")
            height = Math.Max(height, width * minHeightShare);
        return width > 0 && height > 0 ? (width * widthPlusHeight / (width + height), height * widthPlusHeight / (width + height)) : (3, 3);
    }

    /// <summary>The radius as drawn. A very thin solid is drawn wider, so that its base can be seen.</summary>
    double Radius => Math.Max(width, MinWidth) * UnitSize / 2;

    /// <summary>The height as drawn, from the centre of the base to the top.</summary>
    double DrawnHeight => shape is "sphere" or "hemisphere" ? Radius : height * UnitSize;

    /// <summary>
    /// How far behind the centre a cone's sides touch the ellipse of its base, as an angle. The flatter the cone, the larger the angle.
    /// </summary>
    double TouchAngle => shape == "cone" ? Math.Asin(Math.Clamp(Radius * BaseFlattening / DrawnHeight, -1, 1)) : 0;
    Vec RightTouchPoint => (Radius * Math.Cos(TouchAngle), -Radius * BaseFlattening * Math.Sin(TouchAngle));

    string MeasureAt(int index) => measures.ElementAtOrDefault(index) ?? "";

    internal override (Vec, Vec)? TopAndBaseCentres =>
        shape == "sphere"
            ? null
            : (new Vec(0, Math.Min(0, -DrawnHeight)) - Bounds.From, new Vec(0, Math.Max(0, -DrawnHeight)) - Bounds.From);

    protected override void DrawContent(ICanvas canvas)
    {
        Vec baseCentre = default,
            top = (0, -DrawnHeight),
            baseRadii = (Radius, Radius * BaseFlattening),
            sphereRadii = (Radius, Radius),
            leftTouchPoint = (-RightTouchPoint.X, RightTouchPoint.Y);
        var colours = CubeColours.Default;
        canvas.Ellipse(baseCentre, baseRadii, colours.Front);
        if (shape == "sphere")
            canvas.Ellipse(baseCentre, sphereRadii, colours.Front, Colours.Text, StrokeWidth);
        else if (shape == "hemisphere")
        {
            canvas.Slice(baseCentre, sphereRadii, 270, 180, colours.Front);
            canvas.Arc(baseCentre, sphereRadii, 270, 180, Colours.Text, StrokeWidth);
        }
        else
        {
            canvas.Polygon(
                shape == "cone"
                    ? [baseCentre + leftTouchPoint, top, baseCentre + RightTouchPoint]
                    : [baseCentre + leftTouchPoint, top + leftTouchPoint, top + RightTouchPoint, baseCentre + RightTouchPoint],
                colours.Front
            );
            foreach (var touchPoint in new[] { leftTouchPoint, RightTouchPoint })
                canvas.Line(baseCentre + touchPoint, shape == "cone" ? top : top + touchPoint, Colours.Text, StrokeWidth);
        }
        if (shape == "cylinder" || DrawnHeight < 0)
            canvas.Ellipse(DrawnHeight < 0 ? baseCentre : top, baseRadii, colours.Top, Colours.Text, StrokeWidth);
        if (DrawnHeight > 0)
        {
            var touchDegrees = TouchAngle * 180 / Math.PI;
            canvas.Arc(baseCentre, baseRadii, 90 - touchDegrees, 180 + 2 * touchDegrees, Colours.Text, StrokeWidth);
            canvas.Arc(baseCentre, baseRadii, 270 + touchDegrees, 180 - 2 * touchDegrees, Colours.Text, 3, isDashed: true);
        }
        DrawMeasures(canvas, baseCentre, top);
    }

    void DrawMeasures(ICanvas canvas, Vec baseCentre, Vec top)
    {
        Vec radiusOffset = (Radius, 0),
            circleCentre = shape == "cylinder" ? top : baseCentre;
        var (radius, height, diameter, slant) = (MeasureAt(0), MeasureAt(1), MeasureAt(2), MeasureAt(3));
        if (radius + diameter is { Length: > 0 } widthText)
        {
            canvas.Line(radius == "" ? circleCentre - radiusOffset : circleCentre, circleCentre + radiusOffset, Colours.Red, StrokeWidth);
            if (radius != "")
                canvas.Ellipse(circleCentre, (8, 8), Colours.Red);
            DrawText(canvas, widthText, circleCentre + radiusOffset + (16 + WidthOf(widthText) / 2, 0), bold: true);
        }
        if (shape == "cylinder")
            DrawTextBesideLine(canvas, height, baseCentre - radiusOffset, top - radiusOffset);
        else if (height != "")
            PolyhedronFigure.DrawHeight(canvas, height, baseCentre.X - Radius, baseCentre.Y, top.Y);
        if (slant == "")
            return;
        canvas.Line(baseCentre + RightTouchPoint, top, Colours.Red, StrokeWidth);
        DrawTextBesideLine(canvas, slant, top, baseCentre + RightTouchPoint);
    }
}
