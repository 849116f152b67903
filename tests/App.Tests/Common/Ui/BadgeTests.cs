/*
 * Checks that BadgeInfoMgr forgets a pupil's stored points when the period differs from the stored
 * one, here 8 after 7.
 */
namespace Vantoq.App.Tests;

public class BadgeTests
{
    [Fact]
    public void A_new_period_clears_the_points_of_the_badge_only_once()
    {
        Preferences.Reset();
        CurrentUser.PupilId = "12";
        Preferences.Set(BadgeInfoMgr.SeenPeriodKey("12"), 7);
        Preferences.Set("12_TotalPointsBadge", 40);
        BadgeInfoMgr.ForgetRanksOfOldPeriod(7, "seen");
        Assert.True(Preferences.Has("12_TotalPointsBadge"));
        BadgeInfoMgr.ForgetRanksOfOldPeriod(8, "seen");
        Assert.False(Preferences.Has("12_TotalPointsBadge"));
        // Survives the next call because the call before it has already moved the stored period to
        // 8.
        Preferences.Set("12_TotalPointsBadge", 3);
        BadgeInfoMgr.ForgetRanksOfOldPeriod(8, "seen");
        Assert.True(Preferences.Has("12_TotalPointsBadge"));
    }
}
