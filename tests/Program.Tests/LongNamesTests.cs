using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Schools write names in three parts, and often only the last one tells two people apart.</summary>
public sealed class LongNamesTests() : SchoolScreens("long-names")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_list_shows_names_to_their_end(bool arabic)
    {
        school.Change(
            """
            UPDATE accounts SET display_name = 'عبدالملك عبدالعال ' || iif(id % 2, 'المنصوري', 'الخوارزم');
            UPDATE accounts SET english_name = 'Abdullah Muhammed ' || iif(id % 2, 'Mansouri', 'Khawaldi');
            UPDATE levels SET name = iif(id % 2, 'العقيق الأسود', 'حجر القمر'), english_name = iif(id % 2, 'Mother-of-pearl', 'Sunstone')
            """
        );
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        var exam = List<Exams.Item>().Items.MaxBy(item => item.Exam.Taken)!;
        Look("exams");
        ReportedExam.Open(exam.Exam, exam.Classes);
        Settle();
        Look("exam-report");
        Click("ExamPupils", "exam");
        stage.Find<ScrollView>("Rows")!.VerticalPosition = 0; // scrolls down, as row numbers are wider from 10 on
        Settle();
        Look("exam-end");
        Click("BackBtn");
        stage.Find<ScrollView>("Report")!.VerticalPosition = 0;
        Settle();
        ClickOn(stage.Find<ScrollView>("Report")!.All<Button>(shownOnly: true).Last(button => button.Interactable));
        Settle();
        Look("skill");

        Start(Screens.PupilsOfTeacher);
        Look("pupils");
        Click("HighestMark", "pupils-highest");
        SignedIn.Grade = "4";
        LessonReport.Open(Screens.LessonReport, "62", "?");
        Settle();
        Look("lesson");
        Start(Screens.Events);
        window.Click(stage.Root.All<ListRow<SchoolEvent>>(shownOnly: true).Last());
        Settle();
        Look("event");
        Click("EventClasses", "event-classes");
        window.Click(stage.Find<Board>()!.All<Button>(shownOnly: true).First(row => row is { Interactable: true, Name: "Line" }));
        Settle();
        Look("event-class");
        Start(Screens.Leaderboard);
        Look("leaderboard");

        Open("admin", AccountType.Administrator, Screens.Pupils, arabic);
        Look("school-pupils");
        Start(Screens.Teachers);
        Look("school-teachers");
        Start(Screens.Supervisors);
        Look("school-supervisors");
        Start(Screens.SchoolDashboard);
        var page = stage.Find<ScrollView>("Page")!;
        page.VerticalPosition = 0;
        Settle();
        ClickOn(
            page.All<Button>(shownOnly: true)
                .Last(button => button.Find<Text>() is { } text && int.TryParse(text.Value, out var number) && number > 0)
        );
        Settle();
        Look("inactive");
        Open("ali", AccountType.Family, Screens.Children, arabic);
        Look("children");
    }
}
