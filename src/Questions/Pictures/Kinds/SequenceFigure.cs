namespace Vantoq.Questions;

/// <summary>
/// A sequence of numbers or words in boxes, with arrows between the boxes. Arabic words run from right to left, all others from left to right.
/// </summary>
sealed class SequenceFigure(List<string> texts) : Figure
{
    const double Gap = 54,
        BoxHeight = 130;
    double BoxWidth => field > 0 ? field : field = Math.Max(130, texts.Max(text => WidthOf(text, 56)) + 40);

    readonly bool isRightToLeft = texts.Exists(text => text.Any(DisplayOrder.IsArabicLetter));

    public override Vec Size => (texts.Count * BoxWidth + (texts.Count - 1) * Gap, BoxHeight);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < texts.Count; i++)
        {
            var x = (isRightToLeft ? texts.Count - 1 - i : i) * (BoxWidth + Gap);
            if (i > 0)
                DrawArrow(canvas, isRightToLeft ? x + BoxWidth + Gap / 2 : x - Gap / 2);
            if (texts[i] == "?")
                canvas.Rectangle((x, 0), (BoxWidth, BoxHeight), "#FFF6D6", Colours.Yellow, 5, 22);
            else
                DrawCard(canvas, (x, 0), (BoxWidth, BoxHeight), Colours.PaleBlue, "");
            DrawText(canvas, texts[i], (x + BoxWidth / 2, BoxHeight / 2), 56, texts[i] == "?" ? Colours.Orange : Colours.Text, true);
        }
    }

    void DrawArrow(ICanvas canvas, double centreX)
    {
        var halfLength = (isRightToLeft ? -1 : 1) * (Gap / 2 - 6);
        Arrow.Draw(canvas, (centreX - halfLength, BoxHeight / 2), (centreX + halfLength, BoxHeight / 2));
    }
}
