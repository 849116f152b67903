namespace Vantoq.App;

/// <summary>A figure on squared paper: its corners with their letters, and a name inside.</summary>
sealed record PaperShape(List<Vec> Corners, string Colour, List<string> Letters, string Name);
/// <summary>A point, or a thing that stands there, with a text.</summary>
sealed record PaperPoint(Vec At, string Text, string Thing);

/// <summary>Squared paper, perhaps with axes, and what lies on it. Both ranges are whole numbers.</summary>
sealed class PaperFigure(List<int> across, List<int> up, bool hasAxes, List<PaperShape> shapes, List<PaperPoint> points) : Figure
{
    const double Edge = 50, Numbers = 30;
    /// <summary>Graphs of functions, each written with x: "2*x^2-1".</summary>
    public IReadOnlyList<string> Curves { get; init; } = [];
    readonly double cell = Math.Clamp(800.0 / Math.Max(across[1] - across[0], up[1] - up[0]), 50, 100);

    public override Vec Size => ((across[1] - across[0]) * cell + 2 * Edge, (up[1] - up[0]) * cell + 2 * Edge);
    Vec At(Vec place) => (Edge + (place.X - across[0]) * cell, Edge + (up[1] - place.Y) * cell);

    public override void Draw(ICanvas canvas)
    {
        for (int x = across[0]; x <= across[1]; x++) canvas.Line(At((x, up[0])), At((x, up[1])), Colours.Line, 3);
        for (int y = up[0]; y <= up[1]; y++) canvas.Line(At((across[0], y)), At((across[1], y)), Colours.Line, 3);
        if (hasAxes) Axes(canvas);
        foreach (var curve in Curves) Draw(canvas, curve);
        foreach (var shape in shapes) Draw(canvas, shape);
        foreach (var (place, text, thing) in points)
        {
            if (thing != "") Thing(canvas, thing, At(place) - (cell * .45, cell * .45), (cell * .9, cell * .9));
            else canvas.Ellipse(At(place), (12, 12), Colours.Red);
            Write(canvas, text, At(place) + (28, -30), 46, Colours.Purple, bold: true);
        }
    }

    void Axes(ICanvas canvas)
    {
        Vec zero = (Math.Max(0, across[0]), Math.Max(0, up[0]));
        canvas.Line(At((across[0], zero.Y)), At((across[1], zero.Y)) + (Edge * .7, 0), Colours.Text, Line);
        canvas.Line(At((zero.X, up[0])), At((zero.X, up[1])) - (0, Edge * .7), Colours.Text, Line);
        for (int x = across[0]; x <= across[1]; x++) if (x != zero.X) Write(canvas, NumberText.Of(x), At((x, zero.Y)) + (0, Numbers), 32);
        for (int y = up[0]; y <= up[1]; y++) if (y != zero.Y) Write(canvas, NumberText.Of(y), At((zero.X, y)) - (Numbers, 0), 32);
        Write(canvas, "0", At(zero) + (-Numbers, Numbers), 32);
    }

    void Draw(ICanvas canvas, string curve)
    {
        const int Steps = 120;
        var places = Enumerable.Range(0, Steps + 1).Select(i => across[0] + (across[1] - across[0]) * i / (double)Steps)
            .Select(x => new Vec(x, ValueAt(curve, x))).ToList();
        canvas.Polygon([.. places.Where(place => place.Y >= up[0] && place.Y <= up[1]).Select(At)], "", Colours.Blue, 8, closed: false);
    }
    static double ValueAt(string curve, double x)
        => Arithmetic.TryWorkOut(curve.Replace("x", $"({NumberText.Of(Math.Round(x, 4))})"), out var y, withPowers: true)
            ? (double)y
            : throw new FormatException($"{curve} is no function of x");
    void Draw(ICanvas canvas, PaperShape shape)
    {
        var corners = shape.Corners.ConvertAll(At);
        var middle = corners.Aggregate((a, b) => a + b) * (1.0 / corners.Count);
        canvas.Polygon(corners, "#55" + shape.Colour[1..], shape.Colour, 7);
        foreach (var (corner, letter) in corners.Zip(shape.Letters))
            Write(canvas, letter, corner + (corner - middle) * (32 / (corner - middle).Length), 44, Colours.Text, bold: true);
        Write(canvas, shape.Name, middle, 52, Colours.Text, bold: true);
    }
}
