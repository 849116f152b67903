namespace Vantoq.Questions;

/// <summary>Notes and coins, each with its value in piastres; a dinar has a hundred.</summary>
sealed class MoneyFigure(List<int> values, int row = 4) : Figure
{
    const double NoteWidth = 380,
        NoteHeight = 190,
        Coin = 180,
        Gap = 30,
        Widest = 900;
    readonly List<int> notes = values.FindAll(value => value >= 100),
        coins = values.FindAll(value => value < 100);

    int InARow(double width) => Math.Min(row, (int)((Widest + Gap) / (width + Gap)));

    int Rows(int count, double width) => (count + InARow(width) - 1) / InARow(width);

    double Width(int count, double width) => Math.Min(count, InARow(width)) * (width + Gap) - Gap;

    public override Vec Size =>
        (
            Math.Max(Width(notes.Count, NoteWidth), Width(coins.Count, Coin)),
            Rows(notes.Count, NoteWidth) * (NoteHeight + Gap) + Rows(coins.Count, Coin) * (Coin + Gap) - Gap
        );

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < notes.Count; i++)
            Note(canvas, notes[i] / 100, At(i, NoteWidth, NoteHeight, 0));
        for (int i = 0; i < coins.Count; i++)
            Piece(canvas, coins[i], At(i, Coin, Coin, Rows(notes.Count, NoteWidth) * (NoteHeight + Gap)));
    }

    /// <summary>The first one stands where reading begins.</summary>
    Vec At(int i, double width, double height, double top)
    {
        var before = i % InARow(width) * (width + Gap);
        return (Language.IsArabic ? Size.X - before - width : before, top + i / InARow(width) * (height + Gap));
    }

    static void Note(ICanvas canvas, int dinars, Vec corner)
    {
        canvas.Rectangle(
            corner,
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
            Line,
            14
        );
        canvas.Rectangle(corner + (16, 16), (NoteWidth - 32, NoteHeight - 32), "", Colours.Faint, 3, 8);
        Write(canvas, $"{dinars} JD", corner + (NoteWidth / 2, NoteHeight / 2), 70, bold: true);
    }

    static void Piece(ICanvas canvas, int piastres, Vec corner)
    {
        var middle = corner + (Coin / 2, Coin / 2);
        canvas.Ellipse(middle, (Coin / 2, Coin / 2), piastres < 25 ? "#DDE1E6" : "#F3D98B", Colours.Text, Line);
        canvas.Ellipse(middle, (Coin / 2 - 14, Coin / 2 - 14), "", Colours.Faint, 3);
        Write(canvas, $"{piastres}", middle - (0, 14), 66, bold: true);
        Write(canvas, Terms.Get(NounForms.For(piastres) == NounForm.Few ? "piastresShort" : "piastreShort"), middle + (0, 44), 34);
    }
}
