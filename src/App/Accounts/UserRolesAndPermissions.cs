namespace Vantoq.App;

/// <summary>Given names for what <see cref="SignedIn"/> knows of the user, and for what no screen asks.</summary>
public static class UserRolesAndPermissions
{
    public static string accType
    {
        get => SignedIn.TypeNumber;
        set => SignedIn.TypeNumber = value;
    }
    public static bool studentFromParentScene
    {
        get => SignedIn.IsAtChildsHome;
        set => SignedIn.IsAtChildsHome = value;
    }
    public static int roleID = -1;
    public static string permission = "";

    /// <summary>A desktop program may read and write the user's files without asking.</summary>
    public static bool hasReadPermission = true,
        hasWritePermission = true;
}
