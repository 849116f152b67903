namespace Vantoq.Common;

/// <summary>The school's time, which may differ from this computer's.</summary>
public static class ServerClock
{
    static TimeSpan ahead;

    public static DateTime Now => Clock.Now + ahead;

    /// <summary>The school's date. This computer can be a day behind if nobody has set its time zone.</summary>
    public static DateOnly Today => DateOnly.FromDateTime(Now);

    /// <summary>The same moment by this computer's clock.</summary>
    public static DateTime ToLocal(DateTime there) => there - ahead;

    /// <summary>Whether a moment of this computer's clock falls on the school's present day.</summary>
    public static bool IsToday(DateTime here) => DateOnly.FromDateTime(here + ahead) == Today;

    /// <summary>The school's time of day at a moment of this computer's clock: people go by the clocks on the school's walls.</summary>
    public static string Time(DateTime? here) => $"{here + ahead:HH:mm}";

    /// <summary>Asks the server for its time, and then for whatever the caller wants.</summary>
    public static void Ask(Action<string> callback, Action<Action<string>> then)
    {
        ReplyRows rows = [];
        new Request(NotificationEndpoints.Now).Rows(
            rows,
            message =>
            {
                if (rows is [[var now], ..] && !AS_ErrorHandling.IsAnError(message))
                {
                    Log.Message("DateNow From DB : " + now);
                    Take(Times.Read(now) - Clock.Now);
                    then(callback);
                }
                else
                    callback(message);
            },
            "The server's time is known."
        );
    }

    /// <summary>The server sends whole seconds, so its time seems up to one second behind. Of several answers, the one furthest ahead is the most exact.</summary>
    static void Take(TimeSpan difference)
    {
        if (difference > ahead || ahead - difference > TimeSpan.FromSeconds(1))
            ahead = difference;
    }
}
