namespace Vantoq.App;

/// <summary>How screens say when an exam is and how it stands.</summary>
static class ExamWords
{
    public static string Of(ExamState state) => Terms.Get("Exam" + state);
    public static string ColourOf(ExamState state) => state switch
    {
        ExamState.Running => Colours.Green, ExamState.Ahead => Colours.Blue, ExamState.Stopped => Colours.Red, _ => Colours.Faint,
    };

    public static string Moment(DateTime time) => $"{Day(time)} {time:HH:mm}";
    /// <summary>With the weekday, for something that is to come.</summary>
    public static string Appointment(DateTime time) => Side.Joined(Calendar.Day(DateOnly.FromDateTime(time)), $"{time:HH:mm}");
    public static string Day(DateTime time) => $"{NumberText.Of(time.Day)}/{NumberText.Of(time.Month)}/{NumberText.Of(time.Year)}";

    /// <summary>A question's text in a line of a list: its first words, and the numbers below them.</summary>
    public static string FirstWords(string text)
    {
        const int longest = 44, numbers = 20;
        var lines = text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return lines is [.. { Length: > 0 } words, { Length: <= numbers } last] && string.Join(' ', lines).Length > longest
            ? $"{Cut(string.Join(' ', words), longest - last.Length)} {last}" : Cut(string.Join(' ', lines), longest);
    }
    static string Cut(string line, int longest) => line.Length <= longest ? line : line[..Math.Max(1, line.LastIndexOf(' ', longest))] + "…";

    public static string Left(TimeSpan left) => Terms.Filled("TimeLeft", Long(Math.Max(1, (int)Math.Ceiling(left.TotalMinutes))));
    /// <summary>The two largest units: "3 hours 20 minutes". Nothing for less than a minute.</summary>
    public static string Long(int minutes)
    {
        (string Term, int Number)[] parts = [("CountDays", minutes / 1440), ("CountHours", minutes / 60 % 24), ("CountMinutes", minutes % 60)];
        return string.Join(Terms.Get("TimeAnd"), parts.SkipWhile(part => part.Number == 0).Take(2).Where(part => part.Number > 0)
            .Select(part => CountableText.Of(part.Term, part.Number)));
    }
}
