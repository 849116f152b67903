using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

/// <summary>
/// The base class of tests of the answer methods. It does with an answer what exercises, exams and reports do: marks, stores and shows it.
/// </summary>
public abstract class AnswerTest : ExerciseTest
{
    /// <summary>Marks the answer on the screen, and returns it together with whether it is right.</summary>
    private protected (bool IsRight, string Answer) CheckAnswer()
    {
        var answer = "";
        return (main.currentAnswer!.checkResult(ref answer), answer);
    }

    /// <summary>Shows the question with an earlier answer, as exams do when the pupil comes back to it.</summary>
    private protected void ShowWithAnswer(string answer)
    {
        ShowQuestionAgain();
        main.currentAnswer!.setStudentAnswer(answer);
    }

    /// <summary>Checks that an answer looks the same after the pupil has gone to another question and come back.</summary>
    private protected void AssertUnchangedAfterLeaving(Window window)
    {
        main.enableUpdate = false; // stops the clock, which would look different later
        window.FocusManager!.Focus(null); // hides the blinking caret, which would make pictures differ
        var (answer, storedAnswer, pixelsBefore) = (
            main.currentAnswer!.getStudentAnswer(),
            main.currentAnswer.getStuAnswerForDB(),
            TakePicture(window, "left")
        );
        ShowWithAnswer(answer);
        Assert.Equal((answer, storedAnswer), (main.currentAnswer.getStudentAnswer(), main.currentAnswer.getStuAnswerForDB()));
        Assert.True(
            pixelsBefore.AsSpan().SequenceEqual(TakePicture(window, "back")),
            $"Method {main.selectedAnswer} looks different after coming back: run the test with VANTOQ_PICTURES to see how."
        );
    }

    /// <summary>Checks that a stored answer looks as it did when it was marked.</summary>
    private protected void AssertLooksAsWhenMarked(Window window, string isCorrect)
    {
        var pixelsBefore = TakePicture(window, "marked");
        ShowMarkedAnswer(main.currentAnswer!.getStudentAnswer(), isCorrect);
        Assert.True(
            pixelsBefore.AsSpan().SequenceEqual(TakePicture(window, "replayed")),
            $"Method {main.selectedAnswer} looks different later."
        );
    }

    static byte[] TakePicture(Window window, string name)
    {
        window.RunFor(.6);
        window.SavePicture($"{name}-{TheMain.theMainObj.selectedAnswer}");
        return window.PixelBytes();
    }

    /// <summary>Checks that the popup with the worked solution shows the pupil's answer above it, and not the right answer.</summary>
    private protected void AssertShownWithSolution(Window window)
    {
        QuestionsSolutionPopup.Open(main.CopyQuestion(), ["1 + 1 = 2"], () => { });
        window.RunFor(.6);
        window.SavePicture($"solution-{main.selectedAnswer}");
        var popup = window.StageOf().Find("QuestionsSolutionPopup")!;
        var answer = Assert.Single(popup.Find("answerArea")!.Children, part => part.Active);
        Assert.Null(answer.Find("StudentAnswerTab"));
        window.Click(popup.Find("SolutionSeen")!);
        window.RunFor(.6);
    }

    private protected virtual void ShowMarkedAnswer(string answer, string isCorrect)
    {
        ShowQuestionAgain();
        main.currentAnswer!.setAnswerValues(main.currentQuestion!.theCorrectAnswer.Split('!'), answer.Split('!'), isCorrect);
    }

    /// <summary>Shows the same question with the same numbers again, without an answer.</summary>
    private protected void ShowQuestionAgain()
    {
        RandomSource.Seed(1); // with this seed, choices stay in their places
        main.ShowSingleQuestion(
            main.value,
            main.currentQuestion!.getState(),
            [.. main.currentQuestion.getValues(), "1"],
            main.selectedAnswer
        );
    }
}
