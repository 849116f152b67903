namespace Vantoq.Questions.Topics;

/// <summary>What time is it, to five minutes? One wrong answer mixes up the hands.</summary>
public sealed class TimeAndDecades125 : ClockQuestion
{
    protected override void Draw() => x = [Between(1, 12), Multiple(5, 5, 55)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(-6 * x[1] - 57).Letter();

    protected override void Show()
    {
        AskClock("q800");
        Answer(
            Digits(Hour, Minute),
            Digits(Hour, Minute + 5),
            Digits(Hour, Minute / 5),
            Digits(Minute == 5 * Hour ? Hour + 1 : Minute / 5, 5 * Hour)
        );
    }
}

/// <summary>What time is it, to the quarter hour?</summary>
public sealed class TimeAndDecades134 : ClockQuestion
{
    protected override void Draw() => x = [Between(2, 11), One(0, 15, 30, 45)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(-6 * x[1] - 57).Letter();

    protected override void Show()
    {
        AskClock("q802");
        var quarterLater = Minute == 45 ? Digits(Hour + 1, 0) : Digits(Hour, Minute + 15);
        Answer(Digits(Hour, Minute), quarterLater, Digits(Hour + 1, Minute), Digits(Minute / 5 == Hour ? Hour - 1 : Minute / 5, 5 * Hour));
    }
}

/// <summary>What time is it, to the minute?</summary>
public sealed class TimeAndDecades3101 : ClockQuestion
{
    protected override void Draw() => x = [Between(1, 12), Between(1, 59)];

    protected override void Show()
    {
        AskClock("q2301");
        Answer(Digits(Hour, Minute), Digits(Hour, Minute - 1), Digits(Hour, Minute + 1), Digits(Hour + 1, Minute));
    }
}

/// <summary>The time on the clock is typed. The angle of the minute hand is stored with it, counted from "rest".</summary>
public abstract class TypedClock(string key, int rest, params int[] minutes) : ClockQuestion
{
    protected override void Draw() => x = [Between(1, 12), One(minutes)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(-6 * x[1] - rest).Letter();

    protected override void Show()
    {
        AskClock(key);
        TypeTime(6, Hour, Minute);
    }

    protected static int[] ToTheMinute => [.. Enumerable.Range(10, 49)];
}

public sealed class TimeAndDecades126() : TypedClock("q801", 57, 20, 25, 35, 40, 50, 55);

public sealed class TimeAndDecades135() : TypedClock("q803", 57, 0, 15, 30, 45);

public sealed class TimeAndDecades3102() : TypedClock("q2360", 0, ToTheMinute);

public sealed class TimeAndDecades(string qusid, double Xaxis) : TypedClock(qusid, 0, ToTheMinute);

/// <summary>A full hour or half past, in the boxes of a digital clock.</summary>
public sealed class WriteTimeUsingDigitalClock(string qusText, int qusImgNumber, int ansPrefabNumber, bool set30Min) : ClockQuestion
{
    protected override void Draw() => x = [Between(1, 9), set30Min ? 30 : 0];

    protected override void Show()
    {
        AskClock(qusText);
        TypeTime(ansPrefabNumber, Hour, Minute);
    }
}

/// <summary>How many minutes are left to the full hour?</summary>
public sealed class TimeAndDecades3201 : ClockQuestion
{
    protected override void Draw() => x = [Between(1, 10), Multiple(5, 35, 50)];

    protected override void Show()
    {
        AskClock("q2368", Hour + 1);
        Answer(60 - Minute, 65 - Minute, 55 - Minute, 50 - Minute);
    }
}

/// <summary>The minute hand has fallen off, and the hour hand alone tells the time: soon after a full hour, about half past, or just before the next.</summary>
public sealed class ClockHandsFall(string qusid, double Xaxis) : ClockQuestion
{
    protected override void Draw() =>
        x = [
            Between(1, 12),
            Between(1, 3) switch
            {
                1 => Between(1, 7),
                2 => Between(25, 35),
                _ => Between(55, 58),
            },
        ];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(-6 * x[1]).Letter();

    protected override void Show()
    {
        Ask(qusid);
        Picture(new ClockFigure(Hour, Minute) { HasMinuteHand = false });
        var (one, other) = Minute switch
        {
            < 25 => (Minute + 30, 60 - Minute),
            < 55 => (5, 55),
            _ => (30, 40),
        };
        Answer(Digits(Hour, Minute), Digits(Hour, one), Digits(Hour, other), Digits(Hour + 1, Minute));
    }
}

/// <summary>A clock should show a full hour, but its hands are mixed up. What makes it right? The first option does.</summary>
public sealed class WrongClockArrowsQuestion(string qusText, int qusImgNumber, List<string> options) : ClockQuestion
{
    protected override void Draw() => x = [Between(1, 9), 0];

    protected override void Show()
    {
        Ask(qusText, TimeWords.Hour((int)Hour));
        Picture(new ClockFigure(12 - Hour / 12, 5 * Hour)); // the hour hand goes on with the minutes, and shall stand at 12
        Answer(options[0].TrimStart('#'), [.. options.Skip(1).Select(option => (Phrase)option.TrimStart('#'))]);
    }
}

/// <summary>How often a day does the clock show this hour?</summary>
public sealed class TimeAndDecades3302 : ClockQuestion
{
    protected override void Draw() => x = [Between(2, 9), 0];

    protected override void Show()
    {
        AskClock("q2409", TimeWords.Hour((int)Hour));
        Answer(2, 1);
    }
}

/// <summary>Morning or evening? What somebody does at that time tells it.</summary>
public sealed class TimeAndDecades3301() : ClockQuestion(variants: 2)
{
    string activity = "";

    protected override void Draw() => (x, activity) = ([Between(7, 8), One(15, 30, 45)], $"q2374_{2 * Variant - Between(0, 1)}");

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Text(ref activity).Letter();

    protected override void Show()
    {
        AskClock("q2374", Terms.TryGet(activity) ?? activity); // older rows hold the words themselves
        AnswerWhether(Variant == 1, "q2374_am", "q2374_pm");
    }
}
