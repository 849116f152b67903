using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// Converts a line of Arabic for plain text widgets, and back. Letters get their joined shapes, and the characters are put into the order in which
/// the widget draws them, from left to right.
/// </summary>
public static partial class ArabicFixerTool
{
    /// <summary>Prepares a line for display. Vowel signs (tashkeel) are removed unless showTashkeel is true.</summary>
    public static string FixLine(string text, bool showTashkeel = false, bool useHinduNumbers = false)
    {
        if (!showTashkeel)
            text = RemoveTashkeel(text);
        if (useHinduNumbers)
            text = string.Concat(text.Select(EasternDigit));
        return DisplayOrder.ConvertOrder(ShapeArabic(text));
    }

    /// <summary>Converts a displayed line back into normal text. Its digits stay as they are.</summary>
    public static string UnFixLine(string text) => AlefWithSignsPattern().Replace(UnshapeArabic(DisplayOrder.ConvertOrder(text)), "$1ا");

    /// <summary>
    /// An alef behind a lam, with the vowel signs that follow. A displayed line has one character for both letters, with the lam's vowel signs behind
    /// it, so these signs are moved before the alef.
    /// </summary>
    [GeneratedRegex(@"(?<=ل)ا([\u064B-\u0653]+)")]
    private static partial Regex AlefWithSignsPattern();

    /// <summary>
    /// Replaces each letter by its initial, medial or final shape, as its neighbours require. A letter that joins neither neighbour stays as it is.
    /// If no letters of a word join, all of them get isolated shapes.
    /// </summary>
    public static string ShapeArabic(string text)
    {
        var shaped = new StringBuilder(text.Length);
        for (int i = 0; i < text.Length; i++)
        {
            var nextIndex = NeighbourIndex(text, i, 1);
            var joinsBefore = JoinsBefore(text, i);
            // lam and alef become one character; vowel signs between them follow it
            if (text[i] == 'ل' && LamAlefShape(CharacterAt(text, nextIndex)) is { } ligature)
            {
                shaped.Append((char)(ligature + (joinsBefore ? 1 : 0))).Append(text, i + 1, nextIndex - i - 1);
                i = nextIndex;
            }
            else if (!ArabicTable.IsLetter(text[i]))
                shaped.Append(text[i]);
            else
            {
                var joinsAfter = ArabicTable.JoinsNext(text[i]) && ArabicTable.JoinsPrevious(CharacterAt(text, nextIndex));
                // 0 isolated, 1 final, 2 initial, 3 medial
                var shapeOffset = (joinsBefore ? 1 : 0) + (joinsAfter ? 2 : 0);
                shaped.Append(shapeOffset == 0 ? text[i] : (char)(ArabicTable.Convert(text[i]) + shapeOffset));
            }
        }
        return UnjoinedWordPattern().Replace(shaped.ToString(), word => string.Concat(word.Value.Select(ArabicTable.Convert)));
    }

    /// <summary>
    /// A word whose letters don't join, such as "أوراق". Its letters get isolated shapes, so that <see cref="IsShaped"/> recognises the text.
    /// </summary>
    [GeneratedRegex(@"(?<![\u0621-\u06AF\uFB50-\uFEFF])(?>[\u0621-\u064A\u067E\u0686\u0698\u06A9\u06AF]{2,})(?![\uFB50-\uFEFF])")]
    private static partial Regex UnjoinedWordPattern();

    /// <summary>Whether the text contains letters in joined or isolated shapes, which Unicode has in this range.</summary>
    public static bool IsShaped(string text) => text.Any(c => c is >= '\uFB50' and <= '\uFEFC');

    static bool JoinsBefore(string text, int i) =>
        ArabicTable.JoinsPrevious(text[i]) && ArabicTable.JoinsNext(CharacterAt(text, NeighbourIndex(text, i, -1)));

    static char CharacterAt(string text, int index) => index >= 0 && index < text.Length ? text[index] : ' ';

    /// <summary>The index of the nearest character that is no vowel sign, before (direction -1) or behind (direction 1) the given index.</summary>
    static int NeighbourIndex(string text, int index, int direction)
    {
        do index += direction;
        while (index >= 0 && index < text.Length && IsTashkeel(text[index]));
        return index;
    }

    const string alefForms = "آأإا";

    /// <summary>
    /// The character that stands for lam and this form of alef, in its isolated shape; null for any other letter. The next character in Unicode is
    /// the final shape.
    /// </summary>
    static char? LamAlefShape(char alef) => alefForms.IndexOf(alef) is >= 0 and var i ? (char)('\uFEF5' + 2 * i) : null;

    static string UnshapeArabic(string text)
    {
        var letters = new StringBuilder(text.Length);
        foreach (var c in text)
            if (c is >= '\uFEF5' and <= '\uFEFC')
                letters.Append('ل').Append(alefForms[(c - '\uFEF5') / 2]);
            else
                letters.Append(ArabicTable.UnConvert(c));
        return letters.ToString();
    }

    /// <summary>Whether the character is a vowel sign above or below an Arabic letter.</summary>
    public static bool IsTashkeel(char c) => c is >= '\u064B' and <= '\u0653';

    public static string RemoveTashkeel(string text) => text.Any(IsTashkeel) ? string.Concat(text.Where(c => !IsTashkeel(c))) : text;

    public static char EasternDigit(char c) => char.IsAsciiDigit(c) ? (char)(c - '0' + '٠') : c;
}
