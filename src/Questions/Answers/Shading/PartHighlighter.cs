/*
 * Keeps the shaded state and the colour of one part, and draws it with the shape function given to
 * the constructor. Touches and restored answers both end in Shade, which sets state and colour
 * together. Mark locks the button and changes only the colour, so the pupil's shading can still be
 * read afterwards.
 */
namespace Vantoq.Questions;

/// <summary>
/// A part of a picture that the pupil shades or clears by touching it. Dragging the finger does the same to the parts that it crosses.
/// </summary>
public sealed class PartHighlighter(Action<ICanvas, Vec, string> drawShape) : Component, IDrawing, IDragBegin, IDragMove
{
    public const string ClearColour = Colours.CardBackground,
        ShadedColour = "#5BB0D8";
    const double OutlineWidth = 5;

    /// <summary>Whether the part is shaded.</summary>
    public bool isClicked;
    string colour = ClearColour;

    /// <summary>Shades the part, or clears it if it is shaded.</summary>
    public void toggleFillAmount() => Shade(!isClicked);

    /// <summary>
    /// Toggles the first part as the drag begins, so that OnDragMove can spread its new state.
    /// </summary>
    public void OnDragBegin(Pointer pointer) => Owner.GetRequired<Button>().Press();

    public void OnDragMove(Pointer pointer)
    {
        // Copies the first part's state instead of toggling, so crossing a part twice doesn't flip
        // it back. Buttons that can't be pressed or have no highlighter are skipped.
        if (pointer.HoveredObject is Button { CanBePressed: true } part)
            part.Get<PartHighlighter>()?.Shade(isClicked);
    }

    public void Shade(bool isShaded)
    {
        isClicked = isShaded;
        SetColour(isShaded ? ShadedColour : ClearColour);
    }

    public void Mark(Verdict verdict)
    {
        Owner.GetRequired<Button>().Interactable = false;
        // Clear parts keep their colour, so the verdict colours only what the pupil shaded.
        if (isClicked)
            SetColour(VerdictColours.For(verdict).Border);
    }

    void SetColour(string colour)
    {
        this.colour = colour;
        Owner.GetRequired<Picture>().Drawing = this;
    }

    void IDrawing.Draw(ICanvas canvas, Vec size) => drawShape(canvas, size, colour);

    public static void DrawCell(ICanvas canvas, Vec size, string colour) =>
        canvas.Rectangle((0, 0), size, colour, Colours.Text, OutlineWidth);

    /// <summary>
    /// The radii leave room for the outline: a size of 150 gives 70.
    /// </summary>
    public static void DrawDot(ICanvas canvas, Vec size, string colour) =>
        canvas.Ellipse(size * .5, size * .5 - (OutlineWidth, OutlineWidth), colour, Colours.Text, OutlineWidth);

    public static void DrawTriangle(ICanvas canvas, Vec size, string colour) =>
        canvas.Polygon(
            [(size.X / 2, OutlineWidth), size - (OutlineWidth, OutlineWidth), (OutlineWidth, size.Y - OutlineWidth)],
            colour,
            Colours.Text,
            OutlineWidth
        );

    public static Action<ICanvas, Vec, string> CreateSliceDrawer(double startAngle, double sweepAngle) =>
        (canvas, size, colour) =>
        {
            // A picture with one part has a sweep of 360 degrees, which is drawn as a whole
            // ellipse.
            if (sweepAngle < 360)
                canvas.Slice(
                    size * .5,
                    size * .5 - (OutlineWidth, OutlineWidth),
                    startAngle,
                    sweepAngle,
                    colour,
                    Colours.Text,
                    OutlineWidth
                );
            else
                DrawDot(canvas, size, colour);
        };
}
