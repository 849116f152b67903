namespace Vantoq.Questions.Topics;

/// <summary>Asks for the share of one colour in a circle with ten coloured parts, as a decimal.</summary>
public sealed class Decimals414 : TopicQuestion
{
    static readonly List<int> partCounts = [2, 3, 5];

    protected override void DrawValues() => x = [DrawInteger(0, 2)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter();

    protected override void Show()
    {
        var colourIndex = (int)x[0];
        SetQuestionText("q200", Translate($"q200_1_{colourIndex + 1}"));
        ShowPicture(new FractionShapesFigure([new("circle", 10, partCounts, ["yellow", "green", "pink"])]));
        SetAnswers(
            partCounts[colourIndex] / 10.0,
            [
                .. partCounts.Where(count => count != partCounts[colourIndex]).Select(count => (FormattedText)(count / 10.0)),
                Translate("nothing"),
            ]
        );
    }
}

/// <summary>Asks for the share of one kind of tree among a thousand trees, as a decimal or a fraction.</summary>
public sealed class Decimals629() : TopicQuestion(variants: 4)
{
    static readonly string[] treeKeys = ["PalmTree", "bnanaTree", "appleTree", "grapsTree"];

    // x holds the form of the answer (1: decimal, 2: fraction) and the number of trees of each kind
    protected override void DrawValues()
    {
        var (palms, bananas, apples) = DrawUntil(
            () => (DrawInteger(400, 499), DrawInteger(100, 199), DrawInteger(50, 99)),
            trees => 1000 - trees.Item1 - trees.Item2 - trees.Item3 != trees.Item1
        );
        x = [DrawInteger(1, 2), palms, bananas, apples, 1000 - palms - bananas - apples];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 5).ScreenLetter();

    protected override void Show()
    {
        double treeCount = x[Variant],
            nextTreeCount = x[Variant % 4 + 1];
        SetQuestionText(
            "q95",
            x[1],
            x[2],
            x[3],
            Translate(treeKeys[Variant - 1]),
            Translate(x[0] == 1 ? "decimalFraction" : "normalFracture")
        );
        if (x[0] == 1)
            SetAnswers(treeCount / 1000, treeCount / 100, treeCount / 10000, nextTreeCount / 1000);
        else
            SetAnswers(
                WideFractionTex(treeCount, 1000),
                WideFractionTex(treeCount, 100),
                WideFractionTex(treeCount, 10000),
                WideFractionTex(nextTreeCount, 1000)
            );
    }
}
