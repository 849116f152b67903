/*
 * Tests how questions about fractions draw their numbers, calculate their answers and keep the
 * choices distinct. The usual path is getLimitations, which draws the numbers, then prepareUI,
 * which fills in texts and answers, then getAnswer and checkAnswer, after which the four solutions
 * can be read. Tests of single expressions stop after the draw and call operateFractions directly.
 * Fixed limitations make results predictable, while tests with random numbers repeat the draw many
 * times.
 */
namespace Vantoq.App.Tests;

public class FractionQuestionTests
{
    /// <summary>
    /// The parts are given in the order whole number, numerator, denominator, so (2, 1, 3) stands
    /// for 2 1/3.
    /// </summary>
    static List<Limitation> FixedLimitations(params double[] parts) => [.. parts.Select(part => new LimitationFixed(part))];

    /// <summary>
    /// Upper bounds are exclusive: by default the whole number is 0 to 2, the numerator 1 to 8 and
    /// the denominator 2 to 12. These ranges alone don't keep the numerator below the denominator.
    /// </summary>
    static List<Limitation> ProperFraction(int maxDenominator = 13) =>
        [new Limitation(0, 3), new Limitation(1, 9), new Limitation(2, maxDenominator)];

    /// <summary>
    /// wrongAnswers needs at least five entries, because indexes 0 to 4 are read without a check.
    /// The question's text contains one placeholder of each sort, so a test can see whether drawn
    /// numbers, fractions and labels are filled in.
    /// </summary>
    static FractionQuestion CreateFractionQuestion(
        List<List<Limitation>> fractions,
        string rightAnswer,
        string[] wrongAnswers,
        List<string>? labels = null,
        List<Rules>? rules = null
    ) =>
        new(
            "@x0@, @f0@, @f1@, @l0@",
            1,
            1,
            [new Limitation(2, 50)],
            fractions,
            rules ?? [],
            rightAnswer,
            wrongAnswers[0],
            wrongAnswers[1],
            wrongAnswers[2],
            wrongAnswers[3],
            wrongAnswers[4],
            0,
            0,
            labels
        );

    static readonly string[] wrongFormulas =
    [
        "#@f0@ ds+ @f1@#",
        "#@f0@ - @f1@#",
        "#@f0@ * @f1@#",
        "#@f0@ + @f1@,@r0@ impfrac @r0@#",
        "@f0@",
    ];

    /// <summary>
    /// The row with mod reads the fractions f0 to f3, so the question that uses these rows must
    /// have at least four fractions.
    /// </summary>
    public static TheoryData<string, bool, bool> Kinds =>
        new()
        {
            { "#@f0@ + @f1@#", false, false },
            { "#@f0@ + @f1@# JD", true, true },
            { "#@f0@ mod @f3@#", false, false },
        };

    /// <summary>
    /// A question is restored from its drawn values alone. The test therefore builds two equal
    /// questions, draws numbers only in the first, hands them to the second and expects the same
    /// texts and choices from both.
    /// </summary>
    [Theory, MemberData(nameof(Kinds))]
    public void Stored_questions_are_restored_with_the_same_numbers_and_choices(
        string rightAnswer,
        bool mustSimplify,
        bool mustSimplifyNumbers
    )
    {
        // In the rule, "1,2" is part 2 of fraction 1 and "1,1" is its part 1, so the denominator
        // of f1 must be greater than its numerator. The assertion on fracvariables at the end of
        // the loop checks the same pair.
        FractionQuestion CreateQuestion() =>
            CreateFractionQuestion(
                    [ProperFraction(), ProperFraction(), ProperFraction(), ProperFraction()],
                    rightAnswer,
                    wrongFormulas,
                    ["@f0@ + @f1@,@r0@ impfrac @r0@"],
                    [new("1,2", "1,1", Rules.VarRules.Greater)]
                )
                .With(mustSimplify, mustSimplifyNumbers);
        // The numbers are random, so a single round could miss a combination that isn't restored
        // correctly.
        for (int i = 0; i < 200; i++)
        {
            var (original, restored) = (CreateQuestion(), CreateQuestion());
            original.getLimitations();
            original.prepareUI(null);
            // setValues takes the place of getLimitations here. Calling getLimitations on the
            // restored question as well would draw new numbers, and the comparison would lose its
            // meaning.
            restored.setValues([.. original.getValues(), "1"]);
            restored.prepareUI(null);
            foreach (var question in new[] { original, restored })
            {
                question.getAnswer();
                question.checkAnswer();
            }

            Assert.DoesNotContain('@', original.questionText + string.Concat(original.answers));
            Assert.Equal((original.questionText, original.theCorrectAnswer), (restored.questionText, restored.theCorrectAnswer));
            Assert.Equal(original.answers, restored.answers);
            // Both lists are sorted first, so the two questions may show their choices at
            // different positions.
            Assert.Equal(ChoicesOf(original).Order(), ChoicesOf(restored).Order());
            Assert.Contains(original.theCorrectAnswer, ChoicesOf(original));
            Assert.True(original.fracvariables[1][2] > original.fracvariables[1][1]);
        }
    }

    static string[] ChoicesOf(Question question) => [question.solution1, question.solution2, question.solution3, question.solution4];

    [Theory]
    [InlineData("@f0@ + @f1@", "5/6")]
    [InlineData("@f0@ + @f0@,@r0@ impfrac @r0@", "1/1")]
    [InlineData("@f2@ + @f2@,r0 impfrac r0", "3/2")]
    [InlineData("@f2@ / @f0@", "1 2/4")]
    [InlineData("@f2@ / @f0@,r0 simply r0", "1 1/2")]
    [InlineData("@f3@ round(2) @f3@", "2.33")]
    [InlineData("@f3@ ROUND @f3@", "2")]
    [InlineData("@f0@ max @f2@", "3/4")]
    [InlineData("@f0@ plus @f1@", "0")]
    [InlineData("@f0@ + 5", "0")]
    [InlineData("@f0@ + 5,@f1@ + 5", "5/6")] // the number 5 isn't an operand, so the two steps together are f0 + f1
    [InlineData("##x = @f0@ * @f1@ m", "x = 1/6 m")]
    [InlineData("##abc", "##abc")]
    [InlineData("@f4@ med @f8@", "3")]
    [InlineData("@f4@ med @f7@,r0 + @f8@", "7.5")]
    [InlineData("@f4@ mea @f8@", "4")]
    [InlineData("@f4@ range @f8@", "8")]
    [InlineData("@f8@ mod @f12@", "5")]
    public void Fraction_expressions_are_evaluated(string expression, string result)
    {
        var question = CreateFractionQuestion(
            [
                FixedLimitations(0, 1, 2),
                FixedLimitations(0, 1, 3),
                FixedLimitations(0, 3, 4),
                FixedLimitations(2, 1, 3),
                .. new[] { 9, 3, 1, 2, 5, 7, 5, 7, 5 }.Select(number => FixedLimitations(number, 0, 1)),
            ],
            "",
            ["a", "b", "c", "", ""]
        );
        // The fractions have no values until they are drawn, even if their limitations are fixed,
        // so this call must precede operateFractions.
        question.getLimitations();
        Assert.Equal(result, ToPlainText(question.operateFractions(expression)));
    }

    /// <summary>Converts a formula to plain text, such as "1 2/4".</summary>
    static string ToPlainText(string formula) =>
        System
            .Text.RegularExpressions.Regex.Replace(formula.Replace(@"\ ", " "), @"\s*\\frac\{\s*(\S+)\s*\}\{\s*(\S+)\s*\}", " $1/$2")
            .Replace("=  ", "= ")
            .Trim();

    /// <summary>
    /// A repeated value is raised by one, so 1/2 becomes 1 1/2 and 2.5 becomes 3.5. Without
    /// mustSimplify, 8/16 counts as equal to 1/2 and is changed. With it, the unsimplified form is
    /// a wrong answer in its own right and stays.
    /// </summary>
    [Theory]
    [InlineData("1/2", "1/2", false, "1 1/2")]
    [InlineData("8/16", "1/2", false, "1 1/2")]
    [InlineData("8/16", "1/2", true, "8/16")]
    [InlineData("1/2", "1/2", true, "1 1/2")]
    [InlineData("0.5", "1/2", false, "1 1/2")]
    [InlineData("4/4", "1", false, "4/4")] // "4/4" and "1" may both be choices, because some questions ask about the form
    [InlineData("-1/2", "1/2", false, "-1/2")]
    [InlineData("3", "3", false, "4")]
    [InlineData("2.5", "2.5", false, "3.5")]
    public void Wrong_answers_that_equal_an_earlier_choice_are_changed(
        string wrongAnswer,
        string earlierAnswer,
        bool mustSimplify,
        string expected
    )
    {
        var question = CreateFractionQuestion([], "", ["", "", "", "", ""]);
        question.mustSimplify = mustSimplify;
        // getFrac writes a space after the minus sign, which is removed here so that the expected
        // values can be written as usual.
        Assert.Equal(
            expected,
            ToPlainText(question.replaceIfContainedInChoices(ToFormula(wrongAnswer), [ToFormula(earlierAnswer)])).Replace("- ", "-")
        );
        // Only texts with a slash become fraction formulas. A number such as 0.5 stays plain,
        // which lets a row compare a decimal with a formula of the same value.
        static string ToFormula(string text) =>
            text.Split('/') is [var numerator, var denominator]
                ? new Fractions(numerator, denominator, "0", 1).getFrac(true, false, 45)
                : text;
    }

    /// <summary>The result of 1/4 - 3/4 has its minus sign in the numerator if the question's fractions have no signs.</summary>
    [Fact]
    public void Negative_wrong_answers_differ_from_each_other_too()
    {
        var question = CreateFractionQuestion(
            [FixedLimitations(0, 1, 4), FixedLimitations(0, 3, 4)],
            "#@f0@ - @f1@#",
            ["#@f0@ ds- @f1@,@r0@ simply @r0@#", "a", "b", "", ""]
        );
        question.getLimitations();
        question.prepareUI(null);
        // Answers are compared as formula texts, so two answers that are written alike lower the
        // distinct count and fail the test.
        Assert.Equal(question.answers.Count, question.answers.Distinct().Count());
    }

    /// <summary>
    /// The operand of fractodic is written on both sides, although only one fraction is converted.
    /// Decimals are cut, so 2/3 gives 0.6666 and not 0.6667, and a unit after the closing mark is
    /// kept.
    /// </summary>
    [Theory]
    [InlineData("#@f0@ fractodic @f0@#", "0.3333")]
    [InlineData("#@f0@ fractodic @f0@# km", "0.3333 km")]
    [InlineData("0.5 is greater", "0.5 is greater")]
    public void Numbers_keep_four_decimal_places_and_texts_arent_changed(string rightAnswer, string expected)
    {
        var question = CreateFractionQuestion(
            [FixedLimitations(0, 1, 3), FixedLimitations(0, 2, 3)],
            rightAnswer,
            ["#@f1@ fractodic @f1@#", "a", "b", "", ""]
        );
        question.getLimitations();
        question.prepareUI(null);
        question.checkAnswer();
        Assert.Equal((expected, "0.6666"), (question.theCorrectAnswer, question.choicesMethod[0]));
    }

    /// <summary>
    /// Five numbers from 1 to 3 can easily tie, as in 1, 1, 2, 2, 3, and the question would then
    /// have two right answers. The draw has to avoid such data.
    /// </summary>
    [Fact]
    public void Data_for_a_question_about_the_mode_have_only_one_mode()
    {
        List<Limitation> value = [new Limitation(1, 4), new LimitationFixed(0), new LimitationFixed(1)];
        var question = CreateFractionQuestion([value, value, value, value, value], "#@f0@ mod @f4@#", ["a", "b", "c", "", ""]);
        for (int i = 0; i < 100; i++)
        {
            question.getLimitations();
            // Only part 0, the whole number, is counted, because the numerators are fixed at 0.
            // After sorting by frequency, the first count must be strictly greater than the
            // second, unless all five numbers are the same.
            var counts = question.fracvariables.CountBy(parts => parts[0]).OrderByDescending(count => count.Value).ToArray();
            Assert.True(counts.Length == 1 || counts[0].Value > counts[1].Value);
            Assert.Equal(counts[0].Key, double.Parse(question.operateFractions("@f0@ mod @f4@")));
        }
    }

    [Fact]
    public void True_or_false_questions_have_two_choices_and_too_few_wrong_answers_cause_an_error()
    {
        var question = CreateFractionQuestion([ProperFraction(), ProperFraction()], "صح", ["خطأ", "خطأ", "خطأ", "خطأ", "خطأ"]);
        question.getLimitations();
        question.prepareUI(null);
        question.getAnswer();
        // The same wrong text is given five times but may be offered only once. Ordinal sorting
        // makes the expected order independent of the shuffling and of the culture.
        Assert.Equal(["", "", "خطأ", "صح"], ChoicesOf(question).Order(StringComparer.Ordinal));
        Assert.Contains(
            "@f0@",
            Assert.Throws<NoValidValueException>(CreateFractionQuestion([], "1", ["2", "3", "", "", ""]).getLimitations).Message
        );
    }

    /// <summary>The fraction f0 is a half, and f1 is a third. Intermediate results aren't rounded.</summary>
    [Theory]
    [InlineData("@f0@ + @f1@,@r0@ + @f0@ / 2", "(13/12)")]
    [InlineData("(@f0@ - @f1@) * 6", "(1)")]
    [InlineData("@f1@,@r0@ * 3 - 4", "(-3)")]
    public void Fraction_expressions_of_any_length_are_evaluated_exactly(string expression, string result)
    {
        // In the first row, step one gives 1/2 + 1/3 = 5/6. Step two adds 1/2 / 2 = 1/4, because
        // division comes before addition, which makes 13/12. Plain numbers such as 6 are operands
        // here, unlike in the expressions of FractionQuestion.
        var question = new AngouriFractionQuestion(
            new("", 0, 1, [], "", "", "", "", "", "") { FractionLimitations = [FixedLimitations(0, 1, 2), FixedLimitations(0, 1, 3)] }
        );
        question.getLimitations();
        Assert.Equal(result, question.operateFractionsToGetAngouriFraction(expression).getFracForOperations());
    }
}

static class FractionSettings
{
    /// <summary>
    /// Returns the same object, not a copy, so that the settings can be chained to the constructor
    /// call within one expression.
    /// </summary>
    public static FractionQuestion With(this FractionQuestion question, bool mustSimplify, bool mustSimplifyNumbers)
    {
        question.setMustSimplify(mustSimplify);
        question.setMustSimplifyQusNumbers(mustSimplifyNumbers);
        return question;
    }
}
