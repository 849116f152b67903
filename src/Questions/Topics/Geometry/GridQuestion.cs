namespace Vantoq.Questions.Topics;

/// <summary>The base class for questions with squared paper. The pupil draws on the paper, or it is only a picture.</summary>
public abstract class GridQuestion(int variants = 1) : TopicQuestion(variants)
{
    readonly List<Action<SquaredPaper>> drawings = [];
    bool isDrawnOn;

    public override bool OffersChoices => !isDrawnOn && base.OffersChoices;
    protected override bool HasPicture => isDrawnOn || base.HasPicture;

    /// <summary>
    /// Sets the position of the paper's origin, in the centre or at the lower left, and the number of corners that the pupil draws.
    /// </summary>
    protected void ConfigurePaper(bool isCentred, int cornerCount = 4) =>
        setAnswerProperties(
            AnswerMethods.MoveShape,
            new DrawwithShiftingShapeAnswerProperties(
                isCentred ? "center" : "left",
                isCentred ? -5 : 0,
                isCentred ? 10 : 11,
                (ShapeType)(cornerCount - 3)
            )
        );

    // ---- figures on the paper

    /// <summary>Converts numbers to points. The numbers are x and y of the first point, x and y of the second point, and so on.</summary>
    protected static List<Vec> ToPoints(IEnumerable<double> numbers) => [.. numbers.Chunk(2).Select(pair => new Vec(pair[0], pair[1]))];

    protected List<Vec> Corners => ToPoints(x);

    protected void DrawShape(string colour, IReadOnlyList<Vec> corners, params IReadOnlyList<string> letters)
    {
        var name = $"shape{drawings.Count}";
        drawings.Add(paper =>
        {
            paper.DrawPath(name, new(colour), corners.Append(corners[0]));
            paper.AddLetters(corners.Zip(letters, (corner, letter) => (corner, letter, LetterDirection(corner, corners))));
        });
    }

    /// <summary>Returns the point in the middle between a corner's two neighbouring corners.</summary>
    static Vec MiddleOfNeighbours(Vec corner, IReadOnlyList<Vec> corners)
    {
        var i = corners.ToList().IndexOf(corner);
        return (corners[(i + 1) % corners.Count] + corners[(i + corners.Count - 1) % corners.Count]) * .5;
    }

    /// <summary>
    /// Returns the direction from a corner to its letter: away from the figure's centre. If the corner is at the centre itself, the letter is between
    /// the two neighbouring corners.
    /// </summary>
    static Vec LetterDirection(Vec corner, IReadOnlyList<Vec> corners)
    {
        var outward = corner - corners.Aggregate((a, b) => a + b) * (1.0 / corners.Count);
        return outward.Length < .01 ? MiddleOfNeighbours(corner, corners) - corner : outward;
    }

    protected void DrawMirrorLine(Vec from, Vec to) => drawings.Add(paper => paper.DrawPath("mirror", new(Colours.Muted, true), from, to));

    protected void DrawCentre(Vec centre, string letter) =>
        drawings.Add(paper => paper.AddLetters([(centre, letter, (1, 1))], Colours.Orange));

    /// <summary>Returns the coordinates of lettered points, such as "A(1, 2), B(3, 4)", with two points on each line.</summary>
    protected static FormattedText CoordinatesText(IEnumerable<Vec> points, string letters = "ABCDEF", string letterSuffix = "")
    {
        var pointTexts = points.Select(
            (point, i) => $"{letters[i]}{letterSuffix}({NumberText.Format(point.X)}, {NumberText.Format(point.Y)})"
        );
        return string.Join('\n', pointTexts.Chunk(2).Select(line => string.Join(", ", line)));
    }

    /// <summary>Whether a triangle or quadrilateral has no straight angles and no sides that cross.</summary>
    protected static bool IsSimplePolygon(List<double> coordinates)
    {
        var corners = ToPoints(coordinates);
        var hasNoStraightAngle = Enumerable
            .Range(0, corners.Count)
            .All(i => SideOfLine(corners[i], corners[(i + 1) % corners.Count], corners[(i + 2) % corners.Count]) != 0);
        return hasNoStraightAngle
            && (
                corners.Count == 3
                || !SegmentsTouch(corners[0], corners[1], corners[2], corners[3])
                    && !SegmentsTouch(corners[1], corners[2], corners[3], corners[0])
            );
    }

    protected static double Area(List<Vec> corners) =>
        Math.Abs(Enumerable.Range(0, corners.Count).Sum(i => SideOfLine((0, 0), corners[i], corners[(i + 1) % corners.Count]))) / 2;

    /// <summary>Whether the line segments AB and CD touch or cross each other.</summary>
    static bool SegmentsTouch(Vec a, Vec b, Vec c, Vec d) =>
        SideOfLine(a, b, c) * SideOfLine(a, b, d) <= 0 && SideOfLine(c, d, a) * SideOfLine(c, d, b) <= 0;

    /// <summary>
    /// The cross product of AB and AP: positive if the point P is to the left of the line AB, negative to the right, and 0 on the line.
    /// </summary>
    static double SideOfLine(Vec a, Vec b, Vec point) => (b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X);

    /// <summary>Returns a movement in words, such as "3 units left".</summary>
    protected static string MovementText(string direction, double units)
    {
        var keySuffix =
            units == 1 ? "Unit"
            : units == 2 ? "TwoUnits"
            : "Units";
        return Terms.Format(direction + keySuffix, NumberText.Format(units));
    }

    // ---- answers

    /// <summary>Shows the paper with its figures as a picture, on which the pupil can't draw.</summary>
    protected void ShowPaperAsPicture(int minimum = 0, int maximum = 10, bool hasNumbers = true)
    {
        var chart = SquaredPaper.Make("paper", _ => { });
        chart.HorizontalAxis.HasLabels = chart.VerticalAxis.HasLabels = hasNumbers;
        var paper = chart.GetRequired<SquaredPaper>();
        paper.SetRange(minimum, maximum);
        paper.ShowDots();
        drawings.ForEach(draw => draw(paper));
        ShowPicture(new ChartFigure(chart));
    }

    /// <summary>Sets a point that the pupil has to tap as the right answer.</summary>
    protected void ExpectTappedPoint(Vec point, int minimum, int maximum)
    {
        drawings.Add(paper => paper.SetRange(minimum, maximum));
        ExpectDrawing(GridGeometry.Format(point));
    }

    /// <summary>Sets the corners of a figure as the right answer. The pupil draws the figure or types the coordinates.</summary>
    protected void ExpectCorners(IReadOnlyList<Vec> corners)
    {
        if (IsTyped)
            SetBoxAnswers(900 + corners.Count, [.. corners.SelectMany(corner => new FormattedText[] { corner.X, corner.Y })]);
        else
        {
            ExpectDrawing("0"); // "0" isn't used: the drawing is compared with the corners in answerValue, in any order
            answerValue = [.. corners.Select(GridGeometry.Format)];
        }
    }

    void ExpectDrawing(string rightAnswer) => (isDrawnOn, answers, questionState) = (true, [rightAnswer], "C");

    public override void prepareUI(SceneObject? textQuestion)
    {
        drawings.Clear();
        isDrawnOn = false;
        base.prepareUI(textQuestion);
        if (textQuestion == null || !isDrawnOn)
            return;
        drawings.ForEach(draw => draw(IQuestionScreen.Current!.SquaredPaper!));
    }
}
