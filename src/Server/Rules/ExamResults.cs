namespace Vantoq.Server;

/// <summary>
/// Of several attempts at an exam the one that gives the mark counts everywhere: in lists, skills and dashboards. Of equal marks that is the last one,
/// and also where the mark is the mean of all.
/// </summary>
static class ExamResults
{
    /// <summary>How an exam makes one mark of several, as its settings tell.</summary>
    static readonly FormattableString calculation = Option(ExamOption.GradeCalculationMethod),
        nature = Option(ExamOption.MarkNature);

    static FormattableString Option(ExamOption option) => $"json_extract('[' || e.settings || ']', '$[' || {option} || ']')";

    /// <summary>
    /// The practice that counts of everybody who has taken an exam, with the mark. The last column tells what all questions were worth.
    /// </summary>
    public static readonly FormattableString Counted = $"""
        (SELECT r.id, r.exam_id, r.pupil_id, r.class_id, r.at, r.questions, r.correct, r.seconds, CAST(round(iif({calculation} = {GradeCalculation.Mean},
                (SELECT avg(score) FROM practices WHERE exam_id = r.exam_id AND pupil_id = r.pupil_id), r.score)) AS INTEGER) AS mark,
                iif({nature} = {MarkNature.AllTheSame}, r.questions, (
                    SELECT nullif(sum(q.mark), 0) FROM exam_attempts t JOIN attempt_questions q ON q.attempt_id = t.id
                    WHERE t.exam_id = r.exam_id AND t.pupil_id = r.pupil_id AND t.practice_id = r.id)) AS worth
            FROM practices r JOIN exams e ON e.id = r.exam_id
            WHERE NOT EXISTS (SELECT 1 FROM practices WHERE exam_id = r.exam_id AND pupil_id = r.pupil_id AND id <> r.id)
                OR r.id = (SELECT o.id FROM practices o JOIN exams e ON e.id = o.exam_id WHERE o.exam_id = r.exam_id AND o.pupil_id = r.pupil_id
                ORDER BY CASE {calculation} WHEN {GradeCalculation.Highest} THEN -o.score WHEN {GradeCalculation.Lowest} THEN o.score ELSE 0 END,
                    o.id DESC LIMIT 1))
        """;

    /// <summary>
    /// The answers in the practices that count. A question that stands in several lessons counts for the exam's own, or in homework for those that prepare
    /// for them (<see cref="ExamStock.Of"/>).
    /// </summary>
    public static readonly FormattableString Answers = $"""
        (SELECT r.exam_id, r.pupil_id, r.class_id, q.lesson_id, q.skill_id, q.difficulty, a.is_correct
            FROM {Counted} r JOIN practice_answers a ON a.practice_id = r.id
                JOIN questions q ON q.id = coalesce(
                    (SELECT min(own.id) FROM questions own JOIN lesson_needs n ON n.skill_id = own.skill_id JOIN exam_lessons l ON l.lesson_id = n.lesson_id
                        JOIN exams e ON e.id = l.exam_id WHERE own.number = a.number AND l.exam_id = r.exam_id AND e.type = {ExamType.HomeWork}),
                    (SELECT min(own.id) FROM questions own JOIN exam_lessons l ON l.lesson_id = own.lesson_id
                        WHERE own.number = a.number AND l.exam_id = r.exam_id),
                    (SELECT min(id) FROM questions WHERE number = a.number)))
        """;
}
