/*
 * Splits a number of six or seven digits into the values of its nonzero digits and hides one of
 * them. DrawValues keeps only the number and the finished sum, and Show finds the hidden part by
 * comparing the two.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Asks for the missing part in the expanded form of a large number, such as 400000 + ◻ + 300.</summary>
public sealed class AnalyticValue : TopicQuestion
{
    string number = "",
        sum = "";

    protected override void DrawValues()
    {
        number = $"{DrawInteger(1, 9)}{DrawInteger(0, 9)}{DrawInteger(0, 99999):00000}"[..DrawInteger(6, 7)];
        var digitIndices = Enumerable.Range(0, number.Length).Where(index => number[index] != '0').ToList();
        // Hides the second or third nonzero digit, or the last one if there are fewer. The first
        // digit is never 0, so the list is never empty.
        var missingIndex = digitIndices[Math.Min(DrawInteger(1, 2), digitIndices.Count - 1)];
        // the box ◻ (U+25FB) stands for the missing part
        sum = string.Join(" + ", digitIndices.Select(index => index == missingIndex ? "\u25FB" : DigitValueText(index)));
    }

    protected override void StoreValues(StoredValues stored) => stored.Text(ref number).Text(ref sum);

    string DigitValueText(int index) => number[index] + new string('0', number.Length - 1 - index);

    protected override void Show()
    {
        var parts = Enumerable.Range(0, number.Length).Where(index => number[index] != '0').Select(DigitValueText).ToList();
        // For 400300 and "400000 + ◻", the part left over is 300. The separator must match the one
        // used in DrawValues.
        var rightAnswer = double.Parse(parts.Except(sum.Split(" + ")).First(), NumberText.Culture);
        x = [double.Parse(number, NumberText.Culture)];
        SetQuestionText("q10", number, sum);
        SetAnswers(rightAnswer, rightAnswer * 10, rightAnswer / 10, rightAnswer * 100);
    }
}
