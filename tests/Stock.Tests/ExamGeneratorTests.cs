using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>Tests of how a pupil's program creates the questions of an exam from the rows that the server sends.</summary>
public sealed class ExamGeneratorTests : WholeStockTest
{
    /// <summary>Tests one of this many questions. With 1, the test draws all questions, which takes a minute.</summary>
    const int SampleInterval = 20;

    /// <summary>It would be unfair if some pupils had to type an answer that others can choose.</summary>
    [AvaloniaFact]
    public void Exams_with_the_same_questions_for_everybody_use_the_same_answer_method()
    {
        TestWindow.Show(ExerciseScene.Make(new QuestionPreview()));
        var main = TheMain.theMainObj;
        var (faults, differingCount) = (new List<string>(), 0);
        foreach (var number in ReadyQuestions.Numbers.Where((_, index) => index % SampleInterval == 0))
        {
            main.ShowSingleQuestion(number, 1);
            var values = ExamQuestionPool.GenerateValues(number, 1);
            AnsweredQuestion GenerateQuestion(int attempt, int usesSameValues, string storedValues) =>
                new ExamGenerator(
                    main,
                    ExamInfo.Create("", ExamSettings.Default.With(ExamOption.UseSameValuesForQus, usesSameValues)),
                    (e, _, _) => faults.Add(e.Message)
                )
                    .GenerateQuestions([new(["-", $"{number}", "1", "-", "1", storedValues, "NULL", $"{attempt}"])])
                    .Single()
                    .AnswerDraft.AnsweredQuestion;
            List<AnsweredQuestion> GenerateForFourPupils(int usesSameValues, string storedValues) =>
                [.. Enumerable.Range(1, 4).Select(attempt => GenerateQuestion(attempt, usesSameValues, storedValues))];
            var withSameValues = GenerateForFourPupils(1, values);
            var withOwnValues = GenerateForFourPupils(0, values);
            if (
                withSameValues.DistinctBy(question => question.DrawnValues).Count() > 1
                || withSameValues.Concat(withOwnValues).DistinctBy(question => question.AnswerMethod).Count() > 1
            )
                faults.Add(string.Join('\n', withSameValues.Concat(withOwnValues)));
            if (GenerateForFourPupils(0, "").DistinctBy(question => question.AnswerMethod).Count() > 1)
                differingCount++;
        }
        Assert.True(faults.Count == 0, string.Join("\n\n", faults));
        Assert.True(differingCount > 0);
    }

    /// <summary>
    /// For homework, the server also suggests questions from other lessons. It sends them each time, and describes them in the program's language.
    /// </summary>
    [AvaloniaFact]
    public void Suggested_questions_are_described_in_the_current_language()
    {
        foreach (var level in new[] { "جزئي", "Partial" })
        {
            ExamQuestionPool.ReadQuestions(new ReplyRows(), "4");
            Assert.Single(
                ExamQuestionPool.ReadSuggestions(
                    [new SuggestedQuestionRow(["-1", "-1", "1275", "1", "1", "211", "lesson_211", "211", "", "2", level, "4"])],
                    "4"
                )
            );
            Assert.Equal(level, ExamQuestionPool.Find(1275)!.DifficultyName);
        }
        ExamQuestionPool.ReadQuestions(new ReplyRows(), "4");
        Assert.Equal(Mastery.Partial, ExamQuestionPool.DifficultyOf(1275)); // the level is still known, because the question's mark can depend on it
    }

    [AvaloniaTheory]
    [InlineData(2665, 2665, 2665, 2665)] // question 2665 can ask about four different things
    [InlineData(2667, 2665, 2665, 2667)] // question 2667 always looks the same, so another question replaces its repetition
    public void Repeated_questions_ask_something_else_each_time(params int[] numbers)
    {
        var info = ExamInfo.Create("", ExamSettings.Default);
        TestWindow.Show(ExerciseScene.Make(new Exam(info, (_, _) => { })));
        var generator = new ExamGenerator(TheMain.theMainObj, info, (e, _, _) => throw e);
        Assert.Equal(
            4,
            generator
                .GenerateQuestions([.. numbers.Select(number => new AskedQuestionRow(["-", $"{number}", "1", "-", "1", "", "NULL", "1"]))])
                .DistinctBy(slot => slot.SummaryLine)
                .Count()
        );
    }

    [AvaloniaFact]
    public void A_list_of_questions_names_coins_that_stand_in_the_text()
    {
        Language.SetLanguage(false);
        TestWindow.Show(ExerciseScene.Make(new QuestionPreview()));
        var slot = new ExamGenerator(TheMain.theMainObj, ExamInfo.Create("", ExamSettings.Default), (e, _, _) => throw e)
            .GenerateQuestions([new(["-", "6536", "1", "-", "1", "", "NULL", "1"])])
            .Single();
        Assert.Contains("piastres)", slot.SummaryLine);
    }

    /// <summary>The stored numbers are from an earlier version of the question, in which the last of them was smaller.</summary>
    [AvaloniaFact]
    public void A_chosen_question_stays_in_the_exam_if_its_numbers_no_longer_fit()
    {
        TestWindow.Show(ExerciseScene.Make(new QuestionPreview()));
        var info = ExamInfo.Create("", ExamSettings.Default.With(ExamOption.UseSameValuesForQus, 1));
        AnsweredQuestion GenerateForPupil(int attempt) =>
            new ExamGenerator(TheMain.theMainObj, info, (e, _, _) => throw e)
                .GenerateQuestions([new(["-", "6315", "1", "-", "1", "2!1!0!A!!!11!30!6!6!8!3!3!4!17!5!7!4!1", "NULL", $"{attempt}"])])
                .Single()
                .AnswerDraft.AnsweredQuestion;
        var question = GenerateForPupil(1);
        Assert.Equal((6315, 1), (question.QuestionId, question.Variant));
        Assert.Equal(question.DrawnValues, GenerateForPupil(2).DrawnValues);
    }

    /// <summary>
    /// An older program has to replace a question that it doesn't know. A pupil whose answers are all right must still get the full mark.
    /// </summary>
    [AvaloniaFact]
    public void A_replaced_question_leaves_its_mark_to_the_replacement()
    {
        RandomSource.Seed(5);
        TestWindow.Show(ExerciseScene.Make(new QuestionPreview()));
        AskedQuestionRow CreateRow(int number, int mark, string values) =>
            new(["-", $"{number}", "1", "-", $"{mark}", values, "NULL", "1"]);
        var slots = new ExamGenerator(
            TheMain.theMainObj,
            ExamInfo.Create("", ExamSettings.Default.With(ExamOption.UseSameValuesForQus, 1)),
            (e, _, _) => throw e
        ).GenerateQuestions([
            CreateRow(1570, 1, ExamQuestionPool.GenerateValues(1570, 1)),
            CreateRow(999_999, 2, ""),
            CreateRow(1571, 5, ExamQuestionPool.GenerateValues(1571, 1)),
            CreateRow(1572, 10, ExamQuestionPool.GenerateValues(1572, 1)),
        ]);
        Assert.Equal([1, 2, 5, 10], slots.Select(slot => slot.Mark));
        Assert.Equal(
            4,
            slots.DistinctBy(slot => (slot.AnswerDraft.AnsweredQuestion.QuestionId, slot.AnswerDraft.AnsweredQuestion.DrawnValues)).Count()
        );
    }
}
