using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The pupil's home. The largest thing on it is the way to the lessons.</summary>
public static class StudentGUIScene
{
    public static SceneObject Make()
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
                        SignedIn.IsAtChildsHome ? ChildSceneGui.BackToFamily : null,
                        SignedIn.IsAtChildsHome ? null : MyAccountPopupMgr.Button()
                    )
                    .With(header =>
                    {
                        home.sceneTitle = header.Find<Text>()!;
                        home.iconImgs = header.Add(
                            new Picture("logo")
                            {
                                At = Side.Start(Sizes.Margin, 120, 120),
                                TakesClicks = false,
                                Active = false,
                            }
                        );
                    }),
                Middle(
                    -Sizes.Header / 2,
                    home.greeting = Label("", 64, bold: true),
                    BadgeInfoMgr.Make(out home.badgeInfoMgr),
                    home.levelBox = new SceneObject("Level")
                    {
                        Size = (0, Sizes.Row),
                        Active = false,
                        Children = [home.levelsNotification = Notice()],
                    },
                    Lessons(),
                    Tiles(
                        Tile("Exams", "pencil", Screens.ExamsOfPupil, SignedIn.IsSchoolPupil, home.Notification = Notice()),
                        Tile(
                            "Events",
                            "calendar",
                            Screens.EventsOfPupil,
                            SchoolsFeaturesSettings.AllowEvents == "1",
                            home.NotificationEvent = Notice()
                        ),
                        Tile("LeaderBoard", "trophy", Screens.Leaderboard, notice: home.LeaderBoardNotification = Notice()),
                        Parts.Tile("Reports", "chart", () => StudentDashboardReportGUI.Open(SignedIn.Pupil.Id))
                    )
                ),
                LoadingCanvas(out home.panel),
            ],
        };
    }

    static SpecialButton Lessons() =>
        new("Practise")
        {
            Size = (0, 400),
            Colour = Colours.Blue,
            Radius = 60,
            DelayNextClick = true,
            OnPress = () => Screens.Visit(Screens.Units),
            Children =
            [
                Illustration("rocket").Placed(Place.Top(40, 220, 220)),
                Words("Practise", 72, "#FFFFFF", bold: true).Placed(Place.Bottom(26, 900, 110)),
            ],
        };

    /// <summary>Exams and events are there only if the pupil has a school that wants them.</summary>
    static SpecialButton Tile(string term, string illustration, string scene, bool isAllowed = true, Picture? notice = null) =>
        Parts.Tile(term, illustration, () => Screens.Visit(scene), notice).With(tile => tile.Active = isAllowed);

    static Picture Notice() => Badge("").Hide();
}
