namespace Vantoq.App.Tests;

/// <summary>Template questions whose answers are computed in code, and not only by formulas.</summary>
public sealed class CalculatedAnswerTests
{
    static Template Of(params int[] values) =>
        new("q", values.Length, 1, [.. values.Select(value => new Limitation(value, value))], "@x0@", ".", ".", ".", ".", ".");

    [Fact]
    public void A_number_is_taken_apart()
    {
        Assert.Equal("1!2!3!4!6!6!9!12!18!36", GeneratedQuestion.Of(new FactorsQuestion(Of(36))).RightAnswer);
        Assert.Equal("2!2!2!3!3!5", GeneratedQuestion.Of(new PrimeFactorsQuestion(Of(360))).RightAnswer);
        Assert.Equal("2!449", GeneratedQuestion.Of(new PrimeFactorsQuestion(Of(898))).RightAnswer);
        Assert.Equal("1 , 2 , 3 , 4 , 6 , 12", GeneratedQuestion.Of(new CircleFactorsQuestion(Of(12))).RightAnswer);
        Assert.Contains("1 , 2 , 5 , 4 , 6 , 12", GeneratedQuestion.Of(new CircleFactorsQuestion(Of(12))).Question.answers);
    }

    [Fact]
    public void Outcomes_are_counted()
    {
        static string Share(string count) => $@"##(\frac{{{count}[@x6@]}}{{6}}) simply";
        var template = Of(1, 1, 1, 2, 3, 3, 2) with
        {
            firstAnswer = Share("less_than"),
            answer0 = Share("equal_to"),
            answer1 = Share("greater_than"),
            answer2 = "##1",
            answer3 = "",
            answer4 = "",
        };
        var drawn = GeneratedQuestion.Of(new ProbabilityCalculatorSimpleQuestion(template, [0, 1, 2, 3, 4, 5]));
        static string Frac(int above, int below) => new Fractions($"{above}", $"{below}", "0", 1).getFrac2(false, false, 45);
        Assert.Equal(Frac(1, 2), drawn.RightAnswer);
        Assert.Equal(new HashSet<string> { Frac(1, 2), Frac(1, 6), Frac(1, 3), "1" }, drawn.Question.answers.ToHashSet());
    }

    [Fact]
    public void Numbers_stay_in_their_parts_of_the_circles()
    {
        FinShapesTexSimpleQuestion Make() => new(Of(1, 13, 4, 2, 3, 4), [2, 3, 4, 5]);
        var drawn = GeneratedQuestion.Of(Make());
        Assert.Equal(Enumerable.Range(1, 13), ((FinShapesTexSimpleQuestion)drawn.Question).generatedNumbers.Order());
        Assert.Equal(drawn.Shown, GeneratedQuestion.Of(Make(), 1, drawn.Stored).Shown);
    }
}
