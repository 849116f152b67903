namespace Vantoq.Questions;

/// <summary>The font size, and the size of the boxes, with which a widget's pieces are measured.</summary>
readonly record struct WidgetStyle(double FontSize, Vec BoxSize)
{
    public double Gap => FontSize * .3;
    public WidgetStyle ForSmallText => new(FontSize * .65, BoxSize * .85);
}

/// <summary>
/// What a piece is, which decides its order in an Arabic line: words run from right to left, mathematics from left to right, signs like their
/// neighbours.
/// </summary>
enum PieceKind
{
    Mathematics,
    Words,
    Sign,
}

/// <summary>A part of a widget, such as a box, a text or a fraction. The parts of a line are aligned at a middle line.</summary>
abstract class Piece
{
    /// <summary>The piece's width, and how far it reaches above and below the middle line. <see cref="Measure"/> sets them.</summary>
    public double Width,
        Ascent,
        Descent;
    public double Height => Ascent + Descent;
    public virtual PieceKind Kind => PieceKind.Mathematics;
    public virtual bool HasWords => Kind == PieceKind.Words;

    /// <summary>Whether the piece is a text that makes a table's cell a heading: a name, not a number, a unit or a variable.</summary>
    public virtual bool IsHeaderText => false;

    public abstract void Measure(WidgetStyle style);

    /// <summary>Puts the piece where its middle line begins at this point. Lines, cells and digits are added to the drawing.</summary>
    public abstract void PlaceAt(Vec leftMiddle, WidgetDrawing drawing);
}

sealed class BoxPiece(InputField box) : Piece
{
    /// <summary>Measures the box. Its width comes from the style; only a marked box gets wider if its text is longer.</summary>
    public override void Measure(WidgetStyle style)
    {
        Width = Math.Max(style.BoxSize.X, box.Interactable ? 0 : AnswerBox.WidthFor(box.Value.Length, AnswerBox.MarkedFontSize));
        Ascent = style.BoxSize.Y / 2;
        Descent = style.BoxSize.Y / 2;
    }

    public override void PlaceAt(Vec leftMiddle, WidgetDrawing drawing)
    {
        box.Placement = Placement.Centre(leftMiddle.X + Width / 2, leftMiddle.Y, Width, Height);
        box.GetRequired<AnswerBox>().FitFontSize();
    }
}

/// <summary>A text in a widget. If a label is shown twice, the second piece copies its text from the first one, the source.</summary>
sealed class TextPiece(Text text, Text? source = null) : Piece
{
    public Text Text => text;
    public override PieceKind Kind =>
        LanguageManager.hasArabicCharacters(text.Value) ? PieceKind.Words
        : text.Value.Any(c => char.IsLetterOrDigit(c) || c is '(' or ')') ? PieceKind.Mathematics
        : PieceKind.Sign;
    public override bool IsHeaderText => text.Value.Count(char.IsLetter) > 2 && !text.Value.Contains('\\');

    public override void Measure(WidgetStyle style)
    {
        if (source != null)
            text.Value = source.Value;
        text.FontSize = style.FontSize;
        var size = text.Value == "" ? default : text.UnwrappedSize + (1, 0); // with this extra width, a rounding error can't make the text wrap
        (Width, Ascent, Descent) = (size.X, size.Y / 2, size.Y / 2);
    }

    public override void PlaceAt(Vec leftMiddle, WidgetDrawing drawing) =>
        text.Placement = Placement.Centre(leftMiddle.X + Width / 2, leftMiddle.Y, Width, Height);
}

/// <summary>A space of one or more blanks. With two or more, an Arabic line treats the mathematics on both sides as separate.</summary>
sealed class GapPiece(int blankCount) : Piece
{
    public bool SeparatesMathematics => blankCount > 1;
    public override PieceKind Kind => PieceKind.Sign;

    public override void Measure(WidgetStyle style) => Width = style.Gap * blankCount;

    public override void PlaceAt(Vec leftMiddle, WidgetDrawing drawing) { }
}

/// <summary>A fraction with a bar.</summary>
sealed class FractionPiece(Piece numerator, Piece denominator) : Piece
{
    const double BarPadding = 12;

    public override void Measure(WidgetStyle style)
    {
        numerator.Measure(style);
        denominator.Measure(style);
        (Width, Ascent, Descent) = (
            Math.Max(numerator.Width, denominator.Width) + 2 * BarPadding,
            numerator.Height + BarPadding,
            denominator.Height + BarPadding
        );
    }

    public override void PlaceAt(Vec leftMiddle, WidgetDrawing drawing)
    {
        numerator.PlaceAt(leftMiddle + ((Width - numerator.Width) / 2, BarPadding + numerator.Descent), drawing);
        denominator.PlaceAt(leftMiddle + ((Width - denominator.Width) / 2, -BarPadding - denominator.Ascent), drawing);
        drawing.HorizontalLines.Add((leftMiddle, Width));
    }
}

/// <summary>A number with a small raised exponent.</summary>
sealed class PowerPiece(Piece baseNumber, Piece exponent) : Piece
{
    double exponentLift;

    public override void Measure(WidgetStyle style)
    {
        baseNumber.Measure(style);
        exponent.Measure(style.ForSmallText);
        exponentLift = baseNumber.Ascent * .45 + exponent.Descent * .5;
        (Width, Ascent, Descent) = (
            baseNumber.Width + exponent.Width + 4,
            exponentLift + exponent.Ascent,
            Math.Max(baseNumber.Descent, exponent.Descent - exponentLift)
        );
    }

    public override void PlaceAt(Vec leftMiddle, WidgetDrawing drawing)
    {
        baseNumber.PlaceAt(leftMiddle, drawing);
        exponent.PlaceAt(leftMiddle + (baseNumber.Width + 4, exponentLift), drawing);
    }
}

/// <summary>Pieces side by side. If some are Arabic words, the line runs from right to left, and the mathematics in it from left to right.</summary>
sealed class LinePiece(List<Piece> pieces) : Piece
{
    public override PieceKind Kind => HasWords ? PieceKind.Words : PieceKind.Mathematics;
    public override bool HasWords => pieces.Any(piece => piece.HasWords);
    public override bool IsHeaderText => pieces.Any(piece => piece.IsHeaderText) && !pieces.Any(piece => piece is BoxPiece);
    public bool EndsInBox => !HasWords && pieces is [.., BoxPiece];

    public override void Measure(WidgetStyle style)
    {
        foreach (var piece in pieces)
            piece.Measure(style);
        Width = pieces.Sum(piece => piece.Width);
        (Ascent, Descent) = (
            pieces.Select(piece => piece.Ascent).DefaultIfEmpty().Max(),
            pieces.Select(piece => piece.Descent).DefaultIfEmpty().Max()
        );
    }

    public override void PlaceAt(Vec leftMiddle, WidgetDrawing drawing)
    {
        foreach (var piece in HasWords ? InDisplayOrder() : pieces)
        {
            piece.PlaceAt(leftMiddle, drawing);
            leftMiddle += (piece.Width, 0);
        }
    }

    /// <summary>The pieces of a line with Arabic words, in the order in which they stand on the screen from left to right.</summary>
    IEnumerable<Piece> InDisplayOrder()
    {
        for (int end = pieces.Count; end > 0; )
        {
            var start = StartOfMathematics(end - 1);
            foreach (var piece in pieces[start..end])
                yield return piece;
            end = start;
        }
    }

    /// <summary>
    /// Finds where a piece of mathematics such as "3 + 5" begins, given the index of its last part. Signs before its first number or box don't belong
    /// to it.
    /// </summary>
    int StartOfMathematics(int lastIndex)
    {
        var start = lastIndex;
        if (pieces[lastIndex].Kind != PieceKind.Mathematics)
            return start;
        for (
            int i = lastIndex;
            i >= 0 && pieces[i].Kind != PieceKind.Words && pieces[i] is not GapPiece { SeparatesMathematics: true };
            i--
        )
            if (pieces[i].Kind == PieceKind.Mathematics)
                start = i;
        return start;
    }
}

/// <summary>Lines one below the other. They are centred, or aligned on the right if each of them ends in a box and none has Arabic words.</summary>
sealed class StackPiece(List<Piece> lines) : Piece
{
    const double LineGap = 34;
    public override bool HasWords => lines.Any(line => line.HasWords);

    public override void Measure(WidgetStyle style)
    {
        foreach (var line in lines)
            line.Measure(style);
        Width = lines.Max(line => line.Width);
        Ascent = Descent = (lines.Sum(line => line.Height) + LineGap * (lines.Count - 1)) / 2;
    }

    public override void PlaceAt(Vec leftMiddle, WidgetDrawing drawing)
    {
        var (top, leftShare) = (leftMiddle.Y + Ascent, lines.All(line => line is LinePiece { EndsInBox: true }) ? 1 : .5);
        foreach (var line in lines)
        {
            line.PlaceAt((leftMiddle.X + (Width - line.Width) * leftShare, top - line.Ascent), drawing);
            top -= line.Height + LineGap;
        }
    }
}

/// <summary>
/// The digits of a number in written arithmetic, each as wide as a box. They are drawn separately, so the number's text is made invisible.
/// </summary>
sealed class DigitsPiece(Text text) : Piece
{
    double fontSize,
        digitStep;
    IEnumerable<char> Digits => text.Value.Where(c => !char.IsWhiteSpace(c));

    public override void Measure(WidgetStyle style)
    {
        (fontSize, digitStep) = (style.FontSize, style.BoxSize.X + style.Gap);
        (Width, Ascent, Descent) = (Math.Max(0, Digits.Count() * digitStep - style.Gap), fontSize * .75, fontSize * .75);
    }

    public override void PlaceAt(Vec leftMiddle, WidgetDrawing drawing)
    {
        text.Opacity = 0;
        foreach (var (digit, i) in Digits.Select((digit, i) => (digit, i)))
            drawing.Digits.Add((leftMiddle + (digitStep * i + (digitStep - fontSize * .3) / 2, 0), digit.ToString(), fontSize));
    }
}

/// <summary>The name of a place value, such as "tens", in small letters above the digits.</summary>
sealed class PlaceValuePiece(Text name) : Piece
{
    public double MeasureNameWidth(WidgetStyle style)
    {
        name.FontSize = style.ForSmallText.FontSize;
        return name.UnwrappedSize.X + 1;
    }

    public override void Measure(WidgetStyle style) =>
        (Width, Ascent, Descent) = (style.BoxSize.X, style.FontSize * .5, style.FontSize * .5);

    public override void PlaceAt(Vec leftMiddle, WidgetDrawing drawing) =>
        name.Placement = Placement.Centre(leftMiddle.X + Width / 2, leftMiddle.Y, Width, Height);
}

/// <summary>
/// Written arithmetic: the digits and boxes of each row stand below one another, with signs such as + on the left, and a line above each result.
/// </summary>
sealed class ColumnArithmeticPiece(List<List<Piece>> rows, HashSet<int> rowsBelowLine) : Piece
{
    const double RowGap = 16,
        MinColumnWidth = 92;
    double columnGap;

    static bool IsSign(Piece piece) => piece.Kind == PieceKind.Sign;

    public override void Measure(WidgetStyle style)
    {
        columnGap = style.Gap;
        var pieces = rows.SelectMany(row => row).ToArray();
        var columnWidth = pieces
            .OfType<PlaceValuePiece>()
            .Select(placeName => placeName.MeasureNameWidth(style))
            .Append(MinColumnWidth)
            .Max();
        foreach (var piece in pieces)
            piece.Measure(style with { BoxSize = (columnWidth, style.BoxSize.Y) });
        Width = rows.Max(WidthOf) + MinColumnWidth;
        Ascent = Descent = (rows.Sum(HeightOf) + RowGap * rows.Count) / 2;
    }

    double WidthOf(List<Piece> row) => row.Where(piece => !IsSign(piece)).Sum(piece => piece.Width + columnGap);

    static double HeightOf(List<Piece> row) => row.Max(piece => piece.Height);

    public override void PlaceAt(Vec leftMiddle, WidgetDrawing drawing)
    {
        var top = leftMiddle.Y + Ascent;
        foreach (var (row, i) in rows.Select((row, i) => (row, i)))
        {
            if (rowsBelowLine.Contains(i))
            {
                drawing.HorizontalLines.Add(((leftMiddle.X, top), Width));
                top -= RowGap;
            }
            var (middle, x) = (top - HeightOf(row) / 2, leftMiddle.X + Width - WidthOf(row));
            foreach (var piece in row)
            {
                piece.PlaceAt((IsSign(piece) ? leftMiddle.X : x, middle), drawing);
                if (!IsSign(piece))
                    x += piece.Width + columnGap;
            }
            top -= HeightOf(row) + RowGap;
        }
    }
}

/// <summary>
/// A table. If it has Arabic words, the first column is on the right, unless the table always runs from left to right, as place values do.
/// </summary>
sealed class TablePiece(List<List<Piece>> rows, bool isLeftToRight = false) : Piece
{
    const double CellPadding = 18,
        MinRowHeight = 96,
        MinColumnWidth = 96;
    double[] columnWidths = [],
        rowHeights = [];

    public override bool HasWords => rows.Any(row => row.Any(cell => cell.HasWords));

    public override void Measure(WidgetStyle style)
    {
        foreach (var cell in rows.SelectMany(row => row))
            cell.Measure(style);
        columnWidths =
        [
            .. Enumerable
                .Range(0, rows.Max(row => row.Count))
                .Select(column =>
                    rows.Max(row => Math.Max(MinColumnWidth, (row.ElementAtOrDefault(column)?.Width ?? 0) + 2 * CellPadding))
                ),
        ];
        rowHeights =
        [
            .. rows.Select(row => Math.Max(MinRowHeight, 2 * row.Max(cell => Math.Max(cell.Ascent, cell.Descent)) + 2 * CellPadding)),
        ];
        (Width, Ascent, Descent) = (columnWidths.Sum(), rowHeights.Sum() / 2, rowHeights.Sum() / 2);
    }

    public override void PlaceAt(Vec leftMiddle, WidgetDrawing drawing)
    {
        var top = leftMiddle.Y + Ascent;
        for (int row = 0; row < rows.Count; top -= rowHeights[row++])
        {
            var x = leftMiddle.X;
            foreach (
                var column in Enumerable.Range(0, columnWidths.Length).OrderBy(column => HasWords && !isLeftToRight ? -column : column)
            )
            {
                var cell = rows[row].ElementAtOrDefault(column);
                drawing.Cells.Add(((x, top), (columnWidths[column], rowHeights[row]), cell is { IsHeaderText: true }));
                cell?.PlaceAt((x + (columnWidths[column] - cell.Width) / 2, top - rowHeights[row] / 2), drawing);
                x += columnWidths[column];
            }
        }
    }
}
