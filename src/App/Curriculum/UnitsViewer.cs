namespace Vantoq.App;

public sealed class UnitsViewer : Component
{
    /// <summary>The grade whose units are shown.</summary>
    public static string gradechosenID = "";
}
