namespace Vantoq.App;

/// <summary>The pupil fills columns of cells: a bar chart, or how much of each thing there is (method 18). Only the height of a column counts.</summary>
public sealed class ColumnRepresentationShadingMethod : FatherOfTheAnswer
{
    ColumnRepresentationMgr colMgr = null!;
    static string[] Correct => Question.theCorrectAnswer.Split('!');

    /// <summary>The height of each column that an answer names; some answers go on with zeros for columns that aren't there.</summary>
    string[] Heights => [.. Correct.Select((_, i) => NumberText.Of(colMgr.Counts.ElementAtOrDefault(i)))];

    static ColumnRepresentationMgr Add() => Main.AnsParents!.Add(Resources.Make("shadingQ_" + Question.graphicShadingState)).Need<ColumnRepresentationMgr>();

    public override void storeAnswer()
    {
        clearUiA();
        Main.AnsParents!.Active = true;
        colMgr = Add();
    }

    public override bool getResult() => getStudentAnswer() == Question.theCorrectAnswer;
    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = getStudentAnswer();
        ShowMarked();
        return getResult();
    }
    void ShowMarked()
    {
        if (colMgr.IsMarked) return;
        bool[] verdicts = [.. Heights.Zip(Correct, (height, correct) => height == correct)];
        colMgr.Mark(verdicts);
        if (verdicts.Contains(false)) OfferCorrect();
    }
    /// <summary>The right columns are as large as the pupil's, so they take turns.</summary>
    void OfferCorrect()
    {
        var tabs = Main.AnsParents!.Add(Resources.Make("ColumnRepresentationShadingMethod_Toggle"));
        tabs.PutFirst();
        var correct = Add();
        correct.Fill(Correct.Select(count => int.Parse(count, NumberText.Culture)));
        correct.Mark(Correct.Select(_ => true));
        tabs.Need<TogglesMgr>().Offer(colMgr.Object, correct.Object);
    }

    public override string getStudentAnswer() => string.Join('!', Heights);
    public override string getStuAnswerForDB() => getStudentAnswer();
    public override string getNoAnswerString() => string.Join('!', Correct.Select(_ => "0"));

    public override void setStudentAnswer(string stuAnswer)
    {
        storeAnswer();
        if (!NoAnswer.Is(stuAnswer)) colMgr.Fill(stuAnswer.Split('!').Select(count => int.Parse(count, NumberText.Culture)));
    }
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        setStudentAnswer(string.Join('!', stuAnswer));
        ShowMarked();
    }
}
