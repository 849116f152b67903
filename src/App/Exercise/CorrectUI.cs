namespace Vantoq.App;

/// <summary>
/// A message at the top of the exercise scene that says whether an answer was right, or gives the pupil a hint. It slides in from the upper edge, and
/// disappears after some seconds or when it is clicked.
/// </summary>
public sealed class CorrectUI(double height) : Component, IPointerClick
{
    const double FontSize = 60,
        ReadingSeconds = 4;
    readonly Vec hiddenPosition = (0, height);

    Picture iconBackground = null!;
    Text message = null!;
    SceneTask? animation;

    public static CorrectUI Make(double height, out Picture messagePanel)
    {
        var feedback = new CorrectUI(height);
        messagePanel = new Picture("Feedback")
        {
            Placement = new((0, 1), (1, 1), (.5, 1), (0, 0), (0, height)),
            ExtendsToWindowEdges = true,
            Active = false,
            Components = [feedback],
            Children =
            [
                feedback.iconBackground = new Picture
                {
                    Placement = LayoutDirection.AtStart(Sizes.Margin + 20, 104, 104),
                    CornerRadius = 52,
                    AcceptsClicks = false,
                },
                feedback.message = Widgets
                    .Label("", FontSize, bold: true, align: LayoutDirection.AlignStart)
                    .WithPlacement(LayoutDirection.Fill(Sizes.Margin + 160, 20, Sizes.Margin, 20))
                    .Configure(text => text.MaxFontSize = FontSize),
            ],
        };
        return feedback;
    }

    /// <summary>Slides the message in, in the colour for a right or a wrong answer.</summary>
    public void FadeIn(bool isRight, string text, double slideSeconds = .2) =>
        Show(isRight ? Verdict.Right : Verdict.Wrong, text, slideSeconds);

    /// <summary>Shows a neutral message, in a colour that means neither right nor wrong.</summary>
    public void ShowMessage(string text, double slideSeconds = .2) => Show(Verdict.Open, text, slideSeconds);

    void Show(Verdict verdict, string text, double slideSeconds)
    {
        var colours = VerdictColours.ForMessage(verdict);
        var icon = verdict switch
        {
            Verdict.Right => "check",
            Verdict.Wrong => "close",
            _ => "info",
        };
        var messagePanel = Owner.GetRequired<Picture>();
        (messagePanel.Colour, iconBackground.Colour, message.Colour, message.Value) = (
            colours.Background,
            colours.Text,
            colours.Text,
            text
        );
        iconBackground.DestroyChildren();
        iconBackground.Add(Widgets.Icon(icon, colours.Background).WithPlacement(Placement.Fill(24, 24, 24, 24)));
        if (!messagePanel.Active)
            messagePanel.Position = hiddenPosition;
        messagePanel.Active = true;
        messagePanel.MakeLastChild(); // draws the message in front of everything else on the scene
        Animate(ShowAndHide(slideSeconds));
    }

    public void OnPointerClick(Pointer pointer) => FadeOut();

    /// <summary>Slides the message out, if it is visible.</summary>
    public void FadeOut(double slideSeconds = .2)
    {
        if (Owner.Active)
            Animate(SlideOut(slideSeconds));
    }

    void Animate(IEnumerable<Wait> steps)
    {
        animation?.Stop();
        animation = StartTask(steps);
    }

    IEnumerable<Wait> ShowAndHide(double slideSeconds)
    {
        foreach (var wait in Slide(slideSeconds, (0, 0)))
            yield return wait;
        yield return Wait.Seconds(ReadingSeconds);
        foreach (var wait in SlideOut(slideSeconds))
            yield return wait;
    }

    IEnumerable<Wait> SlideOut(double slideSeconds)
    {
        foreach (var wait in Slide(slideSeconds, hiddenPosition))
            yield return wait;
        Owner.Active = false;
    }

    IEnumerable<Wait> Slide(double slideSeconds, Vec target)
    {
        var start = Owner.Position;
        return Motion.Animate(slideSeconds, progress => Owner.Position = start + (target - start) * Motion.EaseInOut(progress));
    }
}
