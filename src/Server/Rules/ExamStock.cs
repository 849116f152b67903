namespace Vantoq.Server;

/// <summary>The questions that an exam can ask or does ask.</summary>
static class ExamStock
{
    /// <summary>What one pupil is asked: the same for everybody, or drawn anew.</summary>
    public static List<ExamQuestion> Paper(Database db, Exam exam, Random chance)
    {
        var paper = new ExamPaper(exam.Settings, chance, exam.Id);
        return exam.Settings.Has(ExamOption.DisplaySameQus)
            ? paper.Arrange(Picked(db, exam.Id))
            : paper.Draw(Of(db, LessonsOf(db, exam.Id), exam.Type));
    }

    /// <summary>A fixed exam has as many questions as its pupils are asked; a drawn one needs at least one to begin with.</summary>
    public static bool IsEnough(Database db, Exam exam) =>
        exam.Settings.Has(ExamOption.DisplaySameQus)
            ? Picked(db, exam.Id).Count >= exam.Settings.QuestionCount
            : Of(db, LessonsOf(db, exam.Id), exam.Type).Count > 0;

    /// <summary>The mark for an exam with only right answers.</summary>
    public static int TotalMark(Database db, Exam exam) =>
        exam.Settings.TotalMark(Picked(db, exam.Id).Select(question => (question.Level, question.Mark)));

    static List<long> LessonsOf(Database db, long exam) => db.Numbers($"SELECT lesson_id FROM exam_lessons WHERE exam_id = {exam}");

    /// <summary>The published questions of lessons; for homework, those on the skills that the lessons build on.</summary>
    public static List<ExamQuestion> Of(Database db, List<long> lessons, ExamType type) =>
        type == ExamType.HomeWork
            ? Of(db, $"q.skill_id IN (SELECT skill_id FROM lesson_needs WHERE lesson_id IN {lessons})")
            : Of(db, $"q.lesson_id IN {lessons}");

    static List<ExamQuestion> Of(Database db, FormattableString which) =>
        Read(
            db.Read(
                $"""
                SELECT q.number, q.difficulty, u.grade * 1000000 + u.number * 1000 + l.number, q.skill_id, 1, '', '', 0
                FROM questions q JOIN lessons l ON l.id = q.lesson_id JOIN units u ON u.id = l.unit_id
                WHERE q.published = 1 AND {which} ORDER BY q.id
                """
            )
        );

    /// <summary>
    /// The questions that the teacher chose, section by section. One that stands in several lessons counts for the exam's own. A new version can find questions easier or
    /// harder, but here they stay as hard as they were for the first pupil: whoever comes later can reach the same mark.
    /// </summary>
    public static List<ExamQuestion> Picked(Database db, long exam) =>
        Read(
            db.Read(
                $"""
                SELECT e.number, coalesce((SELECT difficulty FROM attempt_questions WHERE number = e.number AND attempt_id = (
                        SELECT min(id) FROM exam_attempts WHERE exam_id = {exam}
                            AND {ExamAttempts.WasAsked($"exam_attempts.id")})), q.difficulty, 1),
                    u.grade * 1000000 + u.number * 1000 + l.number, q.skill_id, e.mark, e.drawn_values, e.methods, e.section_no
                FROM exam_questions e JOIN exam_sections s ON s.exam_id = e.exam_id AND s.section_no = e.section_no
                    LEFT JOIN questions q ON q.id = (
                        SELECT id FROM questions WHERE number = e.number
                        ORDER BY lesson_id IN (SELECT lesson_id FROM exam_lessons WHERE exam_id = {exam}) DESC, id LIMIT 1)
                    LEFT JOIN lessons l ON l.id = q.lesson_id LEFT JOIN units u ON u.id = l.unit_id
                WHERE e.exam_id = {exam} ORDER BY s.position, e.position, e.id
                """
            )
        );

    static List<ExamQuestion> Read(List<Row> rows) =>
        [
            .. rows.Select(row => new ExamQuestion(
                row.Number(0),
                (Mastery)row.Number(1),
                row.Number(2),
                row.Number(3),
                (int)row.Number(4),
                row[5],
                row[6],
                row.Number(7)
            )),
        ];
}
