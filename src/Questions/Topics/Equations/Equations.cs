namespace Vantoq.Questions.Topics;

/// <summary>A story with two drawn numbers, A and B, and an expression or an equation that fits it. Stories are written by variant, as "q13_2".</summary>
public abstract class EquationQuestion(string key, int variants) : TopicQuestion(variants)
{
    protected double A => x[0];
    protected double B => x[1];

    protected override void Draw() => x = Until(Numbers, numbers => Fits(numbers[0], numbers[1]));

    protected abstract List<double> Numbers();

    protected virtual bool Fits(double a, double b) => true;

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected void AskVariant(params Phrase[] values) => Ask(numofstates > 1 ? $"{key}_{Variant}" : key, values);

    /// <summary>An equation, and below it its solution.</summary>
    protected static Phrase Solved(Phrase equation, double solution) => $"{equation}\n x = {solution}";
}

/// <summary>The solution of an equation with a sum or a difference.</summary>
public sealed class Equations727() : EquationQuestion("q17", 2)
{
    protected override List<double> Numbers() => [Between(1, 100), Between(2, 100)];

    protected override bool Fits(double a, double b) => a < b;

    protected override void Show()
    {
        AskVariant();
        if (Variant == 1)
            Answer($"x = {B - A}", $"x = {B + A}", $"x = {B - A - 1}", $"x = {B + A + 1}");
        else
            Answer($"x = {B + A}", $"x = {B - A}", $"x = {B + A - 1}", $"x = {B - A - 1}");
    }
}

/// <summary>Which sentence says what an equation says?</summary>
public sealed class Equations7110() : TopicQuestion(variants: 4)
{
    static readonly string[] sentences = ["bacd", "abge", "defc", "cdef"];

    protected override void Draw() => x = [Between(2, Variant == 4 ? 10 : 29)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected override void Show()
    {
        Ask($"q16_{Variant}");
        var offered = sentences[Variant - 1].Select(letter => (Phrase)Word($"a16_{letter}").Replace("@x0@", NumberText.Of(x[0]))).ToArray();
        Answer(offered[0], offered[1..]);
    }
}
