using System.Diagnostics.CodeAnalysis;

namespace Vantoq.Runtime;

/// <summary>
/// Data and behaviour attached to a scene object. The stage calls the methods that begin with "On": OnWake once, when the object is
/// first shown; OnShown and OnHidden each time; OnStart once before the first frame, when the code that created the object has finished.
/// </summary>
[DynamicallyAccessedMembers(Stage.HookMethods)]
public abstract class Component : IDestroyable
{
    bool enabled = true;

    /// <summary>
    /// Set by the stage: whether it has called OnWake and OnStart, whether the component is shown and enabled, and whether the component is in the
    /// stage's lists of components to call in every frame.
    /// </summary>
    internal bool WasWoken,
        WasStarted,
        IsActive,
        IsInFrameLists;

    public SceneObject Owner { get; internal set; } = null!;
    public bool IsDestroyed { get; internal set; }

    /// <summary>Switches the component on or off. While it is off, the stage doesn't call its frame methods; its object stays visible.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            Owner?.Stage?.OnEnabledChanged(this);
            if (this is Layout or CanvasGroup)
                Owner?.MarkChanged(Change.Placement | Change.Children);
        }
    }

    protected internal virtual void OnWake() { }

    protected internal virtual void OnShown() { }

    protected internal virtual void OnStart() { }

    protected internal virtual void OnFrame() { }

    /// <summary>Called in every frame after all calls of <see cref="OnFrame"/> and after the tasks.</summary>
    protected internal virtual void OnLateFrame() { }

    /// <summary>Called once for each 0.02 seconds that have passed, so several times in a long frame, but at most ten times.</summary>
    protected internal virtual void OnFixedStep() { }

    protected internal virtual void OnHidden() { }

    protected internal virtual void OnDestroyed() { }

    /// <summary>
    /// Starts a task, which stops when this component's object is hidden or destroyed. The task's first step runs during this call. A component that
    /// has no object yet starts the task on the scene. A destroyed component starts no task.
    /// </summary>
    public SceneTask StartTask(IEnumerable<Wait> steps)
    {
        if (IsDestroyed)
            return SceneTask.Finished;
        if (Owner == null)
            return Stage.Current.StartTask(Stage.Current.Scene ?? Stage.Current.Root, steps);
        return (
            Owner.Stage ?? throw new InvalidOperationException($"{GetType().Name} runs a task, but its object stands on no stage.")
        ).StartTask(Owner, steps);
    }

    internal Component ShallowClone()
    {
        var copy = (Component)MemberwiseClone();
        copy.Owner = null!;
        copy.WasWoken = copy.WasStarted = copy.IsActive = copy.IsInFrameLists = false;
        return copy;
    }
}

/// <summary>
/// This and the next interfaces are for components that handle pointer events. The view passes an event to the touched object or to its nearest
/// ancestor that has a component with the event's interface.
/// </summary>
public interface IPointerDown
{
    void OnPointerDown(Pointer pointer);
}

public interface IPointerUp
{
    void OnPointerUp(Pointer pointer);
}

public interface IPointerClick
{
    void OnPointerClick(Pointer pointer);
}

public interface IPointerEnter
{
    void OnPointerEnter(Pointer pointer);
}

public interface IPointerLeave
{
    void OnPointerLeave(Pointer pointer);
}

public interface IDragBegin
{
    void OnDragBegin(Pointer pointer);
}

public interface IDragMove
{
    void OnDragMove(Pointer pointer);
}

public interface IDragEnd
{
    void OnDragEnd(Pointer pointer);
}

/// <summary>For components of an object on which another object can be dropped.</summary>
public interface IDrop
{
    void OnDrop(Pointer pointer);
}

/// <summary>The state of the mouse with its main button, or of the finger on a touch screen.</summary>
public sealed class Pointer
{
    /// <summary>
    /// The pointer's position in canvas units, from the stage's lower left corner; <see cref="SceneObject.FromScreen"/> converts it.
    /// </summary>
    public Vec Position { get; set; }

    /// <summary>How far the pointer has moved since the previous event.</summary>
    public Vec Movement { get; set; }
    public bool IsDown { get; set; }

    /// <summary>Whether the button or finger went down since the previous frame.</summary>
    public bool WentDownThisFrame { get; set; }

    /// <summary>The object that is being dragged; null if there is none.</summary>
    public SceneObject? DraggedObject { get; set; }

    /// <summary>The topmost object under the pointer that accepts clicks; null if there is none.</summary>
    public SceneObject? HoveredObject { get; set; }
}
