using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Runtime;

/// <summary>
/// The order in which a line of Arabic stands on the screen, from the left. Words run from right to left; numbers,
/// Latin words and whole calculations ("5 + 3 = 8", "(2, 4)", "12 kg") keep their order, as in schoolbooks.
/// Turning a line twice gives it back.
/// </summary>
public static partial class DisplayOrder
{
    enum Side
    {
        Left,
        Right,
        Neutral,
    }

    public static string Turn(string line) => Turn(line, line);

    /// <summary>
    /// A line of a longer text runs in the direction of the whole text: the full stop stands on the left of "180°." if Arabic words are before it.
    /// </summary>
    public static string Turn(string line, string whole)
    {
        var (pieces, sides) = Read(line);
        return Read(whole).Sides.Contains(Side.Right) ? Turned(pieces, sides) : line;
    }

    /// <summary>Where in a line of Arabic, as people write it, the parts stand that run from left to right.</summary>
    public static IEnumerable<Range> LeftToRight(string line)
    {
        var (pieces, sides) = Read(line);
        if (!sides.Contains(Side.Right))
            yield break;
        for (int i = 0, at = 0; i < pieces.Length; )
        {
            var (side, from) = (sides[i], at);
            while (i < pieces.Length && sides[i] == side)
                at += pieces[i++].Length;
            if (side == Side.Left)
                yield return from..at;
        }
    }

    /// <summary>Puts no-break blanks into a part such as "12 kg" or "25 - 17", so that it stays on one line, unless it is long.</summary>
    public static string Unbroken(string part) => part.Length <= 24 ? part.Replace(' ', '\u00A0') : part;

    /// <summary>
    /// Keeps a number on one line with its unit or noun, or with "العدد", a colon or a prefix such as "لـ" before it, and both coordinates of a point, in any language.
    /// One with a full stop, a colon or a comma behind it stays with the word before it: "3." would begin a line like the third item of a list, and a child
    /// would read "8, the ones digit" where "tens digit" ends the line above.
    /// </summary>
    public static string WithUnits(string text) => BesideNumber().Replace(text, "\u00A0");

    /// <summary>Keeps short calculations on one line.</summary>
    public static string WithCalculations(string text) => Calculation().Replace(text, calculation => Unbroken(calculation.Value));

    // Arabic that is shaped stands in display order, where the next word isn't the noun.
    [GeneratedRegex(
        @"(?<=[\d}])(?<!العدد [^ ]+) (?=[A-Za-z°\u0621-\u064A])|(?<=\b[A-Za-z]) (?=(?:km|m|cm|mm|kg|g|t|L|mL|JD|h|min|s)(?![A-Za-z\d]))|(?<=ـ|:|العدد) (?=\d)"
            + @"|(?<=[\p{L}\p{M}]) (?=[-−]?\d[\d\u202F]*(?:\.\d+)?[.؟?!:,،](?:[\s\\]|$))|(?<=\([-−]?\w{1,4},) (?=[-−]?\w{1,4}\))"
    )]
    private static partial Regex BesideNumber();

    /// <summary>A number, a variable or what figures name: "3x", "π", "AB".</summary>
    const string Term = @"[-−(]*(?:\d[\d.,\u202F]*[a-z]?|[A-Za-zπ]{1,2})\)*";

    [GeneratedRegex($@"(?<!\w){Term}(?:[ \u00A0][-−+×÷=≈<>][ \u00A0]{Term})+(?!\w)")]
    private static partial Regex Calculation();

    static (string[] Pieces, Side[] Sides) Read(string line)
    {
        var pieces = Pieces().Matches(line).Select(m => m.Value).ToArray();
        var sides = pieces.Select(SideOf).ToArray();
        JoinBrackets(pieces, sides);
        JoinSigns(pieces, sides);
        JoinGaps(pieces, sides);
        JoinNames(pieces, sides);
        return (pieces, sides);
    }

    /// <summary>What never comes apart: a placeholder, a brace of a formula, a pair of surrogates, a character with its signs.</summary>
    [GeneratedRegex(@"@[a-zA-Z]\d+@|\\[{}]|[\uD800-\uDBFF][\uDC00-\uDFFF]|[^\p{Mn}]\p{Mn}*|\p{Mn}+", RegexOptions.Singleline)]
    private static partial Regex Pieces();

    static Side SideOf(string piece)
    {
        var c = piece[0];
        if (c == '@' && piece.Length > 2)
            return piece[1] is 'c' or 'w' or 'j' or 'J' ? Side.Right : Side.Left; // nouns, numbers in words
        if (c == '\\' && piece.Length > 1)
            return Side.Left;
        if (char.IsLetter(c))
            return IsArabicLetter(c) ? Side.Right : Side.Left;
        if (char.IsNumber(c) || char.IsSurrogate(c) || c is '◻' or '○' or '\uFFFC')
            return Side.Left; // a number belongs into these boxes, and the last one stands for a formula
        return c is '؟' or '،' or '؛' or '\u200F' ? Side.Right : Side.Neutral;
    }

    public static bool IsArabicLetter(char c) =>
        char.IsLetter(c) && c is >= '\u0600' and <= '\u08FF' or >= '\uFB50' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFF';

    /// <summary>Brackets around a number or a calculation belong to it.</summary>
    static void JoinBrackets(string[] pieces, Side[] sides)
    {
        var open = new Stack<int>();
        for (int i = 0; i < pieces.Length; i++)
        {
            if (pieces[i] is "(" or "[" or "{" or @"\{")
                open.Push(i);
            if (pieces[i] is not (")" or "]" or "}" or @"\}") || !open.TryPop(out var from))
                continue;
            var inside = sides.AsSpan(from, i - from + 1);
            if (inside.Contains(Side.Left) && !inside.Contains(Side.Right))
                inside.Fill(Side.Left);
        }
    }

    /// <summary>A sign directly before a number, or a percent or degree sign behind it, belongs to the number.</summary>
    static void JoinSigns(string[] pieces, Side[] sides)
    {
        for (int i = pieces.Length - 2; i >= 0; i--)
            if (pieces[i] is "-" or "−" or "+" or "±" or "√" or "∛" or "∜" && sides[i + 1] == Side.Left && !EndsWord(pieces.AsSpan(0, i)))
                sides[i] = Side.Left;
        for (int i = 1; i < pieces.Length; i++)
            if (pieces[i] is "%" or "°" && sides[i - 1] == Side.Left)
                sides[i] = Side.Left;
    }

    /// <summary>A hyphen behind a word joins it to the number. But "و" is written together with what follows: "−3 و−6".</summary>
    static bool EndsWord(ReadOnlySpan<string> before) =>
        before is [.., var last] && IsArabicLetter(last[0]) && !(last == "و" && (before.Length == 1 || !IsArabicLetter(before[^2][0])));

    /// <summary>What stands between two numbers or Latin words belongs to them, unless it ends a phrase.</summary>
    static void JoinGaps(string[] pieces, Side[] sides)
    {
        for (int i = 0, last = -1; i < pieces.Length; i++)
        {
            if (sides[i] == Side.Neutral)
                continue;
            var hasGap = last >= 0 && last < i - 1 && sides[last] == Side.Left && sides[i] == Side.Left;
            if (hasGap && !EndsPhrase(pieces.AsSpan(last + 1, i - last - 1)) && !AreTwoPlaces(pieces.AsSpan(last, i - last + 1)))
                sides.AsSpan(last, i - last).Fill(Side.Left);
            last = i;
        }
    }

    /// <summary>An English name in «…» stays as it is written, also with a comma.</summary>
    static void JoinNames(string[] pieces, Side[] sides)
    {
        var end = 0;
        while (Array.IndexOf(pieces, "«", end) + 1 is > 0 and var from && (end = Array.IndexOf(pieces, "»", from)) > 0)
        {
            var inside = sides.AsSpan(from, end - from);
            if (inside.Contains(Side.Left) && !inside.Contains(Side.Right))
                inside.Fill(Side.Left);
        }
    }

    static bool EndsPhrase(ReadOnlySpan<string> gap) =>
        gap.Length > 1 && (IsStop(gap[0]) && IsSpace(gap[1]) || IsStop(gap[^1]) && IsSpace(gap[^2]));

    static bool IsSpace(string piece) => piece is " " or "\u00A0";

    /// <summary>"@x0@ @l0@": a number and its noun, rather than a calculation.</summary>
    static bool AreTwoPlaces(ReadOnlySpan<string> pieces) => pieces is [['@', _, ..], " ", ['@', _, ..]];

    static bool IsStop(string piece) => piece is "." or "," or ";" or ":" or "!" or "?";

    static string Turned(string[] pieces, Side[] sides)
    {
        var line = new StringBuilder();
        for (int end = pieces.Length; end > 0; )
        {
            var from = end - 1;
            while (from > 0 && sides[from] == Side.Left && sides[from - 1] == Side.Left)
                from--;
            if (sides[from] == Side.Left)
                line.AppendJoin("", pieces[from..end]);
            else
                line.Append(Mirrored(pieces[from]));
            end = from;
        }
        return line.ToString();
    }

    static string Mirrored(string piece) =>
        piece switch
        {
            "(" => ")",
            ")" => "(",
            "[" => "]",
            "]" => "[",
            "{" => "}",
            "}" => "{",
            "<" => ">",
            ">" => "<",
            "«" => "»",
            "»" => "«",
            _ => piece,
        };
}
