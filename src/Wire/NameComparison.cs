using System.Globalization;
using System.Text;

namespace Vantoq.Wire;

/// <summary>Compares and sorts Arabic names. Comparisons ignore hamzas and vowel signs, because many people leave these out.</summary>
public static class NameComparison
{
    /// <summary>
    /// Removes hamzas, vowel signs and accents, which are separate characters in Unicode's decomposed form. Also unifies letters that people confuse,
    /// such as ة and ه, and Arabic and Western digits.
    /// </summary>
    public static string Normalize(string text) =>
        string.Concat(text.Normalize(NormalizationForm.FormD).Where(IsSignificant).Select(Simplify));

    static bool IsSignificant(char c) =>
        c is not ('ء' or 'ـ') && char.GetUnicodeCategory(c) is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.Format);

    static char Simplify(char c) =>
        c switch
        {
            'ى' => 'ي',
            'ة' => 'ه',
            _ when char.IsDigit(c) => (char)('0' + (int)char.GetNumericValue(c)), // converts Arabic digits to Western ones: ٣ to 3
            _ => char.IsWhiteSpace(c) ? ' ' : c,
        };

    /// <summary>
    /// Sorts names in Arabic alphabetical order, as in a school's register. Numbers in them are sorted by value, so 2 comes before 10. Upper and
    /// lower case don't matter.
    /// </summary>
    public static readonly StringComparer Comparer = StringComparer.Create(
        CultureInfo.GetCultureInfo("ar"),
        CompareOptions.IgnoreCase | CompareOptions.NumericOrdering
    );

    /// <summary>Whether two names differ only in hamzas, vowel signs, capitals and the like.</summary>
    public static bool LookAlike(string first, string second) =>
        string.Equals(Normalize(first).Trim(), Normalize(second).Trim(), StringComparison.OrdinalIgnoreCase);
}
