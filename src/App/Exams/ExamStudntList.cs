/*
 * Fetches a pupil's exams, puts them in order and decides what a click on one of them leads to.
 * The rows of the reply become PupilExamRow objects, and small static methods derive texts,
 * colours and pictures from them. These depend on the exam's state and on whether an attempt can
 * still be handed in, which is judged by ServerClock, so the clock is synchronized before the rows
 * are requested. A click goes through OpenItem, which looks for an attempt on this computer first
 * and asks the server only if the row can't settle whether the pupil may start. ShowActions then
 * starts the exam, shows a menu or explains why nothing can be done.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The list of a pupil's exams: unfinished and running exams first, then future ones by their start, then those that are over.</summary>
public sealed class ExamStudntList : ListScreen<PupilExamRow>
{
    static AS_AccountInfo Account => CurrentUser.Account;

    protected override TermOrLiteral Title => "Exams";
    protected override string ReturnScene => Screens.PupilHome;

    /// <summary>
    /// The exams are requested from within the synchronization's callback, as the order and the
    /// remaining times are computed with ServerClock.Now. The reply lands in replyRows, which
    /// StartExam reads again later.
    /// </summary>
    protected override void SendRequest(Action<string> callback) =>
        ServerClock.Synchronize(callback, onSynchronized =>
            ExamController.TryToGetStudentExam(
                Account,
                CurrentUser.Pupil.AccountId,
                CurrentUser.AccountTypeNumber,
                replyRows,
                onSynchronized
            )
        );

    /// <summary>
    /// Descending puts true before false, so exams with an unfinished attempt lead whatever their
    /// state. The start time counts only for future exams; the others get the same default key and,
    /// as LINQ's sort is stable, stay in the order of the reply. Example: A is over but can still
    /// be handed in, B is running, C starts at 9:00 and D at 8:00. The result is A, B, D, C.
    /// </summary>
    protected override IEnumerable<PupilExamRow> ReadItems(ReplyRows rows) =>
        rows.Select(row => new PupilExamRow(row))
            .OrderByDescending(HasUnfinishedAttempt)
            .ThenBy(exam => SortKeyOf(exam.State))
            .ThenBy(exam => exam.State == ExamState.Ahead ? exam.StartTime : default);

    static int SortKeyOf(ExamState state) =>
        state switch
        {
            ExamState.Running => 0,
            ExamState.Ahead => 1,
            _ => 2,
        };

    /// <summary>
    /// KeepsOrder goes with the order made in ReadItems. The filter groups by the bare state, not
    /// by StateTextOf, so a running exam shown as "ExamOnceMore" is still found under the running
    /// ones.
    /// </summary>
    protected override ListDefinition<PupilExamRow> Definition =>
        new()
        {
            Term = "Exams",
            KeepsOrder = true,
            HasThirdLine = true,
            EmptyListTerm = "NoExams",
            EmptyListIllustration = "pencil",
            StateKey = Screens.ExamsOfPupil,
            ContentOf = exam =>
                new(exam.Name, RemainingTimeOf(exam), IllustrationOf(exam), StateTextOf(exam), ColourOf(exam))
                {
                    ThirdLine = ExamTexts.TimeRangeOf(exam.StartTime, exam.EndTime, exam.HasOpenEnd),
                },
            Columns = [new("ExamMark", MarkTextOf) { Width = 190 }],
            Filters = [new("AllStates", exam => ExamTexts.StateTextOf(exam.State)) { SortKeyOf = exam => SortKeyOf(exam.State) }],
            OnOpen = OpenItem,
        };

    /// <summary>
    /// A running exam that this pupil has finished falls through to the last case and gets "paper",
    /// since IsFinished implies WasTaken. "pencil" remains for exams that are over and were not
    /// taken.
    /// </summary>
    static string IllustrationOf(PupilExamRow exam) =>
        exam.State switch
        {
            ExamState.Running when !IsFinished(exam) => "hourglass",
            ExamState.Ahead => "calendar",
            _ => exam.WasTaken ? "paper" : "pencil",
        };

    static string ColourOf(PupilExamRow exam) =>
        HasUnfinishedAttempt(exam) ? Colours.Red
        : IsFinished(exam) ? Colours.Muted
        : ExamTexts.ColourOf(exam.State);

    /// <summary>
    /// Computed anew at each call, as the answer depends on the current time and can change while
    /// the list is open.
    /// </summary>
    static bool HasUnfinishedAttempt(PupilExamRow exam) => exam.CanBeHandedIn(ServerClock.Now);

    /// <summary>Whether this pupil has finished the exam, even if other pupils are still taking it.</summary>
    static bool IsFinished(PupilExamRow exam) => exam.WasTaken && !exam.CanBeTakenAgain && !HasUnfinishedAttempt(exam);

    static string StateTextOf(PupilExamRow exam) =>
        HasUnfinishedAttempt(exam) ? Terms.Get("ExamNotHandedIn")
        : exam.CanBeTakenAgain ? Terms.Get("ExamOnceMore")
        : ExamTexts.StateTextOf(exam.State);

    static string RemainingTimeOf(PupilExamRow exam) =>
        exam is { State: ExamState.Running, HasOpenEnd: false } ? TimeText.TimeRemaining(exam.EndTime - ServerClock.Now) : "";

    static string MarkTextOf(PupilExamRow exam) =>
        !exam.WasTaken ? ""
        : exam.Visibility.ShowsResults ? MarkFractionOf(exam)
        : Terms.Get("ExamTaken");

    static string MarkFractionOf(PupilExamRow exam) => $"{NumberText.Format(exam.Mark)}/{exam.TotalMark}";

    /// <summary>
    /// The grace period's end counts too: an attempt can be handed in until then, so colour, text
    /// and picture can change after the exam's end.
    /// </summary>
    protected override Func<PupilExamRow, DateTime[]> StateChangeTimesOf =>
        exam => [exam.StartTime, exam.EndTime, exam.EndTime + ExamRefusals.GracePeriod];

    /// <summary>
    /// Called when the pupil clicks an exam. Offers to continue an unfinished attempt that is on this computer. If there is none, shows what the
    /// pupil can do with the exam.
    /// </summary>
    void OpenItem(PupilExamRow exam)
    {
        // If the exam doesn't count as taken, a stored attempt is offered even when it can no
        // longer be handed in. Once the exam was taken, only one that can still be handed in is.
        if (
            UnfinishedExamStore.LoadAll(exam).FirstOrDefault() is { } unfinishedAttempt
            && (unfinishedAttempt.CanBeHandedIn || !exam.WasTaken)
        )
        {
            Popup.Show(CompleteExamPopup.Make(unfinishedAttempt, Screens.ExamsOfPupil));
            return;
        }
        // Here the row is enough: an exam that isn't running can't be started, and a running one
        // without any attempt can. A running exam with an earlier or unfinished attempt goes on to
        // the server's check below.
        if (exam.State != ExamState.Running || !exam.WasTaken && !HasUnfinishedAttempt(exam))
        {
            ShowActions(exam, exam.State == ExamState.Running);
            return;
        }
        // Only the first row of the reply counts. The pupil can start if it exists and doesn't
        // contain "0"; an empty reply means no.
        loadingPanel.FetchRows(
            (checks, callback) => ExamController.TryGetAttemptExamCheck(Account, CurrentUser.PupilId, exam.Id, checks, callback),
            checks => ShowActions(exam, canStart: checks is [var row, ..] && !row.Contains("0"))
        );
    }

    void ShowActions(PupilExamRow exam, bool canStart)
    {
        List<MenuEntry> actions = [];
        if (canStart)
            actions.Add(new("ExamStart", () => StartExam(exam)));
        else if (HasUnfinishedAttempt(exam))
            actions.Add(
                new("ExamNotHandedIn", () =>
                    Popup.Show(MessagePopup(exam.Name.AsLiteral(), UnfinishedMessageOf(exam), Illustration("clock", 170)))
                )
            );
        if (exam.WasTaken && exam.Visibility.ShowsAnswers)
            actions.Add(new("ExamMyAnswers", () => ShowAnswers(exam)));
        // A single entry runs at once if it starts the exam or explains the unfinished attempt. If
        // the answers are the only entry, the menu still appears.
        if (actions.Count == 1 && (canStart || HasUnfinishedAttempt(exam)))
            actions[0].OnPress();
        else if (actions.Count > 0)
            Popup.Show(MenuPopup(exam.Name, actions));
        else
            Popup.Show(
                MessagePopup(
                    exam.Name.AsLiteral(),
                    StatusMessageOf(exam),
                    Illustration(exam.WasTaken && exam.Visibility.ShowsResults ? "paper" : "clock", 170)
                )
            );
    }

    void ShowAnswers(PupilExamRow exam) =>
        new PracticeReport(loadingPanel, Screens.ExamsOfPupil, isExam: true).Open(exam.Name, (rows, callback) =>
            ExamController.TryToGetExamAttempts(Account, CurrentUser.PupilId, exam.Id, rows, callback)
        );

    /// <summary>The message about an exam that the pupil can neither take nor review now: not started yet, missed, or handed in.</summary>
    static string StatusMessageOf(PupilExamRow exam)
    {
        // The order of these checks matters: a mark is only mentioned once the exam is known to be
        // taken and its results visible.
        if (exam.State == ExamState.Ahead)
            return Terms.Get("ExamNotYet") + (exam.Description == "" ? "" : "\n" + exam.Description);
        if (!exam.WasTaken)
            return "AttemptTimeEndError";
        if (!exam.Visibility.ShowsResults)
            return ExamTexts.LaterMarkTermOf(exam.Visibility.ResultVisibility);
        var mark = $"{Terms.Get("ExamYourMark")}: {MarkFractionOf(exam)}";
        return exam.WillShowAnswers ? $"{mark}\n{Terms.Get("ExamAnswersWait")}" : mark;
    }

    /// <summary>
    /// The message about an unfinished attempt on another computer. After the exam's end, the message says until when the attempt can still be handed
    /// in there.
    /// </summary>
    static string UnfinishedMessageOf(PupilExamRow exam) =>
        exam.State == ExamState.Running
            ? "AttemptUnfinished"
            : Terms.Format("ExamWaitsElsewhere", ServerClock.FormatTime(ClosingTimeOf(exam) + ExamRefusals.GracePeriod));

    /// <summary>When the exam ends, by this computer's clock; null if it has no fixed end.</summary>
    static DateTime? ClosingTimeOf(PupilExamRow exam) => exam.HasOpenEnd ? null : ServerClock.ToLocal(exam.EndTime);

    void StartExam(PupilExamRow exam)
    {
        // A local function, so that the closing time is converted only when the exam really opens,
        // which may be after the popup below.
        void OpenExam() => ExerciseSceneMode.Open(new Exam(exam.Id, ClosingTimeOf(exam)), Screens.ExamsOfPupil);
        // Searches the attempts of all exams in the list, not just this one. If there is one, the
        // popup gets OpenExam to go on with the exam that was clicked.
        if (UnfinishedExamStore.LoadFirstToClose(replyRows.ConvertAll(row => new PupilExamRow(row))) is { } unfinishedAttempt)
            Popup.Show(CompleteExamPopup.Make(unfinishedAttempt, Screens.ExamsOfPupil, startOtherExam: OpenExam));
        else
            OpenExam();
    }
}
