namespace Vantoq.Questions.Topics;

/// <summary>A question on squared paper: its pupils draw on it, or it is a picture to look at.</summary>
public abstract class GridQuestion(int variants = 1) : TopicQuestion(variants)
{
    readonly List<Action<SquaredPaper>> drawings = [];
    bool isDrawnOn;

    public override bool OffersChoices => !isDrawnOn && base.OffersChoices;
    protected override bool HasPicture => isDrawnOn || base.HasPicture;

    /// <summary>Says where the paper has its origin, in the centre or at the lower left, and how many corners the pupil draws.</summary>
    protected void DrawnOn(bool isCentred, int corners = 4) =>
        setAnswerProperties(
            AnswerMethods.MoveShape,
            new DrawwithShiftingShapeAnswerProperties(
                isCentred ? "center" : "left",
                isCentred ? -5 : 0,
                isCentred ? 10 : 11,
                (ShapeType)(corners - 3)
            )
        );

    // ---- figures

    /// <summary>Numbers as points: x and y of the first, x and y of the second …</summary>
    protected static List<Vec> Points(IEnumerable<double> numbers) => [.. numbers.Chunk(2).Select(pair => new Vec(pair[0], pair[1]))];

    protected List<Vec> Corners => Points(x);

    protected void Shape(string colour, IReadOnlyList<Vec> corners, params IReadOnlyList<string> letters)
    {
        var name = $"shape{drawings.Count}";
        drawings.Add(paper =>
        {
            paper.Path(name, new(colour), corners.Append(corners[0]));
            paper.Letter(corners.Zip(letters, (corner, letter) => (corner, letter, Outward(corner, corners))));
        });
    }

    static Vec Neighbours(Vec corner, IReadOnlyList<Vec> corners)
    {
        var i = corners.ToList().IndexOf(corner);
        return (corners[(i + 1) % corners.Count] + corners[(i + corners.Count - 1) % corners.Count]) * .5;
    }

    /// <summary>The direction from a corner to its letter: away from the figure's middle. At a corner that lies in the middle, it leads inwards.</summary>
    static Vec Outward(Vec corner, IReadOnlyList<Vec> corners)
    {
        var outward = corner - corners.Aggregate((a, b) => a + b) * (1.0 / corners.Count);
        return outward.Length < .01 ? Neighbours(corner, corners) - corner : outward;
    }

    protected void Mirror(Vec from, Vec to) => drawings.Add(paper => paper.Path("mirror", new(Colours.Faint, true), from, to));

    protected void Centre(Vec at, string letter) => drawings.Add(paper => paper.Letter([(at, letter, (1, 1))], Colours.Orange));

    /// <summary>"A(1, 2), B(3, 4)", two points a line.</summary>
    protected static Phrase Told(IEnumerable<Vec> points, string letters = "ABCDEF", string mark = "")
    {
        var told = points.Select((point, i) => $"{letters[i]}{mark}({NumberText.Of(point.X)}, {NumberText.Of(point.Y)})");
        return string.Join('\n', told.Chunk(2).Select(line => string.Join(", ", line)));
    }

    /// <summary>Whether all corners of a triangle or quadrilateral can be seen, and its sides don't cross.</summary>
    protected static bool IsPlain(List<double> numbers)
    {
        var c = Points(numbers);
        var isBent = Enumerable.Range(0, c.Count).All(i => Side(c[i], c[(i + 1) % c.Count], c[(i + 2) % c.Count]) != 0);
        return isBent && (c.Count == 3 || !Cross(c[0], c[1], c[2], c[3]) && !Cross(c[1], c[2], c[3], c[0]));
    }

    protected static double Area(List<Vec> c) =>
        Math.Abs(Enumerable.Range(0, c.Count).Sum(i => Side((0, 0), c[i], c[(i + 1) % c.Count]))) / 2;

    static bool Cross(Vec a, Vec b, Vec c, Vec d) => Side(a, b, c) * Side(a, b, d) <= 0 && Side(c, d, a) * Side(c, d, b) <= 0;

    static double Side(Vec a, Vec b, Vec point) => (b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X);

    /// <summary>"3 units to the left".</summary>
    protected static string Move(string way, double units)
    {
        var noun =
            units == 1 ? "Unit"
            : units == 2 ? "TwoUnits"
            : "Units";
        return Terms.Filled(way + noun, NumberText.Of(units));
    }

    // ---- answers

    /// <summary>Shows the paper, with what was drawn on it so far, as a picture.</summary>
    protected void PicturePaper(int from = 0, int to = 10, bool hasNumbers = true)
    {
        var chart = SquaredPaper.Make("paper", _ => { });
        chart.Horizontal.HasLabels = chart.Vertical.HasLabels = hasNumbers;
        var paper = chart.Need<SquaredPaper>();
        paper.Show(from, to);
        paper.ShowDots();
        drawings.ForEach(draw => draw(paper));
        Picture(new ChartFigure(chart));
    }

    /// <summary>The pupil taps this point.</summary>
    protected void AnswerPoint(Vec point, int from, int to)
    {
        drawings.Add(paper => paper.Show(from, to));
        DrawAnswer(GridGeometry.Text(point));
    }

    /// <summary>The pupil draws the figure with these corners, or types where they are.</summary>
    protected void AnswerCorners(IReadOnlyList<Vec> corners)
    {
        if (IsTyped)
            Boxes(900 + corners.Count, [.. corners.SelectMany(corner => new Phrase[] { corner.X, corner.Y })]);
        else
        {
            DrawAnswer("0"); // the answer is compared with the corners below, whatever their order
            answerValue = [.. corners.Select(GridGeometry.Text)];
        }
    }

    void DrawAnswer(string right) => (isDrawnOn, answers, questionState) = (true, [right], "C");

    public override void prepareUI(SceneObject? textQuestion)
    {
        drawings.Clear();
        isDrawnOn = false;
        base.prepareUI(textQuestion);
        if (textQuestion == null || !isDrawnOn)
            return;
        drawings.ForEach(draw => draw(IQuestionScreen.Current!.Paper!));
    }
}
