/*
 * Draws the rule in a purple box between two arrows and has End place the input around x = 105 and
 * the output around x = 835, each on a card or, if the text is "?", as an unknown.
 */
namespace Vantoq.Questions;

/// <summary>A number goes in, a rule works on it, a number comes out.</summary>
sealed class MachineFigure(string input, string rule, string output) : Figure
{
    public override Vec Size => (940, 220);

    public override void Draw(ICanvas canvas)
    {
        Arrow.Draw(canvas, (210, 110), (300, 110));
        Arrow.Draw(canvas, (640, 110), (730, 110));
        canvas.Rectangle((300, 20), (340, 180), Colours.Purple, "", 4, 36);
        Write(canvas, rule, (470, 110), 70, "#FFFFFF", true, 300);
        End(canvas, input, 105);
        End(canvas, output, 835);
    }

    static void End(ICanvas canvas, string text, double x)
    {
        if (text == "?")
        {
            Unknown.Draw(canvas, (x, 110), 120);
            return;
        }
        Card(canvas, (x - 100, 50), (200, 120), Colours.PaleBlue, "");
        Write(canvas, text, (x, 110), 64, bold: true, room: 180);
    }
}
