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

    /// <summary>They draw characters from left to right, so an Arabic line begins with its end.</summary>
    [Theory]
    [InlineData("2 + 2", "2 + 2")]
    [InlineData("نعم", "ﻢﻌﻧ")]
    [InlineData(@"ما \frac{1}{2} من 8؟", "؟8\u00A0ﻦﻣ\u00A0\\frac{1}{2} ﺎﻣ")]
    [InlineData(@"ما 3 \ \frac{1}{2} من 8؟", "؟8\u00A0ﻦﻣ\u00A03 \\ \\frac{1}{2} ﺎﻣ")]
    [InlineData("نعم 2:", ":2\u00A0ﻢﻌﻧ")]
    [InlineData(@"\color{#A42727}{نعم}.", @".\color{#A42727}{ﻢﻌﻧ}")]
    [InlineData("نعم\nلا", "ﻢﻌﻧ\nﻻ")]
    [InlineData(@"نعم \color{#2F8F6F}{\{x | x \in \mathbb{Z}\}}", @"\color{#2F8F6F}{\{x | x \in \mathbb{Z}\}} ﻢﻌﻧ")]
    public void Formula_displays_get_shaped_words_and_whole_formulas(string text, string shown)
    {
        Assert.Equal(shown, ArabicForms.ForFormula(text));
        Assert.Equal(shown, ArabicForms.ForFormula(shown));
    }

    [Theory]
    [InlineData("نعم", "ﻢﻌﻧ")]
    [InlineData("5!أكبر من 3!لا", "5!3 ﻦﻣ ﺮﺒﻛأ!ﻻ")]
    [InlineData("Yes!7", "Yes!7")]
    public void Stored_answers_keep_their_form(string answer, string stored)
    {
        Assert.Equal(stored, ArabicForms.ToStored(answer));
        Assert.Equal(answer, ArabicForms.FromStored(stored));
    }
}
