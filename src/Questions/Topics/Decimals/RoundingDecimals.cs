namespace Vantoq.Questions.Topics;

/// <summary>Asks for a rounded decimal. Wrong answers are close to the right one, or are rounded to another decimal place.</summary>
public abstract class RoundedDecimal() : TopicQuestion(variants: 3)
{
    protected abstract int MinWholePart { get; }
    protected abstract int MaxWholePart { get; }

    protected override void DrawValues() =>
        x = [DrawInteger(MinWholePart, MaxWholePart) + DrawInteger(1, 9) / 10.0 + DrawInteger(1, 9) / 100.0];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter();

    /// <summary>The number to round. Its type is decimal, because equal answers are only recognised if they are exactly equal.</summary>
    protected decimal Number => (decimal)x[0];

    protected decimal Rounded(int places) => Math.Round(Number, places, MidpointRounding.AwayFromZero);

    protected static decimal PlaceValue(int places) =>
        places switch
        {
            0 => 1,
            1 => .1m,
            _ => .01m,
        };

    protected decimal RoundedInWrongDirection(int places) =>
        Rounded(places) + (Rounded(places) > Number ? -PlaceValue(places) : PlaceValue(places));

    protected static FormattedText[] ToFormattedTexts(params decimal[] numbers) =>
        Array.ConvertAll(numbers, number => (FormattedText)(double)number);
}

public sealed class Decimals4610 : RoundedDecimal
{
    protected override int MinWholePart => Variant == 1 ? 1 : 10;
    protected override int MaxWholePart =>
        Variant switch
        {
            1 => 9,
            2 => 79,
            _ => 19,
        };

    protected override void Show()
    {
        var wholePart = Math.Floor(Number);
        SetQuestionText($"q274_{Variant}");
        SetAnswers((double)Rounded(0), ToFormattedTexts(RoundedInWrongDirection(0), wholePart - 1, wholePart + 2));
    }
}

/// <summary>Asks for a decimal rounded to ones (variant 1) or to tenths (variants 2 and 3).</summary>
public sealed class Decimals469 : RoundedDecimal
{
    protected override int MinWholePart => 1;
    protected override int MaxWholePart => 19;

    protected override void Show()
    {
        var tenths = Math.Floor(10 * Number) / 10;
        SetQuestionText($"q273_{Variant}");
        if (Variant == 1)
            SetAnswers((double)Rounded(0), ToFormattedTexts(RoundedInWrongDirection(0), Number + .01m, Rounded(1)));
        else
            SetAnswers(
                (double)Rounded(1),
                ToFormattedTexts(RoundedInWrongDirection(1), Variant == 2 ? tenths - .1m : tenths + .2m, Rounded(0))
            );
    }
}

/// <summary>Asks for an estimate of a sum, for which both numbers are rounded to ones.</summary>
public sealed class Decimals611 : TopicQuestion
{
    protected override void DrawValues()
    {
        var denominator = PickOne(10, 100);
        x = [DrawNumber(denominator), DrawNumber(denominator)];
    }

    /// <summary>
    /// Draws a number with tenths (denominator 10) or hundredths (100), but none that ends in .5, because it could be rounded in two ways.
    /// </summary>
    double DrawNumber(double denominator) =>
        DrawInteger(1, 9)
        + DrawUntil(() => DrawInteger((int)denominator / 10, (int)denominator - 1) / denominator, decimalPart => decimalPart != .5);

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        var rightAnswer = Math.Round(x[0]) + Math.Round(x[1]);
        SetQuestionText("q20");
        SetAnswers(rightAnswer, rightAnswer - 1, rightAnswer - 2, rightAnswer + 1);
    }
}

/// <summary>
/// Asks for a decimal rounded to ones, tenths or hundredths (variants 1 to 3). wrongAnswerPlaces: for each variant, the number of decimal places to
/// which one wrong answer is rounded.
/// </summary>
public abstract class RoundedToPlace(string key, int minWholePart, int maxWholePart, int[] wrongAnswerPlaces) : RoundedDecimal
{
    protected override int MinWholePart => minWholePart;
    protected override int MaxWholePart => maxWholePart;

    protected override void DrawValues()
    {
        base.DrawValues();
        x = [x[0] + DrawInteger(1, 9) / 1000.0];
    }

    protected override void Show()
    {
        var places = Variant - 1;
        decimal rightAnswer = Rounded(places),
            placeValue = PlaceValue(places);
        // a number below 1 can be rounded to 0, and a wrong answer that is smaller by 1 would then be negative
        var secondWrongAnswer = places == 0 && maxWholePart == 0 ? rightAnswer + .1m : rightAnswer - placeValue;
        SetQuestionText($"{key}_{Variant}");
        SetAnswers((double)rightAnswer, ToFormattedTexts(rightAnswer + placeValue, secondWrongAnswer, Rounded(wrongAnswerPlaces[places])));
    }
}

public sealed class Decimals6410() : RoundedToPlace("q566", 0, 0, wrongAnswerPlaces: [2, 2, 0]);

public sealed class Decimals644() : RoundedToPlace("q106", 1, 19, wrongAnswerPlaces: [1, 2, 1]);

/// <summary>Asks for the sum (variant 1) or the difference of two decimals that are rounded first.</summary>
public sealed class Decimals664() : TopicQuestion(variants: 3)
{
    // x holds the number of decimal places to which the numbers are rounded, and both numbers
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () =>
            {
                var wholePart = Variant == 3 ? DrawInteger(24, 26) : DrawInteger(3, 89);
                var secondNumber = Variant switch
                {
                    1 => DrawInteger(1, 89) + DrawDecimalPart(),
                    2 => wholePart - DrawInteger(1, 2) + DrawDecimalPart(),
                    _ => 23.35,
                };
                return [DrawInteger(0, 2), wholePart + DrawDecimalPart(), secondNumber];
            },
            numbers => Result(numbers) > .2 // a smaller result would make a wrong answer negative
        );

    static double DrawDecimalPart() => DrawInteger(11, 98) / 100.0 + DrawInteger(1, 9) / 1000.0;

    double Result(List<double> numbers)
    {
        decimal first = Rounded(numbers[1], (int)numbers[0]),
            second = Rounded(numbers[2], (int)numbers[0]);
        return (double)(Variant == 1 ? first + second : first - second);
    }

    static decimal Rounded(double number, int places) => Math.Round((decimal)number, places, MidpointRounding.AwayFromZero);

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var rightAnswer = Result(x);
        SetQuestionText(
            Variant switch
            {
                1 => "q117_1",
                2 => "q117_2",
                _ => "q117_6",
            },
            Translate($"q117_{3 + x[0]}"),
            x[1],
            x[2]
        );
        double[] wrongAnswerOffsets = Variant == 1 ? [1, .2, .1] : [rightAnswer < 2 ? 1 : -1, -.1, -.2];
        SetAnswers(rightAnswer, [.. wrongAnswerOffsets.Select(offset => (FormattedText)Math.Round(rightAnswer + offset, 2))]);
    }
}
