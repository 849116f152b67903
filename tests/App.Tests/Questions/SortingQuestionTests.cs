/*
 * Checks questions in which pupils put numbers or fractions in order: how the values are drawn,
 * made different, ranked by the answer key and restored from stored values. Most limitations here
 * have equal bounds, so a draw has one possible result and the expected answer can be written
 * down; the tests with real ranges repeat the draw instead. The last test runs the content check
 * on widgets defined in JSON and leaves static term tables behind, which Dispose removes.
 */
using System.Text.Json;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class SortingQuestionTests : IDisposable
{
    public void Dispose() => Terms.UseTables(null);

    /// <summary>
    /// Each part has equal bounds and so one possible value. The parts are the whole, the numerator
    /// and the denominator: (0, 4, 8) is 0.5 and (2, 0, 1) is 2.
    /// </summary>
    static List<Limitation> FixedFraction(params int[] parts) => [.. parts.Select(part => new Limitation(part, part))];

    static FracAndSimpleSortingQuestions CreateQuestion(
        string key,
        List<Limitation>? numbers,
        List<List<Limitation>>? fractions,
        List<int>? itemIndices = null,
        bool mustSimplify = false
    )
    {
        // The constructor takes six ranks, so the key is filled up with dots. It must name at
        // least two ranks, or ranks[5] wouldn't exist.
        string[] ranks = [.. key.Split(' '), ".", ".", ".", "."];
        return new(
            new("", numbers?.Count ?? 0, key.Split(' ').Length, numbers, ranks[0], ranks[1], ranks[2], ranks[3], ranks[4], ranks[5])
            {
                FractionLimitations = fractions ?? [],
            },
            itemIndices,
            mustSimplify
        );
    }

    [Fact]
    public void Equal_fractions_are_made_different_and_restored_from_storage()
    {
        // Both fractions are 1/2, so one of them has to change, here to 1/3.
        var question = CreateQuestion("00 01", null, [FixedFraction(0, 1, 2), FixedFraction(0, 2, 4)]);
        Assert.Equal("0.333333333333333!0.5", GeneratedQuestion.Create(question).RightAnswer);
        string[] storedValues = [.. question.getValues(), "1"];
        // A new draw comes before the restore, so setValues has to replace numbers that are
        // already there.
        question.getLimitations();
        question.setValues(storedValues);
        question.prepareUI(null);
        Assert.Equal(["0.333333333333333", "0.5"], question.ascending);
    }

    [Fact]
    public void Numbers_to_sort_are_never_shown_in_their_right_order()
    {
        // The key "00 01" asks for the smaller number first, so the numbers have to be shown with
        // the greater one first. The strict comparison also rules out equal numbers.
        var question = new AscendingAndDeAscendingQuestions(new("", 2, 2, [new(1, 50), new(1, 50)], "00", "01", ".", ".", ".", "."));
        for (int i = 0; i < 30; i++)
        {
            question.getLimitations();
            Assert.True(question.variables[0] > question.variables[1]);
        }
    }

    [Fact]
    public void Numbers_to_sort_are_never_equal_and_stand_in_a_random_order()
    {
        var question = new AscendingAndDeAscendingQuestions(
            new("", 3, 3, [new(1, 4), new(2, 5), new(7, 9)], "00", "01", "02", ".", ".", ".")
        )
        {
            answerMethodIds = [11],
        };
        // Each draw has to give a list of its own; if one list were reused, all 60 entries would
        // show the last draw.
        List<List<double>> drawn =
        [
            .. Enumerable
                .Range(0, 60)
                .Select(_ =>
                {
                    question.getLimitations();
                    return question.variables;
                }),
        ];
        Assert.All(drawn, numbers => Assert.Equal(3, numbers.Distinct().Count()));
        // The greatest number comes from the range 7 to 9, as the others end at 4 and 5. Finding
        // it at all three places shows that the numbers are shuffled and don't keep the order of
        // their ranges.
        Assert.Equal([0, 1, 2], drawn.Select(numbers => numbers.IndexOf(numbers.Max())).Distinct().Order());
    }

    /// <summary>
    /// The first fraction has the denominator 0 and drops out. That leaves 4/8 with rank 0 and 2
    /// with rank 1, and the key "01 00" puts the 2 first.
    /// </summary>
    [Fact]
    public void Fractions_with_the_denominator_zero_arent_sorted() =>
        Assert.Equal(
            "2!0.5",
            GeneratedQuestion
                .Create(
                    CreateQuestion(
                        "01 00",
                        null,
                        [FixedFraction(1, 0, 0), FixedFraction(0, 4, 8), FixedFraction(2, 0, 1)],
                        mustSimplify: true
                    )
                )
                .RightAnswer
        );

    /// <summary>
    /// The items are variables 2, 0 and 3, so the 9 isn't sorted. Variable 3 copies the 2.5 of
    /// variable 2 and is moved to 2.6.
    /// </summary>
    [Fact]
    public void Equal_numbers_to_sort_are_made_different() =>
        Assert.Equal(
            "2.5!2.6!7",
            GeneratedQuestion
                .Create(CreateQuestion("00 01 02", [new(7, 7), new(9, 9), new(25, 25, 1, 1), new LimitationLabel("@x2@")], null, [2, 0, 3]))
                .RightAnswer
        );

    /// <summary>
    /// Each stored value takes an item that is still free: 30 takes item 2, then the two 7s take
    /// items 0 and 1. "NoAnswer" matches nothing, so the items keep their order.
    /// </summary>
    [Theory]
    [InlineData("30!7!7", "2 0 1")]
    [InlineData("7!!30", "0 1 2")] // the empty place gets the item that is left over
    [InlineData("NoAnswer", "0 1 2")]
    public void A_restored_order_contains_every_item_once(string storedValues, string order) =>
        Assert.Equal(order, string.Join(' ', new SortingAnswerMgr { value = [7, 7, 30] }.RestoreOrder(storedValues.Split('!'))));

    [AvaloniaFact]
    public void The_check_for_writers_finds_answers_without_a_picture_in_the_widget()
    {
        // Widget 1 sorts and has no pictures, so its ranks mustn't be looked up as pictures.
        // Widget 2 has two pictures, and the key "2" finds neither.
        var tables = new ContentTables();
        (tables.Widgets[1], tables.Widgets[2]) = (
            JsonDocument.Parse("""{"kind":"sort"}""").RootElement,
            JsonDocument.Parse("""{"kind":"circle","pictures":[{"kind":"card"},{"kind":"card"}]}""").RootElement
        );
        Terms.UseTables(tables);
        Assert.Empty(
            ContentCheck.FindFaults(() =>
                new FracAndSimpleSortingQuestions(
                    new("Sort.", 2, 2, [new(1, 50), new(51, 99)], "01", "00", ".", ".", ".", ".", 0, 0, qusPrefabNum: 1)
                )
            )
        );
        Assert.Contains(
            ContentCheck.FindFaults(() => new SimpleQuestion("circle", 0, 1, [], "2", ".", ".", ".", ".", ".", qusPrefabNum: 2)),
            finding => finding.Contains("widget 2 has no picture \"2\"")
        );
    }
}
