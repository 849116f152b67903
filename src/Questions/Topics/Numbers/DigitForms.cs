namespace Vantoq.Questions.Topics;

/// <summary>A number of two, three or four digits is to be found in the other digits: Eastern Arabic (٤٥) or Western ones (45).</summary>
public abstract class DigitForms() : TopicQuestion(variants: 3)
{
    protected override void Draw() => x = [Between(10, 99), Between(100, 999), Between(1000, 9999)];

    protected override void Store(StoredValues stored) => stored.Letter().Numbers(x, 3);

    protected double Shown => x[Variant - 1];

    protected static Phrase Eastern(double number) => string.Concat(NumberText.Of(number).Select(digit => (char)('\u0660' + digit - '0')));
}

public sealed class ArabicNumbersClass3Unit1Lesson7 : DigitForms
{
    protected override void Show()
    {
        Ask("q1743", Eastern(Shown));
        Answer(Shown, Shown + 1, Shown - 1, Shown + 2);
    }
}

public sealed class indianNumbersClass3Unit1Lesson7 : DigitForms
{
    protected override void Show()
    {
        indianTextInTheButton = true;
        Ask("q1684", Shown);
        Answer(Eastern(Shown), Eastern(Shown + 1), Eastern(Shown + 2), Eastern(Shown - 1));
    }
}
