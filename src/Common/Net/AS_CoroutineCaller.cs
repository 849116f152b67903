namespace Vantoq.Common;

/// <summary>
/// Carries one request. It goes when the reply was handed on, or with its scene, which then hears nothing more. It sits on the scene itself:
/// an object of its own would have the whole window painted anew, also for what is asked while nobody touches the program.
/// </summary>
public sealed class AS_CoroutineCaller : Component
{
    public static AS_CoroutineCaller Create() => (Stage.Current.Scene ?? Stage.Current.Root).Attach(new AS_CoroutineCaller());
}
