using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What the marks of the opened exam say together, and how its lessons and skills were mastered.</summary>
public sealed partial class StatisticalReportExam : ExamReportScreen
{
    readonly ReplyRows marks = [],
        skills = [];

    protected override string TitleTerm => "Statistical report";
    protected override string Home => Screens.ExamReport;
    protected override IReadOnlyList<Action<Action<string>>> Requests =>
        [
            told => ExamController.TryGetExamStudentsMark(Me, Reported.Exam.Id, marks, told),
            told => ExamController.TryGetLessonsSkills(Me, Reported.Exam.Id, skills, told),
        ];

    ExamStatistics Figures =>
        new([.. marks.Select(row => ReplyRow.Whole(row[0]))], Reported.Summary.TotalMark, Reported.Summary.PassingGrade);
    List<ExamSkillRow> Skills => skills.ConvertAll(row => new ExamSkillRow(row));

    protected override IEnumerable<SceneObject> PartsWith(SceneObject pupils)
    {
        var figures = Figures;
        var failed = figures.Failed.Part > 0 ? Colours.Red : Colours.Text;
        return
        [
            // a small class can have as many modes as pupils
            Card(
                Fact("StandardDeviation", Statistics.Rounded(figures.Deviation)),
                Fact("MarkMode", figures.Modes == "" ? "–" : figures.Modes)
            ),
            Beside(
                Figure("ExamPassed", NumberText.Of(figures.Passed.Part), Colours.Green),
                Figure("PassRate", $"{figures.Passed}", Colours.Green),
                Figure("ExamFailed", NumberText.Of(figures.Failed.Part), failed),
                Figure("FailRate", $"{figures.Failed}", failed)
            ),
            pupils,
            Card([
                Words("MarkBands", bold: true, align: Side.AtStart),
                .. figures.Bands.Select(band =>
                    Bar(
                        Side.Joined($"{band.Marks}", CountableText.Of("CountPupils", band.Pupils.Part)),
                        $"{band.Pupils}",
                        band.Pupils.Value,
                        Colours.Blue
                    )
                ),
            ]),
            Words("RightByDifficulty", bold: true).With(title => title.Active = skills.Count > 0),
            .. Skills.GroupBy(row => row.Lesson).Select(CardOf),
        ];
    }

    /// <summary>A lesson with its skills. A press on a difficulty tells who has passed it.</summary>
    SceneObject CardOf(IGrouping<string, ExamSkillRow> lesson)
    {
        var name = lesson.First().LessonCalled();
        List<SceneObject> parts = [BarOf(name, lesson)];
        foreach (var skill in lesson.GroupBy(row => row.Skill))
        {
            // most lessons teach one skill, which is called like them
            if (skill.First().SkillCalled() is var skillName && skillName != name)
                parts.Add(BarOf(skillName, skill));
            parts.Add(
                Beside([
                    .. skill.Select(row =>
                        Figure(row.DifficultyName, $"{new Share(row.Right, row.Answers)}", Colours.Blue, () =>
                            new StudentsStatusForSkillPopupMgr(panel, Reported.Exam.Id, row).Open()
                        )
                    ),
                ])
            );
        }
        return Card([.. parts]);
    }

    static SceneObject BarOf(string name, IEnumerable<ExamSkillRow> rows) => Bar(name, $"{rows.Right()}", rows.Right().Value);
}
