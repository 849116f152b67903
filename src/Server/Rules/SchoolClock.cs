namespace Vantoq.Server;

/// <summary>
/// The school's clock. When daylight saving time ends, one hour comes twice, in some countries late in the evening. An exam that is over would then
/// open again, and a running exam would last an hour longer. So this clock changes four hours later, when nobody takes an exam.
/// </summary>
static class SchoolClock
{
    static readonly TimeSpan ClockChangeDelay = TimeSpan.FromHours(4);

    public static DateTime Now => ToSchoolTime(DateTime.UtcNow, TimeZoneInfo.Local);

    public static DateTime ToSchoolTime(DateTime utc, TimeZoneInfo zone) =>
        DateTime.SpecifyKind(utc + zone.GetUtcOffset(utc - ClockChangeDelay), DateTimeKind.Unspecified);
}
