/*
 * Pins how QuestionSummary.Shorten puts a question on one line and, if it is too long, keeps its
 * beginning and end around an ellipsis.
 */
namespace Vantoq.App.Tests;

/// <summary>Tests the short text of a question that teachers and pupils see in lists.</summary>
public class QuestionSummaryTests : IDisposable
{
    public QuestionSummaryTests() => Language.SetLanguage(false);

    public void Dispose() => Language.SetLanguage(true);

    /// <summary>
    /// In the last case a no-break space holds "2 1/2" together, and the cut drops it whole.
    /// No-break spaces in the result become plain ones before comparing, so the expected texts
    /// don't fix where they stand.
    /// </summary>
    [Theory]
    [InlineData("Which is greater?\na = 3\nb = 2", "Which is greater? a = 3; b = 2")]
    [InlineData("We rolled a dice 30 times. How many times did we roll a six?", "We rolled a dice 30 times… we roll a six?")]
    [InlineData("List the elements of this set in any order.\n{x | x > 3, x < 5}", "List the elements of this… {x | x > 3, x < 5}")]
    [InlineData(
        "We have 28 books. The mass of each is 2\u00A01/2 kg. What do they weigh?",
        "We have 28 books. The mass of… do they weigh?"
    )]
    public void The_summary_of_a_long_question_keeps_its_end_and_cuts_no_number(string text, string summary) =>
        Assert.Equal(summary, QuestionSummary.Shorten(text).Replace('\u00A0', ' '));
}
