namespace Vantoq.Questions.Topics;

/// <summary>The base class for questions with a division, most of them word problems. x holds the divisor and the dividend.</summary>
public abstract class DivisionStory(string key) : TopicQuestion
{
    protected string Key => key;
    protected double Divisor => x[0];
    protected double Dividend => x[1];
    protected double Quotient => Math.Floor(Dividend / Divisor);
    protected double Remainder => Dividend % Divisor;

    protected override void StoreValues(StoredValues stored) =>
        stored.Numbers(x, 2).ComputedValue(Remainder).ComputedValue(Quotient).ScreenLetter();

    protected override void Show() => SetQuestionText(key, Divisor, Dividend, Remainder, Quotient);
}

/// <summary>A word problem whose answer is the quotient without the remainder, such as a number of full boxes.</summary>
public abstract class QuotientRoundedDown(string key, int minFactor = 3, int wrongAnswerOffset = 3) : DivisionStory(key)
{
    protected override void DrawValues()
    {
        var divisor = DrawInteger(minFactor, 9);
        x = [divisor, divisor * DrawInteger(minFactor, 9) + DrawInteger(1, Math.Max(1, (divisor - 3) / 2))];
    }

    protected override void Show()
    {
        base.Show();
        SetAnswers(Quotient, Quotient + 2, Quotient + wrongAnswerOffset, Quotient - 1);
    }
}

public sealed class Division() : QuotientRoundedDown("q2084");

public sealed class Division1() : QuotientRoundedDown("q2088", 4);

public sealed class Division2() : QuotientRoundedDown("q2089");

public sealed class Division3() : QuotientRoundedDown("q2090", wrongAnswerOffset: 1);

/// <summary>A word problem whose answer is the quotient rounded up, such as the number of boats for some passengers.</summary>
public abstract class QuotientRoundedUp(string key) : DivisionStory(key)
{
    protected override void DrawValues()
    {
        var divisor = DrawInteger(3, 9);
        x = [divisor, DrawInteger(2 * divisor, 99)];
    }

    protected double RoundedUpQuotient => Math.Ceiling(Dividend / Divisor);
    protected virtual double SecondWrongAnswer => Quotient + 3;

    protected override void Show()
    {
        base.Show();
        SetAnswers(RoundedUpQuotient, Quotient + 2, SecondWrongAnswer, Quotient - 1);
    }
}

public sealed class Div() : QuotientRoundedUp("q2101");

public sealed class Colors() : QuotientRoundedUp("q2440_boxes");

/// <summary>A word problem whose answer is the quotient rounded up. The division nearly always has a remainder.</summary>
public abstract class QuotientUsuallyRoundedUp(string key) : QuotientRoundedUp(key)
{
    protected override void DrawValues()
    {
        int divisor = DrawInteger(3, 9),
            dividend = DrawInteger(10 * divisor, 99);
        x = [divisor, dividend % divisor == 0 ? DrawInteger(10, 99) : dividend];
    }
}

public sealed class Div1() : QuotientUsuallyRoundedUp("q2104");

public sealed class Div2() : QuotientUsuallyRoundedUp("q2105")
{
    protected override double SecondWrongAnswer => Dividend;
}

public sealed class Div3() : QuotientUsuallyRoundedUp("q2112")
{
    protected override double SecondWrongAnswer => RoundedUpQuotient - 1;
}

/// <summary>
/// The pupil types the remainder and the quotient of a division. The quotient is below quotientLimit; 0 means no limit.
/// </summary>
public abstract class QuotientAndRemainder(string key, int minQuotient, int quotientLimit) : DivisionStory(key)
{
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () =>
                DrawInteger(2, 9) is var divisor
                    ? [divisor, DrawInteger(minQuotient * divisor, quotientLimit == 0 ? 99 : quotientLimit * divisor - 1)]
                    : [],
            numbers => numbers[1] % numbers[0] != 0
        );

    protected override void Show()
    {
        SetQuestionText(Key, Divisor, Dividend);
        SetLabels(Dividend, Divisor, Translate(Key + "_2"), Translate(Key + "_1"));
        SetBoxAnswers(334, Remainder, Quotient);
    }
}

public sealed class Division5() : QuotientAndRemainder("q2100", 10, 0);

public sealed class Division12() : QuotientAndRemainder("q2132", 2, 10);

/// <summary>
/// Asks about a division whose properties the question bank sets. greater: 1 for quotients below 10, 2 for greater ones, 0 for any. rest: 1 for
/// divisions with a remainder, 2 for those without. answer: "product" asks for the quotient, "mod" for the remainder.
/// </summary>
public sealed class Divisions(Limitation xLimParm, string qus, string imgName, int greater, string answer, int rest, string Round_the_rest)
    : DivisionStory(qus)
{
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () =>
            {
                var divisor = (int)xLimParm.getNo(null);
                return [divisor, DrawInteger(greater == 2 ? 10 * divisor : 2 * divisor, greater == 1 ? 10 * divisor - 1 : 99)];
            },
            numbers =>
                rest switch
                {
                    1 => numbers[1] % numbers[0] != 0,
                    2 => numbers[1] % numbers[0] == 0,
                    _ => true,
                }
        );

    protected override void Show()
    {
        base.Show();
        var result = answer == "mod" ? Remainder : Quotient;
        var roundingUp = rest == 1 && Round_the_rest == "yes" ? 1 : 0;
        SetAnswers(result + roundingUp, result + 2, result + 3, result + 1 - roundingUp);
    }
}

/// <summary>Asks whether a division has a remainder (with_rest = "yes"), or whether it has none.</summary>
public sealed class Division_yes_no(Limitation xLimParm, string qus, string imgName, int greater, string with_rest) : DivisionStory(qus)
{
    protected override void DrawValues()
    {
        var divisor = (int)xLimParm.getNo(null);
        var quotient = greater == 1 ? DrawInteger(2, 9) : DrawInteger(10, 99 / divisor);
        // about half of the divisions have no remainder
        x = [divisor, Math.Min(99, divisor * quotient + (DrawInteger(1, 2) == 1 ? 0 : DrawInteger(1, divisor - 1)))];
    }

    protected override void Show()
    {
        base.Show();
        SetYesNoAnswers(Remainder != 0 == (with_rest == "yes"));
    }
}
