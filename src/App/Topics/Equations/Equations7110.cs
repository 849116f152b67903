/*
 * Draws one number and puts it into four sentences chosen by variant.
 */
namespace Vantoq.App.Topics;

/// <summary>Which sentence says what an equation says?</summary>
public sealed class Equations7110() : TopicQuestion(variants: 4)
{
    /// <summary>
    /// One string for each variant, with the right sentence's letter first: variant 2 has a16_a as
    /// its answer.
    /// </summary>
    static readonly string[] sentences = ["bacd", "abge", "defc", "cdef"];

    protected override void Draw() => x = [Between(2, Variant == 4 ? 10 : 29)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected override void Show()
    {
        Ask($"q16_{Variant}");
        var offered = sentences[Variant - 1].Select(letter => (Phrase)Word($"a16_{letter}").Replace("@x0@", NumberText.Of(x[0]))).ToArray();
        Answer(offered[0], offered[1..]);
    }
}
