using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>After a teacher has left the school, a supervisor finds the exams that she hasn't finished.</summary>
public sealed class LeavingTeacherTests() : SchoolScreenTest("leaving")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_supervisor_can_go_on_with_the_exams_of_a_teacher_who_has_left(bool isArabic)
    {
        SignInAndOpen("admin", AccountType.Administrator, Screens.Teachers, isArabic);
        var teachers = FindList<AdminUsersList.Person>();
        teachers.PickedItems = [teachers.Items.First(person => person.Row.Username == "huda")];
        ClickButton("Block", "question");
        ClickButton("Block");
        Assert.False(teachers.Items.First(person => person.Row.Username == "huda").Row.IsActive);

        SignInAndOpen("rania", AccountType.Supervisor, Screens.Exams, isArabic);
        var exams = FindList<Exams.Item>();
        CheckScreen("others"); // a supervisor without own exams sees those of others
        Assert.NotEmpty(exams.Items);
        Assert.All(exams.Items, item => Assert.False(item.Exam.IsOwn));
        Assert.Contains(exams.Items, item => item.Exam.State == ExamState.Running); // a running exam goes on until its own end
        EnterText(
            "search",
            exams.Items.First(item => item.Exam is { NeedsResultsAnnouncement: true, AreResultsAnnounced: false, Taken: > 0 }).Name
        );
        // shows only the exams of the first grade in the filter
        stage.Find<Dropdown>("filter2")!.SelectedIndex = 1;
        WaitUntilIdle();
        var exam = Assert.Single(exams.ShownItems);
        OpenMenuOfFirstExam();
        CheckScreen("menu");
        ClickButton("ShowExamResults");
        ClickButton("ShowExamResults"); // confirms that the results are announced
        ClickButton("Ok");
        Assert.True(exams.Items.First(item => item.Exam.Id == exam.Exam.Id).Exam.AreResultsAnnounced);
        OpenMenuOfFirstExam();
        ClickButton("ExamReport", "report");
        GoBackTo(Screens.Exams); // the list keeps its search and filters
        exams = FindList<Exams.Item>();
        Assert.Equal(exam.Exam.Id, Assert.Single(exams.ShownItems).Exam.Id);
        OpenMenuOfFirstExam();
        ClickButton("ExamView", "settings");
        GoBackTo(Screens.Exams);
        OpenMenuOfFirstExam();
        ClickButton("ExamCopy", "copy");
        Assert.True(Assert.Single(exams.Items).Exam.IsOwn);
    }

    void OpenMenuOfFirstExam()
    {
        window.Click(FindRow<Exams.Item>("").Find<Button>("menu")!);
        WaitUntilIdle();
    }
}
