using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A family's home: who practises? A child with a password is asked for it.</summary>
public sealed class StudentEnterGUI : Component
{
    public static string studid
    {
        get => SignedIn.PupilId;
        set => SignedIn.PupilId = value;
    }

    public ErrorProvider panel = null!;
    public ScrollView studentsItemsParent = null!;
    public SceneObject noChildren = null!;
    public Text question = null!;
    public SpecialButton tourButton = null!;

    public static SceneObject Make()
    {
        var home = new StudentEnterGUI();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [home],
            Children =
            [
                Header("ProductName", atEnd: MyAccountPopupMgr.Button()),
                home.question = Words("WhoPractises", 64, bold: true).Placed(Place.Top(Sizes.Header + 20, 1000, 100)).Hide(),
                home.studentsItemsParent = new ScrollView(
                    "Children",
                    new Grid
                    {
                        FitHeight = true,
                        Columns = 2,
                        Cell = (495, 430),
                        Spacing = (Sizes.Gap, Sizes.Gap),
                        From = Side.FirstCell,
                        Align = Align.Centre,
                    }
                )
                {
                    At = Place.Fill(Sizes.Margin, 230, Sizes.Margin, Sizes.Header + 160),
                    Colour = "",
                    RightToLeft = Language.IsArabic,
                    ScrollBarInset = -26,
                },
                home.noChildren = Middle(
                        0,
                        new SceneObject { Size = (0, 300), Children = [Illustration("family", 280)] },
                        Label(Terms.Filled("Hello", SignedIn.Account["displayname"] ?? ""), 64, bold: true),
                        Words("NoChildren", colour: Colours.Faint),
                        MainButton("NewStudent", () => ParentAccountMgr.Enter(home.panel, StudentsGui.OpenForNew))
                    )
                    .Hide(),
                Beside(
                        SecondButton("ManageChildren", () => ParentAccountMgr.Enter(home.panel, () => Screens.Open(Screens.Children))),
                        home.tourButton = SecondButton("SeeLessons", home.TakeTour)
                    )
                    .Placed(Place.Bottom(60, 1025, Sizes.Button)),
                LoadingCanvas(out home.panel),
            ],
        };
    }

    protected override void Start()
    {
        // reset only here: after two quick presses on the child's home, another screen of the child may still open
        (SignedIn.IsAtChildsHome, SignedIn.PupilRows) = (false, []);
        tryToGetStudents();
    }

    public void tryToGetStudents() =>
        panel.Ask(
            (results, callback) =>
                StudentsController.TryToGetStudents2(
                    SignedIn.Account,
                    SignedIn.Account.Id,
                    FirebaseNotification.Token,
                    "1",
                    results,
                    callback
                ),
            onStudentsArrived,
            () => MyAccountSettings.LogOut()
        );

    void onStudentsArrived(ReplyRows results)
    {
        List<ChildRow> children = [.. results.Select(row => new ChildRow(row)).Where(child => !child.IsAccount)];
        foreach (var child in children)
            studentsItemsParent.Content.Add(StudentItem.Make(child, panel));
        noChildren.Active = children.Count == 0;
        question.Active = !noChildren.Active;
        tourButton.Active = children.TrueForAll(child => child.Class == ""); // children of a school see its lessons on their own home
        ParentAccountMgr.ChooseFirst(panel, () => AccountEmailHandler.Ask(panel));
    }

    void TakeTour()
    {
        SignedIn.PupilId = SignedIn.Account.Id;
        Screens.Open(Screens.ChooseGrade);
    }
}
