using System.Globalization;

namespace Vantoq.Common;

/// <summary>Shapes Arabic texts of any number of lines for plain texts, which draw characters from left to right as they stand.</summary>
public static class ArabicFixer
{
    /// <summary>With Eastern digits.</summary>
    public static string Fix(string text) => Fix(text, showTashkeel: false, useHinduNumbers: true);

    public static string Fix(string text, bool showTashkeel, bool useHinduNumbers) =>
        EachLine(text, line => ArabicFixerTool.FixLine(line, showTashkeel, useHinduNumbers));

    public static string UnFix(string text) => EachLine(text, ArabicFixerTool.UnFixLine);

    static string EachLine(string text, Func<string, string> change) =>
        string.Join('\n', text.ReplaceLineEndings("\n").Split('\n').Select(change));
}

public static class LanguageManager
{
    /// <summary>Letters without capitals count as Arabic.</summary>
    public static bool hasArabicCharacters(string text) => text.Any(c => char.GetUnicodeCategory(c) == UnicodeCategory.OtherLetter);

    /// <summary>With Eastern digits.</summary>
    public static string checkIfArabicAndFix(string text) => hasArabicCharacters(text) ? ArabicFixer.Fix(text) : text;

    public static string checkIfArabicAndFix(string text, bool showTashkeel, bool showHinduNumbers) =>
        hasArabicCharacters(text) ? ArabicFixer.Fix(text, showTashkeel, showHinduNumbers) : text;

    public static string reverseIfArabic(string text) => hasArabicCharacters(text) ? string.Concat(text.Reverse()) : text;
}
