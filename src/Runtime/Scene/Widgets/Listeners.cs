namespace Vantoq.Runtime;

/// <summary>The callbacks of an event. Those that a scene's design binds stay; those that code adds later can be cleared.</summary>
public sealed class Listeners
{
    Action? designed,
        added;

    internal void Bind(Action action) => designed += action;

    public void Add(Action action) => added += action;

    /// <summary>Forgets what code has added.</summary>
    public void Clear() => added = null;

    public void Raise()
    {
        designed?.Invoke();
        added?.Invoke();
    }
}
