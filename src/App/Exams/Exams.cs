using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The staff's list of exams, where they create, start, stop and report on exams. It shows the user's own exams or, by a filter, those of colleagues.
/// </summary>
public sealed class Exams : ListScreen<Exams.Item>
{
    static AS_AccountInfo Account => CurrentUser.Account;

    /// <summary>An item of the list: an exam with all classes that take it.</summary>
    public sealed record Item(ExamRow Exam, IReadOnlyList<SchoolClass> Classes)
    {
        public IReadOnlyList<string> ClassNames => [.. Classes.Select(schoolClass => schoolClass.Name)];
        public string Name => Exam.Name;

        /// <summary>Whether the exam is running or over. False for a stopped exam.</summary>
        public bool HasBegun => Exam.State is ExamState.Running or ExamState.Over;
    }

    readonly ReplyRows classRows = [];
    List<SchoolClass> taughtClasses = [];

    protected override TermOrLiteral Title => "Exams";
    protected override string ReturnScene => CurrentUser.IsTeacher ? Screens.TeacherHome : Screens.AdminHome;
    protected override ListDefinition<Item> Definition =>
        new()
        {
            Term = "Exams",
            KeepsOrder = true,
            HasThirdLine = true,
            EmptyListTerm = "NoOwnExams",
            EmptyListIllustration = "pencil",
            IdOf = item => item.Exam.Id,
            OnAdd = CreateExam,
            StateKey = Screens.Exams,
            SearchTextOf = item => $"{item.Name} {item.Exam.OtherAuthorName}",
            ContentOf = item =>
                new(
                    item.Name,
                    LayoutDirection.JoinTexts(BadgeInfoMgr.GradeName(item.Exam.Grade), item.Exam.OtherAuthorName),
                    "",
                    StateTextOf(item.Exam),
                    ExamTexts.ColourOf(item.Exam.State)
                )
                {
                    ThirdLine = TimeTextOf(item.Exam),
                },
            Columns =
            [
                new("ExamTookIt", item => HasReport(item) ? $"{item.Exam.Taken}/{item.Exam.Taken + item.Exam.AbsentCount}" : "")
                {
                    Width = 165,
                },
            ],
            Filters =
            [
                new("MyExams", _ => "")
                {
                    ExtraItems = new(TextLocaliser.Translate("ExamsOfOthers"), LoadItems),
                    NothingFoundTermOf = _ => "NoExamsOfOthers",
                },
                new("AllStates", item => ExamTexts.StateTextOf(FilterStateOf(item.Exam))) { SortKeyOf = item => FilterStateOf(item.Exam) },
                new("AllGrades", item => BadgeInfoMgr.GradeName(item.Exam.Grade))
                {
                    SortKeyOf = item => SchoolClass.ParseGradeNumber(item.Exam.Grade),
                },
                new("AllClasses", item => item.Classes.Select(schoolClass => schoolClass.FilterOption)),
            ],
            OnOpen = item =>
            {
                if (item.HasBegun)
                    ReportedExam.OpenReport(item.Exam, item.ClassNames);
                else if (!item.Exam.IsReadOnly)
                    EditExam(item, isReadOnly: !item.Exam.IsOwn);
            },
            MenuOf = MenuOf,
            BulkActions =
            [
                new("ExamSwitchOn", items => SetStatusOfAll(items, ExamStatus.Active)),
                new("ExamStop", items => SetStatusOfAll(items, ExamStatus.Stopped), Colours.Red),
            ],
        };

    /// <summary>Whether the exam has a report: it is running or over, or pupils had started it before it was stopped.</summary>
    static bool HasReport(Item item) => item.HasBegun || item.Exam.HasAttempts || item.Exam.Taken > 0;

    static string TimeTextOf(ExamRow exam) => exam.HasStartTime ? ExamTexts.TimeRangeOf(exam.StartTime, exam.EndTime, exam.HasOpenEnd) : "";

    /// <summary>The exam's state for the filter, which treats future exams as running ones.</summary>
    static ExamState FilterStateOf(ExamRow exam) => exam.State == ExamState.Ahead ? ExamState.Running : exam.State;

    /// <summary>The exam's state as text. A running exam with a fixed end has its remaining time instead.</summary>
    static string StateTextOf(ExamRow exam) =>
        exam is { State: ExamState.Running, HasOpenEnd: false } ? TimeText.TimeRemaining(exam.EndTime - ServerClock.Now)
        : exam.HidesMarks ? Terms.Get("ExamOverUnannounced")
        : exam.State == ExamState.Ahead ? Terms.Get("ExamActiveAhead")
        : ExamTexts.StateTextOf(exam.State);

    protected override void SendRequest(Action<string> callback) =>
        ServerClock.Synchronize(callback, onSynchronized =>
            ExamController.TryGeGredeID(Account, classRows, message => RequestExams(message, onSynchronized))
        );

    void RequestExams(string message, Action<string> callback)
    {
        if (AS_ErrorHandling.IsAnError(message))
            callback(message);
        else if (list.ShowsExtraItems)
            ExamController.TryGetExamsOfOthers(Account, replyRows, callback);
        else
            ExamController.TryGetExam(Account, replyRows, reply => ShowOthersIfNone(reply, callback));
    }

    bool hasBeenShown;

    /// <summary>When the screen opens and the user has no own exams, loads those of colleagues instead.</summary>
    void ShowOthersIfNone(string message, Action<string> callback)
    {
        if (hasBeenShown || replyRows.Count > 0 || AS_ErrorHandling.IsAnError(message))
        {
            callback(message);
            return;
        }
        ExamController.TryGetExamsOfOthers(Account, replyRows, reply =>
        {
            if (replyRows.Count > 0)
                list.ChooseExtraItems();
            callback(reply);
        });
    }

    protected override IEnumerable<Item> ReadItems(ReplyRows rows)
    {
        taughtClasses = [.. classRows.Select(row => new TaughtClassRow(row)).Select(row => new SchoolClass(row.Id, row.Name, row.Grade))];
        var exams = rows.ConvertAll(row => new ExamRow(row));
        foreach (var exam in exams)
            LogsHolderMgr.AddLine(
                $"Exam - StartDateTime : {Times.Format(exam.StartTime)}, Exam - EndDateTime : {Times.Format(exam.EndTime)}"
            );
        // the user may have switched between own exams and those of colleagues during the request, so exams of the wrong kind are left out
        return exams
            .Where(exam => exam.IsOwn != list.ShowsExtraItems)
            .GroupBy(exam => exam.Id)
            .Select(exam => new Item(
                exam.First(),
                [.. exam.Where(row => row.ClassName != "").Select(row => new SchoolClass(row.ClassId, row.ClassName, row.Grade))]
            ))
            .OrderBy(item => SortKeyOf(item.Exam))
            .ThenBy(item => item.Exam.State == ExamState.Ahead ? item.Exam.StartTime : default);
    }

    /// <summary>
    /// Sorts the list: running exams, exams with marks to announce, exams that ended in the last week, future exams, drafts, and all others.
    /// </summary>
    static int SortKeyOf(ExamRow exam) =>
        exam.State switch
        {
            ExamState.Running => 0,
            _ when exam.HidesMarks => 1,
            ExamState.Over when exam.EndTime > ServerClock.Now.AddDays(-7) => 2,
            ExamState.Ahead => 3,
            ExamState.Draft => 4,
            _ => 5,
        };

    protected override Func<Item, DateTime[]> StateChangeTimesOf => item => [item.Exam.StartTime, item.Exam.EndTime];

    protected override void OnStart()
    {
        base.OnStart();
        // reopens the form if the author returns from trying the exam out, or was signed out while editing
        if (ExamDraft.Current is { } draft)
            ExamEditor.Open(loadingPanel, draft, ShowSaved);
        SceneTransitionsMgr.fromScene = "";
    }

    // ---- creating and editing exams

    void CreateExam()
    {
        if (taughtClasses.Count == 0)
        {
            Popup.Show(MessagePopup("ExamNoClasses", "ExamNoClassesText", Illustration("school", 170)));
            return;
        }
        loadingPanel.FetchRows(
            (settings, callback) => ExamController.TryGetExamSetting(Account, settings, callback),
            settings =>
            {
                if (settings is [var row, ..])
                    ExamEditor.Open(loadingPanel, ExamDraft.Create(new(row), taughtClasses), ShowSaved);
            }
        );
    }

    /// <summary>The id of the exam that was just saved; empty for a new exam, whose id isn't known yet; null if none was saved.</summary>
    string? savedId;

    /// <summary>Whether the exam that was just saved is a copy. Its author isn't asked to start it immediately.</summary>
    bool isCopy;

    /// <summary>
    /// The id of the exam that was created or changed last. The list highlights it, and scrolls to it if the exam has moved.
    /// </summary>
    string latestId = "";

    /// <summary>Whether the last change can have moved the exam to another place in the list.</summary>
    bool hasMoved;

    /// <summary>Called when an exam was saved. Loads the list again, which then highlights the exam.</summary>
    void ShowSaved(string id)
    {
        savedId = id;
        LoadOwnExams();
    }

    /// <summary>Loads the user's own exams, even if the list currently shows those of colleagues.</summary>
    void LoadOwnExams()
    {
        if (list.ShowsExtraItems)
            list.ClearSearchAndFilters();
        else
            LoadItems();
    }

    /// <summary>Shows the list. If an exam was just saved as a draft, asks whether to start it, because pupils don't see drafts.</summary>
    protected override void ShowItems()
    {
        base.ShowItems();
        hasBeenShown = true;
        var savedItem =
            savedId == ""
                ? list.Items.MaxBy(item => ReplyRow.ParseInteger(item.Exam.Id))
                : list.Items.FirstOrDefault(item => item.Exam.Id == savedId);
        if (savedItem != null)
        {
            latestId = savedItem.Exam.Id;
            list.HighlightNew(IsLatest);
        }
        else
            list.Highlight(IsLatest, hasMoved);
        var offersToStart = !isCopy;
        (savedId, hasMoved, isCopy) = (null, false, false);
        if (offersToStart && savedItem?.Exam is { State: ExamState.Draft } exam)
            Popup.Show(
                ConfirmationPopup(
                    "ExamHandOutNow",
                    exam.HasOpenStart ? "ExamIsDraft" : Terms.Format("ExamIsDraftUntil", TimeText.WeekdayAndTime(exam.StartTime)),
                    "ExamSwitchOn",
                    () => Activate(savedItem),
                    "Later",
                    Illustration("pencil", 170)
                )
            );
    }

    bool IsLatest(Item item) => item.Exam.Id == latestId;

    void EditExam(Item item, bool isReadOnly)
    {
        ExamLoader.Load(loadingPanel, item.Exam.Id, OpenEditor);

        void OpenEditor(ExamContent content, ExamDetailsRow details) =>
            ExamEditor.Open(
                loadingPanel,
                new(isReadOnly ? item.Classes : taughtClasses, content)
                {
                    Id = item.Exam.Id,
                    Status = details.Status,
                    IsReadOnly = isReadOnly,
                    WasTaken = details.HasAttempts && !isReadOnly,
                },
                ShowSaved
            );
    }

    // ---- the menu of an exam, whose entries depend on the exam's state

    List<MenuEntry> MenuOf(Item item)
    {
        var exam = item.Exam;
        List<MenuEntry> actions = [];
        void AddAction(bool isPossible, string term, Action action, string colour = Colours.Blue)
        {
            if (isPossible)
                actions.Add(new(term, action, colour));
        }
        AddAction(exam is { IsOwn: true, State: ExamState.Draft or ExamState.Stopped }, "ExamSwitchOn", () => Activate(item));
        var isReported = HasReport(item);
        AddAction(isReported, "ExamReport", () => ReportedExam.OpenReport(exam, item.ClassNames));
        if (exam.IsReadOnly)
            return actions;
        AddAction(isReported && exam.NeedsResultsAnnouncement, exam.AreResultsAnnounced ? "HideExamResults" : "ShowExamResults", () =>
        {
            if (exam.AreResultsAnnounced)
                SetAnnounced(exam, ExamColumn.IsResultsAnnounced, isAnnounced: false, "ExamMarksAreHidden");
            else
                AnnounceMarks(exam, (request, onDone) => SendChange(exam, request, onDone));
        });
        AddAction(isReported && !exam.NeedsResultsAnnouncement, "ExamResultsWhen", () => ExplainWhenMarksAppear(exam));
        AddAction(isReported && exam.NeedsAnswersAnnouncement, exam.AreAnswersAnnounced ? "HideAnswers" : "ShowAnswers", () =>
        {
            if (exam.AreAnswersAnnounced)
                SetAnnounced(exam, ExamColumn.IsAnsAnnounced, isAnnounced: false, "ExamAnswersAreHidden");
            else
                AnnounceAnswers(exam);
        });
        AddAction(exam.IsOwn && !item.HasBegun, "Edit", () => EditExam(item, isReadOnly: false));
        AddAction(!exam.IsOwn || item.HasBegun, "ExamView", () => EditExam(item, isReadOnly: true));
        AddAction(true, "ExamCopy", () => CopyExam(exam));
        var canBeExtended = exam.State == ExamState.Running || !exam.HasOpenEnd && exam.State is ExamState.Over or ExamState.Ahead;
        AddAction(canBeExtended, "ExamExtend", () => ExamExtension.ShowForm(exam, (request, _) => SendChange(exam, request)));
        AddAction(
            exam.State == ExamState.Running,
            "ExamEndNow",
            () =>
                ConfirmChange("ExamStatus_End", "sureFinish", exam, callback =>
                    ExamController.updateDateExams(Account, exam.Id, isEnd: true, callback)
                ),
            Colours.Red
        );
        AddAction(
            exam.State is ExamState.Running or ExamState.Ahead or ExamState.Over,
            "ExamTakeBack",
            () => ConfirmStop([item], () => SetStatus(exam, ExamStatus.Stopped)),
            Colours.Red
        );
        AddAction(
            exam.IsOwn && !exam.HasAttempts && !item.HasBegun && exam.State != ExamState.Ahead,
            "ExamDrop",
            () => ConfirmChange("Delete the test", "sureDelete", exam, callback => ExamController.TryDropExam(exam.Id, callback)),
            Colours.Red
        );
        return actions;
    }

    static void ExplainWhenMarksAppear(ExamRow exam)
    {
        var areMarksShown = exam.ShowsResultsImmediately || exam.State != ExamState.Running;
        Popup.Show(MessagePopup("ExamResultsWhen", areMarksShown ? "ExamMarksAreShown" : "ExamMarksAfterEnd", Illustration("trophy", 170)));
    }

    void CopyExam(ExamRow exam) =>
        loadingPanel.Send(
            callback => ExamController.CopyExam(exam.Id, exam.Name + Terms.Get("ExamCopyEnd"), callback),
            () =>
            {
                isCopy = true;
                ShowSaved("");
            }
        );

    /// <summary>Sends a change of an exam to the server, loads the list again, and highlights the exam there.</summary>
    void SendChange(ExamRow exam, Action<Action<string>> request, Action? onChanged = null) => SendChange(request, () =>
        {
            (latestId, hasMoved) = (exam.Id, true);
            onChanged?.Invoke();
        });

    /// <summary>Sends a change to the server, and loads the list again. If the server refuses to start an exam, shows the reason.</summary>
    void SendChange(Action<Action<string>> request, Action onChanged) =>
        loadingPanel.Send(
            request,
            () =>
            {
                LoadItems();
                onChanged();
            },
            handleRefusal: ExamLoader.ShowRefusal
        );

    /// <summary>Makes an exam's marks or right answers visible to pupils, or hides them. A popup confirms what pupils see now.</summary>
    void SetAnnounced(ExamRow exam, ExamColumn column, bool isAnnounced, string textTerm) =>
        SendChange(
            exam,
            callback => ExamController.updateExamsColumn(Account, exam.Id, column, isAnnounced ? "1" : "0", callback),
            () => ShowNotice(exam, textTerm)
        );

    static void ShowNotice(ExamRow exam, string textTerm) =>
        Popup.Show(MessagePopup(exam.Name.AsLiteral(), textTerm, Illustration("trophy", 170)));

    /// <summary>Shows pupils their marks in an exam, after the user has confirmed it.</summary>
    /// <param name="sendRequest">A function that sends the request in its first argument, and then calls its second argument.</param>
    public static void AnnounceMarks(ExamRow exam, Action<Action<Action<string>>, Action> sendRequest) =>
        ConfirmAnnouncement(exam, "ShowExamResults", "ExamMarksSure", () =>
            sendRequest(
                callback => ExamController.updateExamsColumn(Account, exam.Id, ExamColumn.IsResultsAnnounced, "1", callback),
                () => ShowNotice(exam, "ExamMarksAreShown")
            )
        );

    static void ConfirmAnnouncement(ExamRow exam, string titleTerm, string textTerm, Action onConfirmed) =>
        Popup.Show(
            ConfirmationPopup(titleTerm, Terms.Format(textTerm, exam.Name), titleTerm, onConfirmed, picture: Illustration("trophy", 170))
        );

    /// <summary>Shows pupils the right answers, after the user has confirmed it. Warns if some pupils can still hand in the exam.</summary>
    void AnnounceAnswers(ExamRow exam) =>
        loadingPanel.FetchRows(
            (pupils, callback) => ReportsController.TryGetExamStudentsRapport(Account, exam.Id, pupils, callback),
            pupils =>
            {
                void ShowAnswers() => SetAnnounced(exam, ExamColumn.IsAnsAnnounced, isAnnounced: true, "ExamAnswersAreShown");
                List<string> pupilsWhoCanHandIn =
                [
                    .. pupils.Select(row => new ExamPupilRow(row)).Where(pupil => pupil.CanHandIn).Select(pupil => pupil.Name),
                ];
                if (pupilsWhoCanHandIn.Count == 0)
                {
                    ConfirmAnnouncement(exam, "ShowAnswers", "ExamAnswersSure", ShowAnswers);
                    return;
                }
                Popup.Show(
                    ConfirmationPopup(
                        "ShowAnswers",
                        Terms.Format("ExamAnswersTooSoon", NameSummary.JoinWithCommas(pupilsWhoCanHandIn)),
                        "ShowAnswers",
                        ShowAnswers,
                        picture: Illustration("bell", 170),
                        colour: Colours.Red
                    )
                );
            }
        );

    void ConfirmChange(string titleTerm, string textTerm, ExamRow exam, Action<Action<string>> request) =>
        Popup.Show(
            ConfirmationPopup(
                titleTerm,
                Terms.Format(textTerm, exam.Name),
                titleTerm,
                () => SendChange(exam, request),
                picture: Illustration("bell", 170),
                colour: Colours.Red
            )
        );

    void ConfirmStop(IReadOnlyList<Item> items, Action onConfirmed)
    {
        List<string> otherAuthors = [.. items.Where(item => !item.Exam.IsOwn).Select(item => item.Exam.OtherAuthorName).Distinct()];
        var text = Terms.Format(
            "sureStop",
            NameSummary.JoinWithCommas(items.Select(item => items.Count == 1 ? item.Name : NameWithGrade(item)))
        );
        if (otherAuthors.Count > 0)
            text += " " + Terms.Format("ExamOnlyMaker", NameSummary.JoinWithCommas(otherAuthors));
        Popup.Show(
            ConfirmationPopup(
                "ExamStatus_NotActive",
                text,
                "ExamStatus_NotActive",
                onConfirmed,
                picture: Illustration("bell", 170),
                colour: Colours.Red
            )
        );
    }

    void Activate(Item item)
    {
        var exam = item.Exam;
        if (StartObstacleTermOf(exam) is { } obstacleTerm)
            Popup.Show(
                ConfirmationPopup(
                    exam.Name.AsLiteral(),
                    obstacleTerm,
                    "Edit",
                    () => EditExam(item, isReadOnly: false),
                    picture: Illustration("clock", 170)
                )
            );
        else if (exam.HasOpenStart)
            SendChange(exam, callback => ExamController.updateDateExams(Account, exam.Id, isEnd: false, callback));
        else
            SetStatus(exam, ExamStatus.Active);
    }

    void SetStatus(ExamRow exam, ExamStatus status) =>
        SendChange(exam, callback =>
            ExamController.updateExamsColumn(Account, exam.Id, ExamColumn.ExamStatus, NumberText.Format((int)status), callback)
        );

    /// <summary>The key of the text that says why an exam can't be started, for example because its end has passed; null if it can.</summary>
    static string? StartObstacleTermOf(ExamRow exam) =>
        !exam.HasOpenEnd && exam.EndTime <= ServerClock.Now ? "alreadyEnd"
        : exam is { State: ExamState.Draft, HasOpenStart: false } && exam.StartTime < ServerClock.Now ? "alreadyStarted"
        : exam is { State: ExamState.Draft, HasOpenStart: true, HasOpenEnd: false }
        && exam.EndTime < ServerClock.Now.AddMinutes(exam.DurationMinutes)
            ? "longerTime"
        : null;

    /// <summary>The exam's name with its grade, because exams of different grades can have the same name.</summary>
    static string NameWithGrade(Item item) => $"{item.Name} ({BadgeInfoMgr.GradeName(item.Exam.Grade)})";

    static string StartRefusalTextOf(ExamRow exam) =>
        !exam.IsOwn ? Terms.Format("ExamOnlyMaker", exam.OtherAuthorName)
        : StartObstacleTermOf(exam) is { } obstacleTerm ? TextLocaliser.Translate(obstacleTerm)
        : ExamTexts.StateTextOf(exam.State);

    static bool CanStart(ExamRow exam) =>
        exam is { IsOwn: true, State: ExamState.Draft or ExamState.Stopped } && StartObstacleTermOf(exam) == null;

    static bool CanStop(ExamRow exam) => exam is { IsReadOnly: false, State: ExamState.Running or ExamState.Ahead };

    /// <summary>
    /// Starts or stops the selected exams. If some of them can't be changed, changes none, lists the unsuitable ones, and deselects them.
    /// </summary>
    void SetStatusOfAll(IReadOnlyList<Item> items, ExamStatus status)
    {
        var isStarting = status == ExamStatus.Active;
        var changeableItems = items.Where(item => isStarting ? CanStart(item.Exam) : CanStop(item.Exam)).ToList();
        var unsuitableNames = items
            .Except(changeableItems)
            .Select(item => isStarting ? $"{NameWithGrade(item)}: {StartRefusalTextOf(item.Exam)}" : NameWithGrade(item))
            .ToList();
        if (unsuitableNames.Count > 0)
        {
            list.PickedItems = changeableItems;
            Popup.Show(
                MessagePopup(
                    isStarting ? "ExamCannotStart" : "ExamCannotStop",
                    NameSummary.JoinInLines(unsuitableNames),
                    Illustration("clock", 170)
                )
            );
        }
        else if (isStarting)
            Send();
        else
            ConfirmStop(changeableItems, Send);

        void Send()
        {
            var openStartIds = changeableItems.Where(item => isStarting && item.Exam.HasOpenStart).Select(item => item.Exam.Id).ToList();
            SendChange(
                callback =>
                    ExamController.TryEditExamStatus(
                        changeableItems.Select(item => item.Exam.Id).Except(openStartIds),
                        openStartIds,
                        status,
                        callback
                    ),
                () => list.PickedItems = []
            );
        }
    }
}
