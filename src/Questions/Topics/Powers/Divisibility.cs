namespace Vantoq.Questions.Topics;

/// <summary>The quotient of a division with a remainder. x holds divisor, dividend, remainder and quotient.</summary>
public sealed class Foundations : TopicQuestion
{
    protected override void Draw()
    {
        var divisor = Between(3, 9);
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

/// <summary>All common multiples of two even numbers below a limit. x holds the half of each number.</summary>
public sealed class Lcm : TopicQuestion
{
    const int Most = 5;

    protected override void Draw() =>
        x = Until<List<double>>(() => [Between(1, 4), Between(5, 6)], drawn => Multiples(drawn).Count <= Most);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2);

    static double Limit(List<double> drawn) => 4 * drawn[1] * drawn[1];

    static List<double> Multiples(List<double> drawn) =>
        [.. Enumerable.Range(1, 2 * (int)drawn[1] - 1).Select(times => times * 2 * drawn[1]).Where(number => number % (2 * drawn[0]) == 0)];

    protected override void Show()
    {
        var right = Multiples(x);
        Ask("q1970", Limit(x), 2 * x[0], 2 * x[1]);
        Answer(
            List(right),
            List([.. right, right[0] * (right.Count + 1)]),
            List(right.ConvertAll(multiple => multiple / 2)),
            List(right[^1..])
        );
        questionState = "A";
    }

    static Phrase List(List<double> numbers) => string.Join(", ", numbers.Select(NumberText.Of));
}
