namespace Vantoq.App.Topics;

/// <summary>A product of three repeated factors, whose power form has some gaps.</summary>
public sealed class power3 : TopicQuestion
{
    protected override void Draw()
    {
        var first = Between(2, 6); // a power of 1 has any exponent
        var second = first + Between(1, 2);
        x = [first, second, second + Between(1, 2), Between(3, 6), Between(1, 2), Between(1, 3)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 6).Also(Product).Letter();

    string Product => string.Join(" × ", Enumerable.Range(0, 3).SelectMany(i => Enumerable.Repeat(NumberText.Of(x[i]), (int)x[i + 3])));

    protected override void Show()
    {
        Ask("q2196", Product);
        Label(Product, x[4], x[2]);
        Boxes(347, x[0], x[3], x[1], x[5]);
    }
}
