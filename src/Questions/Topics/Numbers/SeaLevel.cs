namespace Vantoq.Questions.Topics;

/// <summary>Four shapes above and below the sea.</summary>
public abstract class SeaLevel : TopicQuestion
{
    protected static readonly string[] shapes = ["cube", "square", "triangle", "circle"];
    static readonly int[] levels = [-10, -5, 5, 10];

    // x holds the shape at each level, from the lowest one up
    protected override void Draw() => x = Different(4, 0, 3);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4);

    protected int LevelOf(int shape) => levels[x.IndexOf(shape)];

    protected string At(int level) => shapes[(int)x[Array.IndexOf(levels, level)]];

    protected void AskBy(string key)
    {
        Ask(key);
        Picture(new SeaLevelFigure([.. x.Select((shape, i) => (shapes[(int)shape], levels[i]))]));
    }

    protected void AnswerLevel(int right) => Answer(right, [.. levels.Where(level => level != right).Select(level => (Phrase)level)]);
}

public sealed class NumbersLine : SeaLevel
{
    protected override void Show()
    {
        AskBy("q2");
        AnswerLevel(LevelOf(0));
    }
}

public sealed class OpositeNumbersLine : SeaLevel
{
    protected override void Show()
    {
        AskBy("q3");
        AnswerLevel(-LevelOf(0));
    }
}

/// <summary>Which two shapes are above the sea? They are chosen by their names, or as pictures.</summary>
public sealed class NumbersLineWithTwoAnswer : SeaLevel
{
    bool asPictures;

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        asPictures = answerWay is ImageChoice;
        base.fixAnswerWay(answerWay);
    }

    protected override void Show()
    {
        AskBy("q4");
        Answer(Named(5), Named(10), Named(-5), Named(-10));
        OrWhere(Named(10));
    }

    string Named(int level) => asPictures ? At(level) : Word($"shape_{At(level)}");
}
