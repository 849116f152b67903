namespace Vantoq.Questions;

/// <summary>
/// Items to put in order. The answers are the key to it: for each place the rank of the item that belongs there,
/// "00" being the smallest, up to the first ".".
/// </summary>
public abstract class SortingQuestion : SimpleQuestion
{
    public readonly string newState;

    /// <summary>The places of the items among the drawn values. Without them the question chooses its items.</summary>
    public readonly List<int> Index;
    public List<double> valuesInt = [];
    public List<string> ascending = [];
    protected readonly List<int> key;

    private protected SortingQuestion(Template template, List<int>? Index, string newState)
        : base(template)
    {
        key = [.. WrongFormulas.Prepend(trueAnswer).TakeWhile(rank => rank.Trim() != ".").Select(int.Parse)];
        (this.Index, this.newState) = ([.. Index ?? []], newState);
    }

    public override IEnumerable<string?> AlsoShown => valuesInt.Select(NumberText.Of);

    /// <summary>Draws anew until it fits; some questions draw nothing, so not for ever.</summary>
    protected static void DrawUntil(Func<bool> fits)
    {
        const int tries = 20;
        for (int i = 0; i < tries && !fits(); i++) { }
    }

    /// <summary>1/3 and 2/6 are equal, however they were worked out.</summary>
    protected static bool AreDifferent(params IEnumerable<double> items) =>
        items.GroupBy(item => Math.Round(item, 9)).All(equal => equal.Count() == 1);

    /// <summary>The items in the order in which they are offered, with their texts as formulas.</summary>
    protected abstract List<(double Value, string Text)> Items();

    /// <summary>The items as they are written, in the order that is wanted.</summary>
    public List<string> InOrder
    {
        get
        {
            var items = Items();
            return ascending.ConvertAll(value => items.Find(item => NumberText.Of(item.Value) == value).Text);
        }
    }

    /// <summary>The values among which the key counts its ranks.</summary>
    protected virtual List<double> Ranked => valuesInt;

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var items = Items();
        valuesInt = items.ConvertAll(item => item.Value);
        List<double> ranked = [.. Ranked.Order()];
        ascending = [.. key.Take(answerNum).Select(rank => NumberText.Of(ranked[rank]))];
        DrawUntil(() => // shuffled again if already in order: swapping two fixed items instead would soon be guessed
        {
            Chance.Shuffle(items);
            return !ascending.SequenceEqual(items.Select(item => NumberText.Of(item.Value)));
        });
        FillList(items);
        questionState = newState;
    }

    /// <summary>Hands the items to the widget in which they are dragged, if there is one.</summary>
    static void FillList(List<(double Value, string Text)> items)
    {
        if (IQuestionScreen.Current?.AnswerArea?.Children is not [.., var widget, _] || widget.Get<SortingAnswerMgr>() is not { } list)
            return;
        (list.value, list.TextUI) = (items.ConvertAll(item => item.Value), items.ConvertAll(item => item.Text));
    }

    public override void checkAnswer() => theCorrectAnswer = string.Join('!', ascending);

    public override string getQuestionString(bool withTextAndImage) => WithOrder(base.getQuestionString(withTextAndImage));

    public override string getQuestionWithOutImageAndI2Text() => getQuestionString(false);

    string WithOrder(string definition)
    {
        const int placeOfOrder = 11;
        List<string> fields = [.. definition.Split('#')];
        fields.Insert(Math.Min(placeOfOrder, fields.Count), string.Concat(ascending.Select(value => $"({value})")));
        return string.Join('#', fields);
    }
}
