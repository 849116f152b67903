namespace Vantoq.Questions.Topics;

/// <summary>A decimal is rounded. Wrong answers are its neighbour on the other side, the number rounded to another place, and a number a step further.</summary>
public abstract class RoundedDecimal(int variants) : TopicQuestion(variants)
{
    protected abstract int LeastWhole { get; }
    protected abstract int MostWhole { get; }

    public override bool AsksWhichOfThese => true;

    protected override void Draw() => x = [Between(LeastWhole, MostWhole) + Between(1, 9) / 10.0 + Between(1, 9) / 100.0];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected void AnswerRounded(int places)
    {
        // Decimal arithmetic: they must be exactly equal where they are, or one would be offered twice.
        decimal number = (decimal)x[0],
            step = places switch
            {
                0 => 1,
                1 => .1m,
                _ => .01m,
            };
        decimal right = Rounded(places),
            away = right > number ? step : -step;
        List<decimal> further = [right + away, right - 2 * away];
        if (Math.Floor(number * 100) % 2 == 0) // so the right one can be the smallest, or the greatest
            further.Reverse();
        var elsewhere = new[] { places + 1, Math.Max(0, places - 1) }.Select(Rounded).Where(IsWrong).Take(1);
        List<decimal> wrong = [right - away, .. elsewhere, .. further, right + 2 * away];
        Answer((double)right, [.. wrong.Where(IsWrong).Distinct().Take(3).Select(other => (Phrase)(double)other)]);

        decimal Rounded(int places) => Math.Round(number, places, MidpointRounding.AwayFromZero);
        bool IsWrong(decimal other) => other >= 0 && other != right && other != number;
    }
}

public sealed class Decimals4610() : RoundedDecimal(3)
{
    protected override int LeastWhole => Variant == 1 ? 1 : 10;
    protected override int MostWhole =>
        Variant switch
        {
            1 => 9,
            2 => 79,
            _ => 19,
        };

    protected override void Show()
    {
        Ask($"q274_{Variant}");
        AnswerRounded(0);
    }
}

/// <summary>To ones, then to tenths.</summary>
public sealed class Decimals469() : RoundedDecimal(3)
{
    protected override int LeastWhole => 1;
    protected override int MostWhole => 19;

    protected override void Show()
    {
        Ask($"q273_{Variant}");
        AnswerRounded(Variant == 1 ? 0 : 1);
    }
}

/// <summary>An estimate of a sum: both numbers are rounded to ones.</summary>
public sealed class Decimals611 : TopicQuestion
{
    protected override void Draw()
    {
        var parts = One(10, 100);
        x = [Number(parts), Number(parts)];
    }

    /// <summary>With as many tenths or hundredths, but no half.</summary>
    double Number(double parts) => Between(1, 9) + Until(() => Between((int)parts / 10, (int)parts - 1) / parts, part => part != .5);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        var right = Math.Round(x[0]) + Math.Round(x[1]);
        Ask("q20");
        Answer(right, right - 1, right - 2, right + 1);
    }
}

/// <summary>To ones, tenths or hundredths, by variant.</summary>
public abstract class RoundedToPlace(string key, int leastWhole, int mostWhole) : RoundedDecimal(3)
{
    protected override int LeastWhole => leastWhole;
    protected override int MostWhole => mostWhole;

    protected override void Draw()
    {
        base.Draw();
        x = [x[0] + Between(1, 9) / 1000.0];
    }

    protected override void Show()
    {
        Ask($"{key}_{Variant}");
        AnswerRounded(Variant - 1);
    }
}

public sealed class Decimals6410() : RoundedToPlace("q566", 0, 0);

public sealed class Decimals644() : RoundedToPlace("q106", 1, 19);

/// <summary>Two decimals are rounded and then added, or subtracted.</summary>
public sealed class Decimals664() : TopicQuestion(variants: 3)
{
    // the place to round to, then the numbers
    protected override void Draw()
    {
        var place = Between(0, 2);
        x = Until<List<double>>(
            () => [place, Variant == 3 ? Number(24, 26) : Number(24, 89), Variant == 3 ? 23.35 : Number(3, 22)],
            n => Variant == 1 || Rounded(n[1], place) - Rounded(n[2], place) > 1
        );
    }

    static double Number(int least, int most) => Between(least, most) + Between(11, 98) / 100.0 + Between(1, 9) / 1000.0;

    static double Rounded(double number, int place) => (double)Math.Round((decimal)number, place, MidpointRounding.AwayFromZero);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var place = (int)x[0];
        double first = Rounded(x[1], place),
            second = Rounded(x[2], place),
            right = Variant == 1 ? first + second : first - second,
            step = Math.Pow(10, -place);
        double Beside(int steps) => Rounded(right + steps * step, place);
        Ask(
            Variant switch
            {
                1 => "q117_1",
                2 => "q117_2",
                _ => "q117_6",
            },
            Word($"q117_{3 + place}"),
            x[1],
            x[2]
        );
        Answer(Beside(0), Beside(1), Beside(-1), Beside(2));
    }
}
