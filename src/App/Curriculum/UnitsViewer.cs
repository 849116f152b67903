using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>The units of a grade, with what the pupil has done of each.</summary>
public sealed class UnitsViewer : CurriculumScreen
{
    const string Units = "Units_Data";

    /// <summary>The grade whose units are shown.</summary>
    public static string gradechosenID = "";
    /// <summary>Parents look around; what they practise is nobody's result, so there is no badge.</summary>
    public static bool isTour;
    /// <summary>Where the pupil was in the list, for coming back to it.</summary>
    static (string Grade, double Place) last = ("", 1);

    protected override string PeriodKey => "BadgeInfoReseted_UnitsScene";
    public static string Country => UserRolesAndPermissions.IsPupil ? StudentGUI.Pupil.Country : LoginManager.accountInfo["country"] ?? "";

    protected override void Start()
    {
        base.Start();
        back.scene = UserRolesAndPermissions.Type switch
        {
            AccountType.Family when UserRolesAndPermissions.studentFromParentScene => StudentGUIScene.ChildName,
            AccountType.Family or AccountType.Teacher or AccountType.Supervisor => UnitsFilterGui.Scene,
            AccountType.Child => LoginManager.HomeScene,
            _ => StudentGUIScene.Name,
        };
        panel.Send(told => UnitsController.TryToGetUnits(LoginManager.accountInfo, StudentEnterGUI.studid, gradechosenID, Country, results, told, null,
            UserRolesAndPermissions.IsPupil ? FirebaseNotification.Token : FirebaseNotification.NoToken, "0"), Show, back.PerformTransition);
    }
    protected override void Hidden() => last = (gradechosenID, list.VerticalPosition);

    void Show()
    {
        var sections = ReplySections.Split(results, Units, Points, "WorkPapersPoints");
        foreach (var unit in sections[Units].ConvertAll(row => new UnitRow(row)).Where(unit => unit.State != PublishState.Hidden || testing.IsStaff)) list.Content.Add(UnitItem.Make(unit, Open));
        if (list.Content.Children.Count > 0) list.Content.Add(RevisionRow(sections["WorkPapersPoints"])).PutFirst();
        ShowList(last.Grade == gradechosenID, last.Place);
        ShowBadge(sections[Points]);
    }

    SceneObject RevisionRow(ReplyRows points) => ListRow(Localised.Words("Revision"), points is [[var won, ..], ..] && UserRolesAndPermissions.CollectsPoints && !isTour
        ? Terms.Filled("RevisionPoints", won) : "", Thing("puzzle", 100), press: () => CreateExGUI.Open(panel)).With(row => row.Name = "Revision");

    void Open(UnitRow unit)
    {
        (LessonGui.unitChosenid, LessonGui.unitName) = (unit.Id, Terms.Get(unit.NameKey));
        Transition.LoadLevel(LessonsScene.Name);
    }
}
