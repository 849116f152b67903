namespace Vantoq.Common;

/// <summary>The unit that a number in words is counted in. Plain numbers use a record without names, so that no unit follows them.</summary>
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
    public string FName = "",
        EnglishPluralCurrencyName = "",
        EnglishCurrencyPartName = "",
        EnglishPluralCurrencyPartName = "";

    /// <summary>The Arabic name by the count's last two digits: 0 or 1, exactly two, 3 to 10, 11 to 99.</summary>
    public string Arabic1CurrencyName = "",
        Arabic2CurrencyName = "",
        Arabic310CurrencyName = "",
        Arabic1199CurrencyName = "";
    public string Arabic1CurrencyPartName = "",
        Arabic2CurrencyPartName = "",
        Arabic310CurrencyPartName = "",
        Arabic1199CurrencyPartName = "";

    /// <summary>Decimal digits of the part unit.</summary>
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
                    feminine: true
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
                    partFeminine: true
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
        byte digits,
        (string, string) english,
        (string, string, string, string) arabic,
        (string, string) englishPart,
        (string, string, string, string) arabicPart,
        bool feminine = false,
        bool partFeminine = false
    )
    {
        ID = (int)currency;
        CurrencyCode = code;
        NumberOfDigits = digits;
        IsCurrencyNameFeminine = feminine;
        IsCurrencyPartNameFeminine = partFeminine;
        ((FName, EnglishPluralCurrencyName), (EnglishCurrencyPartName, EnglishPluralCurrencyPartName)) = (english, englishPart);
        (Arabic1CurrencyName, Arabic2CurrencyName, Arabic310CurrencyName, Arabic1199CurrencyName) = arabic;
        (Arabic1CurrencyPartName, Arabic2CurrencyPartName, Arabic310CurrencyPartName, Arabic1199CurrencyPartName) = arabicPart;
    }
}
