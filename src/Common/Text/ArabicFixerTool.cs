using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>Turns one line of Arabic into what a plain text shows, and back: letters take their joined shapes, and the line its display order.</summary>
public static partial class ArabicFixerTool
{
    public static string FixLine(string text, bool showTashkeel = false, bool useHinduNumbers = false)
    {
        if (!showTashkeel)
            text = RemoveTashkeel(text);
        if (useHinduNumbers)
            text = string.Concat(text.Select(EasternDigit));
        return DisplayOrder.Turn(ShapeArabic(text));
    }

    /// <summary>Turns displayed text back into text as people write it. Eastern digits stay.</summary>
    public static string UnFixLine(string text) => SignsBehindAlef().Replace(UnshapeArabic(DisplayOrder.Turn(text)), "$1ا");

    /// <summary>An alef without hamza bears no vowel signs: those behind it belong to the lam, with which it shares one shape.</summary>
    [GeneratedRegex(@"(?<=ل)ا([\u064B-\u0653]+)")]
    private static partial Regex SignsBehindAlef();

    /// <summary>Gives every letter the shape that its neighbours ask for. A letter that stands alone keeps its own character.</summary>
    public static string ShapeArabic(string text)
    {
        var shaped = new StringBuilder(text.Length);
        for (int i = 0; i < text.Length; i++)
        {
            var next = Neighbour(text, i, 1);
            var joinsBefore = JoinsBefore(text, i);
            if (text[i] == 'ل' && LamAlef(At(text, next)) is { } ligature)
            {
                shaped.Append((char)(ligature + (joinsBefore ? 1 : 0))).Append(text, i + 1, next - i - 1);
                i = next;
            }
            else if (!ArabicTable.IsLetter(text[i]))
                shaped.Append(text[i]);
            else
            {
                var joinsAfter = ArabicTable.JoinsNext(text[i]) && ArabicTable.JoinsPrevious(At(text, next));
                var shape = (joinsBefore ? 1 : 0) + (joinsAfter ? 2 : 0);
                shaped.Append(shape == 0 ? text[i] : (char)(ArabicTable.Convert(text[i]) + shape));
            }
        }
        return Unjoined().Replace(shaped.ToString(), word => string.Concat(word.Value.Select(ArabicTable.Convert)));
    }

    /// <summary>A word in which no letter joins another, as in "أوراق", takes isolated shapes. So one can tell shaped texts from written ones.</summary>
    [GeneratedRegex(@"(?<![\u0621-\u06AF\uFB50-\uFEFF])(?>[\u0621-\u064A\u067E\u0686\u0698\u06A9\u06AF]{2,})(?![\uFB50-\uFEFF])")]
    private static partial Regex Unjoined();

    public static bool IsShaped(string text) => text.Any(c => c is >= '\uFB50' and <= '\uFEFC');

    static bool JoinsBefore(string text, int i) =>
        ArabicTable.JoinsPrevious(text[i]) && ArabicTable.JoinsNext(At(text, Neighbour(text, i, -1)));

    static char At(string text, int i) => i >= 0 && i < text.Length ? text[i] : ' ';

    /// <summary>The nearest character that is no vowel sign.</summary>
    static int Neighbour(string text, int i, int step)
    {
        do i += step;
        while (i >= 0 && i < text.Length && IsTashkeel(text[i]));
        return i;
    }

    const string alefs = "آأإا";

    /// <summary>Lam and alef share one shape; the final one follows the isolated one.</summary>
    static char? LamAlef(char alef) => alefs.IndexOf(alef) is >= 0 and var i ? (char)('\uFEF5' + 2 * i) : null;

    static string UnshapeArabic(string text)
    {
        var plain = new StringBuilder(text.Length);
        foreach (var c in text)
            if (c is >= '\uFEF5' and <= '\uFEFC')
                plain.Append('ل').Append(alefs[(c - '\uFEF5') / 2]);
            else
                plain.Append(ArabicTable.UnConvert(c));
        return plain.ToString();
    }

    public static bool IsTashkeel(char c) => c is >= '\u064B' and <= '\u0653';

    public static string RemoveTashkeel(string text) => text.Any(IsTashkeel) ? string.Concat(text.Where(c => !IsTashkeel(c))) : text;

    public static char EasternDigit(char c) => char.IsAsciiDigit(c) ? (char)(c - '0' + '٠') : c;
}
