namespace Vantoq.Questions.Topics;

/// <summary>
/// The base class for sums and differences of two fractions with the same denominator. x holds both numerators and the denominator.
/// </summary>
public abstract class LikeFractions(int variants = 1) : TopicQuestion(variants)
{
    protected static double DrawUpTo(double maximum) => DrawInteger(1, (int)Math.Max(1, maximum));

    protected void DrawDifference() =>
        x = DrawUntil<List<double>>(
            () =>
            {
                var denominator = DrawInteger(3, 9);
                return [DrawInteger(2, denominator - 1), DrawInteger(1, denominator - 1), denominator];
            },
            numbers => numbers[1] < numbers[0]
        );

    /// <summary>
    /// Draws two fractions whose sum is at most 1. The second numerator is at most the denominator minus secondGap, or 1 if that is less.
    /// </summary>
    protected void DrawSummands(int minDenominator, int secondGap) =>
        x = DrawUntil<List<double>>(
            () =>
            {
                var denominator = DrawInteger(minDenominator, 9);
                return [DrawUpTo(denominator - 2), DrawUpTo(denominator - secondGap), denominator];
            },
            numbers => numbers[0] + numbers[1] <= numbers[2]
        );

    protected static string LowestTermsTex(double numerator, double denominator)
    {
        var (reducedNumerator, reducedDenominator) = ReduceFraction(numerator, denominator);
        return numerator == denominator ? "1"
            : numerator == 0 ? FractionTex(0, denominator)
            : WideFractionTex(reducedNumerator, reducedDenominator);
    }

    protected void SetTextWithFractions(string key) => SetQuestionText(key, WideFractionTex(x[0], x[2]), WideFractionTex(x[1], x[2]));

    /// <summary>
    /// Sets the sum as the right answer. Wrong answers are the difference, the product of the numerators, and a sum with added denominators.
    /// </summary>
    protected void SetSumAnswers()
    {
        var (first, second, denominator) = (x[0], x[1], x[2]);
        var product = first == 2 && second == 2 ? 3 : first * second; // 2 × 2 would equal the right answer, 2 + 2
        SetAnswers(
            LowestTermsTex(first + second, denominator),
            LowestTermsTex(Math.Abs(first - second), denominator),
            WideFractionTex(product, denominator),
            WideFractionTex(first + second, 2 * denominator)
        );
    }

    protected void SetDifferenceAnswers()
    {
        var (first, second, denominator) = (x[0], x[1], x[2]);
        SetAnswers(
            LowestTermsTex(first - second, denominator),
            WideFractionTex(first + second, denominator),
            WideFractionTex(first - second, 2 * denominator),
            WideFractionTex(first - second, denominator + 1)
        );
    }
}

public sealed class Fraction424() : LikeFractions(variants: 2)
{
    protected override void DrawValues() => DrawSummands(minDenominator: 2, secondGap: 2);

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ComputedValue($"q329_{Variant}").ScreenLetter();

    protected override void Show()
    {
        SetTextWithFractions($"q329_{Variant}");
        SetSumAnswers();
    }
}

public sealed class Fraction425 : LikeFractions
{
    protected override void DrawValues() => DrawSummands(minDenominator: 3, secondGap: 1);

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        SetTextWithFractions("q330");
        SetSumAnswers();
    }
}

public sealed class Fraction426() : LikeFractions(variants: 2)
{
    protected override void DrawValues() => DrawDifference();

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ComputedValue($"q331_{Variant}").ScreenLetter();

    protected override void Show()
    {
        SetTextWithFractions($"q331_{Variant}");
        SetDifferenceAnswers();
    }
}

/// <summary>Asks about a sum or a difference of two fractions with the same denominator. The sign "-" or "1" means a difference.</summary>
public abstract class SumOrDifference(string sign) : LikeFractions
{
    double resultForm;
    protected bool IsSum { get; } = sign is not ("-" or "1");

    /// <summary>Whether the result is shown in lowest terms. This is random.</summary>
    protected bool IsResultReduced => resultForm is 1 or 3;
    protected double ResultNumerator => IsSum ? x[0] + x[1] : x[0] - x[1];

    /// <summary>Chooses two random fractions with the same denominator whose sum is at most 1.</summary>
    protected void DrawSum(int gapToWhole)
    {
        var denominator = DrawInteger(3, 9);
        var firstNumerator = DrawUpTo(denominator - gapToWhole - (gapToWhole == 1 ? DrawInteger(0, 1) : 0));
        x = [firstNumerator, DrawUpTo(denominator - firstNumerator - gapToWhole), denominator];
    }

    protected override void DrawValues()
    {
        resultForm = DrawInteger(1, 4);
        if (IsSum)
            DrawSum(1);
        else
            DrawDifference();
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter().Number(ref resultForm);
}

/// <summary>
/// The pupil chooses the result, or types a missing number of the equation (Pic_Prefab 2). PrefabAnswerLocation: 1 if the first fraction is missing,
/// 2 if the second one is, otherwise the result.
/// </summary>
public sealed class FractionSubtraction_addition(
    string qusid,
    string Subtraction_addition,
    string qImg,
    int Pic_Prefab,
    int PrefabAnswerLocation
) : SumOrDifference(Subtraction_addition)
{
    protected override void DrawValues()
    {
        base.DrawValues();
        if (IsSum && Pic_Prefab == 2)
            DrawSum(2);
    }

    protected override void Show()
    {
        SetTextWithFractions(qusid);
        if (Pic_Prefab == 2)
            ShowEquation();
        else if (IsSum)
            SetSumAnswers();
        else
            SetDifferenceAnswers();
    }

    void ShowEquation()
    {
        var (firstNumerator, secondNumerator, denominator) = (x[0], x[1], x[2]);
        var (resultNumerator, resultDenominator) = IsResultReduced
            ? ReduceFraction(ResultNumerator, denominator)
            : (ResultNumerator, denominator);
        FormattedText sign = IsSum ? "+" : "-";
        if (PrefabAnswerLocation == 1)
            SetLabels(secondNumerator, denominator, resultNumerator, resultDenominator, sign);
        else if (PrefabAnswerLocation == 2)
            SetLabels(firstNumerator, denominator, resultNumerator, resultDenominator, sign);
        else
            SetLabels(firstNumerator, denominator, secondNumerator, denominator, sign);
        SetBoxAnswers(
            int.Parse(qImg, NumberText.Culture),
            PrefabAnswerLocation switch
            {
                1 => [firstNumerator, denominator],
                2 => [secondNumerator, denominator],
                _ => [resultNumerator, resultDenominator],
            }
        );
    }
}

/// <summary>The pupil types any two fractions with the given denominator and the given sum or difference.</summary>
public sealed class FractionAddition(string qusid, string Subtraction_addition, string Pic_Prefab) : SumOrDifference(Subtraction_addition)
{
    protected override void Show()
    {
        // many answers are right; this one is an example for the solution, computed from the result
        var (firstNumerator, secondNumerator, denominator) = IsSum ? (ResultNumerator - 1, 1, x[2]) : (ResultNumerator + 1, 1, x[2]);
        FormattedText sign = IsSum ? "+" : "-";
        SetQuestionText(qusid, denominator, WideFractionTex(ResultNumerator, denominator));
        SetLabels(ResultNumerator, denominator, sign);
        SetBoxAnswers(int.Parse(Pic_Prefab, NumberText.Culture), firstNumerator, denominator, secondNumerator, denominator);
        AlsoAcceptIf(
            $"((@b0@/@b1@){sign}(@b2@/@b3@))=({ResultNumerator}/{denominator})!@b1@={denominator}!@b3@={denominator}!@b0@isInt!@b1@isInt!@b2@isInt!@b3@isInt"
        );
    }
}
