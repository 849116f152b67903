namespace Vantoq.Questions.Topics;

/// <summary>The base class for questions with a picture of four shapes, two above and two below sea level.</summary>
public abstract class SeaLevel : TopicQuestion
{
    protected static readonly string[] shapes = ["cube", "square", "triangle", "circle"];
    static readonly int[] levels = [-10, -5, 5, 10];

    // x holds the index of the shape at each level, beginning with the lowest level
    protected override void DrawValues() => x = DrawDistinctIntegers(4, 0, 3);

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4);

    protected int LevelOf(int shapeIndex) => levels[x.IndexOf(shapeIndex)];

    protected string ShapeAt(int level) => shapes[(int)x[Array.IndexOf(levels, level)]];

    protected void SetTextAndPicture(string key)
    {
        SetQuestionText(key);
        ShowPicture(new SeaLevelFigure([.. x.Select((shape, i) => (shapes[(int)shape], levels[i]))]));
    }

    protected void SetLevelAnswers(int rightLevel) =>
        SetAnswers(rightLevel, [.. levels.Where(level => level != rightLevel).Select(level => (FormattedText)level)]);
}

public sealed class NumbersLine : SeaLevel
{
    protected override void Show()
    {
        SetTextAndPicture("q2");
        SetLevelAnswers(LevelOf(0));
    }
}

public sealed class OpositeNumbersLine : SeaLevel
{
    protected override void Show()
    {
        SetTextAndPicture("q3");
        SetLevelAnswers(-LevelOf(0));
    }
}

/// <summary>Asks which two shapes are above sea level. The pupil chooses names or pictures.</summary>
public sealed class NumbersLineWithTwoAnswer : SeaLevel
{
    bool choosesPictures;

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        choosesPictures = answerWay is ImageChoice;
        base.fixAnswerWay(answerWay);
    }

    protected override void Show()
    {
        SetTextAndPicture("q4");
        SetAnswers(ShapeNameAt(5), ShapeNameAt(10), ShapeNameAt(-5), ShapeNameAt(-10));
        AlsoAcceptIf(ShapeNameAt(10));
    }

    string ShapeNameAt(int level) => choosesPictures ? ShapeAt(level) : Translate($"shape_{ShapeAt(level)}");
}
