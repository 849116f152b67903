/*
 * Draws a number from 2 to 4 and shows tiles for the variant's operation.
 */
namespace Vantoq.App.Topics;

/// <summary>Which expression do the tiles show?</summary>
public sealed class Equations714() : TopicQuestion(variants: 3)
{
    protected override void Draw() => x = [Between(2, 4)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected override void Show()
    {
        var number = x[0];
        // The order follows the variants: index Variant - 1 is right, so variant 2 needs "x -
        // number" second. Division is only ever a wrong answer.
        List<Phrase> all = [$"x + {number}", $"x - {number}", $"{number}x", $"x ÷ {number}"];
        Ask("q15");
        Picture(Variant == 3 ? new TilesFigure((int)number, ' ', 0) : new TilesFigure(1, Variant == 1 ? '+' : '−', (int)number));
        var right = all[Variant - 1];
        all.RemoveAt(Variant - 1);
        Answer(right, [.. all]);
    }
}
