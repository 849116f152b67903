namespace Vantoq.App;

/// <summary>Places and times of competitions in words.</summary>
static class CompetitionText
{
    /// <summary>A place as text: "المركز الحادي والعشرون", "21st place".</summary>
    public static string FormatPlace(int place) => Terms.Format("PlaceNamed", OrdinalOf(place));

    /// <summary>The ordinal number of a place: as a word up to 50 in Arabic and up to 10 in English, otherwise in digits.</summary>
    public static string OrdinalOf(int place)
    {
        string[] unitOrdinals = Terms.Get("PlaceUnits").Split('|'),
            tensOrdinals = Terms.Get("PlaceTens").Split('|');
        var (tensDigit, unitsDigit) = (place / 10, place % 10);
        if (place is >= 1 and <= 10)
            return unitOrdinals[place - 1];
        if (!Language.IsArabic)
        {
            var ending = (tensDigit % 10 == 1 ? 0 : unitsDigit) switch
            {
                1 => "st",
                2 => "nd",
                3 => "rd",
                _ => "th",
            };
            return NumberText.Format(place) + ending;
        }
        if (place is < 1 or > 50)
            return NumberText.Format(place);
        return unitsDigit == 0
            ? tensOrdinals[tensDigit - 1]
            : (unitsDigit == 1 ? Terms.Get("PlaceEleventh") : unitOrdinals[unitsDigit - 1])
                + (tensDigit == 1 ? " " : " و")
                + tensOrdinals[tensDigit - 1];
    }

    public static string FormatPoints(int points) => CountableText.Format("CountPoints", points);

    /// <summary>The first and the last day of a period, as text.</summary>
    /// <param name="endExclusive">The day after the period's last day.</param>
    public static string FormatDays(DateOnly firstDay, DateOnly endExclusive) =>
        Terms.Format("FromTo", TimeText.Date(firstDay), TimeText.Date(endExclusive.AddDays(-1)));

    /// <summary>Reads a remaining time in the server's format, days!hours!minutes: "2!13!5".</summary>
    public static TimeSpan ParseTimeLeft(string text) =>
        text.Split('!') is [var days, var hours, var minutes]
            ? new(ReplyRow.ParseInteger(days), ReplyRow.ParseInteger(hours), ReplyRow.ParseInteger(minutes), 0)
            : TimeSpan.Zero;
}
