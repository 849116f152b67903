namespace Vantoq.Common;

/// <summary>
/// Spells a number that isn't negative, for a counted noun behind it: one and two give no word, since the noun says them,
/// and two thousand takes the form before a noun ("ألفا"). A decimal part reads "five of ten".
/// </summary>
public sealed class ToWord(decimal number, CurrencyInfo currency)
{
    public string EnglishPrefixText = "",
        EnglishSuffixText = "only.",
        ArabicPrefixText = "فقط",
        ArabicSuffixText = "لا غير.";

    /// <summary>No noun follows, so the words say the whole number.</summary>
    public bool StandsAlone;

    readonly long whole = (long)decimal.Truncate(number);

    /// <summary>The decimal places as they are written.</summary>
    readonly string places = number.ToString(NumberText.Culture).Split('.') is [_, var after] ? after : "";
    long Part => places == "" ? 0 : long.Parse(places, NumberText.Culture);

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
    const string twoHundredOf = "مئتا";

    // By level: thousands, millions …
    static readonly string[] arabicGroup = ["", "ألف", "مليون", "مليار", "تريليون", "كوادريليون", "كوينتليون"];
    static readonly string[] arabicTwos = ["", "ألفان", "مليونان", "ملياران", "تريليونان", "كوادريليونان", "كوينتليونان"];
    static readonly string[] arabicAppendedTwos = ["", "ألفا", "مليونا", "مليارا", "تريليونا", "كوادريليونا", "كوينتليونا"];
    static readonly string[] arabicAppendedGroup = ["", "ألفاً", "مليوناً", "ملياراً", "تريليوناً", "كوادريليوناً", "كوينتليوناً"];
    static readonly string[] arabicPluralGroups = ["", "آلاف", "ملايين", "مليارات", "تريليونات", "كوادريليونات", "كوينتليونات"];
    static readonly string[] arabicPlaces = ["", "من عشرة", "من مئة", "من ألف", "من عشرة آلاف", "من مئة ألف", "من مليون"];

    public string ConvertToArabic()
    {
        if (number == 0)
            return "صفر";
        var text = ArabicPrefixText == "" ? "" : ArabicPrefixText + " ";
        text += ArabicWords(whole, isPart: false);
        if (whole != 0)
            text += ArabicName() + (Part != 0 ? " و" : "");
        if (Part != 0)
            text += ArabicWords(Part, isPart: true) + (places.Length < arabicPlaces.Length ? arabicPlaces[places.Length] : "");
        return ArabicSuffixText == "" ? text : text + " " + ArabicSuffixText;
    }

    /// <summary>The words, each followed by a blank.</summary>
    string ArabicWords(long value, bool isPart)
    {
        var words = "";
        for (int level = 0; value > 0; level++, value /= 1000)
        {
            var group = (int)(value % 1000);
            if (ArabicGroup(group, level, value, isPart) is not { Length: > 0 } spelled)
                continue;
            if (level > 0 && words != "")
                words = "و" + words;
            if (level > 0 && group % 100 is not (1 or 2))
                words = GroupName(group, level, isLast: words == "") + " " + words;
            words = spelled + " " + words;
        }
        return words;
    }

    string GroupName(int group, int level, bool isLast) =>
        (group % 100) switch
        {
            0 => arabicGroup[level],
            <= 10 => arabicPluralGroups[level],
            _ => isLast && !StandsAlone ? arabicGroup[level] : arabicAppendedGroup[level],
        };

    string ArabicGroup(int group, int level, long value, bool isPart)
    {
        int hundreds = group / 100,
            tens = group % 100;
        if (tens == 0)
            return hundreds == 2 && !(StandsAlone && level == 0) ? twoHundredOf : arabicHundreds[hundreds];
        if (level > 0 && tens <= 2)
        {
            var few =
                tens == 1 ? arabicGroup[level]
                : value == 2 && IsRound(level) && !StandsAlone ? arabicAppendedTwos[level]
                : arabicTwos[level];
            return hundreds == 0 ? few : $"{(hundreds == 2 ? twoHundredOf : arabicHundreds[hundreds])} {arabicGroup[level]} و{few}";
        }
        if (value <= 2 && !isPart && !StandsAlone)
            return "";
        var ones =
            level == 0 && (isPart ? currency.IsCurrencyPartNameFeminine : currency.IsCurrencyNameFeminine)
                ? arabicFeminineOnes
                : arabicOnes;
        string[] words =
            tens < 20
                ? [arabicHundreds[hundreds], tens == 1 && ones == arabicFeminineOnes ? "واحدة" : ones[tens]]
                : [arabicHundreds[hundreds], ones[tens % 10], arabicTens[tens / 10 - 2]];
        return string.Join(" و", words.Where(w => w != ""));
    }

    /// <summary>All digits below this level are 0.</summary>
    bool IsRound(int level) => whole % (long)Math.Pow(1000, level) == 0;

    string ArabicName() =>
        NounForms.For(whole) switch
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
    static readonly string[] englishPlaces = ["", "Tenth", "Hundredth", "Thousandth", "Ten-Thousandth", "Hundred-Thousandth", "Millionth"];

    public string ConvertToEnglish()
    {
        if (number == 0)
            return "Zero";
        var text = EnglishPrefixText == "" ? "" : EnglishPrefixText + " ";
        if (whole != 0 || !StandsAlone)
            text +=
                (whole == 0 ? "Zero" : EnglishWords(whole))
                + (whole == 1 ? currency.FName : currency.EnglishPluralCurrencyName)
                + (Part != 0 ? " and " : "");
        if (Part != 0)
            text += EnglishWords(Part) + EnglishPartName();
        return EnglishSuffixText == "" ? text : text + " " + EnglishSuffixText;
    }

    string EnglishPartName()
    {
        if (!StandsAlone)
            return Part == 1 ? currency.EnglishCurrencyPartName : currency.EnglishPluralCurrencyPartName;
        return places.Length < englishPlaces.Length ? englishPlaces[places.Length] + (Part == 1 ? "" : "s") : "";
    }

    /// <summary>The words, each followed by a blank.</summary>
    static string EnglishWords(long value)
    {
        var words = "";
        for (int level = 0; value > 0; level++, value /= 1000)
            if (value % 1000 != 0)
                words = EnglishGroup((int)(value % 1000)) + (level > 0 ? englishGroup[level] + " " : "") + words;
        return words;
    }

    static string EnglishGroup(int group)
    {
        var (hundreds, rest) = (group / 100, group % 100);
        var words = hundreds > 0 ? englishOnes[hundreds] + " Hundred " : "";
        if (rest >= 20)
            words += englishTens[rest / 10 - 2] + " ";
        if (rest >= 20)
            rest %= 10;
        return rest > 0 ? words + englishOnes[rest] + " " : words;
    }
}
