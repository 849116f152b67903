namespace Vantoq.Common;

/// <summary>One thing that can be done with a row.</summary>
public sealed record MenuEntry(string Term, Action Do, string Colour = Colours.Blue);

public static partial class Parts
{
    /// <summary>A popup that offers what can be done with something, under its name.</summary>
    public static Picture Menu(string name, IReadOnlyList<MenuEntry> entries)
    {
        Picture panel = null!;
        var buttons = entries.Select(entry => SecondButton(entry.Term, () => Close(panel, entry.Do), entry.Colour));
        return panel = PopupPanel(name.AsWritten(), null, [.. buttons, QuietButton("Close", () => Close(panel)).AsCancel()]);
    }
}
