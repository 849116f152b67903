/*
 * Draw chooses the bases, their exponents and the written-out product; Show then asks for the
 * exponents or offers four power forms. The lists bases and x belong together by index, and Powers
 * relies on that. Shuffling touches only the factors of the product, so the bases keep their
 * ascending order in the power form.
 */
namespace Vantoq.App.Topics;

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

    protected override void Draw()
    {
        // The list lives as long as the question, so a second Draw would otherwise add to the old
        // numbers.
        numbers.Clear();
        // Equal bases would merge into one power, so the draw is repeated until they differ. Num
        // needs at least NumofAnswer limitations, or that count is never reached.
        if (NumbersLetters == 1)
            numbers.AddRange(Until(() => Several(Num!, NumofAnswer), drawn => drawn.Distinct().Count() == NumofAnswer).Order());
        bases =
            NumbersLetters == 1
                ? numbers.ConvertAll(NumberText.Of)
                : [.. Different(NumofAnswer, 0, Letters.Length - 1).Order().Select(i => $"{Letters[(int)i]}")];
        x = Several(Pow!, NumofAnswer);
        List<string> factors = [.. bases.SelectMany((factor, i) => Enumerable.Repeat(factor, (int)x[i]))];
        if (ArrangedRandom == 2)
            Chance.Shuffle(factors);
        product = string.Join(" × ", factors);
    }

    static List<double> Several(List<Limitation> limitations, int count) =>
        [.. limitations.Take(count).Select(limitation => limitation.getNo(null))];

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
        // For 2³ × 3² the wrong replies are 2⁴ × 3², 2³ × 3³ and 2² × 3²; a third base has its own
        // exponent raised instead. At least two bases are needed, since Powers(1, 1) would
        // otherwise repeat the right reply.
        Answer(Powers(0, 0), Powers(0, 1), Powers(1, 1), NumofAnswer > 2 ? Powers(2, 1) : Powers(0, -1));
    }

    /// <summary>The expression, with one exponent off by so much.</summary>
    Phrase Powers(int place, int off) =>
        string.Join(" × ", bases.Select((factor, i) => $"{factor}^{{{NumberText.Of(x[i] + (i == place ? off : 0))}}}"));
}
