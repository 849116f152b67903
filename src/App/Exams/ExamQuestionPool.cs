namespace Vantoq.App;

/// <summary>A variant of a question that an exam's author can choose, with example numbers.</summary>
/// <param name="LessonPosition">The position of the question's lesson among the loaded lessons, in the order of the curriculum.</param>
public sealed record SelectableQuestion(
    int QuestionId,
    int Variant,
    Mastery Difficulty,
    string DifficultyName,
    string LessonName,
    int LessonPosition,
    string SkillName,
    IReadOnlyList<int> Methods,
    LazyValues Values
)
{
    public string SummaryLine => QuestionSummary.Create(QuestionId, Variant, Values.Value);

    /// <summary>The question's full text, in which the list's search looks.</summary>
    public string FullText => QuestionSummary.FullTextOf(QuestionId, Variant, Values.Value);

    /// <summary>The ids of the answer methods that the author allows, such as "1!5"; empty if all are allowed.</summary>
    public string ChosenMethods { get; init; } = "";

    /// <summary>The question in the form in which exams store it, with a mark of 1.</summary>
    public PickedQuestion Pick => new(QuestionId, 1, Values.Value, ChosenMethods);

    /// <summary>Whether a question of an exam is this question in this variant. Its numbers may differ.</summary>
    public bool Matches(PickedQuestion pick) => (QuestionId, Variant) == (pick.QuestionId, pick.Variant);

    /// <summary>The names of the lesson and the skill, or only one name if both are the same.</summary>
    public string Topic => SkillName == LessonName ? LessonName : LayoutDirection.JoinTexts(LessonName, SkillName);
}

/// <summary>A question's random numbers, which are generated when they are first read.</summary>
public sealed class LazyValues(Func<string> generateValues)
{
    string? values;
    public string Value
    {
        get => values ??= generateValues();
        set => values = value;
    }
}

/// <summary>The questions that an author can choose for an exam, with their difficulties and lessons.</summary>
public static class ExamQuestionPool
{
    /// <summary>The loaded questions that authors can choose, by the question's id. Each has only one of its variants here.</summary>
    static readonly Dictionary<int, SelectableQuestion> choicesById = [];

    public static Mastery DifficultyOf(int questionId) =>
        choicesById.TryGetValue(questionId, out var question) ? question.Difficulty : Mastery.Basic;

    public static SelectableQuestion? Find(int questionId) => choicesById.GetValueOrDefault(questionId);

    /// <summary>Reads the questions of the exam's lessons from the server's reply. Leaves out questions that aren't ready to be shown.</summary>
    /// <param name="examGrade">The exam's grade. The names of lessons from other grades mention their grade.</param>
    public static List<SelectableQuestion> ReadQuestions(ReplyRows rows, string examGrade)
    {
        var questionScreen = CreateInvisibleQuestionScreen();
        var entries = rows.ConvertAll(row => new SelectableQuestionRow(row));
        var skills = entries.Where(entry => entry.IsSkill).ToDictionary(entry => entry.GroupId, entry => entry.GroupName);
        var levels = entries
            .Where(entry => entry.IsDifficulty)
            .ToDictionary(entry => ReplyRow.ParseInteger(entry.GroupId), entry => entry.GroupName);
        var questionRows = entries
            .Where(entry => entry.IsQuestion && ReadyQuestions.Contains(entry.QuestionId))
            .DistinctBy(entry => entry.QuestionId)
            .ToList();
        var lessonPositions = questionRows
            .Select(entry => entry.LessonId)
            .Distinct()
            .Index()
            .ToDictionary(lesson => lesson.Item, lesson => lesson.Index);
        List<SelectableQuestion> selectableQuestions =
        [
            .. questionRows.SelectMany(entry => Enumerable.Range(1, VariantCountOf(entry.QuestionId)), CreateQuestion),
        ];
        foreach (var question in selectableQuestions)
            choicesById[question.QuestionId] = question;
        return selectableQuestions;

        SelectableQuestion CreateQuestion(SelectableQuestionRow entry, int variant) =>
            new(
                entry.QuestionId,
                variant,
                entry.Difficulty,
                levels.GetValueOrDefault((int)entry.Difficulty, ""),
                Terms.AddGradeName(Terms.Get(entry.LessonNameKey), entry.Grade, examGrade),
                lessonPositions[entry.LessonId],
                skills.TryGetValue(entry.SkillId, out var skill) ? Terms.AddGradeName(skill, entry.Grade, examGrade) : "",
                questionScreen.MethodsFor(entry.QuestionId),
                LazyValuesFor(entry.QuestionId, variant)
            );
    }

    /// <summary>
    /// Reads the questions that the server suggests, and returns their ids. In homework they can come from other lessons than the exam's.
    /// </summary>
    public static IEnumerable<int> ReadSuggestions(IEnumerable<SuggestedQuestionRow> rows, string examGrade)
    {
        var questionScreen = CreateInvisibleQuestionScreen();
        foreach (var row in rows.Where(row => ReadyQuestions.Contains(row.QuestionId)))
        {
            // replaces the question's entry from an earlier reply, whose names may be in the other language or for another grade
            choicesById[row.QuestionId] = new(
                row.QuestionId,
                1,
                row.Difficulty,
                row.DifficultyName,
                Terms.AddGradeName(Terms.Get(row.LessonNameKey), row.Grade, examGrade),
                Find(row.QuestionId)?.LessonPosition ?? 0,
                Terms.AddGradeName(row.SkillName, row.Grade, examGrade),
                questionScreen.MethodsFor(row.QuestionId),
                LazyValuesFor(row.QuestionId, 1)
            );
            yield return row.QuestionId;
        }
    }

    /// <summary>Creates a <see cref="TheMain"/> that knows the answer methods of all questions. It has no widgets, so nothing is shown.</summary>
    static TheMain CreateInvisibleQuestionScreen()
    {
        var questionScreen = new TheMain();
        questionScreen.BecomeCurrent();
        questionScreen.initQuestions(true, []);
        return questionScreen;
    }

    static int VariantCountOf(int questionId) => QuestionStock.FindBuilder(questionId)!().numofstates;

    /// <summary>Creates an exam's entry for a question, with newly generated numbers. Chooses a random variant if none is given.</summary>
    public static PickedQuestion CreatePick(int questionId, int? variant = null) =>
        new(questionId, 1, GenerateValuesOrReport(questionId, variant ?? RandomSource.NextInteger(1, VariantCountOf(questionId) + 1)), "");

    /// <summary>Returns a question's example numbers, which are generated when they are first shown.</summary>
    static LazyValues LazyValuesFor(int questionId, int variant) => new(() => GenerateValuesOrReport(questionId, variant));

    /// <summary>Generates a question's numbers. If that fails, reports the error and returns an empty text.</summary>
    public static string GenerateValuesOrReport(int questionId, int variant)
    {
        try
        {
            return GenerateValues(questionId, variant);
        }
        catch (Exception e)
        {
            Support.Report($"Question {questionId}_{variant} can't be drawn", "ExamStock", e);
            return "";
        }
    }

    /// <summary>Generates a question's numbers, in the format that exams store: "3!7!2" are the numbers 3 and 7 and the variant 2.</summary>
    public static string GenerateValues(int questionId, int variant) =>
        string.Join(
            '!',
            [.. GeneratedQuestion.Create(QuestionStock.FindBuilder(questionId)!(), variant).StoredValues, NumberText.Format(variant)]
        );
}
