namespace Vantoq.App.Tests;

public class BadgeTests
{
    [Fact]
    public void A_new_period_forgets_what_the_badge_has_counted_once()
    {
        Preferences.Reset();
        SignedIn.PupilId = "12";
        Preferences.Set(BadgeInfoMgr.KnownPeriod("12"), 7);
        Preferences.Set("12_TotalPointsBadge", 40);
        BadgeInfoMgr.ForgetWhenPeriodIsNew(7, "seen");
        Assert.True(Preferences.Has("12_TotalPointsBadge"));
        BadgeInfoMgr.ForgetWhenPeriodIsNew(8, "seen");
        Assert.False(Preferences.Has("12_TotalPointsBadge"));
        Preferences.Set("12_TotalPointsBadge", 3);
        BadgeInfoMgr.ForgetWhenPeriodIsNew(8, "seen");
        Assert.True(Preferences.Has("12_TotalPointsBadge"));
    }
}
