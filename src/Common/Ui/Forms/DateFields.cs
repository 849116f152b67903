using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>A date, chosen in a calendar.</summary>
public sealed class DateField : Button, IEntry
{
    readonly Text words;
    readonly bool hasWeekday;
    DateOnly date;

    public DateField(string name, DateOnly date, bool hasWeekday = true)
        : base(name)
    {
        this.hasWeekday = hasWeekday;
        this.AsField().Size = (0, Sizes.Field);
        words = Add(Label("", align: Side.AtStart).Placed(Side.Fill(24, 0, 76)).With(text => (text.LargestSize, text.Wraps) = (40, false)));
        Add(Icon("calendar", Colours.Faint).Placed(Side.End(20, 48, 48)));
        Pressed.Add(() => Popup.Show(Calendar.Make(Date, chosen => Date = chosen)));
        Date = date;
    }

    public Listeners Chosen { get; } = new();
    public DateOnly Date
    {
        get => date;
        set
        {
            if (value == date && words.Value != "")
                return;
            date = value;
            words.Value = hasWeekday ? Calendar.Words(value) : Calendar.Date(value);
            Chosen.Raise();
        }
    }
    public string State => Date.ToString("yyyy-MM-dd", NumberText.Culture);
}

/// <summary>A time of the day, typed as hour and minute; the hour stands on the left in every language.</summary>
public sealed class TimeField : SceneObject, IEntry
{
    readonly InputField hour,
        minute;

    public TimeField(string name, TimeOnly time)
        : base(name)
    {
        Size = (0, Sizes.Field);
        hour = Part("hour", "H");
        minute = Part("minute", "M");
        Add(
            new SceneObject
            {
                At = Side.Start(0, 330, Sizes.Field),
                Components = [new Row { ChildWidth = false }],
                Children = [hour, new SceneObject { Size = (50, Sizes.Field), Children = [Label(":", bold: true)] }, minute],
            }
        );
        Time = time;
    }

    InputField Part(string name, string kind)
    {
        var field = new InputField(name)
        {
            Size = (140, Sizes.Field),
            FontSize = Sizes.Text,
            Align = Align.Centre,
            MaxLength = 2,
            SelectsAllOnFocus = true,
            Components = [new MinutesHourField { MinutesHour = kind }],
        }.AsField();
        field.Edited.Add(() => Chosen.Raise());
        return field;
    }

    public Listeners Chosen { get; } = new();
    public TimeOnly Time
    {
        get => new(Read(hour, 23), Read(minute, 59));
        set =>
            (hour.Value, minute.Value) = (value.Hour.ToString("00", NumberText.Culture), value.Minute.ToString("00", NumberText.Culture));
    }

    static int Read(InputField field, int greatest) =>
        int.TryParse(field.Value, NumberText.Culture, out var number) ? Math.Clamp(number, 0, greatest) : 0;

    public string State => "";
}

/// <summary>A date with its time.</summary>
public sealed class DateTimeField : SceneObject
{
    readonly DateField date;
    readonly TimeField time;

    public DateTimeField(string name, DateTime moment)
        : base(name)
    {
        Size = (0, Sizes.Field);
        date = Add(new DateField("date", DateOnly.FromDateTime(moment)).Placed(Side.Fill(0, 0, 360)));
        time = Add(new TimeField("time", TimeOnly.FromDateTime(moment)).Placed(Side.End(0, 330, Sizes.Field)));
        date.Chosen.Add(() => Chosen.Raise());
        time.Chosen.Add(() => Chosen.Raise());
    }

    public Listeners Chosen { get; } = new();
    public DateTime Moment
    {
        get => date.Date.ToDateTime(time.Time);
        set => (date.Date, time.Time) = (DateOnly.FromDateTime(value), TimeOnly.FromDateTime(value));
    }

    /// <summary>When the user moves the start by some days, this date moves by as many.</summary>
    public DateTimeField After(DateTimeField start)
    {
        var from = start.date.Date;
        start.date.Chosen.Add(() =>
        {
            date.Date = date.Date.AddDays(start.date.Date.DayNumber - from.DayNumber);
            from = start.date.Date;
        });
        return this;
    }
}

/// <summary>A month to choose a day from. Weeks begin on Sunday.</summary>
static class Calendar
{
    const double Cell = 108,
        Between = 6;

    /// <summary>With the weekday, and short, for a field beside another.</summary>
    public static string Words(DateOnly date) => $"{Weekday(date)} {TimeText.Day(date)}";

    public static string Date(DateOnly date) => $"{NumberText.Of(date.Day)} {MonthName(date)}";

    /// <summary>With the weekday and without the year, for a day soon to come.</summary>
    public static string Day(DateOnly date) => $"{Weekday(date)} {NumberText.Of(date.Day)} {Name("CalendarMonths", date.Month - 1)}";

    static string Weekday(DateOnly date) => Name("CalendarDays", (int)date.DayOfWeek);

    static string MonthName(DateOnly date) => $"{Name("CalendarMonths", date.Month - 1)} {NumberText.Of(date.Year)}";

    static string Name(string term, int index) => Terms.Get(term).Split('|')[index];

    /// <summary>A press on the month's name shows all months, and the arrows turn whole years then.</summary>
    public static Picture Make(DateOnly chosen, Action<DateOnly> done)
    {
        var (month, showsYear) = (MonthOf(chosen), false);
        var title = Label("", 46, bold: true).Placed(Place.Fill(60, 0, 60));
        var arrow = Icon("more-below", Colours.Faint).Placed(Side.End(20, 40, 40));
        var grid = new Grid
        {
            FitHeight = true,
            Spacing = (Between, Between),
            From = Side.FirstCell,
        };
        var page = new SceneObject("Days") { Components = [grid] };
        Picture panel = null!;
        var monthAndYear = new Button("monthAndYear")
        {
            At = Place.Fill(116, 0, 116),
            Colour = Colours.Field,
            Radius = 28,
            OnPress = () => Show(month, !showsYear),
            Children = [title, arrow],
        };
        var before = IconButton("previous", () => Turn(-1)).Placed(Side.Start(0, Sizes.Touch, Sizes.Touch));
        var after = IconButton("next", () => Turn(1)).Placed(Side.End(0, Sizes.Touch, Sizes.Touch));
        (before.Name, after.Name) = ("monthBefore", "monthAfter");
        var head = new SceneObject { Size = (0, Sizes.Touch), Children = [monthAndYear, before, after] };
        panel = Card(head, page, QuietButton("Close", () => Close(panel)).AsCancel())
            .Placed(Place.Centre(0, 0, 7 * (Cell + Between) + 2 * Sizes.Margin, 0))
            .With(card => card.Attach(new Popup()));
        Show(month, false);
        return panel;

        void Turn(int pages) => Show(month.AddMonths(showsYear ? 12 * pages : pages), showsYear);
        void Show(DateOnly next, bool wholeYear)
        {
            (month, showsYear) = (next, wholeYear);
            title.Value = showsYear ? NumberText.Of(month.Year) : MonthName(month);
            arrow.Source = showsYear ? "icons/less" : "icons/more-below";
            page.DestroyChildren();
            if (showsYear)
                ShowMonths();
            else
                ShowDays();
        }
        void ShowMonths()
        {
            // the months take as much height as the days
            (grid.Columns, grid.Cell) = (3, ((7 * Cell + 4 * Between) / 3, (7 * Sizes.Touch + 3 * Between) / 4));
            foreach (var one in Enumerable.Range(1, 12).Select(number => new DateOnly(month.Year, number, 1)))
                page.Add(
                    Pick(Name("CalendarMonths", one.Month - 1), one == MonthOf(chosen), one == MonthOf(ServerClock.Today), () =>
                        Show(one, false)
                    )
                );
        }
        void ShowDays()
        {
            (grid.Columns, grid.Cell) = (7, (Cell, Sizes.Touch));
            for (int i = 0; i < 7; i++)
                page.Add(Label(Name("CalendarHeadings", i), Sizes.SmallText, Colours.Faint));
            for (int i = 0; i < (int)month.DayOfWeek; i++)
                page.Add(new SceneObject());
            foreach (var day in Enumerable.Range(0, DateTime.DaysInMonth(month.Year, month.Month)).Select(month.AddDays))
                page.Add(Pick(NumberText.Of(day.Day), day == chosen, day == ServerClock.Today, () => End(day)));
            // months of four, five and six weeks are as high, so that the buttons stay under the finger
            while (page.Children.Count < 7 * 7)
                page.Add(new SceneObject());
        }
        void End(DateOnly day)
        {
            Close(panel);
            done(day);
        }
    }

    static DateOnly MonthOf(DateOnly day) => new(day.Year, day.Month, 1);

    static Button Pick(string words, bool isChosen, bool isNow, Action press) =>
        new(words)
        {
            Colour =
                isChosen ? Colours.Blue
                : isNow ? Colours.PaleBlue
                : "",
            Radius = Sizes.Touch / 2,
            OnPress = press,
            Children = [Label(words, 40, isChosen ? "#FFFFFF" : Colours.Text, bold: isChosen || isNow)],
        };
}
