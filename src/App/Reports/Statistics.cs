namespace Vantoq.App;

/// <summary>Statistical figures of a set of values, such as the marks of a class. Without values, the mean and the deviations are 0.</summary>
public static class Statistics
{
    public static double Mean(IReadOnlyCollection<double> values) => values.Count == 0 ? 0 : values.Average();

    /// <summary>The standard deviation of a population: the values are those of the whole group.</summary>
    public static double StandardDeviation(IReadOnlyCollection<double> values) => CalculateStandardDeviation(values, values.Count);

    /// <summary>The standard deviation of a sample: the values stand for a larger group.</summary>
    public static double SampleStandardDeviation(IReadOnlyCollection<double> values) =>
        CalculateStandardDeviation(values, values.Count - 1);

    static double CalculateStandardDeviation(IReadOnlyCollection<double> values, int divisor)
    {
        var mean = Mean(values);
        return divisor < 1 ? 0 : Math.Sqrt(values.Sum(value => (value - mean) * (value - mean)) / divisor);
    }

    /// <summary>
    /// Returns a function for the standard score of a value: how many standard deviations it
    /// lies above the mean, or below it (negative). If all values are equal, each score is 0.
    /// </summary>
    public static Func<double, double> CreateStandardScoreFunction(IReadOnlyCollection<double> values)
    {
        var (mean, deviation) = (Mean(values), StandardDeviation(values));
        return value => deviation == 0 ? 0 : (value - mean) / deviation;
    }

    /// <summary>The values that occur most often, in the order of their first occurrence.</summary>
    public static IReadOnlyList<double> Modes(IReadOnlyCollection<double> values)
    {
        var counts = values.CountBy(value => value).ToList();
        return [.. counts.Where(count => count.Value == counts.Max(other => other.Value)).Select(count => count.Key)];
    }

    /// <summary>Formats a figure with at most two decimals. Halves are rounded to the even digit.</summary>
    public static string FormatRounded(double value) => NumberText.Format(Math.Round(value, 2));
}

/// <summary>A part of a whole, such as 3 of 4 pupils. ToString gives a percentage with at most two decimals, for files.</summary>
public readonly record struct Share(int Part, int Whole)
{
    /// <summary>The share as a number from 0 to 1.</summary>
    public double Fraction => Whole == 0 ? 0 : (double)Part / Whole;

    public override string ToString() => Statistics.FormatRounded(Fraction * 100) + "%";

    /// <summary>The share as a percentage without decimals, for screens.</summary>
    public string RoundedPercent => NumberText.Format(Math.Round(Fraction * 100, MidpointRounding.AwayFromZero)) + "%";
}
