namespace Vantoq.Questions;

/// <summary>
/// Shows pupils who hesitate that they can drag an object: a hand moves a copy of the object, again and again, until the pupil touches the screen or
/// the answer is marked. A replay of an answer shows no such hint.
/// </summary>
public sealed class DragHint(Vec distance) : Component
{
    const double DelaySeconds = 3,
        PressSeconds = .4,
        DragSeconds = 1.2,
        HandSize = 92,
        CopyOpacity = .75;
    SceneTask? animation;
    SceneObject? copy;

    protected override void OnStart()
    {
        if (IQuestionScreen.Current?.IsReplay != true)
            animation = StartTask(Animate());
    }

    protected override void OnFrame()
    {
        if (Stage.Current.Pointer.WentDownThisFrame)
            Stop();
    }

    public void Stop()
    {
        animation?.Stop();
        copy?.Destroy();
        Enabled = false;
    }

    IEnumerable<Wait> Animate()
    {
        while (true)
        {
            yield return Wait.Seconds(DelaySeconds);
            copy = Owner.Parent!.Add(CreateCopy(out var hand));
            Motion
                .Scale(PressSeconds, (1 / Owner.Scale.X, 1 / Owner.Scale.Y), fromScale: (1.4 / Owner.Scale.X, 1.4 / Owner.Scale.Y))
                .Play(hand);
            yield return Wait.Seconds(PressSeconds);
            foreach (
                var wait in Motion.Animate(DragSeconds, progress => copy.Position = Owner.Position + distance * Motion.EaseInOut(progress))
            )
                yield return wait;
            yield return Wait.Seconds(PressSeconds);
            copy.Destroy();
        }
    }

    /// <summary>Creates the copy of the object, and the hand on it. Neither takes clicks, so touches reach the object itself.</summary>
    SceneObject CreateCopy(out SceneObject hand)
    {
        var clone = Owner.Clone();
        foreach (var picture in clone.FindAll<Picture>())
            picture.AcceptsClicks = false;
        clone.Attach(new CanvasGroup { Opacity = CopyOpacity });
        hand = clone.Add(
            new Picture("hand")
            {
                Placement = Placement.Centre(0, 0, HandSize, HandSize),
                Colour = Colours.Blue,
                CornerRadius = HandSize / 2,
                AcceptsClicks = false,
                Children = [Widgets.Icon("hand", "#FFFFFF").WithPlacement(Placement.Fill(16, 16, 16, 16))],
            }
        );
        return clone;
    }
}
