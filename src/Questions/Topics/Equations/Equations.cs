namespace Vantoq.Questions.Topics;

/// <summary>
/// The base class for questions about equations and expressions with two numbers, A and B. In most questions, each variant has its own text, such as
/// "q13_2".
/// </summary>
public abstract class EquationQuestion(string key, int variants) : TopicQuestion(variants)
{
    protected double A => x[0];
    protected double B => x[1];

    protected override void DrawValues() => x = DrawUntil(DrawNumbers, numbers => AreValid(numbers[0], numbers[1]));

    protected abstract List<double> DrawNumbers();

    protected virtual bool AreValid(double a, double b) => true;

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected void SetVariantText(params FormattedText[] values) => SetQuestionText(numofstates > 1 ? $"{key}_{Variant}" : key, values);

    /// <summary>Returns an answer with two lines: an equation and its solution.</summary>
    protected static FormattedText WithSolution(FormattedText equation, double solution) => $"{equation}\n x = {solution}";
}

/// <summary>Asks for the solution of an equation with a sum or a difference.</summary>
public sealed class Equations727() : EquationQuestion("q17", 2)
{
    protected override List<double> DrawNumbers() => [DrawInteger(1, 100), DrawInteger(2, 100)];

    protected override bool AreValid(double a, double b) => a < b;

    protected override void Show()
    {
        SetVariantText();
        if (Variant == 1)
            SetAnswers($"x = {B - A}", $"x = {B + A}", $"x = {B - A - 1}", $"x = {B + A + 1}");
        else
            SetAnswers($"x = {B + A}", $"x = {B - A}", $"x = {B + A - 1}", $"x = {B - A - 1}");
    }
}

/// <summary>Asks which sentence has the same meaning as an equation.</summary>
public sealed class Equations7110() : TopicQuestion(variants: 4)
{
    /// <summary>For each variant, the letters of four sentences, the right one first. The sentence "b" has the text key "a16_b".</summary>
    static readonly string[] sentenceLetters = ["bacd", "abge", "defc", "cdef"];

    protected override void DrawValues() => x = [DrawInteger(2, Variant == 4 ? 10 : 29)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q16_{Variant}");
        var sentences = sentenceLetters[Variant - 1]
            .Select(letter => (FormattedText)Translate($"a16_{letter}").Replace("@x0@", NumberText.Format(x[0])))
            .ToArray();
        SetAnswers(sentences[0], sentences[1..]);
    }
}
