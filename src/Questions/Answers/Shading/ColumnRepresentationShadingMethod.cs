namespace Vantoq.Questions;

/// <summary>The pupil fills the columns of a bar chart (answer method 18).</summary>
public sealed class ColumnRepresentationShadingMethod : DrawnAnswer
{
    /// <summary>The bar chart that the pupil fills.</summary>
    ColumnRepresentationMgr colMgr = null!;

    static ColumnRepresentationMgr AddChart() =>
        AnswerArea.Add(SceneTemplates.Create("shadingQ_" + Question.graphicShadingState)).GetRequired<ColumnRepresentationMgr>();

    protected override void BuildWidget() => colMgr = AddChart();

    /// <summary>
    /// The height of each column, such as "3!0!5". It has as many parts as the right answer, which can have zeros for columns that don't exist.
    /// </summary>
    protected override string Answer
    {
        get => string.Join('!', CorrectAnswer.Split('!').Select((_, i) => NumberText.Format(colMgr.ColumnHeights.ElementAtOrDefault(i))));
        set => colMgr.Fill(value);
    }

    /// <summary>
    /// The text for an empty answer. It always has four parts, because this text is needed before the right answer, and so the number of columns, is
    /// known.
    /// </summary>
    public override string getNoAnswerString() => "0!0!0!0";

    public override string getStuAnswerForDB() => getStudentAnswer();

    /// <summary>Whether the pupil has filled as many columns as the right answer does.</summary>
    public override bool IsComplete =>
        colMgr.ColumnHeights.Count(height => height > 0) >= CorrectAnswer.Split('!').Count(height => height != "0");

    protected override bool IsRight(string answer, string correctAnswer) => answer == correctAnswer;

    /// <summary>Marks the columns. After a wrong answer, two tabs switch between the pupil's chart and the right one.</summary>
    protected override void ShowMarked(string correctAnswer, bool isRight)
    {
        colMgr.Mark(Answer.Split('!').Zip(correctAnswer.Split('!'), (height, correctHeight) => height == correctHeight));
        if (isRight)
            return;
        var tabs = AnswerArea.Add(SceneTemplates.Create("ColumnRepresentationShadingMethod_Toggle"));
        tabs.MakeFirstChild();
        var solution = AddChart();
        solution.Fill(correctAnswer);
        solution.Mark(correctAnswer.Split('!').Select(_ => true));
        tabs.GetRequired<TogglesMgr>().ShowAnswers(colMgr.Owner, solution.Owner);
    }
}
