/*
 * Builds the home screen of a school's staff and keeps its names and logo current. Create makes
 * the widget tree and stores the texts and the picture in the component, whose OnStart then fills
 * them. Names are shown at once from CurrentUser, and again through the same ShowNames when
 * StaffGreeting has loaded newer ones. The static properties for the school hold nothing
 * themselves but read and write CurrentUser, so a change through either is seen by both.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The home screen of teachers and supervisors. Some of its tiles are visible only if the school has enabled them.</summary>
public sealed class TeacherGUI : Component
{
    public static string schoolid
    {
        get => CurrentUser.SchoolId;
        set => CurrentUser.SchoolId = value;
    }
    public static string SchoolName
    {
        get => CurrentUser.SchoolName;
        set => CurrentUser.SchoolName = value;
    }

    /// <summary>The address of the school's logo.</summary>
    public static string ImgPath
    {
        get => CurrentUser.SchoolLogo;
        set => CurrentUser.SchoolLogo = value;
    }

    /// <summary>The illustrations for the avatars 0 and 1.</summary>
    public static readonly string[] Avatars = ["man", "woman"];

    /// <summary>
    /// Every number except 0 gives the second illustration, so 3 or -1 gives "woman" and the index
    /// can't leave the array. StaffGreeting.TermSuffixOf divides avatars in the same way; change
    /// both together.
    /// </summary>
    public static string AvatarIllustration(int number) => Avatars[number == 0 ? 0 : 1];

    public Picture iconImgs = null!;
    /// <summary>
    /// Assigned in Create and used in ShowNames, so the component works only on a screen built by
    /// Create.
    /// </summary>
    Text schoolTitle = null!,
        greetingText = null!;

    public static SceneObject Create()
    {
        var home = new TeacherGUI();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [home],
            Children =
            [
                Header("ProductName", endWidget: MyAccountPopupMgr.CreateMenuButton())
                    .Configure(header => home.schoolTitle = header.Find<Text>()!),
                CentredColumn(
                    0,
                    new SceneObject { Size = (0, 280), Children = [home.iconImgs = Illustration("school", 260)] },
                    home.greetingText = Label("", 64, bold: true),
                    Tiles(
                        CreateScreenTile("Lessons", "open-book", Screens.ChooseGrade),
                        CreateScreenTile("MyPupils", "pupil", Screens.PupilsOfTeacher),
                        CreateScreenTile("Exams", "pencil", Screens.Exams),
                        CreateScreenTile("SchoolLessons", "key", Screens.SchoolLessons, CanCloseLessons),
                        CreateScreenTile("Events", "calendar", Screens.Events, SchoolsFeaturesSettings.AllowEvents == "1"),
                        CreateScreenTile("LeaderBoard", "trophy", Screens.Leaderboard),
                        CreateScreenTile("SchoolDashboard", "chart", Screens.SchoolDashboard)
                    )
                ),
            ],
        };
    }

    /// <summary>
    /// Built anew on each read, so it picks up a display name that has been reloaded. A supervisor
    /// with avatar "1" gets the text "HelloSupervisorShe"; a missing avatar also ends in "She", and
    /// a missing name becomes empty.
    /// </summary>
    static string Greeting =>
        Terms.Format(
            "Hello" + StaffGreeting.TermSuffixOf(CurrentUser.Type, CurrentUser.Account["avatar"]),
            CurrentUser.Account["displayname"] ?? ""
        );
    /// <summary>
    /// Supervisors have a setting of their own; every other account type follows the teachers'
    /// setting. Only the exact text "1" allows it.
    /// </summary>
    static bool CanCloseLessons =>
        CurrentUser.Type == AccountType.Supervisor
            ? SchoolsFeaturesSettings.AllowActivatingLessons_Supervisor == "1"
            : SchoolsFeaturesSettings.AllowActivatingLessons_Teacher == "1";

    static SpecialButton CreateScreenTile(string term, string illustration, string scene, bool isAllowed = true) =>
        Tile(term, illustration, () => Screens.OpenWithReturn(scene)).Configure(tile => tile.Active = isAllowed);

    /// <summary>
    /// Can run twice on one screen, so it must only overwrite what is shown and never add to it.
    /// </summary>
    void ShowNames()
    {
        TextLocaliser.ReplaceWithLiteral(schoolTitle, CurrentUser.SchoolName);
        greetingText.Value = Greeting;
    }

    protected override void OnStart()
    {
        ShowNames();
        // ShowNames runs again only if the reply is no error and has a row, this screen still
        // exists and the same account is signed in. Otherwise the names shown above stay.
        StaffGreeting.RefreshNames(Owner, ShowNames);
        // Without an address, the school illustration from Create stays in place.
        if (CurrentUser.SchoolLogo != "")
            StartTask(SchoolImageDownloader.ShowPicture(iconImgs, CurrentUser.SchoolLogo));
        sendNotificationToken();
    }

    /// <summary>Sends the token for notifications to the server, without waiting for the reply.</summary>
    static void sendNotificationToken() =>
        ObjectDictionaryMethods.TryToAddUserNotificationToken(
            CurrentUser.Account,
            CurrentUser.Account.Id,
            "1",
            FirebaseNotification.Token,
            _ => { }
        );
}
