using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Vantoq.Runtime;

/// <summary>
/// Runs a scene: calls its components in every frame, continues its tasks, and switches to other scenes. The window calls <see cref="RunFrame"/> for
/// every frame; in tests, the test calls it.
/// </summary>
public sealed class Stage
{
    /// <summary>The canvas's size in canvas units. The width is fixed; the height follows the window, between a minimum and a maximum.</summary>
    public const double CanvasWidth = 1125,
        DesignCanvasHeight = 2277,
        MinCanvasHeight = 2000,
        MaxCanvasHeight = 2436;
    const double FixedStepSeconds = .02;

    readonly List<Component> componentsToStart = [],
        frameComponents = [],
        lateFrameComponents = [],
        fixedStepComponents = [];
    readonly List<SceneTask> tasks = [];

    /// <summary>The time for which OnFixedStep hasn't been called yet. After each frame it is shorter than one step.</summary>
    double unprocessedSeconds;
    string? nextSceneName;
    bool hasInactiveComponents;

    public Stage()
    {
        Root = new SceneObject("Stage")
        {
            RootStage = this,
            AnchorMin = (0, 0),
            AnchorMax = (0, 0),
            Pivot = (0, 0),
            Size = (CanvasWidth, DesignCanvasHeight),
        };
        Current = this;
    }

    /// <summary>The stage that was created last: the program has one, and each test its own.</summary>
    public static Stage Current
    {
        get => field ?? throw new InvalidOperationException("There is no stage yet.");
        private set;
    }

    /// <summary>The parent of the scene and of objects that outlive scenes. It is as large as the canvas, whose height follows the window.</summary>
    public SceneObject Root { get; }

    /// <summary>The root object of the scene that is shown.</summary>
    public SceneObject? Scene { get; private set; }
    public string SceneName { get; private set; } = "";
    public Pointer Pointer { get; } = new();

    /// <summary>The object that gets the keyboard focus as soon as it can have it; null if there is none, or if the object was destroyed.</summary>
    internal SceneObject? RequestedFocus
    {
        get => field.AliveOrNull();
        set;
    }

    /// <summary>Whether the view has to take away the keyboard focus, so that Tab begins with the first control on the screen.</summary>
    internal bool IsFocusClearRequested { get; set; }
    internal List<Modal> Popups { get; } = [];

    /// <summary>The screens' "back" buttons. While no popup is open, the Escape key presses the last one in this list.</summary>
    internal List<Button> EscapeButtons { get; } = [];

    /// <summary>The popup that was opened last.</summary>
    public Modal? TopPopup => Popups.LastOrDefault();

    /// <summary>The sum of all frames' times. Time in which no frames ran isn't counted.</summary>
    public double ElapsedSeconds { get; private set; }
    public long FrameNumber { get; private set; }

    /// <summary>The time between the previous frame and this one.</summary>
    public double FrameSeconds { get; private set; }

    /// <summary>Raised when another scene is shown.</summary>
    public event Action? SceneChanged;

    // ---- scenes

    /// <summary>The functions that create the scenes, by the scenes' names.</summary>
    public Dictionary<string, Func<SceneObject>> Scenes { get; } = [];

    /// <summary>Shows another scene at the end of this frame.</summary>
    public void LoadScene(string name)
    {
        if (!Scenes.ContainsKey(name))
            throw new ArgumentException($"There is no scene \"{name}\".", nameof(name));
        nextSceneName = name;
    }

    /// <summary>Replaces the present scene at once with this one, which fills the canvas.</summary>
    public T ShowScene<T>(T scene, string name = "")
        where T : SceneObject
    {
        Scene?.Destroy();
        SceneName = name;
        Scene = scene;
        scene.Placement = Placement.Fill();
        Root.Add(scene);
        scene.MakeFirstChild();
        SceneChanged?.Invoke();
        return scene;
    }

    /// <summary>Adds an object that stays when the scene changes.</summary>
    public T AddPersistent<T>(T sceneObject)
        where T : SceneObject => Root.Add(sceneObject);

    public SceneObject? Find(string name) => Root.Find(name);

    public T? Find<T>(string? name = null)
        where T : class => Root.Find<T>(name);

    public SceneObject? FindTagged(string tag) => Root.FindAll<SceneObject>().FirstOrDefault(candidate => candidate.Tag == tag);

    // ---- frames

    /// <summary>
    /// Runs one frame: starts new components, calls the components' frame methods, continues tasks, and then changes the scene if asked to.
    /// </summary>
    public void RunFrame(double seconds = 1 / 60.0)
    {
        FrameNumber++;
        FrameSeconds = seconds;
        ElapsedSeconds += seconds;
        if (!Pointer.WentDownThisFrame)
            StartNewComponents(); // after a press, new components start later in this frame, so that they don't react to the press that created them
        // at most ten steps in one frame, however long the frame took
        for (
            unprocessedSeconds = Math.Min(unprocessedSeconds + seconds, FixedStepSeconds * 10);
            unprocessedSeconds >= FixedStepSeconds;
            unprocessedSeconds -= FixedStepSeconds
        )
            RunHooks(fixedStepComponents, c => c.OnFixedStep());
        RunHooks(frameComponents, c => c.OnFrame());
        RunTasks(isFrameEnd: false);
        StartNewComponents();
        RunHooks(lateFrameComponents, c => c.OnLateFrame());
        RunTasks(isFrameEnd: true);
        Pointer.WentDownThisFrame = false;
        if (hasInactiveComponents)
            RemoveInactiveComponents();
        ChangeScene();
    }

    /// <summary>Whether any task is running or waiting.</summary>
    internal bool HasTasks => tasks.Count > 0;

    /// <summary>Starts a task that stops when the host object is hidden or destroyed.</summary>
    public SceneTask StartTask(SceneObject host, IEnumerable<Wait> steps)
    {
        var task = new SceneTask(host, steps.GetEnumerator());
        tasks.Add(task);
        task.RunToNextWait(this);
        return task;
    }

    void StartNewComponents()
    {
        for (int i = 0; i < componentsToStart.Count; i++) // no foreach: a component's OnStart can add others to this list
        {
            var component = componentsToStart[i];
            if (!component.IsActive || component.WasStarted)
                continue;
            component.WasStarted = true;
            RunLoggingErrors(component, component.OnStart);
        }
        componentsToStart.Clear();
    }

    /// <summary>Calls one method of every component in the list. Components that are added meanwhile wait for the next frame.</summary>
    void RunHooks(List<Component> components, Action<Component> hook)
    {
        var count = components.Count;
        for (int i = 0; i < count; i++)
        {
            var component = components[i];
            if (!component.IsActive || !component.WasStarted)
                continue;
            try
            {
                hook(component);
            }
            catch (Exception e)
            {
                LogFailure(component, e);
            }
        }
    }

    void RemoveInactiveComponents()
    {
        hasInactiveComponents = false;
        frameComponents.RemoveAll(ReleaseIfInactive);
        lateFrameComponents.RemoveAll(ReleaseIfInactive);
        fixedStepComponents.RemoveAll(ReleaseIfInactive);
    }

    /// <summary>
    /// Whether a component has to be removed from the stage's lists of components, because it is inactive. If so, this also marks it as removed.
    /// </summary>
    static bool ReleaseIfInactive(Component component)
    {
        if (!component.IsActive)
            component.IsInFrameLists = false;
        return !component.IsActive;
    }

    void RunTasks(bool isFrameEnd)
    {
        var count = tasks.Count;
        for (int i = 0; i < count; i++)
            if (!tasks[i].IsFinished)
                tasks[i].ContinueIfDue(this, isFrameEnd);
        tasks.RemoveAll(t => t.IsFinished);
    }

    void ChangeScene()
    {
        if (nextSceneName is not { } name)
            return;
        nextSceneName = null;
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
        ShowScene(scene, name);
    }

    // ---- lifetimes

    /// <summary>Activates the components of an object that has just been shown, and of its descendants.</summary>
    internal void Activate(SceneObject sceneObject)
    {
        if (!sceneObject.Active)
            return;
        foreach (var component in sceneObject.Components.ToArray())
            Activate(component); // ToArray copies the list, because a component may change it during the loop
        foreach (var child in sceneObject.Children.ToArray())
            Activate(child);
    }

    internal void Activate(Component component)
    {
        if (component.IsActive || component.IsDestroyed || !component.Owner.IsShown)
            return;
        if (!component.WasWoken)
        {
            component.WasWoken = true;
            RunLoggingErrors(component, component.OnWake);
            if (!component.Owner.IsShown || component.IsDestroyed || component.IsActive)
                return; // OnWake has hidden or destroyed the object, or already activated the component
        }
        if (!component.Enabled)
            return;
        component.IsActive = true;
        RunLoggingErrors(component, component.OnShown);
        if (!component.WasStarted)
            componentsToStart.Add(component);
        if (component.IsInFrameLists)
            return;
        component.IsInFrameLists = true;
        var hooks = HooksOf(component.GetType());
        if ((hooks & Hooks.Frame) != 0)
            frameComponents.Add(component);
        if ((hooks & Hooks.LateFrame) != 0)
            lateFrameComponents.Add(component);
        if ((hooks & Hooks.FixedStep) != 0)
            fixedStepComponents.Add(component);
    }

    internal void Deactivate(SceneObject sceneObject)
    {
        for (int i = 0; i < tasks.Count; i++)
            if (!tasks[i].IsFinished && IsWithin(tasks[i].Host, sceneObject))
                tasks[i].Stop();
        DeactivateComponents(sceneObject);
    }

    void DeactivateComponents(SceneObject sceneObject)
    {
        foreach (var component in sceneObject.Components.ToArray())
            if (component.IsActive)
                Deactivate(component);
        foreach (var child in sceneObject.Children.ToArray())
            DeactivateComponents(child);
    }

    internal void Deactivate(Component component)
    {
        component.IsActive = false;
        hasInactiveComponents = true;
        RunLoggingErrors(component, component.OnHidden);
    }

    internal void OnEnabledChanged(Component component)
    {
        if (component.Enabled)
        {
            if (component.Owner.IsShown)
                Activate(component);
        }
        else if (component.IsActive)
            Deactivate(component);
    }

    static bool IsWithin(SceneObject sceneObject, SceneObject ancestor)
    {
        for (SceneObject? current = sceneObject; current != null; current = current.Parent)
            if (current == ancestor)
                return true;
        return false;
    }

    /// <summary>Runs the code that a user's action triggers. An exception is logged with the object's path, and the program goes on.</summary>
    public static void RunLoggingErrors(SceneObject source, Action action)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            Log.Error($"{source.Path} failed.", e);
        }
    }

    /// <summary>Calls a method of a component. An exception is logged with the object's path, and the other components go on.</summary>
    internal void RunLoggingErrors(Component component, Action hook)
    {
        try
        {
            hook();
        }
        catch (Exception e)
        {
            LogFailure(component, e);
        }
    }

    static void LogFailure(Component component, Exception e) =>
        Log.Error($"{component.GetType().Name} on {component.Owner.Path} failed.", e);

    // ---- which frame methods a component's type overrides: only those are called

    [Flags]
    enum Hooks
    {
        None = 0,
        Frame = 1,
        LateFrame = 2,
        FixedStep = 4,
    }

    /// <summary>The methods that native compilation must keep in every component, because reflection looks for overridden ones.</summary>
    internal const DynamicallyAccessedMemberTypes HookMethods =
        DynamicallyAccessedMemberTypes.PublicMethods | DynamicallyAccessedMemberTypes.NonPublicMethods;
    static readonly ConcurrentDictionary<Type, Hooks> hooksByType = new();

    static Hooks HooksOf([DynamicallyAccessedMembers(HookMethods)] Type type)
    {
        if (hooksByType.TryGetValue(type, out var cached))
            return cached;
        return hooksByType[type] =
            (Overrides(type, nameof(Component.OnFrame)) ? Hooks.Frame : 0)
            | (Overrides(type, nameof(Component.OnLateFrame)) ? Hooks.LateFrame : 0)
            | (Overrides(type, nameof(Component.OnFixedStep)) ? Hooks.FixedStep : 0);
    }

    static bool Overrides([DynamicallyAccessedMembers(HookMethods)] Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
