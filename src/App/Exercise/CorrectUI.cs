namespace Vantoq.App;

/// <summary>
/// Says for a moment how an answer was, over the buttons at the bottom. It comes up from the edge: in a fade its words would mix with those of the buttons.
/// </summary>
public sealed class CorrectUI : Component
{
    public const double Height = 196;
    const double Letters = 60;
    static readonly Vec below = (0, -Height);

    Picture sign = null!;
    Text message = null!;

    public static CorrectUI Make(out Picture panel)
    {
        var feedback = new CorrectUI();
        panel = new Picture("Feedback")
        {
            At = new((0, 0), (1, 0), (.5, 0), (0, 0), (0, Height)), FillsWindow = true, Active = false, Components = [feedback], Children = [
                feedback.sign = new Picture { At = Side.Start(Sizes.Margin + 20, 104, 104), Radius = 52, TakesClicks = false },
                feedback.message = Parts.Label("", Letters, bold: true, align: Side.AtStart)
                    .Placed(Side.Fill(Sizes.Margin + 160, 20, Sizes.Margin, 20)).With(text => text.LargestSize = Letters)],
        };
        return feedback;
    }

    public void FadeIn(bool isRight, string text, double seconds = .2) => Show(isRight ? Verdict.Right : Verdict.Wrong, text, seconds);
    /// <summary>A message that judges nothing.</summary>
    public void Say(string text, double seconds = .2) => Show(Verdict.Open, text, seconds);

    void Show(Verdict verdict, string text, double seconds)
    {
        var (look, icon) = (VerdictLook.OfMessage(verdict), verdict switch { Verdict.Right => "check", Verdict.Wrong => "close", _ => "info" });
        var panel = Object.Need<Picture>();
        (panel.Colour, sign.Colour, message.Colour, message.Value) = (look.Ground, look.Ink, look.Ink, text);
        sign.DestroyChildren();
        sign.Add(Parts.Icon(icon, look.Ground).Placed(Place.Fill(24, 24, 24, 24)));
        panel.Active = true;
        Motion.Move(seconds, (0, 0), from: below).Play(panel);
    }
    /// <summary>The buttons below can be pressed as soon as it begins to go.</summary>
    public void FadeOut(double seconds = .2) => Run(Leave(seconds));
    IEnumerable<Wait> Leave(double seconds)
    {
        yield return Wait.For(Motion.Move(seconds, below).Play(Object));
        Object.Active = false;
    }
}
