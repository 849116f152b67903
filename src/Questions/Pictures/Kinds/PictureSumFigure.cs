namespace Vantoq.Questions;

/// <summary>
/// Pictures with signs between them, from left to right in every language, like a sum. Pictures with arrows between them run
/// from right to left in Arabic. Two pictures with "+" stand one below the other if they would be too small side by side.
/// </summary>
sealed class PictureSumFigure(List<Figure> figures, List<string> signs) : Figure
{
    const double SignSize = 130,
        MaxWidth = 1100;
    public override IEnumerable<Figure> ComponentFigures => figures.SelectMany(picture => picture.ComponentFigures);
    bool IsVertical => signs is ["+"] && CalculateTotalLength(figures, figure => figure.Size.X) > MaxWidth;

    static double CalculateTotalLength(List<Figure> figures, Func<Figure, double> lengthOf) =>
        figures.Sum(lengthOf) + (figures.Count - 1) * SignSize;

    public override Vec Size =>
        IsVertical
            ? (figures.Max(figure => figure.Size.X), CalculateTotalLength(figures, figure => figure.Size.Y))
            : (CalculateTotalLength(figures, figure => figure.Size.X), figures.Max(figure => figure.Size.Y));

    public override void Draw(ICanvas canvas)
    {
        var (isVertical, isRightToLeft, centre, end) = (IsVertical, Language.IsArabic && signs.Contains("→"), Size * .5, 0.0);
        Vec PointAt(double distance) => isVertical ? (centre.X, distance) : (isRightToLeft ? Size.X - distance : distance, centre.Y);
        for (int i = 0; i < figures.Count; i++)
        {
            var (size, start) = (figures[i].Size, end);
            end += isVertical ? size.Y : size.X;
            using (canvas.PushTransform(PointAt((start + end) / 2) - size * .5))
                figures[i].Draw(canvas);
            end += SignSize;
            if (i == signs.Count)
                break;
            if (signs[i] == EmptyComparisonSign.Code)
                EmptyComparisonSign.Draw(canvas, PointAt(end - SignSize / 2), 110);
            else
                DrawText(canvas, isRightToLeft ? "←" : signs[i], PointAt(end - SignSize / 2), 110, bold: true);
        }
    }
}
