namespace Vantoq.Questions;

/// <summary>The pupil fills the empty cells of the table on the screen (method 12). A second table shows the right answers.</summary>
public sealed class TextBoxTableAnswer : TextBoxPrefabAnswer
{
    static (NumberTable? Pupils, NumberTable? Right) Tables => Screen.Tables(Screen.Tables(2).Pupils!.Active ? 2 : 3);
    protected override SceneObject PupilsCopy => Tables.Pupils!;
    protected override SceneObject CorrectCopy => Tables.Right!;

    protected override IEnumerable<InputField> Boxes(SceneObject copy) => ((NumberTable)copy).Boxes;

    protected override string Stored(string given) => given;

    /// <summary>When nothing was filled in, the record says so once.</summary>
    public override string getStuAnswerForDB() =>
        getStudentAnswer() is var answer && answer == getNoAnswerString() ? NoAnswer.Text : answer;

    /// <summary>A stored answer stands beside the right one, also when it was right.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        base.setAnswerValues(correctAnswers, stuAnswer, isCorrect);
        CorrectCopy.Active = true;
    }
}
