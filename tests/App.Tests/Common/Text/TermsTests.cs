namespace Vantoq.App.Tests;

public sealed class TermsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose()
    {
        Directory.Delete(folder, true);
        Terms.Use(null);
        Terms.Asked = null;
        Preferences.Reset();
    }

    void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, file))!);
        File.WriteAllText(Path.Combine(folder, file), text);
    }

    [Fact]
    public void Texts_follow_the_language_and_missing_ones_show_their_key()
    {
        Write("texts/words.json", """{ "yes": { "ar": "نعم", "en": "yes" }, "2:15, [x]": { "ar": "س" } }""");
        Write(
            "banks/Old/Sums.json",
            """{ "texts": { "q1": { "ar": "كم؟", "en": "How many?" } }, "pictures": { "28": { "kind": "unit" } }, "widgets": { "36": "{0} × [] = {1}" } }"""
        );
        Terms.Use(ContentTables.Read(folder));
        Terms.Asked = new HashSet<string>();
        Language.Choose(arabic: true);
        Assert.Equal("نعم", Terms.Get("yes"));
        var changes = 0;
        void Count() => changes++;
        Language.Changed += Count;
        Language.Choose(arabic: false);
        Language.Choose(arabic: false);
        Language.Changed -= Count;
        Assert.Equal(["yes", "How many?", "س", "[no]"], new[] { "yes", "q1", "2:15, [x]", "no" }.Select(Terms.Get));
        Assert.Superset(new HashSet<string> { "yes", "q1", "2:15, [x]", "no" }, Terms.Asked); // open screens have asked for other texts, too
        Assert.Equal(1, changes);
        Assert.Equal("unit", Terms.Picture(28)?.GetProperty("kind").GetString());
        Assert.Equal("{0} × [] = {1}", Terms.Widget(36)?.GetString());
        Assert.Null(Terms.Widget(28));
    }

    [Theory]
    [InlineData("""{ "texts": { "yes": { "ar": "نعم" } } }""", "yes", "Sums.json", "words.json")]
    [InlineData("""{ "pictures": { "3": {}, "3": {} } }""", "picture \"3\"", "Sums.json")]
    [InlineData("""{ "texts": { "q1": { "ar": "كم" """, "Sums.json")]
    [InlineData("""{ "texts": { "q1": "كم" } }""", "Sums.json")]
    [InlineData("""{ "text": {} }""", "Sums.json", "text")]
    public void Mistakes_are_named_with_their_files(string bank, params string[] named)
    {
        Write("texts/words.json", """{ "yes": { "ar": "نعم", "en": "yes" } }""");
        Write("banks/Old/Sums.json", bank);
        var message = Assert.Throws<InvalidDataException>(() => ContentTables.Read(folder)).Message;
        Assert.All(named, name => Assert.Contains(name, message));
    }

    /// <summary>The same placeholders in both languages, for every text of the program.</summary>
    [Fact]
    public void Both_languages_say_the_same()
    {
        static IEnumerable<string> Places(string? text) =>
            System.Text.RegularExpressions.Regex.Matches(text ?? "", @"@[a-zA-Z]\d+@").Select(m => m.Value).Distinct().Order();
        var odd = ContentTables
            .Read(Content.Folder)
            .Texts.Where(t =>
                string.IsNullOrEmpty(t.Value.Arabic)
                || string.IsNullOrEmpty(t.Value.English)
                || !Places(t.Value.Arabic).SequenceEqual(Places(t.Value.English))
            );
        Assert.Empty(odd.Select(t => t.Key));
    }

    /// <summary>Some panels have the name of an exam or a pupil as their title.</summary>
    [Fact]
    public void A_name_that_is_a_key_stays_as_it_was_written()
    {
        Terms.Use(ContentTables.Read(Content.Folder));
        Assert.Equal("الوحدات", Parts.Title("Units").Value);
        Assert.Equal("Units", Parts.Title("Units".AsWritten()).Value);
    }
}
