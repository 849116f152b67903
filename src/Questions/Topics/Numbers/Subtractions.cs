namespace Vantoq.Questions.Topics;

public sealed class Substract1 : TopicQuestion
{
    protected override void Draw() => x = [Between(5, 10), Between(1, 4)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2);

    protected override void Show()
    {
        Ask("12345678");
        Answer(x[0] - x[1], x[0] + x[1], x[0] * x[1], x[0] - x[1] - 1);
    }
}

/// <summary>Two amounts are taken away, one after the other.</summary>
public sealed class Substract2 : TopicQuestion
{
    protected override void Draw() => x = [Between(500, 899), Between(10, 149), Between(100, 199)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var right = x[0] - x[1] - x[2];
        Ask("q1944");
        Answer(right, x[0] - x[1], x[0] - x[2] - 9, right - 10);
    }
}
