/*
 * Checks two ways of spelling numbers. ToWord spells an amount together with its currency and has
 * a method for each language, while NumberWords.Spell follows the current language and is told the
 * gender. The expected texts record exact spacing and spelling, which differ between the two: 100
 * is written مائة by ToWord, but 200 is مئتان in NumberWords.
 */
namespace Vantoq.App.Tests;

public class ToWordTests
{
    /// <summary>
    /// Blanks the Arabic words around the amount, so that the Arabic cases show little more than
    /// the number. The English suffix "only." isn't affected. The fixed culture makes "0.5" parse
    /// alike on every machine.
    /// </summary>
    static ToWord CreateConverter(string number) =>
        new(decimal.Parse(number, NumberText.Culture), new CurrencyInfo(3)) { ArabicPrefixText = "", ArabicSuffixText = "" };

    /// <summary>
    /// 2000 alone is ألفا, the form used directly before a noun, but with a remainder it is ألفان.
    /// Decimals are read as a whole number over a power of ten: 0.25 is 25 of a hundred, and 3.1234
    /// is 3 and 1234 of ten thousand.
    /// </summary>
    [Theory]
    [InlineData("0", "صفر")]
    [InlineData("1", "")] // no number word, because the form of the Arabic noun says whether there are one or two
    [InlineData("2", "")]
    [InlineData("25", "خمسة وعشرون")]
    [InlineData("125", "مائة وخمسة وعشرون")]
    [InlineData("1000", "ألف")]
    [InlineData("1001", "ألف وواحد")]
    [InlineData("1500", "ألف وخمسمائة")]
    [InlineData("2000", "ألفا")]
    [InlineData("2500", "ألفان وخمسمائة")]
    [InlineData("3000", "ثلاثة آلاف")]
    [InlineData("25750", "خمسة وعشرون ألفاً وسبعمائة وخمسون")]
    [InlineData("100500", "مائة ألف وخمسمائة")]
    [InlineData("101000", "مائة ألف وألف")]
    [InlineData("103000", "مائة وثلاثة آلاف")]
    [InlineData("5000000000", "خمسة مليارات")]
    [InlineData("0.1", "واحد من عشرة")]
    [InlineData("0.5", "خمسة من عشرة")]
    [InlineData("0.25", "خمسة وعشرون من مئة")]
    [InlineData("3.1234", "ثلاثة  وألف ومئتان وأربعة وثلاثون من عشرة آلاف")]
    public void Numbers_are_spelled_in_Arabic(string number, string words) =>
        Assert.Equal(words, CreateConverter(number).ConvertToArabic().TrimEnd());

    [Fact]
    public void The_currency_follows_the_number_and_decides_its_gender()
    {
        var pounds = new CurrencyInfo(CurrencyInfo.Currencies.Syria);
        // The Syrian pound is feminine in Arabic, so three is ثلاث and not ثلاثة.
        Assert.Equal("فقط ثلاث ليرات سورية لا غير.", new ToWord(3, pounds).ConvertToArabic());
        // For two, the dual form of the noun already expresses the number, so no number word
        // appears.
        Assert.Equal("فقط ليرتان سوريتان لا غير.", new ToWord(2, pounds).ConvertToArabic());
    }

    /// <summary>
    /// A group of zeros is left out: 2000019 has no thousands. Zero comes without the closing
    /// "only.".
    /// </summary>
    [Theory]
    [InlineData("0", "Zero")]
    [InlineData("1234", "One Thousand Two Hundred Thirty Four  only.")]
    [InlineData("2000019", "Two Million Nineteen  only.")]
    public void Numbers_are_spelled_in_English(string number, string words) =>
        Assert.Equal(words, CreateConverter(number).ConvertToEnglish());
}

public class NumberWordsTests
{
    /// <summary>
    /// The gender affects the Arabic words alone. A whole part of zero is dropped, so 0.01 is just
    /// one hundredth. 33.3 has no exact double, yet it must come out as three tenths. In 202000 the
    /// Arabic names 200 thousand and 2 thousand separately.
    /// </summary>
    [Theory]
    [InlineData(1, false, "واحد", "one")]
    [InlineData(1, true, "واحدة", "one")]
    [InlineData(13, true, "ثلاث عشرة", "thirteen")]
    [InlineData(21, true, "إحدى وعشرون", "twenty-one")]
    [InlineData(202, false, "مئتان واثنان", "two hundred and two")]
    [InlineData(33.3, false, "ثلاثة وثلاثون وثلاثة من عشرة", "thirty-three and three tenths")]
    [InlineData(0.01, false, "واحد من مئة", "one hundredth")]
    [InlineData(2000, false, "ألفان", "two thousand")]
    [InlineData(25000, false, "خمسة وعشرون ألفًا", "twenty-five thousand")]
    [InlineData(202000, false, "مئتا ألف وألفان", "two hundred and two thousand")]
    [InlineData(1234005, false, "مليون ومئتان وأربعة وثلاثون ألفًا وخمسة", "one million two hundred and thirty-four thousand and five")]
    [InlineData(300500, false, "ثلاثمئة ألف وخمسمئة", "three hundred thousand five hundred")]
    public void Numbers_are_spelled_in_both_languages(double number, bool isFeminine, string arabic, string english)
    {
        // Spell reads the language at the moment of the call, so it has to be set before each of
        // the two.
        Language.SetLanguage(isArabic: true);
        Assert.Equal(arabic, NumberWords.Spell(number, isFeminine));
        Language.SetLanguage(isArabic: false);
        Assert.Equal(english, NumberWords.Spell(number, isFeminine));
        Preferences.Reset();
    }
}
