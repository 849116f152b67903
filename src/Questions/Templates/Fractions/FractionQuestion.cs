namespace Vantoq.Questions;

/// <summary>
/// A template question with random fractions. Its text and answers can have placeholders for numbers ("@x0@"), fractions ("@f0@") and labels
/// ("@l0@"). In answers, an expression between two "#" is evaluated.
/// </summary>
public partial class FractionQuestion : Question
{
    /// <summary>The question's text with placeholders, and the text of the current instance.</summary>
    public string basicText,
        questionText;

    /// <summary>The number of ordinary variables (fractions are counted separately), and the number of answer boxes.</summary>
    public int variablesCount,
        answersCount;
    public List<double> variables = [];

    /// <summary>The fractions of the current instance, each as a list of whole part, numerator and denominator.</summary>
    public List<List<double>> fracvariables = [];

    /// <summary>The whole parts, numerators and denominators of all fractions in a single list. Formulas refer to them by their index.</summary>
    public List<double> allFracVariables = [];
    public List<Limitation> variablesLimitations;

    /// <summary>For each fraction, the limitations (allowed values) of its whole part, its numerator and its denominator.</summary>
    public List<List<Limitation>> fracVariablesLimitations;
    public List<Rules> rules;

    /// <summary>The picture's number, and whether it is shown. imagesCount: 1 shows it, 0 hides it, -1 also leaves the labels unevaluated.</summary>
    public int imageNumber,
        imagesCount;
    public List<string>? labels;
    public List<string> convertedlabels = [];
    public List<Fractions> labelFractions = [];

    /// <summary>Whether a wrong answer may have the right value in another form, such as 2/4 for 1/2.</summary>
    public bool mustSimplify;

    /// <summary>
    /// Whether the definition's wrong answers are ignored, whether the fractions in the question are reduced to lowest terms, and whether fractions
    /// have the font size newFracSize.
    /// </summary>
    public bool ignoreChoices,
        mustSimplifyQusNumbers,
        editFracSize;
    public double newFracSize = 45;

    public FractionQuestion(Template template)
    {
        basicText = questionText = questionTextWithoutEdit = template.text;
        (variablesCount, answersCount, answerNum) = (template.variablesCount, template.answersCount, template.answersCount);
        (variablesLimitations, fracVariablesLimitations, rules) = (
            template.variablesLimitations ?? [],
            template.FractionLimitations,
            template.Rules
        );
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
                FractionLimitations = fracVariablesLimitations,
                Rules = rules,
            }
        ) { }

    public void setMustSimplify(bool isEnabled) => mustSimplify = isEnabled;

    public void setMustSimplifyQusNumbers(bool isEnabled) => mustSimplifyQusNumbers = isEnabled;

    public void changeFracSize(bool editFracSize, double newFracSize) =>
        (this.editFracSize, this.newFracSize) = (editFracSize, newFracSize);

    public override string ShownText => questionText;
    public override int PictureNumber => imagesCount == 1 && imageNumber > 0 ? imageNumber : -1;
    public override IReadOnlyList<double> Values => variables;
    public override IReadOnlyList<string> Labels => convertedlabels;
    public override IReadOnlySet<int> HiddenLabelIndices => LabelIndicesInAnswers(labels);

    // ---- drawing, storing and restoring an instance

    public override void getLimitations()
    {
        // the screen letter, which is only stored: "A" with a picture, "B" without one
        questionState = imagesCount < 1 ? "B" : "A";
        DrawInstance(() =>
        {
            if (!ignoreChoices)
                PickWrongAnswers(WrongFormulas);
            var limitations = CopyLimitationsWithRules();
            variables = [.. Enumerable.Range(0, variablesCount).Select(index => variablesLimitations[index].getNo(null))];
            (fracvariables, allFracVariables) = ([], []);
            foreach (var fraction in limitations)
                fracvariables.Add(DrawFraction(fraction));
        });
        EnsureSingleMode();
    }

    /// <summary>
    /// Copies the limitations of all fractions, and applies the question's rules, such as "the first number is greater", to the copies.
    /// </summary>
    List<List<Limitation>> CopyLimitationsWithRules()
    {
        List<List<Limitation>> copies = [.. fracVariablesLimitations.Select(fraction => fraction.ConvertAll(part => part.getCopy()))];
        foreach (var rule in rules)
            if (rule.varRules != Rules.VarRules.Subtract)
                rule.doRule(PartAt(rule.index1), PartAt(rule.index2));
            else if (rule.index1 == "" || rule.index2 == "")
                rule.doRule(copies[0], copies[1], mustSimplifyQusNumbers);
            else
                rule.doRule(copies[int.Parse(rule.index1)], copies[int.Parse(rule.index2)], mustSimplifyQusNumbers);
        return copies;

        Limitation PartAt(string index) =>
            index.Split(',') is [var fraction, var part]
                ? copies[int.Parse(fraction)][int.Parse(part)]
                : throw new FormatException($"\"{index}\" names no part of a fraction.");
    }

    List<double> DrawFraction(List<Limitation> fraction)
    {
        List<double> parts = [];
        foreach (var part in fraction)
        {
            parts.Add(part.getNo(allFracVariables));
            allFracVariables.Add(parts[^1]);
        }
        if (!mustSimplifyQusNumbers)
            return parts;
        var simplified = ToFraction(parts);
        simplified.simplify();
        parts = [.. new[] { simplified.trueNum, simplified.num, simplified.dom }.Select(part => double.Parse(part, NumberText.Culture))];
        allFracVariables.RemoveRange(allFracVariables.Count - parts.Count, parts.Count);
        allFracVariables.AddRange(parts);
        return parts;
    }

    /// <summary>Creates a fraction from a list of whole part, numerator and denominator.</summary>
    static Fractions ToFraction(List<double> parts) =>
        new(NumberText.Format(parts[1]), NumberText.Format(parts[2]), NumberText.Format(parts[0]), 1);

    public override List<string> getValues() =>
        [
            .. ignoreChoices ? [] : new[] { rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3 }.Select(NumberText.Format),
            questionState,
            .. variables.Concat(fracvariables.SelectMany(parts => parts)).Select(NumberText.Format),
        ];

    /// <summary>Restores an instance from stored values. Further values at the end, such as the variant's number, are ignored.</summary>
    public override void setValues(string[] values)
    {
        var remainingValues = new Queue<string>(values);
        if (!ignoreChoices)
            (rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3) = (ReadIndex(), ReadIndex(), ReadIndex());
        questionState = remainingValues.Dequeue();
        variables = [.. Enumerable.Range(0, variablesCount).Select(_ => ReadNumber())];
        fracvariables =
        [
            .. fracVariablesLimitations
                .Take(remainingValues.Count / 3)
                .Select(_ => new List<double> { ReadNumber(), ReadNumber(), ReadNumber() }),
        ];
        allFracVariables = [.. fracvariables.SelectMany(parts => parts)];
        if (fracvariables.Count < fracVariablesLimitations.Count)
            DrawMissingFractions();

        double ReadNumber() => double.Parse(remainingValues.Dequeue(), NumberText.Culture);
        int ReadIndex() => int.Parse(remainingValues.Dequeue(), NumberText.Culture);
    }

    /// <summary>
    /// Adds fractions that the question has gained since the values were stored. The numbers are drawn with a fixed seed, so that they are the same
    /// each time.
    /// </summary>
    void DrawMissingFractions() => RandomSource.RunWithSeed(fracvariables.Count, () =>
        {
            fracvariables.AddRange(CopyLimitationsWithRules()[fracvariables.Count..].ConvertAll(DrawFraction));
            return fracvariables;
        });

    // ---- display and marking

    public override void prepareUI(SceneObject? textQuestion)
    {
        fillVar();
        ShowPicture(textQuestion);
    }

    void ShowPicture(SceneObject? textQuestion)
    {
        if (PictureNumber >= 0)
            textQuestion?.Add(SceneTemplates.Create($"qImg_{imageNumber}")).Get<QuestionPicture>()?.Show(PictureValues);
    }

    public override void getAnswer() =>
        SetShuffledChoices(
            ignoreChoices ? answers[..1]
            : HasTwoChoices ? answers[..2]
            : [.. answers]
        );

    public override void checkAnswer() => theCorrectAnswer = answers[0];

    public override void showImageForExam(SceneObject? textQuestion, bool showsPicture)
    {
        fillVar();
        ShowPicture(textQuestion);
    }

    /// <summary>Clears the screen letter (<see cref="Question.questionState"/>). The parameter is ignored.</summary>
    public override void setQusState(string state) => questionState = "";

    // ---- the question's texts for tools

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
        string[] pictureFields = withTextAndImage ? [$"{imageNumber}", $"{imagesCount}"] : [];
        string[] fields =
        [
            .. withTextAndImage ? [basicText] : Array.Empty<string>(),
            $"{variablesCount}",
            $"{answersCount}",
            $"{fracVariablesLimitations.Count}",
            trueAnswer,
            .. WrongFormulas,
            .. pictureFields,
        ];
        return OnOneLine(string.Concat(fields.Select(part => part + "#")) + string.Concat(labels?.Select(label => $"({label})") ?? []));
    }

    public override string getQuestionWithOutImageAndI2Text() => base.getQuestionString(false);

    public override string getQuestionImageAndI2Text() => OnOneLine($"{basicText}#{imageNumber}#{imagesCount}");
}
