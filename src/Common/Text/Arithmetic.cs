using System.Globalization;

namespace Vantoq.Common;

/// <summary>
/// Evaluates arithmetic expressions in questions, such as "2 * (3 + 4) % 5". Expressions consist of numbers, brackets and + - * / % ^.
/// They are calculated with decimals instead of binary floating-point numbers, so that 12.3 - 12 is exactly 0.3.
/// </summary>
public static class Arithmetic
{
    /// <summary>Evaluates an expression and formats the result. An empty expression gives "", and a text in single quotes gives that text.</summary>
    public static bool TryEvaluate(string expression, out string result, bool allowPowers = false)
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
        var isEvaluated = TryEvaluateNumber(trimmed, out var number, allowPowers);
        result = isEvaluated ? Format(number) : "";
        return isEvaluated;
    }

    public static string Evaluate(string expression) =>
        TryEvaluate(expression, out var result, allowPowers: true)
            ? result
            : throw new FormatException($"\"{expression}\" can't be worked out.");

    public static bool TryEvaluateNumber(ReadOnlySpan<char> expression, out decimal value, bool allowPowers = false)
    {
        value = 0;
        try
        {
            var parser = new Parser(expression, allowPowers);
            if (!parser.TryParseSum(out value) || !parser.IsAtEnd)
                return false;
            value = RoundToFifteenDigits(value);
            return true;
        }
        catch (ArithmeticException)
        {
            return false; // the result is too large for a decimal
        }
    }

    /// <summary>Formats a number without an exponent: 0.00001, not 1E-05.</summary>
    public static string Format(decimal value) => value == 0 ? "0" : value.ToString("0.############################", NumberText.Culture);

    /// <summary>Rounds to fifteen significant digits, so that 10 / 3 * 3 gives 10.</summary>
    static decimal RoundToFifteenDigits(decimal value) =>
        decimal.IsInteger(value) ? value : decimal.Parse(value.ToString("E14", NumberText.Culture), NumberStyles.Float, NumberText.Culture);

    public static bool TryParse(ReadOnlySpan<char> text, out decimal value) =>
        decimal.TryParse(text, NumberStyles.Float, NumberText.Culture, out value);

    /// <summary>
    /// A recursive-descent parser that evaluates the expression while it reads. Its methods return false if the expression is invalid.
    /// </summary>
    ref struct Parser(ReadOnlySpan<char> text, bool allowPowers)
    {
        /// <summary>How deeply brackets can be nested. Without this limit, a long row of brackets would overflow the stack.</summary>
        const int MaxBracketDepth = 100;
        readonly ReadOnlySpan<char> text = text;
        int position,
            bracketDepth;

        public bool IsAtEnd => PeekCharacter() == '\0';

        char PeekCharacter()
        {
            while (position < text.Length && char.IsWhiteSpace(text[position]))
                position++;
            return position < text.Length ? text[position] : '\0';
        }

        public bool TryParseSum(out decimal value)
        {
            if (!TryParseProduct(out value))
                return false;
            while (PeekCharacter() is var sign and ('+' or '-'))
            {
                position++;
                if (!TryParseProduct(out var operand))
                    return false;
                value = sign == '+' ? value + operand : value - operand;
            }
            return true;
        }

        bool TryParseProduct(out decimal value)
        {
            if (!TryParseSigned(out value))
                return false;
            while (PeekCharacter() is var sign and ('*' or '/' or '%'))
            {
                position++;
                if (!TryParseSigned(out var operand) || (sign != '*' && operand == 0))
                    return false;
                value = sign switch
                {
                    '*' => value * operand,
                    '/' => value / operand,
                    _ => Remainder(value, operand),
                };
            }
            return true;
        }

        /// <summary>The remainder of a division. Rounding first removes the tiny errors of results such as 10 / 3 * 3.</summary>
        static decimal Remainder(decimal dividend, decimal divisor) => decimal.Round(dividend, 15) % decimal.Round(divisor, 15);

        bool TryParseSigned(out decimal value)
        {
            var isNegative = false;
            // a minus directly before a number belongs to the number, because it can come from a variable's value: -3^2 is 9
            while (PeekCharacter() is var sign and ('+' or '-') && !(sign == '-' && IsNumberCharacterAt(position + 1)))
            {
                position++;
                isNegative ^= sign == '-';
            }
            if (!TryParsePower(out value))
                return false;
            if (isNegative)
                value = -value;
            return true;
        }

        readonly bool IsNumberCharacterAt(int index) => index < text.Length && (char.IsAsciiDigit(text[index]) || text[index] == '.');

        bool TryParsePower(out decimal value)
        {
            if (!TryParseOperand(out value))
                return false;
            while (PeekCharacter() == '^')
            {
                position++;
                if (!allowPowers || !TryParseOperand(out var exponent) || !TryRaise(value, exponent, out value))
                    return false;
            }
            return true;
        }

        static bool TryRaise(decimal number, decimal exponent, out decimal result)
        {
            result = 1;
            if (decimal.IsInteger(exponent) && Math.Abs(exponent) <= 100)
            {
                for (int i = 0; i < Math.Abs(exponent); i++)
                    result *= number;
                if (exponent < 0 && result == 0)
                    return false;
                if (exponent < 0)
                    result = 1 / result;
                return true;
            }
            var power = Math.Pow((double)number, (double)exponent);
            if (!double.IsFinite(power))
                return false;
            result = (decimal)power;
            return true;
        }

        bool TryParseOperand(out decimal value)
        {
            value = 0;
            if (PeekCharacter() != '(')
                return TryParseNumber(out value);
            position++;
            if (++bracketDepth > MaxBracketDepth || !TryParseSum(out value) || PeekCharacter() != ')')
                return false;
            bracketDepth--;
            position++;
            return true;
        }

        bool TryParseNumber(out decimal value)
        {
            var start = position;
            if (position < text.Length && text[position] == '-')
                position++;
            while (IsNumberCharacterAt(position))
                position++;
            if (position < text.Length && text[position] is 'e' or 'E')
            {
                var exponentStart = position++;
                if (position < text.Length && text[position] is '+' or '-')
                    position++;
                if (!IsNumberCharacterAt(position))
                    position = exponentStart;
                while (IsNumberCharacterAt(position))
                    position++;
            }
            return TryParse(text[start..position], out value);
        }
    }
}
