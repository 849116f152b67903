using System.Numerics;
using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// A recursive-descent parser for formulas such as "floor(@x0@ / 10) * 10" and conditions such as "@b0@ * @b1@ = 24". Numbers are exact, and texts
/// are in 'quotes'. The operators are + - * / % ^ = &lt;&gt; &lt; &gt; &lt;= &gt;= not, and, or. The dictionary "functions" lists the functions.
/// Special conditions are "@b0@ isInt", "@b0@ isNotInt", "ModZero,a,b" (a is divisible by b) and "ModNotZero,a,b". "@b0@.IndexOf(1)" is the second
/// digit of a value. A formula with a syntax error throws a <see cref="FormatException"/>.
/// </summary>
public sealed partial class Calculator
{
    /// <summary>An operand or a result of a formula: a number, a text, or a text together with the number that it expresses.</summary>
    readonly record struct Operand(string? SourceText, Ratio? Number = null)
    {
        /// <summary>The source text, if there is one. Otherwise, the number as a decimal, or with over 12 decimal places as a TeX fraction.</summary>
        public string Text => SourceText ?? Value.DecimalText ?? ToFraction(Value, isMixed: true).Text;

        public static implicit operator Operand(Ratio number) => new(null, number);

        public static implicit operator Operand(bool condition) => new Ratio(condition ? 1 : 0, 1);

        public Ratio Value => Number ?? throw new FormatException($"\"{SourceText}\" is no number.");
    }

    readonly string formula;
    readonly string[] tokens;
    readonly Func<string, string> resolvePlaceholder;
    int position;

    /// <param name="resolvePlaceholder">Returns the value of a placeholder such as "@x0@" or "@tens@".</param>
    Calculator(string formula, Func<string, string> resolvePlaceholder)
    {
        this.formula = formula;
        tokens = [.. TokenPattern().Matches(formula.Replace('×', '*').Replace('÷', '/').Replace('−', '-')).Select(match => match.Value)];
        this.resolvePlaceholder = resolvePlaceholder;
    }

    /// <summary>Matches the tokens of a formula: placeholders ("@x0@"), numbers, quoted texts, words and operators.</summary>
    [GeneratedRegex(@"@[a-zA-Z]+\d*@|\d+(?:\.\d+)?|'[^']*'|[A-Za-z]+|<>|<=|>=|\S")]
    private static partial Regex TokenPattern();

    public static string Evaluate(string formula, Func<string, string> resolvePlaceholder) =>
        new Calculator(formula, resolvePlaceholder).EvaluateWholeFormula().Text;

    public static bool IsTrue(string condition, Func<string, string> resolvePlaceholder) =>
        !new Calculator(condition, resolvePlaceholder).EvaluateWholeFormula().Value.IsZero;

    public static Ratio EvaluateNumber(string formula, Func<string, string> resolvePlaceholder) =>
        new Calculator(formula, resolvePlaceholder).EvaluateWholeFormula().Value;

    /// <summary>Evaluates a formula without placeholders.</summary>
    public static Ratio EvaluateNumber(string calculation) => EvaluateNumber(calculation, placeholder => placeholder);

    /// <summary>Parses and evaluates the whole formula. Text that is left over at its end is a syntax error.</summary>
    Operand EvaluateWholeFormula()
    {
        var result = ParseOr();
        return position == tokens.Length ? result : throw UnreadableFormula();
    }

    FormatException UnreadableFormula() =>
        new($"\"{formula}\" can't be read{(position < tokens.Length ? $" from \"{tokens[position]}\" on" : " to its end")}.");

    /// <summary>Moves past the next token if it is the given one; returns whether it was.</summary>
    bool TryConsume(string token)
    {
        if (position == tokens.Length || tokens[position] != token)
            return false;
        position++;
        return true;
    }

    void Consume(string token)
    {
        if (!TryConsume(token))
            throw UnreadableFormula();
    }

    Operand ParseOr()
    {
        var result = ParseAnd();
        while (TryConsume("or"))
            result = !result.Value.IsZero | !ParseAnd().Value.IsZero;
        return result;
    }

    Operand ParseAnd()
    {
        var result = ParseCondition();
        while (TryConsume("and"))
            result = !result.Value.IsZero & !ParseCondition().Value.IsZero;
        return result;
    }

    Operand ParseCondition()
    {
        if (TryConsume("not"))
            return ParseCondition().Value.IsZero;
        if (TryConsume("ModZero"))
            return ParseRemainder().IsZero;
        if (TryConsume("ModNotZero"))
            return !ParseRemainder().IsZero;
        var left = ParseSum();
        if (TryConsume("isInt"))
            return left.Value.IsWhole;
        if (TryConsume("isNotInt"))
            return !left.Value.IsWhole;
        foreach (var operatorSign in comparisonOperators)
            if (TryConsume(operatorSign))
                return Compare(left, operatorSign, ParseSum());
        return left;
    }

    Ratio ParseRemainder()
    {
        Consume(",");
        var number = ParseSum().Value;
        Consume(",");
        return number % NonZeroDivisor(ParseSum());
    }

    static readonly string[] comparisonOperators = ["=", "<>", "<=", ">=", "<", ">"];

    static bool Compare(Operand left, string operatorSign, Operand right)
    {
        if (left.Number == null || right.Number == null)
            return operatorSign switch
            {
                "=" => left.Text == right.Text,
                "<>" => left.Text != right.Text,
                // texts can't be compared by "<" or ">": reading Value throws an exception if the left operand is a text
                _ => left.Value.IsZero,
            };
        var comparison = left.Value.CompareTo(right.Value);
        return operatorSign switch
        {
            "=" => comparison == 0,
            "<>" => comparison != 0,
            "<=" => comparison <= 0,
            ">=" => comparison >= 0,
            "<" => comparison < 0,
            _ => comparison > 0,
        };
    }

    Operand ParseSum()
    {
        var result = ParseProduct();
        while (true)
            if (TryConsume("+"))
                result = result.Value + ParseProduct().Value;
            else if (TryConsume("-"))
                result = result.Value - ParseProduct().Value;
            else
                return result;
    }

    Operand ParseProduct()
    {
        var result = ParseSigned();
        while (true)
            if (TryConsume("*"))
                result = result.Value * ParseSigned().Value;
            else if (TryConsume("/"))
                result = result.Value / NonZeroDivisor(ParseSigned());
            else if (TryConsume("%"))
                result = result.Value % NonZeroDivisor(ParseSigned());
            else
                return result;
    }

    static Ratio NonZeroDivisor(Operand divisor) =>
        divisor.Value.IsZero ? throw new FormatException("A step divides by 0.") : divisor.Value;

    Operand ParseSigned() => TryConsume("-") ? -ParseSigned().Value : ParsePower();

    Operand ParsePower()
    {
        var result = ParsePrimary();
        return TryConsume("^") ? RaiseToPower(result.Value, ParseSigned().Value) : result;
    }

    Operand ParsePrimary()
    {
        if (TryConsume("("))
        {
            var inner = ParseOr();
            Consume(")");
            return inner;
        }
        if (position == tokens.Length)
            throw UnreadableFormula();
        var token = tokens[position++];
        if (token[0] == '\'')
            return new(token[1..^1]);
        if (token[0] == '@')
            return TryConsume(".") ? ParseDigitAccess(resolvePlaceholder(token)) : ToOperand(resolvePlaceholder(token));
        if (Ratio.TryParse(token, out var number))
            return number;
        if (!functions.TryGetValue(token, out var function) || !TryConsume("("))
        {
            position--;
            throw UnreadableFormula();
        }
        List<Operand> arguments = [];
        do arguments.Add(ParseOr());
        while (TryConsume(","));
        Consume(")");
        try
        {
            return function([.. arguments]);
        }
        catch (IndexOutOfRangeException)
        {
            throw new FormatException($"\"{token}\" needs more than \"{string.Join(", ", arguments.Select(operand => operand.Text))}\".");
        }
    }

    Operand ParseDigitAccess(string text)
    {
        Consume("IndexOf");
        var index = ToInteger(ParsePrimary());
        return index < text.Length ? ToOperand(text[index].ToString()) : throw new FormatException($"{text} has no digit {index}.");
    }

    /// <summary>Converts a placeholder's value to an operand. Fractions are written in TeX, or as "5/2" if they come from answer boxes.</summary>
    static Operand ToOperand(string text)
    {
        if (Ratio.TryParse(text, out var value))
            return new(text, value);
        return new(text, ChoiceNumber.Parse(text) is { SurroundingText: "" } number ? number.Value : null);
    }

    // ---- functions that formulas can call

    static readonly Dictionary<string, Func<Operand[], Operand>> functions = new(StringComparer.OrdinalIgnoreCase)
    {
        ["if"] = args => args[0].Value.IsZero ? args[2] : args[1],
        // in formulas, pick(1, a, b, c) is b, the item with index 1
        ["pick"] = args => args[1 + ToInteger(args[0])],
        ["floor"] = args => args[0].Value.Floor,
        ["round"] = args => RoundToMultiple(args[0].Value, args.Length > 1 ? args[1].Value : new(1, 1)),
        ["abs"] = args => args[0].Value.IsNegative ? -args[0].Value : args[0].Value,
        ["min"] = args => ListItems(args).Min(operand => operand.Value),
        ["max"] = args => ListItems(args).Max(operand => operand.Value),
        ["gcd"] = args =>
            args.Select(operand => operand.Value).Aggregate((a, b) => new(BigInteger.GreatestCommonDivisor(a.Numerator, b.Numerator), 1)),
        ["lcm"] = args =>
            args.Select(operand => operand.Value)
                .Aggregate((a, b) => a * b / new Ratio(BigInteger.GreatestCommonDivisor(a.Numerator, b.Numerator), 1)),
        // in formulas, nth(2, 5, 3, 8) is 5, the second smallest number
        ["nth"] = args => ListItems(args[1..]).OrderBy(operand => operand.Value).ElementAt(ToInteger(args[0]) - 1),
        ["mode"] = args => ListItems(args).GroupBy(operand => operand.Value).MaxBy(group => group.Count())!.First(),
        ["sorted"] = args => JoinList(ListItems(args).OrderBy(operand => operand.Value)),
        // in formulas, row(2, 8, 2) is "2, 4, 6, 8", the numbers from 2 to 8 in steps of 2
        ["row"] = args =>
            new(
                string.Join(
                    ", ",
                    ArithmeticSequence(ToInteger(args[0]), ToInteger(args[1]), args.Length > 2 ? ToInteger(NonZeroDivisor(args[2])) : 1)
                )
            ),
        ["has"] = args => args[0].Text.Contains(args[1].Text, StringComparison.OrdinalIgnoreCase),
        // in formulas, count('fig', list) is how often "fig" is in the list
        ["count"] = args => new Ratio(
            args[1..].SelectMany(operand => ListSeparatorPattern().Split(operand.Text)).Count(text => text == args[0].Text),
            1
        ),
        ["sqrt"] = args => RaiseToPower(args[0].Value, new(1, 2)),
        ["root"] = args => RaiseToPower(args[0].Value, new Ratio(1, 1) / args[1].Value),
        ["sin"] = args => FromDouble(FormulaNotation.EvaluateTrigonometry("SIN", args[0].Value.AsDouble)),
        ["cos"] = args => FromDouble(FormulaNotation.EvaluateTrigonometry("COS", args[0].Value.AsDouble)),
        ["tan"] = args => FromDouble(FormulaNotation.EvaluateTrigonometry("TAN", args[0].Value.AsDouble)),
        ["whole"] = args => PartOfFraction(args[0], "whole"),
        ["above"] = args => PartOfFraction(args[0], "above"),
        ["below"] = args => PartOfFraction(args[0], "below"),
        ["factors"] = args => new(string.Join(", ", FactorsOf(args[0]))),
        // in formulas, pairs(6) is a text with all factor pairs of 6, one on each line: "1 × 6 = 6" and "2 × 3 = 6"
        ["pairs"] = args => new(string.Join("\n", FactorPairsOf(args[0]))),
        ["primes"] = args => new(string.Join(" × ", NumberPrimeFactorsSolutionSteps.CalculatePrimeFactors(ToInteger(args[0])))),
        ["even"] = args => JoinList(ListItems(args).Where(operand => ToInteger(operand) % 2 == 0)),
        ["odd"] = args => JoinList(ListItems(args).Where(operand => ToInteger(operand) % 2 != 0)),
        // in formulas, within(2, 5, list) is a list of those numbers that are between 2 and 5, inclusive
        ["within"] = args =>
            JoinList(
                ListItems(args[2..])
                    .Where(operand => operand.Number is { } x && x.CompareTo(args[0].Value) >= 0 && x.CompareTo(args[1].Value) <= 0)
            ),
        // in formulas, both(list1, list2) is a list of the items that are in both lists
        ["both"] = args => JoinList(ListItems(args[..1]).Where(operand => ListItems(args[1..]).Any(other => other.Text == operand.Text))),
        // in formulas, many(list) is the number of items in the list
        ["many"] = args => new Ratio(ListItems(args).Count(), 1),
        // in formulas, repeats('5 × 5 × 3') groups equal factors as powers, on the lines "3 = 3^{1}" and "5 × 5 = 5^{2}"
        ["repeats"] = args =>
            new(
                string.Join(
                    "\n",
                    GroupEqualFactors(args[0]).Select(equalFactors => $"{string.Join(" × ", equalFactors)} = {PowerNotation(equalFactors)}")
                )
            ),
        ["powers"] = args => new(string.Join(" × ", GroupEqualFactors(args[0]).Select(PowerNotation))),
        // in formulas, differs(3450, 3350) is 100, the highest place value at which the digits differ
        ["differs"] = args =>
            Enumerable
                .Range(-6, 20)
                .Select(PowerOfTen)
                .LastOrDefault(placeValue => DigitAt(args[0].Value, placeValue) != DigitAt(args[1].Value, placeValue), new(1, 1)),
        // in formulas, digit(3450, 100) is 4, the digit at the place value 100
        ["digit"] = args => DigitAt(args[0].Value, args[1].Value),
        ["descending"] = args => JoinList(ListItems(args).OrderByDescending(operand => operand.Value)),
        // the functions from here on return formatted text or TeX
        ["sign"] = args =>
            new(
                args[0].Value.CompareTo(args[1].Value) switch
                {
                    < 0 => "<",
                    0 => "=",
                    _ => ">",
                }
            ),
        ["column"] = args => new(WrittenArithmetic.ColumnTex(args[0].Text, args[1].Value, args[2].Value)),
        ["frac"] = args =>
            new(
                $@"{(args.Length > 2 ? args[0].Text : "")}\frac{{{args[^2].Text}}}{{{args[^1].Text}}}",
                args[^2].Number is { } numerator && args[^1].Number is { IsZero: false } denominator
                    ? numerator / denominator + (args.Length > 2 ? args[0].Value : new(0, 1))
                    : null
            ),
        // in formulas, over(12, a, b) is a text with solution steps that expand the fractions a and b to twelfths
        ["over"] = args => new(string.Join("\n", ExpandToDenominator(args[0].Value, args[1..]))),
        ["simple"] = args => ToFraction(Quotient(args), isMixed: false),
        ["mixed"] = args => ToFraction(Quotient(args), isMixed: true),
        ["places"] = args => new(args[0].Value.AsDouble.ToString("F" + args[1].Text, NumberText.Culture), args[0].Value),
        ["words"] = args => new(NumberWords.Spell(args[0].Value.AsDouble)),
        ["feminine"] = args => new(NumberWords.Spell(args[0].Value.AsDouble, isFeminine: true)),
        // in formulas, inside(-3) is "(-3)": negative numbers get brackets, so that they can follow an operator
        ["inside"] = args => new(args[0].Value.IsNegative ? $"({args[0].Text})" : args[0].Text, args[0].Number),
        ["term"] = args => new(CoefficientTerm(args[0].Value, args[1].Text)),
        ["plus"] = args => new(SignedTerm(args[0].Value, args.Length > 1 ? args[1].Text : "")),
    };

    /// <summary>The numbers from the first to the second parameter, ascending or descending, with the given step.</summary>
    static IEnumerable<string> ArithmeticSequence(int from, int to, int step) =>
        Enumerable.Range(0, Math.Abs(to - from) / step + 1).Select(index => NumberText.Format(from + Math.Sign(to - from) * index * step));

    /// <summary>Matches the separators in a list such as "They chose: apple, fig, apple."</summary>
    [GeneratedRegex(@"[,،:.](?:\s+|$)")]
    private static partial Regex ListSeparatorPattern();

    static Operand JoinList(IEnumerable<Operand> operands) => new(string.Join(", ", operands.Select(operand => operand.Text)));

    /// <summary>Splits texts such as "3, 5, 8" into their items. A number is a single item.</summary>
    static IEnumerable<Operand> ListItems(IEnumerable<Operand> operands) =>
        operands.SelectMany(operand =>
            operand.Number != null ? [operand] : ListSeparatorPattern().Split(operand.Text).Where(text => text != "").Select(ToOperand)
        );

    /// <summary>Groups the factors of a product and sorts the groups: "5 × 3 × 5" has the groups [3] and [5, 5].</summary>
    static IEnumerable<IGrouping<string, string>> GroupEqualFactors(Operand product) =>
        product
            .Text.Split(" × ")
            .GroupBy(factor => factor)
            .OrderBy(equalFactors => NumberText.ParseOrNull(equalFactors.Key) ?? 0)
            .ThenBy(equalFactors => equalFactors.Key, StringComparer.Ordinal);

    static string PowerNotation(IGrouping<string, string> equalFactors) => $"{equalFactors.Key}^{{{equalFactors.Count()}}}";

    static Ratio PowerOfTen(int exponent) => RaiseToPower(new(10, 1), new(exponent, 1));

    static Ratio DigitAt(Ratio number, Ratio placeValue) => (number / placeValue).Floor % new Ratio(10, 1);

    /// <summary>Converts an operand to an integer; throws if the number isn't whole.</summary>
    static int ToInteger(Operand operand) =>
        operand.Value.IsWhole ? (int)operand.Value.Numerator : throw new FormatException($"{operand.Text} is no whole number.");

    /// <summary>
    /// Returns a fraction's whole part ("whole"), numerator ("above") or denominator ("below"). A computed number such as 7/3 counts as 2 1/3.
    /// </summary>
    static Ratio PartOfFraction(Operand operand, string partName)
    {
        var match = FractionPattern().Match(operand.SourceText ?? ToFraction(operand.Value, isMixed: true).Text);
        return match.Groups[partName] is { Success: true } partGroup && Ratio.TryParse(partGroup.Value, out var value)
            ? value
            : new(partName == "below" ? 1 : 0, 1);
    }

    /// <summary>Matches an integer or a fraction in TeX, such as "2 \ \frac{1}{3}".</summary>
    [GeneratedRegex(@"^-?(?<whole>\d+)?[ \\]*(?:frac\{[ \\]*(?<above>-?\d+)[ \\]*\}\{[ \\]*(?<below>\d+)[ \\]*\})?$")]
    private static partial Regex FractionPattern();

    static IEnumerable<int> FactorsOf(Operand operand) =>
        Enumerable.Range(1, Math.Min(ToInteger(operand), 10000)).Where(factor => ToInteger(operand) % factor == 0);

    static IEnumerable<string> FactorPairsOf(Operand operand) =>
        FactorsOf(operand)
            .Where(factor => factor * factor <= operand.Value.Numerator)
            .Select(factor => $"{factor} × {operand.Value.Numerator / factor} = {operand.Text}");

    /// <summary>Solution steps that expand fractions to a common denominator. Fractions that already have this denominator get no step.</summary>
    static IEnumerable<string> ExpandToDenominator(Ratio denominator, IEnumerable<Operand> operands) =>
        operands
            .Where(operand => PartOfFraction(operand, "above") != operand.Value * denominator)
            .Select(operand => $@"{operand.Text} = \frac{{{TextOf(operand.Value * denominator)}}}{{{TextOf(denominator)}}}");

    static Ratio Quotient(Operand[] args) => args.Length > 1 ? args[0].Value / NonZeroDivisor(args[1]) : args[0].Value;

    /// <summary>A term of an algebraic sum, such as "3x", "x" or "-x". Without a letter, the number alone.</summary>
    static string CoefficientTerm(Ratio number, string letter) =>
        letter == "" ? TextOf(number)
        : number.CompareTo(new(1, 1)) == 0 ? letter
        : number.CompareTo(new(-1, 1)) == 0 ? "-" + letter
        : TextOf(number) + letter;

    /// <summary>A further term of an algebraic sum with its sign, such as "+ 3x" or "- x"; an empty text if the coefficient is 0.</summary>
    static string SignedTerm(Ratio number, string letter)
    {
        if (number.IsZero)
            return "";
        return number.IsNegative ? $"- {CoefficientTerm(-number, letter)}" : $"+ {CoefficientTerm(number, letter)}";
    }

    static string TextOf(Ratio number) => new Operand(null, number).Text;

    static Operand ToFraction(Ratio value, bool isMixed)
    {
        if (value.IsWhole)
            return value;
        var (sign, absoluteValue) = value.IsNegative ? ("-", -value) : ("", value);
        var wholePart = isMixed ? absoluteValue.Floor : new(0, 1);
        var fractionalPart = absoluteValue - wholePart;
        return new(
            $@"{sign}{(wholePart.IsZero ? "" : wholePart.Numerator + @" \ ")}\frac{{{fractionalPart.Numerator}}}{{{fractionalPart.Denominator}}}",
            value
        );
    }

    /// <summary>Rounds a value to the nearest multiple of the step. Values halfway between two multiples are rounded away from zero.</summary>
    static Ratio RoundToMultiple(Ratio value, Ratio step) =>
        value.IsNegative ? -RoundToMultiple(-value, step) : (value / step + new Ratio(1, 2)).Floor * step;

    static Ratio RaiseToPower(Ratio value, Ratio exponent)
    {
        if (!exponent.IsWhole)
            return FromDouble(Math.Pow(value.AsDouble, exponent.AsDouble));
        var absoluteExponent = (int)BigInteger.Min(BigInteger.Abs(exponent.Numerator), 1000);
        var power = new Ratio(BigInteger.Pow(value.Numerator, absoluteExponent), BigInteger.Pow(value.Denominator, absoluteExponent));
        return exponent.IsNegative ? new Ratio(1, 1) / power : power;
    }

    /// <summary>Converts a floating-point result to an exact number with ten decimal places, so that the cube root of 27 is exactly 3.</summary>
    static Ratio FromDouble(double value) =>
        double.IsFinite(value) && Ratio.TryParse(value.ToString("F10", NumberText.Culture), out var result)
            ? result
            : throw new FormatException("A step has no result.");
}
