namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks for the comparison sign between two lengths or two volumes in different units. The random values x are one amount, and then the other one,
/// which can have two units.
/// </summary>
public sealed class Measure928() : TopicQuestion(variants: 4)
{
    protected override void DrawValues() =>
        x = Variant switch
        {
            1 => DrawMetresAndKilometres(DrawInteger(1, 8)),
            2 => DrawLitresAndMillilitres(DrawInteger(11, 49)),
            3 => DrawMillimetres(DrawInteger(11, 99), DrawInteger(1, 9)),
            _ => DrawCentimetres(DrawInteger(2, 59), DrawInteger(1, 99)),
        };

    static List<double> DrawMetresAndKilometres(double thousands) => [1000 * thousands + DrawInteger(-600, 600), thousands, 0];

    static List<double> DrawLitresAndMillilitres(double tenths) => [tenths, 100 * tenths + DrawInteger(-89, 89), 0];

    static List<double> DrawMillimetres(double centimetres, double remainder) =>
        [10 * centimetres + remainder + DrawInteger(-20, 20), centimetres, remainder];

    static List<double> DrawCentimetres(double metres, double remainder) =>
        [100 * metres + remainder + DrawInteger(-90, 90), metres, remainder];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var (leftText, leftAmount, rightText, rightAmount) = Variant switch
        {
            1 => ($"{x[0]} m", x[0], $"{x[1]} km", 1000 * x[1]),
            2 => ($"{NumberText.Format(x[0] / 10)} L", 100 * x[0], $"{x[1]} mL", x[1]),
            3 => ($"{x[1]} cm, {x[2]} mm", 10 * x[1] + x[2], $"{x[0]} mm", x[0]),
            _ => ($"{x[0]} cm", x[0], $"{x[1]} m, {x[2]} cm", 100 * x[1] + x[2]),
        };
        SetQuestionText("q71");
        ShowPicture(new ComparisonFigure(leftText, rightText));
        SetComparisonSignAnswers(leftAmount, rightAmount);
    }
}

/// <summary>
/// Shows the recipe of a cake. Asks how much flour is missing for two or more cakes, or how much yeast several cakes need. The random values x are
/// the flour at hand in kilograms and grams, and then the amounts in the recipe. If the question is about yeast, the first value is the number of
/// cakes.
/// </summary>
public sealed class Measure9311() : TopicQuestion(variants: 3)
{
    static readonly string[] ingredients = ["flour", "milk", "butter", "yeast"];
    double cakes;

    protected override void DrawValues() =>
        _ = DrawUntil(
            () =>
            {
                cakes = DrawInteger(3, 7);
                x =
                [
                    Variant == 3 ? DrawInteger(3, 10) : 1,
                    DrawMultiple(10, 20, 90),
                    DrawMultiple(10, 550, 790),
                    DrawMultiple(10, 100, 490),
                    DrawMultiple(10, 100, 190),
                    DrawMultiple(10, 10, 40),
                ];
                return Amounts();
            },
            amounts => amounts.Distinct().Count() == amounts.Length
        );

    /// <summary>Stores the random values, or restores them. Older results don't have the number of cakes at the end.</summary>
    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 6).WrongAnswerIndices().ScreenLetter().Number(ref cakes);

    /// <summary>The amounts to choose from, in grams: the right one first, and then five wrong ones.</summary>
    double[] Amounts()
    {
        double available = 1000 * x[0] + x[1],
            flour = x[2],
            milk = x[3],
            yeast = x[5];
        return Variant switch
        {
            1 =>
            [
                2 * flour - available,
                available - 2 * milk,
                2 * flour - available + 1,
                2 * flour - available + 3,
                2 * flour - 1000 * x[0],
                1000 * x[0] - 2 * milk,
            ],
            2 =>
            [
                cakes * flour - available,
                available - milk,
                cakes * flour - available + 1,
                cakes * flour - available + 3,
                cakes * flour - 1000 * x[0],
                cakes * flour,
            ],
            _ => [x[0] * yeast, x[0] * yeast + 1, x[0] * yeast + 2, x[0] + yeast, yeast - x[0], x[0] * yeast - 1],
        };
    }

    protected override void Show()
    {
        if (Variant == 3)
            SetQuestionText("q72_2", x[0]);
        else
            SetQuestionText(Variant == 1 ? "q72_1" : "q72_11", x[0], x[1], cakes);
        var rows = ingredients.Select((name, i) => new List<string> { Translate(name), $"{x[i + 2]} {(name == "milk" ? "mL" : "g")}" });
        ShowPicture(
            new TableFigure(
                [
                    ["", Translate("cake")],
                    .. rows,
                ],
                "row"
            )
        );
        FormattedText[] amounts = [.. Amounts().Select(amount => (FormattedText)$"{amount} g")];
        SetAnswers(amounts[0], amounts[1..]);
    }
}

/// <summary>
/// Asks how many months are left over when a number of months is written in years. The random values x are the full years and the months left over.
/// </summary>
public sealed class Measure3 : TopicQuestion
{
    protected override void DrawValues() => x = [DrawInteger(3, 9), DrawInteger(3, 9)];

    protected override void StoreValues(StoredValues stored) => stored.WrongAnswerIndices().Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q276");
        ShowPicture(
            new TableFigure(
                [
                    [Translate("q276_a"), NumberText.Format(12 * x[0] + x[1])],
                    [Translate("q276_b"), NumberText.Format(x[0])],
                    [Translate("q276_c"), "?"],
                ],
                "column"
            )
        );
        SetAnswers(x[1], x[1] + 1, x[1] + 2, x[1] + 3, x[1] - 1, x[1] - 2);
    }
}

/// <summary>Shows cubes that each stand for a thousand, and asks which number they represent together.</summary>
public sealed class CubeQuestion : TopicQuestion
{
    protected override void DrawValues() => x = [DrawInteger(1, 9)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q1");
        ShowPicture(new BaseTenBlocksFigure((int)x[0], 0, 0, 0));
        SetAnswers(1000 * x[0], 1000 * (x[0] + 1), 1000 * (x[0] - 1), 1000 * (x[0] + 2));
    }
}

/// <summary>Shows four to eight coins or notes, and asks for their total value. The random values x say how many there are of each kind.</summary>
public abstract class HandfulOfMoney(string key, string unit, int piastres, params int[] values) : TopicQuestion
{
    /// <summary>The text with which stored results begin. The question doesn't use this text.</summary>
    string unused = "";

    protected override void DrawValues() =>
        x = DrawUntil(
            () =>
            {
                var pieces = DrawMany(DrawInteger(4, 8), () => DrawInteger(0, values.Length - 1));
                return values.Select((_, i) => (double)pieces.Count(piece => piece == i)).ToList();
            },
            HasLargeTotal
        );

    /// <summary>Whether the total is more than 25. Smaller totals aren't possible, because one wrong answer is the total minus 25.</summary>
    bool HasLargeTotal(List<double> counts) => Total(counts) > 25;

    protected override void StoreValues(StoredValues stored) => stored.Text(ref unused).Numbers(x, values.Length).ScreenLetter();

    double Total(List<double> counts) => counts.Zip(values, (count, value) => count * value).Sum();

    protected override void Show()
    {
        var total = Total(x);
        SetQuestionText(key);
        ShowPicture(new MoneyFigure([.. values.SelectMany((value, i) => Enumerable.Repeat(value * piastres, (int)x[i]))]));
        SetAnswers(total + unit, total + 25 + unit, total - 25 + unit, total + 10 + unit);
    }
}

public sealed class TimeAndDecades124() : HandfulOfMoney("q144", "", 1, 5, 10, 25, 50);

public sealed class TimeAndDecades155() : HandfulOfMoney("q156", " JD", 100, 1, 5, 10, 20, 50);
