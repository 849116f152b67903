namespace Vantoq.Common;

/// <summary>
/// A number with its noun, such as "3 minutes". Arabic nouns have several forms, which depend on the number (see <see cref="NounForm"/>). For 1 and
/// 2, Arabic usually writes only the noun, without the number.
/// </summary>
/// <param name="twoText">The Arabic noun for 2.</param>
/// <param name="underTenText">The Arabic noun for 0 and for 3 to 10. In English: the plural.</param>
/// <param name="UperTenText">The Arabic noun for 1, 100 and 200, and for 11 to 99 if underHundredText is null. In English: the singular.</param>
/// <param name="giveOneAndTwoNumWithText">True: Arabic texts contain the number even if it is 1 or 2.</param>
public sealed class CountableText(
    int num,
    string twoText,
    string underTenText,
    string UperTenText,
    bool giveOneAndTwoNumWithText = false,
    string? underHundredText = null
)
{
    int theNumber = num;

    public void setNum(int num) => theNumber = num;

    /// <summary>
    /// Formats a number with a noun. The term's text has the Arabic forms for 2, for 3 to 10, for 1 and, if it differs, for 11 to 99:
    /// "طالبان|طلاب|طالب|طالبًا".
    /// </summary>
    public static string Format(string term, int number)
    {
        var forms = Terms.Get(term).Split('|');
        return new CountableText(number, forms[0], forms[1], forms[2], underHundredText: forms.ElementAtOrDefault(3)).getNumWithText();
    }

    public string getNumWithText()
    {
        if (!Language.IsArabic)
            // in English, UperTenText is the singular, and underTenText the plural
            return $"{theNumber} {(theNumber == 1 ? UperTenText : underTenText)}";
        return theNumber is 1 or 2 && !giveOneAndTwoNumWithText ? InflectedNoun : $"{theNumber} {InflectedNoun}";
    }

    string InflectedNoun =>
        NounForms.For(Math.Max(0, theNumber)) switch
        {
            NounForm.Two => twoText,
            NounForm.None or NounForm.Few => underTenText,
            NounForm.Many => underHundredText ?? UperTenText,
            _ => UperTenText,
        };
}
