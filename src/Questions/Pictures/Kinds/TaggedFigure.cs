/*
 * Lays things out in one row, or in two once there are more than four, each with an optional name
 * and tag below. The widest tag sets the width of all columns; names don't widen them but get that
 * width as their room.
 */
namespace Vantoq.Questions;

/// <summary>Things with a tag below each: price, mass, length, name. Between them there may be the thing's name, too.</summary>
sealed class TaggedFigure(List<string> things, List<string> tags, List<string> names) : Figure
{
    const double Drawn = 200,
        Tag = 84,
        Gap = 40;
    readonly double named = names.Count > 0 ? 50 : 0;
    double Row => Drawn + named + Tag + 46;
    /// <summary>
    /// Rounding up gives the first row the extra thing: 7 things stand as 4 and 3.
    /// </summary>
    readonly int inARow = things.Count > 4 ? (things.Count + 1) / 2 : things.Count;
    double Width => field > 0 ? field : field = Math.Max(Drawn, tags.Select(tag => WidthOf(tag) + 50).DefaultIfEmpty().Max());

    /// <summary>
    /// The row count is rounded up, so 5 things at 3 a row give (5 + 2) / 3 = 2. Each row has 30
    /// spare below its tag, of which the last keeps 4.
    /// </summary>
    public override Vec Size => (inARow * (Width + Gap) - Gap, (things.Count + inARow - 1) / inARow * Row - 26);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < things.Count; i++)
        {
            double x = Column(i) * (Width + Gap),
                y = i / inARow * Row,
                tag = y + Drawn + named + 16;
            Thing(canvas, things[i], (x + (Width - Drawn) / 2, y), (Drawn, Drawn));
            Write(canvas, names.ElementAtOrDefault(i) ?? "", (x + Width / 2, y + Drawn + 30), 44, room: Width);
            if (i >= tags.Count || tags[i] == "")
                continue;
            canvas.Rectangle((x, tag), (Width, Tag), "#FFF6D6", Colours.Yellow, 4, 20);
            Write(canvas, tags[i], (x + Width / 2, tag + Tag / 2), bold: true, room: Width - 20);
        }
    }

    /// <summary>The first one stands where reading begins.</summary>
    int Column(int i) => Language.IsArabic ? Math.Min(inARow, things.Count - i / inARow * inARow) - 1 - i % inARow : i % inARow;
}
