namespace Vantoq.Questions;

/// <summary>A month on a calendar whose weeks begin on Sunday, with rings around some dates.</summary>
sealed class CalendarFigure(int month, IReadOnlyCollection<int> ringed) : Figure
{
    /// <summary>Not a leap year: questions count 28 days in February.</summary>
    const int Year = 2025;
    const double Width = 132,
        Height = 84,
        Head = 96;
    static readonly string[] weekdays = ["sunday", "monday", "tuesday", "wednesday", "thursday", "friday", "saturday"];
    readonly int first = (int)new DateOnly(Year, month + 1, 1).DayOfWeek;

    /// <summary>Months count from 0.</summary>
    public static int DaysIn(int month) => DateTime.DaysInMonth(Year, month + 1);

    public static string NameOf(int month) => Terms.Get("CalendarMonths").Split('|')[month];

    int Weeks => (first + DaysIn(month) + 6) / 7;
    public override Vec Size => (7 * Width, Head + (Weeks + 1) * Height);

    public override void Draw(ICanvas canvas)
    {
        canvas.Rectangle((0, 0), Size, Colours.Card, Colours.Faint, 4, 20);
        canvas.Rectangle((0, 0), (Size.X, Head), Colours.Blue, "", 0, 20);
        Write(canvas, NameOf(month), (Size.X / 2, Head / 2), 58, Colours.Card, bold: true);
        for (int day = 0; day < 7; day++)
            Write(canvas, Short(Terms.Get(weekdays[day])), Middle(day), 36, Colours.Purple, bold: true, room: Width - 12);
        for (int date = 1; date <= DaysIn(month); date++)
        {
            var middle = Middle(first + date - 1 + 7);
            if (ringed.Contains(date))
                canvas.Ellipse(middle, (Height * .46, Height * .46), "#FFF6D6", Colours.Red, 6);
            Write(canvas, NumberText.Of(date), middle, 46);
        }
    }

    static string Short(string weekday) => Language.IsArabic ? weekday : weekday[..3];

    /// <summary>The middle of a cell. Cells are counted in reading order; the first seven name the weekdays.</summary>
    static Vec Middle(int cell) => (((Language.IsArabic ? 6 - cell % 7 : cell % 7) + .5) * Width, Head + (cell / 7 + .5) * Height);
}
