namespace Vantoq.Common;

public static class VersionController
{
    /// <summary>Loads the newest version of the program, and the server's features (<see cref="VersionRow"/>).</summary>
    public static void TryToGetVersionNum(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.versionCheck(results, callback, phpScriptsLocation);
}
