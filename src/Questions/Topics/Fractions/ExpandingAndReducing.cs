namespace Vantoq.Questions.Topics;

/// <summary>Are two fractions equivalent? x holds the numerator and the denominator of the first one.</summary>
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

/// <summary>A question that begins by drawing a fraction below 1 in lowest terms.</summary>
public abstract class ProperFraction(int variants = 1) : TopicQuestion(variants)
{
    protected List<double> Proper(int leastBelow) =>
        Until<List<double>>(() => [Between(1, 9), Between(leastBelow, 10)], n => n[0] < n[1] && Reduced(n[0], n[1]).Above == n[0]);
}

/// <summary>A fraction is expanded by 2 or 3.</summary>
public sealed class Fraction415() : ProperFraction(variants: 2)
{
    protected override void Draw() => x = Proper(leastBelow: 2);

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
            WideFrac((factor - 1) * above, (factor + 1) * below)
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

/// <summary>What is a fraction in lowest terms? Wrong answers aren't in lowest terms, or have another value.</summary>
public sealed class Fraction417(string qusid, string qImg) : ProperFraction
{
    protected override void Draw() => x = [.. Proper(leastBelow: 3), Between(2, 7)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var (above, below, factor) = (x[0], x[1], x[2]);
        var other = factor == 2 ? 3 : factor - 1;
        Ask(qusid, WideFrac(factor * above, factor * below));
        Answer(WideFrac(above, below), WideFrac(above + 1, below + 1), WideFrac(other * above, other * below), WideFrac(above + 1, below));
    }
}

/// <summary>Which part of a cake is it, in lowest terms? Here the drawn fraction can itself be reduced.</summary>
public sealed class Fraction418 : TopicQuestion
{
    protected override void Draw() => x = [Between(1, 7), Between(8, 14), Between(2, 3)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var (above, below, factor) = (x[0], x[1], x[2]);
        var lowest = Reduced(above, below);
        var other = 5 - factor;
        Ask("q311", WideFrac(factor * above, factor * below));
        Answer(
            WideFrac(lowest.Above, lowest.Below),
            WideFrac(factor * above, below),
            WideFrac(other * above, other * below),
            WideFrac(above + 1, below + 2)
        );
    }
}

/// <summary>Some of 24 pupils as a fraction in lowest terms.</summary>
public sealed class Fraction419 : TopicQuestion
{
    const int All = 24;

    protected override void Draw() => x = [Multiple(2, 4, 16)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Also(All).Letter();

    protected override void Show()
    {
        var (above, below) = Reduced(x[0], All);
        Ask("q312");
        Answer(WideFrac(above, below), WideFrac(x[0], All), WideFrac(x[0] / 2, 8), WideFrac(x[0], 12));
    }
}
