namespace Vantoq.App.Tests;

public class ExamStatisticsTests
{
    [Theory]
    [InlineData(20, "20-17 16-13 12-9 8-5 4-0")]
    [InlineData(103, "103-94 93-84 83-74 73-64 63-54 53-44 43-34 33-24 23-14 13-0")]
    [InlineData(8, "8-7 6-5 4-3 2-0")]
    [InlineData(7, "7-6 5-4 3-0")]
    [InlineData(2, "2 1-0")]
    [InlineData(1, "1-0")]
    [InlineData(0, "0")]
    public void Every_mark_lies_in_one_band(int total, string expected)
    {
        var bands = MarkBand.Of(total);
        Assert.Equal(expected, string.Join(' ', bands));
        Assert.All(Enumerable.Range(0, total + 1), mark => Assert.Single(bands, band => band.Holds(mark)));
    }

    [Fact]
    public void Passed_failed_and_the_bands_come_from_the_marks()
    {
        var figures = new ExamStatistics([10, 9, 20, 20], total: 20, passingGrade: 50);
        Assert.Equal(
            ("3 75%", "1 25%", "20", "6.08"),
            (
                $"{figures.Passed.Part} {figures.Passed}",
                $"{figures.Failed.Part} {figures.Failed}",
                figures.Modes,
                Statistics.Rounded(figures.Deviation)
            )
        );
        Assert.Equal(
            ["20-17 2 50%", "16-13 0 0%", "12-9 2 50%", "8-5 0 0%", "4-0 0 0%"],
            figures.Bands.Select(band => $"{band.Marks} {band.Pupils.Part} {band.Pupils}")
        );

        var nobody = new ExamStatistics([], total: 20, passingGrade: 50);
        Assert.Equal(("0%", "0%", "", "0"), ($"{nobody.Passed}", $"{nobody.Failed}", nobody.Modes, Statistics.Rounded(nobody.Deviation)));
    }
}
