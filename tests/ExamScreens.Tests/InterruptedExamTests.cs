using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>
/// Pupils keep their answers if a window is closed, a program is killed, a disk is full, a computer is changed or a server's reply is lost.
/// </summary>
public sealed class InterruptedExamTests : ExamScreenTest
{
    /// <summary>The answer is also kept if the window closes without asking, as when the computer shuts down.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_window_asks_before_it_closes_and_keeps_the_answer_on_the_screen(bool isArabic)
    {
        SetLanguage(isArabic, "close");
        BeginExamWithTypedAnswer(isArabic);
        window.Type("12");
        var isClosed = false;
        Assert.True(TheMain.AskBeforeClosing(stage, () => isClosed = true));
        CheckScreen("asked");
        ClickAndWait("QuitYes");
        Assert.True(isClosed);
        TheMain.SaveUnfinishedWork(stage);

        Main.enableUpdate = false;
        EncryptedStore.ClearMemory();
        ResumeExam();
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>
    /// The computer loses power. As long as nobody types, the program writes only the remaining time to the disk, every ten seconds.
    /// </summary>
    [AvaloniaFact]
    public void A_typed_answer_is_on_the_disk_within_two_seconds()
    {
        BeginExamWithTypedAnswer(isArabic: true);
        window.Type("12");
        RunAndWaitForWrites(2);
        var savedExamPath = Path.Combine(Settings.DataFolder, "kept", $"exam-{CurrentUser.PupilId}-{Attempt.ExamId}");
        HashSet<string> fileVersions = [];
        for (int second = 0; second < 20; second++)
        {
            fileVersions.Add(Convert.ToHexString(File.ReadAllBytes(savedExamPath)));
            RunAndWaitForWrites(1);
        }
        Assert.InRange(fileVersions.Count, 2, 3);

        window.Type("3");
        RunAndWaitForWrites(2);
        Main.enableUpdate = false;
        EncryptedStore.ClearMemory();
        ResumeExam();
        Assert.Equal("123", Main.currentAnswer!.getStudentAnswer());

        // a simulated second can be shorter than writing to the disk takes, so each second waits until everything is written
        void RunAndWaitForWrites(int seconds)
        {
            for (; seconds > 0; seconds--)
            {
                window.RunFor(1);
                EncryptedStore.WaitForWrites();
            }
        }
    }

    /// <summary>While the disk is full, closing the program would lose the answers. Warned pupils can ask somebody to make room.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_are_warned_as_long_as_their_answers_cannot_be_stored(bool isArabic)
    {
        SetLanguage(isArabic, "full");
        BeginExamWithTypedAnswer(isArabic);
        TestWindow.AllowErrors(e => e is IOException);
        string savedExamFolder = Path.Combine(Settings.DataFolder, "kept"),
            movedFolder = savedExamFolder + "-elsewhere";
        Directory.Move(savedExamFolder, movedFolder);
        File.WriteAllText(savedExamFolder, "in the way of the folder");
        window.WaitUntil(() => stage.Find("Ok") != null);
        CheckScreen("told");
        ClickAndWait("Ok");
        Assert.Equal("ExamNotKept", WarningWhenClosing());

        EncryptedStore.WaitForWrites();
        File.Delete(savedExamFolder);
        Directory.Move(movedFolder, savedExamFolder);
        window.RunFor(11);
        Assert.Equal("ExamCloseText", WarningWhenClosing());
    }

    /// <summary>
    /// The pupil has moved to another computer with the same data folder. The first computer has other answers, and its time ends first.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_exam_that_was_continued_at_another_computer_is_handed_in_only_there(bool isArabic)
    {
        SetLanguage(isArabic, "twice");
        var elapsed = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + elapsed);
        RemoveExtraTime();
        BeginExamWithTypedAnswer(isArabic);
        window.Type("12");
        TheMain.SaveUnfinishedWork(stage);
        var savedExamPath = Path.Combine(Settings.DataFolder, "kept", $"exam-{CurrentUser.PupilId}-{Attempt.ExamId}");
        var otherComputersFile = File.ReadAllBytes(savedExamPath);
        EncryptedStore.ClearMemory(); // without its memory, the program takes the file for another program's
        window.Type("3");
        TheMain.SaveUnfinishedWork(stage);
        File.WriteAllBytes(savedExamPath, otherComputersFile); // as if the other computer had written its answers
        elapsed = TimeSpan.FromMinutes(50);
        window.WaitUntil(() => stage.Root.FindAll<Text>().Any(text => text.Value == TextLocaliser.Translate("ExamElsewhere")));
        CheckScreen("stands-back");
        Assert.Equal(otherComputersFile, File.ReadAllBytes(savedExamPath));
        ClickAndWait("Ok");
        elapsed = TimeSpan.Zero;

        ResumeExam(); // the exam can go on, because the first computer hasn't handed it in
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>The first computer still has the exam open. When the time is over, it would hand in its own answers, too, and maybe first.</summary>
    [AvaloniaFact]
    public void The_first_computer_closes_an_exam_that_was_begun_again_at_another_one()
    {
        BeginExamWithTypedAnswer(isArabic: true);
        // the request with which the other computer begins the exam
        ExamController.TryGetQusForExam(CurrentUser.Account, Attempt.ExamId, [], _ => { });
        window.WaitUntil(() => stage.Root.FindAll<Text>().Any(text => text.Value == TextLocaliser.Translate("ExamElsewhere")));
        ClickAndWait("Ok");
        WaitForScene(Screens.ExamsOfPupil);
        IReadOnlyList<PupilExamRow>? exams = null;
        UnfinishedExamStore.RequestExams(examRows => exams = examRows);
        window.WaitUntil(() => exams != null);
        Assert.Empty(UnfinishedExamStore.LoadAll(exams!)); // the first computer doesn't offer to go on with the exam either
    }

    /// <summary>A pupil has answered half of one exam when another one begins in class.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_can_begin_another_exam_and_continue_the_first_one_later(bool isArabic)
    {
        SetLanguage(isArabic, "other");
        BeginExamWithTypedAnswer(isArabic);
        window.Type("12");
        TheMain.SaveUnfinishedWork(stage);
        Main.enableUpdate = false;

        SignInPupil("salma", Screens.ExamsOfPupil);
        ClickAndWait(isArabic ? "اختبار قصير" : "Short quiz");
        ClickAndWait("ExamStart");
        CheckScreen("offered");
        ClickAndWait("ExamStartOther");
        window.WaitUntil(() => stage.Find("ExamNotNow") != null);
        window.RunFor(1);
        ClickAndWait("ExamNotNow");
        WaitForScene(Screens.ExamsOfPupil);
        ClickAndWait(isArabic ? "اختبار منتصف الفصل" : "Mid-term test");
        ClickAndWait("ExamGoOn");
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>
    /// The server has sent the questions, but the network was down for longer than the exam takes. The pupil still has the full time.
    /// </summary>
    [AvaloniaFact]
    public void Pupils_who_cancelled_loading_the_questions_get_them_later_with_the_full_time()
    {
        using var connection = new UnreliableConnection(school.Server.Address) { LosesRepliesFromScript = "getexamqus" };
        AS_Credentials.phpScriptsLocation = connection.Address;
        SetLanguage(isArabic: false);
        SignInPupil("salma", Screens.ExamsOfPupil);
        Click("Mid-term test");
        ClickStart();
        window.WaitUntil(() => stage.SceneName == Screens.Exercise && Main.CanvasForLoading.errorObj.Active);
        (connection.LosesRepliesFromScript, connection.CurrentState) = ("", UnreliableConnection.State.Working);
        school.ExecuteSql("UPDATE exam_attempts SET at = datetime(at, '-50 minutes')");
        Click("Cancel");
        ClickStart();
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
        Assert.InRange(Attempt.RemainingTime.TotalMinutes, 39, 40);
    }

    /// <summary>A computer breaks down during an exam, and the pupil goes to another one.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Another_computer_tells_that_the_answers_are_on_the_first_one(bool isArabic)
    {
        SetLanguage(isArabic);
        BeginMidTermTest(isArabic);
        Main.enableUpdate = false;
        school.ExecuteSql("UPDATE exam_attempts SET at = datetime(at, '-5 minutes')");
        UnfinishedExamStore.Delete(Attempt); // as on a computer without this exam's file

        SignInPupil("salma", Screens.ExamsOfPupil);
        ClickAndWait(isArabic ? "اختبار منتصف الفصل" : "Mid-term test");
        window.WaitUntil(() => stage.Find("Ok") != null);
        CheckScreen("elsewhere");
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("AttemptUnfinished"));
    }

    /// <summary>The server is restarting when a pupil hands in, and the pupil leaves without waiting.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Answers_that_did_not_reach_the_server_are_sent_again_by_themselves(bool isArabic)
    {
        SetLanguage(isArabic, "alone");
        using var proxy = new InterceptingProxy(school.Server.Address) { InterceptedScript = PracticeEndpoints.Save.Name };
        AS_Credentials.phpScriptsLocation = proxy.Address;
        BeginExamWithTypedAnswer(isArabic);
        AnswerRemainingQuestions();
        ClickAndWait("ExamHandIn");
        Click("ExamHandIn");
        window.WaitUntil(() => proxy.CountRequests(PracticeEndpoints.Save) == 2 && Main.CanvasForLoading.errorObj.Active);
        CheckScreen("not-sent");
        proxy.InterceptedScript = "";
        window.WaitUntil(() => stage.Find("Finish") != null);
        Assert.False(UnfinishedExamStore.HasAny);
    }

    /// <summary>
    /// The exam or the pupil's class changes after the pupil has handed in, but before the program knows that the answers have arrived.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("UPDATE exams SET status = 2, stopped = datetime('now', 'localtime', '-1 seconds')", false)]
    [InlineData("UPDATE exams SET ends = datetime('now', 'localtime', '-10 minutes'), open_end = 0", true)]
    [InlineData("UPDATE pupils SET class_id = (SELECT min(id) FROM classes WHERE id NOT IN (SELECT class_id FROM exam_classes))", true)]
    [InlineData("", false)] // the answers have arrived, but the server's reply was lost
    public void Answers_that_were_handed_in_arrive_although_the_exam_or_the_class_has_changed(string changeSql, bool isProgramClosed)
    {
        using var proxy = new InterceptingProxy(school.Server.Address);
        if (changeSql == "")
            proxy.ScriptWithLostReplies = PracticeEndpoints.Save.Name;
        else
            proxy.InterceptedScript = PracticeEndpoints.Save.Name;
        AS_Credentials.phpScriptsLocation = proxy.Address;
        BeginExamWithTypedAnswer(isArabic: true);
        AnswerRemainingQuestions();
        ClickAndWait("ExamHandIn");
        Click("ExamHandIn");
        window.WaitUntil(() => Main.CanvasForLoading.errorObj.Active);
        if (changeSql != "")
            school.ExecuteSql(changeSql);
        if (isProgramClosed)
        {
            EncryptedStore.ClearMemory();
            SignInPupil("salma", Screens.PupilHome);
            window.WaitUntil(() => stage.Find("ExamHandIn") != null);
            ClickAndWait("ExamHandIn");
        }
        else
            window.Click(Main.CanvasForLoading.okBtn);
        proxy.InterceptedScript = proxy.ScriptWithLostReplies = "";
        window.WaitUntil(() => stage.Find("Finish") != null);
        Assert.DoesNotContain(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("ExamAnsweredBefore"));
        Assert.False(UnfinishedExamStore.HasAny);
        Assert.True(school.HasRow("exam_attempts WHERE practice_id IN (SELECT id FROM practices WHERE correct = questions)"));
    }

    /// <summary>This computer's clock is so far behind that it shows the day before.</summary>
    [AvaloniaFact]
    public void A_computer_with_a_wrong_clock_shows_the_servers_date()
    {
        var today = DateTime.Today;
        school.ExecuteSql($"UPDATE exams SET ends = '{Times.Format(today.AddDays(1).AddSeconds(-1))}'");
        var delay = DateTime.Now.TimeOfDay + TimeSpan.FromMinutes(10);
        Clock.Set(() => DateTime.Now - delay);
        BeginMidTermTest(isArabic: true);
        Main.enableUpdate = false;
        SignInPupil("salma", Screens.PupilHome);
        window.WaitUntil(() => stage.Find("ExamGoOn") != null);
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Format("ExamClosesAt", "23:59"));

        new DateField("day", DateOnly.FromDateTime(today.AddDays(today.Day == 1 ? 1 : -1))).Pressed.Notify();
        Assert.Equal(Colours.PaleBlue, stage.Root.FindAll<Button>().Last(button => button.Name == NumberText.Format(today.Day)).Colour);
    }

    [AvaloniaFact]
    public void A_continued_exam_has_its_own_language_and_the_pupils_language_returns_afterwards()
    {
        BeginMidTermTest(isArabic: true);
        Language.SetLanguage(false);
        ResumeExam();
        Assert.True(Language.IsArabic);
        Main.Leave();
        WaitForScene(Screens.PupilHome);
        Assert.False(Language.IsArabic);
    }

    /// <summary>
    /// Kills the program at random moments. The files on the disk have the answers to all questions but the current one, and the remaining time to
    /// within about ten seconds.
    /// </summary>
    [AvaloniaFact]
    public void Nothing_is_lost_when_the_program_is_killed()
    {
        AS_Credentials.phpScriptsLocation = school.Server.Address;
        var random = new Random(7);
        BeginMidTermTest(isArabic: true);
        for (int kill = 0; kill < 50; kill++)
        {
            for (int i = random.Next(4); i >= 0; i--)
                DoSomethingAtRandom(random);
            window.RunFor(random.NextDouble());
            var (remainingTime, answers, position, choices) = (
                Attempt.RemainingTime,
                Attempt.Slots.Select(slot => (slot.AnswerDraft.Text, slot.IsFlagged)).ToList(),
                Attempt.Position,
                JoinChoices()
            );

            // a new stage, without anything in memory, stands for the program's next start
            var attempt = Attempt;
            Main.enableUpdate = false;
            EncryptedStore.ClearMemory();
            stage = new Stage();
            window = TestWindow.Show(stage);
            stage.ShowScene(ExerciseScene.Make(new Exam(UnfinishedExamStore.Reload(attempt)!)), Screens.Exercise);
            window.WaitUntil(() => IsQuestionShown);
            Assert.Equal((position, choices), (Attempt.Position, JoinChoices()));
            Assert.InRange(Attempt.RemainingTime, remainingTime - TimeSpan.FromSeconds(5), remainingTime + TimeSpan.FromSeconds(10.5));
            for (int i = 0; i < answers.Count; i++)
                if (i != position - 1)
                    Assert.Equal(answers[i], (Attempt.Slots[i].AnswerDraft.Text, Attempt.Slots[i].IsFlagged));
        }
        Assert.Contains(Attempt.Slots, slot => slot.AnswerDraft.IsComplete);
    }

    string WarningWhenClosing()
    {
        Assert.True(TheMain.AskBeforeClosing(stage, () => { }));
        CheckScreen("asked");
        var texts = stage.Root.FindAll<Text>(shownOnly: true).Select(text => text.Value).ToList();
        ClickAndWait("ExamGoOn");
        return Assert.Single(["ExamNotKept", "ExamCloseText"], term => texts.Contains(Terms.Get(term)));
    }

    /// <summary>Returns the texts of the choices, in their order on the screen.</summary>
    static string JoinChoices() =>
        string.Join(' ', Main.buttonsGUI!.FindAll<AnswerButton>(shownOnly: true).Select(button => button.Choice));

    void DoSomethingAtRandom(Random random)
    {
        switch (random.Next(4))
        {
            case 0:
                Click("ExamFlag");
                break;
            case 1 when Attempt.Position > 1:
                Click("ThePrevious");
                break;
            case 2 when Attempt.Position < Attempt.QuestionCount:
                window.Click(Main.nextButt);
                break;
            default:
                if (Attempt.Position < Attempt.QuestionCount)
                    AnswerQuestion(isRight: random.Next(2) == 0);
                break;
        }
        window.RunFor(.6);
    }
}
