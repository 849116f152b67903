namespace Vantoq.App;

/// <summary>The units of a grade, with what the pupil has done of each.</summary>
public sealed class UnitsViewer : CurriculumScreen
{
    const string Units = "Units_Data";

    /// <summary>The grade whose units are shown.</summary>
    public static string gradechosenID = "";
    /// <summary>Where the pupil was in the list, for coming back to it.</summary>
    static (string Grade, double Place) last = ("", 1);

    protected override string PeriodKey => "BadgeInfoReseted_UnitsScene";
    public static string Country => UserRolesAndPermissions.IsPupil ? StudentGUI.Country : LoginManager.accountInfo["country"] ?? "";

    protected override void Start()
    {
        base.Start();
        back.scene = UserRolesAndPermissions.Type switch
        {
            AccountType.Family when !UserRolesAndPermissions.studentFromParentScene => "TourScene",
            AccountType.Family or AccountType.Child => "ChildGUIScene",
            AccountType.Teacher or AccountType.Supervisor => "TourScene",
            _ => "StudentGUIScene",
        };
        panel.Send(told => UnitsController.TryToGetUnits(LoginManager.accountInfo, StudentEnterGUI.studid, gradechosenID, Country, results, told, null,
            UserRolesAndPermissions.IsPupil ? FirebaseNotification.Token : FirebaseNotification.NoToken, "0"), Show, back.PerformTransition);
    }
    protected override void Hidden() => last = (gradechosenID, list.VerticalPosition);

    void Show()
    {
        var sections = ReplySections.Split(results, Units, Points, "WorkPapersPoints");
        foreach (var unit in sections[Units].ConvertAll(row => new UnitRow(row)).Where(unit => unit.State != PublishState.Hidden || testing.IsStaff)) list.Content.Add(UnitItem.Make(unit, Open));
        ShowList(last.Grade == gradechosenID, last.Place);
        ShowBadge(sections[Points]);
    }

    void Open(UnitRow unit)
    {
        (LessonGui.unitChosenid, LessonGui.unitName) = (unit.Id, unit.Name);
        Transition.LoadLevel("LessonsScene");
    }
}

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
