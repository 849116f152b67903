using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>Writes numbers in words, in the current language and without a unit: "forty-two".</summary>
public static partial class NumberWords
{
    static readonly CurrencyInfo masculineUnit = new(3),
        feminineUnit = new(3) { IsCurrencyNameFeminine = true };

    public static string Spell(double number, bool isFeminine = false)
    {
        var speller = new ToWord((decimal)number, isFeminine ? feminineUnit : masculineUnit)
        {
            HasNoUnit = true,
            ArabicPrefixText = "",
            ArabicSuffixText = "",
            EnglishSuffixText = "",
        };
        var text = Language.IsArabic
            ? speller.ConvertToArabic().Replace("مائة", "مئة").Replace("اً", "ًا")
            : PunctuateEnglish(speller.ConvertToEnglish().ToLowerInvariant());
        return text.Replace("  ", " ").Trim(); // the missing unit before the decimal part leaves two blanks
    }

    /// <summary>Adds "and" and hyphens: "two thousand and five", "three hundred and forty-two".</summary>
    static string PunctuateEnglish(string words) => AndBlankPattern().Replace(TensBlankPattern().Replace(words, "-"), " and ");

    /// <summary>The blank between tens and ones, which becomes a hyphen: the one in "forty two".</summary>
    [GeneratedRegex("(?<=ty) (?=one|two|three|four|five|six|seven|eight|nine)")]
    private static partial Regex TensBlankPattern();

    /// <summary>
    /// The blanks that become "and": the one behind "hundred", and the one behind "thousand" or "million" if neither hundreds nor thousands follow.
    /// </summary>
    [GeneratedRegex(@"(?<=\bhundred|\b(thousand|million)(?!.*\b(hundred|thousand)\b)) (?=[a-z])(?!and|thousand|million|billion)")]
    private static partial Regex AndBlankPattern();
}
