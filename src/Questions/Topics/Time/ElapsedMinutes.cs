namespace Vantoq.Questions.Topics;

/// <summary>How many minutes pass between two times of the same hour? x holds the hour and both minutes.</summary>
public abstract class ElapsedMinutes() : ClockQuestion(variants: 2)
{
    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected void AskMinutes(string key, string half = "")
    {
        Ask(key, Time(x[1]) + half, Time(x[2]) + half);
        var passed = (int)(x[2] - x[1]);
        Answer(TimeWords.Minutes(passed), TimeWords.Minutes(passed - 5), TimeWords.Minutes(passed + 1), TimeWords.Minutes(passed + 5));
    }

    string Time(double minute) => Digits(Hour, minute).Replace(" ", "");

    protected string Half => " " + Word(Variant == 1 ? "TimeMorning" : "TimeEvening");
}

public sealed class TimeAndDecades2901 : ElapsedMinutes
{
    protected override void Draw() => x = [Between(1, 12), Multiple(5, 5, 30), Multiple(5, 40, 55)];

    protected override void Show() => AskMinutes($"q2713_{Variant}");
}

public sealed class TimeAndDecades3401 : ElapsedMinutes
{
    protected override void Draw() => x = [Between(6, 12), Between(1, 34), Between(40, 58)];

    protected override void Show() => AskMinutes("q2493", Half);
}

public sealed class TimeAndDecades3402 : ElapsedMinutes
{
    protected override void Draw() => x = [Between(1, 12), Between(1, 34), Between(40, 58)];

    protected override void Show()
    {
        AskMinutes("q2495", Half);
        Picture(new ClockFigure(Hour, x[1]));
    }
}
