namespace Vantoq.Runtime;

/// <summary>
/// What a task yields to wait. A task is an ordinary iterator:
/// <code>IEnumerable&lt;Wait&gt; Blink() { mark.Active = true; yield return Wait.Seconds(1); mark.Active = false; }</code>
/// </summary>
public readonly record struct Wait
{
    internal enum Kind
    {
        Frame,
        FrameEnd,
        Time,
        Condition,
    }

    internal Kind What { get; private init; }
    internal double Length { get; private init; }
    internal Func<bool>? Done { get; private init; }

    /// <summary>Until the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Until everything else of this frame has run.</summary>
    public static Wait FrameEnd => new() { What = Kind.FrameEnd };

    /// <summary>Waits that are shorter than a frame are made up for: ten of a hundredth of a second take a tenth.</summary>
    public static Wait Seconds(double seconds) => seconds > 0 ? new() { What = Kind.Time, Length = seconds } : Frame;

    /// <summary>Until the condition holds; it is first asked in the next frame.</summary>
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Condition, Done = condition };

    /// <summary>Until work outside of the scene has ended. Read its result yourself: a failure stays in the task.</summary>
    public static Wait For(Task task) => Until(() => task.IsCompleted);

    /// <summary>Until another task of the scene has ended or was stopped.</summary>
    public static Wait For(SceneTask task) => Until(() => task.IsOver);
}

/// <summary>A running task. It ends with its iterator, when it is stopped, or when its object is hidden or destroyed.</summary>
public sealed class SceneTask
{
    internal static readonly SceneTask Ended = new(new SceneObject(), Enumerable.Empty<Wait>().GetEnumerator()) { IsOver = true };

    readonly IEnumerator<Wait> steps;
    Wait waiting;
    double wakeAt;
    long steppedIn;
    bool inStep;

    internal SceneTask(SceneObject host, IEnumerator<Wait> steps) => (Host, this.steps) = (host, steps);

    internal SceneObject Host { get; }
    public bool IsOver { get; private set; }

    /// <summary>A task that stops itself still runs to its next wait.</summary>
    public void Stop()
    {
        if (IsOver)
            return;
        IsOver = true;
        if (!inStep)
            End();
    }

    /// <summary>Runs on if what it waits for has come.</summary>
    internal void Advance(Stage stage, bool frameEnd)
    {
        if (!IsDue(stage, frameEnd))
            return;
        do Step(stage);
        while (!IsOver && waiting.What == Wait.Kind.Time && TimeIsUp(stage));
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Step(Stage stage)
    {
        var from = waiting.What == Wait.Kind.Time ? wakeAt : stage.Time;
        inStep = true;
        try
        {
            if (steps.MoveNext())
                waiting = steps.Current;
            else
                IsOver = true;
        }
        catch (Exception e)
        {
            Fail(e);
        }
        (inStep, steppedIn, wakeAt) = (false, stage.FrameNumber, from + waiting.Length);
        if (IsOver)
            End();
    }

    bool IsDue(Stage stage, bool frameEnd)
    {
        if (waiting.What == Wait.Kind.FrameEnd)
            return frameEnd;
        if (frameEnd || IsOver)
            return false;
        if (waiting.What == Wait.Kind.Time)
            return TimeIsUp(stage);
        if (steppedIn == stage.FrameNumber)
            return false;
        try
        {
            return waiting.Done?.Invoke() ?? true;
        }
        catch (Exception e)
        {
            Fail(e);
            End();
            return false;
        }
    }

    bool TimeIsUp(Stage stage) => stage.Time >= wakeAt - 1e-9;

    void Fail(Exception e)
    {
        IsOver = true;
        Log.Error($"A task of {Host.Path} failed.", e);
    }

    void End()
    {
        try
        {
            steps.Dispose();
        }
        catch (Exception e)
        {
            Log.Error($"A task of {Host.Path} failed while it was stopped.", e);
        }
    }
}
