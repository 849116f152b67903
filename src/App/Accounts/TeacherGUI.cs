using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The home of teachers and supervisors. Some ways are there only if the school has switched them on.</summary>
public sealed class TeacherGUI : Component
{
    public static string schoolid
    {
        get => SignedIn.SchoolId;
        set => SignedIn.SchoolId = value;
    }
    public static string SchoolName
    {
        get => SignedIn.SchoolName;
        set => SignedIn.SchoolName = value;
    }
    public static string ImgPath
    {
        get => SignedIn.SchoolLogo;
        set => SignedIn.SchoolLogo = value;
    }

    /// <summary>A man and a woman, in the order of the avatar numbers.</summary>
    public static readonly string[] Avatars = ["man", "woman"];

    public static string AvatarPicture(int number) => Avatars[number == 0 ? 0 : 1];

    public Picture iconImgs = null!;
    Text title = null!,
        greeting = null!;

    public static SceneObject Make()
    {
        var home = new TeacherGUI();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [home],
            Children =
            [
                Header("ProductName", atEnd: MyAccountPopupMgr.Button()).With(header => home.title = header.Find<Text>()!),
                Middle(
                    0,
                    new SceneObject { Size = (0, 280), Children = [home.iconImgs = Illustration("school", 260)] },
                    home.greeting = Label("", 64, bold: true),
                    Tiles(
                        Way("Lessons", "open-book", Screens.ChooseGrade),
                        Way("MyPupils", "pupil", Screens.PupilsOfTeacher),
                        Way("Exams", "pencil", Screens.Exams),
                        Way("SchoolLessons", "key", Screens.SchoolLessons, MayCloseLessons),
                        Way("Events", "calendar", Screens.Events, SchoolsFeaturesSettings.AllowEvents == "1"),
                        Way("LeaderBoard", "trophy", Screens.Leaderboard),
                        Way("SchoolDashboard", "chart", Screens.SchoolDashboard)
                    )
                ),
            ],
        };
    }

    static string Greeting =>
        Terms.Filled("Hello" + StaffNames.KindOf(SignedIn.Type, SignedIn.Account["avatar"]), SignedIn.Account["displayname"] ?? "");
    static bool MayCloseLessons =>
        SignedIn.Type == AccountType.Supervisor
            ? SchoolsFeaturesSettings.AllowActivatingLessons_Supervisor == "1"
            : SchoolsFeaturesSettings.AllowActivatingLessons_Teacher == "1";

    static SpecialButton Way(string term, string illustration, string scene, bool isAllowed = true) =>
        Tile(term, illustration, () => Screens.Visit(scene)).With(tile => tile.Active = isAllowed);

    void ShowNames()
    {
        Localised.Replace(title, SignedIn.SchoolName);
        greeting.Value = Greeting;
    }

    protected override void Start()
    {
        ShowNames();
        StaffNames.AskAnew(Object, ShowNames);
        if (SignedIn.SchoolLogo != "")
            Run(SchoolImageDownloader.Show(iconImgs, SignedIn.SchoolLogo));
        sendNotificationToken();
    }

    /// <summary>Tells the server this computer's token, without waiting for a reply.</summary>
    static void sendNotificationToken() =>
        ObjectDictionaryMethods.TryToAddUserNotificationToken(SignedIn.Account, SignedIn.Account.Id, "1", FirebaseNotification.Token, _ =>
        { });
}
