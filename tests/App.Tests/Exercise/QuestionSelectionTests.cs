/*
 * Checks which questions QuestionSelection picks for a given count, and how PracticeAttempt swaps
 * repeated ones for others. Most tests build variants from short ids with CreateSelection, drain
 * the selection with ChooseAll and compare the counts per difficulty or lesson. The lesson and
 * difficulty are characters of the id, so results can be grouped without looking the variants up.
 */
namespace Vantoq.App.Tests;

public class QuestionSelectionTests
{
    /// <summary>Creates a selection from question ids. The id "aE1" means lesson a and an easy question; M is moderate, and H is hard.</summary>
    static QuestionSelection CreateSelection(int count, params string[] ids) =>
        new(
            ids.Select(id => new QuestionVariant(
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

    /// <summary>
    /// Runs until ChooseNext returns null, which uses the selection up. After earlier calls of
    /// ChooseNext it returns only what is left.
    /// </summary>
    static List<string> ChooseAll(QuestionSelection selection)
    {
        List<string> chosenIds = [];
        while (selection.ChooseNext() is { } id)
            chosenIds.Add(id);
        return chosenIds;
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
    public void Half_of_the_questions_are_easy_and_easy_questions_come_first(int count, string difficulties, string expected)
    {
        // Twenty ids for each difficulty are more than the ten asked for at most, so no repetition
        // is ever forced and the ids can be required to be distinct.
        var chosenIds = ChooseAll(
            CreateSelection(count, [.. difficulties.SelectMany(difficulty => Enumerable.Range(0, 20).Select(i => $"a{difficulty}{i}"))])
        );
        // GroupBy keeps the order in which keys first appear, so E5M3H2 checks the counts and also
        // that an easy question came before the first moderate one.
        Assert.Equal(expected, string.Concat(chosenIds.GroupBy(id => id[1]).Select(group => $"{group.Key}{group.Count()}")));
        Assert.Equal(chosenIds.Count, chosenIds.Distinct().Count());
    }

    [Fact]
    public void Questions_are_repeated_only_after_all_others_and_never_twice_in_a_row()
    {
        for (int i = 0; i < 50; i++)
        {
            var chosenIds = ChooseAll(CreateSelection(6, "aE1", "aE2", "aE3"));
            // Six picks from three ids make two rounds, and each must hold all three. The next
            // check covers the seam between the rounds, the third and fourth pick.
            Assert.Equal([3, 3], chosenIds.Chunk(3).Select(round => round.Distinct().Count()));
            Assert.NotEqual(chosenIds[2], chosenIds[3]);
        }
    }

    [Theory]
    [InlineData("E2M6H6", "E2M6H2")]
    [InlineData("E9M1H1", "E8M1H1")]
    [InlineData("E4M3H9", "E4M3H3")]
    [InlineData("E1M2H1", "E5M3H2")] // only four questions exist, so they are repeated
    public void No_question_is_repeated_before_all_others_were_asked(string available, string expected)
    {
        // Each pair of characters is a difficulty and a one-digit number of questions. With
        // E2M6H6, three of the five easy places can't be filled, and moderate questions take them:
        // 2 + 6 + 2 = 10.
        var chosenIds = ChooseAll(
            CreateSelection(
                10,
                [.. available.Chunk(2).SelectMany(part => Enumerable.Range(0, part[1] - '0').Select(i => $"a{part[0]}{i}"))]
            )
        );
        Assert.Equal(expected, string.Concat(chosenIds.GroupBy(id => id[1]).Select(group => $"{group.Key}{group.Count()}")));
        // E1M2H1 holds 1 + 2 + 1 = 4 questions, so four distinct ids are expected. The other rows
        // hold more than ten and allow no repetition.
        Assert.Equal(Math.Min(10, available.Chunk(2).Sum(part => part[1] - '0')), chosenIds.Distinct().Count());
    }

    /// <summary>
    /// Question a_1 always has the same numbers, and is asked only once while the other two have new numbers. When no question has new numbers, all
    /// three are repeated.
    /// </summary>
    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(0)]
    public void Identical_questions_are_repeated_only_when_nothing_new_is_left(int variationCount)
    {
        var practice = new PracticeAttempt(10);
        practice.SetQuestions([new("a_1", "", Difficulty.Easy), new("b_1", "", Difficulty.Easy), new("c_1", "", Difficulty.Easy)]);
        List<string> askedIds = [];
        while (practice.MoveToNext() is { } id)
        {
            // The text given to HasAsked stands for the question with its numbers. With
            // int.MaxValue variations the third b_1 is "b_1 2", which is new; with 0 it is "b_1 0"
            // each time, a repetition. A replaced question isn't counted, and when
            // TryReplaceRepetition returns false the repetition is asked after all.
            if (
                practice.HasAsked(id == "a_1" ? id : $"{id} {Math.Min(variationCount, askedIds.Count(id.Equals))}")
                && practice.TryReplaceRepetition(id)
            )
                continue;
            askedIds.Add(id);
        }
        Assert.Equal(10, askedIds.Count);
        // Ten questions spread over three ids give 4, 3 and 3.
        if (variationCount > 0)
            Assert.Single(askedIds, "a_1");
        else
            Assert.All(askedIds.CountBy(id => id), askCount => Assert.InRange(askCount.Value, 3, 4));
    }

    [Fact]
    public void Each_lesson_has_an_equal_share_of_the_questions()
    {
        var ids = "abcd"
            .SelectMany(lesson => "EMH".SelectMany(difficulty => Enumerable.Range(0, 9).Select(i => $"{lesson}{difficulty}{i}")))
            .ToArray();
        // Ten questions over four lessons give 2, 2, 3 and 3. The counts are sorted because it
        // isn't fixed which lessons get the third one.
        Assert.Equal([2, 2, 3, 3], ChooseAll(CreateSelection(10, ids)).CountBy(id => id[0]).Select(lesson => lesson.Value).Order());
        Assert.Equal(4, Enumerable.Range(0, 100).SelectMany(_ => ChooseAll(CreateSelection(1, ids))).DistinctBy(id => id[0]).Count());
    }

    [Fact]
    public void A_question_of_several_lessons_isnt_repeated_before_the_others()
    {
        // Question x is listed once for each of its two lessons, and both entries must count as
        // the same question.
        QuestionVariant[] questions = [new("x", "a", Difficulty.Easy), new("x", "b", Difficulty.Easy), new("y", "b", Difficulty.Easy)];
        for (int i = 0; i < 50; i++)
            Assert.Equal(["x", "y"], ChooseAll(new(questions, 2)).Order());
    }

    [Fact]
    public void A_removed_question_is_replaced_while_others_are_left()
    {
        var selection = CreateSelection(3, "aE1", "aM1", "aH1");
        Assert.Equal("aE1", selection.ChooseNext());
        selection.Remove("aE1");
        // One of the three places was used by aE1, and removing it gives the place back. Three
        // places are left for two ids, so aM1 comes twice.
        Assert.Equal(["aM1", "aM1", "aH1"], ChooseAll(selection));
        foreach (var id in new[] { "aM1", "aH1" })
            selection.Remove(id);
        Assert.Null(selection.ChooseNext());
    }
}
