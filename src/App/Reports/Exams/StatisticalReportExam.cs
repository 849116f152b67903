using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What the marks of the opened exam say together, and how its lessons and skills were mastered.</summary>
public sealed partial class StatisticalReportExam(ErrorProvider panel)
{
    static ReportedExam Reported => ReportedExam.Opened;
    readonly ReplyRows marks = [],
        skills = [];

    public IReadOnlyList<Action<Action<string>>> Requests =>
        [
            callback => ExamController.TryGetExamStudentsMark(SignedIn.Account, Reported.Exam.Id, marks, callback),
            callback => ExamController.TryGetLessonsSkills(SignedIn.Account, Reported.Exam.Id, skills, callback),
        ];

    ExamStatistics Figures =>
        new([.. marks.Select(row => ReplyRow.Whole(row[0]))], Reported.Summary.TotalMark, Reported.Summary.PassingGrade);
    List<ExamSkillRow> Skills => skills.ConvertAll(row => new ExamSkillRow(row));

    public IEnumerable<SceneObject> Parts()
    {
        var figures = Figures;
        var failed = figures.Failed.Part > 0 ? Colours.Red : Colours.Text;
        return
        [
            Words("RightByDifficulty", bold: true).With(title => title.Active = skills.Count > 0),
            // what has to be taught again comes first
            .. Skills.GroupBy(row => row.Lesson).OrderBy(lesson => lesson.Right().Value).Select(CardOf),
            Beside(
                StatTile("ExamPassed", NumberText.Of(figures.Passed.Part), Colours.Green),
                StatTile("PassRate", figures.Passed.Percent, Colours.Green),
                StatTile("ExamFailed", NumberText.Of(figures.Failed.Part), failed),
                StatTile("FailRate", figures.Failed.Percent, failed)
            ),
            Card([
                Words("MarkBands", bold: true, align: Side.AtStart),
                .. figures.Bands.Select(band =>
                    Bar(
                        $"{band.Marks.InWords}: {CountableText.Of("CountPupils", band.Pupils.Part)}",
                        band.Pupils.Percent,
                        band.Pupils.Value,
                        Colours.Blue
                    )
                ),
            ]),
            // a small class can have as many modes as pupils
            Card(Fact("StandardDeviation", Statistics.Rounded(figures.Deviation)), Fact("MarkMode", figures.Modes)),
        ];
    }

    /// <summary>A lesson with its skills. A press on a difficulty tells who has passed it.</summary>
    SceneObject CardOf(IGrouping<string, ExamSkillRow> lesson)
    {
        var name = lesson.First().LessonTitle();
        List<SceneObject> parts = [BarOf(name, lesson)];
        foreach (var skill in lesson.GroupBy(row => row.Skill))
        {
            // most lessons teach one skill, which is called like them
            if (skill.First().SkillTitle() is var skillName && skillName != name)
                parts.Add(BarOf(skillName, skill));
            parts.Add(
                Beside([
                    .. skill.Select(row =>
                        StatTile(row.DifficultyName, new Share(row.Right, row.Answers).Percent, Colours.Blue, () =>
                            new StudentsStatusForSkillPopupMgr(panel, Reported.Exam.Id, row).Open()
                        )
                    ),
                ])
            );
        }
        return Card([.. parts]);
    }

    static SceneObject BarOf(string name, IEnumerable<ExamSkillRow> rows)
    {
        var right = rows.Right();
        return Bar(name, right.Percent, right.Value, Colours.OfMark((int)(100 * right.Value)));
    }
}
