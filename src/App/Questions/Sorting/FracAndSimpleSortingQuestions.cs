namespace Vantoq.App;

/// <summary>
/// Numbers or fractions to put in order. A fraction is drawn as a whole part, a numerator and a denominator; formulas among
/// these count all numbers drawn before. A picture finds the parts of the first fraction as x0, x1 and x2, those of the second as x3 to x5.
/// </summary>
public class FracAndSimpleSortingQuestions(string text, int variablesCount, int answersCount, List<Limitation>? variablesLimitations, List<List<Limitation>>? FrecLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    List<string>? ascendingList, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, List<int>? Index = null,
    bool useTexDraw = false, bool mustSimplifyQusNumbers = false, string newState = "C")
    : SortingQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, ascendingList, repeatImg, qusPrefabsloc, qusPrefabNum, Index, useTexDraw, newState)
{
    public readonly List<List<Limitation>> FrecLimitations = FrecLimitations ?? [];
    public readonly bool mustSimplifyQusNumbers = mustSimplifyQusNumbers;
    /// <summary>Whole part, numerator and denominator of each fraction.</summary>
    public List<List<double>> fracvariables = [];

    /// <summary>A picture reads the parts of the fractions one after the other.</summary>
    public override IReadOnlyList<double> Values => fracvariables.Count > 0 ? [.. fracvariables.SelectMany(parts => parts)] : base.Values;

    // ---- an instance: drawn, stored, restored

    public override void getLimitations()
    {
        base.getLimitations();
        SeparateNumbers();
        List<double> drawn = [];
        DrawInstance(() => fracvariables = [.. FrecLimitations.Select(fraction => Draw(fraction, drawn))]);
        if (fracvariables.Count > 0) changeNumber();
    }

    /// <summary>Equal items move apart by the smallest step that their limitations know.</summary>
    void SeparateNumbers()
    {
        if (FrecLimitations.Count > 0) return;
        for (int i = 0; i < Index.Count; i++)
            for (int j = i + 1; j < Index.Count; j++)
                if (variables[Index[i]] == variables[Index[j]]) variables[Index[j]] = Math.Round(variables[Index[j]] + Step(Index[j]), 10);
    }
    double Step(int variable) => variablesLimitations[variable] is LimitationLabel
        ? NumberText.Of(variables[variable]).Contains('.') ? .1 : 1
        : variablesLimitations[variable].multiPlayer / Math.Pow(10, variablesLimitations[variable].maxFracCount);

    List<double> Draw(List<Limitation> fraction, List<double> drawn)
    {
        var start = drawn.Count;
        foreach (var part in fraction.Take(3)) drawn.Add(part.getNo(drawn));
        if (mustSimplifyQusNumbers)
        {
            var simple = Written(drawn[start..]);
            simple.simplify();
            (drawn[start + 1], drawn[start + 2]) = (double.Parse(simple.num, NumberText.Culture), double.Parse(simple.dom, NumberText.Culture));
        }
        return drawn[start..];
    }

    /// <summary>Makes fractions of equal value different, going once through all pairs.</summary>
    public void changeNumber()
    {
        var items = FractionItems();
        foreach (var item in items)
            foreach (var other in items)
                if (item != other && Value(item) == Value(other))
                {
                    if (item[0] >= 1) item[0]++;
                    else if (item[1] + 1 < item[2]) item[1]++;
                    else if (item[1] != 1) item[1]--;
                    else item[2]++;
                }
    }

    public override List<string> getValues()
        => [questionState, NumberText.Of(variables.Count), NumberText.Of(fracvariables.Count * 3), .. variables.Concat(fracvariables.SelectMany(parts => parts)).Select(NumberText.Of)];
    public override void setValues(string[] values)
    {
        const int numbersFrom = 3;
        var (plain, ofFractions) = (int.Parse(values[1], NumberText.Culture), int.Parse(values[2], NumberText.Culture));
        double[] numbers = [.. values.Skip(numbersFrom).Take(plain + ofFractions).Select(value => double.Parse(value, NumberText.Culture))];
        (questionState, variables, fracvariables) = (values[0], [.. numbers[..plain]], [.. numbers[plain..].Chunk(3).Select(parts => parts.ToList())]);
        UseStateForReview();
    }

    // ---- the items

    protected override List<(double, string)> Items() => FrecLimitations.Count > 0 ? [.. FractionItems().Select(parts => (Value(parts), Tex(parts)))]
        : [.. (Index.Count > 0 ? Index : key).Take(answerNum).Select(i => (variables[i], NumberText.Of(variables[i])))];

    /// <summary>A group with the denominator 0 only lends its numbers to the formulas of others.</summary>
    List<List<double>> FractionItems() => Index.Count > 0 ? Index.ConvertAll(i => fracvariables[i]) : [.. fracvariables.Where(parts => parts[2] != 0).Take(answerNum)];
    static double Value(List<double> parts) => parts[0] + parts[1] / parts[2];
    static Fractions Written(List<double> parts) => new(NumberText.Of(parts[1]), NumberText.Of(parts[2]), NumberText.Of(parts[0]), 1);
    static string Tex(List<double> parts) => Written(parts).getFrac(false, false, 45);

    /// <summary>"@f0@" is the first fraction to sort.</summary>
    public override string ShownText => FrecLimitations.Count == 0 ? questionText
        : Placeholders.Fill(questionText, (kind, i) => kind == 'f' && FractionItems().ElementAtOrDefault(i) is { } fraction ? Tex(fraction) : null);
}

/// <summary>The same with formulas in its text.</summary>
public class TexFracAndSimpleSortingQuestions(string text, int variablesCount, int answersCount, List<Limitation>? variablesLimitations, List<List<Limitation>>? FrecLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    List<string>? ascendingList, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, List<int>? Index = null,
    bool mustSimplifyQusNumbers = false, string newState = "C")
    : FracAndSimpleSortingQuestions(text, variablesCount, answersCount, variablesLimitations, FrecLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, ascendingList, repeatImg, qusPrefabsloc, qusPrefabNum, Index, useTexDraw: true, mustSimplifyQusNumbers, newState);
