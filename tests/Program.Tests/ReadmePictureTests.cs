/*
 * Signs in as a pupil or a teacher, opens the screen wanted and hands it to CheckScreen. Each test
 * makes one picture and is independent of the others.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Draws the pictures in README.md: <c>VANTOQ_PICTURES=$PWD/docs/pictures dotnet test --filter ReadmePicture</c> replaces them.</summary>
public sealed class ReadmePictureTests() : SchoolScreenTest("start")
{
    [AvaloniaFact]
    public void The_home_screen_of_a_pupil()
    {
        SignInAndOpen("salma", AccountType.Pupil, Screens.PupilHome, isArabic: false);
        CheckScreen("home");
    }

    [AvaloniaFact]
    public void A_right_answer_to_a_question_on_division()
    {
        SignInAndOpen("adam", AccountType.Pupil, Screens.PupilHome);
        ClickButton("Practise");
        ClickButtonStartingWith("Unit207");
        // The seed has to be set before the lesson starts, so that each run draws the same
        // question.
        RandomSource.Seed(6);
        ClickButtonStartingWith("Lesson");
        window.WaitUntil(() => TheMain.theMainObj.currentQuestion != null);
        window.AnswerQuestion(TheMain.theMainObj, isRight: true);
        // Half a second lets the screen react to the answer before the picture is taken.
        window.RunFor(.5);
        CheckScreen("practice");
    }

    [AvaloniaFact]
    public void The_report_on_an_exam()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        window.Click(FindRow<Exams.Item>(FindList<Exams.Item>().Items.MaxBy(item => item.Exam.Taken)!.Name));
        WaitUntilIdle();
        CheckScreen("report");
    }
}
