/*
 * Two division topics that keep their drawn numbers in x. DrawValues redraws until the numbers
 * suit the question, and Show derives the text and the answers from x alone, with the right answer
 * first. The positions in x must therefore agree in both methods.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Asks for the quotient of a division with a remainder. x holds the divisor, the dividend, the remainder and the quotient.</summary>
public sealed class Foundations : TopicQuestion
{
    protected override void DrawValues()
    {
        var divisor = DrawInteger(3, 9);
        // Starting at 10 * divisor keeps the quotient at 10 or more, and the condition rules out a
        // zero remainder.
        var dividend = DrawUntil(() => DrawInteger(10 * divisor, 99), number => number % divisor != 0);
        x = [divisor, dividend, dividend % divisor, dividend / divisor];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q2122_quotient");
        SetAnswers(x[3], x[3] + 2, x[3] + 3, x[3] + 1);
    }
}

/// <summary>Asks for all common multiples of two even numbers below a limit. x holds half of each number.</summary>
public sealed class Lcm : TopicQuestion
{
    const int MaxMultipleCount = 5;

    /// <summary>
    /// Rejects pairs with long lists: halves 1 and 5 (numbers 2 and 10) have nine common multiples
    /// below 100.
    /// </summary>
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () => [DrawInteger(1, 4), DrawInteger(5, 6)],
            halves => CommonMultiples(halves).Count <= MaxMultipleCount
        );

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2);

    static double Limit(List<double> halves) => 4 * halves[1] * halves[1];

    /// <summary>
    /// Tests the multiples of the second number below its square, the limit. Halves 4 and 5 give 10
    /// to 90, of which 8 divides 40 and 80.
    /// </summary>
    static List<double> CommonMultiples(List<double> halves) =>
        [
            .. Enumerable
                .Range(1, 2 * (int)halves[1] - 1)
                .Select(factor => factor * 2 * halves[1])
                .Where(number => number % (2 * halves[0]) == 0),
        ];

    protected override void Show()
    {
        var rightMultiples = CommonMultiples(x);
        SetQuestionText("q1970", Limit(x), 2 * x[0], 2 * x[1]);
        // For 40 and 80, the wrong answers are 40, 80, 120 (one multiple beyond the limit), 20, 40
        // (halved) and 80 (incomplete).
        SetAnswers(
            ListText(rightMultiples),
            ListText([.. rightMultiples, rightMultiples[0] * (rightMultiples.Count + 1)]),
            ListText(rightMultiples.ConvertAll(multiple => multiple / 2)),
            ListText(rightMultiples[^1..])
        );
        questionState = "A";
    }

    static FormattedText ListText(List<double> numbers) => string.Join(", ", numbers.Select(NumberText.Format));
}
