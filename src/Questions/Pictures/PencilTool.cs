namespace Vantoq.Questions;

/// <summary>
/// Lets pupils draw on a figure with the finger, to count or to try something. The button below switches the pencil on (green) and off (red).
/// While the pencil is off, a touch removes the last line.
/// </summary>
public sealed class PencilTool : Component, IFigureTool, IDrawing, IPointerDown, IDragMove
{
    const double MinSegmentLength = 8,
        StrokeWidth = 9,
        OuterMargin = 60;
    List<List<Vec>> lines = [];
    public int LineCount => lines.Count;
    SpecialButton button = null!;
    bool isDrawing;

    /// <summary>Creates the tool: an area to draw on that covers a figure of this size, and the pencil's button below.</summary>
    public static SceneObject Create(Vec figureSize)
    {
        var pencil = new PencilTool();
        pencil.button = Widgets.IconButton("pencil", pencil.Toggle, "#FFFFFF", Colours.Red);
        return new("pencil")
        {
            Placement = Placement.Top(0, figureSize.X, figureSize.Y),
            Children =
            [
                new Picture
                {
                    // the area is larger than the figure, because a line through a figure begins beside it
                    Placement = Placement.Fill(-OuterMargin, -OuterMargin, -OuterMargin, -OuterMargin),
                    Colour = "",
                    Drawing = pencil,
                    Components = [pencil],
                },
                pencil.button.WithPlacement(
                    Placement.Top(
                        figureSize.Y + (MeasuringTool.ToolAreaHeight - Sizes.TouchTarget) / 2,
                        Sizes.TouchTarget,
                        Sizes.TouchTarget
                    )
                ),
            ],
        };
    }

    public object State
    {
        get => lines;
        set => lines = (List<List<Vec>>)value;
    }

    void Toggle()
    {
        isDrawing = !isDrawing;
        button.Colour = isDrawing ? Colours.Green : Colours.Red;
    }

    public void OnPointerDown(Pointer pointer)
    {
        if (isDrawing)
            lines.Add([PointOf(pointer)]);
        else if (lines.Count > 0)
            lines.RemoveAt(lines.Count - 1);
        Redraw();
    }

    public void OnDragMove(Pointer pointer)
    {
        var point = PointOf(pointer);
        if (!isDrawing || (point - lines[^1][^1]).Length < MinSegmentLength)
            return;
        lines[^1].Add(point);
        Redraw();
    }

    Vec PointOf(Pointer pointer) => Owner.FromScreen(pointer.Position) * (Vec)(1, -1) + Owner.Size * .5;

    void Redraw() => Owner.GetRequired<Picture>().Drawing = this;

    void IDrawing.Draw(ICanvas canvas, Vec size)
    {
        foreach (var line in lines)
            if (line.Count > 1)
                canvas.Polygon(line, "", Colours.Red, StrokeWidth, isClosed: false);
            else
                canvas.Ellipse(line[0], (StrokeWidth, StrokeWidth), Colours.Red);
    }
}
