using static Vantoq.Common.Parts;

namespace Vantoq.App;

public sealed partial class StatisticalReportExam
{
    public void Save() => RepportExport.ExportToCSV(Table("StatisticalFile"));

    ReportTable Table(string titleTerm)
    {
        var (figures, skills) = (Figures, Skills);
        return Reported
            .Table(
                titleTerm,
                Reported.Highest,
                Reported.Lowest,
                Reported.Average,
                ("StandardDeviation", NumberText.Of((float)figures.Deviation)),
                ("MarkMode", figures.Modes),
                ("ExamPassed", NumberText.Of(figures.Passed.Part)),
                ("ExamFailed", NumberText.Of(figures.Failed.Part)),
                ("PassRate", $"{figures.Passed}"),
                ("FailRate", $"{figures.Failed}")
            )
            // spreadsheet programs would take 12-9 for a date
            .Group(
                ["MarkBand", "ExamTakers", "ShareOfPupils"],
                figures.Bands.Select(band => new[] { $"{band.Marks}".Replace('-', '_'), NumberText.Of(band.Pupils.Part), $"{band.Pupils}" })
            )
            .Group(
                "LessonsAndSkills",
                ["LessonName", "LessonShare", "SkillName", "SkillShare", "Difficulty", "DifficultyShare"],
                skills.Select(LineOf)
            );

        string[] LineOf(ExamSkillRow row) =>
            [
                row.LessonTitle(),
                $"{skills.Where(other => other.Lesson == row.Lesson).Right()}",
                row.SkillTitle(),
                $"{skills.Where(other => other.Skill == row.Skill).Right()}",
                row.DifficultyName,
                $"{new Share(row.Right, row.Answers)}",
            ];
    }

    /// <summary>Saves the statistics, and what each pupil got right of each skill.</summary>
    public void SaveWithSkills()
    {
        List<ExamSkillRow> asked = [.. Skills.DistinctBy(row => row.Skill)];
        ReplyRows[] replies = [.. asked.Select(_ => new ReplyRows())];
        panel.SendInTurn([.. asked.Zip(replies, AskFor)], () =>
            RepportExport.ExportToCSV(WithPupils(Table("DetailedStatisticalFile"), [.. asked.Zip(replies, SkillAnswers.Of)]))
        );

        Action<Action<string>> AskFor(ExamSkillRow skill, ReplyRows rows) =>
            callback =>
                ReportsController.TryGetStudentsStatusForSkill_ForExcel(Reported.Exam.Id, SignedIn.SchoolId, skill.Skill, rows, callback);
    }

    sealed record SkillAnswers(string Name, IReadOnlyList<SkillAnswersRow> Rows)
    {
        public static SkillAnswers Of(ExamSkillRow skill, ReplyRows rows) =>
            new(skill.SkillTitle(), rows.ConvertAll(row => new SkillAnswersRow(row)));

        public string RightOf(SkillAnswersRow pupil) =>
            Rows.FirstOrDefault(row => row.Pupil == pupil.Pupil) is { } row ? NumberText.Of(row.Right) : "";
    }

    static ReportTable WithPupils(ReportTable table, IReadOnlyList<SkillAnswers> skills)
    {
        if (skills.Count == 0)
            return table;
        // not everybody is asked about every skill
        var pupils = skills.SelectMany(skill => skill.Rows).DistinctBy(row => row.Pupil);
        table.Group(
            "SkillsOfPupils",
            ["PupilName", "GradeAndClass", .. skills.Select(skill => skill.Name)],
            pupils.Select(pupil => (string[])[.. Who(pupil), .. skills.Select(skill => skill.RightOf(pupil))])
        );
        foreach (var skill in skills)
            table.Group(
                Terms.Filled("SkillCalled", skill.Name),
                ["PupilName", "GradeAndClass", "RightAnswers", "QuestionCount"],
                skill.Rows.Select(row => (string[])[.. Who(row), NumberText.Of(row.Right), NumberText.Of(row.Answers)])
            );
        return table;
    }

    static string[] Who(SkillAnswersRow pupil) =>
        [ReportTable.NameOf(pupil.Name, pupil.HasLeft), SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName)];
}
