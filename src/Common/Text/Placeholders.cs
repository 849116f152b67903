using System.Text;

namespace Vantoq.Common;

/// <summary>
/// Places in a text that a question fills: "@", a letter for the kind, a number and "@".
/// "@x0@" is a variable's value, "@l0@" a label, "@c0@" a counted noun, "@w0@", "@J0@" and "@j0@" numbers in words.
/// </summary>
public static class Placeholders
{
    /// <summary>Gives the text for a placeholder; null leaves the placeholder as it is.</summary>
    public delegate string? Filling(char kind, int index);

    public static string Fill(string text, Filling filling)
    {
        if (!text.Contains('@'))
            return text;
        var filled = FillOnce(text, filling);
        return filled != text && text.Contains("@x@") ? Fill(filled, filling) : filled; // "@x@x1@@": a variable chooses the variable
    }

    static string FillOnce(string text, Filling filling)
    {
        var result = new StringBuilder(text.Length + 16);
        for (int at = 0; at < text.Length; )
        {
            if (TryRead(text, at, out var kind, out var index, out var end) && filling(kind, index) is { } value)
            {
                at = value == "" ? SkipBlank(text, end, result) : end;
                result.Append(value);
            }
            else
                result.Append(text[at++]);
        }
        return result.ToString();
    }

    static bool TryRead(string text, int at, out char kind, out int index, out int end)
    {
        (kind, index, end) = ('\0', 0, at);
        if (text[at] != '@' || at + 3 >= text.Length)
            return false;
        kind = text[at + 1];
        for (end = at + 2; end < text.Length && end < at + 6 && char.IsAsciiDigit(text[end]); end++)
            index = index * 10 + text[end] - '0';
        return end > at + 2 && end < text.Length && text[end++] == '@';
    }

    /// <summary>An empty value removes a blank beside its placeholder, too.</summary>
    static int SkipBlank(string text, int end, StringBuilder before)
    {
        if (end < text.Length && text[end] == ' ')
            return end + 1;
        if (before is [.., ' '])
            before.Length--;
        return end;
    }
}
