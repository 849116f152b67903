namespace Vantoq.Tests;

public sealed class BankTests : IDisposable
{
    sealed class Choosing : FatherOfTheAnswer { public override bool NeedsDistinctNumbers => true; }

    public BankTests()
    {
        TheMain.Banks = Banks.All;
        Preferences.Reset();
    }
    public void Dispose()
    {
        TheMain.Banks = [];
        Preferences.Reset();
    }

    public static TheoryData<string> Names => [.. Banks.All.Select(bank => bank.GetType().Name)];

    [Theory, MemberData(nameof(Names))]
    public void Every_question_can_be_drawn_answered_and_restored(string name)
    {
        var bank = Banks.All.Single(bank => bank.GetType().Name == name);
        var faults = new List<string>();
        foreach (var (number, build) in bank.ClassQuestions.Concat(bank.Templates).SelectMany(table => table))
        {
            var entry = build();
            for (int state = 1; state <= entry.numofstates; state++)
                for (int draw = 0; draw < 30; draw++)
                    if (Fault(entry, state, bank.AnswerTypes[number]) is { } fault)
                    {
                        faults.Add($"{number}, variant {state}: {fault}");
                        break;
                    }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>What counts as right must be accepted when a pupil types it.</summary>
    static string? NotAccepted(DrawnQuestion drawn, string[] ways)
    {
        var (question, right) = (drawn.Question, drawn.RightAnswer);
        var parts = right.Split('!');
        if (ways.Contains("5") && right.Split(@"\ \ \")[0].IndexOfAny(['!', '?', '^', '\\', '{']) >= 0) return $"nobody can type {right}";
        if (ways.Any(way => way is "11" or "15" or "16") && parts.Length != question.answerNum) return $"{question.answerNum} boxes can't hold {right}";
        if (ways.Contains("15") && BoxConditions.Judge(question.correctAnswer, parts) is { IsRight: false } verdict)
            return $"the example {right} breaks {question.correctAnswer} ({string.Join(", ", verdict.Boxes)})";
        return null;
    }

    static string? Fault(Question entry, int state, string ways)
    {
        try
        {
            entry.setState(state);
            entry.GetClassQuestion().fixAnswerWay(new Choosing());
            var drawn = DrawnQuestion.Of(entry, state);
            var open = drawn.Choices.Append(drawn.RightAnswer).Concat(drawn.Labels).FirstOrDefault(text => text.Contains('@'));
            if (open != null) return $"\"{open}\" is not filled";
            if (drawn.RightAnswer == "") return "there is no right answer";
            if (ways.Split(',').Any(way => way is "1" or "6" or "8"))
            {
                if (!drawn.Choices.Contains(drawn.RightAnswer)) return $"{drawn.RightAnswer} is not among {string.Join(" | ", drawn.Choices)}";
                if (drawn.Choices.Distinct().Count() < drawn.Choices.Count) return $"equal choices: {string.Join(" | ", drawn.Choices)}";
            }
            if (NotAccepted(drawn, ways.Split(',')) is { } refused) return refused;
            var again = DrawnQuestion.Of(entry, state, drawn.Stored);
            return Seen(again) == Seen(drawn) ? null : $"{string.Join('!', drawn.Stored)} comes back as {Seen(again)}, not {Seen(drawn)}";
        }
        catch (Exception e) { return e.ToString(); }
    }

    static string Seen(DrawnQuestion q) => string.Join(" | ", [q.Text, q.RightAnswer, .. q.Labels, .. q.Choices.Order()]);

    /// <summary>Pupils round the divisor to tens, divide, and give the nearest whole number.</summary>
    [Theory, InlineData(1197), InlineData(1210), InlineData(1213)]
    public void An_estimated_quotient_is_the_nearest_one(int number)
    {
        var entry = ReadyQuestions.Builder(number)!();
        for (int draw = 0; draw < 1000; draw++)
        {
            var drawn = DrawnQuestion.Of(entry);
            decimal[] numbers = [.. drawn.Labels.Select(label => decimal.Parse(label, NumberText.Culture))];
            var nearest = Math.Round(numbers[0] / (Math.Round(numbers[1] / 10) * 10), MidpointRounding.AwayFromZero);
            Assert.True(drawn.RightAnswer == NumberText.Of((double)nearest), $"{numbers[0]} ÷ {numbers[1]} is {drawn.RightAnswer}, not {nearest}");
        }
    }

    [Fact]
    public void No_bank_has_lost_questions()
    {
        Dictionary<string, int> numbers = new() { ["MainOld2"] = 681 };
        Assert.Equal(numbers, Banks.All.ToDictionary(bank => bank.GetType().Name, bank => bank.AnswerTypes.Count));
        Assert.All(Banks.All, bank =>
            Assert.Equal(bank.AnswerTypes.Keys.Order(), bank.ClassQuestions.Concat(bank.Templates).SelectMany(table => table.Keys).Distinct().Order()));
    }
}
