namespace Vantoq.Runtime;

/// <summary>
/// Lays out TeX formulas. Errors are tolerated: an unclosed brace is closed at the text's end, a superfluous one is ignored,
/// and an unknown command is shown as text.
/// </summary>
sealed partial class FormulaReader(string text, FormulaStyle style, double scale = 1)
{
    /// <summary>What ends a part of the formula: the text's end, "}", "]", or "&amp;" and "\\" in a table.</summary>
    enum EndMark
    {
        Text,
        Group,
        Option,
        Cell,
    }

    /// <summary>
    /// The greatest depth of nested parts. From the first part that is nested more deeply, the formula's rest is left out, so that no formula can
    /// cause a stack overflow.
    /// </summary>
    public const int MaxDepth = 30;

    readonly double normalFontSize = style.NominalFontSize;
    int position,
        depth;
    FormulaRow row = new(style);

    /// <summary>The open "{" and "$", each with the style to return to when it is closed.</summary>
    Stack<(char OpenedBy, FormulaStyle OuterStyle)> openGroups = [];

    /// <summary>The style of the next characters.</summary>
    FormulaStyle Style
    {
        get => row.Style;
        set => row.Style = value;
    }

    public Box Read()
    {
        ReadUntil(EndMark.Text);
        return CompoundBox.InRow(row.Finish(), normalFontSize);
    }

    // ---- rows and their parts

    /// <summary>Reads the text into the present row until the end mark. If the mark is "}" or "]", it is skipped.</summary>
    void ReadUntil(EndMark endMark)
    {
        while (position < text.Length)
        {
            if (endMark == EndMark.Cell && (text[position] == '&' || StartsWith(@"\\") || StartsWith(@"\end")))
                return;
            if (openGroups.Count == 0 && (endMark == EndMark.Group && TrySkip("}") || endMark == EndMark.Option && TrySkip("]")))
                return;
            ReadNextItem();
        }
    }

    /// <summary>Reads a part that becomes a box of its own, such as a fraction's numerator.</summary>
    Box ReadPart(FormulaStyle style, Action readContent)
    {
        if (++depth > MaxDepth)
            position = text.Length;
        var (outerRow, outerGroups) = (row, openGroups);
        (row, openGroups) = (new(style), []);
        readContent();
        var part = CompoundBox.InRow(row.Finish(), style.FontSize);
        (row, openGroups) = (outerRow, outerGroups);
        depth--;
        return part;
    }

    /// <summary>Reads a command's argument: a group in braces, another command, a number or a letter.</summary>
    Box ReadArgument(FormulaStyle style)
    {
        SkipBlanks();
        return ReadPart(style, TrySkip("{") ? () => ReadUntil(EndMark.Group) : ReadNumberOrItem);
    }

    /// <summary>Reads all digits of a number if there is one, so that "2^10" is the tenth power. TeX itself would raise only the 1.</summary>
    void ReadNumberOrItem()
    {
        if (position >= text.Length || text[position] == '}')
            return;
        var end = position;
        if (text[end] is '-' or '−')
            end++;
        while (IsDigit(end) || StartsWith(".", end) && IsDigit(end + 1))
            end++;
        if (!IsDigit(end - 1) || end == position)
        {
            ReadNextItem();
            return;
        }
        row.AddLetter(text[position..end].Replace('-', '−'));
        position = end;
    }

    // ---- characters

    void ReadNextItem()
    {
        var character = text[position++];
        switch (character)
        {
            case '\\':
                ReadCommand();
                break;
            case ' ' or '\u00A0' or '\n' or '\r' or '\t':
                row.AddSpace();
                break;
            case '{':
                OpenGroup('{', Style);
                break;
            case '}':
                CloseGroup('{');
                break;
            case '$':
                if (!CloseGroup('$'))
                    OpenGroup('$', Style);
                break;
            case '(' or '[':
                row.OpenBracket(character.ToString());
                break;
            case ')' or ']':
                row.CloseBracket(character.ToString());
                break;
            case '^':
                ReadPower();
                break;
            case '²' or '³':
                row.AddScript(ReadPart(Style.ForScript, () => row.AddLetter(character == '²' ? "2" : "3")), isExponent: true);
                break;
            case '_' when !IsFillInLine():
                row.AddScript(ReadArgument(Style.ForScript), isExponent: false);
                break;
            case '-' when !IsHyphen():
                AddSign("−");
                break;
            case var _ when char.IsHighSurrogate(character) && position < text.Length:
                AddSign(text.Substring(position++ - 1, 2));
                break;
            default:
                AddSign(character.ToString());
                break;
        }
    }

    /// <summary>Adds a character, with space around it if it is an operator.</summary>
    void AddSign(string sign)
    {
        if (Symbols.IsSpacedSign(sign[0]) || Symbols.CanPrecedeNumber(sign[0]))
            row.AddOperator(sign, touchesNext: position < text.Length && text[position] is not (' ' or '\u00A0'));
        else
            row.AddLetter(sign);
    }

    void ReadPower()
    {
        SkipBlanks();
        if (TrySkip(@"{\circ}") || TrySkip(@"\circ"))
            row.AddLetter("°");
        else
            row.AddScript(ReadArgument(Style.ForScript), isExponent: true);
    }

    /// <summary>Whether "_" belongs to a line to write on ("____"), and doesn't begin a subscript.</summary>
    bool IsFillInLine() => position >= text.Length || text[position] is '_' or ' ' || StartsWith("_", position - 2);

    /// <summary>Whether "-" is the hyphen of a word such as "two-thirds", and not a minus as in "a-b".</summary>
    bool IsHyphen() => IsLetter(position - 2) && IsLetter(position) && (IsLetter(position - 3) || IsLetter(position + 1));

    // ---- groups

    void OpenGroup(char opener, FormulaStyle style)
    {
        openGroups.Push((opener, Style));
        Style = style;
    }

    bool CloseGroup(char opener)
    {
        if (!openGroups.Any(g => g.OpenedBy == opener))
            return false;
        (char OpenedBy, FormulaStyle OuterStyle) group;
        do group = openGroups.Pop();
        while (group.OpenedBy != opener);
        Style = group.OuterStyle;
        return true;
    }

    /// <summary>Changes the style: only for the next group if "{" follows, or else for the rest of the present group.</summary>
    void ApplyStyle(FormulaStyle style)
    {
        if (TrySkip("{"))
            OpenGroup('{', style);
        else
            Style = style;
    }

    // ---- reading the text

    bool StartsWith(string expected) => StartsWith(expected, position);

    bool StartsWith(string expected, int index) =>
        index >= 0 && index < text.Length && string.CompareOrdinal(text, index, expected, 0, expected.Length) == 0;

    bool IsDigit(int index) => index >= 0 && index < text.Length && char.IsAsciiDigit(text[index]);

    bool IsLetter(int index) => index >= 0 && index < text.Length && char.IsLetter(text[index]);

    bool TrySkip(string expected)
    {
        if (!StartsWith(expected))
            return false;
        position += expected.Length;
        return true;
    }

    void SkipBlanks()
    {
        while (TrySkip(" ") || TrySkip("\u00A0")) { }
    }

    /// <summary>Reads a plain word in braces, such as a colour's name.</summary>
    string ReadWord()
    {
        var end = StartsWith("{") ? text.IndexOf('}', position) : -1;
        if (end < 0)
            return "";
        var word = text[(position + 1)..end].Trim();
        position = end + 1;
        return word;
    }
}
