using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

public sealed class ExamGeneratorTests : WholeStockTest
{
    /// <summary>Tests one question of this many. With 1, all questions are drawn, which takes a minute.</summary>
    const int EachSoMany = 20;

    /// <summary>Otherwise some pupils would have to type an answer that others can choose.</summary>
    [AvaloniaFact]
    public void Where_a_teacher_has_set_the_numbers_everybody_answers_in_the_same_way()
    {
        TestWindow.Show(ExerciseScene.Make(new Preview()));
        var main = TheMain.theMainObj;
        var (faults, others) = (new List<string>(), 0);
        foreach (var number in ReadyQuestions.All.Where((_, place) => place % EachSoMany == 0))
        {
            main.ShowAlone(number, 1);
            var values = ExamStock.Draw(number, 1);
            AnsweredQuestion Draw(int attempt, int isSame) =>
                new ExamGenerator(main, ExamInfo.Of("", ExamSettings.Default.With(ExamOption.UseSameValuesForQus, isSame)), (e, _, _) =>
                    faults.Add(e.Message)
                )
                    .Draw([new(["-", $"{number}", "1", "-", "1", values, "NULL", $"{attempt}"])])
                    .Single()
                    .Kept.Result;
            var drawn = Enumerable.Range(1, 4).Select(attempt => Draw(attempt, isSame: 1)).ToList();
            if (drawn.DistinctBy(question => (question.Method, question.Values)).Count() > 1)
                faults.Add(string.Join('\n', drawn));
            if (Enumerable.Range(1, 4).Select(attempt => Draw(attempt, isSame: 0).Method).Distinct().Count() > 1)
                others++;
        }
        Assert.True(faults.Count == 0, string.Join("\n\n", faults));
        Assert.True(others > 0);
    }

    /// <summary>Homework takes questions from lessons other than the chosen ones, and the server sends them anew each time.</summary>
    [AvaloniaFact]
    public void Suggested_questions_are_described_in_the_language_of_the_moment()
    {
        foreach (var level in new[] { "جزئي", "Partial" })
        {
            ExamStock.Read(new ReplyRows(), "4");
            Assert.Single(
                ExamStock.Read([new SuggestedRow(["-1", "-1", "1275", "1", "1", "211", "lesson_211", "211", "", "2", level, "4"])], "4")
            );
            Assert.Equal(level, ExamStock.Find(1275)!.LevelName);
        }
        ExamStock.Read(new ReplyRows(), "4");
        Assert.Equal(Mastery.Partial, ExamStock.LevelOf(1275)); // the question's mark can depend on this level
    }

    [AvaloniaTheory]
    [InlineData(2665, 2665, 2665, 2665)] // this question can ask about four things
    [InlineData(2667, 2665, 2665, 2667)] // question 2667 always looks the same, so another one takes its second place
    public void What_comes_again_asks_something_else(params int[] numbers)
    {
        var info = ExamInfo.Of("", ExamSettings.Default);
        TestWindow.Show(ExerciseScene.Make(new Exam(info, (_, _) => { })));
        var generator = new ExamGenerator(TheMain.theMainObj, info, (e, _, _) => throw e);
        Assert.Equal(
            4,
            generator
                .Draw([.. numbers.Select(number => new AskedRow(["-", $"{number}", "1", "-", "1", "", "NULL", "1"]))])
                .DistinctBy(slot => slot.Line)
                .Count()
        );
    }

    [AvaloniaFact]
    public void A_list_of_questions_names_coins_that_stand_in_the_text()
    {
        Language.Choose(false);
        TestWindow.Show(ExerciseScene.Make(new Preview()));
        var slot = new ExamGenerator(TheMain.theMainObj, ExamInfo.Of("", ExamSettings.Default), (e, _, _) => throw e)
            .Draw([new(["-", "6536", "1", "-", "1", "", "NULL", "1"])])
            .Single();
        Assert.Contains("piastres)", slot.Line);
    }

    /// <summary>If all answers are right, everybody gets the full mark, even if an older program had to replace a question that it doesn't know.</summary>
    [AvaloniaFact]
    public void Each_place_keeps_its_mark_where_another_question_stands_in()
    {
        Chance.Seed(5);
        TestWindow.Show(ExerciseScene.Make(new Preview()));
        AskedRow Asked(int number, int mark, string values) => new(["-", $"{number}", "1", "-", $"{mark}", values, "NULL", "1"]);
        var slots = new ExamGenerator(
            TheMain.theMainObj,
            ExamInfo.Of("", ExamSettings.Default.With(ExamOption.UseSameValuesForQus, 1)),
            (e, _, _) => throw e
        ).Draw([
            Asked(1570, 1, ExamStock.Draw(1570, 1)),
            Asked(999_999, 2, ""),
            Asked(1571, 5, ExamStock.Draw(1571, 1)),
            Asked(1572, 10, ExamStock.Draw(1572, 1)),
        ]);
        Assert.Equal([1, 2, 5, 10], slots.Select(slot => slot.Mark));
        Assert.Equal(4, slots.DistinctBy(slot => (slot.Kept.Result.Number, slot.Kept.Result.Values)).Count());
    }
}
