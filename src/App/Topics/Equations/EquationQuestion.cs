namespace Vantoq.App.Topics;

/// <summary>Two numbers make a story, and an expression or an equation that fits it. Stories are written by variant, as "q13_2".</summary>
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
