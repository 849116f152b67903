namespace Vantoq.App.Topics;

/// <summary>A product of a positive and a negative factor, each repeated, whose power form has some gaps.</summary>
public sealed class power7 : TopicQuestion
{
    protected override void Draw() => x = [Between(2, 14), -Between(2, 14), Between(2, 5), Between(2, 5)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Also(Product).Letter();

    string Product =>
        string.Join(
            " × ",
            [.. Enumerable.Repeat(NumberText.Of(x[0]), (int)x[2]), .. Enumerable.Repeat($"({NumberText.Of(x[1])})", (int)x[3])]
        );

    protected override void Show()
    {
        Ask("q2202", Product);
        Label($"({x[1]})");
        Boxes(348, x[0], x[2], x[3]);
    }
}
