namespace Vantoq.Runtime;

/// <summary>
/// The callbacks of an event. Callbacks that are given when a widget is created are permanent; callbacks that are added later can be removed.
/// </summary>
public sealed class Listeners
{
    Action? permanent,
        removable;

    internal void AddPermanent(Action action) => permanent += action;

    public void Add(Action action) => removable += action;

    /// <summary>Removes the callbacks that were added with <see cref="Add"/>, but not the permanent ones.</summary>
    public void RemoveAdded() => removable = null;

    public void Notify()
    {
        permanent?.Invoke();
        removable?.Invoke();
    }
}
