/*
 * Keeps a list or a home screen open while the school's data changes by SQL, and waits for the
 * screen to show the change without any click. Clock.Set replaces the program's time; moving it
 * ahead makes the next update due without a real wait. The replaced clock is shared, so each test
 * ends with Clock.Reset.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Lists that stay open show by themselves what has changed at the school.</summary>
public sealed class LiveListTests() : SchoolScreenTest("live")
{
    /// <summary>
    /// These are the exams' English names, used both in the SQL and to find the rows, so the lists
    /// have to be opened in English.
    /// </summary>
    const string ComingExam = "Second monthly test",
        DraftExam = "Final test";

    [AvaloniaFact]
    public void The_open_list_shows_pupils_that_an_exam_begins()
    {
        Clock.Set(() => DateTime.Now);
        // Four seconds leave time to sign in and see the exam as coming, and keep the wait for its
        // start short.
        school.ExecuteSql($"UPDATE exams SET starts = '{Times.Format(DateTime.Now.AddSeconds(4))}' WHERE english_name = '{ComingExam}'");
        SignInAndOpen("salma", AccountType.Pupil, Screens.ExamsOfPupil, isArabic: false);
        Assert.Equal(ExamState.Ahead, StateOf(ComingExam));
        CheckScreen("before");
        window.WaitUntil(() => StateOf(ComingExam) == ExamState.Running);
        CheckScreen("after");

        // an exam that is handed out while the list is open appears a little later
        Assert.Null(StateOf(DraftExam));
        school.ExecuteSql(
            $"UPDATE exams SET status = 1, starts = '{Times.Format(DateTime.Now.AddMinutes(-1))}' WHERE english_name = '{DraftExam}'"
        );
        // A shift of ten seconds makes the list due for loading, which a change in the database
        // alone doesn't cause.
        Clock.Set(() => DateTime.Now.AddSeconds(10));
        window.WaitUntil(() => StateOf(DraftExam) == ExamState.Running);
        ClickButton(DraftExam);
        Assert.NotNull(stage.Find("ExamStart"));
        Clock.Reset();
    }

    /// <summary>
    /// Null means that no exam of this name is in the list, which differs from an exam that has yet
    /// to begin.
    /// </summary>
    ExamState? StateOf(string name) => FindList<PupilExamRow>().Items.FirstOrDefault(exam => exam.Name == name)?.State;

    /// <summary>While something is ticked, the list isn't loaded again, because it would lose the ticks.</summary>
    [AvaloniaFact]
    public void The_open_list_counts_who_has_taken_an_exam_unless_something_is_ticked()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        var list = FindList<Exams.Item>();
        var runningExam = list.Items.First(item => item.Exam.State == ExamState.Running);
        var startText = runningExam.Exam.StartTime.ToString("d/M/yyyy HH:mm", NumberText.Culture);
        // the row shows the exam's start below the remaining time
        Assert.Contains(FindRow<Exams.Item>(runningExam.Name).FindAll<Text>(), text =>
            text.Value.StartsWith(startText, StringComparison.Ordinal)
        );
        // The exam taken most often is chosen so that there is a practice to remove from it.
        var (id, takenCount) = list.Items.Select(item => (item.Exam.Id, item.Exam.Taken)).MaxBy(exam => exam.Taken);
        // Looks the exam up at each call, since loading the list again can replace its items.
        Exams.Item FindExam() => list.Items.Single(item => item.Exam.Id == id);
        list.PickedItems = [FindExam()];
        // Detaches one practice from the exam, so a count of 12, for example, has to become 11
        // once the list is loaded.
        school.ExecuteSql($"UPDATE practices SET exam_id = NULL WHERE id = (SELECT max(id) FROM practices WHERE exam_id = {id})");
        Clock.Set(() => DateTime.Now.AddSeconds(10));
        window.RunFor(3);
        Assert.Equal((takenCount, null), (FindExam().Exam.Taken, stage.Find<AS_CoroutineCaller>())); // nothing has changed, and no request is running
        // Without ticks the list may load again, and the change made above finally shows.
        list.PickedItems = [];
        window.WaitUntil(() => FindExam().Exam.Taken == takenCount - 1);
        Clock.Reset();
    }

    [AvaloniaFact]
    public void A_home_screen_that_stays_open_is_updated_the_next_day()
    {
        Clock.Set(() => DateTime.Now);
        SignInAndOpen("salma", AccountType.Pupil, Screens.PupilHome, isArabic: false);
        // Changes the grade behind the open home screen, so the badge can show grade 5 only if the
        // screen loads again.
        school.ExecuteSql(
            "UPDATE pupils SET grade = 5, class_id = (SELECT id FROM classes WHERE grade = 5) WHERE id = (SELECT id FROM accounts WHERE username = 'salma')"
        );
        Clock.Set(() => DateTime.Now.AddDays(1));
        // The badge may be missing while the screen is rebuilt; the comparison with true lets the
        // wait go on in that case.
        window.WaitUntil(() => stage.Find<StudentGUI>()?.badgeInfoMgr.studentGradeAndClass.Value.StartsWith("Grade 5") == true);
        Clock.Reset();
    }
}
