/*
 * Draws each number as a centred row of single characters in cells of equal width, so that a
 * digit's index alone gives its position. Draw asks PlaceOf for the index of the marked digit,
 * then colours that digit red and underlines its cell. The two lists run in parallel: places needs
 * an entry for each number.
 */
namespace Vantoq.Questions;

/// <summary>Large numbers below one another, each with one digit underlined: place 100 marks the hundreds.</summary>
sealed class DigitFigure(List<string> numbers, List<double> places) : Figure
{
    const double Digit = 66,
        Step = 140,
        Large = 92,
        Air = 46;

    public override Vec Size => (numbers.Max(number => number.Length) * Digit + 2 * Air, numbers.Count * Step + 20);

    public override void Draw(ICanvas canvas)
    {
        Card(canvas, default, Size, Colours.PaleBlue, "");
        for (int row = 0; row < numbers.Count; row++)
        {
            double left = (Size.X - numbers[row].Length * Digit) / 2,
                middle = (row + .5) * Step;
            // Log10 can land just beside a whole number, and the cast alone would cut it down to
            // the wrong power.
            var marked = PlaceOf(numbers[row], (int)Math.Round(Math.Log10(places[row])));
            for (int i = 0; i < numbers[row].Length; i++)
                Write(
                    canvas,
                    numbers[row][i].ToString(),
                    (left + (i + .5) * Digit, middle),
                    Large,
                    i == marked ? Colours.Red : Colours.Text,
                    true
                );
            canvas.Line((left + marked * Digit + 6, middle + 56), (left + (marked + 1) * Digit - 6, middle + 56), Colours.Red, 8);
        }
    }

    /// <summary>Where the digit for this power of ten stands in the text.</summary>
    static int PlaceOf(string number, int power)
    {
        // Without a point, the ones digit is the last character. In "4728", power 2 gives 4 - 1 -
        // 2 = 1, the 7; in "3.45", power -1 skips the point and gives 1 + 1 = 2, the 4.
        var point = number.IndexOf('.') is >= 0 and var found ? found : number.Length;
        return power < 0 ? point - power : point - 1 - power;
    }
}
