/*
 * Stacks speech bubble, picture and name in one equally wide column per entry of who; Size and
 * Draw repeat the same offsets, so they must change together.
 */
namespace Vantoq.Questions;

/// <summary>Children who say something.</summary>
sealed class PupilsFigure(List<string> who, List<string> say, List<string> names) : Figure
{
    const double Face = 190,
        Large = 56;
    /// <summary>
    /// Measured on first use, as 0 means not yet measured; the widest text sets the width of all
    /// bubbles, and an empty list gives 300.
    /// </summary>
    double Bubble => field > 0 ? field : field = Math.Max(300, say.Select(text => WidthOf(text, Large)).DefaultIfEmpty().Max() + 70);
    const double Gap = 50,
        BubbleHeight = 130;
    double Column => Math.Max(Bubble, Face);

    public override Vec Size => (who.Count * (Column + Gap) - Gap, BubbleHeight + 44 + Face + (names.Count > 0 ? 66 : 0));

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < who.Count; i++)
        {
            // Arabic fills columns from the right: of three columns 300 wide, the first entry is
            // centred at 2 * 350 + 150 = 850.
            var middle = (Language.IsArabic ? who.Count - 1 - i : i) * (Column + Gap) + Column / 2;
            if (i < say.Count && say[i] != "")
                Say(canvas, say[i], middle);
            Thing(canvas, who[i], (middle - Face / 2, BubbleHeight + 44), (Face, Face));
            if (i < names.Count)
                Write(canvas, names[i], (middle, Size.Y - 28), 46, bold: true);
        }
    }

    void Say(ICanvas canvas, string text, double middle)
    {
        // The tail starts 6 above the bubble's lower edge, so the two overlap without a gap.
        canvas.Polygon([(middle - 24, BubbleHeight - 6), (middle + 24, BubbleHeight - 6), (middle, BubbleHeight + 36)], Colours.PaleBlue);
        canvas.Rectangle((middle - Bubble / 2, 0), (Bubble, BubbleHeight), Colours.PaleBlue, "", 4, 40);
        Write(canvas, text, (middle, BubbleHeight / 2), Large, bold: true, room: Bubble - 40);
    }
}
