/*
 * Aligns numbers by counting the columns needed before and after the point over all rows and the
 * result, then placing each character relative to its number's own point. Size and WriteDigits
 * both rely on these two counts.
 */
namespace Vantoq.Questions;

/// <summary>Written arithmetic: digits stand below one another, the points too.</summary>
sealed class ColumnFigure(List<string> rows, string sign, string result) : Figure
{
    const double Digit = 62,
        Step = 92,
        Large = 76,
        Air = 46;
    /// <summary>
    /// "3.25" needs 4 - 2 = 2 columns after the point, and "12" needs none because Math.Min stops
    /// at its length. The extra column before the point leaves room for the sign.
    /// </summary>
    readonly int after = rows.Append(result).Max(row => row.Length - Math.Min(row.Length, Whole(row) + 1)),
        before = rows.Append(result).Max(Whole) + 1;

    /// <summary>How many digits stand before the point.</summary>
    static int Whole(string number) => number.IndexOf('.') is var point and >= 0 ? point : number.Length;

    public override Vec Size => ((before + after) * Digit + 2 * Air, (rows.Count + 1) * Step + 2 * Air);

    public override void Draw(ICanvas canvas)
    {
        Card(canvas, default, Size, Colours.Card);
        for (int i = 0; i < rows.Count; i++)
            WriteDigits(canvas, rows[i], Air + (i + .5) * Step);
        Write(canvas, sign, (Air + Digit * .3, Air + (rows.Count - .5) * Step), Large, Colours.Blue, true);
        var line = Air + rows.Count * Step;
        canvas.Line((Air, line), (Size.X - Air, line), Colours.Text, 6);
        // An unknown result has no digits to align, so its box is centred on the card.
        if (result is "" or "?")
            Unknown.Draw(canvas, (Size.X / 2, line + Step / 2 + 8), 76);
        else
            WriteDigits(canvas, result, line + Step / 2 + 6);
    }

    void WriteDigits(ICanvas canvas, string number, double y)
    {
        var point = Whole(number);
        for (int i = 0; i < number.Length; i++)
        {
            // With before = 3, the characters of "3.25" stand at 2.5, 3, 3.5 and 4.5: digits in
            // mid-column, the point on the border.
            var column = before - point + i + .5 * Math.Sign(point - i);
            Write(canvas, number[i].ToString(), (Air + column * Digit, y), Large, bold: true);
        }
    }
}
