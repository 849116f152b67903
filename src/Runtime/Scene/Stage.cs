using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Vantoq.Runtime;

/// <summary>
/// Where a scene lives: runs its frames, hooks and tasks, and changes scenes. The window drives it;
/// tests call <see cref="Frame"/> themselves.
/// </summary>
public sealed class Stage
{
    public const double CanvasWidth = 1125,
        DesignHeight = 2277,
        LowestHeight = 2000,
        GreatestHeight = 2436;
    const double FixedTime = .02;

    readonly List<Component> starting = [],
        framed = [],
        late = [],
        stepped = [];
    readonly List<SceneTask> tasks = [];
    double fixedTime;
    string? next;
    bool anyLeft;

    public Stage()
    {
        Root = new SceneObject("Stage")
        {
            OwnStage = this,
            AnchorMin = (0, 0),
            AnchorMax = (0, 0),
            Pivot = (0, 0),
            Size = (CanvasWidth, DesignHeight),
        };
        Current = this;
    }

    /// <summary>The stage made last: the program's one, or the running test's.</summary>
    public static Stage Current
    {
        get => field ?? throw new InvalidOperationException("There is no stage yet.");
        private set;
    }

    /// <summary>Holds the scene, and above it what outlives scenes. Its size is the canvas: 1125 wide, its height follows the window.</summary>
    public SceneObject Root { get; }

    /// <summary>The root object of the scene on show.</summary>
    public SceneObject? Scene { get; private set; }
    public string SceneName { get; private set; } = "";
    public Pointer Pointer { get; } = new();

    /// <summary>The object that gets the keyboard focus as soon as it can take it, unless it is destroyed before.</summary>
    internal SceneObject? NextFocus
    {
        get => field.Alive();
        set;
    }

    /// <summary>The keyboard focus is to be taken away, so that Tab begins with the first thing on the screen.</summary>
    internal bool EndsFocus { get; set; }
    internal List<Modal> Popups { get; } = [];

    /// <summary>The buttons that lead back. While no popup is open, Escape presses the one that came last.</summary>
    internal List<Button> EscapeButtons { get; } = [];

    /// <summary>The popup that was opened last.</summary>
    public Modal? TopPopup => Popups.LastOrDefault();

    /// <summary>Seconds since the stage was made, without the time that it stood still.</summary>
    public double Time { get; private set; }
    public long FrameNumber { get; private set; }

    /// <summary>How long the last frame took, in seconds.</summary>
    public double FrameTime { get; private set; }

    /// <summary>Raised when a scene has been put on stage.</summary>
    public event Action? SceneChanged;

    // ---- scenes

    /// <summary>Every scene by its name.</summary>
    public Dictionary<string, Func<SceneObject>> Scenes { get; } = [];

    /// <summary>Shows another scene once this frame is over; the running one lives until then.</summary>
    public void Load(string name)
    {
        if (!Scenes.ContainsKey(name))
            throw new ArgumentException($"There is no scene \"{name}\".", nameof(name));
        next = name;
    }

    /// <summary>Puts a scene on stage at once, over the whole canvas. Its objects are all woken before any of them starts.</summary>
    public T Show<T>(T scene, string name = "")
        where T : SceneObject
    {
        Scene?.Destroy();
        SceneName = name;
        Scene = scene;
        scene.At = Place.Fill();
        Root.Add(scene);
        scene.PutFirst();
        SceneChanged?.Invoke();
        return scene;
    }

    /// <summary>Adds an object that stays when the scene changes.</summary>
    public T Keep<T>(T o)
        where T : SceneObject => Root.Add(o);

    public SceneObject? Find(string name) => Root.Find(name);

    public T? Find<T>(string? name = null)
        where T : class => Root.Find<T>(name);

    public SceneObject? FindTagged(string tag) => Root.All<SceneObject>().FirstOrDefault(o => o.Tag == tag);

    // ---- frames

    /// <summary>One frame: starts, fixed steps, frame hooks, tasks, late hooks, ends of frame; then a change of scene.</summary>
    public void Frame(double seconds = 1 / 60.0)
    {
        FrameNumber++;
        FrameTime = seconds;
        Time += seconds;
        if (!Pointer.WentDown)
            StartNew(); // what a press has made starts after the frame hooks, so that it doesn't take the same press for its own
        for (fixedTime = Math.Min(fixedTime + seconds, FixedTime * 10); fixedTime >= FixedTime; fixedTime -= FixedTime)
            RunHooks(stepped, c => c.FixedStep());
        RunHooks(framed, c => c.Frame());
        RunTasks(frameEnd: false);
        StartNew();
        RunHooks(late, c => c.LateFrame());
        RunTasks(frameEnd: true);
        Pointer.WentDown = false;
        if (anyLeft)
            ForgetLeft();
        ChangeScene();
    }

    /// <summary>Something is under way or waited for.</summary>
    internal bool HasTasks => tasks.Count > 0;

    /// <summary>Starts a task on an object without a component of its own for it.</summary>
    public SceneTask Run(SceneObject host, IEnumerable<Wait> steps)
    {
        var task = new SceneTask(host, steps.GetEnumerator());
        tasks.Add(task);
        task.Step(this);
        return task;
    }

    void StartNew()
    {
        for (int i = 0; i < starting.Count; i++) // starting one can add others
        {
            var component = starting[i];
            if (!component.Live || component.Started)
                continue;
            component.Started = true;
            Guard(component, component.Start);
        }
        starting.Clear();
    }

    /// <summary>A component made during this round waits for the next one.</summary>
    void RunHooks(List<Component> components, Action<Component> hook)
    {
        var count = components.Count;
        for (int i = 0; i < count; i++)
        {
            var component = components[i];
            if (!component.Live || !component.Started)
                continue;
            try
            {
                hook(component);
            }
            catch (Exception e)
            {
                Report(component, e);
            }
        }
    }

    void ForgetLeft()
    {
        anyLeft = false;
        framed.RemoveAll(HasLeft);
        late.RemoveAll(HasLeft);
        stepped.RemoveAll(HasLeft);
    }

    static bool HasLeft(Component component)
    {
        if (!component.Live)
            component.Listed = false;
        return !component.Live;
    }

    void RunTasks(bool frameEnd)
    {
        var count = tasks.Count;
        for (int i = 0; i < count; i++)
            if (!tasks[i].IsOver)
                tasks[i].Advance(this, frameEnd);
        tasks.RemoveAll(t => t.IsOver);
    }

    void ChangeScene()
    {
        if (next is not { } name)
            return;
        next = null;
        SceneObject scene;
        try
        {
            scene = Scenes[name]();
        }
        catch (Exception e)
        {
            Log.Error($"The scene \"{name}\" could not be made.", e);
            return;
        }
        Show(scene, name);
    }

    // ---- lifetimes

    /// <summary>A part of the tree came into view.</summary>
    internal void Enter(SceneObject o)
    {
        if (!o.Active)
            return;
        foreach (var component in o.Components.ToArray())
            Enter(component); // a hook may change these lists
        foreach (var child in o.Children.ToArray())
            Enter(child);
    }

    internal void Enter(Component component)
    {
        if (component.Live || component.IsDestroyed || !component.Object.IsShown)
            return;
        if (!component.Woken)
        {
            component.Woken = true;
            Guard(component, component.Wake);
            if (!component.Object.IsShown || component.IsDestroyed || component.Live)
                return; // it hid or destroyed its own object
        }
        if (!component.Enabled)
            return;
        component.Live = true;
        Guard(component, component.Shown);
        if (!component.Started)
            starting.Add(component);
        if (component.Listed)
            return;
        component.Listed = true;
        var hooks = HooksOf(component.GetType());
        if ((hooks & Hooks.Frame) != 0)
            framed.Add(component);
        if ((hooks & Hooks.Late) != 0)
            late.Add(component);
        if ((hooks & Hooks.Fixed) != 0)
            stepped.Add(component);
    }

    internal void Leave(SceneObject o)
    {
        for (int i = 0; i < tasks.Count; i++)
            if (!tasks[i].IsOver && IsIn(tasks[i].Host, o))
                tasks[i].Stop();
        LeaveBelow(o);
    }

    void LeaveBelow(SceneObject o)
    {
        foreach (var component in o.Components.ToArray())
            if (component.Live)
                Leave(component);
        foreach (var child in o.Children.ToArray())
            LeaveBelow(child);
    }

    internal void Leave(Component component)
    {
        component.Live = false;
        anyLeft = true;
        Guard(component, component.Hidden);
    }

    internal void EnabledChanged(Component component)
    {
        if (component.Enabled)
        {
            if (component.Object.IsShown)
                Enter(component);
        }
        else if (component.Live)
            Leave(component);
    }

    static bool IsIn(SceneObject o, SceneObject part)
    {
        for (SceneObject? above = o; above != null; above = above.Parent)
            if (above == part)
                return true;
        return false;
    }

    /// <summary>Runs what a user's action sets off. An error is logged with the object's place and leaves the program running.</summary>
    public static void Guard(SceneObject o, Action action)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            Log.Error($"{o.Path} failed.", e);
        }
    }

    /// <summary>An error in one component is logged with its place and leaves the others alone.</summary>
    internal void Guard(Component component, Action hook)
    {
        try
        {
            hook();
        }
        catch (Exception e)
        {
            Report(component, e);
        }
    }

    static void Report(Component component, Exception e) => Log.Error($"{component.GetType().Name} on {component.Object.Path} failed.", e);

    // ---- which hooks a kind of component has, so that the others cost nothing

    [Flags]
    enum Hooks
    {
        None = 0,
        Frame = 1,
        Late = 2,
        Fixed = 4,
    }

    /// <summary>A native program must keep these methods of every component, because the hooks are found by reflection.</summary>
    internal const DynamicallyAccessedMemberTypes Methods =
        DynamicallyAccessedMemberTypes.PublicMethods | DynamicallyAccessedMemberTypes.NonPublicMethods;
    static readonly ConcurrentDictionary<Type, Hooks> hooksOf = new();

    static Hooks HooksOf([DynamicallyAccessedMembers(Methods)] Type type)
    {
        if (hooksOf.TryGetValue(type, out var known))
            return known;
        return hooksOf[type] =
            (Overrides(type, nameof(Component.Frame)) ? Hooks.Frame : 0)
            | (Overrides(type, nameof(Component.LateFrame)) ? Hooks.Late : 0)
            | (Overrides(type, nameof(Component.FixedStep)) ? Hooks.Fixed : 0);
    }

    static bool Overrides([DynamicallyAccessedMembers(Methods)] Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
