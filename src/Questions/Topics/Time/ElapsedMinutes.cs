/*
 * Turns a drawn hour, an earlier minute and a later one into a multiple-choice question. Each
 * concrete class draws the values and passes a text key to AskMinutes, which derives the choices
 * from the difference. Variant selects the text or the period of day.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Asks how many minutes pass between two times in the same hour. The random values x are the hour and the two minutes.</summary>
public abstract class ElapsedMinutes() : ClockQuestion(variants: 2)
{
    /// <summary>
    /// The base stores two numbers, which would lose the later minute.
    /// </summary>
    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected void AskMinutes(string key, string period = "")
    {
        SetQuestionText(key, FormatTime(x[1]) + period, FormatTime(x[2]) + period);
        var elapsedMinutes = (int)(x[2] - x[1]);
        // Draws must stay more than 5 minutes apart, or the second choice drops to zero or below.
        SetAnswers(
            TimeWords.FormatMinutes(elapsedMinutes),
            TimeWords.FormatMinutes(elapsedMinutes - 5),
            TimeWords.FormatMinutes(elapsedMinutes + 1),
            TimeWords.FormatMinutes(elapsedMinutes + 5)
        );
    }

    /// <summary>
    /// Closes up the digits, so "03 : 05" becomes "03:05".
    /// </summary>
    string FormatTime(double minute) => TimeInDigits(Hour, minute).Replace(" ", "");

    protected string PeriodOfDay => " " + Translate(Variant == 1 ? "TimeMorning" : "TimeEvening");
}

public sealed class TimeAndDecades2901 : ElapsedMinutes
{
    protected override void DrawValues() => x = [DrawInteger(1, 12), DrawMultiple(5, 5, 30), DrawMultiple(5, 40, 55)];

    protected override void Show() => AskMinutes($"q2713_{Variant}");
}

public sealed class TimeAndDecades3401 : ElapsedMinutes
{
    /// <summary>
    /// The closest draw, 34 and 40, gives 6 minutes, with wrong choices 1, 7 and 11.
    /// </summary>
    protected override void DrawValues() => x = [DrawInteger(6, 12), DrawInteger(1, 34), DrawInteger(40, 58)];

    protected override void Show() => AskMinutes("q2493", PeriodOfDay);
}

public sealed class TimeAndDecades3402 : ElapsedMinutes
{
    protected override void DrawValues() => x = [DrawInteger(1, 12), DrawInteger(1, 34), DrawInteger(40, 58)];

    protected override void Show()
    {
        AskMinutes("q2495", PeriodOfDay);
        // The clock shows the start time; the end time appears just in the text.
        ShowPicture(new ClockFigure(Hour, x[1]));
    }
}
