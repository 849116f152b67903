/*
 * These questions have a point read, found or drawn, or a figure drawn on a grid. Draw fills x
 * with whole coordinates, and Show derives the text, any picture and the expected reply from x
 * alone. Chart and chartTest1 share the base class's chart, whose axes end at 10, so the ranges in
 * Draw have to fit them. Chart offers wrong pairs to choose from; the others expect coordinates as
 * "x,y" texts.
 */
namespace Vantoq.App.Topics;

// Points and figures on squared paper.

public abstract class OnSquaredPaper : TopicQuestion
{
    /// <summary>Both axes go from 0 to 10.</summary>
    private protected static void Show(Action<Figure> show, ChartCategory drawn)
    {
        var chart = new GraphChart { Size = (800, 800), Colour = "", FontSize = 36 };
        chart.Add(drawn);
        show(new ChartFigure(chart));
    }
    protected static Phrase Pair(double x, double y) => $"{x},{y}";
}

/// <summary>The coordinates of a point.</summary>
public sealed class Chart : OnSquaredPaper
{
    protected override void Draw() => x = [Between(0, 10), Between(0, 10)];
    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();
    protected override void Show()
    {
        var point = new ChartCategory("point") { PointColour = Colours.Purple };
        point.Add(x[0], x[1], .4);
        Ask("q5");
        Show(Picture, point);
        // Despite their names, right is the first coordinate and left the second.
        var (right, left) = (x[0], x[1]);
        List<(double, double)> Wrong() => [(left + Between(1, 4), right), (right + Between(1, 4), left), (right, left + Between(1, 4))];
        // The wrong pairs can coincide, so they are drawn until all four replies differ: for (5,
        // 3), the first and the third can both become (5, 5).
        var wrong = Same(() => Until(Wrong, points => points.Append((right, left)).Distinct().Count() == 4));
        Answer(Pair(right, left), [.. wrong.Select(point => Pair(point.Item1, point.Item2))]);
    }
}

/// <summary>A point to find.</summary>
public sealed class ChartWithPoints : TopicQuestion
{
    public override bool OffersChoices => false;
    protected override void Draw() => x = [Between(0, 10), Between(0, 10)];
    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();
    protected override void Show()
    {
        Ask("q7");
        Answer($"{x[0]},{x[1]}");
        questionState = "C";
    }
}

/// <summary>A circle to draw: its centre and its radius are given.</summary>
public sealed class chartTest : TopicQuestion
{
    public override bool OffersChoices => false;
    /// <summary>
    /// With a centre from 2 to 7 and a radius of at most 2, the circle stays between 0 and 9.
    /// </summary>
    protected override void Draw() => x = [Between(2, 7), Between(2, 7), Between(1, 2)];
    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();
    protected override void Show()
    {
        Ask("q352");
        Answer($"{x[0]},{x[1]}");
        questionState = "C";
    }
    /// <summary>
    /// Show's reply holds only the centre, so the radius is handed over separately, here as the
    /// third solution.
    /// </summary>
    public override void getAnswer() => (solution1, solution2, solution3) = (NumberText.Of(x[0]), NumberText.Of(x[1]), NumberText.Of(x[2]));
    public override void checkAnswer()
    {
        base.checkAnswer();
        // Set after the base call, so that nothing done there can replace the radius.
        theSecondCorrectAnswer = NumberText.Of(x[2]);
    }
}

/// <summary>A rectangle to draw where it lies after it was moved to the right.</summary>
public sealed class chartTest1 : OnSquaredPaper
{
    public override bool OffersChoices => false;
    /// <summary>
    /// The ranges keep left below right and bottom below top. The right edge reaches at most 4 + 5
    /// = 9 after the move, still on the paper.
    /// </summary>
    protected override void Draw() => x = [Between(1, 2), Between(1, 3), Between(3, 4), Between(4, 6), Between(3, 5)];
    protected override void Store(StoredValues stored) => stored.Letter().Numbers(x, 5);
    protected override void Show()
    {
        List<(double X, double Y)> corners = [(x[0], x[1]), (x[0], x[3]), (x[2], x[3]), (x[2], x[1])];
        var rectangle = new ChartCategory("rectangle") { Line = Colours.Orange, PointColour = Colours.Orange, Thickness = 8, PointSize = 8,
            KeepsOrder = true };
        // The first corner comes again at the end to close the outline, which relies on the points
        // keeping their order.
        foreach (var corner in corners.Append(corners[0])) rectangle.Add(corner.X, corner.Y);
        Ask("q590", x[4]);
        Show(Picture, rectangle);
        // Only the first coordinate moves: corners 1,2 and 3,5 shifted by 4 become 5,2 and 7,5.
        answers = answerValue = corners.ConvertAll(corner => $"{Pair(corner.X + x[4], corner.Y)}");
        questionState = "C";
    }
}
