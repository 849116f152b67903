namespace Vantoq.Questions.Topics;

/// <summary>The base of questions with times in words, such as "a quarter past three" or "20 minutes to four".</summary>
public abstract class TimeInWords : ClockQuestion
{
    protected static string MinutesPast(double hour, double minute) =>
        Terms.Format("timePast", TimeWords.HourName((int)hour), TimeWords.FormatMinutesToOrPast((int)minute, isAfterHour: true));

    protected static string MinutesTo(double hour, double minute) =>
        Terms.Format("timeTo", TimeWords.HourName((int)hour), TimeWords.FormatMinutesToOrPast((int)minute, isAfterHour: false));

    /// <summary>
    /// The question's time in words. After half past, Hour is the next full hour: at "20 minutes to four" it is 4, although the clock's hour is still
    /// 3.
    /// </summary>
    protected string QuestionTime => Minute > 30 ? MinutesTo(Hour, 60 - Minute) : MinutesPast(Hour, Minute);
    protected double ShownHour => Minute > 30 ? Hour - 1 : Hour;
}

/// <summary>Tells a time in words, and asks for it in digits.</summary>
public sealed class TimeAndDecades3202 : TimeInWords
{
    protected override void DrawValues() => x = [DrawInteger(2, 9), DrawMultiple(5, 5, 50)];

    protected override void Show()
    {
        SetQuestionText("q2403", QuestionTime);
        SetAnswers(
            TimeInDigits(ShownHour, Minute),
            TimeInDigits(ShownHour == Hour ? Hour - 1 : Hour, Minute),
            TimeInDigits(Hour, Minute - 5),
            TimeInDigits(Hour - 1, Minute - 5)
        );
    }
}

/// <summary>Shows a clock, and asks for its time in words.</summary>
public sealed class TimeAndDecades3204 : TimeInWords
{
    protected override void DrawValues() => x = [DrawInteger(1, 8), DrawMultiple(5, 40, 55)];

    protected override void Show()
    {
        AskClock("q2401");
        SetAnswers(
            MinutesTo(Hour + 1, 60 - Minute),
            MinutesTo(Hour, 60 - Minute),
            MinutesPast(Hour, 60 - Minute),
            MinutesPast(Hour + 1, 60 - Minute)
        );
    }
}

/// <summary>Tells a time in words. The pupil types it in digits.</summary>
public abstract class TypedTimeInWords(string key, int widget, int lastHour, Func<int> drawMinute) : TimeInWords
{
    protected override void DrawValues() => x = [DrawInteger(2, lastHour), drawMinute()];

    protected override void Show()
    {
        SetQuestionText(key, QuestionTime);
        SetTypedTime(widget, ShownHour, Minute);
    }
}

public sealed class TimeAndDecades3203() : TypedTimeInWords("q2402", 747, 9, () => DrawMultiple(5, 40, 55));

public sealed class TimeAndDecades3205() : TypedTimeInWords("q2408", 747, 10, () => DrawInteger(4, 55));

public sealed class ConverHoursNum(string qusid, double Xaxis) : TypedTimeInWords("q2408", 737, 10, () => DrawInteger(4, 55));
