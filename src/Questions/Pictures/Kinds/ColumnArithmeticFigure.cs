namespace Vantoq.Questions;

/// <summary>Column arithmetic: numbers one below the other, with their decimal points aligned, then a line and the result.</summary>
sealed class ColumnArithmeticFigure(List<string> rows, string sign, string result) : Figure
{
    const double DigitWidth = 62,
        RowHeight = 92,
        DigitFontSize = 76,
        Padding = 46;
    readonly int columnsAfterPoint = rows.Append(result).Max(row => row.Length - Math.Min(row.Length, IntegerDigitCountOf(row) + 1)),
        columnsBeforePoint = rows.Append(result).Max(IntegerDigitCountOf) + 1;

    /// <summary>The number of digits before the decimal point.</summary>
    static int IntegerDigitCountOf(string number) => number.IndexOf('.') is var pointIndex and >= 0 ? pointIndex : number.Length;

    public override Vec Size =>
        ((columnsBeforePoint + columnsAfterPoint) * DigitWidth + 2 * Padding, (rows.Count + 1) * RowHeight + 2 * Padding);

    public override void Draw(ICanvas canvas)
    {
        DrawCard(canvas, default, Size, Colours.CardBackground);
        for (int i = 0; i < rows.Count; i++)
            DrawDigits(canvas, rows[i], Padding + (i + .5) * RowHeight);
        DrawText(canvas, sign, (Padding + DigitWidth * .3, Padding + (rows.Count - .5) * RowHeight), DigitFontSize, Colours.Blue, true);
        var resultLineY = Padding + rows.Count * RowHeight;
        canvas.Line((Padding, resultLineY), (Size.X - Padding, resultLineY), Colours.Text, 6);
        if (result is "" or "?")
            UnknownNumberBox.Draw(canvas, (Size.X / 2, resultLineY + RowHeight / 2 + 8), 76);
        else
            DrawDigits(canvas, result, resultLineY + RowHeight / 2 + 6);
    }

    void DrawDigits(ICanvas canvas, string number, double y)
    {
        var pointIndex = IntegerDigitCountOf(number);
        for (int i = 0; i < number.Length; i++)
        {
            // a digit is centred in its column, and the decimal point stands between two columns
            var column = columnsBeforePoint - pointIndex + i + .5 * Math.Sign(pointIndex - i);
            DrawText(canvas, number[i].ToString(), (Padding + column * DigitWidth, y), DigitFontSize, bold: true);
        }
    }
}
