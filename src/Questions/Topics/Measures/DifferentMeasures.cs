namespace Vantoq.Questions.Topics;

/// <summary>The same mass three times. The odd one has the number of tons, but the unit of kilograms. x holds the tons and the kilograms.</summary>
public sealed class Measure9114() : OddOneOut("q55")
{
    protected override void Draw() => x = [Between(1, 9), Between(100, 899)];

    double Kilograms => 1000 * x[0] + x[1];
    protected override Phrase Odd => $"{Kilograms / 1000} kg";
    protected override Phrase[] Others => [$"{x[0]} t, {x[1]} kg", $"{Kilograms} kg", $"{Kilograms / 1000} t"];
}

/// <summary>The same length three times, and another one. x holds the length, and the odd one's unit: km (1), m (2) or cm (3).</summary>
public sealed class Measure9215() : OddOneOut("q76")
{
    protected override void Draw() => x = One<List<double>>([Between(1, 9), 1], [Multiple(10, 10, 90), 2], [Multiple(10, 10, 90), 3]);

    protected override Phrase Odd =>
        x[1] switch
        {
            1 => $"{1000 * x[0]} km",
            2 => $"{x[0] / 10} m",
            _ => $"{10 * x[0]} cm",
        };
    protected override Phrase[] Others =>
        x[1] switch
        {
            1 => [$"{100 * x[0]} cm", $"{1000 * x[0]} mm", $"{x[0]} m"],
            2 => [$"{1000 * x[0]} mm", $"{x[0] / 1000} km", $"{100 * x[0]} cm"],
            _ => [$"{x[0]} m", $"{1000 * x[0]} mm", $"{x[0] / 1000} km"],
        };
}

/// <summary>The same time in hours, minutes and seconds. The odd one is in days. x holds the hours and the days.</summary>
public sealed class Measure1() : OddOneOut("q272")
{
    protected override void Draw() => x = [Between(11, 22), Between(3, 6)];

    protected override Phrase Odd => In("days", x[1]);
    protected override Phrase[] Others => [In("hrs", x[0]), In("min", 60 * x[0]), In("sec", 3600 * x[0])];

    static string In(string unit, double count) => Terms.Filled(unit, NumberText.Of(count));
}

/// <summary>The same length in metres, centimetres and millimetres. The odd one is in kilometres.</summary>
public sealed class Measure2() : OddOneOut("q275")
{
    protected override void Draw() => x = [Between(1, 9)];

    protected override Phrase Odd => $"{x[0]} km";
    protected override Phrase[] Others => [$"{10 * x[0]} m", $"{1000 * x[0]} cm", $"{10000 * x[0]} mm"];
}
