namespace Vantoq.Questions.Topics;

/// <summary>An equation of two fractions with x.</summary>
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
            n => n[0] != n[1] && n[1] != n[3] && Value(n).Above != Value(n).Below
        );

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 4).Letter();

    (double Above, double Below) Value(List<double> n) =>
        Variant switch
        {
            1 => (n[0] * n[3], n[1]),
            2 => (n[0] * n[3] + n[1] * n[2], n[1] - n[0]),
            _ => (n[2] * n[1], n[1] + n[0]),
        };

    protected override void Show()
    {
        var other = Variant switch
        {
            1 => Fraction("x", $"{x[3]}"),
            2 => Fraction($"x - {x[2]}", $"x + {x[3]}"),
            _ => Fraction($"{x[2]} - x", "x"),
        };
        Ask("q326_123", Frac(x[0], x[1]), other);
        var (above, below) = Value(x);
        Answer(Solution(above, below), Solution(below, above), Solution(above + x[1], below), Solution(above, below + 1));
    }

    static Phrase Fraction(Phrase above, Phrase below) => $@"\frac{{{$"{above}"}}}{{{$"{below}"}}}";

    static Phrase Solution(double above, double below) =>
        Reduced(above, below) is (var a, 1) ? $"x = {a}" : $"x = {Frac(Reduced(above, below).Above, Reduced(above, below).Below)}";
}

/// <summary>Do two ratios form a proportion?</summary>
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
        AnswerWhether(x[0] * x[3] == x[1] * x[2], "yes", "no");
    }
}

/// <summary>Is this a proportional relation? Five stories with fixed replies.</summary>
public sealed class proportion6() : TopicQuestion(variants: 5)
{
    static readonly bool[] isProportional = [true, false, true, false, true];

    protected override void Draw() =>
        x = Variant switch
        {
            1 => [Between(2, 9), 0],
            2 => MotherAndSon(Between(15, 24)),
            3 => [Between(11, 29), 0],
            4 => [Between(11, 20), 0],
            _ => [0, 0],
        };

    static List<double> MotherAndSon(double son) => [son + Between(22, 38), son];

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask($"q345_{Variant}");
        AnswerWhether(isProportional[Variant - 1]);
    }
}
