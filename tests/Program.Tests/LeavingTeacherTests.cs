using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>A teacher leaves the school: what she hasn't finished is named before, and others find it afterwards.</summary>
public sealed class LeavingTeacherTests() : SchoolScreens("leaving")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Her_exams_are_named_ended_and_led_on(bool arabic)
    {
        const string running = "status = 1 AND starts <= datetime('now', 'localtime') AND ends > datetime('now', 'localtime')";
        school.Change($"UPDATE exams SET open_end = 1 WHERE id = (SELECT min(id) FROM exams WHERE {running})");
        Open("admin", AccountType.Administrator, Screens.Teachers, arabic);
        var teachers = List<AdminUsersList.Person>();
        teachers.Picked = [teachers.Items.First(person => person.Row.Username == "huda")];
        Click("Block", "question");
        Click("Block");
        Assert.False(teachers.Items.First(person => person.Row.Username == "huda").Row.IsActive);

        Open("rania", AccountType.Supervisor, Screens.Exams, arabic);
        var exams = List<Exams.Item>();
        Look("others"); // she has made none
        Assert.NotEmpty(exams.Items);
        Assert.All(exams.Items, item => Assert.False(item.Exam.IsOwn));
        Assert.DoesNotContain(exams.Items, item => item.Exam is { State: ExamState.Running, OpenEnd: true });
        Assert.True(school.Has($"exams WHERE {running} AND account_id = (SELECT id FROM accounts WHERE username = 'huda')")); // until their own end
        Write("search", exams.Items.First(item => item.Exam is { AnnouncesResults: true, ResultsAnnounced: false, Taken: > 0 }).Name);
        stage.Find<Dropdown>("filter2")!.Index = 1;
        Settle();
        var exam = Assert.Single(exams.Shown);
        Menu();
        Look("menu");
        Click("ShowExamResults");
        Click("ShowExamResults"); // yes
        Click("Ok");
        Assert.True(exams.Items.First(item => item.Exam.Id == exam.Exam.Id).Exam.ResultsAnnounced);
        Menu();
        Click("ExamReport", "report");
        ComeBackTo(Screens.Exams); // where the choice is kept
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
