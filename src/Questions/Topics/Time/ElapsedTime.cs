namespace Vantoq.Questions.Topics;

/// <summary>Times of day and what lies between them, in minutes since midnight.</summary>
public abstract class ElapsedTime(int variants = 1) : TopicQuestion(variants)
{
    protected const int Noon = 12 * 60;

    protected static double At(double hour, double minute) => 60 * hour + minute;

    protected static string Time(double minutes) => Written(minutes, "00");

    protected static string ShortTime(double minutes) => Written(minutes, "0");

    /// <summary>A duration: 4 h 15 min is "04:15".</summary>
    protected static string Span(double minutes, string hours = "00") =>
        $"{NumberText.Of(Math.Floor(minutes / 60), hours)}:{NumberText.Of(minutes % 60, "00")}";

    static string Written(double minutes, string hours)
    {
        var ofDay = (minutes + 2 * Noon) % (2 * Noon);
        return $"{Span((ofDay + Noon - 60) % Noon + 60, hours)} {Terms.Get(ofDay < Noon ? "TimeMorning" : "TimeEvening")}";
    }

    /// <summary>Offers the right answer, and wrong ones that are off by so many minutes.</summary>
    protected void AnswerBeside(Func<double, string> written, double right, params double[] beside) =>
        Answer(written(right), [.. beside.Select(minutes => (Phrase)written(right + minutes))]);

    /// <summary>Offers a duration such as "5:25", and wrong ones that are off by an hour or by five minutes.</summary>
    protected void AnswerHoursAndMinutes(double hours, double minutes) =>
        AnswerBeside(time => Span(time, "0"), At(hours, minutes), -60, 60, -5, 55, 5);

    protected static string Lasting(double hours, double minutes) => TimeWords.Duration((int)hours, (int)minutes);

    protected static Figure Clocks(params (double Hour, double Minute)[] times) =>
        new TimesFigure([.. times.Select(time => ((int)time.Hour, (int)time.Minute))], "", "", digital: false, showNumbers: true);
}

/// <summary>
/// When does something end, how long does it last, or when did it begin? x holds the hour and the minute of a time, then of another time or a
/// duration; in the fourth variant, seconds and minutes.
/// </summary>
public sealed class MeasureTime1() : ElapsedTime(variants: 5)
{
    protected override void Draw() =>
        x = Variant switch
        {
            1 => [Between(5, 10), Multiple(10, 10, 50), 0, 0],
            2 => Until<List<double>>(
                () => [Between(1, 4), Multiple(5, 10, 55), Between(5, 9), Multiple(5, 10, 55)],
                n => At(n[2] - n[0], n[3] - n[1]) > 60
            ),
            3 => [Between(6, 9), Multiple(5, 10, 30), Between(7, 9), Multiple(5, 15, 25)],
            4 => [3600 * Between(4, 8), Between(10, 49), 0, 0],
            _ => [Between(6, 11), Multiple(5, 30, 55), Between(1, 5), Multiple(5, 5, 25)],
        };

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Picks().Letter();

    protected override void Show()
    {
        double first = At(x[0], x[1]),
            second = At(x[2], x[3]);
        switch (Variant)
        {
            case 1:
                Ask("q69_1", ShortTime(Noon + first), Lasting(1, 45));
                Picture(Clocks((x[0], x[1])));
                AnswerBeside(Time, Noon + first + 105, -15, -5, -30);
                break;
            case 2:
                Ask("q69_2", ShortTime(Noon + first), ShortTime(Noon + second));
                Picture(Clocks((x[0], x[1]), (x[2], x[3])));
                AnswerBeside(time => Span(time, "0"), second - first, -8, -15, -30, 8, 15);
                break;
            case 3:
                Ask("q69_3", ShortTime(first), Lasting(x[2], x[3]));
                AnswerBeside(Time, first + second, 12, 7, 14, -12, -7);
                break;
            case 4:
                Ask("q69_4", x[0], Lasting(0, x[1]));
                AnswerHoursAndMinutes(x[0] / 3600, x[1]);
                break;
            default:
                Ask("q69_5", ShortTime(Noon + first), Lasting(x[2], x[3]));
                AnswerBeside(ShortTime, Noon + first - second, second, 60, 5, 10, 63);
                break;
        }
    }
}

/// <summary>How long is it from morning to afternoon? How many hours are some minutes, and how many years some days?</summary>
public sealed class MeasureTime2() : ElapsedTime(variants: 3)
{
    protected override void Draw() =>
        x = Variant switch
        {
            1 => [Between(6, 9), Multiple(5, 10, 55), Between(3, 7), Multiple(5, 10, 40)],
            2 => [Until(() => Between(100, 499), minutes => minutes % 60 is > 0 and < 59), 0, 0, 0],
            _ => [Until(() => Between(500, 999), days => days % 365 > 0), 0, 0, 0],
        };

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Letter().Picks();

    protected override void Show()
    {
        if (Variant == 1)
        {
            Ask("q70_1", ShortTime(At(x[0], x[1])), ShortTime(Noon + At(x[2], x[3])));
            AnswerBeside(time => Span(time, "0"), Noon + At(x[2], x[3]) - At(x[0], x[1]), -68, -15, -90, 68, 15);
            return;
        }
        Ask($"q70_{Variant}", x[0]);
        var (whole, rest) = Math.DivRem((int)x[0], Variant == 2 ? 60 : 365);
        Phrase Both(int more, int other) =>
            Variant == 2
                ? $"{whole + more} h, {rest + other} min"
                : Terms.Filled("HoursAndMinutes", TimeWords.Years(whole + more), TimeWords.Days(rest + other));
        Answer(Both(0, 0), Both(0, 1), Both(0, -1), Both(1, -1), Both(1, 1), Both(1, 0));
    }
}

/// <summary>Five questions about times and parts of an hour; "rnd" says which one it is.</summary>
public sealed class MeasureTime3(string qus_number, int rnd, string qImg) : ElapsedTime
{
    protected override void Draw() =>
        x = rnd switch
        {
            1 => One<List<double>>([Between(2, 9), 2, 1, 4], [Between(2, 9), 4, 1, 2]),
            2 => Later(Between(2, 6)),
            3 => [Between(8, 10), Multiple(5, 10, 55), Between(6, 9), Multiple(5, 10, 55)],
            4 => [3600 * Between(2, 5), Multiple(5, 10, 50), 0, 0],
            _ => [Between(6, 11), Multiple(2, 30, 58), Between(1, 5), Multiple(2, 6, 28)],
        };

    static List<double> Later(double hour) => [hour, Multiple(5, 10, 55), hour + Between(3, 5), Multiple(5, 10, 55)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Picks().Letter();

    protected override void Show()
    {
        double first = At(x[0], x[1]),
            second = At(x[2], x[3]);
        switch (rnd)
        {
            case 1:
                double hour = Noon + At(x[0], 0),
                    one = 60 / x[1],
                    other = 60 / x[3];
                Ask(qus_number, TimeWords.Hour((int)x[0]), $"{x[2]}{Frac(1, x[1])}", Frac(1, x[3]));
                Picture(Clocks((x[0], 0)));
                Answer(Time(hour + 60 + one + other), Time(hour + one + other), Time(hour + 60 + one), Time(hour + 60 + other));
                break;
            case 2:
                Ask(qus_number, ShortTime(Noon + first), ShortTime(Noon + second));
                Picture(Clocks((x[0], x[1]), (x[2], x[3])));
                AnswerBeside(time => Span(time, "0"), second - first, -15, -10, -5, 15, 10);
                break;
            case 3:
                Ask(qus_number, ShortTime(first), Lasting(x[2], x[3]));
                Picture(Clocks((x[0], x[1])));
                AnswerBeside(Time, first + second, 10, 20, -10);
                break;
            case 4:
                Ask(qus_number, x[0], Lasting(0, x[1]));
                Picture(new SceneFigure(["stopwatch"]));
                AnswerHoursAndMinutes(x[0] / 3600, x[1]);
                break;
            default:
                Ask(qus_number, ShortTime(Noon + first), Lasting(x[2], x[3]));
                Picture(Clocks((x[0], x[1])));
                AnswerBeside(Time, Noon + first - second, 2 * second, 10, -60);
                break;
        }
    }
}

/// <summary>Five, six or seven quarters of an hour as a fraction. x holds their number.</summary>
public sealed class TimeToFraction : TopicQuestion
{
    protected override void Draw() => x = [Between(5, 7)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Also(x[0] % 5).Letter();

    protected override void Show()
    {
        Ask("q4483", Word($"q4483_{x[0] - 4}"));
        var (above, below) = Reduced(x[0], 4);
        BoxesInThisForm(757, above, below);
    }
}
