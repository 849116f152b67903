namespace Vantoq.Runtime;

/// <summary>
/// Holds an object's animations by name, and plays one at a time: <c>new Animator { Animations = { ["Open"] = Motion.Scale(.2, (1, 1)) } }</c>
/// </summary>
public sealed class Animator : Component
{
    readonly List<string> triggeredAnimations = [];
    SceneTask? runningTask;

    public Dictionary<string, Motion> Animations { get; init; } = [];

    /// <summary>The name of the animation that is played whenever the object is shown; empty for none.</summary>
    public string InitialAnimation { get; init; } = "";

    /// <summary>The name of the animation that was played last.</summary>
    public string CurrentAnimation { get; private set; } = "";
    public bool IsPlaying => runningTask is { IsFinished: false };

    public SceneTask Play(string animationName)
    {
        if (!Animations.TryGetValue(animationName, out var motion))
            throw new ArgumentException($"{Owner?.Path} has no movement \"{animationName}\".", nameof(animationName));
        runningTask?.Stop();
        CurrentAnimation = animationName;
        return runningTask = motion.Play(Owner);
    }

    /// <summary>
    /// Plays the animation with this name in the next frame, unless <see cref="ResetTrigger"/> is called before, or another animation is triggered.
    /// </summary>
    public void Trigger(string name) => triggeredAnimations.Add(name);

    public void ResetTrigger(string name) => triggeredAnimations.RemoveAll(t => t == name);

    protected internal override void OnShown()
    {
        if (InitialAnimation != "")
            Play(InitialAnimation);
    }

    protected internal override void OnFrame()
    {
        if (triggeredAnimations.Count == 0)
            return;
        var animationName = triggeredAnimations[^1];
        triggeredAnimations.Clear();
        Play(animationName);
    }

    protected internal override void OnHidden()
    {
        runningTask?.Stop();
        triggeredAnimations.Clear();
    }
}
