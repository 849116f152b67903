namespace Vantoq.Questions.Topics;

/// <summary>Rates with fractions: eight stories.</summary>
public sealed class proportion1() : TopicQuestion(variants: 8)
{
    // x holds numerators and denominators of two fractions, and a whole number
    protected override void Draw() => x = Until(Numbers, Fits);

    List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(2, 5), Between(2, 5), 1, Between(2, 5), 0],
            2 => [Between(2, 5), Between(2, 5), Between(60, 99), 0, 0],
            3 => [Between(1, 5), Between(2, 5), Between(20, 39), Between(3, 6), 0],
            4 => [Between(1, 6), Between(2, 6), Between(1, 9), Between(2, 14), 0],
            5 => [Between(40, 79), Between(5, 7), Between(1, 5), Between(2, 6), Between(2, 4)],
            6 => [Between(1, 5), Between(2, 5), 1, Between(2, 5), 0],
            7 => [Between(2, 8), 0, 0, 0, 0],
            _ => [Between(20, 94), 0, Between(1, 5), Between(2, 6), 0],
        };

    bool Fits(List<double> n) =>
        Variant switch
        {
            1 => n[0] % n[1] != 0,
            2 => n[0] != n[1],
            6 => n[0] < n[1],
            3 => n[0] < n[1] && n[2] * n[3] * n[1] % n[0] == 0,
            4 => n[0] != n[1] && n[2] != n[3],
            5 => n[2] < n[3] && n[0] * n[1] * n[3] % (n[2] + n[3] * n[4]) == 0,
            8 => n[2] < n[3],
            _ => true,
        };

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 5).Letter();

    protected override void Show()
    {
        var (n1, d1, n2, d2, whole) = (x[0], x[1], x[2], x[3], x[4]);
        var key = $"q325_{Variant}";
        switch (Variant)
        {
            case 1:
                Ask(key, WideFrac(n1, d1), WideFrac(n2, d2));
                Answer(Speed(2 * n1 * d2, d1), Speed(n1 * d2, d1), Speed(3 * n1 * d2, d1), Speed(4 * n1 * d2, d1)); // there and back
                break;
            case 2:
                Ask(key, Lowest(n1, d1), n2);
                double Made(int minutes) => Math.Floor(minutes * n2 * d1 / n1);
                Answer(Made(60), Made(30), Made(1), Made(50));
                break;
            case 3:
                Ask(key, n2, Lowest(n1, d1), d2);
                Answer(n2 * d2 * d1 / n1, n2 * d2 * d1 / n1 + 1, n2 * d2 * d1 / n1 - 1, n2 * d2 * d1 / n1 - 2);
                break;
            case 4:
                Ask(key, Lowest(n1, d1), Lowest(n2, d2));
                Answer(
                    Lowest(3 * n1 * d2, 2 * d1 * n2),
                    Lowest(n1 * d2, d1 * n2),
                    Lowest(2 * n1 * d2, d1 * n2),
                    Lowest(n1 * d2, 2 * d1 * n2)
                );
                break;
            case 5:
                Ask(key, n1, $"{whole} {Lowest(n2, d2)}", d1);
                Answer(
                    n1 * d1 * d2 / (n2 + d2 * whole),
                    Math.Floor(n1 * d1 / whole),
                    Math.Floor(n1 * d1 / (n2 + d2 * whole)),
                    Math.Floor(n1 * d1 * d2 / (d2 + n2))
                );
                break;
            case 6:
                Ask(key, Lowest(n1, d1), Lowest(n2, d2));
                Answer(Lowest(n1 * d2, d1), Lowest(n1 * d2 + 1, d1), Lowest(n1 * d2 - 1, d1), Lowest(n1, d2 * d1));
                break;
            case 7:
                Ask(key, n1);
                Answer(4 * n1, 2 * n1, Lowest(n1, 4), Lowest(n1, 2));
                break;
            default:
                Ask(key, $"0.{n1}", Lowest(n2, d2));
                Answer(Lowest(n1 * d2, 100 * n2), Lowest(n1 * d2, n2), Lowest(n1 * n2, 100 * d2), Lowest(n1 * n2, d2));
                break;
        }
    }

    static string Lowest(double above, double below) =>
        Reduced(above, below) is (var a, 1) ? NumberText.Of(a) : WideFrac(Reduced(above, below).Above, Reduced(above, below).Below);

    static Phrase Speed(double above, double below) => $"{Lowest(above, below)} km/h";
}

/// <summary>Which of two rates is greater? Is a sentence about rates right? Or what does a formula say?</summary>
public sealed class proportion3() : TopicQuestion(variants: 5)
{
    protected override void Draw() =>
        x = Variant switch
        {
            1 => Until<List<double>>(
                () => [Between(200, 499), Multiple(10, 100, 190), Between(50, 199), Multiple(10, 10, 60), 0, 0, 0, 0],
                n => Math.Floor(n[0] / n[1]) != Math.Floor(n[2] / n[3])
            ),
            2 => Until<List<double>>(
                () => [.. Rate(3, 5), .. Rate(3, 5), .. Rate(6, 9), .. Rate(2, 4)],
                n => n[0] < n[1] && n[2] < n[3] && n[4] < n[5] && n[6] < n[7] && First(n) != Second(n)
            ),
            _ => [0, 0, 0, 0, 0, 0, 0, 0],
        };

    static double[] Rate(int middle, int most) => [Between(1, middle), Between(middle, most)];

    static double First(List<double> n) => n[0] * n[3] / (n[2] * n[1]);

    static double Second(List<double> n) => n[4] * n[7] / (n[6] * n[5]);

    static Phrase Lowest(double above, double below) => WideFrac(Reduced(above, below).Above, Reduced(above, below).Below);

    protected override void Store(StoredValues stored) => StoreVariant(stored).Numbers(x, 8).Letter();

    protected override void Show()
    {
        var key = $"q328_{Variant}";
        if (Variant == 2)
            Ask(key, [.. Enumerable.Range(0, 4).Select(i => Lowest(x[2 * i], x[2 * i + 1]))]);
        else if (Variant == 5)
            Ask(key, @"\frac{y - v}{m}");
        else
            Ask(key);
        if (Variant is 3 or 4)
        {
            AnswerWhether(Variant == 3, "correct", "wrong");
            return;
        }
        var isFirst = Variant switch
        {
            1 => x[0] / x[1] > x[2] / x[3],
            2 => First(x) > Second(x),
            _ => false,
        };
        AnswerWhether(isFirst, key + "_a", key + "_b");
    }
}

/// <summary>The price of some kilograms is known: what do others cost? x holds the price, its kilograms, and the other ones.</summary>
public sealed class proportion4 : TopicQuestion
{
    protected override void Draw() =>
        x = Until<List<double>>(() => [Between(10, 19), Between(2, 5), Between(5, 14)], n => n[0] * n[2] % n[1] == 0 && n[2] != n[1]);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var right = x[0] * x[2] / x[1];
        Ask("q336");
        Answer(right, right + 1, right - 1, right + 2);
    }
}
