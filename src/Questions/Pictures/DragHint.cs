namespace Vantoq.Questions;

/// <summary>
/// Shows pupils who hesitate that they can drag this object: a hand takes a copy of it along the way, again and again until they touch the screen or
/// have answered by keyboard. It doesn't come in a replay.
/// </summary>
public sealed class DragHint(Vec way) : Component
{
    const double Patience = 3,
        Press = .4,
        Ride = 1.2,
        Finger = 92,
        Faint = .75;
    SceneTask? showing;
    SceneObject? carried;

    protected override void Start()
    {
        if (IQuestionScreen.Current?.IsReplay != true)
            showing = Run(Show());
    }

    protected override void Frame()
    {
        if (Stage.Current.Pointer.WentDown)
            End();
    }

    public void End()
    {
        showing?.Stop();
        carried?.Destroy();
        Enabled = false;
    }

    IEnumerable<Wait> Show()
    {
        while (true)
        {
            yield return Wait.Seconds(Patience);
            carried = Object.Parent!.Add(Carried(out var hand));
            Motion.Scale(Press, (1 / Object.Scale.X, 1 / Object.Scale.Y), from: (1.4 / Object.Scale.X, 1.4 / Object.Scale.Y)).Play(hand);
            yield return Wait.Seconds(Press);
            foreach (var wait in Motion.Over(Ride, done => carried.Position = Object.Position + way * Motion.EaseInOut(done)))
                yield return wait;
            yield return Wait.Seconds(Press);
            carried.Destroy();
        }
    }

    /// <summary>The copy with its hand. Touches go through them to the object itself.</summary>
    SceneObject Carried(out SceneObject hand)
    {
        var clone = Object.Clone();
        foreach (var picture in clone.All<Picture>())
            picture.TakesClicks = false;
        clone.Attach(new CanvasGroup { Opacity = Faint });
        hand = clone.Add(
            new Picture("hand")
            {
                At = Place.Centre(0, 0, Finger, Finger),
                Colour = Colours.Blue,
                Radius = Finger / 2,
                TakesClicks = false,
                Children = [Parts.Icon("hand", "#FFFFFF").Placed(Place.Fill(16, 16, 16, 16))],
            }
        );
        return clone;
    }
}
