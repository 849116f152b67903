using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Runtime;

/// <summary>
/// Converts lines with Arabic text between reading order and display order, which is the order on the screen from left to right.
/// Arabic words are reversed; numbers, Latin words and whole calculations ("5 + 3 = 8", "(2, 4)", "12 kg") keep their order.
/// </summary>
public static partial class DisplayOrder
{
    enum Direction
    {
        LeftToRight,
        RightToLeft,
        Neutral,
    }

    /// <summary>Converts a line from reading order to display order, or back. Lines without Arabic text stay as they are.</summary>
    public static string ConvertOrder(string line) => ConvertOrder(line, line);

    /// <summary>
    /// Converts a line of a longer text. A line without Arabic letters, such as "180°.", is converted too if the whole text contains Arabic.
    /// </summary>
    public static string ConvertOrder(string line, string wholeText)
    {
        var (tokens, directions) = SplitIntoTokens(line);
        return SplitIntoTokens(wholeText).Directions.Contains(Direction.RightToLeft) ? Reorder(tokens, directions) : line;
    }

    /// <summary>
    /// Finds the parts of an Arabic line in reading order that run from left to right, such as numbers. Finds nothing in lines without Arabic.
    /// </summary>
    public static IEnumerable<Range> FindLeftToRightRanges(string line)
    {
        var (tokens, directions) = SplitIntoTokens(line);
        if (!directions.Contains(Direction.RightToLeft))
            yield break;
        for (int i = 0, position = 0; i < tokens.Length; )
        {
            var (direction, start) = (directions[i], position);
            while (i < tokens.Length && directions[i] == direction)
                position += tokens[i++].Length;
            if (direction == Direction.LeftToRight)
                yield return start..position;
        }
    }

    /// <summary>Replaces the spaces in a short text such as "12 kg" or "25 - 17" by no-break spaces, so that it stays on one line.</summary>
    public static string WithNoBreakSpaces(string text) => text.Length <= 24 ? text.Replace(' ', '\u00A0') : text;

    /// <summary>
    /// Puts no-break spaces beside numbers: before a unit or noun ("12 kg"), between a point's coordinates, and behind "العدد", a colon or a prefix
    /// such as "لـ". A number before a punctuation mark stays with the word before it, because "3." at a line's start would look like the third item
    /// of a list.
    /// </summary>
    public static string KeepUnitsWithNumbers(string text) => BlankBesideNumberPattern().Replace(text, "\u00A0");

    /// <summary>Replaces the spaces in short calculations by no-break spaces.</summary>
    public static string KeepCalculationsOnOneLine(string text) =>
        CalculationPattern().Replace(text, calculation => WithNoBreakSpaces(calculation.Value));

    // Matches the spaces beside numbers that become no-break spaces, as in "12 kg". Spaces before Arabic presentation forms don't match, because
    // texts with such letters are in display order, where the next word isn't the number's noun.
    [GeneratedRegex(
        @"(?<=[\d}])(?<!العدد [^ ]+) (?=[A-Za-z°\u0621-\u064A])|(?<=\b[A-Za-z]) (?=(?:km|m|cm|mm|kg|g|t|L|mL|JD|h|min|s)(?![A-Za-z\d]))|(?<=ـ|:|العدد) (?=\d)"
            + @"|(?<=[\p{L}\p{M}]) (?=[-−]?\d[\d\u202F]*(?:\.\d+)?[.؟?!:,،](?:[\s\\]|$))|(?<=\([-−]?\w{1,4},) (?=[-−]?\w{1,4}\))"
    )]
    private static partial Regex BlankBesideNumberPattern();

    /// <summary>Matches a term of a calculation: a number, a variable or a name in a figure, such as "3x", "π" or "AB".</summary>
    const string TermPattern = @"[-−(]*(?:\d[\d.,\u202F]*[a-z]?|[A-Za-zπ]{1,2})\)*";

    /// <summary>Matches terms with operators and spaces between them, such as "25 - 17 = 8".</summary>
    [GeneratedRegex($@"(?<!\w){TermPattern}(?:[ \u00A0][-−+×÷=≈<>][ \u00A0]{TermPattern})+(?!\w)")]
    private static partial Regex CalculationPattern();

    /// <summary>Splits a line into characters (and placeholders such as "@x0@"), and finds the direction in which each of them runs.</summary>
    static (string[] Tokens, Direction[] Directions) SplitIntoTokens(string line)
    {
        var tokens = TokenPattern().Matches(line).Select(m => m.Value).ToArray();
        var directions = tokens.Select(DirectionOf).ToArray();
        ResolveBrackets(tokens, directions);
        ResolveSigns(tokens, directions);
        ResolveGaps(tokens, directions);
        ResolveQuotedNames(tokens, directions);
        return (tokens, directions);
    }

    /// <summary>
    /// Matches what is never divided: a placeholder ("@x0@"), an escaped brace, a surrogate pair, or a letter with its combining marks.
    /// </summary>
    [GeneratedRegex(@"@[a-zA-Z]\d+@|\\[{}]|[\uD800-\uDBFF][\uDC00-\uDFFF]|[^\p{Mn}]\p{Mn}*|\p{Mn}+", RegexOptions.Singleline)]
    private static partial Regex TokenPattern();

    static Direction DirectionOf(string token)
    {
        var firstCharacter = token[0];
        if (firstCharacter == '@' && token.Length > 2)
            return token[1] is 'c' or 'w' or 'j' or 'J' ? Direction.RightToLeft : Direction.LeftToRight; // placeholders with these letters stand for nouns and for numbers written as words
        if (firstCharacter == '\\' && token.Length > 1)
            return Direction.LeftToRight;
        if (char.IsLetter(firstCharacter))
            return IsArabicLetter(firstCharacter) ? Direction.RightToLeft : Direction.LeftToRight;
        if (char.IsNumber(firstCharacter) || char.IsSurrogate(firstCharacter) || firstCharacter is '◻' or '○' or '\uFFFC')
            return Direction.LeftToRight; // the signs ◻ and ○ are boxes for numbers, and U+FFFC stands for a formula
        return firstCharacter is '؟' or '،' or '؛' or '\u200F' ? Direction.RightToLeft : Direction.Neutral;
    }

    public static bool IsArabicLetter(char c) =>
        char.IsLetter(c) && c is >= '\u0600' and <= '\u08FF' or >= '\uFB50' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFF';

    /// <summary>Makes brackets run from left to right if they enclose a number or a calculation, and no Arabic.</summary>
    static void ResolveBrackets(string[] tokens, Direction[] directions)
    {
        var openBrackets = new Stack<int>();
        for (int i = 0; i < tokens.Length; i++)
        {
            if (tokens[i] is "(" or "[" or "{" or @"\{")
                openBrackets.Push(i);
            if (tokens[i] is not (")" or "]" or "}" or @"\}") || !openBrackets.TryPop(out var start))
                continue;
            var enclosedDirections = directions.AsSpan(start, i - start + 1);
            if (enclosedDirections.Contains(Direction.LeftToRight) && !enclosedDirections.Contains(Direction.RightToLeft))
                enclosedDirections.Fill(Direction.LeftToRight);
        }
    }

    /// <summary>Makes a sign directly before a number, and "%" or "°" directly behind it, run in the number's direction.</summary>
    static void ResolveSigns(string[] tokens, Direction[] directions)
    {
        for (int i = tokens.Length - 2; i >= 0; i--)
            if (
                tokens[i] is "-" or "−" or "+" or "±" or "√" or "∛" or "∜"
                && directions[i + 1] == Direction.LeftToRight
                && !EndsWithArabicWord(tokens.AsSpan(0, i))
            )
                directions[i] = Direction.LeftToRight;
        for (int i = 1; i < tokens.Length; i++)
            if (tokens[i] is "%" or "°" && directions[i - 1] == Direction.LeftToRight)
                directions[i] = Direction.LeftToRight;
    }

    /// <summary>
    /// Whether the text before a sign ends with an Arabic word. The sign is then a hyphen, and not a minus. The word "و" (and) doesn't count: "−3
    /// و−6" has a minus.
    /// </summary>
    static bool EndsWithArabicWord(ReadOnlySpan<string> tokensBefore) =>
        tokensBefore is [.., var lastToken]
        && IsArabicLetter(lastToken[0])
        && !(lastToken == "و" && (tokensBefore.Length == 1 || !IsArabicLetter(tokensBefore[^2][0])));

    /// <summary>
    /// Makes spaces and signs between two numbers or Latin words run from left to right, unless punctuation ends a phrase there, or a space separates
    /// two placeholders.
    /// </summary>
    static void ResolveGaps(string[] tokens, Direction[] directions)
    {
        for (int i = 0, lastDirectedIndex = -1; i < tokens.Length; i++)
        {
            if (directions[i] == Direction.Neutral)
                continue;
            var hasGap =
                lastDirectedIndex >= 0
                && lastDirectedIndex < i - 1
                && directions[lastDirectedIndex] == Direction.LeftToRight
                && directions[i] == Direction.LeftToRight;
            if (
                hasGap
                && !EndsPhrase(tokens.AsSpan(lastDirectedIndex + 1, i - lastDirectedIndex - 1))
                && !AreTwoPlaceholders(tokens.AsSpan(lastDirectedIndex, i - lastDirectedIndex + 1))
            )
                directions.AsSpan(lastDirectedIndex, i - lastDirectedIndex).Fill(Direction.LeftToRight);
            lastDirectedIndex = i;
        }
    }

    /// <summary>Makes an English name in «…» run from left to right as a whole, also if it contains a comma.</summary>
    static void ResolveQuotedNames(string[] tokens, Direction[] directions)
    {
        var end = 0;
        while (Array.IndexOf(tokens, "«", end) + 1 is > 0 and var start && (end = Array.IndexOf(tokens, "»", start)) > 0)
        {
            var enclosedDirections = directions.AsSpan(start, end - start);
            if (enclosedDirections.Contains(Direction.LeftToRight) && !enclosedDirections.Contains(Direction.RightToLeft))
                enclosedDirections.Fill(Direction.LeftToRight);
        }
    }

    static bool EndsPhrase(ReadOnlySpan<string> gap) =>
        gap.Length > 1 && (IsPunctuation(gap[0]) && IsSpace(gap[1]) || IsPunctuation(gap[^1]) && IsSpace(gap[^2]));

    static bool IsSpace(string token) => token is " " or "\u00A0";

    /// <summary>Whether these are two placeholders with a space between them, such as "@x0@ @l0@": a number and its noun.</summary>
    static bool AreTwoPlaceholders(ReadOnlySpan<string> tokens) => tokens is [['@', _, ..], " ", ['@', _, ..]];

    static bool IsPunctuation(string token) => token is "." or "," or ";" or ":" or "!" or "?";

    static string Reorder(string[] tokens, Direction[] directions)
    {
        var reordered = new StringBuilder();
        for (int end = tokens.Length; end > 0; )
        {
            var start = end - 1;
            while (start > 0 && directions[start] == Direction.LeftToRight && directions[start - 1] == Direction.LeftToRight)
                start--;
            if (directions[start] == Direction.LeftToRight)
                reordered.AppendJoin("", tokens[start..end]);
            else
                reordered.Append(MirrorBracket(tokens[start]));
            end = start;
        }
        return reordered.ToString();
    }

    static string MirrorBracket(string token) =>
        token switch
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
            _ => token,
        };
}
