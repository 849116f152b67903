using System.Globalization;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>One line of a formula before it is wrapped.</summary>
sealed record FormulaLine(List<Box> Boxes, bool Centred, double Above);

/// <summary>
/// Reads the TeX of the questions into boxes. It knows the commands that they use, in and outside "$…$", and forgives what TeX wouldn't:
/// a missing brace ends with the text, a stray one is passed over, and an unknown command shows as it stands.
/// </summary>
sealed class FormulaReader(string text, FormulaStyle style, double scale = 1)
{
    enum End { Line, Group, Option, Cell }
    /// <summary>Deeper parts are left out: nobody writes them, and they must not exhaust the stack.</summary>
    const int Deepest = 30;
    static readonly HashSet<string> reported = [];

    readonly double textSize = style.Nominal;
    int at, depth;
    FormulaRow row = new(style);
    /// <summary>What each open "{" or "$" goes back to.</summary>
    Stack<(char Opened, FormulaStyle Before)> groups = [];
    bool centred;
    double above;

    public List<FormulaLine> ReadLines()
    {
        var lines = new List<FormulaLine>();
        do
        {
            var (isCentred, space) = (centred, above);
            above = 0;
            ReadTo(End.Line);
            if (lines.Count > 0 || !row.IsEmpty) lines.Add(new(row.Finish(), isCentred || centred, space)); // many texts begin with a line break
            row = new(row.Style);
        } while (at < text.Length);
        return lines;
    }

    // ---- rows

    /// <summary>Reads into the row up to the given end, and over it.</summary>
    void ReadTo(End end)
    {
        while (at < text.Length)
        {
            if (end == End.Cell && (text[at] == '&' || IsNext(@"\\") || IsNext(@"\end"))) return;
            if (end == End.Line && (Skip("\n") || Skip(@"\\"))) return;
            if (groups.Count == 0 && (end == End.Group && Skip("}") || end == End.Option && Skip("]"))) return;
            if (ReadNext() && end == End.Line) return;
        }
    }

    /// <summary>A part of its own, such as the upper half of a fraction.</summary>
    Box ReadPart(FormulaStyle look, Action read)
    {
        if (++depth > Deepest) at = text.Length;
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
        while (Skip(" ")) { }
        return ReadPart(look, Skip("{") ? () => ReadTo(End.Group) : ReadNumberOrNext);
    }

    /// <summary>"2^10" means the tenth power, although TeX would raise the 1 alone.</summary>
    void ReadNumberOrNext()
    {
        if (at >= text.Length || text[at] == '}') return;
        var end = at;
        if (text[end] is '-' or '−') end++;
        while (end < text.Length && (char.IsAsciiDigit(text[end]) || text[end] == '.' && end + 1 < text.Length && char.IsAsciiDigit(text[end + 1]))) end++;
        if (end == at || !char.IsAsciiDigit(text[end - 1])) { ReadNext(); return; }
        row.Letter(text[at..end].Replace('-', '−'));
        at = end;
    }

    /// <summary>Reads one character or command; true where it ends the line.</summary>
    bool ReadNext()
    {
        var c = text[at++];
        switch (c)
        {
            case '\\': return ReadCommand();
            case ' ' or '\n' or '\r' or '\t' or '\u00A0': row.Space(); break;
            case '{': OpenGroup('{', row.Style); break;
            case '}': CloseGroup('{'); break;
            case '$': if (!CloseGroup('$')) OpenGroup('$', row.Style); break;
            case '(' or '[': row.Open(c.ToString()); break;
            case ')' or ']': row.Close(c.ToString()); break;
            case '^': ReadScript(true); break;
            case '_' when !IsNext("_") && !IsNext(" ") && at < text.Length && (at < 2 || text[at - 2] != '_'): ReadScript(false); break;
            case '-' when !JoinsWords(): Operator("−"); break;
            case '−' or '±': Operator(c.ToString()); break;
            case var _ when Symbols.IsRelation(c): Operator(c.ToString()); break;
            case var _ when char.IsHighSurrogate(c) && at < text.Length: row.Letter(text.Substring(at++ - 1, 2)); break;
            default: row.Letter(c.ToString()); break;
        }
        return false;
    }

    void Operator(string sign) => row.Operator(sign, at < text.Length && text[at] != ' ');

    bool JoinsWords()
    {
        bool Letter(int i) => i >= 0 && i < text.Length && char.IsLetter(text[i]);
        return Letter(at - 2) && Letter(at) && (Letter(at - 3) || Letter(at + 1));
    }

    void ReadScript(bool isAbove)
    {
        while (Skip(" ")) { }
        if (isAbove && (Skip(@"{\circ}") || Skip(@"\circ"))) row.Letter("°");
        else row.Script(ReadArgument(row.Style.Script), isAbove);
    }

    // ---- groups

    void OpenGroup(char opened, FormulaStyle look) { groups.Push((opened, row.Style)); row.Style = look; }
    bool CloseGroup(char opened)
    {
        if (!groups.Any(g => g.Opened == opened)) return false;
        (char Opened, FormulaStyle Before) group;
        do group = groups.Pop(); while (group.Opened != opened);
        row.Style = group.Before;
        return true;
    }
    /// <summary>Changes the look of the group that follows, or else of all from here on.</summary>
    void Restyle(FormulaStyle look) { if (Skip("{")) OpenGroup('{', look); else row.Style = look; }

    // ---- commands

    bool ReadCommand()
    {
        if (at >= text.Length) { row.Letter(@"\"); return false; }
        if (!char.IsAsciiLetter(text[at])) { ReadSign(text[at++]); return false; }
        var start = at;
        while (at < text.Length && char.IsAsciiLetter(text[at])) at++;
        var name = text[start..at];
        if (!Knows(name) && Enumerable.Range(1, name.Length - 1).Select(cut => name[..^cut]).FirstOrDefault(n => n.Length > 3 && Knows(n)) is { } known)
            (name, at) = (known, start + known.Length); // "\timesx": no blank after the command
        var afterName = at;
        while (Skip(" ")) { }
        if (Symbols.TryGet(name, out var sign)) { if (Symbols.IsRelation(sign[0]) || Symbols.CanBeSign(sign[0])) Operator(sign); else row.Letter(sign); return false; }
        if (fonts.Contains(name)) return false;
        if (sizes.TryGetValue(name, out var size)) { Restyle(row.Style with { Nominal = textSize * size }); return false; }
        return Run(name, afterName);
    }

    static readonly HashSet<string> fonts = ["droidsansarabic", "sansationbold", "arabtype", "rm", "it", "normalfont", "limits"];
    static readonly Dictionary<string, double> sizes = new()
    {
        ["tiny"] = .6, ["scriptsize"] = .7, ["footnotesize"] = .8, ["small"] = .9, ["normalsize"] = 1, ["large"] = 1.1, ["Large"] = 1.2, ["LARGE"] = 1.35, ["huge"] = 1.5,
    };
    static readonly HashSet<string> commands =
    [
        "frac", "sqrt", "overline", "bar", "vec", "hat", "overrightarrow", "overleftrightarrow", "underline", "color", "fontsize", "bf", "mathbf", "text",
        "operatorname", "mathrm", "mathbb", "displaystyle", "begin", "end", "hline", "vspace", "quad", "left", "right",
    ];
    static bool Knows(string name) => commands.Contains(name) || fonts.Contains(name) || sizes.ContainsKey(name) || Symbols.TryGet(name, out _);

    void ReadSign(char c)
    {
        switch (c)
        {
            case ' ': row.Space(byCommand: true); break;
            case ',' or ';' or ':': row.Space(.17); break;
            case '!': break;
            case '{': row.Open("{"); break;
            case '}': row.Close("}"); break;
            case '|': row.Letter("∥"); break;
            default: row.Letter(c.ToString()); break;
        }
    }

    bool Run(string name, int afterName)
    {
        var look = row.Style;
        switch (name)
        {
            case "frac": row.Fraction(Shapes.Fraction(ReadArgument(look.FractionPart), ReadArgument(look.FractionPart), look)); break;
            case "sqrt":
                var index = Skip("[") ? ReadPart(look.Index, () => ReadTo(End.Option)) : null;
                row.Add(Shapes.Root(ReadArgument(look), index, look));
                break;
            case "overline" or "bar": row.Add(Shapes.Over(ReadArgument(look), Shapes.Mark.Bar, look)); break;
            case "vec" or "overrightarrow": row.Add(Shapes.Over(ReadArgument(look), Shapes.Mark.Arrow, look)); break;
            case "overleftrightarrow": row.Add(Shapes.Over(ReadArgument(look), Shapes.Mark.DoubleArrow, look)); break;
            case "hat": row.Add(Shapes.Over(ReadArgument(look), Shapes.Mark.Hat, look)); break;
            case "underline" when Skip(@"\simeq"): Operator("≅"); break;
            case "underline": row.Add(Shapes.Under(ReadArgument(look), look)); break;
            case "color": Restyle(look with { Colour = ReadWord() is var colour && Color.TryParse(colour, out _) ? Brushes.Find(colour) : look.Colour }); break;
            case "fontsize": Restyle(ReadNumber() is > 0 and var size ? look with { Nominal = size * scale } : look); break;
            case "bf" or "mathbf": Restyle(look with { Bold = true }); break;
            case "text" or "operatorname" or "mathrm": Restyle(look); break;
            case "mathbb": row.Letter(Symbols.DoubleStruck(ReadWord())); break;
            case "displaystyle": Restyle(look with { Display = true }); break;
            case "quad": row.Space(1); break;
            case "hline": break;
            case "left": if (!Skip(".") && Skip("|")) row.Open("|"); break; // other brackets grow by themselves
            case "right": if (!Skip(".") && Skip("|")) row.Close("|"); break;
            case "vspace":
                ReadNumber();
                above = look.Size * .4;
                return !row.IsEmpty;
            case "begin": return Begin(ReadWord());
            case "end":
                var ends = ReadWord() == "center" && !row.IsEmpty;
                centred &= ends;
                return ends;
            default:
                at = afterName;
                if (reported.Add(name)) Log.Warning($"Formulas don't know the command \\{name}.");
                row.Letter(@"\" + name);
                break;
        }
        return false;
    }

    bool Begin(string environment)
    {
        if (environment is "array" or "tabular" or "matrix") { row.Add(ReadTable(environment == "matrix" ? "" : ReadWord())); return false; }
        if (environment != "center") return false;
        var endsLine = !row.IsEmpty;
        centred = true;
        return endsLine;
    }

    Box ReadTable(string columns)
    {
        var rows = new List<List<Box>> { new() };
        var lines = new HashSet<int>();
        while (at < text.Length)
        {
            while (Skip(" ") || Skip("\n")) { }
            if (Skip(@"\hline")) { lines.Add(rows.Count - 1); continue; }
            if (Skip(@"\end")) { ReadWord(); break; }
            if (Skip(@"\\")) { rows.Add([]); continue; }
            if (rows[^1].Count == 0 || Skip("&")) rows[^1].Add(ReadPart(row.Style, () => ReadTo(End.Cell)));
        }
        if (rows.Count > 1 && rows[^1].Count == 0) rows.RemoveAt(rows.Count - 1);
        return Shapes.Table(rows, columns, lines, row.Style);
    }

    // ---- words

    bool IsNext(string s) => string.CompareOrdinal(text, at, s, 0, s.Length) == 0;
    bool Skip(string s)
    {
        if (!IsNext(s)) return false;
        at += s.Length;
        return true;
    }
    /// <summary>The plain word in braces that some commands take.</summary>
    string ReadWord()
    {
        if (!IsNext("{") || text.IndexOf('}', at) is var end && end < 0) return "";
        var word = text[(at + 1)..end].Trim();
        at = end + 1;
        return word;
    }
    double? ReadNumber() => double.TryParse(ReadWord(), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;
}
