namespace Vantoq.Common;

/// <summary>
/// A number with its noun, in the form that Arabic wants (see <see cref="NounForm"/>); only some nouns differ between eleven and ninety-nine from a single thing.
/// One and two are written without a number. English counts "1 minute, 2 minutes".
/// </summary>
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

    /// <summary>A number of things whose forms stand in one term, for two, for few, for one and, if it differs, for many: "طالبان|طلاب|طالب|طالبًا".</summary>
    public static string Of(string term, int number)
    {
        var forms = Terms.Get(term).Split('|');
        return new CountableText(number, forms[0], forms[1], forms[2], underHundredText: forms.ElementAtOrDefault(3)).getNumWithText();
    }

    public string getNumWithText()
    {
        if (!Language.IsArabic)
            return $"{theNumber} {(theNumber == 1 ? UperTenText : underTenText)}";
        return theNumber is 1 or 2 && !giveOneAndTwoNumWithText ? Noun : $"{theNumber} {Noun}";
    }

    string Noun =>
        NounForms.For(Math.Max(0, theNumber)) switch
        {
            NounForm.Two => twoText,
            NounForm.None or NounForm.Few => underTenText,
            NounForm.Many => underHundredText ?? UperTenText,
            _ => UperTenText,
        };
}
