/*
 * Turns the text behind a backslash into boxes of the present row or into a change of its style.
 * ReadCommand takes a name from ReadName and looks it up among the symbols first, then in the
 * table of commands, whose actions read their own arguments from the same text. They share the
 * reader's position, which ReadName has already moved past the name, so arguments must be read in
 * the order in which they are written. Roots, accents and table cells are read as nested parts,
 * and FormulaShapes joins the finished boxes.
 */
using Avalonia.Media;

namespace Vantoq.Runtime;

// This part of the class reads TeX commands, which begin with a backslash.
partial class FormulaReader
{
    /// <summary>
    /// Static, so that all readers share it and an unknown command is logged once, not again for
    /// each formula.
    /// </summary>
    static readonly HashSet<string> reportedCommands = [];

    /// <summary>The commands that don't stand for a symbol. Commands that choose a font have no effect.</summary>
    static readonly Dictionary<string, Action<FormulaReader>> commands = new()
    {
        ["frac"] = reader =>
            reader.row.AddFractionOrRoot(
                FormulaShapes.CreateFraction(
                    reader.ReadArgument(reader.Style.ForFractionPart),
                    reader.ReadArgument(reader.Style.ForFractionPart),
                    reader.Style
                )
            ),
        ["sqrt"] = reader => reader.ReadRoot(),
        ["overline"] = reader => reader.ReadAccented(FormulaShapes.Accent.Bar),
        ["bar"] = reader => reader.ReadAccented(FormulaShapes.Accent.Bar),
        ["vec"] = reader => reader.ReadAccented(FormulaShapes.Accent.Arrow),
        ["overrightarrow"] = reader => reader.ReadAccented(FormulaShapes.Accent.Arrow),
        ["overleftrightarrow"] = reader => reader.ReadAccented(FormulaShapes.Accent.DoubleArrow),
        ["hat"] = reader => reader.ReadAccented(FormulaShapes.Accent.Hat),
        ["underline"] = reader => reader.ReadUnderlined(),
        // "\left" and "\right" matter only for "|": other brackets always get their content's height
        ["left"] = reader =>
        {
            // "\left." consumes its dot and draws nothing. For "\left(" neither test consumes
            // anything, so the main loop then reads "(" as an ordinary bracket.
            if (!reader.TrySkip(".") && reader.TrySkip("|"))
                reader.row.OpenBracket("|");
        },
        ["right"] = reader =>
        {
            // A plain "|" goes through AddSign as a character. Only here does it close a bracket,
            // so that CloseBracket can fit both bars to the content between them.
            if (!reader.TrySkip(".") && reader.TrySkip("|"))
                reader.row.CloseBracket("|");
        },

        ["color"] = reader => reader.ApplyStyle(reader.Style with { Colour = reader.ReadColour() }),
        ["fontsize"] = reader => reader.ApplyStyle(reader.Style with { NominalFontSize = reader.ReadFontSize() }),
        ["tiny"] = reader => reader.ScaleText(.6),
        ["small"] = reader => reader.ScaleText(.9),
        ["normalsize"] = reader => reader.ScaleText(1),
        ["large"] = reader => reader.ScaleText(1.1),
        ["Large"] = reader => reader.ScaleText(1.2),
        ["LARGE"] = reader => reader.ScaleText(1.35),
        ["huge"] = reader => reader.ScaleText(1.5),
        ["displaystyle"] = reader => reader.ApplyStyle(reader.Style with { IsDisplayStyle = true }),
        ["bf"] = reader => reader.ApplyStyle(reader.Style with { IsBold = true }),
        ["mathbf"] = reader => reader.ApplyStyle(reader.Style with { IsBold = true }),
        ["text"] = reader => reader.ApplyStyle(reader.Style),
        ["mathrm"] = reader => reader.ApplyStyle(reader.Style),
        ["operatorname"] = reader => reader.ApplyStyle(reader.Style),
        ["mathbb"] = reader => reader.row.AddLetter(Symbols.ToDoubleStruck(reader.ReadWord())),
        ["droidsansarabic"] = _ => { },
        ["sansationbold"] = _ => { },
        ["arabtype"] = _ => { },

        ["quad"] = reader => reader.row.AddSpace(1),
        [" "] = reader => reader.row.AddSpace(byCommand: true),
        [","] = reader => reader.row.AddSpace(.17),
        [";"] = reader => reader.row.AddSpace(.17),
        ["!"] = _ => { },
        ["%"] = reader => reader.row.AddLetter("%"),
        ["\\"] = _ => { }, // a line break, which counts only in tables
        ["{"] = reader => reader.row.OpenBracket("{"),
        ["}"] = reader => reader.row.CloseBracket("}"),
        ["begin"] = reader =>
        {
            // In "\begin{array}{r|l}" the first word is dropped and the second describes the
            // columns. If there is no second word, ReadWord returns "", and the cells are centred.
            reader.ReadWord();
            reader.row.Add(reader.ReadTable(reader.ReadWord()));
        },
        ["end"] = reader => reader.ReadWord(),
        ["hline"] = _ => { },
    };

    /// <summary>
    /// Must consult the same two tables as ReadCommand, because ReadName uses it to decide where a
    /// name ends.
    /// </summary>
    public static bool IsKnownCommand(string name) => commands.ContainsKey(name) || Symbols.TryGet(name, out _);

    void ReadCommand()
    {
        var name = ReadName();
        // Symbols win: a command with the same name as a symbol would never run.
        if (Symbols.TryGet(name, out var sign))
            AddSign(sign);
        else if (commands.TryGetValue(name, out var command))
            command(this);
        else if (name.Length < 2)
            row.AddLetter(name == "" ? @"\" : name);
        else
        {
            // Add returns false for a name that is already in the set, which keeps repeated
            // warnings out of the log.
            if (reportedCommands.Add(name))
                Log.Warning($"Formulas don't know the command \\{name}.");
            row.AddLetter(@"\" + name);
            row.AddSpace();
        }
    }

    /// <summary>Reads a command's name: letters, whose following spaces are skipped, or a single other character.</summary>
    string ReadName()
    {
        // Returns before SkipBlanks, so a space behind "\," still counts as a space in the text.
        if (position < text.Length && !char.IsAsciiLetter(text[position]))
            return text[position++].ToString();
        var start = position;
        while (position < text.Length && char.IsAsciiLetter(text[position]))
            position++;
        // The longest known beginning wins, but it is never cut below four letters: "\timesx"
        // shrinks to "times" and leaves the "x" to be read next, while "\pix" stays whole.
        while (!IsKnownCommand(text[start..position]) && position - start > MinJoinedLength)
            position--; // finds "\times" in "\timesx", where the space behind the command is missing
        // If no beginning is known, the name grows again to all its letters, now including those
        // outside ASCII, so that the warning and the shown text contain the whole word.
        if (!IsKnownCommand(text[start..position]))
            while (IsLetter(position))
                position++;
        var name = text[start..position];
        // Actions test for "{", "[" or "|" directly at the position, so "\color {red}" would lose
        // its argument without this.
        SkipBlanks();
        return name;
    }

    /// <summary>Commands with at least this many letters are recognised even if other letters follow directly, as in "\timesx".</summary>
    const int MinJoinedLength = 4;

    // ---- shapes

    /// <summary>Reads a root with its index, as in "\sqrt[3]{8}". The index 2 isn't shown.</summary>
    void ReadRoot()
    {
        // A skipped "[2]" makes the first test fail, which leaves the index null. Otherwise "["
        // starts an index that ends at "]". This has to happen before the radicand is read,
        // because the index stands first in the text.
        var index = !TrySkip("[2]") && TrySkip("[") ? ReadPart(Style.ForRootIndex, () => ReadUntil(EndMark.Option)) : null;
        row.AddFractionOrRoot(FormulaShapes.CreateRoot(ReadArgument(Style), index, Style));
    }

    void ReadAccented(FormulaShapes.Accent accent) => row.Add(FormulaShapes.AddAccent(ReadArgument(Style), accent, Style));

    void ReadUnderlined()
    {
        if (TrySkip(@"\simeq"))
            AddSign("≅");
        else
            row.Add(FormulaShapes.AddUnderline(ReadArgument(Style), Style));
    }

    IBrush? ReadColour()
    {
        var colour = ReadWord();
        // A missing or unreadable colour keeps the present one, although its word in braces has
        // been consumed.
        return Color.TryParse(colour, out _) ? BrushCache.FromColour(colour) : Style.Colour;
    }

    /// <summary>
    /// With a scale of 1.5, "\fontsize{20}" gives 30. Text that isn't a number, zero and negative
    /// sizes keep the present size.
    /// </summary>
    double ReadFontSize() => NumberText.ParseOrNull(ReadWord()) is > 0 and var size ? size * scale : Style.NominalFontSize;

    /// <summary>
    /// Starts from the size the reader was created with, not the present one, so "\large\large" is
    /// still 1.1 times the normal size and "\normalsize" undoes either.
    /// </summary>
    void ScaleText(double factor) => ApplyStyle(Style with { NominalFontSize = normalFontSize * factor });

    // ---- tables

    /// <summary>Reads a table's cells, which are separated by "&amp;", and its rows, which are separated by "\\".</summary>
    Box ReadTable(string columns)
    {
        var rows = new List<List<Box>> { new() };
        var ruledRows = new HashSet<int>();
        // Each pass consumes a mark or adds a row's first cell. A cell ends before "&", "\\",
        // "\end" or at the text's end, so the next pass finds a mark to consume.
        while (position < text.Length)
        {
            while (TrySkip(" ") || TrySkip("\n")) { }
            if (TrySkip(@"\hline"))
                ruledRows.Add(rows.Count - 1);
            else if (TrySkip(@"\end"))
            {
                ReadWord();
                break;
            }
            else if (TrySkip(@"\\"))
                rows.Add([]);
            else if (rows[^1].Count == 0 || TrySkip("&"))
                rows[^1].Add(ReadPart(Style, () => ReadUntil(EndMark.Cell)));
        }
        // A "\\" behind the last row leaves an empty row. It is removed, but a line noted after it
        // stays in ruledRows and is drawn below the table.
        if (rows.Count > 1 && rows[^1].Count == 0)
            rows.RemoveAt(rows.Count - 1);
        return FormulaShapes.CreateTable(rows, columns, ruledRows, Style);
    }
}
