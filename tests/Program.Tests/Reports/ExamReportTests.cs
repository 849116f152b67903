using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>A teacher reads how an exam went, on the program's own screens and the real server.</summary>
public sealed class ExamReportTests() : SchoolScreens("report")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void From_the_exam_to_its_pupils_and_statistics(bool arabic)
    {
        school.Change("UPDATE practice_answers SET answer = 'No Answer', is_correct = 0 WHERE position = 1");
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        var exam = List<Exams.Item>().Items.MaxBy(item => item.Exam.Taken)!;
        window.Click(Row<Exams.Item>(exam.Name));
        Settle();
        Look("summary");
        Click("ExportButton", "summary-saved");
        Click("Ok");

        Click("ExamPupils", "pupils");
        var list = List<ExamStudentsRapport.Item>();
        window.Click(Row<ExamStudentsRapport.Item>(list.Items.First(item => item.Pupil.WasTaken).Pupil.Name).Find("menu")!);
        Settle();
        Click("ExamOneMoreTry", "one-more-try");
        Click("ExamOneMoreTry", "one-more-try-given");
        Click("Ok");
        window.Click(Row<ExamStudentsRapport.Item>(list.Items.First(item => item.Pupil.WasTaken).Pupil.Name));
        Settle();
        Look("answers");
        Assert.Single(stage.Root.All<Text>(shownOnly: true), text => text.Value.Contains(Terms.Get("ExamNotAnswered"))); // that isn't called wrong
        Press("1. ");
        window.Until(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        Settle();
        ComeBackTo(Screens.ExamReport);

        Click("Statistical report", "statistics");
        Click("ExamPupils");
        Click("BackBtn");
        Assert.Equal(Screens.ExamStatistics, stage.SceneName);
        var page = stage.Find<ScrollView>("Report")!;
        page.VerticalPosition = .5;
        Look("statistics-2");
        page.VerticalPosition = 0;
        Look("statistics-3");
        window.Click(page.All<Button>(shownOnly: true).Last(button => button.Interactable));
        Settle();
        Look("skill");
        Click("SkillFailed", "skill-failed");
        Click("CloseBtn");
        Click("ExportButton", "save");
        Click("SaveStatisticsWithSkills", "saved");
    }
}
