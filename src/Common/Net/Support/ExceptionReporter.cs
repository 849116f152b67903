namespace Vantoq.Common;

/// <summary>
/// Reports caught exceptions to the school's support. Each is reported only once, and at most ten in all, because a screen can throw an exception in
/// every frame.
/// </summary>
public static class ExceptionReporter
{
    const int MaxReports = 10;
    static readonly HashSet<string> reportedErrors = [];

    /// <summary>Reports an exception that was caught and logged, unless the cause is a problem with files or with the connection.</summary>
    public static void Report(Exception exception)
    {
        // these exceptions mean a problem with files or with the connection, such as a full disk
        if (exception is IOException or UnauthorizedAccessException or HttpRequestException or OperationCanceledException)
            return;
        // requests can only be sent from the window's thread, and need the server's address
        if (SynchronizationContext.Current == null || AS_Credentials.phpScriptsLocation == "")
            return;
        var stackFrame = exception.StackTrace?.Split('\n')[0].Trim() ?? "";
        if (reportedErrors.Count < MaxReports && reportedErrors.Add($"{exception.GetType().Name} {stackFrame}"))
            Support.Send("Screen", stackFrame, exception);
    }
}
