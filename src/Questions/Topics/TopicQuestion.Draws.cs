namespace Vantoq.Questions.Topics;

// This part has helper methods for random values and for fractions.
public abstract partial class TopicQuestion
{
    /// <summary>Draws an integer. Minimum and maximum are included.</summary>
    protected static int DrawInteger(int minimum, int maximum) => RandomSource.NextInteger(minimum, maximum + 1);

    /// <summary>Draws a multiple of the factor. Minimum and maximum are included.</summary>
    protected static int DrawMultiple(int factor, int minimum, int maximum) =>
        factor * DrawInteger((minimum + factor - 1) / factor, maximum / factor);

    /// <summary>Returns the number in the name of a widget or picture: 419 for "TFPrefab_419Q", 84 for "qImg_84".</summary>
    protected static int NumberInName(string name) => int.Parse(string.Concat(name.Where(char.IsDigit)), NumberText.Culture);

    protected static T PickOne<T>(params IReadOnlyList<T> options) => RandomSource.Pick(options);

    protected static List<double> DrawMany(int count, Func<double> draw) => [.. Enumerable.Range(0, count).Select(_ => draw())];

    /// <summary>Draws different integers, in random order. Minimum and maximum are included.</summary>
    protected static List<double> DrawDistinctIntegers(int count, int minimum, int maximum)
    {
        List<double> candidates = [.. Enumerable.Range(minimum, maximum - minimum + 1)];
        RandomSource.Shuffle(candidates);
        return candidates[..count];
    }

    /// <summary>Repeats a draw until its result is valid. Throws an exception if no valid result is found after many attempts.</summary>
    protected T DrawUntil<T>(Func<T> draw, Func<T, bool> isValid) => RandomSource.GenerateUntilValid(draw, isValid, "its numbers");

    /// <summary>
    /// Draws random values that aren't stored, such as the order of items. The seed is computed from <see cref="x"/>, so that an instance always gets
    /// the same values.
    /// </summary>
    protected T DrawWithInstanceSeed<T>(Func<T> draw) =>
        RandomSource.RunWithSeed(x.Aggregate(Variant, (seed, number) => unchecked(seed * 31 + (int)(number * 100))), draw);

    // ---- fractions in TeX; stored answers have one of these two forms

    protected static string FractionTex(double numerator, double denominator) =>
        $@"\frac{{{NumberText.Format(numerator)}}}{{{NumberText.Format(denominator)}}}";

    /// <summary>Returns a fraction or mixed number in TeX, with a longer fraction line than <see cref="FractionTex"/>.</summary>
    protected static string WideFractionTex(double numerator, double denominator, double wholePart = 0) =>
        new Fractions(NumberText.Format(numerator), NumberText.Format(denominator), NumberText.Format(wholePart), 1).getFrac(
            false,
            false,
            45
        );

    /// <summary>Reduces a fraction to lowest terms.</summary>
    protected static (double Numerator, double Denominator) ReduceFraction(double numerator, double denominator)
    {
        var divisor = (double)System.Numerics.BigInteger.GreatestCommonDivisor((long)numerator, (long)denominator);
        return (numerator / divisor, denominator / divisor);
    }
}
