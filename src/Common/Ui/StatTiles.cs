namespace Vantoq.Common;

public static partial class Parts
{
    /// <summary>
    /// A large number above the name of what it counts. Several of them go <see cref="Beside"/> each other. A press can show more about the number.
    /// </summary>
    public static Button StatTile(string term, string value, string colour = Colours.Blue, Action? press = null) =>
        new Button(term)
        {
            Size = (0, 170),
            FadesWhenOff = false,
            Interactable = press != null,
            OnPress = press ?? (() => { }),
            Children =
            [
                Label(value, 62, colour, bold: true)
                    .Placed(press == null ? Place.Fill(16, 66, 16, 12) : Place.Fill(34, 66, 34, 12))
                    .With(text => (text.Name, text.LargestSize) = ("value", 62)),
                Words(term, Sizes.SmallText, Colours.Faint)
                    .Placed(Place.Fill(10, 12, 10, 104))
                    .With(text => text.LargestSize = Sizes.SmallText),
                .. press == null ? [] : new[] { Icon("next", Colours.Faint).Placed(Side.End(4, 36, 36)) },
            ],
        }.AsCard(28);

    /// <summary>Changes a tile's colour, as some warn only where there is something to warn of.</summary>
    public static void Tint(SceneObject tile, string colour) => tile.Find<Text>("value")!.Colour = Colours.Ink(colour);

    /// <summary>A line that says one thing: its name, and at the end what it is.</summary>
    public static SceneObject Fact(string term, TermOrName value) =>
        new(term)
        {
            Components = [Side.Row(Sizes.Gap, fitsHeight: true)],
            Children =
            [
                Words(term, Sizes.SmallText, Colours.Faint, align: Side.AtStart),
                Words(value, Sizes.SmallText, bold: true, align: Side.AtEnd),
            ],
        };

    /// <summary>A share, from 0 to 1, as a bar below its name and its value.</summary>
    public static SceneObject Bar(string name, string value, double share, string colour = Colours.Green) =>
        new(name)
        {
            Size = (0, 104),
            Children =
            [
                Label(name, Sizes.SmallText, align: Side.AtStart)
                    .Placed(Side.Fill(0, 48, 180))
                    .With(text => text.LargestSize = Sizes.SmallText),
                Label(value, Sizes.SmallText, colour, bold: true, align: Side.AtEnd)
                    .Placed(Side.End(0, 170, 56, 24))
                    .With(text => text.LargestSize = Sizes.SmallText),
                new ProgressBar { Value = share, BarColour = colour }.Placed(Place.Fill(0, 8, 0, 62)),
            ],
        };

    /// <summary>A chart under its title, in a card of its own.</summary>
    public static Picture ChartCard(string titleTerm, Chart chart, double height = 620) =>
        Card(Words(titleTerm, Sizes.Text, bold: true, align: Side.AtStart), chart.With(c => (c.Size, c.Colour) = ((0, height), "")));

    /// <summary>Pages of which one is shown, with their names above them.</summary>
    public static SceneObject Tabs(params (string Term, SceneObject Page)[] pages)
    {
        var group = new ToggleGroup();
        var names = Beside([
            .. pages.Select(page => Option(page.Term, group).With(tab => tab.Switched.Add(() => page.Page.Active = tab.On))),
        ]);
        var room = new SceneObject("Pages") { Children = [.. pages.Select(page => page.Page.Placed(Place.Fill()).Hide())] };
        group.ChosenIndex = 0;
        return new SceneObject("Tabs") { Components = [new FillColumn(room) { Spacing = (0, 24) }, group], Children = [names, room] };
    }
}
