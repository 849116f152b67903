namespace Vantoq.Questions;

/// <summary>The pupil fills columns of cells: a bar chart, or how much of each thing there is (method 18). Only the height of a column counts.</summary>
public sealed class ColumnRepresentationShadingMethod : DrawnAnswer
{
    ColumnRepresentationMgr colMgr = null!;

    static ColumnRepresentationMgr Add() =>
        Area.Add(Resources.Make("shadingQ_" + Question.graphicShadingState)).Need<ColumnRepresentationMgr>();

    protected override void Build() => colMgr = Add();

    /// <summary>The height of each column that an answer names; some answers go on with zeros for columns that aren't there.</summary>
    protected override string Answer
    {
        get => string.Join('!', Correct.Split('!').Select((_, i) => NumberText.Of(colMgr.Counts.ElementAtOrDefault(i))));
        set => colMgr.Fill(value);
    }

    /// <summary>The same for any number of columns, because it is needed before the right answer is known.</summary>
    public override string getNoAnswerString() => "0!0!0!0";

    public override string getStuAnswerForDB() => getStudentAnswer();

    /// <summary>No column was forgotten; one may rightly stay empty.</summary>
    public override bool IsComplete => colMgr.Counts.Count(height => height > 0) >= Correct.Split('!').Count(height => height != "0");

    protected override bool IsRight(string answer, string correct) => answer == correct;

    /// <summary>The right columns are as large as the pupil's, so two tabs switch between them.</summary>
    protected override void ShowMarked(string correct, bool isRight)
    {
        colMgr.Mark(Answer.Split('!').Zip(correct.Split('!'), (height, right) => height == right));
        if (isRight)
            return;
        var tabs = Area.Add(Resources.Make("ColumnRepresentationShadingMethod_Toggle"));
        tabs.PutFirst();
        var solution = Add();
        solution.Fill(correct);
        solution.Mark(correct.Split('!').Select(_ => true));
        tabs.Need<TogglesMgr>().Offer(colMgr.Object, solution.Object);
    }
}
