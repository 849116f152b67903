using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Runtime;

/// <summary>The one source of random numbers. Minimum included, maximum excluded; equal or reversed bounds give the minimum.</summary>
public static class Chance
{
    [ThreadStatic]
    static Random? seeded;
    static Random Source => seeded ?? Random.Shared;

    /// <summary>Makes the random numbers that follow on this thread repeatable.</summary>
    public static void Seed(int seed) => seeded = new Random(seed);

    public static void Unseed() => seeded = null;

    /// <summary>Equal texts have equal seeds, on every computer.</summary>
    public static int SeedOf(string text) => BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>Runs some work with a seed of its own, so that it always draws the same numbers, and leaves those of everybody else as they were.</summary>
    public static T WithSeed<T>(int seed, Func<T> work)
    {
        var before = seeded;
        Seed(seed);
        try
        {
            return work();
        }
        finally
        {
            seeded = before;
        }
    }

    public static int Integer(int minimum, int maximum) => maximum <= minimum ? minimum : Source.Next(minimum, maximum);

    public static double Real(double minimum, double maximum) =>
        maximum <= minimum ? minimum : minimum + Source.NextDouble() * (maximum - minimum);

    public static T One<T>(IReadOnlyList<T> of) => of[Integer(0, of.Count)];

    public static void Shuffle<T>(IList<T> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            var other = Integer(0, i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>Draws until something fits. After a bounded number of tries that is an error, never a loop without end.</summary>
    public static T Draw<T>(Func<T> draw, Func<T, bool> fits, string what, int tries = 10_000)
    {
        for (int i = 0; i < tries; i++)
            if (draw() is var value && fits(value))
                return value;
        throw new NothingFitsException($"{what}: nothing fits after {tries} tries.");
    }
}

public sealed class NothingFitsException(string message) : Exception(message);
