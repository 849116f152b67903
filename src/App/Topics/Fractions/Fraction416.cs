namespace Vantoq.App.Topics;

/// <summary>Which fraction has been expanded by 2 or 3?</summary>
public sealed class Fraction416 : TopicQuestion
{
    protected override void Draw()
    {
        var (above, more) = Until(() => (Between(2, 7), Between(1, 3)), f => f.Item1 != f.Item2); // or a wrong answer would have the same value
        x = [above, above + more, Between(2, 3)];
    }

    protected override bool AsksWhichOfThese => true;

    protected override void Show()
    {
        var (above, below, factor) = (x[0], x[1], x[2]);
        AskFormula("q310", WideFrac(factor * above, factor * below));
        Answer(
            WideFrac(above, below),
            WideFrac(Math.Floor(factor * above / (factor - 1)), below),
            WideFrac(above, Math.Floor(factor * below / (factor + 1))),
            WideFrac(above + 1, below + 2)
        );
    }
}
