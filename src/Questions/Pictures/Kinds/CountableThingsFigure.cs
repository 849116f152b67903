namespace Vantoq.Questions;

/// <summary>Things or shapes in rows that are easy to count. Each kind comes as many times as its count says, one kind after the other.</summary>
sealed class CountableThingsFigure(List<string> things, List<int> counts, List<string> colours, int fixedRowLength = 0) : Figure
{
    /// <summary>How many cells of a grid are drawn behind the things. Some cells may stay empty.</summary>
    public int CellCount { get; init; }

    /// <summary>How many things are crossed out, counted from the last one.</summary>
    public int CrossedOutCount { get; init; }

    /// <summary>Whether the first row is the lowest one, so that the things look piled up.</summary>
    public bool IsPiled { get; init; }

    /// <summary>Whether no other figure stands beside this one. If so, a single thing is drawn larger.</summary>
    public bool IsAlone { get; set; }

    /// <summary>The kind of each thing, as an index into the lists of things and colours.</summary>
    readonly List<int> kindIndices = [.. counts.SelectMany((count, kind) => Enumerable.Repeat(kind, count))];
    int PlaceCount => Math.Max(kindIndices.Count, CellCount);

    /// <summary>How many things stand in a row. Four equal things stand as two and two, as children learn to see that number.</summary>
    int RowLength =>
        fixedRowLength > 0 ? fixedRowLength
        : PlaceCount > 25 ? 10
        : PlaceCount == 4 && things.Count == 1 ? 2
        : 5;
    int RowCount => Math.Max(1, (PlaceCount + RowLength - 1) / RowLength);
    double CellSize => IsAlone && PlaceCount == 1 ? 300 : Math.Min(150, Math.Min(900.0 / RowLength, 620.0 / RowCount));

    public override Vec Size => (Math.Clamp(PlaceCount, 1, RowLength) * CellSize, RowCount * CellSize);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < PlaceCount; i++)
        {
            var row = IsPiled ? RowCount - 1 - i / RowLength : i / RowLength;
            Vec cellTopLeft = (LeftOf(i % RowLength * CellSize), row * CellSize),
                padding = (CellSize * .08, CellSize * .08),
                size = (CellSize * .84, CellSize * .84);
            if (CellCount > 0)
                canvas.Rectangle(cellTopLeft, (CellSize, CellSize), Colours.CardBackground, Colours.Muted, StrokeWidth);
            if (i >= kindIndices.Count)
                continue;
            DrawThing(
                canvas,
                things[kindIndices[i] % things.Count],
                NamedColours.CodeOf(colours[kindIndices[i] % colours.Count]),
                cellTopLeft + padding,
                size
            );
            if (i < kindIndices.Count - CrossedOutCount)
                continue;
            canvas.Line(cellTopLeft + padding, cellTopLeft + padding + size, Colours.Black, 2 * StrokeWidth);
            canvas.Line(cellTopLeft + padding + (size.X, 0), cellTopLeft + padding + (0, size.Y), Colours.Black, 2 * StrokeWidth);
        }
    }

    /// <summary>The left edge of a cell, by its distance from the beginning of the row. In Arabic, rows begin on the right.</summary>
    double LeftOf(double offset) => Language.IsArabic ? Size.X - CellSize - offset : offset;

    /// <summary>Draws a shape such as "circle" in a colour, or the illustration of any other thing.</summary>
    internal static void DrawThing(ICanvas canvas, string thing, string colour, Vec topLeft, Vec size)
    {
        switch (thing)
        {
            case "circle":
                canvas.Ellipse(topLeft + size * .5, size * .5, colour, Colours.Text, StrokeWidth);
                break;
            case "square":
                canvas.Rectangle(topLeft, size, colour, Colours.Text, StrokeWidth, 8);
                break;
            case "triangle":
                canvas.Polygon([topLeft + (size.X / 2, 0), topLeft + size, topLeft + (0, size.Y)], colour, Colours.Text, StrokeWidth);
                break;
            case "octagon":
                Vec CornerAt(double angle) => topLeft + size * .5 + (size.X * .54 * Math.Cos(angle), size.X * .54 * Math.Sin(angle));
                canvas.Polygon(
                    [.. Enumerable.Range(0, 8).Select(i => CornerAt((i + .5) * Math.PI / 4))],
                    colour,
                    Colours.Text,
                    StrokeWidth
                );
                break;
            case "bottle":
                Vec[] outline = [(.4, 0), (.6, 0), (.6, .26), (.78, .44), (.78, 1), (.22, 1), (.22, .44), (.4, .26)];
                canvas.Polygon([.. outline.Select(point => topLeft + point * size)], colour, Colours.Text, StrokeWidth);
                break;
            default:
                DrawIllustration(canvas, thing, topLeft, size);
                break;
        }
    }
}
