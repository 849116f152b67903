using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The administrator's home: the school's name, and the ways to its people and classes.</summary>
public sealed class AdminStudentsGUI : Component
{
    public static string schoolid => SignedIn.SchoolId;

    /// <summary>Some administrators may look at everything, but change nothing.</summary>
    public static bool MayChange => SignedIn.Type == AccountType.Administrator;

    public ErrorProvider panel = null!;
    public Text schoolName = null!;
    Text greeting = null!;
    public Picture iconImgs = null!;

    public static SceneObject Make()
    {
        var home = new AdminStudentsGUI();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [home],
            Children =
            [
                Header("ProductName", atEnd: MyAccountPopupMgr.Button()),
                Middle(
                    0,
                    new SceneObject { Size = (0, 280), Children = [home.iconImgs = Illustration("school", 260)] },
                    home.schoolName = Label(SignedIn.SchoolName, 64, bold: true),
                    home.greeting = Label(Greeting, colour: Colours.Faint),
                    Tiles(
                        Tile("Classes", "school", () => Screens.Open(Screens.Classes)),
                        Tile("Pupils", "pupil", () => Screens.Open(Screens.Pupils)),
                        Tile("Teachers", "teacher", () => Screens.Open(Screens.Teachers)),
                        Tile("Supervisors", "glasses", () => Screens.Open(Screens.Supervisors)),
                        Tile("Exams", "pencil", () => Screens.Open(Screens.Exams)).With(tile => tile.Active = MayChange),
                        Tile("Events", "calendar", () => Screens.Open(Screens.Events))
                            .With(tile => tile.Active = SchoolsFeaturesSettings.AllowEvents == "1"),
                        Tile("SchoolDashboard", "chart", () => Screens.Open(Screens.SchoolDashboard)),
                        Tile("HelpMessages", "envelope", () => Screens.Open(Screens.HelpMessages)),
                        Tile("ExamDefaults", "scales", () => SettingsExamAdmin.Open(home.panel)).With(tile => tile.Active = MayChange)
                    )
                ),
                LoadingCanvas(out home.panel),
            ],
        };
    }

    static string Greeting => Terms.Filled("Hello", SignedIn.Account["displayname"] ?? "");

    protected override void Start()
    {
        tryToGetAdminSchool();
        StaffNames.AskAnew(Object, () => greeting.Value = Greeting);
    }

    public void tryToGetAdminSchool()
    {
        var account = SignedIn.Account;
        panel.Ask(
            (results, callback) =>
                StudentsController.TryToGetAdminSchool(
                    account,
                    "usersroles",
                    "schoolid,name,ImgPath",
                    Conditions.SchoolOfAdministrator(account["id"] ?? ""),
                    results,
                    callback
                ),
            onAdminSchoolNameArrived,
            () => MyAccountSettings.LogOut()
        );
    }

    void onAdminSchoolNameArrived(ReplyRows results)
    {
        if (results is not [[var id, var name, var logo, ..], ..])
            return;
        (SignedIn.SchoolId, SignedIn.SchoolName, SignedIn.SchoolLogo) = (id, name, logo);
        schoolName.Value = name;
        if (logo != "")
            Run(SchoolImageDownloader.Show(iconImgs, logo));
    }
}
