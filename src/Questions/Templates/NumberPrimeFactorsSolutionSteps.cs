using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Replaces placeholders in worked solutions by factorisations. "PF{60}" becomes a table of divisions by primes. "PFNUMS[2]{72}" becomes the
/// factors that can be taken out of the square root of 72, and "PFNUMS[3]{72}" those for the cube root.
/// </summary>
public static partial class NumberPrimeFactorsSolutionSteps
{
    public static string ReplaceFactorisations(string text) =>
        RootFactorsPattern()
            .Replace(DivisionTablePattern().Replace(text, match => DivisionTable(ParseNumber(match.Groups[1]))), match =>
                FactorsOutsideRoot(ParseNumber(match.Groups[2]), ParseNumber(match.Groups[1]))
            );

    static int ParseNumber(Capture digits) => int.Parse(digits.Value, NumberText.Culture);

    [GeneratedRegex(@"PF\{\s*([^}]+?)\s*\}")]
    private static partial Regex DivisionTablePattern();

    [GeneratedRegex(@"PFNUMS\[\s*([^\]]+?)\s*\]\{\s*([^}]+?)\s*\}")]
    private static partial Regex RootFactorsPattern();

    /// <summary>Returns the prime factors of a number in ascending order: 2, 2, 3 for 12. The result is [1] for 1, and empty for 0.</summary>
    public static List<int> CalculatePrimeFactors(int number)
    {
        List<int> factors = number is 1 or -1 ? [1] : [];
        var remainder = Math.Abs((long)number);
        for (long prime = 2; prime * prime <= remainder; prime++)
        for (; remainder % prime == 0; remainder /= prime)
            factors.Add((int)prime);
        if (remainder > 1)
            factors.Add((int)remainder);
        return factors;
    }

    static string DivisionTable(int number)
    {
        var remainder = Math.Abs((long)number);
        var rows = "";
        foreach (var factor in CalculatePrimeFactors(number))
        {
            rows += $@"\color{{{Colours.Red}}}{{{factor}}} & {remainder} \\ \hline ";
            remainder /= factor;
        }
        return $@"\\\begin{{array}}{{r|l}}{rows} & 1 \end{{array}}\\";
    }

    public static string FactorsOutsideRoot(int number, int rootDegree)
    {
        if (number == 1)
            return "1";
        var factors = CalculatePrimeFactors(number).GroupBy(factor => factor);
        return string.Join(
            " × ",
            factors.SelectMany(equalFactors => Enumerable.Repeat(equalFactors.Key, equalFactors.Count() / rootDegree))
        );
    }
}
