namespace Vantoq.Questions;

/// <summary>
/// The base class of all questions. An instance of a question has its own random values; one object shows many instances, one after the other. For
/// each instance the exercise scene calls these methods in order: setState, clearUI, getLimitations (new instance) or setValues (stored instance),
/// fixAnswerWay, prepareUI, getValues, getQuestion, getAnswer, checkAnswer.
/// </summary>
public abstract partial class Question
{
    /// <summary>The number of variants ("states") of the question, and the current variant, counted from 1.</summary>
    public int numofstates = 1,
        presentstate = 1;

    // ---- answers

    /// <summary>The right answer of the current instance. Its formula is in "trueAnswer".</summary>
    public string correctAnswer = "",
        trueAnswer = "";

    /// <summary>The answer choices, in the order of the buttons.</summary>
    public string solution1 = "",
        solution2 = "",
        solution3 = "",
        solution4 = "";

    /// <summary>The formulas of the wrong answers, or of the right answers for the second and further answer boxes.</summary>
    public string answer0 = "",
        answer1 = "",
        answer2 = "",
        answer3 = "",
        answer4 = "";

    /// <summary>The right answer with which the pupil's answer is compared. Several parts are joined with "!".</summary>
    public string theCorrectAnswer = "";

    /// <summary>A second right answer, or the conditions that the answer boxes must fulfil, such as "@b0@ + @b1@ = 10".</summary>
    public string theSecondCorrectAnswer = "";

    /// <summary>For shading questions: the number of the picture, and in how many equal parts it is divided.</summary>
    public string graphicShadingState = "",
        deNominatorForGraphicShading = "";

    /// <summary>The number of answer boxes or items that the answer method creates.</summary>
    public int answerNum;

    /// <summary>Further values that some answer methods need, such as the corners of a shape to draw.</summary>
    public List<string> answerValue = [];

    /// <summary>
    /// The answers of the current instance, the right one first. In a question with several answer boxes, the others can be right, too.
    /// </summary>
    public List<string> answers = [];

    /// <summary>Whether the question has random fractions, as a FractionQuestion does.</summary>
    public bool isQFrac;

    /// <summary>Converts a text from an answer box to the notation of the right answer.</summary>
    public virtual string NormaliseTypedAnswer(string typedText, int boxIndex) => typedText;

    /// <summary>Whether the answer must have a certain form, such as lowest terms. Then 2/4 is wrong if 1/2 is right.</summary>
    public bool requiresExactForm;

    /// <summary>Whether the answer must be a decimal. Then 1/8 is wrong if 0.125 is right.</summary>
    public bool requiresDecimal;

    /// <summary>Whether the terms of a sum or the factors of a product must be in the order of the right answer.</summary>
    public bool requiresOrder;

    /// <summary>
    /// Whether an empty answer box means 0 if another box is filled, as for numbers of coins or minutes. In other questions, an empty box is an
    /// unanswered one.
    /// </summary>
    public bool treatsEmptyAsZero;

    /// <summary>Settings for answer methods, by the methods' ids.</summary>
    public readonly Dictionary<int, AnswerProperties> propertiesHolder = [];

    // ---- the content of an instance

    /// <summary>
    /// The screen letter, from "A" to "H": it tells what the question shows, such as "B" for text alone. It doesn't change the screen. It is stored
    /// among the values, and its position there helps to read them again.
    /// </summary>
    public string questionState = "";

    /// <summary>The question's text as the pupil reads it.</summary>
    public virtual string ShownText => "";

    /// <summary>The number of the question's picture; negative if there is none.</summary>
    public virtual int PictureNumber => -1;

    /// <summary>The number of the widget with the answer boxes; negative if there is none.</summary>
    public virtual int WidgetNumber => -1;

    /// <summary>The numbers of the pictures to shade that this question can show and that need an entry in the content.</summary>
    public virtual IEnumerable<int> ShadingPictureNumbers => [];

    /// <summary>The values of the question's variables. Pictures and widgets refer to them as "x0", "x1" …</summary>
    public virtual IReadOnlyList<double> Values => [];

    /// <summary>Texts for the picture and the widget, which refer to them as "{0}", "{1}" …</summary>
    public virtual IReadOnlyList<string> Labels => [];

    /// <summary>
    /// The indices of labels that would reveal the answer. A picture shows such a label only if the picture's definition refers to this label
    /// explicitly.
    /// </summary>
    public virtual IReadOnlySet<int> HiddenLabelIndices => new HashSet<int>();

    /// <summary>Settings for the picture that aren't among the values and labels, such as the number of things to show.</summary>
    public virtual PictureOptions PictureOptions => default;

    /// <summary>A figure that the question creates in code, instead of a numbered picture; null if there is none.</summary>
    public virtual Figure? OwnFigure => null;

    /// <summary>The rows of the question's table, beginning with the title. A null cell is an answer box.</summary>
    public virtual IEnumerable<IEnumerable<string?>>? TableRows => null;
    public PictureValues PictureValues => new(Values, Labels, HiddenLabelIndices) { ChosenOptions = PictureOptions };

    /// <summary>
    /// Shown content that isn't in the text or the picture's entry, such as table cells. It distinguishes instances with equal texts.
    /// </summary>
    public virtual IEnumerable<string?> AdditionalContent =>
        PictureOptions.OwnFigures != null ? Values.Select(NumberText.Format)
        : QuestionFingerprint.PictureAndWidgetEntry(this).Contains("\"switch\"") ? [$"{PictureOptions}".Trim()]
        : [$"{PictureOptions with { PictureIndex = null }}".Trim()];

    /// <summary>Whether a lone capital "A" in the text can be replaced by the letter of a random point.</summary>
    public virtual bool HasLetteredPoint => false;

    /// <summary>Whether the pupil chooses among answers. Otherwise wrong answers may be missing or equal.</summary>
    public virtual bool OffersChoices => WidgetNumber < 0;

    /// <summary>The indices of labels that are part of an answer's formula, or equal to one.</summary>
    protected IReadOnlySet<int> LabelIndicesInAnswers(List<string>? labels) =>
        Enumerable
            .Range(0, labels?.Count ?? 0)
            .Where(i => WrongFormulas.Prepend(trueAnswer).Any(answer => answer == labels![i] || answer.Contains($"@l{i}@")))
            .ToHashSet();

    // ---- expressions that are sorted by their values

    /// <summary>
    /// Formulas that are sorted by their values. The answers of chart questions can then refer to a value by its rank: "min_0" is the smallest one.
    /// </summary>
    public List<string> operations = [];

    /// <summary>
    /// Names that are shown in place of a formula's value. The keys are indices in "operations". Formulas without a name are shown as their value.
    /// </summary>
    public Dictionary<int, string> operationsKeys = [];

    /// <summary>Whether the formulas in "operations" are evaluated and sorted. 0 means that they aren't.</summary>
    public int ordering;

    /// <summary>Whether the formulas in "operations" are sorted by their values without minus signs.</summary>
    public bool ignoreSign;

    /// <summary>The values of the formulas in "operations", in ascending order.</summary>
    public List<double> orderedOperationsValues = [];

    /// <summary>The indices of the formulas in "operations", in ascending order of the formulas' values.</summary>
    public List<int> orderedOperationsIndicis = [];

    /// <summary>Shuffles the ranges of variables before each draw. "scatter" is only used if "scattering" is null.</summary>
    public Scattering? scattering;
    public KeyScattering? scatter;

    // ---- display settings

    /// <summary>Whether the answer choices have Eastern Arabic digits (٤٥).</summary>
    public bool indianTextInTheButton;

    /// <summary>Whether a replay in a report has the screen letter "newQuestionStateForReview" instead of the stored one.</summary>
    public bool editSetValuesOnReview;
    public string newQuestionStateForReview = "A";

    /// <summary>The maximum number of decimal places in answers and labels.</summary>
    public int numOfDecimalPlaces = 4;
    public string qusTextTerm = "";

    /// <summary>The names of small pictures inside the text. "@p0@" is the placeholder of the first picture.</summary>
    public List<string> ImgName = [];

    /// <summary>The folder of the pictures in "ImgName".</summary>
    public string picName = "";

    /// <summary>Whether fractions with the denominator 1 are written as whole numbers.</summary>
    public bool ignoreDomIfOne,
        ignoreDomIfOneInSimpleQusLabel = true;

    /// <summary>Whether the minus of a negative fraction is written before the whole fraction, and not inside its parts.</summary>
    public bool useSign;

    // ---- the question's definition, from which its descriptions are made

    public string questionTextWithoutEdit = "",
        qusDiscription = "";
    public List<string>? globalLabels = [];
    public List<Limitation>? globalLimitations = [];

    // ---- methods that the exercise scene calls for each instance

    public virtual void setState(int state) => presentstate = state;

    public virtual int getState() => presentstate;

    /// <summary>Returns the question that is shown. If the variants are separate questions, this is the question of the current variant.</summary>
    public virtual Question GetClassQuestion() => this;

    /// <summary>Selects a variant by its number, counted from 1, and returns the question that is shown for this variant.</summary>
    public Question SelectVariant(int variant)
    {
        setState(variant);
        var question = GetClassQuestion();
        question.setState(variant);
        return question;
    }

    public virtual List<Question>? getMultiQuestionList() => null;

    /// <summary>Draws random values for a new instance.</summary>
    public virtual void getLimitations() { }

    /// <summary>Restores an instance from the values that <see cref="getValues"/> returned.</summary>
    public virtual void setValues(string[] values) { }

    /// <summary>Sets the answer method for the instance. Null means that the method is unknown.</summary>
    public virtual void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        AnswerWay = answerWay;
        answerWay?.ReadSettings(this);
    }

    /// <summary>The ids of the answer methods that suit the question, from the question banks.</summary>
    public IReadOnlyList<int> answerMethodIds = [];

    /// <summary>The answer method of the current instance; null if unknown.</summary>
    protected FatherOfTheAnswer? AnswerWay { get; set; }

    /// <summary>Computes the texts and answers of the instance, and adds its pictures to the given object. With null, nothing is displayed.</summary>
    public virtual void prepareUI(SceneObject? textQuestion) { }

    /// <summary>
    /// The values that are stored to restore the instance later. They mustn't contain "!". In most questions, one value is the screen letter
    /// (<see cref="questionState"/>).
    /// </summary>
    public virtual List<string> getValues() => [];

    public virtual string getQuestion() => ShownText;

    /// <summary>Sets the answer choices (solution1 to solution4).</summary>
    public virtual void getAnswer() { }

    /// <summary>Sets the right answer (theCorrectAnswer) with which the pupil's answer is compared.</summary>
    public virtual void checkAnswer() { }

    /// <summary>Replaces the placeholders in a formula by the instance's values and evaluates it.</summary>
    public virtual string doOperatorAndFillVars(string text, out double numiricValue) =>
        FormulaNotation.Evaluate(FillPlaceholders(text), numOfDecimalPlaces, out numiricValue);

    /// <summary>Replaces the placeholders in a text, such as a solution, by the instance's values and labels.</summary>
    public virtual string FillPlaceholders(string text) => Placeholders.Fill(text, PlaceholderValue);

    string? PlaceholderValue(char kind, int i) =>
        kind switch
        {
            'x' when i < Values.Count => NumberText.Format(Values[i]),
            'l' => Labels.ElementAtOrDefault(i),
            _ => null,
        };

    public string doOperatorAndFillVars(string text) => doOperatorAndFillVars(text, out _);

    /// <summary>Resets the question and the shared widgets before the next question is shown.</summary>
    public virtual void clearUI(SceneObject? textQuestion)
    {
        indianTextInTheButton = false;
        answerValue = [];
        IQuestionScreen.Current?.Clear(textQuestion);
    }

    // ---- methods that do nothing or little unless a class overrides them

    public virtual void showImageForExam(SceneObject? textQuestion, bool showsPicture) { }

    public virtual void setQusState(string state) { }

    public virtual string OriginalText() => ShownText;

    public virtual string getQuestionText() => "";

    public virtual void editImagePos(SceneObject picture) { }

    public virtual string replaceMinusForIOS(string text) => text;

    public virtual int getAnswersVar(string answer) => answers.IndexOf(answer);

    // ---- setters that question banks call

    public virtual void setQusDiscription(string text) => qusDiscription = text;

    /// <summary>Describes the question's picture: with the writer's description if there is one, otherwise with a generated one.</summary>
    public virtual string getQusDiscription() => qusDiscription != "" ? qusDiscription : PictureDescription.Describe(this);

    public virtual void EditSetValuesOnReview(bool isEnabled, string newState) =>
        (editSetValuesOnReview, newQuestionStateForReview) = (isEnabled, newState);

    public virtual void setNumOfDecimalPlaces(int places) => numOfDecimalPlaces = places;

    public virtual void setQusTerm(string term) => qusTextTerm = term;

    public virtual string getQusTerm() => qusTextTerm;

    /// <summary>Adds the settings for an answer method. Throws if this method already has settings.</summary>
    public void setAnswerProperties(int answerWayKey, AnswerProperties answerProperties) =>
        propertiesHolder.Add(answerWayKey, answerProperties);

    public void setOrderedOperations(List<string> operations, Dictionary<int, string> operationsKeys, int ordering, bool ignoreSign) =>
        (this.operations, this.operationsKeys, this.ordering, this.ignoreSign) = (operations, operationsKeys, ordering, ignoreSign);

    public void setScattering(Scattering scattering) => this.scattering = scattering;

    public void setScatter(KeyScattering scatter) => this.scatter = scatter;

    public void picInQuestion(List<string> ImgName, string picName) => (this.ImgName, this.picName) = ([.. ImgName], picName);

    public void IgnoreDomIfEqualOne(bool isEnabled) => ignoreDomIfOne = isEnabled;

    public void IgnoreDomIfEqualOneInSimpleQus(bool isEnabled) => ignoreDomIfOneInSimpleQusLabel = isEnabled;

    public void setSign(bool isEnabled) => useSign = isEnabled;
}
