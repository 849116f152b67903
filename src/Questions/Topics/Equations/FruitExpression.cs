namespace Vantoq.Questions.Topics;

/// <summary>Oranges (m) and strawberries (n): which expression describes them?</summary>
public abstract class FruitExpression(string key) : TopicQuestion
{
    protected override void Draw() => x = Different(2, 1, 5);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        var (oranges, strawberries) = (x[0], x[1]);
        Ask(key);
        Picture(new SortsFigure(["orange", "strawberry"], [(int)oranges, (int)strawberries], ["white"], 5));
        Answer(
            Sum(oranges, 'm', strawberries, 'n'),
            Sum(oranges + 1, 'm', strawberries, 'm'),
            Sum(strawberries, 'm', oranges, 'n'),
            Sum(oranges, 'm', strawberries + 1, 'n')
        );
    }

    static Phrase Sum(double first, char letter, double second, char other) => $"{Term(first, letter)} + {Term(second, other)}";

    static string Term(double number, char letter) => number < 2 ? $"{letter}" : $"{NumberText.Of(number)}{letter}";
}

public sealed class EquationBasedOnImage() : FruitExpression("q4173");

public sealed class EquationBasedOnImageSolvedOneOrange() : FruitExpression("q6808");
