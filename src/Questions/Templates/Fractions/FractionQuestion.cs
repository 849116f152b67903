namespace Vantoq.Questions;

/// <summary>
/// A template question over fractions. Its text and answers hold numbers ("@x0@"), fractions ("@f0@") and labels ("@l0@");
/// in the answers, what stands between two "#" is worked out.
/// </summary>
public partial class FractionQuestion : Question
{
    public string basicText,
        questionText;
    public int variablesCount,
        answersCount;
    public List<double> variables = [];

    /// <summary>Whole part, numerator and denominator of each fraction.</summary>
    public List<List<double>> fracvariables = [];

    /// <summary>The same numbers in one row, for limitations that depend on earlier ones.</summary>
    public List<double> allFracVariables = [];
    public List<Limitation> variablesLimitations;
    public List<List<Limitation>> fracVariablesLimitations;
    public List<Rules> rules;

    /// <summary>The picture's number; it is shown when the count is 1. With -1 the labels stay as they are.</summary>
    public int imageNumber,
        imagesCount;
    public List<string>? labels;
    public List<string> convertedlabels = [];
    public List<Fractions> labelFractions = [];

    /// <summary>Asks for the simplest form, so that a wrong answer may have the right value.</summary>
    public bool mustSimplify;
    public bool ignoreChoices,
        mustSimplifyQusNumbers,
        editFracSize;
    public double newFracSize = 45;

    public FractionQuestion(Template template)
    {
        basicText = questionText = questionTextWithoutEdit = template.text;
        (variablesCount, answersCount, answerNum) = (template.variablesCount, template.answersCount, template.answersCount);
        (variablesLimitations, fracVariablesLimitations, rules) = (template.variablesLimitations ?? [], template.Fractions, template.Rules);
        trueAnswer = correctAnswer = template.firstAnswer;
        answer0 = template.answer0;
        answer1 = template.answer1;
        answer2 = template.answer2;
        answer3 = template.answer3;
        answer4 = template.answer4;
        (imageNumber, imagesCount) = (template.imageNumber, template.imagesCount);
        labels = globalLabels = template.labels;
        globalLimitations = variablesLimitations;
        isQFrac = true;
    }

    public FractionQuestion(
        string text,
        int variablesCount,
        int answersCount,
        List<Limitation> variablesLimitations,
        List<List<Limitation>> fracVariablesLimitations,
        List<Rules> rules,
        string firstAnswer,
        string answer0,
        string answer1,
        string answer2,
        string answer3,
        string answer4,
        int imageNumber,
        int imagesCount,
        List<string>? label
    )
        : this(
            new Template(
                text,
                variablesCount,
                answersCount,
                variablesLimitations,
                firstAnswer,
                answer0,
                answer1,
                answer2,
                answer3,
                answer4,
                imageNumber,
                imagesCount,
                label
            )
            {
                Fractions = fracVariablesLimitations,
                Rules = rules,
            }
        ) { }

    public void setMustSimplify(bool on) => mustSimplify = on;

    public void setMustSimplifyQusNumbers(bool on) => mustSimplifyQusNumbers = on;

    public void changeFracSize(bool editFracSize, double newFracSize) =>
        (this.editFracSize, this.newFracSize) = (editFracSize, newFracSize);

    public override string ShownText => questionText;
    public override int PictureNumber => imagesCount == 1 && imageNumber > 0 ? imageNumber : -1;
    public override IReadOnlyList<double> Values => variables;
    public override IReadOnlyList<string> Labels => convertedlabels;
    public override IReadOnlySet<int> HiddenLabels => LabelsInAnswers(labels);

    // ---- an instance

    public override void getLimitations()
    {
        questionState = imagesCount < 1 ? "B" : "A";
        DrawInstance(() =>
        {
            if (!ignoreChoices)
                ChooseWrongAnswers(WrongFormulas);
            var tied = Tied();
            variables = [.. Enumerable.Range(0, variablesCount).Select(k => variablesLimitations[k].getNo(null))];
            (fracvariables, allFracVariables) = ([], []);
            foreach (var fraction in tied)
                fracvariables.Add(Draw(fraction));
        });
        BreakTie();
    }

    /// <summary>Copies of the limitations, with the rules between them applied.</summary>
    List<List<Limitation>> Tied()
    {
        List<List<Limitation>> copies = [.. fracVariablesLimitations.Select(fraction => fraction.ConvertAll(part => part.getCopy()))];
        foreach (var rule in rules)
            if (rule.varRules != Rules.VarRules.Subtract)
                rule.doRule(Addressed(rule.index1), Addressed(rule.index2));
            else if (rule.index1 == "" || rule.index2 == "")
                rule.doRule(copies[0], copies[1], mustSimplifyQusNumbers);
            else
                rule.doRule(copies[int.Parse(rule.index1)], copies[int.Parse(rule.index2)], mustSimplifyQusNumbers);
        return copies;

        Limitation Addressed(string index) =>
            index.Split(',') is [var fraction, var part]
                ? copies[int.Parse(fraction)][int.Parse(part)]
                : throw new FormatException($"\"{index}\" names no part of a fraction.");
    }

    List<double> Draw(List<Limitation> fraction)
    {
        List<double> parts = [];
        foreach (var part in fraction)
        {
            parts.Add(part.getNo(allFracVariables));
            allFracVariables.Add(parts[^1]);
        }
        if (!mustSimplifyQusNumbers)
            return parts;
        var simple = Fraction(parts);
        simple.simplify();
        parts = [.. new[] { simple.trueNum, simple.num, simple.dom }.Select(part => double.Parse(part, NumberText.Culture))];
        allFracVariables.RemoveRange(allFracVariables.Count - parts.Count, parts.Count);
        allFracVariables.AddRange(parts);
        return parts;
    }

    static Fractions Fraction(List<double> parts) => new(NumberText.Of(parts[1]), NumberText.Of(parts[2]), NumberText.Of(parts[0]), 1);

    public override List<string> getValues() =>
        [
            .. ignoreChoices ? [] : new[] { rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3 }.Select(NumberText.Of),
            questionState,
            .. variables.Concat(fracvariables.SelectMany(parts => parts)).Select(NumberText.Of),
        ];

    /// <summary>Stored instances carry more behind the values, such as the question's state.</summary>
    public override void setValues(string[] values)
    {
        var stored = new Queue<string>(values);
        if (!ignoreChoices)
            (rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3) = (Index(), Index(), Index());
        questionState = stored.Dequeue();
        variables = [.. Enumerable.Range(0, variablesCount).Select(_ => Number())];
        fracvariables = [.. fracVariablesLimitations.Take(stored.Count / 3).Select(_ => new List<double> { Number(), Number(), Number() })];
        allFracVariables = [.. fracvariables.SelectMany(parts => parts)];
        if (fracvariables.Count < fracVariablesLimitations.Count)
            DrawMissing();

        double Number() => double.Parse(stored.Dequeue(), NumberText.Culture);
        int Index() => int.Parse(stored.Dequeue(), NumberText.Culture);
    }

    /// <summary>
    /// Adds the fractions that the question didn't have yet when the row was stored. They are worked out from the others or drawn, and come out the
    /// same each time.
    /// </summary>
    void DrawMissing() => Chance.WithSeed(fracvariables.Count, () =>
        {
            fracvariables.AddRange(Tied()[fracvariables.Count..].ConvertAll(Draw));
            return fracvariables;
        });

    // ---- on the screen

    public override void prepareUI(SceneObject? textQuestion)
    {
        fillVar();
        ShowPicture(textQuestion);
    }

    void ShowPicture(SceneObject? textQuestion)
    {
        if (PictureNumber >= 0)
            textQuestion?.Add(Resources.Make($"qImg_{imageNumber}")).Get<QuestionPicture>()?.Show(PictureValues);
    }

    public override void getAnswer() =>
        Offer(
            ignoreChoices ? answers[..1]
            : IsBetweenTwo ? answers[..2]
            : [.. answers]
        );

    public override void checkAnswer() => theCorrectAnswer = answers[0];

    public override void showImageForExam(SceneObject? textQuestion, bool getImage)
    {
        fillVar();
        ShowPicture(textQuestion);
    }

    public override void setQusState(string st) => questionState = "";

    // ---- texts for tools

    public override string getQuestionText() => basicText;

    public override string OriginalText()
    {
        fillVar();
        return questionText;
    }

    public override string getAIQuestion()
    {
        fillVar();
        return base.getAIQuestion();
    }

    public override string getQuestionString(bool withTextAndImage)
    {
        string[] picture = withTextAndImage ? [$"{imageNumber}", $"{imagesCount}"] : [];
        string[] parts =
        [
            .. withTextAndImage ? [basicText] : Array.Empty<string>(),
            $"{variablesCount}",
            $"{answersCount}",
            $"{fracVariablesLimitations.Count}",
            trueAnswer,
            .. WrongFormulas,
            .. picture,
        ];
        return OnOneLine(string.Concat(parts.Select(part => part + "#")) + string.Concat(labels?.Select(label => $"({label})") ?? []));
    }

    public override string getQuestionWithOutImageAndI2Text() => base.getQuestionString(false);

    public override string getQuestionImageAndI2Text() => OnOneLine($"{basicText}#{imageNumber}#{imagesCount}");
}
