namespace Vantoq.Questions;

/// <summary>
/// Two or three circles that overlap, with texts in their parts: of two circles the first alone, both, the second alone, and what is in neither;
/// of three each alone, then the first with the second, the first with the third, the second with the third, and all.
/// The first circle stands where reading begins.
/// </summary>
sealed class VennFigure(List<string> names, List<List<string>> parts) : Figure
{
    /// <summary>Parts in one colour: "first", "both" and "second" of two circles, "neither", and "all" that three have in common.</summary>
    public IReadOnlyList<string> Shaded { get; init; } = [];
    const string Shade = "#F9B233";
    static readonly Dictionary<string, string> regions = new()
    {
        ["both"] = "M500 137.5 A255 255 0 0 1 500 542.5 A255 255 0 0 1 500 137.5 Z",
        ["first"] = "M500 137.5 A255 255 0 1 0 500 542.5 A255 255 0 0 1 500 137.5 Z",
        ["second"] = "M500 137.5 A255 255 0 1 1 500 542.5 A255 255 0 0 0 500 137.5 Z",
        ["all"] = "M407 362 A255 255 0 0 1 593 362 A255 255 0 0 1 500 529 A255 255 0 0 1 407 362 Z",
    };
    const double Wide = 1000,
        Radius = 255,
        Large = 56,
        Small = 40,
        Row = 50;
    bool HasThree => names.Count == 3;
    Vec[] Circles => Placed(HasThree ? [(340, 330), (660, 330), (500, 600)] : [(345, 340), (655, 340)]);
    Vec[] Names => Placed(HasThree ? [(150, 40), (850, 40), (500, 895)] : [(250, 44), (750, 44)]);
    Vec[] Parts =>
        Placed(
            HasThree
                ? [(225, 270), (775, 270), (500, 730), (500, 245), (367, 500), (633, 500), (500, 420)]
                : [(215, 340), (500, 340), (785, 340), (500, 650)]
        );

    static Vec[] Placed(Vec[] inEnglish) => Language.IsArabic ? [.. inEnglish.Select(at => new Vec(Wide - at.X, at.Y))] : inEnglish;

    double High =>
        HasThree ? 930
        : parts.Count > 3 ? 700
        : 610;
    public override Vec Size => (Wide, High);

    public override void Draw(ICanvas canvas)
    {
        if (!HasThree && parts.Count > 3)
            Card(canvas, default, Size);
        if (Shaded.Count > 0)
            DrawShade(canvas);
        string[] colours = Shaded.Count > 0 ? ["", "", ""] : ["#330779AC", "#33EE7231", "#333FA66B"],
            lines = [Colours.Blue, Colours.Orange, Colours.Green];
        for (int i = 0; i < names.Count; i++)
        {
            canvas.Ellipse(Circles[i], (Radius, Radius), colours[i], lines[i], 6);
            Write(canvas, names[i], Names[i], 48, lines[i], bold: true, room: 460);
        }
        var areWhole = parts.TrueForAll(part => part.Count < 2); // a large text stands for its whole part, such as how many pupils are there
        for (int i = 0; i < parts.Count; i++)
            if (areWhole && parts[i] is [var alone])
                Write(canvas, alone, Parts[i], Large, bold: true, room: HasThree ? 140 : 250);
            else if (i == 3 && !HasThree)
                Write(canvas, string.Join("    ", parts[i]), Parts[i], Small, room: 900); // there is more room beside than below one another
            else
                for (int k = 0; k < parts[i].Count; k++)
                    Write(canvas, parts[i][k], Parts[i] + (0, (k - (parts[i].Count - 1) / 2.0) * Row), Small, room: 250);
    }

    void DrawShade(ICanvas canvas)
    {
        var outside = Shaded.Contains("neither");
        Card(canvas, default, Size, outside ? Shade : Colours.Card);
        if (outside || Shaded.Contains("union"))
            foreach (var circle in Circles)
                canvas.Ellipse(circle, (Radius, Radius), outside ? Colours.Card : Shade);
        using var _ = Language.IsArabic ? canvas.Shift((Wide, 0), 0, -1, 1) : null;
        foreach (var part in Shaded)
            if (regions.TryGetValue(part, out var path))
                canvas.Path(path, Shade);
    }
}
