namespace Vantoq.Questions;

/// <summary>The pupil traces a number, a letter or a word (answer method 22). The answer "FALSE!2" means: not finished, two strokes done.</summary>
public sealed class WritingCharacterAnswer : DrawnAnswer
{
    const string Finished = "TRUE",
        Unfinished = "FALSE";

    /// <summary>The widget in which the pupil traces.</summary>
    NumberOrWordWritingMgr charWritingProperties = null!;

    /// <summary>
    /// Adds the widget for tracing. The question's answer says what to write, and whether the strokes are thin lines or fill the guide: "7!Line",
    /// "7!Fill".
    /// </summary>
    static NumberOrWordWritingMgr AddTracingWidget()
    {
        var parts = Question.correctAnswer.Split('!');
        var tracingWidget = AnswerArea
            .Add(SceneTemplates.Create("Prefabs/Number_Word_WritingObject"))
            .GetRequired<NumberOrWordWritingMgr>();
        tracingWidget.createCharShape(
            parts[0],
            parts.ElementAtOrDefault(1)?.Trim().ToLowerInvariant() == "line" ? TracingMode.LINE : TracingMode.FILL
        );
        return tracingWidget;
    }

    protected override void BuildWidget() => charWritingProperties = AddTracingWidget();

    protected override string Answer
    {
        get =>
            $"{(charWritingProperties.userCompletedWriting ? Finished : Unfinished)}!{NumberText.Format(charWritingProperties.drawnPathsCount)}";
        set
        {
            var parts = value.Split('!');
            _ = int.TryParse(parts.ElementAtOrDefault(1), out var strokeCount);
            _ = int.TryParse(parts.ElementAtOrDefault(2), out var reachedPointIndex);
            charWritingProperties.drawUserCorrectAnswer(parts[0] == Finished ? int.MaxValue : strokeCount, reachedPointIndex);
        }
    }

    /// <summary>The answer, and how far the pupil has come on an unfinished stroke. Results store the answer without this.</summary>
    protected override string RestorableAnswer =>
        charWritingProperties.ReachedPointIndex is > 0 and var reachedPointIndex
            ? $"{Answer}!{NumberText.Format(reachedPointIndex)}"
            : Answer;

    public override string getNoAnswerString() => $"{Unfinished}!0";

    public override bool IsComplete => charWritingProperties.userCompletedWriting;

    protected override bool IsRight(string answer, string correctAnswer) => answer.StartsWith(Finished, StringComparison.Ordinal);

    /// <summary>Marks the tracing. If it is unfinished, a finished one is shown beside or below it.</summary>
    protected override void ShowMarked(string correctAnswer, bool isRight)
    {
        charWritingProperties.Mark(isRight ? Verdict.Right : Verdict.Wrong);
        if (isRight)
            return;
        var solution = AddTracingWidget();
        solution.drawUserCorrectAnswer(int.MaxValue);
        solution.Mark(Verdict.Right);
        SideBySide.Arrange(charWritingProperties.Owner, solution.Owner);
    }
}
