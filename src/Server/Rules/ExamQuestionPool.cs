namespace Vantoq.Server;

/// <summary>Finds the questions that an exam can ask, and those that its teacher has chosen.</summary>
static class ExamQuestionPool
{
    /// <summary>Returns the questions for one pupil. By the exam's settings, all pupils get the same questions, or each gets random ones.</summary>
    public static List<ExamQuestion> SelectQuestions(Database db, Exam exam, Random random)
    {
        var selector = new ExamQuestionSelector(exam.Settings, random, exam.Id);
        return exam.Settings.IsEnabled(ExamOption.DisplaySameQus)
            ? selector.Arrange(FindChosenQuestions(db, exam.Id))
            : selector.SelectRandomly(FindAvailableQuestions(db, LessonIdsOf(db, exam.Id), exam.Type));
    }

    /// <summary>
    /// Whether an exam has enough questions to begin. If all pupils get the same questions, the teacher must have chosen as many as pupils are asked.
    /// If each pupil gets random ones, a single available question is enough.
    /// </summary>
    public static bool HasEnoughQuestions(Database db, Exam exam) =>
        exam.Settings.IsEnabled(ExamOption.DisplaySameQus)
            ? FindChosenQuestions(db, exam.Id).Count >= exam.Settings.QuestionCount
            : FindAvailableQuestions(db, LessonIdsOf(db, exam.Id), exam.Type).Count > 0;

    /// <summary>Returns the mark that a pupil gets if all answers are right.</summary>
    public static int TotalMarkOf(Database db, Exam exam) =>
        exam.Settings.TotalMark(FindChosenQuestions(db, exam.Id).Select(question => (question.Difficulty, question.Mark)));

    static List<long> LessonIdsOf(Database db, long examId) =>
        db.QueryNumberList($"SELECT lesson_id FROM exam_lessons WHERE exam_id = {examId}");

    /// <summary>Returns the published questions of lessons. For homework, returns the questions on the skills that these lessons build on.</summary>
    public static List<ExamQuestion> FindAvailableQuestions(Database db, List<long> lessonIds, ExamType type) =>
        type == ExamType.HomeWork
            ? FindAvailableQuestions(db, $"q.skill_id IN (SELECT skill_id FROM lesson_needs WHERE lesson_id IN {lessonIds})")
            : FindAvailableQuestions(db, $"q.lesson_id IN {lessonIds}");

    static List<ExamQuestion> FindAvailableQuestions(Database db, FormattableString condition) =>
        ToQuestions(
            db.Query(
                $"""
                SELECT q.number, q.difficulty, u.grade * 1000000 + u.number * 1000 + l.number, q.skill_id, 1, '', '', 0
                FROM questions q JOIN lessons l ON l.id = q.lesson_id JOIN units u ON u.id = l.unit_id
                WHERE q.published = 1 AND {condition} ORDER BY q.id
                """
            )
        );

    /// <summary>
    /// Returns the questions that the teacher has chosen, by section. For a question in several lessons, the exam's own lesson counts. Lessons that
    /// have lost the question count last. Each question keeps the difficulty that it had for the exam's first pupil, so that everybody can reach the
    /// same mark.
    /// </summary>
    public static List<ExamQuestion> FindChosenQuestions(Database db, long examId) =>
        ToQuestions(
            db.Query(
                $"""
                SELECT e.number, coalesce((SELECT difficulty FROM attempt_questions WHERE number = e.number AND attempt_id = (
                        SELECT min(id) FROM exam_attempts WHERE exam_id = {examId}
                            AND {ExamAttempts.QuestionsSeenCondition($"exam_attempts.id")})), q.difficulty, 1),
                    u.grade * 1000000 + u.number * 1000 + l.number, q.skill_id, e.mark, e.drawn_values, e.methods, e.section_no
                FROM exam_questions e JOIN exam_sections s ON s.exam_id = e.exam_id AND s.section_no = e.section_no
                    LEFT JOIN questions q ON q.id = (
                        SELECT id FROM questions WHERE number = e.number
                        ORDER BY lesson_id IN (SELECT lesson_id FROM exam_lessons WHERE exam_id = {examId}) DESC, published DESC, id LIMIT 1)
                    LEFT JOIN lessons l ON l.id = q.lesson_id LEFT JOIN units u ON u.id = l.unit_id
                WHERE e.exam_id = {examId} ORDER BY s.position, e.position, e.id
                """
            )
        );

    static List<ExamQuestion> ToQuestions(List<Row> rows) =>
        [
            .. rows.Select(row => new ExamQuestion(
                row.NumberAt(0),
                (Mastery)row.NumberAt(1),
                row.NumberAt(2),
                row.NumberAt(3),
                (int)row.NumberAt(4),
                row[5],
                row[6],
                row.NumberAt(7)
            )),
        ];
}
