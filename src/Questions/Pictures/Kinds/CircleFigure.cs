namespace Vantoq.Questions;

/// <summary>A line in a circle: between the points at two angles, or from the centre to a point if only the first angle is given.</summary>
readonly record struct CircleLine(double FromAngle, double? ToAngle, string Text, string Colour);

/// <summary>
/// A circle with its centre, named points, lines, and perhaps an arc or a sector in red. Angles are in degrees, clockwise from the top.
/// </summary>
sealed class CircleFigure(
    List<CircleLine> lines,
    List<(double PointAtAngle, string Text)> points,
    string centreName,
    double[] arcAngles,
    double[] sectorAngles
) : Figure
{
    const double Radius = 230,
        Margin = 70,
        DotRadius = 11,
        NameDistance = 34;
    static readonly Vec Centre = (Radius + Margin, Radius + Margin),
        CircleRadii = (Radius, Radius);

    public override Vec Size => Centre * 2;

    static Vec PointAtAngle(double angle, double distance = Radius)
    {
        var (sin, cos) = Math.SinCos(angle * Math.PI / 180);
        return Centre + (sin * distance, -cos * distance);
    }

    public override void Draw(ICanvas canvas)
    {
        canvas.Ellipse(Centre, CircleRadii, ShapeFill, Colours.Blue, 7);
        if (sectorAngles is [var start, var end])
            canvas.Slice(Centre, CircleRadii, start, end - start, Colours.Red, Colours.Blue, 7);
        if (arcAngles is [var from, var to])
            canvas.Arc(Centre, CircleRadii, from, to - from, Colours.Red, 14);
        foreach (var line in lines)
            DrawLine(canvas, line);
        canvas.Ellipse(Centre, (DotRadius, DotRadius), Colours.Text);
        DrawText(canvas, centreName, Centre + (NameDistance, NameDistance), colour: Colours.Purple, bold: true);
        foreach (var (angle, text) in points)
        {
            canvas.Ellipse(PointAtAngle(angle), (DotRadius, DotRadius), Colours.Text);
            DrawText(canvas, text, PointAtAngle(angle, Radius + 1.2 * NameDistance), colour: Colours.Purple, bold: true);
        }
    }

    static void DrawLine(ICanvas canvas, CircleLine line)
    {
        Vec lineStart = line.ToAngle is { } to ? PointAtAngle(to) : Centre,
            lineEnd = PointAtAngle(line.FromAngle);
        canvas.Line(lineStart, lineEnd, line.Colour, 9);
        DrawTextBesideLine(canvas, line.Text, lineStart, lineEnd);
    }
}
