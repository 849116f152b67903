/*
 * Checks the worked solutions in the content folder against questions drawn from the stock, and
 * checks the checker itself with short made-up solutions. SolutionCheck.FindFaults takes a
 * question, a variant, the steps as one text and a number of draws, and returns messages. The real
 * solutions must give none, while the made-up ones name a part of the message they expect, with an
 * empty string for no fault. The remaining tests read solutions or fill in their steps directly.
 */
using System.Text;
using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>Tests of the worked solutions, and of the check that finds faults in them.</summary>
public sealed class SolutionTests
{
    const int DrawCount = 5;

    /// <summary>
    /// xUnit creates the class anew for each test case, so the static banks are set before any
    /// question is looked up.
    /// </summary>
    public SolutionTests() => QuestionStock.Banks = Banks.All;

    /// <summary>
    /// Lists the folder and calls Read again at each use, so a test that needs the solutions twice
    /// should keep them in a list.
    /// </summary>
    static IEnumerable<WorkedSolution> AllSolutions => WorkedSolutions.Read(Directory.GetFiles(Content.FilePath("school", "solutions")));

    /// <summary>Checks each solution with several random numbers for its question. The writers' tool tries more of them.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Solutions_lead_to_the_right_answer(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        // The seed is set before the query runs, so that a failure comes back with the same
        // numbers in the next run.
        RandomSource.Seed(1);
        // Nothing is checked until ToList asks for results. Take therefore does more than shorten
        // the message: after 20 faults, no further solutions are checked.
        var faults = AllSolutions
            .SelectMany(solution =>
                SolutionCheck
                    .FindFaults(
                        QuestionStock.FindBuilder(solution.QuestionId)!(),
                        solution.Variant,
                        isArabic ? solution.Arabic : solution.English,
                        DrawCount
                    )
                    .Select(fault => $"{solution.QuestionId}_{solution.Variant}: {fault}")
            )
            .Take(20)
            .ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Pupils can open the solution of an earlier question again. It must have the same numbers as before.</summary>
    [AvaloniaFact]
    public void A_question_that_is_shown_again_has_the_same_solution()
    {
        Language.SetLanguage(isArabic: false);
        RandomSource.Seed(1);
        Assert.Empty(AllSolutions.Where(HasAnotherSolution).Select(solution => $"{solution.QuestionId}_{solution.Variant}"));

        // Draws a question with random numbers, creates it again from its own StoredValues, and
        // compares the steps filled in for both. A number that a step uses but the stored values
        // don't bring back would make the texts differ.
        static bool HasAnotherSolution(WorkedSolution solution)
        {
            // Without stored values the question gets new numbers; with them it is rebuilt from
            // the list.
            GeneratedQuestion Draw(List<string>? stored = null) =>
                GeneratedQuestion.Create(QuestionStock.FindBuilder(solution.QuestionId)!(), solution.Variant, stored);
            var drawn = Draw();
            return StepsOf(solution, drawn) != StepsOf(solution, Draw(drawn.StoredValues));
        }
        static string StepsOf(WorkedSolution solution, GeneratedQuestion drawn)
        {
            try
            {
                return string.Join('|', SolutionText.FillInSteps(solution.English, drawn.Question));
            }
            catch (FormatException e)
            {
                // The message stands in for the steps, so that one solution that can't be filled
                // in doesn't end the whole test. Two draws that fail with the same message count
                // as equal.
                return e.Message;
            }
        }
    }

    /// <summary>
    /// The key is a tuple and is compared by value, so two solutions for the same question and
    /// variant fall into one group even if they come from different files. The keys of such groups
    /// appear in the failure message.
    /// </summary>
    [Fact]
    public void Each_variant_has_one_solution() =>
        Assert.Empty(
            AllSolutions
                .GroupBy(solution => (solution.QuestionId, solution.Variant))
                .Where(solutions => solutions.Count() > 1)
                .Select(solutions => solutions.Key)
        );

    /// <summary>Pupils would get fewer steps in one language, and not notice.</summary>
    [Fact]
    public void A_step_without_its_translation_is_found()
    {
        // Only the second step lacks its English text. The third is the same in both languages,
        // which must not be reported instead.
        const string solutions =
            """{ "7000": [{ "ar": "أضرب.", "en": "Multiply." }, { "ar": "أجمع." }, { "ar": "**6**", "en": "**6**" }] }""";
        // The second argument supplies the content from memory, so no file of this name is needed.
        // ToList belongs inside the lambda, because a sequence that is read lazily would throw
        // only once it is enumerated.
        var fault = Assert.Throws<InvalidDataException>(() =>
            WorkedSolutions.Read(["unit-1.json"], _ => new MemoryStream(Encoding.UTF8.GetBytes(solutions))).ToList()
        );
        Assert.Contains("missing in English: \"أجمع.\"", fault.Message);
    }

    /// <summary>
    /// Solutions to the question how many cents @x0@ dinars are, with "|" between the steps, and a part of the message about their fault.
    /// </summary>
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
    public void Typical_faults_in_solutions_are_found(string steps, string fault)
    {
        Language.SetLanguage(isArabic: false);
        var question = new SimpleQuestion("@x0@", 1, 1, [new(1, 9)], "#@x0@*100#", "#@x0@*10#", "#@x0@*1000#", "#@x0@+100#", "", "");
        var faults = SolutionCheck.FindFaults(question, 1, steps.Replace("|", Separators.SolutionStep), 20);
        // Single also demands that a fault which occurs in many of the 20 draws is reported just
        // once.
        if (fault == "")
            Assert.Empty(faults);
        else
            Assert.Contains(fault, Assert.Single(faults));
    }

    /// <summary>In question 5272, pupils draw the region with y ≤ @x0@, and in question 5078 the numbers with x ≤ @x0@ or x ≥ @x2@.</summary>
    [AvaloniaTheory]
    [InlineData(5272, 2, @"y **\leq** @x0@ **(0, @x0@)** **(4, @x0@)** **(5, 0)**", true)]
    [InlineData(5272, 2, @"y **\less** @x0@ **(0, @x0@)** **(4, @x0@)** **(5, 0)**", false)]
    [InlineData(5272, 2, @"y **\leq** @x0@ **(0, @x0@)** **(4, @x0@)** **(1, 9)**", false)]
    [InlineData(5272, 2, @"y **\leq** @x0@ **(0, @x0@)** **(4, 0)** **(5, 0)**", false)]
    [InlineData(5078, 4, @"**x \leq @x0@** **x \geq @x2@**", true)]
    [InlineData(5078, 4, @"**x \leq @x0@** **x \gtr @x2@**", false)]
    [InlineData(5078, 4, @"**x \leq @x0@**", false)]
    public void Solutions_must_name_every_part_of_a_drawn_answer(int number, int variant, string answer, bool isRight)
    {
        Language.SetLanguage(isArabic: false);
        // The first step is needed because a solution with a single step is a fault of its own.
        var faults = SolutionCheck.FindFaults(
            QuestionStock.FindBuilder(number)!(),
            variant,
            "Draw this." + Separators.SolutionStep + "Answer: " + answer,
            5
        );
        // Only messages about the result count here. Other complaints about these short solutions
        // don't change the outcome.
        Assert.Equal(isRight, !faults.Exists(fault => fault.StartsWith("comes to", StringComparison.Ordinal)));
    }

    /// <summary>In question 6056, label 0 is part of the text, and label 1 belongs to a wrong answer.</summary>
    [AvaloniaTheory]
    [InlineData("@l0@", "")]
    [InlineData("@l1@", "quotes @l1@")]
    public void Solutions_must_not_quote_labels_of_wrong_answers(string label, string fault)
    {
        Language.SetLanguage(isArabic: false);
        // The second step is the same for both labels, so the quoted label alone decides whether
        // there is a fault.
        var faults = SolutionCheck.FindFaults(
            QuestionStock.FindBuilder(6056)!(),
            1,
            $"Enter {label}.{Separators.SolutionStep}Round it: **#round(sin(@x0@), 0.001)#**",
            20
        );
        if (fault == "")
            Assert.Empty(faults);
        else
            Assert.Contains(fault, Assert.Single(faults));
    }

    /// <summary>Question 4593 has cards with roots and fractions to sort. Its solution has to name them in the right order.</summary>
    [AvaloniaTheory]
    [InlineData(@"\sqrt{@x8@}, \frac{@x5@}{@x6@}", "")]
    [InlineData(@"\frac{@x5@}{@x6@}, \sqrt{@x8@}", "comes to")]
    public void Solutions_must_name_cards_in_the_right_order(string lastCards, string fault)
    {
        Language.SetLanguage(isArabic: false);
        var faults = SolutionCheck.FindFaults(
            QuestionStock.FindBuilder(4593)!(),
            3,
            $@"Compare them.{Separators.SolutionStep}**- \sqrt{{@x0@}}, @x2@, {lastCards}**",
            20
        );
        // Only the first message has to match, so further faults may follow it.
        if (fault == "")
            Assert.Empty(faults);
        else
            Assert.Contains(fault, faults[0]);
    }

    [AvaloniaFact]
    public void Sorted_items_are_shown_from_top_to_bottom_as_on_the_screen()
    {
        Language.SetLanguage(isArabic: true);
        var drawn = GeneratedQuestion.Create(QuestionStock.FindBuilder(4593)!(), 3);
        // The numbers take the place of the question's real cards, which makes their order easy to
        // read. The whole list must stay one step, with a line for each item.
        var step = Assert.Single(SolutionText.CreateSteps("**3, 2, 1**", drawn.Question));
        // Splitting at the angle brackets turns a line such as "<b>3</b>" into "", "b", "3", "/b"
        // and "", so index 2 is the text after the first tag.
        Assert.Equal(["3", "2", "1"], step.Split('\n').Select(line => line.Split('<', '>')[2]));
    }
}
