namespace Vantoq.Server;

/// <summary>A school's exams: how they stand, what they hold, and everything that changes them.</summary>
static class Exams
{
    public static readonly Script[] Scripts =
    [
        new(ExamEndpoints.OfAuthor, Who.Own("Accid"), r => List(r, r.Db.Numbers($"SELECT id FROM exams WHERE account_id = {r.Me.Id}"))),
        new(ExamEndpoints.OfOthers, Who.SchoolStaff, r => List(r, ExamRights.OfOthers(r))),
        new(ExamEndpoints.OpenForPupils, Who.Administrators, OpenForPupils),
        new(ExamEndpoints.Details, ExamRights.Leads, Details),
        new(ExamEndpoints.Settings, ExamRights.Leads, Settings),
        new(ExamEndpoints.Insert, Who.SchoolStaff, Insert),
        new(ExamEndpoints.Update, ExamRights.Makes, Update),
        new(ExamEndpoints.Copy, ExamRights.Leads, Copy),
        new(ExamEndpoints.Drop, ExamRights.Makes, Drop),
        new(ExamEndpoints.ChangeStatus, Who.SchoolStaff, ChangeStatus),
        new(ExamEndpoints.ChangeColumn, ExamRights.Leads, ChangeColumn),
        new(ExamEndpoints.BeginOrEnd, ExamRights.Leads, BeginOrEnd),
        new(ExamEndpoints.NewExam, Who.SchoolStaff, r =>
            new Reply().Row([.. Defaults(r), r.Db.Number($"SELECT count(*) FROM exams WHERE account_id = {r.Me.Id}"), ""])
        ),
        new(ExamEndpoints.Defaults, Who.SchoolStaff, r => new Reply().Row([.. Defaults(r)])),
        new(ExamEndpoints.InsertDefaults, Who.Administrator, StoreDefaults),
        new(ExamEndpoints.UpdateDefaults, Who.Administrator, StoreDefaults),
    ];

    public static Exam Named(Request r, string field = "ExamID") =>
        Exam.Find(r.Db, r.Number(field)) ?? throw new Refusal($"{Reasons.NoSuch} exam");

    // ---- reading

    /// <summary>
    /// A row for each class, or a single one for pupils who were picked one by one. What others made ends with the maker's name, and whether it can only be read.
    /// </summary>
    static Reply List(Request r, List<long> exams)
    {
        var reply = new Reply();
        foreach (var exam in Exam.FindAll(r.Db, exams))
        {
            var (taken, absent) = Participation(r, exam.Id);
            var run =
                exam.Runs(r.Now) ? 1
                : exam.IsAhead(r.Now) ? 2
                : 0;
            var classes = r.Db.Read(
                $"""
                SELECT e.grade, coalesce(c.id, 0), coalesce({r.NameOf($"c")}, ''), e.picked_pupils
                FROM exams e LEFT JOIN exam_classes ec ON ec.exam_id = e.id AND NOT e.picked_pupils LEFT JOIN classes c ON c.id = ec.class_id
                WHERE e.id = {exam.Id} ORDER BY {r.NameOf($"c")} COLLATE numbered
                """
            );
            foreach (var group in classes)
                reply.Row([
                    exam.Id,
                    exam.Title(r.English),
                    (int)exam.Status,
                    group[0],
                    Times.Text(exam.Starts),
                    Times.Text(exam.Ends),
                    group[1],
                    group[2],
                    (int)exam.Settings.ResultsShown,
                    (int)exam.Settings.AnswersShown,
                    exam.Started,
                    exam.OpenStart,
                    exam.OpenEnd,
                    run,
                    taken,
                    absent,
                    exam.ResultsAnnounced,
                    exam.AnswersAnnounced,
                    group[3],
                    exam.Settings[ExamOption.ExamTime],
                    .. MakerOf(r, exam),
                ]);
        }
        return reply;
    }

    static object[] MakerOf(Request r, Exam exam)
    {
        if (exam.Author == r.Me.Id)
            return ["", false];
        var name = r.Db.Text($"SELECT {r.NameOfPerson($"accounts")} FROM accounts WHERE id = {exam.Author}");
        var isOnlyRead = r.Me.Type == AccountType.AdministratorWithoutAdding || ExamRights.Of(r, exam.Id) < ExamRight.Leads;
        return [name, isOnlyRead];
    }

    public static (long Taken, long Absent) Participation(Request r, long exam)
    {
        var counts = r.Db.First(
            $"SELECT count(practice_id), count(*) FROM {Membership.OfExam(exam)} WHERE {ExamRights.Seen(r, exam, $"pupil_id")}"
        )!;
        return (counts.Number(0), counts.Number(1) - counts.Number(0));
    }

    /// <summary>What pupils who are about to go to another class would lose: exams for theirs that run, and that one of them hasn't handed in yet.</summary>
    static Reply OpenForPupils(Request r)
    {
        var exams = r.Db.Numbers(
            $"""
            SELECT o.exam_id FROM {Membership.OfOpenExams} o JOIN exams e ON e.id = o.exam_id
            WHERE o.pupil_id IN {r.Numbers("accid")} AND e.school_id = {r.Me.School} AND NOT e.picked_pupils
                AND NOT EXISTS (SELECT 1 FROM exam_classes WHERE exam_id = o.exam_id AND class_id = {r.Number("Classid")})
                AND NOT EXISTS (SELECT 1 FROM practices WHERE exam_id = o.exam_id AND pupil_id = o.pupil_id)
            """
        );
        var reply = new Reply();
        foreach (var exam in Exam.FindAll(r.Db, exams).Where(exam => exam.Runs(r.Now)))
            reply.Row(exam.Id, exam.Title(r.English));
        return reply;
    }

    /// <summary>The first row is the exam, each further one names in its second column what it adds.</summary>
    static Reply Details(Request r)
    {
        var exam = Named(r);
        var picked = r.Db.Numbers($"SELECT pupil_id FROM exam_pupils WHERE exam_id = {exam.Id}");
        var reply = new Reply().Rows(
            r.Db.Read(
                $"""
                SELECT 0, {exam.Title(r.English)}, account_id, school_id, subject_id, status, type, description, starts, ends, grade,
                    {exam.Settings[ExamOption.ExamTime]}, {exam.Settings.QuestionCount},
                    open_start, open_end, started, '', {exam.Settings[ExamOption.DisplaySameQus]}, picked_pupils, '' FROM exams
                    WHERE id = {exam.Id}
                """
            )
        );
        var added = r.Db.Read(
            $"""
            SELECT 'ExamsLessons', lesson_id FROM exam_lessons WHERE exam_id = {exam.Id}
            UNION ALL SELECT 'ExamsStudentsGroups', mastery FROM exam_levels WHERE exam_id = {exam.Id}
            UNION ALL SELECT 'ExamsClasses', class_id FROM exam_classes WHERE exam_id = {exam.Id}
            """
        );
        foreach (var item in added)
            reply.Row(Further(item[0], (2, item[1])));
        return reply
            .Row(Further("ExamsQus", (16, r.Db.Text($"SELECT count(*) FROM exam_questions WHERE exam_id = {exam.Id}"))))
            .Row(Further("ExamStudents", (19, string.Join(',', picked))));
    }

    static object[] Further(string kind, (int Column, string Value) item)
    {
        var row = Enumerable.Repeat<object>("", 20).ToArray();
        (row[1], row[item.Column]) = (kind, item.Value);
        return row;
    }

    static Reply Settings(Request r) => new Reply().Row([.. Named(r).Settings.Values.Skip(1).SkipLast(1)]);

    // ---- building

    static Reply Insert(Request r)
    {
        var content = Content(r, isStored: false);
        CheckClasses(r, content);
        CheckPupils(r, content.Pupils);
        var exam = r.Db.Insert(
            $"""
            INSERT INTO exams (account_id, school_id, status, name, grade, starts, ends, settings)
            VALUES ({r.Me.Id}, {r.Me.School}, {ExamStatus.Draft}, '', 0, {r.Now}, {r.Now}, {content.Settings.ToString()})
            """
        );
        ExamRecords.Store(r.Db, exam, content, withSections: true);
        return "ok";
    }

    static Reply Update(Request r)
    {
        var exam = Named(r);
        if (exam.HasBegun(r.Now))
            throw new Refusal(ExamRefusals.HasBegun);
        var (before, content) = (ExamRecords.Read(r.Db, exam), Content(r, isStored: true));
        if (!exam.Started)
            CheckClasses(r, content);
        else if (content.LockedOnceTaken != before.LockedOnceTaken)
            throw new Refusal(ExamRefusals.WasTaken);
        CheckPupils(r, content.Pupils?.Except(before.Pupils ?? []));
        // saving alone mustn't start an exam
        if (exam.Status == ExamStatus.Active && (content.OpenStart || content.Starts <= r.Now))
            throw new Refusal(ExamRefusals.StartHasPassed);
        ExamRecords.Store(r.Db, exam.Id, content, withSections: r.Text("UpdateSectionAndQus") == "0");
        return "ok";
    }

    static ExamContent Content(Request r, bool isStored)
    {
        var content = ExamContent.Read(r.Text, isStored);
        if (content.Description.Length > 5000)
            throw new Refusal($"a text is {Reasons.TooLong}");
        if (content.Sections.Count + content.Sections.Sum(section => section.Picks.Count) > 1000)
            throw new Refusal("too many questions");
        if (content is { OpenStart: false, OpenEnd: false } && content.Ends <= content.Starts)
            throw new Refusal("it ends before it begins");
        CheckEnd(content.Ends);
        return content with
        {
            Name = Name(content.Name),
            Sections = [.. content.Sections.Select(section => section with { Name = UserText.Name(section.Name) ?? "" })],
        };
    }

    /// <summary>Refuses an end in the year 9999, the last that a date can hold: results are taken for a while after it.</summary>
    static void CheckEnd(DateTime end)
    {
        if (end.Year == DateTime.MaxValue.Year)
            throw new Refusal("it never ends");
    }

    /// <summary>Only the author's own classes can take it, and only those of its grade.</summary>
    static void CheckClasses(Request r, ExamContent content)
    {
        var own = r.Db.Numbers($"SELECT id FROM classes WHERE grade = {content.Grade} AND id IN {Who.ClassesOf(r)}");
        if (content.Classes.Except(own).Any())
            throw new Refusal(ExamRefusals.ForOthers);
    }

    static void CheckPupils(Request r, IEnumerable<long>? pupils)
    {
        if (pupils?.Except(PupilsOf(r)).Any() == true)
            throw new Refusal(ExamRefusals.ForOthers);
    }

    static List<long> PupilsOf(Request r) => r.Db.Numbers($"SELECT id FROM pupils WHERE class_id IN {Who.ClassesOf(r)}");

    /// <summary>An exam's name. It may be longer than others, since a copy adds words to the name that it comes from.</summary>
    static string Name(string text) => UserText.Name(text, longest: 220) ?? throw new Refusal("a name is missing");

    /// <summary>A draft with everything but the pupils' attempts. It belongs to whoever makes it.</summary>
    static Reply Copy(Request r)
    {
        ExamRecords.Copy(r.Db, r.Number("ExamID"), Name(r.Text("ExamName")), r.Me.Id);
        return "ok";
    }

    static Reply Drop(Request r)
    {
        var exam = Named(r);
        if (exam.Started || exam.HasBegun(r.Now))
            throw new Refusal(ExamRefusals.HasBegun);
        ExamRecords.Drop(r.Db, exam.Id);
        return "ok";
    }

    // ---- starting, stopping, announcing

    /// <summary>Several exams at once; those without a fixed start begin now.</summary>
    static Reply ChangeStatus(Request r)
    {
        var (status, fromNow) = (Status(r), r.Numbers("ExamIdDateStart"));
        var exams = Exam.FindAll(r.Db, [.. r.Numbers("ExamID"), .. fromNow]);
        if (exams.Count == 0)
            throw new Refusal(Reasons.NotAllowed);
        foreach (var exam in exams)
            ChangeStatus(r, exam, status, fromNow.Contains(exam.Id));
        return "ok";
    }

    static ExamStatus Status(Request r) =>
        r.Number("value") is 1 or 2 ? (ExamStatus)r.Number("value") : throw new Refusal($"{Reasons.NoSuch} status");

    static void ChangeStatus(Request r, Exam exam, ExamStatus status, bool beginsNow)
    {
        ExamRights.Check(r, exam.Id, status == ExamStatus.Active ? ExamRight.Makes : ExamRight.Leads);
        // the program knows this text by its letter case
        if (status == ExamStatus.Active && !ExamStock.IsEnough(r.Db, exam))
            throw new Refusal("error_NotEnoughQusForActivate");
        if (status == ExamStatus.Active)
            CheckIsForOwnPupils(r, exam);
        var isOn = status == ExamStatus.Active;
        var goesOn = isOn && exam.Status == ExamStatus.Stopped;
        // "opened" only changes if nobody has begun the exam yet; otherwise pupils would have taken it before it was opened
        r.Db.Run(
            $"""
            UPDATE exams SET status = {status}, starts = iif({beginsNow} AND NOT (started AND starts <= {r.Now}), {r.Now}, starts),
                stopped = iif({isOn}, NULL, coalesce(stopped, {r.Now})), reopened = iif({goesOn}, {r.Now}, reopened), goes_on = goes_on OR {goesOn},
                opened = iif({isOn} AND (status <> {ExamStatus.Active} AND NOT started OR opened IS NULL), {r.Now}, opened)
            WHERE id = {exam.Id}
            """
        );
    }

    /// <summary>Whoever has got other classes since the exam was built, or copies an old one, doesn't hand it out to the former ones.</summary>
    static void CheckIsForOwnPupils(Request r, Exam exam)
    {
        var content = ExamRecords.Read(r.Db, exam);
        if ((content.Pupils?.Except(PupilsOf(r)) ?? content.Classes.Except(Who.ClassesOf(r))).Any())
            throw new Refusal(ExamRefusals.ForOthers);
    }

    static Reply ChangeColumn(Request r)
    {
        var exam = Named(r);
        switch (r.Text("Column"))
        {
            case "ExamStatus":
                ChangeStatus(r, exam, Status(r), beginsNow: false);
                break;
            case "IsResultsAnnounced":
                r.Db.Run($"UPDATE exams SET results_announced = {r.Number("value") == 1} WHERE id = {exam.Id}");
                break;
            case "IsAnsAnnounced":
                r.Db.Run($"UPDATE exams SET answers_announced = {r.Number("value") == 1} WHERE id = {exam.Id}");
                break;
            case "EndDateTime" when Times.Read(r.Text("value")) <= exam.Ends:
            case "ExamTime" when r.Number("value") <= exam.Settings[ExamOption.ExamTime]:
                break; // a colleague has given as much meanwhile
            case "EndDateTime" when Times.Read(r.Text("value")) is var end:
                CheckEnd(end);
                if (exam.IsOver(r.Now))
                    HandOutAnew(r, exam);
                r.Db.Run($"UPDATE exams SET ends = {end} WHERE id = {exam.Id}");
                break;
            case "ExamTime" when r.Number("value") is var minutes && minutes <= ExamSettings.MostMinutes:
                r.Db.Run(
                    $"UPDATE exams SET settings = {exam.Settings.With(ExamOption.ExamTime, (int)minutes).ToString()} WHERE id = {exam.Id}"
                );
                break;
            default:
                throw new Refusal(Reasons.NotAllowed);
        }
        return "ok";
    }

    /// <summary>Opens an exam again that was over. Those who lead the school may do so for others' pupils, too.</summary>
    static void HandOutAnew(Request r, Exam exam)
    {
        if (r.Me.Type == AccountType.Teacher)
            CheckIsForOwnPupils(r, exam);
        r.Db.Run($"UPDATE exams SET reopened = {r.Now}, goes_on = 0 WHERE id = {exam.Id}");
    }

    static Reply BeginOrEnd(Request r)
    {
        var exam = Named(r);
        if (r.Text("IsStart") == "1")
            ChangeStatus(r, exam, ExamStatus.Active, beginsNow: true);
        else if (r.Text("IsEnd") != "1" || exam.Status != ExamStatus.Active)
            throw new Refusal("it doesn't run");
        else if (!exam.IsOver(r.Now)) // or it has ended by itself while somebody was asked whether to end it
            r.Db.Run($"UPDATE exams SET ends = {r.Now}, open_end = 0 WHERE id = {exam.Id}");
        return "ok";
    }

    // ---- what a new exam begins with

    /// <summary>The school's own settings, or the general ones.</summary>
    static IEnumerable<object?> Defaults(Request r)
    {
        var own = r.Db.First($"SELECT school_id, account_id, settings FROM exam_defaults WHERE school_id = {r.Me.School}");
        return
        [
            own?[0] ?? "0",
            1,
            own?[0] ?? "",
            1,
            own != null ? 2 : 1,
            own?[1] ?? "",
            .. (own != null ? ExamSettings.Read(own[2]) : ExamSettings.Default).Values,
        ];
    }

    /// <summary>The settings stand at the end; whose they are is known from the session.</summary>
    static Reply StoreDefaults(Request r)
    {
        var settings = ExamSettings.Read(r.Text("data").Split('!').TakeLast(ExamSettings.Default.Values.Count)).ToString();
        r.Db.Run(
            $"""
            INSERT INTO exam_defaults (school_id, account_id, settings) VALUES ({r.Me.School}, {r.Me.Id}, {settings})
            ON CONFLICT (school_id) DO UPDATE SET account_id = excluded.account_id, settings = excluded.settings
            """
        );
        return "ok";
    }
}
