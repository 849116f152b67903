namespace Vantoq.App;

/// <summary>
/// An exam on the exercise scene. All questions are generated at the start. The pupil can go back and forth between them, and sees no marking.
/// Answers and remaining time are saved on this computer, so that the exam can continue after the program was closed.
/// </summary>
public sealed partial class Exam : ExerciseSceneMode
{
    const double AnswerCheckIntervalSeconds = 1,
        SaveIntervalSeconds = 10,
        ServerCheckIntervalSeconds = 30;
    static AS_AccountInfo Account => CurrentUser.Account;

    readonly string examId;
    readonly DateTime? closingTime;
    readonly Action<ReplyRows, Action<string>> requestQuestions;
    readonly ExerciseProgress emptyProgress = new();
    ExamInfo? settings;
    ExamAttempt? attempt;
    List<AskedQuestionRow> receivedQuestions = [];
    ExamHeader header = null!;
    readonly HashSet<int> unreadablePositions = [];
    readonly HashSet<string> askedFingerprints = [];
    Task saveTask = Task.CompletedTask;
    double secondsSinceAnswerCheck,
        secondsSinceSave,
        secondsSinceServerCheck;
    int failedSaveCount;

    /// <summary>Whether the questions are there, and the exam is neither handed in nor closed.</summary>
    bool isInProgress;

    /// <summary>Creates a new attempt of a pupil.</summary>
    /// <param name="closingTime">When the exam ends, by this computer's clock; null if it has no fixed end.</param>
    public Exam(string examId, DateTime? closingTime)
    {
        (this.examId, this.closingTime) = (examId, closingTime);
        requestQuestions = (rows, callback) => ExamController.TryGetQusForExam(Account, examId, rows, callback);
    }

    /// <summary>Continues a pupil's interrupted attempt.</summary>
    public Exam(ExamAttempt unfinishedAttempt)
        : this(unfinishedAttempt.ExamId, unfinishedAttempt.ClosingTime) =>
        (attempt, settings) = (unfinishedAttempt, unfinishedAttempt.Settings);

    /// <summary>Creates a trial for the exam's author: it isn't counted as an attempt, and its answers are neither saved nor sent.</summary>
    public Exam(ExamInfo settings, Action<ReplyRows, Action<string>> requestQuestions) =>
        (examId, this.settings, this.requestQuestions) = ("", settings, requestQuestions);

    /// <summary>Whether a continued exam opens with its summary page, from which the pupil can hand it in.</summary>
    public bool BeginsWithSummary { get; init; }
    public bool IsTrial => examId == "";
    public override ExerciseProgress Progress => attempt ?? emptyProgress;
    public override string DefaultReturnScene => Screens.ExamsOfPupil;
    public override bool PreventsClosing => isInProgress && !IsTrial;
    public override (string Title, string Text, string Stay) QuitPrompt =>
        IsTrial
            ? ("QuitTitle", "ExamTrialLeave", "ExamGoOn")
            : ("ExamCloseTitle", IsStoredOnDisk ? "ExamCloseText" : "ExamNotKept", "ExamGoOn");

    /// <summary>
    /// Whether the exam already contains a question with this fingerprint, which looks the same to pupils. Also remembers the fingerprint.
    /// </summary>
    public override bool HasAsked(string fingerprint) => !askedFingerprints.Add(fingerprint);

    public override string StaffNoteOn(int questionId) =>
        receivedQuestions.Find(row => row.QuestionId == questionId) is { } row ? Terms.Get($"Mastery_{row.Difficulty}") : "";

    bool IsStoredOnDisk => attempt == null || UnfinishedExamStore.IsOnDisk(attempt);

    public override void Begin()
    {
        QuestionScreen.nextButt.Active = false;
        header = new ExamHeader(QuestionScreen, IsTrial, ToggleFlag, OpenQuestions);
        if (IsTrial)
        {
            QuestionScreen.Owner.Attach(new UnsavedDraftCheck());
            ShowInfoPage(LoadQuestions);
        }
        else
            LessonDownload.DownloadBeforeOpening(
                QuestionScreen.CanvasForLoading,
                (rows, callback) => ExamController.TryToGetExamLessonsData(Account, examId, rows, callback),
                firstColumn: 0,
                () =>
                {
                    if (attempt != null)
                        ContinueUnfinished();
                    else
                        LoadSettings(() => ShowInfoPage(CheckAndStart));
                }
            );
    }

    void LoadSettings(Action onLoaded) =>
        QuestionScreen.CanvasForLoading.FetchRows(
            (rows, callback) => ExamController.TryGetExamSettingForAttempt(Account, examId, rows, callback),
            rows =>
            {
                if (rows is not [var row, ..])
                {
                    QuestionScreen.ShowNoQuestions();
                    return;
                }
                settings = new(row);
                onLoaded();
            },
            QuestionScreen.Leave
        );

    void ContinueUnfinished()
    {
        // the server's times, which are newer than the stored ones: the author may have given more time
        var (closingTime, minutes) = (attempt!.ClosingTime, attempt.Settings.ExamTime);
        // restores the time that remained when the exam was last saved: waiting in the popup that offers to continue the exam costs the pupil no time
        attempt = UnfinishedExamStore.Reload(attempt) ?? attempt;
        attempt.ClosingTime = closingTime;
        attempt.ExtendTo(minutes);
        saveTask = UnfinishedExamStore.Save(attempt); // another computer with the same attempt notices the changed file, and closes the exam there
        QuestionScreen.initQuestions(true, attempt.Slots.Select(slot => NumberText.Format(slot.AnswerDraft.AnsweredQuestion.QuestionId)));
        for (int position = 1; position <= attempt.QuestionCount; position++)
            RestoreAnswer(position);
        ShowProgressAndStartClock();
        if (attempt.IsSent)
        {
            QuestionScreen.ClearScreen();
            HandInAutomatically();
            return;
        }
        if (BeginsWithSummary)
            attempt.GoTo(attempt.QuestionCount);
        ShowCurrentSlot();
        if (BeginsWithSummary && attempt.RemainingTime > TimeSpan.Zero)
            OpenSummary();
    }

    // ---- starting the exam

    void ShowInfoPage(Action onStart) => Popup.Show(ExamPages.CreateInfoPage(settings!, closingTime, onStart, QuestionScreen.Leave));

    /// <summary>
    /// Asks the server whether the pupil may begin, and registers the attempt. The exam's settings are loaded again afterwards, because the author
    /// could still change them until then.
    /// </summary>
    void CheckAndStart()
    {
        QuestionScreen.CanvasForLoading.FetchRows(
            (checks, callback) => ExamController.TryGetAttemptExamCheck(Account, CurrentUser.PupilId, examId, checks, callback),
            checks =>
            {
                if (FailedCheckTerm(checks) is { } reasonTerm)
                    Popup.Show(Widgets.MessagePopup("CannotAttempTheExam", reasonTerm, Widgets.Illustration("lock"), QuestionScreen.Leave));
                else if (checks[0].Contains(ExamRefusals.DiscardsAnswers))
                    Popup.Show(CompleteExamPopup.MakeForOtherComputer(RegisterAttempt, QuestionScreen.Leave));
                else
                    RegisterAttempt();
            },
            QuestionScreen.Leave
        );

        void RegisterAttempt() =>
            QuestionScreen.CanvasForLoading.Send(
                callback => ExamController.TryAddExamAttempt(Account, examId, CurrentUser.PupilId, callback),
                RegisterStart,
                QuestionScreen.Leave
            );
        void RegisterStart() =>
            QuestionScreen.CanvasForLoading.Send(
                callback => ExamController.TryUpdateIsStarted(Account, examId, callback),
                () => LoadSettings(LoadQuestions),
                QuestionScreen.Leave
            );
    }

    static string? FailedCheckTerm(ReplyRows checks)
    {
        if (checks is [var firstRow, ..] && firstRow.Contains(ExamRefusals.AttemptUnfinished))
            return "AttemptUnfinished";
        // the first four fields of the row are the results of these checks; "0" means that the check failed
        string[] reasonTerms = ["AttemptCountError", "AttemptTimeStartError", "AttemptTimeEndError", "AttemptClassesError"];
        return checks is [var row, ..] ? reasonTerms.Zip(row).FirstOrDefault(check => check.Second == "0").First : reasonTerms[^1];
    }

    /// <summary>
    /// Loads the questions and shows the first one. If the pupil cancels, the info page opens again, from which loading can be repeated.
    /// </summary>
    void LoadQuestions() =>
        QuestionScreen.CanvasForLoading.FetchRows(
            requestQuestions,
            rows =>
            {
                receivedQuestions = rows.ConvertAll(row => new AskedQuestionRow(row));
                var slots = new ExamGenerator(QuestionScreen, settings!, ReportFailure).GenerateQuestions(receivedQuestions);
                QuestionScreen.ClearScreen();
                if (slots.Count == 0)
                {
                    QuestionScreen.ShowNoQuestions();
                    return;
                }
                // an end that has passed must be outdated: the server has just sent the questions, which it does only while the exam is running;
                // UpdateFromServer loads the new end
                var validClosingTime = closingTime > Clock.Now ? closingTime : null;
                attempt = new(examId, settings!, slots, validClosingTime)
                {
                    AttemptId = receivedQuestions[0].AttemptId,
                    EncryptionKey = receivedQuestions[0].AttemptKey,
                };
                ShowProgressAndStartClock();
                ShowCurrentSlot();
                if (!IsTrial)
                    saveTask = UnfinishedExamStore.Save(attempt);
            },
            () => ShowInfoPage(LoadQuestions)
        );

    // ---- question by question

    public override void OnMainButton() => MoveTo(attempt!.Position + 1);

    public override void OnBackButton() => MoveTo(attempt!.Position - 1);

    void MoveTo(int position)
    {
        ReadAnswer();
        if (position > attempt!.QuestionCount)
        {
            SaveAttempt();
            if (isInProgress)
                OpenSummary();
            return;
        }
        attempt.GoTo(position);
        ShowCurrentSlot();
        SaveAttempt();
    }

    public override void SaveAnswer()
    {
        if (!isInProgress)
            return;
        ReadAnswer();
        SaveAttempt();
    }

    void ReadAnswer()
    {
        if (attempt!.IsSent || QuestionScreen.currentQuestion is not { } question)
            return;
        attempt.CurrentSlot.ToolStates = [.. FigureTools.Select(tool => tool.State)];
        try
        {
            attempt.CurrentSlot.AnswerDraft = QuestionScreen.ReadAnswer();
        }
        catch (Exception e)
        {
            if (unreadablePositions.Add(attempt!.Position))
                ReportFailure(e, QuestionScreen.value, question.getState());
        }
        UpdateProgressColour(attempt!.Position);
    }

    void SaveAttempt()
    {
        if (IsTrial || attempt == null)
            return;
        if (UnfinishedExamStore.IsTakenOver(attempt))
            CloseForOtherComputer();
        else
            saveTask = UnfinishedExamStore.Save(attempt);
    }

    /// <summary>
    /// Closes the exam because the pupil continues it on another computer. This computer would otherwise hand in outdated answers at the end.
    /// </summary>
    void CloseForOtherComputer()
    {
        (isInProgress, QuestionScreen.enableUpdate) = (false, false);
        foreach (var popup in QuestionScreen.Owner.Stage!.Root.FindAll<Popup>())
            popup.Close();
        Popup.Show(Widgets.MessagePopup("ExamElsewhere", "ExamElsewhereText", Widgets.Illustration("pencil"), QuestionScreen.Leave));
    }

    /// <summary>
    /// Marks a restored answer again: right answers aren't stored, so the question is built on the screen for a moment and given the pupil's answer.
    /// </summary>
    void RestoreAnswer(int position)
    {
        var slot = attempt!.Slots[position - 1];
        try
        {
            QuestionScreen.ClearScreen();
            ShowSlot(slot, position);
            slot.AnswerDraft = QuestionScreen.ReadAnswer();
        }
        catch (Exception e)
        {
            ReportFailure(e, slot.AnswerDraft.AnsweredQuestion.QuestionId, slot.AnswerDraft.AnsweredQuestion.Variant);
        }
    }

    void ShowSlot(ExamQuestionSlot slot, int position)
    {
        var question = slot.AnswerDraft.AnsweredQuestion;
        RandomSource.RunWithSeed(attempt!.ChoiceOrderSeed(position, CurrentUser.PupilId), () =>
        {
            QuestionScreen.showQus(question.QuestionId, question.Variant, question.AnswerMethod, question.DrawnValueList);
            QuestionScreen.currentAnswer!.ShuffleChoices();
            return slot;
        });
        if (slot.AnswerDraft.Text != "")
            QuestionScreen.currentAnswer!.setStudentAnswer(slot.AnswerDraft.Text);
        foreach (var (tool, state) in FigureTools.Zip(slot.ToolStates))
            tool.State = state;
    }

    IEnumerable<IFigureTool> FigureTools => QuestionScreen.textQuestion!.FindAll<IFigureTool>();

    void ShowCurrentSlot()
    {
        QuestionScreen.ClearScreen();
        var slot = attempt!.CurrentSlot;
        (QuestionScreen.backButton.Active, QuestionScreen.nextButt.Active, QuestionScreen.nextButt.Interactable) = (
            attempt.Position > 1,
            true,
            true
        );
        QuestionScreen.NextButtonTerm = attempt.Position == attempt.QuestionCount ? "ExamToSummary" : "NextQuestion";
        QuestionScreen.ShowProgress();
        header.ShowSlot(slot);
        try
        {
            ShowSlot(slot, attempt.Position);
            if (QuestionScreen.HasNumberInWords)
                // an answer with a number in words counts as unanswered, and this message tells the pupil why
                QuestionScreen.correctUI.ShowMessage(TextLocaliser.Translate("ExamWriteDigits"));
            if (slot.AnswerDraft.Text != "")
                QuestionScreen.FocusAnswerBox();
            else
                QuestionScreen.FocusFirstAnswer();
        }
        catch (Exception e)
        {
            // the question can't be shown, but the answer that the pupil gave earlier stays in the exam
            ReportFailure(e, slot.AnswerDraft.AnsweredQuestion.QuestionId, slot.AnswerDraft.AnsweredQuestion.Variant);
            QuestionScreen.ClearScreen();
            QuestionScreen.backButton.Active = attempt.Position > 1;
            QuestionScreen.correctUI.ShowMessage(TextLocaliser.Translate("CannotShowQuestion"));
        }
    }

    void ToggleFlag()
    {
        if (attempt == null)
            return;
        attempt.CurrentSlot.IsFlagged = !attempt.CurrentSlot.IsFlagged;
        header.ShowSlot(attempt.CurrentSlot);
        UpdateProgressColour(attempt.Position);
        SaveAttempt();
        QuestionScreen.FocusAnswerBox();
    }

    void UpdateProgressColour(int position)
    {
        var slot = attempt!.Slots[position - 1];
        QuestionScreen.progressBar.SetColour(
            position - 1,
            slot.IsFlagged ? Colours.Orange
                : slot.AnswerDraft.IsComplete ? Colours.Blue
                : ExerciseProgressBar.UnansweredColour
        );
    }

    // ---- the clock

    void ShowProgressAndStartClock()
    {
        ExamPages.ResetFilter();
        QuestionScreen.progressBar.Reset(attempt!.QuestionCount);
        for (int position = 1; position <= attempt.QuestionCount; position++)
            UpdateProgressColour(position);
        (QuestionScreen.enableUpdate, isInProgress, secondsSinceServerCheck) = (true, true, ServerCheckIntervalSeconds);
    }

    public override void AddTime(double seconds)
    {
        base.AddTime(seconds);
        if (attempt == null)
            return;
        (secondsSinceAnswerCheck, secondsSinceSave) = (secondsSinceAnswerCheck + seconds, secondsSinceSave + seconds);
        if (secondsSinceAnswerCheck >= AnswerCheckIntervalSeconds && isInProgress && saveTask.IsCompleted)
            SaveIfChanged();
        if (!IsTrial && (secondsSinceServerCheck += seconds) >= ServerCheckIntervalSeconds)
        {
            secondsSinceServerCheck = 0;
            UpdateFromServer();
        }
        switch (attempt.NextAlert())
        {
            case ExamAlert.NearEnd:
                ShowTimeMessage("TimeRemmeningText", RemainingMinutesText);
                break;
            case ExamAlert.ExtraTime:
                ShowTimeMessage("ExamTimeEndWithTimeForRev", RemainingMinutesText);
                break;
            case ExamAlert.TimeUp:
                HandInAutomatically();
                break;
        }
    }

    /// <summary>
    /// Called once a second. Saves the exam if the answer has changed and, to store the remaining time, also every ten seconds.
    /// </summary>
    void SaveIfChanged()
    {
        secondsSinceAnswerCheck = 0;
        var previousText = attempt!.CurrentSlot.AnswerDraft.Text;
        ReadAnswer();
        if (secondsSinceSave >= SaveIntervalSeconds)
        {
            secondsSinceSave = 0;
            WarnIfNotStored();
        }
        else if (attempt.CurrentSlot.AnswerDraft.Text == previousText)
            return;
        SaveAttempt();
    }

    /// <summary>
    /// Warns the pupil when saving has failed twice in a row, for example because the disk is full. A single failure is ignored: another program may
    /// have locked the file for a moment.
    /// </summary>
    void WarnIfNotStored()
    {
        failedSaveCount = IsStoredOnDisk ? 0 : failedSaveCount + 1;
        if (failedSaveCount == 2)
            Popup.Show(Widgets.MessagePopup("Troubles", "ExamNotKept", Widgets.Illustration("bell", 180), QuestionScreen.FocusAnswerBox));
    }

    /// <summary>Shows a popup about the remaining time. When the pupil closes it, the answer box gets the focus back.</summary>
    static void ShowTimeMessage(string term, Func<string> getTimeText) =>
        Popup.Show(ExamPages.CreateTimeMessage(term, getTimeText, QuestionScreen.FocusAnswerBox));

    string RemainingMinutesText() => CountableText.Format("CountMinutes", (int)Math.Ceiling(attempt!.RemainingTime.TotalMinutes));

    /// <summary>Asks the server for the exam's current end: the author may have ended it early, or given more time.</summary>
    void UpdateFromServer(Action? onUpdated = null) =>
        UnfinishedExamStore.RequestExams(exams =>
        {
            var exam = exams?.FirstOrDefault(exam => exam.Id == examId);
            // when the reply arrives, the exam may already be handed in, or the screen may show another exercise
            var isStillOpen = isInProgress && QuestionScreen.exercise == this && (onUpdated != null || QuestionScreen.enableUpdate);
            if (isStillOpen && exam is { AttemptKey: not "" } && exam.AttemptKey != attempt!.EncryptionKey)
            {
                CloseForOtherComputer();
                return;
            }
            if (exams != null)
                attempt!.UpdateFrom(exam);
            onUpdated?.Invoke();
        });
}
