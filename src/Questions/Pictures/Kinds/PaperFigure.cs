/*
 * Draws squared paper and then, in layers, axes with numbers, curves, shapes, letters and points.
 * At turns places on the paper, with y upwards, into places in the picture, with y downwards, and
 * everything drawn goes through it. One LabelPlacer is shared by all texts that stand beside
 * something. It is told of the curves, outlines and axes before it is asked for places, so the
 * order of the steps in Draw matters.
 */
namespace Vantoq.Questions;

/// <summary>A figure on squared paper: its corners with their letters, and a name inside.</summary>
sealed record PaperShape(List<Vec> Corners, string Colour, List<string> Letters, string Name);

/// <summary>A point, or a thing that stands there, with a text.</summary>
sealed record PaperPoint(Vec At, string Text, string Thing);

/// <summary>Squared paper, perhaps with axes, and what lies on it. Both ranges are whole numbers.</summary>
sealed class PaperFigure(List<int> across, List<int> up, bool hasAxes, List<PaperShape> shapes, List<PaperPoint> points) : Figure
{
    const double Tip = 35,
        Air = 12,
        NumberLetters = 44;

    /// <summary>Graphs of functions, each written with x: "2*x^2-1".</summary>
    public IReadOnlyList<string> Curves { get; init; } = [];

    /// <summary>The distance from the paper to the edge of the picture; wider where numbers stand outside the paper.</summary>
    readonly double edge = hasAxes && across[0] == 0 ? 80 : 50;
    /// <summary>
    /// The longer range aims at 800: 10 squares are 80 wide each. 20 squares would be 40 wide but
    /// are held at 50, so the paper grows to 1000.
    /// </summary>
    readonly double cell = Math.Clamp(800.0 / Math.Max(across[1] - across[0], up[1] - up[0]), 50, 100);

    public override Vec Size => ((across[1] - across[0]) * cell + 2 * edge, (up[1] - up[0]) * cell + 2 * edge);

    /// <summary>Shapes with names stand in reading order, as the buttons with their names do; where there are axes, numbers say the place.</summary>
    readonly bool fromRight = Language.IsArabic && !hasAxes && shapes.Exists(shape => shape.Name != "");

    /// <summary>
    /// With fromRight, x is measured from the right end of the range, which mirrors places but not
    /// texts.
    /// </summary>
    Vec At(Vec place) => (edge + (fromRight ? across[1] - place.X : place.X - across[0]) * cell, edge + (up[1] - place.Y) * cell);

    public override void Draw(ICanvas canvas)
    {
        for (int x = across[0]; x <= across[1]; x++)
            canvas.Line(At((x, up[0])), At((x, up[1])), Colours.Line, 3);
        for (int y = up[0]; y <= up[1]; y++)
            canvas.Line(At((across[0], y)), At((across[1], y)), Colours.Line, 3);
        var (placer, curves) = (new LabelPlacer(Size), Curves.Select(Course).ToList());
        // Must come before the first text is placed, or numbers and letters could be put on lines
        // that are drawn later.
        foreach (var line in curves.Concat(shapes.Select(Outline)))
            placer.TakeLine(line);
        if (hasAxes)
            DrawAxes(canvas, placer);
        foreach (var curve in curves)
            canvas.Polygon(curve, "", Colours.Blue, 8, closed: false);
        // The colour has to be a code with one sign in front, not a name: "#0779AC" is filled with
        // "#550779AC".
        foreach (var shape in shapes)
            canvas.Polygon(shape.Corners.ConvertAll(At), "#55" + shape.Colour[1..], shape.Colour, 7);
        // A loop of its own, so that no shape's fill covers the letters of another.
        foreach (var shape in shapes)
            Letter(canvas, shape, placer);
        foreach (var point in points)
            Draw(canvas, point, placer);
    }

    /// <summary>
    /// Where the axes cross: at 0 if the range holds it, or at the beginning of a range that starts
    /// above 0. From 3 to 8 it is 3.
    /// </summary>
    Vec Zero => (Math.Max(0, across[0]), Math.Max(0, up[0]));

    void DrawAxes(ICanvas canvas, LabelPlacer placer)
    {
        (Vec From, Vec To)[] axes =
        [
            (At((across[0], Zero.Y)), At((across[1], Zero.Y)) + (Tip, 0)),
            (At((Zero.X, up[0])), At((Zero.X, up[1])) - (0, Tip)),
        ];
        foreach (var (from, to) in axes)
        {
            canvas.Line(from, to, Colours.Text, Line);
            placer.TakeLine([from, to]);
        }
        Vec SizeOf(int number) => LabelPlacer.SizeOf(canvas.Measure(NumberText.Of(number), NumberLetters).X + Air, NumberLetters);
        // The wider of the two end numbers sets the step for both axes. If it needs 90 and a
        // square is 50, the step is 2.
        var numbers = Numbers(step: (int)Math.Ceiling(across.Max(x => SizeOf(x).X) / cell));
        // Numbers whose preferred place is free come first. The sort checks all of them before the
        // loop places one.
        foreach (var (number, at, towards) in numbers.OrderByDescending(one => placer.IsFree(one.At, Air, SizeOf(one.Number), one.Towards)))
        {
            var size = SizeOf(number);
            // A thing fills .9 of a square around its point, so a number there has to start .45 of
            // a square away.
            var middle = placer.Beside(at, IsCovered(at) ? cell * .45 : Air, size, towards);
            // Hides the lines of the paper behind the number.
            canvas.Rectangle(middle - size * .5, size, Colours.Card);
            Write(canvas, NumberText.Of(number), middle, NumberLetters);
        }
    }

    /// <summary>
    /// Exact comparison works because both places come from At with the same whole coordinates.
    /// </summary>
    bool IsCovered(Vec at) => points.Exists(point => point.Thing != "" && At(point.At) == at);

    /// <summary>The numbers at the axes: below one and on the left of the other. Where there is no room, only some of them are written.</summary>
    IEnumerable<(int Number, Vec At, Vec Towards)> Numbers(int step)
    {
        // The crossing gets one number for both axes, so the loops below leave it out.
        yield return (0, At(Zero), (-1, 1));
        for (int x = across[0]; x <= across[1]; x++)
            if (x != Zero.X && x % step == 0)
                yield return (x, At((x, Zero.Y)), (0, 1));
        for (int y = up[0]; y <= up[1]; y++)
            if (y != Zero.Y && y % step == 0)
                yield return (y, At((Zero.X, y)), (-1, 0));
    }

    void Draw(ICanvas canvas, PaperPoint point, LabelPlacer placer)
    {
        const double dot = 12;
        var at = At(point.At);
        if (point.Thing != "")
            Thing(canvas, point.Thing, at - (cell * .45, cell * .45), (cell * .9, cell * .9));
        else
            canvas.Ellipse(at, (dot, dot), Colours.Red);
        Beside(canvas, point.Text, at, point.Thing != "" ? cell * .3 : dot, 46, Colours.Purple, (1, -1), placer);
    }

    void Letter(ICanvas canvas, PaperShape shape, LabelPlacer placer)
    {
        var middle = Middle(shape);
        // Each letter is pushed away from the middle, so it lands outside its corner. Zip stops at
        // the shorter list: corners without a letter stay bare.
        foreach (var (corner, letter) in shape.Corners.Select(At).Zip(shape.Letters))
            Beside(canvas, letter, corner, 12, 44, Colours.Text, corner - middle, placer);
        Write(canvas, shape.Name, middle, 52, Colours.Text, bold: true);
    }

    static void Beside(ICanvas canvas, string text, Vec at, double away, double letters, string colour, Vec towards, LabelPlacer placer)
    {
        if (text != "")
            Write(
                canvas,
                text,
                placer.Beside(at, away, LabelPlacer.SizeOf(canvas.Measure(text, letters, bold: true).X, letters), towards),
                letters,
                colour,
                bold: true
            );
    }

    /// <summary>
    /// Samples the curve at 121 places and drops those above or below the paper. For x^2 from -5 to
    /// 5 with y up to 9, the places from -3 to 3 remain.
    /// </summary>
    List<Vec> Course(string curve)
    {
        const int Steps = 120;
        var places = Enumerable
            .Range(0, Steps + 1)
            .Select(i => across[0] + (across[1] - across[0]) * i / (double)Steps)
            .Select(x => new Vec(x, ValueAt(curve, x)));
        return [.. places.Where(place => place.Y >= up[0] && place.Y <= up[1]).Select(At)];
    }

    /// <summary>
    /// The brackets keep a negative x together under a power: for -3, "2*x^2-1" becomes
    /// "2*(-3)^2-1", which is 17. Every letter x is replaced, so a curve can't hold one in another
    /// meaning.
    /// </summary>
    static double ValueAt(string curve, double x) =>
        Arithmetic.TryEvaluateNumber(curve.Replace("x", $"({NumberText.Of(Math.Round(x, 4))})"), out var y, withPowers: true)
            ? (double)y
            : throw new FormatException($"{curve} is no function of x");

    /// <summary>
    /// Repeats the first corner, so that the closing side is taken too.
    /// </summary>
    List<Vec> Outline(PaperShape shape) => [.. shape.Corners.Append(shape.Corners[0]).Select(At)];

    /// <summary>
    /// The mean of the corners in the picture's coordinates, so it can be used with results of At
    /// directly.
    /// </summary>
    Vec Middle(PaperShape shape) => shape.Corners.Select(At).Aggregate((a, b) => a + b) * (1.0 / shape.Corners.Count);
}
