using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>A teacher leaves the school, and others find what she hasn't finished.</summary>
public sealed class LeavingTeacherTests() : SchoolScreens("leaving")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Her_exams_are_taken_over(bool arabic)
    {
        Open("admin", AccountType.Administrator, Screens.Teachers, arabic);
        var teachers = List<AdminUsersList.Person>();
        teachers.Picked = [teachers.Items.First(person => person.Row.Username == "huda")];
        Click("Block", "question");
        Click("Block");
        Assert.False(teachers.Items.First(person => person.Row.Username == "huda").Row.IsActive);

        Open("rania", AccountType.Supervisor, Screens.Exams, arabic);
        var exams = List<Exams.Item>();
        Look("others"); // the supervisor has no exams of her own, and sees those of others
        Assert.NotEmpty(exams.Items);
        Assert.All(exams.Items, item => Assert.False(item.Exam.IsOwn));
        Assert.Contains(exams.Items, item => item.Exam.State == ExamState.Running); // a running exam goes on until its own end
        Write("search", exams.Items.First(item => item.Exam is { AnnouncesResults: true, ResultsAnnounced: false, Taken: > 0 }).Name);
        stage.Find<Dropdown>("filter2")!.Index = 1;
        Settle();
        var exam = Assert.Single(exams.Shown);
        Menu();
        Look("menu");
        Click("ShowExamResults");
        Click("ShowExamResults"); // confirms it
        Click("Ok");
        Assert.True(exams.Items.First(item => item.Exam.Id == exam.Exam.Id).Exam.ResultsAnnounced);
        Menu();
        Click("ExamReport", "report");
        ComeBackTo(Screens.Exams); // the list keeps its search and filters
        exams = List<Exams.Item>();
        Assert.Equal(exam.Exam.Id, Assert.Single(exams.Shown).Exam.Id);
        Menu();
        Click("ExamView", "settings");
        ComeBackTo(Screens.Exams);
        Menu();
        Click("ExamCopy", "copy");
        Assert.True(Assert.Single(exams.Items).Exam.IsOwn);
    }

    void Menu()
    {
        window.Click(Row<Exams.Item>("").Find<Button>("menu")!);
        Settle();
    }
}
