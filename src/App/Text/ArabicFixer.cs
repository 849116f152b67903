using System.Globalization;

namespace Vantoq.App;

/// <summary>Arabic texts of any number of lines, for plain texts, which draw characters from left to right as they stand.</summary>
public static class ArabicFixer
{
    /// <summary>With Eastern digits.</summary>
    public static string Fix(string text) => Fix(text, showTashkeel: false, useHinduNumbers: true);
    public static string Fix(string text, bool showTashkeel, bool useHinduNumbers) => EachLine(text, line => ArabicFixerTool.FixLine(line, showTashkeel, useHinduNumbers));
    public static string UnFix(string text) => EachLine(text, ArabicFixerTool.UnFixLine);

    /// <summary>Gives a text the form of another one, into which it will be put: shaped and in display order, or as people write it.</summary>
    public static string Like(string other, string text)
    {
        if (ArabicFixerTool.IsShaped(text) == ArabicFixerTool.IsShaped(other) || !LanguageManager.hasArabicCharacters(text) || !LanguageManager.hasArabicCharacters(other)) return text;
        return ArabicFixerTool.IsShaped(text) ? UnFix(text) : Fix(text, true, false);
    }

    static string EachLine(string text, Func<string, string> change) => string.Join('\n', text.ReplaceLineEndings("\n").Split('\n').Select(change));
}

public static class LanguageManager
{
    /// <summary>Letters of a script that knows no capitals, as Arabic does.</summary>
    public static bool hasArabicCharacters(string text) => text.Any(c => char.GetUnicodeCategory(c) == UnicodeCategory.OtherLetter);
    /// <summary>With Eastern digits.</summary>
    public static string checkIfArabicAndFix(string text) => hasArabicCharacters(text) ? ArabicFixer.Fix(text) : text;
    public static string checkIfArabicAndFix(string text, bool showTashkeel, bool showHinduNumbers)
        => hasArabicCharacters(text) ? ArabicFixer.Fix(text, showTashkeel, showHinduNumbers) : text;
    public static string reverseIfArabic(string text) => hasArabicCharacters(text) ? string.Concat(text.Reverse()) : text;
}
