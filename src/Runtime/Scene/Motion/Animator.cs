namespace Vantoq.Runtime;

/// <summary>The movements of an object by name, one of them at a time: <c>new Animator { First = "Open", States = { ["Open"] = Motion.Scale(.2, (1, 1), from: (0, 0)) } }</c></summary>
public sealed class Animator : Component
{
    readonly List<string> triggers = [];
    SceneTask? running;

    public Dictionary<string, Motion> States { get; init; } = [];

    /// <summary>Played every time the object comes on show.</summary>
    public string First { get; init; } = "";

    /// <summary>What was played last.</summary>
    public string State { get; private set; } = "";
    public bool IsPlaying => running is { IsOver: false };

    public SceneTask Play(string state)
    {
        if (!States.TryGetValue(state, out var motion))
            throw new ArgumentException($"{Object?.Path} has no movement \"{state}\".", nameof(state));
        running?.Stop();
        State = state;
        return running = motion.Play(Object);
    }

    /// <summary>Plays the state of that name in the next frame, unless it is reset before.</summary>
    public void Trigger(string name) => triggers.Add(name);

    public void ResetTrigger(string name) => triggers.RemoveAll(t => t == name);

    protected internal override void Shown()
    {
        if (First != "")
            Play(First);
    }

    protected internal override void Frame()
    {
        if (triggers.Count == 0)
            return;
        var state = triggers[^1];
        triggers.Clear();
        Play(state);
    }

    protected internal override void Hidden()
    {
        running?.Stop();
        triggers.Clear();
    }
}
