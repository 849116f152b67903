using static Vantoq.App.Parts;

namespace Vantoq.App;

public sealed partial class StatisticalReportExam
{
    protected override void Export() => Popup.Show(Menu(TitleTerm, [
        new("SaveStatistics", () => RepportExport.ExportToCSV(Table("StatisticalFile"))), new("SaveStatisticsWithSkills", ExportDetails)]));

    ReportTable Table(string titleTerm)
    {
        var (figures, skills) = (Figures, Skills);
        return Reported.Table(titleTerm, Reported.Highest, Reported.Lowest, Reported.Average, ("StandardDeviation", figures.Deviation), ("MarkMode", figures.Modes),
                ("ExamPassed", NumberText.Of(figures.Passed.Part)), ("ExamFailed", NumberText.Of(figures.Failed.Part)),
                ("PassRate", $"{figures.Passed}"), ("FailRate", $"{figures.Failed}"))
            // spreadsheet programs would take 12-9 for a date
            .Group(["MarkBand", "ExamTakers", "ShareOfPupils"], figures.Bands.Select(band => (string[])[
                $"{band.Marks}".Replace('-', '_'), NumberText.Of(band.Pupils.Part), $"{band.Pupils}"]))
            .Group("LessonsAndSkills", ["LessonName", "LessonShare", "SkillName", "SkillShare", "Difficulty", "DifficultyShare"],
                skills.Select(row => (string[])[Terms.Get(row.LessonKey), $"{skills.Where(other => other.Lesson == row.Lesson).Right()}",
                row.SkillName, $"{skills.Where(other => other.Skill == row.Skill).Right()}", row.DifficultyName, $"{new Share(row.Right, row.Answers)}"]));
    }

    /// <summary>The same, and what each pupil got right of each skill.</summary>
    void ExportDetails()
    {
        List<string> asked = [.. Skills.Select(row => row.Skill).Distinct()];
        ReplyRows[] replies = [.. asked.Select(_ => new ReplyRows())];
        panel.SendInTurn([.. asked.Select((skill, i) => (Action<Action<string>>)(told
            => ReportsController.TryGetStudentsStatusForSkill_ForExcel(Reported.Exam.Id, SignedIn.SchoolId, skill, replies[i], told)))],
            () => RepportExport.ExportToCSV(WithPupils(Table("DetailedStatisticalFile"),
                [.. replies.SelectMany(rows => rows).Select(row => new SkillAnswersRow(row))])));
    }
    static ReportTable WithPupils(ReportTable table, IReadOnlyList<SkillAnswersRow> answers)
    {
        if (answers.Count == 0) return table;
        List<string> skills = [.. answers.Select(row => row.SkillName).Distinct()];
        // not everybody is asked about every skill
        table.Group("SkillsOfPupils", ["PupilName", "GradeAndClass", .. skills], answers.GroupBy(row => row.Pupil).Select(pupil => (string[])[
            .. Who(pupil.First()), .. skills.Select(skill => pupil.FirstOrDefault(row => row.SkillName == skill) is { } row ? NumberText.Of(row.Right) : "")]));
        foreach (var skill in answers.GroupBy(row => row.SkillName))
            table.Group(Terms.Filled("SkillCalled", skill.Key), ["PupilName", "GradeAndClass", "RightAnswers", "QuestionCount"],
                skill.Select(row => (string[])[.. Who(row), NumberText.Of(row.Right), NumberText.Of(row.Answers)]));
        return table;
    }
    static string[] Who(SkillAnswersRow pupil) => [ReportTable.NameOf(pupil.Name, pupil.HasLeft), SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName)];
}
