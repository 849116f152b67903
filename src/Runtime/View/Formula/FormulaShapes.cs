/*
 * Computes where the parts of a fraction, root, accent, bracket or table go, and joins them into
 * one box. The reader and the row pass in finished boxes, whose width, ascent and descent
 * determine the layout; no state is kept between calls. Two vertical directions meet here: the
 * offsets of parts in a CompoundBox count upwards from the baseline, but the points of an outline
 * count downwards, hence the many changed signs. Fractions, grown brackets and tables are centred
 * on the math axis, so that they line up with each other in a row.
 */
using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>Builds fractions, roots, brackets and tables from boxes. All distances are multiples of the font size.</summary>
static class FormulaShapes
{
    /// <summary>The thickness of lines, which matches that of the letters.</summary>
    static double StrokeThickness(FormulaStyle style) => (style.IsBold ? .08 : .055) * style.FontSize;

    /// <summary>
    /// The bar lies on the math axis. The numerator is raised by its own descent and the
    /// denominator lowered by its own ascent, so that their edges, not their baselines, keep the
    /// gap from the bar.
    /// </summary>
    public static Box CreateFraction(Box numerator, Box denominator, FormulaStyle style)
    {
        double size = style.FontSize,
            axis = FormulaFont.MathAxis * size,
            barThickness = StrokeThickness(style),
            barGap = .15 * size,
            sideMargin = .06 * size;
        // The bar is at least .7 of the size long. At size 20, parts 8 and 12 wide give a bar of
        // 12 + 4 = 16; with the side margins of 1.2 the box is 18.4 wide, and the numerator starts
        // at 1.2 + 4 = 5.2.
        var width = Math.Max(Math.Max(numerator.Width, denominator.Width), .5 * size) + .2 * size;
        return CompoundBox.Create(
            width + 2 * sideMargin,
            (OutlineBox.Bar(width, barThickness, style.Colour), sideMargin, axis),
            (numerator, sideMargin + (width - numerator.Width) / 2, axis + barThickness / 2 + barGap + numerator.Descent),
            (denominator, sideMargin + (width - denominator.Width) / 2, axis - barThickness / 2 - barGap - denominator.Ascent)
        );
    }

    /// <summary>Puts an exponent or a subscript at the right of a box.</summary>
    public static Box AttachScript(Box baseBox, Box script, bool isExponent, double fontSize)
    {
        // An exponent rises with a tall base, but its lower edge stays at least .3 of the size
        // above the baseline. A subscript sinks below the base's descent, and far enough that its
        // top is at most .35 of the size above the baseline: at size 20, with a base descent of 0
        // and a script ascent of 10, it is lowered by max(2, 3) = 3.
        var offsetY = isExponent
            ? Math.Max(baseBox.Ascent - (FormulaFont.CapHeight - .4) * fontSize, script.Descent + .3 * fontSize)
            : -Math.Max(baseBox.Descent + .1 * fontSize, script.Ascent - .35 * fontSize);
        return CompoundBox.Create(null, (baseBox, 0, 0), (script, baseBox.Width + .04 * fontSize, offsetY));
    }

    /// <summary>
    /// Leaves the radicand on the baseline and draws the sign around it. The index, if there is
    /// one, stands over the hook and pushes the sign to the right as far as it needs.
    /// </summary>
    public static Box CreateRoot(Box radicand, Box? index, FormulaStyle style)
    {
        double size = style.FontSize,
            lineThickness = StrokeThickness(style),
            top = radicand.Ascent + .16 * size,
            bottom = radicand.Descent + .04 * size,
            hookWidth = .5 * size;
        // At size 20, an index 10 wide gives 6 + 5 = 11. It is placed below at 11 + 4 - 10 = 5, so
        // .25 of the size stays free before it. A narrower index starts no further left.
        var signX = index == null ? .04 * size : Math.Max(0, index.Width - .2 * size) + .25 * size; // space before the index, or "2∛8" would look like a power of 2
        var signWidth = hookWidth + radicand.Width + .07 * size;
        // The knee is where the hook begins, measured upwards from the baseline. It lies at 42% of
        // the sign's height, but the height counts only up to 1.3 times the size, so that the hook
        // and the index stay near the bottom of a tall root.
        var kneeY = -bottom + .42 * Math.Min(top + bottom, 1.3 * size);
        // the root sign: a short stroke up, one down to its lowest point, one up to the top, and the bar over the radicand
        var outline = CreatePolyline(
            (0, -kneeY + .06 * size),
            (.1 * size, -kneeY),
            (.24 * size, bottom),
            (.44 * size, -top),
            (signWidth, -top)
        );
        var sign = new OutlineBox(outline, style.Colour, signWidth, top + lineThickness, bottom + lineThickness / 2, lineThickness);
        // The upstroke ends at .44 of the size and the radicand starts at .5, which keeps them
        // apart.
        List<(Box, double, double)> parts = [(sign, signX, 0), (radicand, signX + hookWidth, 0)];
        if (index != null)
            parts.Add((index, signX + .2 * size - index.Width, kneeY + .09 * size + index.Descent));
        return CompoundBox.Create(signX + signWidth + .03 * size, parts);
    }

    /// <summary>
    /// AddAccent draws any value without an arm of its own as a double arrow, so a new accent needs
    /// one there.
    /// </summary>
    public enum Accent
    {
        Bar,
        Arrow,
        DoubleArrow,
        Hat,
    }

    /// <summary>Draws a bar, an arrow or a hat over a box.</summary>
    public static Box AddAccent(Box content, Accent accent, FormulaStyle style)
    {
        double size = style.FontSize,
            width = content.Width,
            tipSize = .12 * size,
            lineThickness = StrokeThickness(style);
        // Each shape is a single line that retraces itself to reach the arrow tips. The hat has a
        // fixed width of .36 of the size, so it can stick out over narrow content, while the box
        // keeps the content's width.
        var outline = accent switch
        {
            Accent.Hat => CreatePolyline(
                (width / 2 - .18 * size, tipSize / 2),
                (width / 2, -tipSize),
                (width / 2 + .18 * size, tipSize / 2)
            ),
            Accent.Bar => CreatePolyline((0, 0), (width, 0)),
            Accent.Arrow => CreatePolyline((0, 0), (width, 0), (width - tipSize, -tipSize), (width, 0), (width - tipSize, tipSize)),
            _ => CreatePolyline(
                (tipSize, tipSize),
                (0, 0),
                (tipSize, -tipSize),
                (0, 0),
                (width, 0),
                (width - tipSize, -tipSize),
                (width, 0),
                (width - tipSize, tipSize)
            ),
        };
        // Arrow tips reach .12 of the size below their line, so they need a larger gap than a bar;
        // .08 remains free.
        var gap = (accent == Accent.Bar ? .13 : .2) * size;
        return CompoundBox.Create(
            width,
            (content, 0, 0),
            (new OutlineBox(outline, style.Colour, width, lineThickness, lineThickness, lineThickness), 0, content.Ascent + gap)
        );
    }

    /// <summary>
    /// Keeps the content's width and baseline, so underlining doesn't move its neighbours sideways.
    /// </summary>
    public static Box AddUnderline(Box content, FormulaStyle style) =>
        CompoundBox.Create(
            content.Width,
            (content, 0, 0),
            (OutlineBox.Bar(content.Width, StrokeThickness(style), style.Colour), 0, -content.Descent - .12 * style.FontSize)
        );

    /// <summary>Returns a bracket that is as high as its content, given by the content's height above and below the baseline.</summary>
    public static Box GrowBracket(Box bracket, double contentAscent, double contentDescent, FormulaStyle style)
    {
        // Only a glyph box with exactly one character can be redrawn; any other box is returned
        // unchanged.
        if (bracket is not GlyphBox { Text: [var sign] })
            return bracket;
        double size = style.FontSize,
            axis = FormulaFont.MathAxis * size,
            halfHeight = Math.Max(contentAscent - axis, contentDescent + axis) + .06 * size,
            width = .32 * size,
            lineThickness = StrokeThickness(style);
        double topY = -axis - halfHeight,
            bottomY = -axis + halfHeight,
            middleY = -axis,
            tipX = .08 * size,
            endX = width - .06 * size,
            stemX = width / 2;
        // Draws the opening form for both directions. Each straight piece of a brace is halfHeight
        // less .4 of the size long, so a brace needs more than that height. A sign without an arm,
        // such as "|", becomes a vertical line.
        var outline = sign switch
        {
            // SVG paths: M is the first point, Q a curve with its control point and its end, L a line
            '(' or ')' => CreateCurve(
                $"M{endX},{topY} Q{tipX},{topY + halfHeight * .45} {tipX},{middleY} Q{tipX},{bottomY - halfHeight * .45} {endX},{bottomY}"
            ),
            '[' or ']' => CreatePolyline((endX, topY), (tipX, topY), (tipX, bottomY), (endX, bottomY)),
            '{' or '}' => CreateCurve(
                $"""
                M{endX},{topY} Q{stemX},{topY} {stemX},{topY + .25 * size} L{stemX},{middleY
                    - .15 * size} Q{stemX},{middleY} {tipX},{middleY}
                Q{stemX},{middleY} {stemX},{middleY + .15 * size} L{stemX},{bottomY - .25 * size} Q{stemX},{bottomY} {endX},{bottomY}
                """
            ),
            _ => CreatePolyline((stemX, topY), (stemX, bottomY)),
        };
        // closing brackets are mirrored opening ones
        if (sign is ')' or ']' or '}')
            outline.Transform = new MatrixTransform(new Matrix(-1, 0, 0, 1, width, 0));
        return new OutlineBox(outline, style.Colour, width, -topY, bottomY, lineThickness * 1.15);
    }

    /// <summary>
    /// Builds a table. In columns such as "r|l", each letter aligns a column (left, right, centre), and each "|" draws a vertical line.
    /// </summary>
    /// <param name="ruledRows">After how many rows a horizontal line is drawn; 0 for one above the table.</param>
    public static Box CreateTable(List<List<Box>> rows, string columns, ISet<int> ruledRows, FormulaStyle style)
    {
        double size = style.FontSize,
            cellPadding = .3 * size,
            ruleThickness = StrokeThickness(style);
        // These letters only align columns. The number of columns comes from the longest row, so
        // letters may be missing or superfluous.
        var alignments = columns.Where(char.IsLetter).ToArray();
        // There must be at least one row, because Max fails on an empty list, but a row may have
        // no cells.
        var columnCount = Math.Max(rows.Max(row => row.Count), 1);
        var widths = Enumerable
            .Range(0, columnCount)
            .Select(column => rows.Max(row => column < row.Count ? row[column].Width : 0) + 2 * cellPadding)
            .ToArray();
        // The minimum keeps empty or low rows from collapsing: .95 of the size above the baseline
        // and .35 below, so 26 in all at size 20.
        double LargestExtent(IEnumerable<double> extents, double minimum) => extents.Append(minimum * size).Max() + .2 * size;
        var heights = rows.Select(row =>
                (Up: LargestExtent(row.Select(b => b.Ascent), .75), Down: LargestExtent(row.Select(b => b.Descent), .15))
            )
            .ToArray();
        // Half of the height lies above the math axis: a height of 52 with the axis at 5 puts the
        // top at 31 and the bottom at -21.
        double width = widths.Sum(),
            height = heights.Sum(h => h.Up + h.Down),
            top = FormulaFont.MathAxis * size + height / 2;
        var parts = new List<(Box, double, double)> { (new EmptyBox(width), 0, top), (new EmptyBox(width), 0, top - height) };

        var y = top;
        if (ruledRows.Contains(0))
            parts.Add((OutlineBox.Bar(width, ruleThickness, style.Colour), 0, y));
        for (int rowIndex = 0; rowIndex < rows.Count; rowIndex++)
        {
            // Moves y from the row's upper edge to its baseline, where the cells are placed; the
            // descent then takes it to the lower edge. With the smallest row at size 20, y goes
            // from 31 to 12 and then to 5.
            y -= heights[rowIndex].Up;
            double x = 0;
            for (int columnIndex = 0; columnIndex < rows[rowIndex].Count; x += widths[columnIndex++])
            {
                var freeWidth = widths[columnIndex] - 2 * cellPadding - rows[rowIndex][columnIndex].Width;
                // Columns without a letter are centred, as are those with a letter other than "l"
                // or "r".
                var offset = (columnIndex < alignments.Length ? alignments[columnIndex] : 'c') switch
                {
                    'l' => 0,
                    'r' => freeWidth,
                    _ => freeWidth / 2,
                };
                parts.Add((rows[rowIndex][columnIndex], x + cellPadding + offset, y));
            }
            y -= heights[rowIndex].Down;
            if (ruledRows.Contains(rowIndex + 1))
                parts.Add((OutlineBox.Bar(width, ruleThickness, style.Colour), 0, y));
        }
        int columnsBefore = 0;
        // A line stands at the right edge of the columns whose letters precede it: in "r|l" after
        // the first column, in "|r" at 0. Its outline runs downwards from the table's top.
        foreach (var sign in columns)
            if (sign == '|')
                parts.Add(
                    (
                        new OutlineBox(CreatePolyline((0, 0), (0, height)), style.Colour, 0, 0, height, ruleThickness),
                        widths.Take(columnsBefore).Sum(),
                        top
                    )
                );
            else if (char.IsLetter(sign))
                columnsBefore++;
        return CompoundBox.Create(width, parts);
    }

    /// <summary>
    /// The false leaves the shape unfilled, so that only its line is drawn.
    /// </summary>
    static Geometry CreatePolyline(params (double X, double Y)[] points) =>
        new PolylineGeometry(points.Select(p => new Point(p.X, p.Y)), false);

    /// <summary>
    /// Takes a FormattableString so that the numbers aren't formatted before Invariant does it. In
    /// a culture with decimal commas, "1.5" would become "1,5" and be read as two coordinates.
    /// </summary>
    static Geometry CreateCurve(FormattableString path) =>
        new PathGeometry { Figures = PathFigures.Parse(FormattableString.Invariant(path)) };
}
