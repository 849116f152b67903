namespace Vantoq.Questions.Topics;

/// <summary>A figure is turned around the origin: its image is drawn, or the coordinates of its corners are typed.</summary>
public sealed class DrawShapeByRotation : GridQuestion
{
    public enum DrawMode
    {
        spin90CounterClockWise,
        spin270ClockWise,
        spin180CounterClockWise,
        spin180ClockWise,
        spin270CounterClockWise,
        spin90ClockWise,
    }

    public enum SpecficShape
    {
        cube,
        triangle,
        rectangle,
        quadrilateral,
        unknown,
    }

    static readonly double[][] triangles =
    [
        [3, 3, 1, -1, 3, -2],
        [2, 2, 1, -2, 4, 0],
        [3, 1, 1, -2, 4, -2],
        [2, 1, 2, -2, 4, -2],
        [1, 1, 4, 2, 3, -2],
        [4, 3, 4, -2, 1, -1],
        [3, 1, 4, -2, 1, -2],
        [1, 2, 4, 0, 1, -3],
        [1, 4, 4, -4, 1, -3],
        [4, 4, 3, 1, 1, 2],
    ];
    static readonly double[][] quadrilaterals =
    [
        [1, 4, 3, 3, 3, -1, 1, -2],
        [2, 1, 4, 2, 3, -1, 1, -4],
        [1, 2, 2, 3, 4, 1, 1, -3],
        [3, 1, 1, 1, 2, -2, 4, -1],
        [2, -1, 3, -1, 4, 1, 1, 0],
        [4, 4, 1, 1, 2, 0, 4, 1],
        [1, -3, 4, -2, 2, 0, 1, -1],
        [4, 0, 3, 2, 1, -1, 2, -2],
        [4, 1, 4, 2, 2, 3, 1, 1],
        [3, 3, 4, 0, 2, 1, 1, 3],
    ];

    readonly string qusText;
    readonly DrawMode drawMode;
    readonly bool useLabel,
        drawShape;
    readonly SpecficShape shapeToRepresent;
    readonly Deck<double[]> deck;

    /// <summary>"qusText" is the key of the text, which names the figure and the angle itself, and has "@x0@" where the corners are told.</summary>
    public DrawShapeByRotation(
        string qusText,
        int shapePointsCount,
        DrawMode drawMode,
        List<string>? labels,
        bool useLabel,
        bool useFormulaDisplay,
        bool drawShape,
        bool showPointsInQusText,
        SpecficShape shapeToRepresent
    )
    {
        this.qusText = qusText;
        this.drawMode = drawMode;
        this.useLabel = useLabel;
        this.drawShape = drawShape;
        this.shapeToRepresent = shapeToRepresent;
        deck = new(shapeToRepresent == SpecficShape.quadrilateral ? quadrilaterals : triangles);
        DrawnOn(isCentred: true, shapePointsCount);
    }

    protected override void Draw()
    {
        double a = Between(0, 2),
            b = Between(0, 2),
            left = -Between(2, 4),
            low = Between(1, 2);
        x = shapeToRepresent switch
        {
            SpecficShape.cube => [a, b, a + 2, b, a + 2, b + 2, a, b + 2],
            SpecficShape.rectangle => [left, low, left, low + 2, left + 6, low + 2, left + 6, low],
            _ => [.. deck.Deal()],
        };
    }

    protected override void Store(StoredValues stored) => stored.Letter().Counted(x);

    protected override void Show()
    {
        Ask(qusText, Told(Corners));
        if (drawShape)
            Shape(Colours.Orange, Corners, useLabel ? ["A", "B", "C", "D"] : []);
        AnswerCorners(Corners.ConvertAll(Turned));
    }

    Vec Turned(Vec corner) =>
        drawMode switch
        {
            DrawMode.spin90CounterClockWise or DrawMode.spin270ClockWise => (-corner.Y, corner.X),
            DrawMode.spin180CounterClockWise or DrawMode.spin180ClockWise => (-corner.X, -corner.Y),
            _ => (corner.Y, -corner.X),
        };
}
