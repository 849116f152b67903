namespace Vantoq.App;

/// <summary>Asks the version service, at the start and before each login, where the scripts for this version lie; then comes the version check.</summary>
public sealed class SetDB : Component
{
    public ErrorProvider CanvasForLoading = null!;
    public VersionReq? versionReq;
    public bool callOnAwake = true;

    /// <summary>Starts the program's own server, if it has one. The first request waits for it, and another try starts it again if it has failed.</summary>
    public static Func<Task> ServerStart { get; set; } = () => Task.CompletedTask;

    protected override void Wake()
    {
        (UserRolesAndPermissions.roleID, UserRolesAndPermissions.permission) = (-1, "");
        if (callOnAwake)
            tryToSetDataBase();
    }

    public void tryToSetDataBase() => CanvasForLoading.Send(callback => Run(CheckWhenReady(callback)), onResultArrived);

    IEnumerable<Wait> CheckWhenReady(Action<string> callback)
    {
        var server = ServerStart();
        if (!server.IsCompleted)
            yield return Wait.For(server);
        switch (server.Exception?.InnerException)
        {
            case null:
                CheckVer(callback);
                break;
            case SchoolDatabaseException fault:
                CanvasForLoading.ShowFailure("error: " + fault.Message, fault.TextKey);
                break;
            case var fault:
                Request.Refuse("error: " + fault.Message, callback);
                break;
        }
    }

    /// <summary>Hands out the environment's name, "!" and the scripts' address.</summary>
    public static void CheckVer(Action<string> callback) =>
        new Request(SignInEndpoints.ScriptsAddress, ("apkver", ProgramVersion.Installed))
        {
            Base = Settings.Text("VersionServiceAddress"),
            NamesFault = true,
        }.Read(callback, reply => reply.Split('!') is [_, { Length: > 0 }, ..] ? reply : "error: no scripts' address in " + reply);

    void onResultArrived(string message)
    {
        var parts = message.Split('!');
        Log.Message($"{parts[0]} And php files path is:  {parts[1]}");
        AS_Credentials.phpScriptsLocation = parts[1];
        if (StartupProblems.Take() is { Count: > 0 } terms)
            Popup.Show(Parts.StartupProblemsPopup(terms, GoOn));
        else
            GoOn();
    }

    void GoOn() => versionReq?.CheckVersion();
}
