/*
 * Builds the two-column menu of large buttons: callers make each button with Tile and pass them to
 * Tiles, which puts them in a grid. The container's Active is computed once, from the tiles as
 * they are at that moment, so hide tiles before passing them in. With no tiles, or only hidden
 * ones, it starts inactive.
 */
namespace Vantoq.Common;

public static partial class Widgets
{
    /// <summary>Tiles in two columns, as on the home screens.</summary>
    public static SceneObject Tiles(params SpecialButton[] tiles) =>
        new("Tiles")
        {
            Active = tiles.Any(tile => tile.Active),
            Children = tiles,
            Components =
            [
                new Grid
                {
                    // Two cells and the gap between them fill the width inside the margins: on a
                    // canvas 1125 wide, (1125 - 100 - 34) / 2 = 495.5 each.
                    FitsHeightToChildren = true,
                    Columns = 2,
                    CellSize = ((Stage.CanvasWidth - 2 * Sizes.Margin - Sizes.Spacing) / 2, 170),
                    Spacing = (Sizes.Spacing, Sizes.Spacing),
                    FirstCorner = LayoutDirection.FirstCellCorner,
                    Align = LayoutDirection.AlignStart,
                },
            ],
        };

    /// <summary>A large button with an illustration that opens another screen. A badge can show how many new things that screen has.</summary>
    public static SpecialButton Tile(string term, string illustration, Action onPress, Picture? badge = null) =>
        Tile(term, Illustration(illustration), onPress, badge);

    /// <summary>
    /// The picture ends at 30 + 110 = 140, so the text's inset of 165 keeps them 25 apart; change
    /// these numbers together.
    /// </summary>
    public static SpecialButton Tile(string term, Picture picture, Action onPress, Picture? badge = null) =>
        new SpecialButton(term)
        {
            DelayNextClick = true,
            OnPress = onPress,
            Children =
            [
                picture.WithPlacement(LayoutDirection.AtStart(30, 110, 110)),
                TranslatedText(term, 46, bold: true, align: LayoutDirection.AlignStart)
                    .WithPlacement(LayoutDirection.Fill(165, 0, 20))
                    .Configure(text => text.MaxFontSize = 46),
                .. badge == null ? [] : new[] { badge },
            ],
        }.WithCardStyle();
}
