namespace Vantoq.App;

/// <summary>A question that an exam's author can choose, with an instance of it as an example.</summary>
public sealed record ExamChoice(int Number, Mastery Level, string LevelName, string Lesson, string Skill)
{
    public string Line { get; } = ExamStock.LineOf(Number);
}

/// <summary>The questions of the lessons that an author has picked. Only those that can be shown are offered.</summary>
public static class ExamStock
{
    static readonly Dictionary<int, ExamChoice> known = [];
    static readonly Dictionary<(int Number, bool Arabic), string> lines = [];

    public static Mastery LevelOf(int number) => known.TryGetValue(number, out var choice) ? choice.Level : Mastery.Basic;
    public static ExamChoice? Find(int number) => known.GetValueOrDefault(number);

    public static List<ExamChoice> Read(ReplyRows rows)
    {
        new TheMain().TakeOver(); // questions are drawn with the help of one, on screen or not
        var entries = rows.ConvertAll(row => new ChoiceRow(row));
        var skills = entries.Where(entry => entry.IsSkill).ToDictionary(entry => entry.Id, entry => entry.Name);
        var levels = entries.Where(entry => entry.IsLevel).ToDictionary(entry => ReplyRow.Whole(entry.Id), entry => entry.Name);
        List<ExamChoice> choices = [.. entries.Where(entry => !entry.IsSkill && !entry.IsLevel && ReadyQuestions.Contains(entry.Question))
            .DistinctBy(entry => entry.Question)
            .Select(entry => new ExamChoice(entry.Question, entry.Level, levels.GetValueOrDefault((int)entry.Level, ""), Terms.Get(entry.LessonKey),
                skills.GetValueOrDefault(entry.Skill, "")))];
        foreach (var choice in choices) known[choice.Number] = choice;
        return choices;
    }

    /// <summary>How an example begins.</summary>
    public static string LineOf(int number)
    {
        if (lines.TryGetValue((number, Language.IsArabic), out var line)) return line;
        try { line = ReadyQuestions.Builder(number) is { } build ? ExamWords.FirstWords(DrawnQuestion.Of(build()).Text) : ""; }
        catch (Exception e) { Log.Warning($"Question {number} can't be drawn: {e.Message}"); }
        return lines[(number, Language.IsArabic)] = line is null or "" ? NumberText.Of(number) : line;
    }
}
