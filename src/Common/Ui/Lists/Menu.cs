namespace Vantoq.Common;

/// <summary>An entry of a row's menu, with the action that it runs.</summary>
public sealed record MenuEntry(string Term, Action OnPress, string Colour = Colours.Blue);

public static partial class Widgets
{
    /// <summary>A popup with a button for each entry of a menu, and the name of the item as its title.</summary>
    public static Picture MenuPopup(string name, IReadOnlyList<MenuEntry> entries)
    {
        Picture panel = null!;
        var buttons = entries.Select(entry => SecondaryButton(entry.Term, () => Close(panel, entry.OnPress), entry.Colour));
        return panel = PopupPanel(name.AsLiteral(), null, [.. buttons, TextButton("Close", () => Close(panel)).AsCancel()]);
    }
}
