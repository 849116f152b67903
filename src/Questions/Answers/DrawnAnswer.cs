namespace Vantoq.Questions;

/// <summary>
/// An answer that is drawn, shaded, set or traced. It can be read as a text, made again from that text, and shown marked beside the right one.
/// Marking itself looks at texts and numbers only.
/// </summary>
public abstract class DrawnAnswer : FatherOfTheAnswer
{
    const double HintWidth = 960,
        HintLetters = 38;
    SceneObject? hint;

    protected static SceneObject Area => Screen.AnswerArea!;

    /// <summary>The answer has been marked, so it can't be changed any more.</summary>
    protected bool IsMarked { get; private set; }

    /// <summary>The key of the text that says how to draw; empty where a look at the screen is enough.</summary>
    protected virtual string HowTo => "";

    /// <summary>The right answer is drawn in the same place as the pupil's. Where it stands there alone, a sentence says that it isn't the pupil's.</summary>
    protected virtual bool SharesItsPlace => false;

    /// <summary>What the answer is compared with, in the form of <see cref="Answer"/> or in one of the question's own.</summary>
    protected virtual string Correct => Question.theCorrectAnswer;

    /// <summary>The drawing as a text; empty while there is none. Setting it draws it again, open to changes.</summary>
    protected abstract string Answer { get; set; }

    /// <summary>Makes the widget, with nothing drawn in it yet.</summary>
    protected abstract void Build();
    protected abstract bool IsRight(string answer, string correct);

    /// <summary>Shows what is right and what is wrong, once.</summary>
    protected abstract void ShowMarked(string correct, bool isRight);

    public override void storeAnswer()
    {
        Begin();
        if (HowTo != "")
            hint = Area.Add(Parts.Words(HowTo, HintLetters).Sized(HintWidth, 0));
    }

    void Begin()
    {
        clearUiA();
        (Area.Active, IsMarked) = (true, false);
        Build();
    }

    void Mark(bool isRight)
    {
        if (IsMarked)
            return;
        IsMarked = true;
        hint?.Destroy();
        ShowMarked(Correct, isRight);
        if (SharesItsPlace && Answer == "")
            Area.Add(Parts.Words("OnlyRightDrawn", HintLetters, bold: true).Sized(HintWidth, 0));
    }

    /// <summary>The text from which the answer is drawn again exactly as it was. It can say more than <see cref="Answer"/>, which results keep.</summary>
    protected virtual string Drawing => Answer;
    string Result => Answer is not "" and var answer ? answer : getNoAnswerString();

    public override string getStudentAnswer() => Answer != "" ? Drawing : getNoAnswerString();

    public override string getStuAnswerForDB() => Result == getNoAnswerString() ? NoAnswer.Stored : Result;

    public override void setStudentAnswer(string stuAnswer)
    {
        if (!NoAnswer.Is(stuAnswer))
            Answer = stuAnswer;
    }

    public override bool getResult() => Answer is not "" and var answer && IsRight(answer, Correct);

    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = Result;
        var isRight = getResult();
        Mark(isRight);
        return isRight;
    }

    /// <summary>Takes the right answer from the restored question, because some stored rows lack its second part.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        Begin();
        setStudentAnswer(string.Join('!', stuAnswer));
        Mark(isCorrect == "1");
    }
}
