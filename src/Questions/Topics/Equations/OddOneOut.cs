namespace Vantoq.Questions.Topics;

/// <summary>Three expressions, equations or measures have the same value or solution, and one hasn't.</summary>
public abstract class OddOneOut(string key) : TopicQuestion
{
    public override bool AsksWhichOfThese => true;

    protected override void Show()
    {
        Ask(key);
        Answer(Odd, Others);
    }

    protected abstract Phrase Odd { get; }
    protected abstract Phrase[] Others { get; }
}

/// <summary>Expressions with the value x[0] × x[4]. The other drawn numbers are values for the letter in them.</summary>
public sealed class Equations7118() : OddOneOut("q14")
{
    protected override void Draw() => x = [Between(2, 9), Between(1, 5), Between(1, 5), Between(1, 5), Between(3, 8)];

    double Value => x[0] * x[4];
    protected override Phrase Odd => $"{Value - x[3] + 1} + x, x = {x[3]}";
    protected override Phrase[] Others => [$"{x[4]}x, x = {x[0]}", $"{Value + x[1]} - x, x = {x[1]}", $"{Value - x[2]} + x, x = {x[2]}"];
}

/// <summary>Equations with the solution x[1] − x[0]. The solution of the odd one is x[1].</summary>
public sealed class Equations7213() : OddOneOut("q19")
{
    protected override void Draw() => x = [Multiple(5, 5, 30), Multiple(5, 65, 105)];

    protected override Phrase Odd => $"x - {x[0]} = {x[1] - x[0]}";
    protected override Phrase[] Others => [$"x + {x[0]} = {x[1]}", $"x + {x[1]} = {2 * x[1] - x[0]}", $"x - {x[0]} = {x[1] - 2 * x[0]}"];
}

/// <summary>Equations with the solution x[0] ÷ x[2]. The solution of the odd one is x[0] × x[2].</summary>
public sealed class Equations7314() : OddOneOut("q26")
{
    protected override void Draw() =>
        x = Until<List<double>>(() => [Between(3, 19), Between(1, 5), Between(3, 8)], numbers => numbers[0] % numbers[2] == 0);

    protected override Phrase Odd => $"x ÷ {x[0]} = {x[2]}";
    protected override Phrase[] Others => [$"{x[2]}x = {x[0]}", $"{x[0]} ÷ x = {x[2]}", $"x + {x[1]} = {x[1] + x[0] / x[2]}"];
}
