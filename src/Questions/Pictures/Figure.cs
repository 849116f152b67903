namespace Vantoq.Questions;

/// <summary>A drawing of its own size; the screen's layout makes it larger or smaller as a whole.</summary>
public abstract class Figure : IDrawing
{
    protected const double Letters = 50,
        Line = 5;

    /// <summary>What plane figures are filled with.</summary>
    public const string Plain = "#CFE6F2";

    public abstract Vec Size { get; }
    public abstract void Draw(ICanvas canvas);

    /// <summary>The texts at angles and sides, each with the size in which the angle or side is drawn, so that both can be compared.</summary>
    public virtual IEnumerable<Labelled> Written => [];

    /// <summary>The centres of a solid's top and base, which meet where one solid stands on another.</summary>
    internal virtual (Vec Top, Vec Foot)? Standing => null;

    /// <summary>The figures that this one is made of.</summary>
    public virtual IEnumerable<Figure> Inside => [this];

    /// <summary>A side's length in any unit, or an angle in degrees, as it is drawn.</summary>
    public readonly record struct Labelled(string Text, double Drawn, bool IsAngle = false);

    void IDrawing.Draw(ICanvas canvas, Vec size)
    {
        var own = Size;
        var scale = Math.Min(size.X / own.X, size.Y / own.Y);
        using var _ = canvas.Shift(((size.X - own.X * scale) / 2, (size.Y - own.Y * scale) / 2), 0, scale, scale);
        Draw(canvas);
    }

    /// <summary>An object for the question's area that shows a figure.</summary>
    public static Picture Shown(Figure figure) =>
        new("figure")
        {
            Colour = "",
            TakesClicks = false,
            Drawing = figure,
            Size = figure.Size,
        };

    // ---- texts

    /// <summary>Centred on the point, and smaller where the room is too narrow.</summary>
    protected static void Write(
        ICanvas canvas,
        string text,
        Vec at,
        double letters = Letters,
        string colour = Colours.Text,
        bool bold = false,
        double room = double.PositiveInfinity
    )
    {
        if (text == "")
            return;
        text = NumberText.Grouped(text);
        var width = canvas.Measure(text, letters, bold).X;
        if (width > room)
            letters *= room / width;
        canvas.Text(text, at, letters, colour, bold);
    }

    /// <summary>The width that a text will have. Figures need it before there is a canvas.</summary>
    protected static double WidthOf(string text, double letters = Letters, bool bold = false) => Shown(text, letters, bold).Unwrapped.X;

    protected static double HeightOf(string text, double letters = Letters) =>
        text.Contains("frac") ? Shown(text, letters).Unwrapped.Y : letters;

    internal static Vec SizeOf(string text, double letters, bool bold) => (WidthOf(text, letters, bold), HeightOf(text, letters));

    static Text Shown(string text, double letters, bool bold = false) =>
        new(NumberText.Grouped(text))
        {
            FontSize = letters,
            Direction = TextDirection.RightToLeft,
            Bold = bold,
        };

    /// <summary>The unit normal of a line. If the corners come clockwise, it points out of the figure.</summary>
    protected static Vec Outward(Vec from, Vec to) => ((to.Y - from.Y) / (to - from).Length, (from.X - to.X) / (to - from).Length);

    /// <summary>The distance from the middle of a text to its edge, in a direction.</summary>
    protected static double Reach(Vec size, Vec way) => (Math.Abs(way.X) * size.X + Math.Abs(way.Y) * size.Y) / 2;

    /// <summary>Writes a text beside the middle of a line: outside the figure if its corners come clockwise.</summary>
    protected static void WriteBeside(ICanvas canvas, string text, Vec from, Vec to)
    {
        const double away = 18;
        var across = Outward(from, to);
        var reach = Reach(SizeOf(text, Letters, bold: true), across);
        Write(canvas, text, (from + to) * .5 + across * (away + reach), bold: true);
    }

    /// <summary>The length that a text says: 12 for "12 cm", and null for "x" and "?".</summary>
    protected static double? LengthIn(string measure) => NumberText.Read(measure.Trim().Split(' ')[0]);

    /// <summary>A number line without marks: it goes on at both ends.</summary>
    protected static void Axis(ICanvas canvas, double width, double y)
    {
        canvas.Line((8, y), (width - 8, y), Colours.Text, 6);
        canvas.Polygon([(26, y - 16), (6, y), (26, y + 16)], "", Colours.Text, 6, closed: false);
        canvas.Polygon([(width - 26, y - 16), (width - 6, y), (width - 26, y + 16)], "", Colours.Text, 6, closed: false);
    }

    protected static void Card(ICanvas canvas, Vec corner, Vec size, string fill = Colours.Card, string line = Colours.Line) =>
        canvas.Rectangle(corner, size, fill, line, 4, Math.Min(28, size.Y / 3));

    protected static void Thing(ICanvas canvas, string name, Vec corner, Vec size) => canvas.Image($"things/{name}", corner, size);
}

/// <summary>A figure that draws where it likes, and is as large as what it has drawn.</summary>
abstract class FreeFigure : Figure
{
    /// <summary>Draws the figure at any coordinates. The canvas itself mustn't be moved.</summary>
    protected abstract void Sketch(ICanvas canvas);

    protected (Vec From, Vec To) Measured()
    {
        var (canvas, edge) = (new RecordingCanvas(), new Vec(8, 8));
        Sketch(canvas);
        return (canvas.Extent.From - edge, canvas.Extent.To + edge);
    }

    /// <summary>Two opposite corners of the rectangle around all that is drawn.</summary>
    protected (Vec From, Vec To) Extent => field == default ? field = Measured() : field;

    public override Vec Size => Extent.To - Extent.From;

    public override void Draw(ICanvas canvas)
    {
        using var _ = canvas.Shift(Extent.From * -1);
        Sketch(canvas);
    }
}

/// <summary>Several figures side by side, in reading order.</summary>
sealed class RowFigure(List<Figure> figures) : Figure
{
    public override IEnumerable<Figure> Inside => figures.SelectMany(figure => figure.Inside);
    const double Gap = 80;
    public override Vec Size => (figures.Sum(figure => figure.Size.X) + Gap * (figures.Count - 1), figures.Max(figure => figure.Size.Y));

    public override void Draw(ICanvas canvas)
    {
        var x = 0.0;
        foreach (var figure in Language.IsArabic ? Enumerable.Reverse(figures) : figures)
        {
            using (canvas.Shift((x, Size.Y - figure.Size.Y)))
                figure.Draw(canvas);
            x += figure.Size.X + Gap;
        }
    }
}

/// <summary>Figures one below the other, all in their own size. Solids stand on each other.</summary>
sealed class StackFigure(List<Figure> figures) : Figure
{
    public override IEnumerable<Figure> Inside => figures.SelectMany(figure => figure.Inside);

    /// <summary>The upper left corner of each figure.</summary>
    List<Vec> Corners => field ??= Place();

    List<Vec> Place()
    {
        const double gap = 30;
        List<Vec> corners = [default];
        foreach (var (above, below) in figures.Zip(figures.Skip(1)))
            corners.Add(
                corners[^1]
                    + (
                        above.Standing is { } upper && below.Standing is { } lower
                            ? upper.Foot - lower.Top
                            : (Middle(above) - Middle(below), above.Size.Y + gap)
                    )
            );
        Vec first = (corners.Min(corner => corner.X), corners.Min(corner => corner.Y));
        return corners.ConvertAll(corner => corner - first);
    }

    static double Middle(Figure figure) => figure.Standing?.Foot.X ?? figure.Size.X / 2;

    public override Vec Size =>
        (
            figures.Zip(Corners, (figure, corner) => corner.X + figure.Size.X).Max(),
            figures.Zip(Corners, (figure, corner) => corner.Y + figure.Size.Y).Max()
        );

    public override void Draw(ICanvas canvas)
    {
        for (int i = figures.Count - 1; i >= 0; i--) // what stands on another one covers its top
            using (canvas.Shift(Corners[i]))
                figures[i].Draw(canvas);
    }
}

/// <summary>Figures below one another, each with its letter before it.</summary>
sealed class ColumnOfFigures(List<Figure> figures, List<string> names) : Figure
{
    public override IEnumerable<Figure> Inside => figures.SelectMany(figure => figure.Inside);
    const double Gap = 44,
        Name = 90;
    public override Vec Size =>
        (Name + figures.Max(figure => figure.Size.X), figures.Sum(figure => figure.Size.Y) + Gap * (figures.Count - 1));

    public override void Draw(ICanvas canvas)
    {
        var y = 0.0;
        for (int i = 0; i < figures.Count; i++)
        {
            Write(canvas, names[i], (Name / 2 - 10, y + figures[i].Size.Y / 2), 64, Colours.Purple, bold: true);
            using (canvas.Shift((Name, y)))
                figures[i].Draw(canvas);
            y += figures[i].Size.Y + Gap;
        }
    }
}
