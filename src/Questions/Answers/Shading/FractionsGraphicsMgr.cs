/*
 * Builds a picture of touchable parts and translates between its look and a list of booleans. Make
 * creates the root object, picks a layout by kind and adds a button for each part, whose
 * PartHighlighter holds the shaded state. A part's place in btnChilds is the index that
 * ShadedParts, Shade and the row arithmetic of ShadingTask rely on, so parts must be added row by
 * row.
 */
namespace Vantoq.Questions;

/// <summary>A picture whose parts the pupil shades: the slices of a circle, the parts of a bar, or shapes in rows. Each part is a button.</summary>
public sealed class FractionsGraphicsMgr : Component
{
    const double CircleSize = 560,
        BarWidth = 900,
        BarHeight = 240,
        MaxCellSize = 170,
        ShapeSize = 150,
        Gap = 20;

    /// <summary>The picture's parts.</summary>
    public readonly List<Button> btnChilds = [];
    IEnumerable<PartHighlighter> Highlighters => btnChilds.Select(part => part.GetRequired<PartHighlighter>());

    public bool[] ShadedParts => [.. Highlighters.Select(part => part.isClicked)];

    /// <summary>
    /// Zip stops at the shorter sequence: parts without a value keep their state, and surplus
    /// values are ignored.
    /// </summary>
    public void Shade(IEnumerable<bool> areShaded)
    {
        foreach (var (part, isShaded) in Highlighters.Zip(areShaded))
            part.Shade(isShaded);
    }

    /// <summary>Shows whether the shading is right, and locks the parts.</summary>
    public void Mark(Verdict verdict)
    {
        foreach (var part in Highlighters)
            part.Mark(verdict);
        Owner.Add(VerdictBadge.Make(verdict, 76)).Position = (-6, 26); // the check mark or cross lies partly beside the picture, so that it hides little of the parts
    }

    // ---- building the picture

    public static SceneObject Make(string kind, int partCount, int columnCount)
    {
        var picture = new FractionsGraphicsMgr();
        // The root takes the component before parts are added, because AddSlices, AddCells and Add
        // all use Owner.
        var root = new SceneObject { Components = [picture] };
        switch (kind)
        {
            case "circle":
                picture.AddSlices(partCount);
                break;
            case "bar":
                picture.AddCells(partCount, partCount, (BarWidth / partCount, BarHeight), 0, PartHighlighter.DrawCell);
                break;
            case "grid":
                // Cells are square and shrink when 170 is too wide for the row: 5 columns give
                // 170, 6 give 150.
                picture.AddCells(
                    partCount,
                    columnCount,
                    (Vec)(1, 1) * Math.Min(MaxCellSize, BarWidth / columnCount),
                    0,
                    PartHighlighter.DrawCell
                );
                break;
            case "dots":
                picture.AddCells(partCount, columnCount, (ShapeSize, ShapeSize), Gap, PartHighlighter.DrawDot);
                break;
            case "squares":
                picture.AddCells(partCount, columnCount, (ShapeSize, ShapeSize), Gap, PartHighlighter.DrawCell);
                break;
            case "triangles":
                picture.AddCells(partCount, columnCount, (ShapeSize, ShapeSize), Gap, PartHighlighter.DrawTriangle);
                break;
            default:
                throw new FormatException($"there is no picture to shade of the kind \"{kind}\"");
        }
        return root;
    }

    void AddSlices(int partCount)
    {
        Owner.Size = (CircleSize, CircleSize);
        // The slices all fill the same square, so each may take clicks only on its drawn shape.
        // With 8 parts, part 3 starts at 135 degrees and sweeps 45.
        for (int i = 0; i < partCount; i++)
            Add(PartHighlighter.CreateSliceDrawer(360.0 * i / partCount, 360.0 / partCount), Placement.Fill()).AcceptsClicksOnlyOnShape =
                true;
    }

    void AddCells(int partCount, int columnCount, Vec cellSize, double gap, Action<ICanvas, Vec, string> drawPart)
    {
        // Rounds up: 12 parts in 5 columns need 3 rows.
        var rowCount = (partCount + columnCount - 1) / columnCount;
        // A single incomplete row is only as wide as its parts. The gap after the last column and
        // row is taken off.
        Owner.Size = (Math.Min(partCount, columnCount) * (cellSize.X + gap) - gap, rowCount * (cellSize.Y + gap) - gap);
        var anchorX = Language.IsArabic ? 1 : 0; // in Arabic, rows begin on the right
        // With 5 columns, cells of 150 and a gap of 20, part 7 is offset by (340, -170), or by
        // (-340, -170) in Arabic.
        for (int i = 0; i < partCount; i++)
            Add(
                drawPart,
                Placement.AnchoredAt(
                    (anchorX, 1),
                    (anchorX, 1),
                    ((1 - 2 * anchorX) * (i % columnCount) * (cellSize.X + gap), -(i / columnCount) * (cellSize.Y + gap)),
                    cellSize
                )
            );
    }

    Button Add(Action<ICanvas, Vec, string> drawPart, Placement placement)
    {
        var highlighter = new PartHighlighter(drawPart);
        var button = new Button($"part{btnChilds.Count}")
        {
            Placement = placement,
            FadesWhenDisabled = false,
            Components = [highlighter],
            OnPress = highlighter.toggleFillAmount,
        };
        // Shade needs the highlighter's Owner, so it must follow the creation of the button.
        highlighter.Shade(false);
        btnChilds.Add(button);
        return Owner.Add(button);
    }
}
