namespace Vantoq.Questions;

/// <summary>Asks for the value of a marked digit in a large number: 4000 for the 4 in 14 250.</summary>
public class SymbolicValue : Question
{
    /// <summary>The colour tags around the marked digit in the stored number.</summary>
    const string DigitStartTag = "<color=#F63C3C>",
        DigitEndTag = "</color>";

    /// <summary>The number, with tags around its marked digit.</summary>
    public string qusnumber = "";

    /// <summary>The right answer: the value of the marked digit, such as "4000".</summary>
    public string ansNumber = "";

    public override void getLimitations()
    {
        var digits = Enumerable
            .Range(0, RandomSource.NextInteger(6, 8))
            .Select(index => RandomSource.NextInteger(index == 0 ? 1 : 0, 10).ToString())
            .ToArray();
        var markedDigitIndex = RandomSource.Pick([.. Enumerable.Range(0, 3).Where(index => digits[index] != "0")]);
        digits[markedDigitIndex] = DigitStartTag + digits[markedDigitIndex] + DigitEndTag;
        qusnumber = string.Concat(digits);
    }

    /// <summary>The marked digit and its place value: 4 and 1000 for the 4 in 14 250.</summary>
    public override IReadOnlyList<double> Values =>
        qusnumber == "" ? [] : [MarkedDigitValueText()[0] - '0', Math.Pow(10, MarkedDigitValueText().Length - 1)];

    public override List<string> getValues() => [qusnumber];

    public override void setValues(string[] values) => qusnumber = values[0];

    public override string ShownText => qusnumber.Replace(DigitStartTag, $"<color={Colours.ForText(Colours.Red)}>") + Terms.Get("q6");

    public override void getAnswer()
    {
        ansNumber = MarkedDigitValueText();
        SetShuffledChoices(ansNumber, ansNumber + "0", ansNumber[..^1], ansNumber + "00");
    }

    public override void checkAnswer() => theCorrectAnswer = ansNumber = MarkedDigitValueText();

    string MarkedDigitValueText()
    {
        var parts = qusnumber.Split(DigitStartTag)[1].Split(DigitEndTag);
        return parts[0] + new string('0', parts[1].Length);
    }
}
