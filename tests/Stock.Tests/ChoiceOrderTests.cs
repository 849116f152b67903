using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>Tests of the order in which choices, pictures and items to sort are shown.</summary>
public sealed class ChoiceOrderTests : WholeStockTest
{
    /// <summary>Tests one of this many questions.</summary>
    const int SampleInterval = 20;

    /// <summary>If right answers often had the same place, pupils could guess it. One pupil always sees the same order in an exam.</summary>
    [AvaloniaTheory, InlineData(false), InlineData(true)]
    public void Right_answers_are_spread_evenly_over_the_places_of_choices(bool isSameForAll)
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var info = ExamInfo.Create("", ExamSettings.Default.With(ExamOption.UseSameOrderForChoices, isSameForAll ? 1 : 0));
        var countsByPlace = new int[4];
        foreach (var number in ReadyQuestions.Numbers.Where((_, index) => index % SampleInterval == 0))
        {
            main.ShowSingleQuestion(number, 1);
            if (main.MethodsFor(number).Find(method => method is 1 or 6) is not (not 0 and var method))
                continue;
            RandomSource.Seed(number);
            main.ShowSingleQuestion(number, 1, methodId: method);
            var attempt = new ExamAttempt($"{number}", info, [new(1, "", main.ReadAnswer())]);
            var choices = ReadChoices("7");
            if (choices.Contains(""))
                continue;
            countsByPlace[choices.IndexOf(main.currentQuestion!.theCorrectAnswer.Split('!')[0])]++;
            Assert.Equal(choices, ReadChoices("7"));
            if (isSameForAll)
                Assert.Equal(choices, ReadChoices("8"));

            List<string> ReadChoices(string pupil)
            {
                var asked = attempt.Slots[0].AnswerDraft.AnsweredQuestion;
                return RandomSource.RunWithSeed(attempt.ChoiceOrderSeed(1, pupil), () =>
                {
                    main.showQus(asked.QuestionId, asked.Variant, asked.AnswerMethod, asked.DrawnValueList);
                    var question = main.currentQuestion!;
                    return new List<string> { question.solution1, question.solution2, question.solution3, question.solution4 };
                });
            }
        }
        Assert.True(countsByPlace.Sum() > 100);
        Assert.All(countsByPlace, count => Assert.InRange(count, countsByPlace.Sum() / 8, countsByPlace.Sum() * 3 / 8));
    }

    /// <summary>
    /// The question's number, and in how many different places its first picture appears. It always stays in place if the question is about places.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(5037, 3)]
    [InlineData(5714, 6)]
    [InlineData(5050, 1)]
    public void Exams_shuffle_pictures_to_circle_unless_the_question_is_about_places(int number, int expectedPlaceCount)
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        RandomSource.Seed(1);
        var indices = Enumerable
            .Range(0, 100)
            .Select(_ =>
            {
                main.ShowSingleQuestion(number, 1);
                var first = Widget.PupilsWidget.GetRequired<imageChoiceAnswerMgr>().buttons2[0];
                main.currentAnswer!.ShuffleChoices();
                main.EnterAnswer(isRight: true);
                Assert.True(main.currentAnswer.getResult());
                return first.SiblingIndex;
            });
        Assert.Equal(expectedPlaceCount, indices.Distinct().Count());
    }

    /// <summary>If one order came more often, pupils could guess: those who always swap the first two items would be right too often.</summary>
    [AvaloniaFact]
    public void Lists_to_sort_begin_in_each_wrong_order_equally_often()
    {
        const int number = 5457,
            drawCount = 1000,
            wrongOrderCount = 5;
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        RandomSource.Seed(1);
        var orders = Enumerable
            .Range(0, drawCount)
            .Select(_ =>
            {
                main.ShowSingleQuestion(number, 1);
                var names = Widget.PupilsWidget.GetRequired<SortingAnswerMgr>().Names;
                return string.Join(' ', main.currentQuestion!.theCorrectAnswer.Split('!').Select(name => names.IndexOf(name)));
            })
            .CountBy(order => order)
            .ToDictionary();
        Assert.Equal(wrongOrderCount, orders.Count);
        Assert.DoesNotContain("0 1 2", orders.Keys);
        Assert.All(orders.Values, count => Assert.InRange(count, drawCount / wrongOrderCount * 3 / 4, drawCount / wrongOrderCount * 5 / 4));
    }
}
