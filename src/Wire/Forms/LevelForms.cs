/*
 * Declares forms as a name plus space-separated field names; Names has no fields.
 */
namespace Vantoq.Wire;

/// <summary>Points, ranks and levels.</summary>
public static class LevelForms
{
    public static readonly Form
        PointsAndLevel = new("GetStudentPointsAndLevel", "StdID GradeID"),
        Names = new("TryGetJewelsName");
}
