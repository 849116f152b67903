using System.Globalization;

namespace Vantoq.Wire;

/// <summary>Dates and times as they travel and are stored: those of the school, without a time zone.</summary>
public static class Times
{
    const string Format = "yyyy-MM-dd HH:mm:ss",
        DayFormat = "yyyy-MM-dd";

    public static string Text(DateTime time) => time.ToString(Format, CultureInfo.InvariantCulture);

    public static DateTime Read(string text) => DateTime.ParseExact(text, Format, CultureInfo.InvariantCulture);

    public static string Day(DateTime time) => time.ToString(DayFormat, CultureInfo.InvariantCulture);

    public static DateOnly ReadDay(string text) => DateOnly.ParseExact(text, DayFormat, CultureInfo.InvariantCulture);

    /// <summary>How long something took, as hours, minutes and seconds of two digits each: less than a day.</summary>
    public static string Duration(long seconds) =>
        TimeSpan.FromSeconds(Math.Clamp(seconds, 0, LongestDuration)).ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);

    /// <summary>Minutes and seconds, with or without hours before them. There can be more than 59 minutes.</summary>
    public static int ReadDuration(string text)
    {
        var seconds = 0L;
        foreach (var part in text.Split(':'))
            seconds = checked(seconds * 60 + long.Parse(part, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture));
        return (int)Math.Clamp(seconds, 0, LongestDuration);
    }

    const long LongestDuration = 24 * 60 * 60 - 1;
}
