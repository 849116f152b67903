namespace Vantoq.Questions;

/// <summary>A drawing for a question. It has a natural size, and the screen's layout scales it as a whole.</summary>
public abstract class Figure : IDrawing
{
    protected const double FontSize = 50,
        StrokeWidth = 5;

    /// <summary>The colour that fills plane shapes.</summary>
    public const string ShapeFill = "#CFE6F2";

    public abstract Vec Size { get; }
    public abstract void Draw(ICanvas canvas);

    /// <summary>The texts at angles and sides, each with the size in which the angle or side is drawn, so that checks can compare both.</summary>
    public virtual IEnumerable<LabelledMeasure> LabelledMeasures => [];

    /// <summary>
    /// The centres of a solid's top and base, so that another solid can be drawn standing on the top; null for figures without them, such as spheres.
    /// </summary>
    internal virtual (Vec Top, Vec Base)? TopAndBaseCentres => null;

    /// <summary>The entry from which the figure was created, so that checks can find parts of it that have no effect.</summary>
    public PictureEntry? Entry { get; set; }

    /// <summary>The figures that this figure is made of; a single figure returns itself.</summary>
    public virtual IEnumerable<Figure> ComponentFigures => [this];

    /// <summary>The text at a side or an angle, and how large the side (in any unit) or the angle (in degrees) is drawn.</summary>
    public readonly record struct LabelledMeasure(string Text, double DrawnSize, bool IsAngle = false);

    void IDrawing.Draw(ICanvas canvas, Vec size)
    {
        var naturalSize = Size;
        var scale = Math.Min(size.X / naturalSize.X, size.Y / naturalSize.Y);
        using var _ = canvas.PushTransform(((size.X - naturalSize.X * scale) / 2, (size.Y - naturalSize.Y * scale) / 2), 0, scale, scale);
        Draw(canvas);
    }

    /// <summary>Creates a widget that shows a figure in the question's area.</summary>
    public static Picture CreateWidget(Figure figure) =>
        new("figure")
        {
            Colour = "",
            AcceptsClicks = false,
            Drawing = figure,
            Size = figure.Size,
        };

    // ---- texts

    /// <summary>Draws a text centred on a point. A text wider than the maximum width gets smaller letters.</summary>
    protected static void DrawText(
        ICanvas canvas,
        string text,
        Vec centre,
        double fontSize = FontSize,
        string colour = Colours.Text,
        bool bold = false,
        double maxWidth = double.PositiveInfinity
    )
    {
        if (text == "")
            return;
        text = NumberText.GroupDigits(text);
        var width = canvas.MeasureText(text, fontSize, bold).X;
        if (width > maxWidth)
            fontSize *= maxWidth / width;
        canvas.Text(text, centre, fontSize, colour, bold);
    }

    /// <summary>The width that a text will have when it is drawn. Figures need it for their size, before there is a canvas.</summary>
    protected static double WidthOf(string text, double fontSize = FontSize, bool bold = false) =>
        CreateText(text, fontSize, bold).UnwrappedSize.X;

    protected static double HeightOf(string text, double fontSize = FontSize) =>
        text.Contains("frac") ? CreateText(text, fontSize).UnwrappedSize.Y : fontSize;

    internal static Vec SizeOf(string text, double fontSize, bool bold) => (WidthOf(text, fontSize, bold), HeightOf(text, fontSize));

    static Text CreateText(string text, double fontSize, bool bold = false) =>
        new(NumberText.GroupDigits(text))
        {
            FontSize = fontSize,
            Direction = TextDirection.RightToLeft,
            IsBold = bold,
        };

    /// <summary>The unit normal of a side. If a shape's corners come clockwise, the normal points out of the shape.</summary>
    protected static Vec OutwardNormalOf(Vec from, Vec to) => ((to.Y - from.Y) / (to - from).Length, (from.X - to.X) / (to - from).Length);

    /// <summary>How far the box of a text reaches from its centre in a direction, measured at the corner that reaches farthest.</summary>
    protected static double HalfExtentAlong(Vec size, Vec direction) =>
        (Math.Abs(direction.X) * size.X + Math.Abs(direction.Y) * size.Y) / 2;

    /// <summary>Draws a text beside the middle of a side. If a shape's corners come clockwise, the text is outside the shape.</summary>
    protected static void DrawTextBesideLine(ICanvas canvas, string text, Vec from, Vec to)
    {
        const double gap = 18;
        var normal = OutwardNormalOf(from, to);
        var halfExtent = HalfExtentAlong(SizeOf(text, FontSize, bold: true), normal);
        DrawText(canvas, text, (from + to) * .5 + normal * (gap + halfExtent), bold: true);
    }

    /// <summary>The number in a text of a length: 12 for "12 cm"; null for "x" and "?".</summary>
    protected static double? ParseLength(string text) => NumberText.ParseOrNull(text.Trim().Split(' ')[0]);

    /// <summary>Draws the axis of a number line, with an arrowhead at each end but without ticks.</summary>
    protected static void DrawNumberLineAxis(ICanvas canvas, double width, double y)
    {
        canvas.Line((8, y), (width - 8, y), Colours.Text, 6);
        canvas.Polygon([(26, y - 16), (6, y), (26, y + 16)], "", Colours.Text, 6, isClosed: false);
        canvas.Polygon([(width - 26, y - 16), (width - 6, y), (width - 26, y + 16)], "", Colours.Text, 6, isClosed: false);
    }

    protected static void DrawCard(
        ICanvas canvas,
        Vec topLeft,
        Vec size,
        string fill = Colours.CardBackground,
        string stroke = Colours.Outline
    ) => canvas.Rectangle(topLeft, size, fill, stroke, 4, Math.Min(28, size.Y / 3));

    protected static void DrawIllustration(ICanvas canvas, string name, Vec topLeft, Vec size) =>
        canvas.Image($"things/{name}", topLeft, size);
}

/// <summary>A figure that can draw at any coordinates. Its size is measured from what it draws.</summary>
abstract class AutoSizedFigure : Figure
{
    /// <summary>Draws the figure at any coordinates, but without ICanvas.PushTransform, which is ignored when the size is measured.</summary>
    protected abstract void DrawContent(ICanvas canvas);

    protected (Vec From, Vec To) MeasureBounds()
    {
        var (canvas, margin) = (new RecordingCanvas(), new Vec(8, 8));
        DrawContent(canvas);
        return (canvas.Bounds.From - margin, canvas.Bounds.To + margin);
    }

    /// <summary>The figure's bounding box, with a small margin: its upper left and its lower right corner.</summary>
    protected (Vec From, Vec To) Bounds => field == default ? field = MeasureBounds() : field;

    public override Vec Size => Bounds.To - Bounds.From;

    public override void Draw(ICanvas canvas)
    {
        using var _ = canvas.PushTransform(Bounds.From * -1);
        DrawContent(canvas);
    }
}

/// <summary>Several figures side by side: from left to right, in Arabic from right to left.</summary>
sealed class RowFigure(List<Figure> figures) : Figure
{
    public override IEnumerable<Figure> ComponentFigures => figures.SelectMany(figure => figure.ComponentFigures);
    const double FigureGap = 80;
    public override Vec Size =>
        (figures.Sum(figure => figure.Size.X) + FigureGap * (figures.Count - 1), figures.Max(figure => figure.Size.Y));

    public override void Draw(ICanvas canvas)
    {
        var x = 0.0;
        foreach (var figure in Language.IsArabic ? Enumerable.Reverse(figures) : figures)
        {
            using (canvas.PushTransform((x, Size.Y - figure.Size.Y)))
                figure.Draw(canvas);
            x += figure.Size.X + FigureGap;
        }
    }
}

/// <summary>Figures one below the other, each in its natural size. A solid above another solid stands on that solid's top.</summary>
sealed class StackFigure(List<Figure> figures) : Figure
{
    public override IEnumerable<Figure> ComponentFigures => figures.SelectMany(figure => figure.ComponentFigures);

    /// <summary>The upper left corner of each figure.</summary>
    List<Vec> Positions => field ??= PlaceFigures();

    List<Vec> PlaceFigures()
    {
        const double gap = 30;
        List<Vec> positions = [default];
        foreach (var (upperFigure, lowerFigure) in figures.Zip(figures.Skip(1)))
            positions.Add(
                positions[^1]
                    + (
                        upperFigure.TopAndBaseCentres is { } upperCentres && lowerFigure.TopAndBaseCentres is { } lowerCentres
                            ? upperCentres.Base - lowerCentres.Top
                            : (CentreXOf(upperFigure) - CentreXOf(lowerFigure), upperFigure.Size.Y + gap)
                    )
            );
        Vec topLeft = (positions.Min(position => position.X), positions.Min(position => position.Y));
        return positions.ConvertAll(position => position - topLeft);
    }

    static double CentreXOf(Figure figure) => figure.TopAndBaseCentres?.Base.X ?? figure.Size.X / 2;

    public override Vec Size =>
        (
            figures.Zip(Positions, (figure, position) => position.X + figure.Size.X).Max(),
            figures.Zip(Positions, (figure, position) => position.Y + figure.Size.Y).Max()
        );

    public override void Draw(ICanvas canvas)
    {
        for (int i = figures.Count - 1; i >= 0; i--) // from the lowest figure up, so that a solid covers the top on which it stands
            using (canvas.PushTransform(Positions[i]))
                figures[i].Draw(canvas);
    }
}

/// <summary>Figures one below the other, each with a letter on its left.</summary>
sealed class LetteredFigureColumn(List<Figure> figures, List<string> letters) : Figure
{
    public override IEnumerable<Figure> ComponentFigures => figures.SelectMany(figure => figure.ComponentFigures);
    const double Gap = 44,
        LetterWidth = 90;
    public override Vec Size =>
        (LetterWidth + figures.Max(figure => figure.Size.X), figures.Sum(figure => figure.Size.Y) + Gap * (figures.Count - 1));

    public override void Draw(ICanvas canvas)
    {
        var y = 0.0;
        for (int i = 0; i < figures.Count; i++)
        {
            DrawText(canvas, letters[i], (LetterWidth / 2 - 10, y + figures[i].Size.Y / 2), 64, Colours.Purple, bold: true);
            using (canvas.PushTransform((LetterWidth, y)))
                figures[i].Draw(canvas);
            y += figures[i].Size.Y + Gap;
        }
    }
}
