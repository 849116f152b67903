using Avalonia.Media;
using Avalonia.Media.Fonts;

namespace Vantoq.Runtime;

/// <summary>The program's own fonts; those of the machine are never needed.</summary>
static class Fonts
{
    const string Letters = "fonts:Letters",
        Added = "fonts:Added";
    public const string Latin = "Noto Sans",
        Arabic = "Noto Sans Arabic",
        Mathematics = "Noto Sans Math";

    public static FontFamily Own { get; } = new($"{Letters}#{Arabic}");

    /// <summary>
    /// The toolkit takes a letter that a font lacks from any other of its collection. So the mathematical font has only what
    /// the others lack. Its bold signs are made from the plain ones.
    /// </summary>
    public static FontManagerOptions Options => new() { DefaultFamilyName = $"{Letters}#{Arabic}" };

    /// <summary>Downloaded fonts.</summary>
    sealed class AddedFonts : FontCollectionBase
    {
        public override Uri Key { get; } = new(Added);
    }

    static readonly Dictionary<string, FontFamily> added = [];
    static AddedFonts addedFonts = null!;

    public static void Add()
    {
        FontManager.Current.AddFontCollection(
            new EmbeddedFontCollection(new Uri(Letters), new Uri("avares://Vantoq.Runtime/Fonts/Letters"))
        );
        FontManager.Current.AddFontCollection(addedFonts = new AddedFonts());
        // Once asked for, its signs are made bold, too: the minus of a bold "-3x" comes from here.
        FontManager.Current.TryGetGlyphTypeface(new Typeface(mathematics, FontStyle.Normal, FontWeight.Bold), out _);
    }

    public static bool TryAdd(string file)
    {
        try
        {
            using var content = File.OpenRead(file);
            if (!addedFonts.TryAddGlyphTypeface(content, out var font))
                return false;
            added[font.FamilyName] = new($"{Added}#{font.FamilyName}");
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidOperationException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>An unknown name gives the program's own font.</summary>
    public static Typeface Face(string name, bool bold) => new(Family(name), FontStyle.Normal, bold ? FontWeight.Bold : FontWeight.Normal);

    static FontFamily Family(string name) =>
        name switch
        {
            Latin => latin,
            Mathematics => mathematics,
            _ => added.GetValueOrDefault(name, Own),
        };

    static readonly FontFamily latin = new($"{Letters}#{Latin}"),
        mathematics = new($"{Letters}#{Mathematics}");
}
