namespace Vantoq.App.Tests;

/// <summary>What teachers and pupils read of a question in lists.</summary>
public class QuestionSummaryTests : IDisposable
{
    public QuestionSummaryTests() => Language.Choose(false);

    public void Dispose() => Language.Choose(true);

    [Theory]
    [InlineData("Which is greater?\na = 3\nb = 2", "Which is greater? a = 3; b = 2")]
    [InlineData("We rolled a dice 30 times. How many times did we roll a six?", "We rolled a dice 30 times… we roll a six?")]
    [InlineData("List the elements of this set in any order.\n{x | x > 3, x < 5}", "List the elements of this… {x | x > 3, x < 5}")]
    [InlineData(
        "We have 28 books. The mass of each is 2\u00A01/2 kg. What do they weigh?",
        "We have 28 books. The mass of… do they weigh?"
    )]
    public void A_long_question_keeps_its_end_and_no_part_of_a_number(string text, string line) =>
        Assert.Equal(line, QuestionSummary.FirstWords(text).Replace('\u00A0', ' '));
}
