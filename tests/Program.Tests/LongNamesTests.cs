/*
 * Gives accounts and levels long names in the test database, then walks a teacher, an
 * administrator and a family through the screens that list them, with a CheckScreen at each stop.
 * The names are changed before the first sign-in, so that every screen loads the long ones. One
 * theory runs the whole walk twice, in Arabic and in English, and its steps share one window, so
 * each step starts from the screen that the last one left open.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Many names have three parts, and often only the last part tells two people apart, so lists have to show all of it.</summary>
public sealed class LongNamesTests() : SchoolScreenTest("long-names")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Long_names_are_shown_in_full_in_every_list(bool isArabic)
    {
        // SQLite takes a number other than 0 as true, so odd ids get the first ending and even ids
        // the second: account 3 becomes "Abdullah Muhammed Mansouri", account 4 "Abdullah Muhammed
        // Khawaldi". A name that is cut off before its last part would look the same for both.
        school.ExecuteSql(
            """
            UPDATE accounts SET display_name = 'عبدالملك عبدالعال ' || iif(id % 2, 'المنصوري', 'الخوارزم');
            UPDATE accounts SET english_name = 'Abdullah Muhammed ' || iif(id % 2, 'Mansouri', 'Khawaldi');
            UPDATE levels SET name = iif(id % 2, 'العقيق الأسود', 'حجر القمر'), english_name = iif(id % 2, 'Mother-of-pearl', 'Sunstone')
            """
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        // The exam that most pupils have taken gives the longest list of results.
        var exam = FindList<Exams.Item>().Items.MaxBy(item => item.Exam.Taken)!;
        CheckScreen("exams");
        ReportedExam.OpenReport(exam.Exam, exam.ClassNames);
        WaitUntilIdle();
        CheckScreen("exam-report");
        ClickButton("ExamPupils", "exam");
        // scrolls to the end, where the numbers of the rows have two digits and leave less room for the names
        stage.Find<ScrollView>("Rows")!.VerticalPosition = 0;
        WaitUntilIdle();
        CheckScreen("exam-end");
        ClickButton("BackBtn");
        stage.Find<ScrollView>("Report")!.VerticalPosition = 0;
        WaitUntilIdle();
        // Position 0 is the end of the report, so the last button that can be pressed is the one
        // wanted here.
        ScrollToAndClick(stage.Find<ScrollView>("Report")!.FindAll<Button>(shownOnly: true).Last(button => button.Interactable));
        WaitUntilIdle();
        CheckScreen("skill");

        StartProgramAt(Screens.PupilsOfTeacher);
        CheckScreen("pupils");
        ClickButton("HighestMark", "pupils-highest");
        CurrentUser.Grade = "4";
        LessonReport.Open(Screens.LessonReport, "62", "?");
        WaitUntilIdle();
        CheckScreen("lesson");
        StartProgramAt(Screens.Events);
        window.Click(stage.Root.FindAll<SearchableListRow<SchoolEvent>>(shownOnly: true).Last());
        WaitUntilIdle();
        CheckScreen("event");
        ClickButton("EventClasses", "event-classes");
        window.Click(stage.Find<Leaderboard>()!.FindAll<Button>(shownOnly: true).First(row => row is { Interactable: true, Name: "Line" }));
        WaitUntilIdle();
        CheckScreen("event-class");
        StartProgramAt(Screens.Leaderboard);
        CheckScreen("leaderboard");

        SignInAndOpen("admin", AccountType.Administrator, Screens.Pupils, isArabic);
        CheckScreen("school-pupils");
        StartProgramAt(Screens.Teachers);
        CheckScreen("school-teachers");
        StartProgramAt(Screens.Supervisors);
        CheckScreen("school-supervisors");
        StartProgramAt(Screens.SchoolDashboard);
        var page = stage.Find<ScrollView>("Page")!;
        page.VerticalPosition = 0;
        WaitUntilIdle();
        // Only buttons with a number above 0 qualify: "12" does, while "0" or a word doesn't,
        // because a count of 0 would open a list without names.
        ScrollToAndClick(
            page.FindAll<Button>(shownOnly: true)
                .Last(button => button.Find<Text>() is { } text && int.TryParse(text.Value, out var number) && number > 0)
        );
        WaitUntilIdle();
        CheckScreen("inactive");
        SignInAndOpen("ali", AccountType.Family, Screens.Children, isArabic);
        CheckScreen("children");
    }
}
