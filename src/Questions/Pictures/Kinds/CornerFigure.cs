namespace Vantoq.Questions;

/// <summary>A rectangle without one of its corners, with a text at each of the six sides: clockwise, beginning at the top.</summary>
sealed class CornerFigure(List<string> sides) : Figure
{
    const double Longest = 420,
        Height = 84;
    readonly Vec body = Body(Whole(sides[0], sides[2], sides[4]), Whole(sides[3], sides[1], sides[5]));

    /// <summary>How wide the upper part is, and how high the lower one.</summary>
    double Arm => Share(sides[0], sides[2], sides[4]) * body.X;
    double Foot => Share(sides[3], sides[1], sides[5]) * body.Y;

    /// <summary>Beside the figure, for the texts of its left and right sides.</summary>
    double Margin => 50 + Math.Max(WidthOf(sides[3]), WidthOf(sides[5]));

    public override Vec Size => body + (2 * Margin, 2 * Height);

    public override void Draw(ICanvas canvas)
    {
        Vec corner = (Margin, Height);
        var ((wide, high), arm, foot) = (body, Arm, Foot);
        Vec[] points = [(0, 0), (arm, 0), (arm, high - foot), (wide, high - foot), (wide, high), (0, high)];
        canvas.Polygon([.. points.Select(point => corner + point)], Plain, Colours.Blue, 7);
        Vec step = ((arm + wide) / 2, high - foot - Height / 2);
        if (sides[1] != "" && high - foot < 2 * Height) // two texts have no room in the missing corner
            step = (Math.Min(step.X, wide - 24 - WidthOf(sides[2]) / 2), step.Y + Height);
        Vec[] places =
        [
            (arm / 2, -Height / 2),
            (arm + 20 + WidthOf(sides[1]) / 2, Math.Min(60, (high - foot) / 2)),
            step,
            (wide + Margin / 2, high - foot / 2),
            (wide / 2, high + Height / 2),
            (-Margin / 2, high / 2),
        ];
        for (int i = 0; i < places.Length; i++)
            Write(canvas, sides[i], corner + places[i], bold: true);
    }

    /// <summary>One side's share in the longest, as far as the texts tell two of the three, and not so small that it can't be read.</summary>
    static double Share(string one, string other, string both)
    {
        var all = Whole(one, other, both);
        return (LengthIn(one) ?? all - LengthIn(other)) / all is { } share ? Math.Clamp(share, .25, .75) : .36;
    }

    static double? Whole(string one, string other, string both) => LengthIn(both) ?? LengthIn(one) + LengthIn(other);

    /// <summary>The width and height of the whole figure: a square if the texts don't say them.</summary>
    static Vec Body(double? wide, double? high)
    {
        const double least = .45;
        return wide / high is { } ratio
            ? new Vec(Math.Clamp(ratio, least, 1), Math.Clamp(1 / ratio, least, 1)) * Longest
            : (Longest, Longest);
    }
}
