using Avalonia.Media;
using Avalonia.Media.Fonts;

namespace Vantoq.Runtime;

/// <summary>The program's own fonts; those of the machine are never needed.</summary>
static class Fonts
{
    const string Collection = "fonts:Vantoq";
    // The Arabic font comes first, the others supply what it lacks.
    static readonly string[] families = ["Noto Sans Arabic", "Noto Sans", "Noto Sans Math"];
    static readonly Dictionary<string, FontFamily> byName = [];

    public static FontFamily Own => Family("");

    public static void Add()
        => FontManager.Current.AddFontCollection(new EmbeddedFontCollection(new Uri(Collection), new Uri("avares://Vantoq.Runtime/Fonts")));

    public static Typeface Face(string name, bool bold) => new(Family(name), FontStyle.Normal, bold ? FontWeight.Bold : FontWeight.Normal);

    /// <summary>The named font first; a name that we don't have gives the program's own.</summary>
    static FontFamily Family(string name)
    {
        if (byName.TryGetValue(name, out var known)) return known;
        var order = families.OrderByDescending(family => family == name);
        return byName[name] = new FontFamily(string.Join(", ", order.Select(family => $"{Collection}#{family}")));
    }
}
