using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>Tests of the values that schools store with each answer. Questions are created from them again years later.</summary>
public sealed class StoredRowTests : IDisposable
{
    public StoredRowTests()
    {
        QuestionStock.Banks = Banks.All;
        Language.SetLanguage(isArabic: false);
    }

    public void Dispose()
    {
        QuestionStock.Banks = [];
        Preferences.Reset();
    }

    /// <summary>
    /// Compares all questions with the rows in StoredRows.txt. If a question's variables, groups or variants change their order, stored values mean
    /// another question. If only a text, a picture or wrong choices have changed, run the writers' tool "rows" with the question's number to accept
    /// the change.
    /// </summary>
    [AvaloniaFact]
    public void Stored_answers_keep_their_meaning_for_years()
    {
        List<StoredRow> rows = [.. File.ReadLines(StoredRow.FilePath).Select(StoredRow.Parse)];
        var faults = new List<string>();
        foreach (var variants in rows.GroupBy(row => row.ParsedId.QuestionNumber))
        {
            var entry = QuestionStock.FindBuilder(variants.Key)?.Invoke();
            if (entry?.numofstates != variants.Count())
                faults.Add($"{variants.Key} has {entry?.numofstates ?? 0} variants, and {variants.Count()} rows are stored");
            else
                faults.AddRange(
                    variants
                        .Where(row => row.Reread(entry) != row)
                        .Select(row =>
                            $"{row.VariantId} meant {row.RightAnswer}, and now {row.Reread(entry).RightAnswer} (or shows other numbers): {row.Values}"
                        )
                );
        }
        faults.AddRange(
            ReadyQuestions
                .Numbers.Except(rows.Select(row => row.ParsedId.QuestionNumber))
                .Select(number => $"{number} has no stored row yet: run the tool \"rows\"")
        );
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [AvaloniaTheory]
    [InlineData("215")]
    [InlineData("216")]
    public void Summaries_in_lists_contain_the_stored_numbers(string number) =>
        Assert.Contains(number, QuestionSummary.Create(1703, 1, $"0!2!1!A!!!2!{number}!10!1"));

    [AvaloniaFact]
    public void Summaries_in_lists_show_written_arithmetic_in_one_line() =>
        Assert.EndsWith(" 237 + 183", QuestionSummary.Create(1718, 1, "1!3!4!C!!!2!237!183!1").Replace('\u00A0', ' '));

    [AvaloniaTheory]
    [InlineData(6652, "0!0!0!0!C!!!7!20!3!3!7!6!4!0!1")] // stored when the question had groups of variables; now it has no random numbers
    [InlineData(6653, "0!0!0!0!A!!!12!40!15!18!21!25!28!11!8!9!5!7!8!1")]
    [InlineData(6654, "0!0!0!0!A!!!13!25!22!27!32!37!11!5!3!6!22!27!32!37!2")]
    [InlineData(6655, "2!0!1!3!A!!!15!22!1!2!3!4!5!2!4!5!3!1!3!2!1!4!1")]
    public void Stored_values_that_would_now_mean_another_question_are_refused(int number, string storedValues)
    {
        var values = storedValues.Split('!');
        Assert.Throws<FormatException>(() =>
            GeneratedQuestion.Create(QuestionStock.FindBuilder(number)!(), int.Parse(values[^1]), [.. values[..^1]])
        );
    }

    [Theory]
    [InlineData("SHTfrac{ SHT SHT 1 SHT }{ SHT SHT 4 SHT }", @"\frac{7}{28}", true)]
    [InlineData("SHTfrac{ SHT SHT 1 SHT }{ SHT SHT 4 SHT }", @"\frac{8}{28}", false)]
    public void A_fraction_in_other_terms_is_still_right(string stored, string today, bool isRight) =>
        Assert.Equal(isRight, StoredValueCheck.HasSameRightAnswer(stored, today));

    [AvaloniaTheory]
    [InlineData(1565)]
    [InlineData(2672)]
    public void A_point_with_an_Arabic_letter_gets_an_English_one_for_English_readers(int number)
    {
        var entry = QuestionStock.FindBuilder(number)!();
        var stored = Language.RunIn(true, () => GeneratedQuestion.Create(QuestionStock.FindBuilder(number)!()).StoredValues);
        Assert.Contains(stored, value => value.Any(DisplayOrder.IsArabicLetter));
        Assert.DoesNotContain(GeneratedQuestion.Create(entry, storedValues: stored).Text, DisplayOrder.IsArabicLetter);
    }

    /// <summary>
    /// The question's number, its values in the form in which another program has stored them, with the variant at the end, and the right answer.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(10, "4070305! 4000000 + ----- + 300 + 5!1", "70000")]
    [InlineData(20, "5.4 + 3.2  = !8!B!1", "8")]
    [InlineData(31, "88!120!101!97!13!11!12!14!A!3", "A and B")]
    [InlineData(46, "9 cm , 9 cm , 7 cm !65° ,  65° ,  50°!3!B!3", "Isosceles\nAcute")]
    [InlineData(47, "A!1", "60°, 60°, 60°")]
    [InlineData(52, "1!1!3!8!8!4!47!52!A!2", "81")]
    [InlineData(72, "1!90!740!430!120!40!0!2!1!A!2", "1130 g")] // the values lack the number of cakes, 3
    [InlineData(79, "35.<color=#F63C3C>2</color>07!0.200!B!1", "0.2")]
    [InlineData(80, "35.207! 30 + 5 + ----- + 0.007!B!1", "0.2")]
    [InlineData(85, "0.774 ، 0.741!0.753!B!2", "0.753")]
    [InlineData(86, @"\frac{12}{100}!0.12!12!100!A!1", "0.12")]
    [InlineData(92, @"2\frac{1}{4}!2.25!2!1!4!B!1", "2.25")]
    [InlineData(95, "!bnanaTree!138!2!1!1000!444!138!62!A!2", "0.138")]
    [InlineData(102, "0.22!0.15!أصغر!1!B!1", "Fibre")]
    [InlineData(117, "47.458!16.527!47.5!16.5!!1!B!1", "64")]
    [InlineData(120, "35!100!!2!2!0!A!2", "65%")]
    [InlineData(125, "3!4!2!5!A!1", "5 × 3 = 15")]
    [InlineData(296, "47.38!4!3!2!B!1", "0.3")]
    [InlineData(12, "0!0!14!20!A!3", "x + 14, 34")]
    [InlineData(24, "40!0!B!4", "4x = 40\n x = 10")]
    [InlineData(35, "2!0!0!0!A!2", "Scalene")]
    [InlineData(301, "60!53!46!8!7!A!2", "11")]
    [InlineData(302, "231!198!33!0!B!1", "165, 132, 99")]
    [InlineData(303, "206!232!13!245!B!1", "219")]
    [InlineData(304, "2!0!4!65!30!6!A!2", "180")]
    [InlineData(305, "2!0!4!9!7!6!A!2", "54")]
    [InlineData(306, "2!0!4!12!48!4!0!0!B!1", "12 × Δ = 48, 4")]
    [InlineData(307, "2!0!4!8!4!3!0!B!5", "8 + Δ = 4 × 3, 4")]
    [InlineData(313, "2!0!4!14!19!43!B!1", "38")]
    [InlineData(311, @"\frac{14}{28}!\frac{1}{2}!7!14!2!A!1", @"\frac{ \ \ 1 \ }{ \ \ 2 \ }")]
    [InlineData(312, @"\frac{1}{2}!12!24!A!1", @"\frac{ \ \ 1 \ }{ \ \ 2 \ }")]
    [InlineData(325, "7!4!0!0!0!0!B!1", "16")]
    [InlineData(350, "0!1!4!2!A!1", @"\frac{1}{60}")]
    [InlineData(345, "2!45!0!21!0!0!B!2", "No")]
    [InlineData(2084, "7!5!37!-1!2!3!A!1", "5")]
    [InlineData(554, "0!3!1!C!!!2!2814!1000!1", "1000")] // stored before the question had groups of variables
    [InlineData(4015, "11!89!!-1!-1!D!1", "11!89")]
    [InlineData(2142, "0!1!2!B!!!1!5!1", "125")] // the exponent is a separate value
    [InlineData(2482, "3!2!0!1!G!1", "6!6")] // the values lack the numerator
    [InlineData(2494, "5!4!2!5!3!1!2!تنازليًّا!0!False!1!D!3!0.75!0.5!0.4!1", "3!4!1!2!2!5")]
    [InlineData(2624, "A!4!5!6!4!3!4!خالد!عمر!سارة!ليلى!1!2!1!!1", "Layla")]
    [InlineData(2688, "0!1!2!A!!!2!3!10!2", "0.7")]
    [InlineData(2701, "0.3!0.7!3", "<")]
    [InlineData(2794, "A!24!6! !6!4!5!6!7!8!9!1", "0.5")]
    [InlineData(3901, "3!2!0!C!4!1", "2!3!3!2")]
    [InlineData(89, "2!1!42!46!25!4!1!2!A!1", "25")] // from here on, the values are from earlier versions
    [InlineData(121, "3!0!4!A!1!2", "1 × 2 = 2")]
    [InlineData(302, "227!29!0!B!1", "169, 140, 111")]
    [InlineData(304, "39!6!A!2", "234")]
    [InlineData(305, "27!5!A!2", "135")]
    [InlineData(306, "3!6!0!B!5", "3, 6")]
    [InlineData(307, "7!9!5!B!5", "7 + Δ = 9 × 5, 38")]
    [InlineData(307, "28!44!16!B!1", "28 + Δ = 44, 16")]
    [InlineData(313, "10!16!40!B!1", "34")]
    [InlineData(345, "2!46!24!B!2", "No")]
    [InlineData(4366, "2!1!0!B!23!0!1!0!1!1!0!23!10!0!23!100!1", @"\frac{ \ \ 23 \ }{ \ \ 1 \ }")] // the numerator and the denominator are separate values
    public void Values_stored_by_other_programs_still_give_the_same_question(int number, string storedValues, string right)
    {
        var values = storedValues.Split('!');
        StoredValueCheck.ThrowIfTooLarge(number, int.Parse(values[^1]), values);
        Assert.Equal(
            right,
            GeneratedQuestion.Create(QuestionStock.FindBuilder(number)!(), int.Parse(values[^1]), [.. values[..^1]]).RightAnswer
        );
    }
}
