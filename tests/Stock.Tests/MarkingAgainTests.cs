using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

public sealed class MarkingAgainTests : WholeStockTest
{
    /// <summary>Tests one question of this many. With 1, each question is answered in all of its ways, which takes minutes.</summary>
    const int EachSoMany = 20;

    /// <summary>Answers are marked in the pupil's language, whatever the teacher's is.</summary>
    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public void Stored_answers_get_the_same_verdict_again(bool right)
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var again = new MarkingAgain(main);
        var faults = new List<string>();
        foreach (var (place, number) in ReadyQuestions.All.Index().Where(question => question.Index % EachSoMany == 0))
        {
            main.initQuestions(true, [NumberText.Of(number)]);
            foreach (var method in main.MethodsFor(number))
            {
                var arabic = place / EachSoMany % 2 == 0;
                Chance.Seed(number);
                Language.Choose(arabic);
                main.ShowAlone(number, Chance.Integer(1, main.allQuestionsDictionary[number].numofstates + 1), method: method);
                main.Give(right);
                var answer = main.ReadAnswer().Result;
                Language.Choose(!arabic);
                if (answer.IsRight != right || again.IsRight(answer) != right)
                    faults.Add($"{answer}");
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [AvaloniaFact]
    public void What_cannot_be_judged_is_left_alone()
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var again = new MarkingAgain(main);
        Language.Choose(false);
        main.ShowAlone(1569, 1, method: 1);
        var answer = main.ReadAnswer().Result with { Given = "banana" };
        Assert.Null(again.IsRight(answer));
        Assert.False(again.IsRight(answer with { Given = "No answer" }));
        Assert.Null(again.IsRight(answer with { Number = 999_999 }));
        Assert.Null(again.IsRight(answer with { Values = "1000000000!1" }));
        Assert.Null(again.IsRight(answer with { Method = 22, Given = "TRUE!1" })); // an answer to tracing a number, which this question doesn't ask for
        // a power written as a product of so many factors would take all memory
        Assert.Null(again.IsRight(new(2197, "9!500000!!!!B!1", "1", "1", true, 1)));
        // dividing by NaN would never end
        Assert.Null(again.IsRight(new(3268, "D!20!3!4!6!7!NaN!6!4!2!1!3!0!1", "6!7!8", "", true, 11)));
        // and so would shading a number of parts that was divided by 0
        Assert.NotNull(again.IsRight(new(2485, @"3!2!4!0!0!\frac{1}{2}!0!A!4!10!13!6!8!14!1", "3, 4, 5", "", true, 1)));
    }

    /// <summary>The pupil chose them among four choices in another order.</summary>
    [AvaloniaFact]
    public void Two_right_choices_are_right_in_either_order()
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        main.ShowAlone(4, 1, method: 3);
        main.Give(right: true);
        var (again, answer) = (new MarkingAgain(main), main.ReadAnswer().Result);
        var chosen = answer.Given.Split('!');
        Assert.Equal(2, chosen.Length);
        Assert.True(again.IsRight(answer with { Given = $"{chosen[0]}!{chosen[1]}" }));
        Assert.True(again.IsRight(answer with { Given = $"{chosen[1]}!{chosen[0]}" }));
    }

    /// <summary>Answers such as 6.8 notes of 1 JD for 6.80 JD, or 0.5 or 27 as a digit, are wrong.</summary>
    [AvaloniaTheory]
    [InlineData(4111, "6!6!0!2!3!0!6.8", "6!0!2!3!0", "6.8!0!0!0!0", "7!0!0!-2!0")]
    [InlineData(3303, "1!53", "7", "0.5")]
    [InlineData(3436, "1!-14", "-7", "-0.5")]
    [InlineData(3622, "3!14!4!4", "3", "0.6")]
    [InlineData(3661, "6!3!77!231!2!3!1", "0", "-3")]
    [InlineData(3662, "6!3!77!231!2!3!1", "1", "-2")]
    [InlineData(3802, "4!3!2!2!1", "2", "0.5")]
    [InlineData(3943, "5!1000!350!350!0.35!0.65", "35!100!0.65", "3.5!10!0.65")]
    [InlineData(4131, "6!0.6!0.06!0.66!0.4!0.08!0.48", "6!4", "6!-1", "6!0.5")]
    [InlineData(5791, "4!11!4!9!396", "9", "27")]
    public void Where_whole_numbers_are_asked_for_no_others_are_right(int number, string values, string right, params string[] wrong) =>
        HasRightAndWrong(number, values, right, wrong);

    /// <summary>Answers that are true are right, even if unusual: 7/6 as a fraction above 2/6, 77,105 with a decimal comma, 30 × 20 as an estimate of 25 × 18.</summary>
    [AvaloniaTheory]
    [InlineData(4242, "3!6!2!3", "7", "2")]
    [InlineData(3320, "4!20!20!8!600", "5!1", "5!2")]
    [InlineData(4013, "8!1000!60!1!75!25!50!500!750", "500!1000!4!750", "500!1000!5!750")]
    [InlineData(3986, "9!77!0.205!0.605!0.705!77.205!77.605!76.705!0.05!76.755", "77,105", "78,105")]
    public void What_is_true_is_right(int number, string values, string right, string wrong) =>
        HasRightAndWrong(number, values, right, [wrong]);

    /// <summary>The texts don't say that only a number is to be typed.</summary>
    [AvaloniaTheory]
    [InlineData(67, "4!1!2!A!!!2!25!510!1", 5, "12.75 L", "12.75 mL")]
    [InlineData(2758, "0!1!2!A!!!4!9!13!4!468!1", 5, "4 أمتار", "4 cm")]
    [InlineData(4008, "1!0!3!C!!!4!400!50!200!600!1", 11, "200 JD!600 دينار", "200 JD!600 cm")]
    [InlineData(1504, "0!2!1!A!!!1!9!1", 5, "9x9=81", "3x27=81")]
    [InlineData(6720, "2!1!0!2!B!!!4!8!40!300!348!1", 5, "348=300+40+8", "348=308+40")]
    [InlineData(1703, "0!2!1!A!!!2!215!10!1", 5, "215+10=225", "215+10")]
    [InlineData(1703, "0!2!1!A!!!2!215!10!1", 5, "225", "2,25")]
    [InlineData(3947, "0!1!2!A!!!7!1000!1035!0!0.035!1.035!10.35!0.1035!2", 5, "1,035", "1035/1000")]
    [InlineData(4083, "0!3!1!C!!!2!39!61!1", 11, "0.39!39!100", "39/100!39!100")]
    public void More_than_the_number_may_be_written(int number, string values, int method, string right, string wrong)
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var again = new MarkingAgain(main);
        Assert.Equal(
            (true, false),
            (again.IsRight(new(number, values, right, "", true, method)), again.IsRight(new(number, values, wrong, "", true, method)))
        );
    }

    /// <summary>If many answers are right, the same number in each box isn't one of them, and neither is a whole number where a decimal is asked for.</summary>
    [AvaloniaTheory]
    [InlineData(2694, "3!5!0.33!5.33", "5.2", "0", "5")]
    [InlineData(3663, "4!5!83!415!164", "25!20", "0!0", "7!7")]
    [InlineData(4533, "3!25!24!7", "10!6!8", "0!0!0", "7!7!0", "1!0.6!0.8")]
    public void Who_fills_boxes_without_thinking_is_wrong(int number, string values, string right, params string[] wrong) =>
        HasRightAndWrong(number, values, right, wrong);

    /// <summary>Numbers such as 4◻0 are divisible by 5 and 10 with any digit, so asking for this digit makes no sense.</summary>
    [AvaloniaFact]
    public void Not_every_digit_is_right()
    {
        const int oneOfManyBoxes = 15,
            draws = 10,
            notProportional = 5943; // in this question, nearly every answer is right, and its text says so
        Chance.Seed(1);
        var faults = new List<string>();
        foreach (var number in ReadyQuestions.All.Where(number => number != notProportional))
        {
            var question = QuestionStock.Builder(number)!();
            if (!question.ways.Contains(oneOfManyBoxes))
                continue;
            for (int state = 1; state <= question.numofstates; state++)
                if (Enumerable.Range(0, draws).All(_ => TakesEveryDigit(GeneratedQuestion.Of(question, state, way: oneOfManyBoxes))))
                    faults.Add($"{number}_{state}");
        }
        Assert.Empty(faults);
    }

    static bool TakesEveryDigit(GeneratedQuestion drawn) =>
        Enumerable.Range(0, 10).All(digit => drawn.IsRight(string.Join('!', Enumerable.Repeat(digit, drawn.Question.answerNum))));

    static void HasRightAndWrong(int number, string values, string right, string[] wrong)
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var again = new MarkingAgain(main);
        bool? IsRight(string given) => again.IsRight(new(number, $"4!0!3!C!!!{values}!1", given, "", true, 15));
        Assert.True(IsRight(right));
        Assert.All(wrong, given => Assert.False(IsRight(given)));
    }
}
