/*
 * Draws squared paper and sets graphs, figures and points on it. At maps places on the paper to
 * the canvas, turning y round, and Size uses the same cell and Edge. Draw works from the grid
 * upwards, then makes one FreePlaces that the texts share: axis numbers and outlines are entered
 * before the letters of figures and points look for room, so this order decides what a text can
 * avoid. The lists across and up hold the lowest value, then the highest.
 */
namespace Vantoq.App;

/// <summary>A figure on squared paper: its corners with their letters, and a name inside.</summary>
sealed record PaperShape(List<Vec> Corners, string Colour, List<string> Letters, string Name);
/// <summary>A point, or a thing that stands there, with a text.</summary>
sealed record PaperPoint(Vec At, string Text, string Thing);

/// <summary>Squared paper, perhaps with axes, and what lies on it. Both ranges are whole numbers.</summary>
sealed class PaperFigure(List<int> across, List<int> up, bool hasAxes, List<PaperShape> shapes, List<PaperPoint> points) : Figure
{
    const double Edge = 50;
    /// <summary>Graphs of functions, each written with x: "2*x^2-1".</summary>
    public IReadOnlyList<string> Curves { get; init; } = [];
    /// <summary>
    /// The longer range decides: 10 squares give 80 each. Beyond 16 a square stays at 50 and the
    /// paper grows instead. If neither range has any extent, the division gives infinity, which is
    /// cut to 100.
    /// </summary>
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
        var places = new FreePlaces(Size);
        if (hasAxes) Numbers(canvas, places);
        foreach (var shape in shapes) places.TakeLine([.. shape.Corners.Append(shape.Corners[0]).Select(At)]);
        foreach (var shape in shapes) Letter(canvas, shape, places);
        foreach (var point in points) Draw(canvas, point, places);
    }

    /// <summary>
    /// A range that begins at 3 has its axis there, as 0 would lie off the paper.
    /// </summary>
    Vec Zero => (Math.Max(0, across[0]), Math.Max(0, up[0]));

    void Axes(ICanvas canvas)
    {
        canvas.Line(At((across[0], Zero.Y)), At((across[1], Zero.Y)) + (Edge * .7, 0), Colours.Text, Line);
        canvas.Line(At((Zero.X, up[0])), At((Zero.X, up[1])) - (0, Edge * .7), Colours.Text, Line);
    }

    void Numbers(ICanvas canvas, FreePlaces places)
    {
        const double away = 28;
        var letters = Math.Min(32, cell * .54);
        // The crossing is left out of both loops, which would otherwise each write a number there.
        for (int x = across[0]; x <= across[1]; x++) if (x != Zero.X) Number(x, At((x, Zero.Y)) + (0, away));
        for (int y = up[0]; y <= up[1]; y++) if (y != Zero.Y) Number(y, At((Zero.X, y)) - (away, 0));
        Number(0, At(Zero) + (-away * .6, away));

        void Number(int value, Vec at)
        {
            var text = NumberText.Of(value);
            var size = FreePlaces.SizeOf(Measure(canvas, text, letters).X, letters);
            // The ground comes before the number, which it would otherwise cover; Take then enters
            // the same size for the texts that follow.
            canvas.Rectangle(at - size * .5, size, "#A0FFFFFF");
            Write(canvas, text, at, letters);
            places.Take(at, size);
        }
    }

    void Draw(ICanvas canvas, PaperPoint point, FreePlaces places)
    {
        const double dot = 12;
        var at = At(point.At);
        if (point.Thing != "") Thing(canvas, point.Thing, at - (cell * .45, cell * .45), (cell * .9, cell * .9));
        else canvas.Ellipse(at, (dot, dot), Colours.Red);
        Beside(canvas, point.Text, at, point.Thing != "" ? cell * .3 : dot, 46, Colours.Purple, (1, -1), places);
    }

    void Letter(ICanvas canvas, PaperShape shape, FreePlaces places)
    {
        var middle = Middle(shape);
        // Zip stops at the shorter list, so corners without a letter are passed over. Letters are
        // sent away from the middle, to stand outside the figure.
        foreach (var (corner, letter) in shape.Corners.Select(At).Zip(shape.Letters)) Beside(canvas, letter, corner, 12, 44, Colours.Text, corner - middle, places);
        Write(canvas, shape.Name, middle, 52, Colours.Text, bold: true);
    }
    static void Beside(ICanvas canvas, string text, Vec at, double away, double letters, string colour, Vec towards, FreePlaces places)
    {
        if (text != "") Write(canvas, text, places.Beside(at, away, FreePlaces.SizeOf(Measure(canvas, text, letters, bold: true).X, letters), towards), letters, colour, bold: true);
    }

    void Draw(ICanvas canvas, string curve)
    {
        const int Steps = 120;
        // These are 121 places, both ends included: from -5 to 5 they lie a twelfth apart.
        var places = Enumerable.Range(0, Steps + 1).Select(i => across[0] + (across[1] - across[0]) * i / (double)Steps)
            .Select(x => new Vec(x, ValueAt(curve, x))).ToList();
        canvas.Polygon([.. places.Where(place => place.Y >= up[0] && place.Y <= up[1]).Select(At)], "", Colours.Blue, 8, closed: false);
    }
    /// <summary>
    /// The brackets hold a negative x together: at -3, "2*x^2-1" is worked out as 2*(-3)^2-1, which
    /// is 17. A curve needs a value at each place tried, or the drawing ends with a
    /// FormatException.
    /// </summary>
    static double ValueAt(string curve, double x)
        => Arithmetic.TryWorkOut(curve.Replace("x", $"({NumberText.Of(Math.Round(x, 4))})"), out var y, withPowers: true)
            ? (double)y
            : throw new FormatException($"{curve} is no function of x");
    void Draw(ICanvas canvas, PaperShape shape) => canvas.Polygon(shape.Corners.ConvertAll(At), "#55" + shape.Colour[1..], shape.Colour, 7);
    Vec Middle(PaperShape shape) => shape.Corners.Select(At).Aggregate((a, b) => a + b) * (1.0 / shape.Corners.Count);
}
