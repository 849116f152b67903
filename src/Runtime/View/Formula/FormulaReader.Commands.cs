using Avalonia.Media;

namespace Vantoq.Runtime;

// What follows a backslash.
partial class FormulaReader
{
    static readonly HashSet<string> reported = [];

    /// <summary>Commands that are more than a symbol. Those that choose a font do nothing, because the display has its own.</summary>
    static readonly Dictionary<string, Action<FormulaReader>> commands = new()
    {
        ["frac"] = r =>
            r.row.AddToNumber(Shapes.Fraction(r.ReadArgument(r.Look.FractionPart), r.ReadArgument(r.Look.FractionPart), r.Look)),
        ["sqrt"] = r => r.ReadRoot(),
        ["overline"] = r => r.ReadMarked(Shapes.Mark.Bar),
        ["bar"] = r => r.ReadMarked(Shapes.Mark.Bar),
        ["vec"] = r => r.ReadMarked(Shapes.Mark.Arrow),
        ["overrightarrow"] = r => r.ReadMarked(Shapes.Mark.Arrow),
        ["overleftrightarrow"] = r => r.ReadMarked(Shapes.Mark.DoubleArrow),
        ["hat"] = r => r.ReadMarked(Shapes.Mark.Hat),
        ["underline"] = r => r.ReadUnderlined(),
        // all other brackets grow by themselves
        ["left"] = r =>
        {
            if (!r.Skip(".") && r.Skip("|"))
                r.row.Open("|");
        },
        ["right"] = r =>
        {
            if (!r.Skip(".") && r.Skip("|"))
                r.row.Close("|");
        },

        ["color"] = r => r.Restyle(r.Look with { Colour = r.ReadColour() }),
        ["fontsize"] = r => r.Restyle(r.Look with { Nominal = r.ReadSize() }),
        ["tiny"] = r => r.Resize(.6),
        ["small"] = r => r.Resize(.9),
        ["normalsize"] = r => r.Resize(1),
        ["large"] = r => r.Resize(1.1),
        ["Large"] = r => r.Resize(1.2),
        ["LARGE"] = r => r.Resize(1.35),
        ["huge"] = r => r.Resize(1.5),
        ["displaystyle"] = r => r.Restyle(r.Look with { Display = true }),
        ["bf"] = r => r.Restyle(r.Look with { Bold = true }),
        ["mathbf"] = r => r.Restyle(r.Look with { Bold = true }),
        ["text"] = r => r.Restyle(r.Look),
        ["mathrm"] = r => r.Restyle(r.Look),
        ["operatorname"] = r => r.Restyle(r.Look),
        ["mathbb"] = r => r.row.Letter(Symbols.DoubleStruck(r.ReadWord())),
        ["droidsansarabic"] = _ => { },
        ["sansationbold"] = _ => { },
        ["arabtype"] = _ => { },

        ["quad"] = r => r.row.Space(1),
        [" "] = r => r.row.Space(byCommand: true),
        [","] = r => r.row.Space(.17),
        [";"] = r => r.row.Space(.17),
        ["!"] = _ => { },
        ["%"] = r => r.row.Letter("%"),
        ["\\"] = _ => { }, // between the rows of a table
        ["{"] = r => r.row.Open("{"),
        ["}"] = r => r.row.Close("}"),
        ["begin"] = r =>
        {
            r.ReadWord();
            r.row.Add(r.ReadTable(r.ReadWord()));
        },
        ["end"] = r => r.ReadWord(),
        ["hline"] = _ => { },
    };

    public static bool IsKnown(string name) => commands.ContainsKey(name) || Symbols.TryGet(name, out _);

    void ReadCommand()
    {
        var name = ReadName();
        if (Symbols.TryGet(name, out var sign))
            Show(sign);
        else if (commands.TryGetValue(name, out var command))
            command(this);
        else if (name.Length < 2)
            row.Letter(name == "" ? @"\" : name);
        else
        {
            if (reported.Add(name))
                Log.Warning($"Formulas don't know the command \\{name}.");
            row.Letter(@"\" + name);
            row.Space();
        }
    }

    /// <summary>A word with the blanks behind it, or a single sign.</summary>
    string ReadName()
    {
        if (at < text.Length && !char.IsAsciiLetter(text[at]))
            return text[at++].ToString();
        var start = at;
        while (at < text.Length && char.IsAsciiLetter(text[at]))
            at++;
        while (!IsKnown(text[start..at]) && at - start > ShortestJoined)
            at--; // "\timesx" lacks the blank after the command
        if (!IsKnown(text[start..at]))
            while (IsLetter(at))
                at++;
        var name = text[start..at];
        SkipBlanks();
        return name;
    }

    const int ShortestJoined = 4;

    // ---- shapes

    /// <summary>A square root is written without its 2.</summary>
    void ReadRoot()
    {
        var index = !Skip("[2]") && Skip("[") ? ReadPart(Look.Index, () => ReadTo(End.Option)) : null;
        row.AddToNumber(Shapes.Root(ReadArgument(Look), index, Look));
    }

    void ReadMarked(Shapes.Mark mark) => row.Add(Shapes.Over(ReadArgument(Look), mark, Look));

    void ReadUnderlined()
    {
        if (Skip(@"\simeq"))
            Show("≅");
        else
            row.Add(Shapes.Under(ReadArgument(Look), Look));
    }

    IBrush? ReadColour()
    {
        var colour = ReadWord();
        return Color.TryParse(colour, out _) ? Brushes.Find(colour) : Look.Colour;
    }

    double ReadSize() => NumberText.Read(ReadWord()) is > 0 and var size ? size * scale : Look.Nominal;

    void Resize(double times) => Restyle(Look with { Nominal = textSize * times });

    // ---- tables

    Box ReadTable(string columns)
    {
        var rows = new List<List<Box>> { new() };
        var lines = new HashSet<int>();
        while (at < text.Length)
        {
            while (Skip(" ") || Skip("\n")) { }
            if (Skip(@"\hline"))
                lines.Add(rows.Count - 1);
            else if (Skip(@"\end"))
            {
                ReadWord();
                break;
            }
            else if (Skip(@"\\"))
                rows.Add([]);
            else if (rows[^1].Count == 0 || Skip("&"))
                rows[^1].Add(ReadPart(Look, () => ReadTo(End.Cell)));
        }
        if (rows.Count > 1 && rows[^1].Count == 0)
            rows.RemoveAt(rows.Count - 1);
        return Shapes.Table(rows, columns, lines, Look);
    }
}
