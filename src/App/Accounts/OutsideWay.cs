using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Opens the sign-in of Facebook or Apple in the browser, and waits until the browser brings the answer or the user cancels.</summary>
public sealed class OutsideWay : Component
{
    readonly BrowserAnswer answer = new();
    readonly Action<OutsideProof> then;

    OutsideWay(Action<OutsideProof> then) => this.then = then;

    public static void Go(OutsideKind service, Action<OutsideProof> then)
    {
        var way = new OutsideWay(then);
        if (!Outside.Open(way.answer.PageOf(service)))
        {
            way.answer.Dispose();
            return;
        }
        SceneObject panel = null!;
        panel = Popup.Show(
            PopupPanel("OutsideWay", Thing("globe", 170), Words("OutsideWayText"), SecondButton("Cancel", () => Close(panel)).AsWayOut())
                .With(popup => popup.Attach(way))
        );
    }

    /// <summary>A button for each service. Once the server has answered, those that it supports are shown.</summary>
    public static SceneObject Buttons(Action facebook, Action apple) =>
        Beside(Button(OutsideKind.Facebook, facebook), Button(OutsideKind.Apple, apple)).With(Offer);

    static SpecialButton Button(OutsideKind service, Action press) =>
        SecondButton($"SignInWith{service}", press, Colours.Text).With(button => button.Name = $"{service}");

    public static void Offer(SceneObject buttons)
    {
        foreach (var button in buttons.Children)
            button.Active = OutsideServices.Have(Enum.Parse<OutsideKind>(button.Name));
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
            Popup.Show(Message("LogIn", "OutsideWayFailed", Thing("globe", 170)));
    }

    protected override void Destroyed() => answer.Dispose();
}
