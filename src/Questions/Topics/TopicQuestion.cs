namespace Vantoq.Questions.Topics;

/// <summary>
/// A question with a class of its own, for what templates can't say. The class draws the random numbers of an instance, names those that are stored,
/// and shows what they make: a text, a picture, the right answer and wrong ones. A <see cref="Phrase"/> writes numbers as people do.
/// </summary>
public abstract partial class TopicQuestion : Question
{
    /// <summary>The random numbers of an instance. Each class decides what they mean. The question's text finds them as "@x0@", the picture as "x0".</summary>
    protected List<double> x = [];

    protected TopicQuestion(int variants = 1) => numofstates = variants;

    string text = "";
    int picture,
        widget;
    PictureChoice choice;
    Figure? figure,
        figureOfText;
    List<string> labels = [],
        asked = [];

    // ---- what a class says

    /// <summary>Draws the numbers of an instance. It has its <see cref="Variant"/> already.</summary>
    protected abstract void Draw();

    /// <summary>Names what is stored, in its order: as a rule the numbers and the layout's letter.</summary>
    protected virtual void Store(StoredValues stored) => stored.Numbers(x).Letter();

    /// <summary>
    /// Stores the variant in the row, too. When the row is read, this one counts: other programs know a single state for all variants of these
    /// questions.
    /// </summary>
    protected StoredValues StoreVariant(StoredValues stored)
    {
        stored.Number(ref presentstate);
        return Variant >= 1 && Variant <= numofstates ? stored : throw new FormatException($"{this} has no variant {Variant}.");
    }

    /// <summary>Says what an instance shows, from its numbers alone: the same numbers must always show the same.</summary>
    protected abstract void Show();

    /// <summary>Which of the question's variants is shown, from 1.</summary>
    protected int Variant => presentstate;

    /// <summary>The answer is typed. Texts such as "Which one …?" may need other words then.</summary>
    protected bool IsTyped => AnswerWay is TextBoxAnswerMethod or TextBoxPrefabAnswer;

    // ---- what Show can call

    /// <summary>The question's text, with these values for "@x0@", "@x1@" …, or with the drawn numbers. It can bring a picture along.</summary>
    protected void Ask(string key, params Phrase[] values)
    {
        asked = values.Length > 0 ? Texts(values) : x.ConvertAll(NumberText.Of);
        text = Terms.Filled(key, asked);
        figureOfText = Terms.PictureOf(key) is { } entry ? QuestionPicture.Draw(entry, PictureValues) : null;
    }

    /// <summary>The right answer, then wrong ones: one makes a choice between two, three are all offered, of five three are drawn with the instance.</summary>
    protected void Answer(Phrase right, params Phrase[] wrong)
    {
        choicesMethod = Texts(wrong);
        answers = wrong.Length > 3 ? WithWrongAnswers($"{right}") : [$"{right}", .. choicesMethod];
    }

    /// <summary>"Which of these …?": the choices are part of what is asked.</summary>
    public virtual bool AsksWhichOfThese => false;

    /// <summary>
    /// Offers a fraction, and wrong ones with one more above the line, below it, or both. If the fraction is a whole, one more on both sides would
    /// make a whole again, so one has less above.
    /// </summary>
    protected void AnswerNearFraction(double above, double below) =>
        Answer(
            Frac(above, below),
            Frac(above + 1, below),
            Frac(above, below + 1),
            above == below ? Frac(above - 1, below) : Frac(above + 1, below + 1)
        );

    /// <summary>Yes or no, or another pair of words.</summary>
    protected void AnswerWhether(bool isSo, string yes = "yes", string no = "no") => Answer(Word(isSo ? yes : no), Word(isSo ? no : yes));

    /// <summary>Which sign belongs between two numbers.</summary>
    protected void AnswerSign(double left, double right)
    {
        var sign = SignBetween(left, right);
        Answer(sign, [.. Signs.Where(other => other != sign), Word("nothing")]);
    }

    protected static string SignBetween(double left, double right) =>
        left < right ? "<"
        : left > right ? ">"
        : "=";

    /// <summary>A widget with a box for each answer.</summary>
    protected void Boxes(int widget, params Phrase[] right)
    {
        this.widget = widget;
        answers = Texts(right);
        answerNum = right.Length;
    }

    /// <summary>A widget with a box for each answer. The text asks for a form, such as the simplest one, so equal fractions aren't right.</summary>
    protected void BoxesInThisForm(int widget, params Phrase[] right)
    {
        Boxes(widget, right);
        formCounts = true;
    }

    /// <summary>Other answers are right as well: "@b0@/@b1@=2/3" tests the first two boxes.</summary>
    protected void OrWhere(string condition) => theSecondCorrectAnswer = condition;

    /// <summary>Every fraction that is equal to this one is right, but not this one itself, which the task shows.</summary>
    protected void OrEqualTo(double above, double below) =>
        OrWhere($"@b0@/@b1@={above}/{below}!not (@b0@={above} and @b1@={below})!@b0@isInt!@b1@isInt");

    /// <summary>
    /// Shows the picture with this number in the content. The choice holds what the picture can't read from the numbers: <c>Picture(1078, new(Counts:
    /// counts))</c>.
    /// </summary>
    protected void Picture(int number, PictureChoice choice = default) => (picture, this.choice) = (number, choice);

    /// <summary>A figure that the class draws itself.</summary>
    protected void Picture(Figure figure) => this.figure = figure;

    /// <summary>Texts for the picture and the widget, which find them as "{0}", "{1}" …</summary>
    protected void Label(params Phrase[] texts) => labels = Texts(texts);

    /// <summary>What a figure of the class's own says, for people who read questions as text.</summary>
    protected void Describe(string key, params Phrase[] values) => setQusDiscription(Terms.Filled(key, Texts(values)));

    protected static string Word(string key) => Terms.Get(key);

    protected static string Listed(params IEnumerable<string> words) => string.Join(Language.IsArabic ? "، " : ", ", words);

    static List<string> Texts(Phrase[] phrases) => [.. phrases.Select(phrase => $"{phrase}")];

    /// <summary>Fills other texts, such as solutions. "@x0@" is the same as in the question's text, where it can also be a name.</summary>
    public override string Filled(string text) =>
        Placeholders.Fill(text, (kind, i) => kind == 'x' ? asked.ElementAtOrDefault(i) : LabelOf(kind, i));

    string? LabelOf(char kind, int i) => kind == 'l' ? labels.ElementAtOrDefault(i) : null;

    // ---- what the exercise asks

    public override string ShownText => text;
    public override int PictureNumber => picture;
    public override int WidgetNumber => widget;
    public override IReadOnlyList<double> Values => x;
    public override IReadOnlyList<string> Labels => labels;
    public override PictureChoice PictureChoice => choice;
    public override Figure? OwnFigure => figure ?? figureOfText;
    public override IEnumerable<string?> AlsoShown =>
        [.. base.AlsoShown, .. HasPicture ? x.ConvertAll(NumberText.Of) : [], .. AsksWhichOfThese ? answers.Order().ToList() : []];
    protected virtual bool HasPicture => picture >= 0 || figure != null || QuestionPicture.EntryOfWidget(WidgetNumber) != null;

    public override void getLimitations() =>
        DrawInstance(() =>
        {
            ChooseWrongAnswers(["1", "2", "3", "4", "5"]);
            Draw();
        });

    public override List<string> getValues()
    {
        var stored = new StoredValues(this);
        Store(stored);
        return stored.Texts;
    }

    public override void setValues(string[] values) => Store(new StoredValues(this, values));

    public override void prepareUI(SceneObject? textQuestion)
    {
        text = "";
        picture = widget = -1;
        (choice, figure, labels) = (default, null, []);
        (questionState, theSecondCorrectAnswer, answerNum) = ("", "", 1);
        Show();
        if (questionState == "")
            questionState =
                widget >= 0 ? "C"
                : picture >= 0 || OwnFigure != null ? "A"
                : "B";
        Widget.Show(this, textQuestion);
        if (textQuestion == null)
            return;
        if (OwnFigure != null)
            textQuestion.Add(Figure.Shown(OwnFigure));
        if (picture >= 0)
            textQuestion.Add(Resources.Make($"qImg_{picture}")).Find<IQuestionFigure>()?.Show(PictureValues);
    }

    public override void getAnswer()
    {
        if (OffersChoices)
            Offer([.. answers]);
    }

    /// <summary>What the bank says of the numbers that are drawn.</summary>
    protected virtual IReadOnlyList<Limitation> Limitations => [];

    /// <summary>The question in plain Arabic.</summary>
    public override string getAIQuestion()
    {
        prepareUI(null);
        checkAnswer();
        return text == ""
            ? "No TEXT"
            : $"{text}{(Limitations.Count > 0 ? Described(Limitations) : "")}\n--- الخيارات: \n{string.Join(" \n ", answers)} \n الخيار {theCorrectAnswer.Replace("!", "، ")} هو الإجابة الصحيحة---\n :الوصف {getQusDiscription()}";
    }

    /// <summary>An instance is described with its values.</summary>
    public override string getQusDiscription() =>
        Placeholders.Fill(base.getQusDiscription(), (kind, i) => kind == 'x' && i < x.Count ? NumberText.Of(x[i]) : LabelOf(kind, i));

    public override void checkAnswer()
    {
        theCorrectAnswer = OffersChoices ? answers[0] : string.Join('!', answers);
        if (theSecondCorrectAnswer != "")
            answer0 = theCorrectAnswer;
    }
}
