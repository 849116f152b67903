namespace Vantoq.App.Topics;

/// <summary>A power as a product with its value. Wrong ones have a factor too many, multiply base and exponent, or exchange them.</summary>
public sealed class PowerToStandardWithValQus(Limitation xLimParm, Limitation yLimParm, string state, string imgName, string qus)
    : TopicQuestion
{
    /// <summary>Its values can come from anybody, and the power among them is so large that any exponent looks small beside it.</summary>
    const int MostFactors = 100;

    protected override void Draw() =>
        x = Until<List<double>>(() => [xLimParm.getNo(null), yLimParm.getNo(null)], drawn => drawn is not [2, 2]); // 2² is 2 × 2 either way

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(Product(x[0], x[1])).Also(Value).Also(Power).Letter();

    double Value => Math.Pow(x[0], x[1]);
    string Power => x[0] < 0 ? $"({NumberText.Of(x[0])})^{{{NumberText.Of(x[1])}}}" : $"{NumberText.Of(x[0])}^{{{NumberText.Of(x[1])}}}";

    static string Product(double factor, double times) =>
        times <= MostFactors
            ? string.Join(" × ", Enumerable.Repeat(factor < 0 ? $"({NumberText.Of(factor)})" : NumberText.Of(factor), (int)times))
            : throw new FormatException($"Nobody reads a product of {times} factors.");

    protected override void Show()
    {
        var (factor, exponent) = (x[0], x[1]);
        var (times, sign) = (Math.Abs(factor), Math.Sign(factor));
        AskFormula(qus, Power);
        if (imgName != "")
            Picture(int.Parse(imgName["qImg_".Length..], NumberText.Culture));
        var exchanged = Math.Pow(exponent, times) == Math.Pow(times, exponent) ? times + 1 : times; // 2 × 2 × 2 × 2 is 4², too
        Answer(
            $"{Product(factor, exponent)} = {Value}",
            $"{Product(factor, exponent)} = {Value * factor}",
            $"{Product(factor, 1)} × {exponent} = {factor * exponent}",
            $"{Product(exponent, exchanged)} = {sign * Math.Pow(exponent, exchanged)}"
        );
    }
}
