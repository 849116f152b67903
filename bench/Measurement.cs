using System.Diagnostics;

namespace Vantoq.Bench;

/// <summary>A measurement of the program's speed. The command line chooses it by its name.</summary>
abstract class Measurement
{
    public abstract string Name { get; }
    public abstract string Description { get; }
    bool areLimitsKept = true;

    /// <summary>Runs the measurement, and returns whether all of its limits were kept.</summary>
    public bool Run(string[] options)
    {
        Measure(options);
        return areLimitsKept;
    }

    protected abstract void Measure(string[] options);

    /// <summary>Prints the median time of an action in milliseconds, and whether it keeps its limit.</summary>
    protected double MeasureTime(string label, Action action, int repetitions = 1, double? limitMilliseconds = null)
    {
        const int roundCount = 15;
        action(); // warms up the JIT compiler
        var durations = new List<double>();
        for (int i = 0; i < roundCount; i++)
        {
            var watch = Stopwatch.StartNew();
            for (int k = 0; k < repetitions; k++)
                action();
            durations.Add(watch.Elapsed.TotalMilliseconds / repetitions);
        }
        return PrintResult(label, Median(durations), "ms", limitMilliseconds);
    }

    /// <summary>Prints a measured value, and whether it keeps its limit. Returns the value.</summary>
    protected double PrintResult(string label, double value, string unit, double? atMost = null, double? atLeast = null)
    {
        var isKept = !(value > atMost) && !(value < atLeast);
        areLimitsKept &= isKept;
        var limitText =
            atMost is { } maximum ? $"  (at most {maximum} {unit}: {(isKept ? "kept" : "MISSED")})"
            : atLeast is { } minimum ? $"  (at least {minimum} {unit}: {(isKept ? "kept" : "MISSED")})"
            : "";
        Console.WriteLine($"{label, -70} {value, 10:0.0000} {unit}{limitText}");
        return value;
    }

    protected static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToList();
        return sorted[sorted.Count / 2];
    }
}
