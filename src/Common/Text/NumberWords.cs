using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>Numbers in words of the reader's language, as people write them: unshaped, without a noun behind them.</summary>
public static partial class NumberWords
{
    static readonly CurrencyInfo masculine = new(3),
        feminine = new(3) { IsCurrencyNameFeminine = true };

    public static string Of(double number, bool isFeminine = false)
    {
        var words = new ToWord((decimal)number, isFeminine ? feminine : masculine)
        {
            StandsAlone = true,
            ArabicPrefixText = "",
            ArabicSuffixText = "",
            EnglishSuffixText = "",
        };
        var text = Language.IsArabic
            ? words.ConvertToArabic().Replace("مائة", "مئة").Replace("اً", "ًا")
            : InEnglish(words.ConvertToEnglish().ToLowerInvariant());
        return text.Replace("  ", " ").Trim(); // no unit stands before the decimal part
    }

    /// <summary>Adds "and" and hyphens, as in "two thousand and five" and "three hundred and forty-two".</summary>
    static string InEnglish(string words) => BeforeTens().Replace(Tens().Replace(words, "-"), " and ");

    [GeneratedRegex("(?<=ty) (?=one|two|three|four|five|six|seven|eight|nine)")]
    private static partial Regex Tens();

    /// <summary>The blanks where "and" belongs: behind hundreds, and behind thousands where no hundreds follow.</summary>
    [GeneratedRegex(@"(?<=\bhundred|\b(thousand|million)(?!.*\b(hundred|thousand)\b)) (?=[a-z])(?!and|thousand|million|billion)")]
    private static partial Regex BeforeTens();
}
