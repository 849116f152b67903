namespace Vantoq.Questions.Topics;

/// <summary>
/// The base class for questions that are too complex for templates. A derived class has three methods: <see cref="DrawValues"/> draws the random
/// numbers of an instance, <see cref="StoreValues"/> lists the values to store, and <see cref="Show"/> sets the text, the picture and the answers.
/// </summary>
public abstract partial class TopicQuestion : Question
{
    /// <summary>
    /// The random numbers of the instance. Their meaning differs from class to class. Pictures refer to them as "x0", and texts as "@x0@", unless
    /// <see cref="SetQuestionText"/> is called with other values.
    /// </summary>
    protected List<double> x = [];

    protected TopicQuestion(int variants = 1) => numofstates = variants;

    string questionText = "";
    int pictureNumber,
        widgetNumber;
    PictureOptions pictureOptions;
    Figure? ownFigure,
        figureFromText;
    List<string> labels = [],
        textValues = [];

    // ---- methods that derived classes implement

    /// <summary>
    /// Draws the random values of a new instance and saves them in <see cref="x"/> or in fields. <see cref="Variant"/> is already set.
    /// </summary>
    protected abstract void DrawValues();

    /// <summary>Stores or restores the instance's values in a fixed order. By default, these are the numbers in "x" and the screen letter.</summary>
    protected virtual void StoreValues(StoredValues stored) => stored.Numbers(x).ScreenLetter();

    /// <summary>
    /// Stores or restores the question's variant. This is for questions that other programs store with the same state for all variants, so that the
    /// state doesn't tell the variant.
    /// </summary>
    protected StoredValues StoreVariant(StoredValues stored)
    {
        stored.Number(ref presentstate);
        return Variant >= 1 && Variant <= numofstates ? stored : throw new FormatException($"{this} has no variant {Variant}.");
    }

    /// <summary>
    /// Sets the text, the picture and the answers of the instance. The result may only depend on the stored values, not on new random ones.
    /// </summary>
    protected abstract void Show();

    /// <summary>The number of the current variant, counted from 1.</summary>
    protected int Variant => presentstate;

    /// <summary>Whether the pupil types the answer instead of choosing it.</summary>
    protected bool IsTyped => AnswerWay is TextBoxAnswerMethod or TextBoxPrefabAnswer;

    // ---- methods for Show to call

    /// <summary>
    /// Sets the question's text by its key. The values replace "@x0@", "@x1@" …; without values, the numbers in "x" do. If the content has a picture
    /// for this text, the picture is shown.
    /// </summary>
    protected void SetQuestionText(string key, params FormattedText[] values)
    {
        textValues = values.Length > 0 ? ToTexts(values) : x.ConvertAll(NumberText.Format);
        questionText = Terms.Format(key, textValues);
        figureFromText = Terms.PictureOfText(key) is { } pictureEntry ? QuestionPicture.CreateFigure(pictureEntry, PictureValues) : null;
    }

    /// <summary>
    /// Sets the right answer, and the wrong answers if the pupil chooses. Of five wrong answers, a random selection of three is offered.
    /// </summary>
    protected void SetAnswers(FormattedText rightAnswer, params FormattedText[] wrongAnswers)
    {
        choicesMethod = ToTexts(wrongAnswers);
        answers = wrongAnswers.Length > 3 ? WithWrongAnswers($"{rightAnswer}") : [$"{rightAnswer}", .. choicesMethod];
    }

    /// <summary>Whether the question's text refers to the answer choices, such as "Which of these numbers …?".</summary>
    public virtual bool AsksWhichOfThese => false;

    /// <summary>
    /// Sets a fraction as the right answer. The wrong answers have a numerator, a denominator or both that are greater by 1. If the fraction equals
    /// 1, the last wrong answer has a smaller numerator instead, because its value would be 1, too.
    /// </summary>
    protected void SetFractionAnswers(double numerator, double denominator) =>
        SetAnswers(
            FractionTex(numerator, denominator),
            FractionTex(numerator + 1, denominator),
            FractionTex(numerator, denominator + 1),
            numerator == denominator ? FractionTex(numerator - 1, denominator) : FractionTex(numerator + 1, denominator + 1)
        );

    /// <summary>Sets the answers "yes" and "no", or another pair of words given by their text keys.</summary>
    protected void SetYesNoAnswers(bool isYes, string yesKey = "yes", string noKey = "no") =>
        SetAnswers(Translate(isYes ? yesKey : noKey), Translate(isYes ? noKey : yesKey));

    /// <summary>Sets the comparison sign between two numbers as the right answer. The other two signs and "nothing" are the wrong answers.</summary>
    protected void SetComparisonSignAnswers(double left, double right)
    {
        var sign = ComparisonSign(left, right);
        SetAnswers(sign, [.. ComparisonSigns.Where(other => other != sign), Translate("nothing")]);
    }

    protected static string ComparisonSign(double left, double right) =>
        left < right ? "<"
        : left > right ? ">"
        : "=";

    /// <summary>Shows a widget with answer boxes, and sets the right answer of each box.</summary>
    protected void SetBoxAnswers(int widgetNumber, params FormattedText[] rightAnswers)
    {
        this.widgetNumber = widgetNumber;
        answers = ToTexts(rightAnswers);
        answerNum = rightAnswers.Length;
    }

    /// <summary>
    /// Like <see cref="SetBoxAnswers"/>, but fractions must have the form of the right answer, such as lowest terms: 2/4 is wrong for 1/2.
    /// </summary>
    protected void SetExactBoxAnswers(int widgetNumber, params FormattedText[] rightAnswers)
    {
        SetBoxAnswers(widgetNumber, rightAnswers);
        requiresExactForm = true;
    }

    /// <summary>Also accepts other answers that fulfil a condition. Example: "@b0@/@b1@=2/3" tests the first two answer boxes.</summary>
    protected void AlsoAcceptIf(string condition) => theSecondCorrectAnswer = condition;

    /// <summary>
    /// Also accepts all fractions with the same value as the given one, but not the given fraction itself, which the question shows.
    /// </summary>
    protected void AcceptEqualFractions(double numerator, double denominator) =>
        AlsoAcceptIf($"@b0@/@b1@={numerator}/{denominator}!not (@b0@={numerator} and @b1@={denominator})!@b0@isInt!@b1@isInt");

    /// <summary>
    /// Shows the numbered picture from the content. pictureOptions has settings that the picture can't take from the question's values:
    /// <c>ShowPicture(1078, new(CountPerKind: counts))</c>.
    /// </summary>
    protected void ShowPicture(int number, PictureOptions pictureOptions = default) =>
        (pictureNumber, this.pictureOptions) = (number, pictureOptions);

    /// <summary>Shows a figure that is created in code.</summary>
    protected void ShowPicture(Figure figure) => this.ownFigure = figure;

    /// <summary>Sets texts for the picture and the widget, which refer to them as "{0}", "{1}" …</summary>
    protected void SetLabels(params FormattedText[] texts) => labels = ToTexts(texts);

    /// <summary>Sets a description of the question's figure, for people who read questions as text.</summary>
    protected void SetDescription(string key, params FormattedText[] values) => setQusDiscription(Terms.Format(key, ToTexts(values)));

    protected static string Translate(string key) => Terms.Get(key);

    protected static string JoinWithCommas(params IEnumerable<string> words) => string.Join(Language.IsArabic ? "، " : ", ", words);

    static List<string> ToTexts(FormattedText[] formattedTexts) => [.. formattedTexts.Select(formattedText => $"{formattedText}")];

    /// <summary>Replaces the placeholders in another text, such as a solution. "@x0@" has the same value as in the question's text.</summary>
    public override string FillPlaceholders(string text) =>
        Placeholders.Fill(text, (kind, index) => kind == 'x' ? textValues.ElementAtOrDefault(index) : LabelOf(kind, index));

    string? LabelOf(char kind, int i) => kind == 'l' ? labels.ElementAtOrDefault(i) : null;

    // ---- implementation of the base class

    public override string ShownText => questionText;
    public override int PictureNumber => pictureNumber;
    public override int WidgetNumber => widgetNumber;
    public override IReadOnlyList<double> Values => x;
    public override IReadOnlyList<string> Labels => labels;
    public override PictureOptions PictureOptions => pictureOptions;
    public override Figure? OwnFigure => ownFigure ?? figureFromText;
    public override IEnumerable<string?> AdditionalContent =>
        [
            .. base.AdditionalContent,
            .. HasPicture ? x.ConvertAll(NumberText.Format) : [],
            .. AsksWhichOfThese ? answers.Order().ToList() : [],
        ];
    protected virtual bool HasPicture => pictureNumber >= 0 || ownFigure != null || QuestionPicture.FindWidgetPicture(WidgetNumber) != null;

    public override void getLimitations() =>
        DrawInstance(() =>
        {
            PickWrongAnswers(["1", "2", "3", "4", "5"]);
            DrawValues();
        });

    public override List<string> getValues()
    {
        var stored = new StoredValues(this);
        StoreValues(stored);
        return stored.Texts;
    }

    public override void setValues(string[] values) => StoreValues(new StoredValues(this, values));

    public override void prepareUI(SceneObject? textQuestion)
    {
        questionText = "";
        pictureNumber = widgetNumber = -1;
        (pictureOptions, ownFigure, labels) = (default, null, []);
        (questionState, theSecondCorrectAnswer, answerNum) = ("", "", 1);
        Show();
        if (questionState == "")
            questionState =
                widgetNumber >= 0 ? "C"
                : pictureNumber >= 0 || OwnFigure != null ? "A"
                : "B";
        Widget.Show(this, textQuestion);
        if (textQuestion == null)
            return;
        if (OwnFigure != null)
            textQuestion.Add(Figure.CreateWidget(OwnFigure));
        if (pictureNumber >= 0)
            textQuestion.Add(SceneTemplates.Create($"qImg_{pictureNumber}")).Find<IQuestionFigure>()?.Show(PictureValues);
    }

    public override void getAnswer()
    {
        if (OffersChoices)
            SetShuffledChoices([.. answers]);
    }

    /// <summary>The ranges of the random numbers, if the question bank defines them.</summary>
    protected virtual IReadOnlyList<Limitation> VariableLimitations => [];

    /// <summary>Describes the question under Arabic headings, with its text, its answers and its picture.</summary>
    public override string getAIQuestion()
    {
        prepareUI(null);
        checkAnswer();
        return questionText == ""
            ? "No TEXT"
            : $"{questionText}{(VariableLimitations.Count > 0 ? DescribeVariables(VariableLimitations) : "")}\n--- الخيارات: \n{string.Join(" \n ", answers)} \n الخيار {theCorrectAnswer.Replace("!", "، ")} هو الإجابة الصحيحة---\n :الوصف {getQusDiscription()}";
    }

    /// <summary>Returns the picture's description with the values of the current instance.</summary>
    public override string getQusDiscription() =>
        Placeholders.Fill(base.getQusDiscription(), (kind, i) => kind == 'x' && i < x.Count ? NumberText.Format(x[i]) : LabelOf(kind, i));

    public override void checkAnswer()
    {
        theCorrectAnswer = OffersChoices ? answers[0] : string.Join('!', answers);
        if (theSecondCorrectAnswer != "")
            answer0 = theCorrectAnswer;
    }
}
