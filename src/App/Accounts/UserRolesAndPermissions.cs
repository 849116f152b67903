namespace Vantoq.App;

/// <summary>Other names for values of <see cref="CurrentUser"/>, and values that no screen reads.</summary>
public static class UserRolesAndPermissions
{
    public static string accType
    {
        get => CurrentUser.AccountTypeNumber;
        set => CurrentUser.AccountTypeNumber = value;
    }
    public static bool studentFromParentScene
    {
        get => CurrentUser.IsViewingChild;
        set => CurrentUser.IsViewingChild = value;
    }
    public static int roleID = -1;
    public static string permission = "";

    /// <summary>Always true: a desktop program can read and write the user's files without a permission.</summary>
    public static bool hasReadPermission = true,
        hasWritePermission = true;
}
