/*
 * Lays the circles of all rows out on one grid. circleSize is worked out once, from the row with
 * the most circles, and both Size and Draw build on it, so circles are equally large in every row.
 * Draw goes through the rows, writes the text and then draws the wholes before the last circle.
 */
namespace Vantoq.Questions;

/// <summary>Mixed numbers, one in each row, as circles: a shaded circle for each whole, and one circle of which some parts are shaded.</summary>
sealed class MixedNumberFigure(params MixedNumberFigure.Row[] rows) : Figure
{
    /// <summary>A mixed number. If its wholes are undivided, only the last circle shows the parts.</summary>
    public readonly record struct Row(int WholeCount, int ShadedParts, int PartCount, bool AreWholesUndivided, string Text = "");

    const double MaxCircleSize = 160,
        Gap = 24,
        TextWidth = 190;
    /// <summary>
    /// The row with the most circles must fit into 900, less the text column if any row has a text.
    /// With texts and 5 wholes, 6 circles share 710, which gives 710 / 6 - 24, about 94; few
    /// circles stop at 160.
    /// </summary>
    readonly double circleSize = Math.Min(
        MaxCircleSize,
        (900 - (rows.Any(row => row.Text != "") ? TextWidth : 0)) / rows.Max(row => row.WholeCount + 1) - Gap
    );

    double CirclesLeft => rows.Any(row => row.Text != "") ? TextWidth : 0;
    public override Vec Size => (CirclesLeft + rows.Max(row => row.WholeCount + 1) * (circleSize + Gap), rows.Length * (circleSize + Gap));

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < rows.Length; i++)
        {
            var (row, y) = (rows[i], i * (circleSize + Gap) + circleSize / 2 + 4);
            DrawText(canvas, row.Text, (TextWidth / 2 - 10, y), 56, bold: true);
            // One circle more than there are wholes: 2 1/4 gives two full circles and a third with
            // 1 of 4 slices shaded. The last one is drawn even if ShadedParts is 0.
            for (int circle = 0; circle <= row.WholeCount; circle++)
            {
                Vec centre = (CirclesLeft + circle * (circleSize + Gap) + circleSize / 2 + 4, y),
                    radii = (circleSize / 2, circleSize / 2);
                var isWhole = circle < row.WholeCount;
                if (isWhole && row.AreWholesUndivided)
                    canvas.Ellipse(centre, radii, Colours.Orange, Colours.Text, 3);
                else
                    for (int part = 0; part < row.PartCount; part++)
                        canvas.Slice(
                            centre,
                            radii,
                            360.0 * part / row.PartCount,
                            360.0 / row.PartCount,
                            isWhole || part < row.ShadedParts ? Colours.Orange : Colours.CardBackground,
                            Colours.Text,
                            3
                        );
            }
        }
    }
}
