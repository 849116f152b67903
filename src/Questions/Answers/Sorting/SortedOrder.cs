namespace Vantoq.Questions;

/// <summary>The right order, shown below a list that was sorted wrongly.</summary>
public sealed class SortedOrder : Component
{
    const double Width = 760,
        CellHeight = 110,
        Edge = 26,
        Badge = 60,
        BeforeItem = Edge + Badge + Edge;

    public static SceneObject Make()
    {
        var look = VerdictLook.Of(Verdict.Right);
        return new Picture("sortedOrder")
        {
            Size = (Width, 0),
            Colour = look.Background,
            Border = look.Edge,
            Radius = 28,
            TakesClicks = false,
            Components =
            [
                new SortedOrder(),
                new Grid
                {
                    FitHeight = true,
                    From = Side.FirstCell,
                    Align = Align.Centre,
                },
            ],
        };
    }

    public void Show(IEnumerable<string> texts)
    {
        Object.DestroyChildren();
        foreach (var text in texts)
            Object.Add(Cell(Object.Children.Count + 1, text));
        var (grid, longest) = (Object.Need<Grid>(), Object.Children.Max(cell => ((Text)cell.Children[1]).Unwrapped.X));
        grid.Columns = Math.Clamp((int)(Width / (BeforeItem + longest + Edge / 2)), 1, Object.Children.Count is 2 or 4 ? 2 : 3);
        grid.Cell = (Width / grid.Columns, CellHeight);
    }

    /// <summary>The place's number stands in a disc close to its item, so that nobody reads it as a part of this item, or of the next one.</summary>
    static SceneObject Cell(int place, string text) =>
        new()
        {
            Children =
            [
                new Picture
                {
                    At = Side.Start(Edge, Badge, Badge),
                    Colour = VerdictLook.Mark(Verdict.Right),
                    Radius = Badge / 2,
                    TakesClicks = false,
                    Children = [Parts.Label(NumberText.Of(place), 44, "#FFFFFF", bold: true)],
                },
                Parts
                    .Label(
                        NumberText.Grouped(text),
                        text.Contains("frac") ? 44 : 50,
                        VerdictLook.Of(Verdict.Right).Ink,
                        bold: true,
                        align: Side.AtStart
                    )
                    .Placed(Side.Fill(BeforeItem)),
            ],
        };
}
