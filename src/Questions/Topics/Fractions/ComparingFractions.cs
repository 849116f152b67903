namespace Vantoq.Questions.Topics;

/// <summary>
/// The base class for comparing mixed numbers with equal whole parts. x holds the numerator and denominator of each fraction, then the whole part.
/// </summary>
public abstract class ComparedFractions(int variants) : TopicQuestion(variants)
{
    protected const int SameDenominator = 1,
        SameNumerator = 2;
    protected int FractionCount => x.Count / 2;

    protected double ValueAt(int index) => x[2 * index] / x[2 * index + 1];

    protected string FractionAt(int index) => WideFractionTex(x[2 * index], x[2 * index + 1], x[^1]);

    /// <summary>
    /// Draws fractions, which can be equal. With the kind SameDenominator or SameNumerator, they have this part in common. With any other kind, there
    /// are two fractions with similar denominators.
    /// </summary>
    protected static List<double> DrawFractions(int count, int kind)
    {
        if (kind == SameDenominator)
        {
            var denominator = DrawInteger(count == 2 ? 3 : 5, 14);
            return
            [
                .. DrawMany(count, () => DrawInteger(1, denominator - 1)).SelectMany(numerator => new double[] { numerator, denominator }),
            ];
        }
        if (kind == SameNumerator)
        {
            var denominators = DrawMany(count, () => DrawInteger(6, 14));
            var numerator = DrawInteger(2, (int)denominators.Min() - 1);
            return [.. denominators.SelectMany(denominator => new double[] { numerator, denominator })];
        }
        int firstDenominator = DrawInteger(6, 14),
            secondDenominator = DrawInteger(firstDenominator - 2, firstDenominator + 1);
        return [DrawInteger(2, firstDenominator - 1), firstDenominator, DrawInteger(2, secondDenominator - 1), secondDenominator];
    }

    protected List<double> DrawAllDifferent(Func<List<double>> draw) =>
        DrawUntil(draw, numbers =>
            Enumerable.Range(0, numbers.Count / 2).Select(index => numbers[2 * index] / numbers[2 * index + 1]).Distinct().Count()
            == numbers.Count / 2
        );

    /// <summary>Returns the indices of the fractions, sorted by value, in descending or ascending order.</summary>
    protected List<int> OrderedIndices(bool greatestFirst) =>
        [.. Enumerable.Range(0, FractionCount).OrderBy(index => greatestFirst ? -ValueAt(index) : ValueAt(index))];
}

/// <summary>Asks for the greater or the smaller of two fractions. There are six texts; texts 1 to 3 ask for the greater fraction.</summary>
public abstract class GreaterOrSmaller(int variants) : ComparedFractions(variants)
{
    protected const string KeyPrefix = "q341_";
    protected string textKey = "";
    protected bool AsksGreater => textKey is KeyPrefix + "1" or KeyPrefix + "2" or KeyPrefix + "3";

    /// <summary>The random choice besides the variant: the group of texts in Fraction454, the kind of fractions in Fraction457.</summary>
    protected double randomGroup;

    protected void DrawTwoFractions(double kind) => x = [.. DrawAllDifferent(() => DrawFractions(2, (int)kind)), DrawInteger(0, 2)];

    protected override void StoreValues(StoredValues stored) =>
        stored.Numbers(x, 5).Text(ref textKey).ComputedValue(Variant).Number(ref randomGroup).ScreenLetter();

    protected override void Show()
    {
        var order = OrderedIndices(AsksGreater);
        SetQuestionText(textKey, FractionAt(0), FractionAt(1));
        SetAnswers(FractionAt(order[0]), FractionAt(order[1]));
    }
}

/// <summary>Asks for the greater or smaller fraction. The variant determines which kind of fractions is drawn; the text is random.</summary>
public sealed class Fraction454() : GreaterOrSmaller(variants: 3)
{
    protected override void DrawValues()
    {
        randomGroup = DrawInteger(1, 2);
        textKey = KeyPrefix + NumberText.Format(3 * (randomGroup - 1) + DrawInteger(1, 3));
        DrawTwoFractions(Variant);
    }
}

/// <summary>Asks for the greater or smaller fraction. The variant determines the text; the kind of fractions is random.</summary>
public sealed class Fraction457() : GreaterOrSmaller(variants: 6)
{
    protected override void DrawValues()
    {
        randomGroup = DrawInteger(1, 3);
        textKey = KeyPrefix + NumberText.Format(Variant);
        DrawTwoFractions(randomGroup);
    }
}

/// <summary>Asks for the comparison sign between two fractions.</summary>
public sealed class Fraction455() : ComparedFractions(variants: 3)
{
    protected override void DrawValues() => x = [.. DrawFractions(2, Variant), DrawInteger(0, 2)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 5).ComputedValue(Variant).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q342");
        ShowPicture(new ComparisonFigure(FractionAt(0), FractionAt(1)));
        SetComparisonSignAnswers(ValueAt(0), ValueAt(1));
    }
}

/// <summary>Asks for the greatest (variants 1 to 3) or the smallest (variants 4 to 6) of three fractions.</summary>
public sealed class Fraction456() : ComparedFractions(variants: 6)
{
    double kind;

    protected override void DrawValues()
    {
        kind = DrawInteger(1, 3);
        x = [.. DrawAllDifferent(() => kind == 3 ? DrawWithSmallDenominators() : DrawFractions(3, (int)kind)), DrawInteger(0, 2)];
    }

    static List<double> DrawWithSmallDenominators()
    {
        int firstDenominator = DrawInteger(2, 3),
            secondDenominator = 2 * DrawInteger(2, 5),
            thirdDenominator = 2 * firstDenominator;
        return
        [
            DrawInteger(1, firstDenominator - 1),
            firstDenominator,
            DrawInteger(1, secondDenominator - 1),
            secondDenominator,
            DrawInteger(1, thirdDenominator - 1),
            thirdDenominator,
        ];
    }

    protected override void StoreValues(StoredValues stored)
    {
        var whole = x.ElementAtOrDefault(6);
        var fractions = x.Take(6).ToList();
        stored
            .Numbers(fractions, 6)
            .ComputedValue(0)
            .ComputedValue(0)
            .Number(ref whole)
            .ComputedValue($"q343_{Variant}")
            .ComputedValue(Variant)
            .Number(ref kind)
            .ScreenLetter();
        x = [.. fractions, whole];
    }

    protected override void Show()
    {
        var order = OrderedIndices(greatestFirst: Variant <= 3);
        SetQuestionText($"q343_{Variant}", FractionAt(0), FractionAt(1), FractionAt(2));
        SetAnswers(FractionAt(order[0]), FractionAt(order[1]), FractionAt(order[2]), Translate("equal_343"));
    }
}
