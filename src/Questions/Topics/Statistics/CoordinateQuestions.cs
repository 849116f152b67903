namespace Vantoq.Questions.Topics;

// Points and figures on squared paper.

public abstract class OnSquaredPaper : TopicQuestion
{
    /// <summary>Both axes go from 0 to 10.</summary>
    private protected static void Show(Action<Figure> show, ChartCategory drawn)
    {
        var chart = new GraphChart
        {
            Size = (800, 800),
            Colour = "",
            FontSize = 36,
        };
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
        var (right, left) = (x[0], x[1]);
        List<(double, double)> Wrong() => [(left + Between(1, 4), right), (right + Between(1, 4), left), (right, left + Between(1, 4))];
        var wrong = Same(() => Until(Wrong, points => points.Append((right, left)).Distinct().Count() == 4));
        Answer(Pair(right, left), [.. wrong.Select(point => Pair(point.Item1, point.Item2))]);
    }
}

/// <summary>A point to mark on squared paper.</summary>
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

    protected override void Draw() => x = [Between(2, 7), Between(2, 7), Between(1, 2)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        Ask("q352");
        Answer($"{x[0]},{x[1]}");
        questionState = "C";
    }

    public override void getAnswer() => (solution1, solution2, solution3) = (NumberText.Of(x[0]), NumberText.Of(x[1]), NumberText.Of(x[2]));

    public override void checkAnswer()
    {
        base.checkAnswer();
        theSecondCorrectAnswer = NumberText.Of(x[2]);
    }
}
