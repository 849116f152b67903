namespace Vantoq.Runtime;

/// <summary>
/// A short movement of an object. Begin looks where the object is, and returns a function that shows the movement when a share of it is done, from 0 to
/// 1. Without a given start, the movement goes on from where the object is.
/// </summary>
public sealed record Motion(double Seconds, Func<SceneObject, Action<double>> Begin)
{
    /// <summary>Begins anew each time, until it is stopped.</summary>
    public bool Repeats { get; init; }
    public Func<double, double> Ease { get; init; } = EaseInOut;

    public static Motion Scale(double seconds, Vec to, Vec? from = null) =>
        Between(seconds, o => from ?? o.Scale, to, (o, value) => o.Scale = value);

    public static Motion Move(double seconds, Vec to, Vec? from = null) =>
        Between(seconds, o => from ?? o.Position, to, (o, value) => o.Position = value);

    public static Motion Turn(double seconds, double to, double? from = null) => new(seconds, o =>
        {
            var start = from ?? o.Rotation;
            return share => o.Rotation = start + (to - start) * share;
        });

    /// <summary>The opacity of a whole branch where a canvas group sits on the object, otherwise that of its own look.</summary>
    public static Motion Fade(double seconds, double to, double? from = null) => new(seconds, o =>
        {
            var start = from ?? OpacityOf(o);
            return share => SetOpacity(o, start + (to - start) * share);
        });

    public static Motion Tint(double seconds, string to) => new(seconds, o =>
        {
            var picture = o.Need<Picture>();
            var start = picture.Colour;
            return share => picture.Colour = Mix(start, to, share);
        });

    public static Motion Together(params Motion[] all) => new(all.Max(m => m.Seconds), o =>
        {
            var parts = all.Select(m => m.Begin(o)).ToArray();
            return share =>
            {
                foreach (var show in parts)
                    show(share);
            };
        });

    /// <summary>The same movement, made by a child of the object.</summary>
    public Motion Of(string child) =>
        this with
        {
            Begin = o => Begin(o.Child(child) ?? throw new InvalidOperationException($"{o.Path} has no \"{child}\" to move.")),
        };

    /// <summary>Starts the movement. An object that isn't on show, or gets hidden on the way, is at the end at once.</summary>
    public SceneTask Play(SceneObject o)
    {
        if (Seconds > 0 && o.IsShown && o.Stage is { } stage)
            return stage.Run(o, Steps(o));
        Begin(o)(1);
        return SceneTask.Ended;
    }

    IEnumerable<Wait> Steps(SceneObject o)
    {
        var show = Begin(o);
        try
        {
            do foreach (var wait in Over(Seconds, done => show(Ease(done))))
                yield return wait;
            while (Repeats);
        }
        finally
        {
            if (!o.IsShown)
                show(1);
        }
    }

    /// <summary>For tasks that move something by themselves: hands out how much is done, from 0 to 1, frame by frame.</summary>
    public static IEnumerable<Wait> Over(double seconds, Action<double> step)
    {
        var start = Stage.Current.Time;
        for (double done = 0; done < 1 - 1e-9; done = (Stage.Current.Time - start) / seconds) // sums of frame times are never quite exact
        {
            step(done);
            yield return Wait.Frame;
        }
        step(1);
    }

    /// <summary>Easing that starts and ends slowly.</summary>
    public static double EaseInOut(double done) => done * done * (3 - 2 * done);

    /// <summary>Easing that starts fast, and goes a little beyond the end and back.</summary>
    public static double EaseOutBack(double done) => 1 + 2.2 * Math.Pow(done - 1, 3) + 1.2 * Math.Pow(done - 1, 2);

    static Motion Between(double seconds, Func<SceneObject, Vec> from, Vec to, Action<SceneObject, Vec> set) => new(seconds, o =>
        {
            var start = from(o);
            return share => set(o, start + (to - start) * share);
        });

    static double OpacityOf(SceneObject o) =>
        o.Get<CanvasGroup>()?.Opacity
        ?? o switch
        {
            Picture p => p.Opacity,
            Text t => t.Opacity,
            _ => 1,
        };

    static void SetOpacity(SceneObject o, double value)
    {
        if (o.Get<CanvasGroup>() is { } group)
            group.Opacity = value;
        else if (o is Picture picture)
            picture.Opacity = value;
        else if (o is Text text)
            text.Opacity = value;
        else
            throw new InvalidOperationException($"{o.Path} has no look to fade: give it a canvas group.");
    }

    static string Mix(string from, string to, double share)
    {
        if (share >= 1 || from.Length != to.Length)
            return to;
        var (a, b) = (Convert.FromHexString(from[1..]), Convert.FromHexString(to[1..]));
        return "#" + Convert.ToHexString([.. a.Zip(b, (x, y) => (byte)Math.Round(x + (y - x) * share))]);
    }
}
