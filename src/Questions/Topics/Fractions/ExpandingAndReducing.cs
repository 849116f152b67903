namespace Vantoq.Questions.Topics;

/// <summary>Are two fractions equivalent?</summary>
public sealed class Fraction414() : TopicQuestion(variants: 2)
{
    protected override void Draw()
    {
        var above = Between(2, 5);
        x = [above, above * Between(2, 3)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(Variant).Letter();

    protected override void Show()
    {
        Ask("q308", WideFrac(x[0], x[1]), WideFrac(1, x[1] / x[0] + (Variant == 2 ? 1 : 0)));
        AnswerWhether(Variant == 1);
    }
}

/// <summary>A fraction is expanded by 2 or 3.</summary>
public sealed class Fraction415() : TopicQuestion(variants: 2)
{
    protected override void Draw() =>
        x = Until<List<double>>(() => [Between(1, 9), Between(2, 10)], n => n[0] < n[1] && Reduced(n[0], n[1]).Above == n[0]);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    public override bool AsksWhichOfThese => true;

    protected override void Show()
    {
        var (above, below, factor) = (x[0], x[1], Variant + 1);
        Ask("q309", WideFrac(above, below));
        Answer(
            WideFrac(factor * above, factor * below),
            WideFrac(factor * above, (factor + 1) * below),
            WideFrac((factor - 1) * above, factor * below),
            WideFrac(factor * above + 1, factor * below)
        );
    }
}

/// <summary>Which fraction has been expanded by 2 or 3?</summary>
public sealed class Fraction416 : TopicQuestion
{
    protected override void Draw()
    {
        var (above, more) = Until(() => (Between(2, 7), Between(1, 3)), f => f.Item1 != f.Item2); // or a wrong answer would have the same value
        x = [above, above + more, Between(2, 3)];
    }

    public override bool AsksWhichOfThese => true;

    protected override void Show()
    {
        var (above, below, factor) = (x[0], x[1], x[2]);
        Ask("q310", WideFrac(factor * above, factor * below));
        Answer(
            WideFrac(above, below),
            WideFrac(Math.Floor(factor * above / (factor - 1)), below),
            WideFrac(above, Math.Floor(factor * below / (factor + 1))),
            WideFrac(above + 1, below + 2)
        );
    }
}

/// <summary>A fraction in lowest terms. Wrong answers aren't, or have another value.</summary>
public abstract class LowestTerms(string key) : TopicQuestion
{
    protected void AskFor(double above, double below, double factor)
    {
        Ask(key, WideFrac(factor * above, factor * below));
        var other = factor == 2 ? 3 : factor - 1;
        Answer(WideFrac(above, below), WideFrac(above + 1, below + 1), WideFrac(other * above, other * below), WideFrac(above + 1, below));
    }

    protected (double, double) Proper(int least, int most) =>
        Until(
            () => ((double)Between(1, most - 1), (double)Between(least, most)),
            n => n.Item1 < n.Item2 && Reduced(n.Item1, n.Item2).Above == n.Item1
        );
}

public sealed class Fraction417(string qusid, string qImg) : LowestTerms(qusid)
{
    protected override void Draw()
    {
        var (above, below) = Proper(3, 10);
        x = [above, below, Between(2, 7)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show() => AskFor(x[0], x[1], x[2]);
}

public sealed class Fraction418() : LowestTerms("q311")
{
    protected override void Draw()
    {
        var (above, below) = Proper(8, 14);
        x = [above, below, Between(2, 3)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show() => AskFor(x[0], x[1], x[2]);
}

/// <summary>So many of 24 things, as a fraction in lowest terms.</summary>
public sealed class Fraction419 : TopicQuestion
{
    const int All = 24;

    protected override void Draw() => x = [Multiple(2, 4, 16)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Also(All).Letter();

    protected override void Show()
    {
        var (above, below) = Reduced(x[0], All);
        Ask("q312");
        Answer(WideFrac(above, below), WideFrac(x[0], All), WideFrac(above + 1, below), WideFrac(above, below + 1));
    }
}
