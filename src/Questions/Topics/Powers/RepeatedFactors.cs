namespace Vantoq.Questions.Topics;

// Products of equal factors, and the powers that say the same.

/// <summary>
/// A power is completed: its exponent is typed, or (numberOfanswer 2) its base as well. The base is a number, or (num_char 2) a letter by its code.
/// "power", "dis1" and "dis2" name what the text and the widget show: 0 and 2 the base, 1 the exponent, 3 the value, 4 the product, 5 nothing.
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
    protected override IReadOnlyList<Limitation> Limitations => [xLimParm, yLimParm];

    protected override void Draw() => x = [xLimParm.getNo(null), yLimParm.getNo(null)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(Product).Letter().Number(ref answerNum);

    string Base => num_char == 2 ? $"{(char)(int)x[0]}" : NumberText.Of(x[0]);
    string Product => string.Join(" × ", Enumerable.Repeat(x[0] < 0 ? $"({Base})" : Base, (int)x[1]));

    Phrase Named(int place) =>
        place switch
        {
            1 => x[1],
            3 => num_char == 2 ? Product : Math.Pow(x[0], x[1]),
            4 => Product,
            5 => "",
            _ => Base,
        };

    protected override void Show()
    {
        Ask(qus1, Named(power));
        Label(Named(dis1), Named(dis2));
        var widget = NumberIn(prabNameQ);
        if (numberOfanswer == 2)
            Boxes(widget, x[1], Base);
        else
            Boxes(widget, x[1]);
    }
}

/// <summary>A power as a product with its value. Wrong ones have a factor too many, multiply base and exponent, or exchange them.</summary>
public sealed class PowerToStandardWithValQus(Limitation xLimParm, Limitation yLimParm, string state, string imgName, string qus)
    : TopicQuestion
{
    /// <summary>
    /// Stored exponents can come from anybody, and <see cref="StoredValueCheck"/> lets large ones pass: it looks at the greatest value of a row, which is
    /// the power itself.
    /// </summary>
    const int MostFactors = 100;

    protected override IReadOnlyList<Limitation> Limitations => [xLimParm, yLimParm];

    protected override void Draw() =>
        x = Until<List<double>>(() => [xLimParm.getNo(null), yLimParm.getNo(null)], drawn => drawn is not [2, 2]); // 2² is 2 × 2 either way

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(Product(x[0], x[1])).Also(Value).Also(Power).Letter();

    double Value => Math.Pow(x[0], x[1]);
    string Power => x[0] < 0 ? $"({NumberText.Of(x[0])})^{{{NumberText.Of(x[1])}}}" : $"{NumberText.Of(x[0])}^{{{NumberText.Of(x[1])}}}";

    static string Product(double factor, double times) =>
        times <= MostFactors
            ? string.Join(" × ", Enumerable.Repeat(factor < 0 ? $"({NumberText.Of(factor)})" : NumberText.Of(factor), (int)times))
            : throw new FormatException($"Nobody reads a product of {times} factors.");

    protected override void Show()
    {
        var (factor, exponent) = (x[0], x[1]);
        var (times, sign) = (Math.Abs(factor), Math.Sign(factor));
        Ask(qus, Power);
        if (imgName != "")
            Picture(int.Parse(imgName["qImg_".Length..], NumberText.Culture));
        var exchanged = Math.Pow(exponent, times) == Math.Pow(times, exponent) ? times + 1 : times; // 2 × 2 × 2 × 2 is 4², too
        Answer(
            $"{Product(factor, exponent)} = {Value}",
            $"{Product(factor, exponent)} = {Value * factor}",
            $"{Product(factor, 1)} × {exponent} = {factor * exponent}",
            $"{Product(exponent, exchanged)} = {sign * Math.Pow(exponent, exchanged)}"
        );
    }
}

/// <summary>A product of three repeated factors, whose power form has some gaps. x holds the factors, then their exponents.</summary>
public sealed class power3 : TopicQuestion
{
    protected override void Draw()
    {
        var first = Between(2, 6); // a power of 1 has any exponent
        var second = first + Between(1, 2);
        x = [first, second, second + Between(1, 2), Between(3, 6), Between(1, 2), Between(1, 3)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 6).Also(Product).Letter();

    string Product => string.Join(" × ", Enumerable.Range(0, 3).SelectMany(i => Enumerable.Repeat(NumberText.Of(x[i]), (int)x[i + 3])));

    protected override void Show()
    {
        Ask("q2196", Product);
        Label(Product, x[4], x[2]);
        Boxes(347, x[0], x[3], x[1], x[5]);
    }
}

/// <summary>A product of a positive and a negative factor, each repeated, whose power form has some gaps. x holds the factors, then their exponents.</summary>
public sealed class power7 : TopicQuestion
{
    protected override void Draw() => x = [Between(2, 14), -Between(2, 14), Between(2, 5), Between(2, 5)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Also(Product).Letter();

    string Product =>
        string.Join(
            " × ",
            [.. Enumerable.Repeat(NumberText.Of(x[0]), (int)x[2]), .. Enumerable.Repeat($"({NumberText.Of(x[1])})", (int)x[3])]
        );

    protected override void Show()
    {
        Ask("q2202", Product);
        Label($"({x[1]})");
        Boxes(348, x[0], x[2], x[3]);
    }
}

/// <summary>A product of repeated factors in power form: one of four expressions is chosen (PlaceCircleFillBlank 1), or the exponents are typed.</summary>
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
    const string Letters = "abcdefghkmnpqrstu"; // none that looks like a digit
    string product = "";
    readonly List<double> numbers = [];
    List<string> bases = [];

    protected override IReadOnlyList<Limitation> Limitations => [.. Num ?? [], .. Pow ?? []];

    protected override void Draw()
    {
        numbers.Clear();
        if (NumbersLetters == 1)
            numbers.AddRange(Until(() => Several(Num, 1, 14), drawn => drawn.Distinct().Count() == NumofAnswer).Order());
        bases =
            NumbersLetters == 1
                ? numbers.ConvertAll(NumberText.Of)
                : [.. Different(NumofAnswer, 0, Letters.Length - 1).Order().Select(i => $"{Letters[(int)i]}")];
        x = Several(Pow, 2, 6);
        List<string> factors = [.. bases.SelectMany((factor, i) => Enumerable.Repeat(factor, (int)x[i]))];
        if (ArrangedRandom == 2)
            Chance.Shuffle(factors);
        product = string.Join(" × ", factors);
    }

    /// <summary>A number for each base, between these two where the question says nothing else.</summary>
    List<double> Several(List<Limitation>? limitations, int least, int most) =>
        limitations is null or []
            ? Several(NumofAnswer, () => Between(least, most))
            : [.. limitations.Take(NumofAnswer).Select(limitation => limitation.getNo(null))];

    protected override void Store(StoredValues stored) => stored.Text(ref product).Letter().Counted(numbers).Counted(x).CountedTexts(bases);

    protected override void Show()
    {
        Ask(qus);
        Label([.. bases.Select(factor => (Phrase)factor), product]);
        if (PlaceCircleFillBlank != 1)
        {
            Boxes(int.Parse(pic, NumberText.Culture), [.. x.Select(exponent => (Phrase)exponent)]);
            return;
        }
        Label(product);
        Picture(int.Parse(pic, NumberText.Culture));
        if (NumofAnswer == 1)
            Answer(Powers(0, 0), Powers(0, 1), Powers(0, -1), Powers(0, 2));
        else
            Answer(Powers(0, 0), Powers(0, 1), Powers(1, 1), NumofAnswer > 2 ? Powers(2, 1) : Powers(0, -1));
    }

    /// <summary>The product of powers, with one exponent wrong by "off".</summary>
    Phrase Powers(int place, int off) =>
        string.Join(" × ", bases.Select((factor, i) => $"{factor}^{{{NumberText.Of(x[i] + (i == place ? off : 0))}}}"));
}

/// <summary>A number made of the primes 2, 3 and perhaps 5 is written as a product of powers; bases and exponents are typed.</summary>
public sealed class NumberAnalysisByPower(string qus, int qusPrefabNumber, bool isBig) : TopicQuestion
{
    const int BoxesForTwo = 3901;
    static readonly int[] primes = [2, 3, 5];

    protected override void Draw() =>
        x = isBig ? [Between(3, 4), Between(2, 3), Between(2, 3)] : [Between(2, 3), Between(1, 3), Between(0, 2)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter().Number(ref answerNum);

    protected override void Show()
    {
        var factors = primes.Zip(x, (prime, times) => (Prime: prime, Times: times)).Where(factor => factor.Times > 0).ToList();
        var number = factors.Aggregate(1.0, (product, factor) => product * Math.Pow(factor.Prime, factor.Times));
        Ask(qus, number);
        Label(number);
        Boxes(
            factors.Count == 2 ? BoxesForTwo : qusPrefabNumber,
            [.. factors.SelectMany(factor => new Phrase[] { factor.Prime, factor.Times })]
        );
    }
}
