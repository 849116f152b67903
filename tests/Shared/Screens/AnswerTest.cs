using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

/// <summary>Does with the question on the screen what exercises, exams and reports do with answers.</summary>
public abstract class AnswerTest : ExerciseTest
{
    private protected (bool IsRight, string Answer) Marked()
    {
        var answer = "";
        return (main.currentAnswer!.checkResult(ref answer), answer);
    }

    /// <summary>Shows the question with an earlier answer, as exams do when the pupil comes back to it.</summary>
    private protected void Return(string answer)
    {
        Rebuild();
        main.currentAnswer!.setStudentAnswer(answer);
    }

    /// <summary>The pupil goes to another question and comes back: everything looks as it was left, and can be changed.</summary>
    private protected void LeaveAndComeBack(Window window)
    {
        main.enableUpdate = false; // stops the clock, which would look different later
        window.FocusManager!.Focus(null); // no caret blinks
        var (kept, result, before) = (
            main.currentAnswer!.getStudentAnswer(),
            main.currentAnswer.getStuAnswerForDB(),
            Picture(window, "left")
        );
        Return(kept);
        Assert.Equal((kept, result), (main.currentAnswer.getStudentAnswer(), main.currentAnswer.getStuAnswerForDB()));
        Assert.True(
            before.AsSpan().SequenceEqual(Picture(window, "back")),
            $"Method {main.selectedAnswer} looks different after coming back: run the test with VANTOQ_PICTURES to see how."
        );
    }

    /// <summary>A stored answer looks as it did when it was marked.</summary>
    private protected void LooksAsMarked(Window window, string isCorrect)
    {
        var before = Picture(window, "marked");
        Replay(main.currentAnswer!.getStudentAnswer(), isCorrect);
        Assert.True(before.AsSpan().SequenceEqual(Picture(window, "replayed")), $"Method {main.selectedAnswer} looks different later.");
    }

    static byte[] Picture(Window window, string name)
    {
        window.Pass(.6);
        window.Save($"{name}-{TheMain.theMainObj.selectedAnswer}");
        return window.Points();
    }

    /// <summary>The worked solution stands below the pupil's own answer, without the right one.</summary>
    private protected void IsShownWithSolution(Window window)
    {
        QuestionsSolutionPopup.Open(main.PictureOfQuestion(), ["1 + 1 = 2"], () => { });
        window.Pass(.6);
        window.Save($"solution-{main.selectedAnswer}");
        var popup = window.StageOf().Find("QuestionsSolutionPopup")!;
        var answer = Assert.Single(popup.Find("answerArea")!.Children, part => part.Active);
        Assert.Null(answer.Find("StudentAnswerTab"));
        window.Click(popup.Find("SolutionSeen")!);
        window.Pass(.6);
    }

    private protected virtual void Replay(string answer, string isCorrect)
    {
        Rebuild();
        main.currentAnswer!.setAnswerValues(main.currentQuestion!.theCorrectAnswer.Split('!'), answer.Split('!'), isCorrect);
    }

    /// <summary>Shows the same question with the same numbers again, without an answer.</summary>
    private protected void Rebuild()
    {
        Chance.Seed(1); // with this seed, choices stay in their places
        main.ShowAlone(main.value, main.currentQuestion!.getState(), [.. main.currentQuestion.getValues(), "1"], main.selectedAnswer);
    }
}
