namespace Vantoq.Common;

/// <summary>How screens say when something is, and how long it takes.</summary>
public static class TimeText
{
    public static string Moment(DateTime time) => $"{Day(time)} {time:HH:mm}";

    /// <summary>With the weekday, for something that is to come.</summary>
    public static string Appointment(DateTime time) => Side.Joined(Calendar.Day(DateOnly.FromDateTime(time)), $"{time:HH:mm}");

    public static string Day(DateTime time) => Day(DateOnly.FromDateTime(time));

    public static string Day(DateOnly day) => $"{DayWithoutYear(day)}/{NumberText.Of(day.Year)}";

    public static string DayWithoutYear(DateOnly day) => $"{NumberText.Of(day.Day)}/{NumberText.Of(day.Month)}";

    /// <summary>A day is named once: "24/12/2026 08:02 to 08:41".</summary>
    public static string FromTo(DateTime start, DateTime end) =>
        Terms.Filled("FromTo", Moment(start), start.Date == end.Date ? $"{end:HH:mm}" : Moment(end));

    public static string Left(TimeSpan left) => Terms.Filled("TimeLeft", Long(left));

    /// <summary>Counts each minute that has begun as a whole one, so that the last one isn't 0.</summary>
    public static string Long(TimeSpan span) => Long(Math.Max(1, (int)Math.Ceiling(span.TotalMinutes)));

    /// <summary>The two largest units: "3 hours 20 minutes". Empty for less than a minute.</summary>
    public static string Long(int minutes)
    {
        (string Term, int Number)[] parts =
        [
            ("CountDays", minutes / 1440),
            ("CountHours", minutes / 60 % 24),
            ("CountMinutes", minutes % 60),
        ];
        var largest = parts.SkipWhile(part => part.Number == 0).Take(2).Where(part => part.Number > 0);
        return string.Join(Terms.Get("TimeAnd"), largest.Select(part => CountableText.Of(part.Term, part.Number)));
    }
}
