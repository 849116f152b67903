/*
 * Builds the administrator's home screen and then completes it with data from the server. Create
 * stores the widgets that change later in the component's fields, and OnStart starts the requests
 * that update them. When the school's row arrives, it replaces the school data in CurrentUser,
 * from which other screens take the school id for their requests. The lists of pupils, staff and
 * classes also ask CanEdit here whether to offer changes.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The administrator's home screen: the school's name, and tiles that open the lists of pupils, staff, classes and so on.</summary>
public sealed class AdminStudentsGUI : Component
{
    public static string schoolid => CurrentUser.SchoolId;

    /// <summary>Whether the user may change the school's data. Some kinds of administrator may only look at it.</summary>
    public static bool CanEdit => CurrentUser.Type == AccountType.Administrator;

    /// <summary>
    /// This field and the widgets below are null until Create assigns them, so the component has to
    /// be made through Create.
    /// </summary>
    public ErrorProvider panel = null!;
    public Text schoolName = null!;
    Text greetingText = null!;

    /// <summary>The school's logo. Schools without a logo have a picture of a school.</summary>
    public Picture iconImgs = null!;

    public static SceneObject Create()
    {
        // The component must exist before the tree, because the initialiser writes widgets into
        // its fields. The tile for the exam defaults reads home.panel only when it is opened, so
        // it doesn't matter that the panel is assigned after the tiles.
        var home = new AdminStudentsGUI();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [home],
            Children =
            [
                Header("ProductName", endWidget: MyAccountPopupMgr.CreateMenuButton()),
                CentredColumn(
                    0,
                    new SceneObject { Size = (0, 280), Children = [home.iconImgs = Illustration("school", 260)] },
                    home.schoolName = Label(CurrentUser.SchoolName, 64, bold: true),
                    home.greetingText = Label(Greeting, colour: Colours.Muted),
                    Tiles(
                        Tile("Classes", "school", () => Screens.Open(Screens.Classes)),
                        Tile("Pupils", "pupil", () => Screens.Open(Screens.Pupils)),
                        Tile("Teachers", "teacher", () => Screens.Open(Screens.Teachers)),
                        Tile("Supervisors", "glasses", () => Screens.Open(Screens.Supervisors)),
                        Tile("Exams", "pencil", () => Screens.Open(Screens.Exams)).Configure(tile => tile.Active = CanEdit),
                        Tile("Events", "calendar", () => Screens.Open(Screens.Events))
                            .Configure(tile => tile.Active = SchoolsFeaturesSettings.AllowEvents == "1"),
                        Tile("SchoolDashboard", "chart", () => Screens.Open(Screens.SchoolDashboard)),
                        Tile("HelpMessages", "envelope", () => Screens.Open(Screens.HelpMessages)),
                        Tile("ExamDefaults", "scales", () => SettingsExamAdmin.Open(home.panel)).Configure(tile => tile.Active = CanEdit)
                    )
                ),
                ScreenLoadingPanel(out home.panel),
            ],
        };
    }

    /// <summary>
    /// Computed at each read, so OnStart can assign it again once the names are refreshed. A
    /// missing display name becomes an empty text.
    /// </summary>
    static string Greeting => Terms.Format("Hello", CurrentUser.Account["displayname"] ?? "");

    protected override void OnStart()
    {
        tryToGetAdminSchool();
        StaffGreeting.RefreshNames(Owner, () => greetingText.Value = Greeting);
    }

    /// <summary>
    /// The column list "schoolid,name,ImgPath" has the same order in which onAdminSchoolNameArrived
    /// unpacks a row, so the two must be changed together.
    /// </summary>
    public void tryToGetAdminSchool()
    {
        var account = CurrentUser.Account;
        panel.FetchRows(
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
        // Needs at least one row with three columns or more, and uses the first row only. With an
        // empty or shorter reply, the school data in CurrentUser and on the screen stay as they
        // were.
        if (results is not [[var id, var name, var logo, ..], ..])
            return;
        (CurrentUser.SchoolId, CurrentUser.SchoolName, CurrentUser.SchoolLogo) = (id, name, logo);
        // Create filled this label with the earlier value of CurrentUser.SchoolName, so the new
        // name has to be written here as well.
        schoolName.Value = name;
        if (logo != "")
            StartTask(SchoolImageDownloader.ShowPicture(iconImgs, logo));
    }
}
