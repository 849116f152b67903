namespace Vantoq.Runtime;

/// <summary>
/// Finds the parts of a text that may be formulas: words without Arabic letters, and calculations made of such words.
/// A space ends a word, but not inside brackets, and not between a TeX command and its argument.
/// Each method EndOf… gets an index, and returns the end of the word, command or spaces that begin there. If none begin there, it returns the index.
/// </summary>
sealed class FormulaWords
{
    readonly string text;

    /// <summary>For each opening bracket, the index behind its closing bracket; 0 for unclosed brackets and other characters.</summary>
    readonly int[] indexesAfterClosing;

    public FormulaWords(string text)
    {
        this.text = text;
        indexesAfterClosing = new int[text.Length];
        MatchBrackets();
    }

    /// <summary>
    /// Finds the closing bracket of each opening one. "]" may close "(", as in "(2, 5]". Only braces may contain line breaks and Arabic letters.
    /// </summary>
    void MatchBrackets()
    {
        Stack<int> braces = [],
            otherBrackets = [];
        for (int index = 0; index < text.Length; index++)
        {
            var isEscapedBrace = CharacterAt(index - 1) == '\\'; // a brace that is shown, as in the set "\{1, 2\}"
            if (text[index] == '{' && !isEscapedBrace)
                braces.Push(index);
            else if (text[index] is '{' or '(' or '[')
                otherBrackets.Push(index);
            else if (
                text[index] is '}' or ')' or ']'
                && (text[index] == '}' && !isEscapedBrace ? braces : otherBrackets).TryPop(out var start)
            )
                indexesAfterClosing[start] = index + 1;
            else if (text[index] == '\n' || IsArabic(index))
                otherBrackets.Clear();
        }
    }

    /// <summary>
    /// Groups the words into calculations: words that are joined by signs, such as "x + 2 = 5". Other words are groups of their own.
    /// </summary>
    public IEnumerable<List<Range>> FindCalculations()
    {
        List<Range> words = [];
        foreach (var word in FindWords())
        {
            if (words.Count > 0 && !AreJoinedBySign(words[^1].End.Value, word.Start.Value))
            {
                yield return words;
                words = [];
            }
            words.Add(word);
        }
        if (words.Count > 0)
            yield return words;
    }

    bool AreJoinedBySign(int end, int next) => EndOfBlanks(end) == next && next > end && (IsSign(next) || IsSign(end - 1));

    IEnumerable<Range> FindWords()
    {
        for (int index = 0, next; index < text.Length; index = Math.Max(next, index + 1))
        {
            next = EndOfWord(index);
            var end = next;
            while (end > index && text[end - 1] is '.' or ',' or ':' or ';' or '!' or '?')
                end--;
            if (end == index)
                end = next; // the word consists of punctuation only, as in "1 + 2 + ... + 9"
            if (IsSign(end - 1) && IsArabic(EndOfBlanks(end)))
                end--; // leaves out the sign, because a sign before an Arabic word belongs to that word
            if (end > index)
                yield return index..end;
        }
    }

    int EndOfWord(int index)
    {
        var end = index;
        for (var next = index; EndOfPart(next) is var partEnd && partEnd > next; )
        {
            var partStart = next;
            (end, next) = (partEnd, EndOfBlanks(partEnd));
            if (next > end && !AreInSameWord(partStart, next))
                break;
        }
        return end;
    }

    /// <summary>Whether two parts belong to one word although there is a space between them, as in "2 \frac{1}{3}".</summary>
    bool AreInSameWord(int partStart, int next) =>
        IsNamedCommand(partStart) && !IsSign(next)
        || IsCommandForBlank(partStart)
        || IsCommandForBlank(next)
        || text[partStart] == '{' && CharacterAt(next) == '{'
        || char.IsAsciiDigit(text[partStart]) && StartsWithAt(@"\frac", next);

    int EndOfPart(int index)
    {
        switch (CharacterAt(index))
        {
            case '\\'
                when StartsWithAt(@"\begin{array}", index)
                    && text.IndexOf(@"\end{array}", index, StringComparison.Ordinal) is > 0 and var end:
                return end + @"\end{array}".Length;
            case '\\' when CharacterAt(index + 1) == '{':
                return Math.Max(indexesAfterClosing[index + 1], index + 1);
            case '\\':
                return EndOfCommand(index);
            case '{' or '(' or '[':
                return Math.Max(indexesAfterClosing[index], index);
            case '<' or '>':
                return IsSign(index) ? index + 1 : index;
            case ' ' or '\u00A0' or '\n' or '\0' or '}' or ')' or ']' or '«' or '»':
                return index;
            default:
                return IsArabic(index) ? index : index + 1;
        }
    }

    int EndOfCommand(int index)
    {
        var end = index + 1;
        while (char.IsAsciiLetter(CharacterAt(end)))
            end++;
        return end > index + 1 ? end : Math.Min(index + 2, text.Length);
    }

    int EndOfBlanks(int index)
    {
        while (CharacterAt(index) is ' ' or '\u00A0')
            index++;
        return index;
    }

    bool IsNamedCommand(int index) => CharacterAt(index) == '\\' && char.IsAsciiLetter(CharacterAt(index + 1));

    bool IsCommandForBlank(int index) => CharacterAt(index) == '\\' && CharacterAt(index + 1) is ' ' or ',' or ';';

    /// <summary>
    /// Whether there is an operator or relation sign at this index. "&lt;" and ">" count only between spaces, because they also enclose tags.
    /// </summary>
    bool IsSign(int index) =>
        CharacterAt(index) is '<' or '>' ? CharacterAt(index - 1) is ' ' or '\u00A0' && CharacterAt(index + 1) is ' ' or '\u00A0'
        : IsNamedCommand(index) ? Symbols.TryGet(text[(index + 1)..EndOfCommand(index)], out var sign) && Symbols.IsSpacedSign(sign[0])
        : CharacterAt(index) is '-' or '−' or '±' || Symbols.IsSpacedSign(CharacterAt(index));

    bool StartsWithAt(string expected, int index) => string.CompareOrdinal(text, index, expected, 0, expected.Length) == 0;

    bool IsArabic(int index) => CharacterAt(index) is >= '\u0600' and <= '\u06FF';

    char CharacterAt(int index) => index >= 0 && index < text.Length ? text[index] : '\0';
}
