namespace Vantoq.Questions;

/// <summary>How large the letters and the boxes of a widget are.</summary>
readonly record struct WidgetStyle(double Letters, Vec Box)
{
    public double Gap => Letters * .3;
    public WidgetStyle Small => new(Letters * .65, Box * .85);
}

/// <summary>The direction of a piece: words run with their language, mathematics from left to right, signs go with what is around them.</summary>
enum Flow
{
    Mathematics,
    Words,
    Sign,
}

/// <summary>A part of a widget. Parts of one line share a middle line, from which they reach up and down.</summary>
abstract class Piece
{
    public double Width,
        Up,
        Down;
    public double Height => Up + Down;
    public virtual Flow Flow => Flow.Mathematics;
    public virtual bool HasWords => Flow == Flow.Words;

    /// <summary>The piece names a thing, in any language; a unit or a variable doesn't.</summary>
    public virtual bool IsName => false;

    public abstract void Measure(WidgetStyle style);

    /// <summary>Places the piece with the left end of its middle line at the point; what is only drawn goes into the sketch.</summary>
    public abstract void Put(Vec at, WidgetSketch sketch);
}

sealed class BoxPiece(InputField box) : Piece
{
    /// <summary>All boxes to fill in have one width. After marking, a box may be as wide as what it holds.</summary>
    public override void Measure(WidgetStyle style)
    {
        Width = Math.Max(style.Box.X, box.Interactable ? 0 : AnswerBox.WidthFor(box.Value.Length, AnswerBox.MarkedLetters));
        Up = style.Box.Y / 2;
        Down = style.Box.Y / 2;
    }

    public override void Put(Vec at, WidgetSketch sketch)
    {
        box.At = Place.Centre(at.X + Width / 2, at.Y, Width, Height);
        box.Need<AnswerBox>().FitLetters();
    }
}

/// <summary>A text of the widget, or a label, whose text comes later. A label that stands there twice has a second text that follows the first.</summary>
sealed class TextPiece(Text text, Text? followed = null) : Piece
{
    public Text Text => text;
    public override Flow Flow =>
        LanguageManager.hasArabicCharacters(text.Value) ? Flow.Words
        : text.Value.Any(c => char.IsLetterOrDigit(c) || c is '(' or ')') ? Flow.Mathematics
        : Flow.Sign;
    public override bool IsName => text.Value.Count(char.IsLetter) > 2 && !text.Value.Contains('\\');

    public override void Measure(WidgetStyle style)
    {
        if (followed != null)
            text.Value = followed.Value;
        text.FontSize = style.Letters;
        var size = text.Value == "" ? default : text.Unwrapped + (1, 0); // so that no rounding wraps it
        (Width, Up, Down) = (size.X, size.Y / 2, size.Y / 2);
    }

    public override void Put(Vec at, WidgetSketch sketch) => text.At = Place.Centre(at.X + Width / 2, at.Y, Width, Height);
}

sealed class GapPiece(int blanks) : Piece
{
    public bool Parts => blanks > 1;
    public override Flow Flow => Flow.Sign;

    public override void Measure(WidgetStyle style) => Width = style.Gap * blanks;

    public override void Put(Vec at, WidgetSketch sketch) { }
}

sealed class FractionPiece(Piece above, Piece below) : Piece
{
    const double Air = 12;

    public override void Measure(WidgetStyle style)
    {
        above.Measure(style);
        below.Measure(style);
        (Width, Up, Down) = (Math.Max(above.Width, below.Width) + 2 * Air, above.Height + Air, below.Height + Air);
    }

    public override void Put(Vec at, WidgetSketch sketch)
    {
        above.Put(at + ((Width - above.Width) / 2, Air + above.Down), sketch);
        below.Put(at + ((Width - below.Width) / 2, -Air - below.Up), sketch);
        sketch.Bars.Add((at, Width));
    }
}

sealed class PowerPiece(Piece number, Piece exponent) : Piece
{
    double lift;

    public override void Measure(WidgetStyle style)
    {
        number.Measure(style);
        exponent.Measure(style.Small);
        lift = number.Up * .45 + exponent.Down * .5;
        (Width, Up, Down) = (number.Width + exponent.Width + 4, lift + exponent.Up, Math.Max(number.Down, exponent.Down - lift));
    }

    public override void Put(Vec at, WidgetSketch sketch)
    {
        number.Put(at, sketch);
        exponent.Put(at + (number.Width + 4, lift), sketch);
    }
}

/// <summary>Pieces beside each other. With Arabic among them the line runs from right to left, and the mathematics in it keeps its order.</summary>
sealed class LinePiece(List<Piece> pieces) : Piece
{
    public override Flow Flow => HasWords ? Flow.Words : Flow.Mathematics;
    public override bool HasWords => pieces.Any(piece => piece.HasWords);
    public override bool IsName => pieces.Any(piece => piece.IsName) && !pieces.Any(piece => piece is BoxPiece);
    public bool EndsInBox => !HasWords && pieces is [.., BoxPiece];

    public override void Measure(WidgetStyle style)
    {
        foreach (var piece in pieces)
            piece.Measure(style);
        Width = pieces.Sum(piece => piece.Width);
        (Up, Down) = (pieces.Select(piece => piece.Up).DefaultIfEmpty().Max(), pieces.Select(piece => piece.Down).DefaultIfEmpty().Max());
    }

    public override void Put(Vec at, WidgetSketch sketch)
    {
        foreach (var piece in HasWords ? Turned() : pieces)
        {
            piece.Put(at, sketch);
            at += (piece.Width, 0);
        }
    }

    IEnumerable<Piece> Turned()
    {
        for (int end = pieces.Count; end > 0; )
        {
            var start = StartOfMathematics(end - 1);
            foreach (var piece in pieces[start..end])
                yield return piece;
            end = start;
        }
    }

    /// <summary>Where the mathematics begins that ends at this place. Signs at its ends don't belong to it.</summary>
    int StartOfMathematics(int last)
    {
        var start = last;
        if (pieces[last].Flow != Flow.Mathematics)
            return start;
        for (int i = last; i >= 0 && pieces[i].Flow != Flow.Words && pieces[i] is not GapPiece { Parts: true }; i--)
            if (pieces[i].Flow == Flow.Mathematics)
                start = i;
        return start;
    }
}

/// <summary>Lines one below the other. Where all of them end in a box, their boxes do so, too.</summary>
sealed class StackPiece(List<Piece> lines) : Piece
{
    const double Gap = 34;
    public override bool HasWords => lines.Any(line => line.HasWords);

    public override void Measure(WidgetStyle style)
    {
        foreach (var line in lines)
            line.Measure(style);
        Width = lines.Max(line => line.Width);
        Up = Down = (lines.Sum(line => line.Height) + Gap * (lines.Count - 1)) / 2;
    }

    public override void Put(Vec at, WidgetSketch sketch)
    {
        var (top, before) = (at.Y + Up, lines.All(line => line is LinePiece { EndsInBox: true }) ? 1 : .5);
        foreach (var line in lines)
        {
            line.Put((at.X + (Width - line.Width) * before, top - line.Up), sketch);
            top -= line.Height + Gap;
        }
    }
}

/// <summary>The digits of a label, each drawn in the room of a box. The label's own text is invisible.</summary>
sealed class DigitsPiece(Text text) : Piece
{
    double letters,
        step;
    IEnumerable<char> Digits => text.Value.Where(c => !char.IsWhiteSpace(c));

    public override void Measure(WidgetStyle style)
    {
        (letters, step) = (style.Letters, style.Box.X + style.Gap);
        (Width, Up, Down) = (Math.Max(0, Digits.Count() * step - style.Gap), letters * .75, letters * .75);
    }

    public override void Put(Vec at, WidgetSketch sketch)
    {
        text.Opacity = 0;
        foreach (var (digit, i) in Digits.Select((digit, i) => (digit, i)))
            sketch.Digits.Add((at + (step * i + (step - letters * .3) / 2, 0), digit.ToString(), letters));
    }
}

/// <summary>The name of a place, such as "tens", small above its digits.</summary>
sealed class PlacePiece(Text name) : Piece
{
    public double WidthOfName(WidgetStyle style)
    {
        name.FontSize = style.Small.Letters;
        return name.Unwrapped.X + 1;
    }

    public override void Measure(WidgetStyle style) => (Width, Up, Down) = (style.Box.X, style.Letters * .5, style.Letters * .5);

    public override void Put(Vec at, WidgetSketch sketch) => name.At = Place.Centre(at.X + Width / 2, at.Y, Width, Height);
}

/// <summary>Written arithmetic: digits and boxes stand below one another, a line above each result, the signs on the left.</summary>
sealed class ColumnPiece(List<List<Piece>> rows, HashSet<int> linesAbove) : Piece
{
    const double Gap = 16,
        BoxWidth = 92;
    double between;

    static bool IsSign(Piece piece) => piece.Flow == Flow.Sign;

    public override void Measure(WidgetStyle style)
    {
        between = style.Gap;
        var pieces = rows.SelectMany(row => row).ToArray();
        var column = pieces.OfType<PlacePiece>().Select(place => place.WidthOfName(style)).Append(BoxWidth).Max();
        foreach (var piece in pieces)
            piece.Measure(style with { Box = (column, style.Box.Y) });
        Width = rows.Max(WidthOf) + BoxWidth;
        Up = Down = (rows.Sum(HeightOf) + Gap * rows.Count) / 2;
    }

    double WidthOf(List<Piece> row) => row.Where(piece => !IsSign(piece)).Sum(piece => piece.Width + between);

    static double HeightOf(List<Piece> row) => row.Max(piece => piece.Height);

    public override void Put(Vec at, WidgetSketch sketch)
    {
        var top = at.Y + Up;
        foreach (var (row, i) in rows.Select((row, i) => (row, i)))
        {
            if (linesAbove.Contains(i))
            {
                sketch.Bars.Add(((at.X, top), Width));
                top -= Gap;
            }
            var (middle, x) = (top - HeightOf(row) / 2, at.X + Width - WidthOf(row));
            foreach (var piece in row)
            {
                piece.Put((IsSign(piece) ? at.X : x, middle), sketch);
                if (!IsSign(piece))
                    x += piece.Width + between;
            }
            top -= HeightOf(row) + Gap;
        }
    }
}

/// <summary>Cells with borders. With Arabic among them the first column stands on the right, unless the columns are places of a number.</summary>
sealed class TablePiece(List<List<Piece>> rows, bool leftToRight = false) : Piece
{
    const double Air = 18,
        LowestRow = 96,
        NarrowestColumn = 96;
    double[] widths = [],
        heights = [];

    public override bool HasWords => rows.Any(row => row.Any(cell => cell.HasWords));

    public override void Measure(WidgetStyle style)
    {
        foreach (var cell in rows.SelectMany(row => row))
            cell.Measure(style);
        widths =
        [
            .. Enumerable
                .Range(0, rows.Max(row => row.Count))
                .Select(column => rows.Max(row => Math.Max(NarrowestColumn, (row.ElementAtOrDefault(column)?.Width ?? 0) + 2 * Air))),
        ];
        heights = [.. rows.Select(row => Math.Max(LowestRow, 2 * row.Max(cell => Math.Max(cell.Up, cell.Down)) + 2 * Air))];
        (Width, Up, Down) = (widths.Sum(), heights.Sum() / 2, heights.Sum() / 2);
    }

    public override void Put(Vec at, WidgetSketch sketch)
    {
        var top = at.Y + Up;
        for (int row = 0; row < rows.Count; top -= heights[row++])
        {
            var x = at.X;
            foreach (var column in Enumerable.Range(0, widths.Length).OrderBy(column => HasWords && !leftToRight ? -column : column))
            {
                var cell = rows[row].ElementAtOrDefault(column);
                sketch.Cells.Add(((x, top), (widths[column], heights[row]), cell is { IsName: true }));
                cell?.Put((x + (widths[column] - cell.Width) / 2, top - heights[row] / 2), sketch);
                x += widths[column];
            }
        }
    }
}
