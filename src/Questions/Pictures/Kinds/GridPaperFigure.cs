namespace Vantoq.Questions;

/// <summary>A polygon on squared paper, with names at its corners and a name inside.</summary>
sealed record PaperShape(List<Vec> Corners, string Colour, List<string> CornerNames, string Name);

/// <summary>A point on squared paper with a text. If a thing is given, it is drawn in place of the dot.</summary>
sealed record PaperPoint(Vec Position, string Text, string Thing);

/// <summary>Squared paper, perhaps with axes, with shapes and points on it. Each range holds two whole numbers: its beginning and its end.</summary>
sealed class GridPaperFigure(List<int> rangeX, List<int> rangeY, bool hasAxes, List<PaperShape> shapes, List<PaperPoint> points) : Figure
{
    const double AxisOverhang = 35,
        NumberPadding = 12,
        NumberFontSize = 44;

    /// <summary>The functions whose graphs are drawn, such as "2*x^2-1".</summary>
    public IReadOnlyList<string> Curves { get; init; } = [];

    /// <summary>
    /// The distance from the paper to the edge of the picture. It is larger if x begins at 0, because
    /// the numbers of the y axis then stand outside the paper.
    /// </summary>
    readonly double margin = hasAxes && rangeX[0] == 0 ? 80 : 50;
    readonly double cellSize = Math.Clamp(800.0 / Math.Max(rangeX[1] - rangeX[0], rangeY[1] - rangeY[0]), 50, 100);

    public override Vec Size => ((rangeX[1] - rangeX[0]) * cellSize + 2 * margin, (rangeY[1] - rangeY[0]) * cellSize + 2 * margin);

    /// <summary>
    /// Whether x runs from right to left. In Arabic, shapes with names stand in that
    /// order, like the buttons with these names. Paper with axes is never mirrored.
    /// </summary>
    readonly bool isMirrored = Language.IsArabic && !hasAxes && shapes.Exists(shape => shape.Name != "");

    Vec ToCanvas(Vec point) =>
        (margin + (isMirrored ? rangeX[1] - point.X : point.X - rangeX[0]) * cellSize, margin + (rangeY[1] - point.Y) * cellSize);

    public override void Draw(ICanvas canvas)
    {
        for (int x = rangeX[0]; x <= rangeX[1]; x++)
            canvas.Line(ToCanvas((x, rangeY[0])), ToCanvas((x, rangeY[1])), Colours.Outline, 3);
        for (int y = rangeY[0]; y <= rangeY[1]; y++)
            canvas.Line(ToCanvas((rangeX[0], y)), ToCanvas((rangeX[1], y)), Colours.Outline, 3);
        var (placer, curves) = (new LabelPlacer(Size), Curves.Select(PointsOfCurve).ToList());
        foreach (var obstacle in curves.Concat(shapes.Select(OutlineOf)))
            placer.OccupyLine(obstacle);
        if (hasAxes)
            DrawAxes(canvas, placer);
        foreach (var curve in curves)
            canvas.Polygon(curve, "", Colours.Blue, 8, isClosed: false);
        foreach (var shape in shapes)
            canvas.Polygon(shape.Corners.ConvertAll(ToCanvas), "#55" + shape.Colour[1..], shape.Colour, 7);
        foreach (var shape in shapes)
            DrawShapeTexts(canvas, shape, placer);
        foreach (var point in points)
            DrawPoint(canvas, point, placer);
    }

    Vec Origin => (Math.Max(0, rangeX[0]), Math.Max(0, rangeY[0]));

    void DrawAxes(ICanvas canvas, LabelPlacer placer)
    {
        (Vec From, Vec To)[] axes =
        [
            (ToCanvas((rangeX[0], Origin.Y)), ToCanvas((rangeX[1], Origin.Y)) + (AxisOverhang, 0)),
            (ToCanvas((Origin.X, rangeY[0])), ToCanvas((Origin.X, rangeY[1])) - (0, AxisOverhang)),
        ];
        foreach (var (from, to) in axes)
        {
            canvas.Line(from, to, Colours.Text, StrokeWidth);
            placer.OccupyLine([from, to]);
        }
        Vec SizeOf(int number) =>
            LabelPlacer.LetterSizeOf(canvas.MeasureText(NumberText.Format(number), NumberFontSize).X + NumberPadding, NumberFontSize);
        var numbers = ListAxisNumbers(step: (int)Math.Ceiling(rangeX.Max(x => SizeOf(x).X) / cellSize));
        // numbers whose usual position is free are placed first, so that no other number takes that position
        foreach (
            var (number, position, direction) in numbers.OrderByDescending(candidate =>
                placer.IsFree(candidate.Position, NumberPadding, SizeOf(candidate.Number), candidate.Direction)
            )
        )
        {
            var size = SizeOf(number);
            var centre = placer.PlaceBeside(position, IsUnderThing(position) ? cellSize * .45 : NumberPadding, size, direction);
            canvas.Rectangle(centre - size * .5, size, Colours.CardBackground);
            DrawText(canvas, NumberText.Format(number), centre, NumberFontSize);
        }
    }

    bool IsUnderThing(Vec position) => points.Exists(point => point.Thing != "" && ToCanvas(point.Position) == position);

    /// <summary>The numbers at the axes: below the x axis and on the left of the y axis. Only multiples of the step are written.</summary>
    IEnumerable<(int Number, Vec Position, Vec Direction)> ListAxisNumbers(int step)
    {
        yield return (0, ToCanvas(Origin), (-1, 1));
        for (int x = rangeX[0]; x <= rangeX[1]; x++)
            if (x != Origin.X && x % step == 0)
                yield return (x, ToCanvas((x, Origin.Y)), (0, 1));
        for (int y = rangeY[0]; y <= rangeY[1]; y++)
            if (y != Origin.Y && y % step == 0)
                yield return (y, ToCanvas((Origin.X, y)), (-1, 0));
    }

    void DrawPoint(ICanvas canvas, PaperPoint point, LabelPlacer placer)
    {
        const double dotRadius = 12;
        var position = ToCanvas(point.Position);
        if (point.Thing != "")
            DrawIllustration(canvas, point.Thing, position - (cellSize * .45, cellSize * .45), (cellSize * .9, cellSize * .9));
        else
            canvas.Ellipse(position, (dotRadius, dotRadius), Colours.Red);
        DrawTextNear(canvas, point.Text, position, point.Thing != "" ? cellSize * .3 : dotRadius, 46, Colours.Purple, (1, -1), placer);
    }

    void DrawShapeTexts(ICanvas canvas, PaperShape shape, LabelPlacer placer)
    {
        var centre = CentreOf(shape);
        foreach (var (corner, name) in shape.Corners.Select(ToCanvas).Zip(shape.CornerNames))
            DrawTextNear(canvas, name, corner, 12, 44, Colours.Text, corner - centre, placer);
        DrawText(canvas, shape.Name, centre, 52, Colours.Text, bold: true);
    }

    static void DrawTextNear(
        ICanvas canvas,
        string text,
        Vec position,
        double distance,
        double fontSize,
        string colour,
        Vec direction,
        LabelPlacer placer
    )
    {
        if (text != "")
            DrawText(
                canvas,
                text,
                placer.PlaceBeside(
                    position,
                    distance,
                    LabelPlacer.LetterSizeOf(canvas.MeasureText(text, fontSize, isBold: true).X, fontSize),
                    direction
                ),
                fontSize,
                colour,
                bold: true
            );
    }

    List<Vec> PointsOfCurve(string curve)
    {
        const int stepCount = 120;
        var points = Enumerable
            .Range(0, stepCount + 1)
            .Select(i => rangeX[0] + (rangeX[1] - rangeX[0]) * i / (double)stepCount)
            .Select(x => new Vec(x, ValueAt(curve, x)));
        return [.. points.Where(point => point.Y >= rangeY[0] && point.Y <= rangeY[1]).Select(ToCanvas)];
    }

    static double ValueAt(string curve, double x) =>
        Arithmetic.TryEvaluateNumber(curve.Replace("x", $"({NumberText.Format(Math.Round(x, 4))})"), out var y, allowPowers: true)
            ? (double)y
            : throw new FormatException($"{curve} is no function of x");

    List<Vec> OutlineOf(PaperShape shape) => [.. shape.Corners.Append(shape.Corners[0]).Select(ToCanvas)];

    Vec CentreOf(PaperShape shape) => shape.Corners.Select(ToCanvas).Aggregate((a, b) => a + b) * (1.0 / shape.Corners.Count);
}
