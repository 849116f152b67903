namespace Vantoq.App.Topics;

/// <summary>Which equation fits the story, and what is its solution?</summary>
public sealed class Equations743() : EquationQuestion("q28", 1)
{
    protected override List<double> Numbers() => [Between(20, 29), Between(11, 19)];

    protected override void Show()
    {
        AskVariant();
        Answer(
            Solved($"x + {B} = {A}", A - B),
            Solved($"x + {B} = {A}", A + B),
            Solved($"x - {A} = {B}", A - B),
            Solved($"x - {A} = {B}", A + B)
        );
    }
}
