namespace Vantoq.Server.Tests;

/// <summary>Tests of how many members of a group rise to the next level or fall to the one below at the end of a week.</summary>
public class LevelRuleTests
{
    [Theory]
    [InlineData(5, 10, 3, 3, 10, 10, 3, 7)] // in a full group of 10, the first 3 rise and the last 3 fall
    [InlineData(5, 10, 3, 3, 4, 4, 2, 2)] // in a group of 4, both shares of 1.2 are rounded up to 2
    [InlineData(5, 20, 5, 5, 30, 30, 8, 22)]
    [InlineData(5, 10, 3, 3, 1, 1, 1, 1)] // a single member rises
    [InlineData(5, 10, 3, 3, 10, 2, 2, 2)] // members without points fall
    [InlineData(5, 10, 3, 3, 10, 5, 3, 5)]
    [InlineData(5, 10, 3, 3, 10, 8, 3, 7)]
    [InlineData(5, 10, 3, 3, 10, 0, 0, 0)]
    [InlineData(1, 10, 3, 3, 10, 0, 0, 10)] // nobody falls below the first level
    [InlineData(1, 10, 3, 3, 10, 10, 3, 10)]
    [InlineData(5, 10, 3, 0, 10, 1, 1, 10)] // nobody falls if the level has no places for it, as in holidays
    [InlineData(30, 10, 3, 3, 10, 10, 0, 7)] // nobody rises above the last level
    public void The_best_of_a_group_rise_and_the_last_fall(
        int level,
        int fullGroupSize,
        int risingPlaces,
        int fallingPlaces,
        int memberCount,
        int membersWithPoints,
        int expectedRisingCount,
        int expectedFirstFallingIndex
    ) =>
        Assert.Equal(
            new LevelLimits(expectedRisingCount, expectedFirstFallingIndex),
            new LevelRule(level, fullGroupSize, risingPlaces, fallingPlaces).LimitsOf(memberCount, membersWithPoints)
        );

    [Theory]
    [InlineData(2, 3, true, LevelStanding.Rising)]
    [InlineData(2, 4, true, LevelStanding.Staying)]
    [InlineData(2, 9, true, LevelStanding.Falling)]
    [InlineData(2, 0, false, LevelStanding.Falling)]
    [InlineData(1, 0, false, LevelStanding.Staying)]
    public void A_rank_decides_whether_a_member_rises_stays_or_falls(int level, int rank, bool hasPoints, LevelStanding standing) =>
        Assert.Equal(standing, new LevelRule(level, 10, 3, 2).StandingOf(rank, 10, hasPoints));
}
