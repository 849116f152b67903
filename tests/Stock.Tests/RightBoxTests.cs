using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

public sealed class RightBoxTests : WholeStockTest
{
    /// <summary>A wrong result says nothing against the numbers before it, nor against the calculation in another row.</summary>
    [AvaloniaTheory]
    [InlineData(5085, "1!0!2!C!!!3!9!7!16", "9!7!17", "Right Right Wrong")]
    [InlineData(5085, "1!0!2!C!!!3!9!7!16", "9!9!16", "Wrong Wrong Right")]
    [InlineData(5241, "1!4!0!C!!!4!5!2!5!3", "3!5!8!2!5!9", "Right Right Right Wrong Wrong Wrong")]
    [InlineData(5241, "1!4!0!C!!!4!5!2!5!3", "5!2!7!2!5!7", "Right Right Wrong Right Right Wrong")]
    public void What_is_right_beside_a_mistake(int number, string stored, string typed, string expected)
    {
        var question = DrawnQuestion.Of(QuestionStock.Builder(number)!(), stored: [.. stored.Split('!')]).Question;
        Assert.Equal(expected, string.Join(' ', new TextBoxPrefabRelativeAnswer().MarkingOf(question)(typed.Split('!'), []).Parts));
    }
}
