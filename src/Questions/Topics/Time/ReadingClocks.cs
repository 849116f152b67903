namespace Vantoq.Questions.Topics;

/// <summary>
/// Shows a clock with a time in steps of five minutes, and asks for the time. One wrong answer mixes up the two hands, unless both point at the same
/// number.
/// </summary>
public sealed class TimeAndDecades125 : ClockQuestion
{
    protected override void DrawValues() => x = [DrawInteger(1, 12), DrawMultiple(5, 5, 55)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ComputedValue(-6 * x[1] - 57).ScreenLetter();

    protected override void Show()
    {
        AskClock("q800");
        SetAnswers(
            TimeInDigits(Hour, Minute),
            TimeInDigits(Hour, Minute + 5),
            TimeInDigits(Hour, Minute / 5),
            TimeInDigits(Minute == 5 * Hour ? Hour + 1 : Minute / 5, 5 * Hour)
        );
    }
}

/// <summary>Shows a clock with a time in steps of a quarter of an hour, and asks for the time.</summary>
public sealed class TimeAndDecades134 : ClockQuestion
{
    protected override void DrawValues() => x = [DrawInteger(2, 11), PickOne(0, 15, 30, 45)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ComputedValue(-6 * x[1] - 57).ScreenLetter();

    protected override void Show()
    {
        AskClock("q802");
        var quarterLater = Minute == 45 ? TimeInDigits(Hour + 1, 0) : TimeInDigits(Hour, Minute + 15);
        SetAnswers(
            TimeInDigits(Hour, Minute),
            quarterLater,
            TimeInDigits(Hour + 1, Minute),
            TimeInDigits(Minute / 5 == Hour ? Hour - 1 : Minute / 5, 5 * Hour)
        );
    }
}

/// <summary>Shows a clock, and asks for the time to the minute.</summary>
public sealed class TimeAndDecades3101 : ClockQuestion
{
    protected override void DrawValues() => x = [DrawInteger(1, 12), DrawInteger(1, 59)];

    protected override void Show()
    {
        AskClock("q2301");
        SetAnswers(
            TimeInDigits(Hour, Minute),
            TimeInDigits(Hour, Minute - 1),
            TimeInDigits(Hour, Minute + 1),
            TimeInDigits(Hour + 1, Minute)
        );
    }
}

/// <summary>Shows a clock, and the pupil types the time. Stored results also have the angle of the minute hand, minus "angleOffset".</summary>
public abstract class TypedClock(string key, int angleOffset, params int[] minutes) : ClockQuestion
{
    protected override void DrawValues() => x = [DrawInteger(1, 12), PickOne(minutes)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ComputedValue(-6 * x[1] - angleOffset).ScreenLetter();

    protected override void Show()
    {
        AskClock(key);
        SetTypedTime(6, Hour, Minute);
    }

    protected static int[] MinutesFrom10To58 => [.. Enumerable.Range(10, 49)];
}

public sealed class TimeAndDecades126() : TypedClock("q801", 57, 20, 25, 35, 40, 50, 55);

public sealed class TimeAndDecades135() : TypedClock("q803", 57, 0, 15, 30, 45);

public sealed class TimeAndDecades3102() : TypedClock("q2360", 0, MinutesFrom10To58);

public sealed class TimeAndDecades(string qusid, double Xaxis) : TypedClock(qusid, 0, MinutesFrom10To58);

/// <summary>Shows a clock at a full hour or at half past. The pupil types the time into the boxes of a digital clock.</summary>
public sealed class WriteTimeUsingDigitalClock(string qusText, int qusImgNumber, int ansPrefabNumber, bool set30Min) : ClockQuestion
{
    protected override void DrawValues() => x = [DrawInteger(1, 9), set30Min ? 30 : 0];

    protected override void Show()
    {
        AskClock(qusText);
        SetTypedTime(ansPrefabNumber, Hour, Minute);
    }
}

/// <summary>Shows a clock, and asks how many minutes are left until the next full hour.</summary>
public sealed class TimeAndDecades3201 : ClockQuestion
{
    protected override void DrawValues() => x = [DrawInteger(1, 10), DrawMultiple(5, 35, 50)];

    protected override void Show()
    {
        AskClock("q2368", Hour + 1);
        SetAnswers(60 - Minute, 65 - Minute, 55 - Minute, 50 - Minute);
    }
}

/// <summary>
/// Shows a clock without a minute hand, and asks for the time. The hour hand is a little past an hour, halfway to the next, or just before it.
/// </summary>
public sealed class ClockHandsFall(string qusid, double Xaxis) : ClockQuestion
{
    protected override void DrawValues() =>
        x = [
            DrawInteger(1, 12),
            DrawInteger(1, 3) switch
            {
                1 => DrawInteger(1, 7),
                2 => DrawInteger(25, 35),
                _ => DrawInteger(55, 58),
            },
        ];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ComputedValue(-6 * x[1]).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText(qusid);
        ShowPicture(new ClockFigure(Hour, Minute) { HasMinuteHand = false });
        var (firstWrongMinute, secondWrongMinute) = Minute switch
        {
            < 25 => (Minute + 30, 60 - Minute),
            < 55 => (5, 55),
            _ => (30, 40),
        };
        SetAnswers(
            TimeInDigits(Hour, Minute),
            TimeInDigits(Hour, firstWrongMinute),
            TimeInDigits(Hour, secondWrongMinute),
            TimeInDigits(Hour + 1, Minute)
        );
    }
}

/// <summary>
/// Shows a clock that should be at a full hour, but whose hands are mixed up, and asks how to correct it. The first one of the options is the right
/// answer.
/// </summary>
public sealed class WrongClockArrowsQuestion(string qusText, int qusImgNumber, List<string> options) : ClockQuestion
{
    protected override void DrawValues() => x = [DrawInteger(1, 9), 0];

    protected override void Show()
    {
        SetQuestionText(qusText, TimeWords.HourName((int)Hour));
        ShowPicture(new ClockFigure(12 - Hour / 12, 5 * Hour)); // the hour hand moves on with the minutes; a little less than 12 makes it point exactly at 12
        SetAnswers(options[0].TrimStart('#'), [.. options.Skip(1).Select(option => (FormattedText)option.TrimStart('#'))]);
    }
}

/// <summary>Asks how often a day a clock shows a certain hour.</summary>
public sealed class TimeAndDecades3302 : ClockQuestion
{
    protected override void DrawValues() => x = [DrawInteger(2, 9), 0];

    protected override void Show()
    {
        AskClock("q2409", TimeWords.HourName((int)Hour));
        SetAnswers(2, 1);
    }
}

/// <summary>Asks whether a clock shows a time in the morning or in the evening. The text says what somebody is doing at that time.</summary>
public sealed class TimeAndDecades3301() : ClockQuestion(variants: 2)
{
    string activity = "";

    protected override void DrawValues() =>
        (x, activity) = ([DrawInteger(7, 8), PickOne(15, 30, 45)], $"q2374_{2 * Variant - DrawInteger(0, 1)}");

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).Text(ref activity).ScreenLetter();

    protected override void Show()
    {
        AskClock("q2374", Terms.TryGet(activity) ?? activity); // older results have the text itself instead of its key
        SetYesNoAnswers(Variant == 1, "q2374_am", "q2374_pm");
    }
}
