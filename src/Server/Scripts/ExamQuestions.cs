using System.Security.Cryptography;

namespace Vantoq.Server;

/// <summary>Which questions an exam can ask, which its teacher chose, and which a pupil gets.</summary>
static class ExamQuestions
{
    public static readonly Script[] Scripts =
    [
        new(ExamEndpoints.QuestionsOfLessons, Who.SchoolStaff, OfLessons),
        new(ExamEndpoints.Sections, ExamRights.Leads, Sections),
        new(ExamEndpoints.Suggest, Who.SchoolStaff, Suggest),
        new(ExamEndpoints.Questions, Who.Any, OfAttempt),
        new(ExamEndpoints.Lessons, ExamsOfPupils.Sees(r => r.Number("examID")), Lessons),
    ];

    /// <summary>Skills, levels and questions; the third column tells them apart.</summary>
    static Reply OfLessons(Request r)
    {
        var lessons = r.Numbers("LessonsID");
        var skills = r.Db.Read(
            $"""
            SELECT id, replace({r.NameOf($"skills")}, '!', ' '), -1 FROM skills
            WHERE id IN (SELECT skill_id FROM questions WHERE lesson_id IN {lessons}) ORDER BY id
            """
        );
        var levels = r.Db.Read($"SELECT id, {r.NameOf($"mastery_levels")}, -2 FROM mastery_levels ORDER BY id");
        var questions = r.Db.Read(
            $"""
            SELECT q.number, q.lesson_id, q.difficulty, q.skill_id, l.name_key, u.grade
            FROM questions q JOIN lessons l ON l.id = q.lesson_id JOIN units u ON u.id = l.unit_id
            WHERE q.published = 1 AND q.lesson_id IN {lessons} ORDER BY u.grade, u.number, l.number, q.id
            """
        );
        return new Reply().Rows(skills).Rows(levels).Rows(questions);
    }

    static Reply Sections(Request r) =>
        r.Db.Read(
            $"""
            SELECT s.section_no, s.name, iif(q.id, -1, ''), iif(q.id, -1, ''), coalesce(q.number, ''), coalesce(q.mark, ''), iif(q.id, s.section_no, ''),
                coalesce(q.position, ''), coalesce(q.drawn_values, ''), coalesce(q.methods, '')
            FROM exam_sections s LEFT JOIN exam_questions q ON q.exam_id = s.exam_id AND q.section_no = s.section_no
            WHERE s.exam_id = {r.Number("ExamID")} ORDER BY s.position, q.position, q.id
            """
        );

    /// <summary>Questions for a teacher: to choose from, or to try an exam as a pupil would.</summary>
    static Reply Suggest(Request r)
    {
        var stored = r.Text("examID") != "" ? Exams.Named(r, "examID") : null;
        if (stored != null)
            ExamRights.Check(r, stored.Id, ExamRight.Leads);
        var (settings, type) = stored != null ? (stored.Settings, stored.Type) : Wishes(r.Text("settings"), r.Text("marks"));
        var questions =
            stored != null
                ? ExamStock.Paper(r.Db, stored, Random.Shared)
                : new ExamPaper(settings, Random.Shared, Random.Shared.Next()).Draw(ExamStock.Of(r.Db, r.Numbers("lessonsIDs"), type));
        return r.Text("IsExecuting") == "1" ? Asked(questions) : Described(r, questions.DistinctBy(question => question.Number));
    }

    /// <summary>The thirteen settings that a draw follows, and what the questions are worth.</summary>
    static (ExamSettings, ExamType) Wishes(string list, string marks)
    {
        var values = list.Split(',');
        if (values.Length != 13)
            throw new FormatException("A draw follows thirteen settings.");
        var wished = ExamSettings.Default.Values.Select(value => $"{value}").ToArray();
        var markTexts = marks.Split(',', StringSplitOptions.RemoveEmptyEntries);
        foreach (var (value, option) in values.Zip(ExamSettings.ForDrawing).Concat(markTexts.Zip(ExamSettings.ForMarks)))
            wished[(int)option] = value;
        return (ExamSettings.Read(wished), values[12] == "1" ? ExamType.HomeWork : ExamType.Normal);
    }

    static Reply Described(Request r, IEnumerable<ExamQuestion> questions)
    {
        var reply = new Reply();
        foreach (var question in questions)
            reply.Rows(
                r.Db.Read(
                    $"""
                    SELECT -1, -1, q.number, {question.Mark}, 1, l.id, l.name_key, q.skill_id, replace({r.NameOf($"s")}, '!', ' '),
                        q.difficulty, {r.NameOf($"m")}, u.grade
                    FROM questions q JOIN lessons l ON l.id = q.lesson_id JOIN units u ON u.id = l.unit_id JOIN mastery_levels m ON m.id = q.difficulty LEFT JOIN skills s ON s.id = q.skill_id
                    WHERE q.number = {question.Number} AND q.skill_id IS {question.Skill} LIMIT 1
                    """
                )
            );
        return reply;
    }

    /// <summary>The questions of an attempt, for whoever has begun it. Rows end with the attempt's id and the key for the copy on the pupil's computer.</summary>
    static Reply OfAttempt(Request r)
    {
        var attempts = ExamsOfPupils.Attempts(r, r.Number("examId"));
        var questions = attempts.Questions(Random.Shared, key: RandomNumberGenerator.GetHexString(32));
        return Asked(questions, attempts.Newest, attempts.Key);
    }

    static Reply Asked(IEnumerable<ExamQuestion> questions, params object?[] attempt)
    {
        var reply = new Reply();
        foreach (var question in questions)
            reply.Row([
                "-",
                question.Number,
                (int)question.Level,
                "-",
                question.Mark,
                question.Values == "" ? "NULL" : question.Values,
                question.Methods == "" ? "NULL" : question.Methods,
                .. attempt,
            ]);
        return reply;
    }

    static Reply Lessons(Request r) =>
        r.Db.Read(
            $"""
            SELECT id, name_key, bundle_file IS NOT NULL, bundle_version, bundle_forced, coalesce({r.Files} || bundle_file, '-')
            FROM lessons WHERE id IN (SELECT lesson_id FROM exam_lessons WHERE exam_id = {r.Number("examID")}) ORDER BY id
            """
        );
}
