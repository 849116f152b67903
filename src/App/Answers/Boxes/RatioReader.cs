/*
 * Evaluates an arithmetic text by recursive descent: Sum calls Product, Product calls Number, and
 * Number returns to Sum for a bracket or ends at Single. They share the position at, and nothing
 * here moves it back, so a false result ends the whole reading. Read cuts the text into marks and
 * throws a FormatException unless Sum succeeds and uses up the marks.
 */
using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>Works out exact numbers from the marks of an expression: + - * / %, brackets and Abs. Each part answers whether it could be read.</summary>
partial class RatioReader(string[] marks)
{
    protected readonly string[] marks = marks;
    protected int at;
    public bool AtEnd => at == marks.Length;
    /// <summary>
    /// The empty string past the end matches no operator, so the loops stop there without a bounds
    /// check of their own.
    /// </summary>
    protected string Next => AtEnd ? "" : marks[at];
    protected bool Skip(string mark)
    {
        if (Next != mark) return false;
        at++;
        return true;
    }

    public static Ratio Read(string expression)
    {
        var reader = new RatioReader([.. Marks().Matches(expression).Select(match => match.Value)]);
        return reader.Sum(out var value) && reader.AtEnd ? value : throw new FormatException($"\"{expression}\" can't be worked out.");
    }
    /// <summary>
    /// Blanks match nothing and drop out; an unknown character becomes a mark of its own.
    /// </summary>
    [GeneratedRegex(@"\d+(?:\.\d+)?|Abs|\S")] private static partial Regex Marks();

    protected bool Sum(out Ratio value)
    {
        if (!Product(out value)) return false;
        // Works from left to right: 7-2-1 gives 5, then 4.
        while (Next is "+" or "-")
        {
            var adds = marks[at++] == "+";
            if (!Product(out var other)) return false;
            value = adds ? value + other : value - other;
        }
        return true;
    }
    bool Product(out Ratio value)
    {
        if (!Number(out value)) return false;
        while (Next is "*" or "/" or "%")
        {
            var sign = marks[at++];
            // A zero divisor counts as unreadable, for the remainder too.
            if (!Number(out var other) || (sign != "*" && other.IsZero)) return false;
            value = sign switch { "*" => value * other, "/" => value / other, _ => value % other };
        }
        return true;
    }
    bool Number(out Ratio value)
    {
        if (Next is "-" or "Abs")
        {
            var turns = marks[at++] == "-";
            if (!Number(out value)) return false;
            // Minus turns any value, Abs a negative one: Abs(2-5) reads -3 and gives 3.
            if (turns || value.IsNegative) value = -value;
            return true;
        }
        if (Skip("(")) return Sum(out value) && Skip(")");
        value = default;
        return !AtEnd && Single(out value);
    }
    /// <summary>What stands by itself.</summary>
    protected virtual bool Single(out Ratio value) => Ratio.TryRead(marks[at++], out value);
}
