/*
 * Checks SchoolClock.ToSchoolTime around the two nights when the clocks change, with a made-up
 * zone two hours ahead of UTC and three from 24 April to 30 October. Each case converts one UTC
 * time, the time 74 minutes later and the time nine hours later.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests with a time zone like Egypt's, where the clocks change at midnight. In October, they go back from midnight to 23:00.</summary>
public class SchoolClockTests
{
    static readonly TimeZoneInfo zone = TimeZoneInfo.CreateCustomTimeZone(
        "Evenings",
        TimeSpan.FromHours(2),
        "",
        "",
        "",
        [
            TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
                DateTime.MinValue.Date,
                DateTime.MaxValue.Date,
                TimeSpan.FromHours(1),
                MidnightOf(4, 24),
                MidnightOf(10, 30)
            ),
        ]
    );

    static TimeZoneInfo.TransitionTime MidnightOf(int month, int day) =>
        TimeZoneInfo.TransitionTime.CreateFixedDateRule(default, month, day);

    static DateTime SchoolTimeAt(DateTime utc) => SchoolClock.ToSchoolTime(DateTime.SpecifyKind(utc, DateTimeKind.Utc), zone);

    [Theory]
    [InlineData("2026-10-29 20:05:00", "2026-10-29 23:05:00", "2026-10-30 07:05:00")]
    [InlineData("2026-04-23 21:30:00", "2026-04-23 23:30:00", "2026-04-24 09:30:00")]
    public void A_clock_change_does_not_shift_evening_exams_and_applies_by_the_morning(string utc, string evening, string morning)
    {
        var startUtc = Times.Parse(utc);
        Assert.Equal((evening, morning), (Times.Format(SchoolTimeAt(startUtc)), Times.Format(SchoolTimeAt(startUtc.AddHours(9)))));
        // In October, 20:05 and 21:19 UTC must give 23:05 and 00:19. A plain conversion would give
        // 23:19, because the change comes at 21:00 UTC.
        Assert.Equal(TimeSpan.FromMinutes(74), SchoolTimeAt(startUtc.AddMinutes(74)) - SchoolTimeAt(startUtc));
    }
}
