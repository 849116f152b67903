/*
 * Draws figures made of counted things: a grid of sorts, a spinner and a pictograph. The grid and
 * the spinner first unroll their numbers into one entry per cell or sector, and look up colour
 * names in NamedColours while drawing. The pictograph keeps a row for each name and mirrors its
 * layout in Arabic.
 */
namespace Vantoq.App;

/// <summary>Colours that texts can name.</summary>
static class NamedColours
{
    /// <summary>
    /// Must stay above Usual, which copies the keys: static fields are set in the order of the
    /// text. A new entry also becomes part of Usual.
    /// </summary>
    static readonly Dictionary<string, string> all = new()
    {
        ["red"] = Colours.Red, ["blue"] = Colours.Blue, ["yellow"] = Colours.Yellow, ["green"] = Colours.Green, ["purple"] = Colours.Purple, ["orange"] = Colours.Orange, ["pink"] = Colours.Pink, ["white"] = Colours.Card,
    };
    /// <summary>In the order in which pictures take them where nothing else is said.</summary>
    public static readonly List<string> Usual = [.. all.Keys];
    /// <summary>
    /// The name must match exactly, capitals included; any other one ends the drawing with a
    /// FormatException.
    /// </summary>
    public static string Of(string name) => all.TryGetValue(name, out var colour) ? colour : throw new FormatException($"there is no colour \"{name}\"");
}

/// <summary>Several sorts of things or plain shapes, each as many times as its number says, one after another in rows.</summary>
sealed class SortsFigure(List<string> things, List<int> numbers, List<string> colours, int inARow) : Figure
{
    /// <summary>
    /// Numbers 2 and 3 become 0, 0, 1, 1, 1, so the place in the list gives the cell and the value
    /// gives the sort.
    /// </summary>
    readonly List<int> sorts = [.. numbers.SelectMany((count, sort) => Enumerable.Repeat(sort, count))];
    /// <summary>
    /// Rounds up, so 7 things in rows of 3 need 3 rows.
    /// </summary>
    int Rows => Math.Max(1, (sorts.Count + inARow - 1) / inARow);
    /// <summary>
    /// The tightest limit wins: 20 things in rows of 10 get min(150, 90, 310) = 90.
    /// </summary>
    double Cell => Math.Min(150, Math.Min(900.0 / inARow, 620.0 / Rows));

    public override Vec Size => (inARow * Cell, Rows * Cell);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < sorts.Count; i++)
        {
            // A margin of 8% on each side leaves 84% of the cell.
            Vec corner = (i % inARow * Cell + Cell * .08, i / inARow * Cell + Cell * .08), size = (Cell * .84, Cell * .84);
            Draw(canvas, things[sorts[i] % things.Count], NamedColours.Of(colours[sorts[i] % colours.Count]), corner, size);
        }
    }
    static void Draw(ICanvas canvas, string thing, string colour, Vec corner, Vec size)
    {
        switch (thing)
        {
            case "circle": canvas.Ellipse(corner + size * .5, size * .5, colour, Colours.Text, Line); break;
            case "square": canvas.Rectangle(corner, size, colour, Colours.Text, Line, 8); break;
            case "triangle": canvas.Polygon([corner + (size.X / 2, 0), corner + size, corner + (0, size.Y)], colour, Colours.Text, Line); break;
            case "octagon": canvas.Polygon([.. Enumerable.Range(0, 8).Select(i => corner + size * .5 + (size.X * .54 * Math.Cos((i + .5) * Math.PI / 4), size.X * .54 * Math.Sin((i + .5) * Math.PI / 4)))], colour, Colours.Text, Line); break;
            default: Thing(canvas, thing, corner, size); break;
        }
    }
}

/// <summary>A wheel with equal sectors in several colours, and an arrow to spin.</summary>
sealed class SpinnerFigure(List<int> numbers, List<string> colours) : Figure
{
    const double Radius = 260;
    public override Vec Size => (2 * Radius + 10, 2 * Radius + 10);
    public override void Draw(ICanvas canvas)
    {
        // Colours aren't repeated here: each number needs a colour at its own index, even if it is
        // 0.
        List<string> sectors = [.. numbers.SelectMany((count, i) => Enumerable.Repeat(NamedColours.Of(colours[i]), count))];
        var centre = Size * .5;
        for (int i = 0; i < sectors.Count; i++) canvas.Slice(centre, (Radius, Radius), 360.0 * i / sectors.Count, 360.0 / sectors.Count, sectors[i], Colours.Card, 6);
        // Lasts until the method ends, so the arrow is drawn around (0, 0) and whatever belongs to
        // the wheel must come before.
        using var _ = canvas.Shift(centre, 40); // between sectors of the usual numbers
        canvas.Line((0, 70), (0, -120), Colours.Text, 16);
        canvas.Polygon([(-32, -110), (0, -175), (32, -110)], Colours.Text);
        canvas.Ellipse((0, 0), (26, 26), Colours.Text, Colours.Card, 6);
    }
}

/// <summary>Rows of like pictures that stand for numbers, with a name before each, a title above and a key below: so much is one picture worth.</summary>
sealed class PictographFigure(string title, List<string> names, List<string> things, List<int> numbers, string worth) : Figure
{
    const double Row = 110, Icon = 84, Key = 100;
    /// <summary>
    /// Names wider than 310 no longer widen the column; they are written with a limited room
    /// instead.
    /// </summary>
    readonly double nameWidth = Math.Min(360, names.Max(name => WidthOf(name, 46)) + 50);
    /// <summary>
    /// Room for at least five pictures, so small numbers don't make a narrow card: 3 gives 5 * 96 +
    /// 30 = 510, and 8 gives 798.
    /// </summary>
    double Icons => Math.Max(5, numbers.Max()) * (Icon + 12) + 30;
    double Top => title == "" ? 0 : Row;

    public override Vec Size => (nameWidth + Icons, Top + names.Count * Row + (worth == "" ? 0 : Key));
    public override void Draw(ICanvas canvas)
    {
        var arabic = Language.IsArabic;
        Card(canvas, (0, 0), (Size.X, Top + names.Count * Row));
        Write(canvas, title, (Size.X / 2, Row / 2), 50, bold: true, room: Size.X - 40);
        for (int i = 0; i < names.Count; i++)
        {
            var y = Top + i * Row;
            // Without a title the first row begins at 0, where the edge of the card is enough.
            if (y > 0) canvas.Line((0, y), (Size.X, y), Colours.Line, 3);
            Write(canvas, names[i], (arabic ? Size.X - nameWidth / 2 : nameWidth / 2, y + Row / 2), 46, bold: true, room: nameWidth - 30);
            // In Arabic the names stand at the right, and the pictures run from them to the left.
            for (int k = 0; k < numbers[i]; k++)
                Thing(canvas, things[i % things.Count], (arabic ? Icons - 15 - (k + 1) * (Icon + 12) : nameWidth + 15 + k * (Icon + 12), y + (Row - Icon) / 2), (Icon, Icon));
        }
        if (worth == "") return;
        // The key lies below the card. Side puts the picture before the equals sign in reading
        // direction and the worth after it, so both change places in Arabic.
        double middle = Size.X / 2, bottom = Size.Y - Key / 2 + 8, side = arabic ? 1 : -1;
        Thing(canvas, things[0], (middle + side * 100 - Icon / 2, bottom - Icon / 2), (Icon, Icon));
        Write(canvas, "=", (middle, bottom), 50, bold: true);
        Write(canvas, worth, (middle - side * (60 + WidthOf(worth) / 2), bottom), bold: true);
    }
}
