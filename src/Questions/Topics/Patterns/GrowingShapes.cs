namespace Vantoq.Questions.Topics;

/// <summary>
/// Shows figures with 1, 2, 3 … triangles. Asks for the rule for the number of sides (variant 1), or for the sides of figure x[0] (variant 2).
/// </summary>
public sealed class Patterns9() : PatternWithFiveWrongAnswers("q314", 2, 1)
{
    protected override List<double> DrawNumbers() => [Variant == 1 ? DrawMultiple(3, 51, 99) : DrawInteger(4, 9)];

    protected override void Show()
    {
        SetVariantText();
        ShowPicture(new GrowingPatternFigure([1, 2, 3], "triangle", Translate("figureNumber")));
        if (Variant == 1)
            SetAnswers("n × 3", "n + 3", "n ÷ 3", "n - 3", "n × 2", "n × 1");
        else
            SetAnswers(3 * x[0], 3 * x[0] + 1, 4 * x[0] + 1, 2 * x[0] + 1, 2 * x[0] - 1, 4 * x[0] - 1);
    }
}

/// <summary>
/// Shows figures with n, 2n, 3n … shapes, or with n + 1, n + 2, n + 3 … shapes. Asks for the number of shapes in a later figure (equationOrNumber 2),
/// or for the rule.
/// </summary>
public sealed class Patterns_Coloring(
    string qus_number,
    string pic_number,
    int equationOrNumber,
    Limitation? LimitNumber,
    bool number_String
) : TopicQuestion
{
    // x holds the rule (1: multiply, 2: add), the number n, and the number of the later figure
    protected override void DrawValues() => x = [DrawInteger(1, 2), DrawInteger(2, 5), LimitNumber?.getNo(null) ?? 0];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var (isMultiplication, n, figureNumber) = (x[0] == 1, x[1], x[2]);
        SetQuestionText(qus_number, figureNumber);
        ShowPicture(
            new GrowingPatternFigure(
                [.. Enumerable.Range(1, 3).Select(i => (int)(isMultiplication ? n * i : n + i))],
                pic_number is "1885" or "1886" ? "triangle" : "square",
                Translate("figureNumber"),
                fixedRowLength: (int)n
            )
        );
        if (equationOrNumber != 2)
        {
            SetAnswers(RuleText(isMultiplication ? 1 : 2), RuleText(isMultiplication ? 2 : 1), RuleText(3), RuleText(4));
            return;
        }
        var (product, sum) = (n * figureNumber, n + figureNumber);
        SetAnswers(isMultiplication ? product : sum, isMultiplication ? sum : product, product - n, product + n);
    }

    FormattedText RuleText(int ruleNumber) => Translate($"q4177_{ruleNumber}").Replace("@x0@", NumberText.Format(x[1]));
}

/// <summary>Asks which expression a picture of algebra tiles represents, such as 3a + 2. x holds the number of letter tiles and of ones.</summary>
public sealed class RepetitionImgAlgebraic(Limitation LimPartONE, Limitation LimPartTwo, string qus_number, string pic) : TopicQuestion
{
    string letter = "a";

    protected override void DrawValues()
    {
        x = DrawUntil<List<double>>(() => [LimPartONE.getNo(null), LimPartTwo.getNo(null)], counts => counts[0] > 1 || counts[1] > 0);
        letter = $"{(char)('a' + DrawInteger(0, 5))}";
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).Text(ref letter).ScreenLetter();

    protected override void Show()
    {
        var (letterCount, oneCount) = (x[0], x[1]);
        SetQuestionText(qus_number, letter);
        ShowPicture(new AlgebraTilesFigure((int)letterCount, '+', (int)oneCount, letter: letter));
        if (oneCount == 0)
            SetAnswers($"{letterCount}{letter}", $"{letterCount} + {letter}", $"{letter} - {letterCount}", $"{letter} ÷ {letterCount}");
        else
            SetAnswers(
                $"{(letterCount == 1 ? "" : NumberText.Format(letterCount))}{letter} + {oneCount}",
                $"{letter} + {letterCount + oneCount}",
                $"{letter} - {letterCount} + {oneCount}",
                letterCount == 1 ? $"{oneCount + 1}{letter}" : $"{letter} ÷ {letterCount} + {oneCount}" // a ÷ 1 + 4 would equal the right answer, a + 4
            );
    }
}

/// <summary>Shows a bar chart of a price that rises every five years, and asks for the price in a later year. x holds the later year.</summary>
public sealed class Patterns10 : TopicQuestion
{
    protected override void DrawValues() => x = [DrawMultiple(5, 2020, 2045)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter();

    protected override void Show()
    {
        var rightPrice = 10000 * ((x[0] - 2000) / 5 + 1);
        SetQuestionText("q315");
        ShowPicture(new BarChartFigure(["2000", "2005", "2010", "2015"], [10000, 20000, 30000, 40000]) { HasOneColour = true });
        SetAnswers(rightPrice, rightPrice - 10000, rightPrice - 20000, rightPrice + 10000);
    }
}
