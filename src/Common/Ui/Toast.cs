using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>
/// A notification at the top of the screen. It disappears when the user presses it, when another scene opens, or after some seconds.
/// </summary>
public static class Toast
{
    /// <summary>How many seconds a notification stays. It disappears without a press, because it may cover something that the user needs.</summary>
    const double VisibleSeconds = 12;

    /// <summary>Shows a notification, below earlier ones.</summary>
    /// <param name="onPress">Runs when the user presses the notification. Null: a press only removes it.</param>
    public static void Show(string title, string textTerm, Action? onPress = null)
    {
        const string containerName = "Toasts";
        var toasts = PopupOpener.Canvas.Find(containerName)
            ?? PopupOpener.Canvas.Add(
                new SceneObject(containerName)
                {
                    // at the upper edge, with a margin on both sides
                    Placement = new((0, 1), (1, 1), (.5, 1), (0, -20), (-2 * Sizes.Margin, 0)),
                    Components = [new Column { FitsHeightToChildren = true, Spacing = (0, 20) }, new IgnoresLayout()],
                }
            );
        toasts.MakeLastChild();
        SpecialButton toast = null!;
        toast = toasts.Add(
            ListRow(
                title,
                TextLocaliser.Translate(textTerm),
                Illustration("bell", 96),
                onPress == null ? Icon("close", Colours.Muted, 44) : null,
                HandlePress
            )
        );
        toast.Name = nameof(Toast);
        toast.Attach(new AutoRemoval());

        void HandlePress()
        {
            toast.Destroy();
            onPress?.Invoke();
        }
    }

    sealed class AutoRemoval : Component
    {
        protected override void OnStart() => StartTask(Remove());

        IEnumerable<Wait> Remove()
        {
            yield return Wait.Seconds(VisibleSeconds);
            Owner.Destroy();
        }
    }
}
