namespace Vantoq.Server.Tests;

/// <summary>In Egypt clocks change at midnight, and go back to 23:00 in October, on the evening before a weekend.</summary>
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
                Midnight(4, 24),
                Midnight(10, 30)
            ),
        ]
    );

    static TimeZoneInfo.TransitionTime Midnight(int month, int day) => TimeZoneInfo.TransitionTime.CreateFixedDateRule(default, month, day);

    static DateTime At(DateTime utc) => SchoolClock.At(DateTime.SpecifyKind(utc, DateTimeKind.Utc), zone);

    [Theory]
    [InlineData("2026-10-29 20:05:00", "2026-10-29 23:05:00", "2026-10-30 07:05:00")]
    [InlineData("2026-04-23 21:30:00", "2026-04-23 23:30:00", "2026-04-24 09:30:00")]
    public void An_exam_in_the_evening_lasts_as_long_as_it_does_and_in_the_morning_the_clock_is_right(
        string utc,
        string evening,
        string morning
    )
    {
        var begun = Times.Read(utc);
        Assert.Equal((evening, morning), (Times.Text(At(begun)), Times.Text(At(begun.AddHours(9)))));
        Assert.Equal(TimeSpan.FromMinutes(74), At(begun.AddMinutes(74)) - At(begun));
    }
}
