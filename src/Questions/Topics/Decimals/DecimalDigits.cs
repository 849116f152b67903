namespace Vantoq.Questions.Topics;

/// <summary>A decimal whose digits and places matter.</summary>
public abstract class DecimalDigits : TopicQuestion
{
    protected string number = "0.0";

    /// <summary>Random digits. The first and the last one are never 0.</summary>
    protected static string Digits(int count) =>
        string.Concat(Enumerable.Range(0, count).Select(i => Between(i == 0 || i == count - 1 ? 1 : 0, 9)));

    /// <summary>The position of one of the first digits behind the point, but not of a 0.</summary>
    protected int PlaceAmong(int first)
    {
        var point = number.IndexOf('.');
        return One<int>([.. Enumerable.Range(point + 1, Math.Min(first, number.Length - point - 1)).Where(place => number[place] != '0')]);
    }

    protected static double Read(string text) => double.Parse(text, NumberText.Culture);

    /// <summary>What the digit at this position of the text is worth.</summary>
    protected double Worth(int place) => Read(string.Concat(number.Select((sign, i) => i == place || sign == '.' ? sign : '0')));

    /// <summary>Offers the right answer, and wrong ones with the point elsewhere, one of them ("far") two places to the right.</summary>
    protected void AnswerShifted(double right, bool far) => Answer(right, right * 10, right / 10, far ? right * 100 : right / 100);
}

/// <summary>What is the marked digit of a decimal worth?</summary>
public abstract class MarkedDigit(string key, int mostWhole, int leastPlaces) : DecimalDigits
{
    int marked;

    protected override void Draw()
    {
        number = $"{(mostWhole == 0 ? "0" : Digits(Between(1, mostWhole)))}.{Digits(Between(leastPlaces, 3))}";
        marked = PlaceAmong(leastPlaces);
    }

    protected override void Store(StoredValues stored) => stored.Text(ref number).Number(ref marked).Letter();

    protected override void Show()
    {
        x = [Read(number), marked];
        Ask(key);
        Picture(new DigitFigure([number], [Math.Pow(10, number.IndexOf('.') - marked)]));
        AnswerShifted(Worth(marked), far: true);
    }
}

public sealed class Decimals427() : MarkedDigit("q263", 0, 2);

public sealed class Decimals619() : MarkedDigit("q79", 3, 3);

/// <summary>The expanded form of a decimal, in which a part is missing.</summary>
public abstract class MissingPart(string key, int leastWhole, int mostWhole, int places, bool withFractions = false) : DecimalDigits
{
    int missing;

    protected override void Draw()
    {
        number = $"{(mostWhole == 0 ? "0" : Digits(Between(leastWhole, mostWhole)))}.{Digits(places)}";
        missing = PlaceAmong(places > 2 || HasFractions ? 2 : 1);
    }

    /// <summary>The number is like 3.45: one of the two decimal places is missing, and the other one stands there as a fraction.</summary>
    bool HasFractions => withFractions && number[1] == '.';

    protected override void Store(StoredValues stored) => stored.Text(ref number).Number(ref missing).Letter();

    protected override void Show()
    {
        var places = Enumerable.Range(0, number.Length).Where(place => number[place] is not ('0' or '.'));
        var sum = string.Join(" + ", places.Select(place => place == missing ? "\u25FB" : Part(place)));
        x = [Read(number), missing];
        Ask(key, number, sum);
        AnswerShifted(Worth(missing), far: withFractions);
    }

    string Part(int place)
    {
        var behindPoint = place - number.IndexOf('.');
        return HasFractions && behindPoint > 0 ? WideFrac(number[place] - '0', Math.Pow(10, behindPoint)) : NumberText.Of(Worth(place));
    }
}

public sealed class Decimals428() : MissingPart("q264", 0, 0, 2);

public sealed class Decimals437() : MissingPart("q296", 1, 2, 2, withFractions: true);

public sealed class Decimals6110() : MissingPart("q80", 1, 3, 3);

/// <summary>The expanded form is typed, with fractions and with decimals. x holds the digits, from the tens to the thousandths.</summary>
public sealed class AnalyticalFormulaNumberDecimal(string qus_number, string pref_number) : TopicQuestion
{
    protected override void Draw() => x = Several(5, () => Between(1, 9));

    protected override void Store(StoredValues stored)
    {
        stored.Letter().Also(Number);
        List<string> boxes = x.Count == 5 ? Parts.ConvertAll(NumberText.Of) : [];
        stored.CountedTexts(boxes);
        if (stored.IsRead)
            x = [.. new[] { 0, 1, 2, 4, 6 }.Select((box, i) => double.Parse(boxes[box], NumberText.Culture) / (i == 0 ? 10 : 1))];
    }

    double Number => x.Count < 5 ? 0 : 10 * x[0] + x[1] + x[2] / 10 + x[3] / 100 + x[4] / 1000;
    List<double> Parts => [10 * x[0], x[1], x[2], 10, x[3], 100, x[4], 1000, 10 * x[0], x[1], x[2] / 10, x[3] / 100, x[4] / 1000];

    protected override void Show()
    {
        Ask(qus_number, Number);
        Label(Number);
        BoxesInThisForm(int.Parse(pref_number, NumberText.Culture), [.. Parts.Select(part => (Phrase)part)]);
    }
}
