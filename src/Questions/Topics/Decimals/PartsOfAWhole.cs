namespace Vantoq.Questions.Topics;

/// <summary>A circle of ten parts in three colours: which decimal is the share of one colour?</summary>
public sealed class Decimals414 : TopicQuestion
{
    static readonly List<int> parts = [2, 3, 5];

    protected override void Draw() => x = [Between(0, 2)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected override void Show()
    {
        var colour = (int)x[0];
        Ask("q200", Word($"q200_1_{colour + 1}"));
        Picture(new FractionFigures([new("circle", 10, parts, ["yellow", "green", "pink"])]));
        Answer(
            parts[colour] / 10.0,
            [.. parts.Where(number => number != parts[colour]).Select(number => (Phrase)(number / 10.0)), Word("nothing")]
        );
    }
}

/// <summary>The share of one kind among a thousand trees, as a decimal or a fraction.</summary>
public sealed class Decimals629() : TopicQuestion(variants: 4)
{
    static readonly string[] kinds = ["PalmTree", "bnanaTree", "appleTree", "grapsTree"];

    // x holds 1 to ask for a decimal or 2 for a fraction, then the trees of each kind
    protected override void Draw()
    {
        var (palms, bananas, apples) = Until(
            () => (Between(400, 499), Between(100, 199), Between(50, 99)),
            trees => 1000 - trees.Item1 - trees.Item2 - trees.Item3 != trees.Item1
        );
        x = [Between(1, 2), palms, bananas, apples, 1000 - palms - bananas - apples];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 5).Letter();

    protected override void Show()
    {
        double right = x[Variant],
            next = x[Variant % 4 + 1];
        Ask("q95", x[1], x[2], x[3], Word(kinds[Variant - 1]), Word(x[0] == 1 ? "decimalFraction" : "normalFracture"));
        if (x[0] == 1)
            Answer(right / 1000, right / 100, right / 10000, next / 1000);
        else
            Answer(WideFrac(right, 1000), WideFrac(right, 100), WideFrac(right, 10000), WideFrac(next, 1000));
    }
}
