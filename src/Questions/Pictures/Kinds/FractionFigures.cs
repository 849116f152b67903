namespace Vantoq.Questions;

/// <summary>Shapes cut into equal parts, some of them shaded, each with a text below if it has one. Colours that have names are explained beside the shapes.</summary>
sealed class FractionFigures(List<FractionFigures.Shape> shapes, List<string>? names = null) : Figure
{
    const double Side = 300,
        Gap = 60,
        TextHeight = 120,
        NameHeight = 56,
        NameLetters = 38,
        Marker = 34;

    /// <summary>
    /// A circle, a bar, a grid, which may have a number of columns, or "dots" in so many columns. The first shaded parts have the first colour.
    /// </summary>
    public sealed record Shape(string Kind, int Parts, List<int> Shaded, List<string> Colours, int Across = 0, string Text = "")
    {
        public Shape(string Kind, int Parts, int Shaded, int Across = 0, string Text = "")
            : this(Kind, Parts, [Shaded], ["orange"], Across, Text) { }

        // stored numbers can come from anybody, and a division by 0 shades more than any memory holds
        readonly List<string> backgrounds =
        [
            .. Shaded.SelectMany((count, i) => Enumerable.Repeat(NamedColours.Of(Colours[i]), Math.Min(count, Parts))),
        ];

        public string Background(int part) => part < backgrounds.Count ? backgrounds[part] : Common.Colours.Card;
    }

    public static FractionFigures Of(PictureEntry entry) =>
        new(
            [.. entry.Has("shapes") ? entry.Parts("shapes").Select(Read) : [Read(entry)]],
            entry.Texts("names", [.. entry.Values.Choice.Names ?? []])
        );

    static Shape Read(PictureEntry e)
    {
        var across = e.Whole("columns", 0, 20);
        var parts = across > 0 ? across * e.Whole("rows", 1, 20) : e.Whole("parts", most: 100);
        var shaded =
            e.IsList("shaded") || !e.Has("shaded") && e.Values.Choice.Counts != null
                ? e.Wholes("shaded", 100, e.Counts)
                : [e.Whole("shaded", e.Values.Choice.Count ?? 0, 100)];
        if (parts < 1 || shaded.Sum() > parts)
            throw new FormatException($"{string.Join(" + ", shaded)} of {parts} parts can't be shaded");
        return new(
            e.Text("shape", "circle"),
            parts,
            shaded,
            e.Texts("colours", [.. e.Values.Choice.Colours ?? ["orange", "blue", "yellow", "green"]]),
            across,
            e.Text("text", "")
        );
    }

    static double Width(Shape shape) => shape.Kind == "bar" ? 2 * Side : Side;

    /// <summary>
    /// The shapes are called A, B and C. Then they stand in reading order, as the buttons with these letters do; other shapes, such as a sum of
    /// fractions, always run from the left.
    /// </summary>
    bool HaveLetters => shapes.TrueForAll(shape => shape.Text is [>= 'A' and <= 'Z']);

    /// <summary>The more shapes there are, the smaller the screen shows them.</summary>
    double Letter => Math.Clamp(Shapes * .06, 56, TextHeight);
    double Shapes => shapes.Sum(Width) + Gap * (shapes.Count - 1);
    double Names => names is { Count: > 0 } ? Gap + Marker + 20 + names.Max(name => WidthOf(name, NameLetters)) : 0;

    public override Vec Size => (Shapes + Names, Side + (shapes.Any(shape => shape.Text != "") ? TextHeight : 0));

    public override void Draw(ICanvas canvas)
    {
        var x = Language.IsArabic ? Names : 0;
        DrawNames(canvas);
        foreach (var shape in HaveLetters && Language.IsArabic ? Enumerable.Reverse(shapes) : shapes)
        {
            if (shape.Kind == "circle")
                Circle(canvas, shape, (x + Side / 2, Side / 2));
            else if (shape.Kind == "dots")
                Dots(canvas, shape, (x, 0));
            else
                Cells(canvas, shape, (x, 0));
            Write(canvas, shape.Text, (x + Width(shape) / 2, Side + TextHeight / 2), shape.Text.Length == 1 ? Letter : 56, bold: true);
            x += Width(shape) + Gap;
        }
    }

    /// <summary>Writes the names of the colours beside the shapes, one below the other.</summary>
    void DrawNames(ICanvas canvas)
    {
        for (int i = 0; i < names?.Count; i++)
        {
            double y = Side / 2 + (i - (names.Count - 1) / 2.0) * NameHeight * 1.2,
                from = Shapes + Gap,
                marker = from + Marker / 2,
                text = from + Marker + 20 + WidthOf(names[i], NameLetters) / 2;
            if (Language.IsArabic)
                (marker, text) = (Size.X - marker, Size.X - text);
            canvas.Rectangle(
                (marker - Marker / 2, y - Marker / 2),
                (Marker, Marker),
                shapes[0].Background(shapes[0].Shaded.Take(i).Sum()),
                Colours.Text,
                3
            );
            Write(canvas, names[i], (text, y), NameLetters);
        }
    }

    static void Circle(ICanvas canvas, Shape shape, Vec centre)
    {
        Vec radii = (Side / 2 - 5, Side / 2 - 5);
        for (int i = 0; i < shape.Parts; i++)
            canvas.Slice(centre, radii, 360.0 * i / shape.Parts, 360.0 / shape.Parts, shape.Background(i), Colours.Text, Line);
    }

    static void Dots(ICanvas canvas, Shape shape, Vec corner)
    {
        double step = Side / shape.Across,
            radius = step * .4,
            top = (Side - (shape.Parts + shape.Across - 1) / shape.Across * step) / 2;
        for (int i = 0; i < shape.Parts; i++)
            canvas.Ellipse(
                corner + ((i % shape.Across + .5) * step, top + (i / shape.Across + .5) * step),
                (radius, radius),
                shape.Background(i),
                Colours.Text,
                Line
            );
    }

    static void Cells(ICanvas canvas, Shape shape, Vec corner)
    {
        var across =
            shape.Kind == "bar" ? shape.Parts
            : shape.Across > 0 ? shape.Across
            : Enumerable.Range(1, shape.Parts).First(n => n * n >= shape.Parts && shape.Parts % n == 0);
        var down = (shape.Parts + across - 1) / across;
        Vec room = shape.Kind == "bar" ? (2 * Side, Side * .45) : (Side, Side),
            cell = ((room.X - 8) / across, (room.Y - 8) / down);
        var top = shape.Kind == "bar" ? (Side - room.Y) / 2 : 0;
        for (int i = 0; i < shape.Parts; i++)
            canvas.Rectangle(
                corner + (4 + i % across * cell.X, 4 + top + i / across * cell.Y),
                cell,
                shape.Background(i),
                Colours.Text,
                shape.Parts > 30 ? Line / 2 : Line
            );
    }
}
