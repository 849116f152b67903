namespace Vantoq.App;

public sealed class VersionReq : Component
{
    /// <summary>The version of this program.</summary>
    public static string Installed { get; } = typeof(VersionReq).Assembly.GetName().Version!.ToString(3);
}
