using System.Globalization;

namespace Vantoq.Wire;

/// <summary>Dates and times as they travel and are stored: those of the school, without a time zone.</summary>
public static class Times
{
    const string Format = "yyyy-MM-dd HH:mm:ss", DayFormat = "yyyy-MM-dd";

    public static string Text(DateTime time) => time.ToString(Format, CultureInfo.InvariantCulture);
    public static DateTime Read(string text) => DateTime.ParseExact(text, Format, CultureInfo.InvariantCulture);
    public static string Day(DateTime time) => time.ToString(DayFormat, CultureInfo.InvariantCulture);
    public static DateOnly ReadDay(string text) => DateOnly.ParseExact(text, DayFormat, CultureInfo.InvariantCulture);
}
