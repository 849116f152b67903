namespace Vantoq.App;

/// <summary>A question that an exam's author can choose, with an instance of it as an example.</summary>
public sealed record ExamChoice(int Number, Mastery Level, string LevelName, string Lesson, string Skill, IReadOnlyList<int> Methods)
{
    public string Line { get; } = ExamStock.LineOf(Number);
}

/// <summary>The questions of the lessons that an author has picked. Only those that can be shown are offered.</summary>
public static class ExamStock
{
    static readonly Dictionary<int, ExamChoice> known = [];
    static readonly Dictionary<(int Number, string Values, bool Arabic), string> lines = [];

    public static Mastery LevelOf(int number) => known.TryGetValue(number, out var choice) ? choice.Level : Mastery.Basic;
    public static ExamChoice? Find(int number) => known.GetValueOrDefault(number);

    public static List<ExamChoice> Read(ReplyRows rows)
    {
        var main = new TheMain(); // questions are drawn with the help of one, on screen or not
        main.TakeOver();
        main.initQuestions(true, []);
        var entries = rows.ConvertAll(row => new ChoiceRow(row));
        var skills = entries.Where(entry => entry.IsSkill).ToDictionary(entry => entry.Id, entry => entry.Name);
        var levels = entries.Where(entry => entry.IsLevel).ToDictionary(entry => ReplyRow.Whole(entry.Id), entry => entry.Name);
        List<ExamChoice> choices = [.. entries.Where(entry => !entry.IsSkill && !entry.IsLevel && ReadyQuestions.Contains(entry.Question))
            .DistinctBy(entry => entry.Question)
            .Select(entry => new ExamChoice(entry.Question, entry.Level, levels.GetValueOrDefault((int)entry.Level, ""), Terms.Get(entry.LessonKey),
                skills.GetValueOrDefault(entry.Skill, ""), main.MethodsFor(entry.Question)))];
        foreach (var choice in choices) known[choice.Number] = choice;
        return choices;
    }

    /// <summary>How a question begins: with the numbers that its author has kept, or an example.</summary>
    public static string LineOf(int number, string values = "")
    {
        var key = (number, values, Language.IsArabic);
        if (lines.TryGetValue(key, out var line)) return line;
        try { line = ReadyQuestions.Builder(number) is { } build ? ExamWords.FirstWords(Drawn(build(), values).Text) : ""; }
        catch (Exception e) { Log.Warning($"Question {number} can't be drawn: {e.Message}"); }
        return lines[key] = line is null or "" ? NumberText.Of(number) : line;
    }
    static DrawnQuestion Drawn(Question question, string values)
        => values.Split('!') is [.. { Length: > 0 } stored, var state] ? DrawnQuestion.Of(question, ReplyRow.Whole(state), [.. stored])
            : DrawnQuestion.Of(question);
}
