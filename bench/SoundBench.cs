/*
 * Presses a button on a stage and takes two times for each press: how long Press itself holds up
 * its caller, and the delay that Sounds reports. This is done after short and after long pauses,
 * once a first press has shown that the speakers take sounds at all.
 */
using System.Diagnostics;

namespace Vantoq.Bench;

sealed class SoundBench : Measurement
{
    public override string Name => "sounds";
    public override string Description => "from a press until the speakers take its sound, also after they have rested; needs speakers";

    protected override void Measure(string[] options)
    {
        var stage = new Stage();
        var button = new SpecialButton("button");
        stage.ShowScene(new Picture("Canvas") { Children = [button] });
        PrintResult("speakers found beside the program", MeasureMilliseconds(() => Sounds.Open().Wait()), "ms");
        button.Press(); // warms up the JIT compiler
        Thread.Sleep(1000);
        // Without a delay above zero, no sound was taken and the figures below would mean nothing.
        if (PrintResult("sounds that the speakers took", Sounds.PlaybackDelay > default(TimeSpan) ? 1 : 0, "", atLeast: 1) == 0)
            return;
        // pauses of 100 ms and of 6.6 s; after the longer one, the speakers have to start again
        for (int pause = 100; pause < 7000; pause += 6500)
        {
            var (presses, delays) = (new List<double>(), new List<double>());
            // Five rounds after the long pause already take about 34 s: 5 * (6.6 + 0.15).
            for (int i = 0; i < (pause < 1000 ? 50 : 5); i++)
            {
                Thread.Sleep(pause);
                presses.Add(MeasureMilliseconds(button.Press));
                // Gives the speakers time to take the sound before its delay is read.
                Thread.Sleep(150);
                delays.Add(Sounds.PlaybackDelay.TotalMilliseconds);
            }
            PrintResult($"the slowest press, {pause} ms after the last one", presses.Max(), "ms", atMost: 2);
            PrintResult($"until its sound is taken, {pause} ms after the last one", delays.Max(), "ms", atMost: 50);
        }
        Sounds.Close();
    }

    static double MeasureMilliseconds(Action action)
    {
        var watch = Stopwatch.StartNew();
        action();
        return watch.Elapsed.TotalMilliseconds;
    }
}
