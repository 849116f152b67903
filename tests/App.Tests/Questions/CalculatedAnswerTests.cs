/*
 * Feeds template questions fixed values and compares the answers they compute with results worked
 * out by hand. One helper builds the templates, and the question classes under test wrap them
 * before they are generated. The last test also generates a question a second time from its stored
 * values, to show that its content is restored.
 */
namespace Vantoq.App.Tests;

/// <summary>Tests template questions whose answers are computed by code of their own, and not only by formulas.</summary>
public sealed class CalculatedAnswerTests
{
    /// <summary>
    /// Each range begins and ends at the same number, so the generated value is known in advance.
    /// </summary>
    static Template CreateTemplate(params int[] values) =>
        new("q", values.Length, 1, [.. values.Select(value => new Limitation(value, value))], "@x0@", ".", ".", ".", ".", ".");

    /// <summary>
    /// The root of a square number is listed twice, as 6 is for 36. Prime factors repeat as often
    /// as they divide: 360 = 2·2·2·3·3·5.
    /// </summary>
    [Fact]
    public void Factors_and_prime_factors_are_found()
    {
        Assert.Equal("1!2!3!4!6!6!9!12!18!36", GeneratedQuestion.Create(new FactorsQuestion(CreateTemplate(36))).RightAnswer);
        Assert.Equal("2!2!2!3!3!5", GeneratedQuestion.Create(new PrimeFactorsQuestion(CreateTemplate(360))).RightAnswer);
        Assert.Equal("2!449", GeneratedQuestion.Create(new PrimeFactorsQuestion(CreateTemplate(898))).RightAnswer);
        Assert.Equal("1 , 2 , 3 , 4 , 6 , 12", GeneratedQuestion.Create(new CircleFactorsQuestion(CreateTemplate(12))).RightAnswer);
        Assert.Contains("1 , 2 , 5 , 4 , 6 , 12", GeneratedQuestion.Create(new CircleFactorsQuestion(CreateTemplate(12))).Question.answers);
    }

    [Fact]
    public void Probabilities_are_counted_from_the_outcomes()
    {
        static string FormatFraction(string count) => $@"##(\frac{{{count}[@x6@]}}{{6}}) simply";
        // The first six values are the outcomes and the last is the number they are compared with.
        // Of 1, 1, 1, 2, 3, 3, three are less than 2, one equals it and two are greater, which
        // gives 1/2, 1/6 and 1/3.
        var template = CreateTemplate(1, 1, 1, 2, 3, 3, 2) with
        {
            firstAnswer = FormatFraction("less_than"),
            answer0 = FormatFraction("equal_to"),
            answer1 = FormatFraction("greater_than"),
            answer2 = "##1",
            answer3 = "",
            answer4 = "",
        };
        var generated = GeneratedQuestion.Create(new ProbabilityCalculatorSimpleQuestion(template, [0, 1, 2, 3, 4, 5]));
        static string CreateFraction(int numerator, int denominator) =>
            new Fractions($"{numerator}", $"{denominator}", "0", 1).getFrac2(false, false, 45);
        Assert.Equal(CreateFraction(1, 2), generated.RightAnswer);
        Assert.Equal(
            new HashSet<string> { CreateFraction(1, 2), CreateFraction(1, 6), CreateFraction(1, 3), "1" },
            generated.Question.answers.ToHashSet()
        );
    }

    [Fact]
    public void Each_number_stands_once_in_the_circles_and_stays_there_when_restored()
    {
        // Each call makes a new object, so that the restored content can come only from the stored
        // values.
        FinShapesTexSimpleQuestion CreateQuestion() => new(CreateTemplate(1, 13, 4, 2, 3, 4), [2, 3, 4, 5]);
        var generated = GeneratedQuestion.Create(CreateQuestion());
        Assert.Equal(Enumerable.Range(1, 13), ((FinShapesTexSimpleQuestion)generated.Question).generatedNumbers.Order());
        Assert.Equal(generated.AdditionalContent, GeneratedQuestion.Create(CreateQuestion(), 1, generated.StoredValues).AdditionalContent);
    }
}
