namespace Vantoq.App;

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
