using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Vantoq.App.Tests;

public sealed class SolutionTests : ExerciseTest
{
    /// <summary>
    /// Holds two steps; the splitter at the end doesn't start a third. It mixes coloured text, a
    /// bare frac and one between dollar signs.
    /// </summary>
    const string SolutionOfSum =
        @"نجمع \color{#249ADE}{الآحاد} أولًا: #@x0@ + 1#&StepsSplitter&الناتج frac{1}{2} \\\\ أو $\frac{@x0@}{4}$&StepsSplitter&";

    /// <summary>
    /// The range from number to number leaves x0 one value, so results can be compared exactly. The
    /// right answer is that number, and 1, 2 and 3 are wrong.
    /// </summary>
    static SimpleQuestion CreateQuestion(int number) => new("@x0@", 1, 1, [new(number, number)], "@x0@", "1", "2", "3", "", "");

    static string[] CreateSteps(string text, Question question)
    {
        // The question needs its numbers before the text can be filled in, so these two calls come
        // first. There is no screen, hence the null.
        question.getLimitations();
        question.prepareUI(null);
        return [.. SolutionText.CreateSteps(text, question)];
    }

    /// <summary>
    /// Some rows need a closer look. The function within keeps both bounds and the order of the
    /// text, but skips the 3 before the colon. In over, 5/6 gets no line because it already has the
    /// denominator 6. The numbers 5213 and 5397 first differ in the hundreds, which gives 100.
    /// PFNUMS[n] lists the primes that divide at least n times: 72 = 2 × 2 × 2 × 3 × 3 gives 2 × 3
    /// for n = 2 and 2 for n = 3, while 30 gives nothing.
    /// </summary>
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
    public void Solutions_contain_the_questions_numbers_and_results(string storedText, string expected)
    {
        Language.SetLanguage(isArabic: false);
        Assert.Equal(expected, Assert.Single(CreateSteps(storedText + Separators.SolutionStep, CreateQuestion(60))));
    }

    [Fact]
    public void Prime_factors_are_shown_by_repeated_division()
    {
        Language.SetLanguage(isArabic: false);
        var divisionTable = CreateSteps("PF{ @x0@ }", CreateQuestion(60))[0];
        // The first word of each cell after an & is what remains to be divided: 60 / 2 = 30, 30 /
        // 2 = 15, 15 / 3 = 5, 5 / 5 = 1.
        Assert.Equal("60 30 15 5 1", string.Join(' ', divisionTable.Split('&').Skip(1).Select(cell => cell.TrimStart().Split(' ')[0])));
        Assert.Contains("& 27\u202F000 ", CreateSteps("PF{#@x0@#}", CreateQuestion(27000))[0]); // the digits of long numbers are grouped
        // The edge cases are 1, which yields itself, and 0, which yields nothing. 2147483647 is
        // the largest int and a prime, so trial division that squares its divisor as an int would
        // overflow at 46341.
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
    public void Each_of_many_coloured_passages_keeps_its_colour()
    {
        Language.SetLanguage(isArabic: false);
        // Makes twelve passages numbered 10 to 21, each with its number in its colour too, so a
        // swapped colour shows up. Doubled braces in the format become single ones.
        string CreatePassages(string format) => string.Join(' ', Enumerable.Range(10, 12).Select(i => string.Format(null, format, i)));
        Assert.Equal(
            CreatePassages("<color=#A427{0}>{0}</color>"),
            CreateSteps(CreatePassages(@"\color{{#A427{0}}}{{{0}}}"), CreateQuestion(60))[0]
        );
    }

    [Fact]
    public void Solutions_can_calculate_with_fractions()
    {
        Language.SetLanguage(isArabic: false);
        // The fixed values are whole part 0, numerator 1 and denominator 2, so f0 and f1 are both
        // one half.
        List<Limitation> limitationsOfHalf = [new LimitationFixed(0), new LimitationFixed(1), new LimitationFixed(2)];
        var question = new FractionQuestion(
            "@f0@",
            0,
            1,
            [],
            [limitationsOfHalf, limitationsOfHalf],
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
        // One half plus one half must be shortened to 1. Only the end is compared, which leaves
        // the way the fraction itself is written open.
        Assert.EndsWith(" and 1", CreateSteps("@f0@ and #@f0@ + @f1@,@r0@ simply @r0@#", question)[0]);
        Assert.EndsWith("Work out 12 now.", CreateSteps("Work out #3 * 4# now.", question)[0]);
        Assert.EndsWith("Work out 12 now.", CreateSteps("Work out #3 * 4# now.", new SymbolicValue())[0]);
    }

    [AvaloniaFact]
    public void Calculations_and_results_on_their_own_lines_are_enlarged()
    {
        Language.SetLanguage(isArabic: false);
        bank.Add(1, "1", () => CreateQuestion(60));
        listedQuestions.Add((1, 1));
        StartExercise();
        var popup = QuestionsSolutionPopup.Open(
            new SceneObject(),
            ["The area:\n<color=#2C7D4E>50</color>\nAdd it.\nA: 2 × 5 = 10\nSo:\n50 + 10\n60 cm", "Count:\n1, 2, 3", "So:\n3\\sqrt{2}"],
            () => { }
        );
        var largeTexts = popup.Owner.FindAll<Text>().Where(text => text.Name == "formula");
        // The two lines after "So:" form one large text. "A: 2 × 5 = 10" has a label and "1, 2, 3"
        // is a plain list, so both stay small.
        Assert.Equal(["<color=#2C7D4E>50</color>", "50 + 10\n60 cm", "3\\sqrt{2}"], largeTexts.Select(text => text.Value));
    }

    /// <summary>
    /// ReplyTo reads this at every request, so a test can let the first one fail and a later one
    /// succeed.
    /// </summary>
    bool failsToSendSolutions;

    private protected override string? ReplyTo(string script) =>
        script != "GetQusSolutions" ? base.ReplyTo(script)
        : failsToSendSolutions ? "error"
        : FormatRows([
            ["1", "1", "1", SolutionOfSum, ""],
        ]);

    [AvaloniaFact]
    public void Solutions_that_failed_to_load_are_requested_again_when_one_is_needed()
    {
        failsToSendSolutions = true;
        bank.Add(1, "1", () => CreateQuestion(60));
        listedQuestions.Add((1, 1));
        var window = StartExercise();
        // Loading at the start has failed by now. The solution button can only appear after the
        // wrong answer if the solutions are requested again.
        failsToSendSolutions = false;
        window.Click(main.buttonsGUI!.FindAll<AnswerButton>().First(button => button.Choice != "60").btnImage);
        window.Click(main.nextButt);
        window.WaitUntil(() => main.solutionBtn.Active);
    }

    [AvaloniaFact]
    public void After_a_wrong_answer_the_solution_is_offered()
    {
        bank.Add(1, "1", () =>
            new SimpleQuestion("@x0@ + 1 = ?", 1, 1, [new(60, 60)], "#@x0@ + 1#", "#@x0@ + 2#", "#@x0@ + 11#", "#@x0@ - 1#", "", "")
        );
        listedQuestions.Add((1, 1));
        var window = StartExercise();
        window.Click(main.buttonsGUI!.FindAll<AnswerButton>().First(button => button.Choice != "61").btnImage);
        window.Click(main.nextButt);
        window.RunFor(1.8);
        window.SavePicture("exercise-solution-offered");
        window.Click(main.solutionBtn);
        window.RunFor(.5);
        window.SavePicture("exercise-solution");
        var (steps, choices) = (window.StageOf().Find("steps")!, window.StageOf().Find("QuestionsSolutionPopup")!.Find("buttonsGUI")!);
        Assert.Equal(2, steps.GetRequired<ScrollView>().Content.Children.Count);
        // Positions are relative to the pivot, so with height 100 and pivot 0.5 the edges lie at
        // -50 and 50. The lowest choice must end one Spacing above the top of the steps, give or
        // take 1.
        Assert.Equal(
            Sizes.Spacing,
            choices.Children.Min(choice => choice.ToScreen((0, -choice.Height * choice.Pivot.Y)).Y)
                - steps.ToScreen((0, steps.Height * (1 - steps.Pivot.Y))).Y,
            1.0
        );
        window.WaitUntil(() => server.Requests.Any(call => call.Script == "SolutionOfQuestionHistoryEvent"));
        window.Click(window.StageOf().Find("SolutionSeen")!);
        window.RunFor(.6);
        // Closing the solution keeps the button, so it can be opened again; Enter then leads to
        // the second question and hides it.
        Assert.True(main.solutionBtn.Active);
        window.Press(PhysicalKey.Enter);
        Assert.Equal((2, false), (main.numberOfAnsweredQuestion, main.solutionBtn.Active));
    }
}
