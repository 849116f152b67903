namespace Vantoq.Questions;

/// <summary>A card for each number, in rows that are always read from the left.</summary>
sealed class NumberCardsFigure(IReadOnlyList<double> numbers) : Figure
{
    const double Width = 120,
        Height = 150,
        Gap = 24;
    readonly int inARow = Math.Min(5, numbers.Count);
    public override Vec Size => (inARow * (Width + Gap) - Gap, (numbers.Count + inARow - 1) / inARow * (Height + Gap) - Gap);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < numbers.Count; i++)
        {
            Vec corner = (i % inARow * (Width + Gap), i / inARow * (Height + Gap));
            Card(canvas, corner, (Width, Height), Colours.PaleBlue, Colours.Blue);
            Write(canvas, NumberText.Of(numbers[i]), corner + (Width / 2, Height / 2), 64, bold: true);
        }
    }
}
