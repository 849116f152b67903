/*
 * Runs a shading question: the picture holds which parts are shaded, and ShadingTask judges that,
 * writes it as text and reads it back. The picture exists only after storeAnswer, which must
 * therefore run before marking or reading an answer; setStudentAnswer calls it itself. A fresh
 * answer and a stored one both end in Show, which marks the picture and adds an example if it was
 * wrong.
 */
namespace Vantoq.App;

/// <summary>The pupil shades parts of a picture by touching them (method 10).</summary>
public sealed class GraphicShadingMethod : FatherOfTheAnswer
{
    FractionsGraphicsMgr pupils = null!;
    static ShadingTask Task => ShadingTask.Of(Question);

    static FractionsGraphicsMgr Add(string family) => Main.AnsParents!.Add(Resources.Make(family + Question.graphicShadingState)).Need<FractionsGraphicsMgr>();

    public override void storeAnswer()
    {
        clearUiA();
        Main.AnsParents!.Active = true;
        pupils = Add("shadingQ_");
    }

    public override bool getResult() => Task.IsRight(pupils.Shaded);
    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = getStudentAnswer();
        Show(getResult());
        return getResult();
    }
    /// <summary>An example of what is right stands with a wrong answer.</summary>
    void Show(bool right)
    {
        // Without this return, checking twice would put a second example into the answer area.
        if (pupils.IsMarked) return;
        pupils.Mark(right ? Verdict.Right : Verdict.Wrong);
        if (!right) ShowCorrect();
    }
    void ShowCorrect()
    {
        var correct = Add("shadingA_");
        // The example is made for as many parts as the new picture has.
        correct.Shade(Task.Example(correct.btnChilds.Count));
        correct.Mark(Verdict.Right);
        RightBeside.Arrange(pupils.Object, correct.Object);
    }

    public override string getStudentAnswer() => Task.Stored(pupils.Shaded);
    public override string getStuAnswerForDB() => getStudentAnswer();
    /// <summary>Asked for before there is a picture, too.</summary>
    public override string getNoAnswerString() => Task.Stored(new bool[Resources.Make("shadingQ_" + Question.graphicShadingState).Need<FractionsGraphicsMgr>().btnChilds.Count]);

    public override void setStudentAnswer(string stuAnswer)
    {
        storeAnswer();
        // A stored "no answer" leaves the new picture as it was made.
        if (!NoAnswer.Is(stuAnswer)) pupils.Shade(Task.Read(stuAnswer, pupils.btnChilds.Count));
    }
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        setStudentAnswer(string.Join('!', stuAnswer));
        // The stored mark decides here; the shading isn't judged again.
        Show(isCorrect == "1");
    }
}
