/*
 * Measures a drag by calling a widget's handler directly and then painting a frame. Both widgets
 * stay on one stage during both measurements. The number must get its shape before its stroke
 * points are read, and each drag begins with the pointer going down on the first point, outside
 * the measured action.
 */
namespace Vantoq.Bench;

sealed class TracingBench : Measurement
{
    public override string Name => "tracing";
    public override string Description =>
        "from a movement of the finger to the next painted frame, while a clock's hand is turned and a number is written";

    protected override void Measure(string[] options)
    {
        AvaloniaTextEngine.Start();
        var stage = new Stage();
        SceneObject writingWidget = NumberOrWordWritingMgr.Make(),
            clockWidget = ClockMgr.Make();
        stage.ShowScene(
            new Picture("Canvas")
            {
                Children = [writingWidget, clockWidget.WithPlacement(Placement.Top(100, clockWidget.Size.X, clockWidget.Size.Y))],
            }
        );
        var numberTracing = writingWidget.GetRequired<NumberOrWordWritingMgr>();
        numberTracing.createCharShape("10", TracingMode.FILL);
        using var paintedStage = new PaintedStage(stage);

        // The strokes are joined to one list, so a single drag also jumps from the end of one
        // stroke to the start of the next.
        var strokePoints = numberTracing.StrokesInWidget.SelectMany(line => line).ToList();
        MeasureDragging("a number", writingWidget, numberTracing, strokePoints);
        MeasureDragging(
            "a clock's hand",
            clockWidget,
            clockWidget.GetRequired<ClockMgr>(),
            [.. Enumerable.Range(0, 60).Select(minute => ClockFigure.PointAt(minute * 6, ClockFigure.KnobDistance) * (Vec)(1, -1))]
        );

        void MeasureDragging<T>(string label, SceneObject sceneObject, T dragHandler, List<Vec> points)
            where T : IPointerDown, IDragMove
        {
            var index = 0;
            dragHandler.OnPointerDown(new() { Position = sceneObject.ToScreen(points[0]) });
            MeasureTime(
                label,
                () =>
                {
                    // The index lives outside the action and goes on from call to call. With the
                    // clock's 60 points, call 61 starts again at point 0.
                    dragHandler.OnDragMove(new() { Position = sceneObject.ToScreen(points[index++ % points.Count]) });
                    paintedStage.Paint();
                },
                limitMilliseconds: 33
            );
        }
    }
}
