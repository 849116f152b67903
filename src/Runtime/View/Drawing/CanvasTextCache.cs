namespace Vantoq.Runtime;

/// <summary>Caches the laid-out texts of drawings, because most labels of a chart stay the same when the chart is drawn again.</summary>
static class CanvasTextCache
{
    const int MaxCachedLayouts = 500;
    static readonly Dictionary<(string, double, bool, string, Vec?), LaidOutText> cachedLayouts = [];

    public static LaidOutText LayoutOf(string text, double fontSize, bool isBold, string colour, Vec? availableSize = null)
    {
        if (cachedLayouts.TryGetValue((text, fontSize, isBold, colour, availableSize), out var layout))
            return layout;
        if (cachedLayouts.Count >= MaxCachedLayouts)
            ClearCache();
        var direction = text.Any(IsPresentationForm) ? TextDirection.Plain : TextDirection.RightToLeft;
        var sceneText = new Text(text)
        {
            FontSize = fontSize,
            IsBold = isBold,
            Colour = colour,
            Direction = direction,
            Wraps = false,
            Align = Align.Left,
        };
        if (availableSize != null)
            (sceneText.MaxFontSize, sceneText.Wraps, sceneText.Align) = (fontSize, true, Align.Centre);
        return cachedLayouts[(text, fontSize, isBold, colour, availableSize)] = LaidOutText.Create(
            sceneText,
            availableSize ?? (double.PositiveInfinity, 0)
        );
    }

    /// <summary>Whether this is an Arabic presentation form: a letter whose joined shape is already chosen.</summary>
    static bool IsPresentationForm(char c) => c is >= '\uFB50' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFE';

    public static void ClearCache()
    {
        foreach (var layout in cachedLayouts.Values)
            layout.Dispose();
        cachedLayouts.Clear();
    }
}
