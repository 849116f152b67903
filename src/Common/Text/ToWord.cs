namespace Vantoq.Common;

/// <summary>
/// Writes a positive number in Arabic or English words, followed by a unit. In Arabic, the form of the unit expresses 1 and 2, so these numbers get
/// no word. 2000 gets the form that stands before a noun ("ألفا"). The decimal part of 3.5 reads "five of ten" in Arabic.
/// </summary>
public sealed class ToWord(decimal number, CurrencyInfo currency)
{
    public string EnglishPrefixText = "",
        EnglishSuffixText = "only.",
        ArabicPrefixText = "فقط",
        ArabicSuffixText = "لا غير.";

    /// <summary>Whether no unit follows the number. All numbers then have their full words, also one and two.</summary>
    public bool HasNoUnit;

    readonly long wholePart = (long)decimal.Truncate(number);

    /// <summary>The digits behind the decimal point, such as "05" for 3.05.</summary>
    readonly string decimalDigits = number.ToString(NumberText.Culture).Split('.') is [_, var digits] ? digits : "";
    long DecimalPart => decimalDigits == "" ? 0 : long.Parse(decimalDigits, NumberText.Culture);

    // ---- Arabic

    static readonly string[] arabicOnes =
    [
        "",
        .. "واحد اثنان ثلاثة أربعة خمسة ستة سبعة ثمانية تسعة عشرة".Split(' '),
        .. "أحد اثنا ثلاثة أربعة خمسة ستة سبعة ثمانية تسعة".Split(' ').Select(ones => ones + " عشر"),
    ];
    static readonly string[] arabicFeminineOnes =
    [
        "",
        .. "إحدى اثنتان ثلاث أربع خمس ست سبع ثمان تسع عشر".Split(' '),
        .. "إحدى اثنتا ثلاث أربع خمس ست سبع ثماني تسع".Split(' ').Select(ones => ones + " عشرة"),
    ];
    static readonly string[] arabicTens = ["عشرون", "ثلاثون", "أربعون", "خمسون", "ستون", "سبعون", "ثمانون", "تسعون"];
    static readonly string[] arabicHundreds = ["", .. "مائة مئتان ثلاثمائة أربعمائة خمسمائة ستمائة سبعمائة ثمانمائة تسعمائة".Split(' ')];
    const string twoHundredBeforeNoun = "مئتا";

    // the index in these lists is the power of 1000: 1 for thousands, 2 for millions
    static readonly string[] arabicGroup = ["", "ألف", "مليون", "مليار", "تريليون", "كوادريليون", "كوينتليون"];
    static readonly string[] arabicTwos = ["", "ألفان", "مليونان", "ملياران", "تريليونان", "كوادريليونان", "كوينتليونان"];

    // the forms of 2000, 2,000,000 and so on directly before a noun
    static readonly string[] arabicAppendedTwos = ["", "ألفا", "مليونا", "مليارا", "تريليونا", "كوادريليونا", "كوينتليونا"];

    // the forms after 11 to 99, unless a noun follows directly
    static readonly string[] arabicAppendedGroup = ["", "ألفاً", "مليوناً", "ملياراً", "تريليوناً", "كوادريليوناً", "كوينتليوناً"];
    static readonly string[] arabicPluralGroups = ["", "آلاف", "ملايين", "مليارات", "تريليونات", "كوادريليونات", "كوينتليونات"];

    // the index is the number of decimal digits: "of ten", "of a hundred" and so on
    static readonly string[] arabicFractionNames = ["", "من عشرة", "من مئة", "من ألف", "من عشرة آلاف", "من مئة ألف", "من مليون"];

    public string ConvertToArabic()
    {
        if (number == 0)
            return "صفر";
        var text = ArabicPrefixText == "" ? "" : ArabicPrefixText + " ";
        text += SpellArabic(wholePart, isDecimalPart: false);
        if (wholePart != 0)
            text += ArabicUnitName() + (DecimalPart != 0 ? " و" : "");
        if (DecimalPart != 0)
            text +=
                SpellArabic(DecimalPart, isDecimalPart: true)
                + (decimalDigits.Length < arabicFractionNames.Length ? arabicFractionNames[decimalDigits.Length] : "");
        return ArabicSuffixText == "" ? text : text + " " + ArabicSuffixText;
    }

    /// <summary>Writes a whole number in Arabic words, each followed by a blank.</summary>
    string SpellArabic(long value, bool isDecimalPart)
    {
        var words = "";
        for (int groupIndex = 0; value > 0; groupIndex++, value /= 1000)
        {
            var group = (int)(value % 1000);
            if (SpellArabicGroup(group, groupIndex, value, isDecimalPart) is not { Length: > 0 } groupWords)
                continue;
            if (groupIndex > 0 && words != "")
                words = "و" + words;
            if (groupIndex > 0 && group % 100 is not (1 or 2))
                words = ArabicGroupName(group, groupIndex, isLast: words == "") + " " + words;
            words = groupWords + " " + words;
        }
        return words;
    }

    string ArabicGroupName(int group, int groupIndex, bool isLast) =>
        (group % 100) switch
        {
            0 => arabicGroup[groupIndex],
            <= 10 => arabicPluralGroups[groupIndex],
            _ => isLast && !HasNoUnit ? arabicGroup[groupIndex] : arabicAppendedGroup[groupIndex],
        };

    /// <summary>
    /// Writes a group of three digits in words. Example: 12345 has the groups 345 (index 0, value 12345) and 12 (index 1, value 12).
    /// </summary>
    string SpellArabicGroup(int group, int groupIndex, long value, bool isDecimalPart)
    {
        int hundreds = group / 100,
            lastTwoDigits = group % 100;
        if (lastTwoDigits == 0)
            return hundreds == 2 && !(HasNoUnit && groupIndex == 0) ? twoHundredBeforeNoun : arabicHundreds[hundreds];
        if (groupIndex > 0 && lastTwoDigits <= 2)
        {
            var numberWord =
                lastTwoDigits == 1 ? arabicGroup[groupIndex]
                : value == 2 && HasOnlyZerosBelow(groupIndex) && !HasNoUnit ? arabicAppendedTwos[groupIndex]
                : arabicTwos[groupIndex];
            return hundreds == 0
                ? numberWord
                : $"{(hundreds == 2 ? twoHundredBeforeNoun : arabicHundreds[hundreds])} {arabicGroup[groupIndex]} و{numberWord}";
        }
        if (value <= 2 && !isDecimalPart && !HasNoUnit)
            return "";
        var ones =
            groupIndex == 0 && (isDecimalPart ? currency.IsCurrencyPartNameFeminine : currency.IsCurrencyNameFeminine)
                ? arabicFeminineOnes
                : arabicOnes;
        string[] words =
            lastTwoDigits < 20
                ? [arabicHundreds[hundreds], lastTwoDigits == 1 && ones == arabicFeminineOnes ? "واحدة" : ones[lastTwoDigits]]
                : [arabicHundreds[hundreds], ones[lastTwoDigits % 10], arabicTens[lastTwoDigits / 10 - 2]];
        return string.Join(" و", words.Where(w => w != ""));
    }

    /// <summary>Whether all digits below this power of 1000 are 0.</summary>
    bool HasOnlyZerosBelow(int groupIndex) => wholePart % (long)Math.Pow(1000, groupIndex) == 0;

    string ArabicUnitName() =>
        NounForms.For(wholePart) switch
        {
            NounForm.Two => currency.Arabic2CurrencyName,
            NounForm.Few => currency.Arabic310CurrencyName,
            NounForm.Many => currency.Arabic1199CurrencyName,
            _ => currency.Arabic1CurrencyName,
        };

    // ---- English

    static readonly string[] englishOnes =
    [
        .. "Zero One Two Three Four Five Six Seven Eight Nine Ten".Split(' '),
        .. "Eleven Twelve Thirteen Fourteen Fifteen Sixteen Seventeen Eighteen Nineteen".Split(' '),
    ];
    static readonly string[] englishTens = ["Twenty", "Thirty", "Forty", "Fifty", "Sixty", "Seventy", "Eighty", "Ninety"];
    static readonly string[] englishGroup = ["", "Thousand", "Million", "Billion", "Trillion", "Quadrillion", "Quintillion"];
    static readonly string[] englishFractionNames =
    [
        "",
        "Tenth",
        "Hundredth",
        "Thousandth",
        "Ten-Thousandth",
        "Hundred-Thousandth",
        "Millionth",
    ];

    public string ConvertToEnglish()
    {
        if (number == 0)
            return "Zero";
        var text = EnglishPrefixText == "" ? "" : EnglishPrefixText + " ";
        if (wholePart != 0 || !HasNoUnit)
            text +=
                (wholePart == 0 ? "Zero" : SpellEnglish(wholePart))
                + (wholePart == 1 ? currency.FName : currency.EnglishPluralCurrencyName)
                + (DecimalPart != 0 ? " and " : "");
        if (DecimalPart != 0)
            text += SpellEnglish(DecimalPart) + EnglishPartName();
        return EnglishSuffixText == "" ? text : text + " " + EnglishSuffixText;
    }

    string EnglishPartName()
    {
        if (!HasNoUnit)
            return DecimalPart == 1 ? currency.EnglishCurrencyPartName : currency.EnglishPluralCurrencyPartName;
        return decimalDigits.Length < englishFractionNames.Length
            ? englishFractionNames[decimalDigits.Length] + (DecimalPart == 1 ? "" : "s")
            : "";
    }

    /// <summary>Writes a whole number in English words, each followed by a blank.</summary>
    static string SpellEnglish(long value)
    {
        var words = "";
        for (int groupIndex = 0; value > 0; groupIndex++, value /= 1000)
            if (value % 1000 != 0)
                words = SpellEnglishGroup((int)(value % 1000)) + (groupIndex > 0 ? englishGroup[groupIndex] + " " : "") + words;
        return words;
    }

    static string SpellEnglishGroup(int group)
    {
        var (hundreds, lastTwoDigits) = (group / 100, group % 100);
        var words = hundreds > 0 ? englishOnes[hundreds] + " Hundred " : "";
        if (lastTwoDigits >= 20)
            words += englishTens[lastTwoDigits / 10 - 2] + " ";
        if (lastTwoDigits >= 20)
            lastTwoDigits %= 10;
        return lastTwoDigits > 0 ? words + englishOnes[lastTwoDigits] + " " : words;
    }
}
