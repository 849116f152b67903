/*
 * Converts numbers between two sets of digits, with one subclass for each direction. The base
 * class draws and stores the numbers, and Variant selects the one that both subclasses show and
 * build their answers from.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Asks for the same number in the other kind of digits, Eastern Arabic (٤٥) or Western (45). The number has two to four digits.</summary>
public abstract class DigitForms() : TopicQuestion(variants: 3)
{
    /// <summary>
    /// All three lengths are drawn whatever the variant, so that ShownNumber can use Variant - 1 as
    /// the index.
    /// </summary>
    protected override void DrawValues() => x = [DrawInteger(10, 99), DrawInteger(100, 999), DrawInteger(1000, 9999)];

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().Numbers(x, 3);

    protected double ShownNumber => x[Variant - 1];

    /// <summary>
    /// Moves each character by its distance from '0', so '4' becomes U+0664. This works only for
    /// digits, so the number must be whole and not negative.
    /// </summary>
    protected static FormattedText InEasternDigits(double number) =>
        string.Concat(NumberText.Format(number).Select(digit => (char)('\u0660' + digit - '0')));
}

public sealed class ArabicNumbersClass3Unit1Lesson7 : DigitForms
{
    protected override void Show()
    {
        SetQuestionText("q1743", InEasternDigits(ShownNumber));
        SetAnswers(ShownNumber, ShownNumber + 1, ShownNumber - 1, ShownNumber + 2);
    }
}

public sealed class indianNumbersClass3Unit1Lesson7 : DigitForms
{
    protected override void Show()
    {
        indianTextInTheButton = true;
        SetQuestionText("q1684", ShownNumber);
        SetAnswers(
            InEasternDigits(ShownNumber),
            InEasternDigits(ShownNumber + 1),
            InEasternDigits(ShownNumber + 2),
            InEasternDigits(ShownNumber - 1)
        );
    }
}
