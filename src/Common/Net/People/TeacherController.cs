namespace Vantoq.Common;

public static class TeacherController
{
    /// <summary>Loads a teacher's classes: those of one grade, or all if the grade is empty.</summary>
    public static void TryToGetTeacherClassrooms(
        AS_AccountInfo accountInfo,
        string accid,
        string? gradeid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        GeneralModel.generalGet(
            accountInfo,
            "classes",
            "id,schoolid,gradeid,name,isactive",
            string.IsNullOrEmpty(gradeid) ? Conditions.ClassesOf(accid) : Conditions.ClassesOf(accid, gradeid),
            results,
            callback,
            phpScriptsLocation
        );

    /// <summary>Loads all classes of an administrator's school. Columns: 0 id, 1 school, 2 name, 3 "1" if active, 4 grade.</summary>
    public static void TryToGetAdminClassrooms(
        AS_AccountInfo accountInfo,
        string accid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        GeneralModel.generalGet(
            accountInfo,
            "classes",
            "id,schoolid,name,isactive,gradeid",
            Conditions.ClassesOf(accid),
            results,
            callback,
            phpScriptsLocation
        );
}
