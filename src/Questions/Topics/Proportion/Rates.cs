/*
 * Asks about rates in three ways: word problems with fractions, comparisons of two rates, and a
 * price for another mass. Each class draws numbers into x, redrawing until they suit the question,
 * and Show computes the right answer from x alone. Fractions are kept as separate numerators and
 * denominators, so that a quotient of fractions becomes a quotient of whole products. In
 * SetAnswers, the first argument is the right answer.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Eight word problems about rates with fractions, such as speeds.</summary>
public sealed class proportion1() : TopicQuestion(variants: 8)
{
    // x holds the numbers of the word problem: whole numbers, and fractions as numerator and denominator
    protected override void DrawValues() => x = DrawUntil(DrawNumbers, AreValid);

    /// <summary>
    /// Each variant fills five places, with zeros where it needs fewer, because StoreValues and
    /// Show count on five.
    /// </summary>
    List<double> DrawNumbers() =>
        Variant switch
        {
            1 => [DrawInteger(2, 5), DrawInteger(2, 5), 1, DrawInteger(2, 5), 0],
            2 => [DrawInteger(2, 5), DrawInteger(2, 5), DrawInteger(60, 99), 0, 0],
            3 => [DrawInteger(1, 5), DrawInteger(2, 5), DrawInteger(20, 39), DrawInteger(3, 6), 0],
            4 => [DrawInteger(1, 6), DrawInteger(2, 6), DrawInteger(1, 9), DrawInteger(2, 14), 0],
            5 => [DrawInteger(40, 79), DrawInteger(5, 7), DrawInteger(1, 5), DrawInteger(2, 6), DrawInteger(2, 4)],
            6 => [DrawInteger(1, 5), DrawInteger(2, 5), 1, DrawInteger(2, 5), 0],
            7 => [DrawInteger(2, 8), 0, 0, 0, 0],
            _ => [DrawInteger(20, 94), 0, DrawInteger(1, 5), DrawInteger(2, 6), 0],
        };

    /// <summary>
    /// Variants 3 and 5 need a whole result. In variant 3, 2/3 with 20 and 3 passes, as 20 * 3 * 3
    /// = 180 is divisible by 2. The other conditions keep out fractions that are whole numbers,
    /// equal to 1 or greater than 1, as the variant requires.
    /// </summary>
    bool AreValid(List<double> numbers) =>
        Variant switch
        {
            1 => numbers[0] % numbers[1] != 0,
            2 => numbers[0] != numbers[1],
            6 => numbers[0] < numbers[1],
            3 => numbers[0] < numbers[1] && numbers[2] * numbers[3] * numbers[1] % numbers[0] == 0,
            4 => numbers[0] != numbers[1] && numbers[2] != numbers[3],
            5 => numbers[2] < numbers[3] && numbers[0] * numbers[1] * numbers[3] % (numbers[2] + numbers[3] * numbers[4]) == 0,
            8 => numbers[2] < numbers[3],
            _ => true,
        };

    protected override void StoreValues(StoredValues stored) => StoreVariant(stored).Numbers(x, 5).ScreenLetter();

    protected override void Show()
    {
        // in variants with two fractions, n1 and d1 are the numerator and the denominator of the first one, n2 and d2 those of the second
        var (n1, d1, n2, d2, whole) = (x[0], x[1], x[2], x[3], x[4]);
        var key = $"q325_{Variant}";
        switch (Variant)
        {
            case 1:
                SetQuestionText(key, WideFractionTex(n1, d1), WideFractionTex(n2, d2));
                // in the word problem, the speed is doubled
                SetAnswers(SpeedText(2 * n1 * d2, d1), SpeedText(n1 * d2, d1), SpeedText(3 * n1 * d2, d1), SpeedText(4 * n1 * d2, d1));
                break;
            case 2:
                SetQuestionText(key, LowestTermsTex(n1, d1), n2);
                // n1 is 2 to 5 and so divides 60: rounding down never changes the right answer,
                // only some wrong ones.
                double ProducedIn(int minutes) => Math.Floor(minutes * n2 * d1 / n1);
                SetAnswers(ProducedIn(60), ProducedIn(30), ProducedIn(1), ProducedIn(50));
                break;
            case 3:
                SetQuestionText(key, n2, LowestTermsTex(n1, d1), d2);
                SetAnswers(n2 * d2 * d1 / n1, n2 * d2 * d1 / n1 + 1, n2 * d2 * d1 / n1 - 1, n2 * d2 * d1 / n1 - 2);
                break;
            case 4:
                SetQuestionText(key, LowestTermsTex(n1, d1), LowestTermsTex(n2, d2));
                // The right answer is one and a half times the quotient of the two fractions. For
                // 1/2 and 3/4, the quotient is 2/3 and the answer 1.
                SetAnswers(
                    LowestTermsTex(3 * n1 * d2, 2 * d1 * n2),
                    LowestTermsTex(n1 * d2, d1 * n2),
                    LowestTermsTex(2 * n1 * d2, d1 * n2),
                    LowestTermsTex(n1 * d2, 2 * d1 * n2)
                );
                break;
            case 5:
                SetQuestionText(key, n1, $"{whole} {LowestTermsTex(n2, d2)}", d1);
                // The divisor is a mixed number, whole + n2/d2. For 40, 5 and 2 1/2, the answer is
                // 40 * 5 * 2 / (1 + 2 * 2) = 80. The wrong answers drop the fraction (100), forget
                // the factor d2 (40), or take the whole part as 1 (133).
                SetAnswers(
                    n1 * d1 * d2 / (n2 + d2 * whole),
                    Math.Floor(n1 * d1 / whole),
                    Math.Floor(n1 * d1 / (n2 + d2 * whole)),
                    Math.Floor(n1 * d1 * d2 / (d2 + n2))
                );
                break;
            case 6:
                SetQuestionText(key, LowestTermsTex(n1, d1), LowestTermsTex(n2, d2));
                // As n2 is 1 here too, the quotient is n1 * d2 / d1: 2/3 and 1/4 give 8/3. The
                // last wrong answer is the product, 1/6.
                SetAnswers(
                    LowestTermsTex(n1 * d2, d1),
                    LowestTermsTex(n1 * d2 + 1, d1),
                    LowestTermsTex(n1 * d2 - 1, d1),
                    LowestTermsTex(n1, d2 * d1)
                );
                break;
            case 7:
                SetQuestionText(key, n1);
                SetAnswers(4 * n1, 2 * n1, LowestTermsTex(n1, 4), LowestTermsTex(n1, 2));
                break;
            default:
                // n1 must keep two digits, since the text writes it after "0." and the answer
                // divides it by 100. For 0.25 and 1/2, the answer is 50/100, shown as 1/2.
                SetQuestionText(key, $"0.{n1}", LowestTermsTex(n2, d2));
                SetAnswers(
                    LowestTermsTex(n1 * d2, 100 * n2),
                    LowestTermsTex(n1 * d2, n2),
                    LowestTermsTex(n1 * n2, 100 * d2),
                    LowestTermsTex(n1 * n2, d2)
                );
                break;
        }
    }

    /// <summary>
    /// A denominator of 1 after reduction gives a plain number instead of a fraction.
    /// </summary>
    static string LowestTermsTex(double numerator, double denominator) =>
        ReduceFraction(numerator, denominator) is (var a, 1)
            ? NumberText.Format(a)
            : WideFractionTex(ReduceFraction(numerator, denominator).Numerator, ReduceFraction(numerator, denominator).Denominator);

    static FormattedText SpeedText(double numerator, double denominator) => $"{LowestTermsTex(numerator, denominator)} km/h";
}

/// <summary>
/// Asks for the greater of two rates (variants 1 and 2), whether a sentence about rates is right (3 and 4), or for a formula's meaning (5).
/// </summary>
public sealed class proportion3() : TopicQuestion(variants: 5)
{
    /// <summary>
    /// In variant 1, the whole parts of the rates must differ, which rules out equal rates and also
    /// close ones such as 300/100 and 100/30.
    /// </summary>
    protected override void DrawValues() =>
        x = Variant switch
        {
            1 => DrawUntil<List<double>>(
                () => [DrawInteger(200, 499), DrawMultiple(10, 100, 190), DrawInteger(50, 199), DrawMultiple(10, 10, 60), 0, 0, 0, 0],
                numbers => Math.Floor(numbers[0] / numbers[1]) != Math.Floor(numbers[2] / numbers[3])
            ),
            2 => DrawUntil<List<double>>(
                () => [.. DrawFraction(3, 5), .. DrawFraction(3, 5), .. DrawFraction(6, 9), .. DrawFraction(2, 4)],
                numbers =>
                    numbers[0] < numbers[1]
                    && numbers[2] < numbers[3]
                    && numbers[4] < numbers[5]
                    && numbers[6] < numbers[7]
                    && FirstRate(numbers) != SecondRate(numbers)
            ),
            _ => [0, 0, 0, 0, 0, 0, 0, 0],
        };

    /// <summary>
    /// Numerator and denominator can both be middle, as in 3/3; the caller's condition rejects
    /// that.
    /// </summary>
    static double[] DrawFraction(int middle, int maximum) => [DrawInteger(1, middle), DrawInteger(middle, maximum)];

    /// <summary>
    /// Divides the first fraction by the second: 1/2 and 1/4 give 1 * 4 / (1 * 2) = 2. With a
    /// single division of whole products, equal rates give equal doubles, so the check for a tie is
    /// exact.
    /// </summary>
    static double FirstRate(List<double> numbers) => numbers[0] * numbers[3] / (numbers[2] * numbers[1]);

    static double SecondRate(List<double> numbers) => numbers[4] * numbers[7] / (numbers[6] * numbers[5]);

    static FormattedText LowestTermsTex(double numerator, double denominator) =>
        WideFractionTex(ReduceFraction(numerator, denominator).Numerator, ReduceFraction(numerator, denominator).Denominator);

    protected override void StoreValues(StoredValues stored) => StoreVariant(stored).Numbers(x, 8).ScreenLetter();

    protected override void Show()
    {
        var key = $"q328_{Variant}";
        if (Variant == 2)
            SetQuestionText(key, [.. Enumerable.Range(0, 4).Select(i => LowestTermsTex(x[2 * i], x[2 * i + 1]))]);
        else if (Variant == 5)
            SetQuestionText(key, @"\frac{y - v}{m}");
        else
            SetQuestionText(key);
        if (Variant is 3 or 4)
        {
            SetYesNoAnswers(Variant == 3, "correct", "wrong");
            return;
        }
        // Variant 5 takes the default, so its right answer is the text ending in "_b".
        var isFirstRight = Variant switch
        {
            1 => x[0] / x[1] > x[2] / x[3],
            2 => FirstRate(x) > SecondRate(x),
            _ => false,
        };
        SetYesNoAnswers(isFirstRight, key + "_a", key + "_b");
    }
}

/// <summary>Gives the price of some kilograms, and asks for the price of another mass. x holds the price, its mass, and the other mass.</summary>
public sealed class proportion4 : TopicQuestion
{
    /// <summary>
    /// The price must come out whole, and the two masses must differ, or the answer would already
    /// be in the text. A price of 10 for 2 kg gives 25 for 5 kg, but 10 for 3 kg is redrawn, as 50
    /// isn't divisible by 3.
    /// </summary>
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () => [DrawInteger(10, 19), DrawInteger(2, 5), DrawInteger(5, 14)],
            numbers => numbers[0] * numbers[2] % numbers[1] == 0 && numbers[2] != numbers[1]
        );

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var rightPrice = x[0] * x[2] / x[1];
        SetQuestionText("q336");
        SetAnswers(rightPrice, rightPrice + 1, rightPrice - 1, rightPrice + 2);
    }
}
