using System.Diagnostics;

namespace Vantoq.Bench;

/// <summary>A measurement of the program's speed. The command line chooses it by its name.</summary>
abstract class Measurement
{
    public abstract string Name { get; }
    public abstract string What { get; }
    bool kept = true;

    /// <summary>Whether every limit was kept.</summary>
    public bool Run(string[] options)
    {
        Measure(options);
        return kept;
    }

    protected abstract void Measure(string[] options);

    /// <summary>Prints the median time of an action in milliseconds, and whether it keeps its limit.</summary>
    protected double Time(string what, Action action, int times = 1, double? limit = null)
    {
        const int rounds = 15;
        action(); // warms up the JIT compiler
        var taken = new List<double>();
        for (int i = 0; i < rounds; i++)
        {
            var watch = Stopwatch.StartNew();
            for (int k = 0; k < times; k++)
                action();
            taken.Add(watch.Elapsed.TotalMilliseconds / times);
        }
        return Tell(what, Median(taken), "ms", limit);
    }

    protected double Tell(string what, double value, string unit, double? atMost = null, double? atLeast = null)
    {
        var good = !(value > atMost) && !(value < atLeast);
        kept &= good;
        var bound =
            atMost is { } most ? $"  (at most {most} {unit}: {(good ? "kept" : "MISSED")})"
            : atLeast is { } least ? $"  (at least {least} {unit}: {(good ? "kept" : "MISSED")})"
            : "";
        Console.WriteLine($"{what, -70} {value, 10:0.0000} {unit}{bound}");
        return value;
    }

    protected static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToList();
        return sorted[sorted.Count / 2];
    }
}
