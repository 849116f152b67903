namespace Vantoq.App;

/// <summary>The pupil writes a number or a letter by tracing it (method 22). The answer says whether it was finished, and how many strokes were.</summary>
public sealed class WritingCharacterAnswer : FatherOfTheAnswer
{
    NumberOrWordWritingMgr charWritingProperties = null!;

    /// <summary>The question's answer is what to write and the way to trace it: "7!Line" or "7!Fill".</summary>
    static NumberOrWordWritingMgr Add()
    {
        var parts = Question.correctAnswer.Split('!');
        var writing = Main.AnsParents!.Add(Resources.Make("Prefabs/Number_Word_WritingObject")).Need<NumberOrWordWritingMgr>();
        writing.createCharShape(parts[0], parts.ElementAtOrDefault(1)?.Trim().ToLowerInvariant() == "line" ? TracingMode.LINE : TracingMode.FILL);
        return writing;
    }

    public override void storeAnswer()
    {
        clearUiA();
        Main.AnsParents!.Active = true;
        charWritingProperties = Add();
    }

    public override bool getResult() => charWritingProperties.userCompletedWriting;
    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = getStudentAnswer();
        ShowMarked();
        return getResult();
    }
    /// <summary>Beside an unfinished one stands the whole one.</summary>
    void ShowMarked()
    {
        if (charWritingProperties.IsStopped) return;
        charWritingProperties.Stop(getResult() ? Verdict.Right : Verdict.Wrong);
        if (getResult()) return;
        var correct = Add();
        correct.drawUserCorrectAnswer(int.MaxValue);
        correct.Stop(Verdict.Right);
        RightBeside.Arrange(charWritingProperties.Object, correct.Object);
    }

    static string Answer(bool isFinished, int strokes) => $"{(isFinished ? "TRUE" : "FALSE")}!{NumberText.Of(strokes)}";
    public override string getStudentAnswer() => Answer(getResult(), charWritingProperties.drawnPathsCount);
    public override string getNoAnswerString() => Answer(false, 0);

    public override void setStudentAnswer(string stuAnswer)
    {
        storeAnswer();
        var parts = stuAnswer.Split('!');
        charWritingProperties.drawUserCorrectAnswer(parts[0] == "TRUE" ? int.MaxValue : int.TryParse(parts.ElementAtOrDefault(1), out var strokes) ? strokes : 0);
    }
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        setStudentAnswer(string.Join('!', stuAnswer));
        ShowMarked();
    }
}
