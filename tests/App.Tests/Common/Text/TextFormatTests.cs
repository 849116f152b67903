/*
 * Checks placeholder replacement in Terms.Format and the round trip of answers through
 * StoredAnswerFormat. Each test works on a table that the constructor installs in the shared Terms
 * and Dispose takes out.
 */
namespace Vantoq.App.Tests;

public sealed class TextFormatTests : IDisposable
{
    public TextFormatTests()
    {
        var tables = new ContentTables();
        tables.Texts["q1"] = new("كم تملأ @x0@ @x1@ في يوم @x10@؟", "How many fill @x0@ @x1@ on @x10@?");
        Terms.UseTables(tables);
    }

    public void Dispose()
    {
        Terms.UseTables(null);
        Preferences.Reset();
    }

    [Fact]
    public void Values_replace_their_placeholders_and_other_placeholders_stay() =>
        Assert.Equal("كم تملأ 3 أوراق في يوم @x10@؟", Terms.Format("q1", ["3", "أوراق"]));

    /// <summary>
    /// Parts between exclamation marks are converted one by one and keep their places; a fraction
    /// moves as a whole, with its inside unchanged.
    /// </summary>
    [Theory]
    [InlineData("نعم", "ﻢﻌﻧ")]
    [InlineData("5!أكبر من 3!لا", "5!3 ﻦﻣ ﺮﺒﻛأ!ﻻ")]
    [InlineData("Yes!7", "Yes!7")]
    [InlineData(@"نعم \frac{1}{2} كم", @"ﻢﻛ \frac{1}{2} ﻢﻌﻧ")]
    public void Answers_are_stored_in_their_displayed_form_and_read_back(string answer, string storedText)
    {
        Assert.Equal(storedText, StoredAnswerFormat.ToStored(answer));
        Assert.Equal(answer, StoredAnswerFormat.FromStored(storedText));
    }
}
