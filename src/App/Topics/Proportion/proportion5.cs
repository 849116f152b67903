/*
 * Draw multiplies a ratio and sometimes spoils its last number; Show finds out by calculation
 * whether the two still match.
 */
namespace Vantoq.App.Topics;

/// <summary>Do two ratios form a proportion?</summary>
public sealed class proportion5() : TopicQuestion(variants: 2)
{
    protected override void Draw()
    {
        var (ratio, factor) = (Different(2, 2, 12), Between(2, 4));
        x = [.. ratio, factor * ratio[0], factor * ratio[1] + One(0, 0, 1, 2)]; // half of them do
    }

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 4).Letter();

    protected override void Show()
    {
        if (Variant == 2)
            AskFormula("q346_2", WideFrac(x[0], x[1]), WideFrac(x[2], x[3]));
        else
            Ask("q346_1");
        // Cross products avoid rounding: 3/4 and 6/8 give 24 and 24, but 3/4 and 6/9 give 27 and
        // 24.
        AnswerWhether(x[0] * x[3] == x[1] * x[2], "yes", "no");
    }
}
