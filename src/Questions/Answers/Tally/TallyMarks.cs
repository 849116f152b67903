namespace Vantoq.Questions;

/// <summary>Strokes in bundles of five, the fifth across the other four. A second line, below the pupil's strokes, can show the right ones.</summary>
sealed class TallyMarks(params (int Count, string Colour)[] lines) : IDrawing
{
    const double Step = 17,
        Bundle = 6 * Step,
        Stroke = 64,
        Width = 3 * Bundle;

    public void Draw(ICanvas canvas, Vec size)
    {
        var height = size.Y / lines.Length;
        for (int i = 0; i < lines.Length; i++)
        {
            var scale = Math.Min(size.X / Width, height / (Stroke + 16));
            using var _ = canvas.Shift((Language.IsArabic ? size.X - Width * scale : 0, height * (i + .5)), 0, scale, scale);
            for (int mark = 0; mark < lines[i].Count; mark++)
                DrawMark(canvas, mark, lines[i].Colour);
        }
    }

    /// <summary>Marks are counted from the side where reading begins.</summary>
    static void DrawMark(ICanvas canvas, int mark, string colour)
    {
        double bundle = mark / 5 * Bundle,
            x = bundle + (mark % 5 + 1) * Step;
        double At(double along) => Language.IsArabic ? Width - along : along;
        if (mark % 5 < 4)
            canvas.Line((At(x), -Stroke / 2), (At(x), Stroke / 2), colour, 7);
        else
            canvas.Line((At(bundle + Step * .3), Stroke * .35), (At(bundle + Step * 4.7), -Stroke * .35), colour, 7);
    }
}
