using System.Numerics;

namespace Vantoq.Questions;

/// <summary>Numbers below one another with a line and the result, digit below digit, as a formula.</summary>
static class WrittenArithmetic
{
    public static string Column(string sign, Ratio first, Ratio second)
    {
        var result = sign switch
        {
            "+" => first + second,
            "-" or "−" => first - second,
            "×" or "*" => first * second,
            _ => throw new FormatException($"Nothing is worked out in columns with {sign}."),
        };
        var isProduct = sign is "×" or "*";
        var places = isProduct ? 0 : new[] { first, second, result }.Max(Places);
        string Row(Ratio number) => isProduct ? number.Decimal! : number.AsDouble.ToString($"F{places}", NumberText.Culture);
        List<string> parts = isProduct ? [.. PartialProducts(first, second)] : [];
        var lines = parts.Count > 1 ? $@"{string.Join(@" \\ ", parts)} \\ \hline " : "";
        return $@"\begin{{array}}{{r}} {Row(first)} \\ {(sign == "*" ? "×" : sign)} {Row(second)} \\ \hline {lines}{Row(result)} \end{{array}}";
    }

    static int Places(Ratio number)
    {
        var text = number.Decimal ?? throw new FormatException("Only decimal numbers stand in columns.");
        return text.Contains('.') ? text.Length - text.IndexOf('.') - 1 : 0;
    }

    /// <summary>The product of the first number with each digit of the second one, from the ones on.</summary>
    static IEnumerable<string> PartialProducts(Ratio first, Ratio second)
    {
        if (!first.IsWhole || !second.IsWhole)
            yield break;
        var rest = second.Above;
        for (var place = BigInteger.One; rest > 0; place *= 10, rest /= 10)
            if (rest % 10 != 0)
                yield return NumberText.Of(first.Above * (rest % 10) * place);
    }
}
