namespace Vantoq.App.Topics;

/// <summary>A number made of the primes 2, 3 and 5 is written as a product of powers; bases and exponents are typed.</summary>
public sealed class NumberAnalysisByPower(string qus, int qusPrefabNumber, bool isBig) : TopicQuestion
{
    static readonly int[] primes = [2, 3, 5];

    protected override void Draw() =>
        x = isBig ? [Between(3, 4), Between(2, 3), Between(2, 3)] : [Between(2, 3), Between(1, 3), Between(1, 2)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter().Number(ref answerNum);

    protected override void Show()
    {
        var number = primes.Select((prime, i) => Math.Pow(prime, x[i])).Aggregate((product, power) => product * power);
        Ask(qus, number);
        Label(number);
        Boxes(qusPrefabNumber, [.. primes.SelectMany((prime, i) => new Phrase[] { prime, x[i] })]);
    }
}
