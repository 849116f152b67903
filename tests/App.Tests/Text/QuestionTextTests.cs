/*
 * Checks how question texts are filled in, prepared for formula displays and shortened for
 * headings, in Arabic and English. The constructor replaces the static table of terms with two
 * entries, and Dispose restores it and the preferences, which a change of language may touch.
 */
namespace Vantoq.App.Tests;

public sealed class QuestionTextTests : IDisposable
{
    readonly TheMain main = new();
    public QuestionTextTests()
    {
        var tables = new ContentTables();
        tables.Texts["q1"] = new("كم تملأ @x0@ @x1@ في يوم @x10@؟", "How many fill @x0@ @x1@ on @x10@?");
        tables.Texts["papers"] = new("أوراق", "papers");
        Terms.Use(tables);
    }
    public void Dispose() { Terms.Use(null); Preferences.Reset(); }

    [Fact]
    public void Values_take_the_form_of_each_half()
    {
        // The value comes once shaped for display and once as written. Both must give the same
        // question.
        foreach (var papers in new[] { main.getTranslatedTerm("papers"), main.getTranslatedTermWithOutFixing("papers", false) })
        {
            var text = main.fillVariables2("q1", ["3", papers]);
            // The first half is the text as written, the second is shaped for display, which is
            // the one getQusText returns.
            var halves = text.Split("\n#QusTextSplitter#\n");
            Assert.Equal("كم تملأ 3 أوراق في يوم @x10@؟", halves[0]);
            Assert.Equal(halves[0], ArabicFixer.UnFix(halves[1]));
            Assert.Equal(halves[1], main.getQusText(text));
        }
    }

    [Fact]
    public void Formula_displays_get_their_font_and_line_breaks()
    {
        Assert.StartsWith(@"\droidsansarabic كم", main.texGetTranslatedTerm2("q1", true));
        Assert.Equal(@"\\" + main.getTranslatedTerm("q1"), main.getQusText(main.texGetTranslatedTerm2("q1", true)));
        Language.Choose(arabic: false);
        Assert.Equal(@"\sansationbold a\\b", main.texFixText("a\nb"));
    }

    [Theory]
    [InlineData(true, 11, "كم تملأ ")]
    [InlineData(true, 2, "")]
    [InlineData(false, 9, "How many ")]
    [InlineData(false, 8, "How ")]
    public void Headings_take_the_first_words(bool arabic, int length, string words)
    {
        Language.Choose(arabic);
        var text = main.GetShortenText(main.getTranslatedTermWithOutFixing("q1", true), length);
        // A word needs room for the space after it: "How many " has 9 characters, so a length of 8
        // leaves "How ".
        Assert.Equal(words.Trim(), ArabicFixer.UnFix(text).Trim());
    }
}
