namespace Vantoq.Questions;

/// <summary>A month on a calendar whose weeks begin on Sunday, with rings around some dates.</summary>
sealed class CalendarFigure(int month, IReadOnlyCollection<int> ringedDates) : Figure
{
    /// <summary>A year that isn't a leap year, because questions count 28 days in February.</summary>
    const int Year = 2025;
    const double CellWidth = 132,
        CellHeight = 84,
        TitleHeight = 96;
    static readonly string[] weekdays = ["sunday", "monday", "tuesday", "wednesday", "thursday", "friday", "saturday"];
    readonly int firstWeekday = (int)new DateOnly(Year, month + 1, 1).DayOfWeek;

    /// <summary>The number of days in a month; months are counted from 0.</summary>
    public static int DayCountOf(int month) => DateTime.DaysInMonth(Year, month + 1);

    public static string MonthNameOf(int month) => Terms.Get("CalendarMonths").Split('|')[month];

    int WeekCount => (firstWeekday + DayCountOf(month) + 6) / 7;
    public override Vec Size => (7 * CellWidth, TitleHeight + (WeekCount + 1) * CellHeight);

    public override void Draw(ICanvas canvas)
    {
        canvas.Rectangle((0, 0), Size, Colours.CardBackground, Colours.Muted, 4, 20);
        canvas.Rectangle((0, 0), (Size.X, TitleHeight), Colours.Blue, "", 0, 20);
        DrawText(canvas, MonthNameOf(month), (Size.X / 2, TitleHeight / 2), 58, Colours.CardBackground, bold: true);
        for (int weekday = 0; weekday < 7; weekday++)
            DrawText(
                canvas,
                ShortNameOf(Terms.Get(weekdays[weekday])),
                CellCentreOf(weekday),
                36,
                Colours.Purple,
                bold: true,
                maxWidth: CellWidth - 12
            );
        for (int date = 1; date <= DayCountOf(month); date++)
        {
            var centre = CellCentreOf(firstWeekday + date - 1 + 7);
            if (ringedDates.Contains(date))
                canvas.Ellipse(centre, (CellHeight * .46, CellHeight * .46), "#FFF6D6", Colours.Red, 6);
            DrawText(canvas, NumberText.Format(date), centre, 46);
        }
    }

    static string ShortNameOf(string weekday) => Language.IsArabic ? weekday : weekday[..3];

    /// <summary>The centre of a cell. Cells are counted in reading order, and the first seven hold the names of the weekdays.</summary>
    static Vec CellCentreOf(int cell) =>
        (((Language.IsArabic ? 6 - cell % 7 : cell % 7) + .5) * CellWidth, TitleHeight + (cell / 7 + .5) * CellHeight);
}
