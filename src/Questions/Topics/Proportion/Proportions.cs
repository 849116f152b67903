namespace Vantoq.Questions.Topics;

/// <summary>Asks for the unknown number in an equation between two fractions. x holds the known numbers.</summary>
public sealed class proportion2() : TopicQuestion(variants: 3)
{
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () =>
                Variant switch
                {
                    1 => [DrawInteger(1, 9), DrawInteger(2, 34), 0, DrawInteger(2, 8)],
                    2 => [DrawInteger(1, 5), DrawInteger(6, 10), DrawInteger(1, 9), DrawInteger(1, 9)],
                    _ => [DrawInteger(1, 10), DrawInteger(11, 29), DrawInteger(1, 19), 0],
                },
            numbers => Solutions(numbers).Distinct().Count() == 4
        );

    protected override void StoreValues(StoredValues stored) => StoreVariant(stored).Numbers(x, 4).ScreenLetter();

    /// <summary>Returns the right solution and three wrong ones, as fractions.</summary>
    List<(double Numerator, double Denominator)> Solutions(List<double> numbers)
    {
        // n1 and d1 are the numerator and the denominator of the first fraction; n2 and d2 are the known numbers of the second
        var (n1, d1, n2, d2) = (numbers[0], numbers[1], numbers[2], numbers[3]);
        List<(double Numerator, double Denominator)> solutions = Variant switch
        {
            1 => [(n1 * d2, d1), (d1, n1 * d2), (n1, d1 * d2), (d1 * d2, n1)],
            2 => [(n1 * d2 + d1 * n2, d1 - n1), (d2 + n2 * d1, d1 - n1), (n1 * d2 + n2 * d1, n1), (d1 - n1, n1 * d2 + d1 * n2)],
            _ => [(n2 * d1, d1 + n1), (n2 * d1, d1 - n1), (d1 - n1, d1 * n2), (d1 + n1, d1 * n2)],
        };
        return solutions.ConvertAll(solution => ReduceFraction(solution.Numerator, solution.Denominator));
    }

    protected override void Show()
    {
        var secondFraction = Variant switch
        {
            1 => FractionWithTexts("x", $"{x[3]}"),
            2 => FractionWithTexts($"x - {x[2]}", $"x + {x[3]}"),
            _ => FractionWithTexts($"{x[2]} - x", "x"),
        };
        SetQuestionText("q326_123", FractionTex(x[0], x[1]), secondFraction);
        var solutions = Solutions(x)
            .ConvertAll(solution =>
                solution is (var whole, 1) ? (FormattedText)$"x = {whole}" : $"x = {FractionTex(solution.Numerator, solution.Denominator)}"
            );
        SetAnswers(solutions[0], solutions[1], solutions[2], solutions[3]);
    }

    static FormattedText FractionWithTexts(FormattedText numerator, FormattedText denominator) =>
        $@"\frac{{{$"{numerator}"}}}{{{$"{denominator}"}}}";
}

/// <summary>Asks whether two ratios are equal. x holds the two terms of each ratio.</summary>
public sealed class proportion5() : TopicQuestion(variants: 2)
{
    protected override void DrawValues()
    {
        var (ratio, factor) = (DrawDistinctIntegers(2, 2, 12), DrawInteger(2, 4));
        x = [.. ratio, factor * ratio[0], factor * ratio[1] + PickOne(0, 0, 1, 2)]; // in half of the questions, the two ratios are equal
    }

    protected override void StoreValues(StoredValues stored) => StoreVariant(stored).Numbers(x, 4).ScreenLetter();

    protected override void Show()
    {
        if (Variant == 2)
            SetQuestionText("q346_2", WideFractionTex(x[0], x[1]), WideFractionTex(x[2], x[3]));
        else
            SetQuestionText("q346_1");
        SetYesNoAnswers(x[0] * x[3] == x[1] * x[2]);
    }
}

/// <summary>Asks whether a relation is proportional. Each of the five variants has its own text and a fixed answer.</summary>
public sealed class proportion6() : TopicQuestion(variants: 5)
{
    static readonly bool[] isProportional = [true, false, true, false, true];

    // in variant 1, x holds the numerators and denominators of two fractions, and a whole number; the other texts use at most x[0] and x[2]
    protected override void DrawValues() =>
        x = Variant switch
        {
            1 => [DrawInteger(1, 3), DrawInteger(5, 9), 1, DrawInteger(3, 7), DrawInteger(10, 39)],
            2 => [DrawInteger(25, 79), 0, DrawInteger(15, 24), 0, 0],
            3 => [DrawInteger(11, 29), 0, 0, 0, 0],
            4 => [DrawInteger(11, 20), 0, 0, 0, 0],
            _ => [0, 0, 0, 0, 0],
        };

    protected override void StoreValues(StoredValues stored) => StoreVariant(stored).Numbers(x, 5).ScreenLetter();

    protected override void Show()
    {
        if (Variant == 1)
            SetQuestionText(
                "q345_1",
                WideFractionTex(ReduceFraction(x[0], x[1]).Numerator, ReduceFraction(x[0], x[1]).Denominator, x[4]),
                WideFractionTex(x[2], x[3])
            );
        else
            SetQuestionText($"q345_{Variant}", x[0], x[2]);
        SetYesNoAnswers(isProportional[Variant - 1]);
    }
}
