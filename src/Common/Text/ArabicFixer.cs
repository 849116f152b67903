using System.Globalization;

namespace Vantoq.Common;

/// <summary>Prepares Arabic texts for plain text widgets, which draw all characters from left to right, in the order of the text.</summary>
public static class ArabicFixer
{
    /// <summary>Prepares a text for a plain text widget, converts its digits to Eastern Arabic ones and removes vowel signs.</summary>
    public static string Fix(string text) => Fix(text, showTashkeel: false, useHinduNumbers: true);

    public static string Fix(string text, bool showTashkeel, bool useHinduNumbers) =>
        ConvertLines(text, line => ArabicFixerTool.FixLine(line, showTashkeel, useHinduNumbers));

    /// <summary>Converts a text that <see cref="Fix(string)"/> has prepared back into normal text.</summary>
    public static string UnFix(string text) => ConvertLines(text, ArabicFixerTool.UnFixLine);

    static string ConvertLines(string text, Func<string, string> convertLine) =>
        string.Join('\n', text.ReplaceLineEndings("\n").Split('\n').Select(convertLine));
}

public static class LanguageManager
{
    /// <summary>Whether the text has a letter of a script without capitals. In this program these are the Arabic letters.</summary>
    public static bool hasArabicCharacters(string text) => text.Any(c => char.GetUnicodeCategory(c) == UnicodeCategory.OtherLetter);

    /// <summary>
    /// Prepares an Arabic text for a plain text widget, converts its digits to Eastern Arabic ones and removes vowel signs. Returns any other text
    /// unchanged.
    /// </summary>
    public static string checkIfArabicAndFix(string text) => hasArabicCharacters(text) ? ArabicFixer.Fix(text) : text;

    public static string checkIfArabicAndFix(string text, bool showTashkeel, bool showHinduNumbers) =>
        hasArabicCharacters(text) ? ArabicFixer.Fix(text, showTashkeel, showHinduNumbers) : text;

    public static string reverseIfArabic(string text) => hasArabicCharacters(text) ? string.Concat(text.Reverse()) : text;
}
