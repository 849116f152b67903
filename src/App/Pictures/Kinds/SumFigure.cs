/*
 * Sets pictures and signs in one row, each picture centred on a common middle line. Size and Draw
 * both allow a fixed width for each sign.
 */
namespace Vantoq.App;

/// <summary>Pictures with signs between them, from left to right in every language, as a sum is written.</summary>
sealed class SumFigure(List<Figure> pictures, List<string> signs) : Figure
{
    const double Sign = 130;
    /// <summary>
    /// Lets WeighingFigure find the cubes within a sum.
    /// </summary>
    internal override IEnumerable<Figure> Inside => pictures.SelectMany(picture => picture.Inside);
    public override Vec Size => (pictures.Sum(picture => picture.Size.X) + signs.Count * Sign, pictures.Max(picture => picture.Size.Y));
    public override void Draw(ICanvas canvas)
    {
        var (x, middle) = (0.0, Size.Y / 2);
        for (int i = 0; i < pictures.Count; i++)
        {
            using (canvas.Shift((x, middle - pictures[i].Size.Y / 2))) pictures[i].Draw(canvas);
            x += pictures[i].Size.X + Sign;
            // With one sign fewer than pictures, the row ends here after the last picture.
            if (i == signs.Count) break;
            if (signs[i] == EmptySign.Mark) EmptySign.Draw(canvas, (x - Sign / 2, middle), 110); else Write(canvas, signs[i], (x - Sign / 2, middle), 110, bold: true);
        }
    }
}
