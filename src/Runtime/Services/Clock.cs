using System.Diagnostics;

namespace Vantoq.Runtime;

/// <summary>Gives the time to the whole program. Tests can set it.</summary>
public static class Clock
{
    static Func<DateTime>? nowSource;
    public static DateTime Now => nowSource?.Invoke() ?? DateTime.Now;

    static Func<TimeSpan>? monotonicSource;

    /// <summary>A time that never jumps when the computer's clock is set. Only the difference between two such times has a meaning.</summary>
    public static TimeSpan MonotonicTime => monotonicSource?.Invoke() ?? Stopwatch.GetElapsedTime(0);

    /// <summary>Replaces the time for a test. <see cref="MonotonicTime"/> follows <see cref="Now"/> unless a monotonic time is given, too.</summary>
    public static void Set(Func<DateTime> getTime, Func<TimeSpan>? getMonotonicTime = null) =>
        (nowSource, monotonicSource) = (getTime, getMonotonicTime ?? (() => getTime() - default(DateTime)));

    public static void Reset() => (nowSource, monotonicSource) = (null, null);
}
