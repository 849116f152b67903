/*
 * Checks how an exam's mark range is cut into bands and how pupils' marks are summed up, comparing
 * formatted text so that the numbers and their display are tested together.
 */
namespace Vantoq.App.Tests;

public class ExamStatisticsTests
{
    /// <summary>
    /// Bands run from the highest mark down, equally wide except the last, which takes the
    /// remainder: 103 gives nine bands of ten marks, then 13-0 with fourteen. A band of one mark
    /// prints a single number.
    /// </summary>
    [Theory]
    [InlineData(20, "20-17 16-13 12-9 8-5 4-0")]
    [InlineData(103, "103-94 93-84 83-74 73-64 63-54 53-44 43-34 33-24 23-14 13-0")]
    [InlineData(8, "8-7 6-5 4-3 2-0")]
    [InlineData(7, "7-6 5-4 3-0")]
    [InlineData(2, "2 1-0")]
    [InlineData(1, "1-0")]
    [InlineData(0, "0")]
    public void Every_mark_belongs_to_exactly_one_band(int totalMark, string expected)
    {
        var bands = MarkBand.Divide(totalMark);
        Assert.Equal(expected, string.Join(' ', bands));
        Assert.All(Enumerable.Range(0, totalMark + 1), mark => Assert.Single(bands, band => band.Contains(mark)));
    }

    [Fact]
    public void Passes_failures_and_bands_are_counted_from_the_marks()
    {
        // Exactly 50% of 20 passes, so 10 counts and 9 fails. Squared distances from the mean
        // 14.75 add up to 110.75; divided by 3, one less than the number of marks, the root is
        // 6.08.
        var statistics = new ExamStatistics([10, 9, 20, 20], totalMark: 20, passingPercent: 50);
        Assert.Equal(
            ("3 75%", "1 25%", "20", "6.08"),
            (
                $"{statistics.PassedPupils.Part} {statistics.PassedPupils}",
                $"{statistics.FailedPupils.Part} {statistics.FailedPupils}",
                statistics.Modes,
                Statistics.FormatRounded(statistics.StandardDeviation)
            )
        );
        Assert.Equal(
            ["20-17 2 50%", "16-13 0 0%", "12-9 2 50%", "8-5 0 0%", "4-0 0 0%"],
            statistics.PupilsPerBand.Select(band => $"{band.Band} {band.Pupils.Part} {band.Pupils}")
        );

        // With no pupils the shares must read 0%, not NaN from a division by zero.
        var emptyStatistics = new ExamStatistics([], totalMark: 20, passingPercent: 50);
        Assert.Equal(
            ("0%", "0%", "", "0"),
            (
                $"{emptyStatistics.PassedPupils}",
                $"{emptyStatistics.FailedPupils}",
                emptyStatistics.Modes,
                Statistics.FormatRounded(emptyStatistics.StandardDeviation)
            )
        );
    }
}
