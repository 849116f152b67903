namespace Vantoq.Questions;

/// <summary>
/// The pupil writes all factors of the number in the first variable, in pairs. A square root is written twice: 36 has the pair 6 and 6.
/// </summary>
public class FactorsQuestion(Template template) : SimpleQuestion(template)
{
    public List<int> factors = [];

    protected virtual List<int> ExpectedFactors(int number) => FactorsOf(number, repeatsSquareRoot: true);

    public static List<int> FactorsOf(int number, bool repeatsSquareRoot) =>
        [
            .. Enumerable
                .Range(1, number)
                .Where(factor => number % factor == 0)
                .SelectMany(factor => Enumerable.Repeat(factor, repeatsSquareRoot && factor * factor == number ? 2 : 1)),
        ];

    public override void prepareUI(SceneObject? textQuestion)
    {
        factors = ExpectedFactors((int)variables[0]);
        answerNum = factors.Count; // the widget has one answer box for each factor
        base.prepareUI(textQuestion);
        // this question's screen letter; it is only stored
        questionState = "D";
    }

    public override void checkAnswer() => theCorrectAnswer = string.Join('!', factors);
}

/// <summary>The pupil writes the prime factorisation of a number: 2, 2 and 3 for 12.</summary>
public class PrimeFactorsQuestion(Template template) : FactorsQuestion(template)
{
    protected override List<int> ExpectedFactors(int number)
    {
        List<int> primeFactors = [];
        for (int prime = 2; number > 1; prime++)
        for (; number % prime == 0; number /= prime)
            primeFactors.Add(prime);
        return primeFactors;
    }
}

/// <summary>Asks which list has all factors of a number. Each wrong list lacks the number itself, lacks 1, or has a wrong third factor.</summary>
public class CircleFactorsQuestion(Template template) : SimpleQuestion(template)
{
    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var factors = FactorsQuestion.FactorsOf((int)variables[0], repeatsSquareRoot: false);
        List<int> wrongFactors = [.. factors];
        wrongFactors[2] += 2;
        answers = [.. new[] { factors, factors[..^1], factors[1..], wrongFactors }.Select(list => string.Join(" , ", list))];
        // this question's screen letter; it is only stored
        questionState = "A";
    }
}
