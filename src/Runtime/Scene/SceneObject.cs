namespace Vantoq.Runtime;

/// <summary>The kinds of changes to a scene object that the view hasn't drawn yet.</summary>
[Flags]
public enum Change
{
    None = 0,
    Placement = 1,
    Appearance = 2,
    Children = 4,

    /// <summary>At least one descendant of the object has pending changes.</summary>
    Descendants = 8,
    All = 15,
}

/// <summary>A node of the scene graph: a named rectangle with children and components. It works without a window, too.</summary>
public partial class SceneObject(string name = "") : IDestroyable
{
    List<SceneObject> children = [];
    List<Component> components = [];
    SceneObject? parent;
    bool active = true;

    /// <summary>Set only on the root object of a stage: the stage that it belongs to.</summary>
    internal Stage? RootStage;

    /// <summary>The changes of this object that the view still has to draw. The view clears them.</summary>
    internal Change PendingChanges = Change.All;

    /// <summary>The window's control (a Node) that draws this object; null while there is none.</summary>
    internal object? ViewControl;

    public string Name { get; set; } = name;

    /// <summary>A second name, by which <see cref="Runtime.Stage.FindTagged"/> finds the object.</summary>
    public string Tag { get; set; } = "";

    /// <summary>
    /// Whether the object was destroyed. <see cref="SceneExtensions.AliveOrNull"/> turns references to destroyed objects into null.
    /// </summary>
    public bool IsDestroyed { get; private set; }

    // ---- tree

    public SceneObject? Parent => parent;

    /// <summary>The topmost ancestor of this object below the stage's root: the scene, or an object that outlives scenes.</summary>
    public SceneObject SceneRoot => parent is null or { RootStage: not null } ? this : parent.SceneRoot;

    /// <summary>The stage that shows this object; null if the object is in no stage's tree.</summary>
    public Stage? Stage => RootStage ?? parent?.Stage;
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

    /// <summary>Shows or hides the object. An active object is still hidden while one of its ancestors is inactive.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            var stage = parent is { IsShown: false } ? null : Stage;
            active = value;
            MarkChanged(Change.Placement);
            parent?.MarkChanged(Change.Children);
            if (value)
                stage?.Activate(this);
            else
                stage?.Deactivate(this);
        }
    }
    public bool IsShown => active && !IsDestroyed && (parent?.IsShown ?? true);

    /// <summary>Gives this field or button the keyboard focus. If a popup covers the object, it gets the focus when the popup has closed.</summary>
    public void RequestFocus()
    {
        if (Stage is { } stage)
            (stage.RequestedFocus, stage.IsFocusClearRequested) = (this, false);
        MarkChanged(Change.Appearance);
    }

    /// <summary>Takes the keyboard focus from whichever control has it, so that the next Tab goes to the first control on the screen.</summary>
    public void ClearFocus()
    {
        if (Stage is { } stage)
            (stage.RequestedFocus, stage.IsFocusClearRequested) = (null, true);
        MarkChanged(Change.Appearance);
    }

    /// <summary>
    /// Whether the user can click and type here: no canvas group on this object or its ancestors forbids input. Groups above one with
    /// IgnoresParentGroups don't count.
    /// </summary>
    public bool AcceptsInput
    {
        get
        {
            for (var current = this; current != null; current = current.parent)
            {
                if (current.Get<CanvasGroup>() is not { Enabled: true } group)
                    continue;
                if (!group.AcceptsInput)
                    return false;
                if (group.IgnoresParentGroups)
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
            if (parent is not { } currentParent)
                return;
            currentParent.children.Remove(this);
            currentParent.children.Insert(Math.Clamp(value, 0, currentParent.children.Count), this);
            currentParent.MarkChanged(Change.Children);
        }
    }

    public void MakeFirstChild() => SiblingIndex = 0;

    public void MakeLastChild() => SiblingIndex = int.MaxValue;

    /// <summary>Makes an object the last child of this one. Its anchors and its position relative to them stay as they are.</summary>
    public T Add<T>(T child)
        where T : SceneObject
    {
        if (child.IsDestroyed)
            throw new InvalidOperationException($"{child.Path} was destroyed and can't be added to {Path}.");
        for (var ancestor = this; ancestor != null; ancestor = ancestor.parent)
            if (ancestor == child)
                throw new InvalidOperationException($"{child.Path} can't be added below itself.");
        var oldStage = child.IsShown ? child.Stage : null;
        child.parent?.RemoveChild(child);
        child.parent = this;
        children.Add(child);
        if (child.PendingChanges != Change.None)
            child.MarkAncestorsChanged(); // the new ancestors don't know yet that the child has changes to draw
        MarkChanged(Change.Children);
        var newStage = child.IsShown ? Stage : null;
        if (oldStage != null && newStage != oldStage)
            oldStage.Deactivate(child);
        if (newStage != null && newStage != oldStage)
            newStage.Activate(child);
        return child;
    }

    /// <summary>Moves this object to another parent; on request its position, size and rotation on the screen stay the same.</summary>
    public void ChangeParent(SceneObject newParent, bool keepScreenPosition)
    {
        if (!keepScreenPosition)
        {
            newParent.Add(this);
            return;
        }
        var (screenPosition, screenRotation, oldSize, oldScreenScale) = (ToScreen((0, 0)), ScreenRotation, Size, ScreenScale);
        newParent.Add(this);
        Size = oldSize;
        Rotation += screenRotation - ScreenRotation;
        var newScreenScale = ScreenScale;
        Scale = (
            newScreenScale.X == 0 ? Scale.X : Scale.X * oldScreenScale.X / newScreenScale.X,
            newScreenScale.Y == 0 ? Scale.Y : Scale.Y * oldScreenScale.Y / newScreenScale.Y
        );
        LocalPosition = newParent.FromScreen(screenPosition);
    }

    /// <summary>
    /// Destroys the object and its descendants, and removes the object from its parent. If the object was already destroyed together with its parent,
    /// this only removes it from that parent.
    /// </summary>
    public void Destroy()
    {
        var stage = IsDestroyed ? null : Stage;
        stage?.Deactivate(this);
        parent?.RemoveChild(this);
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
            DestroyComponent(component, stage);
        foreach (var child in children.ToArray())
            child.MarkDestroyed(stage);
    }

    static void DestroyComponent(Component component, Stage? stage)
    {
        component.IsDestroyed = true;
        if (component.WasWoken)
            stage?.RunLoggingErrors(component, component.OnDestroyed);
    }

    void RemoveChild(SceneObject child)
    {
        children.Remove(child);
        child.parent = null;
        MarkChanged(Change.Children);
    }

    // ---- components and search

    public T Attach<T>(T component)
        where T : Component
    {
        if (component.Owner is { } other)
            throw new InvalidOperationException($"{component.GetType().Name} already belongs to {other.Path}.");
        components.Add(component);
        component.Owner = this;
        if (component is Layout)
            MarkChanged(Change.Children);
        if (IsShown)
            Stage?.Activate(component);
        return component;
    }

    public void Detach(Component component)
    {
        if (!components.Remove(component))
            return;
        if (component.IsActive)
            Stage?.Deactivate(component);
        DestroyComponent(component, Stage);
        if (component is Layout)
            MarkChanged(Change.Children);
    }

    /// <summary>This object if it is a T, or else its first component of type T; null if there is none.</summary>
    public T? Get<T>()
        where T : class
    {
        if (this is T self)
            return self;
        foreach (var component in components)
            if (component is T match)
                return match;
        return null;
    }

    /// <summary>Like <see cref="Get"/>, but throws an exception if neither the object nor any component is a T.</summary>
    public T GetRequired<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}.");

    /// <summary>
    /// The first T (an object or a component) in this object's tree, hidden objects included; on request only on an object with this name.
    /// </summary>
    public T? Find<T>(string? objectName = null)
        where T : class
    {
        if ((objectName == null || Name == objectName) && Get<T>() is { } match)
            return match;
        foreach (var child in children)
            if (child.Find<T>(objectName) is { } descendant)
                return descendant;
        return null;
    }

    /// <summary>The first object with this name in this object's tree; "SoundButton/Button" finds the child "Button" of a "SoundButton".</summary>
    public SceneObject? Find(string objectName)
    {
        if (objectName.IndexOf('/') is var separator && separator < 0)
            return Find<SceneObject>(objectName);
        return FindAll<SceneObject>()
            .Where(o => o.Name == objectName[..separator])
            .Select(o => o.FindChild(objectName[(separator + 1)..]))
            .FirstOrDefault(o => o != null);
    }

    /// <summary>The direct child with this name, or with a path such as "List/Row" a child's child; null if there is none.</summary>
    public SceneObject? FindChild(string path)
    {
        SceneObject? current = this;
        foreach (var name in path.Split('/'))
            current = current?.children.Find(c => c.Name == name);
        return current;
    }

    /// <summary>Every T (objects and components) in this object's tree, parents before their children.</summary>
    public IEnumerable<T> FindAll<T>(bool shownOnly = false)
        where T : class
    {
        if (shownOnly && !active)
            yield break;
        if (this is T self)
            yield return self;
        foreach (var component in components)
            if (component is T match)
                yield return match;
        for (int i = 0; i < children.Count; i++)
            foreach (var descendant in children[i].FindAll<T>(shownOnly))
                yield return descendant;
    }

    /// <summary>The first T (an object or a component) on this object or its closest ancestor that has a T; null if there is none.</summary>
    public T? FindClosest<T>()
        where T : class => Get<T>() ?? parent?.FindClosest<T>();

    public string Path => parent == null ? Name : parent.Path + "/" + (Name == "" ? GetType().Name : Name);

    /// <summary>A copy of this object with the same rectangle and appearance, but with the given components and children.</summary>
    internal SceneObject ShallowClone(IEnumerable<Component> components, IEnumerable<SceneObject> children)
    {
        var copy = (SceneObject)MemberwiseClone();
        (copy.parent, copy.RootStage, copy.ViewControl) = (null, null, null);
        (copy.components, copy.children) = ([], []);
        copy.PendingChanges = Change.All;
        foreach (var component in components)
            copy.Attach(component);
        foreach (var child in children)
            copy.Add(child);
        return copy;
    }

    // ---- changes that the view has to draw

    protected void Set<T>(ref T field, T value, Change change = Change.Placement)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged(change);
    }

    protected internal void MarkChanged(Change change)
    {
        AddPendingChange(change);
        if ((change & Change.Children) != 0)
            InvalidateLayouts(this);
        if (change == Change.Appearance)
            return; // a new appearance needs no new layout: the object's size is the same
        for (var ancestor = parent; ancestor != null && InvalidateLayouts(ancestor); ancestor = ancestor.parent) { }
    }

    /// <summary>Makes the layouts on this object arrange its children again. Returns whether the object has a layout.</summary>
    static bool InvalidateLayouts(SceneObject target)
    {
        var hasLayout = false;
        foreach (var component in target.components)
            if (component is Layout layout)
                hasLayout = layout.IsStale = true;
        return hasLayout;
    }

    void AddPendingChange(Change change)
    {
        PendingChanges |= change;
        MarkAncestorsChanged();
    }

    void MarkAncestorsChanged()
    {
        for (var ancestor = parent; ancestor != null && (ancestor.PendingChanges & Change.Descendants) == 0; ancestor = ancestor.parent)
            ancestor.PendingChanges |= Change.Descendants;
    }
}

/// <summary>A scene object or component, which can be destroyed while other code still refers to it.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

public static class SceneExtensions
{
    /// <summary>The object or component itself, or null if it was destroyed.</summary>
    public static T? AliveOrNull<T>(this T? target)
        where T : class, IDestroyable => target is { IsDestroyed: false } ? target : null;

    /// <summary>Calls a function with this object and returns the object, so that a whole scene can be written as one expression.</summary>
    public static T Configure<T>(this T sceneObject, Action<T> configure)
        where T : SceneObject
    {
        configure(sceneObject);
        return sceneObject;
    }
}
