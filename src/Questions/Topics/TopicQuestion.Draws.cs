namespace Vantoq.Questions.Topics;

// What classes draw, and how they write fractions.
public abstract partial class TopicQuestion
{
    /// <summary>A whole number; both bounds are included.</summary>
    protected static int Between(int least, int most) => Chance.Integer(least, most + 1);

    protected static int Multiple(int of, int least, int most) => of * Between((least + of - 1) / of, most / of);

    /// <summary>"TFPrefab_419Q" names the widget 419, and "qImg_84" the picture 84.</summary>
    protected static int NumberIn(string name) => int.Parse(string.Concat(name.Where(char.IsDigit)), NumberText.Culture);

    protected static T One<T>(params IReadOnlyList<T> of) => Chance.One(of);

    protected static List<double> Several(int count, Func<double> draw) => [.. Enumerable.Range(0, count).Select(_ => draw())];

    /// <summary>Whole numbers that all differ, in random order.</summary>
    protected static List<double> Different(int count, int least, int most)
    {
        List<double> all = [.. Enumerable.Range(least, most - least + 1)];
        Chance.Shuffle(all);
        return all[..count];
    }

    /// <summary>Draws anew until it fits. When nothing does, the question fails instead of hanging.</summary>
    protected T Until<T>(Func<T> draw, Func<T, bool> fits) => Chance.Draw(draw, fits, "its numbers");

    /// <summary>
    /// For random parts that are only drawn when the question is shown. Their seed comes from <see cref="x"/>, so they are the same each time.
    /// </summary>
    protected T Same<T>(Func<T> draw) =>
        Chance.WithSeed(x.Aggregate(Variant, (seed, number) => unchecked(seed * 31 + (int)(number * 100))), draw);

    // ---- fractions, in the two forms that answers are stored in

    protected static string Frac(double above, double below) => $@"\frac{{{NumberText.Of(above)}}}{{{NumberText.Of(below)}}}";

    /// <summary>A fraction with a longer line, and with a whole part where there is one.</summary>
    protected static string WideFrac(double above, double below, double whole = 0) =>
        new Fractions(NumberText.Of(above), NumberText.Of(below), NumberText.Of(whole), 1).getFrac(false, false, 45);

    /// <summary>The fraction in lowest terms.</summary>
    protected static (double Above, double Below) Reduced(double above, double below)
    {
        var divisor = (double)System.Numerics.BigInteger.GreatestCommonDivisor((long)above, (long)below);
        return (above / divisor, below / divisor);
    }
}
