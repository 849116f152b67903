using Avalonia.Media;
using Avalonia.Media.Fonts;

namespace Vantoq.Runtime;

/// <summary>The fonts that come with the program, and downloaded ones. The computer's own fonts aren't needed.</summary>
static class Fonts
{
    const string BuiltInCollection = "fonts:Letters",
        AddedCollection = "fonts:Added";
    public const string Latin = "Noto Sans",
        Arabic = "Noto Sans Arabic",
        Mathematics = "Noto Sans Math";

    public static FontFamily Default { get; } = new($"{BuiltInCollection}#{Arabic}");

    /// <summary>
    /// Makes the Arabic font the default. The toolkit takes characters that this font lacks from the other fonts of the collection, so the
    /// mathematical font contains only characters that the others lack.
    /// </summary>
    public static FontManagerOptions Options => new() { DefaultFamilyName = $"{BuiltInCollection}#{Arabic}" };

    /// <summary>The collection of downloaded fonts.</summary>
    sealed class AddedFonts : FontCollectionBase
    {
        public override Uri Key { get; } = new(AddedCollection);
    }

    static readonly Dictionary<string, FontFamily> addedFamilies = [];
    static AddedFonts addedCollection = null!;

    public static void AddCollections()
    {
        FontManager.Current.AddFontCollection(
            new EmbeddedFontCollection(new Uri(BuiltInCollection), new Uri("avares://Vantoq.Runtime/Fonts/Letters"))
        );
        FontManager.Current.AddFontCollection(addedCollection = new AddedFonts());
        // this request makes the toolkit create bold signs for the mathematical font, such as the minus in a bold "-3x"
        FontManager.Current.TryGetGlyphTypeface(new Typeface(mathematicsFamily, FontStyle.Normal, FontWeight.Bold), out _);
    }

    public static bool TryAdd(string file)
    {
        try
        {
            using var fontFile = File.OpenRead(file);
            if (!addedCollection.TryAddGlyphTypeface(fontFile, out var font))
                return false;
            addedFamilies[font.FamilyName] = new($"{AddedCollection}#{font.FamilyName}");
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidOperationException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>The typeface for a font's name; the default font if the name is unknown.</summary>
    public static Typeface TypefaceOf(string name, bool isBold) =>
        new(FamilyOf(name), FontStyle.Normal, isBold ? FontWeight.Bold : FontWeight.Normal);

    static FontFamily FamilyOf(string name) =>
        name switch
        {
            Latin => latinFamily,
            Mathematics => mathematicsFamily,
            _ => addedFamilies.GetValueOrDefault(name, Default),
        };

    static readonly FontFamily latinFamily = new($"{BuiltInCollection}#{Latin}"),
        mathematicsFamily = new($"{BuiltInCollection}#{Mathematics}");
}
