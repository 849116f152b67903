/*
 * Checks the conversion of Arabic text between reading order and the left-to-right order in which
 * it is drawn. ArabicFixer.Fix joins the letters and reverses the order, and UnFix undoes both.
 * DisplayOrder.ConvertOrder changes the order alone. The second argument of Fix keeps vowel marks
 * and the third turns digits into eastern ones.
 */
namespace Vantoq.App.Tests;

public class ArabicDisplayTests
{
    /// <summary>
    /// In the first word the last letter comes first, in its final form, followed by the medial and
    /// the initial form. Lam and alef merge into one character, and a letter without joined
    /// neighbours keeps its plain code.
    /// </summary>
    [Theory]
    [InlineData("بيت", "\uFE96\uFEF4\uFE91")]
    [InlineData("لا", "\uFEFB")]
    [InlineData("سلام", "م\uFEFC\uFEB3")]
    [InlineData("الله", "\uFEEA\uFEE0\uFEDFا")]
    [InlineData("ى", "ى")]
    [InlineData("على", "\uFBFD\uFEE0\uFECB")]
    [InlineData("شدّة", "ةﺪﺷ")] // vowel marks are removed
    [InlineData("ب5ب", "ب5ب")] // letters aren't joined to a digit
    [InlineData("ةب", "\uFE8F\uFE93")] // a teh marbuta isn't joined to the letter after it
    [InlineData("", "")]
    public void Letters_take_the_shape_that_their_neighbours_require(string original, string displayed) =>
        Assert.Equal(displayed, ArabicFixer.Fix(original, false, false));

    /// <summary>
    /// Words change places, while a number with its unit, a calculation or a bracketed pair keeps
    /// its inner order. Numbers in a list with Arabic commas do change places. A comparison sign
    /// between Arabic letters is mirrored, so that it still opens towards the same letter. Text
    /// without Arabic stays as it is.
    /// </summary>
    [Theory]
    [InlineData("ا 12 kg ب", "ب 12 kg ا")]
    [InlineData("ب (12) ا", "ا (12) ب")]
    [InlineData("ب (د) ا", "ا (د) ب")]
    [InlineData("ا 5 + 3 = 8 ب", "ب 5 + 3 = 8 ا")]
    [InlineData("ا (3, -5).", ".(3, -5) ا")]
    [InlineData("ا ○27 × 4 = 9○8", "○27 × 4 = 9○8 ا")] // circles stand for missing digits, at the beginning and within a number
    [InlineData("ا 28 ÷ 7 = ◻", "28 ÷ 7 = ◻ ا")]
    [InlineData("ا -3.5؟", "؟-3.5 ا")]
    [InlineData("ا -3 و-6.", ".-6و -3 ا")]
    [InlineData("ا ∛(x - 9) = 2", "∛(x - 9) = 2 ا")]
    [InlineData("ا 50%، ب", "ب ،50% ا")]
    [InlineData("ا 12. 5 د", "د 5 .12 ا")]
    [InlineData("ا 7:\u00A02.", ".2\u00A0:7 ا")]
    [InlineData("ا 7، 9، 11", "11 ،9 ،7 ا")]
    [InlineData("ا @x0@ @c0@ @x1@ cm", "@x1@ cm @c0@ @x0@ ا")]
    [InlineData("ا < ب", "ب > ا")]
    [InlineData(@"\{…, -2, 5\} ا", @"ا \{…, -2, 5\}")]
    [InlineData("ا «Halves, week 12» ب", "ب «Halves, week 12» ا")]
    [InlineData("3 < 5 (yes).", "3 < 5 (yes).")]
    public void Numbers_and_calculations_keep_their_order(string original, string displayed)
    {
        Assert.Equal(displayed, DisplayOrder.ConvertOrder(original));
        // The conversion is its own inverse, so one method serves both directions.
        Assert.Equal(original, DisplayOrder.ConvertOrder(displayed));
    }

    /// <summary>
    /// UnFix must split merged lam-alef characters again and restore plain letters. The samples
    /// have no vowel marks, because Fix drops them here and they couldn't be restored.
    /// </summary>
    [Theory]
    [InlineData("كم عجلة في 12 دراجة؟")]
    [InlineData("لا إله، الأول والآخر إلى الإمام بلا ملل")]
    [InlineData("طول Ahmad Ali هو 150 cm\nوكتلته (45) kg")]
    [InlineData("أوراق ودار ورد في دار رأى")]
    [InlineData("پنج چای ژاله گاو کتاب مدرسةب")]
    public void Displayed_texts_can_be_converted_back(string original) =>
        Assert.Equal(original, ArabicFixer.UnFix(ArabicFixer.Fix(original, false, false)));

    [Fact]
    public void Eastern_digits_and_vowel_marks_are_shown_on_request()
    {
        Assert.Equal("٢٥", ArabicFixer.Fix("25"));
        // Unlike Fix with its default arguments, this leaves a text without Arabic letters alone.
        Assert.Equal("25", LanguageManager.checkIfArabicAndFix("25"));
        Assert.Equal("دَ", ArabicFixer.Fix("دَ", true, false));
        Assert.Equal("بَ اَ", DisplayOrder.ConvertOrder("اَ بَ")); // each vowel mark stays behind its letter
    }

    [Theory]
    [InlineData("كم دينارًا ثمن 5 كتب معًا؟")]
    [InlineData("أقدّر الناتج تقريبًا، ثم أكتبه.")]
    [InlineData("حلّان، والأُس ليس كاملًا.")]
    public void Texts_with_vowel_marks_as_in_schoolbooks_can_be_converted_back(string text) =>
        Assert.Equal(text, ArabicFixer.UnFix(ArabicFixer.Fix(text, true, false)));
}
