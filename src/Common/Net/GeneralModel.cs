namespace Vantoq.Common;

/// <summary>
/// Reads and writes rows of the server's tables, within the closed list that the server allows. Conditions are made by <see cref="Conditions"/> and
/// values by <see cref="ValueList"/>, so that nothing typed by users gets into a query unescaped.
/// </summary>
public static class GeneralModel
{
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
            Base = phpScriptsLocation,
            Opening = $"getting data from {tableName} as user with id ",
        }.Rows(results, callback, $"Successfully downloaded data from {tableName} as user with id ");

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
            Base = phpScriptsLocation,
            Opening = Inserting(tableName, accountInfo),
        }.Do(Command.Add, callback);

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
            Base = phpScriptsLocation,
            Opening = Inserting(tableName, accountInfo),
        }.Do(Command.Edit, callback);

    public static void generalDelete(
        AS_AccountInfo accountInfo,
        string tableName,
        string id,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(TableEndpoints.Delete, ("tableName", tableName), ("id", id))
        {
            Base = phpScriptsLocation,
            Opening = $"Deleting data from {tableName} as user with id {accountInfo.Id}",
        }.Do(Command.Delete, callback);

    internal static void versionCheck(ReplyRows results, Action<string>? callback, string? phpScriptsLocation) =>
        new Request(SignInEndpoints.NewestVersion, ("devicetype", DeviceDateInfo.GetUserDeviceType())) { Base = phpScriptsLocation }.Rows(
            results,
            callback,
            Downloaded
        );

    internal static void TryToGetQusForBundle(ReplyRows results, Action<string>? callback, string? phpScriptsLocation) =>
        new Request(ToolEndpoints.QuestionsForBundles) { Base = phpScriptsLocation }.Rows(results, callback, Downloaded);

    internal static void TryToGetExerciseDetails(string exerID, ReplyRows results, Action<string>? callback, string? phpScriptsLocation) =>
        new Request(PracticeEndpoints.Answers, ("exerciseID", exerID), ("devicetype", DeviceDateInfo.GetUserDeviceType()))
        {
            Base = phpScriptsLocation,
        }.Rows(results, callback, Downloaded);

    const string Downloaded = "Successfully downloaded data from as user with id ";

    internal static string Inserting(string tableName, AS_AccountInfo accountInfo) =>
        $"Inserting data into {tableName} as user with id {accountInfo.Id}";
}
