/*
 * Draws a line with an open head whose two strokes are 24 long; from and to must differ, as their
 * distance is a divisor.
 */
namespace Vantoq.Questions;

static class Arrow
{
    public static void Draw(ICanvas canvas, Vec from, Vec to, string colour = Colours.Muted, double width = 7)
    {
        var direction = to - from;
        var barb = direction * (-24 / direction.Length);
        canvas.Line(from, to, colour, width);
        canvas.Polygon([to + barb.Rotated(32), to, to + barb.Rotated(-32)], "", colour, width, isClosed: false);
    }
}
