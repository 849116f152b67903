namespace Vantoq.App.Tests;

public class StatisticsTests
{
    [Theory]
    [InlineData(new double[] { 4, 8 }, "6", "2", "2.83", "4 8", "-1 1")]
    [InlineData(new double[] { 5, 7, 9 }, "7", "1.63", "2", "5 7 9", "-1.22 0 1.22")]
    [InlineData(new double[] { 3, 5, 5, 3 }, "4", "1", "1.15", "3 5", "-1 1 1 -1")]
    [InlineData(new double[] { 10, 9, 20, 20 }, "14.75", "5.26", "6.08", "20", "-0.9 -1.09 1 1")]
    [InlineData(new double[] { 7, 7 }, "7", "0", "0", "7", "0 0")]
    [InlineData(new double[] { 7 }, "7", "0", "0", "7", "0")]
    [InlineData(new double[0], "0", "0", "0", "", "")]
    public void Marks_say_together_what_is_worked_out_by_hand(
        double[] marks,
        string mean,
        string deviation,
        string ofSample,
        string modes,
        string scores
    )
    {
        static string All(IEnumerable<double> values) => string.Join(' ', values.Select(Statistics.Rounded));
        Assert.Equal(
            (mean, deviation, ofSample),
            (
                Statistics.Rounded(Statistics.Mean(marks)),
                Statistics.Rounded(Statistics.Deviation(marks)),
                Statistics.Rounded(Statistics.SampleDeviation(marks))
            )
        );
        Assert.Equal((modes, scores), (All(Statistics.Modes(marks)), All(marks.Select(Statistics.StandardScoreAmong(marks)))));
    }

    [Fact]
    public void Halves_go_to_the_even_digit() => Assert.Equal(["12.12", "12.38"], new[] { 12.125, 12.375 }.Select(Statistics.Rounded));

    [Theory]
    [InlineData(3, 4, "75%")]
    [InlineData(2, 3, "66.67%")]
    [InlineData(0, 0, "0%")]
    public void A_share_is_read_in_percent(int part, int whole, string text) => Assert.Equal(text, $"{new Share(part, whole)}");

    /// <summary>The numbers come from the server, and no number may make the screen hang.</summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(7, 10)]
    [InlineData(12, 25)]
    [InlineData(99, 100)]
    [InlineData(int.MaxValue, 2_500_000_000)]
    [InlineData(-3, 5)]
    public async Task An_axis_reaches_to_a_round_number_above_the_largest_value(int largest, long top) =>
        Assert.Equal(
            top,
            await Task.Run(() => BarFiller.getAxis_Y_MaxVal(largest))
                .WaitAsync(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken)
        );
}
