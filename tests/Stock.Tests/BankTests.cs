/*
 * Checks the questions of all real banks: that they can be drawn and answered, that huge stored
 * values are refused or left out of summaries, and that each bank's tables and answer types agree.
 * xUnit makes a new instance for each test case, so the constructor fills the static QuestionStock
 * before it and Dispose empties it afterwards. Lookups by number go through QuestionStock and need
 * that step, while tests that walk through the tables read Banks.All directly.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>Tests with the questions of all banks.</summary>
public sealed class BankTests : IDisposable
{
    public BankTests()
    {
        QuestionStock.Banks = Banks.All;
        Preferences.Reset();
    }

    public void Dispose()
    {
        QuestionStock.Banks = [];
        Preferences.Reset();
    }

    /// <summary>How often each variant of a question is drawn with new numbers.</summary>
    const int DrawCount = 4;
    /// <summary>
    /// Theory data comes from a static member, which can't rely on the constructor, so the names
    /// are taken from Banks.All and not from QuestionStock. Type names must be unique, because the
    /// test finds its bank again with Single.
    /// </summary>
    public static TheoryData<string> BankNames => [.. Banks.All.Select(bank => bank.GetType().Name)];

    [AvaloniaTheory, MemberData(nameof(BankNames))]
    public void Every_question_can_be_drawn_answered_and_restored(string name)
    {
        var bank = Banks.All.Single(bank => bank.GetType().Name == name);
        // The question's number is the seed, so a fault comes back with the same draws when the
        // test is repeated. All faults of the bank are collected before the assertion, so one run
        // lists them together.
        var faults = bank
            .ClassQuestions.Concat(bank.Templates)
            .SelectMany(table => table)
            .SelectMany(question =>
                RandomSource
                    .RunWithSeed(question.Key, () => QuestionCheck.FindFaults(question.Value, bank.AnswerTypes[question.Key], DrawCount))
                    .Select(fault => $"{question.Key}, {fault}")
            )
            .ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [AvaloniaFact]
    public void Stored_values_are_accepted_unless_they_would_take_all_memory()
    {
        // The same number can occur in more than one table, so duplicates are removed below.
        // Numbers without a builder are skipped, and variants count from 1 up to and including
        // numofstates.
        var numbers = Banks.All.SelectMany(bank => bank.ClassQuestions.Concat(bank.Templates)).SelectMany(table => table.Keys);
        foreach (var number in numbers.Distinct())
            if (QuestionStock.FindBuilder(number)?.Invoke() is { } entry)
                for (int variant = 1; variant <= entry.numofstates; variant++)
                for (int i = 0; i < 5; i++)
                    StoredValueCheck.ThrowIfTooLarge(number, variant, GeneratedQuestion.Create(entry, variant).StoredValues);
        // The same size is refused in three notations: plain digits, a negative number with an
        // exponent, and a second number after a semicolon.
        foreach (var hugeValue in new[] { "1000000000", "-1e9", "3;1E+9" })
            Assert.Throws<FormatException>(() => StoredValueCheck.ThrowIfTooLarge(58, 1, [hugeValue, "2", "1"]));
        Assert.Throws<FormatException>(() => StoredValueCheck.ThrowIfTooLarge(2196, 1, ["2", "3", "4", "9999", "1", "1", "", "C"])); // it would take a minute to show 9999 factors
    }

    /// <summary>Teachers see summaries of the questions that a pupil has answered. A forged answer can have any numbers.</summary>
    [Fact]
    public void Summaries_in_lists_leave_out_values_that_would_take_all_memory()
    {
        Language.SetLanguage(false);
        // The litres are the second-last of the values joined by "!", and the rest stays the same,
        // so only this number decides whether the summary shows it.
        static string SummaryOf(string litres) =>
            new SelectableQuestion(58, 1, Mastery.Basic, "", "", 0, "", [], new(() => $"4!0!3!B!!!1!{litres}!1")).SummaryLine;
        // The number and its unit are joined by a no-break space; an ordinary space wouldn't
        // match.
        Assert.Contains("120\u00A0mL", SummaryOf("120"));
        // Searching for the first three digits alone also finds the number if it is written with
        // separators.
        Assert.DoesNotContain("987", SummaryOf("987654321012"));
    }

    [AvaloniaFact]
    public void Summaries_in_lists_never_cut_through_a_picture()
    {
        Language.SetLanguage(false);
        // Comparing the end of the line shows that the tag is whole and that the text after it is
        // still there.
        Assert.EndsWith(
            "Which place is <sprite name=\"things/cat\"> in?",
            new SelectableQuestion(4888, 1, Mastery.Basic, "", "", 0, "", [], new(() => "4!0!A!6!4!5!3!2!0!1!1")).SummaryLine
        );
    }

    /// <summary>Pupils round the divisor to tens, divide, and give the nearest whole number.</summary>
    [Theory, InlineData(1197), InlineData(1210), InlineData(1213)]
    public void An_estimated_quotient_is_the_nearest_one(int number)
    {
        var entry = QuestionStock.FindBuilder(number)!();
        for (int draw = 0; draw < 1000; draw++)
        {
            var drawn = GeneratedQuestion.Create(entry);
            decimal[] numbers = [.. drawn.Labels.Select(label => decimal.Parse(label, NumberText.Culture))];
            // For 638 ÷ 32, the divisor becomes 3.2, then 3, then 30, and 638 ÷ 30 = 21.27 gives
            // 21. Decimals keep halves exact, so a quotient of 2.5 is rounded up to 3.
            var nearest = Math.Round(numbers[0] / (Math.Round(numbers[1] / 10) * 10), MidpointRounding.AwayFromZero);
            Assert.True(
                drawn.RightAnswer == NumberText.Format((double)nearest),
                $"{numbers[0]} ÷ {numbers[1]} is {drawn.RightAnswer}, not {nearest}"
            );
        }
    }

    [Fact]
    public void No_bank_has_lost_questions()
    {
        // The keys are the type names of the banks. A bank without an entry makes the lookup below
        // throw, so a new bank needs its own minimum here.
        Dictionary<string, int> minimumCounts = new()
        {
            ["MainOld2"] = 681,
            ["MainOld"] = 878,
            ["MainTarsk"] = 1246,
            ["MainOrvy"] = 1199,
            ["MainOrvy2"] = 1067,
            ["MainOrvy3"] = 312,
            ["MainBelvor"] = 292,
            ["MainQuenli"] = 523,
            ["MainQuenli2"] = 422,
            ["MainQuenli3"] = 182,
            ["MainYnnis"] = 7,
            ["MainTarsk2"] = 44,
            ["MainBelvor2"] = 32,
        };
        Assert.All(Banks.All, bank => Assert.InRange(bank.AnswerTypes.Count, minimumCounts[bank.GetType().Name], int.MaxValue)); // there may be more questions, because writers add some
        // Both sides are sorted, so only the numbers matter: a question without an answer type
        // fails, and so does an answer type without a question.
        Assert.All(Banks.All, bank =>
            Assert.Equal(
                bank.AnswerTypes.Keys.Order(),
                bank.ClassQuestions.Concat(bank.Templates).SelectMany(table => table.Keys).Distinct().Order()
            )
        );
    }
}
