using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>The units of a grade, with what the pupil has done of each.</summary>
public sealed class UnitsViewer : Component
{
    const string Units = "Units_Data", Points = "User_LeaderBoard_Data";

    /// <summary>The grade whose units are shown.</summary>
    public static string gradechosenID = "";
    /// <summary>Where the pupil was in the list, for coming back to it.</summary>
    static (string Grade, double Place) last = ("", 1);

    public ErrorProvider panel = null!;
    public SceneTransition back = null!;
    public ScrollView list = null!;
    public BadgeInfoMgr badge = null!;
    public Text message = null!;

    readonly ReplyRows results = [];

    static bool IsPupil => UserRolesAndPermissions.accType is "1" or "2" or "3";
    public static string Country => UserRolesAndPermissions.accType is "2" or "3" ? StudentGUI.studentInfo.FirstOrDefault([]).ElementAtOrDefault(12) ?? "" : LoginManager.accountInfo["country"] ?? "";

    protected override void Start()
    {
        back.scene = UserRolesAndPermissions.accType switch
        {
            "1" when !UserRolesAndPermissions.studentFromParentScene => "TourScene",
            "1" or "2" => "ChildGUIScene",
            "4" or "5" => "TourScene",
            _ => "StudentGUIScene",
        };
        badge.Object.Active = IsPupil;
        panel.Send(told => UnitsController.TryToGetUnits(LoginManager.accountInfo, StudentEnterGUI.studid, gradechosenID, Country, results, told, null,
            UserRolesAndPermissions.accType is "2" or "3" ? FirebaseNotification.Token : "-1", "0"), Show, back.PerformTransition);
    }
    protected override void Hidden() => last = (gradechosenID, list.VerticalPosition);

    void Show()
    {
        var sections = ReplySections.Split(results, Units, Points, "WorkPapersPoints");
        foreach (var unit in sections[Units].ConvertAll(row => new UnitRow(row)).Where(unit => unit.State != PublishState.Hidden || testing.IsStaff)) list.Content.Add(UnitItem.Make(unit, Open));
        message.Active = list.Content.Children.Count == 0;
        if (last.Grade == gradechosenID) list.VerticalPosition = last.Place;
        if (IsPupil && sections[Points] is [var points, ..]) ShowBadge(new(points));
    }
    void ShowBadge(PointsRow points)
    {
        PupilBadge.Fill(badge);
        badge.Show(points);
        badge.checkForAnimations();
        BadgeInfoMgr.ForgetWhenPeriodIsNew(points.Period, "BadgeInfoReseted_UnitsScene");
    }

    void Open(UnitRow unit)
    {
        (LessonGui.unitChosenid, LessonGui.unitName) = (unit.Id, unit.Name);
        Transition.LoadLevel("LessonsScene");
    }
}

/// <summary>What the login told of the pupil, on any badge.</summary>
public static class PupilBadge
{
    public static void Fill(BadgeInfoMgr badge)
    {
        var info = StudentGUI.studentInfo.FirstOrDefault([]);
        string At(int column) => info.ElementAtOrDefault(column) ?? "";
        badge.studentID = At(0);
        badge.setAvatar(PointsRow.Number(At(5)));
        badge.setStudentName(At(2));
        badge.setGradeAndClass(At(9) == "" ? BadgeInfoMgr.GradeName(At(4)) : $"{BadgeInfoMgr.GradeName(At(4))} – {At(9)}");
    }
}

public enum PublishState { Hidden = -1, ComingSoon = 0, Published = 1 }

/// <summary>0 id, 1 name, 2 icon, 3 description, 4 number, 5 lessons, 6 done, 7 average, 8 state.</summary>
public sealed class UnitRow(List<string> row)
{
    string At(int column) => row.ElementAtOrDefault(column) ?? "";
    public string Id => At(0);
    public string Name => Terms.Get(At(1));
    public string Description => Terms.Get(At(3));
    public int Icon => PointsRow.Number(At(2));
    public int Number => PointsRow.Number(At(4));
    public int Lessons => PointsRow.Number(At(5));
    public int Done => PointsRow.Number(At(6));
    public int? Average => NumberText.TryRead(At(7), out var average) ? (int)average : null;
    public PublishState State => StateOf(At(8));
    /// <summary>There is nothing to open yet.</summary>
    public bool IsComing => Lessons == 0 || State == PublishState.ComingSoon;

    public static PublishState StateOf(string text) => text switch { "-1" => PublishState.Hidden, "0" => PublishState.ComingSoon, _ => PublishState.Published };
}
