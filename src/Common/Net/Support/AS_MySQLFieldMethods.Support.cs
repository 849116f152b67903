namespace Vantoq.Common;

// Messages to the school's support: those that users write in the help form, and errors that the program reports.
public static partial class AS_MySQLFieldMethods
{
    /// <summary>Loads the support's phone number and e-mail address, which are in row 1 of the support table.</summary>
    public static void TryToGetSupportInfo(
        AS_AccountInfo accountInfo,
        string tableName,
        string columns,
        string cond,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalGet(accountInfo, tableName, columns, cond, results, callback, phpScriptsLocation);

    public static void TryToAddNoteInfo(
        AS_AccountInfo accountInfo,
        string supportEmail,
        string tableName,
        string columns,
        string vals,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        CreateSupportRequest(SupportEndpoints.Send, accountInfo, supportEmail, tableName, columns, vals, phpScriptsLocation)
            .Execute(ChangeMessages.Add, callback);

    /// <summary>Sends a message about a question to the support.</summary>
    public static void TryToAddNoteInformtion(
        AS_AccountInfo accountInfo,
        string supportEmail,
        string tableName,
        string columns,
        string vals,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        CreateSupportRequest(SupportEndpoints.SendAboutQuestion, accountInfo, supportEmail, tableName, columns, vals, phpScriptsLocation)
            .Execute(ChangeMessages.Add, callback);

    static Request CreateSupportRequest(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        string supportEmail,
        string tableName,
        string columns,
        string vals,
        string? phpScriptsLocation
    ) =>
        new(endpoint, ("tableName", tableName), ("columns", columns), ("vals", vals), ("supportEmail", supportEmail))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = GeneralModel.InsertingMessage(tableName, accountInfo),
        };
}
