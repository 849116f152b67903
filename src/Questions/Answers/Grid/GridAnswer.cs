namespace Vantoq.Questions;

/// <summary>The base of answers that the pupil draws by tapping points on squared paper.</summary>
public abstract class GridAnswer : DrawnAnswer
{
    protected const string PupilsDrawingName = "student",
        SolutionDrawingName = "correct";
    protected List<Vec> points = [];

    protected static SquaredPaper Paper => Screen.SquaredPaper!;

    /// <summary>The largest number of points that the pupil can draw. If it is 2, a third tap removes both points.</summary>
    protected abstract int MaxPoints { get; }

    /// <summary>Draws the figure that the points define, such as a line or a circle.</summary>
    protected abstract void DrawFigure(string drawingName, IReadOnlyList<Vec> points, Pen pen);

    protected override bool RightAnswerReplacesPupils => true;
    public override bool IsComplete => points.Count == MaxPoints;

    public override string getNoAnswerString() => "No Answer";

    protected override void BuildWidget()
    {
        (points, Paper.Owner.Active) = ([], true);
        Redraw();
    }

    protected override string Answer
    {
        get => string.Join('!', points.Select(GridGeometry.Format));
        set
        {
            points = ParsePoints(value);
            Redraw();
        }
    }

    protected virtual List<Vec> ParsePoints(string text) => GridGeometry.ParsePoints(text);

    public override void clickEvent(ChartTap args)
    {
        if (IsMarked)
            return;
        if (MaxPoints == 2 && args.DragStart is { } dragStart)
            points = SquaredPaper.PointsOfDrag(dragStart, args, points);
        else
            HandleTap(SquaredPaper.PointOf(args), isOnDrawnPoint: args.Category == SquaredPaper.TappedCategory);
        Redraw();
    }

    protected virtual void HandleTap(Vec point, bool isOnDrawnPoint)
    {
        if (points.Count == MaxPoints || points.Contains(point))
            points.Clear();
        else
            points.Add(point);
    }

    void Redraw()
    {
        Paper.Clear(PupilsDrawingName, SolutionDrawingName);
        Paper.ShowDots();
        Paper.AddPoints(SquaredPaper.TappedCategory, points);
        DrawFigure(PupilsDrawingName, points, Pen.Unmarked);
    }

    protected override void ShowMarked(string correctAnswer, bool isRight)
    {
        Paper.Clear(PupilsDrawingName, SolutionDrawingName);
        var correctPoints = isRight ? points : ParsePoints(correctAnswer);
        if (!isRight)
        {
            Paper.AddPoints(SquaredPaper.WrongCategory, points.Except(correctPoints));
            DrawFigure(PupilsDrawingName, points, Pen.Wrong);
        }
        Paper.AddPoints(SquaredPaper.RightCategory, correctPoints);
        DrawFigure(SolutionDrawingName, correctPoints, Pen.Right);
    }
}

/// <summary>The pupil marks a single point (answer method 4).</summary>
public sealed class ChartPoints : GridAnswer
{
    protected override int MaxPoints => 1;

    protected override void DrawFigure(string drawingName, IReadOnlyList<Vec> points, Pen pen) { }

    protected override void HandleTap(Vec point, bool isOnDrawnPoint) => points = [point];

    protected override bool IsRight(string answer, string correctAnswer) => answer == correctAnswer;
}

/// <summary>The pupil draws a line by tapping any two of its points (answer method 25).</summary>
public sealed class DrawLineUsingPointsOnGraph : GridAnswer
{
    protected override string InstructionTerm => "HowToDrawLine";
    protected override int MaxPoints => 2;

    protected override void BuildWidget()
    {
        Paper.SetRange(-2, 8);
        base.BuildWidget();
    }

    protected override void DrawFigure(string drawingName, IReadOnlyList<Vec> points, Pen pen)
    {
        if (points.Count == 2)
            Paper.DrawLine(drawingName, pen, points[0], points[1]);
    }

    protected override bool IsRight(string answer, string correctAnswer) =>
        GridGeometry.IsSameLine(GridGeometry.ParsePoints(answer), GridGeometry.ParsePoints(correctAnswer));
}

/// <summary>The pupil draws a circle by tapping its centre and a point on it (answer method 9). The answer is "x,y,radius".</summary>
public sealed class drawShapeAnswerMethod : GridAnswer
{
    const string NoRadius = "no radius";

    protected override string InstructionTerm => "HowToDrawCircle";
    protected override int MaxPoints => 2;
    protected override string CorrectAnswer => $"{Question.solution1},{Question.solution2},{Question.solution3}";
    protected override string Answer
    {
        get =>
            points.Count == 0
                ? ""
                : $"{GridGeometry.Format(points[0])},{(points.Count == 2 ? NumberText.Format(Math.Round(RadiusOf(points), 2)) : NoRadius)}";
        set => base.Answer = value;
    }

    /// <summary>The answer, and the point on the circle that the pupil tapped. The radius alone doesn't tell which point it was.</summary>
    protected override string RestorableAnswer => points.Count == 2 ? $"{Answer}!{GridGeometry.Format(points[1])}" : Answer;

    static double RadiusOf(IReadOnlyList<Vec> circlePoints) => (circlePoints[1] - circlePoints[0]).Length;

    /// <summary>
    /// Reads an answer such as "3,4,2", a circle with the centre (3, 4) and the radius 2. Returns the centre and a point on the circle, or only the
    /// centre if the radius is missing.
    /// </summary>
    protected override List<Vec> ParsePoints(string text)
    {
        if (GridGeometry.ParsePoints(text) is not [var centre])
            return GridGeometry.ParsePoints(text);
        return NumberText.ParseOrNull(text.Split(',').Last()) is { } radius ? [centre, centre + (radius, 0)] : [centre];
    }

    protected override void DrawFigure(string drawingName, IReadOnlyList<Vec> points, Pen pen)
    {
        if (points.Count == 2)
            Paper.DrawCircle(drawingName, pen, points[0], RadiusOf(points));
    }

    protected override bool IsRight(string answer, string correctAnswer) => answer == correctAnswer;
}

/// <summary>
/// The pupil draws a polygon by tapping its corners in turn (answer method 13). A tap on a drawn point removes all points, unless it closes the
/// finished polygon.
/// </summary>
public sealed class drawwithShiftingShape : GridAnswer
{
    int minCoordinate,
        maxCoordinate,
        cornerCount;

    public override void ReadSettings(Question question)
    {
        var properties =
            question.propertiesHolder.GetValueOrDefault(AnswerMethods.MoveShape) as DrawwithShiftingShapeAnswerProperties
            ?? new("left", 0, 11);
        var isCentred = properties.axisPos.Equals("center", StringComparison.OrdinalIgnoreCase);
        minCoordinate = properties.startAxisPoint;
        // endAxisPoint is how many numbers an axis has, not the last number. On centred axes, it doesn't count the 0 in the middle.
        maxCoordinate = properties.startAxisPoint + properties.endAxisPoint - (isCentred ? 0 : 1);
        cornerCount = (int)properties.shapeType + 3;
    }

    protected override void BuildWidget()
    {
        Paper.SetRange(minCoordinate, maxCoordinate);
        base.BuildWidget();
    }

    protected override string InstructionTerm => "HowToDrawFigure";

    public override string getNoAnswerString() => "";

    protected override string CorrectAnswer => string.Join('!', Question.answerValue);
    protected override string Answer
    {
        get => string.Concat(points.Select(point => GridGeometry.Format(point) + ","));
        set => base.Answer = value;
    }

    protected override bool IsRight(string answer, string correctAnswer) =>
        GridGeometry.IsSamePolygon(GridGeometry.ParsePoints(answer), GridGeometry.ParsePoints(correctAnswer));

    protected override int MaxPoints => int.MaxValue;
    public override bool IsComplete => GridGeometry.CornersOf(points).Count >= cornerCount;

    protected override void HandleTap(Vec point, bool isOnDrawnPoint)
    {
        if (!isOnDrawnPoint)
            points.Add(point);
        // A tap on a drawn point removes all points. The first corner of a finished figure is an exception, because many pupils tap it again to close
        // the figure.
        else if (GridGeometry.CornersOf(points).Count != cornerCount || point != points[0])
            points.Clear();
    }

    protected override void DrawFigure(string drawingName, IReadOnlyList<Vec> points, Pen pen) =>
        Paper.DrawPath(drawingName, pen, GridGeometry.CornersOf(points).Count < cornerCount ? points : points.Append(points[0]));
}
