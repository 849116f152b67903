namespace Vantoq.Questions;

/// <summary>
/// Numbers or fractions to put in order. A fraction is drawn as a whole part, a numerator and a denominator; formulas among
/// these count all numbers drawn before. A picture finds the parts of the first fraction as x0, x1 and x2, those of the second as x3 to x5.
/// </summary>
public class FracAndSimpleSortingQuestions(
    Template template,
    List<int>? Index = null,
    bool mustSimplifyQusNumbers = false,
    string newState = "C"
) : SortingQuestion(template, Index, newState)
{
    public readonly List<List<Limitation>> FrecLimitations = template.Fractions;
    public readonly bool mustSimplifyQusNumbers = mustSimplifyQusNumbers;

    /// <summary>Whole part, numerator and denominator of each fraction.</summary>
    public List<List<double>> fracvariables = [];

    /// <summary>A picture reads the parts of the fractions one after the other.</summary>
    public override IReadOnlyList<double> Values => fracvariables.Count > 0 ? [.. fracvariables.SelectMany(parts => parts)] : base.Values;

    // ---- an instance: drawn, stored, restored

    public override void getLimitations() =>
        DrawUntil(() =>
        {
            base.getLimitations();
            SeparateNumbers();
            List<double> drawn = [];
            DrawInstance(() => fracvariables = [.. FrecLimitations.Select(fraction => Draw(fraction, drawn))]);
            if (fracvariables.Count > 0)
                changeNumber();
            return AreDifferent(Items().Select(item => item.Item1));
        });

    /// <summary>Makes equal items different, by the smallest step that their limitations know.</summary>
    void SeparateNumbers()
    {
        if (FrecLimitations.Count > 0)
            return;
        for (int i = 0; i < Index.Count; i++)
        for (int j = i + 1; j < Index.Count; j++)
            if (variables[Index[i]] == variables[Index[j]])
                variables[Index[j]] = Math.Round(variables[Index[j]] + Step(Index[j]), 10);
    }

    double Step(int variable)
    {
        var limitation = variablesLimitations[variable];
        if (limitation is LimitationLabel)
            return NumberText.Of(variables[variable]).Contains('.') ? .1 : 1;
        return limitation.multiPlayer / Math.Pow(10, limitation.maxFracCount);
    }

    List<double> Draw(List<Limitation> fraction, List<double> drawn)
    {
        var start = drawn.Count;
        foreach (var part in fraction.Take(3))
            drawn.Add(part.getNo(drawn));
        if (mustSimplifyQusNumbers)
        {
            var simple = Written(drawn[start..]);
            simple.simplify();
            drawn[start + 1] = double.Parse(simple.num, NumberText.Culture);
            drawn[start + 2] = double.Parse(simple.dom, NumberText.Culture);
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
                if (item[0] >= 1)
                    item[0]++;
                else if (item[1] + 1 < item[2])
                    item[1]++;
                else if (item[1] != 1)
                    item[1]--;
                else
                    item[2]++;
            }
    }

    public override List<string> getValues() =>
        [
            questionState,
            NumberText.Of(variables.Count),
            NumberText.Of(fracvariables.Count * 3),
            .. variables.Concat(fracvariables.SelectMany(parts => parts)).Select(NumberText.Of),
        ];

    public override void setValues(string[] values)
    {
        const int numbersFrom = 3;
        var (plain, ofFractions) = (int.Parse(values[1], NumberText.Culture), int.Parse(values[2], NumberText.Culture));
        double[] numbers = [.. values.Skip(numbersFrom).Take(plain + ofFractions).Select(value => double.Parse(value, NumberText.Culture))];
        questionState = values[0];
        variables = [.. numbers[..plain]];
        fracvariables = [.. numbers[plain..].Chunk(3).Select(parts => parts.ToList())];
        UseStateForReview();
    }

    // ---- the items

    protected override List<(double, string)> Items() =>
        FrecLimitations.Count > 0
            ? [.. FractionItems().Select(parts => (Value(parts), Tex(parts)))]
            : [.. (Index.Count > 0 ? Index : key).Take(answerNum).Select(i => (variables[i], NumberText.Of(variables[i])))];

    /// <summary>A group with the denominator 0 only lends its numbers to the formulas of others.</summary>
    List<List<double>> FractionItems() =>
        Index.Count > 0 ? Index.ConvertAll(i => fracvariables[i]) : [.. fracvariables.Where(parts => parts[2] != 0).Take(answerNum)];

    static double Value(List<double> parts) => parts[0] + parts[1] / parts[2];

    static Fractions Written(List<double> parts) => new(NumberText.Of(parts[1]), NumberText.Of(parts[2]), NumberText.Of(parts[0]), 1);

    static string Tex(List<double> parts) => Written(parts).getFrac(false, false, 45);

    /// <summary>"@f0@" is the first fraction to sort.</summary>
    public override string ShownText => FrecLimitations.Count == 0 ? questionText : Placeholders.Fill(questionText, FractionAt);

    string? FractionAt(char kind, int i) => kind == 'f' && FractionItems().ElementAtOrDefault(i) is { } fraction ? Tex(fraction) : null;
}

public class TexFracAndSimpleSortingQuestions(
    Template template,
    List<int>? Index = null,
    bool mustSimplifyQusNumbers = false,
    string newState = "C"
) : FracAndSimpleSortingQuestions(template, Index, mustSimplifyQusNumbers, newState);

/// <summary>Fractions that the picture shows as well: as shaded parts (2), the first one of its "switch", or on number lines.</summary>
public class FracSorting_Setting_line(
    Template template,
    int setting_pic,
    List<int>? Index = null,
    bool mustSimplifyQusNumbers = false,
    string newState = "C"
) : FracAndSimpleSortingQuestions(template, Index, mustSimplifyQusNumbers, newState)
{
    public override PictureChoice PictureChoice => new(Variant: setting_pic == 2 ? 0 : 1);
}
