namespace Vantoq.App.Tests;

public class FractionQuestionTests
{
    static List<Limitation> Fixed(params double[] parts) => [.. parts.Select(part => new LimitationFixed(part))];

    static List<Limitation> Proper(int most = 13) => [new Limitation(0, 3), new Limitation(1, 9), new Limitation(2, most)];

    static FractionQuestion Question(
        List<List<Limitation>> fractions,
        string correct,
        string[] wrong,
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
            correct,
            wrong[0],
            wrong[1],
            wrong[2],
            wrong[3],
            wrong[4],
            0,
            0,
            labels
        );

    static readonly string[] sums = ["#@f0@ ds+ @f1@#", "#@f0@ - @f1@#", "#@f0@ * @f1@#", "#@f0@ + @f1@,@r0@ impfrac @r0@#", "@f0@"];

    public static TheoryData<string, bool, bool> Kinds =>
        new()
        {
            { "#@f0@ + @f1@#", false, false },
            { "#@f0@ + @f1@# JD", true, true },
            { "#@f0@ mod @f3@#", false, false },
        };

    [Theory, MemberData(nameof(Kinds))]
    public void A_stored_instance_comes_back_the_same(string correct, bool simplest, bool smallest)
    {
        FractionQuestion Make() =>
            Question(
                    [Proper(), Proper(), Proper(), Proper()],
                    correct,
                    sums,
                    ["@f0@ + @f1@,@r0@ impfrac @r0@"],
                    [new("1,2", "1,1", Rules.VarRules.Greater)]
                )
                .With(simplest, smallest);
        for (int i = 0; i < 200; i++)
        {
            var (drawn, restored) = (Make(), Make());
            drawn.getLimitations();
            drawn.prepareUI(null);
            restored.setValues([.. drawn.getValues(), "1"]);
            restored.prepareUI(null);
            foreach (var question in new[] { drawn, restored })
            {
                question.getAnswer();
                question.checkAnswer();
            }

            Assert.DoesNotContain('@', drawn.questionText + string.Concat(drawn.answers));
            Assert.Equal((drawn.questionText, drawn.theCorrectAnswer), (restored.questionText, restored.theCorrectAnswer));
            Assert.Equal(drawn.answers, restored.answers);
            Assert.Equal(Choices(drawn).Order(), Choices(restored).Order());
            Assert.Contains(drawn.theCorrectAnswer, Choices(drawn));
            Assert.True(drawn.fracvariables[1][2] > drawn.fracvariables[1][1]);
        }
    }

    static string[] Choices(Question q) => [q.solution1, q.solution2, q.solution3, q.solution4];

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
    [InlineData("@f0@ + 5,@f1@ + 5", "5/6")] // the second step completes the first
    [InlineData("##x = @f0@ * @f1@ m", "x = 1/6 m")]
    [InlineData("##abc", "##abc")]
    [InlineData("@f4@ med @f8@", "3")]
    [InlineData("@f4@ med @f7@,r0 + @f8@", "7.5")]
    [InlineData("@f4@ mea @f8@", "4")]
    [InlineData("@f4@ range @f8@", "8")]
    [InlineData("@f8@ mod @f12@", "5")]
    public void Expressions(string expression, string result)
    {
        var question = Question(
            [
                Fixed(0, 1, 2),
                Fixed(0, 1, 3),
                Fixed(0, 3, 4),
                Fixed(2, 1, 3),
                .. new[] { 9, 3, 1, 2, 5, 7, 5, 7, 5 }.Select(n => Fixed(n, 0, 1)),
            ],
            "",
            ["a", "b", "c", "", ""]
        );
        question.getLimitations();
        Assert.Equal(result, Short(question.operateFractions(expression)));
    }

    /// <summary>A formula as people type it: "1 2/4".</summary>
    static string Short(string formula) =>
        System
            .Text.RegularExpressions.Regex.Replace(formula.Replace(@"\ ", " "), @"\s*\\frac\{\s*(\S+)\s*\}\{\s*(\S+)\s*\}", " $1/$2")
            .Replace("=  ", "= ")
            .Trim();

    [Theory]
    [InlineData("1/2", "1/2", false, "1 1/2")]
    [InlineData("8/16", "1/2", false, "1 1/2")]
    [InlineData("8/16", "1/2", true, "8/16")]
    [InlineData("1/2", "1/2", true, "1 1/2")]
    [InlineData("0.5", "1/2", false, "1 1/2")]
    [InlineData("4/4", "1", false, "4/4")] // another way of writing, which some questions ask about
    [InlineData("-1/2", "1/2", false, "-1/2")]
    [InlineData("3", "3", false, "4")]
    [InlineData("2.5", "2.5", false, "3.5")]
    public void Wrong_answers_differ_from_those_before(string wrong, string made, bool mustSimplify, string offered)
    {
        var question = Question([], "", ["", "", "", "", ""]);
        question.mustSimplify = mustSimplify;
        Assert.Equal(offered, Short(question.replaceIfContainedInChoices(Formula(wrong), [Formula(made)])).Replace("- ", "-"));
        static string Formula(string text) =>
            text.Split('/') is [var n, var d] ? new Fractions(n, d, "0", 1).getFrac(true, false, 45) : text;
    }

    /// <summary>If fractions have no sign of their own, the minus of 1/4 - 3/4 is in the numerator.</summary>
    [Fact]
    public void Negative_results_are_kept_apart_too()
    {
        var question = Question([Fixed(0, 1, 4), Fixed(0, 3, 4)], "#@f0@ - @f1@#", ["#@f0@ ds- @f1@,@r0@ simply @r0@#", "a", "b", "", ""]);
        question.getLimitations();
        question.prepareUI(null);
        Assert.Equal(question.answers.Count, question.answers.Distinct().Count());
    }

    [Theory]
    [InlineData("#@f0@ fractodic @f0@#", "0.3333")]
    [InlineData("#@f0@ fractodic @f0@# km", "0.3333 km")]
    [InlineData("0.5 is greater", "0.5 is greater")]
    public void Numbers_keep_four_decimal_places_and_texts_stay_whole(string correct, string shown)
    {
        var question = Question([Fixed(0, 1, 3), Fixed(0, 2, 3)], correct, ["#@f1@ fractodic @f1@#", "a", "b", "", ""]);
        question.getLimitations();
        question.prepareUI(null);
        question.checkAnswer();
        Assert.Equal((shown, "0.6666"), (question.theCorrectAnswer, question.choicesMethod[0]));
    }

    [Fact]
    public void Data_for_a_mode_have_only_one()
    {
        List<Limitation> value = [new Limitation(1, 4), new LimitationFixed(0), new LimitationFixed(1)];
        var question = Question([value, value, value, value, value], "#@f0@ mod @f4@#", ["a", "b", "c", "", ""]);
        for (int i = 0; i < 100; i++)
        {
            question.getLimitations();
            var counts = question.fracvariables.CountBy(parts => parts[0]).OrderByDescending(c => c.Value).ToArray();
            Assert.True(counts.Length == 1 || counts[0].Value > counts[1].Value);
            Assert.Equal(counts[0].Key, double.Parse(question.operateFractions("@f0@ mod @f4@")));
        }
    }

    [Fact]
    public void Right_or_wrong_has_two_choices_and_too_few_wrong_answers_are_an_error()
    {
        var question = Question([Proper(), Proper()], "صح", ["خطأ", "خطأ", "خطأ", "خطأ", "خطأ"]);
        question.getLimitations();
        question.prepareUI(null);
        question.getAnswer();
        Assert.Equal(["", "", "خطأ", "صح"], Choices(question).Order(StringComparer.Ordinal));
        Assert.Contains("@f0@", Assert.Throws<NothingFitsException>(Question([], "1", ["2", "3", "", "", ""]).getLimitations).Message);
    }

    /// <summary>The fractions are a half and a third. Intermediate results aren't rounded.</summary>
    [Theory]
    [InlineData("@f0@ + @f1@,@r0@ + @f0@ / 2", "(13/12)")]
    [InlineData("(@f0@ - @f1@) * 6", "(1)")]
    [InlineData("@f1@,@r0@ * 3 - 4", "(-3)")]
    public void Expressions_of_any_length_are_worked_out_exactly(string expression, string result)
    {
        var question = new AngouriFractionQuestion(
            new("", 0, 1, [], "", "", "", "", "", "") { Fractions = [Fixed(0, 1, 2), Fixed(0, 1, 3)] }
        );
        question.getLimitations();
        Assert.Equal(result, question.operateFractionsToGetAngouriFraction(expression).getFracForOperations());
    }
}

static class FractionSettings
{
    public static FractionQuestion With(this FractionQuestion question, bool simplest, bool smallest)
    {
        question.setMustSimplify(simplest);
        question.setMustSimplifyQusNumbers(smallest);
        return question;
    }
}
