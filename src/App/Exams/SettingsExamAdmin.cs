using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What the school's new exams begin with, and what this computer shows its administrator.</summary>
public static class SettingsExamAdmin
{
    /// <summary>"landscape" gives the program a wide window.</summary>
    public const string OrientationKey = "AppOrientation",
        Wide = "landscape",
        Upright = "portrait";
    static AS_AccountInfo Me => SignedIn.Account;

    public static void Open(ErrorProvider panel) =>
        panel.Ask(
            (rows, callback) => ExamController.TryGetSchoolDefaults(Me, SignedIn.SchoolId, rows, callback),
            rows =>
            {
                if (rows is [var row, ..])
                    Show(panel, new ExamDefaultsRow(row).Settings);
            }
        );

    static void Show(ErrorProvider panel, ExamSettings settings)
    {
        if (settings[ExamOption.MinQusPerSkills] == 0)
            settings = settings.With(ExamOption.MinQusPerSkills, 1);
        var entries = new ExamSettingEntries(settings);
        var least = entries.Number(ExamOption.MinQusPerSkills, "ExamLeastOfSkill", 1, 100);
        var covers = entries.OnOff(ExamOption.CoverAllSkills, "ExamCoverSkills");
        covers.Switched.Add(() => least.Active = covers.On);
        least.Active = covers.On;
        var sameForAll = entries.OnOff(ExamOption.DisplaySameQus, "ExamSameForAll");
        var most = ExamSettingEntries.NumberField("most", SchoolPupil.MostShown ?? 0, 0, 9999);
        var shape = Choice("shape", Localised.Words("WindowUpright"), Localised.Words("WindowWide"));
        var wasWide = Preferences.Text(OrientationKey) == Wide;
        shape.Index = wasWide ? 1 : 0;

        SceneObject form = null!;
        form = Popup.Show(
            FormSheet.Make(
                "ExamDefaults",
                "Save",
                Save,
                [
                    FieldsBeside(
                        entries.Number(ExamOption.ExamTime, "ExamMinutes", 1, ExamSettings.MostMinutes, "ZeroTime"),
                        entries.Number(ExamOption.QusCount, "ExamQuestionCount", 1, ExamSettings.MostQuestions, "ZeroQus")
                    ),
                    .. entries.Marks(),
                    sameForAll,
                    .. entries.Questions(sameForAll),
                    covers,
                    least,
                    Field("PupilsShown", most),
                    Field("WindowShape", shape),
                ]
            )
        );

        void Save()
        {
            if (ExamSettingEntries.Problem(entries.Settings) is { } problem)
            {
                Popup.Show(Message("ExamCheck", problem, Illustration("scales", 170)));
                return;
            }
            var isWide = shape.Index == 1;
            Preferences.Set(OrientationKey, isWide ? Wide : Upright);
            if (isWide != wasWide)
                Platform.ApplyOrientation();
            SchoolPupil.MostShown = ExamSettingEntries.Read(most) is > 0 and var number ? number : null;
            panel.Send(
                callback => ExamController.TrySaveSchoolDefaults(Me, SignedIn.SchoolId, entries.Settings, callback),
                () => Close(form)
            );
        }
    }
}
