namespace Vantoq.Questions.Topics;

// Questions about products of equal factors and their notation as powers.

/// <summary>
/// The pupil types the exponent of a power, and with numberOfanswer 2 also its base. x holds the base and the exponent. With num_char 2, the base is
/// a letter, and x holds its character code. "power" selects what the text shows, "dis1" and "dis2" what the widget shows: 0 or 2 the base, 1 the
/// exponent, 3 the value, 4 the product, 5 nothing.
/// </summary>
public sealed class PowerToStandardPrabfa(
    Limitation xLimParm,
    Limitation yLimParm,
    string prabNameQ,
    string prabNameA,
    string qus1,
    int numberOfanswer,
    int num_char,
    int power,
    int dis1,
    int dis2
) : TopicQuestion
{
    protected override IReadOnlyList<Limitation> VariableLimitations => [xLimParm, yLimParm];

    protected override void DrawValues() => x = [xLimParm.getNo(null), yLimParm.getNo(null)];

    protected override void StoreValues(StoredValues stored) =>
        stored.Numbers(x, 2).ComputedValue(ProductText).ScreenLetter().Number(ref answerNum);

    string BaseText => num_char == 2 ? $"{(char)(int)x[0]}" : NumberText.Format(x[0]);
    string ProductText => string.Join(" × ", Enumerable.Repeat(x[0] < 0 ? $"({BaseText})" : BaseText, (int)x[1]));

    FormattedText ShownPart(int partNumber) =>
        partNumber switch
        {
            1 => x[1],
            3 => num_char == 2 ? ProductText : Math.Pow(x[0], x[1]),
            4 => ProductText,
            5 => "",
            _ => BaseText,
        };

    protected override void Show()
    {
        SetQuestionText(qus1, ShownPart(power));
        SetLabels(ShownPart(dis1), ShownPart(dis2));
        var widget = NumberInName(prabNameQ);
        if (numberOfanswer == 2)
            SetBoxAnswers(widget, x[1], BaseText);
        else
            SetBoxAnswers(widget, x[1]);
    }
}

/// <summary>Asks for a power as a product with its value. x holds the base and the exponent.</summary>
public sealed class PowerToStandardWithValQus(Limitation xLimParm, Limitation yLimParm, string state, string imgName, string qus)
    : TopicQuestion
{
    /// <summary>
    /// The maximum number of factors in a written product. Any client can have sent a stored exponent, and <see cref="StoredValueCheck"/> accepts
    /// exponents up to 1000 and more.
    /// </summary>
    const int MaxFactors = 100;

    protected override IReadOnlyList<Limitation> VariableLimitations => [xLimParm, yLimParm];

    protected override void DrawValues() =>
        // excludes 2², because the wrong answer 2 × 2 (base times exponent) would be right
        x = DrawUntil<List<double>>(() => [xLimParm.getNo(null), yLimParm.getNo(null)], numbers => numbers is not [2, 2]);

    protected override void StoreValues(StoredValues stored) =>
        stored.Numbers(x, 2).ComputedValue(ProductText(x[0], x[1])).ComputedValue(Value).ComputedValue(PowerTex).ScreenLetter();

    double Value => Math.Pow(x[0], x[1]);
    string PowerTex =>
        x[0] < 0
            ? $"({NumberText.Format(x[0])})^{{{NumberText.Format(x[1])}}}"
            : $"{NumberText.Format(x[0])}^{{{NumberText.Format(x[1])}}}";

    static string ProductText(double factor, double factorCount) =>
        factorCount <= MaxFactors
            ? string.Join(
                " × ",
                Enumerable.Repeat(factor < 0 ? $"({NumberText.Format(factor)})" : NumberText.Format(factor), (int)factorCount)
            )
            : throw new FormatException($"Nobody reads a product of {factorCount} factors.");

    protected override void Show()
    {
        var (baseNumber, exponent) = (x[0], x[1]);
        var (absoluteBase, sign) = (Math.Abs(baseNumber), Math.Sign(baseNumber));
        SetQuestionText(qus, PowerTex);
        if (imgName != "")
            ShowPicture(int.Parse(imgName["qImg_".Length..], NumberText.Culture));
        // if exchanging base and exponent doesn't change the value (2⁴ = 4²), one factor is added
        var exchangedExponent = Math.Pow(exponent, absoluteBase) == Math.Pow(absoluteBase, exponent) ? absoluteBase + 1 : absoluteBase;
        SetAnswers(
            $"{ProductText(baseNumber, exponent)} = {Value}",
            $"{ProductText(baseNumber, exponent)} = {Value * baseNumber}",
            $"{ProductText(baseNumber, 1)} × {exponent} = {baseNumber * exponent}",
            $"{ProductText(exponent, exchangedExponent)} = {sign * Math.Pow(exponent, exchangedExponent)}"
        );
    }
}

/// <summary>
/// The pupil completes a product of powers that equals a product of three repeated factors. x holds the factors, then their exponents.
/// </summary>
public sealed class power3 : TopicQuestion
{
    protected override void DrawValues()
    {
        var firstFactor = DrawInteger(2, 6); // not 1, because every exponent would be right for 1
        var secondFactor = firstFactor + DrawInteger(1, 2);
        x = [firstFactor, secondFactor, secondFactor + DrawInteger(1, 2), DrawInteger(3, 6), DrawInteger(1, 2), DrawInteger(1, 3)];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 6).ComputedValue(ProductText).ScreenLetter();

    string ProductText =>
        string.Join(" × ", Enumerable.Range(0, 3).SelectMany(i => Enumerable.Repeat(NumberText.Format(x[i]), (int)x[i + 3])));

    protected override void Show()
    {
        SetQuestionText("q2196", ProductText);
        SetLabels(ProductText, x[4], x[2]);
        SetBoxAnswers(347, x[0], x[3], x[1], x[5]);
    }
}

/// <summary>
/// The pupil completes a product of a power with a positive base and one with a negative base. x holds the bases, then the exponents.
/// </summary>
public sealed class power7 : TopicQuestion
{
    protected override void DrawValues() => x = [DrawInteger(2, 14), -DrawInteger(2, 14), DrawInteger(2, 5), DrawInteger(2, 5)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).ComputedValue(ProductText).ScreenLetter();

    string ProductText =>
        string.Join(
            " × ",
            [.. Enumerable.Repeat(NumberText.Format(x[0]), (int)x[2]), .. Enumerable.Repeat($"({NumberText.Format(x[1])})", (int)x[3])]
        );

    protected override void Show()
    {
        SetQuestionText("q2202", ProductText);
        SetLabels($"({x[1]})");
        SetBoxAnswers(348, x[0], x[2], x[3]);
    }
}

/// <summary>
/// Asks for a product of repeated factors as powers. The pupil chooses an expression (PlaceCircleFillBlank 1) or types the exponents.
/// </summary>
public sealed class powerPlaceCircleFillBlank(
    string qus,
    string pic,
    int NumofAnswer,
    int NumbersLetters,
    int PlaceCircleFillBlank,
    int ArrangedRandom,
    List<Limitation>? Num,
    List<Limitation>? Pow
) : TopicQuestion
{
    const string Letters = "abcdefghkmnpqrstu"; // the letters that can be bases; letters that look like digits are missing
    string product = "";
    readonly List<double> numbers = [];
    List<string> bases = [];

    protected override IReadOnlyList<Limitation> VariableLimitations => [.. Num ?? [], .. Pow ?? []];

    protected override void DrawValues()
    {
        numbers.Clear();
        if (NumbersLetters == 1)
            numbers.AddRange(DrawUntil(() => DrawForEachBase(Num, 1, 14), bases => bases.Distinct().Count() == NumofAnswer).Order());
        bases =
            NumbersLetters == 1
                ? numbers.ConvertAll(NumberText.Format)
                : [.. DrawDistinctIntegers(NumofAnswer, 0, Letters.Length - 1).Order().Select(i => $"{Letters[(int)i]}")];
        x = DrawForEachBase(Pow, 2, 6);
        List<string> factors = [.. bases.SelectMany((factor, i) => Enumerable.Repeat(factor, (int)x[i]))];
        if (ArrangedRandom == 2)
            RandomSource.Shuffle(factors);
        product = string.Join(" × ", factors);
    }

    /// <summary>Draws a number for each base. The bank's limitations define the ranges; without limitations, minimum and maximum do.</summary>
    List<double> DrawForEachBase(List<Limitation>? limitations, int minimum, int maximum) =>
        limitations is null or []
            ? DrawMany(NumofAnswer, () => DrawInteger(minimum, maximum))
            : [.. limitations.Take(NumofAnswer).Select(limitation => limitation.getNo(null))];

    protected override void StoreValues(StoredValues stored) =>
        stored.Text(ref product).ScreenLetter().NumbersWithCount(numbers).NumbersWithCount(x).TextsWithCount(bases);

    protected override void Show()
    {
        SetQuestionText(qus);
        SetLabels([.. bases.Select(factor => (FormattedText)factor), product]);
        if (PlaceCircleFillBlank != 1)
        {
            SetBoxAnswers(int.Parse(pic, NumberText.Culture), [.. x.Select(exponent => (FormattedText)exponent)]);
            return;
        }
        SetLabels(product);
        ShowPicture(int.Parse(pic, NumberText.Culture));
        if (NumofAnswer == 1)
            SetAnswers(PowersTex(0, 0), PowersTex(0, 1), PowersTex(0, -1), PowersTex(0, 2));
        else
            SetAnswers(PowersTex(0, 0), PowersTex(0, 1), PowersTex(1, 1), NumofAnswer > 2 ? PowersTex(2, 1) : PowersTex(0, -1));
    }

    /// <summary>Returns the product of powers. The offset is added to the exponent at the given index; 0 gives the right answer.</summary>
    FormattedText PowersTex(int changedIndex, int offset) =>
        string.Join(" × ", bases.Select((factor, i) => $"{factor}^{{{NumberText.Format(x[i] + (i == changedIndex ? offset : 0))}}}"));
}

/// <summary>The pupil writes a number as a product of prime powers. x holds the exponents of 2, 3 and 5.</summary>
public sealed class NumberAnalysisByPower(string qus, int qusPrefabNumber, bool isBig) : TopicQuestion
{
    const int TwoFactorsWidgetNumber = 3901;
    static readonly int[] primes = [2, 3, 5];

    protected override void DrawValues() =>
        x = isBig ? [DrawInteger(3, 4), DrawInteger(2, 3), DrawInteger(2, 3)] : [DrawInteger(2, 3), DrawInteger(1, 3), DrawInteger(0, 2)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter().Number(ref answerNum);

    protected override void Show()
    {
        var factors = primes.Zip(x, (prime, exponent) => (Prime: prime, Times: exponent)).Where(factor => factor.Times > 0).ToList();
        var number = factors.Aggregate(1.0, (product, factor) => product * Math.Pow(factor.Prime, factor.Times));
        SetQuestionText(qus, number);
        SetLabels(number);
        SetBoxAnswers(
            factors.Count == 2 ? TwoFactorsWidgetNumber : qusPrefabNumber,
            [.. factors.SelectMany(factor => new FormattedText[] { factor.Prime, factor.Times })]
        );
    }
}
