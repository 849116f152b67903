namespace Vantoq.App;

/// <summary>A question that an exam's author can choose, with the numbers that it would have. One with several variants is there once for each.</summary>
/// <param name="Place">Where its lesson stands in the curriculum, among those that were asked for.</param>
public sealed record ExamChoice(
    int Number,
    int State,
    Mastery Level,
    string LevelName,
    string Lesson,
    int Place,
    string Skill,
    IReadOnlyList<int> Methods,
    LazyNumbers Values
)
{
    public string Line => QuestionSummary.Of(Number, State, Values.Value);

    /// <summary>The question's whole text, for the search.</summary>
    public string Text => QuestionSummary.TextOf(Number, State, Values.Value);

    /// <summary>The ways to answer that the author has chosen, as exams store them.</summary>
    public string Way { get; init; } = "";

    /// <summary>The question as exams store it.</summary>
    public ExamPick Pick => new(Number, 1, Values.Value, Way);

    /// <summary>Whether the pick is this question in this variant, whatever its numbers.</summary>
    public bool Asks(ExamPick pick) => (Number, State) == (pick.Number, pick.State);

    /// <summary>Lesson and skill, or only one of them if both have the same name.</summary>
    public string Topic => Skill == Lesson ? Lesson : Side.Joined(Lesson, Skill);
}

/// <summary>A question's numbers, drawn once somebody sees them, until its author wants other ones.</summary>
public sealed class LazyNumbers(Func<string> draw)
{
    string? numbers;
    public string Value
    {
        get => numbers ??= draw();
        set => numbers = value;
    }
}

/// <summary>The questions of the lessons that an author has picked. Only those that can be shown are offered.</summary>
public static class ExamStock
{
    static readonly Dictionary<int, ExamChoice> known = [];

    public static Mastery LevelOf(int number) => known.TryGetValue(number, out var choice) ? choice.Level : Mastery.Basic;

    public static ExamChoice? Find(int number) => known.GetValueOrDefault(number);

    /// <param name="grade">The exam's grade.</param>
    public static List<ExamChoice> Read(ReplyRows rows, string grade)
    {
        var main = Drawer();
        var entries = rows.ConvertAll(row => new ChoiceRow(row));
        var skills = entries.Where(entry => entry.IsSkill).ToDictionary(entry => entry.Id, entry => entry.Name);
        var levels = entries.Where(entry => entry.IsLevel).ToDictionary(entry => ReplyRow.Whole(entry.Id), entry => entry.Name);
        var questions = entries
            .Where(entry => !entry.IsSkill && !entry.IsLevel && ReadyQuestions.Contains(entry.Question))
            .DistinctBy(entry => entry.Question)
            .ToList();
        var places = questions.Select(entry => entry.Lesson).Distinct().Index().ToDictionary(lesson => lesson.Item, lesson => lesson.Index);
        List<ExamChoice> choices = [.. questions.SelectMany(entry => Enumerable.Range(1, VariantsOf(entry.Question)), ChoiceOf)];
        foreach (var choice in choices)
            known[choice.Number] = choice;
        return choices;

        ExamChoice ChoiceOf(ChoiceRow entry, int state) =>
            new(
                entry.Question,
                state,
                entry.Level,
                levels.GetValueOrDefault((int)entry.Level, ""),
                Terms.OfGrade(Terms.Get(entry.LessonKey), entry.Grade, grade),
                places[entry.Lesson],
                skills.TryGetValue(entry.Skill, out var skill) ? Terms.OfGrade(skill, entry.Grade, grade) : "",
                main.MethodsFor(entry.Question),
                NumbersFor(entry.Question, state)
            );
    }

    /// <summary>Reads suggested questions. They can come from other lessons than the exam's own, such as in homework.</summary>
    public static IEnumerable<int> Read(IEnumerable<SuggestedRow> rows, string grade)
    {
        var main = Drawer();
        foreach (var row in rows.Where(row => ReadyQuestions.Contains(row.Question)))
        {
            // replaced each time, as the names depend on the language and on the exam's grade
            known[row.Question] = new(
                row.Question,
                1,
                row.Level,
                row.LevelName,
                Terms.OfGrade(Terms.Get(row.LessonKey), row.Grade, grade),
                Find(row.Question)?.Place ?? 0,
                Terms.OfGrade(row.Skill, row.Grade, grade),
                main.MethodsFor(row.Question),
                NumbersFor(row.Question, 1)
            );
            yield return row.Question;
        }
    }

    /// <summary>Drawing questions needs a <see cref="TheMain"/>, even without a screen.</summary>
    static TheMain Drawer()
    {
        var main = new TheMain();
        main.TakeOver();
        main.initQuestions(true, []);
        return main;
    }

    static int VariantsOf(int number) => QuestionStock.Builder(number)!().numofstates;

    /// <summary>A question as an exam takes it, in a certain variant or in any, with numbers of its own from now on.</summary>
    public static ExamPick Take(int number, int? state = null) =>
        new(number, 1, DrawOrReport(number, state ?? Chance.Integer(1, VariantsOf(number) + 1)), "");

    /// <summary>Numbers for a question that can be chosen, drawn once somebody looks at it.</summary>
    static LazyNumbers NumbersFor(int number, int state) => new(() => DrawOrReport(number, state));

    /// <summary>Draws numbers for a question. If that fails, it reports the question and returns an empty text; they are drawn later then.</summary>
    public static string DrawOrReport(int number, int state)
    {
        try
        {
            return Draw(number, state);
        }
        catch (Exception e)
        {
            Support.Report($"Question {number}_{state} can't be drawn", "ExamStock", e);
            return "";
        }
    }

    /// <summary>Numbers for a question, with its variant at the end.</summary>
    public static string Draw(int number, int state) =>
        string.Join('!', [.. GeneratedQuestion.Of(QuestionStock.Builder(number)!(), state).Stored, NumberText.Of(state)]);
}
