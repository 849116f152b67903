namespace Vantoq.Questions.Topics;

// Questions about points and circles on squared paper.

public abstract class OnSquaredPaper : TopicQuestion
{
    /// <summary>Shows squared paper with the points of the given category. Both axes go from 0 to 10.</summary>
    private protected static void ShowPaper(Action<Figure> showPicture, ChartCategory drawnCategory)
    {
        var chart = new GraphChart
        {
            Size = (800, 800),
            Colour = "",
            FontSize = 36,
        };
        chart.Add(drawnCategory);
        showPicture(new ChartFigure(chart));
    }

    protected static FormattedText FormatPair(double x, double y) => $"{x},{y}";
}

/// <summary>Asks for the coordinates of a point on squared paper.</summary>
public sealed class Chart : OnSquaredPaper
{
    protected override void DrawValues() => x = [DrawInteger(0, 10), DrawInteger(0, 10)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        var point = new ChartCategory("point") { PointColour = Colours.Purple };
        point.Add(x[0], x[1], .4);
        SetQuestionText("q5");
        ShowPaper(ShowPicture, point);
        var (pointX, pointY) = (x[0], x[1]);
        List<(double, double)> DrawWrongPoints() =>
            [(pointY + DrawInteger(1, 4), pointX), (pointX + DrawInteger(1, 4), pointY), (pointX, pointY + DrawInteger(1, 4))];
        var wrongPoints = DrawWithInstanceSeed(() =>
            DrawUntil(DrawWrongPoints, points => points.Append((pointX, pointY)).Distinct().Count() == 4)
        );
        SetAnswers(FormatPair(pointX, pointY), [.. wrongPoints.Select(point => FormatPair(point.Item1, point.Item2))]);
    }
}

/// <summary>The pupil marks the point with the given coordinates on squared paper.</summary>
public sealed class ChartWithPoints : TopicQuestion
{
    public override bool OffersChoices => false;

    protected override void DrawValues() => x = [DrawInteger(0, 10), DrawInteger(0, 10)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q7");
        SetAnswers($"{x[0]},{x[1]}");
        questionState = "C";
    }
}

/// <summary>The pupil draws a circle with a given centre and radius.</summary>
public sealed class chartTest : TopicQuestion
{
    public override bool OffersChoices => false;

    protected override void DrawValues() => x = [DrawInteger(2, 7), DrawInteger(2, 7), DrawInteger(1, 2)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q352");
        SetAnswers($"{x[0]},{x[1]}");
        questionState = "C";
    }

    public override void getAnswer() =>
        (solution1, solution2, solution3) = (NumberText.Format(x[0]), NumberText.Format(x[1]), NumberText.Format(x[2]));

    public override void checkAnswer()
    {
        base.checkAnswer();
        theSecondCorrectAnswer = NumberText.Format(x[2]);
    }
}
