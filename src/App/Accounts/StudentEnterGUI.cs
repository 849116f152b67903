namespace Vantoq.App;

public sealed class StudentEnterGUI : Component
{
    /// <summary>The pupil to whom results belong.</summary>
    public static string studid = "";
}
