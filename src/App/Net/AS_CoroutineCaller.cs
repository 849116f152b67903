namespace Vantoq.App;

/// <summary>Carries one request. It goes when the reply was handed on, or with its scene, which then hears nothing more.</summary>
public sealed class AS_CoroutineCaller : Component
{
    public static AS_CoroutineCaller Create()
    {
        var host = new AS_CoroutineCaller();
        (Stage.Current.Scene ?? Stage.Current.Root).Add(new SceneObject("AS_CoroutineCaller") { Size = (0, 0), Components = [host, new FreePlace()] });
        return host;
    }
}
