namespace Vantoq.Questions.Topics;

public abstract class PrimeQuestion(int numbers) : TopicQuestion
{
    protected static bool IsPrime(double number) => Array.IndexOf(LimitationPrime.primeNums, (int)number) >= 0;

    protected override void Store(StoredValues stored) => stored.Letter().Numbers(x, numbers);
}

/// <summary>Prime or composite?</summary>
public sealed class PrimeNumber1() : PrimeQuestion(1)
{
    protected override void Draw() => x = [Between(8, 89)];

    protected override void Show()
    {
        Ask("q1873");
        AnswerWhether(IsPrime(x[0]), "primeNumber", "compositeNumber");
    }
}

/// <summary>Which of four numbers is prime?</summary>
public sealed class PrimeNumber2() : PrimeQuestion(4)
{
    protected override void Draw() =>
        x = Until<List<double>>(
            () => [Between(11, 89), 2 * Between(4, 44), 3 * Between(4, 29), 5 * Between(4, 13)],
            n => IsPrime(n[0]) && n.Distinct().Count() == 4
        );

    public override bool AsksWhichOfThese => true;

    protected override void Show()
    {
        Ask("q1875");
        Answer(x[0], x[1], x[2], x[3]);
    }
}
