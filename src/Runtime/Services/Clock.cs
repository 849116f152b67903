namespace Vantoq.Runtime;

/// <summary>The one source of time. Tests can set it.</summary>
public static class Clock
{
    static Func<DateTime>? source;
    public static DateTime Now => source?.Invoke() ?? DateTime.Now;
    public static void Set(Func<DateTime> now) => source = now;
    public static void Reset() => source = null;
}
