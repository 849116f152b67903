using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// A question that is defined by data: a text with placeholders (see <see cref="Placeholders"/>), the range of each random variable ("limitation"),
/// and formulas (see <see cref="FormulaNotation"/>) for the right answer, five wrong answers and the labels.
/// </summary>
public partial class SimpleQuestion : Question
{
    /// <summary>The question's text with placeholders, and the text of the current instance.</summary>
    public string basicText,
        questionText;

    /// <summary>The number of variables, and the number of answer boxes or items to sort.</summary>
    public int variablesCount,
        answersCount;

    /// <summary>The values of the variables. chartVariables keeps further stored values, so that they can be stored again.</summary>
    public List<double> variables = [],
        chartVariables = [];

    /// <summary>For questions with a picture to shade: the picture's number and its number of parts. Otherwise two empty texts.</summary>
    public List<string> gH = [];
    public List<Limitation> variablesLimitations;

    /// <summary>
    /// Alternative groups of limitations; empty if there is only one set. Each instance uses one group, and no group repeats before all were used.
    /// </summary>
    public List<List<Limitation>> limitationsGroups;
    public int indexOfLimitationGroup;

    /// <summary>The indices of the groups that haven't been used in the current round, the next one first.</summary>
    public List<int> limitationsGroupsIndecies = [];

    public bool useTexdraw;

    /// <summary>
    /// The picture's number, and how it is shown. imagesCount: 1 or more shows it, 0 hides it, -1 also omits labels, -2 shows it and changes the
    /// stored screen letter to "D".
    /// </summary>
    public int imageNumber,
        imagesCount;

    /// <summary>Whether the picture is repeated. The last label is the number of repetitions.</summary>
    public bool repeatImg;

    /// <summary>
    /// The number of the widget with the answer boxes. -1 means no widget; -2 means no widget, and the labels are the values for the answer method.
    /// qusPrefabsloc only appears in the definition's text.
    /// </summary>
    public int qusPrefabNum,
        qusPrefabsloc;

    /// <summary>
    /// If stateLim contains "@", the pupil shades a picture, which the first two variables define. stateCountLim only appears in the definition's
    /// text.
    /// </summary>
    public string stateLim,
        stateCountLim;

    /// <summary>The original formula of answer0, because marking overwrites answer0 in some questions.</summary>
    public string forSaveAnswer0;

    /// <summary>The formulas of the labels, which are texts in the picture or the question.</summary>
    public List<string>? labels;

    /// <summary>The labels of the current instance, after their formulas were evaluated.</summary>
    public List<string> convertedlabels = [];

    /// <summary>The picture or widget that was created last.</summary>
    public SceneObject? imageOpj;

    /// <summary>
    /// Whether many answers can be right. The formula of the right answer is then a condition on the answer boxes ("@b0@"), and answer0 is an example
    /// of a right answer.
    /// </summary>
    public bool relativeQus;

    public SimpleQuestion(Template template)
    {
        basicText = questionText = questionTextWithoutEdit = template.text;
        variablesCount = template.variablesCount;
        answersCount = answerNum = template.answersCount;
        variablesLimitations = template.variablesLimitations ?? [];
        globalLimitations = template.variablesLimitations;
        limitationsGroups = template.LimitationGroups;
        trueAnswer = correctAnswer = template.firstAnswer;
        relativeQus = trueAnswer.Contains("@b0@");
        answer0 = template.answer0;
        answer1 = template.answer1;
        answer2 = template.answer2;
        answer3 = template.answer3;
        answer4 = template.answer4;
        forSaveAnswer0 = answer0;
        (imageNumber, imagesCount, repeatImg) = (template.imageNumber, template.imagesCount, template.repeatImg);
        labels = globalLabels = template.labels;
        qusPrefabsloc = template.qusPrefabsloc;
        qusPrefabNum = template.qusPrefabNum;
        stateLim = template.stateLim;
        stateCountLim = template.stateCountLim;
    }

    public SimpleQuestion(
        string text,
        int variablesCount,
        int answersCount,
        List<Limitation>? variablesLimitations,
        string firstAnswer,
        string answer0,
        string answer1,
        string answer2,
        string answer3,
        string answer4,
        int imageNumber = 0,
        int imagesCount = 0,
        List<string>? labels = null,
        bool repeatImg = false,
        int qusPrefabsloc = 0,
        int qusPrefabNum = -1,
        string stateLim = "",
        string stateCountLim = ""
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
                labels,
                repeatImg,
                qusPrefabsloc,
                qusPrefabNum,
                stateLim,
                stateCountLim
            )
        ) { }

    public void setRelativeQus(bool isEnabled) => relativeQus = isEnabled;

    public void setVariablesLimitations(List<Limitation> limitations) =>
        (variablesLimitations, variablesCount) = ([.. limitations], limitations.Count);

    public override string ShownText => questionText;
    public override int PictureNumber => imagesCount is > 0 or -2 ? imageNumber : -1;
    public override int WidgetNumber => AsksForShading ? -1 : qusPrefabNum;

    /// <summary>Whether the pupil chooses among answers. The widget number 0 means that the answer is drawn or filled in without a widget.</summary>
    public override bool OffersChoices => qusPrefabNum < 0;
    public override IReadOnlyList<double> Values => variables;
    public override IReadOnlyList<string> Labels => convertedlabels;
    public override IReadOnlySet<int> HiddenLabelIndices => LabelIndicesInAnswers(labels);

    /// <summary>Whether the pupil shades a part of a picture.</summary>
    public bool AsksForShading => stateLim.Contains('@');

    /// <summary>
    /// The numbers of the pictures with columns to fill that the question can show. Shapes with equal parts aren't included, because they need no
    /// entry in the content.
    /// </summary>
    public override IEnumerable<int> ShadingPictureNumbers =>
        AsksForShading && qusPrefabNum != -1
            ? Enumerable.Range(ShadingLimitation.minInt, Math.Max(1, ShadingLimitation.maxInt - ShadingLimitation.minInt))
            : [];
    Limitation ShadingLimitation => (limitationsGroups.FirstOrDefault() ?? variablesLimitations)[0];

    // ---- drawing, storing and restoring an instance

    public override void getLimitations()
    {
        answer0 = forSaveAnswer0;
        if (HasLimitationGroups)
            setVariablesLimitations(GetLimitationsForQusRandomly(limitationsGroups));
        DrawInstance(() =>
        {
            PickWrongAnswers(WrongFormulas);
            if (scattering != null)
                scattering.doScattaring();
            else
                scatter?.doScattaring();
            DrawVariables();
        });
    }

    /// <summary>Returns the next group of limitations in random order.</summary>
    public List<Limitation> GetLimitationsForQusRandomly(List<List<Limitation>> allGroups)
    {
        if (limitationsGroupsIndecies.Count == 0)
        {
            limitationsGroupsIndecies = [.. Enumerable.Range(0, allGroups.Count)];
            RandomSource.Shuffle(limitationsGroupsIndecies);
        }
        indexOfLimitationGroup = limitationsGroupsIndecies[0];
        limitationsGroupsIndecies.RemoveAt(0);
        return allGroups[indexOfLimitationGroup];
    }

    void DrawVariables()
    {
        (variables, chartVariables, gH) = ([], [], []);
        for (int i = 0; i < variablesCount; i++)
        {
            var limitation = variablesLimitations[i];
            if (AsksForShading && i < 2)
            {
                variables.Add(new Limitation(limitation.minInt, limitation.maxInt, multiPlayer: limitation.multiPlayer).tryGetNum());
                gH.Add(NumberText.Format(variables[i]));
            }
            else
                variables.Add(limitation is LimitationAdditional ? 0 : limitation.getNo(variables));
        }
        for (int i = 0; i < variablesCount; i++)
            if (variablesLimitations[i] is LimitationAdditional additional)
                variables[i] = additional.getNo(null);
    }

    bool HasLimitationGroups => limitationsGroups.Count > 0;

    public override List<string> getValues() =>
        [
            .. HasLimitationGroups ? [NumberText.Format(indexOfLimitationGroup)] : Array.Empty<string>(),
            NumberText.Format(rndFromChoicesMethod1),
            NumberText.Format(rndFromChoicesMethod2),
            NumberText.Format(rndFromChoicesMethod3),
            questionState,
            gH.ElementAtOrDefault(0) ?? "",
            gH.ElementAtOrDefault(1) ?? "",
            NumberText.Format(variables.Count),
            .. variables.Select(NumberText.Format),
            .. chartVariables.Select(NumberText.Format),
        ];

    public override void setValues(string[] values)
    {
        (answer0, variables, chartVariables, gH) = (forSaveAnswer0, [], [], []);
        try
        {
            indexOfLimitationGroup = 0;
            // order of the values: group (only if there are groups), three indices of wrong answers, screen letter, two shading values,
            // number of variables, variables, chart variables, number of the question's variant
            var beginsWithGroup = BeginsWithGroup(values);
            if (beginsWithGroup)
                (indexOfLimitationGroup, values) = (int.TryParse(values[0], out var group) ? group : 0, values[1..]);
            if (HasLimitationGroups)
                setVariablesLimitations(
                    limitationsGroups[indexOfLimitationGroup = Math.Min(indexOfLimitationGroup, limitationsGroups.Count - 1)]
                );
            rndFromChoicesMethod1 = int.Parse(values[0]);
            rndFromChoicesMethod2 = int.Parse(values[1]);
            rndFromChoicesMethod3 = int.Parse(values[2]);
            questionState = values[3];
            gH = [values[4], values[5]];
            var variablesEnd = 7 + int.Parse(values[6]);
            variables = [.. values[7..variablesEnd].Select(ParseNumber)];
            if ((IsFromEarlierDefinition && !IsReplayed) || (beginsWithGroup && variablesCount == 0))
                throw new FormatException("it was stored when the question asked something else.");
            DrawMissingVariables();
            chartVariables = [.. values[variablesEnd..].SkipLast(1).Select(ParseNumber)]; // the last value is the variant's number
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException or ArgumentOutOfRangeException or OverflowException)
        {
            throw new FormatException($"{this} can't be restored from \"{string.Join('!', values)}\": {e.Message}");
        }
        UseReviewLetter();

        static double ParseNumber(string text) => NumberText.ParseOrNull(text) ?? throw new FormatException($"\"{text}\" is no number.");
    }

    /// <summary>
    /// Whether stored values begin with the index of a group of limitations. The question may have gained or lost its groups since the values were
    /// stored, so the position of the screen letter decides: without a group's index, the letter is the fourth value.
    /// </summary>
    bool BeginsWithGroup(string[] values) =>
        !IsScreenLetter(values[3]) && (HasLimitationGroups || IsScreenLetter(values.ElementAtOrDefault(4)));

    static bool IsScreenLetter(string? value) => value is [>= 'A' and <= 'H'];

    /// <summary>
    /// Whether the variables were stored with an earlier definition of the question. Computed variables then differ from the results of the current
    /// formulas. The order of the variables is ignored, because sorting questions shuffle them. Constants are only checked if more variables were
    /// stored than the question has now. For stored answers, <see cref="StoredValueCheck.HasSameRightAnswer"/> is a less strict check.
    /// </summary>
    bool IsFromEarlierDefinition
    {
        get
        {
            var expectedValues = variables.Zip(variablesLimitations, ExpectedValue).Order();
            return expectedValues.Zip(variables.Take(variablesCount).Order(), DifferNoticeably).Contains(true);
        }
    }

    static bool DifferNoticeably(double first, double second) => Math.Abs(first - second) > 1e-6 * Math.Max(1, Math.Abs(first));

    double ExpectedValue(double storedValue, Limitation variable) =>
        variable switch
        {
            LimitationLabel formula => formula.getNo(variables),
            { maxFracCount: 0 } when variables.Count > variablesCount && variable.minInt == variable.maxInt => variable.minInt,
            _ => storedValue,
        };

    /// <summary>
    /// Adds variables that the question has gained since the values were stored. The numbers are drawn with a fixed seed, so that they are the same
    /// each time.
    /// </summary>
    void DrawMissingVariables() => RandomSource.RunWithSeed(variables.Count, () =>
        {
            while (variables.Count < variablesCount)
                variables.Add(variablesLimitations[variables.Count].getNo(variables));
            return variables;
        });

    /// <summary>Changes the stored screen letter if the question has a special one for replays in reports.</summary>
    protected void UseReviewLetter()
    {
        if (editSetValuesOnReview && IsReplayed)
            questionState = newQuestionStateForReview;
    }

    static bool IsReplayed => IQuestionScreen.Current is { IsReplay: true };

    // ---- texts and answers of an instance

    public override void prepareUI(SceneObject? textQuestion)
    {
        FillTexts(withLabels: imagesCount != -1);
        FillAnswers();
        SetScreenLetterAndShading();
        if (textQuestion != null)
            ShowWidgetAndPictures(textQuestion);
    }

    void FillAnswers()
    {
        correctAnswer = doOperatorAndFillVars(trueAnswer);
        choicesMethod = [];
        foreach (var formula in WrongFormulas)
        {
            var answer = doOperatorAndFillVars(formula);
            var isCalculated = !formula.StartsWith("##", StringComparison.Ordinal) || Arithmetic.TryParse(answer, out _);
            choicesMethod.Add(isCalculated && AnswerWay is { NeedsDistinctNumbers: true } ? MakeDistinct(answer) : answer);
        }
        answers = WithWrongAnswers(correctAnswer);
    }

    /// <summary>
    /// Increases the number in a wrong answer until it differs from all other answers. If these are multiples of 100, the step is 100, too.
    /// </summary>
    string MakeDistinct(string answer)
    {
        List<string> otherAnswers = HasTwoChoices ? [correctAnswer] : [correctAnswer, .. choicesMethod];
        var step = 1m;
        while (otherAnswers.TrueForAll(other => Arithmetic.TryParse(other, out var number) && number != 0 && number % (10 * step) == 0))
            step *= 10;
        while (otherAnswers.Any(other => AreEqualAnswers(answer, other)) && LastNumberPattern().Match(answer) is { Success: true } number)
            answer =
                answer[..number.Index]
                + Arithmetic.Format(decimal.Parse(number.Value, NumberText.Culture) + step)
                + answer[(number.Index + number.Length)..];
        return answer;
    }

    [GeneratedRegex(@"-?\d+(\.\d+)?", RegexOptions.RightToLeft)]
    private static partial Regex LastNumberPattern();

    static bool AreEqualAnswers(string a, string b) =>
        a == b
        || (Arithmetic.TryParse(a, out var firstNumber) && Arithmetic.TryParse(b, out var secondNumber) && firstNumber == secondNumber);

    void SetScreenLetterAndShading()
    {
        // the screen letter, which is only stored: "C" is for answer boxes and shading, "A" and "D" are for pictures, and "B" is for text alone
        questionState =
            AsksForShading || qusPrefabNum >= 0
                ? "C"
                : imagesCount switch
                {
                    -2 => "D",
                    > 0 => "A",
                    _ => "B",
                };
        if (AsksForShading)
        {
            (graphicShadingState, deNominatorForGraphicShading) = (gH[0], gH[1]);
            graphicShadingNumber8();
        }
        if (gH.Count == 0)
            gH = ["", ""];
        if (qusPrefabNum == -2)
            convertedTexts();
    }

    protected override bool ComparesChoicesByValue => !requiresExactForm;

    public override string getQuestionText() => basicText;

    /// <summary>Clears the screen letter (<see cref="Question.questionState"/>). The parameter is ignored.</summary>
    public override void setQusState(string state) => questionState = "";

    public override void getAnswer() => SetShuffledChoices(HasTwoChoices ? answers[..2] : [.. answers]);

    public override void checkAnswer()
    {
        if (qusPrefabNum == -1)
            theCorrectAnswer = answers[0];
        else if (relativeQus)
        {
            answer0 = theCorrectAnswer = string.Join(
                '!',
                choicesMethod[0].Split('!').Select(part => Arithmetic.TryEvaluate(part, out var value, allowPowers: true) ? value : part)
            );
            theSecondCorrectAnswer = correctAnswer;
        }
        else
            theCorrectAnswer = string.Join('!', choicesMethod.Where(answer => answer != ".").Prepend(correctAnswer)).TrimEnd('!');
    }

    // ---- values for charts, shading and sorting

    public List<int> xChartPoints() => ChartPoints(0);

    public List<int> yChartPoints() => ChartPoints(1);

    /// <summary>Returns x coordinates (remainder 0) or y coordinates (remainder 1). Labels name the variables for x and y alternately.</summary>
    List<int> ChartPoints(int remainder) =>
        [.. (labels ?? []).Where((_, i) => i % 2 == remainder).Select(label => ToWholeNumber(variables[VariableIndexIn(label)]))];

    /// <summary>
    /// Returns the heights of the bars, one for each label: the variable that the label names, or the variable with the label's index.
    /// </summary>
    public List<int> yBarPoints(bool checkLimInLabels) =>
        [.. (labels ?? []).Select((label, i) => ToWholeNumber(variables[checkLimInLabels ? VariableIndexIn(label) : i]))];

    /// <summary>Returns the first number in a label: 12 for "@x12@".</summary>
    protected static int VariableIndexIn(string label) =>
        int.Parse(label.SkipWhile(character => !char.IsAsciiDigit(character)).TakeWhile(char.IsAsciiDigit).ToArray());

    int ToWholeNumber(double value) =>
        value == Math.Floor(value)
            ? (int)value
            : throw new FormatException($"{this}: {NumberText.Format(value)} is no whole number for a chart.");

    /// <summary>Returns a copy of the labels.</summary>
    public List<string> ascendingQ() => [.. convertedlabels];

    /// <summary>Passes the labels to the answer method.</summary>
    public List<string> convertedTexts() => answerValue = [.. convertedlabels];

    /// <summary>Passes the variables to the answer method.</summary>
    public List<string> graphicShadingNumber8() => answerValue = [.. variables.Select(NumberText.Format)];

    // ---- the question's definition as text, for comparison with the server's questions

    public override string getQuestionString(bool withTextAndImage)
    {
        List<string> fields =
        [
            withTextAndImage ? basicText : "",
            NumberText.Format(variablesCount),
            NumberText.Format(answersCount),
            trueAnswer,
            forSaveAnswer0,
            answer1,
            answer2,
            answer3,
            answer4,
            .. withTextAndImage ? [NumberText.Format(imageNumber), NumberText.Format(imagesCount)] : (string[])[],
            .. labels == null ? [] : (string[])[string.Concat(labels.Select(label => $"({label})"))],
            repeatImg ? "true" : "false",
            NumberText.Format(qusPrefabsloc),
            NumberText.Format(qusPrefabNum),
            stateLim,
            stateCountLim,
        ];
        return OnOneLine(string.Join('#', fields));
    }

    public override string getQuestionWithOutImageAndI2Text() => getQuestionString(false);

    public override string getQuestionImageAndI2Text() =>
        OnOneLine($"{basicText}#{NumberText.Format(imageNumber)}#{NumberText.Format(imagesCount)}");
}
