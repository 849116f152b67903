/*
 * Checks that TriedQuestions turns a typed list of question numbers into ids from the available
 * ones, and names those that are missing.
 */
namespace Vantoq.App.Tests;

public sealed class TriedQuestionsTests
{
    static readonly string[] availableIds = ["84_1", "84_2", "1584_1"];

    /// <summary>
    /// Without a variant, all variants of a number are asked, and repeats of one id stand together.
    /// A number listed twice counts once, and Arabic digits and commas are understood.
    /// </summary>
    [Theory]
    [InlineData("1584, 84", null, 1, "1584_1 84_1 84_2", "")]
    [InlineData("84", null, 3, "84_1 84_1 84_1 84_2 84_2 84_2", "")]
    [InlineData("84\n1584", 1, 2, "84_1 84_1 1584_1 1584_1", "")]
    [InlineData("84 1584 84", 2, 1, "84_2 84_2", "1584_2")]
    [InlineData("84 7 7", null, 1, "84_1 84_2", "7")]
    [InlineData("84", null, 0, "", "")]
    [InlineData("٨٤، ١٥٨٤", 1, 1, "84_1 1584_1", "")]
    [InlineData("158400000084 84", 1, 1, "84_1", "")] // a number that is too long is ignored as a whole
    public void Listed_questions_are_asked_in_order_and_missing_ones_are_named(
        string numbers,
        int? variant,
        int repeats,
        string expectedIds,
        string missingNumbers
    )
    {
        var list = new TriedQuestions();
        list.Add(numbers, variant, repeats);
        Assert.Equal(expectedIds, string.Join(' ', list.FindIds(availableIds)));
        // The trimmed characters are invisible marks that isolate the text direction.
        Assert.Equal(missingNumbers, string.Join(' ', list.FindMissingNames(availableIds)).Trim('\u2066', '\u2069'));
    }
}
