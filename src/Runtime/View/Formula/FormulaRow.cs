using System.Text;

namespace Vantoq.Runtime;

/// <summary>Collects the boxes of a formula's row. It sets the spaces between them, and makes brackets as high as their content.</summary>
sealed class FormulaRow(FormulaStyle style)
{
    const double BlankWidth = .27,
        OperatorMargin = .25;

    /// <summary>The kind of the item that was added last. It decides whether a minus is an operator or the sign of a number.</summary>
    enum ItemKind
    {
        Nothing,
        Term,
        Operator,
        Opening,
    }

    readonly StringBuilder pendingLetters = new();

    /// <summary>For each open bracket, the index of its box, and the height of its content above and below the baseline.</summary>
    readonly Stack<(int BoxIndex, double Ascent, double Descent)> openBrackets = [];

    /// <summary>The space before the next box. If its width is fixed, spaces in the text don't change it.</summary>
    (double Width, bool IsFixed) gap;
    ItemKind lastKind;
    bool endsWithDigit,
        endsWithWord;

    /// <summary>The number of exponents and subscripts of the last box. It is limited, because each one nests the boxes more deeply.</summary>
    int scriptCount;
    FormulaStyle style = style;

    public List<Box> Boxes { get; } = [];
    public bool IsEmpty => Boxes.Count == 0 && pendingLetters.Length == 0;

    /// <summary>The style of the characters that are added next.</summary>
    public FormulaStyle Style
    {
        get => style;
        set
        {
            if (style == value)
                return;
            FlushLetters();
            style = value;
        }
    }

    public List<Box> Finish()
    {
        FlushLetters();
        return Boxes;
    }

    public void AddLetter(string letter)
    {
        var isOpeningBar = letter == "|" && (lastKind != ItemKind.Term || gap.Width > 0); // behind an opening bar a minus is a sign ("|−5|"), behind a closing one an operator ("|x| − 5")
        if (pendingLetters.Length == 0)
            AppendGap();
        pendingLetters.Append(letter);
        lastKind = isOpeningBar || letter is "," or "،" or ";" or "؛" or ":" or "." or "؟" ? ItemKind.Opening : ItemKind.Term;
        endsWithDigit = letter is [.., >= '0' and <= '9'];
        endsWithWord = pendingLetters.Length > 1 && char.IsLetter(pendingLetters[^1]) && char.IsLetter(pendingLetters[^2]);
    }

    public void Add(Box box)
    {
        FlushLetters();
        AppendGap();
        AppendBox(box);
        (lastKind, endsWithDigit, endsWithWord) = (ItemKind.Term, false, false);
    }

    /// <summary>Adds a space. Several spaces in the text count as one, but each "\ " command adds another.</summary>
    public void AddSpace(bool byCommand = false)
    {
        FlushLetters();
        if (gap.IsFixed || IsEmpty)
            return;
        var width = BlankWidth * style.FontSize;
        gap = (byCommand ? gap.Width + width : Math.Max(gap.Width, width), false);
    }

    /// <summary>Adds a space whose width is a multiple of the font size.</summary>
    public void AddSpace(double ems)
    {
        FlushLetters();
        gap = (gap.Width + ems * style.FontSize, false);
    }

    /// <summary>Adds an operator with space on both sides ("3 − 2"), or a sign that belongs to the next number ("= −2", "or −2", "×3").</summary>
    public void AddOperator(string sign, bool touchesNext)
    {
        var belongsToNumber =
            Symbols.CanPrecedeNumber(sign[0]) && (lastKind != ItemKind.Term || endsWithWord && gap.Width > 0 && touchesNext)
            || sign is "×" or "÷" && lastKind == ItemKind.Nothing && touchesNext;
        var margin = style.IsScript ? 0 : OperatorMargin * style.FontSize;
        FlushLetters();
        if (!belongsToNumber && lastKind != ItemKind.Nothing)
            gap = (margin, true);
        Add(FormulaFont.CreateBox(sign, style.FontSize, style.IsBold, style.Colour));
        gap = (belongsToNumber ? 0 : margin, true);
        lastKind = ItemKind.Operator;
    }

    /// <summary>Adds a fraction or a root. A number directly before it is moved close to it, as in a mixed number.</summary>
    public void AddFractionOrRoot(Box box)
    {
        FlushLetters();
        if (endsWithDigit && gap.Width > 0 && !gap.IsFixed)
            gap = (.1 * style.FontSize, true);
        Add(box);
    }

    public void OpenBracket(string bracket)
    {
        FlushLetters();
        Add(FormulaFont.CreateBox(bracket, style.FontSize, style.IsBold, style.Colour));
        openBrackets.Push((Boxes.Count - 1, 0, 0));
        (lastKind, gap) = (ItemKind.Opening, (0, true));
    }

    public void CloseBracket(string bracket)
    {
        FlushLetters();
        if (!gap.IsFixed)
            gap = default;
        Add(FormulaFont.CreateBox(bracket, style.FontSize, style.IsBold, style.Colour));
        if (!openBrackets.TryPop(out var opening))
            return;
        if (opening.Ascent >= style.FontSize || opening.Descent >= style.FontSize * .4)
            foreach (var index in (int[])[opening.BoxIndex, Boxes.Count - 1])
                Boxes[index] = FormulaShapes.GrowBracket(Boxes[index], opening.Ascent, opening.Descent, style);
        ExtendOpenBracket(opening.Ascent, opening.Descent);
    }

    /// <summary>Adds an exponent or a subscript to the last box.</summary>
    public void AddScript(Box script, bool isExponent)
    {
        FlushLetters();
        gap = default;
        if (scriptCount == FormulaReader.MaxDepth)
            return;
        if (IsEmpty)
            Boxes.Add(new EmptyBox(0));
        var (baseBox, previousCount) = (Boxes[^1], scriptCount);
        Boxes.RemoveAt(Boxes.Count - 1);
        AppendBox(FormulaShapes.AttachScript(baseBox, script, isExponent, style.FontSize));
        (lastKind, endsWithDigit, scriptCount) = (ItemKind.Term, false, previousCount + 1);
    }

    /// <summary>Makes a box of the letters collected so far.</summary>
    void FlushLetters()
    {
        if (pendingLetters.Length == 0)
            return;
        AppendBox(FormulaFont.CreateBox(pendingLetters.ToString(), style.FontSize, style.IsBold, style.Colour));
        pendingLetters.Clear();
    }

    void AppendBox(Box box)
    {
        Boxes.Add(box);
        scriptCount = 0;
        ExtendOpenBracket(box.Ascent, box.Descent);
    }

    /// <summary>Tells the innermost open bracket how high its new content is.</summary>
    void ExtendOpenBracket(double ascent, double descent)
    {
        if (openBrackets.TryPop(out var bracket))
            openBrackets.Push((bracket.BoxIndex, Math.Max(bracket.Ascent, ascent), Math.Max(bracket.Descent, descent)));
    }

    void AppendGap()
    {
        if (gap.Width > 0 && Boxes.Count > 0)
            Boxes.Add(new EmptyBox(gap.Width));
        gap = default;
    }
}
