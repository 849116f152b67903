/*
 * Draw puts divisor, dividend, remainder and quotient into x, and Show offers the quotient beside
 * the three numbers that follow it.
 */
namespace Vantoq.App.Topics;

/// <summary>The quotient of a division with a remainder.</summary>
public sealed class Foundations : TopicQuestion
{
    protected override void Draw()
    {
        var divisor = Between(3, 9);
        // Starting at ten times the divisor gives a quotient of two digits: 47 by 4 is 11,
        // remainder 3.
        var dividend = Until(() => Between(10 * divisor, 99), number => number % divisor != 0);
        x = [divisor, dividend, dividend % divisor, dividend / divisor];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Letter();

    protected override void Show()
    {
        Ask("q2122_quotient");
        Answer(x[3], x[3] + 2, x[3] + 3, x[3] + 1);
    }
}
