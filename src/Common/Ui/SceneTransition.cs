namespace Vantoq.Common;

/// <summary>Opens another scene with a fade.</summary>
public sealed class SceneTransition : Component
{
    public string scene = "";
    public double duration = Transition.DefaultDuration;
    public string color = Colours.Background;

    /// <summary>A task that runs in the new scene after it has loaded.</summary>
    public Func<IEnumerable<Wait>>? onArrival;

    public void PerformTransition() => Transition.LoadLevel(scene, duration, color, onArrival);
}

/// <summary>Fades the screen out, loads another scene, and fades the screen in again.</summary>
public sealed class Transition : Component
{
    /// <summary>The default duration of a transition in seconds.</summary>
    public const double DefaultDuration = .3;

    static Transition? currentTransition;
    bool isFadingOut = true;

    /// <summary>Opens a scene with a fade. The call is ignored while an earlier transition is still fading out.</summary>
    /// <param name="level">The name of the scene.</param>
    /// <param name="duration">The duration of the whole transition in seconds.</param>
    public static void LoadLevel(
        string level,
        double duration = DefaultDuration,
        string colour = Colours.Background,
        Func<IEnumerable<Wait>>? onArrival = null
    )
    {
        if (
            string.IsNullOrEmpty(level)
            || currentTransition is { isFadingOut: true, Owner.IsDestroyed: false } && currentTransition.Owner.Stage == Stage.Current
        )
            return;
        if (!Stage.Current.Scenes.ContainsKey(level))
            throw new ArgumentException($"There is no scene \"{level}\".", nameof(level));
        // switches back to the user's language, if the old scene was shown in another language
        Language.ShowTemporarily(null);
        currentTransition?.Owner.Destroy();
        currentTransition = new Transition();
        var overlay = Stage.Current.AddPersistent(
            new Picture("TransitionCanvas")
            {
                Placement = Placement.Fill(),
                Colour = colour,
                Opacity = 0,
                Components = [currentTransition, new Modal()],
            }
        );
        currentTransition.StartTask(currentTransition.RunFade(overlay, level, duration / 2, onArrival));
    }

    IEnumerable<Wait> RunFade(Picture overlay, string sceneName, double halfDuration, Func<IEnumerable<Wait>>? onArrival)
    {
        yield return Wait.For(Motion.Fade(halfDuration, 1, fromOpacity: 0).Play(overlay));
        Stage.Current.LoadScene(sceneName);
        yield return Wait.Frame; // the new scene is loaded at the end of the frame
        isFadingOut = false;
        if (onArrival != null)
            Stage.Current.StartTask(Stage.Current.Scene!, onArrival());
        yield return Wait.For(Motion.Fade(halfDuration, 0).Play(overlay));
        Owner.Destroy();
    }
}

/// <summary>Values that one scene passes to the next.</summary>
public static class SceneTransitionsMgr
{
    static readonly PerUser<string> previousSceneStore = new(() => ""),
        nextSceneStore = new(() => "");
    static readonly PerUser<List<string>> valuesStore = new(() => []);

    public static string fromScene
    {
        get => previousSceneStore.Value;
        set => previousSceneStore.Value = value;
    }
    public static string nextScene
    {
        get => nextSceneStore.Value;
        set => nextSceneStore.Value = value;
    }

    /// <summary>Values with which a screen restores its state when the user returns. Each screen defines their order itself.</summary>
    public static List<string> vars => valuesStore.Value;

    /// <summary>Whether the help buttons are hidden. The server decides this.</summary>
    public static bool hideHelp = true;

    public static void setVarsForNextScene(List<string> values)
    {
        string[] copy = [.. values]; // a copy, because the caller may pass the list "vars" itself, which is cleared next
        vars.Clear();
        vars.AddRange(copy);
    }

    public static List<string> getVarsForCurrScene() => vars;

    public static void clearVars() => vars.Clear();
}

/// <summary>The saved state of a screen. Each screen has its own subclass.</summary>
public abstract class SceneData;

/// <summary>Saves a state for each scene, until the user signs out, or a family opens or leaves the home screen of a child.</summary>
public sealed class SceneDataManager
{
    static readonly PerUser<SceneDataManager> instance = new(() => new());
    public static SceneDataManager Instance => instance.Value;
    readonly Dictionary<string, SceneData> savedStates = [];

    public void SaveData(string sceneName, SceneData data) => savedStates[sceneName] = data;

    public bool HasData(string sceneName) => savedStates.ContainsKey(sceneName);

    public void RemoveData(string sceneName) => savedStates.Remove(sceneName);

    /// <summary>The saved state of a scene, or null if no state of this type is saved.</summary>
    public T? GetData<T>(string sceneName)
        where T : SceneData => savedStates.GetValueOrDefault(sceneName) as T;
}
