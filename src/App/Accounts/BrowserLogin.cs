using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// Signs in through Facebook or Apple. The provider's page opens in the browser, and a popup waits until the user has signed in on that page,
/// cancels, or has taken too long.
/// </summary>
public sealed class BrowserLogin : Component
{
    readonly BrowserSignIn signIn = new();
    readonly Action<LoginProof> onProof;

    BrowserLogin(Action<LoginProof> onProof) => this.onProof = onProof;

    public static void Start(LoginProvider provider, Action<LoginProof> onProof)
    {
        var login = new BrowserLogin(onProof);
        if (!Platform.OpenWebPage(login.signIn.SignInAddressOf(provider)))
        {
            login.signIn.Dispose();
            return;
        }
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                    "OutsideWay",
                    Illustration("globe", 170),
                    TranslatedText("OutsideWayText"),
                    SecondaryButton("Cancel", () => Close(popup)).AsCancel()
                )
                .Configure(popup => popup.Attach(login))
        );
    }

    /// <summary>Creates a button for each provider. Only providers that the server supports are visible.</summary>
    public static SceneObject CreateButtons(Action onFacebook, Action onApple) =>
        SideBySide(CreateButton(LoginProvider.Facebook, onFacebook), CreateButton(LoginProvider.Apple, onApple))
            .Configure(ShowSupportedButtons);

    static SpecialButton CreateButton(LoginProvider provider, Action onPress) =>
        SecondaryButton($"SignInWith{provider}", onPress, Colours.Text).Configure(button => button.Name = $"{provider}");

    public static void ShowSupportedButtons(SceneObject buttons)
    {
        foreach (var button in buttons.Children)
            button.Active = LoginProviders.IsAvailable(Enum.Parse<LoginProvider>(button.Name));
        buttons.Active = buttons.Children.Any(button => button.Active);
    }

    protected override void OnStart() => StartTask(WaitForProof());

    IEnumerable<Wait> WaitForProof()
    {
        yield return Runtime.Wait.For(signIn.ProofTask);
        if (!Owner.GetRequired<Popup>().IsOpen)
            yield break; // the user has closed the popup, and so cancelled signing in
        Close(Owner);
        if (signIn.ProofTask.Result is { } proof)
            onProof(proof);
        else
            Popup.Show(MessagePopup("LogIn", "OutsideWayFailed", Illustration("globe", 170)));
    }

    protected override void OnDestroyed() => signIn.Dispose();
}
