using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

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

    const int Draws = 4;
    public static TheoryData<string> Names => [.. Banks.All.Select(bank => bank.GetType().Name)];

    [AvaloniaTheory, MemberData(nameof(Names))]
    public void Every_question_can_be_drawn_answered_and_restored(string name)
    {
        var bank = Banks.All.Single(bank => bank.GetType().Name == name);
        var faults = bank
            .ClassQuestions.Concat(bank.Templates)
            .SelectMany(table => table)
            .SelectMany(question =>
                Chance
                    .WithSeed(question.Key, () => QuestionCheck.Of(question.Value, bank.AnswerTypes[question.Key], Draws))
                    .Select(fault => $"{question.Key}, {fault}")
            )
            .ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [AvaloniaFact]
    public void Questions_come_back_with_what_they_drew_and_not_with_what_would_take_all_memory()
    {
        var numbers = Banks.All.SelectMany(bank => bank.ClassQuestions.Concat(bank.Templates)).SelectMany(table => table.Keys);
        foreach (var number in numbers.Distinct())
            if (QuestionStock.Builder(number)?.Invoke() is { } entry)
                for (int state = 1; state <= entry.numofstates; state++)
                for (int i = 0; i < 5; i++)
                    StoredValueCheck.RefuseTooMuch(number, state, GeneratedQuestion.Of(entry, state).Stored);
        foreach (var tooMuch in new[] { "1000000000", "-1e9", "3;1E+9" })
            Assert.Throws<FormatException>(() => StoredValueCheck.RefuseTooMuch(58, 1, [tooMuch, "2", "1"]));
        Assert.Throws<FormatException>(() => StoredValueCheck.RefuseTooMuch(2196, 1, ["2", "3", "4", "9999", "1", "1", "", "C"])); // drawing so many factors takes a minute
    }

    /// <summary>Teachers see a pupil's answers in a list. Anybody can have sent these answers, with any numbers.</summary>
    [Fact]
    public void A_list_names_no_question_with_what_would_take_all_memory()
    {
        Language.Choose(false);
        static string Line(string litres) =>
            new ExamChoice(58, 1, Mastery.Basic, "", "", 0, "", [], new(() => $"4!0!3!B!!!1!{litres}!1")).Line;
        Assert.Contains("120\u00A0mL", Line("120"));
        Assert.DoesNotContain("987", Line("987654321012"));
    }

    [AvaloniaFact]
    public void A_list_never_cuts_through_a_picture()
    {
        Language.Choose(false);
        Assert.EndsWith(
            "Which place is <sprite name=\"things/cat\"> in?",
            new ExamChoice(4888, 1, Mastery.Basic, "", "", 0, "", [], new(() => "4!0!A!6!4!5!3!2!0!1!1")).Line
        );
    }

    /// <summary>Pupils round the divisor to tens, divide, and give the nearest whole number.</summary>
    [Theory, InlineData(1197), InlineData(1210), InlineData(1213)]
    public void An_estimated_quotient_is_the_nearest_one(int number)
    {
        var entry = QuestionStock.Builder(number)!();
        for (int draw = 0; draw < 1000; draw++)
        {
            var drawn = GeneratedQuestion.Of(entry);
            decimal[] numbers = [.. drawn.Labels.Select(label => decimal.Parse(label, NumberText.Culture))];
            var nearest = Math.Round(numbers[0] / (Math.Round(numbers[1] / 10) * 10), MidpointRounding.AwayFromZero);
            Assert.True(
                drawn.RightAnswer == NumberText.Of((double)nearest),
                $"{numbers[0]} ÷ {numbers[1]} is {drawn.RightAnswer}, not {nearest}"
            );
        }
    }

    [Fact]
    public void No_bank_has_lost_questions()
    {
        Dictionary<string, int> numbers = new()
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
        Assert.All(Banks.All, bank => Assert.InRange(bank.AnswerTypes.Count, numbers[bank.GetType().Name], int.MaxValue)); // writers may add questions
        Assert.All(Banks.All, bank =>
            Assert.Equal(
                bank.AnswerTypes.Keys.Order(),
                bank.ClassQuestions.Concat(bank.Templates).SelectMany(table => table.Keys).Distinct().Order()
            )
        );
    }
}
