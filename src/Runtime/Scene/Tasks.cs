namespace Vantoq.Runtime;

/// <summary>
/// What a task yields to wait. A task is an ordinary iterator:
/// <code>IEnumerable&lt;Wait&gt; Blink() { mark.Active = true; yield return Wait.Seconds(1); mark.Active = false; }</code>
/// </summary>
public readonly record struct Wait
{
    internal enum Kind { Frame, FrameEnd, Time, Condition, Task }
    internal Kind What { get; private init; }
    internal double Length { get; private init; }
    internal Func<bool>? Done { get; private init; }

    /// <summary>Until the next frame.</summary>
    public static Wait Frame => new() { What = Kind.Frame };
    /// <summary>Until everything else of this frame has run.</summary>
    public static Wait FrameEnd => new() { What = Kind.FrameEnd };
    public static Wait Seconds(double seconds) => new() { What = Kind.Time, Length = seconds };
    /// <summary>Until the condition holds; it is first asked in the next frame.</summary>
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Condition, Done = condition };
    /// <summary>Until work outside of the scene has ended. Read its result yourself: a failure stays in the task.</summary>
    public static Wait For(Task task) => new() { What = Kind.Task, Done = () => task.IsCompleted };
    /// <summary>Until another task of the scene has ended or was stopped.</summary>
    public static Wait For(SceneTask task) => new() { What = Kind.Task, Done = () => task.IsOver };
}

/// <summary>A running task. It ends with its iterator, when it is stopped, or when its object is hidden or destroyed.</summary>
public sealed class SceneTask
{
    readonly IEnumerator<Wait> steps;
    internal readonly SceneObject Host;
    internal Wait Waiting;
    internal double WakeAt;

    internal SceneTask(SceneObject host, IEnumerator<Wait> steps) => (Host, this.steps) = (host, steps);

    public bool IsOver { get; private set; }
    public void Stop()
    {
        if (IsOver) return;
        IsOver = true;
        if (!inStep) steps.Dispose();
    }

    bool inStep;
    /// <summary>Runs to the next wait.</summary>
    internal void Step(Stage stage)
    {
        inStep = true;
        try
        {
            if (!steps.MoveNext()) { IsOver = true; return; }
            Waiting = steps.Current;
            WakeAt = stage.Time + Waiting.Length;
        }
        catch (Exception e)
        {
            IsOver = true;
            Log.Error($"A task of {Host.Path} failed.", e);
        }
        finally
        {
            inStep = false;
            if (IsOver) steps.Dispose();
        }
    }
    internal bool IsDue(Stage stage, bool frameEnd) => Waiting.What switch
    {
        Wait.Kind.FrameEnd => frameEnd,
        Wait.Kind.Frame => !frameEnd,
        Wait.Kind.Time => !frameEnd && stage.Time >= WakeAt - 1e-9,
        _ => !frameEnd && Waiting.Done!(),
    };
}
