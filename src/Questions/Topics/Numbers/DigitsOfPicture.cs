namespace Vantoq.Questions.Topics;

/// <summary>Asks for a four-digit number that a picture represents. Most wrong answers have the same digits in another order.</summary>
public abstract class DigitsOfPicture : TopicQuestion
{
    protected static List<string> PlaceNames => [.. new[] { "thousands", "hundreds", "tens", "ones" }.Select(Translate)];

    /// <summary>The digits of the number, beginning with the thousands.</summary>
    protected abstract List<int> Digits { get; }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().Numbers(x, 4);

    protected void SetContent(string key, Figure figure)
    {
        SetQuestionText(key);
        ShowPicture(figure);
        var (thousands, hundreds, tens, ones) = (Digits[0], Digits[1], Digits[2], Digits[3]);
        List<double> choices = [FromDigits(thousands, hundreds, tens, ones)];
        double[] wrongNumbers =
            Digits.Count(digit => digit == 0) == 2
                ?
                [
                    FromDigits(ones, tens, hundreds, thousands),
                    FromDigits(hundreds, thousands, tens, ones),
                    FromDigits(thousands, hundreds, ones, tens),
                ]
                :
                [
                    FromDigits(thousands, tens, hundreds, ones),
                    FromDigits(tens, thousands, hundreds, ones),
                    FromDigits(thousands, hundreds, ones, tens),
                ];
        foreach (var number in wrongNumbers)
        {
            var distinctNumber = number;
            while (choices.Contains(distinctNumber))
                distinctNumber++; // exchanging two equal digits gives a number that is already among the choices
            choices.Add(distinctNumber);
        }
        SetAnswers(choices[0], choices[1], choices[2], choices[3]);
    }

    static double FromDigits(int thousands, int hundreds, int tens, int ones) => 1000 * thousands + 100 * hundreds + 10 * tens + ones;
}

/// <summary>Asks for a number that is represented by base-ten blocks.</summary>
public sealed class BoxesClass3Unit1Lesson1 : DigitsOfPicture
{
    protected override void DrawValues() => x = [DrawInteger(1, 2), DrawInteger(1, 5), DrawInteger(1, 3), DrawInteger(1, 6)];

    protected override List<int> Digits => x.ConvertAll(digit => (int)digit);

    protected override void Show() => SetContent("q1644", new BaseTenBlocksFigure(Digits[0], Digits[1], Digits[2], Digits[3]));
}

/// <summary>Asks for a number that is represented by beads on an abacus. x holds the digits, beginning with the ones.</summary>
public abstract class BeadsQuestion(string key, int maxDigit, int zeroCount) : DigitsOfPicture
{
    protected override void DrawValues()
    {
        x = DrawMany(4, () => DrawInteger(1, maxDigit));
        foreach (var index in DrawDistinctIntegers(zeroCount, 0, 2))
            x[(int)index] = 0; // sets some digits to 0, but never the thousands (index 3)
    }

    protected override List<int> Digits => [(int)x[3], (int)x[2], (int)x[1], (int)x[0]];

    protected override void Show() => SetContent(key, new AbacusFigure(Digits, PlaceNames));
}

public sealed class CounterClass3Unit1Lesson1(bool includeZeros, int numberOfZeros)
    : BeadsQuestion("q1645", 9, includeZeros ? numberOfZeros : 0);

public sealed class ForkClass3Unit1Lesson1(bool includeZeros, int numberOfZeros)
    : BeadsQuestion("q1654", 5, includeZeros ? numberOfZeros : 0);

public sealed class Class3Unit1Lesson2(string qusid, string pic) : BeadsQuestion(qusid, 9, 0);
