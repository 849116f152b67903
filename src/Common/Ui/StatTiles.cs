/*
 * Builds the widgets that present figures: tiles with a large number, lines and bars with a label
 * and a value, cards with a chart, and tabs that switch between pages. The methods keep no state
 * of their own; each returns a new object for the caller to place. StatTile names its number text
 * "value", and SetTileColour finds the text by that name, so the two must change together and only
 * an object with such a text may be passed. A tile without onPress can't be pressed and has no
 * arrow; with it, the number's side margins grow from 16 to 34.
 */
namespace Vantoq.Common;

public static partial class Widgets
{
    /// <summary>A tile with a large number, and below it the name of what is counted. A press can show details.</summary>
    public static Button StatTile(string term, string value, string colour = Colours.Blue, Action? onPress = null) =>
        new Button(term)
        {
            Size = (0, 170),
            FadesWhenDisabled = false,
            Interactable = onPress != null,
            OnPress = onPress ?? (() => { }),
            Children =
            [
                Label(value, 62, colour, bold: true)
                    .WithPlacement(onPress == null ? Placement.Fill(16, 66, 16, 12) : Placement.Fill(34, 66, 34, 12))
                    .Configure(text => (text.Name, text.MaxFontSize) = ("value", 62)),
                TranslatedText(term, Sizes.SmallFontSize, Colours.Muted)
                    .WithPlacement(Placement.Fill(10, 12, 10, 104))
                    .Configure(text => text.MaxFontSize = Sizes.SmallFontSize),
                .. onPress == null ? [] : new[] { Icon("next", Colours.Muted).WithPlacement(LayoutDirection.AtEnd(4, 36, 36)) },
            ],
        }.WithCardStyle(28);

    /// <summary>Changes the colour of a tile's number.</summary>
    public static void SetTileColour(SceneObject tile, string colour) => tile.Find<Text>("value")!.Colour = Colours.ForText(colour);

    /// <summary>A line with a label, and a value at its end.</summary>
    public static SceneObject LabelledValue(string term, TermOrLiteral value) =>
        new(term)
        {
            Components = [LayoutDirection.Row(Sizes.Spacing, fitsHeight: true)],
            Children =
            [
                TranslatedText(term, Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart),
                TranslatedText(value, Sizes.SmallFontSize, bold: true, align: LayoutDirection.AlignEnd),
            ],
        };

    /// <summary>A bar that is filled to a fraction from 0 to 1, with a name and a value above it.</summary>
    public static SceneObject LabelledBar(string name, string value, double fraction, string colour = Colours.Green) =>
        new(name)
        {
            Size = (0, 104),
            Children =
            [
                Label(name, Sizes.SmallFontSize, align: LayoutDirection.AlignStart)
                    .WithPlacement(LayoutDirection.Fill(0, 48, 180))
                    .Configure(text => text.MaxFontSize = Sizes.SmallFontSize),
                Label(value, Sizes.SmallFontSize, colour, bold: true, align: LayoutDirection.AlignEnd)
                    .WithPlacement(LayoutDirection.AtEnd(0, 170, 56, 24))
                    .Configure(text => text.MaxFontSize = Sizes.SmallFontSize),
                new ProgressBar { Value = fraction, BarColour = colour }.WithPlacement(Placement.Fill(0, 8, 0, 62)),
            ],
        };

    /// <summary>
    /// Changes the given chart itself: its Size becomes (0, height) and its Colour is overwritten,
    /// so values that the caller set there earlier are lost. A different height must come through
    /// the parameter.
    /// </summary>
    public static Picture ChartCard(string titleTerm, Chart chart, double height = 620) =>
        Card(
            TranslatedText(titleTerm, Sizes.FontSize, bold: true, align: LayoutDirection.AlignStart),
            chart.Configure(configuredChart => (configuredChart.Size, configuredChart.Colour) = ((0, height), ""))
        );

    /// <summary>Tabs: buttons with the names of pages, and below them the selected page.</summary>
    public static SceneObject Tabs(params (string Term, SceneObject Page)[] pages)
    {
        // The buttons receive this group when they are created, and the returned object holds it
        // as a component.
        var group = new ToggleGroup();
        // Each handler captures its own page and copies the button's state to it, so a page is
        // shown or hidden only when its button toggles.
        var tabButtons = SideBySide([
            .. pages.Select(entry => OptionButton(entry.Term, group).Configure(tab => tab.Toggled.Add(() => entry.Page.Active = tab.IsOn))),
        ]);
        // The pages fill the same area and would overlap, so all of them start hidden.
        var pageArea = new SceneObject("Pages")
        {
            Children = [.. pages.Select(entry => entry.Page.WithPlacement(Placement.Fill()).Hide())],
        };
        // Must come after the handlers are attached and the pages are hidden: selecting the first
        // tab shows its page through the handler, and a later Hide would leave the area blank.
        group.SelectedIndex = 0;
        return new SceneObject("Tabs")
        {
            Components = [new FillColumn(pageArea) { Spacing = (0, 24) }, group],
            Children = [tabButtons, pageArea],
        };
    }
}
