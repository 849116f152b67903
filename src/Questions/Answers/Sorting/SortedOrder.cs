/*
 * Builds a bordered panel in the colours of a right verdict and fills it with numbered cells. Make
 * creates the panel with this component and a grid that sets its height; it stays empty until Show
 * is called. Show numbers the texts in the order given, so the caller must pass them already
 * sorted, then fits the grid's columns to the widest text.
 */
namespace Vantoq.Questions;

/// <summary>Shows the items in the right order, below a list that the pupil sorted wrongly.</summary>
public sealed class SortedOrder : Component
{
    const double Width = 760,
        CellHeight = 110,
        Margin = 26,
        BadgeSize = 60,
        TextStart = Margin + BadgeSize + Margin;

    public static SceneObject Make()
    {
        var colours = VerdictColours.For(Verdict.Right);
        return new Picture("sortedOrder")
        {
            Size = (Width, 0),
            Colour = colours.Background,
            BorderColour = colours.Border,
            CornerRadius = 28,
            AcceptsClicks = false,
            Components =
            [
                new SortedOrder(),
                new Grid
                {
                    FitsHeightToChildren = true,
                    FirstCorner = LayoutDirection.FirstCellCorner,
                    Align = Align.Centre,
                },
            ],
        };
    }

    public void Show(IEnumerable<string> texts)
    {
        // Positions are counted from the children present, so cells left from an earlier call
        // would shift the numbering.
        Owner.DestroyChildren();
        foreach (var text in texts)
            Owner.Add(MakeCell(Owner.Children.Count + 1, text));
        // The label must stay the second child in MakeCell, because it is measured here by index.
        // At least one text is needed, as Max throws on an empty sequence.
        var (grid, longestTextWidth) = (Owner.GetRequired<Grid>(), Owner.Children.Max(cell => ((Text)cell.Children[1]).UnwrappedSize.X));
        // A longest text of 100 gives 760 / (112 + 100 + 13) = 3.4, so three columns; 300 gives
        // 1.8, so one. Two or four items get at most two columns, which keeps their rows full.
        grid.Columns = Math.Clamp((int)(Width / (TextStart + longestTextWidth + Margin / 2)), 1, Owner.Children.Count is 2 or 4 ? 2 : 3);
        grid.CellSize = (Width / grid.Columns, CellHeight);
    }

    /// <summary>
    /// Makes a cell with an item's text. The position is a white number in a green disc, so that nobody takes it for a part of the text.
    /// </summary>
    static SceneObject MakeCell(int position, string text) =>
        new()
        {
            Children =
            [
                new Picture
                {
                    Placement = LayoutDirection.AtStart(Margin, BadgeSize, BadgeSize),
                    Colour = VerdictColours.AccentFor(Verdict.Right),
                    CornerRadius = BadgeSize / 2,
                    AcceptsClicks = false,
                    Children = [Widgets.Label(NumberText.Format(position), 44, "#FFFFFF", bold: true)],
                },
                Widgets
                    .Label(
                        NumberText.GroupDigits(text),
                        text.Contains("frac") ? 44 : 50,
                        VerdictColours.For(Verdict.Right).Text,
                        bold: true,
                        align: LayoutDirection.AlignStart
                    )
                    .WithPlacement(LayoutDirection.Fill(TextStart)),
            ],
        };
}
