/*
 * Draw picks a price factor, and Show draws a straight line through the origin and offers its
 * equation among three wrong ones.
 */
namespace Vantoq.App.Topics;

/// <summary>The equation of prices that grow with the mass.</summary>
public sealed class proportion11 : TopicQuestion
{
    protected override void Draw()
    {
        var price = Between(5, 12);
        x = [20 * price, price, 0];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        // The points lie 2 apart, so the slope is half the step: for x[0] = 100 they run from (0,
        // 0) to (8, 400), and y = 50x.
        var unit = x[0] / 2;
        Ask("q351");
        Picture(
            new LineGraphFigure(
                [.. Enumerable.Range(0, 5).Select(i => new Vec(2 * i, x[0] * i))],
                2,
                x[0],
                Word("q351_weight"),
                Word("q351_price")
            )
        );
        Answer($"y = {unit}x", $"y = {x[0]}x", $"x = {unit}y", $"y = x + {unit}");
    }
}
