namespace Vantoq.Questions;

/// <summary>Which value does the marked digit of a large number stand for?</summary>
public class SymbolicValue : Question
{
    /// <summary>The marks around the digit in the stored number.</summary>
    const string Mark = "<color=#F63C3C>",
        EndMark = "</color>";

    /// <summary>The number with its marked digit; the answers follow from it.</summary>
    public string qusnumber = "";
    public string ansNumber = "";

    public override void getLimitations()
    {
        var digits = Enumerable.Range(0, Chance.Integer(6, 8)).Select(place => Chance.Integer(place == 0 ? 1 : 0, 10).ToString()).ToArray();
        var marked = Chance.One([.. Enumerable.Range(0, 3).Where(place => digits[place] != "0")]);
        digits[marked] = Mark + digits[marked] + EndMark;
        qusnumber = string.Concat(digits);
    }

    /// <summary>The marked digit and what its place is worth.</summary>
    public override IReadOnlyList<double> Values => qusnumber == "" ? [] : [Value()[0] - '0', Math.Pow(10, Value().Length - 1)];

    public override List<string> getValues() => [qusnumber];

    public override void setValues(string[] values) => qusnumber = values[0];

    public override string ShownText => qusnumber.Replace(Mark, $"<color={Colours.Ink(Colours.Red)}>") + Terms.Get("q6");

    public override void getAnswer()
    {
        ansNumber = Value();
        Offer(ansNumber, ansNumber + "0", ansNumber[..^1], ansNumber + "00");
    }

    public override void checkAnswer() => theCorrectAnswer = ansNumber = Value();

    string Value()
    {
        var parts = qusnumber.Split(Mark)[1].Split(EndMark);
        return parts[0] + new string('0', parts[1].Length);
    }
}
