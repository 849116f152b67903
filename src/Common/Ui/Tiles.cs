namespace Vantoq.Common;

public static partial class Parts
{
    /// <summary>The buttons of a home screen that lead to other screens, two side by side.</summary>
    public static SceneObject Tiles(params SpecialButton[] tiles) =>
        new("Tiles")
        {
            Active = tiles.Any(tile => tile.Active),
            Children = tiles,
            Components =
            [
                new Grid
                {
                    FitHeight = true,
                    Columns = 2,
                    Cell = ((Stage.CanvasWidth - 2 * Sizes.Margin - Sizes.Gap) / 2, 170),
                    Spacing = (Sizes.Gap, Sizes.Gap),
                    From = Side.FirstCell,
                    Align = Side.AtStart,
                },
            ],
        };

    /// <summary>A button that leads to another screen, with a drawing, and with a notice of what is new there.</summary>
    public static SpecialButton Tile(string term, string illustration, Action press, Picture? notice = null) =>
        Tile(term, Illustration(illustration), press, notice);

    public static SpecialButton Tile(string term, Picture sign, Action press, Picture? notice = null) =>
        new SpecialButton(term)
        {
            DelayNextClick = true,
            OnPress = press,
            Children =
            [
                sign.Placed(Side.Start(30, 110, 110)),
                Words(term, 46, bold: true, align: Side.AtStart).Placed(Side.Fill(165, 0, 20)).With(text => text.LargestSize = 46),
                .. notice == null ? [] : new[] { notice },
            ],
        }.AsCard();
}
