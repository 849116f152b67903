namespace Vantoq.Server;

/// <summary>Scripts for the exams that a pupil takes, and for teachers who look up which pupils have taken them.</summary>
static class ExamsOfPupils
{
    public static readonly Script[] Scripts =
    [
        new(ExamEndpoints.ExamsOfPupil, AllowedCallers.OwnerOfAccount("Accid"), GetExamsOfCaller),
        new(ExamEndpoints.CheckMayBegin, AllowedCallers.OwnerOfAccount("stuId"), CheckMayBegin),
        new(ExamEndpoints.UpdateMark, AllowedCallers.OwnerOfAccount("StdID"), CheckHasMark),
        new(ExamEndpoints.AllowAnotherAttempt, ExamRights.CanManage, AllowAnotherAttempt),
        new(ExamEndpoints.ParticipationCounts, ExamRights.CanSee, GetParticipationCounts),
        new(ExamEndpoints.AbsentPupils, ExamRights.CanSee, GetAbsentPupils),
        new(ExamEndpoints.MasteryGroups, AllowedCallers.OwnerOfAccount("Accid"), r =>
            r.Db.Query($"SELECT {r.LocalisedName($"mastery_levels")}, id, 0, 0 FROM mastery_levels ORDER BY id")
        ),
    ];

    /// <summary>
    /// Allows everybody who manages the exam, and the pupils whom the exam concerns once it has begun. Before the start, no pupil may find out the
    /// exam's questions.
    /// </summary>
    public static AccessRule AboutVisibleExam(Func<Request, long> getExamId) =>
        new("about an exam that one leads, or is meant for and can have begun", r => CanSeeExam(r, getExamId(r)));

    static bool CanSeeExam(Request r, long examId) =>
        ExamRights.AccessLevelOf(r, examId) >= ExamAccessLevel.Manage
        || Exam.Find(r.Db, examId) is { } exam
            && (exam.HasAttempts || exam.HasBegun(r.Now))
            && r.Db.Exists($"SELECT 1 FROM {Membership.ExamsOfPupil(r.Me.Id)} WHERE exam_id = {examId}");

    /// <summary>
    /// Returns the caller's exams: those that are switched on, stopped ones that were taken, and those that can still be handed in. A mark that
    /// isn't shown yet is sent as 0. The key for the copy on the pupil's computer is left out until a stopped exam begins again.
    /// </summary>
    static Reply GetExamsOfCaller(Request r)
    {
        var (reply, classId) = (new Reply(), r.Db.QueryText($"SELECT class_id FROM pupils WHERE id = {r.Me.Id}"));
        var examRows = r.Db.Query($"SELECT exam_id, is_meant FROM {Membership.ExamsOfPupil(r.Me.Id)}");
        var eligibilityByExam = examRows.ToDictionary(exam => exam.NumberAt(0), exam => exam.FlagAt(1));
        var copyKeys = ExamAttempts.FindUnfinished(r.Db, r.Me.Id).ToDictionary(attempt => attempt.ExamId, attempt => attempt.Key);
        foreach (var exam in Exam.FindAll(r.Db, [.. eligibilityByExam.Keys]))
        {
            var mark = exam.MarkOf(r.Db, r.Me.Id);
            var isOffered = exam.Status == ExamStatus.Active && (exam.IsOver(r.Now) || eligibilityByExam[exam.Id]); // pupils who have moved to another class no longer get the old class's running exams
            var canBeHandedIn = copyKeys.ContainsKey(exam.Id) && exam.AcceptsResults(r.Now);
            if (mark == null && !isOffered && !canBeHandedIn)
                continue;
            var visibility = exam.VisibilityAt(r.Now);
            // 1 if the exam is running, 3 if it will begin by itself, otherwise 2
            var state =
                exam.IsRunning(r.Now) ? 1
                : exam.IsUpcoming(r.Now) ? 3
                : 2;
            reply.AddRow(
                exam.Id,
                Times.Format(exam.ClosesAt ?? exam.EndTime),
                Times.Format(exam.StartTime),
                1,
                exam.LocalisedName(r.IsEnglish),
                mark != null && !visibility.ShowsResults ? 0 : mark,
                classId,
                exam.Settings[ExamOption.AllowedAttemptsCount],
                exam.AnswersAnnounced,
                exam.ResultsAnnounced,
                exam.Settings[ExamOption.DisplayAns],
                (int)exam.Settings.ResultVisibility,
                visibility.ShowsAnswers,
                exam.ClosesAt == null,
                state,
                mark != null && visibility.ShowsResults ? ExamQuestionPool.TotalMarkOf(r.Db, exam) : "",
                exam.Description,
                exam.Settings[ExamOption.ExamTime],
                exam.IsUpcoming(r.Now) ? "" : copyKeys.GetValueOrDefault(exam.Id),
                mark != null && new ExamAttempts(r.Db, exam, r.Me.Id, r.Now).CanBegin,
                mark != null && visibility.WillShowAnswers
            );
        }
        return reply;
    }

    static Reply CheckMayBegin(Request r)
    {
        var attempts = AttemptsOfCaller(r, r.NumberOf("examId"));
        return new Reply().AddRow([
            .. attempts.StartConditions.Select(isMet => (object)isMet),
            .. attempts.HasAnswersElsewhere
                ? [attempts.HasAttemptsLeft ? ExamRefusals.DiscardsAnswers : ExamRefusals.AttemptUnfinished]
                : Array.Empty<object>(),
        ]);
    }

    public static ExamAttempts AttemptsOfCaller(Request r, long examId) =>
        new(
            r.Db,
            Exam.Find(r.Db, examId) is { Status: not ExamStatus.Draft } exam
                ? exam
                : throw new RequestRefusedException($"{RefusalReasons.NotFound} exam"),
            r.Me.Id,
            r.Now
        );

    /// <summary>Returns the settings that the program needs for an attempt.</summary>
    public static Reply GetSettingsForAttempt(Request r, long examId)
    {
        var exam = Exam.Find(r.Db, examId)!;
        return new Reply().AddRow([
            .. ExamTables.SettingOptions.Select(option => (object)exam.Settings[option]),
            exam.LocalisedName(r.IsEnglish),
            exam.Settings[ExamTables.ChoiceOrderOption],
            exam.Description,
        ]);
    }

    /// <summary>
    /// Whether the caller may see a pupil's results in an exam: staff who see the pupil in it, and the pupil itself once results or answers are
    /// shown.
    /// </summary>
    public static bool CanSeeResults(Request r, long pupilId, long examId) =>
        Exam.Find(r.Db, examId) is { } exam
        && (
            ExamRights.CanSeePupil(r, examId, pupilId)
            || pupilId == r.Me.Id && exam.VisibilityAt(r.Now) is { ShowsResults: true } or { ShowsAnswers: true }
        );

    /// <summary>Returns a pupil's finished attempts at an exam, newest first.</summary>
    public static Reply GetFinishedAttempts(Request r, long pupilId, long examId) =>
        Practices.FormatPractices(
            r.Db.Query(
                $"""
                SELECT at, score, questions, correct, wrong, seconds, id FROM practices WHERE pupil_id = {pupilId} AND exam_id = {examId} ORDER BY at DESC, id DESC
                """
            )
        );

    public static void HandIn(Request r, PracticeResult result)
    {
        if (result.Practice.PupilId != r.Me.Id || result.Practice.ExamId is not { } examId)
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        // the exam's lessons aren't stored, since the history of a lesson would show the mark too early
        AttemptsOfCaller(r, examId).HandIn(result with { LessonIds = [] }, r.NumberOf("attempt"));
    }

    /// <summary>
    /// Confirms that the exam was handed in and has a mark. Nothing is stored, since the server works the mark out whenever it is read.
    /// </summary>
    static Reply CheckHasMark(Request r) =>
        Exams.FindRequestedExam(r).MarkOf(r.Db, r.Me.Id) != null ? "success" : throw new RequestRefusedException("nothing was handed in");

    static Reply AllowAnotherAttempt(Request r)
    {
        var (examId, pupilId) = (r.NumberOf("ExamID"), r.NumberOf("StdID"));
        if (!r.Db.Exists($"SELECT 1 FROM {Membership.PupilsOfOpenExams} WHERE exam_id = {examId} AND pupil_id = {pupilId}"))
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        var attemptsBeyondLimit = ExamAttempts.AttemptsBeyondLimit(Exams.FindRequestedExam(r), $"{pupilId}");
        // the number of extra attempts is set, not increased, since a colleague may just have allowed the same attempt
        r.Db.Execute(
            $"""
            INSERT INTO exam_tries (exam_id, pupil_id, extra) VALUES ({examId}, {pupilId}, 1 + max(0, {attemptsBeyondLimit}))
                ON CONFLICT (exam_id, pupil_id) DO UPDATE SET extra = max(extra, excluded.extra)
            """
        );
        r.Db.Execute($"UPDATE exams SET answers_announced = 0 WHERE id = {examId}"); // this pupil would know them before the new attempt
        return "success";
    }

    static Reply GetParticipationCounts(Request r)
    {
        var (examId, (takenCount, absentCount)) = (r.NumberOf("ExamID"), Exams.CountTakenAndAbsent(r, r.NumberOf("ExamID")));
        return new Reply().AddRow(examId, takenCount, 1).AddRow(examId, absentCount, 0);
    }

    static Reply GetAbsentPupils(Request r) =>
        r.Db.Query(
            $"""
            SELECT a.id, {r.LocalisedPersonName($"a")}, a.avatar, coalesce(c.grade, 0), coalesce(c.id, 0),
                coalesce({r.LocalisedName($"c")}, '')
            FROM {Membership.PupilsOfExam(
                r.NumberOf("ExamID")
            )} e JOIN accounts a ON a.id = e.pupil_id LEFT JOIN classes c ON c.id = e.class_id
            WHERE e.practice_id IS NULL AND {ExamRights.VisiblePupilCondition(r, r.NumberOf("ExamID"), $"e.pupil_id")}
            ORDER BY c.grade, {r.LocalisedName($"c")} COLLATE numbered, 2
            """
        );
}
