namespace Vantoq.Questions;

/// <summary>
/// The base of all ways to answer a question. A scene has one object for each way and uses it for all questions, so <see cref="storeAnswer"/> and
/// <see cref="setAnswerValues"/> reset its state. An answer is a text whose parts are separated by "!".
/// </summary>
public abstract class FatherOfTheAnswer
{
    protected static IQuestionScreen Screen => IQuestionScreen.Current!;
    protected static Question Question => Screen.Question!;

    /// <summary>The question's text and its labels, one in each line.</summary>
    protected static string AllTextsOf(Question question) => string.Join('\n', question.Labels.Prepend(question.ShownText));

    /// <summary>The other texts on the question's screen: its labels, and the description of its picture.</summary>
    protected static string TextsBesideQuestion(Question question) =>
        string.Join('\n', question.Labels.Append(question.getQusDiscription()));

    /// <summary>Whether all choices must have different values. If 0.5 and 1/2 were both offered, only one of them would be marked right.</summary>
    public virtual bool NeedsDistinctNumbers => false;

    /// <summary>Reads the question's settings for this way to answer, such as the range of a number line.</summary>
    public virtual void ReadSettings(Question question) { }

    /// <summary>
    /// Prepares the widget in which the pupil answers, and shows it if the question hasn't done so. At this time, the question hasn't worked out its
    /// right answer yet.
    /// </summary>
    public virtual void storeAnswer() { }

    /// <summary>
    /// Shuffles choices that normally have a fixed order. Exams call this, so that pupils can't tell each other "take the second one".
    /// </summary>
    public virtual void ShuffleChoices() { }

    /// <summary>Updates which choices are chosen, after the pupil has pressed a choice button.</summary>
    public virtual void checkTheButtons(Button clickedBtn) { }

    /// <summary>Lays out the choice buttons.</summary>
    public virtual void viewButtons() { }

    /// <summary>Handles a tap or a drag on the squared paper.</summary>
    public virtual void clickEvent(ChartTap args) { }

    /// <summary>Marks the answer on the screen, and returns whether it is right. The parameter receives the pupil's answer.</summary>
    public virtual bool checkResult(ref string studentAnswer) => true;

    /// <summary>The pupil's answer as a text from which <see cref="setStudentAnswer"/> restores it on the screen.</summary>
    public virtual string getStudentAnswer()
    {
        var answer = "";
        checkResult(ref answer);
        return answer;
    }

    /// <summary>Restores the pupil's answer on the screen. The pupil can then change it.</summary>
    public virtual void setStudentAnswer(string stuAnswer) { }

    /// <summary>Whether the answer on the screen is right. The screen doesn't change.</summary>
    public virtual bool getResult() => true;

    /// <summary>Whether the typed parts of an answer are right. False for answers that are drawn or chosen.</summary>
    protected virtual bool ArePartsRight(IReadOnlyList<string> typedParts) => false;

    /// <summary>Whether a wrong answer has the right numbers, and only its units are wrong.</summary>
    public bool HasOnlyUnitWrong(string givenAnswer)
    {
        string[] parts = givenAnswer.Split('!'),
            numbers = [.. parts.Select(TypedNumber.WithoutUnit)];
        return !numbers.SequenceEqual(parts) && ArePartsRight(numbers);
    }

    /// <summary>The text of an empty answer. An answer with this text counts as not given.</summary>
    public virtual string getNoAnswerString() => "";

    /// <summary>Whether the answer is finished. For example, a line is unfinished while the pupil has drawn only one of its two points.</summary>
    public virtual bool IsComplete => true;

    /// <summary>The pupil's answer in the form in which an exam's results store it.</summary>
    public virtual string getStuAnswerForDB()
    {
        var answer = getStudentAnswer();
        return answer == getNoAnswerString() ? NoAnswer.StoredText : answer;
    }

    /// <summary>Always returns an empty list. Nothing calls this method.</summary>
    public virtual List<string> getAnswerValues() => [];

    /// <summary>Shows a stored answer and the right one. <paramref name="isCorrect"/> is "1" if the answer was marked right.</summary>
    public virtual void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect) { }

    /// <summary>Does nothing. Nothing calls this method.</summary>
    public virtual void setCustomPos(SceneObject widget) { }

    /// <summary>Resets the choice buttons and the input fields, and removes everything from the answer area.</summary>
    public virtual void clearUiA()
    {
        foreach (var button in Screen.Choices?.buttons ?? [])
            button.Reset();
        Screen.AnswerArea?.DestroyChildren();
        foreach (var field in new[] { Screen.UpperAnswerField, Screen.LowerAnswerField })
        {
            if (field != null)
                (field.Active, field.Value) = (false, "");
            field.Reset();
        }
    }
}
