namespace Vantoq.Server;

/// <summary>What those need who look after the stock of questions. Nobody else is answered.</summary>
static class Tools
{
    public static readonly Script[] Scripts =
    [
        new(ToolEndpoints.QuestionsForBundles, Who.Quality, ForBundles),
        new(ToolEndpoints.AllQuestions, Who.Quality, r => r.Db.Read($"SELECT number, published FROM questions ORDER BY number, id")),
        new(ToolEndpoints.CheckQuestions, Who.Quality, r => r.Db.Read($"SELECT number, lesson_id FROM questions ORDER BY number, id")),
        new(ToolEndpoints.AddQuestion, Who.Quality, Add),
        new(ToolEndpoints.FindQuestion, Who.Quality, Registrations),
        new(ToolEndpoints.PublishQuestion, Who.Quality, r => Publish(r, null)),
        new(ToolEndpoints.PublishQuestionWithDifficulty, Who.Quality, r => Publish(r, Difficulty(r, "difficulty"))),
        new(ToolEndpoints.ChangeDifficulty, Who.Quality, r =>
            QuestionChanges.SetDifficulty(r.Db, r.Number("qusID"), Difficulty(r, "diffID"))
                ? "success"
                : throw new Refusal($"{Reasons.NoSuch} question")
        ),
        // these once mended older schools, which have nothing left to mend
        new(ToolEndpoints.PupilsToMend, Who.Quality, _ => ""),
        new(ToolEndpoints.AllSchoolData, Who.Quality, _ => ""),
    ];

    /// <summary>The questions of all lessons, each with its first state only: the program knows how many there are.</summary>
    static Reply ForBundles(Request r) =>
        r.Db.Read(
            $"""
            SELECT l.id, l.name_key, q.id, q.number || '_1', q.published, q.difficulty FROM questions q JOIN lessons l ON l.id = q.lesson_id ORDER BY l.id, q.id
            """
        );

    static Reply Add(Request r)
    {
        var (number, lesson) = (r.Number("QusID"), r.Number("LessonID"));
        if (number <= 0)
            throw new Refusal($"{Reasons.NoSuch} question");
        if (!r.Db.Any($"SELECT 1 FROM lessons WHERE id = {lesson} AND kind = {LessonKind.Lesson}"))
            throw new Refusal($"{Reasons.NoSuch} lesson");
        return QuestionChanges.Register(r.Db, number, lesson, State(r, "IsPublished"), Difficulty(r, "Difficulty"))
            ? "success"
            : throw new Refusal("already registered");
    }

    static Reply Registrations(Request r) =>
        r.Db.Read(
            $"""
            SELECT q.id, l.name_key, q.published, q.difficulty, q.skill_id FROM questions q JOIN lessons l ON l.id = q.lesson_id
            WHERE q.number = {r.Number("qusId")} ORDER BY q.id
            """
        );

    static Reply Publish(Request r, Mastery? difficulty)
    {
        var (number, lesson) = (r.Number("qusId"), r.Number("lessonid"));
        if (!QuestionChanges.Publish(r.Db, number, lesson, State(r, "isPublished"), difficulty))
            throw new Refusal($"{Reasons.NoSuch} question");
        return r.Db.Read(
            $"""
            SELECT q.id, l.name_key, q.published, q.difficulty, q.skill_id, 'success' FROM questions q JOIN lessons l ON l.id = q.lesson_id
            WHERE q.number = {number} AND q.lesson_id = {lesson}
            """
        );
    }

    static PublishState State(Request r, string field) =>
        (PublishState)r.Number(field) is var state && Enum.IsDefined(state) ? state : throw new Refusal($"{field} is no state");

    static Mastery Difficulty(Request r, string field) =>
        (Mastery)r.Number(field) is var difficulty && Enum.IsDefined(difficulty)
            ? difficulty
            : throw new Refusal($"{field} is no difficulty");
}
