namespace Vantoq.Questions.Topics;

/// <summary>
/// The base of questions about times of day and durations. A time of day is given as the number of minutes since midnight, a duration as its number
/// of minutes.
/// </summary>
public abstract class ElapsedTime(int variants = 1) : TopicQuestion(variants)
{
    protected const int Noon = 12 * 60;

    protected static double ToMinutes(double hour, double minute) => 60 * hour + minute;

    protected static string FormatTime(double minutes) => FormatTimeOfDay(minutes, "00");

    protected static string FormatShortTime(double minutes) => FormatTimeOfDay(minutes, "0");

    /// <summary>Writes a duration in hours and minutes, such as "04:15" for 255 minutes.</summary>
    protected static string FormatDuration(double minutes, string hourFormat = "00") =>
        $"{NumberText.Format(Math.Floor(minutes / 60), hourFormat)}:{NumberText.Format(minutes % 60, "00")}";

    static string FormatTimeOfDay(double minutes, string hourFormat)
    {
        var minutesOfDay = (minutes + 2 * Noon) % (2 * Noon);
        return $"{FormatDuration((minutesOfDay + Noon - 60) % Noon + 60, hourFormat)} {Terms.Get(minutesOfDay < Noon ? "TimeMorning" : "TimeEvening")}";
    }

    /// <summary>Offers the right time or duration as a choice, and wrong ones that differ from it by these numbers of minutes.</summary>
    protected void OfferNearbyTimes(Func<double, string> format, double rightTime, params double[] differences) =>
        SetAnswers(format(rightTime), [.. differences.Select(difference => (FormattedText)format(rightTime + difference))]);

    /// <summary>Offers a duration such as "5:25" as the right choice, and wrong ones that differ by an hour, by five minutes, or by both.</summary>
    protected void AnswerHoursAndMinutes(double hours, double minutes) =>
        OfferNearbyTimes(time => FormatDuration(time, "0"), ToMinutes(hours, minutes), -60, 60, -5, 55, 5);

    protected static string DurationInWords(double hours, double minutes) => TimeWords.FormatDuration((int)hours, (int)minutes);

    protected static Figure CreateClocksFigure(params (double Hour, double Minute)[] times) =>
        new ClockTimesFigure([.. times.Select(time => ((int)time.Hour, (int)time.Minute))], "", "", isDigital: false, showsNumbers: true);
}

/// <summary>
/// Asks when something ends, how long it lasts, or when it began. The random values x are the hour and minute of a time, then those of another time
/// or a duration; in the fourth variant, seconds and minutes.
/// </summary>
public sealed class MeasureTime1() : ElapsedTime(variants: 5)
{
    protected override void DrawValues() =>
        x = Variant switch
        {
            1 => [DrawInteger(5, 10), DrawMultiple(10, 10, 50), 0, 0],
            2 => DrawUntil<List<double>>(
                () => [DrawInteger(1, 4), DrawMultiple(5, 10, 55), DrawInteger(5, 9), DrawMultiple(5, 10, 55)],
                values => ToMinutes(values[2] - values[0], values[3] - values[1]) > 60
            ),
            3 => [DrawInteger(6, 9), DrawMultiple(5, 10, 30), DrawInteger(7, 9), DrawMultiple(5, 15, 25)],
            4 => [3600 * DrawInteger(4, 8), DrawInteger(10, 49), 0, 0],
            _ => [DrawInteger(6, 11), DrawMultiple(5, 30, 55), DrawInteger(1, 5), DrawMultiple(5, 5, 25)],
        };

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).WrongAnswerIndices().ScreenLetter();

    protected override void Show()
    {
        double first = ToMinutes(x[0], x[1]),
            second = ToMinutes(x[2], x[3]);
        switch (Variant)
        {
            case 1:
                SetQuestionText("q69_1", FormatShortTime(Noon + first), DurationInWords(1, 45));
                ShowPicture(CreateClocksFigure((x[0], x[1])));
                OfferNearbyTimes(FormatTime, Noon + first + 105, -15, -5, -30);
                break;
            case 2:
                SetQuestionText("q69_2", FormatShortTime(Noon + first), FormatShortTime(Noon + second));
                ShowPicture(CreateClocksFigure((x[0], x[1]), (x[2], x[3])));
                OfferNearbyTimes(time => FormatDuration(time, "0"), second - first, -8, -15, -30, 8, 15);
                break;
            case 3:
                SetQuestionText("q69_3", FormatShortTime(first), DurationInWords(x[2], x[3]));
                OfferNearbyTimes(FormatTime, first + second, 12, 7, 14, -12, -7);
                break;
            case 4:
                SetQuestionText("q69_4", x[0], DurationInWords(0, x[1]));
                AnswerHoursAndMinutes(x[0] / 3600, x[1]);
                break;
            default:
                SetQuestionText("q69_5", FormatShortTime(Noon + first), DurationInWords(x[2], x[3]));
                OfferNearbyTimes(FormatShortTime, Noon + first - second, second, 60, 5, 10, 63);
                break;
        }
    }
}

/// <summary>
/// Asks how much time passes between a time in the morning and a time in the afternoon, how many hours some minutes are, or how many years some days
/// are.
/// </summary>
public sealed class MeasureTime2() : ElapsedTime(variants: 3)
{
    protected override void DrawValues() =>
        x = Variant switch
        {
            1 => [DrawInteger(6, 9), DrawMultiple(5, 10, 55), DrawInteger(3, 7), DrawMultiple(5, 10, 40)],
            2 => [DrawUntil(() => DrawInteger(100, 499), minutes => minutes % 60 is > 0 and < 59), 0, 0, 0],
            _ => [DrawUntil(() => DrawInteger(500, 999), days => days % 365 > 0), 0, 0, 0],
        };

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).ScreenLetter().WrongAnswerIndices();

    protected override void Show()
    {
        if (Variant == 1)
        {
            SetQuestionText("q70_1", FormatShortTime(ToMinutes(x[0], x[1])), FormatShortTime(Noon + ToMinutes(x[2], x[3])));
            OfferNearbyTimes(
                time => FormatDuration(time, "0"),
                Noon + ToMinutes(x[2], x[3]) - ToMinutes(x[0], x[1]),
                -68,
                -15,
                -90,
                68,
                15
            );
            return;
        }
        SetQuestionText($"q70_{Variant}", x[0]);
        var (largeUnits, smallUnits) = Math.DivRem((int)x[0], Variant == 2 ? 60 : 365);
        FormattedText FormatBoth(int largeUnitError, int smallUnitError) =>
            Variant == 2
                ? $"{largeUnits + largeUnitError} h, {smallUnits + smallUnitError} min"
                : Terms.Format(
                    "HoursAndMinutes",
                    TimeWords.FormatYears(largeUnits + largeUnitError),
                    TimeWords.FormatDays(smallUnits + smallUnitError)
                );
        SetAnswers(FormatBoth(0, 0), FormatBoth(0, 1), FormatBoth(0, -1), FormatBoth(1, -1), FormatBoth(1, 1), FormatBoth(1, 0));
    }
}

/// <summary>Asks one of five questions about times and parts of an hour. The parameter "rnd" chooses the question.</summary>
public sealed class MeasureTime3(string qus_number, int rnd, string qImg) : ElapsedTime
{
    protected override void DrawValues() =>
        x = rnd switch
        {
            1 => PickOne<List<double>>([DrawInteger(2, 9), 2, 1, 4], [DrawInteger(2, 9), 4, 1, 2]),
            2 => DrawTimes(DrawInteger(2, 6)),
            3 => [DrawInteger(8, 10), DrawMultiple(5, 10, 55), DrawInteger(6, 9), DrawMultiple(5, 10, 55)],
            4 => [3600 * DrawInteger(2, 5), DrawMultiple(5, 10, 50), 0, 0],
            _ => [DrawInteger(6, 11), DrawMultiple(2, 30, 58), DrawInteger(1, 5), DrawMultiple(2, 6, 28)],
        };

    static List<double> DrawTimes(double hour) => [hour, DrawMultiple(5, 10, 55), hour + DrawInteger(3, 5), DrawMultiple(5, 10, 55)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).WrongAnswerIndices().ScreenLetter();

    protected override void Show()
    {
        double first = ToMinutes(x[0], x[1]),
            second = ToMinutes(x[2], x[3]);
        switch (rnd)
        {
            case 1:
                double startTime = Noon + ToMinutes(x[0], 0),
                    firstPart = 60 / x[1],
                    secondPart = 60 / x[3];
                SetQuestionText(qus_number, TimeWords.HourName((int)x[0]), $"{x[2]}{FractionTex(1, x[1])}", FractionTex(1, x[3]));
                ShowPicture(CreateClocksFigure((x[0], 0)));
                SetAnswers(
                    FormatTime(startTime + 60 + firstPart + secondPart),
                    FormatTime(startTime + firstPart + secondPart),
                    FormatTime(startTime + 60 + firstPart),
                    FormatTime(startTime + 60 + secondPart)
                );
                break;
            case 2:
                SetQuestionText(qus_number, FormatShortTime(Noon + first), FormatShortTime(Noon + second));
                ShowPicture(CreateClocksFigure((x[0], x[1]), (x[2], x[3])));
                OfferNearbyTimes(time => FormatDuration(time, "0"), second - first, -15, -10, -5, 15, 10);
                break;
            case 3:
                SetQuestionText(qus_number, FormatShortTime(first), DurationInWords(x[2], x[3]));
                ShowPicture(CreateClocksFigure((x[0], x[1])));
                OfferNearbyTimes(FormatTime, first + second, 10, 20, -10);
                break;
            case 4:
                SetQuestionText(qus_number, x[0], DurationInWords(0, x[1]));
                ShowPicture(new IllustrationRowFigure(["stopwatch"]));
                AnswerHoursAndMinutes(x[0] / 3600, x[1]);
                break;
            default:
                SetQuestionText(qus_number, FormatShortTime(Noon + first), DurationInWords(x[2], x[3]));
                ShowPicture(CreateClocksFigure((x[0], x[1])));
                OfferNearbyTimes(FormatTime, Noon + first - second, 2 * second, 10, -60);
                break;
        }
    }
}

/// <summary>Asks for five, six or seven quarters of an hour as a fraction. The random value x is the number of quarters.</summary>
public sealed class TimeToFraction : TopicQuestion
{
    protected override void DrawValues() => x = [DrawInteger(5, 7)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ComputedValue(x[0] % 5).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q4483", Translate($"q4483_{x[0] - 4}"));
        var (numerator, denominator) = ReduceFraction(x[0], 4);
        SetExactBoxAnswers(757, numerator, denominator);
    }
}
