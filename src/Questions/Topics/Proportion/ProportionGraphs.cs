namespace Vantoq.Questions.Topics;

/// <summary>A graph of the distance that a car covers at 60 km an hour.</summary>
public abstract class DistanceGraph(int variants = 1) : TopicQuestion(variants)
{
    protected const int Speed = 60;

    protected Figure Way(int hours) =>
        new LineGraphFigure(
            [.. Enumerable.Range(0, hours + 1).Select(hour => new Vec(Speed * hour, hour))],
            Speed,
            1,
            Word("q348_km"),
            Word("q348_h")
        );
}

/// <summary>How far does the car get in some hours? Their number is x[2]; the places before it are only stored.</summary>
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

/// <summary>Is the distance proportional to the time? The graph ends after x[1] hours.</summary>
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

/// <summary>The equation of the graph, or the time for one kilometre. The graph ends after x[2] hours.</summary>
public sealed class proportion10() : DistanceGraph(variants: 2)
{
    protected override void Draw() => x = [0, 0, Between(5, 8)];

    protected override void Store(StoredValues stored) => StoreVariant(stored.Numbers(x, 3)).Letter();

    protected override void Show()
    {
        Ask($"q350_{Variant}");
        Picture(Way((int)x[2]));
        if (Variant == 1)
            Answer("x = 60y", "y = 120x", "y = 60x", "x = 120y");
        else
            Answer(Frac(1, 60), Frac(1, 120), 60, 120);
    }
}

/// <summary>Pages read in so many minutes: is it a proportional relation? Some stop reading.</summary>
public sealed class proportion7 : TopicQuestion
{
    protected override void Draw() => x = [Between(1, 2), 0];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        var goesOn = x[0] == 1;
        Ask("q347");
        Picture(
            new LineGraphFigure(
                [.. Enumerable.Range(0, 9).Select(minute => new Vec(minute, goesOn ? minute : Math.Min(minute, 4)))],
                1,
                1,
                Word("q347_minutes"),
                Word("q347_pages")
            )
        );
        AnswerWhether(goesOn);
    }
}

/// <summary>The equation of prices that grow with the mass. x[0] is the price of two kilograms.</summary>
public sealed class proportion11 : TopicQuestion
{
    protected override void Draw()
    {
        var price = Between(2, 7);
        x = [10 * price, price, 0];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        Ask("q351");
        Picture(
            new LineGraphFigure(
                [.. Enumerable.Range(0, 5).Select(i => new Vec(2 * i, x[0] * i))],
                2,
                x[0],
                Word("q351_weight"),
                Word("q351_price")
            )
        );
        Answer($"y = {x[0] / 2}x", $"y = {x[0]}x", $"y = {Frac(1, x[0] / 2)}x", $"y = {Frac(1, x[0])}x");
    }
}
