/*
 * Times the layout of a formula and the redrawing of a chart, each against a limit. The formula is
 * measured once with a new font size in each call and once unchanged, which sets the cost of a
 * layout beside that of asking again. The chart holds two series, the dots and the mark, and both
 * are refilled before each painting.
 */
namespace Vantoq.Bench;

sealed class DrawingBench : Measurement
{
    public override string Name => "drawing";
    public override string Description => "laying out formulas, and redrawing a grid of 441 dots after a tap";

    protected override void Measure(string[] options)
    {
        AvaloniaTextEngine.Start();
        var formula = new Text(@"2\frac{3}{4} + \sqrt[3]{27} = x^2") { Width = 900, Direction = TextDirection.LeftToRight };
        var size = 45.0;
        MeasureTime(
            "a formula laid out anew",
            () =>
            {
                // The size is new in each call, 45.001 and then 45.002, so no earlier layout fits;
                // reading TextHeight asks for the new one.
                formula.FontSize = size += .001;
                _ = formula.TextHeight;
            },
            200,
            limitMilliseconds: 3
        );
        MeasureTime("the same one again", () => _ = formula.TextHeight, 10_000, limitMilliseconds: .2);

        var chart = new GraphChart
        {
            Size = (1000, 1000),
            HorizontalAxis =
            {
                Origin = -10,
                Span = 20,
                Divisions = 20,
            },
            VerticalAxis =
            {
                Origin = -10,
                Span = 20,
                Divisions = 20,
            },
        };
        var dots = chart.Add(new("dots") { PointColour = "#8A97A8", IsTapGrid = true });
        var markedPoint = chart.Add(new("mark") { PointColour = "#0779AC" });
        var stage = new Stage();
        stage.ShowScene(new Picture("Canvas")).Add(chart);
        using var paintedStage = new PaintedStage(stage);
        var tapCount = 0;
        MeasureTime(
            "441 dots and a mark set and drawn",
            () =>
            {
                // Without clearing, each repetition would add another 21 * 21 = 441 dots and the
                // work would grow.
                dots.Clear();
                for (int x = -10; x <= 10; x++)
                for (int y = -10; y <= 10; y++)
                    dots.Add(x, y);
                markedPoint.Clear();
                // The mark steps through x = 0 to 9 and starts over, so successive pictures
                // differ.
                markedPoint.Add(tapCount++ % 10, 3, .5);
                paintedStage.Paint();
            },
            limitMilliseconds: 33
        );
        paintedStage.Save(options);
    }
}
