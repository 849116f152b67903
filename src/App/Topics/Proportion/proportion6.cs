/*
 * The variant alone decides the reply; the drawn numbers in x don't affect it.
 */
namespace Vantoq.App.Topics;

/// <summary>Is this a proportional relation? Five stories with fixed replies.</summary>
public sealed class proportion6() : TopicQuestion(variants: 5)
{
    /// <summary>
    /// Variants count from 1, so variant 2 reads the entry at index 1, false. A new story needs an
    /// entry here too.
    /// </summary>
    static readonly bool[] isProportional = [true, false, true, false, true];

    protected override void Draw() =>
        x = Variant switch
        {
            1 => [Between(2, 9), 0],
            2 => MotherAndSon(Between(15, 24)),
            3 => [Between(11, 29), 0],
            4 => [Between(11, 20), 0],
            _ => [0, 0],
        };

    /// <summary>
    /// The older age comes first, 22 to 38 above the son's, such as 45 and 20.
    /// </summary>
    static List<double> MotherAndSon(double son) => [son + Between(22, 38), son];

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask($"q345_{Variant}");
        AnswerWhether(isProportional[Variant - 1]);
    }
}
