namespace Vantoq.Bench;

sealed class TracingBench : Measurement
{
    public override string Name => "tracing";
    public override string What =>
        "from a movement of the finger to the next painted frame, while a clock's hand is turned and a number is written";

    protected override void Measure(string[] options)
    {
        AvaloniaTextEngine.Start();
        var stage = new Stage();
        SceneObject writing = NumberOrWordWritingMgr.Make(),
            clock = ClockMgr.Make();
        stage.Show(new Picture("Canvas") { Children = [writing, clock.Placed(Place.Top(100, clock.Size.X, clock.Size.Y))] });
        var number = writing.Need<NumberOrWordWritingMgr>();
        number.createCharShape("10", TracingMode.FILL);
        using var painted = new PaintedStage(stage);

        var way = number.Lines.SelectMany(line => line).ToList();
        Follow("a number", writing, number, way);
        Follow(
            "a clock's hand",
            clock,
            clock.Need<ClockMgr>(),
            [.. Enumerable.Range(0, 60).Select(minute => ClockFigure.On(minute * 6, ClockFigure.MinuteReach) * (Vec)(1, -1))]
        );

        void Follow<T>(string what, SceneObject o, T follower, List<Vec> places)
            where T : IPointerDown, IDrag
        {
            var at = 0;
            follower.PointerDown(new() { Position = o.ToScreen(places[0]) });
            Time(
                what,
                () =>
                {
                    follower.Drag(new() { Position = o.ToScreen(places[at++ % places.Count]) });
                    painted.Paint();
                },
                limit: 33
            );
        }
    }
}
