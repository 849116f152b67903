/*
 * Checks which ranks rise or fall in a level, and when the counts stored for a badge are deleted.
 */
namespace Vantoq.App.Tests;

public class BadgeTests
{
    /// <summary>
    /// The places that fall are counted from the end: with 2 of 10, ranks 9 and 10 fall. In a group
    /// of 20 instead of 30, 5 places become 4, so rank 17 is the first to fall.
    /// </summary>
    [Theory]
    [InlineData(3, 3, 2, 10, 10, LevelStanding.Rising)]
    [InlineData(4, 3, 2, 10, 10, LevelStanding.Staying)]
    [InlineData(9, 3, 2, 10, 10, LevelStanding.Falling)]
    [InlineData(4, 5, 5, 20, 30, LevelStanding.Rising)] // 5 of 30 are 4 of 20
    [InlineData(17, 5, 5, 20, 30, LevelStanding.Falling)]
    [InlineData(10, 5, 5, 20, 30, LevelStanding.Staying)]
    public void Shares_of_a_level_follow_the_size_of_the_group(int rank, int up, int down, int group, int full, LevelStanding standing)
        => Assert.Equal(standing, Levels.Standing(rank, up, down, group, full));

    [Fact]
    public void A_new_period_forgets_what_the_badge_has_counted_once()
    {
        Preferences.Reset();
        StudentEnterGUI.studid = "12";
        Preferences.Set("LeaderBoardID", 7);
        Preferences.Set("12_TotalPointsBadge", 40);
        // Period 7 is the stored one, so the count stays.
        BadgeInfoMgr.ForgetWhenPeriodIsNew(7, "seen");
        Assert.True(Preferences.Has("12_TotalPointsBadge"));
        BadgeInfoMgr.ForgetWhenPeriodIsNew(8, "seen");
        Assert.False(Preferences.Has("12_TotalPointsBadge"));
        Preferences.Set("12_TotalPointsBadge", 3);
        // The call before has noted period 8, so points counted since then are kept.
        BadgeInfoMgr.ForgetWhenPeriodIsNew(8, "seen");
        Assert.True(Preferences.Has("12_TotalPointsBadge"));
    }
}
