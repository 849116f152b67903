namespace Vantoq.Questions;

static class Arrow
{
    public static void Draw(ICanvas canvas, Vec from, Vec to, string colour = Colours.Faint, double width = 7)
    {
        var way = to - from;
        var back = way * (-24 / way.Length);
        canvas.Line(from, to, colour, width);
        canvas.Polygon([to + back.Turned(32), to, to + back.Turned(-32)], "", colour, width, closed: false);
    }
}
