namespace Vantoq.Questions.Topics;

/// <summary>Asks for a number rounded to the nearest half. x holds the number's numerator, its denominator, and optionally its whole part.</summary>
public abstract class NearestHalf(string key) : TopicQuestion
{
    protected static string Half => WideFractionTex(1, 2);

    /// <summary>
    /// Whether a fraction can be rounded to the nearest half without doubt. 1/4 and 3/4 are in the middle, and 1/2 needs no rounding.
    /// </summary>
    protected static bool HasSingleNearestHalf(double fractionalPart) => fractionalPart is not (.25 or .5 or .75);

    protected double WholePart => x.Count > 2 ? x[2] : 0;

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ComputedValue(key).ScreenLetter();

    protected void SetTextAndAnswers(params FormattedText[] values)
    {
        SetQuestionText(key, values);
        double fractionalPart = x[0] / x[1] % 1,
            whole = WholePart + Math.Floor(x[0] / x[1]);
        FormattedText WithHalf(double number) => WideFractionTex(1, 2, number);
        if (fractionalPart < .25)
            SetAnswers(whole, Half, WithHalf(whole + 1), whole + 1);
        else if (fractionalPart > .75)
            SetAnswers(whole + 1, WithHalf(whole + 1), whole + 2, whole);
        else
            SetAnswers(WithHalf(whole), WithHalf(whole + 1), whole + 1, whole);
    }
}

public sealed class Fraction444() : NearestHalf("q337")
{
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () =>
            {
                var denominator = PickOne(3, 5, 6, 7, 8, 9);
                return [DrawInteger(1, denominator - 1), denominator, DrawInteger(0, 2)];
            },
            numbers => HasSingleNearestHalf(numbers[0] / numbers[1])
        );

    protected override void StoreValues(StoredValues stored)
    {
        var whole = WholePart;
        var fraction = x.Take(2).ToList();
        stored.Numbers(fraction, 2).ComputedValue("q337").Number(ref whole).ScreenLetter();
        x = [.. fraction, whole];
    }

    protected override void Show() => SetTextAndAnswers(Half, WideFractionTex(x[0], x[1], x[2]));
}

/// <summary>Asks for a number of minutes in hours, rounded to the nearest half hour.</summary>
public sealed class Fraction445() : NearestHalf("q338")
{
    protected override void DrawValues() => x = [PickOne(20, 25, 35, 40, 50, 55, 70, 80, 85, 95, 100), 60];

    protected override void Show() => SetTextAndAnswers(x[0]);
}

/// <summary>Asks whether a distance is closer to half a kilometre or to a whole kilometre.</summary>
public sealed class Fraction446() : NearestHalf("q339")
{
    protected override void DrawValues()
    {
        var denominator = DrawInteger(6, 9);
        x = [Math.Round(denominator / 2.0) + DrawInteger(1, Math.Clamp(9 - denominator, 1, 2)), denominator];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ComputedValue("q339").ComputedValue(0).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q339", WideFractionTex(x[0], x[1]));
        if (x[0] / x[1] > .75)
            SetAnswers(1, Half);
        else
            SetAnswers(Half, 1);
    }
}

/// <summary>Asks which part of its matches a team has won, rounded to the nearest half.</summary>
public sealed class Fraction447() : NearestHalf("q340")
{
    protected override void DrawValues()
    {
        var matchCount = PickOne(25, 30, 40, 50);
        var winCount = DrawInteger(20, matchCount - 1);
        x =
        [
            HasSingleNearestHalf((double)winCount / matchCount)
                ? winCount
                : DrawUntil(() => DrawInteger(1, matchCount - 1), wins => HasSingleNearestHalf((double)wins / matchCount)),
            matchCount,
        ];
    }

    protected override void Show() => SetTextAndAnswers(x[0], x[1], Half);
}
