using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Writes factorisations into worked solutions: "PF{60}" becomes the ladder of divisions by primes, "PFNUMS[2]{72}" the
/// product of the factors that a square root takes out, and with 3 those of a cube root.
/// </summary>
public static partial class NumberPrimeFactorsSolutionSteps
{
    public static string Write(string text) =>
        RootProduct()
            .Replace(Table().Replace(text, m => Ladder(Number(m.Groups[1]))), m => OutOfRoot(Number(m.Groups[2]), Number(m.Groups[1])));

    static int Number(Capture written) => int.Parse(written.Value, NumberText.Culture);

    [GeneratedRegex(@"PF\{\s*([^}]+?)\s*\}")]
    private static partial Regex Table();

    [GeneratedRegex(@"PFNUMS\[\s*([^\]]+?)\s*\]\{\s*([^}]+?)\s*\}")]
    private static partial Regex RootProduct();

    /// <summary>In ascending order; 1 stands for itself, and 0 has none.</summary>
    public static List<int> CalculatePrimeFactors(int number)
    {
        List<int> factors = number is 1 or -1 ? [1] : [];
        var rest = Math.Abs((long)number);
        for (long prime = 2; prime * prime <= rest; prime++)
        for (; rest % prime == 0; rest /= prime)
            factors.Add((int)prime);
        if (rest > 1)
            factors.Add((int)rest);
        return factors;
    }

    static string Ladder(int number)
    {
        var rest = Math.Abs((long)number);
        var rows = "";
        foreach (var factor in CalculatePrimeFactors(number))
        {
            rows += $@"\color{{{Colours.Red}}}{{{factor}}} & {rest} \\ \hline ";
            rest /= factor;
        }
        return $@"\\\begin{{array}}{{r|l}}{rows} & 1 \end{{array}}\\";
    }

    public static string OutOfRoot(int number, int root)
    {
        if (number == 1)
            return "1";
        var factors = CalculatePrimeFactors(number).GroupBy(factor => factor);
        return string.Join(" × ", factors.SelectMany(equal => Enumerable.Repeat(equal.Key, equal.Count() / root)));
    }
}
