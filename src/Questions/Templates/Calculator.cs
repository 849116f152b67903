using System.Numerics;
using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Works out computed variables, the steps of solutions, and conditions on boxes: "floor(@x0@ / 10) * 10", "@b0@ * @b1@ = 24". It knows exact numbers
/// with + - * / % ^, texts in 'quotes', = &lt;&gt; &lt; &gt; &lt;= &gt;=, not, and, or, and the words below; also isInt and isNotInt behind a number,
/// "ModZero,a,b", "ModNotZero,a,b", and "@b0@.IndexOf(1)" for a digit. Whatever can't be worked out is a <see cref="FormatException"/>.
/// </summary>
public sealed partial class Calculator
{
    /// <summary>A number, a text, or a text that says a number.</summary>
    readonly record struct Term(string? Written, Ratio? Number = null)
    {
        /// <summary>A decimal number, or a fraction where that would never end.</summary>
        public string Text => Written ?? Value.Decimal ?? Fraction(Value, isMixed: true).Text;

        public static implicit operator Term(Ratio number) => new(null, number);

        public static implicit operator Term(bool holds) => new Ratio(holds ? 1 : 0, 1);

        public Ratio Value => Number ?? throw new FormatException($"\"{Written}\" is no number.");
    }

    readonly string formula;
    readonly string[] marks;
    readonly Func<string, string> place;
    int at;

    /// <param name="place">What a place such as "@x0@" or "@tens@" stands for.</param>
    Calculator(string formula, Func<string, string> place)
    {
        this.formula = formula;
        marks = [.. Marks().Matches(formula.Replace('×', '*').Replace('÷', '/').Replace('−', '-')).Select(match => match.Value)];
        this.place = place;
    }

    [GeneratedRegex(@"@[a-zA-Z]+\d*@|\d+(?:\.\d+)?|'[^']*'|[A-Za-z]+|<>|<=|>=|\S")]
    private static partial Regex Marks();

    public static string Evaluate(string formula, Func<string, string> place) => new Calculator(formula, place).Whole().Text;

    public static bool Holds(string condition, Func<string, string> place) => !new Calculator(condition, place).Whole().Value.IsZero;

    public static Ratio Number(string formula, Func<string, string> place) => new Calculator(formula, place).Whole().Value;

    /// <summary>The result of a calculation that has no places to fill.</summary>
    public static Ratio Number(string calculation) => Number(calculation, place => place);

    Term Whole()
    {
        var result = Any();
        return at == marks.Length ? result : throw Unreadable();
    }

    FormatException Unreadable() => new($"\"{formula}\" can't be read{(at < marks.Length ? $" from \"{marks[at]}\" on" : " to its end")}.");

    bool Skip(string mark)
    {
        if (at == marks.Length || marks[at] != mark)
            return false;
        at++;
        return true;
    }

    void Need(string mark)
    {
        if (!Skip(mark))
            throw Unreadable();
    }

    Term Any()
    {
        var holds = All();
        while (Skip("or"))
            holds = !holds.Value.IsZero | !All().Value.IsZero;
        return holds;
    }

    Term All()
    {
        var holds = Single();
        while (Skip("and"))
            holds = !holds.Value.IsZero & !Single().Value.IsZero;
        return holds;
    }

    Term Single()
    {
        if (Skip("not"))
            return Single().Value.IsZero;
        if (Skip("ModZero"))
            return Remainder().IsZero;
        if (Skip("ModNotZero"))
            return !Remainder().IsZero;
        var left = Sum();
        if (Skip("isInt"))
            return left.Value.IsWhole;
        if (Skip("isNotInt"))
            return !left.Value.IsWhole;
        foreach (var relation in relations)
            if (Skip(relation))
                return Related(left, relation, Sum());
        return left;
    }

    Ratio Remainder()
    {
        Need(",");
        var number = Sum().Value;
        Need(",");
        return number % Divisor(Sum());
    }

    static readonly string[] relations = ["=", "<>", "<=", ">=", "<", ">"];

    static bool Related(Term left, string relation, Term right)
    {
        if (left.Number == null || right.Number == null)
            return relation switch
            {
                "=" => left.Text == right.Text,
                "<>" => left.Text != right.Text,
                _ => left.Value.IsZero,
            };
        var order = left.Value.CompareTo(right.Value);
        return relation switch
        {
            "=" => order == 0,
            "<>" => order != 0,
            "<=" => order <= 0,
            ">=" => order >= 0,
            "<" => order < 0,
            _ => order > 0,
        };
    }

    Term Sum()
    {
        var sum = Product();
        while (true)
            if (Skip("+"))
                sum = sum.Value + Product().Value;
            else if (Skip("-"))
                sum = sum.Value - Product().Value;
            else
                return sum;
    }

    Term Product()
    {
        var product = Signed();
        while (true)
            if (Skip("*"))
                product = product.Value * Signed().Value;
            else if (Skip("/"))
                product = product.Value / Divisor(Signed());
            else if (Skip("%"))
                product = product.Value % Divisor(Signed());
            else
                return product;
    }

    static Ratio Divisor(Term term) => term.Value.IsZero ? throw new FormatException("A step divides by 0.") : term.Value;

    Term Signed() => Skip("-") ? -Signed().Value : Power();

    Term Power()
    {
        var power = Atom();
        return Skip("^") ? Raised(power.Value, Signed().Value) : power;
    }

    Term Atom()
    {
        if (Skip("("))
        {
            var inside = Any();
            Need(")");
            return inside;
        }
        if (at == marks.Length)
            throw Unreadable();
        var mark = marks[at++];
        if (mark[0] == '\'')
            return new(mark[1..^1]);
        if (mark[0] == '@')
            return Skip(".") ? DigitOf(place(mark)) : Read(place(mark));
        if (Ratio.TryRead(mark, out var number))
            return number;
        if (!words.TryGetValue(mark, out var word) || !Skip("("))
        {
            at--;
            throw Unreadable();
        }
        List<Term> taken = [];
        do taken.Add(Any());
        while (Skip(","));
        Need(")");
        try
        {
            return word([.. taken]);
        }
        catch (IndexOutOfRangeException)
        {
            throw new FormatException($"\"{mark}\" needs more than \"{string.Join(", ", taken.Select(term => term.Text))}\".");
        }
    }

    Term DigitOf(string text)
    {
        Need("IndexOf");
        var digit = Whole(Atom());
        return digit < text.Length ? Read(text[digit].ToString()) : throw new FormatException($"{text} has no digit {digit}.");
    }

    /// <summary>Reads a value that stood in a place. Fractions come as formulas, or from boxes as "5/2".</summary>
    static Term Read(string text)
    {
        if (Ratio.TryRead(text, out var value))
            return new(text, value);
        return new(text, ChoiceNumber.Read(text) is { Around: "" } number ? number.Value : null);
    }

    // ---- the words

    static readonly Dictionary<string, Func<Term[], Term>> words = new(StringComparer.OrdinalIgnoreCase)
    {
        ["if"] = t => t[0].Value.IsZero ? t[2] : t[1],
        ["pick"] = t => t[1 + Whole(t[0])],
        ["floor"] = t => t[0].Value.Floor,
        ["round"] = t => Rounded(t[0].Value, t.Length > 1 ? t[1].Value : new(1, 1)),
        ["abs"] = t => t[0].Value.IsNegative ? -t[0].Value : t[0].Value,
        ["min"] = t => Listed(t).Min(term => term.Value),
        ["max"] = t => Listed(t).Max(term => term.Value),
        ["gcd"] = t => t.Select(term => term.Value).Aggregate((a, b) => new(BigInteger.GreatestCommonDivisor(a.Above, b.Above), 1)),
        ["lcm"] = t =>
            t.Select(term => term.Value).Aggregate((a, b) => a * b / new Ratio(BigInteger.GreatestCommonDivisor(a.Above, b.Above), 1)),
        ["nth"] = t => Listed(t[1..]).OrderBy(term => term.Value).ElementAt(Whole(t[0]) - 1),
        ["mode"] = t => Listed(t).GroupBy(term => term.Value).MaxBy(group => group.Count())!.First(),
        ["sorted"] = t => List(Listed(t).OrderBy(term => term.Value)),
        ["row"] = t => new(string.Join(", ", Row(Whole(t[0]), Whole(t[1]), t.Length > 2 ? Whole(Divisor(t[2])) : 1))),
        ["has"] = t => t[0].Text.Contains(t[1].Text, StringComparison.OrdinalIgnoreCase),
        ["count"] = t => new Ratio(t[1..].SelectMany(term => ListMarks().Split(term.Text)).Count(text => text == t[0].Text), 1),
        ["sqrt"] = t => Raised(t[0].Value, new(1, 2)),
        ["root"] = t => Raised(t[0].Value, new Ratio(1, 1) / t[1].Value),
        ["sin"] = t => Real(FormulaNotation.Angle("SIN", t[0].Value.AsDouble)),
        ["cos"] = t => Real(FormulaNotation.Angle("COS", t[0].Value.AsDouble)),
        ["tan"] = t => Real(FormulaNotation.Angle("TAN", t[0].Value.AsDouble)),
        ["whole"] = t => Part(t[0], "whole"),
        ["above"] = t => Part(t[0], "above"),
        ["below"] = t => Part(t[0], "below"),
        ["factors"] = t => new(string.Join(", ", Factors(t[0]))),
        ["pairs"] = t => new(string.Join("\n", PairsOfFactors(t[0]))),
        ["primes"] = t => new(string.Join(" × ", NumberPrimeFactorsSolutionSteps.CalculatePrimeFactors(Whole(t[0])))),
        ["even"] = t => List(Listed(t).Where(term => Whole(term) % 2 == 0)),
        ["odd"] = t => List(Listed(t).Where(term => Whole(term) % 2 != 0)),
        ["within"] = t =>
            List(Listed(t[2..]).Where(term => term.Number is { } x && x.CompareTo(t[0].Value) >= 0 && x.CompareTo(t[1].Value) <= 0)),
        ["both"] = t => List(Listed(t[..1]).Where(term => Listed(t[1..]).Any(other => other.Text == term.Text))),
        ["many"] = t => new Ratio(Listed(t).Count(), 1),
        ["repeats"] = t => new(string.Join("\n", Repeated(t[0]).Select(equal => $"{string.Join(" × ", equal)} = {AsPower(equal)}"))),
        ["powers"] = t => new(string.Join(" × ", Repeated(t[0]).Select(AsPower))),
        ["differs"] = t =>
            Enumerable.Range(-6, 20).Select(Ten).LastOrDefault(place => Digit(t[0].Value, place) != Digit(t[1].Value, place), new(1, 1)),
        ["digit"] = t => Digit(t[0].Value, t[1].Value),
        ["descending"] = t => List(Listed(t).OrderByDescending(term => term.Value)),
        // how numbers are written
        ["sign"] = t =>
            new(
                t[0].Value.CompareTo(t[1].Value) switch
                {
                    < 0 => "<",
                    0 => "=",
                    _ => ">",
                }
            ),
        ["column"] = t => new(WrittenArithmetic.Column(t[0].Text, t[1].Value, t[2].Value)),
        ["frac"] = t =>
            new(
                $@"{(t.Length > 2 ? t[0].Text : "")}\frac{{{t[^2].Text}}}{{{t[^1].Text}}}",
                t[^2].Number is { } above && t[^1].Number is { IsZero: false } below
                    ? above / below + (t.Length > 2 ? t[0].Value : new(0, 1))
                    : null
            ),
        ["over"] = t => new(string.Join("\n", Over(t[0].Value, t[1..]))),
        ["simple"] = t => Fraction(Quotient(t), isMixed: false),
        ["mixed"] = t => Fraction(Quotient(t), isMixed: true),
        ["places"] = t => new(t[0].Value.AsDouble.ToString("F" + t[1].Text, NumberText.Culture), t[0].Value),
        ["words"] = t => new(NumberWords.Of(t[0].Value.AsDouble)),
        ["feminine"] = t => new(NumberWords.Of(t[0].Value.AsDouble, isFeminine: true)),
        ["inside"] = t => new(t[0].Value.IsNegative ? $"({t[0].Text})" : t[0].Text, t[0].Number),
        ["term"] = t => new(Times(t[0].Value, t[1].Text)),
        ["plus"] = t => new(Added(t[0].Value, t.Length > 1 ? t[1].Text : "")),
    };

    /// <summary>The numbers from one to another, counted up or down.</summary>
    static IEnumerable<string> Row(int from, int to, int step) =>
        Enumerable.Range(0, Math.Abs(to - from) / step + 1).Select(place => NumberText.Of(from + Math.Sign(to - from) * place * step));

    /// <summary>What stands between the things of a list, as in "They chose: apple, fig, apple."</summary>
    [GeneratedRegex(@"[,،:.](?:\s+|$)")]
    private static partial Regex ListMarks();

    static Term List(IEnumerable<Term> terms) => new(string.Join(", ", terms.Select(term => term.Text)));

    /// <summary>The things one by one, where a text lists them.</summary>
    static IEnumerable<Term> Listed(IEnumerable<Term> terms) =>
        terms.SelectMany(term => term.Number != null ? [term] : ListMarks().Split(term.Text).Where(text => text != "").Select(Read));

    /// <summary>The equal factors of "5 × 3 × 5": 3, then 5 and 5.</summary>
    static IEnumerable<IGrouping<string, string>> Repeated(Term product) =>
        product
            .Text.Split(" × ")
            .GroupBy(factor => factor)
            .OrderBy(equal => NumberText.Read(equal.Key) ?? 0)
            .ThenBy(equal => equal.Key, StringComparer.Ordinal);

    static string AsPower(IGrouping<string, string> equal) => $"{equal.Key}^{{{equal.Count()}}}";

    static Ratio Ten(int power) => Raised(new(10, 1), new(power, 1));

    static Ratio Digit(Ratio number, Ratio place) => (number / place).Floor % new Ratio(10, 1);

    static int Whole(Term term) =>
        term.Value.IsWhole ? (int)term.Value.Above : throw new FormatException($"{term.Text} is no whole number.");

    /// <summary>The "whole", "above" or "below" of a fraction as it is written. A result counts as a mixed number.</summary>
    static Ratio Part(Term term, string name)
    {
        var written = Parts().Match(term.Written ?? Fraction(term.Value, isMixed: true).Text);
        return written.Groups[name] is { Success: true } part && Ratio.TryRead(part.Value, out var value)
            ? value
            : new(name == "below" ? 1 : 0, 1);
    }

    [GeneratedRegex(@"^-?(?<whole>\d+)?[ \\]*(?:frac\{[ \\]*(?<above>-?\d+)[ \\]*\}\{[ \\]*(?<below>\d+)[ \\]*\})?$")]
    private static partial Regex Parts();

    static IEnumerable<int> Factors(Term term) =>
        Enumerable.Range(1, Math.Min(Whole(term), 10000)).Where(factor => Whole(term) % factor == 0);

    static IEnumerable<string> PairsOfFactors(Term term) =>
        Factors(term)
            .Where(factor => factor * factor <= term.Value.Above)
            .Select(factor => $"{factor} × {term.Value.Above / factor} = {term.Text}");

    /// <summary>The steps that expand fractions to this denominator, without those that have it already.</summary>
    static IEnumerable<string> Over(Ratio below, IEnumerable<Term> terms) =>
        terms
            .Where(term => Part(term, "above") != term.Value * below)
            .Select(term => $@"{term.Text} = \frac{{{Text(term.Value * below)}}}{{{Text(below)}}}");

    static Ratio Quotient(Term[] t) => t.Length > 1 ? t[0].Value / Divisor(t[1]) : t[0].Value;

    /// <summary>A number times a letter: 3x, x, -x; or 3 without a letter.</summary>
    static string Times(Ratio number, string of) =>
        of == "" ? Text(number)
        : number.CompareTo(new(1, 1)) == 0 ? of
        : number.CompareTo(new(-1, 1)) == 0 ? "-" + of
        : Text(number) + of;

    /// <summary>The next part of a sum: "+ 3x", "- x", and nothing for 0.</summary>
    static string Added(Ratio number, string of)
    {
        if (number.IsZero)
            return "";
        return number.IsNegative ? $"- {Times(-number, of)}" : $"+ {Times(number, of)}";
    }

    static string Text(Ratio number) => new Term(null, number).Text;

    static Term Fraction(Ratio value, bool isMixed)
    {
        if (value.IsWhole)
            return value;
        var (minus, size) = value.IsNegative ? ("-", -value) : ("", value);
        var whole = isMixed ? size.Floor : new(0, 1);
        var rest = size - whole;
        return new($@"{minus}{(whole.IsZero ? "" : whole.Above + @" \ ")}\frac{{{rest.Above}}}{{{rest.Below}}}", value);
    }

    /// <summary>Rounds to a multiple of the step; halves go away from zero.</summary>
    static Ratio Rounded(Ratio value, Ratio step) =>
        value.IsNegative ? -Rounded(-value, step) : (value / step + new Ratio(1, 2)).Floor * step;

    static Ratio Raised(Ratio value, Ratio exponent)
    {
        if (!exponent.IsWhole)
            return Real(Math.Pow(value.AsDouble, exponent.AsDouble));
        var size = (int)BigInteger.Min(BigInteger.Abs(exponent.Above), 1000);
        var power = new Ratio(BigInteger.Pow(value.Above, size), BigInteger.Pow(value.Below, size));
        return exponent.IsNegative ? new Ratio(1, 1) / power : power;
    }

    /// <summary>Keeps ten decimal places, so that the third root of 27 is 3.</summary>
    static Ratio Real(double value) =>
        double.IsFinite(value) && Ratio.TryRead(value.ToString("F10", NumberText.Culture), out var read)
            ? read
            : throw new FormatException("A step has no result.");
}
