namespace Vantoq.Questions;

/// <summary>
/// Pictures with signs between them, from left to right in every language, as a sum is written. With arrows between them they run as people read.
/// Two groups that would become too small to count stand one below the other.
/// </summary>
sealed class SumFigure(List<Figure> pictures, List<string> signs) : Figure
{
    const double Sign = 130,
        WidestSum = 1100;
    public override IEnumerable<Figure> Inside => pictures.SelectMany(picture => picture.Inside);
    bool StandsBelow => signs is ["+"] && Along(pictures, figure => figure.Size.X) > WidestSum;

    static double Along(List<Figure> figures, Func<Figure, double> length) => figures.Sum(length) + (figures.Count - 1) * Sign;

    public override Vec Size =>
        StandsBelow
            ? (pictures.Max(figure => figure.Size.X), Along(pictures, figure => figure.Size.Y))
            : (Along(pictures, figure => figure.Size.X), pictures.Max(figure => figure.Size.Y));

    public override void Draw(ICanvas canvas)
    {
        var (isBelow, fromRight, middle, end) = (StandsBelow, Language.IsArabic && signs.Contains("→"), Size * .5, 0.0);
        Vec At(double along) => isBelow ? (middle.X, along) : (fromRight ? Size.X - along : along, middle.Y);
        for (int i = 0; i < pictures.Count; i++)
        {
            var (size, start) = (pictures[i].Size, end);
            end += isBelow ? size.Y : size.X;
            using (canvas.Shift(At((start + end) / 2) - size * .5))
                pictures[i].Draw(canvas);
            end += Sign;
            if (i == signs.Count)
                break;
            if (signs[i] == EmptySign.Mark)
                EmptySign.Draw(canvas, At(end - Sign / 2), 110);
            else
                Write(canvas, fromRight ? "←" : signs[i], At(end - Sign / 2), 110, bold: true);
        }
    }
}
