namespace Vantoq.Common;

/// <summary>
/// Reads and writes rows of the server's tables. The server only allows certain tables, columns and conditions. <see cref="Conditions"/> creates the
/// conditions.
/// </summary>
public static class GeneralModel
{
    /// <summary>Loads columns of a table's rows that meet a condition (<see cref="Conditions"/>).</summary>
    public static void generalGet(
        AS_AccountInfo accountInfo,
        string tableName,
        string columns,
        string cond,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(TableEndpoints.Read, ("tableName", tableName), ("columns", columns), ("cond", cond))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = $"getting data from {tableName} as user with id ",
        }.ReadRows(results, callback, $"Successfully downloaded data from {tableName} as user with id ");

    public static void generalAdd(
        AS_AccountInfo accountInfo,
        string tableName,
        string columns,
        string vals,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(TableEndpoints.Add, ("tableName", tableName), ("columns", columns), ("vals", vals))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = InsertingMessage(tableName, accountInfo),
        }.Execute(ChangeMessages.Add, callback);

    public static void generalEdit(
        AS_AccountInfo accountInfo,
        string tableName,
        string id,
        string columns,
        string vals,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(TableEndpoints.Edit, ("tableName", tableName), ("id", id), ("columns", columns), ("vals", vals))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = InsertingMessage(tableName, accountInfo),
        }.Execute(ChangeMessages.Edit, callback);

    public static void generalDelete(
        AS_AccountInfo accountInfo,
        string tableName,
        string id,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(TableEndpoints.Delete, ("tableName", tableName), ("id", id))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = $"Deleting data from {tableName} as user with id {accountInfo.Id}",
        }.Execute(ChangeMessages.Delete, callback);

    internal static void versionCheck(ReplyRows results, Action<string>? callback, string? phpScriptsLocation) =>
        new Request(SignInEndpoints.NewestVersion, ("devicetype", DeviceDateInfo.GetUserDeviceType()))
        {
            BaseAddress = phpScriptsLocation,
        }.ReadRows(results, callback, DownloadedMessage);

    internal static void TryToGetQusForBundle(ReplyRows results, Action<string>? callback, string? phpScriptsLocation) =>
        new Request(ToolEndpoints.QuestionsForBundles) { BaseAddress = phpScriptsLocation }.ReadRows(results, callback, DownloadedMessage);

    internal static void TryToGetExerciseDetails(string exerID, ReplyRows results, Action<string>? callback, string? phpScriptsLocation) =>
        new Request(PracticeEndpoints.Answers, ("exerciseID", exerID), ("devicetype", DeviceDateInfo.GetUserDeviceType()))
        {
            BaseAddress = phpScriptsLocation,
        }.ReadRows(results, callback, DownloadedMessage);

    const string DownloadedMessage = "Successfully downloaded data from as user with id ";

    internal static string InsertingMessage(string tableName, AS_AccountInfo accountInfo) =>
        $"Inserting data into {tableName} as user with id {accountInfo.Id}";
}
