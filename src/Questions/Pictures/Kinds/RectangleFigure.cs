namespace Vantoq.Questions;

/// <summary>
/// A rectangle with texts for its width and height, and perhaps one inside. Its proportions follow the numbers in the texts; without them the shape
/// ("rectangle" or "long") decides. A "square" is always a square.
/// </summary>
sealed class RectangleFigure(string widthText, string heightText, string shape, string innerText) : Figure
{
    const double MaxWidth = 525,
        MaxHeight = 330,
        MinTextSpace = 90;

    /// <summary>The proportions of the rectangle, if they shouldn't follow the numbers in the texts.</summary>
    public (double Width, double Height)? GivenSize { get; init; }

    double BottomTextSpace => widthText == "" ? 0 : Math.Max(MinTextSpace, HeightOf(widthText) + 30);
    double SideTextSpace => MinTextSpace + Math.Max(0, WidthOf(heightText) - MinTextSpace + 30);
    Vec BodySize =>
        shape == "square" ? (MaxHeight, MaxHeight)
        : AspectRatio is { } ratio ? (Math.Min(MaxWidth, MaxHeight * ratio), Math.Min(MaxWidth / ratio, MaxHeight))
        : shape == "long" ? (MaxWidth, 210)
        : (MaxWidth, 300);

    /// <summary>The width divided by the height, limited so that there is room for the texts; null if it isn't known.</summary>
    double? AspectRatio =>
        (GivenSize?.Width ?? ParseLength(widthText)) / (GivenSize?.Height ?? ParseLength(heightText)) is { } ratio
            ? Math.Clamp(ratio, MinThickness / MaxHeight, MaxWidth / MinThickness)
            : null;
    double MinThickness => innerText == "" ? 75 : 165;

    /// <summary>The room on each side of a narrow rectangle whose text below is wider than the rectangle.</summary>
    double Margin => Math.Max(0, WidthOf(widthText, bold: true) - BodySize.X) / 2;

    public override Vec Size => (BodySize.X + 2 * Margin + (heightText == "" ? 0 : SideTextSpace + 10), BodySize.Y + BottomTextSpace);
    public override IEnumerable<LabelledMeasure> LabelledMeasures => [new(widthText, BodySize.X), new(heightText, BodySize.Y)];

    public override void Draw(ICanvas canvas)
    {
        using var _ = canvas.PushTransform((Margin, 0));
        canvas.Rectangle((4, 4), BodySize - (8, 8), ShapeFill, Colours.Blue, 7, 4);
        DrawText(canvas, innerText, BodySize * .5, 56, bold: true, maxWidth: BodySize.X - 40);
        if (widthText != "")
            DrawText(canvas, widthText, (BodySize.X / 2, BodySize.Y + BottomTextSpace / 2), bold: true);
        if (heightText != "")
            DrawText(canvas, heightText, (BodySize.X + SideTextSpace / 2, BodySize.Y / 2), bold: true);
    }
}
