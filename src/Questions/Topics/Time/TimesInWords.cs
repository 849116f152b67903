namespace Vantoq.Questions.Topics;

/// <summary>Times as people tell them: "a quarter past three", and from half past on "20 minutes to four".</summary>
public abstract class TimeInWords : ClockQuestion
{
    protected static string Past(double hour, double minute) =>
        Terms.Filled("timePast", TimeWords.Hour((int)hour), TimeWords.Told((int)minute, after: true));

    protected static string To(double hour, double minute) =>
        Terms.Filled("timeTo", TimeWords.Hour((int)hour), TimeWords.Told((int)minute, after: false));

    /// <summary>The time in words. Hour is the one that they name: after half past, the clock still shows the hour before.</summary>
    protected string Told => Minute > 30 ? To(Hour, 60 - Minute) : Past(Hour, Minute);
    protected double ShownHour => Minute > 30 ? Hour - 1 : Hour;
}

/// <summary>A time is told in words. Which one is it in digits?</summary>
public sealed class TimeAndDecades3202 : TimeInWords
{
    protected override void Draw() => x = [Between(2, 9), Multiple(5, 5, 50)];

    protected override void Show()
    {
        Ask("q2403", Told);
        Answer(
            Digits(ShownHour, Minute),
            Digits(ShownHour == Hour ? Hour - 1 : Hour, Minute),
            Digits(Hour, Minute - 5),
            Digits(Hour - 1, Minute - 5)
        );
    }
}

/// <summary>What time does the clock show, in words?</summary>
public sealed class TimeAndDecades3204 : TimeInWords
{
    protected override void Draw() => x = [Between(1, 8), Multiple(5, 40, 55)];

    protected override void Show()
    {
        AskClock("q2401");
        Answer(To(Hour + 1, 60 - Minute), To(Hour, 60 - Minute), Past(Hour, 60 - Minute), Past(Hour + 1, 60 - Minute));
    }
}

/// <summary>A time is told in words, and typed in digits.</summary>
public abstract class TypedTimeInWords(string key, int widget, int lastHour, Func<int> minute) : TimeInWords
{
    protected override void Draw() => x = [Between(2, lastHour), minute()];

    protected override void Show()
    {
        Ask(key, Told);
        TypeTime(widget, ShownHour, Minute);
    }
}

public sealed class TimeAndDecades3203() : TypedTimeInWords("q2402", 747, 9, () => Multiple(5, 40, 55));

public sealed class TimeAndDecades3205() : TypedTimeInWords("q2408", 747, 10, () => Between(4, 55));

public sealed class ConverHoursNum(string qusid, double Xaxis) : TypedTimeInWords("q2408", 737, 10, () => Between(4, 55));
