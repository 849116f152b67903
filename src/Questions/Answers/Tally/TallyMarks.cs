namespace Vantoq.Questions;

/// <summary>
/// Draws lines of tally marks, each with its own number and colour. The marks are in bundles of five, with the fifth across the other four.
/// </summary>
sealed class TallyMarks(params (int Count, string Colour)[] lines) : IDrawing
{
    const double StrokeDistance = 17,
        BundleWidth = 6 * StrokeDistance,
        StrokeHeight = 64,
        Width = 3 * BundleWidth;

    public void Draw(ICanvas canvas, Vec size)
    {
        var lineHeight = size.Y / lines.Length;
        for (int i = 0; i < lines.Length; i++)
        {
            var scale = Math.Min(size.X / Width, lineHeight / (StrokeHeight + 16));
            using var _ = canvas.PushTransform((Language.IsArabic ? size.X - Width * scale : 0, lineHeight * (i + .5)), 0, scale, scale);
            for (int markIndex = 0; markIndex < lines[i].Count; markIndex++)
                DrawMark(canvas, markIndex, lines[i].Colour);
        }
    }

    /// <summary>Draws the tally mark with this index. In Arabic, the first mark is on the right.</summary>
    static void DrawMark(ICanvas canvas, int index, string colour)
    {
        double bundleX = index / 5 * BundleWidth,
            x = bundleX + (index % 5 + 1) * StrokeDistance;
        double Mirrored(double position) => Language.IsArabic ? Width - position : position;
        if (index % 5 < 4)
            canvas.Line((Mirrored(x), -StrokeHeight / 2), (Mirrored(x), StrokeHeight / 2), colour, 7);
        else
            canvas.Line(
                (Mirrored(bundleX + StrokeDistance * .3), StrokeHeight * .35),
                (Mirrored(bundleX + StrokeDistance * 4.7), -StrokeHeight * .35),
                colour,
                7
            );
    }
}
