namespace Vantoq.Questions;

/// <summary>A picture to shade: a circle or a bar cut into equal parts, cells in rows, or single shapes. Each part is a button.</summary>
public sealed class FractionsGraphicsMgr : Component
{
    const double Circle = 560,
        Bar = 900,
        BarHeight = 240,
        MostCell = 170,
        Dot = 150,
        Gap = 20;

    public readonly List<Button> btnChilds = [];
    IEnumerable<PartHighlighter> Parts => btnChilds.Select(part => part.Need<PartHighlighter>());

    public bool[] Shaded => [.. Parts.Select(part => part.isClicked)];

    public void Shade(IEnumerable<bool> shaded)
    {
        foreach (var (part, on) in Parts.Zip(shaded))
            part.Shade(on);
    }

    /// <summary>Shows whether the shading is right; the parts can't be changed any more.</summary>
    public void Mark(Verdict verdict)
    {
        foreach (var part in Parts)
            part.Mark(verdict);
        Object.Add(VerdictBadge.Make(verdict, 76)).Position = (-6, 26); // mostly beside the parts
    }

    // ---- how it is drawn

    public static SceneObject Make(string kind, int parts, int across)
    {
        var picture = new FractionsGraphicsMgr();
        var root = new SceneObject { Components = [picture] };
        switch (kind)
        {
            case "circle":
                picture.AddSlices(parts);
                break;
            case "bar":
                picture.AddCells(parts, parts, (Bar / parts, BarHeight), 0, PartHighlighter.Cell);
                break;
            case "grid":
                picture.AddCells(parts, across, (Vec)(1, 1) * Math.Min(MostCell, Bar / across), 0, PartHighlighter.Cell);
                break;
            case "dots":
                picture.AddCells(parts, across, (Dot, Dot), Gap, PartHighlighter.Dot);
                break;
            case "squares":
                picture.AddCells(parts, across, (Dot, Dot), Gap, PartHighlighter.Cell);
                break;
            case "triangles":
                picture.AddCells(parts, across, (Dot, Dot), Gap, PartHighlighter.Triangle);
                break;
            default:
                throw new FormatException($"there is no picture to shade of the kind \"{kind}\"");
        }
        return root;
    }

    void AddSlices(int parts)
    {
        Object.Size = (Circle, Circle);
        for (int i = 0; i < parts; i++)
            Add(PartHighlighter.Slice(360.0 * i / parts, 360.0 / parts), Place.Fill()).TakesClicksByShape = true;
    }

    void AddCells(int parts, int across, Vec cell, double gap, Action<ICanvas, Vec, string> look)
    {
        var down = (parts + across - 1) / across;
        Object.Size = (Math.Min(parts, across) * (cell.X + gap) - gap, down * (cell.Y + gap) - gap);
        var start = Language.IsArabic ? 1 : 0; // rows begin where people begin to read
        for (int i = 0; i < parts; i++)
            Add(
                look,
                Place.Held((start, 1), (start, 1), ((1 - 2 * start) * (i % across) * (cell.X + gap), -(i / across) * (cell.Y + gap)), cell)
            );
    }

    Button Add(Action<ICanvas, Vec, string> look, Place at)
    {
        var part = new PartHighlighter(look);
        var button = new Button($"part{btnChilds.Count}")
        {
            At = at,
            FadesWhenOff = false,
            Components = [part],
            OnPress = part.toggleFillAmount,
        };
        part.Shade(false);
        btnChilds.Add(button);
        return Object.Add(button);
    }
}
