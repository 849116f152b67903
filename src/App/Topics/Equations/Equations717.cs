/*
 * Draws two numbers, builds one expression per variant from them and offers its value beside the
 * results of the other operations.
 */
namespace Vantoq.App.Topics;

/// <summary>The value of an expression for a given x.</summary>
public sealed class Equations717() : TopicQuestion(variants: 4)
{
    /// <summary>
    /// The smaller second number keeps the difference above 0, and variant 4 redraws until the
    /// quotient is whole.
    /// </summary>
    protected override void Draw() =>
        x = Until<List<double>>(() => [Between(3, 9), Between(2, 8)], n => n[1] < n[0] && (Variant != 4 || n[0] % n[1] == 0));

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        var (value, number) = (x[0], x[1]);
        Phrase expression = Variant switch
        {
            1 => $"x + {number}",
            2 => $"x - {number}",
            3 => $"{number}x",
            _ => $"x ÷ {number}",
        };
        double[] values = [value + number, value - number, value * number, value / number];
        double[] near = [value * number + 2, value + number + 1, value * number + 1, value + 1];
        Ask("q11", expression, value);
        // Union drops repeated values, so the three wrong answers differ. For 4 ÷ 2 the right 2 is
        // also 4 - 2; it is filtered out, leaving 6, 8 and 10.
        Answer(values[Variant - 1], [.. values[..3].Union(near).Where(v => v != values[Variant - 1]).Take(3)]);
    }
}
