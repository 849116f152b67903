/*
 * Asks the pupil to subtract, with answers computed in Show from the numbers in x, the right one
 * first and then results of typical slips.
 */
namespace Vantoq.Questions.Topics;

public sealed class Substract1 : TopicQuestion
{
    protected override void DrawValues() => x = [DrawInteger(5, 10), DrawInteger(1, 4)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2);

    protected override void Show()
    {
        SetQuestionText("12345678");
        SetAnswers(x[0] - x[1], x[0] + x[1], x[0] * x[1], x[0] - x[1] - 1);
    }
}

/// <summary>A word problem in which two numbers are subtracted from a third one.</summary>
public sealed class Substract2 : TopicQuestion
{
    /// <summary>
    /// The right answer is at least 500 - 149 - 199 = 152. As x[1] is at least 10, x[0] - x[2] - 9
    /// stays above it.
    /// </summary>
    protected override void DrawValues() => x = [DrawInteger(500, 899), DrawInteger(10, 149), DrawInteger(100, 199)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var rightAnswer = x[0] - x[1] - x[2];
        SetQuestionText("q1944");
        SetAnswers(rightAnswer, x[0] - x[1], x[0] - x[2] - 9, rightAnswer - 10);
    }
}
