namespace Vantoq.App;

/// <summary>What the user's school has switched on. "1" is on; the texts are the server's own.</summary>
public static class SchoolsFeaturesSettings
{
    public static string AllowActivatingLessons_Supervisor = "0", AllowPreparing = "0", AllowRemedialPrograms = "0", AllowEvents = "0", allowTeachersEditEvents = "0",
        AllowSolutionsSteps = "0", AllowLevels = "0", AllowGames = "0", AllowActivatingLessons_Teacher = "0", AllowTeacherSeeUsername = "0";

    public static void SetDefaults() => Take([]);
    /// <summary>Takes the first row of the server's answer; without one all switches are off.</summary>
    public static void Take(ReplyRows results)
    {
        var row = results.FirstOrDefault([]);
        string At(int column) => row.ElementAtOrDefault(column) ?? "0";
        (AllowActivatingLessons_Supervisor, AllowPreparing, AllowRemedialPrograms, AllowEvents, allowTeachersEditEvents) = (At(0), At(1), At(2), At(3), At(4));
        (AllowSolutionsSteps, AllowLevels, AllowGames, AllowActivatingLessons_Teacher, AllowTeacherSeeUsername) = (At(5), At(6), At(7), At(8), At(9));
    }
}

/// <summary>What kind of user is logged in.</summary>
public static class UserRolesAndPermissions
{
    /// <summary>The number of the <see cref="AccountType"/>, as requests carry it; empty while nobody is logged in.</summary>
    public static string accType = "";
    public static AccountType? Type => int.TryParse(accType, NumberText.Culture, out var type) ? (AccountType)type : null;
    /// <summary>A pupil, at a school or in a family, logs in without an account record.</summary>
    public static bool IsPupil => Type is AccountType.Child or AccountType.Pupil;
    public static bool IsSchoolPupil => Type == AccountType.Pupil;
    public static bool IsTeacher => Type is AccountType.Teacher or AccountType.Supervisor;
    public static bool CollectsPoints => IsPupil || Type == AccountType.Family;
    public static int roleID = -1;
    public static string permission = "";
    /// <summary>A desktop program may read and write the user's files without asking.</summary>
    public static bool hasReadPermission = true, hasWritePermission = true;
    /// <summary>A parent looks at a child's units.</summary>
    public static bool studentFromParentScene;
}
