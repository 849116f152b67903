namespace Vantoq.Questions;

// Questions about what divides the first variable.

/// <summary>All factors to write, in pairs: of 36, 6 belongs to itself and is written twice.</summary>
public class FactorsQuestion(Template template) : SimpleQuestion(template)
{
    public List<int> factors = [];

    protected virtual List<int> Parts(int number) => FactorsOf(number, inPairs: true);

    public static List<int> FactorsOf(int number, bool inPairs) =>
        [
            .. Enumerable
                .Range(1, number)
                .Where(factor => number % factor == 0)
                .SelectMany(factor => Enumerable.Repeat(factor, inPairs && factor * factor == number ? 2 : 1)),
        ];

    public override void prepareUI(SceneObject? textQuestion)
    {
        factors = Parts((int)variables[0]);
        answerNum = factors.Count; // the widget has a box for each
        base.prepareUI(textQuestion);
        questionState = "D";
    }

    public override void checkAnswer() => theCorrectAnswer = string.Join('!', factors);
}

/// <summary>The prime factors to write, each as often as it divides.</summary>
public class PrimeFactorsQuestion(Template template) : FactorsQuestion(template)
{
    protected override List<int> Parts(int number)
    {
        List<int> parts = [];
        for (int prime = 2; number > 1; prime++)
        for (; number % prime == 0; number /= prime)
            parts.Add(prime);
        return parts;
    }
}

/// <summary>Which list holds all factors? In the others the number itself is missing, or 1, or the third one is wrong.</summary>
public class CircleFactorsQuestion(Template template) : SimpleQuestion(template)
{
    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var factors = FactorsQuestion.FactorsOf((int)variables[0], inPairs: false);
        List<int> wrong = [.. factors];
        wrong[2] += 2;
        answers = [.. new[] { factors, factors[..^1], factors[1..], wrong }.Select(list => string.Join(" , ", list))];
        questionState = "A";
    }
}
