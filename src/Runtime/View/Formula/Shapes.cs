/*
 * Builds the larger boxes of a formula: each method measures the parts it gets, works out their
 * offsets and hands them to Compound.Of together with the lines it draws. Two directions of y meet
 * here. Offsets for Compound.Of grow upwards from the baseline, but the points of outlines grow
 * downwards, so heights change their sign on the way into Polyline and Curve. Fractions, tall
 * brackets and tables are centred on Letters.Axis, so that they line up beside each other.
 */
using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>Fractions, roots, brackets and tables from their parts. All distances are shares of the letters' size.</summary>
static class Shapes
{
    /// <summary>Lines are as heavy as the letters beside them.</summary>
    static double Thickness(FormulaStyle style) => (style.Bold ? .08 : .055) * style.Size;

    public static Box Fraction(Box above, Box below, FormulaStyle style)
    {
        double size = style.Size,
            axis = Letters.Axis * size,
            bar = Thickness(style),
            distance = .15 * size,
            side = .06 * size;
        // At size 20, parts 10 and 6 wide give a bar of 10 + 4 = 14, and 1.2 on each side makes
        // the box 16.4 wide.
        var width = Math.Max(Math.Max(above.Width, below.Width), .5 * size) + .2 * size;
        return Compound.Of(
            width + 2 * side,
            (Stroke.Bar(width, bar, style.Colour), side, axis),
            (above, side + (width - above.Width) / 2, axis + bar / 2 + distance + above.Descent),
            (below, side + (width - below.Width) / 2, axis - bar / 2 - distance - below.Ascent)
        );
    }

    public static Box Script(Box of, Box script, bool above, double size)
    {
        // An exponent on a base of cap height stands .4 of the size above the baseline, and higher
        // on a taller base; its lower edge stays at least .3 above the baseline. An index goes
        // below the base's descent, and its top reaches at most .35 above the baseline.
        var up = above
            ? Math.Max(of.Ascent - (Letters.CapHeight - .4) * size, script.Descent + .3 * size)
            : -Math.Max(of.Descent + .1 * size, script.Ascent - .35 * size);
        return Compound.Of(null, (of, 0, 0), (script, of.Width + .04 * size, up));
    }

    public static Box Root(Box inside, Box? index, FormulaStyle style)
    {
        double size = style.Size,
            line = Thickness(style),
            top = inside.Ascent + .16 * size,
            bottom = inside.Descent + .04 * size,
            hook = .5 * size;
        // Leaves .25 of the size free before the index. At size 20, an index 6 wide gives a shift
        // of 2 + 5 = 7, and the index starts at 7 + 4 - 6 = 5.
        var shift = index == null ? .04 * size : Math.Max(0, index.Width - .2 * size) + .25 * size; // else "2∛8" would read as a power of 2, and "n³∛8" as n³³
        var right = hook + inside.Width + .07 * size;
        // The height of the hook's upper corner above the baseline. The sign's height counts up to
        // 1.3 sizes only, so the hook stays low beside a tall radicand.
        var knee = -bottom + .42 * Math.Min(top + bottom, 1.3 * size);
        var outline = Polyline((0, -knee + .06 * size), (.1 * size, -knee), (.24 * size, bottom), (.44 * size, -top), (right, -top));
        var sign = new Stroke(outline, style.Colour, right, top + line, bottom + line / 2, line);
        List<(Box, double, double)> parts = [(sign, shift, 0), (inside, shift + hook, 0)];
        if (index != null)
            parts.Add((index, shift + .2 * size - index.Width, knee + .09 * size + index.Descent));
        return Compound.Of(shift + right + .03 * size, parts);
    }

    /// <summary>
    /// DoubleArrow is drawn by the default case in Over, so a new mark needs its own case there.
    /// </summary>
    public enum Mark
    {
        Bar,
        Arrow,
        DoubleArrow,
        Hat,
    }

    public static Box Over(Box inside, Mark mark, FormulaStyle style)
    {
        double size = style.Size,
            width = inside.Width,
            tip = .12 * size,
            line = Thickness(style);
        // Each arrow is one continuous line that returns to its tip between the two barbs. The hat
        // has a fixed width and may overhang a narrow letter.
        var outline = mark switch
        {
            Mark.Hat => Polyline((width / 2 - .18 * size, tip / 2), (width / 2, -tip), (width / 2 + .18 * size, tip / 2)),
            Mark.Bar => Polyline((0, 0), (width, 0)),
            Mark.Arrow => Polyline((0, 0), (width, 0), (width - tip, -tip), (width, 0), (width - tip, tip)),
            _ => Polyline((tip, tip), (0, 0), (tip, -tip), (0, 0), (width, 0), (width - tip, -tip), (width, 0), (width - tip, tip)),
        };
        // Arrow barbs and the hat's ends reach below the mark's own zero line, so these marks need
        // more distance than a plain bar.
        var above = (mark == Mark.Bar ? .13 : .2) * size;
        return Compound.Of(width, (inside, 0, 0), (new Stroke(outline, style.Colour, width, line, line, line), 0, inside.Ascent + above));
    }

    public static Box Under(Box inside, FormulaStyle style) =>
        Compound.Of(
            inside.Width,
            (inside, 0, 0),
            (Stroke.Bar(inside.Width, Thickness(style), style.Colour), 0, -inside.Descent - .12 * style.Size)
        );

    /// <summary>The same bracket, tall enough for what it holds.</summary>
    public static Box Bracket(Box small, double above, double below, FormulaStyle style)
    {
        // Only a box with a single character can be redrawn; others are returned as they are.
        if (small is not Glyphs { Text: [var sign] })
            return small;
        // The bracket reaches equally far on both sides of the axis, as the farther side needs.
        // With size 20, axis 5, above 20 and below 8, half is max(15, 13) + 1.2 = 16.2.
        double size = style.Size,
            axis = Letters.Axis * size,
            half = Math.Max(above - axis, below + axis) + .06 * size,
            width = .32 * size,
            line = Thickness(style);
        double top = -axis - half,
            bottom = -axis + half,
            mid = -axis,
            near = .08 * size,
            far = width - .06 * size,
            stem = width / 2;
        var outline = sign switch
        {
            '(' or ')' => Curve($"M{far},{top} Q{near},{top + half * .45} {near},{mid} Q{near},{bottom - half * .45} {far},{bottom}"),
            '[' or ']' => Polyline((far, top), (near, top), (near, bottom), (far, bottom)),
            '{' or '}' => Curve(
                $"""
                M{far},{top} Q{stem},{top} {stem},{top + .25 * size} L{stem},{mid - .15 * size} Q{stem},{mid} {near},{mid}
                Q{stem},{mid} {stem},{mid + .15 * size} L{stem},{bottom - .25 * size} Q{stem},{bottom} {far},{bottom}
                """
            ),
            _ => Polyline((stem, top), (stem, bottom)),
        };
        // Outlines are drawn as left brackets; this mirrors them within the width, so x becomes
        // width - x.
        if (sign is ')' or ']' or '}')
            outline.Transform = new MatrixTransform(new Matrix(-1, 0, 0, 1, width, 0));
        return new Stroke(outline, style.Colour, width, -top, bottom, line * 1.15);
    }

    /// <summary>Columns are told as in "r|l": a letter aligns one, a bar draws a rule. Rows with a line stand above it.</summary>
    public static Box Table(List<List<Box>> rows, string columns, ISet<int> lines, FormulaStyle style)
    {
        double size = style.Size,
            pad = .3 * size,
            rule = Thickness(style);
        var letters = columns.Where(char.IsLetter).ToArray();
        // There must be at least one row, as Max throws on an empty list. Rows may differ in
        // length; missing cells count as 0 wide.
        var count = Math.Max(rows.Max(r => r.Count), 1);
        var widths = Enumerable.Range(0, count).Select(c => rows.Max(r => c < r.Count ? r[c].Width : 0) + 2 * pad).ToArray();
        // The least reach keeps low rows from being cramped, and lets Max work for a row without
        // cells.
        double Tallest(IEnumerable<double> reaches, double least) => reaches.Append(least * size).Max() + .2 * size;
        var heights = rows.Select(r => (Up: Tallest(r.Select(b => b.Ascent), .75), Down: Tallest(r.Select(b => b.Descent), .15))).ToArray();
        double width = widths.Sum(),
            height = heights.Sum(h => h.Up + h.Down),
            top = Letters.Axis * size + height / 2;
        // The empty boxes mark the upper and lower edge, including space that no cell fills.
        var parts = new List<(Box, double, double)> { (new Gap(width), 0, top), (new Gap(width), 0, top - height) };

        var y = top;
        if (lines.Contains(0))
            parts.Add((Stroke.Bar(width, rule, style.Colour), 0, y));
        for (int r = 0; r < rows.Count; r++)
        {
            // Moves y from the row's upper edge to its baseline; subtracting Down later leads to
            // the next row's edge.
            y -= heights[r].Up;
            double x = 0;
            for (int c = 0; c < rows[r].Count; x += widths[c++])
            {
                var room = widths[c] - 2 * pad - rows[r][c].Width;
                // Columns without a letter are centred. With a room of 12, "l" shifts the cell by
                // 0, "r" by 12 and others by 6.
                var free = (c < letters.Length ? letters[c] : 'c') switch
                {
                    'l' => 0,
                    'r' => room,
                    _ => room / 2,
                };
                parts.Add((rows[r][c], x + pad + free, y));
            }
            y -= heights[r].Down;
            if (lines.Contains(r + 1))
                parts.Add((Stroke.Bar(width, rule, style.Colour), 0, y));
        }
        // Counts the columns left of a bar: in "r|l" it is 1 at the bar, so the rule stands at the
        // first column's right edge.
        int before = 0;
        foreach (var sign in columns)
            if (sign == '|')
                parts.Add((new Stroke(Polyline((0, 0), (0, height)), style.Colour, 0, 0, height, rule), widths.Take(before).Sum(), top));
            else if (char.IsLetter(sign))
                before++;
        return Compound.Of(width, parts);
    }

    static Geometry Polyline(params (double X, double Y)[] points) => new PolylineGeometry(points.Select(p => new Point(p.X, p.Y)), false);

    /// <summary>
    /// Takes a FormattableString so that numbers get a decimal point in every culture; a decimal
    /// comma would garble the path.
    /// </summary>
    static Geometry Curve(FormattableString path) => new PathGeometry { Figures = PathFigures.Parse(FormattableString.Invariant(path)) };
}
