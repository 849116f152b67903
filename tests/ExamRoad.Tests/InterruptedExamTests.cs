using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Closed windows, killed programs, full disks, changed computers and lost answers of the server: nothing that a pupil has answered gets lost.</summary>
public sealed class InterruptedExamTests : ExamScreens
{
    /// <summary>The answer is also kept if the window closes without asking, as when the computer shuts down.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_answer_on_the_screen_outlives_the_window_which_asks_before_it_closes(bool arabic)
    {
        Speak(arabic, "close");
        BeginTyping(arabic);
        window.Type("12");
        var isClosed = false;
        Assert.True(TheMain.PreventsClosing(stage, () => isClosed = true));
        Look("asked");
        Press("QuitYes");
        Assert.True(isClosed);
        TheMain.Keep(stage);

        Main.enableUpdate = false;
        EncryptedStore.Restart();
        ComeBack();
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>The computer loses its power. While nobody types anything, only the time is written to the disk, every ten seconds.</summary>
    [AvaloniaFact]
    public void An_answer_outlives_a_breakdown_as_soon_as_it_stands_there()
    {
        BeginTyping(arabic: true);
        window.Type("12");
        Pass(2);
        var file = Path.Combine(Settings.DataFolder, "kept", $"exam-{SignedIn.PupilId}-{Run.Exam}");
        HashSet<string> written = [];
        for (int second = 0; second < 20; second++)
        {
            written.Add(Convert.ToHexString(File.ReadAllBytes(file)));
            Pass(1);
        }
        Assert.InRange(written.Count, 2, 3);

        window.Type("3");
        Pass(2);
        Main.enableUpdate = false;
        EncryptedStore.Restart();
        ComeBack();
        Assert.Equal("123", Main.currentAnswer!.getStudentAnswer());

        // a second of the test is shorter than the disk needs, so each one waits for the disk
        void Pass(int seconds)
        {
            for (; seconds > 0; seconds--)
            {
                window.Pass(1);
                EncryptedStore.Finish();
            }
        }
    }

    /// <summary>Answers that can't be written to a full disk are lost with the program, and somebody could still make room.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_are_warned_as_long_as_their_answers_cannot_be_stored(bool arabic)
    {
        Speak(arabic, "full");
        BeginTyping(arabic);
        TestWindow.Expect(e => e is IOException);
        string kept = Path.Combine(Settings.DataFolder, "kept"),
            other = kept + "-elsewhere";
        Directory.Move(kept, other);
        File.WriteAllText(kept, "in the way of the folder");
        window.Until(() => stage.Find("Ok") != null);
        Look("told");
        Press("Ok");
        Assert.Equal("ExamNotKept", ToldWhenClosing());

        EncryptedStore.Finish();
        File.Delete(kept);
        Directory.Move(other, kept);
        window.Pass(11);
        Assert.Equal("ExamCloseText", ToldWhenClosing());
    }

    /// <summary>The pupil has moved to another computer with the same data folder. The first one has older answers, and its time is over first.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_exam_that_goes_on_at_another_computer_is_handed_in_there(bool arabic)
    {
        Speak(arabic, "twice");
        var ahead = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + ahead);
        TakeExtraTimeAway();
        BeginTyping(arabic);
        window.Type("12");
        TheMain.Keep(stage);
        var file = Path.Combine(Settings.DataFolder, "kept", $"exam-{SignedIn.PupilId}-{Run.Exam}");
        var others = File.ReadAllBytes(file);
        EncryptedStore.Restart(); // from now on, the file counts as another program's
        window.Type("3");
        TheMain.Keep(stage);
        File.WriteAllBytes(file, others); // as if the other computer had written its answers
        ahead = TimeSpan.FromMinutes(50);
        window.Until(() => stage.Root.All<Text>().Any(text => text.Value == Localised.Words("ExamElsewhere")));
        Look("stands-back");
        Assert.Equal(others, File.ReadAllBytes(file));
        Press("Ok");
        ahead = TimeSpan.Zero;

        ComeBack(); // the first computer hasn't handed anything in
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>The first computer still has the exam open. When the time is over, it would hand in its own answers, too, and maybe first.</summary>
    [AvaloniaFact]
    public void The_first_computer_leaves_an_exam_that_was_begun_anew_at_another_one()
    {
        BeginTyping(arabic: true);
        ExamController.TryGetQusForExam(SignedIn.Account, Run.Exam, [], _ => { }); // as the other computer does to begin the exam
        window.Until(() => stage.Root.All<Text>().Any(text => text.Value == Localised.Words("ExamElsewhere")));
        Press("Ok");
        Arrive(Screens.ExamsOfPupil);
        IReadOnlyList<PupilExamRow>? exams = null;
        UnfinishedExam.AskForExams(reply => exams = reply);
        window.Until(() => exams != null);
        Assert.Empty(UnfinishedExam.Of(exams!)); // the first computer doesn't offer to go on with the exam either
    }

    /// <summary>A pupil has answered half of one exam when another one begins in class.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_begins_another_exam_goes_on_with_the_first_one_later(bool arabic)
    {
        Speak(arabic, "other");
        BeginTyping(arabic);
        window.Type("12");
        TheMain.Keep(stage);
        Main.enableUpdate = false;

        Begin("salma", Screens.ExamsOfPupil);
        Press(arabic ? "اختبار قصير" : "Short quiz");
        Press("ExamStart");
        Look("offered");
        Press("ExamStartOther");
        window.Until(() => stage.Find("ExamNotNow") != null);
        window.Pass(1);
        Press("ExamNotNow");
        Arrive(Screens.ExamsOfPupil);
        Press(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        Press("ExamGoOn");
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>The server has sent the questions, but the network was down for longer than the exam takes. The pupil still gets the full time.</summary>
    [AvaloniaFact]
    public void Whoever_gives_up_on_an_exams_questions_gets_them_later()
    {
        using var line = new LossyLine(school.Server.Address) { LosesFrom = "getexamqus" };
        AS_Credentials.phpScriptsLocation = line.Address;
        Speak(arabic: false);
        Begin("salma", Screens.ExamsOfPupil);
        Click("Mid-term test");
        StartExam();
        window.Until(() => stage.SceneName == Screens.Exercise && Main.CanvasForLoading.errorObj.Active);
        (line.LosesFrom, line.Now) = ("", LossyLine.State.Whole);
        school.Change("UPDATE exam_attempts SET at = datetime(at, '-50 minutes')");
        Click("Cancel");
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        Assert.InRange(Run.Left.TotalMinutes, 39, 40);
    }

    /// <summary>A computer breaks down during an exam, and the pupil goes to another one.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Another_computer_tells_where_the_answers_of_a_begun_exam_are(bool arabic)
    {
        Speak(arabic);
        TakeExam(arabic);
        Main.enableUpdate = false;
        school.Change("UPDATE exam_attempts SET at = datetime(at, '-5 minutes')");
        UnfinishedExam.Forget(Run); // as on a computer without this exam's file

        Begin("salma", Screens.ExamsOfPupil);
        Press(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        window.Until(() => stage.Find("Ok") != null);
        Look("elsewhere");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("AttemptUnfinished"));
    }

    /// <summary>The server is restarting when a pupil hands in, and the pupil has left the room.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_does_not_arrive_is_handed_in_later_without_another_press(bool arabic)
    {
        Speak(arabic, "alone");
        using var listener = new Listener(school.Server.Address) { HeldBack = PracticeEndpoints.Save.Name };
        AS_Credentials.phpScriptsLocation = listener.Address;
        BeginTyping(arabic);
        AnswerTheRest();
        Press("ExamHandIn");
        Click("ExamHandIn");
        window.Until(() => listener.TimesHeard(PracticeEndpoints.Save) == 2 && Main.CanvasForLoading.errorObj.Active);
        Look("not-sent");
        listener.HeldBack = "";
        window.Until(() => stage.Find("Finish") != null);
        Assert.False(UnfinishedExam.IsThere);
    }

    /// <summary>The exam or the pupil's class changes after the pupil has handed in, but before the program knows that the answers have arrived.</summary>
    [AvaloniaTheory]
    [InlineData("UPDATE exams SET status = 2, stopped = datetime('now', 'localtime', '-1 seconds')", false)]
    [InlineData("UPDATE exams SET ends = datetime('now', 'localtime', '-10 minutes'), open_end = 0", true)]
    [InlineData("UPDATE pupils SET class_id = (SELECT min(id) FROM classes WHERE id NOT IN (SELECT class_id FROM exam_classes))", true)]
    [InlineData("", false)] // the answers have arrived, but the server's reply was lost
    public void What_was_handed_in_arrives_whatever_happens(string change, bool isTurnedOff)
    {
        using var listener = new Listener(school.Server.Address);
        if (change == "")
            listener.Unanswered = PracticeEndpoints.Save.Name;
        else
            listener.HeldBack = PracticeEndpoints.Save.Name;
        AS_Credentials.phpScriptsLocation = listener.Address;
        BeginTyping(arabic: true);
        AnswerTheRest();
        Press("ExamHandIn");
        Click("ExamHandIn");
        window.Until(() => Main.CanvasForLoading.errorObj.Active);
        if (change != "")
            school.Change(change);
        if (isTurnedOff)
        {
            EncryptedStore.Restart();
            Begin("salma", Screens.PupilHome);
            window.Until(() => stage.Find("ExamHandIn") != null);
            Press("ExamHandIn");
        }
        else
            window.Click(Main.CanvasForLoading.okBtn);
        listener.HeldBack = listener.Unanswered = "";
        window.Until(() => stage.Find("Finish") != null);
        Assert.DoesNotContain(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("ExamAnsweredBefore"));
        Assert.False(UnfinishedExam.IsThere);
        Assert.True(school.Has("exam_attempts WHERE practice_id IN (SELECT id FROM practices WHERE correct = questions)"));
    }

    /// <summary>This computer has the wrong time zone, so its date is a day behind for half of each day.</summary>
    [AvaloniaFact]
    public void Today_is_the_schools_day_at_every_computer()
    {
        var today = DateTime.Today;
        school.Change($"UPDATE exams SET ends = '{Times.Text(today.AddDays(1).AddSeconds(-1))}'");
        var behind = DateTime.Now.TimeOfDay + TimeSpan.FromMinutes(10);
        Clock.Set(() => DateTime.Now - behind);
        TakeExam(arabic: true);
        Main.enableUpdate = false;
        Begin("salma", Screens.PupilHome);
        window.Until(() => stage.Find("ExamGoOn") != null);
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Filled("ExamClosesAt", "23:59"));

        new DateField("day", DateOnly.FromDateTime(today.AddDays(today.Day == 1 ? 1 : -1))).Pressed.Raise();
        Assert.Equal(Colours.PaleBlue, stage.Root.All<Button>().Last(day => day.Name == NumberText.Of(today.Day)).Colour);
    }

    [AvaloniaFact]
    public void An_exam_goes_on_in_its_language_and_the_pupil_keeps_the_own_one()
    {
        TakeExam(arabic: true);
        Language.Choose(false);
        ComeBack();
        Assert.True(Language.IsArabic);
        Main.Leave();
        Arrive(Screens.PupilHome);
        Assert.False(Language.IsArabic);
    }

    /// <summary>All answers and the remaining time are on the disk at every moment.</summary>
    [AvaloniaFact]
    public void Nothing_is_lost_when_the_program_is_killed()
    {
        AS_Credentials.phpScriptsLocation = school.Server.Address;
        var chance = new Random(7);
        TakeExam(arabic: true);
        for (int kill = 0; kill < 50; kill++)
        {
            for (int i = chance.Next(4); i >= 0; i--)
                Act(chance);
            window.Pass(chance.NextDouble());
            var (left, kept, place, choices) = (
                Run.Left,
                Run.Slots.Select(slot => (slot.Kept.Text, slot.IsFlagged)).ToList(),
                Run.Position,
                Choices()
            );

            // only the files are left
            var run = Run;
            Main.enableUpdate = false;
            EncryptedStore.Restart();
            stage = new Stage();
            window = TestWindow.Show(stage);
            stage.Show(ExerciseScene.Make(new Exam(UnfinishedExam.Reload(run)!)), Screens.Exercise);
            window.Until(() => IsAsked);
            Assert.Equal((place, choices), (Run.Position, Choices()));
            Assert.InRange(Run.Left, left - TimeSpan.FromSeconds(5), left + TimeSpan.FromSeconds(10.5));
            for (int i = 0; i < kept.Count; i++)
                if (i != place - 1)
                    Assert.Equal(kept[i], (Run.Slots[i].Kept.Text, Run.Slots[i].IsFlagged));
        }
        Assert.Contains(Run.Slots, slot => slot.Kept.IsComplete);
    }

    string ToldWhenClosing()
    {
        Assert.True(TheMain.PreventsClosing(stage, () => { }));
        Look("asked");
        var texts = stage.Root.All<Text>(shownOnly: true).Select(text => text.Value).ToList();
        Press("ExamGoOn");
        return Assert.Single(["ExamNotKept", "ExamCloseText"], term => texts.Contains(Terms.Get(term)));
    }

    /// <summary>The choices, in their order on the screen.</summary>
    static string Choices() => string.Join(' ', Main.buttonsGUI!.All<AnswerButton>(shownOnly: true).Select(button => button.Choice));

    void Act(Random chance)
    {
        switch (chance.Next(4))
        {
            case 0:
                Click("ExamFlag");
                break;
            case 1 when Run.Position > 1:
                Click("ThePrevious");
                break;
            case 2 when Run.Position < Run.Count:
                window.Click(Main.nextButt);
                break;
            default:
                if (Run.Position < Run.Count)
                    Answer(right: chance.Next(2) == 0);
                break;
        }
        window.Pass(.6);
    }
}
