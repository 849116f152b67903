namespace Vantoq.Server.Tests;

public class LevelRuleTests
{
    [Theory]
    [InlineData(5, 10, 3, 3, 10, 10, 3, 7)] // a full group
    [InlineData(5, 10, 3, 3, 4, 4, 2, 2)] // the shares of those who rise and fall are rounded up, and together are the whole group
    [InlineData(5, 20, 5, 5, 30, 30, 8, 22)]
    [InlineData(5, 10, 3, 3, 1, 1, 1, 1)] // somebody who is alone in a group rises
    [InlineData(5, 10, 3, 3, 10, 2, 2, 2)] // pupils without points neither rise nor stay
    [InlineData(5, 10, 3, 3, 10, 5, 3, 5)]
    [InlineData(5, 10, 3, 3, 10, 8, 3, 7)]
    [InlineData(5, 10, 3, 3, 10, 0, 0, 0)]
    [InlineData(1, 10, 3, 3, 10, 0, 0, 10)] // nobody falls below the first level
    [InlineData(1, 10, 3, 3, 10, 10, 3, 10)]
    [InlineData(5, 10, 3, 0, 10, 1, 1, 10)] // or falls in holidays
    [InlineData(30, 10, 3, 3, 10, 10, 0, 7)] // or rises above the last
    public void TheBestOfAGroupRiseAndTheLastFall(
        int level,
        int full,
        int up,
        int down,
        int members,
        int withPoints,
        int rising,
        int fallFrom
    ) => Assert.Equal(new LevelLimits(rising, fallFrom), new LevelRule(level, full, up, down).LimitsOf(members, withPoints));

    [Theory]
    [InlineData(2, 3, true, LevelStanding.Rising)]
    [InlineData(2, 4, true, LevelStanding.Staying)]
    [InlineData(2, 9, true, LevelStanding.Falling)]
    [InlineData(2, 0, false, LevelStanding.Falling)]
    [InlineData(1, 0, false, LevelStanding.Staying)]
    public void A_rank_tells_how_a_member_stands(int level, int rank, bool hasPoints, LevelStanding standing) =>
        Assert.Equal(standing, new LevelRule(level, 10, 3, 2).StandingOf(rank, 10, hasPoints));
}
