namespace Vantoq.App;

public sealed class LessonGui : Component
{
    /// <summary>The unit whose lessons are shown.</summary>
    public static string unitChosenid = "";
}
