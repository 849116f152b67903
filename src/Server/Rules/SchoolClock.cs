namespace Vantoq.Server;

/// <summary>
/// The time by which a school lives. Where clocks are set back, an hour comes twice, in some countries late in the evening: an exam that is over would open
/// again, and whoever is in one would have an hour more. So the school's clock changes some hours later, when nobody is in an exam.
/// </summary>
static class SchoolClock
{
    static readonly TimeSpan Later = TimeSpan.FromHours(4);

    public static DateTime Now => At(DateTime.UtcNow, TimeZoneInfo.Local);

    public static DateTime At(DateTime utc, TimeZoneInfo zone) =>
        DateTime.SpecifyKind(utc + zone.GetUtcOffset(utc - Later), DateTimeKind.Unspecified);
}
