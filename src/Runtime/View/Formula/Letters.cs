/*
 * Turns text into boxes of glyphs: Shape looks up each character with Find, joins neighbours of
 * the same typeface into one run, and sets the runs in a row. Find measures a character once per
 * weight, as shares of the font size, and caches the result, so Shape only has to multiply by the
 * size. ForgetAll empties the caches of glyphs and typefaces, so the next lookup loads the fonts
 * again.
 */
using System.Text;
using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>Finds each character's glyph and its measures. Formulas hold no Arabic words, so nothing is shaped or reordered.</summary>
static class Letters
{
    /// <summary>
    /// Top counts upwards from the baseline and Bottom downwards, so Bottom is negative for ink
    /// that ends above the baseline.
    /// </summary>
    readonly record struct Glyph(GlyphTypeface Face, ushort Index, double Advance, double Top, double Bottom);

    /// <summary>Numerals reach up to here, in parts of the size; what is lower counts as high as this, so that rows of letters line up.</summary>
    public const double CapHeight = .714;

    /// <summary>
    /// The order matters: Find takes the first font that has the character, or the first of the
    /// list if none has it.
    /// </summary>
    static readonly string[] families = [Fonts.Latin, Fonts.Arabic, Fonts.Mathematics];
    static readonly Dictionary<(int, bool), Glyph> known = [];
    static readonly Dictionary<bool, GlyphTypeface[]> faces = [];

    public static Box Shape(string text, double size, bool bold, IBrush? colour)
    {
        var runs = new List<Box>(1);
        var indexes = new List<ushort>(text.Length);
        int start = 0,
            at = 0;
        GlyphTypeface? face = null;
        double width = 0,
            top = CapHeight,
            bottom = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            var glyph = Find(rune, bold);
            if (face != null && face != glyph.Face)
                Close();
            face = glyph.Face;
            indexes.Add(glyph.Index);
            (width, top, bottom) = (width + glyph.Advance, Math.Max(top, glyph.Top), Math.Max(bottom, glyph.Bottom));
            // Counts UTF-16 units, as the slice in Close needs: a surrogate pair adds 2 here, but
            // only one glyph.
            at += rune.Utf16SequenceLength;
        }
        if (face != null)
            Close();
        return runs.Count == 0 ? new Gap(0) : Compound.Row(runs);

        // Ends the current run. When the typeface changes, "at" still points to the new character,
        // so the slice stops before it and the next run starts with it.
        void Close()
        {
            runs.Add(new Glyphs(face, size, text[start..at], [.. indexes], colour, width * size, top * size, bottom * size));
            indexes.Clear();
            (start, width, top, bottom) = (at, 0, CapHeight, 0);
        }
    }

    /// <summary>The middle of the plus sign: bars of fractions and tall brackets are centred on it.</summary>
    public static double Axis => axis ??= Find(new Rune('+'), false) is var plus ? (plus.Top - plus.Bottom) / 2 : 0;
    /// <summary>
    /// A share of the size: if the ink reaches from .1 to .6 above the baseline, Bottom is -.1 and
    /// the axis (.6 + .1) / 2 = .35.
    /// </summary>
    static double? axis;

    public static void ForgetAll()
    {
        known.Clear();
        faces.Clear();
    }

    static Glyph Find(Rune rune, bool bold)
    {
        if (known.TryGetValue((rune.Value, bold), out var glyph))
            return glyph;
        var fonts = faces.TryGetValue(bold, out var loaded) ? loaded : faces[bold] = [.. families.Select(f => Load(f, bold))];
        var face = fonts.FirstOrDefault(f => f.CharacterToGlyphMap.ContainsGlyph(rune.Value)) ?? fonts[0];
        var index = face.CharacterToGlyphMap.GetGlyph(rune.Value);
        face.TryGetHorizontalGlyphAdvance(index, out var advance);
        // Any size would do, because the ink's bounds are divided by it again.
        const double size = 100;
        using var run = new GlyphRun(face, size, rune.ToString().AsMemory(), new[] { index }, new Point(0, 0));
        var ink = run.BuildGeometry().Bounds;
        return known[(rune.Value, bold)] = new(
            face,
            index,
            advance / (double)face.Metrics.DesignEmHeight,
            -ink.Top / size,
            ink.Bottom / size
        );
    }

    static GlyphTypeface Load(string family, bool bold) =>
        FontManager.Current.TryGetGlyphTypeface(Fonts.Face(family, bold), out var face)
            ? face
            : throw new InvalidOperationException($"The font {family} is missing.");
}
