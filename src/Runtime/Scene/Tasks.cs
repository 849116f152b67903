namespace Vantoq.Runtime;

/// <summary>
/// What a task waits for before it goes on. A task is a C# iterator that yields such values:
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

    internal Kind WaitsFor { get; private init; }
    internal double DurationSeconds { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    /// <summary>Waits until the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Waits until the end of this frame, when all components and the other tasks have run.</summary>
    public static Wait FrameEnd => new() { WaitsFor = Kind.FrameEnd };

    /// <summary>Waits this many seconds. Rounding to whole frames doesn't add up: ten waits of 0.01 s take 0.1 s together.</summary>
    public static Wait Seconds(double seconds) => seconds > 0 ? new() { WaitsFor = Kind.Time, DurationSeconds = seconds } : Frame;

    /// <summary>Waits until the condition is true. It is checked once in each frame, beginning with the next one.</summary>
    public static Wait Until(Func<bool> condition) => new() { WaitsFor = Kind.Condition, Condition = condition };

    /// <summary>Waits until a .NET task has completed. It may have failed, so the caller has to read its result or its exception.</summary>
    public static Wait For(Task task) => Until(() => task.IsCompleted);

    /// <summary>Waits until another scene task has finished or was stopped.</summary>
    public static Wait For(SceneTask task) => Until(() => task.IsFinished);
}

/// <summary>A task that runs in steps, spread over several frames. It also ends when its host object is hidden or destroyed.</summary>
public sealed class SceneTask
{
    internal static readonly SceneTask Finished = new(new SceneObject(), Enumerable.Empty<Wait>().GetEnumerator()) { IsFinished = true };

    readonly IEnumerator<Wait> steps;
    Wait currentWait;
    double waitEndSeconds;
    long lastStepFrame;
    bool isStepping;

    internal SceneTask(SceneObject host, IEnumerator<Wait> steps) => (Host, this.steps) = (host, steps);

    internal SceneObject Host { get; }
    public bool IsFinished { get; private set; }

    /// <summary>Stops the task. A task that calls this itself still runs to its next "yield return".</summary>
    public void Stop()
    {
        if (IsFinished)
            return;
        IsFinished = true;
        if (!isStepping)
            DisposeSteps();
    }

    /// <summary>Runs the task's next steps if its wait is over.</summary>
    internal void ContinueIfDue(Stage stage, bool isFrameEnd)
    {
        if (!IsDue(stage, isFrameEnd))
            return;
        do RunToNextWait(stage);
        while (!IsFinished && currentWait.WaitsFor == Wait.Kind.Time && HasWaitedLongEnough(stage));
    }

    /// <summary>Runs the task to its next "yield return", or to its end.</summary>
    internal void RunToNextWait(Stage stage)
    {
        var waitStartSeconds = currentWait.WaitsFor == Wait.Kind.Time ? waitEndSeconds : stage.ElapsedSeconds;
        isStepping = true;
        try
        {
            if (steps.MoveNext())
                currentWait = steps.Current;
            else
                IsFinished = true;
        }
        catch (Exception e)
        {
            FinishWithError(e);
        }
        (isStepping, lastStepFrame, waitEndSeconds) = (false, stage.FrameNumber, waitStartSeconds + currentWait.DurationSeconds);
        if (IsFinished)
            DisposeSteps();
    }

    bool IsDue(Stage stage, bool isFrameEnd)
    {
        if (currentWait.WaitsFor == Wait.Kind.FrameEnd)
            return isFrameEnd;
        if (isFrameEnd || IsFinished)
            return false;
        if (currentWait.WaitsFor == Wait.Kind.Time)
            return HasWaitedLongEnough(stage);
        if (lastStepFrame == stage.FrameNumber)
            return false;
        try
        {
            return currentWait.Condition?.Invoke() ?? true;
        }
        catch (Exception e)
        {
            FinishWithError(e);
            DisposeSteps();
            return false;
        }
    }

    bool HasWaitedLongEnough(Stage stage) => stage.ElapsedSeconds >= waitEndSeconds - 1e-9;

    void FinishWithError(Exception e)
    {
        IsFinished = true;
        Log.Error($"A task of {Host.Path} failed.", e);
    }

    void DisposeSteps()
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
