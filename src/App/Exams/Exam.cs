namespace Vantoq.App;

/// <summary>
/// An exam on the exercise scene. All questions are drawn before the first is shown; the pupil goes back and forth between them, and nothing is
/// marked on the screen. Whatever was answered, and the time that is left, outlive the program.
/// </summary>
public sealed partial class Exam : ExerciseSceneMode
{
    const double LookingInterval = 1,
        SavingInterval = 10,
        AskingInterval = 30;
    static AS_AccountInfo Account => SignedIn.Account;

    readonly string id;
    readonly DateTime? closes;
    readonly Action<ReplyRows, Action<string>> ask;
    readonly ExerciseRun notYet = new();
    ExamInfo? info;
    ExamRun? run;
    List<AskedRow> handedOut = [];
    ExamHeader header = null!;
    readonly HashSet<int> unreadable = [];
    readonly HashSet<string> fingerprints = [];
    Task saving = Task.CompletedTask;
    double sinceLooked,
        sinceSaved,
        sinceAsked;
    int savesFailed;

    /// <summary>It has questions, and isn't handed in.</summary>
    bool isOpen;

    /// <summary>A pupil begins an exam.</summary>
    /// <param name="closes">When it ends, by this computer's clock.</param>
    public Exam(string id, DateTime? closes)
    {
        (this.id, this.closes) = (id, closes);
        ask = (rows, callback) => ExamController.TryGetQusForExam(Account, id, rows, callback);
    }

    /// <summary>A pupil goes on with an exam that was cut off.</summary>
    public Exam(ExamRun unfinished)
        : this(unfinished.Exam, unfinished.Closes) => (run, info) = (unfinished, unfinished.Info);

    /// <summary>Its author tries it out: no attempt is counted, nothing is kept or sent.</summary>
    public Exam(ExamInfo info, Action<ReplyRows, Action<string>> ask) => (id, this.info, this.ask) = ("", info, ask);

    /// <summary>Opens the exam with the answers that are there, ready to be handed in.</summary>
    public bool BeginsWithSummary { get; init; }
    public bool IsTrial => id == "";
    public override ExerciseRun Run => run ?? notYet;
    public override string Home => Screens.ExamsOfPupil;
    public override bool PreventsClosing => isOpen && !IsTrial;
    public override (string Title, string Text, string Stay) Leaving =>
        IsTrial
            ? ("QuitTitle", "ExamTrialLeave", "ExamGoOn")
            : ("ExamCloseTitle", StaysOnComputer ? "ExamCloseText" : "ExamNotKept", "ExamGoOn");

    /// <summary>Whether the exam has such a question already. Lessons with few questions would repeat them.</summary>
    public override bool HasAsked(string fingerprint) => !fingerprints.Add(fingerprint);

    public override string NoteOn(int number) =>
        handedOut.Find(row => row.Question == number) is { } row ? Terms.Get($"Mastery_{row.Level}") : "";

    bool StaysOnComputer => run == null || UnfinishedExam.IsOnDisk(run);

    public override void Begin()
    {
        Main.nextButt.Active = false;
        header = new ExamHeader(Main, IsTrial, ToggleFlag, OpenQuestions);
        if (IsTrial)
        {
            Main.Object.Attach(new TriedDraft());
            ShowInfo(AskQuestions);
        }
        else
            LessonDownload.Before(
                Main.CanvasForLoading,
                (rows, callback) => ExamController.TryToGetExamLessonsData(Account, id, rows, callback),
                from: 0,
                () =>
                {
                    if (run != null)
                        GoOnWithUnfinished();
                    else
                        AskForInfo(() => ShowInfo(Start));
                }
            );
    }

    void AskForInfo(Action then) =>
        Main.CanvasForLoading.Ask(
            (rows, callback) => ExamController.TryGetExamSettingForAttempt(Account, id, rows, callback),
            rows =>
            {
                if (rows is not [var row, ..])
                {
                    Main.ShowThatNothingIsLeft();
                    return;
                }
                info = new(row);
                then();
            },
            Main.Leave
        );

    void GoOnWithUnfinished()
    {
        var (closes, minutes) = (run!.Closes, run.Info.ExamTime); // newer than what is stored: the author may have given more time since
        run = UnfinishedExam.Reload(run) ?? run; // its clock stood still while the pupil was asked whether to go on
        run.Closes = closes;
        run.Lengthen(minutes);
        saving = UnfinishedExam.Save(run); // so another computer with the same exam open stops
        Main.initQuestions(true, run.Slots.Select(slot => NumberText.Of(slot.Kept.Result.Number)));
        for (int position = 1; position <= run.Count; position++)
            MarkAgain(position);
        StartClock();
        if (run.IsSent)
        {
            Main.ClearScreen();
            HandInByItself();
            return;
        }
        if (BeginsWithSummary)
            run.GoTo(run.Count);
        Show();
        if (BeginsWithSummary && run.Left > TimeSpan.Zero)
            OpenSummary();
    }

    // ---- the way in

    void ShowInfo(Action start) => Popup.Show(ExamPages.Info(info!, closes, start, Main.Leave));

    /// <summary>
    /// The server checks whether the pupil may begin, and notes the attempt. From then on the author can't change the exam, so its settings are read
    /// again before the questions are asked for.
    /// </summary>
    void Start()
    {
        Main.CanvasForLoading.Ask(
            (checks, callback) => ExamController.TryGetAttemptExamCheck(Account, SignedIn.PupilId, id, checks, callback),
            checks =>
            {
                if (FailedCheck(checks) is { } reason)
                    Popup.Show(Parts.Message("CannotAttempTheExam", reason, Parts.Illustration("lock"), Main.Leave));
                else if (checks[0].Contains(ExamRefusals.GivesUp))
                    Popup.Show(CompleteExamPopup.Elsewhere(NoteAttempt, Main.Leave));
                else
                    NoteAttempt();
            },
            Main.Leave
        );

        void NoteAttempt() =>
            Main.CanvasForLoading.Send(
                callback => ExamController.TryAddExamAttempt(Account, id, SignedIn.PupilId, callback),
                NoteStart,
                Main.Leave
            );
        void NoteStart() =>
            Main.CanvasForLoading.Send(
                callback => ExamController.TryUpdateIsStarted(Account, id, callback),
                () => AskForInfo(AskQuestions),
                Main.Leave
            );
    }

    static string? FailedCheck(ReplyRows checks)
    {
        if (checks is [var found, ..] && found.Contains(ExamRefusals.Unfinished))
            return "AttemptUnfinished";
        string[] reasons = ["AttemptCountError", "AttemptTimeStartError", "AttemptTimeEndError", "AttemptClassesError"];
        return checks is [var row, ..] ? reasons.Zip(row).FirstOrDefault(check => check.Second == "0").First : reasons[^1];
    }

    /// <summary>Asks for the questions. A pupil who cancels is back on the first page, from where the same attempt's questions are asked for again.</summary>
    void AskQuestions() =>
        Main.CanvasForLoading.Ask(
            ask,
            rows =>
            {
                handedOut = rows.ConvertAll(row => new AskedRow(row));
                var slots = new ExamGenerator(Main, info!, Report).Draw(handedOut);
                Main.ClearScreen();
                if (slots.Count == 0)
                {
                    Main.ShowThatNothingIsLeft();
                    return;
                }
                // the server sends questions only while the exam runs, so an end that has passed is outdated; the next request brings the new one
                var end = closes > Clock.Now ? closes : null;
                run = new(id, info!, slots, end) { Attempt = handedOut[0].Attempt, Key = handedOut[0].Key };
                StartClock();
                Show();
                if (!IsTrial)
                    saving = UnfinishedExam.Save(run);
            },
            () => ShowInfo(AskQuestions)
        );

    // ---- question by question

    public override void GoOn() => Move(run!.Position + 1);

    public override void GoBack() => Move(run!.Position - 1);

    void Move(int position)
    {
        TakeAnswer();
        if (position > run!.Count)
        {
            Save();
            if (isOpen)
                OpenSummary();
            return;
        }
        run.GoTo(position);
        Show();
        Save();
    }

    public override void Keep()
    {
        if (!isOpen)
            return;
        TakeAnswer();
        Save();
    }

    void TakeAnswer()
    {
        if (run!.IsSent || Main.currentQuestion is not { } question)
            return;
        run.Slot.ToolStates = [.. Tools.Select(tool => tool.State)];
        try
        {
            run.Slot.Kept = Main.ReadAnswer();
        }
        catch (Exception e)
        {
            if (unreadable.Add(run!.Position))
                Report(e, Main.value, question.getState());
        }
        ShowState(run!.Position);
    }

    void Save()
    {
        if (IsTrial || run == null)
            return;
        if (UnfinishedExam.GoesOnElsewhere(run))
            StandBack();
        else
            saving = UnfinishedExam.Save(run);
    }

    /// <summary>Closes the exam, as the pupil goes on with it at another computer. Otherwise this one would hand in older answers when the time is over.</summary>
    void StandBack()
    {
        (isOpen, Main.enableUpdate) = (false, false);
        foreach (var open in Main.Object.Stage!.Root.All<Popup>())
            open.Close();
        Popup.Show(Parts.Message("ExamElsewhere", "ExamElsewhereText", Parts.Illustration("pencil"), Main.Leave));
    }

    /// <summary>Marks a restored answer. Right answers aren't stored, so the question is shown for a moment and gets the pupil's answer again.</summary>
    void MarkAgain(int position)
    {
        var slot = run!.Slots[position - 1];
        try
        {
            Main.ClearScreen();
            Bring(slot, position);
            slot.Kept = Main.ReadAnswer();
        }
        catch (Exception e)
        {
            Report(e, slot.Kept.Result.Number, slot.Kept.Result.State);
        }
    }

    void Bring(ExamSlot slot, int position)
    {
        var asked = slot.Kept.Result;
        Chance.WithSeed(run!.OrderOfChoices(position, SignedIn.PupilId), () =>
        {
            Main.showQus(asked.Number, asked.State, asked.Method, asked.Drawn);
            Main.currentAnswer!.Mix();
            return slot;
        });
        if (slot.Kept.Text != "")
            Main.currentAnswer!.setStudentAnswer(slot.Kept.Text);
        foreach (var (tool, state) in Tools.Zip(slot.ToolStates))
            tool.State = state;
    }

    IEnumerable<IFigureTool> Tools => Main.textQuestion!.All<IFigureTool>();

    void Show()
    {
        Main.ClearScreen();
        var slot = run!.Slot;
        (Main.backButton.Active, Main.nextButt.Active, Main.nextButt.Interactable) = (run.Position > 1, true, true);
        Main.NextTerm = run.Position == run.Count ? "ExamToSummary" : "NextQuestion";
        Main.ShowPlace();
        header.Show(slot);
        try
        {
            Bring(slot, run.Position);
            if (Main.HasWords)
                Main.correctUI.Say(Localised.Words("ExamWriteDigits")); // the list of questions shows it as unanswered, and this says why
            if (slot.Kept.Text != "")
                Main.FocusBox();
            else
                Main.BeginAnswering();
        }
        catch (Exception e)
        {
            // the answer that was given stays in the exam
            Report(e, slot.Kept.Result.Number, slot.Kept.Result.State);
            Main.ClearScreen();
            Main.backButton.Active = run.Position > 1;
            Main.correctUI.Say(Localised.Words("CannotShowQuestion"));
        }
    }

    void ToggleFlag()
    {
        if (run == null)
            return;
        run.Slot.IsFlagged = !run.Slot.IsFlagged;
        header.Show(run.Slot);
        ShowState(run.Position);
        Save();
        Main.FocusBox();
    }

    void ShowState(int position)
    {
        var slot = run!.Slots[position - 1];
        Main.progress.Colour(
            position - 1,
            slot.IsFlagged ? Colours.Orange
                : slot.Kept.IsComplete ? Colours.Blue
                : PracticeProgress.Open
        );
    }

    // ---- the clock

    void StartClock()
    {
        ExamPages.ForgetFilter();
        Main.progress.Begin(run!.Count);
        for (int position = 1; position <= run.Count; position++)
            ShowState(position);
        (Main.enableUpdate, isOpen, sinceAsked) = (true, true, AskingInterval);
    }

    public override void Pass(double seconds)
    {
        base.Pass(seconds);
        if (run == null)
            return;
        (sinceLooked, sinceSaved) = (sinceLooked + seconds, sinceSaved + seconds);
        if (sinceLooked >= LookingInterval && isOpen && saving.IsCompleted)
            KeepWhatIsNew();
        if (!IsTrial && (sinceAsked += seconds) >= AskingInterval)
        {
            sinceAsked = 0;
            AskHowItStands();
        }
        switch (run.NextAlert())
        {
            case ExamAlert.NearEnd:
                Say("TimeRemmeningText", MinutesLeft);
                break;
            case ExamAlert.ExtraTime:
                Say("ExamTimeEndWithTimeForRev", MinutesLeft);
                break;
            case ExamAlert.TimeUp:
                HandInByItself();
                break;
        }
    }

    /// <summary>Saves a changed answer at once, and the time that is left every few seconds. It isn't called while a slow disk is still saving.</summary>
    void KeepWhatIsNew()
    {
        sinceLooked = 0;
        var before = run!.Slot.Kept.Text;
        TakeAnswer();
        if (sinceSaved >= SavingInterval)
        {
            sinceSaved = 0;
            TellWhetherKept();
        }
        else if (run.Slot.Kept.Text == before)
            return;
        Save();
    }

    /// <summary>
    /// Warns when saving has failed twice in a row, while there is still time to free space on the disk. One failure means little: another program may
    /// hold the file for a moment.
    /// </summary>
    void TellWhetherKept()
    {
        savesFailed = StaysOnComputer ? 0 : savesFailed + 1;
        if (savesFailed == 2)
            Popup.Show(Parts.Message("Troubles", "ExamNotKept", Parts.Illustration("bell", 180), Main.FocusBox));
    }

    /// <summary>Shows a message about the time. Afterwards the caret is back in the answer.</summary>
    static void Say(string term, Func<string> time) => Popup.Show(ExamPages.Time(term, time, Main.FocusBox));

    string MinutesLeft() => CountableText.Of("CountMinutes", (int)Math.Ceiling(run!.Left.TotalMinutes));

    /// <summary>Asks the server when the exam ends now: the author may have ended it early, or given more time.</summary>
    void AskHowItStands(Action? then = null) =>
        UnfinishedExam.AskForExams(exams =>
        {
            var exam = exams?.FirstOrDefault(exam => exam.Id == id);
            // the reply can come while the exam is being handed in, or when something else is on the screen
            var isAtWork = isOpen && Main.exercise == this && (then != null || Main.enableUpdate);
            if (isAtWork && exam is { Key: not "" } && exam.Key != run!.Key)
            {
                StandBack();
                return;
            }
            if (exams != null)
                run!.Take(exam);
            then?.Invoke();
        });
}
