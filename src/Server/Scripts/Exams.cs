namespace Vantoq.Server;

/// <summary>Scripts for a school's exams: lists, contents, and all changes.</summary>
static class Exams
{
    public static readonly Script[] Scripts =
    [
        new(ExamEndpoints.ExamsOfAuthor, AllowedCallers.OwnerOfAccount("Accid"), r =>
            GetExamRows(r, r.Db.QueryNumberList($"SELECT id FROM exams WHERE account_id = {r.Me.Id}"))
        ),
        new(ExamEndpoints.ExamsOfOthers, AllowedCallers.SchoolStaff, r => GetExamRows(r, ExamRights.ExamIdsOfOthers(r))),
        new(ExamEndpoints.OpenExamsOfPupils, AllowedCallers.AllAdministrators, GetOpenExamsOfPupils),
        new(ExamEndpoints.Details, ExamRights.CanManage, GetDetails),
        new(ExamEndpoints.Settings, ExamRights.CanManage, GetSettings),
        new(ExamEndpoints.Insert, AllowedCallers.SchoolStaff, Insert),
        new(ExamEndpoints.Update, ExamRights.CanEdit, Update),
        new(ExamEndpoints.Copy, ExamRights.CanManage, Copy),
        new(ExamEndpoints.Delete, ExamRights.CanEdit, Delete),
        new(ExamEndpoints.ChangeStatus, AllowedCallers.SchoolStaff, ChangeStatus),
        new(ExamEndpoints.ChangeColumn, ExamRights.CanManage, ChangeColumn),
        new(ExamEndpoints.BeginOrEnd, ExamRights.CanManage, BeginOrEnd),
        new(ExamEndpoints.NewExamDefaults, AllowedCallers.SchoolStaff, r =>
            new Reply().AddRow([.. GetDefaultSettings(r), r.Db.QueryNumber($"SELECT count(*) FROM exams WHERE account_id = {r.Me.Id}"), ""])
        ),
        new(ExamEndpoints.SchoolDefaults, AllowedCallers.SchoolStaff, r => new Reply().AddRow([.. GetDefaultSettings(r)])),
        new(ExamEndpoints.InsertDefaults, AllowedCallers.FullAdministrators, StoreDefaults),
        new(ExamEndpoints.UpdateDefaults, AllowedCallers.FullAdministrators, StoreDefaults),
    ];

    public static Exam FindRequestedExam(Request r, string field = "ExamID") =>
        Exam.Find(r.Db, r.NumberOf(field)) ?? throw new RequestRefusedException($"{RefusalReasons.NotFound} exam");

    // ---- reading

    /// <summary>
    /// Returns a row for each class of an exam, or a single one if its pupils were chosen one by one. For exams of others, the row ends with the
    /// author's name, and whether the caller can only read the exam.
    /// </summary>
    static Reply GetExamRows(Request r, List<long> examIds)
    {
        var reply = new Reply();
        foreach (var exam in Exam.FindAll(r.Db, examIds))
        {
            var (takenCount, absentCount) = CountTakenAndAbsent(r, exam.Id);
            // 1 if the exam is running, 2 if it will begin by itself, otherwise 0
            var runState =
                exam.IsRunning(r.Now) ? 1
                : exam.IsUpcoming(r.Now) ? 2
                : 0;
            var classRows = r.Db.Query(
                $"""
                SELECT e.grade, coalesce(c.id, 0), coalesce({r.LocalisedName($"c")}, ''), e.picked_pupils
                FROM exams e LEFT JOIN exam_classes ec ON ec.exam_id = e.id AND NOT e.picked_pupils LEFT JOIN classes c ON c.id = ec.class_id
                WHERE e.id = {exam.Id} ORDER BY {r.LocalisedName($"c")} COLLATE numbered
                """
            );
            foreach (var classRow in classRows)
                reply.AddRow([
                    exam.Id,
                    exam.LocalisedName(r.IsEnglish),
                    (int)exam.Status,
                    classRow[0],
                    Times.Format(exam.StartTime),
                    Times.Format(exam.EndTime),
                    classRow[1],
                    classRow[2],
                    (int)exam.Settings.ResultVisibility,
                    (int)exam.Settings.AnswerVisibility,
                    exam.HasAttempts,
                    exam.HasOpenStart,
                    exam.HasOpenEnd,
                    runState,
                    takenCount,
                    absentCount,
                    exam.ResultsAnnounced,
                    exam.AnswersAnnounced,
                    classRow[3],
                    exam.Settings[ExamOption.ExamTime],
                    .. GetAuthorColumns(r, exam),
                ]);
        }
        return reply;
    }

    /// <summary>Returns the author's name, and whether the caller can only read the exam; for the caller's own exams, "" and false.</summary>
    static object[] GetAuthorColumns(Request r, Exam exam)
    {
        if (exam.AuthorId == r.Me.Id)
            return ["", false];
        var name = r.Db.QueryText($"SELECT {r.LocalisedPersonName($"accounts")} FROM accounts WHERE id = {exam.AuthorId}");
        var isReadOnly =
            r.Me.Type == AccountType.AdministratorWithoutAdding || ExamRights.AccessLevelOf(r, exam.Id) < ExamAccessLevel.Manage;
        return [name, isReadOnly];
    }

    /// <summary>Returns how many pupils have taken an exam and how many haven't. Only pupils count whose results the caller may see.</summary>
    public static (long TakenCount, long AbsentCount) CountTakenAndAbsent(Request r, long examId)
    {
        var counts = r.Db.QueryFirst(
            $"SELECT count(practice_id), count(*) FROM {Membership.PupilsOfExam(examId)} WHERE {ExamRights.VisiblePupilCondition(r, examId, $"pupil_id")}"
        )!;
        return (counts.NumberAt(0), counts.NumberAt(1) - counts.NumberAt(0));
    }

    /// <summary>
    /// Returns the running exams that pupils would miss if they moved to another class: exams that at least one of these pupils hasn't handed in yet.
    /// </summary>
    static Reply GetOpenExamsOfPupils(Request r)
    {
        var examIds = r.Db.QueryNumberList(
            $"""
            SELECT o.exam_id FROM {Membership.PupilsOfOpenExams} o JOIN exams e ON e.id = o.exam_id
            WHERE o.pupil_id IN {r.NumberListOf("accid")} AND e.school_id = {r.Me.SchoolId} AND NOT e.picked_pupils
                AND NOT EXISTS (SELECT 1 FROM exam_classes WHERE exam_id = o.exam_id AND class_id = {r.NumberOf("Classid")})
                AND NOT EXISTS (SELECT 1 FROM practices WHERE exam_id = o.exam_id AND pupil_id = o.pupil_id)
            """
        );
        var reply = new Reply();
        foreach (var exam in Exam.FindAll(r.Db, examIds).Where(exam => exam.IsRunning(r.Now)))
            reply.AddRow(exam.Id, exam.LocalisedName(r.IsEnglish));
        return reply;
    }

    /// <summary>Returns the exam in the first row. The second column of each further row names what it adds, such as "ExamsClasses".</summary>
    static Reply GetDetails(Request r)
    {
        var exam = FindRequestedExam(r);
        var pickedPupilIds = r.Db.QueryNumberList($"SELECT pupil_id FROM exam_pupils WHERE exam_id = {exam.Id}");
        var reply = new Reply().AddRows(
            r.Db.Query(
                $"""
                SELECT 0, {exam.LocalisedName(
                    r.IsEnglish
                )}, account_id, school_id, subject_id, status, type, description, starts, ends, grade,
                    {exam.Settings[ExamOption.ExamTime]}, {exam.Settings.QuestionCount},
                    open_start, open_end, started, '', {exam.Settings[ExamOption.DisplaySameQus]}, picked_pupils, '' FROM exams
                    WHERE id = {exam.Id}
                """
            )
        );
        var addedItems = r.Db.Query(
            $"""
            SELECT 'ExamsLessons', lesson_id FROM exam_lessons WHERE exam_id = {exam.Id}
            UNION ALL SELECT 'ExamsStudentsGroups', mastery FROM exam_levels WHERE exam_id = {exam.Id}
            UNION ALL SELECT 'ExamsClasses', class_id FROM exam_classes WHERE exam_id = {exam.Id}
            """
        );
        foreach (var item in addedItems)
            reply.AddRow(CreateDetailRow(item[0], (2, item[1])));
        return reply
            .AddRow(CreateDetailRow("ExamsQus", (16, r.Db.QueryText($"SELECT count(*) FROM exam_questions WHERE exam_id = {exam.Id}"))))
            .AddRow(CreateDetailRow("ExamStudents", (19, string.Join(',', pickedPupilIds))));
    }

    /// <summary>
    /// Returns a row of twenty fields, in the columns of <see cref="ExamDetailsRow"/>: only the kind and the given column aren't empty.
    /// </summary>
    static object[] CreateDetailRow(string kind, (int Column, string Value) item)
    {
        var row = Enumerable.Repeat<object>("", 20).ToArray();
        (row[1], row[item.Column]) = (kind, item.Value);
        return row;
    }

    /// <summary>Returns the exam's settings without the first and the last, which are sent with the exam's details.</summary>
    static Reply GetSettings(Request r) => new Reply().AddRow([.. FindRequestedExam(r).Settings.Values.Skip(1).SkipLast(1)]);

    // ---- building

    static Reply Insert(Request r)
    {
        var content = ReadContent(r, isStored: false);
        CheckClasses(r, content);
        CheckPupils(r, content.PickedPupilIds);
        var examId = r.Db.Insert(
            $"""
            INSERT INTO exams (account_id, school_id, status, name, grade, starts, ends, settings)
            VALUES ({r.Me.Id}, {r.Me.SchoolId}, {ExamStatus.Draft}, '', 0, {r.Now}, {r.Now}, {content.Settings.ToString()})
            """
        );
        ExamRecords.Store(r.Db, examId, content, includesSections: true);
        return "ok";
    }

    static Reply Update(Request r)
    {
        var exam = FindRequestedExam(r);
        if (exam.HasBegun(r.Now))
            throw new RequestRefusedException(ExamRefusals.HasBegun);
        var (storedContent, content) = (ExamRecords.Read(r.Db, exam), ReadContent(r, isStored: true));
        if (!exam.HasAttempts)
            CheckClasses(r, content);
        else if (content.LockedContent != storedContent.LockedContent)
            throw new RequestRefusedException(ExamRefusals.HasBeenTaken);
        CheckPupils(r, content.PickedPupilIds?.Except(storedContent.PickedPupilIds ?? []));
        // refuses a start that has passed, since saving an exam must not start it
        if (exam.Status == ExamStatus.Active && (content.HasOpenStart || content.StartTime <= r.Now))
            throw new RequestRefusedException(ExamRefusals.StartHasPassed);
        ExamRecords.Store(r.Db, exam.Id, content, includesSections: r.TextOf("UpdateSectionAndQus") == "0");
        return "ok";
    }

    static ExamContent ReadContent(Request r, bool isStored)
    {
        var content = ExamContent.Read(r.TextOf, isStored);
        if (content.Description.Length > 5000)
            throw new RequestRefusedException($"a text is {RefusalReasons.TextTooLong}");
        if (content.Sections.Count + content.Sections.Sum(section => section.Questions.Count) > 1000)
            throw new RequestRefusedException("too many questions");
        if (content is { HasOpenStart: false, HasOpenEnd: false } && content.EndTime <= content.StartTime)
            throw new RequestRefusedException("it ends before it begins");
        RefuseEndlessExam(content.EndTime);
        return content with
        {
            Name = CleanExamName(content.Name),
            Sections = [.. content.Sections.Select(section => section with { Name = UserText.CleanName(section.Name) ?? "" })],
        };
    }

    /// <summary>Refuses an end in the year 9999, the last that a date can hold, since results are accepted for a while after the end.</summary>
    static void RefuseEndlessExam(DateTime end)
    {
        if (end.Year == DateTime.MaxValue.Year)
            throw new RequestRefusedException("it never ends");
    }

    /// <summary>
    /// Refuses classes that aren't the caller's own, or that have another grade than the exam. Administrators may choose all classes of their school.
    /// </summary>
    static void CheckClasses(Request r, ExamContent content)
    {
        var allowedClassIds = r.Db.QueryNumberList(
            $"SELECT id FROM classes WHERE grade = {content.Grade} AND id IN {AllowedCallers.ClassIdsOfCaller(r)}"
        );
        if (content.ClassIds.Except(allowedClassIds).Any())
            throw new RequestRefusedException(ExamRefusals.IsForOtherClasses);
    }

    static void CheckPupils(Request r, IEnumerable<long>? pupilIds)
    {
        if (pupilIds?.Except(PupilIdsOfCaller(r)).Any() == true)
            throw new RequestRefusedException(ExamRefusals.IsForOtherClasses);
    }

    static List<long> PupilIdsOfCaller(Request r) =>
        r.Db.QueryNumberList($"SELECT id FROM pupils WHERE class_id IN {AllowedCallers.ClassIdsOfCaller(r)}");

    /// <summary>Returns an exam's name as it may be shown. It may be longer than other names, since the name of a copy has further words.</summary>
    static string CleanExamName(string text) =>
        UserText.CleanName(text, maxLength: 220) ?? throw new RequestRefusedException("a name is missing");

    /// <summary>Copies an exam without its attempts. The copy is a draft, and belongs to the caller.</summary>
    static Reply Copy(Request r)
    {
        ExamRecords.Copy(r.Db, r.NumberOf("ExamID"), CleanExamName(r.TextOf("ExamName")), r.Me.Id);
        return "ok";
    }

    static Reply Delete(Request r)
    {
        var exam = FindRequestedExam(r);
        if (exam.HasAttempts || exam.HasBegun(r.Now))
            throw new RequestRefusedException(ExamRefusals.HasBegun);
        ExamRecords.Delete(r.Db, exam.Id);
        return "ok";
    }

    // ---- starting, stopping, announcing

    /// <summary>Starts or stops several exams. The exams in the field "ExamIdDateStart" begin now, whatever their start time is.</summary>
    static Reply ChangeStatus(Request r)
    {
        var (status, idsOfExamsStartingNow) = (ReadStatus(r), r.NumberListOf("ExamIdDateStart"));
        var exams = Exam.FindAll(r.Db, [.. r.NumberListOf("ExamID"), .. idsOfExamsStartingNow]);
        if (exams.Count == 0)
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        foreach (var exam in exams)
            SetStatus(r, exam, status, idsOfExamsStartingNow.Contains(exam.Id));
        return "ok";
    }

    static ExamStatus ReadStatus(Request r) =>
        r.NumberOf("value") is 1 or 2
            ? (ExamStatus)r.NumberOf("value")
            : throw new RequestRefusedException($"{RefusalReasons.NotFound} status");

    static void SetStatus(Request r, Exam exam, ExamStatus status, bool startsNow)
    {
        ExamRights.Enforce(r, exam.Id, status == ExamStatus.Active ? ExamAccessLevel.Edit : ExamAccessLevel.Manage);
        // the program recognises the error below by its exact spelling
        if (status == ExamStatus.Active && !ExamQuestionPool.HasEnoughQuestions(r.Db, exam))
            throw new RequestRefusedException("error_NotEnoughQusForActivate");
        if (status == ExamStatus.Active)
            CheckIsForOwnPupils(r, exam);
        var isActivated = status == ExamStatus.Active;
        var resumes = isActivated && exam.Status == ExamStatus.Stopped;
        // "opened" doesn't change once somebody has begun the exam, since an attempt can't be older than the exam's opening
        r.Db.Execute(
            $"""
            UPDATE exams SET status = {status}, starts = iif({startsNow} AND NOT (started AND starts <= {r.Now}), {r.Now}, starts),
                stopped = iif({isActivated}, NULL, coalesce(stopped, {r.Now})), reopened = iif({resumes}, {r.Now}, reopened), goes_on = goes_on OR {resumes}, answers_announced = answers_announced AND NOT {resumes},
                opened = iif({isActivated} AND (status <> {ExamStatus.Active} AND NOT started OR opened IS NULL), {r.Now}, opened)
            WHERE id = {exam.Id}
            """
        );
    }

    /// <summary>Refuses to give an exam to classes or pupils that the caller no longer has, such as those of an old exam that was copied.</summary>
    static void CheckIsForOwnPupils(Request r, Exam exam)
    {
        var content = ExamRecords.Read(r.Db, exam);
        if ((content.PickedPupilIds?.Except(PupilIdsOfCaller(r)) ?? content.ClassIds.Except(AllowedCallers.ClassIdsOfCaller(r))).Any())
            throw new RequestRefusedException(ExamRefusals.IsForOtherClasses);
    }

    static Reply ChangeColumn(Request r)
    {
        var exam = FindRequestedExam(r);
        switch (r.TextOf("Column"))
        {
            case "ExamStatus":
                SetStatus(r, exam, ReadStatus(r), startsNow: false);
                break;
            case "IsResultsAnnounced":
                r.Db.Execute($"UPDATE exams SET results_announced = {r.NumberOf("value") == 1} WHERE id = {exam.Id}");
                break;
            case "IsAnsAnnounced":
                r.Db.Execute($"UPDATE exams SET answers_announced = {r.NumberOf("value") == 1} WHERE id = {exam.Id}");
                break;
            case "EndDateTime" when Times.Parse(r.TextOf("value")) <= exam.EndTime:
            case "ExamTime" when r.NumberOf("value") <= exam.Settings[ExamOption.ExamTime]:
                break; // nothing to change: a colleague has given at least as much time meanwhile
            case "EndDateTime" when Times.Parse(r.TextOf("value")) is var end:
                RefuseEndlessExam(end);
                if (exam.IsOver(r.Now))
                    Reopen(r, exam);
                r.Db.Execute($"UPDATE exams SET ends = {end} WHERE id = {exam.Id}");
                break;
            case "ExamTime" when r.NumberOf("value") is var minutes && minutes <= ExamSettings.MaxMinutes:
                r.Db.Execute(
                    $"UPDATE exams SET settings = {exam.Settings.With(ExamOption.ExamTime, (int)minutes).ToString()} WHERE id = {exam.Id}"
                );
                break;
            default:
                throw new RequestRefusedException(RefusalReasons.NotAllowed);
        }
        return "ok";
    }

    /// <summary>
    /// Reopens an exam that is over, and hides the announced answers from those who have taken it. Teachers can reopen only exams for their own
    /// pupils; supervisors and administrators can reopen all.
    /// </summary>
    static void Reopen(Request r, Exam exam)
    {
        if (r.Me.Type == AccountType.Teacher)
            CheckIsForOwnPupils(r, exam);
        r.Db.Execute($"UPDATE exams SET reopened = {r.Now}, goes_on = 0, answers_announced = 0 WHERE id = {exam.Id}");
    }

    static Reply BeginOrEnd(Request r)
    {
        var exam = FindRequestedExam(r);
        if (r.TextOf("IsStart") == "1")
            SetStatus(r, exam, ExamStatus.Active, startsNow: true);
        else if (r.TextOf("IsEnd") != "1" || exam.Status != ExamStatus.Active)
            throw new RequestRefusedException("it doesn't run");
        else if (!exam.IsOver(r.Now)) // an exam that is over keeps its end time
            r.Db.Execute($"UPDATE exams SET ends = {r.Now}, open_end = 0 WHERE id = {exam.Id}");
        return "ok";
    }

    // ---- the settings of new exams

    /// <summary>
    /// Returns the settings for new exams in the columns of <see cref="ExamDefaultsRow"/>: the school's own settings, or the general ones. The six
    /// columns before the settings say whose settings these are.
    /// </summary>
    static IEnumerable<object?> GetDefaultSettings(Request r)
    {
        var schoolDefaults = r.Db.QueryFirst(
            $"SELECT school_id, account_id, settings FROM exam_defaults WHERE school_id = {r.Me.SchoolId}"
        );
        return
        [
            schoolDefaults?[0] ?? "0",
            1,
            schoolDefaults?[0] ?? "",
            1,
            schoolDefaults != null ? 2 : 1,
            schoolDefaults?[1] ?? "",
            .. (schoolDefaults != null ? ExamSettings.Parse(schoolDefaults[2]) : ExamSettings.Default).Values,
        ];
    }

    /// <summary>Stores the school's settings for new exams, which are the last values in the request.</summary>
    static Reply StoreDefaults(Request r)
    {
        var settings = ExamSettings.Parse(r.TextOf("data").Split('!').TakeLast(ExamSettings.Default.Values.Count)).ToString();
        r.Db.Execute(
            $"""
            INSERT INTO exam_defaults (school_id, account_id, settings) VALUES ({r.Me.SchoolId}, {r.Me.Id}, {settings})
            ON CONFLICT (school_id) DO UPDATE SET account_id = excluded.account_id, settings = excluded.settings
            """
        );
        return "ok";
    }
}
