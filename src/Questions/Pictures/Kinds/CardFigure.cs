namespace Vantoq.Questions;

/// <summary>Texts on a card, one below the other. Empty ones take no room.</summary>
sealed class CardFigure(List<string> texts) : Figure
{
    readonly List<string> lines = texts.FindAll(text => text.Trim() != "");
    const double Large = 68,
        Step = 100,
        Air = 56;
    double Width => field > 0 ? field : field = Math.Max(200, lines.Select(line => WidthOf(line, Large)).DefaultIfEmpty().Max() + 2 * Air);
    readonly double step = texts.Any(line => line.Contains("frac")) ? Step * 1.7 : Step;

    public override Vec Size => (Width, lines.Count * step + Air);

    public override void Draw(ICanvas canvas)
    {
        Card(canvas, default, Size, Colours.PaleBlue, "");
        for (int i = 0; i < lines.Count; i++)
            Write(canvas, lines[i], (Width / 2, Air / 2 + (i + .5) * step), Large, bold: true);
    }
}
