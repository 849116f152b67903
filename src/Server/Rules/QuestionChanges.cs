namespace Vantoq.Server;

/// <summary>
/// What staff has decided about questions: how hard they are, whether pupils meet them, and in which further lessons they stand.
/// It counts for more than the content files, also when a new version of the program brings new ones.
/// </summary>
static class QuestionChanges
{
    /// <summary>Puts a question into a lesson; false if it stands there already.</summary>
    public static bool Register(Database db, long number, long lesson, PublishState state, Mastery difficulty)
    {
        if (db.Any($"SELECT 1 FROM questions WHERE number = {number} AND lesson_id = {lesson}"))
            return false;
        db.Run(
            $"""
            INSERT OR REPLACE INTO question_changes (number, lesson_id, difficulty, published, is_registered) VALUES ({number}, {lesson}, {difficulty}, {state}, 1)
            """
        );
        Apply(db);
        return true;
    }

    /// <summary>In all lessons of the question; false if there are none.</summary>
    public static bool SetDifficulty(Database db, long number, Mastery difficulty) =>
        Set(
            db,
            $"""
            INSERT INTO question_changes (number, lesson_id, difficulty) SELECT number, lesson_id, {difficulty} FROM questions WHERE number = {number}
            ON CONFLICT DO UPDATE SET difficulty = excluded.difficulty
            """
        );

    /// <summary>Publishes or hides a question in one lesson. Without a difficulty, the old one stays.</summary>
    public static bool Publish(Database db, long number, long lesson, PublishState state, Mastery? difficulty) =>
        Set(
            db,
            $"""
            INSERT INTO question_changes (number, lesson_id, published, difficulty)
                SELECT number, lesson_id, {state}, {difficulty} FROM questions WHERE number = {number} AND lesson_id = {lesson}
            ON CONFLICT DO UPDATE SET published = excluded.published, difficulty = coalesce(excluded.difficulty, difficulty)
            """
        );

    static bool Set(Database db, FormattableString change)
    {
        if (db.Run(change) == 0)
            return false;
        Apply(db);
        return true;
    }

    public static void Apply(Database db)
    {
        db.Run(
            $"""
            INSERT INTO questions (number, lesson_id, skill_id, difficulty) SELECT number, lesson_id, lesson_id, difficulty FROM question_changes WHERE is_registered
            ON CONFLICT DO NOTHING
            """
        );
        db.Run(
            $"""
            UPDATE questions SET difficulty = coalesce(c.difficulty, questions.difficulty), published = coalesce(c.published, questions.published)
            FROM question_changes c WHERE c.number = questions.number AND c.lesson_id = questions.lesson_id
            """
        );
    }
}
