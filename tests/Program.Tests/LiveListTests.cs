using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Open lists show what has changed at the school, without being opened again.</summary>
public sealed class LiveListTests() : SchoolScreens("live")
{
    const string Exam = "Second monthly test",
        Draft = "Final test";

    [AvaloniaFact]
    public void Whoever_waits_for_an_exam_sees_it_begin()
    {
        Clock.Set(() => DateTime.Now);
        school.Change($"UPDATE exams SET starts = '{Times.Text(DateTime.Now.AddSeconds(4))}' WHERE english_name = '{Exam}'");
        Open("salma", AccountType.Pupil, Screens.ExamsOfPupil, arabic: false);
        Assert.Equal(ExamState.Ahead, StateOf(Exam));
        Look("before");
        window.Until(() => StateOf(Exam) == ExamState.Running);
        Look("after");

        // an exam that is handed out meanwhile appears a little later
        Assert.Null(StateOf(Draft));
        school.Change($"UPDATE exams SET status = 1, starts = '{Times.Text(DateTime.Now.AddMinutes(-1))}' WHERE english_name = '{Draft}'");
        Clock.Set(() => DateTime.Now.AddSeconds(10));
        window.Until(() => StateOf(Draft) == ExamState.Running);
        Click(Draft);
        Assert.NotNull(stage.Find("ExamStart"));
        Clock.Reset();
    }

    ExamState? StateOf(string name) => List<PupilExamRow>().Items.FirstOrDefault(exam => exam.Name == name)?.State;

    /// <summary>Loading the list again would lose the ticks, so it waits.</summary>
    [AvaloniaFact]
    public void A_teacher_sees_who_has_taken_an_exam_unless_something_is_ticked()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        var list = List<Exams.Item>();
        var running = list.Items.First(item => item.Exam.State == ExamState.Running);
        var began = running.Exam.Starts.ToString("d/M/yyyy HH:mm", NumberText.Culture);
        Assert.Contains(Row<Exams.Item>(running.Name).All<Text>(), text => text.Value.StartsWith(began, StringComparison.Ordinal)); // below the remaining time
        var (id, taken) = list.Items.Select(item => (item.Exam.Id, item.Exam.Taken)).MaxBy(exam => exam.Taken);
        Exams.Item Quiz() => list.Items.Single(item => item.Exam.Id == id);
        list.Picked = [Quiz()];
        school.Change($"UPDATE practices SET exam_id = NULL WHERE id = (SELECT max(id) FROM practices WHERE exam_id = {id})");
        Clock.Set(() => DateTime.Now.AddSeconds(10));
        window.Pass(3);
        Assert.Equal((taken, null), (Quiz().Exam.Taken, stage.Find<AS_CoroutineCaller>())); // nothing has changed, and no request is running
        list.Picked = [];
        window.Until(() => Quiz().Exam.Taken == taken - 1);
        Clock.Reset();
    }

    [AvaloniaFact]
    public void A_pupil_who_leaves_the_home_open_finds_it_as_it_is_the_next_day()
    {
        Clock.Set(() => DateTime.Now);
        Open("salma", AccountType.Pupil, Screens.PupilHome, arabic: false);
        school.Change(
            "UPDATE pupils SET grade = 5, class_id = (SELECT id FROM classes WHERE grade = 5) WHERE id = (SELECT id FROM accounts WHERE username = 'salma')"
        );
        Clock.Set(() => DateTime.Now.AddDays(1));
        window.Until(() => stage.Find<StudentGUI>()?.badgeInfoMgr.studentGradeAndClass.Value.StartsWith("Grade 5") == true);
        Clock.Reset();
    }
}
