namespace Vantoq.App;

/// <summary>The pupil fills the empty cells of the table on the screen (method 12). A second table shows the right answers.</summary>
public sealed class TextBoxTableAnswer : TextBoxPrefabAnswer
{
    static bool HasTwoColumns => Main.table2Columns!.Active;
    protected override SceneObject PupilsCopy => HasTwoColumns ? Main.table2Columns! : Main.table3Columns!;
    protected override SceneObject CorrectCopy => HasTwoColumns ? Main.table2ColumnsAns! : Main.table3ColumnsAns!;
    protected override IEnumerable<InputField> Boxes(SceneObject copy) => ((NumberTable)copy).Boxes;
    protected override string Stored(string given, string correct) => given;

    /// <summary>When nothing was filled in, the record says so once.</summary>
    public override string getStuAnswerForDB() => getStudentAnswer() is var answer && answer == getNoAnswerString() ? NoAnswer.Text : answer;

    /// <summary>A stored answer stands beside the right one, also when it was right.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        base.setAnswerValues(correctAnswers, stuAnswer, isCorrect);
        CorrectCopy.Active = true;
    }
}
