using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// The opening screen: what the program is, and the ways to look at it, to look around a demonstration, and to sign in.
/// Newcomers see it before the login; whoever has been there before comes straight to that.
/// </summary>
public sealed class MainSceneGui : Component
{
    /// <summary>The demonstration's people with their user names; each has the same password.</summary>
    static readonly (string UserName, string Term, string Illustration)[] people =
    [
        ("salma", "LookAsPupil", "pupil"),
        ("huda", "LookAsTeacher", "teacher"),
        ("ali", "LookAsParent", "family"),
        ("admin", "LookAsAdministrator", "school"),
    ];
    const string Password = "1234";

    /// <summary>The school comes with the program, and everybody may try everything.</summary>
    public static bool IsDemonstration { get; set; }
    public static bool IsForNewcomers => IsDemonstration && !LoginManager.HasBeenHere;

    public static SceneObject Make()
    {
        var store = Settings.Text("StoreAddress");
        var version = new LinkOpening { linkURL = store, versionText = Label("", Sizes.SmallText, Colours.Faint) };
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [new MainSceneGui()],
            Children =
            [
                new SceneObject("Top")
                {
                    At = new((0, 1), (1, 1), (.5, 1), (0, -40), (-2 * Sizes.Margin, Sizes.Touch)),
                    Children =
                    [
                        LanguageSelction.Make().With(selection => selection.At = Side.Start(0, selection.Size.X, selection.Size.Y)),
                        IconButton("close", () => Popup.Show(QuitPopup()), Colours.Faint, Colours.Field)
                            .Placed(Side.End(0, Sizes.Touch, Sizes.Touch)),
                    ],
                },
                Middle(
                    -30,
                    new SceneObject { Size = (0, 220), Children = [Illustration("owl").Placed(Place.Centre(0, 0, 220, 220))] },
                    Words("ProductName", 92, Colours.Blue, bold: true),
                    Words("WhatItIs", colour: Colours.Text),
                    MainButton("LogIn", goToLoginScene),
                    SecondButton("SeeFeatures", goToFeaturesScene),
                    Demonstration()
                ),
                new Button("Version")
                {
                    At = Place.Bottom(20, 400, Sizes.Touch),
                    Colour = "",
                    FadesWhenOff = false,
                    OnPress = version.openLink,
                    Components = [version, new LinkButton { enableButton = store != "", defaultColor = Colours.Faint }],
                    Children = [version.versionText],
                },
            ],
        };
    }

    static Picture Demonstration() =>
        Card(
                Words("LookAround", 50, bold: true),
                Words("LookAroundText", Sizes.SmallText, Colours.Faint),
                Tiles([.. people.Select(one => Tile(one.Term, one.Illustration, () => LoginManager.VisitAs(one.UserName, Password)))])
                    .With(tiles => tiles.Need<Grid>().Cell = ((Stage.CanvasWidth - 4 * Sizes.Margin - Sizes.Gap) / 2, 150))
            )
            .With(card => card.Active = IsDemonstration);

    /// <summary>Goes on to the login at once if that will sign somebody in by itself.</summary>
    protected override void Start()
    {
        if (LastLogin.IsRepeated)
            goToLoginScene();
        else
            SetDB.ServerStart(); // starts the demonstration's server while somebody reads; if that fails, the login says so
    }

    public static void goToLoginScene() => Screens.Open(Screens.SignIn);

    public static void goToFeaturesScene() => Screens.Open(Screens.Features);
}
