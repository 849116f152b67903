using System.Text;
using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>
/// Converts the characters of formulas to glyphs, and measures them. There are no Arabic words in formulas, so no letters are joined.
/// </summary>
static class FormulaFont
{
    /// <summary>A character's glyph. Its width (advance), and its extents above and below the baseline, are shares of the font size.</summary>
    readonly record struct Glyph(GlyphTypeface Typeface, ushort Index, double Advance, double Top, double Bottom);

    /// <summary>
    /// The height of digits and capital letters, as a share of the font size. Lower-case letters count as equally high, so that all boxes line up.
    /// </summary>
    public const double CapHeight = .714;

    static readonly string[] fontFamilies = [Fonts.Latin, Fonts.Arabic, Fonts.Mathematics];
    static readonly Dictionary<(int, bool), Glyph> cachedGlyphs = [];

    /// <summary>The typefaces of all font families: under false the normal ones, under true the bold ones.</summary>
    static readonly Dictionary<bool, GlyphTypeface[]> typefaces = [];

    /// <summary>Creates a box with these characters. Characters of different fonts get separate boxes inside it.</summary>
    public static Box CreateBox(string text, double fontSize, bool isBold, IBrush? colour)
    {
        var runs = new List<Box>(1);
        var indexes = new List<ushort>(text.Length);
        int start = 0,
            position = 0;
        GlyphTypeface? typeface = null;
        double width = 0,
            top = CapHeight,
            bottom = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            var glyph = FindGlyph(rune, isBold);
            if (typeface != null && typeface != glyph.Typeface)
                FinishRun();
            typeface = glyph.Typeface;
            indexes.Add(glyph.Index);
            (width, top, bottom) = (width + glyph.Advance, Math.Max(top, glyph.Top), Math.Max(bottom, glyph.Bottom));
            position += rune.Utf16SequenceLength;
        }
        if (typeface != null)
            FinishRun();
        return runs.Count == 0 ? new EmptyBox(0) : CompoundBox.InRow(runs);

        void FinishRun()
        {
            runs.Add(
                new GlyphBox(
                    typeface,
                    fontSize,
                    text[start..position],
                    [.. indexes],
                    colour,
                    width * fontSize,
                    top * fontSize,
                    bottom * fontSize
                )
            );
            indexes.Clear();
            (start, width, top, bottom) = (position, 0, CapHeight, 0);
        }
    }

    /// <summary>The height of the plus sign's middle above the baseline. Fraction bars and tall brackets are centred on this height.</summary>
    public static double MathAxis => mathAxis ??= FindGlyph(new Rune('+'), false) is var plus ? (plus.Top - plus.Bottom) / 2 : 0;
    static double? mathAxis;

    public static void ClearCache()
    {
        cachedGlyphs.Clear();
        typefaces.Clear();
    }

    static Glyph FindGlyph(Rune rune, bool isBold)
    {
        if (cachedGlyphs.TryGetValue((rune.Value, isBold), out var glyph))
            return glyph;
        var candidateTypefaces = typefaces.TryGetValue(isBold, out var cachedTypefaces)
            ? cachedTypefaces
            : typefaces[isBold] = [.. fontFamilies.Select(familyName => LoadTypeface(familyName, isBold))];
        var typeface = candidateTypefaces.FirstOrDefault(candidate => candidate.CharacterToGlyphMap.ContainsGlyph(rune.Value))
            ?? candidateTypefaces[0];
        var index = typeface.CharacterToGlyphMap.GetGlyph(rune.Value);
        typeface.TryGetHorizontalGlyphAdvance(index, out var advance);
        const double size = 100;
        using var run = new GlyphRun(typeface, size, rune.ToString().AsMemory(), new[] { index }, new Point(0, 0));
        var inkBounds = run.BuildGeometry().Bounds;
        return cachedGlyphs[(rune.Value, isBold)] = new(
            typeface,
            index,
            advance / (double)typeface.Metrics.DesignEmHeight,
            -inkBounds.Top / size,
            inkBounds.Bottom / size
        );
    }

    static GlyphTypeface LoadTypeface(string family, bool isBold) =>
        FontManager.Current.TryGetGlyphTypeface(Fonts.TypefaceOf(family, isBold), out var typeface)
            ? typeface
            : throw new InvalidOperationException($"The font {family} is missing.");
}
