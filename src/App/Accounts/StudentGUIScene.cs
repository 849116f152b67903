/*
 * Builds the widget tree of the pupil's home screen and hands its changeable parts to the
 * StudentGUI component on the root. Create assigns the component's fields while it builds the
 * children, and StudentGUI later fills those widgets from the pupil's data and the server's
 * replies. The logo, the level row and the badges start hidden, because their content isn't known
 * yet. A tile or badge removed here leaves its field null, and StudentGUI uses these fields
 * without checking them.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>Creates the pupil's home screen. Its largest button opens the lessons.</summary>
public static class StudentGUIScene
{
    /// <summary>
    /// The header and the visible tiles are decided once, while the screen is built. In a family's
    /// view of a child, the header leads back to the family's home and has no account menu;
    /// otherwise it is the reverse. A forbidden tile is created but inactive, so its badge still
    /// exists when StudentGUI writes a count into it.
    /// </summary>
    public static SceneObject Create()
    {
        var home = new StudentGUI();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [home],
            Children =
            [
                Header(
                        "ProductName",
                        CurrentUser.IsViewingChild ? ChildSceneGui.OpenFamilyHome : null,
                        CurrentUser.IsViewingChild ? null : MyAccountPopupMgr.CreateMenuButton()
                    )
                    .Configure(header =>
                    {
                        // Kept because StudentGUI replaces the product's name with the school's
                        // name, if the pupil has one.
                        home.sceneTitle = header.Find<Text>()!;
                        // Stays hidden at first, as StudentGUI requests a logo only if the pupil
                        // has both a school name and a logo address.
                        home.iconImgs = header.Add(
                            new Picture("logo")
                            {
                                Placement = LayoutDirection.AtStart(Sizes.Margin, 120, 120),
                                AcceptsClicks = false,
                                Active = false,
                            }
                        );
                    }),
                CentredColumn(
                    -Sizes.HeaderHeight / 2,
                    home.greeting = Label("", 64, bold: true),
                    BadgeInfoMgr.Create(out home.badgeInfoMgr),
                    home.levelBox = new SceneObject("Level")
                    {
                        Size = (0, Sizes.RowHeight),
                        Active = false,
                        Children = [home.levelsNotification = CreateBadge()],
                    },
                    CreatePractiseButton(),
                    Tiles(
                        CreateScreenTile(
                            "Exams",
                            "pencil",
                            Screens.ExamsOfPupil,
                            CurrentUser.IsSchoolPupil,
                            home.Notification = CreateBadge()
                        ),
                        CreateScreenTile(
                            "Events",
                            "calendar",
                            Screens.EventsOfPupil,
                            SchoolsFeaturesSettings.AllowEvents == "1",
                            home.NotificationEvent = CreateBadge()
                        ),
                        CreateScreenTile("LeaderBoard", "trophy", Screens.Leaderboard, badge: home.LeaderBoardNotification = CreateBadge()),
                        Widgets.Tile("Reports", "chart", () => StudentDashboardReportGUI.Open(CurrentUser.Pupil.Id))
                    )
                ),
                ScreenLoadingPanel(out home.panel),
            ],
        };
    }

    static SpecialButton CreatePractiseButton() =>
        new("Practise")
        {
            Size = (0, 400),
            Colour = Colours.Blue,
            CornerRadius = 60,
            DelayNextClick = true,
            OnPress = () => Screens.OpenWithReturn(Screens.Units),
            Children =
            [
                Illustration("rocket").WithPlacement(Placement.Top(40, 220, 220)),
                TranslatedText("Practise", 72, "#FFFFFF", bold: true).WithPlacement(Placement.Bottom(26, 900, 110)),
            ],
        };

    /// <summary>A tile that opens a screen. Exams are visible only to a school's pupils, and events only if the school uses them.</summary>
    static SpecialButton CreateScreenTile(string term, string illustration, string scene, bool isAllowed = true, Picture? badge = null) =>
        Widgets.Tile(term, illustration, () => Screens.OpenWithReturn(scene), badge).Configure(tile => tile.Active = isAllowed);

    /// <summary>
    /// Starts hidden with an empty text. StudentGUI.ShowCounter writes the number into the badge's
    /// Text and activates it only for counts above 0, so a count of 0 hides it again.
    /// </summary>
    static Picture CreateBadge() => CounterBadge("").Hide();
}
