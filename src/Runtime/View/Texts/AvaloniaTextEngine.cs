using System.Collections.Concurrent;
using Avalonia;

namespace Vantoq.Runtime;

/// <summary>Measures texts by laying them out as they are drawn.</summary>
public sealed class AvaloniaTextEngine : TextEngine
{
    /// <summary>Starts the text engine. If no application is running, as in a command-line tool, this also starts the drawing libraries.</summary>
    public static void Start()
    {
        if (Application.Current == null)
            AppBuilder
                .Configure<Application>()
                .With(Fonts.Options)
                .UseStandardRuntimePlatformSubsystem()
                .UseWindowingSubsystem(() => { }, "none")
                .UseSkia()
                .UseHarfBuzz()
                .SetupWithoutStarting();
        Fonts.AddCollections();
        // the caches may hold fonts of an earlier application, which no longer work
        Formula.ClearCache();
        CanvasTextCache.ClearCache();
        Current = new AvaloniaTextEngine();
    }

    readonly record struct CacheKey(
        string Text,
        double FontSize,
        double MaxFontSize,
        bool IsBold,
        bool Wraps,
        string Font,
        TextDirection Direction,
        double Width,
        double Height,
        bool IsBalanced
    );

    readonly ConcurrentDictionary<CacheKey, TextMeasure> cachedMeasures = [];
    const int MaxCachedMeasures = 1000;

    /// <summary>Measures a text, or returns the cached result.</summary>
    public override TextMeasure Measure(Text text, Vec availableSize) => Measure(text, availableSize, LaidOutText.NeedsBalancing(text));

    /// <summary>Measures the height without balancing the lines, which would take ten times as long and doesn't change the height.</summary>
    public override double MeasureHeight(Text text, double width) => Measure(text, (width, 0), isBalanced: false).Height;

    TextMeasure Measure(Text text, Vec availableSize, bool isBalanced)
    {
        var key = new CacheKey(
            text.Value,
            text.FontSize,
            text.MaxFontSize,
            text.IsBold,
            text.Wraps,
            text.Font,
            text.Direction,
            availableSize.X,
            text.MaxFontSize > 0 ? availableSize.Y : 0,
            isBalanced
        );
        if (cachedMeasures.TryGetValue(key, out var cached))
            return cached;
        using var layout = isBalanced ? LaidOutText.Create(text, availableSize) : LaidOutText.LayOut(text, availableSize);
        if (cachedMeasures.Count >= MaxCachedMeasures)
            cachedMeasures.Clear();
        return cachedMeasures[key] = new(layout.LineStarts, layout.Width, layout.Height, layout.FontSize, layout.IsComplete);
    }

    public override bool AddFont(string file)
    {
        var wasAdded = Fonts.TryAdd(file);
        cachedMeasures.Clear();
        return wasAdded;
    }
}
