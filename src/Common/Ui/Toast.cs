using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>A notification at the upper edge of the screen, below earlier ones. It goes at a touch, with its scene, or once it has had time to be seen.</summary>
public static class Toast
{
    /// <summary>In seconds. The message may cover what somebody in a practice needs, so it can't stay.</summary>
    const double ReadingTime = 12;

    /// <param name="open">Where a touch leads; without it, the message only goes.</param>
    public static void Show(string title, string textTerm, Action? open = null)
    {
        const string name = "Toasts";
        var messages = PopupOpener.Canvas.Find(name)
            ?? PopupOpener.Canvas.Add(
                new SceneObject(name)
                {
                    At = new((0, 1), (1, 1), (.5, 1), (0, -20), (-2 * Sizes.Margin, 0)),
                    Components = [new Column { FitHeight = true, Spacing = (0, 20) }, new IgnoresLayout()],
                }
            );
        messages.PutLast();
        SpecialButton message = null!;
        message = messages.Add(
            ListRow(
                title,
                Localised.Words(textTerm),
                Illustration("bell", 96),
                open == null ? Icon("close", Colours.Faint, 44) : null,
                Press
            )
        );
        message.Name = nameof(Toast);
        message.Attach(new Passing());

        void Press()
        {
            message.Destroy();
            open?.Invoke();
        }
    }

    sealed class Passing : Component
    {
        protected override void Start() => Run(Go());

        IEnumerable<Wait> Go()
        {
            yield return Wait.Seconds(ReadingTime);
            Object.Destroy();
        }
    }
}
