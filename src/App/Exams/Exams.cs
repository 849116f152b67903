using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The exams that somebody made: built, handed out, ended and announced from here. A choice above the list shows those of others.</summary>
public sealed class Exams : ListScreen<Exams.Item>
{
    static AS_AccountInfo Me => SignedIn.Account;

    /// <summary>An exam with all of its classes.</summary>
    public sealed record Item(ExamRow Exam, IReadOnlyList<SchoolClass> Groups)
    {
        public IReadOnlyList<string> Classes => [.. Groups.Select(group => group.Name)];
        public string Name => Exam.Name;

        /// <summary>Whether it runs or is over. One that was stopped doesn't count.</summary>
        public bool HasBegun => Exam.State is ExamState.Running or ExamState.Over;
    }

    readonly ReplyRows classRows = [];
    List<SchoolClass> classes = [];

    protected override TermOrName TitleTerm => "Exams";
    protected override string Home => SignedIn.IsTeacher ? Screens.TeacherHome : Screens.AdminHome;
    protected override ListPlan<Item> Plan =>
        new()
        {
            Term = "Exams",
            KeepsOrder = true,
            HasLineBelow = true,
            EmptyTerm = "NoOwnExams",
            EmptyIllustration = "pencil",
            Id = item => item.Exam.Id,
            Add = Add,
            SettingsKey = Screens.Exams,
            SearchText = item => $"{item.Name} {item.Exam.Maker}",
            Row = item =>
                new(
                    item.Name,
                    Side.Joined(BadgeInfoMgr.GradeName(item.Exam.Grade), item.Exam.Maker),
                    "",
                    StateOf(item.Exam),
                    ExamWords.ColourOf(item.Exam.State)
                )
                {
                    Below = TimeOf(item.Exam),
                },
            Columns =
            [
                new("ExamTookIt", item => IsReported(item) ? $"{item.Exam.Taken}/{item.Exam.Taken + item.Exam.Absent}" : "")
                {
                    Width = 165,
                },
            ],
            Filters =
            [
                new("MyExams", _ => "") { Further = new(Localised.Words("ExamsOfOthers"), Load), NoneTerm = _ => "NoExamsOfOthers" },
                new("AllStates", item => ExamWords.Of(FilteredBy(item.Exam))) { Order = item => FilteredBy(item.Exam) },
                new("AllGrades", item => BadgeInfoMgr.GradeName(item.Exam.Grade))
                {
                    Order = item => SchoolClass.GradeNumber(item.Exam.Grade),
                },
                new("AllClasses", item => item.Groups.Select(group => group.Option)),
            ],
            Open = item =>
            {
                if (item.HasBegun)
                    ReportedExam.Open(item.Exam, item.Classes);
                else if (!item.Exam.CanOnlyBeRead)
                    Edit(item, isReadOnly: !item.Exam.IsOwn);
            },
            Menu = Actions,
            Bulk =
            [
                new("ExamSwitchOn", items => SwitchAll(items, ExamStatus.Active)),
                new("ExamStop", items => SwitchAll(items, ExamStatus.Stopped), Colours.Red),
            ],
        };

    /// <summary>Whether there is a report on the exam. Also if it was stopped: pupils who had begun may still hand in.</summary>
    static bool IsReported(Item item) => item.HasBegun || item.Exam.WasStarted || item.Exam.Taken > 0;

    static string TimeOf(ExamRow exam) => exam.HasStart ? ExamWords.TimeOf(exam.Starts, exam.Ends, exam.OpenEnd) : "";

    /// <summary>The filter counts exams that are still to come as active.</summary>
    static ExamState FilteredBy(ExamRow exam) => exam.State == ExamState.Ahead ? ExamState.Running : exam.State;

    /// <summary>The exam's state in words. A running one shows the time that is left instead.</summary>
    static string StateOf(ExamRow exam) =>
        exam is { State: ExamState.Running, OpenEnd: false } ? TimeText.Left(exam.Ends - ServerClock.Now)
        : exam.HidesMarks ? Terms.Get("ExamOverUnannounced")
        : exam.State == ExamState.Ahead ? Terms.Get("ExamActiveAhead")
        : ExamWords.Of(exam.State);

    protected override void Ask(Action<string> callback) =>
        ServerClock.Ask(callback, next => ExamController.TryGeGredeID(Me, classRows, message => AskForExams(message, next)));

    void AskForExams(string message, Action<string> callback)
    {
        if (AS_ErrorHandling.IsAnError(message))
            callback(message);
        else if (list.HasFurther)
            ExamController.TryGetExamsOfOthers(Me, results, callback);
        else
            ExamController.TryGetExam(Me, results, own => BeginWithOthers(own, callback));
    }

    bool wasShown;

    /// <summary>Begins with the exams of others, if the user has made none.</summary>
    void BeginWithOthers(string message, Action<string> callback)
    {
        if (wasShown || results.Count > 0 || AS_ErrorHandling.IsAnError(message))
        {
            callback(message);
            return;
        }
        ExamController.TryGetExamsOfOthers(Me, results, others =>
        {
            if (results.Count > 0)
                list.TakeFurther();
            callback(others);
        });
    }

    protected override IEnumerable<Item> Read(ReplyRows rows)
    {
        classes = [.. classRows.Select(row => new TaughtClassRow(row)).Select(row => new SchoolClass(row.Id, row.Name, row.Grade))];
        var exams = rows.ConvertAll(row => new ExamRow(row));
        foreach (var exam in exams)
            LogsHolderMgr.Write($"Exam - StartDateTime : {Times.Text(exam.Starts)}, Exam - EndDateTime : {Times.Text(exam.Ends)}");
        // the reply may belong to the other choice above the list, if that has changed meanwhile
        return exams
            .Where(exam => exam.IsOwn != list.HasFurther)
            .GroupBy(exam => exam.Id)
            .Select(exam => new Item(
                exam.First(),
                [.. exam.Where(row => row.ClassName != "").Select(row => new SchoolClass(row.Class, row.ClassName, row.Grade))]
            ))
            .OrderBy(item => PlaceOf(item.Exam))
            .ThenBy(item => item.Exam.State == ExamState.Ahead ? item.Exam.Starts : default);
    }

    /// <summary>
    /// What somebody has to do today comes first, then how exams of the last week went. Among those to come the next is first, among all others the latest.
    /// </summary>
    static int PlaceOf(ExamRow exam) =>
        exam.State switch
        {
            ExamState.Running => 0,
            _ when exam.HidesMarks => 1,
            ExamState.Over when exam.Ends > ServerClock.Now.AddDays(-7) => 2,
            ExamState.Ahead => 3,
            ExamState.Draft => 4,
            _ => 5,
        };

    protected override Func<Item, DateTime[]> ChangeTimes => item => [item.Exam.Starts, item.Exam.Ends];

    protected override void Start()
    {
        base.Start();
        // the author comes back from trying the exam out, or was signed out while editing it
        if (ExamDraft.Opened is { } draft)
            ExamEditor.Open(panel, draft, ShowSaved);
        SceneTransitionsMgr.fromScene = "";
    }

    // ---- building

    void Add()
    {
        if (classes.Count == 0)
        {
            Popup.Show(Message("ExamNoClasses", "ExamNoClassesText", Illustration("school", 170)));
            return;
        }
        panel.Ask(
            (settings, callback) => ExamController.TryGetExamSetting(Me, settings, callback),
            settings =>
            {
                if (settings is [var row, ..])
                    ExamEditor.Open(panel, ExamDraft.New(new(row), classes), ShowSaved);
            }
        );
    }

    /// <summary>The id of the exam that was just saved, to find it in the list. Empty for a new one, whose id isn't known yet.</summary>
    string? saved;

    /// <summary>Whether the saved exam is a copy, which its author wants to change before handing it out.</summary>
    bool isCopy;

    /// <summary>
    /// The id of the exam that was built or changed last. It stays marked, however often the list is read, and is brought into view if it has moved.
    /// </summary>
    string latest = "";
    bool hasMoved;

    void ShowSaved(string id)
    {
        saved = id;
        LoadOwn();
    }

    /// <summary>Reads the user's own exams, also if the list shows those of others.</summary>
    void LoadOwn()
    {
        if (list.HasFurther)
            list.ShowAll();
        else
            Load();
    }

    /// <summary>Asks whether to hand out an exam that was just saved: its author may think that the pupils have it.</summary>
    protected override void Show()
    {
        base.Show();
        wasShown = true;
        var built =
            saved == "" ? list.Items.MaxBy(item => ReplyRow.Whole(item.Exam.Id)) : list.Items.FirstOrDefault(item => item.Exam.Id == saved);
        if (built != null)
        {
            latest = built.Exam.Id;
            list.Reveal(IsLatest);
        }
        else
            list.Mark(IsLatest, hasMoved);
        var asks = !isCopy;
        (saved, hasMoved, isCopy) = (null, false, false);
        if (asks && built?.Exam is { State: ExamState.Draft } exam)
            Popup.Show(
                Question(
                    "ExamHandOutNow",
                    exam.OpenStart ? "ExamIsDraft" : Terms.Filled("ExamIsDraftUntil", TimeText.Appointment(exam.Starts)),
                    "ExamSwitchOn",
                    () => SwitchOn(built),
                    "Later",
                    Illustration("pencil", 170)
                )
            );
    }

    bool IsLatest(Item item) => item.Exam.Id == latest;

    void Edit(Item item, bool isReadOnly)
    {
        StoredExam.Read(panel, item.Exam.Id, OpenEditor);

        void OpenEditor(ExamContent content, ExamDetailsRow details) =>
            ExamEditor.Open(
                panel,
                new(isReadOnly ? item.Groups : classes, content)
                {
                    Id = item.Exam.Id,
                    Status = details.Status,
                    IsReadOnly = isReadOnly,
                    WasTaken = details.WasStarted && !isReadOnly,
                },
                ShowSaved
            );
    }

    // ---- what can be done with an exam depends on how it stands

    List<MenuEntry> Actions(Item item)
    {
        var exam = item.Exam;
        List<MenuEntry> actions = [];
        void Offer(bool isPossible, string term, Action act, string colour = Colours.Blue)
        {
            if (isPossible)
                actions.Add(new(term, act, colour));
        }
        Offer(exam is { IsOwn: true, State: ExamState.Draft or ExamState.Stopped }, "ExamSwitchOn", () => SwitchOn(item));
        var isReported = IsReported(item);
        Offer(isReported, "ExamReport", () => ReportedExam.Open(exam, item.Classes));
        if (exam.CanOnlyBeRead)
            return actions;
        Offer(isReported && exam.AnnouncesResults, exam.ResultsAnnounced ? "HideExamResults" : "ShowExamResults", () =>
        {
            if (exam.ResultsAnnounced)
                Announce(exam, ExamColumn.IsResultsAnnounced, on: false, "ExamMarksAreHidden");
            else
                AnnounceMarks(exam, (request, then) => Change(exam, request, then));
        });
        Offer(isReported && !exam.AnnouncesResults, "ExamResultsWhen", () => TellWhenMarksCome(exam));
        Offer(isReported && exam.AnnouncesAnswers, exam.AnswersAnnounced ? "HideAnswers" : "ShowAnswers", () =>
        {
            if (exam.AnswersAnnounced)
                Announce(exam, ExamColumn.IsAnsAnnounced, on: false, "ExamAnswersAreHidden");
            else
                AnnounceAnswers(exam);
        });
        Offer(exam.IsOwn && !item.HasBegun, "Edit", () => Edit(item, isReadOnly: false));
        Offer(!exam.IsOwn || item.HasBegun, "ExamView", () => Edit(item, isReadOnly: true));
        Offer(true, "ExamCopy", () => Copy(exam));
        var canGetTime = exam.State == ExamState.Running || !exam.OpenEnd && exam.State is ExamState.Over or ExamState.Ahead;
        Offer(canGetTime, "ExamExtend", () => MoreTime.Offer(exam, (request, _) => Change(exam, request)));
        Offer(
            exam.State == ExamState.Running,
            "ExamEndNow",
            () => Sure("ExamStatus_End", "sureFinish", exam, callback => ExamController.updateDateExams(Me, exam.Id, ends: true, callback)),
            Colours.Red
        );
        Offer(
            exam.State is ExamState.Running or ExamState.Ahead or ExamState.Over,
            "ExamTakeBack",
            () => SureToStop([item], () => Switch(exam, ExamStatus.Stopped)),
            Colours.Red
        );
        Offer(
            exam.IsOwn && !exam.WasStarted && !item.HasBegun && exam.State != ExamState.Ahead,
            "ExamDrop",
            () => Sure("Delete the test", "sureDelete", exam, callback => ExamController.TryDropExam(exam.Id, callback)),
            Colours.Red
        );
        return actions;
    }

    static void TellWhenMarksCome(ExamRow exam)
    {
        var areThere = exam.ShowsResultsAtOnce || exam.State != ExamState.Running;
        Popup.Show(Message("ExamResultsWhen", areThere ? "ExamMarksAreShown" : "ExamMarksAfterEnd", Illustration("trophy", 170)));
    }

    void Copy(ExamRow exam) =>
        panel.Send(
            callback => ExamController.CopyExam(exam.Id, exam.Name + Terms.Get("ExamCopyEnd"), callback),
            () =>
            {
                isCopy = true;
                ShowSaved("");
            }
        );

    /// <summary>Changes an exam, which may move in the list because of that.</summary>
    void Change(ExamRow exam, Action<Action<string>> request, Action? then = null) => Change(request, () =>
        {
            (latest, hasMoved) = (exam.Id, true);
            then?.Invoke();
        });

    /// <summary>Sends a change, and reads the list again. It says why the server refuses to switch an exam on, such as too few questions.</summary>
    void Change(Action<Action<string>> request, Action then) =>
        panel.Send(
            request,
            () =>
            {
                Load();
                then();
            },
            refused: StoredExam.Explains
        );

    /// <summary>Shows or hides marks or answers. A message says what pupils see now, as the list hardly shows it.</summary>
    void Announce(ExamRow exam, ExamColumn column, bool on, string textTerm) =>
        Change(exam, done => ExamController.updateExamsColumn(Me, exam.Id, column, on ? "1" : "0", done), () => Tell(exam, textTerm));

    static void Tell(ExamRow exam, string textTerm) => Popup.Show(Message(exam.Name.AsWritten(), textTerm, Illustration("trophy", 170)));

    /// <summary>Asks before it shows pupils the marks: what they have seen can't be taken back.</summary>
    /// <param name="send">Sends the request, and then goes on.</param>
    public static void AnnounceMarks(ExamRow exam, Action<Action<Action<string>>, Action> send) =>
        AskToAnnounce(exam, "ShowExamResults", "ExamMarksSure", () =>
            send(
                callback => ExamController.updateExamsColumn(Me, exam.Id, ExamColumn.IsResultsAnnounced, "1", callback),
                () => Tell(exam, "ExamMarksAreShown")
            )
        );

    static void AskToAnnounce(ExamRow exam, string term, string text, Action yes) =>
        Popup.Show(Question(term, Terms.Filled(text, exam.Name), term, yes, picture: Illustration("trophy", 170)));

    /// <summary>Shows the right answers to pupils. It warns if somebody can still hand in, who would know them then.</summary>
    void AnnounceAnswers(ExamRow exam) =>
        panel.Ask(
            (pupils, callback) => ReportsController.TryGetExamStudentsRapport(Me, exam.Id, pupils, callback),
            pupils =>
            {
                void Go() => Announce(exam, ExamColumn.IsAnsAnnounced, on: true, "ExamAnswersAreShown");
                List<string> open =
                [
                    .. pupils.Select(row => new ExamPupilRow(row)).Where(pupil => pupil.CanHandIn).Select(pupil => pupil.Name),
                ];
                if (open.Count == 0)
                {
                    AskToAnnounce(exam, "ShowAnswers", "ExamAnswersSure", Go);
                    return;
                }
                Popup.Show(
                    Question(
                        "ShowAnswers",
                        Terms.Filled("ExamAnswersTooSoon", NameSummary.Of(open)),
                        "ShowAnswers",
                        Go,
                        picture: Illustration("bell", 170),
                        colour: Colours.Red
                    )
                );
            }
        );

    void Sure(string title, string text, ExamRow exam, Action<Action<string>> request) =>
        Popup.Show(
            Question(
                title,
                Terms.Filled(text, exam.Name),
                title,
                () => Change(exam, request),
                picture: Illustration("bell", 170),
                colour: Colours.Red
            )
        );

    void SureToStop(IReadOnlyList<Item> items, Action stop)
    {
        List<string> makers = [.. items.Where(item => !item.Exam.IsOwn).Select(item => item.Exam.Maker).Distinct()];
        var text = Terms.Filled("sureStop", NameSummary.Of(items.Select(item => items.Count == 1 ? item.Name : NameWithGrade(item))));
        if (makers.Count > 0)
            text += " " + Terms.Filled("ExamOnlyMaker", NameSummary.Of(makers));
        Popup.Show(
            Question("ExamStatus_NotActive", text, "ExamStatus_NotActive", stop, picture: Illustration("bell", 170), colour: Colours.Red)
        );
    }

    void SwitchOn(Item item)
    {
        var exam = item.Exam;
        if (Barrier(exam) is { } barrier)
            Popup.Show(
                Question(exam.Name.AsWritten(), barrier, "Edit", () => Edit(item, isReadOnly: false), picture: Illustration("clock", 170))
            );
        else if (exam.OpenStart)
            Change(exam, callback => ExamController.updateDateExams(Me, exam.Id, ends: false, callback));
        else
            Switch(exam, ExamStatus.Active);
    }

    void Switch(ExamRow exam, ExamStatus status) =>
        Change(exam, callback =>
            ExamController.updateExamsColumn(Me, exam.Id, ExamColumn.ExamStatus, NumberText.Of((int)status), callback)
        );

    /// <summary>Why an exam can't be switched on: its time has passed, or is shorter than the exam takes.</summary>
    static string? Barrier(ExamRow exam) =>
        !exam.OpenEnd && exam.Ends <= ServerClock.Now ? "alreadyEnd"
        : exam is { State: ExamState.Draft, OpenStart: false } && exam.Starts < ServerClock.Now ? "alreadyStarted"
        : exam is { State: ExamState.Draft, OpenStart: true, OpenEnd: false } && exam.Ends < ServerClock.Now.AddMinutes(exam.Minutes)
            ? "longerTime"
        : null;

    /// <summary>Exams of several grades can have one name.</summary>
    static string NameWithGrade(Item item) => $"{item.Name} ({BadgeInfoMgr.GradeName(item.Exam.Grade)})";

    static string WhyNotOn(ExamRow exam) =>
        !exam.IsOwn ? Terms.Filled("ExamOnlyMaker", exam.Maker)
        : Barrier(exam) is { } barrier ? Localised.Words(barrier)
        : ExamWords.Of(exam.State);

    static bool CanStart(ExamRow exam) => exam is { IsOwn: true, State: ExamState.Draft or ExamState.Stopped } && Barrier(exam) == null;

    static bool CanStop(ExamRow exam) => exam is { CanOnlyBeRead: false, State: ExamState.Running or ExamState.Ahead };

    /// <summary>If some can't be switched, nothing is: they are named, and the others stay ticked for another press.</summary>
    void SwitchAll(IReadOnlyList<Item> items, ExamStatus status)
    {
        var on = status == ExamStatus.Active;
        var able = items.Where(item => on ? CanStart(item.Exam) : CanStop(item.Exam)).ToList();
        var left = items.Except(able).Select(item => on ? $"{NameWithGrade(item)}: {WhyNotOn(item.Exam)}" : NameWithGrade(item)).ToList();
        if (left.Count > 0)
        {
            list.Picked = able;
            Popup.Show(Message(on ? "ExamCannotStart" : "ExamCannotStop", NameSummary.InLines(left), Illustration("clock", 170)));
        }
        else if (on)
            Send();
        else
            SureToStop(able, Send);

        void Send()
        {
            var fromNow = able.Where(item => on && item.Exam.OpenStart).Select(item => item.Exam.Id).ToList();
            Change(
                callback => ExamController.TryEditExamStatus(able.Select(item => item.Exam.Id).Except(fromNow), fromNow, status, callback),
                () => list.Picked = []
            );
        }
    }
}
