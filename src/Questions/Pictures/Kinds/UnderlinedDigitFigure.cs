namespace Vantoq.Questions;

/// <summary>
/// Numbers one below the other, each with one digit underlined. The digit is given by its place value, such as 100 for the hundreds.
/// </summary>
sealed class UnderlinedDigitFigure(List<string> numbers, List<double> placeValues) : Figure
{
    const double DigitWidth = 66,
        RowHeight = 140,
        DigitFontSize = 92,
        Padding = 46;

    public override Vec Size => (numbers.Max(number => number.Length) * DigitWidth + 2 * Padding, numbers.Count * RowHeight + 20);

    public override void Draw(ICanvas canvas)
    {
        DrawCard(canvas, default, Size, Colours.PaleBlue, "");
        for (int row = 0; row < numbers.Count; row++)
        {
            double left = (Size.X - numbers[row].Length * DigitWidth) / 2,
                centreY = (row + .5) * RowHeight;
            var underlinedIndex = DigitIndexOf(numbers[row], (int)Math.Round(Math.Log10(placeValues[row])));
            for (int i = 0; i < numbers[row].Length; i++)
                DrawText(
                    canvas,
                    numbers[row][i].ToString(),
                    (left + (i + .5) * DigitWidth, centreY),
                    DigitFontSize,
                    i == underlinedIndex ? Colours.Red : Colours.Text,
                    true
                );
            canvas.Line(
                (left + underlinedIndex * DigitWidth + 6, centreY + 56),
                (left + (underlinedIndex + 1) * DigitWidth - 6, centreY + 56),
                Colours.Red,
                8
            );
        }
    }

    /// <summary>The index, in the text of a number, of the digit for a power of ten: power 2 is the hundreds.</summary>
    static int DigitIndexOf(string number, int power)
    {
        var pointIndex = number.IndexOf('.') is >= 0 and var index ? index : number.Length;
        return power < 0 ? pointIndex - power : pointIndex - 1 - power;
    }
}
