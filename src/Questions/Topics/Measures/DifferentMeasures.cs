namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks which of four masses is different from the others. The different one has the wrong unit, such as "3.25 kg" instead of "3.25 t". The random
/// values x are the tons and the kilograms.
/// </summary>
public sealed class Measure9114() : OddOneOut("q55")
{
    protected override void DrawValues() => x = [DrawInteger(1, 9), DrawInteger(100, 899)];

    double Kilograms => 1000 * x[0] + x[1];
    protected override FormattedText OddAnswer => $"{Kilograms / 1000} kg";
    protected override FormattedText[] OtherAnswers => [$"{x[0]} t, {x[1]} kg", $"{Kilograms} kg", $"{Kilograms / 1000} t"];
}

/// <summary>
/// Asks which of four lengths is different from the others. The random values x are the length, and the unit of the different one: km (1), m (2) or
/// cm (3).
/// </summary>
public sealed class Measure9215() : OddOneOut("q76")
{
    protected override void DrawValues() =>
        x = PickOne<List<double>>([DrawInteger(1, 9), 1], [DrawMultiple(10, 10, 90), 2], [DrawMultiple(10, 10, 90), 3]);

    protected override FormattedText OddAnswer =>
        x[1] switch
        {
            1 => $"{1000 * x[0]} km",
            2 => $"{x[0] / 10} m",
            _ => $"{10 * x[0]} cm",
        };
    protected override FormattedText[] OtherAnswers =>
        x[1] switch
        {
            1 => [$"{100 * x[0]} cm", $"{1000 * x[0]} mm", $"{x[0]} m"],
            2 => [$"{1000 * x[0]} mm", $"{x[0] / 1000} km", $"{100 * x[0]} cm"],
            _ => [$"{x[0]} m", $"{1000 * x[0]} mm", $"{x[0] / 1000} km"],
        };
}

/// <summary>
/// Asks which of four times is different from the others. Three are the same time in hours, minutes and seconds, such as 12 hours and 720 minutes. The
/// different one is in days. The random values x are the hours and the days.
/// </summary>
public sealed class Measure1() : OddOneOut("q272")
{
    protected override void DrawValues() => x = [DrawInteger(11, 22), DrawInteger(3, 6)];

    protected override FormattedText OddAnswer => FormatInUnit("days", x[1]);
    protected override FormattedText[] OtherAnswers =>
        [FormatInUnit("hrs", x[0]), FormatInUnit("min", 60 * x[0]), FormatInUnit("sec", 3600 * x[0])];

    static string FormatInUnit(string unit, double count) => Terms.Format(unit, NumberText.Format(count));
}

/// <summary>
/// Asks which of four lengths is different from the others, which are equal in metres, centimetres and millimetres. The different one is in
/// kilometres.
/// </summary>
public sealed class Measure2() : OddOneOut("q275")
{
    protected override void DrawValues() => x = [DrawInteger(1, 9)];

    protected override FormattedText OddAnswer => $"{x[0]} km";
    protected override FormattedText[] OtherAnswers => [$"{10 * x[0]} m", $"{1000 * x[0]} cm", $"{10000 * x[0]} mm"];
}
