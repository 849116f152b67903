namespace Vantoq.Server.Tests;

/// <summary>The marks for answers. The pupils' programs say which answers are right.</summary>
public class ExamMarkingTests : ExamSchool
{
    [Fact]
    public async Task Everything_right_is_the_full_mark_where_difficulties_are_missing_and_questions_come_again()
    {
        var byLevel = ExamSettings
            .Default.With(ExamOption.MarkNature, (int)MarkNature.ByLevel)
            .With(ExamOption.Level2Mark, 2)
            .With(ExamOption.Level3Mark, 3)
            .With(ExamOption.Level4Mark, 10);
        var (teacher, _, exam) = await RunningExam(Exam with { Settings = byLevel, Sections = [] });
        var (salma, id) = await school.As("salma");
        int[] asked = [.. (await Begin(salma, id, exam)).Select(row => new AskedRow(row).Question)];
        await HandIn(salma, id, exam, asked, right: 10, score: 35);
        Assert.Equal(35, (await Reported(teacher, exam, id)).Mark);
        Assert.Equal(35, (await teacher.Rows<ExamSummaryRow>("GetReportData", ("ExamID", exam)))[0].TotalMark);
    }

    [Fact]
    public async Task An_exam_that_was_taken_keeps_its_full_mark_when_its_questions_are_found_harder()
    {
        var (teacher, _, exam) = await RunningExam(
            Exam with
            {
                Settings = Exam.Settings.With(ExamOption.MarkNature, (int)MarkNature.ByLevel).With(ExamOption.Level4Mark, 10),
            }
        );
        async Task<int> Full() => (await teacher.Rows<ExamSummaryRow>("GetReportData", ("ExamID", exam)))[0].TotalMark;
        var before = await Full();
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 4);
        school.Query("UPDATE questions SET difficulty = 4");
        Assert.Equal(before, await Full());
        (var omar, id) = await school.As("omar"); // omar was ill, and takes the exam later
        await Begin(omar, id, exam);
        await HandIn(omar, id, exam, [58, 60, 63, 64], right: 4, score: 4);
        Assert.Equal(before, await Full());
    }
}
