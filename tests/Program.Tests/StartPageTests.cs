/*
 * Each test opens one screen through the inherited Open, brings it to the state worth showing and
 * ends with Look, whose argument names the picture.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>What README.md shows of the program: <c>VANTOQ_PICTURES=$PWD/docs/pictures dotnet test --filter StartPage</c> draws it anew.</summary>
public sealed class StartPageTests() : SchoolScreens("start")
{
    [AvaloniaFact]
    public void A_pupil_begins()
    {
        Open("salma", AccountType.Pupil, Screens.PupilHome, arabic: false);
        Look("home");
    }

    [AvaloniaFact]
    public void A_pupil_practises_division()
    {
        Open("adam", AccountType.Pupil, Screens.PupilHome);
        Click("Practise");
        Press("Unit207");
        // Seeded before the lesson opens, so that what it draws from Chance repeats from run to
        // run.
        Chance.Seed(6);
        Press("Lesson");
        window.Until(() => TheMain.theMainObj.currentQuestion != null);
        window.Answer(TheMain.theMainObj, right: true);
        window.Pass(.5);
        Look("practice");
    }

    [AvaloniaFact]
    public void A_teacher_reads_how_an_exam_went()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        // Takes the exam with the largest Taken, wherever its row stands in the list.
        window.Click(Row<Exams.Item>(List<Exams.Item>().Items.MaxBy(item => item.Exam.Taken)!.Name));
        Settle();
        Look("report");
    }
}
