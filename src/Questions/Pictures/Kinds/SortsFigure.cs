namespace Vantoq.Questions;

/// <summary>Several sorts of things or plain shapes, each as many times as its number says, one after another in rows that are easy to count.</summary>
sealed class SortsFigure(List<string> things, List<int> numbers, List<string> colours, int mostInARow = 0) : Figure
{
    /// <summary>So many cells stand behind the things; some may stay empty.</summary>
    public int Cells { get; init; }

    /// <summary>So many of the last things are crossed out.</summary>
    public int Crossed { get; init; }

    /// <summary>The lowest row is the first one, so that nothing floats.</summary>
    public bool Piled { get; init; }

    /// <summary>No other figure stands beside this one, so a single thing may be large.</summary>
    public bool IsAlone { get; set; }

    readonly List<int> sorts = [.. numbers.SelectMany((count, sort) => Enumerable.Repeat(sort, count))];
    int All => Math.Max(sorts.Count, Cells);

    /// <summary>Four are two and two, as children learn to see them.</summary>
    int InARow =>
        mostInARow > 0 ? mostInARow
        : All > 25 ? 10
        : All == 4 && things.Count == 1 ? 2
        : 5;
    int Rows => Math.Max(1, (All + InARow - 1) / InARow);
    double Cell => IsAlone && All == 1 ? 300 : Math.Min(150, Math.Min(900.0 / InARow, 620.0 / Rows));

    public override Vec Size => (Math.Clamp(All, 1, InARow) * Cell, Rows * Cell);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < All; i++)
        {
            var row = Piled ? Rows - 1 - i / InARow : i / InARow;
            Vec corner = (Left(i % InARow * Cell), row * Cell),
                air = (Cell * .08, Cell * .08),
                size = (Cell * .84, Cell * .84);
            if (Cells > 0)
                canvas.Rectangle(corner, (Cell, Cell), Colours.Card, Colours.Faint, Line);
            if (i >= sorts.Count)
                continue;
            DrawSort(canvas, things[sorts[i] % things.Count], NamedColours.Of(colours[sorts[i] % colours.Count]), corner + air, size);
            if (i < sorts.Count - Crossed)
                continue;
            canvas.Line(corner + air, corner + air + size, Colours.Red, 2 * Line);
            canvas.Line(corner + air + (size.X, 0), corner + air + (0, size.Y), Colours.Red, 2 * Line);
        }
    }

    /// <summary>In Arabic rows begin on the right.</summary>
    double Left(double before) => Language.IsArabic ? Size.X - Cell - before : before;

    /// <summary>A plain shape in its colour, or the drawing of a thing.</summary>
    internal static void DrawSort(ICanvas canvas, string thing, string colour, Vec corner, Vec size)
    {
        switch (thing)
        {
            case "circle":
                canvas.Ellipse(corner + size * .5, size * .5, colour, Colours.Text, Line);
                break;
            case "square":
                canvas.Rectangle(corner, size, colour, Colours.Text, Line, 8);
                break;
            case "triangle":
                canvas.Polygon([corner + (size.X / 2, 0), corner + size, corner + (0, size.Y)], colour, Colours.Text, Line);
                break;
            case "octagon":
                Vec CornerAt(double angle) => corner + size * .5 + (size.X * .54 * Math.Cos(angle), size.X * .54 * Math.Sin(angle));
                canvas.Polygon([.. Enumerable.Range(0, 8).Select(i => CornerAt((i + .5) * Math.PI / 4))], colour, Colours.Text, Line);
                break;
            case "bottle":
                Vec[] outline = [(.4, 0), (.6, 0), (.6, .26), (.78, .44), (.78, 1), (.22, 1), (.22, .44), (.4, .26)];
                canvas.Polygon([.. outline.Select(point => corner + point * size)], colour, Colours.Text, Line);
                break;
            default:
                Thing(canvas, thing, corner, size);
                break;
        }
    }
}
