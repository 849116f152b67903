namespace Vantoq.Questions;

/// <summary>The pupil writes a number or a letter by tracing it (method 22). The answer says whether it was finished, and how many strokes were.</summary>
public sealed class WritingCharacterAnswer : DrawnAnswer
{
    const string Finished = "TRUE",
        Unfinished = "FALSE";
    NumberOrWordWritingMgr charWritingProperties = null!;

    /// <summary>The question's answer is what to write and the way to trace it: "7!Line" or "7!Fill".</summary>
    static NumberOrWordWritingMgr Add()
    {
        var parts = Question.correctAnswer.Split('!');
        var writing = Area.Add(Resources.Make("Prefabs/Number_Word_WritingObject")).Need<NumberOrWordWritingMgr>();
        writing.createCharShape(
            parts[0],
            parts.ElementAtOrDefault(1)?.Trim().ToLowerInvariant() == "line" ? TracingMode.LINE : TracingMode.FILL
        );
        return writing;
    }

    protected override void Build() => charWritingProperties = Add();

    protected override string Answer
    {
        get =>
            $"{(charWritingProperties.userCompletedWriting ? Finished : Unfinished)}!{NumberText.Of(charWritingProperties.drawnPathsCount)}";
        set
        {
            var parts = value.Split('!');
            _ = int.TryParse(parts.ElementAtOrDefault(1), out var strokes);
            _ = int.TryParse(parts.ElementAtOrDefault(2), out var begun);
            charWritingProperties.drawUserCorrectAnswer(parts[0] == Finished ? int.MaxValue : strokes, begun);
        }
    }

    /// <summary>Results store only how many strokes are finished. While the pupil still writes, half a stroke is kept, too.</summary>
    protected override string Drawing => charWritingProperties.Begun is > 0 and var begun ? $"{Answer}!{NumberText.Of(begun)}" : Answer;

    public override string getNoAnswerString() => $"{Unfinished}!0";

    public override bool IsComplete => charWritingProperties.userCompletedWriting;

    protected override bool IsRight(string answer, string correct) => answer.StartsWith(Finished, StringComparison.Ordinal);

    /// <summary>Shows the whole tracing beside an unfinished one.</summary>
    protected override void ShowMarked(string correct, bool isRight)
    {
        charWritingProperties.Stop(isRight ? Verdict.Right : Verdict.Wrong);
        if (isRight)
            return;
        var solution = Add();
        solution.drawUserCorrectAnswer(int.MaxValue);
        solution.Stop(Verdict.Right);
        SideBySide.Arrange(charWritingProperties.Object, solution.Object);
    }
}
