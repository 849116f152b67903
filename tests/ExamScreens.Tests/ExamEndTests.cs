using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>The end of an exam as pupils see it: their time is over, or the teacher ends the exam or gives more time.</summary>
public sealed class ExamEndTests : ExamScreenTest
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_exam_is_handed_in_by_itself_when_the_time_is_up(bool isArabic)
    {
        SetLanguage(isArabic, "clock");
        var elapsed = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + elapsed);
        BeginMidTermTest(isArabic);
        AnswerQuestion(isRight: true);

        // the exam takes 40 minutes: a message warns 5 minutes before the end, and at the end another one gives 5 extra minutes
        foreach (var (minutes, pictureName) in new[] { (35.5, "warned"), (5, "extra") })
        {
            elapsed += TimeSpan.FromMinutes(minutes);
            window.WaitUntil(() => stage.Find("Popup") != null);
            CheckScreen(pictureName);
            elapsed += TimeSpan.FromMinutes(1.1); // the message counts down while it is open
            window.WaitUntil(() =>
                stage
                    .Root.FindAll<Text>(shownOnly: true)
                    .Any(text => text.Value.EndsWith(CountableText.Format("CountMinutes", 4), StringComparison.Ordinal))
            );
            elapsed -= TimeSpan.FromMinutes(1.1);
            ClickAndWait("Ok");
        }
        Assert.InRange(Attempt.RemainingTime.TotalMinutes, 4.5, 5);

        // the server can't be reached when the time is over, and nobody presses anything
        bool ShowsTerm(string term) => stage.Root.FindAll<Text>(shownOnly: true).Any(text => text.Value == TextLocaliser.Translate(term));
        AS_Credentials.phpScriptsLocation = "http://127.0.0.1:9/";
        elapsed += TimeSpan.FromMinutes(5);
        window.WaitUntil(() => ShowsTerm("ExamIsTried"));
        CheckScreen("over");
        AS_Credentials.phpScriptsLocation = school.Server.Address;
        window.WaitUntil(() => stage.Find("Finish") != null);
        CheckScreen("handed-in");
        Clock.Reset();
        Assert.False(UnfinishedExamStore.HasAny);
    }

    /// <summary>An exam that its author tries out ends as it does for pupils: nobody has to press anything.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_trial_ends_by_itself_when_its_time_is_up(bool isArabic)
    {
        SetLanguage(isArabic, "trial-clock");
        var elapsed = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + elapsed);
        SignInTeacher("huda", Screens.Exams);
        ExerciseSceneMode.Open(new Exam(ExamInfo.Create("Fractions", ExamSettings.Default), LoadQuestions), Screens.Exams);
        ClickStart();
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
        elapsed = TimeSpan.FromMinutes(41);
        window.WaitUntil(() => stage.Find("ExamYourMark") != null);
        CheckScreen("over");

        static void LoadQuestions(ReplyRows rows, Action<string> callback)
        {
            rows.Add(["-", "1571", "1", "-", "1", "NULL", "5"]);
            callback("The questions are there.");
        }
    }

    /// <summary>The teacher announces the marks while a pupil is still in the exam.</summary>
    [AvaloniaFact]
    public void Pupils_who_hand_in_after_the_marks_were_announced_read_where_to_find_theirs()
    {
        var settings = ExamSettings.Default.With(ExamOption.WhenToDisplayResults, (int)ResultVisibility.WhenAnnounced);
        school.ExecuteSql($"UPDATE exams SET results_announced = 1, settings = '{settings}'");
        BeginMidTermTest(isArabic: true);
        AnswerRemainingQuestions();
        HandIn();
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == TextLocaliser.Translate("ExamMarkIsThere"));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_exam_that_was_given_more_time_is_not_handed_in_at_its_old_end(bool isArabic)
    {
        SetLanguage(isArabic, "more");
        var elapsed = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + elapsed);
        RemoveExtraTime();
        BeginExamWithTypedAnswer(isArabic);
        // gives 60 minutes instead of 40: the settings begin with the exam's duration
        school.ExecuteSql("UPDATE exams SET settings = '60' || substr(settings, 3)");
        elapsed = TimeSpan.FromMinutes(50); // the program doesn't know yet that the exam has more time
        window.WaitUntil(() => stage.Find("Ok") != null);
        ClickAndWait("Ok"); // the pupil wanted to touch an answer, and hasn't read the message yet
        CheckScreen("time");
        window.RunFor(1);
        ClickAndWait("Ok");
        Assert.InRange(Attempt.RemainingTime.TotalMinutes, 9, 20);
        window.Type("12");
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
    }

    [AvaloniaFact]
    public void A_second_attempt_has_the_time_that_the_teacher_added_during_the_first()
    {
        school.ExecuteSql(
            // allows two attempts: the settings end with the numbers of attempts and of questions
            $"UPDATE exams SET ends = '{Times.Format(DateTime.Now.AddMinutes(8))}', open_end = 0, settings = substr(settings, 1, length(settings) - length('1,10')) || '2,10'"
        );
        BeginMidTermTest(isArabic: true);
        school.ExecuteSql($"UPDATE exams SET ends = '{Times.Format(DateTime.Now.AddHours(2))}'");
        window.WaitUntil(() => Attempt.ClosingTime > DateTime.Now.AddHours(1));
        AnswerRemainingQuestions();
        HandIn();
        Click("ExamAgain");
        window.WaitUntil(() => stage.Find("ExamStart") != null);
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == "40");
    }

    /// <summary>
    /// The teacher postpones the end while a pupil has the exam's first page open. With the old end, the program would hand in an empty exam.
    /// </summary>
    [AvaloniaFact]
    public void Pupils_who_begin_after_the_end_was_postponed_have_the_full_time()
    {
        var elapsed = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + elapsed);
        school.ExecuteSql($"UPDATE exams SET ends = '{Times.Format(DateTime.Now.AddHours(1))}', open_end = 0");
        SignInPupil("salma", Screens.ExamsOfPupil);
        ClickAndWait("اختبار منتصف الفصل");
        window.WaitUntil(() => stage.Find("ExamStart") != null);
        elapsed = TimeSpan.FromHours(2);
        school.ExecuteSql($"UPDATE exams SET ends = '{Times.Format(Clock.Now.AddHours(1))}'");
        ClickStart();
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
        Assert.Null(stage.Find("Popup"));
        Assert.InRange(Attempt.RemainingTime.TotalMinutes, 39, 40);
    }

    /// <summary>The teacher sets an end that has already passed, or stops the exam.</summary>
    [AvaloniaTheory]
    [InlineData("ends = datetime('now', 'localtime', '-1 seconds'), open_end = 0", true)]
    [InlineData("status = 2, stopped = datetime('now', 'localtime', '-1 seconds')", false)]
    public void Answers_are_handed_in_by_themselves_when_the_teacher_ends_the_exam(string changedColumns, bool isArabic)
    {
        SetLanguage(isArabic, "ended");
        BeginExamWithTypedAnswer(isArabic);
        window.Type("12");
        school.ExecuteSql($"UPDATE exams SET {changedColumns}");
        window.WaitUntil(() => stage.Find("Finish") != null);
        CheckScreen("handed-in");
        Assert.True(Attempt.IsEndedEarly);
        Assert.True(school.HasRow("practice_answers WHERE answer = '12' AND practice_id = (SELECT max(id) FROM practices)"));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_who_come_back_soon_after_the_end_can_still_hand_in(bool isArabic)
    {
        SetLanguage(isArabic, "late");
        Clock.Set(() => DateTime.Now.AddHours(1)); // this computer's clock is an hour fast
        BeginExamWithTypedAnswer(isArabic);
        TheMain.SaveUnfinishedWork(stage);
        Main.enableUpdate = false;
        EncryptedStore.ClearMemory();
        var endTime = DateTime.Now.AddMinutes(-10);
        school.ExecuteSql($"UPDATE exams SET ends = '{Times.Format(endTime)}'");
        SignInPupil("salma", Screens.PupilHome);
        window.WaitUntil(() => stage.Find("ExamHandIn") != null);
        CheckScreen("offered");
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value.Contains($"{endTime.AddMinutes(15):HH:mm}"));
        ClickAndWait("ExamNotNow");
        ClickAndWait("Exams");
        WaitForScene(Screens.ExamsOfPupil);
        CheckScreen("listed");
        ClickAndWait(isArabic ? "اختبار منتصف الفصل" : "Mid-term test");
        ClickAndWait("ExamHandIn");
        window.WaitUntil(() => stage.Find("Finish") != null);
        CheckScreen("handed-in");
        Assert.False(UnfinishedExamStore.HasAny);
    }

    /// <summary>The pupil has begun a second attempt at another computer, and its answers are still there.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_with_an_unfinished_attempt_read_where_and_until_when_they_can_hand_it_in(bool isArabic)
    {
        SetLanguage(isArabic, "waits");
        // allows two attempts: the settings end with the numbers of attempts and of questions
        school.ExecuteSql("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('1,10')) || '2,10'");
        BeginMidTermTest(isArabic);
        AnswerRemainingQuestions();
        HandIn();
        Click("ExamAgain");
        ClickStart();
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
        window.RunFor(1);
        Main.enableUpdate = false;
        UnfinishedExamStore.Delete(Attempt);
        school.ExecuteSql("UPDATE exam_attempts SET at = datetime(at, '-5 minutes')");

        bool ShowsText(string expected) =>
            stage.Root.FindAll<Text>(shownOnly: true).Any(text => text.Value.Contains(expected, StringComparison.Ordinal));
        void OpenFromList(string pictureName)
        {
            SignInPupil("salma", Screens.ExamsOfPupil);
            ClickAndWait(isArabic ? "اختبار منتصف الفصل" : "Mid-term test");
            window.WaitUntil(() => stage.Find("Ok") != null);
            CheckScreen(pictureName);
        }
        OpenFromList("running");
        Assert.True(ShowsText(Terms.Get("AttemptUnfinished")));
        var endTime = DateTime.Now.AddSeconds(-1);
        school.ExecuteSql($"UPDATE exams SET ends = '{Times.Format(endTime)}', open_end = 0");
        OpenFromList("over");
        Assert.True(ShowsText($"{endTime.AddMinutes(15):HH:mm}"));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_list_offers_earlier_answers_and_tells_where_the_unfinished_attempt_is(bool isArabic)
    {
        SetLanguage(isArabic, "both");
        void OpenFromList()
        {
            SignInPupil("salma", Screens.ExamsOfPupil);
            ClickAndWait(isArabic ? "اختبار قصير" : "Short quiz");
        }
        OpenFromList();
        Click("ExamStart");
        WaitForScene(Screens.Exercise);
        ClickStart();
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
        Main.enableUpdate = false;
        UnfinishedExamStore.Delete(Attempt);
        school.ExecuteSql("UPDATE exam_attempts SET at = datetime(at, '-5 minutes')");

        OpenFromList();
        CheckScreen("ways");
        ClickAndWait("ExamNotHandedIn");
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("AttemptUnfinished"));
    }

    /// <summary>
    /// A pupil's computer has crashed. The pupil begins again at another one, although the answers on the first could still be handed in.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_are_warned_before_they_begin_a_second_attempt_at_another_computer(bool isArabic)
    {
        SetLanguage(isArabic, "elsewhere");
        // allows two attempts: the settings end with the numbers of attempts and of questions
        school.ExecuteSql("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('1,10')) || '2,10'");
        BeginMidTermTest(isArabic);
        Main.enableUpdate = false;
        UnfinishedExamStore.Delete(Attempt);
        school.ExecuteSql("UPDATE exam_attempts SET at = datetime(at, '-5 minutes')");

        SignInPupil("salma", Screens.ExamsOfPupil);
        ClickAndWait(isArabic ? "اختبار منتصف الفصل" : "Mid-term test");
        ClickStart();
        window.WaitUntil(() => stage.Find("ExamStartAnother") != null);
        CheckScreen("warned");
        ClickAndWait("ExamStartAnother");
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Answers_stay_on_the_screen_if_a_restored_backup_does_not_know_the_attempt(bool isArabic)
    {
        SetLanguage(isArabic, "copy");
        BeginExamWithTypedAnswer(isArabic);
        window.Type("12");
        school.ExecuteSql("DELETE FROM attempt_questions; DELETE FROM exam_attempts");
        Main.exercise.OnMainButton();
        AnswerRemainingQuestions();
        ClickAndWait("ExamHandIn");
        ClickAndWait("ExamHandIn");
        window.WaitUntil(() => stage.Find("Ok") != null);
        CheckScreen("unknown");
        ClickAndWait("Ok");
        Assert.True(IsQuestionShown);
        Assert.True(UnfinishedExamStore.HasAny);
        Attempt.ClosingTime = DateTime.Now;
        window.WaitUntil(() => stage.Find("Ok") != null); // at the end of the time, the program tries to hand in once more, and only once
        window.RunFor(1);
        ClickAndWait("Ok");
        window.RunFor(2);
        Assert.Null(stage.Find("Ok"));
        Assert.True(IsQuestionShown);
    }

    /// <summary>The exam was over when the pupil's computer was switched off, and the teacher has given more time since.</summary>
    [AvaloniaFact]
    public void An_interrupted_exam_goes_on_after_the_teacher_has_given_more_time()
    {
        BeginMidTermTest(isArabic: true);
        Attempt.ClosingTime = DateTime.Now.AddMinutes(-1);
        UnfinishedExamStore.Save(Attempt);
        Main.enableUpdate = false;
        EncryptedStore.ClearMemory();

        ResumeExam();
        window.RunFor(2);
        Assert.Null(stage.Find("ExamHandIn"));
        Assert.True(Attempt.RemainingTime > TimeSpan.Zero);
    }

    /// <summary>The pupil's own time is over, although the exam is still open for others.</summary>
    [AvaloniaFact]
    public void Pupils_whose_own_time_has_run_out_can_only_hand_in()
    {
        var elapsed = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + elapsed);
        BeginExamWithTypedAnswer(isArabic: true);
        Main.enableUpdate = false;
        elapsed = TimeSpan.FromMinutes(50);
        UnfinishedExamStore.Save(Attempt);
        EncryptedStore.ClearMemory();

        SignInPupil("salma", Screens.PupilHome);
        window.WaitUntil(() => stage.Find("ExamHandIn") != null);
        Assert.Null(stage.Find("ExamGoOn"));
    }
}
