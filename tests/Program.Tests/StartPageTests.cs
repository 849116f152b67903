using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>What README.md shows of the program: <c>VANTOQ_PICTURES=$PWD/docs/pictures dotnet test --filter StartPage</c> draws it anew.</summary>
public sealed class StartPageTests() : SchoolScreens("start")
{
    [AvaloniaFact]
    public void A_pupil_practises_fractions()
    {
        Open("salma", AccountType.Pupil, Screens.PupilHome);
        Click("Practise");
        Press("Unit406");
        Chance.Seed(3);
        Press("Lesson");
        window.Until(() => TheMain.theMainObj.currentQuestion != null);
        Settle();
        Look("practice");
    }

    [AvaloniaFact]
    public void A_teacher_reads_how_an_exam_went()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        window.Click(Row<Exams.Item>(List<Exams.Item>().Items.MaxBy(item => item.Exam.Taken)!.Name));
        Settle();
        Click("Statistical report", "report");
    }
}
