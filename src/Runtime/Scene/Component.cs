using System.Diagnostics.CodeAnalysis;

namespace Vantoq.Runtime;

/// <summary>
/// Data and behaviour that sits on an object and has no look of its own. The hooks run only on a stage:
/// Wake once, when the object is first shown; Shown and Hidden every time; Start before the first frame,
/// after the code that made the object has run on.
/// </summary>
[DynamicallyAccessedMembers(Stage.Methods)]
public abstract class Component : IDestroyable
{
    bool enabled = true;
    internal bool Woken,
        Started,
        Live,
        Listed;

    public SceneObject Object { get; internal set; } = null!;
    public bool IsDestroyed { get; internal set; }

    /// <summary>A component that is off gets no frames; its object stays as it is.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            Object?.Stage?.EnabledChanged(this);
            if (this is Layout or CanvasGroup)
                Object?.Changed(Change.Place | Change.Children);
        }
    }

    protected internal virtual void Wake() { }

    protected internal virtual void Shown() { }

    protected internal virtual void Start() { }

    protected internal virtual void Frame() { }

    /// <summary>Runs when all frame hooks and tasks of this frame have run.</summary>
    protected internal virtual void LateFrame() { }

    /// <summary>Runs fifty times a second, whatever the frame rate.</summary>
    protected internal virtual void FixedStep() { }

    protected internal virtual void Hidden() { }

    protected internal virtual void Destroyed() { }

    /// <summary>
    /// Starts a task that ends with this component's object. Its first step runs inside this call.
    /// A component without an object runs it on the scene; a destroyed one runs nothing.
    /// </summary>
    public SceneTask Run(IEnumerable<Wait> steps)
    {
        if (IsDestroyed)
            return SceneTask.Ended;
        if (Object == null)
            return Stage.Current.Run(Stage.Current.Scene ?? Stage.Current.Root, steps);
        return (
            Object.Stage ?? throw new InvalidOperationException($"{GetType().Name} runs a task, but its object stands on no stage.")
        ).Run(Object, steps);
    }

    internal Component ShallowClone()
    {
        var copy = (Component)MemberwiseClone();
        copy.Object = null!;
        copy.Woken = copy.Started = copy.Live = copy.Listed = false;
        return copy;
    }
}

/// <summary>
/// The interfaces for pointer events. The view passes each event to the nearest object, from the touched one upwards, that has a component with its
/// interface.
/// </summary>
public interface IPointerDown
{
    void PointerDown(Pointer pointer);
}

public interface IPointerUp
{
    void PointerUp(Pointer pointer);
}

public interface IPointerClick
{
    void PointerClick(Pointer pointer);
}

public interface IPointerEnter
{
    void PointerEnter(Pointer pointer);
}

public interface IPointerLeave
{
    void PointerLeave(Pointer pointer);
}

public interface IDragBegin
{
    void DragBegin(Pointer pointer);
}

public interface IDrag
{
    void Drag(Pointer pointer);
}

public interface IDragEnd
{
    void DragEnd(Pointer pointer);
}

/// <summary>Told to the object under the pointer when something else is dropped on it.</summary>
public interface IDrop
{
    void Drop(Pointer pointer);
}

/// <summary>The finger or the mouse's main button.</summary>
public sealed class Pointer
{
    /// <summary>Where it is, in canvas units of the stage's root (see <see cref="SceneObject.FromScreen"/>).</summary>
    public Vec Position { get; set; }

    /// <summary>How far it moved since the last event.</summary>
    public Vec Step { get; set; }
    public bool Held { get; set; }

    /// <summary>It went down since the last frame.</summary>
    public bool WentDown { get; set; }

    /// <summary>What is being dragged, if anything is.</summary>
    public SceneObject? Dragged { get; set; }

    /// <summary>What lies under it.</summary>
    public SceneObject? Over { get; set; }
}
