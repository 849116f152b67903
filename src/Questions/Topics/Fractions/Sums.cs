namespace Vantoq.Questions.Topics;

/// <summary>Two fractions with one denominator, added or taken from each other: x holds both numerators and the denominator.</summary>
public abstract class LikeFractions(int variants = 1) : TopicQuestion(variants)
{
    protected static double UpTo(double most) => Between(1, (int)Math.Max(1, most));

    protected void DrawDifference() =>
        x = Until<List<double>>(
            () =>
            {
                var below = Between(3, 9);
                return [Between(2, below - 1), Between(1, below - 1), below];
            },
            n => n[1] < n[0]
        );

    /// <summary>Draws two parts of a whole. The second one lacks at least "missing" parts to be a whole by itself.</summary>
    protected void DrawParts(int leastBelow, int missing) =>
        x = Until<List<double>>(
            () =>
            {
                var below = Between(leastBelow, 9);
                return [UpTo(below - 2), UpTo(below - missing), below];
            },
            n => n[0] + n[1] <= n[2]
        );

    protected static string Lowest(double above, double below)
    {
        var (top, bottom) = Reduced(above, below);
        return above == below ? "1"
            : above == 0 ? Frac(0, below)
            : WideFrac(top, bottom);
    }

    protected void AskFor(string key) => Ask(key, WideFrac(x[0], x[2]), WideFrac(x[1], x[2]));

    /// <summary>Offers the sum. Wrong answers subtract the fractions, multiply the numerators, or add the denominators as well.</summary>
    protected void AnswerSum()
    {
        var (first, second, below) = (x[0], x[1], x[2]);
        var product = first == 2 && second == 2 ? 3 : first * second; // 2 × 2 is 2 + 2
        Answer(
            Lowest(first + second, below),
            Lowest(Math.Abs(first - second), below),
            WideFrac(product, below),
            WideFrac(first + second, 2 * below)
        );
    }

    protected void AnswerDifference()
    {
        var (first, second, below) = (x[0], x[1], x[2]);
        Answer(
            Lowest(first - second, below),
            WideFrac(first + second, below),
            WideFrac(first - second, 2 * below),
            WideFrac(first - second, below + 1)
        );
    }
}

public sealed class Fraction424() : LikeFractions(variants: 2)
{
    protected override void Draw() => DrawParts(leastBelow: 2, missing: 2);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Also($"q329_{Variant}").Letter();

    protected override void Show()
    {
        AskFor($"q329_{Variant}");
        AnswerSum();
    }
}

public sealed class Fraction425 : LikeFractions
{
    protected override void Draw() => DrawParts(leastBelow: 3, missing: 1);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        AskFor("q330");
        AnswerSum();
    }
}

public sealed class Fraction426() : LikeFractions(variants: 2)
{
    protected override void Draw() => DrawDifference();

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Also($"q331_{Variant}").Letter();

    protected override void Show()
    {
        AskFor($"q331_{Variant}");
        AnswerDifference();
    }
}

/// <summary>A sum or a difference of two fractions with the same denominator. The bank says "-" for a difference.</summary>
public abstract class SumOrDifference(string sign) : LikeFractions
{
    double form;
    protected bool Adds { get; } = sign is not ("-" or "1");

    /// <summary>Half of the results are shown in lowest terms.</summary>
    protected bool InLowestTerms => form is 1 or 3;
    protected double Result => Adds ? x[0] + x[1] : x[0] - x[1];

    protected void DrawSum(int mostBelowWhole)
    {
        var below = Between(3, 9);
        var first = UpTo(below - mostBelowWhole - (mostBelowWhole == 1 ? Between(0, 1) : 0));
        x = [first, UpTo(below - first - mostBelowWhole), below];
    }

    protected override void Draw()
    {
        form = Between(1, 4);
        if (Adds)
            DrawSum(1);
        else
            DrawDifference();
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter().Number(ref form);
}

/// <summary>The result is chosen; with "Pic_Prefab" 2 the first fraction (1), the second (2) or the result is typed into the equation.</summary>
public sealed class FractionSubtraction_addition(
    string qusid,
    string Subtraction_addition,
    string qImg,
    int Pic_Prefab,
    int PrefabAnswerLocation
) : SumOrDifference(Subtraction_addition)
{
    protected override void Draw()
    {
        base.Draw();
        if (Adds && Pic_Prefab == 2)
            DrawSum(2);
    }

    protected override void Show()
    {
        AskFor(qusid);
        if (Pic_Prefab == 2)
            ShowEquation();
        else if (Adds)
            AnswerSum();
        else
            AnswerDifference();
    }

    void ShowEquation()
    {
        var (first, second, below) = (x[0], x[1], x[2]);
        var (above, under) = InLowestTerms ? Reduced(Result, below) : (Result, below);
        Phrase sign = Adds ? "+" : "-";
        if (PrefabAnswerLocation == 1)
            Label(second, below, above, under, sign);
        else if (PrefabAnswerLocation == 2)
            Label(first, below, above, under, sign);
        else
            Label(first, below, second, below, sign);
        Boxes(
            int.Parse(qImg, NumberText.Culture),
            PrefabAnswerLocation switch
            {
                1 => [first, below],
                2 => [second, below],
                _ => [above, under],
            }
        );
    }
}

/// <summary>Any two fractions of a given denominator that make the result.</summary>
public sealed class FractionAddition(string qusid, string Subtraction_addition, string Pic_Prefab) : SumOrDifference(Subtraction_addition)
{
    protected override void Show()
    {
        // The answer that solutions show: it follows from what the screen says, not from how the result was drawn.
        var (first, second, below) = Adds ? (Result - 1, 1, x[2]) : (Result + 1, 1, x[2]);
        Phrase sign = Adds ? "+" : "-";
        Ask(qusid, below, WideFrac(Result, below));
        Label(Result, below, sign);
        Boxes(int.Parse(Pic_Prefab, NumberText.Culture), first, below, second, below);
        OrWhere($"((@b0@/@b1@){sign}(@b2@/@b3@))=({Result}/{below})!@b1@={below}!@b3@={below}!@b0@isInt!@b1@isInt!@b2@isInt!@b3@isInt");
    }
}
