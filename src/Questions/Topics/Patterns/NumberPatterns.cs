/*
 * Makes pattern questions and word problems in which the pupil continues a number sequence, finds
 * a rule or solves for an unknown number. DrawNumbers chooses the numbers for the current Variant,
 * and DrawValues puts them in x. StoreValues hands x over with a fixed count, and Show builds the
 * text, the picture and the answers from x and Variant alone. A value that Show needs must
 * therefore be in x or follow from it. Show passes the right answer to SetAnswers first and the
 * wrong ones after it, so the order of these arguments matters.
 */
namespace Vantoq.Questions.Topics;

/// <summary>The base class for questions about patterns. Most have a text for each variant. numberCount is the number of values in x.</summary>
public abstract class PatternQuestion(string key, int variants, int numberCount) : TopicQuestion(variants)
{
    protected override void DrawValues() => x = DrawNumbers();

    /// <summary>
    /// The list must have numberCount values in every variant, because StoreValues uses the same
    /// count for all of them. Variants that need fewer values fill the unused places with 0.
    /// </summary>
    protected abstract List<double> DrawNumbers();

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, numberCount).ScreenLetter();

    /// <summary>
    /// The text key is made of the question's key and the variant, such as q301_2, so a new variant
    /// also needs a text with its number.
    /// </summary>
    protected void SetVariantText(params FormattedText[] values) => SetQuestionText($"{key}_{Variant}", values);
}

/// <summary>The base class for pattern questions with five wrong answers, of which three are randomly selected. x can have unused values.</summary>
public abstract class PatternWithFiveWrongAnswers(string key, int variants, int numberCount) : PatternQuestion(key, variants, numberCount)
{
    /// <summary>
    /// The indices of the selected wrong answers are handled before the numbers and the screen
    /// letter, because the argument is evaluated before the base method runs.
    /// </summary>
    protected override void StoreValues(StoredValues stored) => base.StoreValues(stored.WrongAnswerIndices());
}

/// <summary>
/// Asks for a later term of a pattern (variants 1 and 2), or for the number of seedlings in each bed (variant 3). x holds the first three terms, the
/// position of the later term and the step, or the numbers of seedlings and beds.
/// </summary>
public sealed class Patterns1() : PatternQuestion("q301", 3, 5)
{
    /// <summary>
    /// The position starts at 4 because the pupil sees the first three terms. In variant 2 the
    /// lowest case is 63 - 7 × 7 = 14 for the eighth term, and two steps further it is exactly 0.
    /// In variant 3 the draw is repeated until the seedlings can be divided evenly among the beds.
    /// </summary>
    protected override List<double> DrawNumbers() =>
        Variant switch
        {
            1 => PatternNumbers(first: DrawInteger(15, 24), step: DrawInteger(2, 9), position: DrawInteger(4, 10)),
            // with these ranges, no wrong answer is negative, not even the term two steps further
            2 => PatternNumbers(first: DrawInteger(63, 79), step: -DrawInteger(2, 7), position: DrawInteger(4, 8)),
            _ => DrawUntil<List<double>>(
                () => [DrawInteger(100, 149), DrawInteger(3, 10), 0, 0, 0],
                numbers => numbers[0] % numbers[1] == 0
            ),
        };

    /// <summary>
    /// The last value is the step without its sign, so a descending pattern is recognised only by
    /// its terms. Show gets the signed step from x[1] - x[0].
    /// </summary>
    static List<double> PatternNumbers(double first, double step, double position) =>
        [first, first + step, first + 2 * step, position, Math.Abs(step)];

    protected override void Show()
    {
        SetVariantText();
        if (Variant == 3)
            SetSeedlingAnswers(seedlings: x[0], beds: x[1]);
        else
            SetTermAnswers(first: x[0], position: x[3], step: x[1] - x[0]);
    }

    void SetTermAnswers(double first, double position, double step)
    {
        // Positions count from 1, so the term is position - 1 steps after the first. With first
        // 20, step 3 and position 5 it is 20 + 3 × 4 = 32, and the wrong answers are 35, 38 and
        // 29.
        var term = first + step * (position - 1);
        SetAnswers(term, term + step, term + 2 * step, term - step);
    }

    void SetSeedlingAnswers(double seedlings, double beds)
    {
        // This is a whole number because DrawNumbers accepts only divisible pairs. With 120
        // seedlings and 8 beds it is 15, and the wrong answers are 25, 20 and 112, the last from
        // subtracting instead of dividing.
        var seedlingsPerBed = seedlings / beds;
        SetAnswers(seedlingsPerBed, seedlingsPerBed + 10, seedlingsPerBed + 5, seedlings - beds);
    }
}

/// <summary>
/// Asks for the next three numbers of a pattern, or which of four patterns is descending (variant 4). x holds the first number, the second number and
/// the step or factor. In variant 4, x[1] and x[3] are added to the first numbers of two patterns.
/// </summary>
public sealed class Patterns2() : PatternQuestion("q302", 4, 4)
{
    /// <summary>
    /// In variant 1 the pattern stays positive up to the fifth term, the last one in the answers:
    /// the lowest is 200 - 4 × 39 = 44. Variant 4 doesn't use PatternNumbers, because its second
    /// and fourth values are offsets and not terms.
    /// </summary>
    protected override List<double> DrawNumbers() =>
        Variant switch
        {
            1 => PatternNumbers(first: DrawInteger(200, 249), step: DrawInteger(20, 39)),
            2 => PatternNumbers(first: DrawInteger(400, 739), step: DrawInteger(50, 99)),
            3 => PatternNumbers(first: DrawInteger(2, 9), step: DrawInteger(2, 5)),
            _ => [DrawInteger(300, 399), DrawInteger(20, 69), DrawInteger(5, 14), DrawInteger(100, 149)],
        };

    List<double> PatternNumbers(double first, double step) => [first, NextTerm(first, step), step, 0];

    /// <summary>
    /// The step is a positive number in all variants, and the variant decides whether it is
    /// subtracted, added or used as a factor. Variant 4 has no rule of its own here, and its
    /// answers don't use the result.
    /// </summary>
    double NextTerm(double term, double step) =>
        Variant switch
        {
            1 => term - step,
            2 => term + step,
            _ => term * step,
        };

    protected override void Show()
    {
        var (first, step) = (x[0], x[2]);
        // The second term is computed again and not read from x[1], which holds an offset in
        // variant 4.
        var second = NextTerm(first, step);
        SetVariantText(step, first, second);
        // In variant 4 only the first pattern has a negative step, so it is the only descending
        // one. The offsets x[1] and x[3] come from separate ranges, 20 to 69 and 100 to 149, which
        // keeps the three ascending patterns different.
        if (Variant == 4)
            SetAnswers(
                PatternText(first, -step),
                PatternText(first, step),
                PatternText(first + x[1], step),
                PatternText(first + x[3], step)
            );
        else
            SetNextTermsAnswers(second, step);
    }

    void SetNextTermsAnswers(double second, double step)
    {
        double third = NextTerm(second, step),
            fourth = NextTerm(third, step),
            fifth = NextTerm(fourth, step);
        // Each wrong answer has one term that is too great by 1, so the pupil must check all
        // three. With first number 3 and factor 2, the right answer is 12, 24, 48 and the wrong
        // ones are 12, 25, 48, then 12, 24, 49 and 13, 24, 48.
        SetAnswers(
            TermsText(third, fourth, fifth),
            TermsText(third, fourth + 1, fifth),
            TermsText(third, fourth, fifth + 1),
            TermsText(third + 1, fourth, fifth)
        );
    }

    /// <summary>
    /// The start itself isn't shown, as the text begins one step after it. Start 300 with step -10
    /// gives 290 → 280 → 270.
    /// </summary>
    static FormattedText PatternText(double start, double step) => $"{start + step} → {start + 2 * step} → {start + 3 * step}";

    /// <summary>
    /// Only variant 4 asks the pupil to compare the choices themselves. The other variants ask for
    /// the terms that follow.
    /// </summary>
    public override bool AsksWhichOfThese => Variant == 4;

    static FormattedText TermsText(double a, double b, double c) => $"{a}, {b}, {c}";
}

/// <summary>Asks for the missing second number of a pattern. x holds the first number, and then the step, the factor or the divisor.</summary>
public sealed class Patterns3() : PatternQuestion("q303", 4, 2)
{
    /// <summary>
    /// In variant 4 the first number is a multiple of 8, because the last term shown is the first
    /// one halved three times and must stay whole. In variant 2 the last term is at least 600 - 3 ×
    /// 69 = 393.
    /// </summary>
    protected override List<double> DrawNumbers() =>
        Variant switch
        {
            1 => [DrawInteger(200, 299), DrawInteger(10, 49)],
            2 => [DrawInteger(600, 799), DrawInteger(10, 69)],
            3 => [DrawInteger(2, 9), DrawInteger(2, 4)],
            _ => [DrawMultiple(8, 600, 792), 2],
        };

    /// <summary>
    /// The index counts from 0, so TermAt(1) is the missing second number. In variant 4, 640 with
    /// divisor 2 gives 640, 320, 160 and 80.
    /// </summary>
    double TermAt(int index)
    {
        var (first, step) = (x[0], x[1]);
        return Variant switch
        {
            1 => first + index * step,
            2 => first - index * step,
            3 => first * Math.Pow(step, index),
            _ => first / Math.Pow(step, index),
        };
    }

    protected override void Show()
    {
        // The terms with index 0, 2 and 3 are shown and index 1 is left out, since it is the
        // answer. All variants share this text, so it has no variant number.
        SetQuestionText("q303", TermAt(0), TermAt(2), TermAt(3));
        SetAnswers(TermAt(1), TermAt(1) + 1, TermAt(1) - 1, TermAt(1) + 2);
    }
}

/// <summary>
/// Shows a table of days and wages. Asks for the wage for one day (variant 1) or for x[2] days (variant 2). x[1] is the daily wage.
/// </summary>
public sealed class Patterns4() : PatternWithFiveWrongAnswers("q304", 2, 3)
{
    /// <summary>
    /// The first value is unused. The wage is at least 30 so that the wrong answer dailyWage - 30
    /// can't be negative, and the days start at 5, after the last day in the table.
    /// </summary>
    protected override List<double> DrawNumbers() => [0, DrawInteger(30, 49), DrawInteger(5, 10)];

    protected override void Show()
    {
        var (dailyWage, days) = (x[1], x[2]);
        SetVariantText(days);
        // The table starts at two days, because the wage for one day is the answer in variant 1.
        var wages = new[] { 2, 3, 4 }.Select(day => NumberText.Format(day * dailyWage));
        ShowPicture(
            new TableFigure(
                [
                    [Translate("q304_day"), "2", "3", "4"],
                    [Translate("q304_jod"), .. wages],
                ],
                "column"
            )
        );
        if (Variant == 1)
            SetAnswers(dailyWage, dailyWage + 10, dailyWage + 20, dailyWage - 10, dailyWage - 20, dailyWage - 30);
        else
            SetAnswers(
                dailyWage * days,
                dailyWage * (days + 1),
                dailyWage * (days - 1),
                dailyWage * (days + 2),
                dailyWage * (days - 2),
                dailyWage * (days - 3)
            );
    }
}

/// <summary>
/// Shows how a club grows. Asks for the rule (variant 1) or for the members after x[2] months (variant 2). x[0] is the monthly growth.
/// </summary>
public sealed class Patterns5() : PatternWithFiveWrongAnswers("q305", 2, 3)
{
    /// <summary>
    /// The second value is unused. The months start at 5, after the last month in the table, so the
    /// answer to variant 2 can't be read from it.
    /// </summary>
    protected override List<double> DrawNumbers() => [DrawInteger(5, 29), 0, DrawInteger(5, 7)];

    protected override void Show()
    {
        var (monthlyGrowth, months) = (x[0], x[2]);
        SetVariantText(months);
        var members = new[] { 1, 2, 4 }.Select(month => NumberText.Format(month * monthlyGrowth));
        ShowPicture(
            new TableFigure(
                [
                    [Translate("q305_months"), "1", "2", "4"],
                    [Translate("q305_peoples"), .. members],
                ],
                "column"
            )
        );
        // The wrong rules have either the right operation with a number that is off by 1, or the
        // right number with another operation. In variant 2 the wrong answers are the members
        // after a different number of months.
        if (Variant == 1)
            SetAnswers(
                RuleText("multibly", monthlyGrowth),
                RuleText("multibly", monthlyGrowth + 1),
                RuleText("multibly", monthlyGrowth - 1),
                RuleText("devide", monthlyGrowth),
                RuleText("sum", monthlyGrowth),
                RuleText("subtract", monthlyGrowth)
            );
        else
            SetAnswers(
                monthlyGrowth * months,
                monthlyGrowth * (months + 1),
                monthlyGrowth * (months - 1),
                monthlyGrowth * (months + 2),
                monthlyGrowth * (months - 2),
                monthlyGrowth * (months + 3)
            );
    }

    static FormattedText RuleText(string rule, double number) => Translate($"q305_{rule}").Replace("@x0@", NumberText.Format(number));
}

/// <summary>
/// Five word problems with one or two unknown numbers. The parameter names in <see cref="Show"/> tell what x holds in each variant.
/// </summary>
public sealed class Patterns6() : PatternWithFiveWrongAnswers("q306", 5, 5)
{
    /// <summary>
    /// The pair in variant 5 is sorted, because AskForPair takes x[0] as the smaller number and
    /// x[1] as the greater one.
    /// </summary>
    protected override List<double> DrawNumbers() =>
        Variant switch
        {
            1 => PurchaseNumbers(price: DrawInteger(11, 15), ballCount: DrawInteger(2, 4)),
            2 => RemovedPartNumbers(whole: DrawInteger(300, 349), part: DrawInteger(150, 179)),
            3 => RemovedPartNumbers(whole: DrawInteger(50, 79), part: DrawInteger(20, 39)),
            4 => CrateNumbers(crateCount: DrawInteger(2, 4), countPerCrate: DrawInteger(10, 19), difference: DrawInteger(5, 19)),
            _ => SumAndProductNumbers([.. DrawMany(2, () => DrawInteger(2, 8)).Order()]),
        };

    static List<double> PurchaseNumbers(double price, double ballCount) => [price, price * ballCount, ballCount, 0, 0];

    static List<double> RemovedPartNumbers(double whole, double part) => [whole, whole - part, part, 0, 0];

    /// <summary>
    /// The first total exceeds the total in the crates by the difference, which is at least 5. With
    /// at most 4 crates, the wrong answer firstTotal - totalInCrates - crateCount therefore stays
    /// positive.
    /// </summary>
    static List<double> CrateNumbers(double crateCount, double countPerCrate, double difference) =>
        [crateCount, crateCount * countPerCrate + difference, crateCount * countPerCrate, 0, 0];

    static List<double> SumAndProductNumbers(List<double> pair) => [pair[0], pair[1], 0, pair[0] + pair[1], pair[0] * pair[1]];

    protected override void Show()
    {
        switch (Variant)
        {
            case 1:
                AskForBalls(price: x[0], paid: x[1], ballCount: x[2]);
                break;
            case 2:
                AskForPart(whole: x[0], remaining: x[1], part: x[2], "cm");
                break;
            case 3:
                AskForPart(whole: x[0], remaining: x[1], part: x[2], "kg");
                break;
            case 4:
                AskHowManyMore(crateCount: x[0], firstTotal: x[1], totalInCrates: x[2]);
                break;
            default:
                AskForPair(smaller: x[0], greater: x[1]);
                break;
        }
    }

    void AskForBalls(double price, double paid, double ballCount)
    {
        SetVariantText(price, paid);
        // An answer is right only if both the equation and the number are. With price 12 and 3
        // balls it is 12 × Δ = 36, 3, while 12 ÷ Δ = 36, 3 has the right number but the wrong
        // operation.
        SetAnswers(
            $"{price} × Δ = {paid}, {ballCount}",
            $"{price} × Δ = {paid}, {ballCount + 1}",
            $"{price} × Δ = {paid}, {ballCount - 1}",
            $"{price} ÷ Δ = {paid}, {ballCount}",
            $"{price} ÷ Δ = {paid}, {ballCount + 1}",
            $"{price} ÷ Δ = {paid}, {ballCount - 1}"
        );
    }

    void AskForPart(double whole, double remaining, double part, string unit)
    {
        SetVariantText(whole, remaining);
        // The sum is the result of adding the remaining part instead of subtracting it. For 60 kg
        // with 35 kg remaining, the right answer is 25 kg, and the wrong ones are close to 25 or
        // to 95.
        var sum = whole + remaining;
        SetAnswers($"{part} {unit}", $"{part + 1} {unit}", $"{part - 1} {unit}", $"{sum} {unit}", $"{sum + 1} {unit}", $"{sum - 1} {unit}");
    }

    void AskHowManyMore(double crateCount, double firstTotal, double totalInCrates)
    {
        // The question compares the first total with a single crate, not with all of them. With 3
        // crates, a first total of 41 and 36 in the crates, one crate holds 12 and the right
        // answer is 41 - 12 = 29.
        var countPerCrate = totalInCrates / crateCount;
        SetVariantText(crateCount, firstTotal, totalInCrates);
        SetAnswers(
            firstTotal - countPerCrate,
            firstTotal + crateCount - totalInCrates,
            firstTotal - totalInCrates - crateCount,
            firstTotal + countPerCrate,
            firstTotal * crateCount - totalInCrates,
            firstTotal - countPerCrate - 1
        );
    }

    void AskForPair(double smaller, double greater)
    {
        // the text tells the sum (x[3]) and the product (x[4]) of the two numbers
        SetVariantText(x[3], x[4]);
        // The last wrong pair keeps the sum but not the product, so the pupil must check both. For
        // 3 and 5, the pair 2 and 6 also has the sum 8, but its product is 12 instead of 15.
        SetAnswers(
            $"{smaller}, {greater}",
            $"{smaller}, {greater - 1}",
            $"{smaller}, {greater + 1}",
            $"{smaller - 1}, {greater}",
            $"{smaller + 1}, {greater}",
            $"{smaller - 1}, {greater + 1}"
        );
    }
}

/// <summary>
/// Asks which equation matches a sentence, and for the unknown number. x[3] is the unknown number, or 0 if it is computed from the other values.
/// </summary>
public sealed class Patterns7() : PatternWithFiveWrongAnswers("q307", 6, 4)
{
    /// <summary>
    /// In variants 5 and 6 the unknown number is computed in Show. The condition in variant 5 keeps
    /// it above 0, and in variant 6 the separate ranges make x[1] - x[2] at least 1.
    /// </summary>
    protected override List<double> DrawNumbers() =>
        Variant switch
        {
            1 => SumNumbers(DrawInteger(10, 29), unknown: DrawInteger(10, 29)),
            2 => ProductNumbers(DrawInteger(10, 19), unknown: DrawInteger(2, 5)),
            3 => DifferenceNumbers(DrawInteger(2, 7), unknown: DrawInteger(10, 19)),
            4 => QuotientNumbers(DrawInteger(2, 7), result: DrawInteger(30, 79)),
            5 => DrawUntil<List<double>>(
                () => [DrawInteger(2, 9), DrawInteger(3, 9), DrawInteger(3, 9), 0],
                numbers => numbers[1] * numbers[2] > numbers[0]
            ),
            _ => [DrawInteger(2, 9), DrawInteger(8, 14), DrawInteger(2, 7), 0],
        };

    static List<double> SumNumbers(double known, double unknown) => [known, known + unknown, 0, unknown];

    static List<double> ProductNumbers(double known, double unknown) => [known, known * unknown, 0, unknown];

    static List<double> DifferenceNumbers(double known, double unknown) => [known, unknown - known, 0, unknown];

    /// <summary>
    /// The unknown is the product, so that dividing it by the known number gives the whole result.
    /// </summary>
    static List<double> QuotientNumbers(double known, double result) => [known, result, 0, known * result];

    protected override void Show()
    {
        SetVariantText();
        // The result is the right side of the equation. Variants 5 and 6 show it as an unsolved
        // expression, such as 4 × 5, and the cast gives all cases a common type. With x[0] = 6,
        // variant 5 then has the unknown 4 × 5 - 6 = 14.
        var (result, unknown) = Variant switch
        {
            5 => ((FormattedText)$"{x[1]} × {x[2]}", x[1] * x[2] - x[0]),
            6 => ($"{x[1]} - {x[2]}", x[0] * (x[1] - x[2])),
            _ => (x[1], x[3]),
        };
        switch (Variant)
        {
            case 1:
                SetAnswers(
                    EquationText("n + Δ"),
                    EquationText("n - Δ"),
                    EquationText("n + Δ", 1),
                    EquationText("n + Δ", -1),
                    EquationText("n + Δ", 2),
                    EquationText("n - Δ", -1)
                );
                break;
            case 2:
                SetAnswers(
                    EquationText("n × Δ"),
                    EquationText("n ÷ Δ"),
                    EquationText("n × Δ", 1),
                    EquationText("n × Δ", 2),
                    EquationText("n ÷ Δ", 1),
                    EquationText("n × Δ", -1)
                );
                break;
            case 3:
                SetAnswers(
                    EquationText("Δ - n"),
                    EquationText("n - Δ"),
                    EquationText("n + Δ"),
                    EquationText("n + Δ", -1),
                    EquationText("Δ - n", 1),
                    EquationText("Δ - n", -1)
                );
                break;
            case 4:
                SetAnswers(
                    EquationText("Δ ÷ n"),
                    EquationText("Δ ÷ n", 1),
                    EquationText("Δ × n"),
                    EquationText("Δ ÷ n", 2),
                    EquationText("Δ × n", 1),
                    EquationText("Δ ÷ n", -1)
                );
                break;
            case 5:
                // This wrong equation has the right number but adds x[0] on the other side. It is
                // written out because EquationText always puts the result alone on the right.
                FormattedText exchangedEquation = $"Δ = {result} + {x[0]}, {unknown}";
                SetAnswers(
                    EquationText("n + Δ"),
                    EquationText("n - Δ", x[0]),
                    exchangedEquation,
                    EquationText("n ÷ Δ", 1),
                    EquationText("n + Δ", -1),
                    EquationText("n × Δ", 2)
                );
                break;
            default:
                SetAnswers(
                    EquationText("Δ ÷ n"),
                    EquationText("Δ × n", 1),
                    EquationText("Δ + n", -1),
                    EquationText("n - Δ"),
                    EquationText("n ÷ Δ", 1),
                    EquationText("n × Δ", -1)
                );
                break;
        }

        // Puts x[0] in place of n and adds the offset only to the unknown number, not to the
        // result. With x[0] = 12, result 30 and unknown 18, n + Δ becomes 12 + Δ = 30, 18, and
        // offset 1 changes just the 18 to 19.
        FormattedText EquationText(string leftSide, double offset = 0) =>
            $"{leftSide.Replace("n", NumberText.Format(x[0]))} = {result}, {unknown + offset}";
    }
}

/// <summary>Four word problems that are solved in two steps. x holds the three numbers of the problem.</summary>
public sealed class Patterns8() : PatternWithFiveWrongAnswers("q313", 4, 3)
{
    /// <summary>
    /// The ranges keep the differences positive. The lowest right answer is 30 + 10 - 24 = 16 in
    /// variant 1 and 4 × 4 - 14 = 2 in variant 3.
    /// </summary>
    protected override List<double> DrawNumbers() =>
        Variant switch
        {
            1 => [DrawInteger(10, 19), DrawInteger(15, 24), DrawInteger(30, 49)],
            2 => [DrawInteger(10, 19), DrawInteger(2, 9), DrawInteger(2, 9)],
            3 => [DrawInteger(2, 14), DrawInteger(4, 8), DrawInteger(4, 8)],
            _ => [DrawInteger(2, 4), DrawInteger(2, 5), DrawInteger(2, 5)],
        };

    protected override void Show()
    {
        SetVariantText();
        var (a, b, c) = (x[0], x[1], x[2]);
        // Many wrong answers are results of only one step or of a wrong operation. In variant 3,
        // the numbers 5, 6 and 7 give 6 × 7 - 5 = 37, while 42 leaves out the subtraction, and 48
        // and 46 are next to the result of adding 5.
        switch (Variant)
        {
            case 1:
                SetAnswers(c + a - b, c - b, c + a - b - 1, c - a, c + a, c + a - b + 1);
                break;
            case 2:
                SetAnswers(a + b + c, c + b, c + a, b + a, a + b + c - 1, a + b + c + 1);
                break;
            case 3:
                SetAnswers(b * c - a, b * c + a + 1, b * c + a - 1, b * c, b * c - 1, b * c - a - 1);
                break;
            default:
                SetAnswers(a * b * c, a * b * c + 1, c * b, c * a, b * a, a * b * c - 3);
                break;
        }
    }
}
