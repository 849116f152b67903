/*
 * Computes the result from the two operands and sets it in a right-aligned TeX array, where sums
 * and differences share one number of decimal places and products of whole numbers can get rows of
 * partial products.
 */
using System.Numerics;

namespace Vantoq.Questions;

/// <summary>Creates TeX for column arithmetic: two numbers below each other, a line, and the result.</summary>
static class WrittenArithmetic
{
    public static string ColumnTex(string sign, Ratio first, Ratio second)
    {
        var result = sign switch
        {
            "+" => first + second,
            "-" or "−" => first - second,
            "×" or "*" => first * second,
            _ => throw new FormatException($"Nothing is worked out in columns with {sign}."),
        };
        var isProduct = sign is "×" or "*";
        // The right-aligned column lines up the decimal points only if all three numbers have
        // equally many places: 1.5 + 2.25 is written as 1.50, 2.25 and 3.75.
        var decimalPlaces = isProduct ? 0 : new[] { first, second, result }.Max(DecimalPlacesOf);
        string FormatNumber(Ratio number) =>
            isProduct ? number.DecimalText! : number.AsDouble.ToString($"F{decimalPlaces}", NumberText.Culture);
        List<string> partialProducts = isProduct ? [.. PartialProducts(first, second)] : [];
        // A single partial product equals the result, as in 12 × 30, so it gets no row of its own.
        var partialProductRows = partialProducts.Count > 1 ? $@"{string.Join(@" \\ ", partialProducts)} \\ \hline " : "";
        return $@"\begin{{array}}{{r}} {FormatNumber(first)} \\ {(sign == "*" ? "×" : sign)} {FormatNumber(second)} \\ \hline {partialProductRows}{FormatNumber(result)} \end{{array}}";
    }

    static int DecimalPlacesOf(Ratio number)
    {
        var text = number.DecimalText ?? throw new FormatException("Only decimal numbers stand in columns.");
        return text.Contains('.') ? text.Length - text.IndexOf('.') - 1 : 0;
    }

    /// <summary>Returns the partial products of a written multiplication: 12 × 34 has 48 and 360. Digits that are 0 are omitted.</summary>
    static IEnumerable<string> PartialProducts(Ratio first, Ratio second)
    {
        if (!first.IsWhole || !second.IsWhole)
            yield break;
        var remainingDigits = second.Numerator;
        // Goes from the last digit to the first: for 34, digit 4 with place value 1, then 3 with
        // 10. A second factor of 0 yields nothing.
        for (var placeValue = BigInteger.One; remainingDigits > 0; placeValue *= 10, remainingDigits /= 10)
            if (remainingDigits % 10 != 0)
                yield return NumberText.Format(first.Numerator * (remainingDigits % 10) * placeValue);
    }
}
