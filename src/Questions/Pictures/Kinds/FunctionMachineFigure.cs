namespace Vantoq.Questions;

/// <summary>A function machine: an arrow leads from a number into a box with a rule, and another from the box to the result.</summary>
sealed class FunctionMachineFigure(string input, string rule, string output) : Figure
{
    public override Vec Size => (940, 220);

    public override void Draw(ICanvas canvas)
    {
        Arrow.Draw(canvas, (210, 110), (300, 110));
        Arrow.Draw(canvas, (640, 110), (730, 110));
        canvas.Rectangle((300, 20), (340, 180), Colours.Purple, "", 4, 36);
        DrawText(canvas, rule, (470, 110), 70, "#FFFFFF", true, 300);
        DrawNumber(canvas, input, 105);
        DrawNumber(canvas, output, 835);
    }

    static void DrawNumber(ICanvas canvas, string text, double x)
    {
        if (text == "?")
        {
            UnknownNumberBox.Draw(canvas, (x, 110), 120);
            return;
        }
        DrawCard(canvas, (x - 100, 50), (200, 120), Colours.PaleBlue, "");
        DrawText(canvas, text, (x, 110), 64, bold: true, maxWidth: 180);
    }
}
