namespace Vantoq.Runtime;

/// <summary>
/// A short animation of a scene object. Begin reads the object's present state, and returns a function that shows the object at a progress from 0 to
/// 1. Animations for which no start value is given begin at the object's present state.
/// </summary>
public sealed record Motion(double Seconds, Func<SceneObject, Action<double>> Begin)
{
    /// <summary>Whether the animation starts again when it has ended, until it is stopped.</summary>
    public bool Repeats { get; init; }

    /// <summary>The easing function, which makes the progress faster or slower at the start and the end.</summary>
    public Func<double, double> Ease { get; init; } = EaseInOut;

    public static Motion Scale(double seconds, Vec toScale, Vec? fromScale = null) =>
        Interpolate(seconds, target => fromScale ?? target.Scale, toScale, (target, value) => target.Scale = value);

    public static Motion Move(double seconds, Vec toPosition, Vec? fromPosition = null) =>
        Interpolate(seconds, target => fromPosition ?? target.Position, toPosition, (target, value) => target.Position = value);

    public static Motion Rotate(double seconds, double toDegrees, double? fromDegrees = null) => new(seconds, target =>
        {
            var start = fromDegrees ?? target.Rotation;
            return progress => target.Rotation = start + (toDegrees - start) * progress;
        });

    /// <summary>Changes an object's opacity. If the object has a canvas group, the opacity of its children changes, too.</summary>
    public static Motion Fade(double seconds, double toOpacity, double? fromOpacity = null) => new(seconds, target =>
        {
            var start = fromOpacity ?? OpacityOf(target);
            return progress => SetOpacity(target, start + (toOpacity - start) * progress);
        });

    public static Motion ChangeColour(double seconds, string toColour) => new(seconds, target =>
        {
            var picture = target.GetRequired<Picture>();
            var start = picture.Colour;
            return progress => picture.Colour = BlendColours(start, toColour, progress);
        });

    public static Motion Parallel(params Motion[] motions) => new(motions.Max(m => m.Seconds), target =>
        {
            var applyFunctions = motions.Select(m => m.Begin(target)).ToArray();
            return progress =>
            {
                foreach (var apply in applyFunctions)
                    apply(progress);
            };
        });

    /// <summary>Returns a copy of this animation that affects the child with this name, and not the object on which it is played.</summary>
    public Motion ForChild(string childName) =>
        this with
        {
            Begin = target =>
                Begin(target.FindChild(childName) ?? throw new InvalidOperationException($"{target.Path} has no \"{childName}\" to move.")),
        };

    /// <summary>Starts the animation. An object that is hidden, also during the animation, gets its final state at once.</summary>
    public SceneTask Play(SceneObject target)
    {
        if (Seconds > 0 && target.IsShown && target.Stage is { } stage)
            return stage.StartTask(target, PlaySteps(target));
        Begin(target)(1);
        return SceneTask.Finished;
    }

    IEnumerable<Wait> PlaySteps(SceneObject target)
    {
        var apply = Begin(target);
        try
        {
            do foreach (var wait in Animate(Seconds, progress => apply(Ease(progress))))
                yield return wait;
            while (Repeats);
        }
        finally
        {
            if (!target.IsShown)
                apply(1);
        }
    }

    /// <summary>
    /// Calls a function in every frame for this many seconds, with a progress that goes from 0 to 1. Tasks use this for their own animations.
    /// </summary>
    public static IEnumerable<Wait> Animate(double seconds, Action<double> onProgress)
    {
        var start = Stage.Current.ElapsedSeconds;
        for (double progress = 0; progress < 1 - 1e-9; progress = (Stage.Current.ElapsedSeconds - start) / seconds) // 1e-9 allows for rounding errors in the sum of frame times
        {
            onProgress(progress);
            yield return Wait.Frame;
        }
        onProgress(1);
    }

    /// <summary>An easing function that starts and ends slowly.</summary>
    public static double EaseInOut(double progress) => progress * progress * (3 - 2 * progress);

    /// <summary>An easing function that starts fast, goes a little beyond the end, and comes back.</summary>
    public static double EaseOutBack(double progress) => 1 + 2.2 * Math.Pow(progress - 1, 3) + 1.2 * Math.Pow(progress - 1, 2);

    static Motion Interpolate(double seconds, Func<SceneObject, Vec> getStart, Vec to, Action<SceneObject, Vec> setValue) =>
        new(seconds, target =>
        {
            var start = getStart(target);
            return progress => setValue(target, start + (to - start) * progress);
        });

    static double OpacityOf(SceneObject target) =>
        target.Get<CanvasGroup>()?.Opacity
        ?? target switch
        {
            Picture p => p.Opacity,
            Text t => t.Opacity,
            _ => 1,
        };

    static void SetOpacity(SceneObject target, double value)
    {
        if (target.Get<CanvasGroup>() is { } group)
            group.Opacity = value;
        else if (target is Picture picture)
            picture.Opacity = value;
        else if (target is Text text)
            text.Opacity = value;
        else
            throw new InvalidOperationException($"{target.Path} has no look to fade: give it a canvas group.");
    }

    static string BlendColours(string from, string to, double progress)
    {
        if (progress >= 1 || from.Length != to.Length)
            return to;
        var (fromBytes, toBytes) = (Convert.FromHexString(from[1..]), Convert.FromHexString(to[1..]));
        return "#"
            + Convert.ToHexString([
                .. fromBytes.Zip(toBytes, (fromByte, toByte) => (byte)Math.Round(fromByte + (toByte - fromByte) * progress)),
            ]);
    }
}
