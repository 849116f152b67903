using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>Tests of which boxes of an answer are right.</summary>
public sealed class RightBoxTests : WholeStockTest
{
    /// <summary>
    /// If the result of a calculation is wrong, its other numbers can still be right, and so can the calculation in another row. Each line has the
    /// question's number, its stored values, the typed answer, and the verdict on each box.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(5085, "1!0!2!C!!!3!9!7!16", "9!7!17", "Right Right Wrong")]
    [InlineData(5085, "1!0!2!C!!!3!9!7!16", "9!9!16", "Wrong Wrong Right")]
    [InlineData(5241, "1!4!0!C!!!4!5!2!5!3", "3!5!8!2!5!9", "Right Right Right Wrong Wrong Wrong")]
    [InlineData(5241, "1!4!0!C!!!4!5!2!5!3", "5!2!7!2!5!7", "Right Right Wrong Right Right Wrong")]
    public void Boxes_beside_a_mistake_can_still_be_right(int number, string stored, string typed, string expected)
    {
        var question = GeneratedQuestion.Create(QuestionStock.FindBuilder(number)!(), storedValues: [.. stored.Split('!')]).Question;
        Assert.Equal(expected, string.Join(' ', new TextBoxPrefabRelativeAnswer().CreateJudge(question)(typed.Split('!'), []).Parts));
    }

    /// <summary>Neither a clock's hands nor a time in words say whether it is morning or afternoon, so 2:35 and 14:35 are both right.</summary>
    [AvaloniaTheory]
    [InlineData(801, "2!35!-267!C", "14!35 2!35 02!35", "13!35 14!30 1.6!35")]
    [InlineData(803, "12!0!-57!C", "0!00 12!0 24!00", "1!00 13!00")]
    [InlineData(2402, "4!50!C", "3!50 15!50", "4!50 16!50")]
    public void Both_hours_of_a_clock_are_right(int number, string stored, string right, string wrong)
    {
        var question = GeneratedQuestion.Create(QuestionStock.FindBuilder(number)!(), storedValues: [.. stored.Split('!')]);
        Assert.All(right.Split(' '), time => Assert.True(question.IsRight(time)));
        Assert.All(wrong.Split(' '), time => Assert.False(question.IsRight(time)));
    }
}
