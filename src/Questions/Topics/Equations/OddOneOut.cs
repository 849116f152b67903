namespace Vantoq.Questions.Topics;

/// <summary>Asks which of four expressions, equations or measurements has another value or solution than the other three.</summary>
public abstract class OddOneOut(string key) : TopicQuestion
{
    public override bool AsksWhichOfThese => true;

    protected override void Show()
    {
        SetQuestionText(key);
        SetAnswers(OddAnswer, OtherAnswers);
    }

    protected abstract FormattedText OddAnswer { get; }
    protected abstract FormattedText[] OtherAnswers { get; }
}

/// <summary>Asks for the expression whose value isn't x[0] × x[4]. x[1] to x[3] are values of the letter "x" in the expressions.</summary>
public sealed class Equations7118() : OddOneOut("q14")
{
    protected override void DrawValues() =>
        x = [DrawInteger(2, 9), DrawInteger(1, 5), DrawInteger(1, 5), DrawInteger(1, 5), DrawInteger(3, 8)];

    double Value => x[0] * x[4];
    protected override FormattedText OddAnswer => $"{Value - x[3] + 1} + x, x = {x[3]}";
    protected override FormattedText[] OtherAnswers =>
        [$"{x[4]}x, x = {x[0]}", $"{Value + x[1]} - x, x = {x[1]}", $"{Value - x[2]} + x, x = {x[2]}"];
}

/// <summary>Asks for the equation whose solution isn't x[1] − x[0].</summary>
public sealed class Equations7213() : OddOneOut("q19")
{
    protected override void DrawValues() => x = [DrawMultiple(5, 5, 30), DrawMultiple(5, 65, 105)];

    protected override FormattedText OddAnswer => $"x - {x[0]} = {x[1] - x[0]}";
    protected override FormattedText[] OtherAnswers =>
        [$"x + {x[0]} = {x[1]}", $"x + {x[1]} = {2 * x[1] - x[0]}", $"x - {x[0]} = {x[1] - 2 * x[0]}"];
}

/// <summary>Asks for the equation whose solution isn't x[0] ÷ x[2].</summary>
public sealed class Equations7314() : OddOneOut("q26")
{
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () => [DrawInteger(3, 19), DrawInteger(1, 5), DrawInteger(3, 8)],
            numbers => numbers[0] % numbers[2] == 0
        );

    protected override FormattedText OddAnswer => $"x ÷ {x[0]} = {x[2]}";
    protected override FormattedText[] OtherAnswers => [$"{x[2]}x = {x[0]}", $"{x[0]} ÷ x = {x[2]}", $"x + {x[1]} = {x[1] + x[0] / x[2]}"];
}
