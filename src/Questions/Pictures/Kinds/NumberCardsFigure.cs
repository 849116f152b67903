/*
 * Sets the numbers out in a grid of at most five columns, filled row by row; Size and Draw share
 * cardsPerRow.
 */
namespace Vantoq.Questions;

/// <summary>A card for each number, in rows that run from left to right in every language.</summary>
sealed class NumberCardsFigure(IReadOnlyList<double> numbers) : Figure
{
    const double CardWidth = 120,
        CardHeight = 150,
        Gap = 24;
    /// <summary>
    /// The list must not be empty, because Size divides by this. Seven numbers give 5 in a row and
    /// (7 + 4) / 5 = 2 rows, so a height of 2 * 174 - 24 = 324.
    /// </summary>
    readonly int cardsPerRow = Math.Min(5, numbers.Count);
    public override Vec Size =>
        (cardsPerRow * (CardWidth + Gap) - Gap, (numbers.Count + cardsPerRow - 1) / cardsPerRow * (CardHeight + Gap) - Gap);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < numbers.Count; i++)
        {
            Vec topLeft = (i % cardsPerRow * (CardWidth + Gap), i / cardsPerRow * (CardHeight + Gap));
            DrawCard(canvas, topLeft, (CardWidth, CardHeight), Colours.PaleBlue, Colours.Blue);
            DrawText(canvas, NumberText.Format(numbers[i]), topLeft + (CardWidth / 2, CardHeight / 2), 64, bold: true);
        }
    }
}
