using System.Text.Json;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class SortingQuestionTests : IDisposable
{
    public void Dispose() => Terms.Use(null);

    static List<Limitation> Fraction(params int[] parts) => [.. parts.Select(part => new Limitation(part, part))];

    static FracAndSimpleSortingQuestions Question(
        string key,
        List<Limitation>? numbers,
        List<List<Limitation>>? fractions,
        List<int>? items = null,
        bool simplified = false
    )
    {
        string[] ranks = [.. key.Split(' '), ".", ".", ".", "."];
        return new(
            new("", numbers?.Count ?? 0, key.Split(' ').Length, numbers, ranks[0], ranks[1], ranks[2], ranks[3], ranks[4], ranks[5])
            {
                Fractions = fractions ?? [],
            },
            items,
            simplified
        );
    }

    [Fact]
    public void Fractions_of_one_value_become_different_and_come_back_from_storage()
    {
        var question = Question("00 01", null, [Fraction(0, 1, 2), Fraction(0, 2, 4)]);
        Assert.Equal("0.333333333333333!0.5", GeneratedQuestion.Of(question).RightAnswer);
        string[] stored = [.. question.getValues(), "1"];
        question.getLimitations();
        question.setValues(stored);
        question.prepareUI(null);
        Assert.Equal(["0.333333333333333", "0.5"], question.ascending);
    }

    [Fact]
    public void Numbers_are_never_in_order_already()
    {
        var question = new AscendingAndDeAscendingQuestions(new("", 2, 2, [new(1, 50), new(1, 50)], "00", "01", ".", ".", ".", "."));
        for (int i = 0; i < 30; i++)
        {
            question.getLimitations();
            Assert.True(question.variables[0] > question.variables[1]);
        }
    }

    [Fact]
    public void Numbers_in_a_text_are_never_equal_and_have_no_place_of_their_own()
    {
        var question = new AscendingAndDeAscendingQuestions(
            new("", 3, 3, [new(1, 4), new(2, 5), new(7, 9)], "00", "01", "02", ".", ".", ".")
        )
        {
            ways = [11],
        };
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
        Assert.Equal([0, 1, 2], drawn.Select(numbers => numbers.IndexOf(numbers.Max())).Distinct().Order());
    }

    [Fact]
    public void Only_real_fractions_are_items() =>
        Assert.Equal(
            "2!0.5",
            GeneratedQuestion
                .Of(Question("01 00", null, [Fraction(1, 0, 0), Fraction(0, 4, 8), Fraction(2, 0, 1)], simplified: true))
                .RightAnswer
        );

    [Fact]
    public void Equal_numbers_among_the_items_move_apart() =>
        Assert.Equal(
            "2.5!2.6!7",
            GeneratedQuestion
                .Of(Question("00 01 02", [new(7, 7), new(9, 9), new(25, 25, 1, 1), new LimitationLabel("@x2@")], null, [2, 0, 3]))
                .RightAnswer
        );

    [Theory]
    [InlineData("30!7!7", "2 0 1")]
    [InlineData("7!!30", "0 1 2")] // a place that names no item gets what is left over
    [InlineData("NoAnswer", "0 1 2")]
    public void A_stored_order_uses_every_item_once(string stored, string order) =>
        Assert.Equal(order, string.Join(' ', new SortingAnswerMgr { value = [7, 7, 30] }.Restored(stored.Split('!'))));

    [AvaloniaFact]
    public void Checks_for_writers_know_what_widgets_show()
    {
        var tables = new ContentTables();
        (tables.Widgets[1], tables.Widgets[2]) = (
            JsonDocument.Parse("""{"kind":"sort"}""").RootElement,
            JsonDocument.Parse("""{"kind":"circle","pictures":[{"kind":"card"},{"kind":"card"}]}""").RootElement
        );
        Terms.Use(tables);
        Assert.Empty(
            ContentCheck.Of(() =>
                new FracAndSimpleSortingQuestions(
                    new("Sort.", 2, 2, [new(1, 50), new(51, 99)], "01", "00", ".", ".", ".", ".", 0, 0, qusPrefabNum: 1)
                )
            )
        );
        Assert.Contains(
            ContentCheck.Of(() => new SimpleQuestion("circle", 0, 1, [], "2", ".", ".", ".", ".", ".", qusPrefabNum: 2)),
            finding => finding.Contains("widget 2 has no picture \"2\"")
        );
    }
}
