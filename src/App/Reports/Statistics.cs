namespace Vantoq.App;

/// <summary>What many values, such as the marks of a class, say together. Without any value every figure is 0.</summary>
public static class Statistics
{
    public static double Mean(IReadOnlyCollection<double> values) => values.Count == 0 ? 0 : values.Average();

    /// <summary>How far values usually lie from their mean, when these are the whole group.</summary>
    public static double Deviation(IReadOnlyCollection<double> values) => Spread(values, values.Count);

    /// <summary>How far values usually lie from their mean, when these stand for a larger group.</summary>
    public static double SampleDeviation(IReadOnlyCollection<double> values) => Spread(values, values.Count - 1);

    static double Spread(IReadOnlyCollection<double> values, int among)
    {
        var mean = Mean(values);
        return among < 1 ? 0 : Math.Sqrt(values.Sum(value => (value - mean) * (value - mean)) / among);
    }

    /// <summary>Tells of a value how many deviations it lies above the mean of these, or below it. Where all are equal, nobody stands out.</summary>
    public static Func<double, double> StandardScoreAmong(IReadOnlyCollection<double> values)
    {
        var (mean, deviation) = (Mean(values), Deviation(values));
        return value => deviation == 0 ? 0 : (value - mean) / deviation;
    }

    /// <summary>The values that occur most often, in the order in which they came.</summary>
    public static IReadOnlyList<double> Modes(IReadOnlyCollection<double> values)
    {
        var counts = values.CountBy(value => value).ToList();
        return [.. counts.Where(count => count.Value == counts.Max(other => other.Value)).Select(count => count.Key)];
    }

    /// <summary>A figure as people read it: two decimals at the most, halves to the even digit.</summary>
    public static string Rounded(double value) => NumberText.Of(Math.Round(value, 2));
}

/// <summary>A part of a whole, such as 3 of 4 pupils. As a text it is a percentage with two decimals at the most, as in files.</summary>
public readonly record struct Share(int Part, int Whole)
{
    /// <summary>From 0 to 1.</summary>
    public double Value => Whole == 0 ? 0 : (double)Part / Whole;

    public override string ToString() => Statistics.Rounded(Value * 100) + "%";

    /// <summary>A percentage without decimals, for screens: they say nothing about a class.</summary>
    public string Percent => NumberText.Of(Math.Round(Value * 100, MidpointRounding.AwayFromZero)) + "%";
}
