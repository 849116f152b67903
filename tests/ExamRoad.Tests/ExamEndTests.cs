/*
 * Plays the end of an exam on the pupil's and the author's screens, without a real display. Tests
 * move time by giving Clock.Set a function that adds an offset to the real time, and they act as
 * the teacher by writing SQL to the school's database while the pupil's scene is open. They then
 * wait with window.Until for what the screen shows, and check the run, the exam kept on this
 * computer or the rows in the database. To imitate a closed program or another computer, they
 * switch Main.enableUpdate off and restart the store or forget the run before the pupil signs in
 * again.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>The end of an exam as pupils see it: their time is over, or the teacher ends the exam or gives more time.</summary>
public sealed class ExamEndTests : ExamScreens
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void When_the_time_is_up_the_exam_is_handed_in(bool arabic)
    {
        Speak(arabic, "clock");
        var ahead = TimeSpan.Zero;
        // The function reads the variable each time it is called, so adding to ahead later moves
        // the program's clock without another Clock.Set.
        Clock.Set(() => DateTime.Now + ahead);
        TakeExam(arabic);
        Answer(right: true);

        foreach (var (minutes, picture) in new[] { (35.5, "warned"), (5, "extra") })
        {
            ahead += TimeSpan.FromMinutes(minutes);
            window.Until(() => stage.Find("Popup") != null);
            Look(picture);
            ahead += TimeSpan.FromMinutes(1.1); // the message counts down while it is open
            window.Until(() =>
                stage
                    .Root.All<Text>(shownOnly: true)
                    .Any(text => text.Value.EndsWith(CountableText.Of("CountMinutes", 4), StringComparison.Ordinal))
            );
            // Taking the 1.1 minutes back keeps the sums simple: the second step starts from 35.5
            // minutes and not from 36.6.
            ahead -= TimeSpan.FromMinutes(1.1);
            Press("Ok");
        }
        // The offset is now 35.5 + 5 = 40.5 minutes and some 4.5 must still be left, so this pupil
        // has about 45 minutes in all. The second message must therefore not have ended the exam.
        Assert.InRange(Run.Left.TotalMinutes, 4.5, 5);

        // the server can't be reached when the time is over, and nobody presses anything
        bool Says(string term) => stage.Root.All<Text>(shownOnly: true).Any(text => text.Value == Localised.Words(term));
        // The address changes before the clock passes the end, so that the first attempt to hand
        // in already fails. At most 5 minutes were left, and the next line uses them up.
        AS_Credentials.phpScriptsLocation = "http://127.0.0.1:9/";
        ahead += TimeSpan.FromMinutes(5);
        window.Until(() => Says("ExamIsTried"));
        Look("over");
        // With the school's address back, Finish must appear without a click, which shows that the
        // program keeps trying by itself.
        AS_Credentials.phpScriptsLocation = school.Server.Address;
        window.Until(() => stage.Find("Finish") != null);
        Look("handed-in");
        Clock.Reset();
        Assert.False(UnfinishedExam.IsThere);
    }

    /// <summary>Authors who try out their exam see what pupils see: nobody has to press anything at the end.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void When_the_time_of_a_trial_is_up_it_is_over(bool arabic)
    {
        Speak(arabic, "trial-clock");
        var passed = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + passed);
        SignInTeacher("huda", Screens.Exams);
        // The exam is made from default settings and takes its questions from Ask, so the trial
        // needs no stored exam.
        ExerciseSceneMode.Open(new Exam(ExamInfo.Of("Fractions", ExamSettings.Default), Ask), Screens.Exams);
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        // A single leap of 41 minutes uses up the default time, and the mark must then appear
        // without anybody handing in.
        passed = TimeSpan.FromMinutes(41);
        window.Until(() => stage.Find("ExamYourMark") != null);
        Look("over");

        // Stands in for the server's reply. The row is added before the callback runs, so it is
        // there when the caller goes on.
        static void Ask(ReplyRows rows, Action<string> callback)
        {
            rows.Add(["-", "1571", "1", "-", "1", "NULL", "5"]);
            callback("The questions are there.");
        }
    }

    /// <summary>The teacher announces the marks while a pupil is still in the exam.</summary>
    [AvaloniaFact]
    public void Whoever_hands_in_after_the_marks_were_announced_reads_where_the_own_one_is()
    {
        var settings = ExamSettings.Default.With(ExamOption.WhenToDisplayResults, (int)ResultsShown.WhenAnnounced);
        // Without a WHERE this changes every exam, so it doesn't matter which one the pupil opens.
        // The whole settings text is replaced by the default one, in which only the time of
        // showing the marks differs.
        school.Change($"UPDATE exams SET results_announced = 1, settings = '{settings}'");
        TakeExam(arabic: true);
        AnswerTheRest();
        HandIn();
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Localised.Words("ExamMarkIsThere"));
    }

    /// <summary>
    /// The longer time is written to the database only. When the old time seems to be over, the
    /// program has to ask the server before it hands in, and then let the pupil go on.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void More_time_is_found_before_anything_is_handed_in(bool arabic)
    {
        Speak(arabic, "more");
        var ahead = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + ahead);
        TakeExtraTimeAway();
        BeginTyping(arabic);
        // SQLite counts characters from 1, so substr(settings, 3) leaves out the first two, and
        // '40,50' would become '60,50'. With 60 minutes allowed and 50 gone, about 10 are left,
        // which the range below expects.
        school.Change("UPDATE exams SET settings = '60' || substr(settings, 3)");
        ahead = TimeSpan.FromMinutes(50); // the program doesn't know yet that the exam has more time
        window.Until(() => stage.Find("Ok") != null);
        Look("time");
        Press("Ok");
        Assert.InRange(Run.Left.TotalMinutes, 9, 20);
        // Nothing is clicked between Ok and the typing, so the box must take keys again as soon as
        // the message has closed.
        window.Type("12");
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>
    /// The first attempt begins 8 minutes before the end, so it is shorter than the exam's 40
    /// minutes. A second one, after the end was put off, must offer all 40 and not what was left at
    /// first.
    /// </summary>
    [AvaloniaFact]
    public void Another_try_has_the_time_that_was_given_meanwhile()
    {
        // The last four characters, '1,10', give way to '2,10', which allows a second attempt. The
        // rest of the settings stays as it is.
        school.Change(
            $"UPDATE exams SET ends = '{Times.Text(DateTime.Now.AddMinutes(8))}', open_end = 0, settings = substr(settings, 1, length(settings) - length('1,10')) || '2,10'"
        );
        TakeExam(arabic: true);
        school.Change($"UPDATE exams SET ends = '{Times.Text(DateTime.Now.AddHours(2))}'");
        // The first end was only 8 minutes away, so this becomes true only when the running exam
        // has learnt of the new end.
        window.Until(() => Run.Closes > DateTime.Now.AddHours(1));
        AnswerTheRest();
        HandIn();
        Click("ExamAgain");
        window.Until(() => stage.Find("ExamStart") != null);
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == "40");
    }

    /// <summary>The teacher gives more time while the exam's first page is open. If the program went by the old end, it would hand in an empty exam.</summary>
    [AvaloniaFact]
    public void Whoever_begins_after_an_end_that_was_put_off_has_time()
    {
        var passed = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + passed);
        school.Change($"UPDATE exams SET ends = '{Times.Text(DateTime.Now.AddHours(1))}', open_end = 0");
        Begin("salma", Screens.ExamsOfPupil);
        Press("اختبار منتصف الفصل");
        window.Until(() => stage.Find("ExamStart") != null);
        passed = TimeSpan.FromHours(2);
        // The new end is counted from Clock.Now, which is two hours ahead. Counted from
        // DateTime.Now, it would be over again for the program, like the old one.
        school.Change($"UPDATE exams SET ends = '{Times.Text(Clock.Now.AddHours(1))}'");
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        Assert.Null(stage.Find("Popup"));
        // An hour remains until the end, more than the exam takes, so the pupil gets the full 40
        // minutes less the moments that starting took.
        Assert.InRange(Run.Left.TotalMinutes, 39, 40);
    }

    /// <summary>The teacher sets an end that has passed, or stops the exam.</summary>
    [AvaloniaTheory]
    [InlineData("ends = datetime('now', 'localtime', '-1 seconds'), open_end = 0", true)]
    [InlineData("status = 2, stopped = datetime('now', 'localtime', '-1 seconds')", false)]
    public void Who_is_in_an_exam_that_is_ended_hands_in_without_doing_anything(string end, bool arabic)
    {
        Speak(arabic, "ended");
        BeginTyping(arabic);
        window.Type("12");
        // The text from InlineData is the SET part of the statement. Both ways put the end one
        // second into the past, so the program has to notice it while the exam runs.
        school.Change($"UPDATE exams SET {end}");
        window.Until(() => stage.Find("Finish") != null);
        Look("handed-in");
        Assert.True(Run.IsEndedEarly);
        // The typed 12 was never confirmed with a button. Finding it under the newest practice
        // shows that handing in also takes along what is still in the box.
        Assert.True(school.Has("practice_answers WHERE answer = '12' AND practice_id = (SELECT max(id) FROM practices)"));
    }

    /// <summary>
    /// Answers can be handed in until 15 minutes after the end. Here the end was 10 minutes ago, so
    /// about 5 remain, and the pupil is offered to hand in but doesn't have to do it at once.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_comes_back_soon_after_the_end_hands_in(bool arabic)
    {
        Speak(arabic, "late");
        // By this clock the end would be 70 minutes ago and the 15 minutes long over. The offer
        // below appears only if the program goes by the server's time.
        Clock.Set(() => DateTime.Now.AddHours(1)); // this computer's clock is wrong
        BeginTyping(arabic);
        TheMain.Keep(stage);
        Main.enableUpdate = false;
        EncryptedStore.Restart();
        var end = DateTime.Now.AddMinutes(-10);
        school.Change($"UPDATE exams SET ends = '{Times.Text(end)}'");
        Begin("salma", Screens.PupilHome);
        window.Until(() => stage.Find("ExamHandIn") != null);
        Look("offered");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value.Contains($"{end.AddMinutes(15):HH:mm}"));
        // Putting it off must lose nothing: the same exam can still be handed in from the list.
        Press("ExamNotNow");
        Press("Exams");
        Arrive(Screens.ExamsOfPupil);
        Look("listed");
        Press(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        Press("ExamHandIn");
        window.Until(() => stage.Find("Finish") != null);
        Look("handed-in");
        Assert.False(UnfinishedExam.IsThere);
    }

    /// <summary>The pupil began a second attempt at another computer, which still has its answers.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_can_hand_in_another_attempt_reads_where_and_until_when(bool arabic)
    {
        Speak(arabic, "waits");
        school.Change("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('1,10')) || '2,10'");
        TakeExam(arabic);
        AnswerTheRest();
        HandIn();
        Click("ExamAgain");
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        window.Pass(1);
        Main.enableUpdate = false;
        // Forgetting the run leaves the attempt in the database only, as if it had been begun at
        // another computer.
        UnfinishedExam.Forget(Run);
        school.Change("UPDATE exam_attempts SET at = datetime(at, '-5 minutes')");

        bool Says(string words) => stage.Root.All<Text>(shownOnly: true).Any(text => text.Value.Contains(words, StringComparison.Ordinal));
        // Signs in anew on each call, so that the list shows what was changed in the database
        // since. Waiting for Ok means that a message has to come up instead of the exam.
        void OpenFromList(string picture)
        {
            Begin("salma", Screens.ExamsOfPupil);
            Press(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
            window.Until(() => stage.Find("Ok") != null);
            Look(picture);
        }
        OpenFromList("running");
        Assert.True(Says(Terms.Get("AttemptUnfinished")));
        // The end is just over, so the message must now name the last moment for handing in: with
        // an end at 10:00 it would say 10:15.
        var end = DateTime.Now.AddSeconds(-1);
        school.Change($"UPDATE exams SET ends = '{Times.Text(end)}', open_end = 0");
        OpenFromList("over");
        Assert.True(Says($"{end.AddMinutes(15):HH:mm}"));
    }

    /// <summary>
    /// The pupil opens the quiz twice: first to begin an attempt, then, with its answers gone from
    /// this computer, to find the unfinished attempt among the ways offered.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_can_look_at_an_earlier_attempt_reads_where_the_last_one_waits_too(bool arabic)
    {
        Speak(arabic, "both");
        void Open()
        {
            Begin("salma", Screens.ExamsOfPupil);
            Press(arabic ? "اختبار قصير" : "Short quiz");
        }
        Open();
        Click("ExamStart");
        Arrive(Screens.Exercise);
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        Main.enableUpdate = false;
        UnfinishedExam.Forget(Run);
        school.Change("UPDATE exam_attempts SET at = datetime(at, '-5 minutes')");

        Open();
        Look("ways");
        Press("ExamNotHandedIn");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("AttemptUnfinished"));
    }

    /// <summary>After a computer has hung, a pupil begins again at the next one, although the answers on the first one could still be handed in.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_begins_again_elsewhere_reads_first_what_it_costs(bool arabic)
    {
        Speak(arabic, "elsewhere");
        school.Change("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('1,10')) || '2,10'");
        TakeExam(arabic);
        Main.enableUpdate = false;
        UnfinishedExam.Forget(Run);
        school.Change("UPDATE exam_attempts SET at = datetime(at, '-5 minutes')");

        Begin("salma", Screens.ExamsOfPupil);
        Press(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        // One of the two attempts is used and not handed in, so starting must lead to a warning
        // first. Only ExamStartAnother opens the questions.
        StartExam();
        window.Until(() => stage.Find("ExamStartAnother") != null);
        Look("warned");
        Press("ExamStartAnother");
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Where_the_school_has_gone_back_to_an_older_copy_answers_stay_on_the_screen(bool arabic)
    {
        Speak(arabic, "copy");
        BeginTyping(arabic);
        window.Type("12");
        // The server no longer knows the attempt and can't accept its answers. The program must
        // say so and keep both the question on the screen and the exam stored on this computer.
        school.Change("DELETE FROM attempt_questions; DELETE FROM exam_attempts");
        Main.exercise.GoOn();
        AnswerTheRest();
        Press("ExamHandIn");
        Press("ExamHandIn");
        window.Until(() => stage.Find("Ok") != null);
        Look("unknown");
        Press("Ok");
        Assert.True(IsAsked);
        Assert.True(UnfinishedExam.IsThere);
        // Setting Closes to the present ends the time at once, without moving the clock.
        Run.Closes = DateTime.Now;
        window.Until(() => stage.Find("Ok") != null); // at the end of the time, the program tries to hand in once more, and only once
        Press("Ok");
        window.Pass(2);
        Assert.Null(stage.Find("Ok"));
        Assert.True(IsAsked);
    }

    /// <summary>The exam was over when the pupil's computer was switched off, and the teacher has given more time since.</summary>
    [AvaloniaFact]
    public void With_more_time_an_interrupted_exam_goes_on()
    {
        TakeExam(arabic: true);
        Run.Closes = DateTime.Now.AddMinutes(-1);
        // The end is changed before saving, so the stored exam looks finished while the database
        // still has a later end. Coming back must take the server's end and not the stored one.
        UnfinishedExam.Save(Run);
        Main.enableUpdate = false;
        EncryptedStore.Restart();

        ComeBack();
        window.Pass(2);
        Assert.Null(stage.Find("ExamHandIn"));
        Assert.True(Run.Left > TimeSpan.Zero);
    }

    /// <summary>The pupil's own time is over, although the exam is still open for others.</summary>
    [AvaloniaFact]
    public void Whose_own_time_has_run_out_is_offered_nothing_but_to_hand_in()
    {
        var passed = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + passed);
        BeginTyping(arabic: true);
        Main.enableUpdate = false;
        passed = TimeSpan.FromMinutes(50);
        // Nothing changes in the database, so the exam stays open. Only the pupil's own time is
        // used up after 50 minutes, and the run is saved in that state.
        UnfinishedExam.Save(Run);
        EncryptedStore.Restart();

        Begin("salma", Screens.PupilHome);
        window.Until(() => stage.Find("ExamHandIn") != null);
        Assert.Null(stage.Find("ExamGoOn"));
    }
}
