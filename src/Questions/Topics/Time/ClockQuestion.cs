namespace Vantoq.Questions.Topics;

/// <summary>A question about one time, on a clock or in words. x holds the hour and the minute.</summary>
public abstract class ClockQuestion(int variants = 1) : TopicQuestion(variants)
{
    protected double Hour => x[0];
    protected double Minute => x[1];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected void AskClock(string key, params Phrase[] values)
    {
        Ask(key, values);
        Picture(new ClockFigure(Hour, Minute));
    }

    protected void TypeTime(int widget, double hour, double minute) => Boxes(widget, TwoDigits(hour), TwoDigits(minute));

    /// <summary>Takes 14 o'clock for 2 o'clock, because neither hands nor words tell them apart.</summary>
    public override string Meant(string typed, int box) =>
        box == 0 && AnswerText.Number(typed) is >= 0 and <= 24 and var hour ? NumberText.Of(OnClock(hour)) : typed;

    /// <summary>After 12 o'clock comes 1, after 59 minutes 0.</summary>
    protected static string Digits(double hour, double minute) => $"{TwoDigits(OnClock(hour))} : {TwoDigits(minute % 60)}";

    static double OnClock(double hour) => (hour + 11) % 12 + 1;

    static string TwoDigits(double number) => NumberText.Of(number, "00");
}
