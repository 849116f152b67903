using System.Text;

namespace Vantoq.Common;

/// <summary>
/// Replaces placeholders in a text. A placeholder consists of "@", a letter for its kind, an index and "@".
/// Examples: "@x0@" is a variable's value, "@l0@" a label, "@c0@" a noun in the form that a number needs, and "@w0@" a number in words.
/// </summary>
public static class Placeholders
{
    /// <summary>Returns the text that replaces a placeholder, or null to keep the placeholder.</summary>
    public delegate string? ValueProvider(char kind, int index);

    public static string Fill(string text, ValueProvider valueOf)
    {
        if (!text.Contains('@'))
            return text;
        var result = FillOnce(text, valueOf);
        // a placeholder can contain another one: in "@x@x1@@" the value of variable 1 is the index of the variable to show
        return result != text && text.Contains("@x@") ? Fill(result, valueOf) : result;
    }

    static string FillOnce(string text, ValueProvider valueOf)
    {
        var result = new StringBuilder(text.Length + 16);
        for (int position = 0; position < text.Length; )
        {
            if (TryParsePlaceholder(text, position, out var kind, out var index, out var end) && valueOf(kind, index) is { } value)
            {
                position = value == "" ? SkipAdjacentBlank(text, end, result) : end;
                result.Append(value);
            }
            else
                result.Append(text[position++]);
        }
        return result.ToString();
    }

    static bool TryParsePlaceholder(string text, int position, out char kind, out int index, out int end)
    {
        (kind, index, end) = ('\0', 0, position);
        if (text[position] != '@' || position + 3 >= text.Length)
            return false;
        kind = text[position + 1];
        for (end = position + 2; end < text.Length && end < position + 6 && char.IsAsciiDigit(text[end]); end++)
            index = index * 10 + text[end] - '0';
        return end > position + 2 && end < text.Length && text[end++] == '@';
    }

    /// <summary>Removes a blank beside a placeholder whose value is empty. Returns the index at which the text goes on.</summary>
    static int SkipAdjacentBlank(string text, int end, StringBuilder result)
    {
        if (end < text.Length && text[end] == ' ')
            return end + 1;
        if (result is [.., ' '])
            result.Length--;
        return end;
    }
}
