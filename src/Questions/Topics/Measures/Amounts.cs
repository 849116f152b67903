namespace Vantoq.Questions.Topics;

/// <summary>
/// Two lengths or two volumes in different units: which sign belongs between them? x holds one amount, then the other one, which can have two units.
/// </summary>
public sealed class Measure928() : TopicQuestion(variants: 4)
{
    protected override void Draw() =>
        x = Variant switch
        {
            1 => NearThousands(Between(1, 8)),
            2 => Litres(Between(11, 49)),
            3 => Millimetres(Between(11, 99), Between(1, 9)),
            _ => Centimetres(Between(2, 59), Between(1, 99)),
        };

    static List<double> NearThousands(double thousands) => [1000 * thousands + Between(-600, 600), thousands, 0];

    static List<double> Litres(double tenths) => [tenths, 100 * tenths + Between(-89, 89), 0];

    static List<double> Millimetres(double centimetres, double more) => [10 * centimetres + more + Between(-20, 20), centimetres, more];

    static List<double> Centimetres(double metres, double more) => [100 * metres + more + Between(-90, 90), metres, more];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var (left, amount, right, other) = Variant switch
        {
            1 => ($"{x[0]} m", x[0], $"{x[1]} km", 1000 * x[1]),
            2 => ($"{NumberText.Of(x[0] / 10)} L", 100 * x[0], $"{x[1]} mL", x[1]),
            3 => ($"{x[1]} cm, {x[2]} mm", 10 * x[1] + x[2], $"{x[0]} mm", x[0]),
            _ => ($"{x[0]} cm", x[0], $"{x[1]} m, {x[2]} cm", 100 * x[1] + x[2]),
        };
        Ask("q71");
        Picture(new CompareFigure(left, right));
        AnswerSign(amount, other);
    }
}

/// <summary>
/// The recipe of a cake: how much is missing for two cakes or more, and how much yeast do several take? x holds the kilograms and grams of flour that
/// are there, or the number of cakes for the yeast, and then the recipe.
/// </summary>
public sealed class Measure9311() : TopicQuestion(variants: 3)
{
    static readonly string[] ingredients = ["flour", "milk", "butter", "yeast"];
    double cakes;

    protected override void Draw() =>
        _ = Until(
            () =>
            {
                cakes = Between(3, 7);
                x =
                [
                    Variant == 3 ? Between(3, 10) : 1,
                    Multiple(10, 20, 90),
                    Multiple(10, 550, 790),
                    Multiple(10, 100, 490),
                    Multiple(10, 100, 190),
                    Multiple(10, 10, 40),
                ];
                return Amounts();
            },
            amounts => amounts.Distinct().Count() == amounts.Length
        );

    /// <summary>Older rows end before the number of cakes.</summary>
    protected override void Store(StoredValues stored) => stored.Numbers(x, 6).Picks().Letter().Number(ref cakes);

    double[] Amounts()
    {
        double there = 1000 * x[0] + x[1],
            flour = x[2],
            milk = x[3],
            yeast = x[5];
        return Variant switch
        {
            1 =>
            [
                2 * flour - there,
                there - 2 * milk,
                2 * flour - there + 1,
                2 * flour - there + 3,
                2 * flour - 1000 * x[0],
                1000 * x[0] - 2 * milk,
            ],
            2 =>
            [
                cakes * flour - there,
                there - milk,
                cakes * flour - there + 1,
                cakes * flour - there + 3,
                cakes * flour - 1000 * x[0],
                cakes * flour,
            ],
            _ => [x[0] * yeast, x[0] * yeast + 1, x[0] * yeast + 2, x[0] + yeast, yeast - x[0], x[0] * yeast - 1],
        };
    }

    protected override void Show()
    {
        if (Variant == 3)
            Ask("q72_2", x[0]);
        else
            Ask(Variant == 1 ? "q72_1" : "q72_11", x[0], x[1], cakes);
        var rows = ingredients.Select((name, i) => new List<string> { Word(name), $"{x[i + 2]} {(name == "milk" ? "mL" : "g")}" });
        Picture(
            new TableFigure(
                [
                    ["", Word("cake")],
                    .. rows,
                ],
                "row"
            )
        );
        Phrase[] amounts = [.. Amounts().Select(amount => (Phrase)$"{amount} g")];
        Answer(amounts[0], amounts[1..]);
    }
}

/// <summary>Months as years: how many are left over? x holds the full years and the months left over.</summary>
public sealed class Measure3 : TopicQuestion
{
    protected override void Draw() => x = [Between(3, 9), Between(3, 9)];

    protected override void Store(StoredValues stored) => stored.Picks().Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask("q276");
        Picture(
            new TableFigure(
                [
                    [Word("q276_a"), NumberText.Of(12 * x[0] + x[1])],
                    [Word("q276_b"), NumberText.Of(x[0])],
                    [Word("q276_c"), "?"],
                ],
                "column"
            )
        );
        Answer(x[1], x[1] + 1, x[1] + 2, x[1] + 3, x[1] - 1, x[1] - 2);
    }
}

/// <summary>What number do the cubes show, if each stands for a thousand?</summary>
public sealed class CubeQuestion : TopicQuestion
{
    protected override void Draw() => x = [Between(1, 10)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected override void Show()
    {
        Ask("q1");
        Picture(new BlocksFigure((int)x[0], 0, 0, 0));
        Answer(1000 * x[0], 1000 * (x[0] + 1), 1000 * (x[0] - 1), 1000 * (x[0] + 2));
    }
}

/// <summary>Four to eight coins or notes: how much is it together? x holds how many there are of each value.</summary>
public abstract class HandfulOfMoney(string key, string unit, int piastres, params int[] values) : TopicQuestion
{
    string unused = "";

    protected override void Draw() =>
        x = Until(
            () =>
            {
                var pieces = Several(Between(4, 8), () => Between(0, values.Length - 1));
                return values.Select((_, i) => (double)pieces.Count(piece => piece == i)).ToList();
            },
            IsLarge
        );

    /// <summary>The total is over 25, because one wrong answer is 25 less.</summary>
    bool IsLarge(List<double> counts) => Total(counts) > 25;

    protected override void Store(StoredValues stored) => stored.Text(ref unused).Numbers(x, values.Length).Letter();

    double Total(List<double> counts) => counts.Zip(values, (count, value) => count * value).Sum();

    protected override void Show()
    {
        var total = Total(x);
        Ask(key);
        Picture(new MoneyFigure([.. values.SelectMany((value, i) => Enumerable.Repeat(value * piastres, (int)x[i]))]));
        Answer(total + unit, total + 25 + unit, total - 25 + unit, total + 10 + unit);
    }
}

public sealed class TimeAndDecades124() : HandfulOfMoney("q144", "", 1, 5, 10, 25, 50);

public sealed class TimeAndDecades155() : HandfulOfMoney("q156", " JD", 100, 1, 5, 10, 20, 50);
