namespace Vantoq.Questions.Topics;

/// <summary>Fractions that share a whole part: x holds each one's numerator and denominator, then the whole part.</summary>
public abstract class ComparedFractions(int variants) : TopicQuestion(variants)
{
    protected const int SameBelow = 1,
        SameAbove = 2;
    protected int Count => x.Count / 2;

    protected double Value(int at) => x[2 * at] / x[2 * at + 1];

    protected string Written(int at) => WideFrac(x[2 * at], x[2 * at + 1], x[^1]);

    /// <summary>Draws fractions of one denominator, of one numerator, or two whose denominators are close. They can be equal.</summary>
    protected static List<double> Several(int count, int kind)
    {
        if (kind == SameBelow)
        {
            var below = Between(count == 2 ? 3 : 5, 14);
            return [.. Several(count, () => Between(1, below - 1)).SelectMany(above => new double[] { above, below })];
        }
        if (kind == SameAbove)
        {
            var belows = Several(count, () => Between(6, 14));
            var above = Between(2, (int)belows.Min() - 1);
            return [.. belows.SelectMany(below => new double[] { above, below })];
        }
        int first = Between(6, 14),
            second = Between(first - 2, first + 1);
        return [Between(2, first - 1), first, Between(2, second - 1), second];
    }

    protected List<double> AllDifferent(Func<List<double>> draw) =>
        Until(draw, n => Enumerable.Range(0, n.Count / 2).Select(at => n[2 * at] / n[2 * at + 1]).Distinct().Count() == n.Count / 2);

    /// <summary>The indices of the fractions, from the greatest one to the least or the other way round.</summary>
    protected List<int> Ordered(bool greatestFirst) =>
        [.. Enumerable.Range(0, Count).OrderBy(at => greatestFirst ? -Value(at) : Value(at))];
}

/// <summary>The greater or the smaller of two: the texts 1 to 3 ask for the greater one, 4 to 6 for the smaller one.</summary>
public abstract class GreaterOrSmaller(int variants) : ComparedFractions(variants)
{
    protected const string Key = "q341_";
    protected string asked = "";
    protected bool AsksGreater => asked is Key + "1" or Key + "2" or Key + "3";
    protected double group;

    protected void DrawPair(double kind) => x = [.. AllDifferent(() => Several(2, (int)kind)), Between(0, 2)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 5).Text(ref asked).Also(Variant).Number(ref group).Letter();

    protected override void Show()
    {
        var order = Ordered(AsksGreater);
        Ask(asked, Written(0), Written(1));
        Answer(Written(order[0]), Written(order[1]));
    }
}

/// <summary>The variants are the ways to draw the fractions.</summary>
public sealed class Fraction454() : GreaterOrSmaller(variants: 3)
{
    protected override void Draw()
    {
        group = Between(1, 2);
        asked = Key + NumberText.Of(3 * (group - 1) + Between(1, 3));
        DrawPair(Variant);
    }
}

/// <summary>The variants are the texts.</summary>
public sealed class Fraction457() : GreaterOrSmaller(variants: 6)
{
    protected override void Draw()
    {
        group = Between(1, 3);
        asked = Key + NumberText.Of(Variant);
        DrawPair(group);
    }
}

/// <summary>Which sign belongs between two fractions?</summary>
public sealed class Fraction455() : ComparedFractions(variants: 3)
{
    protected override void Draw() => x = [.. Several(2, Variant), Between(0, 2)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 5).Also(Variant).Letter();

    protected override void Show()
    {
        Ask("q342");
        Picture(new CompareFigure(Written(0), Written(1)));
        AnswerSign(Value(0), Value(1));
    }
}

/// <summary>Which of three fractions is the greatest (texts 1 to 3) or the least?</summary>
public sealed class Fraction456() : ComparedFractions(variants: 6)
{
    double kind;

    protected override void Draw()
    {
        kind = Between(1, 3);
        x = [.. AllDifferent(() => kind == 3 ? SmallBelow() : Several(3, (int)kind)), Between(0, 2)];
    }

    static List<double> SmallBelow()
    {
        int first = Between(2, 3),
            second = 2 * Between(2, 5),
            third = 2 * first;
        return [Between(1, first - 1), first, Between(1, second - 1), second, Between(1, third - 1), third];
    }

    protected override void Store(StoredValues stored)
    {
        var whole = x.ElementAtOrDefault(6);
        var fractions = x.Take(6).ToList();
        stored.Numbers(fractions, 6).Also(0).Also(0).Number(ref whole).Also($"q343_{Variant}").Also(Variant).Number(ref kind).Letter();
        x = [.. fractions, whole];
    }

    protected override void Show()
    {
        var order = Ordered(greatestFirst: Variant <= 3);
        Ask($"q343_{Variant}", Written(0), Written(1), Written(2));
        Answer(Written(order[0]), Written(order[1]), Written(order[2]), Word("equal_343"));
    }
}
