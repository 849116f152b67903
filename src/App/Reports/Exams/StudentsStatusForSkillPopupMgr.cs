/*
 * Shows in a full-screen popup which pupils have passed a lesson at one difficulty, and exports
 * them. Open fetches the rows and passes them to Show, which builds one list, two tabs that fill
 * it, and the popup around them. The tabs share the list and a ToggleGroup, so a change of tab
 * only swaps the items.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup that lists the pupils who have passed a lesson of an exam at one difficulty, and those who haven't.</summary>
sealed class StudentsStatusForSkillPopupMgr(ErrorProvider loadingPanel, ExamRow exam, ExamSkillRow skill)
{
    string LessonTitle => skill.GetLessonTitle();

    /// <summary>
    /// The request names the lesson and the difficulty, not the skill's id, so the answer is about
    /// the lesson even though the popup is opened from a skill's tile.
    /// </summary>
    public void Open() =>
        loadingPanel.FetchRows(
            (results, callback) =>
                ReportsController.TryGetStudentsStatusForSkill(
                    exam.Id,
                    CurrentUser.SchoolId,
                    skill.DifficultyId,
                    skill.LessonNameKey,
                    results,
                    callback
                ),
            Show
        );

    void Show(ReplyRows results)
    {
        var pupils = results.ConvertAll(row => new LessonPassRow(row));
        // the filter offers the classes of both tabs, so that the chosen class stays when the user changes the tab
        List<string> classes = [.. pupils.OrderBy(pupil => SchoolClass.SortKeyOf(pupil.Grade, pupil.ClassName)).Select(ClassOf).Distinct()];
        // With fewer than two classes the filter is left out, as there would be nothing to choose
        // between. The export takes pupils, not the items shown, so it holds both tabs whatever is
        // filtered.
        var list = new SearchableList<LessonPassRow>(
            new()
            {
                Term = "Pupils",
                EmptyListTerm = "SkillNobody",
                EmptyListIllustration = "pupil",
                ContentOf = pupil =>
                    new(
                        pupil.PupilName,
                        LayoutDirection.JoinTexts(ClassOf(pupil), BadgeInfoMgr.LeftSchoolNote(pupil.HasLeft)),
                        BadgeInfoMgr.AvatarIllustration(pupil.Avatar)
                    ),
                Filters = classes.Count < 2 ? [] : [new("AllClasses", ClassOf) { FixedOptions = classes }],
                OnExport = _ => RepportExport.ExportToCSV(CreateTable(pupils)),
            }
        );
        var tabs = new ToggleGroup();
        Toggle CreateTab(string term, bool passed)
        {
            var tab = OptionButton(term, tabs);
            tab.Toggled.Add(() =>
            {
                // Only the tab that is on fills the list, so one that is being switched off can't
                // overwrite it.
                if (tab.IsOn)
                    list.ShowItems(pupils.Where(pupil => pupil.HasPassed == passed));
            });
            return tab;
        }
        var tabButtons = SideBySide(CreateTab("SkillFailed", passed: false), CreateTab("SkillPassed", passed: true));
        // The handlers have to be attached before this selection, because they fill the list.
        // Pupils who failed come first: with 5 of 6 passed the index is 0. If all passed, or there
        // are no pupils, TrueForAll is true and the index is 1.
        tabs.SelectedIndex = pupils.TrueForAll(pupil => pupil.HasPassed) ? 1 : 0;
        // Declared before it is assigned, because the close action captures the variable and needs
        // its value only when pressed, after Popup.Show has returned.
        SceneObject popup = null!;
        popup = Popup.Show(
            FullScreenPopup(
                LessonTitle,
                () => Close(popup),
                new SceneObject("Content")
                {
                    Components = [new FillColumn(list) { Spacing = (0, 20) }, tabs],
                    Children = [LabelledValue("Difficulty", skill.DifficultyName), tabButtons, list],
                }
            )
        );
    }

    ReportTable CreateTable(IEnumerable<LessonPassRow> pupils) =>
        new ReportTable($"{Terms.Format("SkillStatusFile", LessonTitle)} - {exam.Name}")
            .AddFigures(("Difficulty", skill.DifficultyName))
            .AddGroup(["GradeAndClass", "PupilName", "SkillStatus"], pupils.Select(TableRowOf));

    static string[] TableRowOf(LessonPassRow pupil) =>
        [
            ClassOf(pupil),
            ReportTable.FormatPupilName(pupil.PupilName, pupil.HasLeft),
            Terms.Get(pupil.HasPassed ? "SkillPassed" : "SkillFailed"),
        ];

    static string ClassOf(LessonPassRow pupil) => SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName);
}
