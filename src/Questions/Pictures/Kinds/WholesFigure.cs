namespace Vantoq.Questions;

/// <summary>A mixed number as circles: full ones, and one of which a part is shaded. Several such numbers stand below one another.</summary>
sealed class WholesFigure(params WholesFigure.Row[] rows) : Figure
{
    /// <summary>"Undivided" wholes show no parts: only the last shape says how many there are.</summary>
    public readonly record struct Row(int Wholes, int Shaded, int Parts, bool Undivided, string Text = "");

    const double Most = 160,
        Gap = 24,
        Words = 190;
    readonly double side = Math.Min(Most, (900 - (rows.Any(row => row.Text != "") ? Words : 0)) / rows.Max(row => row.Wholes + 1) - Gap);

    double Left => rows.Any(row => row.Text != "") ? Words : 0;
    public override Vec Size => (Left + rows.Max(row => row.Wholes + 1) * (side + Gap), rows.Length * (side + Gap));

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < rows.Length; i++)
        {
            var (row, y) = (rows[i], i * (side + Gap) + side / 2 + 4);
            Write(canvas, row.Text, (Words / 2 - 10, y), 56, bold: true);
            for (int shape = 0; shape <= row.Wholes; shape++)
            {
                Vec centre = (Left + shape * (side + Gap) + side / 2 + 4, y),
                    radii = (side / 2, side / 2);
                var isWhole = shape < row.Wholes;
                if (isWhole && row.Undivided)
                    canvas.Ellipse(centre, radii, Colours.Orange, Colours.Text, 3);
                else
                    for (int part = 0; part < row.Parts; part++)
                        canvas.Slice(
                            centre,
                            radii,
                            360.0 * part / row.Parts,
                            360.0 / row.Parts,
                            isWhole || part < row.Shaded ? Colours.Orange : Colours.Card,
                            Colours.Text,
                            3
                        );
            }
        }
    }
}
