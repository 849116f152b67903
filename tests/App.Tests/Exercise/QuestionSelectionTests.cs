namespace Vantoq.App.Tests;

public class QuestionSelectionTests
{
    /// <summary>"aE1" is an easy question of lesson a.</summary>
    static QuestionSelection Of(int count, params string[] ids) =>
        new(
            ids.Select(id => new QuestionInstance(
                id,
                id[..1],
                id[1] switch
                {
                    'E' => Difficulty.Easy,
                    'M' => Difficulty.Moderate,
                    _ => Difficulty.Hard,
                }
            )),
            count
        );

    static List<string> All(QuestionSelection selection)
    {
        List<string> drawn = [];
        while (selection.Next() is { } id)
            drawn.Add(id);
        return drawn;
    }

    [Theory]
    [InlineData(10, "EMH", "E5M3H2")]
    [InlineData(7, "EMH", "E3M3H1")]
    [InlineData(2, "EMH", "E1M1")]
    [InlineData(1, "EMH", "M1")]
    [InlineData(10, "MH", "M8H2")]
    [InlineData(10, "EH", "E8H2")]
    [InlineData(10, "H", "H10")]
    [InlineData(10, "", "")]
    public void Half_of_the_questions_are_easy_and_they_come_first(int count, string difficulties, string expected)
    {
        var drawn = All(Of(count, [.. difficulties.SelectMany(d => Enumerable.Range(0, 20).Select(i => $"a{d}{i}"))]));
        Assert.Equal(expected, string.Concat(drawn.GroupBy(id => id[1]).Select(g => $"{g.Key}{g.Count()}")));
        Assert.Equal(drawn.Count, drawn.Distinct().Count());
    }

    [Fact]
    public void Questions_come_again_when_all_have_had_their_turn_but_never_twice_in_a_row()
    {
        for (int i = 0; i < 50; i++)
        {
            var drawn = All(Of(6, "aE1", "aE2", "aE3"));
            Assert.Equal([3, 3], drawn.Chunk(3).Select(round => round.Distinct().Count()));
            Assert.NotEqual(drawn[2], drawn[3]);
        }
    }

    [Theory]
    [InlineData("E2M6H6", "E2M6H2")]
    [InlineData("E9M1H1", "E8M1H1")]
    [InlineData("E4M3H9", "E4M3H3")]
    [InlineData("E1M2H1", "E5M3H2")] // there are only four
    public void No_question_comes_again_while_others_are_left(string there, string expected)
    {
        var drawn = All(Of(10, [.. there.Chunk(2).SelectMany(part => Enumerable.Range(0, part[1] - '0').Select(i => $"a{part[0]}{i}"))]));
        Assert.Equal(expected, string.Concat(drawn.GroupBy(id => id[1]).Select(g => $"{g.Key}{g.Count()}")));
        Assert.Equal(Math.Min(10, there.Chunk(2).Sum(part => part[1] - '0')), drawn.Distinct().Count());
    }

    /// <summary>Of three questions one always looks the same: it is asked once, as the others have something new. When nothing new is left, all come again.</summary>
    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(0)]
    public void Nothing_is_asked_twice_while_something_new_is_left(int newLooks)
    {
        var run = new PracticeRun(10);
        run.Take([new("a_1", "", Difficulty.Easy), new("b_1", "", Difficulty.Easy), new("c_1", "", Difficulty.Easy)]);
        List<string> asked = [];
        while (run.Next() is { } id)
        {
            if (run.HasAsked(id == "a_1" ? id : $"{id} {Math.Min(newLooks, asked.Count(id.Equals))}") && run.Postpone(id))
                continue;
            asked.Add(id);
        }
        Assert.Equal(10, asked.Count);
        if (newLooks > 0)
            Assert.Single(asked, "a_1");
        else
            Assert.All(asked.CountBy(id => id), times => Assert.InRange(times.Value, 3, 4));
    }

    [Fact]
    public void Lessons_have_equal_shares()
    {
        var ids = "abcd".SelectMany(lesson => "EMH".SelectMany(d => Enumerable.Range(0, 9).Select(i => $"{lesson}{d}{i}"))).ToArray();
        Assert.Equal([2, 2, 3, 3], All(Of(10, ids)).CountBy(id => id[0]).Select(lesson => lesson.Value).Order());
        Assert.Equal(4, Enumerable.Range(0, 100).SelectMany(_ => All(Of(1, ids))).DistinctBy(id => id[0]).Count());
    }

    [Fact]
    public void A_question_of_several_lessons_comes_again_when_all_others_have_had_their_turn()
    {
        QuestionInstance[] questions = [new("x", "a", Difficulty.Easy), new("x", "b", Difficulty.Easy), new("y", "b", Difficulty.Easy)];
        for (int i = 0; i < 50; i++)
            Assert.Equal(["x", "y"], All(new(questions, 2)).Order());
    }

    [Fact]
    public void A_forgotten_question_is_replaced_as_long_as_there_is_another()
    {
        var selection = Of(3, "aE1", "aM1", "aH1");
        Assert.Equal("aE1", selection.Next());
        selection.Forget("aE1");
        Assert.Equal(["aM1", "aM1", "aH1"], All(selection));
        foreach (var id in new[] { "aM1", "aH1" })
            selection.Forget(id);
        Assert.Null(selection.Next());
    }
}
