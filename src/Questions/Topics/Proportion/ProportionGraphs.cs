namespace Vantoq.Questions.Topics;

/// <summary>The base class for questions with a distance-time graph of a car that drives at 60 km/h.</summary>
public abstract class DistanceGraph(int variants = 1) : TopicQuestion(variants)
{
    protected const int Speed = 60;

    protected Figure DistanceTimeGraph(int hours) =>
        new LineGraphFigure(
            [.. Enumerable.Range(0, hours + 1).Select(hour => new Vec(Speed * hour, hour))],
            Speed,
            1,
            Translate("q348_km"),
            Translate("q348_h")
        );
}

/// <summary>Asks for the distance that a car drives in x[2] hours. The other values in x aren't used.</summary>
public sealed class proportion8 : DistanceGraph
{
    protected override void DrawValues() => x = [1, 0, DrawInteger(3, 7)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var rightDistance = Speed * x[2];
        SetQuestionText("q348", x[2]);
        ShowPicture(DistanceTimeGraph(8));
        SetAnswers(rightDistance, rightDistance + 60, rightDistance - 60, rightDistance + 120);
    }
}

/// <summary>Asks whether the distance in a graph is proportional to the time. x[1] is the number of hours in the graph.</summary>
public sealed class proportion9 : DistanceGraph
{
    protected override void DrawValues() => x = [0, DrawInteger(5, 8)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q349");
        ShowPicture(DistanceTimeGraph((int)x[1]));
        SetYesNoAnswers(true);
    }
}

/// <summary>
/// Asks for the equation of a distance-time graph (variant 1) or for the time for one kilometre (variant 2). x[2] is the number of hours.
/// </summary>
public sealed class proportion10() : DistanceGraph(variants: 2)
{
    protected override void DrawValues() => x = [0, 0, DrawInteger(5, 8)];

    protected override void StoreValues(StoredValues stored) => StoreVariant(stored.Numbers(x, 3)).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q350_{Variant}");
        ShowPicture(DistanceTimeGraph((int)x[2]));
        if (Variant == 1)
            SetAnswers("x = 60y", "y = 120x", "y = 60x", "x = 120y");
        else
            SetAnswers(FractionTex(1, 60), FractionTex(1, 120), 60, 120);
    }
}

/// <summary>
/// Shows a graph of pages read over time, and asks whether the relation is proportional. If x[0] is 2, the reader stops, and the answer is no.
/// </summary>
public sealed class proportion7 : TopicQuestion
{
    protected override void DrawValues() => x = [DrawInteger(1, 2), 0];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        var keepsReading = x[0] == 1;
        SetQuestionText("q347");
        ShowPicture(
            new LineGraphFigure(
                [.. Enumerable.Range(0, 9).Select(minute => new Vec(minute, keepsReading ? minute : Math.Min(minute, 4)))],
                1,
                1,
                Translate("q347_minutes"),
                Translate("q347_pages")
            )
        );
        SetYesNoAnswers(keepsReading);
    }
}

/// <summary>Asks for the equation of a graph with prices that are proportional to the mass. x[0] is the price of two kilograms.</summary>
public sealed class proportion11 : TopicQuestion
{
    protected override void DrawValues()
    {
        var price = DrawInteger(2, 7);
        x = [10 * price, price, 0];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q351");
        ShowPicture(
            new LineGraphFigure(
                [.. Enumerable.Range(0, 5).Select(i => new Vec(2 * i, x[0] * i))],
                2,
                x[0],
                Translate("q351_weight"),
                Translate("q351_price")
            )
        );
        SetAnswers($"y = {x[0] / 2}x", $"y = {x[0]}x", $"y = {FractionTex(1, x[0] / 2)}x", $"y = {FractionTex(1, x[0])}x");
    }
}
