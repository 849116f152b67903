namespace Vantoq.Questions;

sealed class ThermometerFigure(double from, double to, double value) : Figure
{
    const double Height = 480,
        Tube = 56,
        Bulb = 52,
        Top = 30;

    double Y(double degrees) => Top + (1 - (degrees - from) / (to - from)) * (Height - Top);

    public override Vec Size => (330, Height + 2 * Bulb);

    public override void Draw(ICanvas canvas)
    {
        double middle = Size.X / 2,
            bottom = Height + Bulb;
        canvas.Rectangle((middle - Tube / 2, 4), (Tube, bottom), Colours.Card, Colours.Text, 6, Tube / 2);
        canvas.Rectangle((middle - Tube / 4, Y(value)), (Tube / 2, bottom - Y(value)), Colours.Red);
        canvas.Ellipse((middle, bottom), (Bulb - 4, Bulb - 4), Colours.Red, Colours.Text, 6);
        var step = Scale.Step(to - from, 7);
        for (var i = 0; i <= (to - from) / step * 5; i++)
        {
            var y = Y(from + i * step / 5);
            canvas.Line((middle + Tube / 2 + 6, y), (middle + Tube / 2 + 20, y), Colours.Text, 2);
        }
        for (var degrees = Math.Ceiling(from / step) * step; degrees <= to; degrees += step)
        {
            canvas.Line((middle + Tube / 2 + 6, Y(degrees)), (middle + Tube / 2 + 34, Y(degrees)), Colours.Text, 4);
            canvas.Text(NumberText.Of(degrees), (middle + Tube / 2 + 44, Y(degrees)), 36, align: Align.Left);
        }
        canvas.Text("°C", (middle - Tube - 30, Top + 20), 44, Colours.Blue, true);
    }
}
