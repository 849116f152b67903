namespace Vantoq.App.Topics;

/// <summary>The square root of two squares' sum, which is a whole number.</summary>
public sealed class SquareRootForPowerAddition(string qus) : TopicQuestion
{
    protected override void Draw() => x = [Between(1, 4)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter().Number(ref answerNum);

    protected override void Show()
    {
        AskFormula(qus, $@"\sqrt{{{3 * x[0]}^2 + {4 * x[0]}^2}}");
        Answer(5 * x[0], 5 * x[0] - 1, 5 * x[0] + 1, 7 * x[0]);
    }
}
