namespace Vantoq.Common;

/// <summary>Formats dates, times and durations for screens.</summary>
public static class TimeText
{
    public static string DateAndTime(DateTime time) => $"{Date(time)} {time:HH:mm}";

    /// <summary>A date in the near future with its time, such as "Sun 24 May · 08:02".</summary>
    public static string WeekdayAndTime(DateTime time) =>
        LayoutDirection.JoinTexts(Calendar.FormatWithoutYear(DateOnly.FromDateTime(time)), $"{time:HH:mm}");

    public static string Date(DateTime time) => Date(DateOnly.FromDateTime(time));

    public static string Date(DateOnly day) => $"{DayAndMonth(day)}/{NumberText.Format(day.Year)}";

    public static string DayAndMonth(DateOnly day) => $"{NumberText.Format(day.Day)}/{NumberText.Format(day.Month)}";

    /// <summary>A period of time, such as "24/12/2026 08:02 to 08:41". The date is written only once if the period ends on the same day.</summary>
    public static string TimeRange(DateTime start, DateTime end) =>
        Terms.Format("FromTo", DateAndTime(start), start.Date == end.Date ? $"{end:HH:mm}" : DateAndTime(end));

    public static string TimeRemaining(TimeSpan remaining) => Terms.Format("TimeLeft", Duration(remaining));

    /// <summary>A duration as text, rounded up to whole minutes, so that the text isn't empty during the last minute.</summary>
    public static string Duration(TimeSpan span) => Duration(Math.Max(1, (int)Math.Ceiling(span.TotalMinutes)));

    /// <summary>A duration in its two largest units, such as "3 hours 20 minutes". Empty for less than a minute.</summary>
    public static string Duration(int minutes)
    {
        (string Term, int Number)[] units =
        [
            ("CountDays", minutes / 1440),
            ("CountHours", minutes / 60 % 24),
            ("CountMinutes", minutes % 60),
        ];
        var largestUnits = units.SkipWhile(unit => unit.Number == 0).Take(2).Where(unit => unit.Number > 0);
        return string.Join(Terms.Get("TimeAnd"), largestUnits.Select(unit => CountableText.Format(unit.Term, unit.Number)));
    }
}
