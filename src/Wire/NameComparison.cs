using System.Globalization;
using System.Text;

namespace Vantoq.Wire;

/// <summary>Compares names as people type them: some leave hamzas out, and mean the same name.</summary>
public static class NameComparison
{
    /// <summary>Without hamzas, vowel signs and accents, which stand as marks of their own in the decomposed form.</summary>
    public static string Normalize(string text) =>
        string.Concat(text.Normalize(NormalizationForm.FormD).Where(IsLetterOfItsOwn).Select(Alike));

    static bool IsLetterOfItsOwn(char c) =>
        c is not ('ء' or 'ـ') && char.GetUnicodeCategory(c) is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.Format);

    static char Alike(char c) =>
        c switch
        {
            'ى' => 'ي',
            'ة' => 'ه',
            _ when char.IsDigit(c) => (char)('0' + (int)char.GetNumericValue(c)), // ٣ is 3
            _ => char.IsWhiteSpace(c) ? ' ' : c,
        };

    /// <summary>
    /// Names in the order of a school's register, with or without hamzas: the order of other languages puts احمد behind أيهم. 2 comes before 10, and capitals
    /// don't matter.
    /// </summary>
    public static readonly StringComparer Comparer = StringComparer.Create(
        CultureInfo.GetCultureInfo("ar"),
        CompareOptions.IgnoreCase | CompareOptions.NumericOrdering
    );

    /// <summary>Whether two names look the same at a glance.</summary>
    public static bool AreAlike(string one, string other) =>
        string.Equals(Normalize(one).Trim(), Normalize(other).Trim(), StringComparison.OrdinalIgnoreCase);
}
