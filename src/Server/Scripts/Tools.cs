/*
 * Answers requests to list, add, find, publish and grade questions. An entry in Scripts ties an
 * endpoint to the callers it allows and to a handler, either a method below or a short lambda.
 * Handlers that only list turn the rows of one query into the reply, so the order of the selected
 * columns is the reply's format. Handlers that change something read and check their fields first,
 * then leave the change to QuestionChanges, whose false result they turn into a
 * RequestRefusedException.
 */
namespace Vantoq.Server;

/// <summary>Scripts for those who maintain the question bank. Nobody else may call them.</summary>
static class Tools
{
    /// <summary>
    /// Where a lambda calls ReadDifficulty, C# evaluates it before the change starts, so an
    /// undefined difficulty is refused with nothing stored.
    /// </summary>
    public static readonly Script[] Scripts =
    [
        new(ToolEndpoints.QuestionsForBundles, AllowedCallers.QuestionStaff, GetQuestionsForBundles),
        new(ToolEndpoints.AllQuestions, AllowedCallers.QuestionStaff, r =>
            r.Db.Query($"SELECT number, published FROM questions ORDER BY number, id")
        ),
        new(ToolEndpoints.CheckQuestions, AllowedCallers.QuestionStaff, r =>
            r.Db.Query($"SELECT number, lesson_id FROM questions ORDER BY number, id")
        ),
        new(ToolEndpoints.AddQuestion, AllowedCallers.QuestionStaff, AddQuestion),
        new(ToolEndpoints.FindQuestion, AllowedCallers.QuestionStaff, GetLessonsOfQuestion),
        new(ToolEndpoints.PublishQuestion, AllowedCallers.QuestionStaff, r => Publish(r, null)),
        new(ToolEndpoints.PublishQuestionWithDifficulty, AllowedCallers.QuestionStaff, r => Publish(r, ReadDifficulty(r, "difficulty"))),
        new(ToolEndpoints.ChangeDifficulty, AllowedCallers.QuestionStaff, r =>
            QuestionChanges.SetDifficulty(r.Db, r.NumberOf("qusID"), ReadDifficulty(r, "diffID"))
                ? "success"
                : throw new RequestRefusedException($"{RefusalReasons.NotFound} question")
        ),
        // these two scripts once repaired the data of older schools; nothing is left to repair, so they return nothing
        new(ToolEndpoints.PupilsToRepair, AllowedCallers.QuestionStaff, _ => ""),
        new(ToolEndpoints.AllSchoolData, AllowedCallers.QuestionStaff, _ => ""),
    ];

    /// <summary>
    /// Returns the questions of all lessons. Only the first variant of each is listed ("_1"), since the program knows how many there are.
    /// </summary>
    static Reply GetQuestionsForBundles(Request r) =>
        r.Db.Query(
            $"""
            SELECT l.id, l.name_key, q.id, q.number || '_1', q.published, q.difficulty FROM questions q JOIN lessons l ON l.id = q.lesson_id ORDER BY l.id, q.id
            """
        );

    static Reply AddQuestion(Request r)
    {
        var (questionId, lessonId) = (r.NumberOf("QusID"), r.NumberOf("LessonID"));
        if (questionId <= 0)
            throw new RequestRefusedException($"{RefusalReasons.NotFound} question");
        // A row of another kind in the lessons table is refused just like an id that doesn't
        // exist.
        if (!r.Db.Exists($"SELECT 1 FROM lessons WHERE id = {lessonId} AND kind = {LessonKind.Lesson}"))
            throw new RequestRefusedException($"{RefusalReasons.NotFound} lesson");
        // False from AddToLesson is reported as a question that is already registered, so the
        // lesson has to be checked beforehand to get its own message.
        return QuestionChanges.AddToLesson(r.Db, questionId, lessonId, ReadPublishState(r, "IsPublished"), ReadDifficulty(r, "Difficulty"))
            ? "success"
            : throw new RequestRefusedException("already registered");
    }

    /// <summary>
    /// The field holds a question's number, not the id of its row. If number 12 is in lessons 3 and
    /// 5, the reply has two rows; an unknown number gives no rows rather than a refusal.
    /// </summary>
    static Reply GetLessonsOfQuestion(Request r) =>
        r.Db.Query(
            $"""
            SELECT q.id, l.name_key, q.published, q.difficulty, q.skill_id FROM questions q JOIN lessons l ON l.id = q.lesson_id
            WHERE q.number = {r.NumberOf("qusId")} ORDER BY q.id
            """
        );

    /// <summary>
    /// Number and lesson together select the question. The difficulty is null when the script that
    /// was called takes none.
    /// </summary>
    static Reply Publish(Request r, Mastery? difficulty)
    {
        var (questionId, lessonId) = (r.NumberOf("qusId"), r.NumberOf("lessonid"));
        if (!QuestionChanges.Publish(r.Db, questionId, lessonId, ReadPublishState(r, "isPublished"), difficulty))
            throw new RequestRefusedException($"{RefusalReasons.NotFound} question");
        // Reading the question again after the change makes the reply show what is stored now. The
        // columns are those of GetLessonsOfQuestion, followed by the word "success".
        return r.Db.Query(
            $"""
            SELECT q.id, l.name_key, q.published, q.difficulty, q.skill_id, 'success' FROM questions q JOIN lessons l ON l.id = q.lesson_id
            WHERE q.number = {questionId} AND q.lesson_id = {lessonId}
            """
        );
    }

    /// <summary>
    /// C# casts a number to an enum even if no member has that value, so IsDefined does the
    /// refusing; "is var" matches anything and only names the result.
    /// </summary>
    static PublishState ReadPublishState(Request r, string field) =>
        (PublishState)r.NumberOf(field) is var state && Enum.IsDefined(state)
            ? state
            : throw new RequestRefusedException($"{field} is no state");

    /// <summary>
    /// The field's name is a parameter because scripts spell it differently, such as "diffID" and
    /// "Difficulty"; the refusal repeats it.
    /// </summary>
    static Mastery ReadDifficulty(Request r, string field) =>
        (Mastery)r.NumberOf(field) is var difficulty && Enum.IsDefined(difficulty)
            ? difficulty
            : throw new RequestRefusedException($"{field} is no difficulty");
}
