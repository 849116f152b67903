namespace Vantoq.App;

/// <summary>A question that an exam's author can choose, with an instance of it as an example. One with several variants is there once for each.</summary>
public sealed record ExamChoice(int Number, int State, Mastery Level, string LevelName, string Lesson, string Skill, IReadOnlyList<int> Methods)
{
    public string Line => QuestionLines.Of(Number, State);
}

/// <summary>The questions of the lessons that an author has picked. Only those that can be shown are offered.</summary>
public static class ExamStock
{
    static readonly Dictionary<int, ExamChoice> known = [];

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
        var questions = entries.Where(entry => !entry.IsSkill && !entry.IsLevel && ReadyQuestions.Contains(entry.Question)).DistinctBy(entry => entry.Question);
        List<ExamChoice> choices = [.. questions.SelectMany(entry => Enumerable.Range(1, VariantsOf(entry.Question)), (entry, state)
            => new ExamChoice(entry.Question, state, entry.Level, levels.GetValueOrDefault((int)entry.Level, ""), Terms.Get(entry.LessonKey),
                skills.GetValueOrDefault(entry.Skill, ""), main.MethodsFor(entry.Question)))];
        foreach (var choice in choices) known[choice.Number] = choice;
        return choices;
    }

    static int VariantsOf(int number) => QuestionStock.Builder(number)!().numofstates;

    /// <summary>A question as an exam takes it, in a certain variant or in any. Only with numbers does it keep to its variant.</summary>
    public static ExamPick Take(int number, int? state = null)
        => new(number, 1, VariantsOf(number) is > 1 and var variants ? Draw(number, state ?? Chance.Integer(1, variants + 1)) : "", "");
    /// <summary>Numbers for a question, with its variant at the end.</summary>
    public static string Draw(int number, int state)
        => string.Join('!', [.. DrawnQuestion.Of(QuestionStock.Builder(number)!(), state).Stored, NumberText.Of(state)]);
}
