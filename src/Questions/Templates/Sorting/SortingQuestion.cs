namespace Vantoq.Questions;

/// <summary>
/// The pupil puts items in order. The template's answers define the right order: each answer is the rank of the item that belongs at this position.
/// "00" is the smallest item, and "." ends the list.
/// </summary>
public abstract class SortingQuestion : SimpleQuestion
{
    /// <summary>The screen letter with which the question is stored (<see cref="Question.questionState"/>).</summary>
    public readonly string newState;

    /// <summary>The indices of the variables or fractions that are the items to sort. If the list is empty, the class selects the items.</summary>
    public readonly List<int> Index;

    /// <summary>The values of the items, in their order before they are shuffled.</summary>
    public List<double> valuesInt = [];

    /// <summary>The values of the items in the right order, as texts.</summary>
    public List<string> ascending = [];

    /// <summary>For each position, the rank of the item that belongs there: 0 is the smallest item.</summary>
    protected readonly List<int> ranksInRightOrder;

    private protected SortingQuestion(Template template, List<int>? Index, string newState)
        : base(template)
    {
        ranksInRightOrder = [.. WrongFormulas.Prepend(trueAnswer).TakeWhile(rank => rank.Trim() != ".").Select(int.Parse)];
        (this.Index, this.newState) = ([.. Index ?? []], newState);
    }

    public override IEnumerable<string?> AdditionalContent => valuesInt.Select(NumberText.Format);

    /// <summary>Repeats a draw until it returns true, at most 20 times. Questions without random values could never succeed.</summary>
    protected static void RetryUntil(Func<bool> tryDraw)
    {
        const int maxAttempts = 20;
        for (int i = 0; i < maxAttempts && !tryDraw(); i++) { }
    }

    /// <summary>Whether all values are different. Rounding hides tiny differences between equal values, such as 1/3 and 2/6.</summary>
    protected static bool AreDistinct(params IEnumerable<double> items) =>
        items.GroupBy(item => Math.Round(item, 9)).All(equalItems => equalItems.Count() == 1);

    /// <summary>Returns the value and the text of each item, in their order before they are shuffled.</summary>
    protected abstract List<(double Value, string Text)> ItemsToSort();

    /// <summary>The texts of the items in the right order.</summary>
    public List<string> ItemTextsInOrder
    {
        get
        {
            var items = ItemsToSort();
            return ascending.ConvertAll(value => items.Find(item => NumberText.Format(item.Value) == value).Text);
        }
    }

    /// <summary>The values to which the ranks in "ranksInRightOrder" refer.</summary>
    protected virtual List<double> RankedValues => valuesInt;

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var items = ItemsToSort();
        valuesInt = items.ConvertAll(item => item.Value);
        List<double> sortedValues = [.. RankedValues.Order()];
        ascending = [.. ranksInRightOrder.Take(answerNum).Select(rank => NumberText.Format(sortedValues[rank]))];
        RetryUntil(() => // shuffles again while the items are already in the right order
        {
            RandomSource.Shuffle(items);
            return !ascending.SequenceEqual(items.Select(item => NumberText.Format(item.Value)));
        });
        FillSortingWidget(items);
        questionState = newState;
    }

    /// <summary>Passes the items to the widget in which the pupil drags them, if the screen has one.</summary>
    static void FillSortingWidget(List<(double Value, string Text)> items)
    {
        // the sorting widget is the last but one child of the answer area
        if (
            IQuestionScreen.Current?.AnswerArea?.Children is not [.., var widget, _]
            || widget.Get<SortingAnswerMgr>() is not { } sortingWidget
        )
            return;
        (sortingWidget.value, sortingWidget.TextUI) = (items.ConvertAll(item => item.Value), items.ConvertAll(item => item.Text));
    }

    public override void checkAnswer() => theCorrectAnswer = string.Join('!', ascending);

    public override string getQuestionString(bool withTextAndImage) => InsertOrder(base.getQuestionString(withTextAndImage));

    public override string getQuestionWithOutImageAndI2Text() => getQuestionString(false);

    string InsertOrder(string definition)
    {
        const int orderFieldIndex = 11;
        List<string> fields = [.. definition.Split('#')];
        fields.Insert(Math.Min(orderFieldIndex, fields.Count), string.Concat(ascending.Select(value => $"({value})")));
        return string.Join('#', fields);
    }
}
