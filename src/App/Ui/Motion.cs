namespace Vantoq.App;

/// <summary>Movements over time, for tasks: <code>Run(Motion.Over(.4, done => picture.Opacity = done));</code></summary>
public static class Motion
{
    /// <summary>Hands out how much is done, from 0 to 1, frame by frame.</summary>
    public static IEnumerable<Wait> Over(double seconds, Action<double> step)
    {
        var start = Stage.Current.Time;
        for (double done = 0; done < 1; done = Math.Min(1, (Stage.Current.Time - start) / seconds))
        {
            step(done);
            yield return Wait.Frame;
        }
        step(1);
    }

    /// <summary>Fast at first, then coming to rest a little beyond the end and back.</summary>
    public static double Settling(double done) => 1 + 2.2 * Math.Pow(done - 1, 3) + 1.2 * Math.Pow(done - 1, 2);
}

/// <summary>Turns its object for as long as it is shown.</summary>
public sealed class Spinner : Component
{
    protected override void Frame() => Object.Rotation -= 300 * Stage.Current.FrameTime;
}
