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
        main.currentAnswer!.storeAnswer();
        main.currentQuestion!.checkAnswer();
        main.currentAnswer.setStudentAnswer(answer);
    }
    private protected virtual void Replay(string answer, string isCorrect)
    {
        Rebuild();
        main.currentQuestion!.checkAnswer();
        main.currentAnswer!.setAnswerValues(main.currentQuestion.theCorrectAnswer.Split('!'), answer.Split('!'), isCorrect);
    }
    private protected void Rebuild()
    {
        var question = main.currentQuestion!;
        string[] stored = [.. question.getValues(), "1"];
        question.clearUI(main.textQuestion);
        main.currentAnswer!.clearUiA();
        question.setValues(stored);
        question.fixAnswerWay(main.currentAnswer);
        question.prepareUI(main.textQuestion);
        question.getQuestion(); // texts with formulas show themselves
        question.getAnswer();
    }
}
