/*
 * Draws a row of equally wide columns, each with a picture and, where there is text, a bubble
 * above it and a name below. The widest sentence sets the column width, which Size and Draw share,
 * so the picture's extent and its positions agree. A missing or empty sentence leaves its place
 * blank.
 */
namespace Vantoq.Questions;

/// <summary>Pupils side by side, with speech bubbles above them and perhaps their names below.</summary>
sealed class SpeechBubblesFigure(List<string> pupils, List<string> sentences, List<string> names) : Figure
{
    const double FaceSize = 190,
        SentenceFontSize = 56;
    double BubbleWidth =>
        field > 0 ? field : field = Math.Max(300, sentences.Select(text => WidthOf(text, SentenceFontSize)).DefaultIfEmpty().Max() + 70);
    const double Gap = 50,
        BubbleHeight = 130;
    double ColumnWidth => Math.Max(BubbleWidth, FaceSize);

    public override Vec Size => (pupils.Count * (ColumnWidth + Gap) - Gap, BubbleHeight + 44 + FaceSize + (names.Count > 0 ? 66 : 0));

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < pupils.Count; i++)
        {
            // In Arabic the first pupil stands in the rightmost column: with three pupils, index 0
            // goes to column 2.
            var centreX = (Language.IsArabic ? pupils.Count - 1 - i : i) * (ColumnWidth + Gap) + ColumnWidth / 2;
            if (i < sentences.Count && sentences[i] != "")
                DrawBubble(canvas, sentences[i], centreX);
            DrawIllustration(canvas, pupils[i], (centreX - FaceSize / 2, BubbleHeight + 44), (FaceSize, FaceSize));
            if (i < names.Count)
                DrawText(canvas, names[i], (centreX, Size.Y - 28), 46, bold: true);
        }
    }

    void DrawBubble(ICanvas canvas, string text, double centreX)
    {
        // The tail starts 6 inside the bubble, so that the two join without a gap, and its tip
        // ends 8 above the picture.
        canvas.Polygon(
            [(centreX - 24, BubbleHeight - 6), (centreX + 24, BubbleHeight - 6), (centreX, BubbleHeight + 36)],
            Colours.PaleBlue
        );
        canvas.Rectangle((centreX - BubbleWidth / 2, 0), (BubbleWidth, BubbleHeight), Colours.PaleBlue, "", 4, 40);
        DrawText(canvas, text, (centreX, BubbleHeight / 2), SentenceFontSize, bold: true, maxWidth: BubbleWidth - 40);
    }
}
