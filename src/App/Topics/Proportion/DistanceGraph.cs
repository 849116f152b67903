namespace Vantoq.App.Topics;

/// <summary>The way of somebody who drives 60 km an hour, from hour to hour.</summary>
public abstract class DistanceGraph(int variants = 1) : TopicQuestion(variants)
{
    protected const int Speed = 60;

    protected Figure Way(int hours) =>
        new LineGraphFigure(
            [.. Enumerable.Range(0, hours + 1).Select(hour => new Vec(hour, Speed * hour))],
            1,
            Speed,
            Word("q348_h"),
            Word("q348_km")
        );
}

/// <summary>How far after so many hours?</summary>
public sealed class proportion8 : DistanceGraph
{
    protected override void Draw() => x = [1, 0, Between(3, 7)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var right = Speed * x[2];
        Ask("q348", x[2]);
        Picture(Way(8));
        Answer(right, right + 60, right - 60, right + 120);
    }
}

/// <summary>Is the way proportional to the time?</summary>
public sealed class proportion9 : DistanceGraph
{
    protected override void Draw() => x = [0, Between(5, 8)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask("q349");
        Picture(Way((int)x[1]));
        AnswerWhether(true);
    }
}

/// <summary>The equation of the way, or its unit rate.</summary>
public sealed class proportion10() : DistanceGraph(variants: 2)
{
    protected override void Draw() => x = [0, 0, Between(5, 8)];

    protected override void Store(StoredValues stored) => StoreVariant(stored.Numbers(x, 3)).Letter();

    protected override void Show()
    {
        Ask($"q350_{Variant}");
        Picture(Way((int)x[2]));
        if (Variant == 1)
            Answer("y = 60x", "y = 120x", "x = 60y", "x = 120y");
        else
            Answer("60 km/h", "120 km/h", "30 km/h", "6 km/h");
    }
}
