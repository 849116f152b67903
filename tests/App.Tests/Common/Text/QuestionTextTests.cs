/*
 * Checks that values are filled into question texts and that answers survive the conversion to
 * their stored form and back. The constructor installs a table in the shared Terms, which Dispose
 * removes again.
 */
namespace Vantoq.App.Tests;

public sealed class QuestionTextTests : IDisposable
{
    public QuestionTextTests()
    {
        var tables = new ContentTables();
        tables.Texts["q1"] = new("كم تملأ @x0@ @x1@ في يوم @x10@؟", "How many fill @x0@ @x1@ on @x10@?");
        Terms.Use(tables);
    }

    public void Dispose()
    {
        Terms.Use(null);
        Preferences.Reset();
    }

    [Fact]
    public void Values_come_into_the_text_and_other_places_stay() =>
        Assert.Equal("كم تملأ 3 أوراق في يوم @x10@؟", Terms.Filled("q1", ["3", "أوراق"]));

    [Theory]
    [InlineData("نعم", "ﻢﻌﻧ")]
    [InlineData("5!أكبر من 3!لا", "5!3 ﻦﻣ ﺮﺒﻛأ!ﻻ")]
    [InlineData("Yes!7", "Yes!7")]
    [InlineData(@"نعم \frac{1}{2} كم", @"ﻢﻛ \frac{1}{2} ﻢﻌﻧ")]
    public void Stored_answers_keep_their_form(string answer, string stored)
    {
        Assert.Equal(stored, ArabicForms.ToStored(answer));
        Assert.Equal(answer, ArabicForms.FromStored(stored));
    }
}
