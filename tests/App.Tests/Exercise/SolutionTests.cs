using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Vantoq.App.Tests;

public sealed class SolutionTests : ExerciseTest
{
    const string Sum =
        @"نجمع \color{#249ADE}{الآحاد} أولًا: #@x0@ + 1#&StepsSplitter&الناتج frac{1}{2} \\\\ أو $\frac{@x0@}{4}$&StepsSplitter&";

    static SimpleQuestion Question(int number) => new("@x0@", 1, 1, [new(number, number)], "@x0@", "1", "2", "3", "", "");

    static string[] Steps(string text, Question question)
    {
        question.getLimitations();
        question.prepareUI(null);
        return [.. SolutionText.Steps(text, question)];
    }

    [Theory]
    [InlineData("Add: #@x0@ + 1#", "Add: 61")]
    [InlineData("#row(4, 7)# and #row(50, 20, 10)#", "4, 5, 6, 7 and 50, 40, 30, 20")]
    [InlineData(
        "#within(2, 4, 'Ages of 3 children: 1, 4, 2, 7. Count them.')# are #many('4, 2')#; #powers(primes(@x0@))#",
        "4, 2 are 2; 2^{2} × 3^{1} × 5^{1}"
    )]
    [InlineData(
        "#over(6, frac(1, 2), frac(5, 6), frac(2, 1, 6), 1.5)#",
        "\\frac{1}{2} = \\frac{3}{6}\n2\\frac{1}{6} = \\frac{13}{6}\n1.5 = \\frac{9}{6}"
    )]
    [InlineData("#column('+', 12345, 678)#", @"\begin{array}{r} 12345 \\ + 678 \\ \hline 13023 \end{array}")]
    [InlineData("#column('×', 23, 14)#", @"\begin{array}{r} 23 \\ × 14 \\ \hline 92 \\ 230 \\ \hline 322 \end{array}")]
    [InlineData("#differs(5213, 5397)#, #term(-1, 'x')#\n#pairs(9)#", "100, -x\n1 × 9 = 9\n3 × 3 = 9")]
    [InlineData(@"\color{#A42727}{@x0@} and #@x0@*2#", "<color=#A42727>60</color> and 120")]
    [InlineData(@"\color{#A42727}{2} \frac{\color{#A42727}{@x0@}}{7}", @"<color=#A42727>2</color> \frac{\color{#A42727}{60}}{7}")]
    [InlineData(@"frac{@x0@}{7} \times 2", @"\frac{60}{7} × 2")]
    [InlineData(@"\\frac{1}{2}", @"\frac{1}{2}")]
    [InlineData(@"one\\\\two", "one\ntwo")]
    [InlineData("PFNUMS[2]{72}, PFNUMS[3]{72}, PFNUMS[2]{30}, PFNUMS[2]{1}", "2 × 3, 2, , 1")]
    public void Steps_are_filled_and_worked_out(string stored, string shown)
    {
        Language.Choose(arabic: false);
        Assert.Equal(shown, Assert.Single(Steps(stored + Separators.SolutionStep, Question(60))));
    }

    [Fact]
    public void A_number_is_divided_down_to_one()
    {
        Language.Choose(arabic: false);
        var ladder = Steps("PF{ @x0@ }", Question(60))[0];
        Assert.Equal("60 30 15 5 1", string.Join(' ', ladder.Split('&').Skip(1).Select(cell => cell.TrimStart().Split(' ')[0])));
        Assert.Contains("& 27\u202F000 ", Steps("PF{#@x0@#}", Question(27000))[0]); // long numbers are grouped
        Assert.Equal(
            [
                [2, 2, 3, 5],
                [1],
                [],
                [2147483647],
            ],
            new[] { 60, 1, 0, 2147483647 }.Select(NumberPrimeFactorsSolutionSteps.CalculatePrimeFactors)
        );
    }

    [Fact]
    public void Each_of_many_passages_keeps_its_colour()
    {
        Language.Choose(arabic: false);
        string Passages(string form) => string.Join(' ', Enumerable.Range(10, 12).Select(i => string.Format(null, form, i)));
        Assert.Equal(Passages("<color=#A427{0}>{0}</color>"), Steps(Passages(@"\color{{#A427{0}}}{{{0}}}"), Question(60))[0]);
    }

    [Fact]
    public void Fractions_are_worked_out_in_solutions_too()
    {
        Language.Choose(arabic: false);
        List<Limitation> half = [new LimitationFixed(0), new LimitationFixed(1), new LimitationFixed(2)];
        var question = new FractionQuestion(
            "@f0@",
            0,
            1,
            [],
            [half, half],
            [],
            "#@f0@ + @f1@#",
            "#@f0@ ds+ @f1@#",
            "#@f0@ - @f1@#",
            "#@f0@ * @f1@#",
            "",
            "",
            0,
            0,
            null
        );
        Assert.EndsWith(" and 1", Steps("@f0@ and #@f0@ + @f1@,@r0@ simply @r0@#", question)[0]);
        Assert.EndsWith("Work out 12 now.", Steps("Work out #3 * 4# now.", question)[0]);
        Assert.EndsWith("Work out 12 now.", Steps("Work out #3 * 4# now.", new SymbolicValue())[0]);
    }

    [AvaloniaFact]
    public void Results_are_as_large_as_calculations()
    {
        Language.Choose(arabic: false);
        bank.Add(1, "1", () => Question(60));
        listed.Add((1, 1));
        Start();
        var popup = QuestionsSolutionPopup.Open(
            new SceneObject(),
            ["The area:\n<color=#2C7D4E>50</color>\nAdd it.\nA: 2 × 5 = 10\nSo:\n50 + 10\n60 cm", "Count:\n1, 2, 3", "So:\n3\\sqrt{2}"],
            () => { }
        );
        var large = popup.Object.All<Text>().Where(text => text.Name == "formula");
        Assert.Equal(["<color=#2C7D4E>50</color>", "50 + 10\n60 cm", "3\\sqrt{2}"], large.Select(text => text.Value));
    }

    bool areLost;

    private protected override string? Answer(string script) =>
        script != "GetQusSolutions" ? base.Answer(script)
        : areLost ? "error"
        : Rows([
            ["1", "1", "1", Sum, ""],
        ]);

    [AvaloniaFact]
    public void Lost_solutions_are_asked_for_again_when_one_is_needed()
    {
        areLost = true;
        bank.Add(1, "1", () => Question(60));
        listed.Add((1, 1));
        var window = Start();
        areLost = false;
        window.Click(main.buttonsGUI!.All<AnswerButton>().First(face => face.Choice != "60").btnImage);
        window.Click(main.nextButt);
        window.Until(() => main.solutionBtn.Active);
    }

    [AvaloniaFact]
    public void A_wrong_answer_offers_the_solution()
    {
        bank.Add(1, "1", () =>
            new SimpleQuestion("@x0@ + 1 = ?", 1, 1, [new(60, 60)], "#@x0@ + 1#", "#@x0@ + 2#", "#@x0@ + 11#", "#@x0@ - 1#", "", "")
        );
        listed.Add((1, 1));
        var window = Start();
        window.Click(main.buttonsGUI!.All<AnswerButton>().First(face => face.Choice != "61").btnImage);
        window.Click(main.nextButt);
        window.Pass(1.8);
        window.Save("exercise-solution-offered");
        window.Click(main.solutionBtn);
        window.Pass(.5);
        window.Save("exercise-solution");
        var (steps, choices) = (window.StageOf().Find("steps")!, window.StageOf().Find("QuestionsSolutionPopup")!.Find("buttonsGUI")!);
        Assert.Equal(2, steps.Need<ScrollView>().Content.Children.Count);
        Assert.Equal(
            Sizes.Gap,
            choices.Children.Min(choice => choice.ToScreen((0, -choice.Height * choice.Pivot.Y)).Y)
                - steps.ToScreen((0, steps.Height * (1 - steps.Pivot.Y))).Y,
            1.0
        );
        window.Until(() => server.Calls.Any(call => call.Script == "SolutionOfQuestionHistoryEvent"));
        window.Click(window.StageOf().Find("SolutionSeen")!);
        window.Pass(.6);
        Assert.True(main.solutionBtn.Active);
        window.Press(PhysicalKey.Enter);
        Assert.Equal((2, false), (main.numberOfAnsweredQuestion, main.solutionBtn.Active));
    }
}
