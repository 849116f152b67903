using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The home screen of a family, on which a child is chosen. Children with a password have to enter it.</summary>
public sealed class StudentEnterGUI : Component
{
    /// <summary>The id of the current pupil.</summary>
    public static string studid
    {
        get => CurrentUser.PupilId;
        set => CurrentUser.PupilId = value;
    }

    public ErrorProvider panel = null!;
    public ScrollView studentsItemsParent = null!;

    /// <summary>The hint that is shown in place of the children while the family has none.</summary>
    public SceneObject noChildren = null!;

    /// <summary>The heading above the children: "Who is practising now?"</summary>
    public Text question = null!;

    /// <summary>The button that lets a family browse the lessons.</summary>
    public SpecialButton tourButton = null!;

    public static SceneObject Create()
    {
        var home = new StudentEnterGUI();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [home],
            Children =
            [
                Header("ProductName", endWidget: MyAccountPopupMgr.CreateMenuButton()),
                home.question = TranslatedText("WhoPractises", 64, bold: true)
                    .WithPlacement(Placement.Top(Sizes.HeaderHeight + 20, 1000, 100))
                    .Hide(),
                home.studentsItemsParent = new ScrollView(
                    "Children",
                    new Grid
                    {
                        FitsHeightToChildren = true,
                        Columns = 2,
                        CellSize = (495, 430),
                        Spacing = (Sizes.Spacing, Sizes.Spacing),
                        FirstCorner = LayoutDirection.FirstCellCorner,
                        Align = Align.Centre,
                    }
                )
                {
                    Placement = Placement.Fill(Sizes.Margin, 230, Sizes.Margin, Sizes.HeaderHeight + 160),
                    Colour = "",
                    IsRightToLeft = Language.IsArabic,
                    ScrollBarInset = -26,
                },
                home.noChildren = CentredColumn(
                        0,
                        new SceneObject { Size = (0, 300), Children = [Illustration("family", 280)] },
                        Label(Terms.Format("Hello", CurrentUser.Account["displayname"] ?? ""), 64, bold: true),
                        TranslatedText("NoChildren", colour: Colours.Muted),
                        PrimaryButton("NewStudent", () => ParentAccountMgr.OpenParentsArea(home.panel, StudentsGui.OpenWithNewChildForm))
                    )
                    .Hide(),
                SideBySide(
                        SecondaryButton("ManageChildren", () =>
                            ParentAccountMgr.OpenParentsArea(home.panel, () => Screens.Open(Screens.Children))
                        ),
                        home.tourButton = SecondaryButton("SeeLessons", home.BrowseLessons)
                    )
                    .WithPlacement(Placement.Bottom(60, 1025, Sizes.ButtonHeight)),
                ScreenLoadingPanel(out home.panel),
            ],
        };
    }

    protected override void OnStart()
    {
        // forgets the selected child here, and not when the child's home screen closes: a quick double press there can open another of the child's
        // screens
        (CurrentUser.IsViewingChild, CurrentUser.PupilReply) = (false, []);
        tryToGetStudents();
    }

    public void tryToGetStudents() =>
        panel.FetchRows(
            (results, callback) =>
                StudentsController.TryToGetStudents2(
                    CurrentUser.Account,
                    CurrentUser.Account.Id,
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
        List<ChildRow> children = [.. results.Select(row => new ChildRow(row)).Where(child => !child.IsFamilyAccount)];
        foreach (var child in children)
            studentsItemsParent.Content.Add(StudentItem.Create(child, panel));
        noChildren.Active = children.Count == 0;
        question.Active = !noChildren.Active;
        // families can browse lessons here unless a child is in a class: such children see their lessons on their own home screen
        tourButton.Active = children.TrueForAll(child => child.ClassId == "");
        ParentAccountMgr.RequireParentsPassword(panel, () => AccountEmailHandler.RequestEmailOrConfirmation(panel));
    }

    void BrowseLessons()
    {
        CurrentUser.PupilId = CurrentUser.Account.Id;
        Screens.Open(Screens.ChooseGrade);
    }
}
