namespace Vantoq.Questions;

/// <summary>
/// The pupil drags the items of a list into order (method 20). The question puts two widgets into the answer area: the list, with its items, and a
/// hidden one for the right order. Every order counts as an answer, also the first one; its parts are the items' names.
/// </summary>
public sealed class SortingAnswer : TextBoxPrefabAnswer
{
    SortingAnswerMgr Offered => PupilsCopy.Need<SortingAnswerMgr>();
    ArrangeItemsControl List => PupilsCopy.Need<ArrangeItemsControl>();

    protected override List<string> Given => [.. List.Items.Select(item => Offered.Names[item.Item])];

    protected override string Stored(string given) => given;

    public override BoxJudge MarkingOf(Question question) => (given, correct) => BoxMarking.InOrder(given, correct);

    public override void storeAnswer() => Fill([]);

    protected override void Fill(string[] parts) => List.Bind(Offered.Restored(parts).Select(item => (item, Offered.TextUI[item])));

    protected override void ShowMarked(Verdict[] verdicts, string[] correct)
    {
        foreach (var (item, verdict) in List.Items.Zip(verdicts))
            item.Mark(verdict);
        CorrectCopy.Need<SortedOrder>().Show(Offered.Restored(correct).Select(item => Offered.TextUI[item]));
    }

    /// <summary>Without a stored order only the right one is shown.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        base.setAnswerValues(correctAnswers, stuAnswer, isCorrect);
        if (stuAnswer.All(NoAnswer.Is))
            (PupilsCopy.Active, CorrectCopy.Active) = (false, true);
    }
}
