using System.Text;

namespace Vantoq.Runtime;

/// <summary>Collects what stands side by side, sets the distances between it, and lets brackets grow with what they hold.</summary>
sealed class FormulaRow(FormulaStyle style)
{
    const double Blank = .27,
        AroundRelation = .25;

    enum Last
    {
        Nothing,
        Term,
        Operator,
        Opening,
    }

    readonly StringBuilder letters = new();

    /// <summary>Where each open bracket stands, and how far what followed it reaches.</summary>
    readonly Stack<(int At, double Above, double Below)> openings = [];
    (double Width, bool Fixed) gap;
    Last last;
    bool endsInDigit,
        endsInWord;

    /// <summary>How many exponents and indices the last box has. Each one holds the box with all before it, so too many would exhaust the stack.</summary>
    int scripts;
    FormulaStyle style = style;

    public List<Box> Boxes { get; } = [];
    public bool IsEmpty => Boxes.Count == 0 && letters.Length == 0;

    /// <summary>The look of what comes next.</summary>
    public FormulaStyle Style
    {
        get => style;
        set
        {
            if (style == value)
                return;
            Flush();
            style = value;
        }
    }

    public List<Box> Finish()
    {
        Flush();
        return Boxes;
    }

    public void Letter(string s)
    {
        var opensBar = s == "|" && (last != Last.Term || gap.Width > 0); // "|−5|", "{x | −5 < x}", but "|x| − 5"
        if (letters.Length == 0)
            CloseGap();
        letters.Append(s);
        last = opensBar || s is "," or "،" or ";" or "؛" or ":" or "." or "؟" ? Last.Opening : Last.Term;
        endsInDigit = s is [.., >= '0' and <= '9'];
        endsInWord = letters.Length > 1 && char.IsLetter(letters[^1]) && char.IsLetter(letters[^2]);
    }

    public void Add(Box box)
    {
        Flush();
        CloseGap();
        Put(box);
        (last, endsInDigit, endsInWord) = (Last.Term, false, false);
    }

    /// <summary>Blanks in a row count once, unless they are set by command.</summary>
    public void Space(bool byCommand = false)
    {
        Flush();
        if (gap.Fixed || IsEmpty)
            return;
        var width = Blank * style.Size;
        gap = (byCommand ? gap.Width + width : Math.Max(gap.Width, width), false);
    }

    public void Space(double ems)
    {
        Flush();
        gap = (gap.Width + ems * style.Size, false);
    }

    /// <summary>A sign between two terms, or before one: "3 − 2", but "= −2", "or −2" and the rule "×3".</summary>
    public void Operator(string sign, bool touchesNext)
    {
        var isSign =
            Symbols.CanBeSign(sign[0]) && (last != Last.Term || endsInWord && gap.Width > 0 && touchesNext)
            || sign is "×" or "÷" && last == Last.Nothing && touchesNext;
        var around = style.IsScript ? 0 : AroundRelation * style.Size;
        Flush();
        if (!isSign && last != Last.Nothing)
            gap = (around, true);
        Add(Letters.Shape(sign, style.Size, style.Bold, style.Colour));
        gap = (isSign ? 0 : around, true);
        last = Last.Operator;
    }

    /// <summary>A fraction or a root. A number before it belongs to it: two and a half.</summary>
    public void AddToNumber(Box box)
    {
        Flush();
        if (endsInDigit && gap.Width > 0 && !gap.Fixed)
            gap = (.1 * style.Size, true);
        Add(box);
    }

    public void Open(string bracket)
    {
        Flush();
        Add(Letters.Shape(bracket, style.Size, style.Bold, style.Colour));
        openings.Push((Boxes.Count - 1, 0, 0));
        (last, gap) = (Last.Opening, (0, true));
    }

    public void Close(string bracket)
    {
        Flush();
        if (!gap.Fixed)
            gap = default;
        Add(Letters.Shape(bracket, style.Size, style.Bold, style.Colour));
        if (!openings.TryPop(out var opening))
            return;
        if (opening.Above >= style.Size || opening.Below >= style.Size * .4)
            foreach (var at in (int[])[opening.At, Boxes.Count - 1])
                Boxes[at] = Shapes.Bracket(Boxes[at], opening.Above, opening.Below, style);
        Reach(opening.Above, opening.Below);
    }

    /// <summary>Hangs an exponent or an index on what stands last.</summary>
    public void Script(Box script, bool above)
    {
        Flush();
        gap = default;
        if (scripts == FormulaReader.Deepest)
            return;
        if (IsEmpty)
            Boxes.Add(new Gap(0));
        var (of, before) = (Boxes[^1], scripts);
        Boxes.RemoveAt(Boxes.Count - 1);
        Put(Shapes.Script(of, script, above, style.Size));
        (last, endsInDigit, scripts) = (Last.Term, false, before + 1);
    }

    void Flush()
    {
        if (letters.Length == 0)
            return;
        Put(Letters.Shape(letters.ToString(), style.Size, style.Bold, style.Colour));
        letters.Clear();
    }

    void Put(Box box)
    {
        Boxes.Add(box);
        scripts = 0;
        Reach(box.Ascent, box.Descent);
    }

    void Reach(double above, double below)
    {
        if (openings.TryPop(out var o))
            openings.Push((o.At, Math.Max(o.Above, above), Math.Max(o.Below, below)));
    }

    void CloseGap()
    {
        if (gap.Width > 0 && Boxes.Count > 0)
            Boxes.Add(new Gap(gap.Width));
        gap = default;
    }
}
