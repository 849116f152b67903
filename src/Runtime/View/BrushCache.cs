using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Vantoq.Runtime;

/// <summary>Creates the toolkit's brushes from colours such as "#3D4D65", and caches them.</summary>
static class BrushCache
{
    static readonly Dictionary<string, IBrush> cachedBrushes = [];

    /// <summary>The brush for a colour; null for an empty text.</summary>
    public static IBrush? FromColour(string colour)
    {
        if (colour == "")
            return null;
        if (cachedBrushes.TryGetValue(colour, out var brush))
            return brush;
        return cachedBrushes[colour] = new ImmutableSolidColorBrush(Color.Parse(colour));
    }
}
