namespace Vantoq.Questions;

/// <summary>
/// Lets pupils draw on a figure with the finger, to count or to try something. The button below is green while the pencil draws; while it doesn't, a touch
/// takes back the last line.
/// </summary>
public sealed class PencilTool : Component, IFigureTool, IDrawing, IPointerDown, IDrag
{
    const double Least = 8,
        Width = 9,
        Beyond = 60;
    List<List<Vec>> lines = [];
    public int LinesDrawn => lines.Count;
    SpecialButton button = null!;
    bool draws;

    /// <summary>Covers a figure of this size, with its button below.</summary>
    public static SceneObject Make(Vec figure)
    {
        var pencil = new PencilTool();
        pencil.button = Parts.IconButton("pencil", pencil.Switch, "#FFFFFF", Colours.Red);
        return new("pencil")
        {
            At = Place.Top(0, figure.X, figure.Y),
            Children =
            [
                new Picture
                {
                    At = Place.Fill(-Beyond, -Beyond, -Beyond, -Beyond), // lines through a figure begin beside it
                    Colour = "",
                    Drawing = pencil,
                    Components = [pencil],
                },
                pencil.button.Placed(Place.Top(figure.Y + (MeasuringTool.ParkingRoom - Sizes.Touch) / 2, Sizes.Touch, Sizes.Touch)),
            ],
        };
    }

    public object State
    {
        get => lines;
        set => lines = (List<List<Vec>>)value;
    }

    void Switch()
    {
        draws = !draws;
        button.Colour = draws ? Colours.Green : Colours.Red;
    }

    public void PointerDown(Pointer pointer)
    {
        if (draws)
            lines.Add([OnPaper(pointer)]);
        else if (lines.Count > 0)
            lines.RemoveAt(lines.Count - 1);
        Redraw();
    }

    public void Drag(Pointer pointer)
    {
        var point = OnPaper(pointer);
        if (!draws || (point - lines[^1][^1]).Length < Least)
            return;
        lines[^1].Add(point);
        Redraw();
    }

    Vec OnPaper(Pointer pointer) => Object.FromScreen(pointer.Position) * (Vec)(1, -1) + Object.Size * .5;

    void Redraw() => Object.Need<Picture>().Drawing = this;

    void IDrawing.Draw(ICanvas canvas, Vec size)
    {
        foreach (var line in lines)
            if (line.Count > 1)
                canvas.Polygon(line, "", Colours.Red, Width, closed: false);
            else
                canvas.Ellipse(line[0], (Width, Width), Colours.Red);
    }
}
