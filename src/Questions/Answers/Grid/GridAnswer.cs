namespace Vantoq.Questions;

/// <summary>The pupil answers by tapping points on the exercise's squared paper.</summary>
public abstract class GridAnswer : DrawnAnswer
{
    protected const string Pupils = "student",
        Solution = "correct";
    protected List<Vec> points = [];

    protected static SquaredPaper Paper => Screen.Paper!;

    /// <summary>How many points the drawing has; a tap more starts it anew.</summary>
    protected abstract int MostPoints { get; }

    /// <summary>Draws what the points make.</summary>
    protected abstract void Draw(string name, IReadOnlyList<Vec> points, Pen pen);

    protected override bool SharesItsPlace => true;
    public override bool IsComplete => points.Count == MostPoints;

    public override string getNoAnswerString() => "No Answer";

    protected override void Build()
    {
        (points, Paper.Object.Active) = ([], true);
        Redraw();
    }

    protected override string Answer
    {
        get => string.Join('!', points.Select(GridGeometry.Text));
        set
        {
            points = Read(value);
            Redraw();
        }
    }

    protected virtual List<Vec> Read(string text) => GridGeometry.Points(text);

    public override void clickEvent(ChartClick args)
    {
        if (IsMarked)
            return;
        if (MostPoints == 2 && args.From is { } first)
            points = SquaredPaper.Pair(first, args, points);
        else
            Tap(SquaredPaper.PointOf(args), isOnDrawing: args.Category == SquaredPaper.Tapped);
        Redraw();
    }

    protected virtual void Tap(Vec point, bool isOnDrawing)
    {
        if (points.Count == MostPoints || points.Contains(point))
            points.Clear();
        else
            points.Add(point);
    }

    void Redraw()
    {
        Paper.Clear(Pupils, Solution);
        Paper.ShowDots();
        Paper.Mark(SquaredPaper.Tapped, points);
        Draw(Pupils, points, Pen.Pupils);
    }

    protected override void ShowMarked(string correct, bool isRight)
    {
        Paper.Clear(Pupils, Solution);
        var right = isRight ? points : Read(correct);
        if (!isRight)
        {
            Paper.Mark(SquaredPaper.Wrong, points.Except(right));
            Draw(Pupils, points, Pen.Wrong);
        }
        Paper.Mark(SquaredPaper.Right, right);
        Draw(Solution, right, Pen.Right);
    }
}

/// <summary>One point (method 4).</summary>
public sealed class ChartPoints : GridAnswer
{
    protected override int MostPoints => 1;

    protected override void Draw(string name, IReadOnlyList<Vec> points, Pen pen) { }

    protected override void Tap(Vec point, bool isOnDrawing) => points = [point];

    protected override bool IsRight(string answer, string correct) => answer == correct;
}

/// <summary>A line through two points (method 25). Any two of its points will do.</summary>
public sealed class DrawLineUsingPointsOnGraph : GridAnswer
{
    protected override string HowTo => "HowToDrawLine";
    protected override int MostPoints => 2;

    protected override void Build()
    {
        Paper.Show(-2, 8);
        base.Build();
    }

    protected override void Draw(string name, IReadOnlyList<Vec> points, Pen pen)
    {
        if (points.Count == 2)
            Paper.Line(name, pen, points[0], points[1]);
    }

    protected override bool IsRight(string answer, string correct) =>
        GridGeometry.IsLine(GridGeometry.Points(answer), GridGeometry.Points(correct));
}

/// <summary>A circle: its centre, and a point on it (method 9). The answer names the centre and the radius.</summary>
public sealed class drawShapeAnswerMethod : GridAnswer
{
    const string NoRadius = "no radius";

    protected override string HowTo => "HowToDrawCircle";
    protected override int MostPoints => 2;
    protected override string Correct => $"{Question.solution1},{Question.solution2},{Question.solution3}";
    protected override string Answer
    {
        get =>
            points.Count == 0
                ? ""
                : $"{GridGeometry.Text(points[0])},{(points.Count == 2 ? NumberText.Of(Math.Round(Radius(points), 2)) : NoRadius)}";
        set => base.Answer = value;
    }

    /// <summary>Also keeps which point of the circle was tapped, which can't be told from the radius.</summary>
    protected override string Drawing => points.Count == 2 ? $"{Answer}!{GridGeometry.Text(points[1])}" : Answer;

    static double Radius(IReadOnlyList<Vec> circle) => (circle[1] - circle[0]).Length;

    /// <summary>The centre and a point on the circle, as they would be tapped.</summary>
    protected override List<Vec> Read(string text)
    {
        if (GridGeometry.Points(text) is not [var centre])
            return GridGeometry.Points(text);
        return NumberText.Read(text.Split(',').Last()) is { } radius ? [centre, centre + (radius, 0)] : [centre];
    }

    protected override void Draw(string name, IReadOnlyList<Vec> points, Pen pen)
    {
        if (points.Count == 2)
            Paper.Circle(name, pen, points[0], Radius(points));
    }

    protected override bool IsRight(string answer, string correct) => answer == correct;
}

/// <summary>The corners of a figure, one after the other (method 13). A tap on what is drawn starts anew.</summary>
public sealed class drawwithShiftingShape : GridAnswer
{
    int from,
        to,
        corners;

    public override void TakeSettings(Question question)
    {
        var shape =
            question.propertiesHolder.GetValueOrDefault(AnswerMethods.MoveShape) as DrawwithShiftingShapeAnswerProperties
            ?? new("left", 0, 11);
        var isCentred = shape.axisPos.Equals("center", StringComparison.OrdinalIgnoreCase);
        from = shape.startAxisPoint;
        to = shape.startAxisPoint + shape.endAxisPoint - (isCentred ? 0 : 1);
        corners = (int)shape.shapeType + 3;
    }

    protected override void Build()
    {
        Paper.Show(from, to);
        base.Build();
    }

    protected override string HowTo => "HowToDrawFigure";

    public override string getNoAnswerString() => "";

    protected override string Correct => string.Join('!', Question.answerValue);
    protected override string Answer
    {
        get => string.Concat(points.Select(point => GridGeometry.Text(point) + ","));
        set => base.Answer = value;
    }

    protected override bool IsRight(string answer, string correct) =>
        GridGeometry.IsShape(GridGeometry.Points(answer), GridGeometry.Points(correct));

    protected override int MostPoints => int.MaxValue;
    public override bool IsComplete => GridGeometry.Corners(points).Count >= corners;

    protected override void Tap(Vec point, bool isOnDrawing)
    {
        if (!isOnDrawing)
            points.Add(point);
        else if (GridGeometry.Corners(points).Count != corners || point != points[0])
            points.Clear(); // many go back to the first corner to close the figure
    }

    protected override void Draw(string name, IReadOnlyList<Vec> points, Pen pen) =>
        Paper.Path(name, pen, GridGeometry.Corners(points).Count < corners ? points : points.Append(points[0]));
}
