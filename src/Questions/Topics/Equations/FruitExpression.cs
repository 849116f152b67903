/*
 * Draws two fruit counts, shows them as a picture and offers four sums of letter terms, the right
 * one first. The derived classes only supply the key of the question text.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Asks which expression describes the mass of the fruit in a picture, such as 3m + 2n for three oranges and two strawberries.</summary>
public abstract class FruitExpression(string key) : TopicQuestion
{
    /// <summary>
    /// The counts must differ, because the third answer swaps them and would otherwise equal the
    /// right one.
    /// </summary>
    protected override void DrawValues() => x = DrawDistinctIntegers(2, 1, 5);

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        var (oranges, strawberries) = (x[0], x[1]);
        SetQuestionText(key);
        ShowPicture(new CountableThingsFigure(["orange", "strawberry"], [(int)oranges, (int)strawberries], ["white"], 5));
        SetAnswers(
            SumText(oranges, 'm', strawberries, 'n'),
            SumText(oranges + 1, 'm', strawberries, 'm'),
            SumText(strawberries, 'm', oranges, 'n'),
            SumText(oranges, 'm', strawberries + 1, 'n')
        );
    }

    static FormattedText SumText(double firstCount, char firstLetter, double secondCount, char secondLetter) =>
        $"{TermText(firstCount, firstLetter)} + {TermText(secondCount, secondLetter)}";

    /// <summary>
    /// A count of 1 is written without its number, so 1 and 4 give m + 4n. A count of 0 would also
    /// show the bare letter, so counts must start at 1.
    /// </summary>
    static string TermText(double count, char letter) => count < 2 ? $"{letter}" : $"{NumberText.Format(count)}{letter}";
}

public sealed class EquationBasedOnImage() : FruitExpression("q4173");

public sealed class EquationBasedOnImageSolvedOneOrange() : FruitExpression("q6808");
