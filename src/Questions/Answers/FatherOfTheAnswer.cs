namespace Vantoq.Questions;

/// <summary>
/// How a student answers: the protocol through which exercises, exams and previews drive every answer method.
/// There is one object of each method for a scene, so <see cref="storeAnswer"/> and <see cref="setAnswerValues"/> reset whatever belongs to a question.
/// Answers are texts; several parts are joined with "!".
/// </summary>
public abstract class FatherOfTheAnswer
{
    protected static IQuestionScreen Screen => IQuestionScreen.Current!;
    protected static Question Question => Screen.Question!;

    protected static string AllOf(Question question) => string.Join('\n', question.Labels.Prepend(question.ShownText));

    /// <summary>What the screen shows beside the question's text: the labels, and the picture described in words.</summary>
    protected static string Beside(Question question) => string.Join('\n', question.Labels.Append(question.getQusDiscription()));

    /// <summary>Two choices mustn't be equal numbers, such as 0.5 and 1/2, because only one of them would be marked right.</summary>
    public virtual bool NeedsDistinctNumbers => false;

    /// <summary>Takes over the settings that the question carries for this method.</summary>
    public virtual void TakeSettings(Question question) { }

    /// <summary>Builds and shows the widget for the current question. The correct answer isn't known yet.</summary>
    public virtual void storeAnswer() { }

    /// <summary>Shuffles choices that are always written in the same order. Exams do this so that nobody can tell others "the second one".</summary>
    public virtual void Mix() { }

    public virtual void checkTheButtons(Button clickedBtn) { }

    public virtual void viewButtons() { }

    public virtual void clickEvent(ChartClick args) { }

    /// <summary>Marks the answer on the screen and gives the student's text, which stays empty when nothing was answered.</summary>
    public virtual bool checkResult(ref string studentAnswer) => true;

    /// <summary>The student's answer without any marking, in the form that <see cref="setStudentAnswer"/> restores.</summary>
    public virtual string getStudentAnswer()
    {
        var answer = "";
        checkResult(ref answer);
        return answer;
    }

    public virtual void setStudentAnswer(string stuAnswer) { }

    public virtual bool getResult() => true;

    /// <summary>Judges typed parts.</summary>
    protected virtual bool AreRight(IReadOnlyList<string> typed) => false;

    /// <summary>Whether a wrong answer has the right numbers, and only another measure than was asked for.</summary>
    public bool HasOnlyUnitWrong(string given)
    {
        string[] parts = given.Split('!'),
            numbers = [.. parts.Select(TypedNumber.WithoutMeasure)];
        return !numbers.SequenceEqual(parts) && AreRight(numbers);
    }

    public virtual string getNoAnswerString() => "";

    /// <summary>False for an answer that was only begun: another box is empty, or a line has only one of its two points.</summary>
    public virtual bool IsComplete => true;

    /// <summary>The answer as an exam's record stores it.</summary>
    public virtual string getStuAnswerForDB()
    {
        var answer = getStudentAnswer();
        return answer == getNoAnswerString() ? NoAnswer.Stored : answer;
    }

    public virtual List<string> getAnswerValues() => [];

    /// <summary>Shows a stored attempt; "1" means correct.</summary>
    public virtual void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect) { }

    public virtual void setCustomPos(SceneObject o) { }

    /// <summary>Puts the buttons and the answer area back into their neutral state. Safe to call at any time.</summary>
    public virtual void clearUiA()
    {
        foreach (var button in Screen.Choices?.buttons ?? [])
            button.Reset();
        Screen.AnswerArea?.DestroyChildren();
        foreach (var field in new[] { Screen.TypedAnswer, Screen.RightAnswer })
        {
            if (field != null)
                (field.Active, field.Value) = (false, "");
            field.Reset();
        }
    }
}
