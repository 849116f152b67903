namespace Vantoq.App;

/// <summary>
/// Numbers to put in order. The answers are the key to it: for each place the rank of the number that belongs there,
/// "00" being the smallest, up to the first ".".
/// </summary>
public class AscendingAndDeAscendingQuestions : SimpleQuestion
{
    public readonly string newState;
    public readonly bool useTexDraw;
    /// <summary>Which variables are the items. Without them the key names ranks among all variables.</summary>
    public readonly List<int> Index;
    /// <summary>How each item is written.</summary>
    public readonly List<string> strings;
    public List<double> valuesInt = [];
    public List<string> ascending = [];

    readonly List<int> key;

    public AscendingAndDeAscendingQuestions(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
        string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
        List<string>? ascendingList, bool repeatImg, int qusPrefabsloc, int qusPrefabNum, List<int>? Index, List<string>? strings, bool useTexDraw, string newState)
        : base(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
            imageNumber, imagesCount, ascendingList, repeatImg, qusPrefabsloc, qusPrefabNum)
    {
        key = [.. new[] { firstAnswer, answer0, answer1, answer2, answer3, answer4 }.TakeWhile(rank => rank.Trim() != ".").Select(int.Parse)];
        this.Index = [.. Index ?? []];
        this.strings = [.. strings ?? this.Index.ConvertAll(i => $"##@x{i}@")];
        (this.useTexDraw, this.newState) = (useTexDraw, newState);
    }

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var items = Index.Count > 0 ? Index : key;
        valuesInt = [.. items.Take(answerNum).Select(i => variables[i])];
        FillList();
        List<double> ranked = [.. (Index.Count > 0 ? valuesInt : variables).Order()];
        ascending = [.. key.Take(answerNum).Select(rank => NumberText.Of(ranked[rank]))];
        questionState = newState;
    }

    /// <summary>A widget whose items are dragged takes them from here.</summary>
    void FillList()
    {
        if (TheMain.theMainObj.AnsParents?.Children is not [.., var widget, _] || widget.Get<SortingAnswerMgr>() is not { } list) return;
        list.value = [.. valuesInt];
        list.TextUI = Index.Count > 0 ? [.. strings.Take(answerNum).Select(doOperatorAndFillVarsSpical)] : valuesInt.ConvertAll(NumberText.Of);
    }

    public override void checkAnswer() => theCorrectAnswer = string.Join('!', ascending);
    public override string getQuestion() => useTexDraw ? AsFormula() : base.getQuestion();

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
