namespace Vantoq.Server;

/// <summary>A pupil's exams, and what its teacher learns of who took them.</summary>
static class ExamsOfPupils
{
    public static readonly Script[] Scripts =
    [
        new(ExamEndpoints.OfPupil, Who.Own("Accid"), OfPupil),
        new(ExamEndpoints.MayBegin, Who.Own("stuId"), MayBegin),
        new(ExamEndpoints.UpdateMark, Who.Own("StdID"), MarkIsThere),
        new(ExamEndpoints.AddTry, ExamRights.Leads, AddTry),
        new(ExamEndpoints.Taken, ExamRights.Sees, Taken),
        new(ExamEndpoints.Absent, ExamRights.Sees, Absent),
        new(ExamEndpoints.Groups, Who.Own("Accid"), r =>
            r.Db.Read($"SELECT {r.NameOf($"mastery_levels")}, id, 0, 0 FROM mastery_levels ORDER BY id")
        ),
    ];

    /// <summary>Those who lead it, and those whom the exam is about once it has begun: before that nobody finds out what it will ask.</summary>
    public static AccessRule Sees(Func<Request, long> exam) =>
        new("about an exam that one leads, or is meant for and can have begun", r => MaySee(r, exam(r)));

    static bool MaySee(Request r, long exam) =>
        ExamRights.Of(r, exam) >= ExamRight.Leads
        || Exam.Find(r.Db, exam) is { } named
            && (named.Started || named.HasBegun(r.Now))
            && r.Db.Any($"SELECT 1 FROM {Membership.InExams(r.Me.Id)} WHERE exam_id = {exam}");

    /// <summary>
    /// The pupil's exams: those that are switched on, stopped ones that were taken, and those that can still be handed in. A mark that isn't shown yet
    /// travels as 0. The key for the copy on the pupil's computer is missing until a stopped exam begins again.
    /// </summary>
    static Reply OfPupil(Request r)
    {
        var (reply, group) = (new Reply(), r.Db.Text($"SELECT class_id FROM pupils WHERE id = {r.Me.Id}"));
        var exams = r.Db.Read($"SELECT exam_id, is_meant FROM {Membership.InExams(r.Me.Id)}");
        var isMeant = exams.ToDictionary(exam => exam.Number(0), exam => exam.Flag(1));
        var unfinished = ExamAttempts.Unfinished(r.Db, r.Me.Id).ToDictionary(attempt => attempt.Exam, attempt => attempt.Key);
        foreach (var exam in Exam.FindAll(r.Db, [.. isMeant.Keys]))
        {
            var mark = exam.MarkOf(r.Db, r.Me.Id);
            var isOffered = exam.Status == ExamStatus.Active && (exam.IsOver(r.Now) || isMeant[exam.Id]); // a running exam may no longer be meant for this pupil
            var canBeHandedIn = unfinished.ContainsKey(exam.Id) && exam.TakesResults(r.Now);
            if (mark == null && !isOffered && !canBeHandedIn)
                continue;
            var shown = exam.Visibility(r.Now);
            var state =
                exam.Runs(r.Now) ? 1
                : exam.IsAhead(r.Now) ? 3
                : 2;
            reply.Row(
                exam.Id,
                Times.Text(exam.Closes ?? exam.Ends),
                Times.Text(exam.Starts),
                1,
                exam.Title(r.English),
                mark != null && !shown.Results ? 0 : mark,
                group,
                exam.Settings[ExamOption.AllowedAttemptsCount],
                exam.AnswersAnnounced,
                exam.ResultsAnnounced,
                exam.Settings[ExamOption.DisplayAns],
                (int)exam.Settings.ResultsShown,
                shown.Answers,
                exam.Closes == null,
                state,
                mark != null && shown.Results ? ExamStock.TotalMark(r.Db, exam) : "",
                exam.Description,
                exam.Settings[ExamOption.ExamTime],
                exam.IsAhead(r.Now) ? "" : unfinished.GetValueOrDefault(exam.Id),
                mark != null && new ExamAttempts(r.Db, exam, r.Me.Id, r.Now).CanBegin,
                mark != null && shown.AnswersWait
            );
        }
        return reply;
    }

    static Reply MayBegin(Request r)
    {
        var attempts = Attempts(r, r.Number("examId"));
        return new Reply().Row([
            .. attempts.Checks.Select(passed => (object)passed),
            .. attempts.HasAnswersElsewhere ? [attempts.HasTries ? ExamRefusals.GivesUp : ExamRefusals.Unfinished] : Array.Empty<object>(),
        ]);
    }

    public static ExamAttempts Attempts(Request r, long exam) =>
        new(
            r.Db,
            Exam.Find(r.Db, exam) is { Status: not ExamStatus.Draft } named ? named : throw new Refusal($"{Reasons.NoSuch} exam"),
            r.Me.Id,
            r.Now
        );

    /// <summary>The settings that the program needs for an attempt.</summary>
    public static Reply Settings(Request r, long exam)
    {
        var named = Exam.Find(r.Db, exam)!;
        return new Reply().Row([
            .. ExamTables.SettingOptions.Select(option => (object)named.Settings[option]),
            named.Title(r.English),
            named.Settings[ExamTables.Added],
            named.Description,
        ]);
    }

    /// <summary>Whether the caller may see a pupil's results: staff who see the pupil in the exam, and the pupil once results or answers are shown.</summary>
    public static bool MaySeeResults(Request r, long pupil, long exam) =>
        Exam.Find(r.Db, exam) is { } named
        && (ExamRights.SeesPupil(r, exam, pupil) || pupil == r.Me.Id && named.Visibility(r.Now) is { Results: true } or { Answers: true });

    /// <summary>A pupil's attempts, newest first.</summary>
    public static Reply Results(Request r, long pupil, long exam) =>
        Practices.Rows(
            r.Db.Read(
                $"""
                SELECT at, score, questions, correct, wrong, seconds, id FROM practices WHERE pupil_id = {pupil} AND exam_id = {exam} ORDER BY at DESC, id DESC
                """
            )
        );

    public static void HandIn(Request r, PracticeResult result)
    {
        if (result.Run.Pupil != r.Me.Id || result.Run.Exam is not { } exam)
            throw new Refusal(Reasons.NotAllowed);
        // a lesson's history would tell the mark before it is shown
        Attempts(r, exam).HandIn(result with { Lessons = [] }, r.Number("attempt"));
    }

    /// <summary>Tells the program, which asks after handing in, whether there is a mark. It is worked out whenever it is read.</summary>
    static Reply MarkIsThere(Request r) =>
        Exams.Named(r).MarkOf(r.Db, r.Me.Id) != null ? "success" : throw new Refusal("nothing was handed in");

    static Reply AddTry(Request r)
    {
        var (exam, pupil) = (r.Number("ExamID"), r.Number("StdID"));
        if (!r.Db.Any($"SELECT 1 FROM {Membership.OfOpenExams} WHERE exam_id = {exam} AND pupil_id = {pupil}"))
            throw new Refusal(Reasons.NotAllowed);
        var beyond = ExamAttempts.Beyond(Exams.Named(r), $"{pupil}");
        // set, not added: a colleague can have given the same one
        r.Db.Run(
            $"""
            INSERT INTO exam_tries (exam_id, pupil_id, extra) VALUES ({exam}, {pupil}, 1 + max(0, {beyond}))
                ON CONFLICT (exam_id, pupil_id) DO UPDATE SET extra = max(extra, excluded.extra)
            """
        );
        return "success";
    }

    static Reply Taken(Request r)
    {
        var (exam, (taken, absent)) = (r.Number("ExamID"), Exams.Participation(r, r.Number("ExamID")));
        return new Reply().Row(exam, taken, 1).Row(exam, absent, 0);
    }

    static Reply Absent(Request r) =>
        r.Db.Read(
            $"""
            SELECT a.id, {r.NameOfPerson($"a")}, a.avatar, coalesce(c.grade, 0), coalesce(c.id, 0),
                coalesce({r.NameOf($"c")}, '')
            FROM {Membership.OfExam(r.Number("ExamID"))} e JOIN accounts a ON a.id = e.pupil_id LEFT JOIN classes c ON c.id = e.class_id
            WHERE e.practice_id IS NULL AND {ExamRights.Seen(r, r.Number("ExamID"), $"e.pupil_id")}
            ORDER BY c.grade, {r.NameOf($"c")} COLLATE numbered, 2
            """
        );
}
