using System.Globalization;

namespace Vantoq.Wire;

/// <summary>
/// Formats and reads dates and times for requests, replies and the database. They are the school's local time, without a time zone.
/// </summary>
public static class Times
{
    const string TimeFormat = "yyyy-MM-dd HH:mm:ss",
        DayFormat = "yyyy-MM-dd";

    public static string Format(DateTime time) => time.ToString(TimeFormat, CultureInfo.InvariantCulture);

    public static DateTime Parse(string text) => DateTime.ParseExact(text, TimeFormat, CultureInfo.InvariantCulture);

    public static string FormatDay(DateTime date) => date.ToString(DayFormat, CultureInfo.InvariantCulture);

    public static DateOnly ParseDay(string text) => DateOnly.ParseExact(text, DayFormat, CultureInfo.InvariantCulture);

    /// <summary>Formats a duration such as "01:15:00". A day or longer becomes "23:59:59".</summary>
    public static string FormatDuration(long seconds) =>
        TimeSpan.FromSeconds(Math.Clamp(seconds, 0, MaxDurationSeconds)).ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);

    /// <summary>Reads a duration in seconds from a text such as "01:15:00" or "75:00".</summary>
    public static int ParseDuration(string text)
    {
        var seconds = 0L;
        foreach (var part in text.Split(':'))
            seconds = checked(seconds * 60 + long.Parse(part, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture));
        return (int)Math.Clamp(seconds, 0, MaxDurationSeconds);
    }

    const long MaxDurationSeconds = 24 * 60 * 60 - 1;
}
