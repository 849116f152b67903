namespace Vantoq.Questions;

/// <summary>A line of a circle between two angles, or from its centre where only one is given.</summary>
readonly record struct CircleLine(double From, double? To, string Text, string Colour);

/// <summary>A circle with its centre, points on it, lines, and perhaps an arc or a sector in red. Angles count clockwise from the top.</summary>
sealed class CircleFigure(List<CircleLine> lines, List<(double At, string Text)> points, string centre, double[] arc, double[] sector)
    : Figure
{
    const double Radius = 230,
        Edge = 70,
        Dot = 11,
        Beside = 34;
    static readonly Vec Middle = (Radius + Edge, Radius + Edge),
        Radii = (Radius, Radius);

    public override Vec Size => Middle * 2;

    static Vec At(double angle, double distance = Radius)
    {
        var (sin, cos) = Math.SinCos(angle * Math.PI / 180);
        return Middle + (sin * distance, -cos * distance);
    }

    public override void Draw(ICanvas canvas)
    {
        canvas.Ellipse(Middle, Radii, Plain, Colours.Blue, 7);
        if (sector is [var start, var end])
            canvas.Slice(Middle, Radii, start, end - start, Colours.Red, Colours.Blue, 7);
        if (arc is [var from, var to])
            canvas.Arc(Middle, Radii, from, to - from, Colours.Red, 14);
        foreach (var line in lines)
            DrawLine(canvas, line);
        canvas.Ellipse(Middle, (Dot, Dot), Colours.Text);
        Write(canvas, centre, Middle + (Beside, Beside), colour: Colours.Purple, bold: true);
        foreach (var (at, text) in points)
        {
            canvas.Ellipse(At(at), (Dot, Dot), Colours.Text);
            Write(canvas, text, At(at, Radius + 1.2 * Beside), colour: Colours.Purple, bold: true);
        }
    }

    static void DrawLine(ICanvas canvas, CircleLine line)
    {
        Vec from = line.To is { } to ? At(to) : Middle,
            end = At(line.From);
        canvas.Line(from, end, line.Colour, 9);
        WriteBeside(canvas, line.Text, from, end);
    }
}
