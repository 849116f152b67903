/*
 * Exports the statistics of the open exam as CSV files. CreateTable builds the shared table from
 * figures, mark bands and skills, and both public methods hand it to RepportExport.
 * ExportStatistics needs only the rows that are already loaded, whereas ExportWithSkills first
 * requests the answers to each skill, then has AddPupilSkills append groups to the same table.
 * Both read markRows and skillRows, so the class's Requests have to be answered before either is
 * called.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

public sealed partial class StatisticalReportExam
{
    public void ExportStatistics() => RepportExport.ExportToCSV(CreateTable("StatisticalFile"));

    ReportTable CreateTable(string titleTerm)
    {
        // MarkStatistics and Skills parse the reply rows anew at each access, so they are read
        // once here; TableRowOf goes through skills twice for each row.
        var (statistics, skills) = (MarkStatistics, Skills);
        return CurrentExam
            .CreateTable(
                titleTerm,
                CurrentExam.HighestMark,
                CurrentExam.LowestMark,
                CurrentExam.AverageMark,
                ("StandardDeviation", NumberText.Format((float)statistics.StandardDeviation)),
                ("MarkMode", statistics.Modes),
                ("ExamPassed", NumberText.Format(statistics.PassedPupils.Part)),
                ("ExamFailed", NumberText.Format(statistics.FailedPupils.Part)),
                ("PassRate", $"{statistics.PassedPupils}"),
                ("FailRate", $"{statistics.FailedPupils}")
            )
            // ranges as "12_9", because spreadsheet programs would take "12-9" for a date
            .AddGroup(
                ["MarkBand", "ExamTakers", "ShareOfPupils"],
                statistics.PupilsPerBand.Select(bandShare =>
                    new[] { $"{bandShare.Band}".Replace('-', '_'), NumberText.Format(bandShare.Pupils.Part), $"{bandShare.Pupils}" }
                )
            )
            .AddGroup(
                "LessonsAndSkills",
                ["LessonName", "LessonShare", "SkillName", "SkillShare", "Difficulty", "DifficultyShare"],
                skills.Select(TableRowOf)
            );

        // The lesson and skill shares are taken over all rows with the same id, so they repeat on
        // each row of that lesson or skill. Only the last share belongs to the row alone.
        string[] TableRowOf(ExamSkillRow row) =>
            [
                row.GetLessonTitle(),
                $"{skills.Where(other => other.LessonId == row.LessonId).CalculateRightAnswerShare()}",
                row.GetSkillTitle(),
                $"{skills.Where(other => other.SkillId == row.SkillId).CalculateRightAnswerShare()}",
                row.DifficultyName,
                $"{new Share(row.RightAnswerCount, row.AnswerCount)}",
            ];
    }

    /// <summary>Exports the statistics, followed by the number of each pupil's right answers for each skill.</summary>
    public void ExportWithSkills()
    {
        // Skills can hold several rows for one skill, one for each difficulty, but a single
        // request covers the skill.
        List<ExamSkillRow> examSkills = [.. Skills.DistinctBy(row => row.SkillId)];
        // Each skill gets its own ReplyRows at the same index, and Zip relies on this pairing both
        // for the requests and for the table.
        ReplyRows[] repliesBySkill = [.. examSkills.Select(_ => new ReplyRows())];
        // The second Zip has to stay inside the final callback: FromRows converts the rows at
        // once, and would find them empty before the replies have come.
        loadingPanel.SendSequentially([.. examSkills.Zip(repliesBySkill, RequestFor)], () =>
            RepportExport.ExportToCSV(
                AddPupilSkills(CreateTable("DetailedStatisticalFile"), [.. examSkills.Zip(repliesBySkill, SkillWithAnswers.FromRows)])
            )
        );

        Action<Action<string>> RequestFor(ExamSkillRow skill, ReplyRows rows) =>
            callback =>
                ReportsController.TryGetStudentsStatusForSkill_ForExcel(
                    CurrentExam.Exam.Id,
                    CurrentUser.SchoolId,
                    skill.SkillId,
                    rows,
                    callback
                );
    }

    sealed record SkillWithAnswers(string SkillName, IReadOnlyList<SkillAnswersRow> Rows)
    {
        public static SkillWithAnswers FromRows(ExamSkillRow skill, ReplyRows rows) =>
            new(skill.GetSkillTitle(), rows.ConvertAll(row => new SkillAnswersRow(row)));

        /// <summary>
        /// A pupil without a row for this skill gets an empty field rather than 0, which would read
        /// as no right answers.
        /// </summary>
        public string RightAnswerCountOf(SkillAnswersRow pupil) =>
            Rows.FirstOrDefault(row => row.PupilId == pupil.PupilId) is { } row ? NumberText.Format(row.RightAnswerCount) : "";
    }

    static ReportTable AddPupilSkills(ReportTable table, IReadOnlyList<SkillWithAnswers> skills)
    {
        if (skills.Count == 0)
            return table;
        // the pupils of all skills together, because not every pupil got questions on every skill
        var pupils = skills.SelectMany(skill => skill.Rows).DistinctBy(row => row.PupilId);
        // One column for each skill follows the two fixed ones, so three skills give five columns.
        // Headings and cells go through skills in the same order, which keeps them aligned.
        table.AddGroup(
            "SkillsOfPupils",
            ["PupilName", "GradeAndClass", .. skills.Select(skill => skill.SkillName)],
            pupils.Select(pupil => (string[])[.. NameAndClassOf(pupil), .. skills.Select(skill => skill.RightAnswerCountOf(pupil))])
        );
        foreach (var skill in skills)
            table.AddGroup(
                Terms.Format("SkillCalled", skill.SkillName),
                ["PupilName", "GradeAndClass", "RightAnswers", "QuestionCount"],
                skill.Rows.Select(row =>
                    (string[])[.. NameAndClassOf(row), NumberText.Format(row.RightAnswerCount), NumberText.Format(row.QuestionCount)]
                )
            );
        return table;
    }

    static string[] NameAndClassOf(SkillAnswersRow pupil) =>
        [ReportTable.FormatPupilName(pupil.PupilName, pupil.HasLeft), SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName)];
}
