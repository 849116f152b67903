namespace Vantoq.Questions;

/// <summary>A part of a picture to shade: one touch shades it, the next one clears it. A finger that goes on does the same to the parts on its way.</summary>
public sealed class PartHighlighter(Action<ICanvas, Vec, string> look) : Component, IDrawing, IDragBegin, IDrag
{
    public const string Clear = Colours.Card,
        Shaded = "#5BB0D8";
    const double Line = 5;

    public bool isClicked;
    string colour = Clear;

    public void toggleFillAmount() => Shade(!isClicked);

    public void DragBegin(Pointer pointer) => Object.Need<Button>().Press();

    public void Drag(Pointer pointer)
    {
        if (pointer.Over is Button { CanPress: true } part)
            part.Get<PartHighlighter>()?.Shade(isClicked);
    }

    public void Shade(bool on)
    {
        isClicked = on;
        Wear(on ? Shaded : Clear);
    }

    public void Mark(Verdict verdict)
    {
        Object.Need<Button>().Interactable = false;
        if (isClicked)
            Wear(VerdictLook.Of(verdict).Edge);
    }

    void Wear(string colour)
    {
        this.colour = colour;
        Object.Need<Picture>().Drawing = this;
    }

    void IDrawing.Draw(ICanvas canvas, Vec size) => look(canvas, size, colour);

    public static void Cell(ICanvas canvas, Vec size, string colour) => canvas.Rectangle((0, 0), size, colour, Colours.Text, Line);

    public static void Dot(ICanvas canvas, Vec size, string colour) =>
        canvas.Ellipse(size * .5, size * .5 - (Line, Line), colour, Colours.Text, Line);

    public static void Triangle(ICanvas canvas, Vec size, string colour) =>
        canvas.Polygon([(size.X / 2, Line), size - (Line, Line), (Line, size.Y - Line)], colour, Colours.Text, Line);

    public static Action<ICanvas, Vec, string> Slice(double from, double sweep) =>
        (canvas, size, colour) =>
        {
            if (sweep < 360)
                canvas.Slice(size * .5, size * .5 - (Line, Line), from, sweep, colour, Colours.Text, Line);
            else
                Dot(canvas, size, colour);
        };
}
