namespace Vantoq.Server;

/// <summary>How an exam went, for whoever made it.</summary>
static class ExamReports
{
    public static readonly Script[] Scripts =
    [
        new(ExamForms.Pupils, Exams.Author, Pupils),
        new(ExamForms.PickedPupils, Exams.Author, Pupils),
        new(ExamForms.Marks, Exams.Author, r => Marks(r.Db, Exams.Named(r)).Aggregate(new Reply(), (reply, mark) => reply.Row(mark))),
        new(ExamForms.Summary, Exams.Author, Summary),
        new(ExamForms.Skills, Exams.Author, Skills),
    ];

    /// <summary>Everybody whom the exam is meant for; whoever hasn't taken it has no date.</summary>
    static Reply Pupils(Request r)
    {
        var exam = Exams.Named(r);
        var reply = new Reply();
        foreach (var pupil in r.Db.Read($"""
            SELECT p.id, iif({r.English}, a.english_name, a.display_name), a.avatar, coalesce(c.id, 0), coalesce(iif({r.English}, c.english_name, c.name), ''),
                coalesce(max(t.at), 0), coalesce(sum(t.seconds), 0), count(t.id)
            FROM exam_audience e JOIN pupils p ON p.id = e.pupil_id JOIN accounts a ON a.id = p.id LEFT JOIN classes c ON c.id = p.class_id
                LEFT JOIN practices t ON t.exam_id = e.exam_id AND t.pupil_id = p.id
            WHERE e.exam_id = {exam.Id} GROUP BY p.id ORDER BY c.name, 2
            """))
            reply.Row([.. pupil.Values[..6], $"{pupil.Number(6) / 3600}:{pupil.Number(6) / 60 % 60:00}", pupil[7], exam.MarkOf(r.Db, pupil.Number(0)) ?? 0,
                pupil.Flag(7) ? 1 : 0]);
        return reply;
    }

    /// <summary>One mark for everybody who took it.</summary>
    static List<long> Marks(Database db, Exam exam)
        => [.. db.Numbers($"SELECT DISTINCT pupil_id FROM practices WHERE exam_id = {exam.Id} ORDER BY pupil_id")
            .Select(pupil => exam.MarkOf(db, pupil)!.Value)];

    static Reply Summary(Request r)
    {
        var exam = Exams.Named(r);
        var marks = Marks(r.Db, exam).DefaultIfEmpty().ToList();
        var author = r.Db.First($"""
            SELECT a.username, iif({r.English}, a.english_name, a.display_name), coalesce({r.Files} || s.logo_file, '-'),
                iif({r.English}, s.english_name, s.name)
            FROM accounts a JOIN schools s ON s.id = a.school_id WHERE a.id = {exam.Author}
            """)!;
        return new Reply().Row(author[0], author[1], ExamStock.TotalMark(r.Db, exam), Math.Round(marks.Average(), 1), marks.Min(), marks.Max(),
            exam.Settings[ExamOption.PassingGrade], author[2], author[3]);
    }

    /// <summary>Right and given answers by lesson, skill and difficulty.</summary>
    static Reply Skills(Request r) => r.Db.Read($"""
        WITH answered AS (
            SELECT q.lesson_id, q.skill_id, q.difficulty, sum(a.is_correct) AS correct, count(*) AS answers
            FROM practices r JOIN practice_answers a ON a.practice_id = r.id
                JOIN questions q ON q.id = (
                    SELECT id FROM questions WHERE number = a.number
                    ORDER BY lesson_id IN (SELECT lesson_id FROM exam_lessons WHERE exam_id = {r.Number("ExamID")}) DESC, id LIMIT 1)
            WHERE r.exam_id = {r.Number("ExamID")} GROUP BY q.lesson_id, q.skill_id, q.difficulty)
        SELECT l.id, l.name_key, s.id, iif({r.English}, s.english_name, s.name), m.id, iif({r.English}, m.english_name, m.name), a.correct, a.answers,
            CAST(round(100.0 * a.correct / a.answers) AS INTEGER),
            CAST(round(100.0 * sum(a.correct) OVER (PARTITION BY a.skill_id) / sum(a.answers) OVER (PARTITION BY a.skill_id)) AS INTEGER)
        FROM answered a JOIN lessons l ON l.id = a.lesson_id JOIN skills s ON s.id = a.skill_id JOIN mastery_levels m ON m.id = a.difficulty
        ORDER BY l.id, s.id, m.id
        """);
}
