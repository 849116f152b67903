namespace Vantoq.Runtime;

/// <summary>Who is told of an event. What a scene's design binds stays; what code adds later can be cleared.</summary>
public sealed class Listeners
{
    Action? designed,
        added;

    internal void Bind(Action action) => designed += action;

    public void Add(Action action) => added += action;

    /// <summary>Forgets what code has added.</summary>
    public void Clear() => added = null;

    public void Tell()
    {
        designed?.Invoke();
        added?.Invoke();
    }
}
