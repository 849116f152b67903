/*
 * Checks how content files become the texts, pictures and widgets that Terms hands out, and that
 * the program's own content is complete. Tests write small JSON files to a temporary folder, read
 * them with ContentTables.ReadAll and install the result with Terms.UseTables. Terms and the
 * language are shared by the whole program, so Dispose resets them.
 */
namespace Vantoq.App.Tests;

public sealed class TermsTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each test, so each test has a folder of its own.
    /// </summary>
    readonly string contentFolder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose()
    {
        Directory.Delete(contentFolder, true);
        Terms.UseTables(null);
        Terms.RequestedKeys = null;
        Preferences.Reset();
    }

    void WriteFile(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(contentFolder, file))!);
        File.WriteAllText(Path.Combine(contentFolder, file), text);
    }

    [Fact]
    public void Texts_follow_the_language_and_missing_ones_show_their_key()
    {
        WriteFile("texts/words.json", """{ "yes": { "ar": "نعم", "en": "yes" }, "2:15, [x]": { "ar": "س" } }""");
        WriteFile(
            "banks/Old/Sums.json",
            """{ "texts": { "q1": { "ar": "كم؟", "en": "How many?" } }, "pictures": { "28": { "kind": "unit" } }, "widgets": { "36": "{0} × [] = {1}" } }"""
        );
        Terms.UseTables(ContentTables.ReadAll(contentFolder));
        // While a set is assigned here, Terms adds the keys that are asked for, including those
        // without a text.
        Terms.RequestedKeys = new HashSet<string>();
        Language.SetLanguage(isArabic: true);
        Assert.Equal("نعم", Terms.Get("yes"));
        var changeCount = 0;
        void CountChange() => changeCount++;
        // Subscribed after the first SetLanguage, so that call isn't counted. Of the two calls
        // below, the second changes nothing and must not raise the event, which leaves a count of
        // 1.
        Language.Changed += CountChange;
        Language.SetLanguage(isArabic: false);
        Language.SetLanguage(isArabic: false);
        Language.Changed -= CountChange;
        // The third key has no English text and falls back to the Arabic one. The last has no text
        // at all and appears in brackets.
        Assert.Equal(["yes", "How many?", "س", "[no]"], new[] { "yes", "q1", "2:15, [x]", "no" }.Select(Terms.Get));
        // the set can contain more keys, because open screens also request texts
        Assert.Superset(new HashSet<string> { "yes", "q1", "2:15, [x]", "no" }, Terms.RequestedKeys);
        Assert.Equal(1, changeCount);
        Assert.Equal("unit", Terms.FindPicture(28)?.GetProperty("kind").GetString());
        Assert.Equal("{0} × [] = {1}", Terms.FindWidget(36)?.GetString());
        // Pictures and widgets have separate numbers: 28 exists as a picture but not as a widget.
        Assert.Null(Terms.FindWidget(28));
    }

    /// <summary>
    /// The cases are a key defined in two files, a number used twice in one file, JSON that breaks
    /// off, a text without languages and an unknown section. For the first, both files must be
    /// named, since either could hold the mistake.
    /// </summary>
    [Theory]
    [InlineData("""{ "texts": { "yes": { "ar": "نعم" } } }""", "yes", "Sums.json", "words.json")]
    [InlineData("""{ "pictures": { "3": {}, "3": {} } }""", "picture \"3\"", "Sums.json")]
    [InlineData("""{ "texts": { "q1": { "ar": "كم" """, "Sums.json")]
    [InlineData("""{ "texts": { "q1": "كم" } }""", "Sums.json")]
    [InlineData("""{ "text": {} }""", "Sums.json", "text")]
    public void Errors_name_the_mistake_and_its_files(string bank, params string[] expectedNames)
    {
        WriteFile("texts/words.json", """{ "yes": { "ar": "نعم", "en": "yes" } }""");
        WriteFile("banks/Old/Sums.json", bank);
        var message = Assert.Throws<InvalidDataException>(() => ContentTables.ReadAll(contentFolder)).Message;
        Assert.All(expectedNames, name => Assert.Contains(name, message));
    }

    /// <summary>Checks every text of the program: it must exist in both languages, with the same placeholders.</summary>
    [Fact]
    public void Both_languages_have_the_same_placeholders()
    {
        static IEnumerable<string> PlaceholdersIn(string? text) =>
            System.Text.RegularExpressions.Regex.Matches(text ?? "", @"@[a-zA-Z]\d+@").Select(match => match.Value).Distinct().Order();
        var faultyTexts = ContentTables
            .ReadAll(Content.Folder)
            .Texts.Where(entry =>
                string.IsNullOrEmpty(entry.Value.Arabic)
                || string.IsNullOrEmpty(entry.Value.English)
                || !PlaceholdersIn(entry.Value.Arabic).SequenceEqual(PlaceholdersIn(entry.Value.English))
            );
        // Compares keys rather than counting, so that a failure lists the faulty texts.
        Assert.Empty(faultyTexts.Select(entry => entry.Key));
    }

    /// <summary>The title of a panel can be the name of an exam or a pupil, which must not be replaced by a text with the same key.</summary>
    [Fact]
    public void A_name_that_equals_the_key_of_a_text_isnt_translated()
    {
        Terms.UseTables(ContentTables.ReadAll(Content.Folder));
        Assert.Equal("الوحدات", Widgets.TitleText("Units").Value);
        // AsLiteral keeps the string from being looked up, so a name typed by a user has to pass
        // through it.
        Assert.Equal("Units", Widgets.TitleText("Units".AsLiteral()).Value);
    }
}
