namespace Vantoq.Common;

/// <summary>The names of a currency or unit, for writing amounts in words. Numbers without a unit use an instance without names.</summary>
public sealed class CurrencyInfo
{
    public enum Currencies
    {
        Syria,
        UAE,
        SaudiArabia,
        Jordan,
        Gold,
    }

    public int ID;
    public string CurrencyCode = "";
    public bool IsCurrencyNameFeminine,
        IsCurrencyPartNameFeminine;

    /// <summary>The English names of the unit: FName for one, and the plural. Then those of the smaller unit.</summary>
    public string FName = "",
        EnglishPluralCurrencyName = "",
        EnglishCurrencyPartName = "",
        EnglishPluralCurrencyPartName = "";

    /// <summary>
    /// The unit's Arabic names for different amounts: for 1 (and also for 100, 101 and 102), for 2, for 3 to 10, and for 11 to 99. If an amount is
    /// larger, its last two digits decide.
    /// </summary>
    public string Arabic1CurrencyName = "",
        Arabic2CurrencyName = "",
        Arabic310CurrencyName = "",
        Arabic1199CurrencyName = "";

    /// <summary>The Arabic names of the smaller unit, such as cents: for 1, for 2, for 3 to 10, and for 11 to 99.</summary>
    public string Arabic1CurrencyPartName = "",
        Arabic2CurrencyPartName = "",
        Arabic310CurrencyPartName = "",
        Arabic1199CurrencyPartName = "";

    /// <summary>How many decimal digits the smaller unit has: 2 for cents.</summary>
    public byte NumberOfDigits;

    public CurrencyInfo(byte NumberOfDigits) => this.NumberOfDigits = NumberOfDigits;

    public CurrencyInfo(Currencies currency)
    {
        switch (currency)
        {
            case Currencies.Syria:
                Set(
                    currency,
                    "SYP",
                    2,
                    ("Syrian Pound", "Syrian Pounds"),
                    ("ليرة سورية", "ليرتان سوريتان", "ليرات سورية", "ليرة سورية"),
                    ("Piaster", "Piasteres"),
                    ("قرش", "قرشان", "قروش", "قرشاً"),
                    isFeminine: true
                );
                break;
            case Currencies.UAE:
                Set(
                    currency,
                    "AED",
                    2,
                    ("UAE Dirham", "UAE Dirhams"),
                    ("درهم إماراتي", "درهمان إماراتيان", "دراهم إماراتية", "درهماً إماراتياً"),
                    ("Fils", "Fils"),
                    ("فلس", "فلسان", "فلوس", "فلساً")
                );
                break;
            case Currencies.SaudiArabia:
                Set(
                    currency,
                    "SAR",
                    2,
                    ("Saudi Riyal", "Saudi Riyals"),
                    ("ريال سعودي", "ريالان سعوديان", "ريالات سعودية", "ريالاً سعودياً"),
                    ("Halala", "Halalas"),
                    ("هللة", "هللتان", "هللات", "هللة"),
                    isPartFeminine: true
                );
                break;
            case Currencies.Jordan:
                Set(
                    currency,
                    "JOD",
                    3,
                    ("Jordan Dinar", "Jordan Dinars"),
                    ("دينار أردني", "ديناران أردنيان", "دنانير أردنية", "ديناراً أردنياً"),
                    ("Fils", "Filss"),
                    ("فلس", "فلسان", "فلوس", "فلساً")
                );
                break;
            case Currencies.Gold:
                Set(
                    currency,
                    "XAU",
                    2,
                    ("Gram", "Grams"),
                    ("جرام", "جرامان", "جرامات", "جراماً"),
                    ("Milligram", "Milligrams"),
                    ("ملجرام", "ملجرامان", "ملجرامات", "ملجراماً")
                );
                break;
        }
    }

    void Set(
        Currencies currency,
        string code,
        byte decimalDigitCount,
        (string, string) englishNames,
        (string, string, string, string) arabicNames,
        (string, string) englishPartNames,
        (string, string, string, string) arabicPartNames,
        bool isFeminine = false,
        bool isPartFeminine = false
    )
    {
        ID = (int)currency;
        CurrencyCode = code;
        NumberOfDigits = decimalDigitCount;
        IsCurrencyNameFeminine = isFeminine;
        IsCurrencyPartNameFeminine = isPartFeminine;
        ((FName, EnglishPluralCurrencyName), (EnglishCurrencyPartName, EnglishPluralCurrencyPartName)) = (englishNames, englishPartNames);
        (Arabic1CurrencyName, Arabic2CurrencyName, Arabic310CurrencyName, Arabic1199CurrencyName) = arabicNames;
        (Arabic1CurrencyPartName, Arabic2CurrencyPartName, Arabic310CurrencyPartName, Arabic1199CurrencyPartName) = arabicPartNames;
    }
}
