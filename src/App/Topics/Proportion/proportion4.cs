/*
 * x holds a price, its amount and another amount, from which Show takes the new price by
 * proportion.
 */
namespace Vantoq.App.Topics;

/// <summary>So much costs so much: what does another amount cost?</summary>
public sealed class proportion4 : TopicQuestion
{
    /// <summary>
    /// The price must come out whole: 12 for 4 makes 30 for 10.
    /// </summary>
    protected override void Draw() =>
        x = Until<List<double>>(() => [Between(10, 19), Between(2, 5), Between(5, 14)], n => n[0] * n[2] % n[1] == 0 && n[2] != n[1]);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var right = x[0] * x[2] / x[1];
        Ask("q336");
        Answer(right, right + 1, right - 1, right + 2);
    }
}
