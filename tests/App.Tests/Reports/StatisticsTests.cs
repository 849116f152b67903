/*
 * Compares the statistics of marks, their rounding, shares in percent and the end of a chart's
 * axis with values worked out by hand. The axis is calculated on another thread with a limit of
 * ten seconds, so an endless loop fails the test instead of blocking the run.
 */
namespace Vantoq.App.Tests;

public class StatisticsTests
{
    /// <summary>
    /// For 4 and 8 the squared distances add up to 8: divided by 2 the root is 2, divided by 2 - 1
    /// it is 2.83. Marks that are equally frequent are all modes. Equal marks have no deviation,
    /// and their standard scores are 0 rather than a division by zero. No marks give zeros and
    /// empty lists.
    /// </summary>
    [Theory]
    [InlineData(new double[] { 4, 8 }, "6", "2", "2.83", "4 8", "-1 1")]
    [InlineData(new double[] { 5, 7, 9 }, "7", "1.63", "2", "5 7 9", "-1.22 0 1.22")]
    [InlineData(new double[] { 3, 5, 5, 3 }, "4", "1", "1.15", "3 5", "-1 1 1 -1")]
    [InlineData(new double[] { 10, 9, 20, 20 }, "14.75", "5.26", "6.08", "20", "-0.9 -1.09 1 1")]
    [InlineData(new double[] { 7, 7 }, "7", "0", "0", "7", "0 0")]
    [InlineData(new double[] { 7 }, "7", "0", "0", "7", "0")]
    [InlineData(new double[0], "0", "0", "0", "", "")]
    public void Statistics_of_marks_match_results_worked_out_by_hand(
        double[] marks,
        string mean,
        string deviation,
        string sampleDeviation,
        string modes,
        string standardScores
    )
    {
        static string FormatAll(IEnumerable<double> values) => string.Join(' ', values.Select(Statistics.FormatRounded));
        Assert.Equal(
            (mean, deviation, sampleDeviation),
            (
                Statistics.FormatRounded(Statistics.Mean(marks)),
                Statistics.FormatRounded(Statistics.StandardDeviation(marks)),
                Statistics.FormatRounded(Statistics.SampleStandardDeviation(marks))
            )
        );
        Assert.Equal(
            (modes, standardScores),
            (FormatAll(Statistics.Modes(marks)), FormatAll(marks.Select(Statistics.CreateStandardScoreFunction(marks))))
        );
    }

    /// <summary>
    /// Both values are exact in binary, so they are real ties: 12.125 goes down to 12.12 and 12.375
    /// up to 12.38.
    /// </summary>
    [Fact]
    public void Halves_are_rounded_to_the_even_digit() =>
        Assert.Equal(["12.12", "12.38"], new[] { 12.125, 12.375 }.Select(Statistics.FormatRounded));

    /// <summary>
    /// A share of nothing is 0%, not an error.
    /// </summary>
    [Theory]
    [InlineData(3, 4, "75%")]
    [InlineData(2, 3, "66.67%")]
    [InlineData(0, 0, "0%")]
    public void A_share_is_shown_in_percent(int part, int whole, string expected) => Assert.Equal(expected, $"{new Share(part, whole)}");

    /// <summary>The values come from the server. Even an impossible one must not make the screen hang.</summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(7, 10)]
    [InlineData(12, 25)]
    [InlineData(99, 100)]
    [InlineData(int.MaxValue, 2_500_000_000)]
    [InlineData(-3, 5)]
    public async Task An_axis_reaches_to_a_round_number_above_the_largest_value(int largestValue, long axisEnd) =>
        Assert.Equal(
            axisEnd,
            await Task.Run(() => BarFiller.getAxis_Y_MaxVal(largestValue))
                .WaitAsync(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken)
        );
}
