namespace Vantoq.Common;

/// <summary>
/// Reports exceptions that a screen has survived to those who look after the school. Each is reported once, and only a few in all: a screen can fail in
/// every frame.
/// </summary>
public static class ExceptionReporter
{
    const int Most = 10;
    static readonly HashSet<string> reported = [];

    /// <summary>Hears of every exception that was caught and logged.</summary>
    public static void Report(Exception fault)
    {
        // a full disk or a lost connection is no fault of the program
        if (fault is IOException or UnauthorizedAccessException or HttpRequestException or OperationCanceledException)
            return;
        // requests belong to the window's thread, and need a server
        if (SynchronizationContext.Current == null || AS_Credentials.phpScriptsLocation == "")
            return;
        var place = fault.StackTrace?.Split('\n')[0].Trim() ?? "";
        if (reported.Count < Most && reported.Add($"{fault.GetType().Name} {place}"))
            Support.Send("Screen", place, fault);
    }
}
