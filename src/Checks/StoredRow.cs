using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>
/// What the stored values of a question mean: its right answer, and a short sign for the numbers that the pupil sees. Schools keep answers for years,
/// so neither may change.
/// </summary>
public sealed partial record StoredRow(string Variant, string Values, string Right, string Seen)
{
    const char Gap = '\t';

    /// <summary>The file is there in a checkout only.</summary>
    public static string FilePath => Path.Combine(Content.Folder, "..", "tests", "Stock.Tests", "StoredRows.txt");

    /// <summary>
    /// Reads stored values as the question understands them today. The question's number is the seed, so that things without an order of their own, such
    /// as those to sort, always stand in the same one.
    /// </summary>
    public static StoredRow Of(int number, Question entry, int state, IEnumerable<string> values) => Chance.WithSeed(number, () =>
        {
            var drawn = GeneratedQuestion.Of(entry, state, [.. values]);
            return new StoredRow($"{number}_{state}", string.Join('!', values), drawn.RightAnswer, SignOf(drawn, values.Count()));
        });

    /// <summary>The row as its question understands it today. If it can't, the reason stands in place of the right answer.</summary>
    public StoredRow Today(Question entry)
    {
        try
        {
            return Of(Place.Number, entry, Place.State, Values.Split('!'));
        }
        catch (Exception e)
        {
            return this with { Right = e.Message };
        }
    }

    /// <summary>A short hash of the numbers that the pupil sees, without variables that the question has got since.</summary>
    static string SignOf(GeneratedQuestion drawn, int stored)
    {
        var seen = string.Join(
            '\n',
            [
                drawn.Text,
                .. drawn.Labels,
                .. drawn.Choices.Order(StringComparer.Ordinal),
                .. drawn.Shown,
                .. Places(drawn.Question).SkipLast(drawn.Stored.Count - stored),
            ]
        );
        return Convert.ToHexStringLower(
            SHA256.HashData(Encoding.ASCII.GetBytes(string.Join(' ', Numbers().Matches(seen).Select(number => number.Value))))
        )[..4];
    }

    /// <summary>
    /// "1" for each number that its variable can draw today, and "0" for others. Some variables only serve others, and their numbers are never seen.
    /// </summary>
    static IEnumerable<string> Places(Question question)
    {
        var (values, variables) = question switch
        {
            SimpleQuestion simple => (simple.variables, simple.variablesLimitations),
            FractionQuestion { fracvariables: var parts } fraction => (
                [.. parts.SelectMany(part => part)],
                [.. fraction.fracVariablesLimitations.SelectMany(part => part)]
            ),
            _ => (new List<double>(), new List<Limitation>()),
        };
        return values.Zip(variables, (value, variable) => Draws(variable, value, values) ? "1" : "0");
    }

    static bool Draws(Limitation variable, double value, List<double> all) =>
        variable is LimitationLabel formula
            ? NumberText.Of(formula.getNo(all)) == NumberText.Of(value)
            : value * Math.Pow(10, variable.maxFracCount) is var drawn
                && drawn >= variable.minInt
                && drawn <= Math.Max(variable.minInt, variable.maxInt)
                && drawn % Math.Max(1, variable.multiPlayer) == 0;

    /// <summary>Only numbers count, because words may become better.</summary>
    [GeneratedRegex(@"\d+(\.\d+)?")]
    private static partial Regex Numbers();

    // ---- a line of the file

    public static StoredRow Read(string line) =>
        line.Split(Gap) is [var variant, var values, var right, var seen]
            ? new(variant, Plain(values), Plain(right), seen)
            : throw new FormatException($"\"{line}\" is no row.");

    public override string ToString() => string.Join(Gap, Variant, OnOneLine(Values), OnOneLine(Right), Seen);

    static string OnOneLine(string text) => text.Replace("\n", "⏎");

    static string Plain(string text) => text.Replace("⏎", "\n");

    public (int Number, int State) Place =>
        Variant.Split('_') is [var number, var state]
            ? (int.Parse(number, NumberText.Culture), int.Parse(state, NumberText.Culture))
            : throw new FormatException(Variant);
}
