namespace Vantoq.Runtime;

/// <summary>What has changed about an object since the view last looked at it.</summary>
[Flags]
public enum Change
{
    None = 0,
    Place = 1,
    Look = 2,
    Children = 4,
    Below = 8,
    All = 15,
}

/// <summary>A named rectangle with children. Everything about it can be read at any time, with or without a window.</summary>
public partial class SceneObject(string name = "") : IDestroyable
{
    List<SceneObject> children = [];
    List<Component> components = [];
    SceneObject? parent;
    bool active = true;

    internal Stage? OwnStage;

    /// <summary>Marks for the view, which clears them.</summary>
    internal Change Changes = Change.All;

    /// <summary>The view's own control for this object.</summary>
    internal object? View;

    public string Name { get; set; } = name;
    public string Tag { get; set; } = "";

    /// <summary>A destroyed object has left its parent and reads as absent; use <see cref="SceneExtensions.Alive"/> on references that may be old.</summary>
    public bool IsDestroyed { get; private set; }

    // ---- tree

    public SceneObject? Parent => parent;

    /// <summary>The root of the scene that this object belongs to.</summary>
    public SceneObject Top => parent is null or { OwnStage: not null } ? this : parent.Top;

    /// <summary>The stage that this object stands on, if any.</summary>
    public Stage? Stage => OwnStage ?? parent?.Stage;
    public IReadOnlyList<SceneObject> Children
    {
        get => children;
        init
        {
            foreach (var child in value)
                Add(child);
        }
    }
    public IReadOnlyList<Component> Components
    {
        get => components;
        init
        {
            foreach (var component in value)
                Attach(component);
        }
    }

    /// <summary>The object's own switch; it is on show only when all above it are active too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            var stage = parent is { IsShown: false } ? null : Stage;
            active = value;
            Changed(Change.Place);
            parent?.Changed(Change.Children);
            if (value)
                stage?.Enter(this);
            else
                stage?.Leave(this);
        }
    }
    public bool IsShown => active && !IsDestroyed && (parent?.IsShown ?? true);

    /// <summary>Gives this field or button the keyboard focus. What lies under a popup gets it once the popup has gone.</summary>
    public void TakeFocus()
    {
        if (Stage is { } stage)
            (stage.NextFocus, stage.EndsFocus) = (this, false);
        Changed(Change.Look);
    }

    /// <summary>Takes the keyboard focus away after something new has been shown, so that the next Tab leads to the first thing on the screen.</summary>
    public void ResetFocus()
    {
        if (Stage is { } stage)
            (stage.NextFocus, stage.EndsFocus) = (null, true);
        Changed(Change.Look);
    }

    /// <summary>No canvas group here or above forbids input.</summary>
    public bool TakesInput
    {
        get
        {
            for (var o = this; o != null; o = o.parent)
            {
                if (o.Get<CanvasGroup>() is not { Enabled: true } group)
                    continue;
                if (!group.TakesInput)
                    return false;
                if (group.IgnoresAbove)
                    return true;
            }
            return true;
        }
    }

    public int SiblingIndex
    {
        get => parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (parent is not { } above)
                return;
            above.children.Remove(this);
            above.children.Insert(Math.Clamp(value, 0, above.children.Count), this);
            above.Changed(Change.Children);
        }
    }

    public void PutFirst() => SiblingIndex = 0;

    public void PutLast() => SiblingIndex = int.MaxValue;

    /// <summary>Takes the child as the last one; its place among the anchors stays as it is.</summary>
    public T Add<T>(T child)
        where T : SceneObject
    {
        if (child.IsDestroyed)
            throw new InvalidOperationException($"{child.Path} was destroyed and can't be added to {Path}.");
        for (var above = this; above != null; above = above.parent)
            if (above == child)
                throw new InvalidOperationException($"{child.Path} can't be added below itself.");
        var before = child.IsShown ? child.Stage : null;
        child.parent?.Remove(child);
        child.parent = this;
        children.Add(child);
        if (child.Changes != Change.None)
            child.MarkAbove(); // its own marks were made before it had a parent
        Changed(Change.Children);
        var now = child.IsShown ? Stage : null;
        if (before != null && now != before)
            before.Leave(child);
        if (now != null && now != before)
            now.Enter(child);
        return child;
    }

    /// <summary>Changes the parent, and can keep the object where it is on the screen.</summary>
    public void Move(SceneObject to, bool keepPlaceOnScreen)
    {
        if (!keepPlaceOnScreen)
        {
            to.Add(this);
            return;
        }
        var (at, turn, size, scale) = (ToScreen((0, 0)), ScreenRotation, Size, ScreenScale);
        to.Add(this);
        Size = size;
        Rotation += turn - ScreenRotation;
        var now = ScreenScale;
        Scale = (now.X == 0 ? Scale.X : Scale.X * scale.X / now.X, now.Y == 0 ? Scale.Y : Scale.Y * scale.Y / now.Y);
        LocalPosition = to.FromScreen(at);
    }

    /// <summary>
    /// Destroys the object with all below it, and takes it out of its parent at once. An object that was destroyed with its parent can still be taken out
    /// of it.
    /// </summary>
    public void Destroy()
    {
        var stage = IsDestroyed ? null : Stage;
        stage?.Leave(this);
        parent?.Remove(this);
        if (!IsDestroyed)
            MarkDestroyed(stage);
    }

    public void DestroyChildren()
    {
        while (children.Count > 0)
            children[^1].Destroy();
    }

    void MarkDestroyed(Stage? stage)
    {
        IsDestroyed = true;
        foreach (var component in components.ToArray())
            End(component, stage);
        foreach (var child in children.ToArray())
            child.MarkDestroyed(stage);
    }

    static void End(Component component, Stage? stage)
    {
        component.IsDestroyed = true;
        if (component.Woken)
            stage?.Guard(component, component.Destroyed);
    }

    void Remove(SceneObject child)
    {
        children.Remove(child);
        child.parent = null;
        Changed(Change.Children);
    }

    // ---- components and search

    public T Attach<T>(T component)
        where T : Component
    {
        if (component.Object is { } other)
            throw new InvalidOperationException($"{component.GetType().Name} already belongs to {other.Path}.");
        components.Add(component);
        component.Object = this;
        if (component is Layout)
            Changed(Change.Children);
        if (IsShown)
            Stage?.Enter(component);
        return component;
    }

    public void Detach(Component component)
    {
        if (!components.Remove(component))
            return;
        if (component.Live)
            Stage?.Leave(component);
        End(component, Stage);
        if (component is Layout)
            Changed(Change.Children);
    }

    /// <summary>This object as a T, or its component of that kind.</summary>
    public T? Get<T>()
        where T : class
    {
        if (this is T me)
            return me;
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    /// <summary>This object as a T, or its component of that kind. A missing one is a mistake in the scene.</summary>
    public T Need<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}.");

    /// <summary>The first T here or below, hidden ones included.</summary>
    public T? Find<T>(string? named = null)
        where T : class
    {
        if ((named == null || Name == named) && Get<T>() is { } found)
            return found;
        foreach (var child in children)
            if (child.Find<T>(named) is { } below)
                return below;
        return null;
    }

    /// <summary>The first object of that name here or below; "SoundButton/Button" names one below another.</summary>
    public SceneObject? Find(string named)
    {
        if (named.IndexOf('/') is var cut && cut < 0)
            return Find<SceneObject>(named);
        return All<SceneObject>()
            .Where(o => o.Name == named[..cut])
            .Select(o => o.Child(named[(cut + 1)..]))
            .FirstOrDefault(o => o != null);
    }

    /// <summary>The direct child of that name; a path leads further down.</summary>
    public SceneObject? Child(string path)
    {
        SceneObject? o = this;
        foreach (var name in path.Split('/'))
            o = o?.children.Find(c => c.Name == name);
        return o;
    }

    /// <summary>Every T here and below in tree order, hidden ones included unless told otherwise.</summary>
    public IEnumerable<T> All<T>(bool shownOnly = false)
        where T : class
    {
        if (shownOnly && !active)
            yield break;
        if (this is T me)
            yield return me;
        foreach (var component in components)
            if (component is T found)
                yield return found;
        for (int i = 0; i < children.Count; i++)
            foreach (var below in children[i].All<T>(shownOnly))
                yield return below;
    }

    /// <summary>The nearest T here or above.</summary>
    public T? Closest<T>()
        where T : class => Get<T>() ?? parent?.Closest<T>();

    public string Path => parent == null ? Name : parent.Path + "/" + (Name == "" ? GetType().Name : Name);

    /// <summary>A copy with the same rectangle and look, but with other components and children.</summary>
    internal SceneObject ShallowClone(IEnumerable<Component> components, IEnumerable<SceneObject> children)
    {
        var copy = (SceneObject)MemberwiseClone();
        (copy.parent, copy.OwnStage, copy.View) = (null, null, null);
        (copy.components, copy.children) = ([], []);
        copy.Changes = Change.All;
        foreach (var component in components)
            copy.Attach(component);
        foreach (var child in children)
            copy.Add(child);
        return copy;
    }

    // ---- what a view has to look at again

    protected void Set<T>(ref T field, T value, Change kind = Change.Place)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Changed(kind);
    }

    protected internal void Changed(Change kind)
    {
        Mark(kind);
        if ((kind & Change.Children) != 0)
            MakeStale(this);
        if (kind == Change.Look)
            return; // takes as much room as before
        for (var above = parent; above != null && MakeStale(above); above = above.parent) { }
    }

    static bool MakeStale(SceneObject o)
    {
        var any = false;
        foreach (var component in o.components)
            if (component is Layout layout)
                any = layout.Stale = true;
        return any;
    }

    void Mark(Change kind)
    {
        Changes |= kind;
        MarkAbove();
    }

    void MarkAbove()
    {
        for (var above = parent; above != null && (above.Changes & Change.Below) == 0; above = above.parent)
            above.Changes |= Change.Below;
    }
}

/// <summary>Something that can be destroyed while others still refer to it.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

public static class SceneExtensions
{
    /// <summary>The object or component itself, or nothing when it was destroyed.</summary>
    public static T? Alive<T>(this T? o)
        where T : class, IDestroyable => o is { IsDestroyed: false } ? o : null;

    /// <summary>Hands the object to some code and gives it back, so that a scene stays one expression.</summary>
    public static T With<T>(this T o, Action<T> also)
        where T : SceneObject
    {
        also(o);
        return o;
    }
}
