namespace Vantoq.Questions;

/// <summary>
/// The base of answers that the pupil draws, shades or traces, or sets on a clock or a number line. Each is converted to a text, which is marked and
/// stored, and from which the drawing is restored.
/// </summary>
public abstract class DrawnAnswer : FatherOfTheAnswer
{
    const double MessageWidth = 960,
        MessageFontSize = 38;
    SceneObject? instruction;

    protected static SceneObject AnswerArea => Screen.AnswerArea!;

    /// <summary>Whether the answer has been marked. The pupil can't change it any more then.</summary>
    protected bool IsMarked { get; private set; }

    /// <summary>The key of a text that tells the pupil how to draw the answer, or "" for none.</summary>
    protected virtual string InstructionTerm => "";

    /// <summary>
    /// Whether the right answer is drawn over the pupil's. If the pupil gave no answer, a sentence then explains that the drawing shows the right
    /// answer.
    /// </summary>
    protected virtual bool RightAnswerReplacesPupils => false;

    /// <summary>The right answer in the form that <see cref="IsRight"/> and <see cref="ShowMarked"/> need.</summary>
    protected virtual string CorrectAnswer => Question.theCorrectAnswer;

    /// <summary>
    /// The pupil's drawing as a text; "" means that nothing is drawn. Setting it restores the drawing, which the pupil can then change.
    /// </summary>
    protected abstract string Answer { get; set; }

    /// <summary>Shows the empty widget in which the pupil draws.</summary>
    protected abstract void BuildWidget();
    protected abstract bool IsRight(string answer, string correctAnswer);

    /// <summary>
    /// Shows which parts of the drawing are right, and the right answer if the pupil's is wrong. This is called only once for an answer.
    /// </summary>
    protected abstract void ShowMarked(string correctAnswer, bool isRight);

    /// <summary>Creates and shows the widget in which the pupil answers, with an instruction if there is one.</summary>
    public override void storeAnswer()
    {
        ShowEmptyWidget();
        if (InstructionTerm != "")
            instruction = AnswerArea.Add(Widgets.TranslatedText(InstructionTerm, MessageFontSize).WithSize(MessageWidth, 0));
    }

    void ShowEmptyWidget()
    {
        clearUiA();
        (AnswerArea.Active, IsMarked) = (true, false);
        BuildWidget();
    }

    void Mark(bool isRight)
    {
        if (IsMarked)
            return;
        IsMarked = true;
        instruction?.Destroy();
        ShowMarked(CorrectAnswer, isRight);
        if (RightAnswerReplacesPupils && Answer == "")
            AnswerArea.Add(Widgets.TranslatedText("OnlyRightDrawn", MessageFontSize, bold: true).WithSize(MessageWidth, 0));
    }

    /// <summary>A text that restores the drawing exactly. Results store only <see cref="Answer"/>, which can leave out details.</summary>
    protected virtual string RestorableAnswer => Answer;
    string AnswerOrNoAnswerText => Answer is not "" and var answer ? answer : getNoAnswerString();

    public override string getStudentAnswer() => Answer != "" ? RestorableAnswer : getNoAnswerString();

    public override string getStuAnswerForDB() => AnswerOrNoAnswerText == getNoAnswerString() ? NoAnswer.StoredText : AnswerOrNoAnswerText;

    public override void setStudentAnswer(string stuAnswer)
    {
        if (!NoAnswer.Is(stuAnswer))
            Answer = stuAnswer;
    }

    public override bool getResult() => Answer is not "" and var answer && IsRight(answer, CorrectAnswer);

    /// <summary>Marks the answer on the screen, and returns whether it is right. The parameter receives the pupil's answer.</summary>
    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = AnswerOrNoAnswerText;
        var isRight = getResult();
        Mark(isRight);
        return isRight;
    }

    /// <summary>Shows a stored answer. The right answer comes from the question, because some stored results lack a part of it.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        ShowEmptyWidget();
        setStudentAnswer(string.Join('!', stuAnswer));
        Mark(isCorrect == "1");
    }
}
