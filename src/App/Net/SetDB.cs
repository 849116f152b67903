namespace Vantoq.App;

/// <summary>Asks the version service, at the start and before each login, where the scripts for this version lie; then comes the version check.</summary>
public sealed class SetDB : Component
{
    public ErrorProvider CanvasForLoading = null!;
    public VersionReq? versionReq;
    public bool callOnAwake = true;

    protected override void Wake()
    {
        (UserRolesAndPermissions.roleID, UserRolesAndPermissions.permission) = (-1, "");
        if (callOnAwake) tryToSetDataBase();
    }

    public void tryToSetDataBase() => CanvasForLoading.Send(CheckVer, onResultArrived);

    /// <summary>Hands out the environment's name, "!" and the scripts' address.</summary>
    public static void CheckVer(Action<string> callback)
        => new Request("getdbinfo", ("apkver", VersionReq.Installed)) { Base = Settings.Text("VersionServiceAddress"), NamesFault = true }
            .Read(callback, reply => reply.Split('!') is [_, { Length: > 0 }, ..] ? reply : "error: no scripts' address in " + reply);

    void onResultArrived(string message)
    {
        var parts = message.Split('!');
        Log.Message($"{parts[0]} And php files path is:  {parts[1]}");
        AS_Credentials.phpScriptsLocation = parts[1];
        versionReq?.CheckVersion();
    }
}
