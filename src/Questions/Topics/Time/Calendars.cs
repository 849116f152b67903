namespace Vantoq.Questions.Topics;

/// <summary>The base of questions about the calendar of a month. The first of the random values x is the month, counted from 0.</summary>
public abstract class CalendarQuestion(int variants = 1) : TopicQuestion(variants)
{
    protected int Month => (int)x[0];
    protected int Days => CalendarFigure.DayCountOf(Month);

    protected static string MonthName(double month) => CalendarFigure.MonthNameOf(((int)month + 12) % 12);

    protected string FormatDate(double day) => Terms.Format("dateInMonth", MonthName(Month), NumberText.Format(day));

    protected void ShowMonth(params int[] circledDays) => ShowPicture(new CalendarFigure(Month, circledDays));

    protected void AnswerMonths(params int[] months) =>
        SetAnswers(MonthName(months[0]), [.. months.Skip(1).Select(month => (FormattedText)MonthName(month))]);

    /// <summary>Sets a number of days as the right answer. The pupil types the number, or chooses it among other numbers of days.</summary>
    protected void AnswerDays(int days, params int[] others)
    {
        if (IsTyped)
            SetAnswers(days);
        else
            SetAnswers(TimeWords.FormatDays(days), [.. others.Select(wrong => (FormattedText)TimeWords.FormatDays(wrong))]);
    }

    protected void AnswerNearDays(int days) => AnswerDays(days, days - 1, days + 1, days + 2);
}

/// <summary>Shows the calendar of a month, and asks which month it is.</summary>
public sealed class TimeAndDecades3403 : CalendarQuestion
{
    protected override void DrawValues() => x = [DrawInteger(0, 11)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q2777");
        ShowMonth();
        AnswerMonths(Month, Month + 1, Month - 1, Month + 2);
    }
}

/// <summary>Shows the calendar of a month, and asks how many days the month has.</summary>
public sealed class TimeAndDecades3404 : CalendarQuestion
{
    protected override void DrawValues() => x = [DrawInteger(0, 11)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ComputedValue(IsTyped ? 1 : 0).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q2778");
        ShowMonth();
        AnswerDays(Days, [.. Enumerable.Range(28, 4).Where(days => days != Days)]);
    }
}

/// <summary>Shows the calendar of a month, and asks which month comes after it or before it.</summary>
public sealed class TimeAndDecades3405() : CalendarQuestion(variants: 2)
{
    protected override void DrawValues() => x = [DrawInteger(0, 11)];

    protected override void StoreValues(StoredValues stored) =>
        stored.Numbers(x, 1).ComputedValue(Variant - 1).ComputedValue($"q2779_{Variant}").ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q2779_{Variant}");
        ShowMonth();
        if (Variant == 1)
            AnswerMonths(Month + 1, Month + 2, Month - 1, Month + 3);
        else
            // A wrong answer that would be in the year before is always November or October.
            AnswerMonths(Month - 1, Month < 2 ? 10 : Month - 2, Month < 3 ? 9 : Month - 3, Month + 1);
    }
}

/// <summary>
/// Asks how long it is between two dates in a month. The random values x are the month, the unit of the answer (0 for days, 1 for weeks and days),
/// and the two dates.
/// </summary>
public abstract class CalendarSpan(int variants) : CalendarQuestion(variants)
{
    protected int FirstDay => (int)x[2];
    protected int LastDay => (int)x[3];
    bool InWeeks => x[1] == 1 && LastDay - FirstDay >= 7 && !IsTyped;

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).ScreenLetter();

    /// <summary>Draws the random values x. The first date is at least this number of days before the end of the month.</summary>
    protected List<double> DrawDates(int daysBeforeEnd) =>
        DrawUntil<List<double>>(
            () =>
            {
                var month = DrawInteger(0, 11);
                var firstDay = DrawInteger(1, CalendarFigure.DayCountOf(month) - daysBeforeEnd);
                return [month, Variant - 1, firstDay, DrawInteger(firstDay + 1, CalendarFigure.DayCountOf(month))];
            },
            HasWrongAnswers
        );

    /// <summary>
    /// Whether wrong answers can be made from these values. Wrong answers are near the right one, but none may have 0 days or 0 weeks.
    /// </summary>
    static bool HasWrongAnswers(List<double> values) =>
        values[3] - values[2] is var days && days > 1 && (values[1] == 0 || (days != 7 && days % 7 != 1));

    protected void AskSpan(string key)
    {
        SetQuestionText(InWeeks ? $"{key}_weeks" : key, FormatDate(FirstDay), FormatDate(LastDay));
        var (weeks, days) = Math.DivRem(LastDay - FirstDay, 7);
        if (!InWeeks)
            AnswerNearDays(LastDay - FirstDay);
        else if (days == 0)
            SetAnswers(
                TimeWords.FormatWeeks(weeks),
                TimeWords.FormatWeeks(weeks - 1),
                TimeWords.FormatWeeks(weeks + 1),
                TimeWords.FormatWeeks(weeks + 2)
            );
        else
            SetAnswers(
                WeeksAndDays(weeks, days),
                WeeksAndDays(weeks, days + 1),
                WeeksAndDays(weeks + 1, days),
                WeeksAndDays(weeks + 1, days - 1)
            );
    }

    static string WeeksAndDays(int weeks, int days) =>
        Terms.Format("HoursAndMinutes", TimeWords.FormatWeeks(weeks), TimeWords.FormatDays(days));
}

public sealed class TimeAndDecades3406() : CalendarSpan(variants: 2)
{
    protected override void DrawValues() => x = DrawDates(daysBeforeEnd: 2);

    protected override void Show()
    {
        AskSpan("q2780");
        ShowMonth();
    }
}

/// <summary>
/// Asks how long it is between two dates, which can be circled in a calendar. A question bank can give the dates; otherwise they are random.
/// </summary>
public sealed class TimeAndDecades3407(
    int startDay,
    int endDay,
    int month,
    string? qsTerm,
    bool showImg,
    int numofstates,
    int imgNum,
    double Xaxis
) : CalendarSpan(numofstates == -1 ? 2 : numofstates)
{
    protected override void DrawValues() => x = startDay > 0 ? [month - 1, Variant - 1, startDay, endDay] : DrawDates(daysBeforeEnd: 3);

    protected override void Show()
    {
        AskSpan(string.IsNullOrEmpty(qsTerm) ? "q2782" : qsTerm);
        if (showImg)
            ShowMonth(FirstDay, LastDay);
    }
}

/// <summary>Asks how many days of a month are left after a date. The random values x are the month and the date.</summary>
public sealed class TimeAndDecades3408 : CalendarQuestion
{
    protected override void DrawValues()
    {
        var month = DrawInteger(0, 11);
        x = [month, DrawInteger(1, CalendarFigure.DayCountOf(month) - 2)];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q2785", FormatDate(x[1]));
        ShowMonth();
        AnswerNearDays(Days - (int)x[1]);
    }
}

/// <summary>
/// Asks for the date some days or weeks after another date. The random values x are the month, both dates, and the days between them.
/// </summary>
public sealed class TimeAndDecades3409() : CalendarQuestion(variants: 2)
{
    protected override void DrawValues()
    {
        var month = DrawInteger(0, 11);
        var firstDay = DrawInteger(1, CalendarFigure.DayCountOf(month) - 11);
        var lastDay = DrawInteger(firstDay + 1, CalendarFigure.DayCountOf(month) - 2);
        x = [month, firstDay, lastDay, lastDay - firstDay];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).ScreenLetter();

    protected override void Show()
    {
        var elapsedDays = (int)x[3];
        SetQuestionText(
            "q2798",
            elapsedDays % 7 == 0 ? TimeWords.FormatWeeks(elapsedDays / 7) : TimeWords.FormatDays(elapsedDays),
            FormatDate(x[1])
        );
        ShowMonth();
        SetLabels(MonthName(Month));
        if (IsTyped)
            SetBoxAnswers(439, x[2]);
        else
            SetAnswers(FormatDate(x[2]), FormatDate(x[2] - 1), FormatDate(x[2] + 1), FormatDate(x[2] + 2));
    }
}

/// <summary>Asks which month comes after or before another one, without showing a calendar.</summary>
public sealed class TimeAndDecades114() : CalendarQuestion(variants: 2)
{
    protected override void DrawValues() => x = [DrawInteger(2, 9)];

    protected override void StoreValues(StoredValues stored) =>
        stored
            .ComputedValue($"q136_{Variant}")
            .ComputedValue(Variant - 1)
            .ComputedValue(MonthName(x.FirstOrDefault()))
            .Numbers(x, 1)
            .ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q136_{Variant}", MonthName(Month));
        if (Variant == 1)
            AnswerMonths(Month + 1, Month - 1, Month + 2, Month - 2);
        else
            AnswerMonths(Month - 1, Month + 1, Month + 2, Month - 2);
    }
}

/// <summary>
/// Asks one of seven questions about the calendar of July. The random values x are the month, and the weekday or date that the question is about.
/// </summary>
public sealed class TimeAndDecades115() : CalendarQuestion(variants: 7)
{
    const int July = 6;
    static readonly string[] weekdays = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"];

    protected override void DrawValues() =>
        x = [
            July,
            Variant switch
            {
                5 => DrawInteger(0, 5),
                6 => DrawInteger(2, 5),
                _ => -1,
            },
        ];

    protected override void StoreValues(StoredValues stored)
    {
        double askedDay = x.LastOrDefault(),
            month = July;
        stored
            .ComputedValue($"q143_{Variant}")
            .ComputedValue(Variant - 1)
            .ComputedValue("")
            .Number(ref askedDay)
            .Number(ref month)
            .ScreenLetter();
        x = [month, askedDay];
    }

    protected override void Show()
    {
        var askedDay = (int)x[1];
        // 14 July is a Monday, the weekday with index 0, so the index of a weekday plus 14 is its date.
        SetQuestionText($"q143_{Variant}", Variant == 5 ? WeekdayName(askedDay) : FormatDate(askedDay + 14));
        ShowMonth();
        switch (Variant)
        {
            case 1:
                AnswerMonths(July, July + 1, July - 1, July - 2);
                break;
            case 2:
                AnswerMonths(July + 1, July, July - 1, July - 2);
                break;
            case 3:
                AnswerMonths(July - 1, July, July + 1, July - 2);
                break;
            case 4:
                SetAnswers(31, 30, 29, 28);
                break;
            case 5:
                if (askedDay is 1 or 2 or 3)
                    SetAnswers(5, 4, 3, 6);
                else
                    SetAnswers(4, 5, 3, 6);
                break;
            case 6:
                SetAnswers(WeekdayName(askedDay), WeekdayName(askedDay - 1), WeekdayName(askedDay - 2), WeekdayName(askedDay + 1));
                break;
            default:
                SetAnswers(WeekdayName(6), WeekdayName(5), WeekdayName(0), WeekdayName(4));
                break;
        }
    }

    static string WeekdayName(int weekday) => Translate(weekdays[weekday]);
}
