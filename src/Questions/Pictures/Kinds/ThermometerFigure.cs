/*
 * Draws a thermometer whose red column ends at the given temperature, with a numbered scale to its
 * right. YOf turns degrees into a height on the canvas, and the column and both sets of marks go
 * through it, so they share one scale. The bulb is painted after the column and covers its lower
 * end.
 */
namespace Vantoq.Questions;

sealed class ThermometerFigure(double minimum, double maximum, double temperature) : Figure
{
    const double TubeHeight = 480,
        TubeWidth = 56,
        BulbRadius = 52,
        TopMargin = 30;

    /// <summary>
    /// Minimum and maximum must differ, since their distance is the divisor. From 0 to 50, the
    /// maximum lies at 30, 20 degrees at 300 and the minimum at 480.
    /// </summary>
    double YOf(double degrees) => TopMargin + (1 - (degrees - minimum) / (maximum - minimum)) * (TubeHeight - TopMargin);

    public override Vec Size => (330, TubeHeight + 2 * BulbRadius);

    public override void Draw(ICanvas canvas)
    {
        double centreX = Size.X / 2,
            bulbY = TubeHeight + BulbRadius;
        canvas.Rectangle((centreX - TubeWidth / 2, 4), (TubeWidth, bulbY), Colours.CardBackground, Colours.Text, 6, TubeWidth / 2);
        canvas.Rectangle((centreX - TubeWidth / 4, YOf(temperature)), (TubeWidth / 2, bulbY - YOf(temperature)), Colours.Red);
        canvas.Ellipse((centreX, bulbY), (BulbRadius - 4, BulbRadius - 4), Colours.Red, Colours.Text, 6);
        var step = AxisScale.CalculateRoundStep(maximum - minimum, 7);
        // small marks divide the distance between two numbers into five parts
        for (var i = 0; i <= (maximum - minimum) / step * 5; i++)
        {
            var y = YOf(minimum + i * step / 5);
            canvas.Line((centreX + TubeWidth / 2 + 6, y), (centreX + TubeWidth / 2 + 20, y), Colours.Text, 2);
        }
        // Starts at the first multiple of the step that isn't below the minimum: -10 for a minimum
        // of -15 and a step of 10.
        for (var degrees = Math.Ceiling(minimum / step) * step; degrees <= maximum; degrees += step)
        {
            canvas.Line((centreX + TubeWidth / 2 + 6, YOf(degrees)), (centreX + TubeWidth / 2 + 34, YOf(degrees)), Colours.Text, 4);
            canvas.Text(NumberText.Format(degrees), (centreX + TubeWidth / 2 + 44, YOf(degrees)), 36, align: Align.Left);
        }
        canvas.Text("°C", (centreX - TubeWidth - 30, TopMargin + 20), 44, Colours.Blue, true);
    }
}
