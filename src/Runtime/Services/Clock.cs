using System.Diagnostics;

namespace Vantoq.Runtime;

/// <summary>The one source of time. Tests can set it.</summary>
public static class Clock
{
    static Func<DateTime>? source;
    public static DateTime Now => source?.Invoke() ?? DateTime.Now;

    static Func<TimeSpan>? steadySource;

    /// <summary>Goes on evenly while the program runs, also when people or the system set the computer's clock. Only differences mean something.</summary>
    public static TimeSpan Steady => steadySource?.Invoke() ?? Stopwatch.GetElapsedTime(0);

    /// <summary>Sets the time for a test. Steady time follows it, unless the test sets that, too.</summary>
    public static void Set(Func<DateTime> now, Func<TimeSpan>? steady = null) =>
        (source, steadySource) = (now, steady ?? (() => now() - default(DateTime)));

    public static void Reset() => (source, steadySource) = (null, null);
}
