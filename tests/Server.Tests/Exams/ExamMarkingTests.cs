/*
 * Compares the marks that pupils earn with the full mark in the teacher's report, for exams whose
 * questions are marked by difficulty level. Each test starts an exam, has pupils begin an attempt
 * before they hand in, since results without one are refused, and then reads the report as the
 * teacher.
 */
namespace Vantoq.Server.Tests;

/// <summary>
/// Tests of an exam's full mark, and of the marks that the server gives. The pupils' programs tell the server which answers are right.
/// </summary>
public class ExamMarkingTests : ExamServerTest
{
    [Fact]
    public async Task An_exam_with_only_right_answers_earns_the_full_mark_even_if_questions_are_repeated()
    {
        var byLevel = ExamSettings
            .Default.With(ExamOption.MarkNature, (int)MarkNature.ByLevel)
            .With(ExamOption.Level2Mark, 2)
            .With(ExamOption.Level3Mark, 3)
            .With(ExamOption.Level4Mark, 10);
        var (teacher, _, exam) = await StartExam(Exam with { Settings = byLevel, Sections = [] });
        var (salma, id) = await school.SignIn("salma");
        // Keeps the ids just as they were asked, repeats included, so that a question asked twice
        // is also answered twice.
        int[] questionIds = [.. (await BeginAttempt(salma, id, exam)).Select(row => new AskedQuestionRow(row).QuestionId)];
        await HandIn(salma, id, exam, questionIds, rightCount: 10, score: 35);
        Assert.Equal(35, (await FetchReportRow(teacher, exam, id)).Mark);
        Assert.Equal(35, (await teacher.FetchRows<ExamSummaryRow>("GetReportData", ("ExamID", exam)))[0].TotalMark);
    }

    [Fact]
    public async Task An_exam_that_was_taken_keeps_its_full_mark_when_difficulties_change()
    {
        var (teacher, _, exam) = await StartExam(
            Exam with
            {
                Settings = Exam.Settings.With(ExamOption.MarkNature, (int)MarkNature.ByLevel).With(ExamOption.Level4Mark, 10),
            }
        );
        async Task<int> FetchFullMark() => (await teacher.FetchRows<ExamSummaryRow>("GetReportData", ("ExamID", exam)))[0].TotalMark;
        // Read before anyone begins, as the baseline for both later comparisons.
        var before = await FetchFullMark();
        var (salma, id) = await school.SignIn("salma");
        await BeginAttempt(salma, id, exam);
        await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 4, score: 4);
        // Moves all questions to level 4, worth 10 marks here, so working out the four questions
        // afresh would give 40.
        school.Query("UPDATE questions SET difficulty = 4");
        Assert.Equal(before, await FetchFullMark());
        (var omar, id) = await school.SignIn("omar"); // omar takes the exam after the difficulties have changed
        await BeginAttempt(omar, id, exam);
        await HandIn(omar, id, exam, [58, 60, 63, 64], rightCount: 4, score: 4);
        // An attempt begun after the change mustn't alter the full mark either.
        Assert.Equal(before, await FetchFullMark());
    }
}
