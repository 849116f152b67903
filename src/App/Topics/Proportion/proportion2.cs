/*
 * The variant sets the form of the equation, and Value solves that form as an unreduced fraction.
 * Draw already calls Value to reject unsuitable numbers, and Show calls it again for the replies,
 * so a changed form has to be changed in both Value and Show.
 */
namespace Vantoq.App.Topics;

/// <summary>An equation of two fractions with x.</summary>
public sealed class proportion2() : TopicQuestion(variants: 3)
{
    /// <summary>
    /// A solution of 1 is refused because its reciprocal, the first wrong reply, would be the same.
    /// </summary>
    protected override void Draw() =>
        x = Until<List<double>>(
            () =>
                Variant switch
                {
                    1 => [Between(1, 9), Between(2, 20), 0, Between(2, 8)],
                    2 => [Between(1, 5), Between(6, 10), Between(1, 9), Between(1, 9)],
                    _ => [Between(1, 10), Between(11, 29), Between(1, 19), 0],
                },
            n => n[0] != n[1] && n[1] != n[3] && Value(n).Above != Value(n).Below
        );

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 4).Letter();

    (double Above, double Below) Value(List<double> n) =>
        Variant switch
        {
            1 => (n[0] * n[3], n[1]),
            2 => (n[0] * n[3] + n[1] * n[2], n[1] - n[0]),
            _ => (n[2] * n[1], n[1] + n[0]),
        };

    protected override void Show()
    {
        var other = Variant switch
        {
            1 => Fraction("x", $"{x[3]}"),
            2 => Fraction($"x - {x[2]}", $"x + {x[3]}"),
            _ => Fraction($"{x[2]} - x", "x"),
        };
        AskFormula("q326_123", Frac(x[0], x[1]), other);
        // Value comes from cross-multiplying: 1/6 = (x - 2)/(x + 3) gives x + 3 = 6x - 12, so 15/5
        // and x = 3.
        var (above, below) = Value(x);
        Answer(Solution(above, below), Solution(below, above), Solution(above + x[1], below), Solution(above, below + 1));
    }

    static Phrase Fraction(Phrase above, Phrase below) => $@"\frac{{{$"{above}"}}}{{{$"{below}"}}}";

    static Phrase Solution(double above, double below) =>
        Reduced(above, below) is (var a, 1) ? $"x = {a}" : $"x = {Frac(Reduced(above, below).Above, Reduced(above, below).Below)}";
}
