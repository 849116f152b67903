namespace Vantoq.Server;

/// <summary>
/// What the question staff has changed: how difficult questions are, whether they are published, and further lessons that ask them. These changes
/// override the content files, but a question that new content files no longer name is hidden, even if the staff had published it.
/// </summary>
static class QuestionChanges
{
    /// <summary>Adds a question to a lesson. Returns false if the lesson has it already.</summary>
    public static bool AddToLesson(Database db, long questionId, long lessonId, PublishState state, Mastery difficulty)
    {
        if (db.Exists($"SELECT 1 FROM questions WHERE number = {questionId} AND lesson_id = {lessonId}"))
            return false;
        db.Execute(
            $"""
            INSERT OR REPLACE INTO question_changes (number, lesson_id, difficulty, published, is_registered) VALUES ({questionId}, {lessonId}, {difficulty}, {state}, 1)
            """
        );
        Apply(db);
        return true;
    }

    /// <summary>Sets a question's difficulty in all of its lessons. Returns false if no lesson has the question.</summary>
    public static bool SetDifficulty(Database db, long questionId, Mastery difficulty) =>
        ChangeAndApply(
            db,
            $"""
            INSERT INTO question_changes (number, lesson_id, difficulty) SELECT number, lesson_id, {difficulty} FROM questions WHERE number = {questionId}
            ON CONFLICT DO UPDATE SET difficulty = excluded.difficulty
            """
        );

    /// <summary>Publishes or hides a question in one lesson. If the difficulty is null, the old one stays.</summary>
    public static bool Publish(Database db, long questionId, long lessonId, PublishState state, Mastery? difficulty) =>
        ChangeAndApply(
            db,
            $"""
            INSERT INTO question_changes (number, lesson_id, published, difficulty)
                SELECT number, lesson_id, {state}, {difficulty} FROM questions WHERE number = {questionId} AND lesson_id = {lessonId}
            ON CONFLICT DO UPDATE SET published = excluded.published, difficulty = coalesce(excluded.difficulty, difficulty)
            """
        );

    static bool ChangeAndApply(Database db, FormattableString insertStatement)
    {
        if (db.Execute(insertStatement) == 0)
            return false;
        Apply(db);
        return true;
    }

    /// <summary>
    /// Applies all stored changes to the table of questions, after an import or a further change. Each lesson teaches one skill, which has the
    /// lesson's id.
    /// </summary>
    public static void Apply(Database db)
    {
        db.Execute(
            $"""
            INSERT INTO questions (number, lesson_id, skill_id, difficulty) SELECT number, lesson_id, lesson_id, difficulty FROM question_changes WHERE is_registered
            ON CONFLICT DO NOTHING
            """
        );
        db.Execute(
            $"""
            UPDATE questions SET difficulty = coalesce(c.difficulty, questions.difficulty), published = coalesce(c.published, questions.published)
            FROM question_changes c WHERE c.number = questions.number AND c.lesson_id = questions.lesson_id
            """
        );
    }
}
