namespace Vantoq.App;

public sealed class TeacherGUI : Component
{
    /// <summary>The school of the teacher, supervisor or administrator who is logged in.</summary>
    public static string schoolid = "", SchoolName = "", ImgPath = "";
}
