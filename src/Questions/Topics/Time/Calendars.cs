namespace Vantoq.Questions.Topics;

/// <summary>The calendar of a month. The first number is the month, from 0.</summary>
public abstract class CalendarQuestion(int variants = 1) : TopicQuestion(variants)
{
    protected int Month => (int)x[0];
    protected int Days => CalendarFigure.DaysIn(Month);

    protected static string MonthName(double month) => CalendarFigure.NameOf(((int)month + 12) % 12);

    protected string Date(double day) => Terms.Filled("dateInMonth", MonthName(Month), NumberText.Of(day));

    protected void ShowMonth(params int[] ringed) => Picture(new CalendarFigure(Month, ringed));

    protected void AnswerMonths(params int[] months) =>
        Answer(MonthName(months[0]), [.. months.Skip(1).Select(month => (Phrase)MonthName(month))]);

    /// <summary>The right number of days: typed as a number, or chosen among others in words.</summary>
    protected void AnswerDays(int days, params int[] others)
    {
        if (IsTyped)
            Answer(days);
        else
            Answer(TimeWords.Days(days), [.. others.Select(wrong => (Phrase)TimeWords.Days(wrong))]);
    }

    protected void AnswerNearDays(int days) => AnswerDays(days, days - 1, days + 1, days + 2);
}

/// <summary>Which month is shown?</summary>
public sealed class TimeAndDecades3403 : CalendarQuestion
{
    protected override void Draw() => x = [Between(0, 11)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected override void Show()
    {
        Ask("q2777");
        ShowMonth();
        AnswerMonths(Month, Month + 1, Month - 1, Month + 2);
    }
}

/// <summary>How many days has the month?</summary>
public sealed class TimeAndDecades3404 : CalendarQuestion
{
    protected override void Draw() => x = [Between(0, 11)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Also(IsTyped ? 1 : 0).Letter();

    protected override void Show()
    {
        Ask("q2778");
        ShowMonth();
        AnswerDays(Days, [.. Enumerable.Range(28, 4).Where(days => days != Days)]);
    }
}

/// <summary>Which month comes after the one shown, or before it?</summary>
public sealed class TimeAndDecades3405() : CalendarQuestion(variants: 2)
{
    protected override void Draw() => x = [Between(0, 11)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Also(Variant - 1).Also($"q2779_{Variant}").Letter();

    protected override void Show()
    {
        Ask($"q2779_{Variant}");
        ShowMonth();
        if (Variant == 1)
            AnswerMonths(Month + 1, Month + 2, Month - 1, Month + 3);
        else
            AnswerMonths(Month - 1, Month < 2 ? 10 : Month - 2, Month < 3 ? 9 : Month - 3, Month + 1); // wrong ones of the year before: always November and October
    }
}

/// <summary>How long is it between two dates of a month? x holds the month, 0 for days or 1 for weeks and days, and both dates.</summary>
public abstract class CalendarSpan(int variants) : CalendarQuestion(variants)
{
    protected int First => (int)x[2];
    protected int Last => (int)x[3];
    bool InWeeks => x[1] == 1 && Last - First >= 7 && !IsTyped;

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Letter();

    /// <summary>Draws the numbers. The first date lies at least "beforeEnd" days before the end of its month.</summary>
    protected List<double> Span(int beforeEnd) =>
        Until<List<double>>(
            () =>
            {
                var month = Between(0, 11);
                var first = Between(1, CalendarFigure.DaysIn(month) - beforeEnd);
                return [month, Variant - 1, first, Between(first + 1, CalendarFigure.DaysIn(month))];
            },
            HasWrongAnswers
        );

    /// <summary>Wrong answers lie near the right one. None of them may have 0 days or 0 weeks.</summary>
    static bool HasWrongAnswers(List<double> n) => n[3] - n[2] is var days && days > 1 && (n[1] == 0 || (days != 7 && days % 7 != 1));

    protected void AskSpan(string key)
    {
        Ask(InWeeks ? $"{key}_weeks" : key, Date(First), Date(Last));
        var (weeks, days) = Math.DivRem(Last - First, 7);
        if (!InWeeks)
            AnswerNearDays(Last - First);
        else if (days == 0)
            Answer(TimeWords.Weeks(weeks), TimeWords.Weeks(weeks - 1), TimeWords.Weeks(weeks + 1), TimeWords.Weeks(weeks + 2));
        else
            Answer(Both(weeks, days), Both(weeks, days + 1), Both(weeks + 1, days), Both(weeks + 1, days - 1));
    }

    static string Both(int weeks, int days) => Terms.Filled("HoursAndMinutes", TimeWords.Weeks(weeks), TimeWords.Days(days));
}

public sealed class TimeAndDecades3406() : CalendarSpan(variants: 2)
{
    protected override void Draw() => x = Span(beforeEnd: 2);

    protected override void Show()
    {
        AskSpan("q2780");
        ShowMonth();
    }
}

/// <summary>How long is it from one date to another? Both have rings, or the bank gives them.</summary>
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
    protected override void Draw() => x = startDay > 0 ? [month - 1, Variant - 1, startDay, endDay] : Span(beforeEnd: 3);

    protected override void Show()
    {
        AskSpan(string.IsNullOrEmpty(qsTerm) ? "q2782" : qsTerm);
        if (showImg)
            ShowMonth(First, Last);
    }
}

/// <summary>How many days are left of the month? x holds the month and the date.</summary>
public sealed class TimeAndDecades3408 : CalendarQuestion
{
    protected override void Draw()
    {
        var month = Between(0, 11);
        x = [month, Between(1, CalendarFigure.DaysIn(month) - 2)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask("q2785", Date(x[1]));
        ShowMonth();
        AnswerNearDays(Days - (int)x[1]);
    }
}

/// <summary>Which date comes some days or weeks after another? x holds the month, both dates, and the days between them.</summary>
public sealed class TimeAndDecades3409() : CalendarQuestion(variants: 2)
{
    protected override void Draw()
    {
        var month = Between(0, 11);
        var first = Between(1, CalendarFigure.DaysIn(month) - 11);
        var last = Between(first + 1, CalendarFigure.DaysIn(month) - 2);
        x = [month, first, last, last - first];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Letter();

    protected override void Show()
    {
        var passed = (int)x[3];
        Ask("q2798", passed % 7 == 0 ? TimeWords.Weeks(passed / 7) : TimeWords.Days(passed), Date(x[1]));
        ShowMonth();
        Label(MonthName(Month));
        if (IsTyped)
            Boxes(439, x[2]);
        else
            Answer(Date(x[2]), Date(x[2] - 1), Date(x[2] + 1), Date(x[2] + 2));
    }
}

/// <summary>The month after another, or before it, without a calendar.</summary>
public sealed class TimeAndDecades114() : CalendarQuestion(variants: 2)
{
    protected override void Draw() => x = [Between(2, 9)];

    protected override void Store(StoredValues stored) =>
        stored.Also($"q136_{Variant}").Also(Variant - 1).Also(MonthName(x.FirstOrDefault())).Numbers(x, 1).Letter();

    protected override void Show()
    {
        Ask($"q136_{Variant}", MonthName(Month));
        if (Variant == 1)
            AnswerMonths(Month + 1, Month - 1, Month + 2, Month - 2);
        else
            AnswerMonths(Month - 1, Month + 1, Month + 2, Month - 2);
    }
}

/// <summary>Seven questions about the calendar of July. x holds the month, then the weekday or the date asked about.</summary>
public sealed class TimeAndDecades115() : CalendarQuestion(variants: 7)
{
    const int July = 6;
    static readonly string[] weekdays = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"];

    protected override void Draw() =>
        x = [
            July,
            Variant switch
            {
                5 => Between(0, 5),
                6 => Between(2, 5),
                _ => -1,
            },
        ];

    protected override void Store(StoredValues stored)
    {
        double asked = x.LastOrDefault(),
            month = July;
        stored.Also($"q143_{Variant}").Also(Variant - 1).Also("").Number(ref asked).Number(ref month).Letter();
        x = [month, asked];
    }

    protected override void Show()
    {
        var asked = (int)x[1];
        Ask($"q143_{Variant}", Variant == 5 ? Day(asked) : Date(asked + 14)); // the second of July is a Wednesday, and so is the sixteenth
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
                Answer(31, 30, 29, 28);
                break;
            case 5:
                if (asked is 1 or 2 or 3)
                    Answer(5, 4, 3, 6);
                else
                    Answer(4, 5, 3, 6);
                break;
            case 6:
                Answer(Day(asked), Day(asked - 1), Day(asked - 2), Day(asked + 1));
                break;
            default:
                Answer(Day(6), Day(5), Day(0), Day(4));
                break;
        }
    }

    static string Day(int weekday) => Word(weekdays[weekday]);
}
