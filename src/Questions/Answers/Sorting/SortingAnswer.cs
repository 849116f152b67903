namespace Vantoq.Questions;

/// <summary>
/// The pupil sorts a list by dragging its items (answer method 20). An answer lists the items' names in the pupil's order. If the pupil has moved
/// nothing, the first order counts as an answer only where it is right by chance.
/// </summary>
public sealed class SortingAnswer : TextBoxPrefabAnswer
{
    SortingAnswerMgr ItemData => PupilsWidget.GetRequired<SortingAnswerMgr>();
    ArrangeItemsControl ItemList => PupilsWidget.GetRequired<ArrangeItemsControl>();

    protected override List<string> GivenParts => [.. ItemList.Items.Select(item => ItemData.Names[item.ItemNumber])];

    protected override string ToStored(string givenPart) => givenPart;

    public override BoxJudge CreateJudge(Question question) =>
        (givenParts, correctParts) => BoxMarking.JudgeInOrder(givenParts, correctParts);

    public override void storeAnswer() => FillBoxes([]);

    protected override void FillBoxes(string[] parts) =>
        ItemList.ShowItems(ItemData.RestoreOrder(parts).Select(itemIndex => (itemIndex, ItemData.TextUI[itemIndex])));

    protected override void ShowMarked(Verdict[] verdicts, string[] correctParts)
    {
        foreach (var (item, verdict) in ItemList.Items.Zip(verdicts))
            item.Mark(verdict);
        RightAnswerWidget
            .GetRequired<SortedOrder>()
            .Show(ItemData.RestoreOrder(correctParts).Select(itemIndex => ItemData.TextUI[itemIndex]));
    }

    /// <summary>Shows a stored answer. If the pupil gave none, only the right order is shown.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        base.setAnswerValues(correctAnswers, stuAnswer, isCorrect);
        if (stuAnswer.All(NoAnswer.Is))
            (PupilsWidget.Active, RightAnswerWidget.Active) = (false, true);
    }
}
