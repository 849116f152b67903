namespace Vantoq.Questions;

/// <summary>Writes times and durations in words.</summary>
static class TimeWords
{
    static readonly string[] hourKeys =
    [
        .. "OneHour twoHour threeHour fourHour fiveHour sixHour".Split(' '),
        .. "sevenHour eightHour nineHour tenHour elevenHour tweleveHour".Split(' '),
    ];

    /// <summary>Returns the name of an hour. The hour 13 has the same name as 1.</summary>
    public static string HourName(int hour) => Terms.Get(hourKeys[(hour + 11) % 12]);

    /// <summary>Returns the minutes after or before an hour in words, such as "a quarter" or "17 minutes".</summary>
    public static string FormatMinutesToOrPast(int minutes, bool isAfterHour) =>
        minutes is 2 or 5 or 10 or 15 or 20 or 25 || (isAfterHour && minutes == 30)
            ? Terms.Get($"Hour_{(isAfterHour ? "After" : "Before")}_{minutes}")
            : FormatMinutes(minutes);

    public static string FormatMinutes(int count) => FormatCount(count, "Min");

    /// <summary>Returns a duration in words, such as "3 hours and 20 minutes". Hours or minutes that are 0 are omitted.</summary>
    public static string FormatDuration(int hours, int minutes) =>
        hours == 0 ? FormatMinutes(minutes)
        : minutes == 0 ? FormatCount(hours, "Hour")
        : Terms.Format("HoursAndMinutes", FormatCount(hours, "Hour"), FormatMinutes(minutes));

    public static string FormatDays(int count) => CountableText.Format("countedDays", count);

    public static string FormatYears(int count) => CountableText.Format("countedYears", count);

    public static string FormatWeeks(int count) => CountableText.Format("countedWeeks", count);

    static string FormatCount(int count, string unit) =>
        new CountableText(count, Terms.Get(unit + "_Two"), Terms.Get(unit + "_lessThanEleven"), Terms.Get(unit + "_One")).getNumWithText();
}
