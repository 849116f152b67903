namespace Vantoq.Questions.Topics;

/// <summary>A figure is enlarged from a centre. The pupil draws the image, or finds the scale factor from a picture of both figures.</summary>
public sealed class ZoomQuestions : GridQuestion
{
    public new enum AnswerWay
    {
        drawShape,
        findScaleNum,
        textBoxPrefabAnswer,
    }

    public enum SpecficShape
    {
        triangle,
        pentagon,
        quadrilateral,
        unknown,
    }

    /// <summary>The triangles that can be shown. Each list has x and y of the corners, and then x and y of the centre of enlargement.</summary>
    static readonly List<int>[] triangles =
    [
        [3, 2, 4, 4, 4, 2, 2, 3],
        [2, 3, 4, 3, 4, 5, 1, 5],
        [2, 2, 5, 3, 3, 5, 1, 3],
        [3, 2, 4, 2, 3, 4, 1, 1],
        [3, 3, 5, 2, 6, 4, 3, 1],
        [2, 4, 4, 4, 3, 6, 1, 6],
        [4, 5, 5, 4, 7, 6, 6, 7],
        [3, 7, 4, 6, 6, 8, 4, 9],
    ];
    static readonly List<int>[] pentagons =
    [
        [3, 3, 5, 3, 5, 4, 4, 4, 3, 5, 1, 1],
        [5, 2, 5, 4, 7, 4, 6, 3, 6, 2, 9, 1],
        [3, 4, 5, 4, 5, 2, 4, 2, 4, 3, 2, 2],
        [2, 5, 4, 5, 4, 3, 3, 4, 2, 4, 1, 2],
        [6, 8, 7, 8, 7, 7, 8, 6, 6, 6, 9, 9],
        [2, 2, 3, 3, 3, 4, 4, 4, 4, 2, 0, 3],
        [4, 5, 5, 4, 6, 4, 6, 3, 4, 3, 3, 1],
        [3, 7, 5, 7, 4, 6, 4, 5, 3, 5, 1, 8],
    ];

    readonly string qusText;
    readonly int scaleNum;
    readonly bool drawShapeInQus;
    readonly AnswerWay ansWay;
    readonly ShuffledCycle<List<int>> figures;

    /// <summary>
    /// Creates a question with the figures that this class lists. In the text with the key qusText, "@x0@" is replaced by the corners.
    /// </summary>
    public ZoomQuestions(
        string qusText,
        int shapePointsCount,
        int scaleNum,
        List<string>? labels,
        bool drawShapeInQus,
        bool showPointsInQusText,
        bool useFormulaDisplay,
        SpecficShape shapeToRepresent,
        bool showPointsLabelOnShape
    )
        : this(
            qusText,
            shapePointsCount,
            scaleNum,
            shapeToRepresent == SpecficShape.pentagon ? pentagons : triangles,
            labels,
            drawShapeInQus,
            showPointsInQusText,
            useFormulaDisplay,
            showPointsLabelOnShape,
            false,
            AnswerWay.drawShape
        ) { }

    /// <summary>
    /// Creates a question with the given figures. Each list has x and y of the corners, and then x and y of the centre of enlargement.
    /// </summary>
    public ZoomQuestions(
        string qusText,
        int shapePointsCount,
        int scaleNum,
        IReadOnlyList<List<int>> allPoints,
        List<string>? labels,
        bool drawShapeInQus,
        bool showPointsInQusText,
        bool useFormulaDisplay,
        bool showPointsLabelOnShape,
        bool drawTheAnswerShape,
        AnswerWay ansWay
    )
    {
        (this.qusText, this.scaleNum, this.drawShapeInQus, this.ansWay, figures) = (
            qusText,
            scaleNum,
            drawShapeInQus,
            ansWay,
            new(allPoints)
        );
        ConfigurePaper(isCentred: allPoints.Any(figure => figure.Any(coordinate => coordinate < 0)), shapePointsCount);
    }

    protected override void DrawValues() => x = [.. figures.TakeNext()];

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().NumbersWithCount(x);

    protected override void Show()
    {
        var (figure, centre) = (Corners[..^1], Corners[^1]);
        var image = figure.ConvertAll(corner => centre + (corner - centre) * scaleNum);
        SetQuestionText(qusText, CoordinatesText(figure), scaleNum);
        if (ansWay == AnswerWay.findScaleNum)
        {
            DrawShape(Colours.Orange, figure);
            DrawShape(Colours.Blue, image);
            ShowPaperAsPicture();
            SetAnswers(scaleNum, scaleNum - 1, scaleNum + 1, scaleNum + 2);
            return;
        }
        if (drawShapeInQus)
        {
            DrawShape(Colours.Orange, figure, "B", "C", "D", "E", "F");
            DrawCentre(centre, "A");
        }
        ExpectCorners(image);
    }
}
