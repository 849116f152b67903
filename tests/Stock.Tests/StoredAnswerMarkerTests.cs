using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>Tests of marking stored answers again, which must give the same verdicts as when pupils gave them.</summary>
public sealed class StoredAnswerMarkerTests : WholeStockTest
{
    /// <summary>
    /// Tests one of this many questions. With 1, the test answers all questions with all of their answer methods, which takes minutes.
    /// </summary>
    const int SampleInterval = 20;

    /// <summary>The pupil answers in one language, and the answer is marked again in the other, which may be the teacher's.</summary>
    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public void Stored_answers_get_the_same_verdict_again(bool isRight)
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var marker = new StoredAnswerMarker(main);
        var faults = new List<string>();
        foreach (var (index, number) in ReadyQuestions.Numbers.Index().Where(question => question.Index % SampleInterval == 0))
        {
            main.initQuestions(true, [NumberText.Format(number)]);
            foreach (var method in main.MethodsFor(number))
            {
                var isArabic = index / SampleInterval % 2 == 0;
                RandomSource.Seed(number);
                Language.SetLanguage(isArabic);
                main.ShowSingleQuestion(
                    number,
                    RandomSource.NextInteger(1, main.allQuestionsDictionary[number].numofstates + 1),
                    methodId: method
                );
                main.EnterAnswer(isRight);
                var answer = main.ReadAnswer().AnsweredQuestion;
                Language.SetLanguage(!isArabic);
                if (answer.IsRight != isRight || marker.IsRight(answer) != isRight)
                    faults.Add($"{answer}");
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [AvaloniaFact]
    public void Answers_that_cannot_be_marked_are_left_alone()
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var marker = new StoredAnswerMarker(main);
        Language.SetLanguage(false);
        main.ShowSingleQuestion(1569, 1, methodId: 1);
        var answer = main.ReadAnswer().AnsweredQuestion with { PupilAnswer = "banana" };
        Assert.Null(marker.IsRight(answer));
        Assert.False(marker.IsRight(answer with { PupilAnswer = "No answer" }));
        Assert.Null(marker.IsRight(answer with { QuestionId = 999_999 }));
        Assert.Null(marker.IsRight(answer with { DrawnValues = "1000000000!1" }));
        Assert.Null(marker.IsRight(answer with { AnswerMethod = 22, PupilAnswer = "TRUE!1" })); // answer method 22 is tracing a number, which this question doesn't have
        // a product of 500,000 factors would take all memory
        Assert.Null(marker.IsRight(new(2197, "9!500000!!!!B!1", "1", "1", true, 1)));
        // a division by NaN would never end
        Assert.Null(marker.IsRight(new(3268, "D!20!3!4!6!7!NaN!6!4!2!1!3!0!1", "6!7!8", "", true, 11)));
        // the number of shaded parts is divided by 0, which would also never end
        Assert.NotNull(marker.IsRight(new(2485, @"3!2!4!0!0!\frac{1}{2}!0!A!4!10!13!6!8!14!1", "3, 4, 5", "", true, 1)));
    }

    /// <summary>The question has four choices, of which two are right.</summary>
    [AvaloniaFact]
    public void Two_right_choices_are_right_in_either_order()
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        main.ShowSingleQuestion(4, 1, methodId: 3);
        main.EnterAnswer(isRight: true);
        var (marker, answer) = (new StoredAnswerMarker(main), main.ReadAnswer().AnsweredQuestion);
        var chosen = answer.PupilAnswer.Split('!');
        Assert.Equal(2, chosen.Length);
        Assert.True(marker.IsRight(answer with { PupilAnswer = $"{chosen[0]}!{chosen[1]}" }));
        Assert.True(marker.IsRight(answer with { PupilAnswer = $"{chosen[1]}!{chosen[0]}" }));
    }

    /// <summary>For example, 6.80 JD can't be paid with 6.8 notes of 1 JD, and neither 0.5 nor 27 is a digit.</summary>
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
    public void Only_whole_numbers_are_right_where_whole_numbers_are_asked_for(
        int number,
        string values,
        string right,
        params string[] wrong
    ) => AssertRightAndWrong(number, values, right, wrong);

    /// <summary>For example, 7/6 is a fraction greater than 2/6, and 77,105 is a number with a decimal comma.</summary>
    [AvaloniaTheory]
    [InlineData(4242, "3!6!2!3", "7", "2")]
    [InlineData(3320, "4!20!20!8!600", "5!1", "5!2")]
    [InlineData(4013, "8!1000!60!1!75!25!50!500!750", "500!1000!4!750", "500!1000!5!750")]
    [InlineData(3986, "9!77!0.205!0.605!0.705!77.205!77.605!76.705!0.05!76.755", "77,105", "78,105")]
    public void Answers_that_are_true_but_unusual_are_right(int number, string values, string right, string wrong) =>
        AssertRightAndWrong(number, values, right, [wrong]);

    /// <summary>Pupils may type more than the number, because the texts of these questions don't ask for a number alone.</summary>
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
    public void Answers_may_contain_a_unit_or_the_calculation(int number, string values, int method, string right, string wrong)
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var marker = new StoredAnswerMarker(main);
        Assert.Equal(
            (true, false),
            (marker.IsRight(new(number, values, right, "", true, method)), marker.IsRight(new(number, values, wrong, "", true, method)))
        );
    }

    /// <summary>These questions have many right answers. The same number in each box must not be among them.</summary>
    [AvaloniaTheory]
    [InlineData(2694, "3!5!0.33!5.33", "5.2", "0", "5")]
    [InlineData(3663, "4!5!83!415!164", "25!20", "0!0", "7!7")]
    [InlineData(4533, "3!25!24!7", "10!6!8", "0!0!0", "7!7!0", "1!0.6!0.8")]
    public void Filling_boxes_without_thinking_is_wrong(int number, string values, string right, params string[] wrong) =>
        AssertRightAndWrong(number, values, right, wrong);

    /// <summary>A question makes no sense if every digit is right. For example, 4◻0 is divisible by 10 with any digit.</summary>
    [AvaloniaFact]
    public void No_question_accepts_every_digit()
    {
        const int oneOfManyBoxes = 15,
            draws = 10,
            notProportional = 5943; // the number of a question with a variant in which nearly every answer is right, as its text says
        RandomSource.Seed(1);
        var faults = new List<string>();
        foreach (var number in ReadyQuestions.Numbers.Where(number => number != notProportional))
        {
            var question = QuestionStock.FindBuilder(number)!();
            if (!question.answerMethodIds.Contains(oneOfManyBoxes))
                continue;
            for (int variant = 1; variant <= question.numofstates; variant++)
                if (
                    Enumerable
                        .Range(0, draws)
                        .All(_ => AcceptsEveryDigit(GeneratedQuestion.Create(question, variant, answerMethodId: oneOfManyBoxes)))
                )
                    faults.Add($"{number}_{variant}");
        }
        Assert.Empty(faults);
    }

    static bool AcceptsEveryDigit(GeneratedQuestion drawn) =>
        Enumerable.Range(0, 10).All(digit => drawn.IsRight(string.Join('!', Enumerable.Repeat(digit, drawn.Question.answerNum))));

    /// <summary>Checks that one answer to a question with these values is right, and that the others are wrong.</summary>
    static void AssertRightAndWrong(int number, string values, string right, string[] wrong)
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var marker = new StoredAnswerMarker(main);
        bool? IsRight(string given) => marker.IsRight(new(number, $"4!0!3!C!!!{values}!1", given, "", true, 15));
        Assert.True(IsRight(right));
        Assert.All(wrong, given => Assert.False(IsRight(given)));
    }
}
