using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// A question made of data: a text with places to fill (see <see cref="Placeholders"/>), a limitation for each variable,
/// and formulas (see <see cref="FormulaNotation"/>) for the right answer, five wrong ones and the labels.
/// </summary>
public partial class SimpleQuestion : Question
{
    /// <summary>The text as the bank gave it, and filled for the instance.</summary>
    public string basicText,
        questionText;
    public int variablesCount,
        answersCount;
    public List<double> variables = [],
        chartVariables = [];

    /// <summary>For a picture to shade: how many parts of how many.</summary>
    public List<string> gH = [];
    public List<Limitation> variablesLimitations;

    /// <summary>Where there are groups, an instance draws its variables from one of them; every group has its turn before one comes again.</summary>
    public List<List<Limitation>> limitationsGroups;
    public int indexOfLimitationGroup;

    /// <summary>The groups that are still to have their turn, next first.</summary>
    public List<int> limitationsGroupsIndecies = [];

    public bool useTexdraw;

    /// <summary>The picture's number, and how it is shown: 1 or more yes, 0 no, -1 no and without labels, -2 yes in layout "D".</summary>
    public int imageNumber,
        imagesCount;

    /// <summary>The last label says how often the picture stands there.</summary>
    public bool repeatImg;

    /// <summary>The number of the widget to answer in; -1 for none, -2 for none where the labels are the answer's values.</summary>
    public int qusPrefabNum,
        qusPrefabsloc;

    /// <summary>With an "@" in it, the first two variables shade a picture.</summary>
    public string stateLim,
        stateCountLim;
    public string forSaveAnswer0;

    /// <summary>Formulas of the texts in the picture, and their results.</summary>
    public List<string>? labels;
    public List<string> convertedlabels = [];

    /// <summary>The picture or widget made last.</summary>
    public SceneObject? imageOpj;

    /// <summary>Many answers can be right: the correct formula is a condition, which names boxes such as "@b0@", and the first wrong one an example.</summary>
    public bool relativeQus;

    public SimpleQuestion(Template template)
    {
        basicText = questionText = questionTextWithoutEdit = template.text;
        variablesCount = template.variablesCount;
        answersCount = answerNum = template.answersCount;
        variablesLimitations = template.variablesLimitations ?? [];
        globalLimitations = template.variablesLimitations;
        limitationsGroups = template.Groups;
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

    public void setRelativeQus(bool on) => relativeQus = on;

    public void setVariablesLimitations(List<Limitation> limitations) =>
        (variablesLimitations, variablesCount) = ([.. limitations], limitations.Count);

    public override string ShownText => questionText;
    public override int PictureNumber => imagesCount is > 0 or -2 ? imageNumber : -1;
    public override int WidgetNumber => Shades ? -1 : qusPrefabNum;

    /// <summary>Widget 0 is none, but its answer is drawn or filled in.</summary>
    public override bool OffersChoices => qusPrefabNum < 0;
    public override IReadOnlyList<double> Values => variables;
    public override IReadOnlyList<string> Labels => convertedlabels;
    public override IReadOnlySet<int> HiddenLabels => LabelsInAnswers(labels);

    public bool Shades => stateLim.Contains('@');

    /// <summary>Only these pictures need an entry in the content: columns have names and heights, while equal parts are drawn from their number.</summary>
    public override IEnumerable<int> ShadingNumbers =>
        Shades && qusPrefabNum != -1
            ? Enumerable.Range(ShadingLimitation.minInt, Math.Max(1, ShadingLimitation.maxInt - ShadingLimitation.minInt))
            : [];
    Limitation ShadingLimitation => (limitationsGroups.FirstOrDefault() ?? variablesLimitations)[0];

    // ---- an instance: drawn, stored, restored

    public override void getLimitations()
    {
        answer0 = forSaveAnswer0;
        if (HasGroups)
            setVariablesLimitations(GetLimitationsForQusRandomly(limitationsGroups));
        DrawInstance(() =>
        {
            ChooseWrongAnswers(WrongFormulas);
            if (scattering != null)
                scattering.doScattaring();
            else
                scatter?.doScattaring();
            DrawVariables();
        });
    }

    public List<Limitation> GetLimitationsForQusRandomly(List<List<Limitation>> allGroups)
    {
        if (limitationsGroupsIndecies.Count == 0)
        {
            limitationsGroupsIndecies = [.. Enumerable.Range(0, allGroups.Count)];
            Chance.Shuffle(limitationsGroupsIndecies);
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
            if (Shades && i < 2)
            {
                variables.Add(new Limitation(limitation.minInt, limitation.maxInt, multiPlayer: limitation.multiPlayer).tryGetNum());
                gH.Add(NumberText.Of(variables[i]));
            }
            else
                variables.Add(limitation is LimitationAdditional ? 0 : limitation.getNo(variables));
        }
        for (int i = 0; i < variablesCount; i++)
            if (variablesLimitations[i] is LimitationAdditional sum)
                variables[i] = sum.getNo(null);
    }

    bool HasGroups => limitationsGroups.Count > 0;

    public override List<string> getValues() =>
        [
            .. HasGroups ? [NumberText.Of(indexOfLimitationGroup)] : Array.Empty<string>(),
            NumberText.Of(rndFromChoicesMethod1),
            NumberText.Of(rndFromChoicesMethod2),
            NumberText.Of(rndFromChoicesMethod3),
            questionState,
            gH.ElementAtOrDefault(0) ?? "",
            gH.ElementAtOrDefault(1) ?? "",
            NumberText.Of(variables.Count),
            .. variables.Select(NumberText.Of),
            .. chartVariables.Select(NumberText.Of),
        ];

    public override void setValues(string[] values)
    {
        (answer0, variables, chartVariables, gH) = (forSaveAnswer0, [], [], []);
        try
        {
            indexOfLimitationGroup = 0;
            var namesGroup = NamesGroup(values);
            if (namesGroup)
                (indexOfLimitationGroup, values) = (int.TryParse(values[0], out var group) ? group : 0, values[1..]);
            if (HasGroups)
                setVariablesLimitations(
                    limitationsGroups[indexOfLimitationGroup = Math.Min(indexOfLimitationGroup, limitationsGroups.Count - 1)]
                );
            rndFromChoicesMethod1 = int.Parse(values[0]);
            rndFromChoicesMethod2 = int.Parse(values[1]);
            rndFromChoicesMethod3 = int.Parse(values[2]);
            questionState = values[3];
            gH = [values[4], values[5]];
            var end = 7 + int.Parse(values[6]);
            variables = [.. values[7..end].Select(Number)];
            if ((IsOfAnother && !IsReplayed) || (namesGroup && variablesCount == 0))
                throw new FormatException("it was stored when the question asked something else.");
            DrawMissing();
            chartVariables = [.. values[end..].SkipLast(1).Select(Number)]; // the state stands behind them
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException or ArgumentOutOfRangeException or OverflowException)
        {
            throw new FormatException($"{this} can't be restored from \"{string.Join('!', values)}\": {e.Message}");
        }
        UseStateForReview();

        static double Number(string text) => NumberText.Read(text) ?? throw new FormatException($"\"{text}\" is no number.");
    }

    /// <summary>
    /// Whether a stored row begins with the number of its group. The row may be older than the question's groups, or the question may have lost them,
    /// so the place of the layout's letter tells: it comes after three picks of wrong answers.
    /// </summary>
    bool NamesGroup(string[] values) => !IsLetter(values[3]) && (HasGroups || IsLetter(values.ElementAtOrDefault(4)));

    static bool IsLetter(string? value) => value is [>= 'A' and <= 'H'];

    /// <summary>
    /// The stored numbers belong to an earlier meaning of the question: those worked out from others don't fit. Order doesn't count, because things
    /// to sort change places. Numbers that are always the same count only where a row has more of them than the question. This may be strict, because
    /// exams then ask something else; for answers see <see cref="StoredValueCheck.IsStillRight"/>.
    /// </summary>
    bool IsOfAnother
    {
        get
        {
            var wanted = variables.Zip(variablesLimitations, Wanted).Order();
            return wanted.Zip(variables.Take(variablesCount).Order(), AreFarApart).Contains(true);
        }
    }

    static bool AreFarApart(double one, double other) => Math.Abs(one - other) > 1e-6 * Math.Max(1, Math.Abs(one));

    double Wanted(double stored, Limitation variable) =>
        variable switch
        {
            LimitationLabel formula => formula.getNo(variables),
            { maxFracCount: 0 } when variables.Count > variablesCount && variable.minInt == variable.maxInt => variable.minInt,
            _ => stored,
        };

    /// <summary>
    /// Adds the variables that the question didn't have yet when the row was stored. They are worked out from the others or drawn, and come out the
    /// same each time.
    /// </summary>
    void DrawMissing() => Chance.WithSeed(variables.Count, () =>
        {
            while (variables.Count < variablesCount)
                variables.Add(variablesLimitations[variables.Count].getNo(variables));
            return variables;
        });

    /// <summary>Some questions are laid out differently when a report replays them.</summary>
    protected void UseStateForReview()
    {
        if (editSetValuesOnReview && IsReplayed)
            questionState = newQuestionStateForReview;
    }

    static bool IsReplayed => IQuestionScreen.Current is { IsReplay: true };

    // ---- texts and answers of the instance

    public override void prepareUI(SceneObject? textQuestion)
    {
        FillTexts(withLabels: imagesCount != -1);
        FillAnswers();
        SetState();
        if (textQuestion != null)
            Show(textQuestion);
    }

    void FillAnswers()
    {
        correctAnswer = doOperatorAndFillVars(trueAnswer);
        choicesMethod = [];
        foreach (var formula in WrongFormulas)
        {
            var answer = doOperatorAndFillVars(formula);
            var isWorkedOut = !formula.StartsWith("##", StringComparison.Ordinal) || Arithmetic.TryRead(answer, out _);
            choicesMethod.Add(isWorkedOut && AnswerWay is { NeedsDistinctNumbers: true } ? Distinct(answer) : answer);
        }
        answers = WithWrongAnswers(correctAnswer);
    }

    /// <summary>Raises the number in a wrong answer until no other answer says the same. Among hundreds it stays a hundred.</summary>
    string Distinct(string answer)
    {
        List<string> others = IsBetweenTwo ? [correctAnswer] : [correctAnswer, .. choicesMethod];
        var step = 1m;
        while (others.TrueForAll(other => Arithmetic.TryRead(other, out var number) && number != 0 && number % (10 * step) == 0))
            step *= 10;
        while (others.Any(other => SaysTheSame(answer, other)) && LastNumber().Match(answer) is { Success: true } number)
            answer =
                answer[..number.Index]
                + Arithmetic.Text(decimal.Parse(number.Value, NumberText.Culture) + step)
                + answer[(number.Index + number.Length)..];
        return answer;
    }

    [GeneratedRegex(@"-?\d+(\.\d+)?", RegexOptions.RightToLeft)]
    private static partial Regex LastNumber();

    static bool SaysTheSame(string a, string b) =>
        a == b || (Arithmetic.TryRead(a, out var one) && Arithmetic.TryRead(b, out var other) && one == other);

    void SetState()
    {
        questionState =
            Shades || qusPrefabNum >= 0
                ? "C"
                : imagesCount switch
                {
                    -2 => "D",
                    > 0 => "A",
                    _ => "B",
                };
        if (Shades)
        {
            (graphicShadingState, deNominatorForGraphicShading) = (gH[0], gH[1]);
            graphicShadingNumber8();
        }
        if (gH.Count == 0)
            gH = ["", ""];
        if (qusPrefabNum == -2)
            convertedTexts();
    }

    protected override bool ComparesValues => !formCounts;

    public override string getQuestionText() => basicText;

    public override void setQusState(string st) => questionState = "";

    public override void getAnswer() => Offer(IsBetweenTwo ? answers[..2] : [.. answers]);

    public override void checkAnswer()
    {
        if (qusPrefabNum == -1)
            theCorrectAnswer = answers[0];
        else if (relativeQus)
        {
            answer0 = theCorrectAnswer = string.Join(
                '!',
                choicesMethod[0].Split('!').Select(part => Arithmetic.TryEvaluate(part, out var value, withPowers: true) ? value : part)
            );
            theSecondCorrectAnswer = correctAnswer;
        }
        else
            theCorrectAnswer = string.Join('!', choicesMethod.Where(a => a != ".").Prepend(correctAnswer)).TrimEnd('!');
    }

    // ---- the instance's values for charts, shading and sorting

    public List<int> xChartPoints() => ChartPoints(0);

    public List<int> yChartPoints() => ChartPoints(1);

    /// <summary>Labels take turns in naming the variables for x and y.</summary>
    List<int> ChartPoints(int first) =>
        [.. (labels ?? []).Where((_, i) => i % 2 == first).Select(label => Whole(variables[VariableIn(label)]))];

    /// <summary>A bar for each label: the variable that it names, or the next one.</summary>
    public List<int> yBarPoints(bool checkLimInLabels) =>
        [.. (labels ?? []).Select((label, i) => Whole(variables[checkLimInLabels ? VariableIn(label) : i]))];

    protected static int VariableIn(string label) =>
        int.Parse(label.SkipWhile(c => !char.IsAsciiDigit(c)).TakeWhile(char.IsAsciiDigit).ToArray());

    int Whole(double value) =>
        value == Math.Floor(value)
            ? (int)value
            : throw new FormatException($"{this}: {NumberText.Of(value)} is no whole number for a chart.");

    public List<string> ascendingQ() => [.. convertedlabels];

    public List<string> convertedTexts() => answerValue = [.. convertedlabels];

    public List<string> graphicShadingNumber8() => answerValue = [.. variables.Select(NumberText.Of)];

    // ---- the definition as text, for comparing questions with those of the server

    public override string getQuestionString(bool withTextAndImage)
    {
        List<string> fields =
        [
            withTextAndImage ? basicText : "",
            NumberText.Of(variablesCount),
            NumberText.Of(answersCount),
            trueAnswer,
            forSaveAnswer0,
            answer1,
            answer2,
            answer3,
            answer4,
            .. withTextAndImage ? [NumberText.Of(imageNumber), NumberText.Of(imagesCount)] : (string[])[],
            .. labels == null ? [] : (string[])[string.Concat(labels.Select(label => $"({label})"))],
            repeatImg ? "true" : "false",
            NumberText.Of(qusPrefabsloc),
            NumberText.Of(qusPrefabNum),
            stateLim,
            stateCountLim,
        ];
        return OnOneLine(string.Join('#', fields));
    }

    public override string getQuestionWithOutImageAndI2Text() => getQuestionString(false);

    public override string getQuestionImageAndI2Text() =>
        OnOneLine($"{basicText}#{NumberText.Of(imageNumber)}#{NumberText.Of(imagesCount)}");
}
