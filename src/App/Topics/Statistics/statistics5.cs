/*
 * Draws a list, in which the mode is unique wherever it is asked for, and takes the right answer
 * and three wrong ones from it. Mode and Median are worked out from x each time, so x must be
 * filled before Show.
 */
namespace Vantoq.App.Topics;

/// <summary>The mode or the median of a short list of numbers; the last variant asks for both.</summary>
public sealed class statistics5() : TopicQuestion(variants: 4)
{
    protected override void Draw()
    {
        var (count, least, most) = Variant switch
        {
            1 => (7, 1, 4),
            2 => (7, 10, 29),
            3 => (11, 1, 9),
            _ => (7, 25, 32),
        };
        // The draw can tie, as in 1 1 2 2 3 3 4; turning a 2 into 1 leaves 1 alone in front.
        x = Several(count, () => Between(least, most));
        var (mode, others) = (Mode, Enumerable.Range(0, count).Where(i => x[i] != Mode).ToList());
        if (Variant != 2 && others.Count > 0)
            x[One(others)] = mode; // now no other number is as frequent
    }

    protected override void Store(StoredValues stored) => stored.Picks().Letter().Numbers(x, Variant == 3 ? 11 : 7);

    double Mode => x.GroupBy(number => number).MaxBy(group => group.Count())!.Key;
    /// <summary>
    /// Needs an odd count: of 7 sorted numbers, index 3 has three on either side.
    /// </summary>
    double Median => x.Order().ElementAt(x.Count / 2);

    protected override void Show()
    {
        Ask($"q90_{Variant}");
        if (Variant == 4)
        {
            // The mode differs in each choice, so they stay distinct even if the maximum equals
            // the median.
            Answer(Both(Median, Mode), Both(Median, Mode + 1), Both(x.Max(), Mode - 1), Both(x.Max(), Mode + 2));
            return;
        }
        var right = Variant == 2 ? Median : Mode;
        var others = (Variant == 2 ? x.Order() : x.Take(7)).Where(number => number != right).Distinct().ToList();
        // Fills up when the list has fewer than three other values: beside mode 1, the values 2
        // and 3 are joined by 4.
        double[] near =
            Variant == 1 ? [x.Max() + 1, x.Max() + 5 - others.Count, x.Max() + 2] : [right + 1, right - 1, right + 2, right + 3];
        Answer(right, [.. others.Union(near).Take(3)]);
    }

    static Phrase Both(double median, double mode) => $"{Word("median")} = {median} \n {Word("mode")} = {mode}";
}
