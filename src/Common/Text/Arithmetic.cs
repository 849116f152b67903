using System.Globalization;

namespace Vantoq.Common;

/// <summary>
/// Works out the small arithmetic of question formulas: + - * / % ^, brackets and numbers, nothing else.
/// Decimal numbers, so that 12.3 - 12 is 0.3; whatever can't be worked out is refused, and nothing takes long.
/// </summary>
public static class Arithmetic
{
    /// <summary>The result as text. An empty expression stays empty, and 'a text in quotes' is taken as it stands.</summary>
    public static bool TryEvaluate(string expression, out string result, bool withPowers = false)
    {
        var trimmed = expression.AsSpan().Trim();
        if (trimmed is "")
        {
            result = "";
            return true;
        }
        if (trimmed is ['\'', .. var quoted, '\''] && !quoted.Contains('\''))
        {
            result = quoted.ToString();
            return true;
        }
        var done = TryEvaluateNumber(trimmed, out var number, withPowers);
        result = done ? Text(number) : "";
        return done;
    }

    public static string Evaluate(string expression) =>
        TryEvaluate(expression, out var result, withPowers: true)
            ? result
            : throw new FormatException($"\"{expression}\" can't be worked out.");

    public static bool TryEvaluateNumber(ReadOnlySpan<char> expression, out decimal value, bool withPowers = false)
    {
        value = 0;
        try
        {
            var reader = new Reader(expression, withPowers);
            if (!reader.Sum(out value) || !reader.AtEnd)
                return false;
            value = Settled(value);
            return true;
        }
        catch (ArithmeticException)
        {
            return false; // too large, or divided by next to nothing
        }
    }

    /// <summary>Never with an exponent: 0.00001, not 1E-05.</summary>
    public static string Text(decimal value) => value == 0 ? "0" : value.ToString("0.############################", NumberText.Culture);

    /// <summary>Fifteen significant digits, so that 10 / 3 * 3 is 10.</summary>
    static decimal Settled(decimal value) =>
        decimal.IsInteger(value) ? value : decimal.Parse(value.ToString("E14", NumberText.Culture), NumberStyles.Float, NumberText.Culture);

    public static bool TryRead(ReadOnlySpan<char> text, out decimal value) =>
        decimal.TryParse(text, NumberStyles.Float, NumberText.Culture, out value);

    /// <summary>Goes through the expression once, from the left. Each part answers whether it could be read.</summary>
    ref struct Reader(ReadOnlySpan<char> text, bool withPowers)
    {
        const int DeepestBrackets = 100;
        readonly ReadOnlySpan<char> text = text;
        int at,
            depth;

        public bool AtEnd => Next() == '\0';

        char Next()
        {
            while (at < text.Length && char.IsWhiteSpace(text[at]))
                at++;
            return at < text.Length ? text[at] : '\0';
        }

        public bool Sum(out decimal value)
        {
            if (!Product(out value))
                return false;
            while (Next() is var sign and ('+' or '-'))
            {
                at++;
                if (!Product(out var other))
                    return false;
                value = sign == '+' ? value + other : value - other;
            }
            return true;
        }

        bool Product(out decimal value)
        {
            if (!Signed(out value))
                return false;
            while (Next() is var sign and ('*' or '/' or '%'))
            {
                at++;
                if (!Signed(out var other) || (sign != '*' && other == 0))
                    return false;
                value = sign switch
                {
                    '*' => value * other,
                    '/' => value / other,
                    _ => Remainder(value, other),
                };
            }
            return true;
        }

        /// <summary>Quotients such as 10 / 3 * 3 are a hair off; that mustn't show in a remainder.</summary>
        static decimal Remainder(decimal value, decimal other) => decimal.Round(value, 15) % decimal.Round(other, 15);

        bool Signed(out decimal value)
        {
            var negative = false;
            // A minus directly before a number belongs to it, since it comes from a filled-in value: -3^2 is 9.
            while (Next() is var sign and ('+' or '-') && !(sign == '-' && StartsNumber(at + 1)))
            {
                at++;
                negative ^= sign == '-';
            }
            if (!Power(out value))
                return false;
            if (negative)
                value = -value;
            return true;
        }

        readonly bool StartsNumber(int place) => place < text.Length && (char.IsAsciiDigit(text[place]) || text[place] == '.');

        bool Power(out decimal value)
        {
            if (!Atom(out value))
                return false;
            while (Next() == '^')
            {
                at++;
                if (!withPowers || !Atom(out var exponent) || !Raise(value, exponent, out value))
                    return false;
            }
            return true;
        }

        static bool Raise(decimal number, decimal exponent, out decimal value)
        {
            value = 1;
            if (decimal.IsInteger(exponent) && Math.Abs(exponent) <= 100)
            {
                for (int i = 0; i < Math.Abs(exponent); i++)
                    value *= number;
                if (exponent < 0 && value == 0)
                    return false;
                if (exponent < 0)
                    value = 1 / value;
                return true;
            }
            var real = Math.Pow((double)number, (double)exponent);
            if (!double.IsFinite(real))
                return false;
            value = (decimal)real;
            return true;
        }

        bool Atom(out decimal value)
        {
            value = 0;
            if (Next() != '(')
                return Number(out value);
            at++;
            if (++depth > DeepestBrackets || !Sum(out value) || Next() != ')')
                return false;
            depth--;
            at++;
            return true;
        }

        bool Number(out decimal value)
        {
            var start = at;
            if (at < text.Length && text[at] == '-')
                at++;
            while (StartsNumber(at))
                at++;
            if (at < text.Length && text[at] is 'e' or 'E')
            {
                var mark = at++;
                if (at < text.Length && text[at] is '+' or '-')
                    at++;
                if (!StartsNumber(at))
                    at = mark;
                while (StartsNumber(at))
                    at++;
            }
            return TryRead(text[start..at], out value);
        }
    }
}
