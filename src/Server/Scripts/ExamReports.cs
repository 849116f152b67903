namespace Vantoq.Server;

/// <summary>How an exam went.</summary>
static class ExamReports
{
    public static readonly Script[] Scripts =
    [
        new(ExamEndpoints.Pupils, ExamRights.Sees, Pupils),
        new(ExamEndpoints.PickedPupils, ExamRights.Sees, Pupils),
        new(ExamEndpoints.Counts, ExamRights.Sees, Counts),
        new(ExamEndpoints.CountsOfPicked, ExamRights.Sees, Counts),
        new(ExamEndpoints.Marks, ExamRights.Sees, r => Marks(r, Exams.Named(r)).Aggregate(new Reply(), (reply, mark) => reply.Row(mark))),
        new(ExamEndpoints.Summary, ExamRights.Sees, Summary),
        new(ExamEndpoints.Skills, ExamRights.Sees, Skills),
        new(ExamEndpoints.SkillStatus, ExamRights.Sees.And(Who.OwnSchool("SchoolID")), SkillStatus),
        new(ExamEndpoints.SkillAnswers, ExamRights.Sees.And(Who.OwnSchool("SchoolID")), SkillAnswers),
    ];

    static FormattableString Seen(Request r) => ExamRights.Seen(r, r.Number("ExamID"), $"pupil_id");

    /// <summary>
    /// Everybody whom the exam is about, as <see cref="ExamPupilRow"/> reads it. An attempt counts from the moment in which its questions were seen,
    /// handed in or not.
    /// </summary>
    static Reply Pupils(Request r)
    {
        var exam = Exams.Named(r);
        var (reply, mayGiveTries) = (new Reply(), ExamRights.Of(r, exam.Id) >= ExamRight.Leads);
        FormattableString meant = $"(SELECT pupil_id FROM {Membership.OfOpenExams} WHERE exam_id = {exam.Id})";
        FormattableString seen =
            $"FROM exam_attempts WHERE exam_id = e.exam_id AND pupil_id = a.id AND {ExamAttempts.WasAsked($"exam_attempts.id")}";
        var unfinished = ExamAttempts.Unfinished(r.Db, exam);
        var pupils = r.Db.Read(
            $"""
            SELECT a.id, {r.NameOfPerson($"a")}, a.avatar, coalesce(c.id, 0), coalesce({r.NameOf($"c")}, ''),
                coalesce(t.at, 0), coalesce(t.seconds, 0), (SELECT count(*) {seen}),
                coalesce(t.mark, 0), t.id IS NOT NULL, NOT a.active,
                (SELECT count(*) {seen} AND id <= counted.id),
                {mayGiveTries} AND a.id IN {meant},
                coalesce(counted.at, 0),
                a.active AND {exam.TakesResults(r.Now)} AND (a.id IN {unfinished.ConvertAll(attempt => attempt.Pupil)}
                    OR {exam.Runs(r.Now) || exam.IsAhead(r.Now)} AND a.id IN {meant} AND {ExamAttempts.HasTriesLeft(exam, $"a.id")})
            FROM {Membership.OfExam(exam.Id)} e JOIN accounts a ON a.id = e.pupil_id LEFT JOIN classes c ON c.id = e.class_id
                LEFT JOIN (SELECT * FROM {ExamResults.Counted} WHERE exam_id = {exam.Id}) t ON t.id = e.practice_id
                LEFT JOIN exam_attempts counted ON counted.exam_id = e.exam_id AND counted.pupil_id = a.id AND counted.practice_id = t.id
            WHERE {ExamRights.Seen(r, exam.Id, $"a.id")} ORDER BY {r.NameOf($"c")} COLLATE numbered, 2 COLLATE numbered
            """
        );
        foreach (var pupil in pupils)
            reply.Row([.. pupil.Values[..6], $"{pupil.Number(6) / 3600}:{pupil.Number(6) / 60 % 60:00}", .. pupil.Values[7..]]);
        return reply;
    }

    /// <summary>Everybody, those who took it, and those who didn't.</summary>
    static Reply Counts(Request r)
    {
        var (taken, absent) = Exams.Participation(r, r.Number("ExamID"));
        return new Reply().Row(1, taken + absent).Row(2, taken).Row(3, absent);
    }

    /// <summary>One mark for everybody who took it.</summary>
    static List<long> Marks(Request r, Exam exam) =>
        r.Db.Numbers($"SELECT mark FROM {ExamResults.Counted} WHERE exam_id = {exam.Id} AND {Seen(r)} ORDER BY pupil_id");

    static Reply Summary(Request r)
    {
        var exam = Exams.Named(r);
        var marks = Marks(r, exam).DefaultIfEmpty().ToList();
        var author = r.Db.First(
            $"""
            SELECT a.username, {r.NameOfPerson($"a")}, coalesce({r.Files} || {r.School.Files.Logo}, '-'),
                {r.NameOf($"s")}
            FROM accounts a JOIN schools s ON s.id = a.school_id WHERE a.id = {exam.Author}
            """
        )!;
        return new Reply().Row(
            author[0],
            author[1],
            ExamStock.TotalMark(r.Db, exam),
            marks.Average(),
            marks.Min(),
            marks.Max(),
            exam.Settings[ExamOption.PassingGrade],
            author[2],
            author[3],
            (int)exam.Settings.GradeCalculation
        );
    }

    /// <summary>Right and given answers by lesson, skill and difficulty.</summary>
    static Reply Skills(Request r) =>
        r.Db.Read(
            $"""
            WITH answered AS (
                SELECT lesson_id, skill_id, difficulty, sum(is_correct) AS correct, count(*) AS answers
                FROM {ExamResults.Answers} WHERE exam_id = {r.Number("ExamID")} AND {Seen(r)} GROUP BY lesson_id, skill_id, difficulty)
            SELECT l.id, l.name_key, s.id, {r.NameOf($"s")}, m.id, {r.NameOf($"m")}, a.correct, a.answers,
                CAST(round(100.0 * a.correct / a.answers) AS INTEGER),
                CAST(round(100.0 * sum(a.correct) OVER (PARTITION BY a.skill_id) / sum(a.answers) OVER (PARTITION BY a.skill_id)) AS INTEGER), u.grade
            FROM answered a JOIN lessons l ON l.id = a.lesson_id JOIN units u ON u.id = l.unit_id JOIN skills s ON s.id = a.skill_id JOIN mastery_levels m ON m.id = a.difficulty
            ORDER BY l.id, s.id, m.id
            """
        );

    /// <summary>Who was asked about a lesson at one difficulty. Half of it right is enough to pass.</summary>
    static Reply SkillStatus(Request r) =>
        r.Db.Read(
            $"""
            SELECT coalesce(c.id, 0), {r.NameOfPerson($"a")}, coalesce(c.grade, 0),
                coalesce({r.NameOf($"c")}, ''), a.avatar, 2 * sum(e.is_correct) >= count(*), NOT a.active
            FROM {ExamResults.Answers} e JOIN lessons l ON l.id = e.lesson_id JOIN accounts a ON a.id = e.pupil_id LEFT JOIN classes c ON c.id = e.class_id
            WHERE e.exam_id = {r.Number("ExamID")} AND e.difficulty = {r.Number("DiffID")} AND l.name_key = {r.Text("LessonName")}
                AND {Seen(r)}
            GROUP BY a.id ORDER BY c.grade, {r.NameOf($"c")} COLLATE numbered, 2 COLLATE numbered
            """
        );

    /// <summary>What each pupil who was asked about a skill got right of it. Two pupils can have the same name, so their ids come first.</summary>
    static Reply SkillAnswers(Request r) =>
        r.Db.Read(
            $"""
            SELECT a.id, {r.NameOfPerson($"a")}, coalesce(c.grade, 0), coalesce({r.NameOf($"c")}, ''),
                sum(e.is_correct), {r.NameOf($"s")}, count(*), NOT a.active
            FROM {ExamResults.Answers} e JOIN skills s ON s.id = e.skill_id JOIN accounts a ON a.id = e.pupil_id LEFT JOIN classes c ON c.id = e.class_id
            WHERE e.exam_id = {r.Number("ExamID")} AND e.skill_id = {r.Number("LessonName")} AND {Seen(r)} GROUP BY a.id
            ORDER BY c.grade, {r.NameOf($"c")} COLLATE numbered, 2 COLLATE numbered
            """
        );
}
