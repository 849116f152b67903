namespace Vantoq.Questions.Topics;

/// <summary>The base class for questions about prime numbers. numberCount is the number of values in x.</summary>
public abstract class PrimeQuestion(int numberCount) : TopicQuestion
{
    protected static bool IsPrime(double number) => Array.IndexOf(LimitationPrime.primeNums, (int)number) >= 0;

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().Numbers(x, numberCount);
}

/// <summary>Asks whether a number is prime or composite.</summary>
public sealed class PrimeNumber1() : PrimeQuestion(1)
{
    protected override void DrawValues() => x = [DrawInteger(8, 89)];

    protected override void Show()
    {
        SetQuestionText("q1873");
        SetYesNoAnswers(IsPrime(x[0]), "primeNumber", "compositeNumber");
    }
}

/// <summary>Asks which of four numbers is prime.</summary>
public sealed class PrimeNumber2() : PrimeQuestion(4)
{
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () => [DrawInteger(11, 89), 2 * DrawInteger(4, 44), 3 * DrawInteger(4, 29), 5 * DrawInteger(4, 13)],
            numbers => IsPrime(numbers[0]) && numbers.Distinct().Count() == 4
        );

    public override bool AsksWhichOfThese => true;

    protected override void Show()
    {
        SetQuestionText("q1875");
        SetAnswers(x[0], x[1], x[2], x[3]);
    }
}
