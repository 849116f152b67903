namespace Vantoq.Server;

/// <summary>Scripts for reports on one exam.</summary>
static class ExamReports
{
    public static readonly Script[] Scripts =
    [
        new(ExamEndpoints.Pupils, ExamRights.CanSee, GetPupils),
        new(ExamEndpoints.PickedPupils, ExamRights.CanSee, GetPupils),
        new(ExamEndpoints.PupilCounts, ExamRights.CanSee, GetPupilCounts),
        new(ExamEndpoints.PickedPupilCounts, ExamRights.CanSee, GetPupilCounts),
        new(ExamEndpoints.PupilMarks, ExamRights.CanSee, r =>
            MarksOfExam(r, Exams.FindRequestedExam(r)).Aggregate(new Reply(), (reply, mark) => reply.AddRow(mark))
        ),
        new(ExamEndpoints.Summary, ExamRights.CanSee, GetSummary),
        new(ExamEndpoints.SkillResults, ExamRights.CanSee, GetResultsBySkill),
        new(ExamEndpoints.PupilsPassingLesson, ExamRights.CanSee.And(AllowedCallers.MembersOfSchool("SchoolID")), GetPupilsPassingLesson),
        new(ExamEndpoints.PupilAnswersOfSkill, ExamRights.CanSee.And(AllowedCallers.MembersOfSchool("SchoolID")), GetPupilAnswersOfSkill),
    ];

    /// <summary>Returns an SQL condition for the column "pupil_id": whether the caller may see the pupil's results in the requested exam.</summary>
    static FormattableString VisiblePupilCondition(Request r) => ExamRights.VisiblePupilCondition(r, r.NumberOf("ExamID"), $"pupil_id");

    /// <summary>
    /// Returns everybody whom the exam concerns, in the columns of <see cref="ExamPupilRow"/>. An attempt counts once its questions were seen, even
    /// if it wasn't handed in.
    /// </summary>
    static Reply GetPupils(Request r)
    {
        var exam = Exams.FindRequestedExam(r);
        var (reply, mayAllowAttempts) = (new Reply(), ExamRights.AccessLevelOf(r, exam.Id) >= ExamAccessLevel.Manage);
        FormattableString eligiblePupils = $"(SELECT pupil_id FROM {Membership.PupilsOfOpenExams} WHERE exam_id = {exam.Id})";
        FormattableString attemptsWithQuestionsSeen =
            $"FROM exam_attempts WHERE exam_id = e.exam_id AND pupil_id = a.id AND {ExamAttempts.QuestionsSeenCondition($"exam_attempts.id")}";
        var unfinished = ExamAttempts.FindUnfinished(r.Db, exam);
        var pupils = r.Db.Query(
            $"""
            SELECT a.id, {r.LocalisedPersonName($"a")}, a.avatar, coalesce(c.id, 0), coalesce({r.LocalisedName($"c")}, ''),
                coalesce(t.at, 0), coalesce(t.seconds, 0), (SELECT count(*) {attemptsWithQuestionsSeen}),
                coalesce(t.mark, 0), t.id IS NOT NULL, NOT a.active,
                (SELECT count(*) {attemptsWithQuestionsSeen} AND id <= counted.id),
                {mayAllowAttempts} AND a.id IN {eligiblePupils},
                coalesce(counted.at, 0),
                a.active AND {exam.AcceptsResults(r.Now)} AND (a.id IN {unfinished.ConvertAll(attempt => attempt.PupilId)}
                    OR {exam.IsRunning(r.Now)
                || exam.IsUpcoming(r.Now)} AND a.id IN {eligiblePupils} AND {ExamAttempts.AttemptsLeftCondition(exam, $"a.id")})
            FROM {Membership.PupilsOfExam(exam.Id)} e JOIN accounts a ON a.id = e.pupil_id LEFT JOIN classes c ON c.id = e.class_id
                LEFT JOIN (SELECT * FROM {ExamResults.CountedAttempts} WHERE exam_id = {exam.Id}) t ON t.id = e.practice_id
                LEFT JOIN exam_attempts counted ON counted.exam_id = e.exam_id AND counted.pupil_id = a.id AND counted.practice_id = t.id
            WHERE {ExamRights.VisiblePupilCondition(r, exam.Id, $"a.id")} ORDER BY {r.LocalisedName(
                $"c"
            )} COLLATE numbered, 2 COLLATE numbered
            """
        );
        foreach (var pupil in pupils)
            // column 6 is the duration in seconds, which is sent as hours and minutes, such as "1:05"
            reply.AddRow([.. pupil.Values[..6], $"{pupil.NumberAt(6) / 3600}:{pupil.NumberAt(6) / 60 % 60:00}", .. pupil.Values[7..]]);
        return reply;
    }

    /// <summary>
    /// Returns three rows: 1 and the number of all pupils, 2 and the number of pupils who took the exam, 3 and the number of those who didn't.
    /// </summary>
    static Reply GetPupilCounts(Request r)
    {
        var (takenCount, absentCount) = Exams.CountTakenAndAbsent(r, r.NumberOf("ExamID"));
        return new Reply().AddRow(1, takenCount + absentCount).AddRow(2, takenCount).AddRow(3, absentCount);
    }

    /// <summary>Returns the mark of each pupil who took the exam.</summary>
    static List<long> MarksOfExam(Request r, Exam exam) =>
        r.Db.QueryNumberList(
            $"SELECT mark FROM {ExamResults.CountedAttempts} WHERE exam_id = {exam.Id} AND {VisiblePupilCondition(r)} ORDER BY pupil_id"
        );

    static Reply GetSummary(Request r)
    {
        var exam = Exams.FindRequestedExam(r);
        var marks = MarksOfExam(r, exam).DefaultIfEmpty().ToList();
        // columns: 0 the author's user name, 1 name, 2 the address of the school's logo, 3 the school's name
        var author = r.Db.QueryFirst(
            $"""
            SELECT a.username, {r.LocalisedPersonName($"a")}, coalesce({r.FilesUrl} || {r.School.Files.LogoNameExpression}, '-'),
                {r.LocalisedName($"s")}
            FROM accounts a JOIN schools s ON s.id = a.school_id WHERE a.id = {exam.AuthorId}
            """
        )!;
        return new Reply().AddRow(
            author[0],
            author[1],
            ExamQuestionPool.TotalMarkOf(r.Db, exam),
            marks.Average(),
            marks.Min(),
            marks.Max(),
            exam.Settings[ExamOption.PassingGrade],
            author[2],
            author[3],
            (int)exam.Settings.GradeCalculation
        );
    }

    /// <summary>Returns the number of right answers and of all answers, by lesson, skill and difficulty.</summary>
    static Reply GetResultsBySkill(Request r) =>
        r.Db.Query(
            $"""
            WITH answered AS (
                SELECT lesson_id, skill_id, difficulty, sum(is_correct) AS correct, count(*) AS answers
                FROM {ExamResults.CountedAnswers} WHERE exam_id = {r.NumberOf("ExamID")} AND {VisiblePupilCondition(
                r
            )} GROUP BY lesson_id, skill_id, difficulty)
            SELECT l.id, l.name_key, s.id, {r.LocalisedName($"s")}, m.id, {r.LocalisedName($"m")}, a.correct, a.answers,
                CAST(round(100.0 * a.correct / a.answers) AS INTEGER),
                CAST(round(100.0 * sum(a.correct) OVER (PARTITION BY a.skill_id) / sum(a.answers) OVER (PARTITION BY a.skill_id)) AS INTEGER), u.grade
            FROM answered a JOIN lessons l ON l.id = a.lesson_id JOIN units u ON u.id = l.unit_id JOIN skills s ON s.id = a.skill_id JOIN mastery_levels m ON m.id = a.difficulty
            ORDER BY l.id, s.id, m.id
            """
        );

    /// <summary>
    /// Returns the pupils who were asked about a lesson at one difficulty, and whether each has passed: half of the answers must be right.
    /// </summary>
    static Reply GetPupilsPassingLesson(Request r) =>
        r.Db.Query(
            $"""
            SELECT coalesce(c.id, 0), {r.LocalisedPersonName($"a")}, coalesce(c.grade, 0),
                coalesce({r.LocalisedName($"c")}, ''), a.avatar, 2 * sum(e.is_correct) >= count(*), NOT a.active
            FROM {ExamResults.CountedAnswers} e JOIN lessons l ON l.id = e.lesson_id JOIN accounts a ON a.id = e.pupil_id LEFT JOIN classes c ON c.id = e.class_id
            WHERE e.exam_id = {r.NumberOf("ExamID")} AND e.difficulty = {r.NumberOf("DiffID")} AND l.name_key = {r.TextOf("LessonName")}
                AND {VisiblePupilCondition(r)}
            GROUP BY a.id ORDER BY c.grade, {r.LocalisedName($"c")} COLLATE numbered, 2 COLLATE numbered
            """
        );

    /// <summary>
    /// Returns how many questions on a skill each pupil has answered right. The request's field "LessonName" holds the skill's id.
    /// </summary>
    static Reply GetPupilAnswersOfSkill(Request r) =>
        r.Db.Query(
            $"""
            SELECT a.id, {r.LocalisedPersonName($"a")}, coalesce(c.grade, 0), coalesce({r.LocalisedName($"c")}, ''),
                sum(e.is_correct), {r.LocalisedName($"s")}, count(*), NOT a.active
            FROM {ExamResults.CountedAnswers} e JOIN skills s ON s.id = e.skill_id JOIN accounts a ON a.id = e.pupil_id LEFT JOIN classes c ON c.id = e.class_id
            WHERE e.exam_id = {r.NumberOf("ExamID")} AND e.skill_id = {r.NumberOf("LessonName")} AND {VisiblePupilCondition(
                r
            )} GROUP BY a.id
            ORDER BY c.grade, {r.LocalisedName($"c")} COLLATE numbered, 2 COLLATE numbered
            """
        );
}
