/*
 * Places things in one or two rows, each above a box for its tag. Width is shared by all columns,
 * so Size and Draw agree on the grid and the boxes are equally wide.
 */
namespace Vantoq.App;

/// <summary>Things with a tag below each: price, mass, length, name.</summary>
sealed class TaggedFigure(List<string> things, List<string> tags) : Figure
{
    const double Drawn = 200, Tag = 84, Gap = 40;
    /// <summary>
    /// Five things make a row of three and a row of two.
    /// </summary>
    readonly int inARow = things.Count > 4 ? (things.Count + 1) / 2 : things.Count;
    /// <summary>
    /// Measured at first use and then kept; the result is at least 200, so 0 can only mean not yet
    /// measured.
    /// </summary>
    double Width => field > 0 ? field : field = Math.Max(Drawn, tags.Select(tag => WidthOf(tag) + 50).DefaultIfEmpty().Max());

    public override Vec Size => (inARow * (Width + Gap) - Gap, (things.Count + inARow - 1) / inARow * (Drawn + Tag + 46) - 26);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < things.Count; i++)
        {
            double x = Column(i) * (Width + Gap), y = i / inARow * (Drawn + Tag + 46);
            Thing(canvas, things[i], (x + (Width - Drawn) / 2, y), (Drawn, Drawn));
            // A missing or empty tag leaves its place free.
            if (i >= tags.Count || tags[i] == "") continue;
            canvas.Rectangle((x, y + Drawn + 16), (Width, Tag), "#FFF6D6", Colours.Yellow, 4, 20);
            Write(canvas, tags[i], (x + Width / 2, y + Drawn + 16 + Tag / 2), bold: true, room: Width - 20);
        }
    }
    /// <summary>The first one stands where reading begins.</summary>
    int Column(int i) => Language.IsArabic ? Math.Min(inARow, things.Count - i / inARow * inARow) - 1 - i % inARow : i % inARow;
}
