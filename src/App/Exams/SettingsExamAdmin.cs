/*
 * Fetches the school's exam defaults, shows them in a full-screen form and sends the changed
 * values back. Open asks for the rows and passes the first one to Show, which builds the fields
 * and holds the local function Save. The exam fields share one ExamSettingEntries object, whose
 * Settings are checked and then sent. The pupil limit and the window's shape bypass it: Save
 * stores them itself and doesn't send them with the exam settings.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The administrator's form for the default settings of the school's exams. It also has two settings of this computer: the window's shape, and the
/// largest number of pupils that lists show.
/// </summary>
public static class SettingsExamAdmin
{
    /// <summary>The settings key for the shape of the program's window, and its two values.</summary>
    public const string OrientationKey = "AppOrientation",
        Landscape = "landscape",
        Portrait = "portrait";
    static AS_AccountInfo Account => CurrentUser.Account;

    public static void Open(ErrorProvider loadingPanel) =>
        loadingPanel.FetchRows(
            (rows, callback) => ExamController.TryGetSchoolDefaults(Account, CurrentUser.SchoolId, rows, callback),
            rows =>
            {
                // A reply without rows opens no form; if there are several, only the first counts.
                if (rows is [var row, ..])
                    Show(loadingPanel, new ExamDefaultsRow(row).Settings);
            }
        );

    static void Show(ErrorProvider loadingPanel, ExamSettings settings)
    {
        // The field below accepts 1 to 100, so a stored 0 is raised to 1 before the entries are
        // created.
        if (settings[ExamOption.MinQusPerSkills] == 0)
            settings = settings.With(ExamOption.MinQusPerSkills, 1);
        var entries = new ExamSettingEntries(settings);
        // Created before its toggle because the toggle's handler uses it; the list in the form
        // decides where it appears.
        var minimumPerSkillEntry = entries.AddNumberField(ExamOption.MinQusPerSkills, "ExamLeastOfSkill", 1, 100);
        var coverAllSkillsToggle = entries.AddToggle(ExamOption.CoverAllSkills, "ExamCoverSkills");
        coverAllSkillsToggle.Toggled.Add(() => minimumPerSkillEntry.Active = coverAllSkillsToggle.IsOn);
        // The handler covers later changes, and this line sets the state for the loaded value.
        minimumPerSkillEntry.Active = coverAllSkillsToggle.IsOn;
        var sameQuestionsToggle = entries.AddToggle(ExamOption.DisplaySameQus, "ExamSameForAll");
        // A limit of null appears as 0, and Save turns 0 back into null.
        var pupilLimitField = ExamSettingEntries.CreateNumberField("most", SchoolPupil.MaxShownCount ?? 0, 0, 9999);
        var orientationDropdown = DropdownField("shape", TextLocaliser.Translate("WindowUpright"), TextLocaliser.Translate("WindowWide"));
        var wasWide = Preferences.GetText(OrientationKey) == Landscape;
        // Index 0 is upright and 1 is wide, in the order of the dropdown's texts, and Save relies
        // on the same order. A preference other than "landscape" selects upright.
        orientationDropdown.SelectedIndex = wasWide ? 1 : 0;

        // Declared before the form is built because Save, which is passed to it, closes it through
        // this variable.
        SceneObject form = null!;
        form = Popup.Show(
            FullScreenForm.Create(
                "ExamDefaults",
                "Save",
                Save,
                [
                    FieldsSideBySide(
                        entries.AddNumberField(ExamOption.ExamTime, "ExamMinutes", 1, ExamSettings.MaxMinutes, "ZeroTime"),
                        entries.AddNumberField(ExamOption.QusCount, "ExamQuestionCount", 1, ExamSettings.MaxQuestions, "ZeroQus")
                    ),
                    .. entries.CreateMarkEntries(),
                    sameQuestionsToggle,
                    .. entries.CreateQuestionEntries(sameQuestionsToggle),
                    coverAllSkillsToggle,
                    minimumPerSkillEntry,
                    FormField("PupilsShown", pupilLimitField),
                    FormField("WindowShape", orientationDropdown),
                ]
            )
        );

        void Save()
        {
            // A problem ends the save before anything is stored or sent, and the form stays open
            // with its entries.
            if (ExamSettingEntries.FindProblemTerm(entries.Settings) is { } problem)
            {
                Popup.Show(MessagePopup("ExamCheck", problem, Illustration("scales", 170)));
                return;
            }
            var isWide = orientationDropdown.SelectedIndex == 1;
            Preferences.Set(OrientationKey, isWide ? Landscape : Portrait);
            if (isWide != wasWide)
                Platform.ApplyOrientation();
            // For example, 250 is kept as 250, while 0 becomes null.
            SchoolPupil.MaxShownCount = ExamSettingEntries.ReadNumber(pupilLimitField) is > 0 and var number ? number : null;
            loadingPanel.Send(
                callback => ExamController.TrySaveSchoolDefaults(Account, CurrentUser.SchoolId, entries.Settings, callback),
                () => Close(form)
            );
        }
    }
}
