namespace Vantoq.App;

/// <summary>
/// Requests the address of the server's scripts for this version, when a screen for signing in opens, and before each login with the login form. On
/// the login screen, the program's version is checked next.
/// </summary>
public sealed class SetDB : Component
{
    public ErrorProvider CanvasForLoading = null!;
    public VersionReq? versionReq;
    public bool callOnAwake = true;

    /// <summary>
    /// Starts the server that is part of the program, unless the program uses another server. Another call restarts a server that failed to start.
    /// </summary>
    public static Func<Task> StartServer { get; set; } = () => Task.CompletedTask;

    protected override void OnWake()
    {
        (UserRolesAndPermissions.roleID, UserRolesAndPermissions.permission) = (-1, "");
        if (callOnAwake)
            tryToSetDataBase();
    }

    /// <summary>Starts the program's own server if that is needed, and requests the address of the server's scripts.</summary>
    public void tryToSetDataBase() => CanvasForLoading.Send(callback => StartTask(CheckVersionWhenServerRuns(callback)), onResultArrived);

    IEnumerable<Wait> CheckVersionWhenServerRuns(Action<string> callback)
    {
        var serverStart = StartServer();
        if (!serverStart.IsCompleted)
            yield return Wait.For(serverStart);
        switch (serverStart.Exception?.InnerException)
        {
            case null:
                CheckVer(callback);
                break;
            case SchoolDatabaseException exception:
                CanvasForLoading.ShowFailure("error: " + exception.Message, exception.TextKey);
                break;
            case var exception:
                Request.ReportFailure("error: " + exception.Message, callback);
                break;
        }
    }

    /// <summary>Requests the address of the scripts. The callback gets the environment's name, "!" and the address.</summary>
    public static void CheckVer(Action<string> callback) =>
        new Request(SignInEndpoints.ScriptsAddress, ("apkver", ProgramVersion.Installed))
        {
            BaseAddress = Settings.GetText("VersionServiceAddress"),
            ReportsConnectionError = true,
        }.ReadReply(callback, reply => reply.Split('!') is [_, { Length: > 0 }, ..] ? reply : "error: no scripts' address in " + reply);

    /// <summary>Reads the reply, which consists of the environment's name, "!" and the address of the scripts.</summary>
    void onResultArrived(string message)
    {
        var parts = message.Split('!');
        Log.Message($"{parts[0]} And php files path is:  {parts[1]}");
        AS_Credentials.phpScriptsLocation = parts[1];
        if (StartupProblems.TakeAll() is { Count: > 0 } terms)
            Popup.Show(Widgets.StartupProblemsPopup(terms, ContinueWithVersionCheck));
        else
            ContinueWithVersionCheck();
    }

    void ContinueWithVersionCheck() => versionReq?.CheckVersion();
}
