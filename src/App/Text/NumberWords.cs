using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>Numbers in words of the reader's language, as people write them: unshaped, without a noun behind them.</summary>
public static partial class NumberWords
{
    static readonly CurrencyInfo masculine = new(3), feminine = new(3) { IsCurrencyNameFeminine = true };

    public static string Of(double number, bool isFeminine = false)
    {
        var words = new ToWord((decimal)number, isFeminine ? feminine : masculine)
            { StandsAlone = true, ArabicPrefixText = "", ArabicSuffixText = "", EnglishSuffixText = "" };
        var text = Language.IsArabic ? words.ConvertToArabic().Replace("مائة", "مئة").Replace("اً", "ًا") : Tens().Replace(words.ConvertToEnglish().ToLowerInvariant(), "-");
        return text.Replace("  ", " ").Trim(); // no unit stands before the decimal part
    }
    [GeneratedRegex("(?<=ty) (?=one|two|three|four|five|six|seven|eight|nine)")]
    private static partial Regex Tens();
}
