namespace Vantoq.Questions;

/// <summary>The pupil fills in the empty cells of a table (answer method 12). A second table shows the right answers.</summary>
public sealed class TextBoxTableAnswer : TextBoxPrefabAnswer
{
    /// <summary>The two tables that the question uses. The screen has a pair with two columns, and another pair with three columns.</summary>
    static (NumberTable? PupilsTable, NumberTable? RightAnswerTable) Tables =>
        Screen.GetTables(Screen.GetTables(2).PupilTable!.Active ? 2 : 3);
    protected override SceneObject PupilsWidget => Tables.PupilsTable!;
    protected override SceneObject RightAnswerWidget => Tables.RightAnswerTable!;

    protected override IEnumerable<InputField> BoxesIn(SceneObject widget) => ((NumberTable)widget).Boxes;

    protected override string ToStored(string givenPart) => givenPart;

    /// <summary>The answer to store. An empty table is stored as a single "no answer", instead of a "no answer" for each cell.</summary>
    public override string getStuAnswerForDB() =>
        getStudentAnswer() is var answer && answer == getNoAnswerString() ? NoAnswer.Text : answer;

    /// <summary>Shows a stored answer. The table with the right answers is shown, too, even if all was right.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        base.setAnswerValues(correctAnswers, stuAnswer, isCorrect);
        RightAnswerWidget.Active = true;
    }
}
