namespace Vantoq.Questions;

/// <summary>
/// The pupil puts random numbers in order. "Index" lists the variables to sort. If this list is empty, the ranks in the template's answers refer to
/// all variables.
/// </summary>
public class AscendingAndDeAscendingQuestions : SortingQuestion
{
    /// <summary>The formulas for the items' texts, such as "##@x0@".</summary>
    public readonly List<string> strings;

    public AscendingAndDeAscendingQuestions(Template template, List<int>? Index = null, List<string>? strings = null, string newState = "C")
        : base(template, Index, newState) => this.strings = [.. strings ?? this.Index.ConvertAll(i => $"##@x{i}@")];

    List<int> ItemIndices => Index.Count > 0 ? Index : ranksInRightOrder;

    /// <summary>
    /// Draws values again while two items are equal. If "Index" is empty, also draws again while the items are already in the right order.
    /// </summary>
    public override void getLimitations() =>
        RetryUntil(() =>
        {
            base.getLimitations();
            if (answerMethodIds.Contains(AnswerMethods.Fill))
                ShuffleItemValues();
            var items = ItemIndices.ConvertAll(index => variables[index]);
            return AreDistinct(items)
                && (Index.Count > 0 || !items.SequenceEqual(ranksInRightOrder.Select(rank => variables.Order().ElementAtOrDefault(rank))));
        });

    /// <summary>
    /// Shuffles the numbers that the text lists, so that their order isn't the same each time. Items to drag are shuffled in prepareUI.
    /// </summary>
    void ShuffleItemValues()
    {
        var numbers = ItemIndices.ConvertAll(index => variables[index]);
        RandomSource.Shuffle(numbers);
        foreach (var (index, number) in ItemIndices.Zip(numbers))
            variables[index] = number;
    }

    protected override List<double> RankedValues => Index.Count > 0 ? valuesInt : variables;

    protected override List<(double, string)> ItemsToSort() =>
        Index.Count > 0
            ? [.. Index.Zip(strings).Take(answerNum).Select(item => (variables[item.First], doOperatorAndFillVarsSpical(item.Second)))]
            : [.. ranksInRightOrder.Take(answerNum).Select(i => (variables[i], NumberText.Format(variables[i])))];
}
