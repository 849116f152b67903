using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The screen with the units of a grade, and the pupil's progress in each.</summary>
public sealed class UnitsViewer : CurriculumScreen
{
    const string UnitsSection = "Units_Data";

    /// <summary>The grade whose units are shown.</summary>
    public static string gradechosenID
    {
        get => CurrentUser.Grade;
        set => CurrentUser.Grade = value;
    }

    /// <summary>Whether parents are looking at lessons for themselves, so that results belong to no child.</summary>
    public static bool isTour
    {
        get => CurrentUser.IsBrowsingLessons;
        set => CurrentUser.IsBrowsingLessons = value;
    }

    /// <summary>
    /// The grade whose units the pupil last saw, and the list's scroll position, which is restored if the pupil opens the same grade again.
    /// </summary>
    static readonly PerUser<(string Grade, double ScrollPosition, string NextRowName)> lastView = new(() => ("", 1, ""));

    /// <summary>The server's rows about archives with drawings for the lessons. Column 0 is the id of the lesson's unit.</summary>
    readonly ReplyRows archiveRows = [];

    protected override string PeriodSettingsKey => "BadgeInfoReseted_UnitsScene";

    protected override void OnStart()
    {
        base.OnStart();
        backTransition.scene = CurrentUser.Type switch
        {
            AccountType.Family when CurrentUser.IsViewingChild => Screens.ChildHome,
            AccountType.Family or AccountType.Teacher or AccountType.Supervisor => Screens.ChooseGrade,
            AccountType.Child => Screens.Home,
            _ => Screens.PupilHome,
        };
        loadingPanel.Send(
            callback =>
                UnitsController.TryToGetUnits(
                    CurrentUser.Account,
                    CurrentUser.PupilId,
                    CurrentUser.Grade,
                    CurrentUser.Country,
                    results,
                    callback,
                    null,
                    CurrentUser.IsPupil ? FirebaseNotification.Token : FirebaseNotification.NoToken,
                    "0"
                ),
            RequestDrawingArchives,
            backTransition.PerformTransition
        );
    }

    void RequestDrawingArchives()
    {
        if (!AssetBundlesMgr.useBundling)
        {
            Show();
            return;
        }
        loadingPanel.Send(
            callback =>
                UnitsController.TryToGetUnitsLessons(
                    CurrentUser.Account,
                    CurrentUser.Grade,
                    DeviceDateInfo.GetUserDeviceType(),
                    archiveRows,
                    "",
                    false,
                    callback
                ),
            () => LessonDownload.UpdateDownloaded(archiveRows.Select(ReadArchive), Show),
            Show
        );
    }

    static ArchiveRow ReadArchive(List<string> row) => ArchiveRow.Read(row, 1);

    protected override void OnHidden() => lastView.Value = (CurrentUser.Grade, list.VerticalPosition, nextRowName);

    protected override void Show()
    {
        var sections = ReplySections.Split(results, UnitsSection, PointsSection, "WorkPapersPoints");
        var archivesByUnit = archiveRows.ToLookup(row => row[0], ReadArchive);
        var units = sections[UnitsSection].ConvertAll(row => new UnitRow(row));
        var openUnits = units.FindAll(unit => unit.State == PublishState.Published);
        var nextUnit = FindNext(openUnits, unit => unit.LastPracticeTime, unit => !unit.HasUnfinishedLessons);
        nextRowName = "Unit" + nextUnit?.Id;
        foreach (var (index, unit) in units.Where(unit => unit.State != PublishState.Hidden || CurrentUser.IsStaff).Index())
            list.Content.Add(UnitItem.Make(unit, index, unit == nextUnit, OpenUnit, DownloadActionFor(archivesByUnit[unit.Id])));
        if (list.Content.Children.Count > 0)
            list.Content.Add(CreateRevisionRow(sections["WorkPapersPoints"])).MakeFirstChild();
        AddDownloadAllRow(archiveRows.Select(ReadArchive));
        ShowBadge(sections[PointsSection]);
        if (CurrentUser.IsSchoolPupil && badge.levelBox.Active)
            badge.gradeRank.Parent!.Active = false; // a school's pupils see their level instead of their rank in the grade
        UpdateMessageAndScroll(lastView.Value.Grade == CurrentUser.Grade, lastView.Value);
    }

    SceneObject CreateRevisionRow(ReplyRows points) =>
        ListRow(
                TextLocaliser.Translate("ReviseLessons"),
                points is [[var earnedPoints, ..], ..] && CurrentUser.CanCollectPoints ? Terms.Format("RevisionPoints", earnedPoints) : "",
                Illustration("puzzle", 100),
                onPress: () => CreateExGUI.Open(loadingPanel)
            )
            .Configure(row => row.Name = "Revision");

    void OpenUnit(UnitRow unit)
    {
        (LessonGui.unitChosenid, LessonGui.unitName) = (unit.Id, Terms.Get(unit.NameKey));
        Screens.Open(Screens.Lessons);
    }
}
