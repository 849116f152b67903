namespace Vantoq.Common;

/// <summary>
/// Runs the task of one request, and is removed after the reply. If its scene ends before, the callback never runs. It is a component of the scene's own
/// root, because a new object would have the whole window repainted for every request in the background.
/// </summary>
public sealed class AS_CoroutineCaller : Component
{
    public static AS_CoroutineCaller Create() => (Stage.Current.Scene ?? Stage.Current.Root).Attach(new AS_CoroutineCaller());
}
