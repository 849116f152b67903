using System.Globalization;

namespace Vantoq.Server;

/// <summary>The days that a report is about, the last one included.</summary>
sealed record ReportDays(DateTime From, DateTime To)
{
    public DateTime End => To.AddDays(1);
    public int Count => (End - From).Days;

    /// <summary>"all" begins with the first practice of the school.</summary>
    public static ReportDays OfSchool(Request r, string from, string to) => Read(r, from, to, () => FirstOfSchool(r));

    static string FirstOfSchool(Request r) =>
        r.Db.Text(
            $"""
            SELECT p.at FROM practices p JOIN accounts a ON a.id = p.pupil_id WHERE a.school_id = {r.Me.School} ORDER BY p.at LIMIT 1
            """
        );

    /// <summary>"all" begins with the pupil's first practice.</summary>
    public static ReportDays OfPupil(Request r, long pupil, string from, string to) =>
        Read(r, from, to, () => r.Db.Text($"SELECT min(at) FROM practices WHERE pupil_id = {pupil}"));

    /// <summary>"now" is today. Whoever mixes up the two days gets the same report.</summary>
    static ReportDays Read(Request r, string from, string to, Func<string> first)
    {
        var start =
            from != "all" ? Day(from)
            : first() is { Length: > 0 } at ? Times.Read(at).Date
            : r.Now.Date;
        var end = to == "now" ? r.Now.Date : Day(to);
        return start <= end ? new(start, end) : new(end, start);
    }

    static DateTime Day(string text) =>
        DateTime.TryParseExact(text, "yyyy-MM-dd", CultureInfo.InvariantCulture, default, out var day) && day.Year is > 1 and < 9999
            ? day
            : throw new Refusal("this is no date");
}
