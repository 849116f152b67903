/*
 * Provides form fields for a date, a time of day and both together, and the calendar popup behind
 * the date field. DateField stores its date and passes it to Calendar.CreatePopup, whose callback
 * sets the property again, which updates the label and notifies listeners. TimeField stores no
 * time: it parses its two text fields whenever Time is read. DateTimeField joins the two and
 * passes their notifications on. The calendar's local functions share the shown month and the kind
 * of page, and rebuild the cells whenever either changes.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>A field that shows a date. A press opens a calendar to choose another date.</summary>
public sealed class DateField : Button, IFormInput
{
    readonly Text label;
    readonly bool showsWeekday;
    DateOnly date;

    public DateField(string name, DateOnly date, bool showsWeekday = true)
        : base(name)
    {
        // Must be set before Date is assigned below, because the setter chooses the label's format
        // by it.
        this.showsWeekday = showsWeekday;
        this.WithFieldStyle().Size = (0, Sizes.FieldHeight);
        label = Add(
            Label("", align: LayoutDirection.AlignStart)
                .WithPlacement(LayoutDirection.Fill(24, 0, 76))
                .Configure(text => (text.MaxFontSize, text.Wraps) = (40, false))
        );
        Add(Icon("calendar", Colours.Muted).WithPlacement(LayoutDirection.AtEnd(20, 48, 48)));
        // The popup is built anew at every press, so it opens at the date that the field has at
        // that moment.
        Pressed.Add(() => Popup.Show(Calendar.CreatePopup(Date, newDate => Date = newDate)));
        Date = date;
    }

    public Listeners Changed { get; } = new();
    public DateOnly Date
    {
        get => date;
        set
        {
            // The test for an empty label lets the constructor's first assignment through even if
            // the given date equals the default value of the backing field. Later, choosing the
            // same day again notifies nobody.
            if (value == date && label.Value != "")
                return;
            date = value;
            label.Value = showsWeekday ? Calendar.FormatWithWeekday(value) : Calendar.FormatWithMonthName(value);
            Changed.Notify();
        }
    }
    /// <summary>
    /// Gives a text such as "2026-05-24". Choosing another day and then the first one again
    /// restores the same text, so the form doesn't count as changed.
    /// </summary>
    public string ValueAsText => Date.ToString("yyyy-MM-dd", NumberText.Culture);
}

/// <summary>Two fields for a time of day. The hour is on the left in every language.</summary>
public sealed class TimeField : SceneObject, IFormInput
{
    readonly InputField hourField,
        minuteField;

    public TimeField(string name, TimeOnly time)
        : base(name)
    {
        Size = (0, Sizes.FieldHeight);
        // The units passed here reach MinutesHourField; the upper limits that count for Time are
        // given separately in its getter.
        hourField = CreateInput("hour", "H");
        minuteField = CreateInput("minute", "M");
        Add(
            new SceneObject
            {
                Placement = LayoutDirection.AtStart(0, 330, Sizes.FieldHeight),
                Components = [new Row { ChildrenShareWidth = false }],
                Children =
                [
                    hourField,
                    new SceneObject { Size = (50, Sizes.FieldHeight), Children = [Label(":", bold: true)] },
                    minuteField,
                ],
            }
        );
        Time = time;
    }

    InputField CreateInput(string name, string unit)
    {
        var field = new InputField(name)
        {
            Size = (140, Sizes.FieldHeight),
            FontSize = Sizes.FontSize,
            Align = Align.Centre,
            MaxLength = 2,
            SelectsAllOnFocus = true,
            Components = [new MinutesHourField { MinutesHour = unit }],
        }.WithFieldStyle();
        // Listeners hear of every edit, also while a number is only half typed; Time can be read
        // even then.
        field.TextChanged.Add(() => Changed.Notify());
        return field;
    }

    public Listeners Changed { get; } = new();
    public TimeOnly Time
    {
        // The value comes from the texts as they stand, without changing them: "7" and "75" are
        // read as 7:59.
        get => new(ParseNumber(hourField, 23), ParseNumber(minuteField, 59));
        set =>
            (hourField.Value, minuteField.Value) = (
                value.Hour.ToString("00", NumberText.Culture),
                value.Minute.ToString("00", NumberText.Culture)
            );
    }

    /// <summary>
    /// Text that isn't a number, including an empty field, counts as 0, and other numbers are
    /// brought into the range from 0 to maximum. An hour of "99" gives 23.
    /// </summary>
    static int ParseNumber(InputField field, int maximum) =>
        int.TryParse(field.Value, NumberText.Culture, out var number) ? Math.Clamp(number, 0, maximum) : 0;

    // empty, because the form compares the two text fields for hour and minute itself
    public string ValueAsText => "";
}

/// <summary>A date field and a time field side by side.</summary>
public sealed class DateTimeField : SceneObject
{
    /// <summary>
    /// The two inner fields hold the whole value. A form finds the date through IFormInput and the
    /// time through its text fields, so this class needn't implement the interface itself.
    /// </summary>
    readonly DateField dateField;
    readonly TimeField timeField;

    public DateTimeField(string name, DateTime value)
        : base(name)
    {
        Size = (0, Sizes.FieldHeight);
        dateField = Add(new DateField("date", DateOnly.FromDateTime(value)).WithPlacement(LayoutDirection.Fill(0, 0, 360)));
        timeField = Add(
            new TimeField("time", TimeOnly.FromDateTime(value)).WithPlacement(LayoutDirection.AtEnd(0, 330, Sizes.FieldHeight))
        );
        dateField.Changed.Add(() => Changed.Notify());
        timeField.Changed.Add(() => Changed.Notify());
    }

    public Listeners Changed { get; } = new();
    /// <summary>
    /// Precise to the minute: seconds are dropped when a value is set, so 14:30:45 is read back as
    /// 14:30.
    /// </summary>
    public DateTime Value
    {
        get => dateField.Date.ToDateTime(timeField.Time);
        set => (dateField.Date, timeField.Time) = (DateOnly.FromDateTime(value), TimeOnly.FromDateTime(value));
    }

    /// <summary>Keeps the distance to another date: when the start is moved by some days, this date moves by the same number of days.</summary>
    public DateTimeField MoveWithStart(DateTimeField start)
    {
        // The handler below keeps this variable between calls. Give the start its initial date
        // before calling this method, or that first assignment moves this date too.
        var previousStart = start.dateField.Date;
        start.dateField.Changed.Add(() =>
        {
            // Day numbers count on across months and years. If the start goes from 30 May to 2
            // June, the difference is 3, and an end on 31 May becomes 3 June. The times of both
            // fields stay as they are.
            dateField.Date = dateField.Date.AddDays(start.dateField.Date.DayNumber - previousStart.DayNumber);
            // Without this step the next move would be measured from the old start, and the
            // earlier days would be added again.
            previousStart = start.dateField.Date;
        });
        return this;
    }
}

/// <summary>A calendar from which the user chooses a day, and formats for dates. Weeks begin on Sunday.</summary>
static class Calendar
{
    const double CellWidth = 108,
        CellSpacing = 6;

    /// <summary>A date such as "Sun 24/5/2026".</summary>
    public static string FormatWithWeekday(DateOnly date) => $"{WeekdayName(date)} {TimeText.Date(date)}";

    /// <summary>A date such as "24 May 2026".</summary>
    public static string FormatWithMonthName(DateOnly date) => $"{NumberText.Format(date.Day)} {MonthAndYear(date)}";

    /// <summary>A date such as "Sun 24 May".</summary>
    public static string FormatWithoutYear(DateOnly date) =>
        $"{WeekdayName(date)} {NumberText.Format(date.Day)} {NameFromTerm("CalendarMonths", date.Month - 1)}";

    /// <summary>
    /// DayOfWeek counts from Sunday = 0, so the term must list its names from Sunday on.
    /// </summary>
    static string WeekdayName(DateOnly date) => NameFromTerm("CalendarDays", (int)date.DayOfWeek);

    static string MonthAndYear(DateOnly date) => $"{NameFromTerm("CalendarMonths", date.Month - 1)} {NumberText.Format(date.Year)}";

    /// <summary>
    /// The term holds all names in one text, separated by "|". A translation with too few names
    /// makes the index fail, so translations must keep the number and order of the names.
    /// </summary>
    static string NameFromTerm(string term, int index) => Terms.Get(term).Split('|')[index];

    /// <summary>Creates the calendar popup. A press on the month's name shows all months of the year; the arrows then change the year.</summary>
    public static Picture CreatePopup(DateOnly selectedDate, Action<DateOnly> onChosen)
    {
        // The shown month is always held as its first day. ShowDays relies on this for the leading
        // gaps and for counting the days.
        var (shownMonth, showsMonthList) = (StartOfMonth(selectedDate), false);
        var title = Label("", 46, bold: true).WithPlacement(Placement.Fill(60, 0, 60));
        var monthListArrow = Icon("more-below", Colours.Muted).WithPlacement(LayoutDirection.AtEnd(20, 40, 40));
        var gridLayout = new Grid
        {
            FitsHeightToChildren = true,
            Spacing = (CellSpacing, CellSpacing),
            FirstCorner = LayoutDirection.FirstCellCorner,
        };
        var cells = new SceneObject("Days") { Components = [gridLayout] };
        // Declared before it is created, because the Close button's action refers to the panel of
        // which it is a part. The action runs only on a press, when the variable is set.
        Picture panel = null!;
        var monthAndYearButton = new Button("monthAndYear")
        {
            Placement = Placement.Fill(116, 0, 116),
            Colour = Colours.FieldBackground,
            CornerRadius = 28,
            OnPress = () => ShowPage(shownMonth, !showsMonthList),
            Children = [title, monthListArrow],
        };
        var previousButton = IconButton("previous", () => TurnPages(-1))
            .WithPlacement(LayoutDirection.AtStart(0, Sizes.TouchTarget, Sizes.TouchTarget));
        var nextButton = IconButton("next", () => TurnPages(1))
            .WithPlacement(LayoutDirection.AtEnd(0, Sizes.TouchTarget, Sizes.TouchTarget));
        (previousButton.Name, nextButton.Name) = ("monthBefore", "monthAfter");
        var header = new SceneObject { Size = (0, Sizes.TouchTarget), Children = [monthAndYearButton, previousButton, nextButton] };
        panel = Card(header, cells, TextButton("Close", () => Close(panel)).AsCancel())
            .WithPlacement(Placement.Centre(0, 0, 7 * (CellWidth + CellSpacing) + 2 * Sizes.Margin, 0))
            .Configure(card => card.Attach(new Popup()));
        // Fills the empty grid with the days of the selected month; until then the title has no
        // text either.
        ShowPage(shownMonth, false);
        return panel;

        // One page is a month among the days but twelve months in the month list. From May 2026,
        // the arrow back leads to April 2026 or to May 2025.
        void TurnPages(int pageCount) => ShowPage(shownMonth.AddMonths(showsMonthList ? 12 * pageCount : pageCount), showsMonthList);
        // The only place that changes the shared state. It must be stored first, because the title
        // and the cells are made from it.
        void ShowPage(DateOnly newMonth, bool showMonthList)
        {
            (shownMonth, showsMonthList) = (newMonth, showMonthList);
            title.Value = showsMonthList ? NumberText.Format(shownMonth.Year) : MonthAndYear(shownMonth);
            monthListArrow.ImageName = showsMonthList ? "icons/less" : "icons/more-below";
            // The old cells must go, as both kinds of page use the same container; its grid layout
            // stays and gets new columns and cell sizes.
            cells.DestroyChildren();
            if (showsMonthList)
                ShowMonths();
            else
                ShowDays();
        }
        // A month cell is (756 + 24) / 3 = 260 wide, so three cells and two gaps take 792, just
        // like seven day cells of 108 and six gaps.
        void ShowMonths()
        {
            // three columns of months are as wide and as high as the seven columns of days
            (gridLayout.Columns, gridLayout.CellSize) = (
                3,
                ((7 * CellWidth + 4 * CellSpacing) / 3, (7 * Sizes.TouchTarget + 3 * CellSpacing) / 4)
            );
            // Pressing a month only opens its days and doesn't change the date. The year is part
            // of the comparison, so the selected month is marked only in its own year.
            foreach (var firstOfMonth in Enumerable.Range(1, 12).Select(number => new DateOnly(shownMonth.Year, number, 1)))
                cells.Add(
                    CreateCell(
                        NameFromTerm("CalendarMonths", firstOfMonth.Month - 1),
                        firstOfMonth == StartOfMonth(selectedDate),
                        firstOfMonth == StartOfMonth(ServerClock.Today),
                        () => ShowPage(firstOfMonth, false)
                    )
                );
        }
        // One row of headings and six rows of days are enough for any month: at most 6 gaps and 31
        // days make 37 of 42 cells.
        void ShowDays()
        {
            (gridLayout.Columns, gridLayout.CellSize) = (7, (CellWidth, Sizes.TouchTarget));
            for (int i = 0; i < 7; i++)
                cells.Add(Label(NameFromTerm("CalendarHeadings", i), Sizes.SmallFontSize, Colours.Muted));
            // Empty cells move the first day under its weekday. 1 May 2026 is a Friday, number 5,
            // so five cells come before it.
            for (int i = 0; i < (int)shownMonth.DayOfWeek; i++)
                cells.Add(new SceneObject());
            // Adds 0, 1, 2 and so on to the first of the month, up to its last day, so leap years
            // need no special case.
            foreach (var day in Enumerable.Range(0, DateTime.DaysInMonth(shownMonth.Year, shownMonth.Month)).Select(shownMonth.AddDays))
                cells.Add(CreateCell(NumberText.Format(day.Day), day == selectedDate, day == ServerClock.Today, () => Choose(day)));
            // always seven rows, so that the popup's height and the place of its buttons don't change
            while (cells.Children.Count < 7 * 7)
                cells.Add(new SceneObject());
        }
        // Only this path reports a date. Closing the popup with its Close button leaves the
        // caller's date as it was.
        void Choose(DateOnly day)
        {
            Close(panel);
            onChosen(day);
        }
    }

    static DateOnly StartOfMonth(DateOnly day) => new(day.Year, day.Month, 1);

    /// <summary>
    /// Selection comes before the mark for today or the current month: a day that is both gets the
    /// strong colour. Both kinds have a bold label.
    /// </summary>
    static Button CreateCell(string label, bool isSelected, bool isCurrent, Action onPress) =>
        new(label)
        {
            Colour =
                isSelected ? Colours.Blue
                : isCurrent ? Colours.PaleBlue
                : "",
            CornerRadius = Sizes.TouchTarget / 2,
            OnPress = onPress,
            Children = [Label(label, 40, isSelected ? "#FFFFFF" : Colours.Text, bold: isSelected || isCurrent)],
        };
}
