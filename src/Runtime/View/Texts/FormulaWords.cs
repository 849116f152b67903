namespace Vantoq.Runtime;

/// <summary>
/// Finds in a text what may be a formula: its words without Arabic letters, and the calculations that they make with the signs between them.
/// A blank ends a word, but not in brackets, and not where a command needs what follows.
/// A method whose name begins with "Behind" gives the place behind what begins at a place, or that place itself if nothing of the kind does.
/// </summary>
sealed class FormulaWords
{
    readonly string text;

    /// <summary>For each opening bracket, the place behind its closing one; 0 if it isn't closed, and for all other characters.</summary>
    readonly int[] closings;

    public FormulaWords(string text)
    {
        this.text = text;
        closings = new int[text.Length];
        FindBrackets();
    }

    /// <summary>A square bracket may close a round one: "(2, 5]". Braces can hold anything, the others neither Arabic letters nor a line's end.</summary>
    void FindBrackets()
    {
        Stack<int> braces = [],
            others = [];
        for (int at = 0; at < text.Length; at++)
        {
            var isOfSet = At(at - 1) == '\\'; // "\{1, 2\}"
            if (text[at] == '{' && !isOfSet)
                braces.Push(at);
            else if (text[at] is '{' or '(' or '[')
                others.Push(at);
            else if (text[at] is '}' or ')' or ']' && (text[at] == '}' && !isOfSet ? braces : others).TryPop(out var start))
                closings[start] = at + 1;
            else if (text[at] == '\n' || IsArabic(at))
                others.Clear();
        }
    }

    /// <summary>The words of one calculation after another. A word that no sign joins to its neighbours stands alone.</summary>
    public IEnumerable<List<Range>> Calculations()
    {
        List<Range> words = [];
        foreach (var word in Words())
        {
            if (words.Count > 0 && !IsJoined(words[^1].End.Value, word.Start.Value))
            {
                yield return words;
                words = [];
            }
            words.Add(word);
        }
        if (words.Count > 0)
            yield return words;
    }

    bool IsJoined(int end, int next) => BehindBlanks(end) == next && next > end && (IsSign(next) || IsSign(end - 1));

    IEnumerable<Range> Words()
    {
        for (int at = 0, next; at < text.Length; at = Math.Max(next, at + 1))
        {
            next = BehindWord(at);
            var end = next;
            while (end > at && text[end - 1] is '.' or ',' or ':' or ';' or '!' or '?')
                end--;
            if (end == at)
                end = next; // "1 + 2 + ... + 9"
            if (IsSign(end - 1) && IsArabic(BehindBlanks(end)))
                end--; // it belongs to the Arabic word
            if (end > at)
                yield return at..end;
        }
    }

    int BehindWord(int at)
    {
        var end = at;
        for (var next = at; BehindPart(next) is var further && further > next; )
        {
            var part = next;
            (end, next) = (further, BehindBlanks(further));
            if (next > end && !StayTogether(part, next))
                break;
        }
        return end;
    }

    /// <summary>Whether two parts belong to one word although blanks stand between them.</summary>
    bool StayTogether(int part, int next) =>
        IsNamedCommand(part) && !IsSign(next)
        || IsCommandForBlank(part)
        || IsCommandForBlank(next)
        || text[part] == '{' && At(next) == '{'
        || char.IsAsciiDigit(text[part]) && IsNext(@"\frac", next);

    int BehindPart(int at)
    {
        switch (At(at))
        {
            case '\\' when IsNext(@"\begin{array}", at) && text.IndexOf(@"\end{array}", at, StringComparison.Ordinal) is > 0 and var end:
                return end + @"\end{array}".Length;
            case '\\' when At(at + 1) == '{':
                return Math.Max(closings[at + 1], at + 1);
            case '\\':
                return BehindCommand(at);
            case '{' or '(' or '[':
                return Math.Max(closings[at], at);
            case '<' or '>':
                return IsSign(at) ? at + 1 : at;
            case ' ' or '\u00A0' or '\n' or '\0' or '}' or ')' or ']' or '«' or '»':
                return at;
            default:
                return IsArabic(at) ? at : at + 1;
        }
    }

    int BehindCommand(int at)
    {
        var end = at + 1;
        while (char.IsAsciiLetter(At(end)))
            end++;
        return end > at + 1 ? end : Math.Min(at + 2, text.Length);
    }

    int BehindBlanks(int at)
    {
        while (At(at) is ' ' or '\u00A0')
            at++;
        return at;
    }

    bool IsNamedCommand(int at) => At(at) == '\\' && char.IsAsciiLetter(At(at + 1));

    bool IsCommandForBlank(int at) => At(at) == '\\' && At(at + 1) is ' ' or ',' or ';';

    /// <summary>A sign between two terms. "&lt;" needs blanks around it, because it also begins tags such as "&lt;b>".</summary>
    bool IsSign(int at) =>
        At(at) is '<' or '>' ? At(at - 1) is ' ' or '\u00A0' && At(at + 1) is ' ' or '\u00A0'
        : IsNamedCommand(at) ? Symbols.TryGet(text[(at + 1)..BehindCommand(at)], out var sign) && Symbols.IsRelation(sign[0])
        : At(at) is '-' or '−' or '±' || Symbols.IsRelation(At(at));

    bool IsNext(string what, int at) => string.CompareOrdinal(text, at, what, 0, what.Length) == 0;

    bool IsArabic(int at) => At(at) is >= '\u0600' and <= '\u06FF';

    char At(int at) => at >= 0 && at < text.Length ? text[at] : '\0';
}
