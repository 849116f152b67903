namespace Vantoq.App;

/// <summary>
/// Says how an answer was, and whatever else a pupil should know at once. It lies over the top of the screen, where nothing is pressed meanwhile, and
/// comes from the edge: in a fade its words would mix with those below. It stays until children have read it, or until a touch.
/// </summary>
public sealed class CorrectUI(double height) : Component, IPointerClick
{
    const double Letters = 60,
        ReadingTime = 4;
    readonly Vec above = (0, height);

    Picture sign = null!;
    Text message = null!;
    SceneTask? course;

    public static CorrectUI Make(double height, out Picture panel)
    {
        var feedback = new CorrectUI(height);
        panel = new Picture("Feedback")
        {
            At = new((0, 1), (1, 1), (.5, 1), (0, 0), (0, height)),
            FillsWindow = true,
            Active = false,
            Components = [feedback],
            Children =
            [
                feedback.sign = new Picture
                {
                    At = Side.Start(Sizes.Margin + 20, 104, 104),
                    Radius = 52,
                    TakesClicks = false,
                },
                feedback.message = Parts
                    .Label("", Letters, bold: true, align: Side.AtStart)
                    .Placed(Side.Fill(Sizes.Margin + 160, 20, Sizes.Margin, 20))
                    .With(text => text.LargestSize = Letters),
            ],
        };
        return feedback;
    }

    public void FadeIn(bool isRight, string text, double seconds = .2) => Show(isRight ? Verdict.Right : Verdict.Wrong, text, seconds);

    /// <summary>Shows a message that calls nothing right or wrong.</summary>
    public void Say(string text, double seconds = .2) => Show(Verdict.Open, text, seconds);

    void Show(Verdict verdict, string text, double seconds)
    {
        var look = VerdictLook.OfMessage(verdict);
        var icon = verdict switch
        {
            Verdict.Right => "check",
            Verdict.Wrong => "close",
            _ => "info",
        };
        var panel = Object.Need<Picture>();
        (panel.Colour, sign.Colour, message.Colour, message.Value) = (look.Background, look.Ink, look.Ink, text);
        sign.DestroyChildren();
        sign.Add(Parts.Icon(icon, look.Background).Placed(Place.Fill(24, 24, 24, 24)));
        if (!panel.Active)
            panel.Position = above;
        panel.Active = true;
        panel.PutLast(); // on top of other messages
        Take(Pass(seconds));
    }

    public void PointerClick(Pointer pointer) => FadeOut();

    public void FadeOut(double seconds = .2)
    {
        if (Object.Active)
            Take(Leave(seconds));
    }

    void Take(IEnumerable<Wait> steps)
    {
        course?.Stop();
        course = Run(steps);
    }

    IEnumerable<Wait> Pass(double seconds)
    {
        foreach (var wait in Slide(seconds, (0, 0)))
            yield return wait;
        yield return Wait.Seconds(ReadingTime);
        foreach (var wait in Leave(seconds))
            yield return wait;
    }

    IEnumerable<Wait> Leave(double seconds)
    {
        foreach (var wait in Slide(seconds, above))
            yield return wait;
        Object.Active = false;
    }

    IEnumerable<Wait> Slide(double seconds, Vec to)
    {
        var from = Object.Position;
        return Motion.Over(seconds, done => Object.Position = from + (to - from) * Motion.EaseInOut(done));
    }
}
