/*
 * Chooses numbers, equation and solution by the variant of the story, and passes the right pair to
 * Answer first. There is no Fits here: the ranges alone keep the solutions positive, so a change
 * to them must keep the first number above the second.
 */
namespace Vantoq.App.Topics;

/// <summary>Which equation fits the story, and what is its solution?</summary>
public sealed class Equations728() : EquationQuestion("q21", 4)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(11, 20), Between(3, 10)],
            2 => [Multiple(5, 105, 200), Multiple(5, 5, 100)],
            3 => [Multiple(50, 6000, 6950), Multiple(50, 100, 300)],
            _ => [Between(20, 49), Between(11, 19)],
        };

    protected override void Show()
    {
        AskVariant();
        switch (Variant)
        {
            case 1:
                Answer(
                    Solved($"x - {A} = {B}", A + B),
                    Solved($"x - {A} = {B}", A - B),
                    Solved($"x + {A} = {B}", A + B + 1),
                    Solved($"x + {A} = {B}", A - B + 1)
                );
                break;
            case 2:
                // With A 150 and B 40 the right pair is x + 40 = 150 and 110.
                Answer(
                    Solved($"x + {B} = {A}", A - B),
                    Solved($"x - {A} = {B}", A - B + 1),
                    Solved($"x + {A} = {B}", A + B),
                    Solved($"x - {B} = {A}", A + B - 1)
                );
                break;
            case 3:
                // Both numbers are multiples of 50, so a solution that is 10 off still looks like
                // a round number.
                Answer(
                    Solved($"{A} - x = {B}", A - B),
                    Solved($"{A} - x = {B}", A - B + 10),
                    Solved($"{B} - x = {A}", A + B),
                    Solved($"{B} - x = {A}", A + B - 10)
                );
                break;
            default:
                // With A 30 and B 12 the right solution is 42. The third pair, x + 12 = 30 and 18,
                // is true in itself, so only the story rules it out.
                Answer(
                    Solved($"x - {B} = {A}", A + B),
                    Solved($"x - {B} = {A}", A + B - 1),
                    Solved($"x + {B} = {A}", A - B),
                    Solved($"x + {B} = {A}", A - B + 1)
                );
                break;
        }
    }
}
