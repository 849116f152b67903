namespace Vantoq.Common;

/// <summary>Leads to another scene, behind a fade.</summary>
public sealed class SceneTransition : Component
{
    public string scene = "";
    public double duration = Transition.Time;
    public string color = Colours.Background;

    /// <summary>Runs on the other scene.</summary>
    public Func<IEnumerable<Wait>>? arrived;

    public void PerformTransition() => Transition.LoadLevel(scene, duration, color, arrived);
}

/// <summary>Covers the screen, changes the scene and uncovers it again, each in half the time.</summary>
public sealed class Transition : Component
{
    /// <summary>Long enough to see that something changes, and short enough not to wait for it.</summary>
    public const double Time = .3;

    static Transition? current;
    bool covers = true;

    /// <summary>A second change while the first still covers the screen is left out; a new scene may lead on at once.</summary>
    public static void LoadLevel(
        string level,
        double duration = Time,
        string colour = Colours.Background,
        Func<IEnumerable<Wait>>? arrived = null
    )
    {
        if (string.IsNullOrEmpty(level) || current is { covers: true, Object.IsDestroyed: false } && current.Object.Stage == Stage.Current)
            return;
        if (!Stage.Current.Scenes.ContainsKey(level))
            throw new ArgumentException($"There is no scene \"{level}\".", nameof(level));
        Language.ShowIn(null);
        current?.Object.Destroy();
        current = new Transition();
        var overlay = Stage.Current.Keep(
            new Picture("TransitionCanvas")
            {
                At = Place.Fill(),
                Colour = colour,
                Opacity = 0,
                Components = [current, new Modal()],
            }
        );
        current.Run(current.RunFade(overlay, level, duration / 2, arrived));
    }

    IEnumerable<Wait> RunFade(Picture overlay, string level, double half, Func<IEnumerable<Wait>>? arrived)
    {
        yield return Wait.For(Motion.Fade(half, 1, from: 0).Play(overlay));
        Stage.Current.Load(level);
        yield return Wait.Frame; // the scene changes at the end of the frame
        covers = false;
        if (arrived != null)
            Stage.Current.Run(Stage.Current.Scene!, arrived());
        yield return Wait.For(Motion.Fade(half, 0).Play(overlay));
        Object.Destroy();
    }
}

/// <summary>What one scene hands to the next.</summary>
public static class SceneTransitionsMgr
{
    static readonly PerUser<string> from = new(() => ""),
        next = new(() => "");
    static readonly PerUser<List<string>> kept = new(() => []);

    public static string fromScene
    {
        get => from.Value;
        set => from.Value = value;
    }
    public static string nextScene
    {
        get => next.Value;
        set => next.Value = value;
    }

    /// <summary>Values with which screens restore themselves when the user comes back. Each screen has its own order of them.</summary>
    public static List<string> vars => kept.Value;

    /// <summary>Whether the help buttons are hidden, which the server decides.</summary>
    public static bool hideHelp = true;

    public static void setVarsForNextScene(List<string> values)
    {
        string[] own = [.. values]; // the caller may hand over this very list
        vars.Clear();
        vars.AddRange(own);
    }

    public static List<string> getVarsForCurrScene() => vars;

    public static void clearVars() => vars.Clear();
}

/// <summary>The state that a screen remembers; each screen has a class of its own.</summary>
public abstract class SceneData;

/// <summary>One record for each scene, for as long as the same user is there.</summary>
public sealed class SceneDataManager
{
    static readonly PerUser<SceneDataManager> own = new(() => new());
    public static SceneDataManager Instance => own.Value;
    readonly Dictionary<string, SceneData> records = [];

    public void SaveData(string sceneName, SceneData data) => records[sceneName] = data;

    public bool HasData(string sceneName) => records.ContainsKey(sceneName);

    public void RemoveData(string sceneName) => records.Remove(sceneName);

    /// <summary>Null if there is no record, or one of another kind.</summary>
    public T? GetData<T>(string sceneName)
        where T : SceneData => records.GetValueOrDefault(sceneName) as T;
}
