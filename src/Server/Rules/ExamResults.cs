namespace Vantoq.Server;

/// <summary>
/// Decides which of a pupil's attempts at an exam counts in lists, skills and dashboards: by the exam's settings, the attempt with the highest or the
/// lowest mark, or the last one. If marks are equal, or if the settings ask for the average mark, the last attempt counts.
/// </summary>
static class ExamResults
{
    /// <summary>SQL expressions for two settings of an exam: how several attempts make one mark, and what questions are worth.</summary>
    static readonly FormattableString gradeCalculation = OptionValueOf(ExamOption.GradeCalculationMethod),
        markNature = OptionValueOf(ExamOption.MarkNature);

    static FormattableString OptionValueOf(ExamOption option) => $"json_extract('[' || e.settings || ']', '$[' || {option} || ']')";

    /// <summary>
    /// A subquery: the attempt that counts, for each pupil who has taken an exam, with its mark. The column "worth" is the highest possible mark.
    /// </summary>
    public static readonly FormattableString CountedAttempts = $"""
        (SELECT r.id, r.exam_id, r.pupil_id, r.class_id, r.at, r.questions, r.correct, r.seconds, CAST(round(iif({gradeCalculation} = {GradeCalculation.Mean},
                (SELECT avg(score) FROM practices WHERE exam_id = r.exam_id AND pupil_id = r.pupil_id), r.score)) AS INTEGER) AS mark,
                iif({markNature} = {MarkNature.AllTheSame}, r.questions, (
                    SELECT nullif(sum(q.mark), 0) FROM exam_attempts t JOIN attempt_questions q ON q.attempt_id = t.id
                    WHERE t.exam_id = r.exam_id AND t.pupil_id = r.pupil_id AND t.practice_id = r.id)) AS worth
            FROM practices r JOIN exams e ON e.id = r.exam_id
            WHERE NOT EXISTS (SELECT 1 FROM practices WHERE exam_id = r.exam_id AND pupil_id = r.pupil_id AND id <> r.id)
                OR r.id = (SELECT o.id FROM practices o JOIN exams e ON e.id = o.exam_id WHERE o.exam_id = r.exam_id AND o.pupil_id = r.pupil_id
                ORDER BY CASE {gradeCalculation} WHEN {GradeCalculation.Highest} THEN -o.score WHEN {GradeCalculation.Lowest} THEN o.score ELSE 0 END,
                    o.id DESC LIMIT 1))
        """;

    /// <summary>
    /// A subquery: the answers in the attempts that count. For a question in several lessons, the exam's own lesson counts, or for homework a
    /// lesson that the exam's lessons build on (<see cref="ExamQuestionPool.FindAvailableQuestions"/>). Lessons that have lost the question count last.
    /// </summary>
    public static readonly FormattableString CountedAnswers = $"""
        (SELECT r.exam_id, r.pupil_id, r.class_id, q.lesson_id, q.skill_id, q.difficulty, a.is_correct
            FROM {CountedAttempts} r JOIN practice_answers a ON a.practice_id = r.id
                JOIN questions q ON q.id = coalesce(
                    (SELECT own.id FROM questions own JOIN lesson_needs n ON n.skill_id = own.skill_id JOIN exam_lessons l ON l.lesson_id = n.lesson_id
                        JOIN exams e ON e.id = l.exam_id WHERE own.number = a.number AND l.exam_id = r.exam_id AND e.type = {ExamType.HomeWork}
                        ORDER BY own.published DESC, own.id LIMIT 1),
                    (SELECT own.id FROM questions own JOIN exam_lessons l ON l.lesson_id = own.lesson_id
                        WHERE own.number = a.number AND l.exam_id = r.exam_id ORDER BY own.published DESC, own.id LIMIT 1),
                    (SELECT min(id) FROM questions WHERE number = a.number)))
        """;
}
