using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The first screen for new users of the demonstration school. It describes the program, and leads to its features, to the demonstration's accounts
/// and to the login.
/// </summary>
public sealed class MainSceneGui : Component
{
    /// <summary>The users of the demonstration school whose accounts visitors can try out. All have the same password.</summary>
    static readonly (string UserName, string Term, string Illustration)[] demonstrationUsers =
    [
        ("salma", "LookAsPupil", "pupil"),
        ("huda", "LookAsTeacher", "teacher"),
        ("ali", "LookAsParent", "family"),
        ("admin", "LookAsAdministrator", "school"),
    ];
    const string DemonstrationPassword = "1234";

    /// <summary>Whether the program contains a demonstration school, which everybody may try out.</summary>
    public static bool IsDemonstration { get; set; }
    public static bool IsForNewcomers => IsDemonstration && !LoginManager.HasOpenedLoginBefore;

    public static SceneObject Create()
    {
        var storeAddress = Settings.GetText("StoreAddress");
        var versionLink = new LinkOpening { linkURL = storeAddress, versionText = Label("", Sizes.SmallFontSize, Colours.Muted) };
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [new MainSceneGui()],
            Children =
            [
                new SceneObject("Top")
                {
                    // this row of buttons is at the upper edge of the screen, with a margin on both sides
                    Placement = new((0, 1), (1, 1), (.5, 1), (0, -40), (-2 * Sizes.Margin, Sizes.TouchTarget)),
                    Children =
                    [
                        LanguageSelction
                            .Create()
                            .Configure(selection => selection.Placement = LayoutDirection.AtStart(0, selection.Size.X, selection.Size.Y)),
                        IconButton("close", () => Popup.Show(QuitPopup()), Colours.Muted, Colours.FieldBackground)
                            .WithPlacement(LayoutDirection.AtEnd(0, Sizes.TouchTarget, Sizes.TouchTarget)),
                    ],
                },
                CentredColumn(
                    -30,
                    new SceneObject { Size = (0, 220), Children = [Illustration("owl").WithPlacement(Placement.Centre(0, 0, 220, 220))] },
                    TranslatedText("ProductName", 92, Colours.Blue, bold: true),
                    TranslatedText("WhatItIs", colour: Colours.Text),
                    PrimaryButton("LogIn", goToLoginScene),
                    SecondaryButton("SeeFeatures", goToFeaturesScene),
                    CreateDemonstrationCard()
                ),
                new Button("Version")
                {
                    Placement = Placement.Bottom(20, 400, Sizes.TouchTarget),
                    Colour = "",
                    FadesWhenDisabled = false,
                    OnPress = versionLink.openLink,
                    Components = [versionLink, new LinkButton { enableButton = storeAddress != "", defaultColor = Colours.Muted }],
                    Children = [versionLink.versionText],
                },
            ],
        };
    }

    static Picture CreateDemonstrationCard() =>
        Card(
                TranslatedText("LookAround", 50, bold: true),
                TranslatedText("LookAroundText", Sizes.SmallFontSize, Colours.Muted),
                Tiles([
                        .. demonstrationUsers.Select(user =>
                            Tile(user.Term, user.Illustration, () =>
                                LoginManager.SignInToDemonstration(user.UserName, DemonstrationPassword)
                            )
                        ),
                    ])
                    .Configure(tiles =>
                        tiles.GetRequired<Grid>().CellSize = ((Stage.CanvasWidth - 4 * Sizes.Margin - Sizes.Spacing) / 2, 150)
                    )
            )
            .Configure(card => card.Active = IsDemonstration);

    /// <summary>Opens the login screen at once if the last user is signed in automatically.</summary>
    protected override void OnStart()
    {
        if (LastLogin.IsAutomatic)
            goToLoginScene();
        else
            SetDB.StartServer(); // starts the server early, while the user still reads this screen; if that fails, the login screen says so
    }

    public static void goToLoginScene() => Screens.Open(Screens.SignIn);

    public static void goToFeaturesScene() => Screens.Open(Screens.Features);
}
