/*
 * Puts a figure's corners into x, in order around its outline, and expects the same corners after
 * a turn about the origin. The constructor picks the table of figures and sets up the paper,
 * DrawValues fills x, and Show passes the rotated corners to ExpectCorners, which sets box answers
 * or a drawing. x keeps the unrotated corners. Drawn coordinates lie between -4 and 4, and so do
 * the rotated ones.
 */
namespace Vantoq.Questions.Topics;

/// <summary>A figure is rotated around the origin. The pupil draws the image or types the coordinates of its corners.</summary>
public sealed class DrawShapeByRotation : GridQuestion
{
    /// <summary>
    /// Six names lead to three results, since 90 degrees one way ends where 270 degrees the other
    /// way does.
    /// </summary>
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

    // the corners of each triangle: x and y of the first corner, x and y of the second, and so on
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
    readonly ShuffledCycle<double[]> figures;

    /// <summary>
    /// qusText: the key of a text that names the figure and the angle. Its placeholder "@x0@" is replaced by the corners' coordinates.
    /// </summary>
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
        figures = new(shapeToRepresent == SpecficShape.quadrilateral ? quadrilaterals : triangles);
        // shapePointsCount must match the figure: 3 for triangle and unknown, which both use the
        // triangles table, and 4 for the others.
        ConfigurePaper(isCentred: true, shapePointsCount);
    }

    protected override void DrawValues()
    {
        // The rectangle is 6 wide, so a left edge from -4 to -2 puts the right edge at 2 to 4,
        // across the y axis.
        double squareLeft = DrawInteger(0, 2),
            squareBottom = DrawInteger(0, 2),
            rectangleLeft = -DrawInteger(2, 4),
            rectangleBottom = DrawInteger(1, 2);
        x = shapeToRepresent switch
        {
            SpecficShape.cube =>
            [
                squareLeft,
                squareBottom,
                squareLeft + 2,
                squareBottom,
                squareLeft + 2,
                squareBottom + 2,
                squareLeft,
                squareBottom + 2,
            ],
            SpecficShape.rectangle =>
            [
                rectangleLeft,
                rectangleBottom,
                rectangleLeft,
                rectangleBottom + 2,
                rectangleLeft + 6,
                rectangleBottom + 2,
                rectangleLeft + 6,
                rectangleBottom,
            ],
            _ => [.. figures.TakeNext()],
        };
    }

    /// <summary>
    /// The count is stored too, because x has 6 numbers for a triangle and 8 for a figure with four
    /// corners.
    /// </summary>
    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().NumbersWithCount(x);

    protected override void Show()
    {
        SetQuestionText(qusText, CoordinatesText(Corners));
        // DrawShape pairs letters with corners until either runs out, so a triangle gets no D.
        if (drawShape)
            DrawShape(Colours.Orange, Corners, useLabel ? ["A", "B", "C", "D"] : []);
        // The corners keep their order, so typed answers start with the image of A.
        ExpectCorners(Corners.ConvertAll(Rotated));
    }

    /// <summary>
    /// Only swaps and negates coordinates, so whole numbers stay whole. (3, 1) goes to (-1, 3),
    /// (-3, -1) or (1, -3), in the order of the cases.
    /// </summary>
    Vec Rotated(Vec corner) =>
        drawMode switch
        {
            DrawMode.spin90CounterClockWise or DrawMode.spin270ClockWise => (-corner.Y, corner.X),
            DrawMode.spin180CounterClockWise or DrawMode.spin180ClockWise => (-corner.X, -corner.Y),
            _ => (corner.Y, -corner.X),
        };
}
