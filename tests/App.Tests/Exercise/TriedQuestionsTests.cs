namespace Vantoq.App.Tests;

public sealed class TriedQuestionsTests
{
    static readonly string[] there = ["84_1", "84_2", "1584_1"];

    [Theory]
    [InlineData("1584, 84", null, 1, "1584_1 84_1 84_2", "")]
    [InlineData("84", null, 3, "84_1 84_1 84_1 84_2 84_2 84_2", "")]
    [InlineData("84\n1584", 1, 2, "84_1 84_1 1584_1 1584_1", "")]
    [InlineData("84 1584 84", 2, 1, "84_2 84_2", "1584_2")]
    [InlineData("84 7 7", null, 1, "84_1 84_2", "7")]
    [InlineData("84", null, 0, "", "")]
    [InlineData("٨٤، ١٥٨٤", 1, 1, "84_1 1584_1", "")]
    [InlineData("158400000084 84", 1, 1, "84_1", "")] // one number, though none that a question could have
    public void Those_listed_come_in_order_and_the_others_are_named(string numbers, int? state, int repeats, string asked, string missing)
    {
        var list = new TriedQuestions();
        list.Add(numbers, state, repeats);
        Assert.Equal(asked, string.Join(' ', list.Among(there)));
        Assert.Equal(missing, string.Join(' ', list.Missing(there)).Trim('\u2066', '\u2069'));
    }
}
