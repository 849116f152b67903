namespace Vantoq.Questions.Topics;

/// <summary>The base class for questions about the place values of a decimal's digits.</summary>
public abstract class DecimalDigits : TopicQuestion
{
    protected string number = "0.0";

    /// <summary>Returns a text of random digits. The first and the last digit aren't 0.</summary>
    protected static string DrawDigits(int count) =>
        string.Concat(Enumerable.Range(0, count).Select(i => DrawInteger(i == 0 || i == count - 1 ? 1 : 0, 9)));

    /// <summary>Picks one of the first decimal places whose digit isn't 0, and returns its index in the number's text.</summary>
    protected int PickDecimalPosition(int placeCount)
    {
        var point = number.IndexOf('.');
        return PickOne<int>([
            .. Enumerable.Range(point + 1, Math.Min(placeCount, number.Length - point - 1)).Where(index => number[index] != '0'),
        ]);
    }

    protected static double ParseNumber(string text) => double.Parse(text, NumberText.Culture);

    /// <summary>Returns the value of the digit at an index of the number's text: 0.05 for the 5 in "3.45".</summary>
    protected double DigitValue(int index) =>
        ParseNumber(string.Concat(number.Select((character, i) => i == index || character == '.' ? character : '0')));

    /// <summary>
    /// Sets the right answer and three wrong answers with a shifted decimal point. The third wrong answer is 100 times as great as the right one if
    /// offersTwoPlacesRight is true, otherwise a hundredth of it.
    /// </summary>
    protected void OfferShiftedDecimals(double rightAnswer, bool offersTwoPlacesRight) =>
        SetAnswers(rightAnswer, rightAnswer * 10, rightAnswer / 10, offersTwoPlacesRight ? rightAnswer * 100 : rightAnswer / 100);
}

/// <summary>Asks for the value of the marked digit in a decimal.</summary>
public abstract class MarkedDigit(string key, int maxWholeDigits, int minDecimalPlaces) : DecimalDigits
{
    int markedPosition;

    protected override void DrawValues()
    {
        number =
            $"{(maxWholeDigits == 0 ? "0" : DrawDigits(DrawInteger(1, maxWholeDigits)))}.{DrawDigits(DrawInteger(minDecimalPlaces, 3))}";
        markedPosition = PickDecimalPosition(minDecimalPlaces);
    }

    protected override void StoreValues(StoredValues stored) => stored.Text(ref number).Number(ref markedPosition).ScreenLetter();

    protected override void Show()
    {
        x = [ParseNumber(number), markedPosition];
        SetQuestionText(key);
        ShowPicture(new UnderlinedDigitFigure([number], [Math.Pow(10, number.IndexOf('.') - markedPosition)]));
        OfferShiftedDecimals(DigitValue(markedPosition), offersTwoPlacesRight: true);
    }
}

public sealed class Decimals427() : MarkedDigit("q263", 0, 2);

public sealed class Decimals619() : MarkedDigit("q79", 3, 3);

/// <summary>Asks for the missing part in the expanded form of a decimal: 3 + ◻ + 0.05 for 3.45.</summary>
public abstract class MissingPart(string key, int minWholeDigits, int maxWholeDigits, int decimalPlaces, bool withFractions = false)
    : DecimalDigits
{
    int missingPosition;

    protected override void DrawValues()
    {
        number = $"{(maxWholeDigits == 0 ? "0" : DrawDigits(DrawInteger(minWholeDigits, maxWholeDigits)))}.{DrawDigits(decimalPlaces)}";
        missingPosition = PickDecimalPosition(decimalPlaces > 2 || HasFractions ? 2 : 1);
    }

    /// <summary>
    /// Whether decimal places are written as fractions (3 + 4/10 + …). This is only done for numbers with one digit before the point.
    /// </summary>
    bool HasFractions => withFractions && number[1] == '.';

    protected override void StoreValues(StoredValues stored) => stored.Text(ref number).Number(ref missingPosition).ScreenLetter();

    protected override void Show()
    {
        var digitIndices = Enumerable.Range(0, number.Length).Where(index => number[index] is not ('0' or '.'));
        // the box ◻ (U+25FB) stands for the missing part
        var sum = string.Join(" + ", digitIndices.Select(index => index == missingPosition ? "\u25FB" : PartText(index)));
        x = [ParseNumber(number), missingPosition];
        SetQuestionText(key, number, sum);
        OfferShiftedDecimals(DigitValue(missingPosition), offersTwoPlacesRight: withFractions);
    }

    string PartText(int index)
    {
        var decimalPlace = index - number.IndexOf('.');
        return HasFractions && decimalPlace > 0
            ? WideFractionTex(number[index] - '0', Math.Pow(10, decimalPlace))
            : NumberText.Format(DigitValue(index));
    }
}

public sealed class Decimals428() : MissingPart("q264", 0, 0, 2);

public sealed class Decimals437() : MissingPart("q296", 1, 2, 2, withFractions: true);

public sealed class Decimals6110() : MissingPart("q80", 1, 3, 3);

/// <summary>
/// The pupil types the expanded form of a decimal, once with fractions and once with decimals. x holds the digits, beginning with the tens.
/// </summary>
public sealed class AnalyticalFormulaNumberDecimal(string qus_number, string pref_number) : TopicQuestion
{
    protected override void DrawValues() => x = DrawMany(5, () => DrawInteger(1, 9));

    protected override void StoreValues(StoredValues stored)
    {
        stored.ScreenLetter().ComputedValue(Number);
        List<string> boxes = x.Count == 5 ? Parts.ConvertAll(NumberText.Format) : [];
        stored.TextsWithCount(boxes);
        if (stored.IsReading)
            // boxes 0, 1, 2, 4 and 6 hold the five digits; box 0 holds the value of the tens, such as 30 for the digit 3
            x = [.. new[] { 0, 1, 2, 4, 6 }.Select((box, i) => double.Parse(boxes[box], NumberText.Culture) / (i == 0 ? 10 : 1))];
    }

    double Number => x.Count < 5 ? 0 : 10 * x[0] + x[1] + x[2] / 10 + x[3] / 100 + x[4] / 1000;
    List<double> Parts => [10 * x[0], x[1], x[2], 10, x[3], 100, x[4], 1000, 10 * x[0], x[1], x[2] / 10, x[3] / 100, x[4] / 1000];

    protected override void Show()
    {
        SetQuestionText(qus_number, Number);
        SetLabels(Number);
        SetExactBoxAnswers(int.Parse(pref_number, NumberText.Culture), [.. Parts.Select(part => (FormattedText)part)]);
    }
}
