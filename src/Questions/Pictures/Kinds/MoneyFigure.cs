/*
 * Sorts the values into notes and coins and sets each kind in rows of its own, the notes above the
 * coins. The row helpers turn a count and a width into rows, and both Size and TopLeftOf use them,
 * so the picture's size and the places in it agree. Draw asks TopLeftOf for each corner and passes
 * it to DrawNote or DrawCoin.
 */
namespace Vantoq.Questions;

/// <summary>Banknotes and coins, given by their values in piastres. A dinar has 100 piastres.</summary>
sealed class MoneyFigure(List<int> values, int maxPerRow = 4) : Figure
{
    const double NoteWidth = 380,
        NoteHeight = 190,
        CoinSize = 180,
        Gap = 30,
        MaxWidth = 900;
    /// <summary>
    /// A note's value is divided by 100 without remainder when it is drawn, so 500 becomes "5 JD".
    /// Both lists keep the order of the values.
    /// </summary>
    readonly List<int> notes = values.FindAll(value => value >= 100),
        coins = values.FindAll(value => value < 100);

    /// <summary>
    /// Gap is added to MaxWidth because the last item in a row has none after it. Notes give 930 /
    /// 410, so 2 in a row, and coins 930 / 210, so 4, unless maxPerRow is lower. The result is a
    /// divisor elsewhere, so maxPerRow must be at least 1.
    /// </summary>
    int RowLengthOf(double width) => Math.Min(maxPerRow, (int)((MaxWidth + Gap) / (width + Gap)));

    /// <summary>
    /// Rounds up: 5 coins in rows of 4 give (5 + 3) / 4 = 2 rows, and no coins give 0.
    /// </summary>
    int RowCountOf(int count, double width) => (count + RowLengthOf(width) - 1) / RowLengthOf(width);

    /// <summary>
    /// A count of 0 gives -Gap, which loses against the other kind's width in Size.
    /// </summary>
    double RowWidthOf(int count, double width) => Math.Min(count, RowLengthOf(width)) * (width + Gap) - Gap;

    public override Vec Size =>
        (
            Math.Max(RowWidthOf(notes.Count, NoteWidth), RowWidthOf(coins.Count, CoinSize)),
            RowCountOf(notes.Count, NoteWidth) * (NoteHeight + Gap) + RowCountOf(coins.Count, CoinSize) * (CoinSize + Gap) - Gap
        );

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < notes.Count; i++)
            DrawNote(canvas, notes[i] / 100, TopLeftOf(i, NoteWidth, NoteHeight, 0));
        for (int i = 0; i < coins.Count; i++)
            DrawCoin(canvas, coins[i], TopLeftOf(i, CoinSize, CoinSize, RowCountOf(notes.Count, NoteWidth) * (NoteHeight + Gap)));
    }

    /// <summary>The upper left corner of a banknote or coin. The first one stands on the left, in Arabic on the right.</summary>
    Vec TopLeftOf(int index, double width, double height, double top)
    {
        // The offset is measured from the side where reading begins. With 4 in a row, index 5
        // stands in the second column of the second row.
        var offset = index % RowLengthOf(width) * (width + Gap);
        return (Language.IsArabic ? Size.X - offset - width : offset, top + index / RowLengthOf(width) * (height + Gap));
    }

    static void DrawNote(ICanvas canvas, int dinars, Vec topLeft)
    {
        canvas.Rectangle(
            topLeft,
            (NoteWidth, NoteHeight),
            dinars switch
            {
                1 => "#CFE8D6",
                5 => "#F6D9C4",
                10 => "#CFE0F4",
                20 => "#E4D6EE",
                _ => "#F9D6D2",
            },
            Colours.Text,
            StrokeWidth,
            14
        );
        canvas.Rectangle(topLeft + (16, 16), (NoteWidth - 32, NoteHeight - 32), "", Colours.Muted, 3, 8);
        DrawText(canvas, $"{dinars} JD", topLeft + (NoteWidth / 2, NoteHeight / 2), 70, bold: true);
    }

    static void DrawCoin(ICanvas canvas, int piastres, Vec topLeft)
    {
        var centre = topLeft + (CoinSize / 2, CoinSize / 2);
        canvas.Ellipse(centre, (CoinSize / 2, CoinSize / 2), piastres < 25 ? "#DDE1E6" : "#F3D98B", Colours.Text, StrokeWidth);
        canvas.Ellipse(centre, (CoinSize / 2 - 14, CoinSize / 2 - 14), "", Colours.Muted, 3);
        DrawText(canvas, $"{piastres}", centre - (0, 14), 66, bold: true);
        var unit = NounForms.For(piastres) switch
        {
            NounForm.Few => "piastresShort",
            NounForm.Many => "piastresMany",
            _ => "piastreShort",
        };
        DrawText(canvas, Terms.Get(unit), centre + (0, 44), 34);
    }
}
