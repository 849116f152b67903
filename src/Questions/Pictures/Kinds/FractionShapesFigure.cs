namespace Vantoq.Questions;

/// <summary>
/// Shapes cut into equal parts, some of which are shaded. A shape can have a
/// text below. If the colours have names, a legend stands beside the shapes.
/// </summary>
sealed class FractionShapesFigure(List<FractionShapesFigure.Shape> shapes, List<string>? colourNames = null) : Figure
{
    const double ShapeSize = 300,
        Gap = 60,
        TextHeight = 120,
        LegendRowHeight = 56,
        LegendFontSize = 38,
        MarkerSize = 34;

    /// <summary>
    /// A shape with equal parts. The kind is "circle", "bar", "grid" or "dots"; the last two can have a number
    /// of columns. For each colour there is the number of parts that it shades, beginning with the first part.
    /// </summary>
    public sealed record Shape(
        string Kind,
        int PartCount,
        List<int> ShadedCounts,
        List<string> Colours,
        int ColumnCount = 0,
        string Text = ""
    )
    {
        public Shape(string Kind, int PartCount, int ShadedCounts, int ColumnCount = 0, string Text = "")
            : this(Kind, PartCount, [ShadedCounts], ["orange"], ColumnCount, Text) { }

        readonly List<string> shadedColours =
        [
            // Math.Min, because the counts can come from stored numbers that nobody has checked, and a huge one would fill the memory
            .. ShadedCounts.SelectMany((count, i) => Enumerable.Repeat(NamedColours.CodeOf(Colours[i]), Math.Min(count, PartCount))),
        ];

        public string ColourOf(int part) => part < shadedColours.Count ? shadedColours[part] : Common.Colours.CardBackground;
    }

    public static FractionShapesFigure Create(PictureEntry entry) =>
        new(
            [.. entry.Has("shapes") ? entry.GetParts("shapes").Select(ReadShape) : [ReadShape(entry)]],
            entry.GetTexts("names", [.. entry.InstanceValues.ChosenOptions.Names ?? []])
        );

    static Shape ReadShape(PictureEntry entry)
    {
        var columns = entry.GetInteger("columns", 0, 20);
        var partCount = columns > 0 ? columns * entry.GetInteger("rows", 1, 20) : entry.GetInteger("parts", maximum: 100);
        var shadedCounts =
            entry.IsList("shaded") || !entry.Has("shaded") && entry.InstanceValues.ChosenOptions.CountPerKind != null
                ? entry.GetIntegers("shaded", 100, entry.ChosenCounts)
                : [entry.GetInteger("shaded", entry.InstanceValues.ChosenOptions.ThingCount ?? 0, 100)];
        if (partCount < 1 || shadedCounts.Sum() > partCount)
            throw new FormatException($"{string.Join(" + ", shadedCounts)} of {partCount} parts can't be shaded");
        return new(
            entry.GetText("shape", "circle"),
            partCount,
            shadedCounts,
            entry.GetTexts("colours", [.. entry.InstanceValues.ChosenOptions.Colours ?? ["orange", "blue", "yellow", "green"]]),
            columns,
            entry.GetText("text", "")
        );
    }

    static double WidthOf(Shape shape) => shape.Kind == "bar" ? 2 * ShapeSize : ShapeSize;

    /// <summary>
    /// Whether the shapes are named by capital letters. If so, they stand in reading order, like the
    /// buttons with these letters; other shapes, such as a sum of fractions, always run from left to right.
    /// </summary>
    bool AreNamedByLetters => shapes.TrueForAll(shape => shape.Text is [>= 'A' and <= 'Z']);

    /// <summary>The font size of a letter below a shape. It grows with the figure's width, because the screen scales wide figures down.</summary>
    double LetterFontSize => Math.Clamp(ShapesWidth * .06, 56, TextHeight);
    double ShapesWidth => shapes.Sum(WidthOf) + Gap * (shapes.Count - 1);
    double LegendWidth =>
        colourNames is { Count: > 0 } ? Gap + MarkerSize + 20 + colourNames.Max(name => WidthOf(name, LegendFontSize)) : 0;

    public override Vec Size => (ShapesWidth + LegendWidth, ShapeSize + (shapes.Any(shape => shape.Text != "") ? TextHeight : 0));

    public override void Draw(ICanvas canvas)
    {
        var x = Language.IsArabic ? LegendWidth : 0;
        DrawLegend(canvas);
        foreach (var shape in AreNamedByLetters && Language.IsArabic ? Enumerable.Reverse(shapes) : shapes)
        {
            if (shape.Kind == "circle")
                DrawCircle(canvas, shape, (x + ShapeSize / 2, ShapeSize / 2));
            else if (shape.Kind == "dots")
                DrawDots(canvas, shape, (x, 0));
            else
                DrawCells(canvas, shape, (x, 0));
            DrawText(
                canvas,
                shape.Text,
                (x + WidthOf(shape) / 2, ShapeSize + TextHeight / 2),
                shape.Text.Length == 1 ? LetterFontSize : 56,
                bold: true
            );
            x += WidthOf(shape) + Gap;
        }
    }

    /// <summary>Draws the legend beside the shapes: the names of the colours, one below the other.</summary>
    void DrawLegend(ICanvas canvas)
    {
        for (int i = 0; i < colourNames?.Count; i++)
        {
            double y = ShapeSize / 2 + (i - (colourNames.Count - 1) / 2.0) * LegendRowHeight * 1.2,
                left = ShapesWidth + Gap,
                markerX = left + MarkerSize / 2,
                textX = left + MarkerSize + 20 + WidthOf(colourNames[i], LegendFontSize) / 2;
            if (Language.IsArabic)
                (markerX, textX) = (Size.X - markerX, Size.X - textX);
            canvas.Rectangle(
                (markerX - MarkerSize / 2, y - MarkerSize / 2),
                (MarkerSize, MarkerSize),
                shapes[0].ColourOf(shapes[0].ShadedCounts.Take(i).Sum()),
                Colours.Text,
                3
            );
            DrawText(canvas, colourNames[i], (textX, y), LegendFontSize);
        }
    }

    static void DrawCircle(ICanvas canvas, Shape shape, Vec centre)
    {
        Vec radii = (ShapeSize / 2 - 5, ShapeSize / 2 - 5);
        for (int i = 0; i < shape.PartCount; i++)
            canvas.Slice(centre, radii, 360.0 * i / shape.PartCount, 360.0 / shape.PartCount, shape.ColourOf(i), Colours.Text, StrokeWidth);
    }

    static void DrawDots(ICanvas canvas, Shape shape, Vec topLeft)
    {
        double step = ShapeSize / shape.ColumnCount,
            radius = step * .4,
            top = (ShapeSize - (shape.PartCount + shape.ColumnCount - 1) / shape.ColumnCount * step) / 2;
        for (int i = 0; i < shape.PartCount; i++)
            canvas.Ellipse(
                topLeft + ((i % shape.ColumnCount + .5) * step, top + (i / shape.ColumnCount + .5) * step),
                (radius, radius),
                shape.ColourOf(i),
                Colours.Text,
                StrokeWidth
            );
    }

    static void DrawCells(ICanvas canvas, Shape shape, Vec topLeft)
    {
        var columns =
            shape.Kind == "bar" ? shape.PartCount
            : shape.ColumnCount > 0 ? shape.ColumnCount
            : Enumerable.Range(1, shape.PartCount).First(n => n * n >= shape.PartCount && shape.PartCount % n == 0);
        var rows = (shape.PartCount + columns - 1) / columns;
        Vec shapeSize = shape.Kind == "bar" ? (2 * ShapeSize, ShapeSize * .45) : (ShapeSize, ShapeSize),
            cellSize = ((shapeSize.X - 8) / columns, (shapeSize.Y - 8) / rows);
        var top = shape.Kind == "bar" ? (ShapeSize - shapeSize.Y) / 2 : 0;
        for (int i = 0; i < shape.PartCount; i++)
            canvas.Rectangle(
                topLeft + (4 + i % columns * cellSize.X, 4 + top + i / columns * cellSize.Y),
                cellSize,
                shape.ColourOf(i),
                Colours.Text,
                shape.PartCount > 30 ? StrokeWidth / 2 : StrokeWidth
            );
    }
}
