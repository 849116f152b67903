namespace Vantoq.Common;

/// <summary>
/// A component that runs a request's coroutine, and is removed after the reply. If the scene ends before the reply, the request's callback never
/// runs. The component belongs to the scene's root object, because adding a new object for each request would repaint the whole window.
/// </summary>
public sealed class AS_CoroutineCaller : Component
{
    public static AS_CoroutineCaller Create() => (Stage.Current.Scene ?? Stage.Current.Root).Attach(new AS_CoroutineCaller());
}
