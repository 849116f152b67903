namespace Vantoq.Questions.Topics;

/// <summary>The base of questions about a time on a clock or in words. The random values x begin with the hour and the minute.</summary>
public abstract class ClockQuestion(int variants = 1) : TopicQuestion(variants)
{
    protected double Hour => x[0];
    protected double Minute => x[1];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected void AskClock(string key, params FormattedText[] values)
    {
        SetQuestionText(key, values);
        ShowPicture(new ClockFigure(Hour, Minute));
    }

    protected void SetTypedTime(int widget, double hour, double minute) =>
        SetBoxAnswers(widget, FormatTwoDigits(hour), FormatTwoDigits(minute));

    /// <summary>Changes a typed hour such as 14 to 2. Neither a clock with hands nor a time in words shows whether 2 or 14 is meant.</summary>
    public override string NormaliseTypedAnswer(string typedText, int boxIndex) =>
        boxIndex == 0 && AnswerText.ParseNumber(typedText) is >= 0 and <= 24 and var hour
            ? NumberText.Format(ToTwelveHours(hour))
            : typedText;

    /// <summary>The time in digits, such as "03 : 05". An hour of 13 becomes 1, and a minute of 60 becomes 0.</summary>
    protected static string TimeInDigits(double hour, double minute) =>
        $"{FormatTwoDigits(ToTwelveHours(hour))} : {FormatTwoDigits(minute % 60)}";

    static double ToTwelveHours(double hour) => (hour + 11) % 12 + 1;

    static string FormatTwoDigits(double number) => NumberText.Format(number, "00");
}
