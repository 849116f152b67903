namespace Vantoq.App;

/// <summary>Places and times of competitions in words.</summary>
static class CompetitionText
{
    /// <summary>"المركز الحادي والعشرون", "21st place".</summary>
    public static string Of(int place) => Terms.Filled("PlaceNamed", Ordinal(place));

    /// <summary>Places up to fifty have names in Arabic, up to ten in English.</summary>
    public static string Ordinal(int place)
    {
        string[] units = Terms.Get("PlaceUnits").Split('|'),
            tens = Terms.Get("PlaceTens").Split('|');
        var (ten, unit) = (place / 10, place % 10);
        if (place is >= 1 and <= 10)
            return units[place - 1];
        if (!Language.IsArabic)
        {
            var ending = (ten % 10 == 1 ? 0 : unit) switch
            {
                1 => "st",
                2 => "nd",
                3 => "rd",
                _ => "th",
            };
            return NumberText.Of(place) + ending;
        }
        if (place is < 1 or > 50)
            return NumberText.Of(place);
        return unit == 0
            ? tens[ten - 1]
            : (unit == 1 ? Terms.Get("PlaceEleventh") : units[unit - 1]) + (ten == 1 ? " " : " و") + tens[ten - 1];
    }

    public static string Points(int points) => CountableText.Of("CountPoints", points);

    /// <summary>The days of a week that is over.</summary>
    /// <param name="ends">The day after the last one.</param>
    public static string Days(DateOnly starts, DateOnly ends) =>
        Terms.Filled("FromTo", TimeText.Day(starts), TimeText.Day(ends.AddDays(-1)));

    /// <summary>Reads the time that is left as the server writes it: days, hours and minutes with "!" between them.</summary>
    public static TimeSpan Left(string text) =>
        text.Split('!') is [var days, var hours, var minutes]
            ? new(ReplyRow.Whole(days), ReplyRow.Whole(hours), ReplyRow.Whole(minutes), 0)
            : TimeSpan.Zero;
}
