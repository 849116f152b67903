namespace Vantoq.Questions;

/// <summary>
/// A Venn diagram of two or three circles with texts in its regions. The regions of two circles are: only the first, both, only the second, neither.
/// Those of three are: only the first, only the second, only the third, first and second, first and third, second and third, all.
/// </summary>
sealed class VennFigure(List<string> names, List<List<string>> regionTexts) : Figure
{
    /// <summary>
    /// The shaded regions. Two circles can have "first", "both" and "second"; three can have "all", the part that they share. "union" and "neither"
    /// suit two or three circles.
    /// </summary>
    public IReadOnlyList<string> ShadedRegions { get; init; } = [];
    const string ShadeColour = "#F9B233";

    // the regions as SVG paths; "all" belongs to three circles, the others to two
    static readonly Dictionary<string, string> regionPaths = new()
    {
        ["both"] = "M500 137.5 A255 255 0 0 1 500 542.5 A255 255 0 0 1 500 137.5 Z",
        ["first"] = "M500 137.5 A255 255 0 1 0 500 542.5 A255 255 0 0 1 500 137.5 Z",
        ["second"] = "M500 137.5 A255 255 0 1 1 500 542.5 A255 255 0 0 0 500 137.5 Z",
        ["all"] = "M407 362 A255 255 0 0 1 593 362 A255 255 0 0 1 500 529 A255 255 0 0 1 407 362 Z",
    };
    const double FigureWidth = 1000,
        Radius = 255,
        LargeFontSize = 56,
        SmallFontSize = 40,
        LineHeight = 50;
    bool HasThreeCircles => names.Count == 3;
    Vec[] CircleCentres => MirrorInArabic(HasThreeCircles ? [(340, 330), (660, 330), (500, 600)] : [(345, 340), (655, 340)]);
    Vec[] NameCentres => MirrorInArabic(HasThreeCircles ? [(150, 40), (850, 40), (500, 895)] : [(250, 44), (750, 44)]);
    Vec[] RegionCentres =>
        MirrorInArabic(
            HasThreeCircles
                ? [(225, 270), (775, 270), (500, 730), (500, 245), (367, 500), (633, 500), (500, 420)]
                : [(215, 340), (500, 340), (785, 340), (500, 650)]
        );

    static Vec[] MirrorInArabic(Vec[] points) =>
        Language.IsArabic ? [.. points.Select(point => new Vec(FigureWidth - point.X, point.Y))] : points;

    double FigureHeight =>
        HasThreeCircles ? 930
        : regionTexts.Count > 3 ? 700
        : 610;
    public override Vec Size => (FigureWidth, FigureHeight);

    public override void Draw(ICanvas canvas)
    {
        if (!HasThreeCircles && regionTexts.Count > 3)
            DrawCard(canvas, default, Size);
        if (ShadedRegions.Count > 0)
            DrawShadedRegions(canvas);
        string[] fills = ShadedRegions.Count > 0 ? ["", "", ""] : ["#330779AC", "#33EE7231", "#333FA66B"],
            strokes = [Colours.Blue, Colours.Orange, Colours.Green];
        for (int i = 0; i < names.Count; i++)
        {
            canvas.Ellipse(CircleCentres[i], (Radius, Radius), fills[i], strokes[i], 6);
            DrawText(canvas, names[i], NameCentres[i], 48, strokes[i], bold: true, maxWidth: 460);
        }
        // if no region has more than one text, such as a number of pupils, the texts are written large
        var areSingleTexts = regionTexts.TrueForAll(texts => texts.Count < 2);
        for (int i = 0; i < regionTexts.Count; i++)
            if (areSingleTexts && regionTexts[i] is [var text])
                DrawText(canvas, text, RegionCentres[i], LargeFontSize, bold: true, maxWidth: HasThreeCircles ? 140 : 250);
            else if (i == 3 && !HasThreeCircles)
                // the region outside the circles is wide and low, so its texts stand side by side
                DrawText(canvas, string.Join("    ", regionTexts[i]), RegionCentres[i], SmallFontSize, maxWidth: 900);
            else
                for (int line = 0; line < regionTexts[i].Count; line++)
                    DrawText(
                        canvas,
                        regionTexts[i][line],
                        RegionCentres[i] + (0, (line - (regionTexts[i].Count - 1) / 2.0) * LineHeight),
                        SmallFontSize,
                        maxWidth: 250
                    );
    }

    void DrawShadedRegions(ICanvas canvas)
    {
        var isOutsideShaded = ShadedRegions.Contains("neither");
        DrawCard(canvas, default, Size, isOutsideShaded ? ShadeColour : Colours.CardBackground);
        if (isOutsideShaded || ShadedRegions.Contains("union"))
            foreach (var centre in CircleCentres)
                canvas.Ellipse(centre, (Radius, Radius), isOutsideShaded ? Colours.CardBackground : ShadeColour);
        using var _ = Language.IsArabic ? canvas.PushTransform((FigureWidth, 0), 0, -1, 1) : null;
        foreach (var region in ShadedRegions)
            if (regionPaths.TryGetValue(region, out var path))
                canvas.Path(path, ShadeColour);
    }
}
