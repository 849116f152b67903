namespace Vantoq.Questions;

/// <summary>Numbered figures in a row, each of so many triangles or squares: in rows of that many, or about as high as wide.</summary>
sealed class GrowingFigure(List<int> counts, string shape, string name, int row = 0) : Figure
{
    const double Width = 290,
        Height = 300,
        Text = 60;
    public override Vec Size => (counts.Count * Width, Height + Text);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < counts.Count; i++)
        {
            var left = (Language.IsArabic ? counts.Count - 1 - i : i) * Width;
            var inARow = row > 0 ? row : (int)Math.Ceiling(Math.Sqrt(counts[i]));
            var cell = Math.Min(90, (Width - 40) / inARow);
            for (int part = 0; part < counts[i]; part++)
            {
                Vec corner = (left + (Width - inARow * cell) / 2 + part % inARow * cell + 4, Height - (part / inARow + 1) * cell),
                    size = (cell - 8, cell - 8);
                if (shape == "triangle")
                    canvas.Polygon([corner + (size.X / 2, 0), corner + size, corner + (0, size.Y)], Colours.Yellow, Colours.Text, Line);
                else
                    canvas.Rectangle(corner, size, Colours.Blue, Colours.Text, 3, 6);
            }
            Write(canvas, name.Replace("@x0@", $"{i + 1}"), (left + Width / 2, Height + Text / 2), 40, room: Width - 20);
        }
    }
}
