namespace Vantoq.App;

/// <summary>One thing that can be done with a row.</summary>
public sealed record MenuEntry(string Term, Action Do, string Colour = Colours.Blue);

public static partial class Parts
{
    /// <summary>A popup that offers what can be done with something, under its name.</summary>
    public static Picture Menu(string name, IReadOnlyList<MenuEntry> entries)
    {
        SceneObject panel = null!;
        return (Picture)(
            panel = PopupPanel(
                name,
                null,
                [
                    .. entries.Select(entry =>
                        SecondButton(
                            entry.Term,
                            () =>
                            {
                                Close(panel);
                                entry.Do();
                            },
                            entry.Colour
                        )
                    ),
                    QuietButton("Close", () => Close(panel)).AsWayOut(),
                ]
            )
        );
    }
}
