using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The statistics of the exam whose report is open: figures of the marks, and the shares of right answers by lesson, skill and difficulty.
/// </summary>
public sealed partial class StatisticalReportExam(ErrorProvider loadingPanel)
{
    static ReportedExam CurrentExam => ReportedExam.Current;
    readonly ReplyRows markRows = [],
        skillRows = [];

    public IReadOnlyList<Action<Action<string>>> Requests =>
        [
            callback => ExamController.TryGetExamStudentsMark(CurrentUser.Account, CurrentExam.Exam.Id, markRows, callback),
            callback => ExamController.TryGetLessonsSkills(CurrentUser.Account, CurrentExam.Exam.Id, skillRows, callback),
        ];

    ExamStatistics MarkStatistics =>
        new([.. markRows.Select(row => ReplyRow.ParseInteger(row[0]))], CurrentExam.Summary.TotalMark, CurrentExam.Summary.PassingPercent);
    List<ExamSkillRow> Skills => skillRows.ConvertAll(row => new ExamSkillRow(row));

    public IEnumerable<SceneObject> CreateWidgets()
    {
        var statistics = MarkStatistics;
        var failedColour = statistics.FailedPupils.Part > 0 ? Colours.Red : Colours.Text;
        return
        [
            TranslatedText("RightByDifficulty", bold: true).Configure(title => title.Active = skillRows.Count > 0),
            // the lessons with the fewest right answers first, because they have to be taught again
            .. Skills.GroupBy(row => row.LessonId).OrderBy(lesson => lesson.CalculateRightAnswerShare().Fraction).Select(CreateLessonCard),
            SideBySide(
                StatTile("ExamPassed", NumberText.Format(statistics.PassedPupils.Part), Colours.Green),
                StatTile("PassRate", statistics.PassedPupils.RoundedPercent, Colours.Green),
                StatTile("ExamFailed", NumberText.Format(statistics.FailedPupils.Part), failedColour),
                StatTile("FailRate", statistics.FailedPupils.RoundedPercent, failedColour)
            ),
            Card([
                TranslatedText("MarkBands", bold: true, align: LayoutDirection.AlignStart),
                .. statistics.PupilsPerBand.Select(bandShare =>
                    LabelledBar(
                        $"{bandShare.Band.DisplayText}: {CountableText.Format("CountPupils", bandShare.Pupils.Part)}",
                        bandShare.Pupils.RoundedPercent,
                        bandShare.Pupils.Fraction,
                        Colours.Blue
                    )
                ),
            ]),
            // a line for each of these figures, because a tile is too small for several modes (most frequent marks)
            Card(
                LabelledValue("StandardDeviation", Statistics.FormatRounded(statistics.StandardDeviation)),
                LabelledValue("MarkMode", statistics.Modes)
            ),
        ];
    }

    /// <summary>
    /// Creates a card for a lesson with its skills. A press on a difficulty shows which pupils have passed the lesson's questions of this difficulty.
    /// </summary>
    SceneObject CreateLessonCard(IGrouping<string, ExamSkillRow> lesson)
    {
        var name = lesson.First().GetLessonTitle();
        List<SceneObject> widgets = [CreateRightAnswerBar(name, lesson)];
        foreach (var skill in lesson.GroupBy(row => row.SkillId))
        {
            // a skill with the lesson's name needs no bar of its own: most lessons teach a single skill, which is called like the lesson
            if (skill.First().GetSkillTitle() is var skillName && skillName != name)
                widgets.Add(CreateRightAnswerBar(skillName, skill));
            widgets.Add(
                SideBySide([
                    .. skill.Select(row =>
                        StatTile(row.DifficultyName, new Share(row.RightAnswerCount, row.AnswerCount).RoundedPercent, Colours.Blue, () =>
                            new StudentsStatusForSkillPopupMgr(loadingPanel, CurrentExam.Exam, row).Open()
                        )
                    ),
                ])
            );
        }
        return Card([.. widgets]);
    }

    static SceneObject CreateRightAnswerBar(string name, IEnumerable<ExamSkillRow> rows)
    {
        var share = rows.CalculateRightAnswerShare();
        return LabelledBar(name, share.RoundedPercent, share.Fraction, Colours.ForMark((int)(100 * share.Fraction)));
    }
}
