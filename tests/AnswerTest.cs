namespace Vantoq.App.Tests;

/// <summary>Does with the question on the screen what exercises, exams and reports do with answers.</summary>
public abstract class AnswerTest : ExerciseTest
{
    private protected (bool IsRight, string Answer) Marked()
    {
        var answer = "";
        return (main.currentAnswer!.checkResult(ref answer), answer);
    }

    /// <summary>As exams do when the pupil comes back to a question.</summary>
    private protected void Return(string answer)
    {
        Rebuild();
        main.currentAnswer!.setStudentAnswer(answer);
    }
    private protected virtual void Replay(string answer, string isCorrect)
    {
        Rebuild();
        main.currentAnswer!.setAnswerValues(main.currentQuestion!.theCorrectAnswer.Split('!'), answer.Split('!'), isCorrect);
    }
    /// <summary>Shows the same instance anew, unanswered.</summary>
    private protected void Rebuild() => main.ShowAlone(main.value, main.currentQuestion!.getState(), [.. main.currentQuestion.getValues(), "1"], main.selectedAnswer);
}
