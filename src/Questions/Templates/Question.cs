namespace Vantoq.Questions;

/// <summary>
/// The base of all questions. One object serves all instances of a question, each of which has its own numbers. For each instance the exercise scene
/// calls clearUI, setState, getLimitations (a new instance) or setValues (a stored one), fixAnswerWay, prepareUI, getValues, getQuestion, getAnswer,
/// checkAnswer.
/// </summary>
public abstract partial class Question
{
    /// <summary>States are variants of a question, counted from 1.</summary>
    public int numofstates = 1,
        presentstate = 1;

    // ---- answers

    /// <summary>The evaluated correct answer of the instance, and the formula it comes from.</summary>
    public string correctAnswer = "",
        trueAnswer = "";

    /// <summary>The choices offered, in the order of the buttons.</summary>
    public string solution1 = "",
        solution2 = "",
        solution3 = "",
        solution4 = "";

    /// <summary>The formulas of the wrong answers.</summary>
    public string answer0 = "",
        answer1 = "",
        answer2 = "",
        answer3 = "",
        answer4 = "";

    /// <summary>What the input is compared with; several parts are joined with "!".</summary>
    public string theCorrectAnswer = "";

    /// <summary>Another right answer. Where boxes are tested by conditions, it holds these.</summary>
    public string theSecondCorrectAnswer = "";
    public string graphicShadingState = "",
        deNominatorForGraphicShading = "";

    /// <summary>How many answers (fields, items) the answer method builds.</summary>
    public int answerNum;
    public List<string> answerValue = [];

    /// <summary>The answer texts of the instance, the correct one first.</summary>
    public List<string> answers = [];
    public bool isQFrac;

    /// <summary>What was typed into a box, in the form of the right answer.</summary>
    public virtual string Meant(string typed, int box) => typed;

    /// <summary>The text asks for a form, such as the simplest one, so an equal fraction in the boxes isn't enough.</summary>
    public bool formCounts;

    /// <summary>The text asks for a decimal, so 1/8 isn't right for 0.125.</summary>
    public bool asDecimal;

    /// <summary>The text asks for an order, so the numbers of a sum or a product can't change places.</summary>
    public bool orderCounts;

    /// <summary>What stays empty means none: coins or minutes are counted, the values of digits added, or pictures circled, however many there are.</summary>
    public bool emptyIsNone;

    public readonly Dictionary<int, AnswerProperties> propertiesHolder = [];

    // ---- what an instance shows

    /// <summary>The letter of the screen layout.</summary>
    public string questionState = "";

    /// <summary>The question as its pupil reads it.</summary>
    public virtual string ShownText => "";

    /// <summary>The numbers of the picture and of the widget to answer in; below 0 for none.</summary>
    public virtual int PictureNumber => -1;
    public virtual int WidgetNumber => -1;

    /// <summary>The numbers of all pictures to shade that this question can show.</summary>
    public virtual IEnumerable<int> ShadingNumbers => [];

    /// <summary>Values and texts that picture and widget find as "x0" and "{0}".</summary>
    public virtual IReadOnlyList<double> Values => [];
    public virtual IReadOnlyList<string> Labels => [];

    /// <summary>Labels that would give the answer away, so that no picture shows them by itself.</summary>
    public virtual IReadOnlySet<int> HiddenLabels => new HashSet<int>();

    /// <summary>What the picture can't find among the values and labels.</summary>
    public virtual PictureChoice PictureChoice => default;

    /// <summary>A figure that the question draws itself.</summary>
    public virtual Figure? OwnFigure => null;

    /// <summary>Rows of a table beside the text, from its title on. Null stands for a box.</summary>
    public virtual IEnumerable<IEnumerable<string?>>? OwnTable => null;
    public PictureValues PictureValues => new(Values, Labels, HiddenLabels) { Choice = PictureChoice };

    /// <summary>What else tells this instance from others: cells, items, data. The choice of a picture counts only where there are several.</summary>
    public virtual IEnumerable<string?> AlsoShown =>
        PictureChoice.Figures != null ? Values.Select(NumberText.Of)
        : QuestionFingerprint.EntryOf(this).Contains("\"switch\"") ? [$"{PictureChoice}".Trim()]
        : [$"{PictureChoice with { Variant = null }}".Trim()];

    /// <summary>A capital A that stands alone in the text becomes the letter of a point.</summary>
    public virtual bool HasLetteredPoint => false;

    /// <summary>The choices are buttons. Otherwise wrong answers may be missing or equal.</summary>
    public virtual bool OffersChoices => WidgetNumber < 0;

    /// <summary>Labels that an answer is made of: named in its formula, or the formula itself.</summary>
    protected IReadOnlySet<int> LabelsInAnswers(List<string>? labels) =>
        Enumerable
            .Range(0, labels?.Count ?? 0)
            .Where(i => WrongFormulas.Prepend(trueAnswer).Any(answer => answer == labels![i] || answer.Contains($"@l{i}@")))
            .ToHashSet();

    // ---- expressions to put in order

    public List<string> operations = [];

    /// <summary>What stands for an operation on the screen, by its place in the list.</summary>
    public Dictionary<int, string> operationsKeys = [];
    public int ordering;
    public bool ignoreSign;
    public List<double> orderedOperationsValues = [];
    public List<int> orderedOperationsIndicis = [];

    public Scattering? scattering;
    public KeyScattering? scatter;

    // ---- look

    public bool indianTextInTheButton;

    /// <summary>Replaces the stored state letter when a report replays the question.</summary>
    public bool editSetValuesOnReview;
    public string newQuestionStateForReview = "A";
    public int numOfDecimalPlaces = 4;
    public string qusTextTerm = "";

    /// <summary>Pictures inside the text: "@p0@" stands for the first one.</summary>
    public List<string> ImgName = [];
    public string picName = "";

    /// <summary>Fractions with the denominator 1 are written as whole numbers.</summary>
    public bool ignoreDomIfOne,
        ignoreDomIfOneInSimpleQusLabel = true;
    public bool useSign;

    // ---- the definition, for descriptions of the question

    public string questionTextWithoutEdit = "",
        qusDiscription = "";
    public List<string>? globalLabels = [];
    public List<Limitation>? globalLimitations = [];

    // ---- what the exercise scene drives, in this order

    public virtual void setState(int st) => presentstate = st;

    public virtual int getState() => presentstate;

    /// <summary>The question that is really shown.</summary>
    public virtual Question GetClassQuestion() => this;

    /// <summary>The question that is really shown in this state, ready to be drawn.</summary>
    public Question InState(int state)
    {
        setState(state);
        var question = GetClassQuestion();
        question.setState(state);
        return question;
    }

    public virtual List<Question>? getMultiQuestionList() => null;

    /// <summary>Draws a new instance.</summary>
    public virtual void getLimitations() { }

    /// <summary>Restores an instance from what <see cref="getValues"/> gave.</summary>
    public virtual void setValues(string[] values) { }

    public virtual void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        AnswerWay = answerWay;
        answerWay?.TakeSettings(this);
    }

    /// <summary>The ids of the ways to answer that suit the question, where the stock says them.</summary>
    public IReadOnlyList<int> ways = [];

    /// <summary>How the instance is answered, where that is known.</summary>
    protected FatherOfTheAnswer? AnswerWay { get; set; }

    /// <summary>Fills texts and answers, and builds the screen below the given object; without one, there is nothing to see.</summary>
    public virtual void prepareUI(SceneObject? textQuestion) { }

    /// <summary>The instance as texts without "!". One of them is the letter of the screen layout, "A" to "H".</summary>
    public virtual List<string> getValues() => [];

    public virtual string getQuestion() => ShownText;

    /// <summary>Fills the four choices.</summary>
    public virtual void getAnswer() { }

    public virtual void checkAnswer() { }

    /// <summary>Fills the instance's values into an expression and evaluates it.</summary>
    public virtual string doOperatorAndFillVars(string text, out double numiricValue) =>
        FormulaNotation.Evaluate(Filled(text), numOfDecimalPlaces, out numiricValue);

    /// <summary>Fills the places of another text as those of the question's own.</summary>
    public virtual string Filled(string text) => Placeholders.Fill(text, ValueOf);

    string? ValueOf(char kind, int i) =>
        kind switch
        {
            'x' when i < Values.Count => NumberText.Of(Values[i]),
            'l' => Labels.ElementAtOrDefault(i),
            _ => null,
        };

    public string doOperatorAndFillVars(string text) => doOperatorAndFillVars(text, out _);

    /// <summary>Everything shared is put back before the next question; overrides add what is their own.</summary>
    public virtual void clearUI(SceneObject? textQuestion)
    {
        indianTextInTheButton = false;
        answerValue = [];
        IQuestionScreen.Current?.Clear(textQuestion);
    }

    // ---- hooks

    public virtual void showImageForExam(SceneObject? textQuestion, bool getImage) { }

    public virtual void setQusState(string st) { }

    public virtual string OriginalText() => ShownText;

    public virtual string getQuestionText() => "";

    public virtual void editImagePos(SceneObject img) { }

    public virtual string replaceMinusForIOS(string text) => text;

    public virtual int getAnswersVar(string s) => answers.IndexOf(s);

    // ---- settings that the banks make

    public virtual void setQusDiscription(string text) => qusDiscription = text;

    /// <summary>What the screen shows beside the text, in its writer's words or in those for its picture.</summary>
    public virtual string getQusDiscription() => qusDiscription != "" ? qusDiscription : PictureDescription.Of(this);

    public virtual void EditSetValuesOnReview(bool edit, string newState) =>
        (editSetValuesOnReview, newQuestionStateForReview) = (edit, newState);

    public virtual void setNumOfDecimalPlaces(int places) => numOfDecimalPlaces = places;

    public virtual void setQusTerm(string term) => qusTextTerm = term;

    public virtual string getQusTerm() => qusTextTerm;

    /// <summary>Can be called once for each way to answer.</summary>
    public void setAnswerProperties(int answerWayKey, AnswerProperties answerProperties) =>
        propertiesHolder.Add(answerWayKey, answerProperties);

    public void setOrderedOperations(List<string> operations, Dictionary<int, string> operationsKeys, int ordering, bool ignoreSign) =>
        (this.operations, this.operationsKeys, this.ordering, this.ignoreSign) = (operations, operationsKeys, ordering, ignoreSign);

    public void setScattering(Scattering scattering) => this.scattering = scattering;

    public void setScatter(KeyScattering scatter) => this.scatter = scatter;

    public void picInQuestion(List<string> ImgName, string picName) => (this.ImgName, this.picName) = ([.. ImgName], picName);

    public void IgnoreDomIfEqualOne(bool on) => ignoreDomIfOne = on;

    public void IgnoreDomIfEqualOneInSimpleQus(bool on) => ignoreDomIfOneInSimpleQusLabel = on;

    public void setSign(bool on) => useSign = on;
}
