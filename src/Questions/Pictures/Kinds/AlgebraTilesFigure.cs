/*
 * Lays out one or two rows of tiles. Draw puts the letter tiles from the left and passes the x it
 * has reached to DrawOnes, which adds the sign and the ones; the second row uses the same method
 * with '=' from x = 0. Size relies on UpperRowWidth, which must add up the same widths and gaps as
 * Draw.
 */
namespace Vantoq.Questions;

/// <summary>
/// An expression as algebra tiles: a long tile for each letter, and a small tile for
/// each 1. If the expression equals a number, the tiles of that number are below.
/// </summary>
sealed class AlgebraTilesFigure(int letterCount, char sign, int oneCount, int resultOneCount = 0, string letter = "x") : Figure
{
    const double RowHeight = 170,
        OneTileSize = 84,
        LetterTileWidth = 110,
        Gap = 14,
        SignWidth = 90;
    /// <summary>
    /// For 2 letters and 3 ones this is 2 * 124 + 90 + 3 * 98 = 632. Without ones, the sign takes
    /// no room either.
    /// </summary>
    double UpperRowWidth => letterCount * (LetterTileWidth + Gap) + (oneCount > 0 ? SignWidth + oneCount * (OneTileSize + Gap) : 0);
    public override Vec Size =>
        (Math.Max(UpperRowWidth, SignWidth + resultOneCount * (OneTileSize + Gap)), resultOneCount > 0 ? 2 * RowHeight : RowHeight);

    public override void Draw(ICanvas canvas)
    {
        var x = 0.0;
        for (int i = 0; i < letterCount; i++, x += LetterTileWidth + Gap)
        {
            canvas.Rectangle((x, 8), (LetterTileWidth, RowHeight - 24), Colours.Blue, cornerRadius: 16);
            DrawText(canvas, letter, (x + LetterTileWidth / 2, RowHeight / 2 - 6), 64, Colours.CardBackground, bold: true);
        }
        if (oneCount > 0)
            DrawOnes(canvas, sign, oneCount, x, RowHeight / 2 - 4);
        if (resultOneCount > 0)
            DrawOnes(canvas, '=', resultOneCount, 0, RowHeight * 1.5);
    }

    static void DrawOnes(ICanvas canvas, char sign, int count, double x, double y)
    {
        // Midway between the tile before, which ends at x - 14, and the first one at x + 90: hence
        // x + 38.
        DrawText(canvas, $"{sign}", (x + SignWidth / 2 - Gap / 2, y), 70, bold: true);
        for (int i = 0; i < count; i++)
        {
            Vec topLeft = (x + SignWidth + i * (OneTileSize + Gap), y - OneTileSize / 2);
            canvas.Rectangle(topLeft, (OneTileSize, OneTileSize), Colours.Orange, cornerRadius: 14);
            DrawText(canvas, "1", topLeft + (OneTileSize / 2, OneTileSize / 2), 46, Colours.CardBackground, bold: true);
        }
    }
}
