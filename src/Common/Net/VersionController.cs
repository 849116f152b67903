namespace Vantoq.Common;

public static class VersionController
{
    public static void TryToGetVersionNum(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.versionCheck(results, callback, phpScriptsLocation);
}
