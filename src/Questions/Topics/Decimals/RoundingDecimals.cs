namespace Vantoq.Questions.Topics;

/// <summary>A decimal is rounded. Wrong answers are numbers beside the right one, and the decimal rounded to another place.</summary>
public abstract class RoundedDecimal() : TopicQuestion(variants: 3)
{
    protected abstract int LeastWhole { get; }
    protected abstract int MostWhole { get; }

    protected override void Draw() => x = [Between(LeastWhole, MostWhole) + Between(1, 9) / 10.0 + Between(1, 9) / 100.0];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    /// <summary>Decimal arithmetic: equal numbers must be exactly equal, or one would be offered twice.</summary>
    protected decimal Number => (decimal)x[0];

    protected decimal Rounded(int places) => Math.Round(Number, places, MidpointRounding.AwayFromZero);

    protected static decimal Step(int places) =>
        places switch
        {
            0 => 1,
            1 => .1m,
            _ => .01m,
        };

    /// <summary>Rounded in the wrong direction.</summary>
    protected decimal Astray(int places) => Rounded(places) + (Rounded(places) > Number ? -Step(places) : Step(places));

    protected static Phrase[] Numbers(params decimal[] numbers) => Array.ConvertAll(numbers, number => (Phrase)(double)number);
}

public sealed class Decimals4610 : RoundedDecimal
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
        var whole = Math.Floor(Number);
        Ask($"q274_{Variant}");
        Answer((double)Rounded(0), Numbers(Astray(0), whole - 1, whole + 2));
    }
}

/// <summary>A decimal is rounded to ones in the first variant, and to tenths in the others.</summary>
public sealed class Decimals469 : RoundedDecimal
{
    protected override int LeastWhole => 1;
    protected override int MostWhole => 19;

    protected override void Show()
    {
        var tenths = Math.Floor(10 * Number) / 10;
        Ask($"q273_{Variant}");
        if (Variant == 1)
            Answer((double)Rounded(0), Numbers(Astray(0), Number + .01m, Rounded(1)));
        else
            Answer((double)Rounded(1), Numbers(Astray(1), Variant == 2 ? tenths - .1m : tenths + .2m, Rounded(0)));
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

    /// <summary>A number with tenths (parts 10) or hundredths (100), but never with exactly one half.</summary>
    double Number(double parts) => Between(1, 9) + Until(() => Between((int)parts / 10, (int)parts - 1) / parts, part => part != .5);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        var right = Math.Round(x[0]) + Math.Round(x[1]);
        Ask("q20");
        Answer(right, right - 1, right - 2, right + 1);
    }
}

/// <summary>A decimal is rounded to ones, tenths or hundredths, by variant. One wrong answer is rounded to another place.</summary>
public abstract class RoundedToPlace(string key, int leastWhole, int mostWhole, int[] otherPlaces) : RoundedDecimal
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
        var places = Variant - 1;
        decimal right = Rounded(places),
            step = Step(places);
        var other = places == 0 && mostWhole == 0 ? right + .1m : right - step; // no carton holds −1 L
        Ask($"{key}_{Variant}");
        Answer((double)right, Numbers(right + step, other, Rounded(otherPlaces[places])));
    }
}

public sealed class Decimals6410() : RoundedToPlace("q566", 0, 0, otherPlaces: [2, 2, 0]);

public sealed class Decimals644() : RoundedToPlace("q106", 1, 19, otherPlaces: [1, 2, 1]);

/// <summary>Two decimals are rounded and then added, or subtracted.</summary>
public sealed class Decimals664() : TopicQuestion(variants: 3)
{
    // x holds the decimal places to round to, then both numbers
    protected override void Draw() =>
        x = Until<List<double>>(
            () =>
            {
                var whole = Variant == 3 ? Between(24, 26) : Between(3, 89);
                var second = Variant switch
                {
                    1 => Between(1, 89) + Part(),
                    2 => whole - Between(1, 2) + Part(),
                    _ => 23.35,
                };
                return [Between(0, 2), whole + Part(), second];
            },
            n => Result(n) > .2 // or a wrong answer would be below 0
        );

    static double Part() => Between(11, 98) / 100.0 + Between(1, 9) / 1000.0;

    double Result(List<double> n)
    {
        decimal first = Rounded(n[1], (int)n[0]),
            second = Rounded(n[2], (int)n[0]);
        return (double)(Variant == 1 ? first + second : first - second);
    }

    static decimal Rounded(double number, int place) => Math.Round((decimal)number, place, MidpointRounding.AwayFromZero);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var right = Result(x);
        Ask(
            Variant switch
            {
                1 => "q117_1",
                2 => "q117_2",
                _ => "q117_6",
            },
            Word($"q117_{3 + x[0]}"),
            x[1],
            x[2]
        );
        double[] mistakes = Variant == 1 ? [1, .2, .1] : [right < 2 ? 1 : -1, -.1, -.2];
        Answer(right, [.. mistakes.Select(mistake => (Phrase)Math.Round(right + mistake, 2))]);
    }
}
