/*
 * Draws texts in equally wide boxes in one row, with an arrow in each gap. The widest text sets
 * the box width, and one text with an Arabic letter is enough to reverse the whole row. At least
 * one text is needed, since Max fails on an empty list.
 */
namespace Vantoq.Questions;

/// <summary>A run of boxes with arrows between them: patterns and counting. Numbers run from the left, Arabic words from the right.</summary>
sealed class StepsFigure(List<string> texts) : Figure
{
    const double Gap = 54,
        Height = 130;
    double Box => field > 0 ? field : field = Math.Max(130, texts.Max(text => WidthOf(text, 56)) + 40);

    readonly bool fromRight = texts.Exists(text => text.Any(DisplayOrder.IsArabicLetter));

    public override Vec Size => (texts.Count * Box + (texts.Count - 1) * Gap, Height);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < texts.Count; i++)
        {
            var x = (fromRight ? texts.Count - 1 - i : i) * (Box + Gap);
            // The arrow fills the gap between this box and the one before it, which is on the
            // right when the row is reversed.
            if (i > 0)
                DrawArrow(canvas, fromRight ? x + Box + Gap / 2 : x - Gap / 2);
            if (texts[i] == "?")
                canvas.Rectangle((x, 0), (Box, Height), "#FFF6D6", Colours.Yellow, 5, 22);
            else
                Card(canvas, (x, 0), (Box, Height), Colours.PaleBlue, "");
            Write(canvas, texts[i], (x + Box / 2, Height / 2), 56, texts[i] == "?" ? Colours.Orange : Colours.Text, true);
        }
    }

    void DrawArrow(ICanvas canvas, double middle)
    {
        // Half is 21, or -21 when reversed, which swaps the arrow's two end points.
        var half = (fromRight ? -1 : 1) * (Gap / 2 - 6);
        Arrow.Draw(canvas, (middle - half, Height / 2), (middle + half, Height / 2));
    }
}
