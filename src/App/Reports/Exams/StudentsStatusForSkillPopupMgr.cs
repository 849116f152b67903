using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Who has passed a skill of an exam at one difficulty, and who hasn't.</summary>
sealed class StudentsStatusForSkillPopupMgr(ErrorProvider panel, string exam, ExamSkillRow skill)
{
    string Name => skill.LessonTitle();

    public void Open() =>
        panel.Ask(
            (results, callback) =>
                ReportsController.TryGetStudentsStatusForSkill(
                    exam,
                    SignedIn.SchoolId,
                    skill.Difficulty,
                    skill.LessonKey,
                    results,
                    callback
                ),
            Show
        );

    void Show(ReplyRows results)
    {
        var pupils = results.ConvertAll(row => new SkillPupilRow(row));
        // the filter offers all classes, so that a chosen one stays, even if nobody in it has failed
        List<string> classes = [.. pupils.OrderBy(pupil => SchoolClass.OrderOf(pupil.Grade, pupil.ClassName)).Select(ClassOf).Distinct()];
        var list = new Listing<SkillPupilRow>(
            new()
            {
                Term = "Pupils",
                EmptyTerm = "SkillNobody",
                EmptyIllustration = "pupil",
                Row = pupil =>
                    new(
                        pupil.Name,
                        Side.Joined(ClassOf(pupil), BadgeInfoMgr.HasLeft(pupil.HasLeft)),
                        BadgeInfoMgr.AvatarPicture(pupil.Avatar)
                    ),
                Filters = classes.Count < 2 ? [] : [new("AllClasses", ClassOf) { Always = classes }],
                Export = _ => RepportExport.ExportToCSV(Table(pupils)),
            }
        );
        var tabs = new ToggleGroup();
        Toggle Tab(string term, bool passed)
        {
            var tab = Option(term, tabs);
            tab.Switched.Add(() =>
            {
                if (tab.On)
                    list.Show(pupils.Where(pupil => pupil.HasPassed == passed));
            });
            return tab;
        }
        var names = Beside(Tab("SkillFailed", passed: false), Tab("SkillPassed", passed: true));
        tabs.ChosenIndex = pupils.TrueForAll(pupil => pupil.HasPassed) ? 1 : 0;
        SceneObject sheet = null!;
        sheet = Popup.Show(
            Sheet(
                Name,
                () => Close(sheet),
                new SceneObject("Content")
                {
                    Components = [new FillColumn(list) { Spacing = (0, 20) }, tabs],
                    Children = [Fact("Difficulty", skill.DifficultyName), names, list],
                }
            )
        );
    }

    ReportTable Table(IEnumerable<SkillPupilRow> pupils) =>
        new ReportTable(Terms.Filled("SkillStatusFile", Name)).Group(["GradeAndClass", "PupilName", "SkillStatus"], pupils.Select(LineOf));

    static string[] LineOf(SkillPupilRow pupil) =>
        [ClassOf(pupil), ReportTable.NameOf(pupil.Name, pupil.HasLeft), Terms.Get(pupil.HasPassed ? "SkillPassed" : "SkillFailed")];

    static string ClassOf(SkillPupilRow pupil) => SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName);
}
