using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Vantoq.Runtime;

/// <summary>Brushes by the colours' texts.</summary>
static class Brushes
{
    static readonly Dictionary<string, IBrush> known = [];

    /// <summary>Null for an empty colour.</summary>
    public static IBrush? Find(string colour)
    {
        if (colour == "")
            return null;
        if (known.TryGetValue(colour, out var brush))
            return brush;
        return known[colour] = new ImmutableSolidColorBrush(Color.Parse(colour));
    }
}
