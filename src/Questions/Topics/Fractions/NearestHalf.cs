namespace Vantoq.Questions.Topics;

/// <summary>The nearest half of a number: x holds its numerator, its denominator and perhaps its whole part.</summary>
public abstract class NearestHalf(string key) : TopicQuestion
{
    protected static string Half => WideFrac(1, 2);

    /// <summary>The part has a single nearest half. A quarter and three quarters lie in the middle between two, and a half is no task.</summary>
    protected static bool IsClear(double part) => part is not (.25 or .5 or .75);

    protected double Whole => x.Count > 2 ? x[2] : 0;

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(key).Letter();

    protected void AskFor(params Phrase[] values)
    {
        Ask(key, values);
        double part = x[0] / x[1] % 1,
            whole = Whole + Math.Floor(x[0] / x[1]);
        Phrase AndHalf(double number) => WideFrac(1, 2, number);
        if (part < .25)
            Answer(whole, Half, AndHalf(whole + 1), whole + 1);
        else if (part > .75)
            Answer(whole + 1, AndHalf(whole + 1), whole + 2, whole);
        else
            Answer(AndHalf(whole), AndHalf(whole + 1), whole + 1, whole);
    }
}

public sealed class Fraction444() : NearestHalf("q337")
{
    protected override void Draw() =>
        x = Until<List<double>>(
            () =>
            {
                var below = One(3, 5, 6, 7, 8, 9);
                return [Between(1, below - 1), below, Between(0, 2)];
            },
            n => IsClear(n[0] / n[1])
        );

    protected override void Store(StoredValues stored)
    {
        var whole = Whole;
        var part = x.Take(2).ToList();
        stored.Numbers(part, 2).Also("q337").Number(ref whole).Letter();
        x = [.. part, whole];
    }

    protected override void Show() => AskFor(Half, WideFrac(x[0], x[1], x[2]));
}

/// <summary>How many hours are some minutes, to the nearest half?</summary>
public sealed class Fraction445() : NearestHalf("q338")
{
    protected override void Draw() => x = [One(20, 25, 35, 40, 50, 55, 70, 80, 85, 95, 100), 60];

    protected override void Show() => AskFor(x[0]);
}

/// <summary>Is a way nearer to half a kilometre, or to a whole one?</summary>
public sealed class Fraction446() : NearestHalf("q339")
{
    protected override void Draw()
    {
        var below = Between(6, 9);
        x = [Math.Round(below / 2.0) + Between(1, Math.Max(1, 9 - below)), below];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also("q339").Also(0).Letter();

    protected override void Show()
    {
        Ask("q339", WideFrac(x[0], x[1]));
        if (x[0] / x[1] > .75)
            Answer(1, Half);
        else
            Answer(Half, 1);
    }
}

/// <summary>Which part of its matches has a team won, to the nearest half?</summary>
public sealed class Fraction447() : NearestHalf("q340")
{
    protected override void Draw()
    {
        var all = One(25, 30, 40, 50);
        var some = Between(20, all - 1);
        x = [IsClear((double)some / all) ? some : Until(() => Between(1, all - 1), few => IsClear((double)few / all)), all];
    }

    protected override void Show() => AskFor(x[0], x[1], Half);
}
