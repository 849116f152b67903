namespace Vantoq.Questions;

/// <summary>Times and durations in words, as people write them.</summary>
static class TimeWords
{
    static readonly string[] hours =
    [
        .. "OneHour twoHour threeHour fourHour fiveHour sixHour".Split(' '),
        .. "sevenHour eightHour nineHour tenHour elevenHour tweleveHour".Split(' '),
    ];

    /// <summary>The name of an hour; after twelve comes one.</summary>
    public static string Hour(int hour) => Terms.Get(hours[(hour + 11) % 12]);

    /// <summary>Minutes past an hour, or to it: "a quarter", "20 minutes".</summary>
    public static string Told(int minutes, bool after) =>
        minutes is 2 or 5 or 10 or 15 or 20 or 25 || (after && minutes == 30)
            ? Terms.Get($"Hour_{(after ? "After" : "Before")}_{minutes}")
            : Minutes(minutes);

    public static string Minutes(int count) => Counted(count, "Min");

    /// <summary>"3 hours and 20 minutes"; what is 0 isn't named.</summary>
    public static string Duration(int hours, int minutes) =>
        hours == 0 ? Minutes(minutes)
        : minutes == 0 ? Counted(hours, "Hour")
        : Terms.Filled("HoursAndMinutes", Counted(hours, "Hour"), Minutes(minutes));

    public static string Days(int count) => CountableText.Of("countedDays", count);

    public static string Years(int count) => CountableText.Of("countedYears", count);

    public static string Weeks(int count) => CountableText.Of("countedWeeks", count);

    static string Counted(int count, string unit) =>
        new CountableText(count, Terms.Get(unit + "_Two"), Terms.Get(unit + "_lessThanEleven"), Terms.Get(unit + "_One")).getNumWithText();
}
