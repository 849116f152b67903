namespace Vantoq.Common;

/// <summary>The time of the school's server, which can differ from this computer's clock.</summary>
public static class ServerClock
{
    static TimeSpan offset;

    public static DateTime Now => Clock.Now + offset;

    /// <summary>The present date at the school. This computer's date can differ if its time zone is wrong.</summary>
    public static DateOnly Today => DateOnly.FromDateTime(Now);

    /// <summary>Converts the school's time to the time of this computer's clock.</summary>
    public static DateTime ToLocal(DateTime schoolTime) => schoolTime - offset;

    /// <summary>Whether a time of this computer's clock is on the present day at the school.</summary>
    public static bool IsToday(DateTime localTime) => DateOnly.FromDateTime(localTime + offset) == Today;

    /// <summary>Converts a time of this computer's clock to the school's time and formats it, such as "14:05".</summary>
    public static string FormatTime(DateTime? localTime) => $"{localTime + offset:HH:mm}";

    /// <summary>
    /// Loads the server's time, and then calls <paramref name="onDone"/> with the callback. If loading fails, the callback gets the error, and
    /// <paramref name="onDone"/> isn't called.
    /// </summary>
    public static void Synchronize(Action<string> callback, Action<Action<string>> onDone)
    {
        ReplyRows rows = [];
        new Request(NotificationEndpoints.ServerTime).ReadRows(
            rows,
            message =>
            {
                if (rows is [[var serverTime], ..] && !AS_ErrorHandling.IsAnError(message))
                {
                    Log.Message("DateNow From DB : " + serverTime);
                    UpdateOffset(Times.Parse(serverTime) - Clock.Now);
                    onDone(callback);
                }
                else
                    callback(message);
            },
            "The server's time is known."
        );
    }

    /// <summary>
    /// Updates the difference between the server's clock and this computer's. The server sends whole seconds, so a measured difference can be up to
    /// one second too small. A smaller difference is therefore only accepted if it is smaller by more than a second.
    /// </summary>
    static void UpdateOffset(TimeSpan difference)
    {
        if (difference > offset || offset - difference > TimeSpan.FromSeconds(1))
            offset = difference;
    }
}
