using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

public sealed class ChoiceOrderTests : WholeStockTest
{
    const int EachSoMany = 20;

    /// <summary>Otherwise pupils could remember places of right answers from one exam to the next.</summary>
    [AvaloniaTheory, InlineData(false), InlineData(true)]
    public void Where_the_right_answer_stood_in_one_exam_says_nothing_of_the_next(bool isSameForAll)
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var info = ExamInfo.Of("", ExamSettings.Default.With(ExamOption.UseSameOrderForChoices, isSameForAll ? 1 : 0));
        var places = new int[4];
        foreach (var number in ReadyQuestions.All.Where((_, place) => place % EachSoMany == 0))
        {
            main.ShowAlone(number, 1);
            if (main.MethodsFor(number).Find(method => method is 1 or 6) is not (not 0 and var method))
                continue;
            Chance.Seed(number);
            main.ShowAlone(number, 1, method: method);
            var run = new ExamRun($"{number}", info, [new(1, "", main.ReadAnswer())]);
            var shown = Shown("7");
            if (shown.Contains(""))
                continue;
            places[shown.IndexOf(main.currentQuestion!.theCorrectAnswer.Split('!')[0])]++;
            Assert.Equal(shown, Shown("7"));
            if (isSameForAll)
                Assert.Equal(shown, Shown("8"));

            List<string> Shown(string pupil)
            {
                var asked = run.Slots[0].Kept.Result;
                return Chance.WithSeed(run.OrderOfChoices(1, pupil), () =>
                {
                    main.showQus(asked.Number, asked.State, asked.Method, asked.Drawn);
                    var question = main.currentQuestion!;
                    return new List<string> { question.solution1, question.solution2, question.solution3, question.solution4 };
                });
            }
        }
        Assert.True(places.Sum() > 100);
        Assert.All(places, count => Assert.InRange(count, places.Sum() / 8, places.Sum() * 3 / 8));
    }

    /// <summary>A question's right pictures are defined in fixed places, so exams shuffle them, unless the question is about places.</summary>
    [AvaloniaTheory]
    [InlineData(5037, 3)]
    [InlineData(5714, 6)]
    [InlineData(5050, 1)]
    public void Pictures_to_circle_stand_anywhere_in_exams(int number, int places)
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        Chance.Seed(1);
        var found = Enumerable
            .Range(0, 100)
            .Select(_ =>
            {
                main.ShowAlone(number, 1);
                var first = Widget.PupilsCopy.Need<imageChoiceAnswerMgr>().buttons2[0];
                main.currentAnswer!.Mix();
                main.Give(right: true);
                Assert.True(main.currentAnswer.getResult());
                return first.SiblingIndex;
            });
        Assert.Equal(places, found.Distinct().Count());
    }

    /// <summary>Otherwise pupils who always swap the first two items would be right too often.</summary>
    [AvaloniaFact]
    public void Lists_begin_in_each_wrong_order_alike()
    {
        const int number = 5457,
            shows = 1000,
            wrongOrders = 5;
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        Chance.Seed(1);
        var orders = Enumerable
            .Range(0, shows)
            .Select(_ =>
            {
                main.ShowAlone(number, 1);
                var names = Widget.PupilsCopy.Need<SortingAnswerMgr>().Names;
                return string.Join(' ', main.currentQuestion!.theCorrectAnswer.Split('!').Select(name => names.IndexOf(name)));
            })
            .CountBy(order => order)
            .ToDictionary();
        Assert.Equal(wrongOrders, orders.Count);
        Assert.DoesNotContain("0 1 2", orders.Keys);
        Assert.All(orders.Values, count => Assert.InRange(count, shows / wrongOrders * 3 / 4, shows / wrongOrders * 5 / 4));
    }
}
