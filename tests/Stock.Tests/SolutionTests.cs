using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

public sealed class SolutionTests
{
    const int Draws = 5;

    public SolutionTests() => QuestionStock.Banks = Banks.All;

    static IEnumerable<WorkedSolution> Written => WorkedSolutions.Read(Directory.GetFiles(Content.File("school", "solutions")));

    /// <summary>Whatever numbers a question draws, its solution leads to the right answer. The writers' tool tries more of them.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Solutions_lead_to_the_right_answer(bool arabic)
    {
        Language.Choose(arabic);
        Chance.Seed(1);
        var faults = Written
            .SelectMany(solution =>
                SolutionCheck
                    .Of(QuestionStock.Builder(solution.Number)!(), solution.State, arabic ? solution.Arabic : solution.English, Draws)
                    .Select(fault => $"{solution.Number}_{solution.State}: {fault}")
            )
            .Take(20)
            .ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Pupils can look at the solution again later, together with their answer.</summary>
    [AvaloniaFact]
    public void A_question_that_comes_back_is_solved_as_before()
    {
        Language.Choose(arabic: false);
        Chance.Seed(1);
        Assert.Empty(Written.Where(IsSolvedOtherwise).Select(solution => $"{solution.Number}_{solution.State}"));

        static bool IsSolvedOtherwise(WorkedSolution solution)
        {
            GeneratedQuestion Draw(List<string>? stored = null) =>
                GeneratedQuestion.Of(QuestionStock.Builder(solution.Number)!(), solution.State, stored);
            var drawn = Draw();
            return StepsOf(solution, drawn) != StepsOf(solution, Draw(drawn.Stored));
        }
        static string StepsOf(WorkedSolution solution, GeneratedQuestion drawn)
        {
            try
            {
                return string.Join('|', SolutionText.Written(solution.English, drawn.Question));
            }
            catch (FormatException e)
            {
                return e.Message;
            }
        }
    }

    [Fact]
    public void Each_variant_has_one_solution() =>
        Assert.Empty(
            Written.GroupBy(solution => (solution.Number, solution.State)).Where(same => same.Count() > 1).Select(same => same.Key)
        );

    /// <summary>Solutions to a question on the number of cents in @x0@ dinars, with typical faults.</summary>
    [AvaloniaTheory]
    [InlineData("100 × @x0@|**#100 * @x0@#**", "")]
    [InlineData("[let cents = 100 * @x0@]|One dinar has 100 cents.|[if @x0@ > 1]**@cents@**|[if @x0@ = 1]**100**", "")]
    [InlineData("One dinar has 100 cents.|**#10 * @x0@#**", "comes to")]
    [InlineData("10 × @x0@ = #100 * @x0@#|**#100 * @x0@#**", "isn't true")]
    [InlineData("10 × @x0@ ≠ #100 * @x0@#|10 × @x0@ = #100 * @x0@#|**#100 * @x0@#**", "")]
    [InlineData("100 × @x0@ ≠ #100 * @x0@#|**#100 * @x0@#**", "isn't true")]
    [InlineData("One dinar has @x1@ cents.|**#100 * @x0@#**", "unfilled")]
    [InlineData("**#100 * @x0@#**", "1 steps")]
    [InlineData("Multiply by 100.|#100 * @x0@#", "no answer")]
    [InlineData("Multiply by 100.|**#100 * @x0@ +#**", "can't be read")]
    [InlineData("Multiply by 100.|**#root(@x0@, 0)#**", "divide by zero")]
    public void What_is_wrong_in_a_solution_is_found(string steps, string fault)
    {
        Language.Choose(arabic: false);
        var question = new SimpleQuestion("@x0@", 1, 1, [new(1, 9)], "#@x0@*100#", "#@x0@*10#", "#@x0@*1000#", "#@x0@+100#", "", "");
        var found = SolutionCheck.Of(question, 1, steps.Replace("|", Separators.SolutionStep), 20);
        if (fault == "")
            Assert.Empty(found);
        else
            Assert.Contains(fault, Assert.Single(found));
    }

    /// <summary>Pupils draw the region with y ≤ @x0@, and the numbers with x ≤ @x0@ or x ≥ @x2@.</summary>
    [AvaloniaTheory]
    [InlineData(5272, 2, @"y **\leq** @x0@ **(0, @x0@)** **(4, @x0@)** **(5, 0)**", true)]
    [InlineData(5272, 2, @"y **\less** @x0@ **(0, @x0@)** **(4, @x0@)** **(5, 0)**", false)]
    [InlineData(5272, 2, @"y **\leq** @x0@ **(0, @x0@)** **(4, @x0@)** **(1, 9)**", false)]
    [InlineData(5272, 2, @"y **\leq** @x0@ **(0, @x0@)** **(4, 0)** **(5, 0)**", false)]
    [InlineData(5078, 4, @"**x \leq @x0@** **x \geq @x2@**", true)]
    [InlineData(5078, 4, @"**x \leq @x0@** **x \gtr @x2@**", false)]
    [InlineData(5078, 4, @"**x \leq @x0@**", false)]
    public void Drawn_answers_are_whole(int number, int state, string answer, bool isRight)
    {
        Language.Choose(arabic: false);
        var found = SolutionCheck.Of(
            QuestionStock.Builder(number)!(),
            state,
            "Draw this." + Separators.SolutionStep + "Answer: " + answer,
            5
        );
        Assert.Equal(isRight, !found.Exists(fault => fault.StartsWith("comes to", StringComparison.Ordinal)));
    }

    /// <summary>Solutions must name cards with roots and fractions as these are written.</summary>
    [AvaloniaTheory]
    [InlineData(@"\sqrt{@x8@}, \frac{@x5@}{@x6@}", "")]
    [InlineData(@"\frac{@x5@}{@x6@}, \sqrt{@x8@}", "comes to")]
    public void Cards_stand_in_the_order_that_is_wanted(string greatest, string fault)
    {
        Language.Choose(arabic: false);
        var found = SolutionCheck.Of(
            QuestionStock.Builder(4593)!(),
            3,
            $@"Compare them.{Separators.SolutionStep}**- \sqrt{{@x0@}}, @x2@, {greatest}**",
            20
        );
        if (fault == "")
            Assert.Empty(found);
        else
            Assert.Contains(fault, found[0]);
    }

    [AvaloniaFact]
    public void An_order_stands_from_top_to_bottom_as_on_the_screen()
    {
        Language.Choose(arabic: true);
        var drawn = GeneratedQuestion.Of(QuestionStock.Builder(4593)!(), 3);
        var step = Assert.Single(SolutionText.Steps("**3, 2, 1**", drawn.Question));
        Assert.Equal(["3", "2", "1"], step.Split('\n').Select(line => line.Split('<', '>')[2]));
    }
}
