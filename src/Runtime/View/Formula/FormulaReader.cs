namespace Vantoq.Runtime;

/// <summary>
/// Reads the TeX of the questions into rows of boxes. It forgives what TeX wouldn't: a missing brace ends with the text,
/// a stray one is passed over, and an unknown command shows as it stands.
/// </summary>
sealed partial class FormulaReader(string text, FormulaStyle style, double scale = 1)
{
    enum End
    {
        Text,
        Group,
        Option,
        Cell,
    }

    /// <summary>Deeper parts are left out: nobody writes them, and they must not exhaust the stack.</summary>
    public const int Deepest = 30;

    readonly double textSize = style.Nominal;
    int at,
        depth;
    FormulaRow row = new(style);

    /// <summary>The look to go back to when each open "{" or "$" is closed.</summary>
    Stack<(char Opened, FormulaStyle Before)> groups = [];

    /// <summary>How the next characters look.</summary>
    FormulaStyle Look
    {
        get => row.Style;
        set => row.Style = value;
    }

    public Box Read()
    {
        ReadTo(End.Text);
        return Compound.Row(row.Finish(), textSize);
    }

    // ---- rows and their parts

    /// <summary>Reads into the row up to the given end, and over it.</summary>
    void ReadTo(End end)
    {
        while (at < text.Length)
        {
            if (end == End.Cell && (text[at] == '&' || IsNext(@"\\") || IsNext(@"\end")))
                return;
            if (groups.Count == 0 && (end == End.Group && Skip("}") || end == End.Option && Skip("]")))
                return;
            ReadNext();
        }
    }

    /// <summary>A part of its own, such as the upper half of a fraction.</summary>
    Box ReadPart(FormulaStyle look, Action read)
    {
        if (++depth > Deepest)
            at = text.Length;
        var (outerRow, outerGroups) = (row, groups);
        (row, groups) = (new(look), []);
        read();
        var part = Compound.Row(row.Finish(), look.Size);
        (row, groups) = (outerRow, outerGroups);
        depth--;
        return part;
    }

    /// <summary>What a command works on: a group, another command, a number or a letter.</summary>
    Box ReadArgument(FormulaStyle look)
    {
        SkipBlanks();
        return ReadPart(look, Skip("{") ? () => ReadTo(End.Group) : ReadNumberOrNext);
    }

    /// <summary>"2^10" means the tenth power, although TeX would raise the 1 alone.</summary>
    void ReadNumberOrNext()
    {
        if (at >= text.Length || text[at] == '}')
            return;
        var end = at;
        if (text[end] is '-' or '−')
            end++;
        while (IsDigit(end) || IsNext(".", end) && IsDigit(end + 1))
            end++;
        if (!IsDigit(end - 1) || end == at)
        {
            ReadNext();
            return;
        }
        row.Letter(text[at..end].Replace('-', '−'));
        at = end;
    }

    // ---- characters

    void ReadNext()
    {
        var c = text[at++];
        switch (c)
        {
            case '\\':
                ReadCommand();
                break;
            case ' ' or '\u00A0' or '\n' or '\r' or '\t':
                row.Space();
                break;
            case '{':
                OpenGroup('{', Look);
                break;
            case '}':
                CloseGroup('{');
                break;
            case '$':
                if (!CloseGroup('$'))
                    OpenGroup('$', Look);
                break;
            case '(' or '[':
                row.Open(c.ToString());
                break;
            case ')' or ']':
                row.Close(c.ToString());
                break;
            case '^':
                ReadPower();
                break;
            case '²' or '³':
                row.Script(ReadPart(Look.Script, () => row.Letter(c == '²' ? "2" : "3")), above: true);
                break;
            case '_' when !IsInBlank():
                row.Script(ReadArgument(Look.Script), above: false);
                break;
            case '-' when !JoinsWords():
                Show("−");
                break;
            case var _ when char.IsHighSurrogate(c) && at < text.Length:
                Show(text.Substring(at++ - 1, 2));
                break;
            default:
                Show(c.ToString());
                break;
        }
    }

    void Show(string sign)
    {
        if (Symbols.IsRelation(sign[0]) || Symbols.CanBeSign(sign[0]))
            row.Operator(sign, touchesNext: at < text.Length && text[at] is not (' ' or '\u00A0'));
        else
            row.Letter(sign);
    }

    void ReadPower()
    {
        SkipBlanks();
        if (Skip(@"{\circ}") || Skip(@"\circ"))
            row.Letter("°");
        else
            row.Script(ReadArgument(Look.Script), above: true);
    }

    /// <summary>"____" is a place to fill in, not an index.</summary>
    bool IsInBlank() => at >= text.Length || text[at] is '_' or ' ' || IsNext("_", at - 2);

    /// <summary>The hyphen of "two-thirds", but not the minus of "a-b".</summary>
    bool JoinsWords() => IsLetter(at - 2) && IsLetter(at) && (IsLetter(at - 3) || IsLetter(at + 1));

    // ---- groups

    void OpenGroup(char opened, FormulaStyle look)
    {
        groups.Push((opened, Look));
        Look = look;
    }

    bool CloseGroup(char opened)
    {
        if (!groups.Any(g => g.Opened == opened))
            return false;
        (char Opened, FormulaStyle Before) group;
        do group = groups.Pop();
        while (group.Opened != opened);
        Look = group.Before;
        return true;
    }

    /// <summary>Changes the look of the group that follows, or else of all from here on.</summary>
    void Restyle(FormulaStyle look)
    {
        if (Skip("{"))
            OpenGroup('{', look);
        else
            Look = look;
    }

    // ---- the text

    bool IsNext(string s) => IsNext(s, at);

    bool IsNext(string s, int place) => place >= 0 && place < text.Length && string.CompareOrdinal(text, place, s, 0, s.Length) == 0;

    bool IsDigit(int place) => place >= 0 && place < text.Length && char.IsAsciiDigit(text[place]);

    bool IsLetter(int place) => place >= 0 && place < text.Length && char.IsLetter(text[place]);

    bool Skip(string s)
    {
        if (!IsNext(s))
            return false;
        at += s.Length;
        return true;
    }

    void SkipBlanks()
    {
        while (Skip(" ") || Skip("\u00A0")) { }
    }

    /// <summary>The plain word in braces that some commands take.</summary>
    string ReadWord()
    {
        var end = IsNext("{") ? text.IndexOf('}', at) : -1;
        if (end < 0)
            return "";
        var word = text[(at + 1)..end].Trim();
        at = end + 1;
        return word;
    }
}
