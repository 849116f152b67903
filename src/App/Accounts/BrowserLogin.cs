using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Opens the sign-in of Facebook or Apple in the browser, and waits until the browser brings the answer or the user cancels.</summary>
public sealed class BrowserLogin : Component
{
    readonly BrowserAnswer answer = new();
    readonly Action<LoginProof> then;

    BrowserLogin(Action<LoginProof> then) => this.then = then;

    public static void Go(LoginProvider service, Action<LoginProof> then)
    {
        var login = new BrowserLogin(then);
        if (!Platform.Open(login.answer.PageOf(service)))
        {
            login.answer.Dispose();
            return;
        }
        SceneObject panel = null!;
        panel = Popup.Show(
            PopupPanel(
                    "OutsideWay",
                    Illustration("globe", 170),
                    Words("OutsideWayText"),
                    SecondButton("Cancel", () => Close(panel)).AsCancel()
                )
                .With(popup => popup.Attach(login))
        );
    }

    /// <summary>A button for each service. Once the server has answered, those that it supports are shown.</summary>
    public static SceneObject Buttons(Action facebook, Action apple) =>
        Beside(Button(LoginProvider.Facebook, facebook), Button(LoginProvider.Apple, apple)).With(Offer);

    static SpecialButton Button(LoginProvider service, Action press) =>
        SecondButton($"SignInWith{service}", press, Colours.Text).With(button => button.Name = $"{service}");

    public static void Offer(SceneObject buttons)
    {
        foreach (var button in buttons.Children)
            button.Active = LoginProviders.Have(Enum.Parse<LoginProvider>(button.Name));
        buttons.Active = buttons.Children.Any(button => button.Active);
    }

    protected override void Start() => Run(Wait());

    IEnumerable<Wait> Wait()
    {
        yield return Runtime.Wait.For(answer.Proof);
        if (!Object.Need<Popup>().IsOpen)
            yield break; // the user has cancelled
        Close(Object);
        if (answer.Proof.Result is { } proof)
            then(proof);
        else
            Popup.Show(Message("LogIn", "OutsideWayFailed", Illustration("globe", 170)));
    }

    protected override void Destroyed() => answer.Dispose();
}
