using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Runtime;

/// <summary>
/// Gives random numbers to the whole program. Results are always below the given maximum, unless this isn't above the minimum: then the result is the
/// minimum.
/// </summary>
public static class RandomSource
{
    [ThreadStatic]
    static Random? seededRandom;
    static Random Generator => seededRandom ?? Random.Shared;

    /// <summary>From now on, this thread gets random numbers that are the same for the same seed.</summary>
    public static void Seed(int seed) => seededRandom = new Random(seed);

    public static void Unseed() => seededRandom = null;

    /// <summary>Computes a seed from a text. It is the same on every computer.</summary>
    public static int SeedOf(string text) => BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// Calls a function with this seed, so that it always gets the same random numbers. Random numbers outside of the function aren't affected.
    /// </summary>
    public static T RunWithSeed<T>(int seed, Func<T> function)
    {
        var previous = seededRandom;
        Seed(seed);
        try
        {
            return function();
        }
        finally
        {
            seededRandom = previous;
        }
    }

    public static int NextInteger(int minimum, int maximum) => maximum <= minimum ? minimum : Generator.Next(minimum, maximum);

    public static double NextReal(double minimum, double maximum) =>
        maximum <= minimum ? minimum : minimum + Generator.NextDouble() * (maximum - minimum);

    public static T Pick<T>(IReadOnlyList<T> options) => options[NextInteger(0, options.Count)];

    public static void Shuffle<T>(IList<T> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            var swapIndex = NextInteger(0, i + 1);
            (list[i], list[swapIndex]) = (list[swapIndex], list[i]);
        }
    }

    /// <summary>Generates values until one is valid, and returns it. Throws an exception after too many tries.</summary>
    public static T GenerateUntilValid<T>(Func<T> generate, Func<T, bool> isValid, string description, int maxTries = 10_000)
    {
        for (int i = 0; i < maxTries; i++)
            if (generate() is var value && isValid(value))
                return value;
        throw new NoValidValueException($"{description}: nothing fits after {maxTries} tries.");
    }
}

public sealed class NoValidValueException(string message) : Exception(message);
