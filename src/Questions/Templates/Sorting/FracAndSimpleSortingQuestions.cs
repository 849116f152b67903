namespace Vantoq.Questions;

/// <summary>
/// The pupil puts random numbers or fractions in order. A fraction has three values: whole part, numerator and denominator. For pictures and
/// formulas, x0 to x2 are the values of the first fraction, x3 to x5 those of the second, and so on.
/// </summary>
public class FracAndSimpleSortingQuestions(
    Template template,
    List<int>? Index = null,
    bool mustSimplifyQusNumbers = false,
    string newState = "C"
) : SortingQuestion(template, Index, newState)
{
    /// <summary>For each fraction, the limitations of its whole part, numerator and denominator. Empty if the question has no fractions.</summary>
    public readonly List<List<Limitation>> FrecLimitations = template.FractionLimitations;
    public readonly bool mustSimplifyQusNumbers = mustSimplifyQusNumbers;

    /// <summary>The fractions of the current instance, each as a list of whole part, numerator and denominator.</summary>
    public List<List<double>> fracvariables = [];

    /// <summary>The values for the picture: the parts of all fractions in order, or the variables if there are no fractions.</summary>
    public override IReadOnlyList<double> Values => fracvariables.Count > 0 ? [.. fracvariables.SelectMany(parts => parts)] : base.Values;

    // ---- drawing, storing and restoring an instance

    public override void getLimitations() =>
        RetryUntil(() =>
        {
            base.getLimitations();
            MakeNumbersDistinct();
            List<double> drawnNumbers = [];
            DrawInstance(() => fracvariables = [.. FrecLimitations.Select(fraction => DrawFraction(fraction, drawnNumbers))]);
            if (fracvariables.Count > 0)
                changeNumber();
            return AreDistinct(ItemsToSort().Select(item => item.Item1));
        });

    /// <summary>Makes equal numbers different by adding the smallest step of their limitations to the second one.</summary>
    void MakeNumbersDistinct()
    {
        if (FrecLimitations.Count > 0)
            return;
        for (int i = 0; i < Index.Count; i++)
        for (int j = i + 1; j < Index.Count; j++)
            if (variables[Index[i]] == variables[Index[j]])
                variables[Index[j]] = Math.Round(variables[Index[j]] + SmallestStepOf(Index[j]), 10);
    }

    double SmallestStepOf(int variableIndex)
    {
        var limitation = variablesLimitations[variableIndex];
        if (limitation is LimitationLabel)
            return NumberText.Format(variables[variableIndex]).Contains('.') ? .1 : 1;
        return limitation.multiPlayer / Math.Pow(10, limitation.maxFracCount);
    }

    List<double> DrawFraction(List<Limitation> fraction, List<double> drawnNumbers)
    {
        var startIndex = drawnNumbers.Count;
        foreach (var part in fraction.Take(3))
            drawnNumbers.Add(part.getNo(drawnNumbers));
        if (mustSimplifyQusNumbers)
        {
            var simplified = ToFraction(drawnNumbers[startIndex..]);
            simplified.simplify();
            drawnNumbers[startIndex + 1] = double.Parse(simplified.num, NumberText.Culture);
            drawnNumbers[startIndex + 2] = double.Parse(simplified.dom, NumberText.Culture);
        }
        return drawnNumbers[startIndex..];
    }

    /// <summary>Changes fractions that have the same value as another one, in a single pass through all pairs.</summary>
    public void changeNumber()
    {
        var items = FractionItems();
        foreach (var item in items)
        foreach (var other in items)
            if (item != other && ValueOfFraction(item) == ValueOfFraction(other))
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
            NumberText.Format(variables.Count),
            NumberText.Format(fracvariables.Count * 3),
            .. variables.Concat(fracvariables.SelectMany(parts => parts)).Select(NumberText.Format),
        ];

    public override void setValues(string[] values)
    {
        // order of the values: screen letter, number of variables, number of fraction parts, variables, fraction parts
        const int firstNumberIndex = 3;
        var (variableCount, fractionNumberCount) = (int.Parse(values[1], NumberText.Culture), int.Parse(values[2], NumberText.Culture));
        double[] numbers =
        [
            .. values
                .Skip(firstNumberIndex)
                .Take(variableCount + fractionNumberCount)
                .Select(value => double.Parse(value, NumberText.Culture)),
        ];
        questionState = values[0];
        variables = [.. numbers[..variableCount]];
        fracvariables = [.. numbers[variableCount..].Chunk(3).Select(parts => parts.ToList())];
        UseReviewLetter();
    }

    // ---- the items to sort

    protected override List<(double, string)> ItemsToSort() =>
        FrecLimitations.Count > 0
            ? [.. FractionItems().Select(parts => (ValueOfFraction(parts), ToTex(parts)))]
            :
            [
                .. (Index.Count > 0 ? Index : ranksInRightOrder)
                    .Take(answerNum)
                    .Select(i => (variables[i], NumberText.Format(variables[i]))),
            ];

    /// <summary>The fractions to sort. Fractions with the denominator 0 aren't shown; their values only serve formulas of other fractions.</summary>
    List<List<double>> FractionItems() =>
        Index.Count > 0 ? Index.ConvertAll(i => fracvariables[i]) : [.. fracvariables.Where(parts => parts[2] != 0).Take(answerNum)];

    static double ValueOfFraction(List<double> parts) => parts[0] + parts[1] / parts[2];

    /// <summary>Creates a fraction from a list of whole part, numerator and denominator.</summary>
    static Fractions ToFraction(List<double> parts) =>
        new(NumberText.Format(parts[1]), NumberText.Format(parts[2]), NumberText.Format(parts[0]), 1);

    static string ToTex(List<double> parts) => ToFraction(parts).getFrac(false, false, 45);

    /// <summary>The question's text. "@f0@" is the placeholder of the first fraction to sort.</summary>
    public override string ShownText =>
        FrecLimitations.Count == 0 ? questionText : Placeholders.Fill(questionText, FractionPlaceholderValue);

    string? FractionPlaceholderValue(char kind, int index) =>
        kind == 'f' && FractionItems().ElementAtOrDefault(index) is { } fraction ? ToTex(fraction) : null;
}

public class TexFracAndSimpleSortingQuestions(
    Template template,
    List<int>? Index = null,
    bool mustSimplifyQusNumbers = false,
    string newState = "C"
) : FracAndSimpleSortingQuestions(template, Index, mustSimplifyQusNumbers, newState);

/// <summary>
/// The pupil sorts fractions with the help of a picture. setting_pic tells what this picture shows: 2 for shaded parts, other numbers for number
/// lines.
/// </summary>
public class FracSorting_Setting_line(
    Template template,
    int setting_pic,
    List<int>? Index = null,
    bool mustSimplifyQusNumbers = false,
    string newState = "C"
) : FracAndSimpleSortingQuestions(template, Index, mustSimplifyQusNumbers, newState)
{
    public override PictureOptions PictureOptions => new(PictureIndex: setting_pic == 2 ? 0 : 1);
}
