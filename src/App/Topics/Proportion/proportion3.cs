/*
 * Variants 1 and 2 compare two computed rates, while the others judge a fixed sentence and need no
 * numbers. x has eight places in each variant, since Store names eight. Draw refuses equal rates,
 * so one of the two replies is clearly right.
 */
namespace Vantoq.App.Topics;

/// <summary>Which of two rates is greater? Or is a sentence about rates right?</summary>
public sealed class proportion3() : TopicQuestion(variants: 5)
{
    protected override void Draw() =>
        x = Variant switch
        {
            1 => Until<List<double>>(
                () => [Multiple(10, 200, 490), Multiple(10, 100, 190), Multiple(10, 50, 190), Multiple(10, 20, 60), 0, 0, 0, 0],
                n => n[0] / n[1] != n[2] / n[3]
            ),
            2 => Until<List<double>>(
                () => [.. Rate(3, 5), .. Rate(3, 5), .. Rate(6, 9), .. Rate(2, 4)],
                n => n[0] < n[1] && n[2] < n[3] && n[4] < n[5] && n[6] < n[7] && First(n) != Second(n)
            ),
            _ => [0, 0, 0, 0, 0, 0, 0, 0],
        };

    /// <summary>
    /// The middle value can come up on both sides, as 3 and 3, which is why Draw also checks that
    /// each numerator is smaller.
    /// </summary>
    static double[] Rate(int middle, int most) => [Between(1, middle), Between(middle, most)];

    /// <summary>
    /// One fraction divided by another: 1/4 by 1/2 is 1 × 2 / (1 × 4) = 0.5. Second does the same
    /// with the last four places.
    /// </summary>
    static double First(List<double> n) => n[0] * n[3] / (n[2] * n[1]);

    static double Second(List<double> n) => n[4] * n[7] / (n[6] * n[5]);

    static Phrase Lowest(double above, double below) => WideFrac(Reduced(above, below).Above, Reduced(above, below).Below);

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 8).Letter();

    protected override void Show()
    {
        var key = $"q328_{Variant}";
        if (Variant == 2)
            AskFormula(key, [.. Enumerable.Range(0, 4).Select(i => Lowest(x[2 * i], x[2 * i + 1]))]);
        else
            Ask(key);
        // Only the sentence of variant 3 is right. Returning here keeps the zeros of these
        // variants out of the divisions below.
        if (Variant > 2)
        {
            AnswerWhether(Variant == 3, "correct", "wrong");
            return;
        }
        var firstIsGreater = Variant == 1 ? x[0] / x[1] > x[2] / x[3] : First(x) > Second(x);
        AnswerWhether(firstIsGreater, key + "_a", key + "_b");
    }
}
