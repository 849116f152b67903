using System.Globalization;

namespace Vantoq.Server;

/// <summary>The days that a report is about, from the first to the last one inclusive.</summary>
sealed record ReportDays(DateTime FirstDay, DateTime LastDay)
{
    /// <summary>The moment at which the last day ends.</summary>
    public DateTime End => LastDay.AddDays(1);
    public int DayCount => (End - FirstDay).Days;

    /// <summary>Returns the days for a report on the school. If the first day is "all", the report begins with the school's first practice.</summary>
    public static ReportDays ForSchool(Request r, string firstDayText, string lastDayText) =>
        Parse(r, firstDayText, lastDayText, () => FirstPracticeOfSchool(r));

    static string FirstPracticeOfSchool(Request r) =>
        r.Db.QueryText(
            $"""
            SELECT p.at FROM practices p JOIN accounts a ON a.id = p.pupil_id WHERE a.school_id = {r.Me.SchoolId} ORDER BY p.at LIMIT 1
            """
        );

    /// <summary>Returns the days for a report on a pupil. If the first day is "all", the report begins with the pupil's first practice.</summary>
    public static ReportDays ForPupil(Request r, long pupilId, string firstDayText, string lastDayText) =>
        Parse(r, firstDayText, lastDayText, () => r.Db.QueryText($"SELECT min(at) FROM practices WHERE pupil_id = {pupilId}"));

    /// <summary>Reads the first and the last day. The last day can be "now" for today. Days in the wrong order are swapped.</summary>
    static ReportDays Parse(Request r, string firstDayText, string lastDayText, Func<string> findFirstPractice)
    {
        var firstDay =
            firstDayText != "all" ? ParseDay(firstDayText)
            : findFirstPractice() is { Length: > 0 } firstPractice ? Times.Parse(firstPractice).Date
            : r.Now.Date;
        var lastDay = lastDayText == "now" ? r.Now.Date : ParseDay(lastDayText);
        return firstDay <= lastDay ? new(firstDay, lastDay) : new(lastDay, firstDay);
    }

    static DateTime ParseDay(string text) =>
        DateTime.TryParseExact(text, "yyyy-MM-dd", CultureInfo.InvariantCulture, default, out var day) && day.Year is > 1 and < 9999
            ? day
            : throw new RequestRefusedException("this is no date");
}
