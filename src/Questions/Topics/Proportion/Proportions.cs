namespace Vantoq.Questions.Topics;

/// <summary>An equation between two fractions, one of which has an unknown number. The drawn numbers are those in the fractions.</summary>
public sealed class proportion2() : TopicQuestion(variants: 3)
{
    protected override void Draw() =>
        x = Until<List<double>>(
            () =>
                Variant switch
                {
                    1 => [Between(1, 9), Between(2, 34), 0, Between(2, 8)],
                    2 => [Between(1, 5), Between(6, 10), Between(1, 9), Between(1, 9)],
                    _ => [Between(1, 10), Between(11, 29), Between(1, 19), 0],
                },
            n => Solutions(n).Distinct().Count() == 4
        );

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 4).Letter();

    /// <summary>The right solution, then three wrong ones.</summary>
    List<(double Above, double Below)> Solutions(List<double> n)
    {
        var (n1, d1, n2, d2) = (n[0], n[1], n[2], n[3]);
        List<(double Above, double Below)> all = Variant switch
        {
            1 => [(n1 * d2, d1), (d1, n1 * d2), (n1, d1 * d2), (d1 * d2, n1)],
            2 => [(n1 * d2 + d1 * n2, d1 - n1), (d2 + n2 * d1, d1 - n1), (n1 * d2 + n2 * d1, n1), (d1 - n1, n1 * d2 + d1 * n2)],
            _ => [(n2 * d1, d1 + n1), (n2 * d1, d1 - n1), (d1 - n1, d1 * n2), (d1 + n1, d1 * n2)],
        };
        return all.ConvertAll(solution => Reduced(solution.Above, solution.Below));
    }

    protected override void Show()
    {
        var other = Variant switch
        {
            1 => Fraction("x", $"{x[3]}"),
            2 => Fraction($"x - {x[2]}", $"x + {x[3]}"),
            _ => Fraction($"{x[2]} - x", "x"),
        };
        Ask("q326_123", Frac(x[0], x[1]), other);
        var solutions = Solutions(x)
            .ConvertAll(solution => solution is (var whole, 1) ? (Phrase)$"x = {whole}" : $"x = {Frac(solution.Above, solution.Below)}");
        Answer(solutions[0], solutions[1], solutions[2], solutions[3]);
    }

    static Phrase Fraction(Phrase above, Phrase below) => $@"\frac{{{$"{above}"}}}{{{$"{below}"}}}";
}

/// <summary>Do two ratios form a proportion? x holds the two terms of each.</summary>
public sealed class proportion5() : TopicQuestion(variants: 2)
{
    protected override void Draw()
    {
        var (ratio, factor) = (Different(2, 2, 12), Between(2, 4));
        x = [.. ratio, factor * ratio[0], factor * ratio[1] + One(0, 0, 1, 2)]; // half of them do
    }

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 4).Letter();

    protected override void Show()
    {
        if (Variant == 2)
            Ask("q346_2", WideFrac(x[0], x[1]), WideFrac(x[2], x[3]));
        else
            Ask("q346_1");
        AnswerWhether(x[0] * x[3] == x[1] * x[2]);
    }
}

/// <summary>Is this a proportional relation? Five stories with fixed replies.</summary>
public sealed class proportion6() : TopicQuestion(variants: 5)
{
    static readonly bool[] isProportional = [true, false, true, false, true];

    // x holds numerators and denominators of two fractions, and a whole number
    protected override void Draw() =>
        x = Variant switch
        {
            1 => [Between(1, 3), Between(5, 9), 1, Between(3, 7), Between(10, 39)],
            2 => [Between(25, 79), 0, Between(15, 24), 0, 0],
            3 => [Between(11, 29), 0, 0, 0, 0],
            4 => [Between(11, 20), 0, 0, 0, 0],
            _ => [0, 0, 0, 0, 0],
        };

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 5).Letter();

    protected override void Show()
    {
        if (Variant == 1)
            Ask("q345_1", WideFrac(Reduced(x[0], x[1]).Above, Reduced(x[0], x[1]).Below, x[4]), WideFrac(x[2], x[3]));
        else
            Ask($"q345_{Variant}", x[0], x[2]);
        AnswerWhether(isProportional[Variant - 1]);
    }
}
