namespace Vantoq.Questions;

/// <summary>The box with a question mark that stands for an unknown number.</summary>
static class UnknownNumberBox
{
    public static void Draw(ICanvas canvas, Vec centre, double size)
    {
        canvas.Rectangle(centre - (size / 2, size / 2), (size, size), "#FFF6D6", Colours.Yellow, 5, 20);
        canvas.Text("?", centre, size * .6, Colours.Orange, true);
    }
}
