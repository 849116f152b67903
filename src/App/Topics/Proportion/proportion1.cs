/*
 * The variant selects one story, and Numbers, Fits and Show each have a branch for it that must
 * agree on what the five places of x mean. Draw repeats Numbers until Fits accepts them, which
 * keeps the results presentable. Show works out the right reply and three wrong ones with whole
 * numerators and denominators, and Lowest reduces fractions only when they are written.
 */
namespace Vantoq.App.Topics;

/// <summary>Rates with fractions: eight stories.</summary>
public sealed class proportion1() : TopicQuestion(variants: 8)
{
    // numerators and denominators of two fractions, and a whole number
    protected override void Draw() => x = Until(Numbers, Fits);

    /// <summary>
    /// Each branch fills five places, with 0 where a story needs fewer, because Store and Show take
    /// all five.
    /// </summary>
    List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(2, 5), Between(2, 5), 1, Between(2, 5), 0],
            2 => [1, Between(2, 5), Between(60, 99), 0, 0],
            3 => [Between(1, 5), Between(2, 5), Between(20, 39), Between(3, 6), 0],
            4 => [Between(1, 6), Between(2, 6), Between(1, 9), Between(2, 14), 0],
            5 => [Between(40, 79), Between(5, 7), Between(1, 5), Between(2, 6), Between(2, 4)],
            6 => [Between(1, 5), Between(2, 5), 1, Between(2, 5), 0],
            7 => [Between(2, 8), 0, 0, 0, 0],
            _ => [Between(20, 94), 0, Between(1, 5), Between(2, 6), 0],
        };

    /// <summary>
    /// In variants 3 and 5 the remainder test makes the right reply whole. The comparisons of
    /// numerator and denominator keep those fractions below 1.
    /// </summary>
    bool Fits(List<double> n) =>
        Variant switch
        {
            1 => n[0] % n[1] != 0 && n[0] * n[3] / n[1] is >= 4 and <= 8,
            6 => n[0] < n[1],
            3 => n[0] < n[1] && n[2] * n[3] * n[1] % n[0] == 0,
            4 => n[0] < n[1] && n[2] < n[3],
            5 => n[2] < n[3] && n[0] * n[1] * n[3] % (n[2] + n[3] * n[4]) == 0,
            8 => n[2] < n[3],
            _ => true,
        };

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 5).Letter();

    protected override void Show()
    {
        // The names suit two fractions, but in variant 5 n1 and d1 are separate whole numbers, as
        // are n2 and d2 in variant 3.
        var (n1, d1, n2, d2, whole) = (x[0], x[1], x[2], x[3], x[4]);
        var key = $"q325_{Variant}";
        switch (Variant)
        {
            case 1:
                AskFormula(key, WideFrac(n1, d1), WideFrac(n2, d2));
                // With 5/3 and 1/4, one way gives 20/3 and the right reply is twice that, 40/3.
                Answer(Speed(2 * n1 * d2, d1), Speed(n1 * d2, d1), Speed(3 * n1 * d2, d1), Speed(4 * n1 * d2, d1)); // there and back
                break;
            case 2:
                AskFormula(key, Lowest(n1, d1), n2);
                Answer(n2 * d1, n2 * d1 + n2, n2 / d1 < 1 ? 1 : n2 + d1, n2 * d1 - 10);
                break;
            case 3:
                AskFormula(key, n2, Lowest(n1, d1), d2);
                Answer(n2 * d2 * d1 / n1, n2 * d2 * d1 / n1 + 1, n2 * d2 * d1 / n1 - 1, n2 * d2 * d1 / n1 - 2);
                break;
            case 4:
                AskFormula(key, Lowest(n1, d1), Lowest(n2, d2));
                // The first fraction is divided by the second: 1/2 by 3/4 is 4/6, shown as 2/3.
                // The wrong replies are one and a half times, twice and half of it.
                Answer(
                    Lowest(n1 * d2, d1 * n2),
                    Lowest(3 * n1 * d2, 2 * d1 * n2),
                    Lowest(2 * n1 * d2, d1 * n2),
                    Lowest(n1 * d2, 2 * d1 * n2)
                );
                break;
            case 5:
                // The mixed number becomes one fraction: 2 1/2 is 5/2, so 40 × 5 divided by it is
                // 400 / 5 = 80.
                var right = n1 * d1 * d2 / (n2 + d2 * whole);
                AskFormula(key, n1, $"{whole} {Lowest(n2, d2)}", d1);
                Answer(right, right + d1, right - 2, right + 1);
                break;
            case 6:
                AskFormula(key, Lowest(n1, d1), Lowest(n2, d2));
                // n2 is 1, so dividing by the second fraction multiplies by d2: 2/3 by 1/4 is 8/3.
                // The last reply multiplies the fractions instead, 1/6.
                Answer(Lowest(n1 * d2, d1), Lowest(n1 * d2 + 1, d1), Lowest(n1 * d2 - 1, d1), Lowest(n1, d2 * d1));
                break;
            case 7:
                Ask(key, n1);
                Answer(4 * n1, 2 * n1, 4 * n1 + 2, 3 * n1);
                break;
            default:
                // n1 has two digits, so the text after "0." is n1 hundredths: 0.45 by 3/4 is
                // 180/300, or 3/5.
                AskFormula(key, $"0.{n1}", Lowest(n2, d2));
                Answer(Lowest(n1 * d2, 100 * n2), Lowest(n1 * d2, 10 * n2), Lowest(n1 * n2, 100 * d2), Lowest(n1 * n2, 10 * d2));
                break;
        }
    }

    /// <summary>
    /// A reduced denominator of 1 is left out, so 8/4 reads 2.
    /// </summary>
    static string Lowest(double above, double below) =>
        Reduced(above, below) is (var a, 1) ? NumberText.Of(a) : WideFrac(Reduced(above, below).Above, Reduced(above, below).Below);

    static Phrase Speed(double above, double below) => $"{Lowest(above, below)} km/h";
}
